#include <SDL_image.h>
#include <cstdlib>
#include <epoxy/gl.h>
#include <fstream>
#include <functional>
#include "core/stage_manager.h"
#include "dungeon/dungeon_generation_system.h"
#include "hero/body/char_controller.h"
#include "platform/devices/window.h"
#include "platform/drawing/animator.h"
#include "platform/drawing/bitmaps.h"
#include "platform/drawing/camera.h"
#include "platform/objects/content.h"
#include "save/pause_and_touch_start_ui.h"
#include "screens/hud/main_center_ui.h"
#include "test_game.h"

namespace {
struct Struck : Component {   // writes down when its animation strikes
  std::vector<double> at;
  bool hides = false;
  void SetAttackBox() {
    at.push_back(GameTime());
    if (hides) object().SetActive(false);
  }
};
COMPONENT(Struck, FIELDS(), OPERATIONS(SetAttackBox));

Struck& MakeBoss() {   // the set "boss" calls SetAttackBox 1.05 s into its AttackAni
  ObjectModel model{.name = "Boss"};
  model.components = {{TypeInfo::Find("Struck"), {}},
                      {TypeInfo::Find("Particles"), {}},
                      {TypeInfo::Find("Animator"), {{TypeInfo::Find("Animator")->FindField("set"), Value(std::string("boss"))}}}};
  return *Content::Current().Make(model, *FindInScene("Objects"), "Boss", {0, 0}).Get<Struck>();
}
using Pixels = std::vector<uint8_t>;
Pixels Seen(TestGame& game, const std::string& file) {
  game.Picture(file);
  SDL_Surface* picture = IMG_Load(file.c_str());
  Pixels pixels(static_cast<uint8_t*>(picture->pixels), static_cast<uint8_t*>(picture->pixels) + picture->h * picture->pitch);
  SDL_FreeSurface(picture);
  return pixels;
}
size_t Different(const Pixels& a, const Pixels& b) {   // where a sprite lies in its texture may change the last bits
  size_t count = std::abs(static_cast<int>(a.size() - b.size()));
  for (size_t i = 0; i < a.size() && i < b.size(); ++i) count += std::abs(a[i] - b[i]) > 12;
  return count;
}
}   // namespace

TEST(Animations, CallAtTheirTimeWithoutPictures) {
  TestGame game;
  game.Run(0.2);
  Struck& boss = MakeBoss();
  auto animator = boss.Get<Animator>();
  double begin = GameTime();
  animator->Play("AttackAni");
  game.Run(0.5);
  animator->Play("AttackAni");   // it plays already: goes on
  SetTimeScale(0);               // a pause takes no time
  game.Run(1);
  SetTimeScale(1);
  game.Run(3);
  ASSERT_EQ(boss.at.size(), 1u);
  EXPECT_NEAR(boss.at[0] - begin, 1.05, 0.03);
  EXPECT_TRUE(animator->Plays("IdleAni")) << "what plays once falls back";

  animator->speed = 0;
  animator->Replay("AttackAni");
  game.Run(2);
  EXPECT_EQ(boss.at.size(), 1u) << "speed 0 freezes";
  animator->speed = 2;
  game.Run(0.6);
  EXPECT_EQ(boss.at.size(), 2u);

  boss.hides = true;
  animator->speed = 1;
  animator->Replay("AttackAni");
  game.Run(1.2);
  EXPECT_EQ(boss.at.size(), 3u);
  boss.object().SetActive(true);
  EXPECT_TRUE(animator->Plays("IdleAni")) << "shown again it begins anew";
}

TEST(Pictures, EveryKindOfFloorCanBeDrawn) {   // a drawing that is missing is an error, which fails the test
  TestGame game;
  game.Draw();
  for (int tower : {0, 2, 3, 4, 5, 6, 12}) {
    the<StageManager>().ChangeStage(StageTables::Tower{static_cast<TowerType>(tower), 1, 0});
    game.Run(0.1);
    game.Show({1280, 720});
  }
  for (int world : {0, 1, 7, 9, 11, 14, 18}) {
    StageTables::OtherWorld other{static_cast<OtherWorldType>(world), 1, 0};
    the<StageManager>().SetOtherInfo(other);
    the<StageManager>().ChangeStage(other);
    game.Run(0.1);
    game.Show({1280, 720});
  }
}

TEST(Pictures, TheTitleFillsAWideDisplay) {   // its scenery is larger than a texture may be
  TestGame game;
  game.title = true;
  game.Restart();
  game.Draw({2640, 1080});
  game.Run(0.1);
  game.Picture(game.saves / "title.png");
}

TEST(Pictures, ComeBackWhenAPhoneHasForgottenThem) {
  TestGame game;
  game.Draw();
  game.Run(1);
  SetTimeScale(0);
  game.Run(0.1);
  const Pixels before = Seen(game, game.saves / "seen.png");
  SDL_Window* window = SDL_GL_GetCurrentWindow();
  SDL_GL_DeleteContext(SDL_GL_GetCurrentContext());
  ASSERT_TRUE(SDL_GL_CreateContext(window));
  SDL_Event reset{.type = SDL_RENDER_DEVICE_RESET};
  SDL_PushEvent(&reset);
  Window::Current()->ReadEvents();
  EXPECT_LT(Different(before, Seen(game, game.saves / "seen.png")), 2000);
}

// As a player gets them, with nothing kept from earlier games: nobody is missing, and a cover hides what changes behind it.
TEST(Pictures, AreWholeFromTheFirstOne) {
  TestGame game;
  game.title = true;
  game.Restart();
  constexpr ivec2 size(1000, 562);   // no other test draws at this size, so all is made anew
  game.Draw(size);
  Window::Current()->SetWhole(false);
  auto next = [&] {
    game.Run(0.02);
    Window::Current()->Draw(1);
    Pixels pixels(size.x * size.y * 4);
    glReadPixels(0, 0, size.x, size.y, GL_RGBA, GL_UNSIGNED_BYTE, pixels.data());
    return pixels;
  };
  auto change = [&](const char* what, const std::function<void()>& happens) {
    happens();
    const Pixels first = next();
    for (int i = 0; i < 20; ++i) next();
    EXPECT_LT(Different(first, next()), first.size() / 50) << what;
  };
  change("the title", [] {});
  the<PauseAndTouchStartUI>().EndFirstSceneLoadOkAndClosePanel();
  for (int i = 0; i < 20; ++i) next();
  change("a new floor", [] { the<StageManager>().ChangeStage(StageManager::Tower{TowerType::Tower3, 1, 0}); });
  for (int i = 0; i < 60; ++i) next();
  change("a boss", [] {
    Copy("Prefabs/Monster/OtherBoss0700", *FindInScene("Monsters"), FindInScene("Player")->Position());
    SetTimeScale(0);
  });

  the<MainCenterUI>().SetOptionPanelOn(true);
  for (int i = 0; i < 60; ++i) next();
  Window::Current()->frameSeconds = 0;   // on a slow machine, too, it waits until all is there
  const Pixels before = next();
  the<MainCenterUI>().SetTab(MainCenterUI::Skills);
  Pixels first = next();
  for (int i = 0; i < 999 && Different(first, before) < first.size() / 50; ++i) first = next();
  for (int i = 0; i < 20; ++i) next();
  EXPECT_LT(Different(first, next()), first.size() / 50) << "a tab of the menu";
}

// What hangs on something lies over it, whoever has come and gone meanwhile: a health bar is never empty by mistake.
TEST(Pictures, AHealthBarShowsWhatIsInIt) {
  TestGame game;
  game.Run(0.5);
  const vec2 place = FindInScene("Player")->Position();
  Ref<Object> bars[2];
  for (int i = 0; i < 2; ++i) {
    bars[i] = Copy("Prefabs/Monster/TowerMon0000", *FindInScene("Monsters"), place + vec2(i == 0 ? 40 : 2, 0)).Find("HealthBar");
    bars[i]->SetActive(true);
  }
  SetTimeScale(0);
  const Pixels before = Seen(game, game.saves / "bar.png");
  bars[0]->SetActive(false);   // the one that nobody sees
  const Pixels after = Seen(game, game.saves / "bar.png");
  EXPECT_LT(Different(before, after), 100);
}

// The same game looks the same, whether its drawings are made anew, come from the cache, or the cache is damaged.
TEST(Pictures, DoNotDependOnTheCache) {
  auto folder = std::filesystem::temp_directory_path() / "cache";
  const char* before = std::getenv("XDG_CACHE_HOME");
  const std::string own = before ? before : "";
  setenv("XDG_CACHE_HOME", folder.c_str(), 1);
  Pixels first;
  for (int i = 0; i < 3; ++i) {
    if (i == 2)
      for (auto& file : std::filesystem::directory_iterator(folder / "quelvane"))
        std::filesystem::resize_file(file, std::filesystem::file_size(file) / 2);
    TestGame game;
    game.Draw();
    game.Run(0.5);
    const Pixels seen = Seen(game, folder / "seen.png");
    if (i == 0) first = seen;
    EXPECT_LT(Different(seen, first), 100) << i;
    game.Run(0.2);
    const Pixels later = Seen(game, folder / "seen.png");
    EXPECT_GT(Different(later, seen), 50) << "fires flicker";
    SetTimeScale(0);
    game.Run(0.5);
    EXPECT_LT(Different(Seen(game, folder / "seen.png"), later), 50) << "in a pause nothing moves";
  }
  before ? setenv("XDG_CACHE_HOME", own.c_str(), 1) : unsetenv("XDG_CACHE_HOME");
  std::filesystem::remove_all(folder);
}

TEST(Pictures, ADamagedOneIsDrawnAnew) {
  const auto file = std::filesystem::temp_directory_path() / "bitmap";
  KeepBitmaps(file, {{2, 1, {0, 0}, {2, 1}, {0xff112233, 0xff445566}}});
  ASSERT_EQ(KeptBitmaps(file, 1).size(), 1u);
  std::fstream(file, std::ios::in | std::ios::out | std::ios::binary).seekp(25).put(0);   // in its first pixel
  EXPECT_TRUE(KeptBitmaps(file, 1).empty());
  std::filesystem::resize_file(file, 32);
  EXPECT_EQ(KeptBitmaps(file, 1).size(), 1u) << "older files have no sum";
  std::filesystem::remove(file);
}

TEST(CameraView, StaysInsideItsBoundsAndFollows) {
  TestGame game;
  game.Run(0.5);
  auto& camera = the<Camera>();
  auto& hero = the<CharController>().object();
  camera.SetBounds({0, 0}, {100, 10});   // less high than what is seen: its middle is shown
  hero.SetPosition({50, 8});
  camera.JumpToTarget();
  EXPECT_EQ(camera.Center(), vec2(50, 5));
  hero.SetPosition({45, 8});
  game.Run(0.04);
  EXPECT_GT(camera.Center().x, 46) << "it follows smoothly";
  game.Run(2);
  EXPECT_NEAR(camera.Center().x, hero.Position().x, 0.5);
  hero.SetPosition({1, 8});
  game.Run(0.04);
  EXPECT_NEAR(camera.Center().x, camera.size * 16 / 9, 0.1) << "and stops where the bounds begin";
}
