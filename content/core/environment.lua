-- The settings come first: everything else reads them as it wakes.
scene("GameManager", { EnvironmentSet {}, AdaptiveResolution {} })
scene("GlobalLight", { GlobalLightSetting {} })
