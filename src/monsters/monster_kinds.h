// What an enemy is. Its numbers are a row in monster_numbers.cpp; its hundred is its rank, which decides what it carries and leaves.
#pragma once
#include "platform/objects/enum_names.h"

NAMED_ENUM(MonsterKind, Plain, Special, LightSpecial, Undying, MiddleBoss = 100, ShieldGate = 102, StrongMiddleBoss, TowerBoss = 201,
           BonusBoss = 203, ChristmasBoss, WorldBoss = 300, StormMage, IceWizard, StoneDevil, ScytheReaper, BowReaper, StaffReaper,
           DarkLord = 333, DarkDragon = 340, SlimeBoss = 390, Shooter = 400);

enum class MonsterRank { Plain, Special, MiddleBoss, TowerBoss, OtherBoss, OwnNumbers };
constexpr MonsterRank RankOf(MonsterKind kind) {
  const int number = static_cast<int>(kind);
  return static_cast<MonsterRank>(number == 0 ? 0 : number < 400 ? 1 + number / 100 : 5);
}
