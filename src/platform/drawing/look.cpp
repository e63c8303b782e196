/*
 * Steers the game from the command line: plays timed input and writes pictures. The constructor
 * turns options into settings and into lists of events and calls, timed in seconds. Run repeats
 * Act, a game step and StepDone until a picture is due; Act sends what falls into the coming step
 * and moves the clock on. Events go through Send to ReadScreenEvent as SDL events, calls through
 * CallOperation to a component. Wrong options, key names and operations throw.
 */
#include "platform/drawing/look.h"
#include <SDL.h>
#include <SDL_image.h>
#include <cstring>
#include <filesystem>
#include <sstream>
#include <stdexcept>
#include <unistd.h>
#include "platform/devices/window.h"
#include "platform/objects/game.h"
#include "platform/objects/scene.h"

static constexpr const char* kHelp = R"(quelvane                        plays the game
quelvane --picture hall.png ... draws it without a window system, and ends
quelvane --picture - ...        the same, and keeps nothing: to measure

  --after 3                     seconds from the start to the picture; 1 else
  --size 1920x1080              its pixels; 1280x720 else
  --keys "Right 0.5-2, Space 1" what is held and pressed when; "640:360 3" clicks there, in pixels from the upper left corner
  --do "1.5 Component.Operation value, ..."
                                calls an operation of the one component of that kind
                                without --picture, both act in the game that is played
  --count 12 --every 0.05       several pictures, hall-00.png and so on; --sheet puts them into one
  --title                       begins with the title
  --saves FOLDER                goes on with that save; an empty one else
  --seed 7                      another course of chance
)";

// Cuts at each comma, so no value within --keys or --do can hold one. Blanks around the parts stay
// for the readers to skip.
static std::vector<std::string> Split(const std::string& text) {
  std::vector<std::string> parts;
  std::istringstream in(text);
  for (std::string part; std::getline(in, part, ',');) parts.push_back(part);
  return parts;
}

bool Look::Help(int argc, char** argv) {
  if (argc < 2 || argv[1] != std::string_view("--help")) return false;
  std::fputs(kHelp, stdout);
  return true;
}
Look::Look(int argc, char** argv) {
  for (int i = 1; i < argc; ++i) {
    const std::string option = argv[i];
    if (option == "--sheet") sheet = true;
    else if (option == "--title") title = true;
    else if (i + 1 < argc) ReadOption(option, argv[++i]);
    else throw std::runtime_error(option + " is unknown or needs a value; --help lists the options");
  }
  // A seed of 0 counts as none, so --seed 0 gives 1 here as well.
  if (Wanted() && !seed) seed = 1;
  if (!saves.empty()) return;
  // The destructor deletes what own names, so a folder from --saves must never get in here. The
  // process number keeps two runs at the same time apart.
  own = std::filesystem::temp_directory_path() / ("quelvane-look-" + std::to_string(getpid()));
  saves = own.string();
}
Look::~Look() {
  if (own.empty()) return;
  std::error_code error;
  std::filesystem::remove_all(own, error);
  // This changes own itself, so the first folder has to be removed before it. With the error code,
  // a failed removal does not throw out of the destructor.
  std::filesystem::remove_all(own += "-cloud", error);
}

template <class T> static void ReadNumber(const std::string& option, const std::string& text, T& to) {
  std::istringstream in(text);
  // The whole text must be used up: 3x is refused, and so is 2.5 for --count, where reading stops
  // at the point.
  if (!(in >> to) || !in.eof()) throw std::runtime_error(option + " needs a number, not " + text);
}
void Look::ReadOption(const std::string& option, const std::string& value) {
  if (option == "--picture") picture = value;
  else if (option == "--after") ReadNumber(option, value, after);
  else if (option == "--every") ReadNumber(option, value, every);
  else if (option == "--count") ReadNumber(option, value, count);
  else if (option == "--saves") saves = value;
  else if (option == "--seed") ReadNumber(option, value, seed);
  else if (option == "--keys") ReadKeys(value);
  else if (option == "--do") ReadCalls(value);
  else if (option != "--size") throw std::runtime_error("unknown option " + option + "; --help lists them");
  else if (std::sscanf(value.c_str(), "%dx%d", &size.x, &size.y) != 2) throw std::runtime_error("--size is written 1280x720");
}

// "Right 0.5-2, Space 1, 640:360 3": held from 0.5 to 2 seconds; pressed at 1; a click at 3, in pixels from the upper left corner.
void Look::ReadKeys(const std::string& text) {
  for (auto& part : Split(text)) {
    size_t first = part.find_first_not_of(' '), last = part.find_last_of(' ');   // "Left Shift 2"
    if (last == std::string::npos || last <= first) throw std::runtime_error("a key has a time: " + part);
    std::string what = part.substr(first, last - first);
    std::istringstream in(part.substr(last));
    double from = 0, to;
    in >> from;
    char dash;
    // 0.5-2 is read as a start, a dash and an end. A plain 1 has no dash, so the key is let go at
    // 1.1.
    if (!(in >> dash >> to)) to = from + 0.1;
    events.push_back({from, what, true});
    events.push_back({to, what, false});
  }
}
void Look::ReadCalls(const std::string& text) {
  for (auto& part : Split(text)) {
    std::istringstream in(part);
    // Without a value, constant stays empty, and CallOperation passes a Value made from nothing. A
    // value ends at its first blank.
    Call call{};
    in >> call.at >> call.operation >> call.constant;
    calls.push_back(call);
  }
}

void Look::Send(const Event& event) const {
  SDL_Event e{};
  ivec2 place;
  if (std::sscanf(event.what.c_str(), "%d:%d", &place.x, &place.y) == 2) {
    e.type = SDL_MOUSEMOTION;
    e.motion.x = place.x, e.motion.y = place.y;
    // The pointer goes there before the press. The release is at the same place and needs no
    // second move.
    if (event.down) ReadScreenEvent(e);
    e = {};
    e.type = event.down ? SDL_MOUSEBUTTONDOWN : SDL_MOUSEBUTTONUP;
    e.button.button = SDL_BUTTON_LEFT, e.button.state = event.down, e.button.clicks = 1;
    e.button.x = place.x, e.button.y = place.y;
  } else {
    SDL_Keycode key = SDL_GetKeyFromName(event.what.c_str());
    // Names are looked up only here, so a wrong one throws when its time comes, not while the
    // options are read.
    if (key == SDLK_UNKNOWN) throw std::runtime_error("no key is called " + event.what);
    e.type = event.down ? SDL_KEYDOWN : SDL_KEYUP;
    e.key.state = event.down;
    e.key.keysym = {SDL_GetScancodeFromKey(key), key, 0, 0};
  }
  ReadScreenEvent(e);
}

void CallOperation(const std::string& name, const std::string& text) {
  auto dot = name.find('.');
  const TypeInfo* type = TypeInfo::Find(name.substr(0, dot));
  // A failed lookup passes null on to the next, so a missing dot, type, operation or component
  // ends in the one throw below.
  const Operation* operation = type && dot != std::string::npos ? type->FindOperation(name.substr(dot + 1)) : nullptr;
  Component* component = operation ? OnlyOrNone(*type) : nullptr;
  if (!component) throw std::runtime_error("nothing in the scene has the operation " + name);
  char* end;
  double number = std::strtod(text.c_str(), &end);
  const bool quoted = text.size() > 1 && text.front() == '"' && text.back() == '"';   // a text, as in content
  // The order matters: strtod also reads an empty text to its end, which would make it the number
  // 0. Quotes keep "12" a text. A number must fill the whole text: 1.5 is one, 1.5s stays a text.
  Value constant = text.empty()                        ? Value()
                   : quoted                            ? Value(text.substr(1, text.size() - 2))
                   : text == "true" || text == "false" ? Value(text == "true")
                   : *end                              ? Value(text)
                                                       : Value(number);
  operation->call(*component, constant);
}

// Side by side, each half as wide and high.
static void Join(const std::vector<std::string>& files, const std::string& sheetFile) {
  // 5 files give 3 columns and 2 rows. The first file sets the size for all, so the list must not
  // be empty.
  const int columns = static_cast<int>(std::ceil(std::sqrt(files.size()))), rows = (static_cast<int>(files.size()) + columns - 1) / columns;
  SDL_Surface* first = IMG_Load(files[0].c_str());
  const ivec2 size{first->w / 2, first->h / 2};
  SDL_FreeSurface(first);
  SDL_Surface* all = SDL_CreateRGBSurfaceWithFormat(0, size.x * columns, size.y * rows, 32, SDL_PIXELFORMAT_RGBA32);
  for (int i = 0; i < static_cast<int>(files.size()); ++i) {
    SDL_Surface* one = IMG_Load(files[i].c_str());
    SDL_Rect place{i % columns * size.x, i / columns * size.y, size.x, size.y};
    SDL_BlitScaled(one, nullptr, all, &place);
    SDL_FreeSurface(one);
    std::filesystem::remove(files[i]);
  }
  if (IMG_SavePNG(all, sheetFile.c_str())) throw std::runtime_error("The picture " + sheetFile + " cannot be written: " + SDL_GetError());
  SDL_FreeSurface(all);
}

void Look::Act() {
  // The span includes its start but not its end, where the next step begins, so an entry is sent
  // in one step only. Times below 0 never come up.
  for (auto& e : events)
    if (e.at >= time && e.at < time + kStepSeconds) Send(e);
  for (auto& c : calls)
    if (c.at >= time && c.at < time + kStepSeconds) CallOperation(c.operation, c.constant);
  time += kStepSeconds;
}
void Look::Run(Game& game, Window& window) {
  if (picture == "-") window.SetWhole(false);   // to measure: as a player gets it, and not kept
  auto until = [&](double end) {
    // Act moves time on, which ends this loop. As time is a sum of many steps, the small allowance
    // keeps a rounding error from costing one step more.
    while (time < end - 1e-6) {
      Act();
      game.Step();
      window.StepDone();
    }
  };
  const std::filesystem::path file = picture;
  std::vector<std::string> files;
  for (int i = 0; i < count; ++i) {
    until(after + i * every);
    if (picture == "-") {
      window.Draw(1);
      continue;
    }
    char number[16];
    std::snprintf(number, sizeof number, "-%02d", i);
    const std::string numbered = file.stem().string() + number + file.extension().string();
    files.push_back(count == 1 ? picture : (file.parent_path() / numbered).string());
    // The last step may pass the wanted moment. This is the share of that step which lies before
    // it: half a step too far gives 0.5, an exact hit 1.
    window.Save(files.back(), static_cast<float>(1 - (time - after - i * every) / kStepSeconds));
  }
  if (sheet && files.size() > 1) Join(files, picture);
}
