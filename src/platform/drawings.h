// Drawings by name, as SVG text: the files under content/pictures, and what content makes of them:
//
//   colors { green = { "8cc04f", "6fa23c" }, ice = { "7fd3f0", "4a9cc9" } }        base, shade, light
//   drawing("monster/Frosty", "monsters/goblin", { dye = { green = "ice" }, hat = "parts/crown", weapon = "", show = { "scar" } })
//
// `hat` and `weapon` are slots: groups <g data-slot="hat" data-at="93 30"> whose content is replaced by another drawing, its
// origin at that point (data-size scales it); "" leaves the slot empty. `show` names groups that are hidden as drawn.
#pragma once
#include <string>
#include <vector>

void FindDrawings(const std::string& folder);
bool HasDrawing(const std::string& name);
std::vector<std::string> DrawingNames();
std::string DrawingText(const std::string& name);  // from any thread, once content is loaded; "" if there is none
