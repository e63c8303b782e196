// Plays the drawn game step by step from a shell, as a person would: time passes only while a command runs.
//
//   mkfifo /tmp/say; COMMANDS=/tmp/say ./test-long ByHand &
//   exec 3>/tmp/say; echo "hold RightArrow; run 0.5; let RightArrow; picture /tmp/a.png" >&3
//
// Each line is answered by "done". Places are pixels of the picture, from its upper left corner.
#include <filesystem>
#include <fstream>
#include <iostream>
#include <map>
#include <sndfile.h>
#include <sstream>
#include "bot.h"
#include "hero/bag/inventory_manager.h"
#include "hero/body/char_controller.h"
#include "hero/body/player_info.h"
#include "hero/learnt/skill_base.h"
#include "platform/devices/mixer.h"
#include "platform/drawing/look.h"
#include "platform/objects/enum_names.h"
#include "platform/widgets/screens.h"
#include "save/pause_and_touch_start_ui.h"

// T{} serves just to pick the enum's table. Has is asked first, so a misspelt name is answered
// with "nothing is called ..." and no lookup is made.
template <class T> static T Named(const std::string& name) {
  if (!NamesOf(T{}).Has(name)) throw std::runtime_error("nothing is called " + name);
  return static_cast<T>(NamesOf(T{}).ValueOf(name));
}

// Owns the game and maps the first word of each command to a method, which reads its own arguments
// from the rest of the stream. Methods report trouble by throwing; the test's loop turns that into
// an answer.
class ByHand {
 public:
  // Splits at semicolons, so no argument can contain one, and skips empty parts. "hold RightArrow;
  // run 0.5; let RightArrow" makes three calls. If one throws, those before it have taken effect
  // and the rest of the line is dropped, so a key may still be held.
  void Do(const std::string& line) {
    std::istringstream parts(line);
    for (std::string part; std::getline(parts, part, ';');) {
      std::istringstream words(part);
      std::string command;
      if (!(words >> command)) continue;
      auto known = kCommands.find(command);
      if (known == kCommands.end()) throw std::runtime_error("no command is called " + command);
      (this->*known->second)(words);
    }
  }
  ByHand() {
    ivec2 size(1280, 720);   // DISPLAY_SIZE="2400 1080": a phone of another shape
    if (const char* shape = std::getenv("DISPLAY_SIZE")) std::istringstream(shape) >> size.x >> size.y;
    game.Draw(size);
    game.Show(size);   // fingers need it on the screen
  }

 private:
  using Words = std::istringstream;
  // Reads one word, up to the next white space, so paths with spaces can't be given. Anything that
  // doesn't parse as T throws.
  template <class T> static T Next(Words& words) {
    T value{};
    if (!(words >> value)) throw std::runtime_error("a value is missing or wrong");
    return value;
  }
  // The picture counts y from the top, touches count it from the bottom: on a picture 720 high,
  // 100 becomes 620. Reading into two named variables fixes the order, x before y.
  static vec2 Place(Words& words) {
    float x = Next<float>(words), y = Next<float>(words);
    return {x, static_cast<float>(Screens::Current().Pixels().y) - y};
  }

  // Guards the commands that need a hero in a running game: go, visit and cast.
  static void Begun() {
    if (the<PauseAndTouchStartUI>().panelOn) throw std::runtime_error("the title is open: begin the game first");
  }

  void Run(Words& words) { game.Run(Next<double>(words)); }
  void Tap(Words& words) { game.Tap(Named<Key>(Next<std::string>(words))); }
  // The key stays down through later commands and lines until "let" names it. Follow it with
  // "run", since this lets no time pass.
  void Hold(Words& words) { PressKey(Named<Key>(Next<std::string>(words)), true); }
  void Let(Words& words) { PressKey(Named<Key>(Next<std::string>(words)), false); }
  void Plug(Words&) { PlugPad("Pad"); }
  void Pad(Words& words) { game.Tap(Named<PadButton>(Next<std::string>(words))); }
  void Stick(Words& words) {   // "stick 1 0": to the right
    const float x = Next<float>(words), y = Next<float>(words);
    MoveLeftStick({x, y});
  }
  // Any word but "down" and "up" counts as a move. No time passes here, so put "run" between the
  // steps of a gesture: "finger 1 down 100 600; run 0.1; finger 1 up 100 600".
  void Finger(Words& words) {   // down, move or up, with one of several fingers
    const int finger = Next<int>(words);
    const auto what = Next<std::string>(words);
    TouchScreen(finger, what == "down" ? Touch::Down : what == "up" ? Touch::Up : Touch::Move, Place(words));
  }
  // Time must pass between down and up, or the game would get both at the same moment; the second
  // run lets it react to the release before the next command.
  void TapAt(Words& words) {
    const vec2 at = Place(words);
    TouchScreen(1, Touch::Down, at);
    game.Run(0.06);
    TouchScreen(1, Touch::Up, at);
    game.Run(0.06);
  }
  // Ten moves of 0.02 seconds each. From x 100 to x 600 the finger goes 50 pixels at a time, and
  // the tenth move lands exactly on the target. The cast keeps i / 10 from being an integer
  // division, which would give 0 until the last step.
  void Drag(Words& words) {
    const vec2 from = Place(words), to = Place(words);
    TouchScreen(1, Touch::Down, from);
    for (int i = 1; i <= 10; ++i) {
      game.Run(0.02);
      TouchScreen(1, Touch::Move, from + (to - from) * (static_cast<float>(i) / 10));
    }
    // The finger rests on the target before it lets go, so the drag doesn't end in mid-movement.
    game.Run(0.1);
    TouchScreen(1, Touch::Up, to);
    game.Run(0.04);
  }
  void Picture(Words& words) { game.Picture(Next<std::string>(words)); }
  void Call(Words& words) {   // "call MonsterManager.Meet TowerMon0202"
    const auto name = Next<std::string>(words);
    std::string constant;
    // Read without Next, because the constant may be left out; it is then passed on empty.
    words >> constant;
    CallOperation(name, constant);
  }
  // This bot lives for one command. Its destructor lets go of the keys it held, and what it noted
  // about goals is forgotten before the next "bot".
  void LetBotPlay(Words& words) { Bot(game).Play(Next<double>(words)); }
  // Counts hours of game time, so "climb 0.5" ends 1800 seconds from now. The clock is looked at
  // between floors, so the last floor may run well past the end.
  void Climb(Words& words) {   // hours
    const double end = GameTime() + Next<double>(words) * 3600;
    Bot bot(game);
    while (GameTime() < end) bot.GoTo(bot.NextFloor(bot.ClearFloor(9000, 4)));
  }
  // Without an option for existing files, the copy throws when it meets one, so give a fresh
  // directory each time.
  void Keep(Words& words) { std::filesystem::copy(game.saves, Next<std::string>(words), std::filesystem::copy_options::recursive); }
  void Load(Words& words) {
    const auto from = Next<std::string>(words);
    // Cleared first, so that no file of the old game mixes with the kept one and the copy finds
    // nothing in its way. The name was read before this, so a missing argument deletes nothing.
    std::filesystem::remove_all(game.saves);
    std::filesystem::copy(from, game.saves, std::filesystem::copy_options::recursive);
    game.Restart();
  }
  void Go(Words& words) {   // tower, floor, difficulty: as somebody who has just come that far
    Begun();
    // Braces evaluate their parts from left to right, which the three reads rely on; as arguments
    // in parentheses their order would be open.
    StageManager::Tower place{static_cast<TowerType>(Next<int>(words)), Next<int>(words), Next<int>(words)};
    the<StageManager>().ChangeStage(place);
    // Raises the hero's level but doesn't lower it: after a hard floor he comes to an easy one as
    // strong as he was.
    Errands().Prepare(StageManager::LevelOf(place));
    game.Run(1.5);
  }
  void Visit(Words& words) {   // an other world, at a difficulty
    Begun();
    const auto type = static_cast<OtherWorldType>(Next<int>(words));
    StageManager::OtherWorld place{type, 1, Next<int>(words)};
    // The other world's details are set before the change of stage, in the same order as the climb
    // test does it.
    the<StageManager>().SetOtherInfo(place);
    the<StageManager>().ChangeStage(place);
    Errands().Prepare(the<StageManager>().GetOtherWorldLevel(place.type, place.difficult));
    game.Run(1.5);
  }
  void Give(Words& words) {   // "give JewelOfChaos 20", "give Bow3009 1", "give Vyre 5000"
    const auto name = Next<std::string>(words);
    const int number = Next<int>(words);
    auto& hero = the<PlayerInfo>();
    if (name == "Gold") return hero.GetGolds(number);
    if (name == "Vyre") return hero.GetVyres(number);
    // For "Bow3009" the first digit is at 3 and four digits end the name, so the code is that of
    // Bow0000 plus 3009. JewelOfChaos has no digits and is looked up as it stands.
    const size_t kind = name.find_first_of("0123456789");   // "Bow3009": rarity 3, tower 9
    const bool numbered = name.size() == kind + 4;
    const auto base = numbered ? name.substr(0, kind) + "0000" : name;
    const int code = static_cast<int>(Named<ItemCode>(base)) + (numbered ? std::stoi(name.substr(kind)) : 0);
    the<InventoryManager>().GetItem(ItemInfo::New(hero.level, static_cast<ItemCode>(code), number), true);
  }
  void Cast(Words& words) {   // a weapon skill by its name, whatever bow he has: "cast PamaArrow"
    Begun();
    CharController& hero = the<CharController>();
    Object& shot = Copy("Prefabs/Skill/" + Next<std::string>(words), *FindInScene("Effects"), hero.object().Position());
    hero.SetSkill(0);
    shot.Get<SkillBase>()->SetAttack(100);
  }
  void Restart(Words&) { game.Restart(); }
  void Title(Words&) {   // starts anew, as a player does
    game.title = true;
    game.Restart();
  }
  void Listen(Words&) { game.Record(); }   // starts anew with sound
  void Sound(Words& words) {               // what was heard since "listen" or the last "sound", as a WAV file
    SF_INFO info{.samplerate = kRecordedRate, .channels = 2, .format = SF_FORMAT_WAV | SF_FORMAT_PCM_16};
    SNDFILE* file = sf_open(Next<std::string>(words).c_str(), SFM_WRITE, &info);
    // The size counts single samples of both channels, not pairs: one second is twice
    // kRecordedRate. Clearing afterwards makes the next "sound" begin where this one ended.
    sf_write_short(file, game.heard.data(), game.heard.size());
    sf_close(file);
    game.heard.clear();
  }

  TestGame game;
  static const std::map<std::string, void (ByHand::*)(Words&)> kCommands;
};
// A new command needs a line here and a method that takes Words&, even if it reads nothing. Mind
// that "tap" is for keys and "at" for a finger.
const std::map<std::string, void (ByHand::*)(ByHand::Words&)> ByHand::kCommands = {
    {"run", &ByHand::Run},       {"tap", &ByHand::Tap},        {"hold", &ByHand::Hold},   {"let", &ByHand::Let},
    {"finger", &ByHand::Finger}, {"at", &ByHand::TapAt},       {"drag", &ByHand::Drag},   {"picture", &ByHand::Picture},
    {"call", &ByHand::Call},     {"bot", &ByHand::LetBotPlay}, {"climb", &ByHand::Climb}, {"keep", &ByHand::Keep},
    {"load", &ByHand::Load},     {"go", &ByHand::Go},          {"visit", &ByHand::Visit}, {"restart", &ByHand::Restart},
    {"give", &ByHand::Give},     {"cast", &ByHand::Cast},      {"plug", &ByHand::Plug},   {"pad", &ByHand::Pad},
    {"stick", &ByHand::Stick},   {"listen", &ByHand::Listen},  {"sound", &ByHand::Sound}, {"title", &ByHand::Title},
};

// Ends when the input does. With a pipe that is when its last writer closes it, which is why the
// shell keeps descriptor 3 open. Each answer is flushed by endl, so whoever waits for it sees it
// at once. A failed line leaves the game as it stands and the next one is read.
TEST(ByHand, Play) {
  const char* commands = std::getenv("COMMANDS");
  if (!commands) GTEST_SKIP() << "COMMANDS names a file or pipe to read from";
  ByHand hand;
  std::ifstream in(commands);
  for (std::string line; std::getline(in, line);) {
    try {
      hand.Do(line);
      std::cout << "done" << std::endl;
    } catch (const std::exception& e) { std::cout << "failed: " << e.what() << std::endl; }
  }
}
