// The map of the other worlds, which are one large room each: the hero, the monsters near him, and the bosses.
// A world too large for it is shown as a window around the hero; bosses beyond it stand at its edge.
#pragma once
#include "platform/objects/found.h"
#include "platform/widgets/widget.h"

class MinimapOpenWorld : public Component {
 public:
  enum class DisplayMode { Disabled, PlayerOnly, BossOnly, NearbyOnly, All };
  static constexpr int textureSize = 256;               // the map's own units
  float autoZoomThreshold = 100, nearbyDistance = 26;   // world units

  void Initialize();   // fits the view to the floor
  void SetDisplayMode(DisplayMode mode);
  void Show();
  void Hide();
  void SetNearbyDistance(float distance) { nearbyDistance = std::max(10.f, distance); }
  DisplayMode GetCurrentMode() const { return currentMode; }
  void UpdateMinimap();

 protected:
  void Frame() override;

 private:
  struct Mark {
    const char* picture;
    glm::vec4 color;
    float size;
  };
  void Draw(const Mark& mark, vec2 place);
  void DrawMonsters(vec2 hero);
  vec2 ToMap(vec2 world, vec2 hero) const;

  DisplayMode currentMode = DisplayMode::Disabled;
  vec2 currentMapSize{0};
  float zoomLevel = 1, iconSizeMultiplier = 1;
  double drawnAt = -1;             // game time
  std::vector<Ref<Image>> marks;   // used again at every drawing
  size_t used = 0;
  Found<Object> panel{"Canvas/NormalPanel/MinimapPanel"};
};
