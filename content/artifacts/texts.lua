-- Names of the artifacts, and what they are good for.
texts("Artifacts", {
  LightFeatherName = "Light Feather",
  RedFeatherName = "Red Feather",
  BlackFeatherName = "Black Feather",
  WonderfulFeatherName = "Wonderful Feather",
  GreenCrystalName = "Green Crystal",
  YellowCrystalName = "Yellow Crystal",
  RedCrystalName = "Red Crystal",
  BlueCrystalName = "Blue Crystal",
  BlackDragonTrace1Name = "Dark Dragon's Trace 1",
  BlackDragonTrace2Name = "Dark Dragon's Trace 2",
  BlackDragonTrace3Name = "Dark Dragon's Trace 3",
  BlackDragonTrace4Name = "Dark Dragon's Trace 4",
  BlackDragonTrace5Name = "Dark Dragon's Trace 5",
  BlackDragonTrace6Name = "Dark Dragon's Trace 6",
  BlackDragonTrace7Name = "Dark Dragon's Trace 7",
  BlackDragonTrace8Name = "Dark Dragon's Trace 8",
  BlackDragonTrace9Name = "Dark Dragon's Trace 9",
  BlackDragonTrace10Name = "Dark Dragon's Trace 10",
  BlackDragonTrace11Name = "Dark Dragon's Trace 11",
  BlackDragonTrace12Name = "Dark Dragon's Trace 12",
  SlimeArtifact14Name = "Slime Relic 15",
  SlimeArtifact15Name = "Slime Relic 16",
  HighestLv = "Highest level",
  MagicGlassesContents1 = "The map shows the boss's room.",
  MagicGlassesContents2 = "The map shows the boss's room and special rooms.",
  MagicGlassesContents3 = "The map shows special rooms and quest monsters.",
  MagicGlassesContents4 = "The map shows every room.",
})
texts("Informations", {
  DropChance = "Items found",
  CriticalDamage = "Critical damage",
  MagicResistanceIgnore = "Resistance ignored",
})
texts("Inventory", {
  Create = "Make",
  CreateOkMent = "A new artifact is yours!",
})
