// What code writes into screens, for checks of the layout: the examples that content gives, in every language. In such a sample
//
//   {tower}              is the widest name that a tower has; samples.cpp lists all such words
//   {Stage/Floor 5}      is that text with 5 in it; {Stage/MoveToTower {tower}} has the widest name in it
//   {Stage/Owner|Gatekeeper {tower}}   the wider of two
//   Stage/Floor          alone is that text
#pragma once
#include <string>
#include <vector>
#include "platform/widgets/widget.h"

class Samples {
 public:
  void Show(Object&);                      // in all texts in it and below
  void Say();                              // anew, in another language
  static void Say(Text&, int place = 0);   // place: with the second widest name instead, the third ...
  std::vector<Text*> texts;
};
