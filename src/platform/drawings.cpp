/*
 * Turns the name of a drawing into SVG text. FindDrawings notes the files, and the content
 * functions "colors" and "drawing" fill two more tables while content loads. DrawingText looks a
 * name up and, for a recipe, calls itself for the base and for each filled slot, so recipes can
 * build on recipes. Names are checked as soon as a recipe is declared, so its colors and the
 * drawings it uses must come before it. The tables have no lock: threads may read them only once
 * nothing fills them any more.
 */
#include "platform/drawings.h"
#include <filesystem>
#include <fstream>
#include <sstream>
#include "platform/content.h"
#include "platform/log.h"

struct Recipe {
  std::string from;
  std::map<std::string, std::string> dyes, slots;  // colour to colour; slot to drawing
  std::vector<std::string> shown;
};
static std::map<std::string, std::string> files;   // name to path
static std::map<std::string, Recipe> recipes;
static std::map<std::string, std::vector<std::string>> colors;

void FindDrawings(const std::string& folder) {
  // The key is the path below the folder, without its extension and with forward slashes on every
  // platform: monsters/goblin.svg becomes "monsters/goblin".
  for (auto& entry : std::filesystem::recursive_directory_iterator(folder))
    if (entry.path().extension() == ".svg")
      files[std::filesystem::relative(entry.path(), folder).replace_extension().generic_string()] = entry.path();
}
bool HasDrawing(const std::string& name) { return recipes.contains(name) || files.contains(name); }
std::vector<std::string> DrawingNames() {
  std::vector<std::string> names;
  for (auto& [name, path] : files) names.push_back(name);
  for (auto& [name, recipe] : recipes) names.push_back(name);
  return names;
}

// ---- what content says
static ContentFunction colorsFunction("colors", [](const std::vector<Value>& arguments) {
  for (auto& [name, shades] : arguments.at(0).fields) colors[name] = FromValue<std::vector<std::string>>::Get(shades);
});

static const std::vector<std::string>& Color(const std::string& name) {
  auto found = colors.find(name);
  if (found == colors.end()) throw ContentFault("no color named " + name);
  return found->second;
}
static ContentFunction drawingFunction("drawing", [](const std::vector<Value>& arguments) {
  Recipe recipe{FromValue<std::string>::Get(arguments.at(1))};
  if (!HasDrawing(recipe.from)) throw ContentFault("no drawing named " + recipe.from);
  if (arguments.size() > 2)
    for (auto& [what, value] : arguments[2].fields) {
      if (what == "show") recipe.shown = FromValue<std::vector<std::string>>::Get(value);
      else if (what != "dye") {
        recipe.slots[what] = FromValue<std::string>::Get(value);
        if (!value.text.empty() && !HasDrawing(value.text)) throw ContentFault("no drawing named " + value.text);
      } else
        for (auto& [from, to] : value.fields) {
          const auto &before = Color(from), &after = Color(FromValue<std::string>::Get(to));
          // Shades pair up by position: with green = { 8cc04f, 6fa23c } and ice = { 7fd3f0, 4a9cc9
          // }, 8cc04f turns into 7fd3f0 and 6fa23c into 4a9cc9. Shades beyond the shorter list are
          // left undyed.
          for (size_t i = 0; i < std::min(before.size(), after.size()); ++i) recipe.dyes[before[i]] = after[i];
        }
    }
  // Stored only after all the checks, so a fault above leaves an earlier recipe of this name as it
  // was.
  recipes[FromValue<std::string>::Get(arguments.at(0))] = std::move(recipe);
});

// ---- SVG text
static size_t GroupEnd(const std::string& text, size_t inside) {   // of the group whose content begins there: at its </g>
  // The depth starts at 1 for the group already open. In "a<g>b</g>c</g>" it goes to 2, 1 and 0,
  // and the second </g> is the answer. Stepping 2 characters on keeps the same tag from being
  // found again.
  for (int depth = 1;;) {
    size_t open = text.find("<g", inside), close = text.find("</g>", inside);
    if (close == text.npos) throw std::runtime_error("a group does not end");
    depth += open < close ? 1 : -1;
    if (!depth) return close;
    inside = std::min(open, close) + 2;
  }
}
static std::string Attribute(const std::string& tag, const std::string& name, const char* standard) {
  // The space in front keeps a name from matching the tail of a longer one, such as "at" in
  // "data-at".
  size_t at = tag.find(" " + name + "=\"");
  if (at == tag.npos) return standard;
  at += name.size() + 3;
  return tag.substr(at, tag.find('"', at) - at);
}
static std::string Inside(const std::string& svg) {
  size_t begin = svg.find('>', svg.find("<svg")) + 1;
  return svg.substr(begin, svg.rfind("</svg>") - begin);
}

static void FillSlot(std::string& text, const std::string& slot, const std::string& drawing) {
  size_t tag = text.find("<g data-slot=\"" + slot + "\"");
  if (tag == text.npos) throw std::runtime_error("it has no slot " + slot);
  size_t inside = text.find('>', tag) + 1;
  std::string opening = text.substr(tag, inside - tag), content;
  // With data-at="93 30" and no data-size this gives translate(93 30) scale(1). For an empty name
  // the content stays empty, which removes what the slot held.
  if (!drawing.empty())
    content = "<g transform=\"translate(" + Attribute(opening, "data-at", "0 0") + ") scale(" + Attribute(opening, "data-size", "1") + ")\">" +
              Inside(DrawingText(drawing)) + "</g>";
  text.replace(inside, GroupEnd(text, inside) - inside, content);
}
static void Show(std::string& text, const std::string& group) {
  size_t tag = text.find("<g id=\"" + group + "\"");
  if (tag == text.npos) return;                    // not every item has every ornament
  size_t hidden = text.find(" display=\"none\"", tag);
  // The attribute counts only if it stands within this group's own tag; a later one belongs to
  // another element. 15 is its length with the space.
  if (hidden < text.find('>', tag)) text.erase(hidden, 15);
}
static void Dye(std::string& text, const std::map<std::string, std::string>& dyes) {
  // The search goes on behind each replaced color, so two colors can be swapped without being dyed
  // back. Case matters: 8CC04F does not match 8cc04f.
  for (size_t at = text.find('#'); at != text.npos; at = text.find('#', at + 1))
    if (auto dye = dyes.find(text.substr(at + 1, 6)); dye != dyes.end()) text.replace(at + 1, 6, dye->second);
}

std::string DrawingText(const std::string& name) {
  auto found = recipes.find(name);
  if (found != recipes.end()) {
    const Recipe& recipe = found->second;
    std::string text = DrawingText(recipe.from);
    for (auto& group : recipe.shown) Show(text, group);
    // Must come before the slots are filled, or the inserted drawings would be dyed too.
    Dye(text, recipe.dyes);
    // A slot that fails ends the filling, and the text is returned as far as it got.
    try {
      for (auto& [slot, drawing] : recipe.slots) FillSlot(text, slot, drawing);   // in its own colors
    } catch (const std::exception& e) {
      LogError("The drawing " + name + ": " + e.what());
    }
    return text;
  }
  auto file = files.find(name);
  if (file == files.end()) return "";
  std::stringstream text;
  text << std::ifstream(file->second).rdbuf();
  return text.str();
}
