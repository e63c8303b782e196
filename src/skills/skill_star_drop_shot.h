// The skill that lets stars fall.
#pragma once
#include "platform/component.h"

class SkillStarDropShot : public Component {};
