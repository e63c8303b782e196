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
  world_canvas { "Numbers", box { "Plain" }, box { "Critical" }, box { "Hero" } },   -- the later ones in front
  object { "TargetIcon" },
  object { "Main Camera", Camera { target = "/Player" } },
})
