#include <epoxy/gl.h>
#include "bosses/enemy_hit_area.h"
#include "bosses/enemy_illusion_attack.h"
#include "fight.h"
#include "platform/bodies/physics.h"
#include "platform/drawing/camera.h"

// Whoever stands in what is drawn is hit, and nobody else: shapes of all kinds, turned and grown, and the hero somewhere around.
TEST(Danger, WhatIsDrawnIsWhatHurts) {
  TestGame game;
  game.Run(0.1);
  auto& hero = the<PlayerInfo>();
  const vec2 place = hero.object().Position();
  int hits = 0;
  for (const char* path : {"Prefabs/EnemySpikeGround", "Prefabs/IceDragonBreath", "Prefabs/EnemyExcalibur", "Prefabs/EnemyPortalLazer"})
    for (int i = 0; i < 12; ++i) {
      const vec2 aside(0.9f * static_cast<float>(i % 4) - 1.3f, 1.1f * static_cast<float>(i / 4) - 0.7f);
      auto& area = Copy(path, *FindInScene("Effects"), place + aside);
      area.SetAngle(static_cast<float>(i) * 33);
      area.SetScale(vec2(i % 2 ? 1.3f : 1));
      const bool inside = Physics::Reach(*area.Get<Collider>(), *hero.object().Find("HitBox")->Get<Collider>()).Has(place);
      hero.object().SetPosition(place);
      hero.RecoveryHP(1000, false);
      const int before = hero.GetCurHP();
      area.Get<EnemyHitArea>()->SetAttack(30, vec2(0), std::make_shared<HitList>());
      game.Run(area.Get<EnemyHitArea>()->warn + 0.1);
      EXPECT_EQ(hero.GetCurHP() < before, inside) << path << i;
      hits += inside;
      area.Destroy();
      game.Run(3);   // until he can be hurt again
    }
  EXPECT_GT(hits, 10);
  EXPECT_LT(hits, 38);
}

// What starts over a wall: a spear bursts there, a sword comes out and reaches the hero.
struct DangerSeen : Fight {};
TEST_F(DangerSeen, WhatComesOutOfAWallShowsItsWay) {
  Alone();
  game.Draw();
  const vec2 stands = UnderAWall(), beside = stands + vec2(0.7f, -1.2f);
  game.Run(0.5);
  auto redness = [&] {
    Window::Current()->Draw(1);
    const auto& drawn = the<Camera>().drawn;
    const ivec2 at = (beside - drawn.corner) * drawn.unit;
    uint8_t color[4];
    glReadPixels(at.x, at.y, 1, 1, GL_RGBA, GL_UNSIGNED_BYTE, color);
    return color[0] - color[2];
  };
  for (int i = 0; i < 5; ++i) game.Run(0.1), redness();   // until the hall is drawn
  for (auto [path, comes] : {std::pair{"Prefabs/DarkLordSpear", false}, {"Prefabs/EnemyFireSword", true}}) {
    const int before = redness();
    auto& shot = Copy(path, *FindInScene("Effects"), stands + vec2(0, 2.5f));
    shot.Get<EnemyIllusionAttack>()->SetAttack(10, {0, -1});
    game.Run(0.4);
    EXPECT_EQ(redness() > before + 15, comes) << path;
    shot.Destroy();
    game.Run(0.1);
  }
}
