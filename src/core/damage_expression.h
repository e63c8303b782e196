// Numbers that pop up over whoever was hit.
#pragma once
#include <vector>
#include "platform/objects/big_int.h"
#include "platform/objects/object.h"

class DamageNumberSet;

class DamageExpression : public Component {
 public:
  enum ExpressStyle { normal, critical, critical2, beAttacked };
  void SettingNumbers(vec2 place, const BigInt& amount, ExpressStyle style);   // nothing while 80 are shown

  static std::string Digits(const BigInt& amount);   // 12345 reads "12K": four digits at most below 10^21

 private:
  void Start() override;
  std::vector<Ref<DamageNumberSet>> numSets;
};
