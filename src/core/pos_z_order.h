// Keeps an object of several pictures together: all are drawn as if they stood where it stands. A child "Pivot" moves that line.
// A single picture needs none of this.
#pragma once
#include "platform/objects/object.h"

class PosZOrder : public Component {
 protected:
  void Frame() override { SetDepth(); }
  void SetDepth();
};

class PosZOrderOneTime : public PosZOrder {   // for what never moves
 private:
  void Frame() override { Component::Frame(); }   // it needs none
  void Enable() override { OneFrameLater(); }
  Routine OneFrameLater();
};
