// The weapon skills that bows carry.
#pragma once
#include "platform/objects/enum_names.h"

// New ones at the end: saved bows hold the number. The name is its template's, its hit effect's, its icon's and its text key.
NAMED_ENUM(SkillName, None, DoubleShot, MultiShot, ThreeShot, BounceArrow, ShotgunShot, GreenBigShot, PushBigShot, PurpleWaveShot,
           GreenWaveShot, FireArrowJr, FireArrow, IceArrowJr, IceArrow, ThreeMultiFireShot, FiveMultiFireShot, LightningStormShot,
           LightningSniperShot, ChainLightningShotJr, ChainLightningShot, PowerBlueShot, PowerLightShot, ThreeFireShot, FlameFloorArrow,
           BombFireArrow, IceFlowerArrow, FireRainShot, IceRainShot, LightImpactArrow, MultiBounceShot, DragonLightningShot, MirrorBowMan,
           FireDropShot, LightningFiveShot, BigIceThrowArrow, StarDropShot, PamaArrow, ChristmasShot, End);
