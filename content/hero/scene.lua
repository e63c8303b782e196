scene("GameManager", { PetManager {}, PlayerDeath {}, SkillManager {}, CharSkillManager {}, AdsInitializer {} })
scene("Player", { PlayerInfo {}, CharController {} })
