-- The roots of the scene, in the order in which they wake. Other files add to them.
scene("", {
  object { "GameManager" },
  object { "Player", tag = "Player" },
  object { "FxManager" },
  object { "BgmManager" },
  object { "GlobalLight", AmbientLight {} },
  object { "Grid" },
  object { "Objects" },
  object { "Monsters" },
  object { "Effects" },
  world_canvas { "Numbers" },
  object { "TargetIcon" },
  object { "Main Camera", Camera { target = "/Player" } },
})
