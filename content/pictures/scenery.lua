-- Behind the title: the hero before the first tower.
drawing("scenery/title", "scenery/tower", { add = { { "hero/hero", 1450, 500, 0, 2.7 }, { "world/bow", 1397, 771, -50, 2.7 } } })
