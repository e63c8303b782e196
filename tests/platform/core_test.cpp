/*
 * Checks the object system beneath the game: the order of a component's life, routines and their
 * waits, operations called by name, references and nested transforms. Most cases use a bare Scene
 * without a game, and Step moves it on by hand. Diary components add a letter to a text for
 * whatever happens to them, so one comparison checks both what ran and in which order.
 */
#include <gtest/gtest.h>
#include "platform/drawing/look.h"
#include "platform/objects/content.h"
#include "platform/objects/log_state.h"
#include "platform/objects/random.h"
#include "platform/objects/scene.h"
#include "platform/objects/scene_state.h"
#include "test_game.h"

TEST(Chance, IsAnotherInEveryGameThatIsPlayed) {
  char name[] = "quelvane";
  char* options[] = {name};
  // Only the program's name is given, so no seed is asked for; two games made from this same look
  // must still draw different numbers.
  const Look look(1, options);
  const auto folder = (std::filesystem::temp_directory_path() / "chance").string();
  auto drawn = [&] {
    Game game({"content", folder, look.seed});
    return RandomInt(0, INT32_MAX);
  };
  // Equal numbers by pure chance would come about once in two billion runs.
  EXPECT_NE(drawn(), drawn());
  std::filesystem::remove_all(folder);
}

namespace {
// A component that writes down what happens to it.
struct Diary : Component {
  std::string text, written;
  int count = 0;
  Ref<Object> friendly;

  void Wake() override { written += "w"; }
  void Enable() override { written += "e"; }
  void Start() override { written += "s"; }
  void Disable() override { written += "d"; }

  virtual Routine Think() {
    // The small letter is written at the call itself, the capital only once the wait is over.
    written += "t";
    co_await Seconds(0.1f);
    written += "T";
  }
  Routine Series(int times) {
    for (int i = 0; i < times; ++i) {
      ++count;
      co_await Seconds(0.03f);
    }
    written += ".";
  }
  Routine HideSelf() {
    co_await NextStep();
    written += "1";
    // Hiding stops the routine, but the code runs on to its next wait, so the object is shown
    // again while the last mark is never written: "1de".
    object().SetActive(false);
    object().SetActive(true);
    co_await NextStep();
    written += "!";
  }
  Routine RestartSelf() {
    // The first four calls stop themselves and start another; the fifth goes through. The stopped
    // ones end at their wait, so a single "r" is written.
    if (++count < 5) {
      Stop("RestartSelf");
      RestartSelf();
    }
    co_await NextStep();
    written += "r";
  }
  Routine UseNone() {
    Ref<Object> none;
    co_await NextStep();
    // Using an empty reference ends this routine here, so the mark after it must not appear.
    none->SetActive(true);
    written += "!";
  }
  void Say(std::string what) { written += what; }
};
struct Cleaner : Diary {   // takes what it made along when it is hidden
  void Disable() override { friendly->Destroy(); }
};
struct LoudDiary : Diary {
  Routine Think() override {
    written += "L";
    co_return;
  }
};
// Registers the types by name, which Made needs to find them. LoudDiary lists no operations and
// relies on those of Diary.
COMPONENT(Diary, FIELDS(text, count, friendly), OPERATIONS(Think, Series, Say));
COMPONENT(LoudDiary, FIELDS(), OPERATIONS());
COMPONENT(Cleaner, FIELDS(), OPERATIONS());

struct CoreTest : testing::Test {
  Scene scene;
  // No step runs here, so a visible component has been woken and enabled but not yet started.
  Diary& Made(const char* type = "Diary", bool on = true) {
    ObjectModel model{.on = on, .components = {{TypeInfo::Find(type), {}}}};
    return *Content::Current().Make(model, scene.root, type, {0, 0}).Get<Diary>();
  }
  // One step in a fixed order: starts, clock, physics, frames, then waits that are due. Routines
  // that ended and objects that were destroyed are freed last, so a reference held by the test
  // stays readable until then. In a pause the physics part is left out.
  void Step(int times = 1) {
    for (int i = 0; i < times; ++i) {
      scene.RunStarts();
      scene.clock.Advance(scene.paused);
      if (!scene.paused) {
        scene.clock.PhysicsBegins();
        scene.clock.ResumePhysicsWaiters();
      }
      scene.RunFrames();
      scene.clock.ResumeDue(scene.paused);
      scene.clock.FreeEnded();
      scene.FreeDestroyed();
    }
  }
};

TEST_F(CoreTest, LifeRunsInOrder) {
  Diary& d = Made();
  EXPECT_EQ(d.written, "we");
  Step(2);
  d.object().Restart();
  // Restarting disables and enables it again, but neither wakes nor starts it a second time.
  EXPECT_EQ(d.written, "wesde");
  Diary& hidden = Made("Diary", false);
  Step();
  EXPECT_EQ(hidden.written, "");
  Ref<Diary> ref = &d;
  d.object().Destroy();
  EXPECT_FALSE(ref);
  EXPECT_EQ(d.written, "wesded");   // its memory lives until the end of the step
}
TEST_F(CoreTest, WhatMovesUnderSomethingHiddenIsDisabledUntilItLeaves) {
  Diary &d = Made(), &hidden = Made("Diary", false);
  d.Series(100);
  d.object().SetParent(hidden.object());
  // Moving under a hidden parent counts as being hidden, and its routine stops for good.
  EXPECT_EQ(d.written, "wed");
  EXPECT_FALSE(d.Runs("Series"));
  d.object().SetParent(scene.root);
  // There is no "s", as no step has run since it was made.
  EXPECT_EQ(d.written, "wede");
}
TEST_F(CoreTest, WhatIsDestroyedWhileItIsBeingHiddenIsDisabledOnce) {
  auto& cleaner = static_cast<Cleaner&>(Made("Cleaner"));
  Diary& made = Made();
  made.object().SetParent(cleaner.object());
  cleaner.friendly = &made.object();
  // Hiding goes down to the child, while the parent's Disable destroys that same child; whichever
  // comes first, it may write only one "d".
  cleaner.object().SetActive(false);
  EXPECT_EQ(made.written, "wed");
  EXPECT_FALSE(cleaner.friendly);
}

TEST_F(CoreTest, WaitsKeepTheirTotalAndStandStillInAPause) {
  Diary& d = Made();
  d.Series(100);
  while (d.Runs("Series")) Step();
  // A step lasts 0.02 seconds and a wait 0.03. Rounded up one by one, 100 waits would take 4
  // seconds; as the remainder is carried over, they take exactly 3, counted in microseconds.
  EXPECT_EQ(scene.clock.game, 3'000'000);
  d.written.clear();
  d.Think();
  scene.paused = true;
  // Twenty steps would be 0.4 seconds, but the pause must not use up any of the 0.1 second wait.
  // Afterwards it takes five steps of 0.02.
  Step(20);
  EXPECT_EQ(d.written, "t");
  scene.paused = false;
  Step(4);
  EXPECT_EQ(d.written, "t");
  Step();
  EXPECT_EQ(d.written, "tT");
}

TEST_F(CoreTest, RoutinesStopByNameAndFromInside) {
  Diary& d = Made();
  Step();
  d.written.clear();
  d.Think();
  d.Think();
  // One call stops both running routines of that name, so neither writes its capital letter.
  d.Stop("Think");
  Step(10);
  EXPECT_EQ(d.written, "tt");
  d.written.clear();
  d.HideSelf();
  Step(3);
  EXPECT_EQ(d.written, "1de");
  d.written.clear();
  d.RestartSelf();
  Step(3);
  EXPECT_EQ(d.written, "r");
  d.object().SetActive(false);
  d.Think();
  // A hidden object can't keep a routine, and after the next step the clock holds none at all.
  EXPECT_FALSE(d.Runs("Think"));
  Step();
  EXPECT_EQ(scene.clock.Living(), 0u);
}

TEST_F(CoreTest, OperationsRunByNameInTheMostDerivedClass) {
  Diary& d = Made("LoudDiary");
  d.written.clear();
  // Think is registered by Diary, yet the override must run; Say is found through the base type.
  d.type->FindOperation("Think")->call(d, {});
  d.type->FindOperation("Say")->call(d, Value(std::string("hi")));
  EXPECT_EQ(d.written, "Lhi");
}

TEST_F(CoreTest, AGoneReferenceEndsTheCallNotTheGame) {
  Diary& d = Made();
  int before = loggedErrors;
  d.written.clear();
  d.UseNone();
  Step(2);
  // The "s" comes from the first step, as the component had not started yet. The "!" is missing,
  // and exactly one error is logged.
  EXPECT_EQ(d.written, "s");
  EXPECT_EQ(loggedErrors, before + 1);
}

TEST_F(CoreTest, MirroredParentsTurnTheirChildrenTheOtherWay) {
  ObjectModel model{.name = "a", .children = {{.name = "b", .children = {{.name = "c"}}}}};
  Object& a = Content::Current().Make(model, scene.root, "a", {0, 0});
  Object &b = *a.Find("b"), &c = *a.Find("b/c");
  a.SetLocal({{10, 5}, 0, 30, {-1, 1}});
  b.SetLocal({{2, 1}, 0, 20, {1, 1}});
  c.SetLocal({{1, 0}, 0, 5, {1, 1}});
  // The mirrored parent turns the child's angle round: 30 - 20 gives 10, not 50.
  EXPECT_FLOAT_EQ(b.Angle(), 10);
  // World values set through a mirrored and a turned parent must read back the same, which proves
  // that the way in and the way out match.
  c.SetAngle(70);
  EXPECT_NEAR(c.Angle(), 70, 1e-4);
  c.SetPosition({3, 4});
  EXPECT_NEAR(c.Position().x, 3, 1e-4);
  EXPECT_NEAR(c.Position().y, 4, 1e-4);
}
}   // namespace
