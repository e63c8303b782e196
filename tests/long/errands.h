// What a sensible hero does in each start room: he spends what he has earned, through the operations that the screens' buttons call.
#pragma once
#include <string>
#include "hero/bag/equipment_manager.h"

class Errands {
 public:
  void Run();
  void Wear();                    // the best of the bag
  void Prepare(int stageLevel);   // as strong as somebody who has come that far, with another weapon skill each time
  std::string Gear() const;       // "bow 4 rare, ring 2 normal"

 private:
  using Slot = EquipmentManager::EquipmentSlot;
  struct Offer {
    double gain = 0, price = 1;
    ItemPtr item;
    Slot slot{};
    bool ofShop = false;
  };
  static void Learn();
  static void Quests();
  static void Sell();
  static void Potions();
  static void Artifacts();
  void Invest();
  static Offer BestOffer();   // of the shop and the smith
  static void Take(const Offer&);

  double income = 0, left = 0;   // gold of a floor, and what was kept of it
};
