/*
 * Keeps a pool of 80 number objects and lends an inactive one to each hit, with the amount
 * shortened to a few digits and a letter. A set is free again once its object is inactive.
 */
#include "core/damage_expression.h"
#include "core/damage_number_set.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(DamageExpression, FIELDS(), OPERATIONS());

void DamageExpression::Start() {
  constexpr int numSetsNum = 80;
  auto parent = FindInScene("Numbers/Plain");
  for (int i = 0; i < numSetsNum; ++i) numSets.push_back(Copy("Prefabs/UI/DamageNumber", *parent).Get<DamageNumberSet>());
}
void DamageExpression::SettingNumbers(vec2 place, const BigInt& amount, ExpressStyle style) {
  for (auto& set : numSets)
    if (!set->object().Active()) return set->Show(place, Digits(amount), style);
}

std::string DamageExpression::Digits(const BigInt& amount) {
  static constexpr struct {
    size_t longest;
    int cut;
    char unit;
  } units[] = {{7, 3, 'K'}, {10, 6, 'M'}, {13, 9, 'B'}, {16, 12, 'T'}, {20, 15, 'Q'}};
  std::string text = amount.Text();
  if (text.size() <= 4) return text;
  // The first row long enough wins, so the rows must stay sorted by length: 1234567 has 7 digits
  // and reads "1234K", 12345678 has 8 and reads "12M".
  for (auto [longest, cut, unit] : units)
    if (text.size() <= longest) return text.substr(0, text.size() - cut) + unit;
  return text.substr(0, text.size() - 18) + 'R';
}
