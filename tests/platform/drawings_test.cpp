/*
 * Rasterizes the drawings that content names and checks that each shows something, then compares
 * the text of a plain drawing with one made by a recipe.
 */
#include "platform/drawing/drawings.h"
#include <SDL_image.h>
#include "test_game.h"

// Every drawing that content names can be drawn, and none is empty.
TEST(Drawings, AllCanBeDrawn) {
  TestGame game;
  for (auto& name : DrawingNames()) {
    std::string text = DrawingText(name);
    // A height of 0 lets SDL_image derive it from the width of 24, so the proportions stay.
    SDL_Surface* picture = IMG_LoadSizedSVG_RW(SDL_RWFromConstMem(text.data(), static_cast<int>(text.size())), 24, 0);
    ASSERT_TRUE(picture) << name;
    bool seen = false;
    // Transparent pixels are all zeros, so the first other byte proves that something was drawn.
    for (int i = 0; i < picture->h * picture->pitch && !seen; ++i) seen = static_cast<uint8_t*>(picture->pixels)[i];
    EXPECT_TRUE(seen) << name;
    SDL_FreeSurface(picture);
  }
}

TEST(Drawings, RecipesDyeAndFillSlots) {
  TestGame game;
  std::string plain = DrawingText("monsters/goblin"), made = DrawingText("monster/TowerMon0402");
  EXPECT_NE(plain.find("#8cc04f"), plain.npos);
  EXPECT_EQ(made.find("#8cc04f"), made.npos) << "its green became yellow";
  EXPECT_NE(made.find("#c99a4a"), made.npos);
  EXPECT_EQ(made.find("M47 54"), made.npos) << "the cap gave way to feathers";
  EXPECT_NE(made.find("data-pivot=\"133 154\""), made.npos) << "the head's pivot moved with the wider frame";
}
