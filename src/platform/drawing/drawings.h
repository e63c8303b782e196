// Drawings by name, as SVG text: the files under content/pictures, and what content makes of them:
//
//   colors { green = { "8cc04f", "6fa23c", "b9dc84" } }          what belongs together; the first is the middle of it
//   drawing("monster/Frosty", "monsters/goblin", { dye = { green = "7fd3f0" }, hat = "parts/crown", weapon = "", show = { "scar" } })
//
// A dye turns all colors that belong together towards a new one, or one by one into a list of new ones.
// `hat` and `weapon` are slots: groups <g data-slot="hat" data-at="93 30"> whose content is replaced by another drawing, its
// origin at that point (data-size and data-turn change it); "" leaves the slot empty. `show` names groups that are hidden as
// drawn, `size` makes the whole larger, `add = { { "skill/arrow", x, y, turn, size }, ... }` puts others on top, dyed with it.
#pragma once
#include <string>
#include <vector>

void FindDrawings(const std::string& folder);
bool HasDrawing(const std::string& name);
std::vector<std::string> DrawingNames();
std::string DrawingText(const std::string& name);   // from any thread, once content is loaded; "" if there is none
std::string SvgAttribute(const std::string& tag, const std::string& name, const char* standard = "");
