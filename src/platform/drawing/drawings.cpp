/*
 * Builds SVG text by name, either straight from a file or by editing the text of another drawing
 * as a recipe says. FindDrawings has to run before content is read, because the content functions
 * refuse names that aren't known yet. They check and store the recipes; the editing itself waits
 * until DrawingText is called, which works through a recipe's base and parts by calling itself.
 * The edits are plain text searches, so the drawings must keep to the exact spelling and order of
 * attributes searched for here.
 */
#include "platform/drawing/drawings.h"
#include <filesystem>
#include <fstream>
#include <sstream>
#include "platform/drawing/dye.h"
#include "platform/objects/content.h"
#include "platform/objects/log.h"

struct Dye {
  // Points into the colors map, whose entries stay in place when others are added. If content
  // writes the same color again, this dye sees the new shades.
  const std::vector<std::string>* from;   // what belongs together
  std::vector<std::string> to;            // one color for all, or one for each
};
struct Piece {
  std::string drawing;
  float x, y, turn, size;
};
struct Recipe {
  std::string from;
  std::vector<Dye> dyes;
  std::map<std::string, std::string> slots;   // to drawings
  std::vector<std::string> shown;
  std::vector<Piece> pieces;
  float size = 1;
};
static std::map<std::string, std::string> files;   // name to path
static std::map<std::string, Recipe> recipes;
static std::map<std::string, std::vector<std::string>> colors;

void FindDrawings(const std::string& folder) {
  for (auto& entry : std::filesystem::recursive_directory_iterator(folder)) {
    const std::string path = entry.path().generic_string();
    // Cuts off the folder with its slash and the four characters of ".svg":
    // "content/pictures/monsters/goblin.svg" becomes "monsters/goblin". The folder must therefore
    // come without a slash at its end.
    if (path.ends_with(".svg")) files[path.substr(folder.size() + 1, path.size() - folder.size() - 5)] = path;
  }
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

static Dye DyeFrom(const std::string& group, const Value& to) {
  Dye dye{&Color(group),
          to.kind == Value::List ? FromValue<std::vector<std::string>>::Get(to) : std::vector{FromValue<std::string>::Get(to)}};
  // The name of a color stands for its first shade. This holds for a single text; in a list each
  // entry has to be six digits.
  if (to.kind == Value::Text && colors.contains(to.text)) dye.to[0] = Color(to.text)[0];
  for (auto& color : dye.to)
    if (!IsColor(color)) throw ContentFault("no color: " + color);
  return dye;
}
static Piece PieceFrom(const Value& piece) {   // { "skill/arrow", x, y, turn, size }
  auto number = [&](size_t i, float standard) { return i < piece.list.size() ? FromValue<float>::Get(piece.list[i]) : standard; };
  const std::string drawing = piece.list.empty() ? "" : FromValue<std::string>::Get(piece.list[0]);
  if (!HasDrawing(drawing)) throw ContentFault("no drawing named " + drawing);
  return {drawing, number(1, 0), number(2, 0), number(3, 0), number(4, 1)};
}
static ContentFunction drawingFunction("drawing", [](const std::vector<Value>& arguments) {
  Recipe recipe{FromValue<std::string>::Get(arguments.at(1))};
  if (!HasDrawing(recipe.from)) throw ContentFault("no drawing named " + recipe.from);
  if (arguments.size() > 2)
    for (auto& [what, value] : arguments[2].fields) {
      if (what == "show") recipe.shown = FromValue<std::vector<std::string>>::Get(value);
      else if (what == "add")
        for (auto& piece : value.list) recipe.pieces.push_back(PieceFrom(piece));
      else if (what == "size") recipe.size = FromValue<float>::Get(value);
      else if (what != "dye") {
        // Whatever isn't one of the words above is taken as a slot. Whether the base has such a
        // slot is found out in FillSlot, when the text is built.
        recipe.slots[what] = FromValue<std::string>::Get(value);
        if (!value.text.empty() && !HasDrawing(value.text)) throw ContentFault("no drawing named " + value.text);
      } else
        for (auto& [group, to] : value.fields) recipe.dyes.push_back(DyeFrom(group, to));
    }
  // Stored last, so a fault above leaves an earlier recipe of this name as it was.
  recipes[FromValue<std::string>::Get(arguments.at(0))] = std::move(recipe);
});

// ---- SVG text
static size_t GroupEnd(const std::string& text, size_t inside) {   // of the group whose content begins there: at its </g>
  // Counts depth from 1: each "<g" adds one, each "</g>" takes one away, and the close that
  // reaches 0 is returned. In "<g>a</g>b</g>" the depth goes 2, 1, 0, which gives position 9.
  for (int depth = 1;;) {
    size_t open = text.find("<g", inside), close = text.find("</g>", inside);
    if (close == text.npos) throw std::runtime_error("a group does not end");
    depth += open < close ? 1 : -1;
    if (!depth) return close;
    inside = std::min(open, close) + 2;
  }
}
std::string SvgAttribute(const std::string& tag, const std::string& name, const char* standard) {
  // The space in front keeps a name from matching the end of a longer one, such as x in cx.
  size_t at = tag.find(" " + name + "=\"");
  if (at == tag.npos) return standard;
  at += name.size() + 3;
  return tag.substr(at, tag.find('"', at) - at);
}
static std::string Inside(const std::string& svg) {
  size_t begin = svg.find('>', svg.find("<svg")) + 1;
  return svg.substr(begin, svg.rfind("</svg>") - begin);
}

static std::string Placed(const std::string& drawing, const std::string& at, const std::string& turn, const std::string& size) {
  // SVG applies these from right to left: the drawing is scaled and turned about its own origin,
  // and then moved. The stroke is reset so that it doesn't inherit one from the group around it.
  return "<g transform=\"translate(" + at + ") rotate(" + turn + ") scale(" + size + ")\" stroke=\"none\">" + Inside(DrawingText(drawing)) +
         "</g>";
}

static void FillSlot(std::string& text, const std::string& slot, const std::string& drawing) {
  size_t tag = text.find("<g data-slot=\"" + slot + "\"");
  if (tag == text.npos) throw std::runtime_error("it has no slot " + slot);
  size_t inside = text.find('>', tag) + 1;
  std::string opening = text.substr(tag, inside - tag), content;
  if (!drawing.empty())
    content = Placed(drawing, SvgAttribute(opening, "data-at", "0 0"), SvgAttribute(opening, "data-turn", "0"),
                     SvgAttribute(opening, "data-size", "1"));
  text.replace(inside, GroupEnd(text, inside) - inside, content);
}
// Grown, and with room for what sticks out. A figure still stands at the lower middle, and its parts' pivots move along.
static void Frame(std::string& text, float size, bool wider) {
  std::istringstream box(SvgAttribute(text.substr(0, text.find('>') + 1), "viewBox", "0 0 0 0"));
  float x, y, width, height;
  box >> x >> y >> width >> height;
  // The room is added on both sides but above only, which keeps the feet at the lower middle. A
  // box of 100 by 120 at size 1 gets side = 30 and top = 45, so it becomes 160 by 165 and the
  // point (50, 120) moves to (80, 165).
  const float side = wider ? std::round(height * size / 4) : 0, top = wider ? std::round(height * size * 3 / 8) : 0;
  width = std::round(width * size + 2 * side), height = std::round(height * size + top);
  std::ostringstream moved;
  moved << "<svg xmlns=\"http://www.w3.org/2000/svg\" viewBox=\"0 0 " << width << ' ' << height << "\" width=\"" << width << "\" height=\""
        << height << "\">";
  size_t from = text.find('>') + 1;
  // Finds groups that begin a line and have their id first. Nested groups must not be written that
  // way, or they would be moved and scaled twice.
  for (size_t tag; (tag = text.find("\n<g id=\"", from)) != text.npos; from = text.find('>', tag)) {
    moved << text.substr(from, tag - from) << "\n<g transform=\"translate(" << side << ' ' << top << ") scale(" << size << ")\"";
    std::string opening = text.substr(tag + 3, text.find('>', tag) - tag - 3);
    std::istringstream pivot(SvgAttribute(opening + ">", "data-pivot", ""));
    if (pivot >> x >> y) {
      size_t at = opening.find(" data-pivot");
      // The old pivot is taken out, as the attribute may stand there just once; 13 is the length
      // of its name with the space, the equals sign and the opening quote.
      opening.erase(at, opening.find('"', at + 13) + 1 - at);
      moved << " data-pivot=\"" << x * size + side << ' ' << y * size + top << '"';
    }
    moved << opening;
  }
  text = moved.str() + text.substr(from);
}
static void Show(std::string& text, const std::string& group) {
  // The id is erased together with the display attribute, so a shown group can't be found by its
  // id afterwards.
  const std::string hidden = "id=\"" + group + "\" display=\"none\"";
  for (size_t at = text.find(hidden); at != text.npos; at = text.find(hidden, at)) text.erase(at, hidden.size());
}
static void Apply(const std::vector<Dye>& dyes, std::string& text) {
  // All changes are collected first and then made in one pass, so a new color isn't dyed again and
  // two colors can swap. With a list, shades beyond its end stay as they are.
  std::map<std::string, std::string> turned;
  for (auto& dye : dyes)
    for (size_t i = 0; i < dye.from->size(); ++i) {
      const std::string& color = (*dye.from)[i];
      if (dye.to.size() == 1) turned[color] = Turned(color, dye.from->front(), dye.to[0]);
      else if (i < dye.to.size()) turned[color] = dye.to[i];
    }
  for (size_t at = text.find('#'); at != text.npos; at = text.find('#', at + 1))
    if (auto found = turned.find(text.substr(at + 1, 6)); found != turned.end()) text.replace(at + 1, 6, found->second);
}

std::string DrawingText(const std::string& name) {
  auto found = recipes.find(name);
  if (found != recipes.end()) {
    const Recipe& recipe = found->second;
    // The order matters: added pieces are in the text before the dyes and take part in them, while
    // slots are filled after. If a slot is missing, the error is logged, and the text is returned
    // as far as it got, without the framing.
    std::string text = DrawingText(recipe.from);
    for (auto& p : recipe.pieces)
      text.insert(text.rfind("</svg>"),
                  Placed(p.drawing, std::to_string(p.x) + " " + std::to_string(p.y), std::to_string(p.turn), std::to_string(p.size)));
    for (auto& group : recipe.shown) Show(text, group);
    Apply(recipe.dyes, text);
    try {
      for (auto& [slot, drawing] : recipe.slots) FillSlot(text, slot, drawing);   // in its own colors
      const bool wider =
          std::ranges::any_of(recipe.slots, [](auto& slot) { return !slot.second.empty(); }) && text.find("id=\"shadow\"") != text.npos;
      if (wider || recipe.size != 1) Frame(text, recipe.size, wider);
    } catch (const std::exception& e) { LogError("The drawing " + name + ": " + e.what()); }
    return text;
  }
  auto file = files.find(name);
  if (file == files.end()) return "";
  std::stringstream text;
  text << std::ifstream(file->second).rdbuf();
  return text.str();
}
