// Components that no content has yet.
#include "core/scene_object_creation_tracker.h"
#include "input/custom_axis_manager.h"
#include "platform/objects/content.h"
#include "test_game.h"

// Makes an object with a single component, without any properties, next to the player in the
// scene. The name must be that of T, because the result of Get is dereferenced unchecked.
template <class T> static T& Put(const char* name) {
  Object& scene = *FindInScene("Player")->Parent();
  return *Content::Current().Make({.components = {{TypeInfo::Find(name), {}}}}, scene, name, {0, 0}).template Get<T>();
}

TEST(FreeParts, KeysMoveAnAxisAsAStickWould) {
  TestGame game;
  auto& axes = Put<CustomAxisManager>("CustomAxisManager");
  game.Run(0.02);
  struct {
    Key key;
    bool down;
    vec2 after;   // a step later
  } steps[] = {{Key::D, true, {1, 0}},    {Key::A, true, {-0.4f, 0}},    {Key::S, true, {-1, -1}},        {Key::W, true, {-1, 0.4f}},
               {Key::W, false, {-1, -1}}, {Key::S, false, {-1, -0.86f}}, {Key::A, false, {0.4f, -0.72f}}, {Key::D, false, {0.26f, -0.58f}}};
  // The rows build on each other. A held key moves its axis by 1.4 a step up to 1 or -1, and the
  // later key wins: from 1, A leads to -0.4 while D is still down. Releasing A lets D pull from -1
  // to 0.4. With no key left the axis returns by 0.14: 0.4 becomes 0.26.
  for (auto& step : steps) {
    PressKey(step.key, step.down);
    game.Run(0.02);
    EXPECT_NEAR(axes.GetHorizontalAxis(), step.after.x, 1e-4) << &step - steps;
    EXPECT_NEAR(axes.GetVerticalAxis(), step.after.y, 1e-4) << &step - steps;
  }
}

TEST(FreeParts, ForgottenObjectsAreToldOnce) {
  TestGame game;
  auto& tracker = Put<SceneObjectCreationTracker>("SceneObjectCreationTracker");
  game.Run(0.1);
  // Makes an empty object beside the tracker and returns what is written to stderr in the next
  // half second. The count of logged errors goes back to its value from before, since these
  // messages are wanted.
  auto told = [&, before = loggedErrors](const char* newObject) {
    Content::Current().Make({}, *tracker.object().Parent(), newObject, {1, 2});
    testing::internal::CaptureStderr();
    game.Run(0.5);
    loggedErrors = before;
    return testing::internal::GetCapturedStderr();
  };
  EXPECT_NE(told("Left").find("발견: Left\n"), std::string::npos);
  const std::string second = told("Over");
  EXPECT_NE(second.find("발견: Over\n"), std::string::npos);
  EXPECT_EQ(second.find("Left"), std::string::npos);
  tracker.OnDungeonTransition("1F", "2F");
}
