/*
 * Goes through the game's content: each template is checked for missing drawings, copied into a
 * running scene and destroyed again, and then the scene's own model is checked. Faults that
 * Content counts along the way fail the test at the end.
 */
#include "platform/objects/content.h"
#include "platform/drawing/drawings.h"
#include "platform/widgets/screens.h"
#include "test_game.h"

// Every field that names a drawing, below a template or in the scene.
static void CheckPictures(const ObjectModel& model, const std::string& path) {
  for (const ComponentModel& component : model.components)
    for (auto& [field, value] : component.fields) {
      // Fields are told apart by name alone, so one called otherwise isn't checked.
      if (std::string_view(field->name) != "picture") continue;
      std::string picture = FromValue<std::string>::Get(value);
      // An empty name is allowed and means no drawing.
      EXPECT_TRUE(picture.empty() || HasDrawing(picture)) << path << " shows " << picture << " (" << model.from << ")";
    }
  for (const ObjectModel& child : model.children) CheckPictures(child, path + "/" + child.name);
}

TEST(Content, EveryTemplateCanBeCopiedAndShown) {
  TestGame game;
  game.Run(0.1);
  for (const std::string& path : Content::Current().TemplatePaths()) {
    SCOPED_TRACE(path);
    CheckPictures(*Content::Current().Template(path), path);
    // Far from the floor, so that the copy doesn't meet the hero or the monsters.
    Object& copy = Copy(path, *FindInScene("Objects"), {-500, -500});
    copy.Destroy();
    // A short run lets the destroyed copy be cleared away before the next one is made.
    game.Run(0.02);
  }
  CheckPictures(Content::Current().Scene(), "");
  EXPECT_EQ(Content::Current().faults, 0);
}
