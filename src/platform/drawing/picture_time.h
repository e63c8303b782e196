// What is seen for the first time has to be made: letters, pieces of the floor, textures. Each picture spends some milliseconds on
// that, and the next ones make the rest. So no picture comes late because much is new.
#pragma once

namespace PictureTime {
void Begin(bool whole);   // whole: this picture may take as long as it needs, and lacks nothing
bool Left();              // one more thing may be made now; at least one in each picture
}   // namespace PictureTime
