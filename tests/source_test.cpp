// Faults in the sources that the compiler lets through.
#include <filesystem>
#include <fstream>
#include <gtest/gtest.h>
#include <regex>
#include <set>
#include <sstream>
#include "platform/objects/content.h"
#include "test_game.h"

namespace {
// The folder is relative to the working directory, so the tests have to start in the project's
// root. A comment is cut up to its newline, which stays, so lines in the cut text keep the file's
// numbers.
template <class F> void EachSource(const char* folder, F use) {   // its path, and its text without comments
  static const std::regex comment("//[^\n]*"), code(R"(\.(cpp|h|lua))");
  static std::map<std::string, std::string> texts;
  for (auto& entry : std::filesystem::recursive_directory_iterator(folder)) {
    if (!std::regex_match(entry.path().extension().string(), code)) continue;
    auto [known, fresh] = texts.emplace(entry.path(), "");
    if (fresh) {
      std::ostringstream text;
      text << std::ifstream(entry.path()).rdbuf();
      known->second = std::regex_replace(text.str(), comment, "");
    }
    use(known->first, known->second);
  }
}
// Matches don't overlap: the search goes on where the last one ended. position() counts from the
// start of text, as Line needs it.
template <class F> void ForEach(const std::string& text, const std::regex& pattern, F use) {
  for (std::sregex_iterator match(text.begin(), text.end(), pattern), end; match != end; ++match) use(*match);
}
std::string Line(const std::string& file, const std::string& text, size_t at) {
  return file + ":" + std::to_string(1 + std::count(text.begin(), text.begin() + at, '\n'));
}

TEST(Sources, WaitsStandAlone) {              // else GCC 12 destroys temporaries of the statement twice
  const std::regex wait("co_await [^;]*;");   // not its operator
  // Before a co_await may stand nothing, control heads and one declaration. "if (ready) " and
  // "auto hit = " pass; "return ", "Use(" and a bare "hit = " don't.
  const std::regex alone(R"(((for|while|if) \(.*\) |else |case \w+: )*([\w:<>&*]+ \w+ = )?)");
  EachSource("src", [&](auto& file, auto& text) {
    ForEach(text, wait, [&](const std::smatch& match) {
      // With no brace or newline before it, npos + 1 is 0, the start of the text. A semicolon
      // starts nothing new, so a second statement on the same line fails too.
      size_t line = text.find_last_of("{}\n", match.position()) + 1;
      std::string before = text.substr(line, match.position() - line);
      before.erase(0, before.find_first_not_of(' ') == before.npos ? before.size() : before.find_first_not_of(' '));
      bool plain = match.str().find_first_of("{}[]?") == std::string::npos;
      EXPECT_TRUE(plain && std::regex_match(before, alone))
          << Line(file, text, match.position()) << ": " << before << match.str() << " (a co_await stands alone in its statement)";
    });
  });
}

TEST(Sources, AllThatAFunctionWasGivenStandsLastInATable) {   // before another value Lua keeps only the first of "..."
  EachSource("content", [&](auto& file, auto& text) {
    // "{ ... }," passes, as its brace stands between the dots and the comma.
    ForEach(text, std::regex(R"(\.\.\.\s*,)"),
            [&](auto& match) { ADD_FAILURE() << Line(file, text, match.position()) << ": write { ... } there"; });
  });
}

TEST(Sources, DrawsHaveAnOrder) {   // arguments in round brackets have none: the same seed would have another end with another compiler
  std::string draws = "RandomInt|RandomFloat";
  // Takes the name of a function that draws before the first closing brace of its body. For
  // Chest::Roll() that is Roll, and from then on any call of a Roll counts as a draw.
  const std::regex function(R"((\w+)\([^;{}]*\)(?: const)?(?: override)? \{[^}]*?Random(?:Int|Float|InBox|InCircle)\()");
  const std::regex control("if|for|while|switch");
  EachSource("src", [&](auto&, auto& text) {   // and who draws first of all
    ForEach(text, function, [&](const std::smatch& match) {
      // "if (x) { RandomInt(" has the shape of a function called if.
      if (!std::regex_match(match[1].str(), control)) draws += "|" + match[1].str();
    });
  });
  // A name is matched together with its bracket, so one step both marks the draw and opens its
  // argument list.
  const std::regex step("\\b(?:" + draws + ")\\(|[(){},;]");
  EachSource("src", [&](auto& file, auto& text) {
    struct Bracket {
      bool round;
      int argument = 0, drawn = -1;   // drawn: the argument that has drawn already
    };
    // The outermost entry isn't round and is never popped: open.back() always exists, and the loop
    // over round brackets ends there at the latest.
    std::vector<Bracket> open{{false}};
    ForEach(text, step, [&](const std::smatch& match) {
      const char sign = match.str().back();
      // A draw marks each round bracket around it, out to the nearest brace, since braces do
      // evaluate in order. In f(RandomInt(0, 1), g(RandomInt(0, 1))) the first draw sets f's drawn
      // to 0; the comma makes its argument 1; the second draw finds 0 against 1 and fails. Two
      // draws within one argument pass.
      if (match.length() > 1)
        for (size_t i = open.size(); i-- > 0 && open[i].round;) {
          EXPECT_TRUE(open[i].drawn < 0 || open[i].drawn == open[i].argument)
              << Line(file, text, match.position()) << ": two draws in one call";
          open[i].drawn = open[i].argument;
        }
      // A semicolon starts the count anew but keeps the kind of bracket, so the parts of a for
      // head don't count as one call.
      if (sign == '(' || sign == '{') open.push_back({sign == '('});
      else if (sign == ',') ++open.back().argument;
      else if (sign == ';') open.back() = {open.back().round};
      else if (open.size() > 1) open.pop_back();
    });
  });
}

TEST(Sources, StoppedRoutinesExist) {
  std::set<std::string> routines;
  EachSource("src", [&](auto&, auto& text) {
    // Only the last part of a qualified name is kept, since Stop and Runs are given the bare name
    // as a string, which no compiler checks.
    ForEach(text, std::regex(R"(\bRoutine (?:\w+::)*(\w+)\()"), [&](auto& match) { routines.insert(match[1]); });
  });
  EachSource("src", [&](auto& file, auto& text) {
    ForEach(text, std::regex(R"re(\b(?:Stop|Runs)\("(\w+)"\))re"), [&](auto& match) {
      EXPECT_TRUE(routines.contains(match[1])) << Line(file, text, match.position()) << ": there is no routine " << match[1];
    });
  });
}

TEST(Sources, NoTwoTypesHaveTheSameName) {   // the linker would mix their functions up without a word
  std::map<std::string, std::string> types;
  EachSource("src", [&](auto& file, auto& text) {
    // Only types that start at the beginning of a line and open a body count: nested, indented
    // ones and forward declarations may repeat a name.
    ForEach(text, std::regex(R"((?:^|\n)(?:struct|class|enum class|enum) (\w+)(?: : [^;{\n]*)? \{)"), [&](auto& match) {
      auto [known, fresh] = types.emplace(match[1], file);
      EXPECT_TRUE(fresh) << match[1] << " is in " << known->second << " and in " << file;
    });
  });
}

TEST(Sources, EveryComponentIsOnSomething) {   // else it does nothing: a pet that never fights
  TestGame game;
  std::set<std::string> placed;
  // A lambda can't name itself, so it gets itself as an argument. The return type must be written
  // out, because it is called before it could be deduced.
  auto place = [&](auto& place, const ObjectModel& model) -> void {
    for (auto& component : model.components)
      for (auto* type : component.type->Family()) placed.emplace(type->name);   // its base classes too
    for (auto& child : model.children) place(place, child);
  };
  place(place, Content::Current().Scene());
  for (auto free : {"AstarAI", "CustomAIPath", "CanMoveChecker", "CanMoveCheckBox", "MonsterAttackInDirec", "MonsterAttackOutDirec",
                    "MonsterAttackPushOutDirec", "TernOnOffPushAttack", "LocalizationMythicNumberName", "KeyBoxSetter", "PlayerAttack",
                    "ArcherDashAttack", "DropShotArrow", "PlayerIllusionCut", "CustomAxisManager", "NowPlatform", "ReferenceManager",
                    "SceneObjectCreationTracker"})
    placed.emplace(free);   // parts for blows, monsters, labels and scenes to come; one that finds forgotten objects
  for (auto& path : Content::Current().TemplatePaths()) place(place, *Content::Current().Template(path));
  EachSource("src", [&](auto& file, auto& text) {
    ForEach(text, std::regex(R"(\nCOMPONENT\((\w+),)"),
            [&](auto& match) { EXPECT_TRUE(placed.contains(match[1])) << "no content has a " << match[1] << " (" << file << ")"; });
  });
}

TEST(Sources, TheGameLeavesThePlatformsOwnHeadersAlone) {   // their first line says who uses them
  std::set<std::string> own;
  EachSource("src", [&](auto& file, auto&) {
    // The text handed over has lost its comments, and the mark is one, so the line is read from
    // the file again.
    std::string first;
    std::getline(std::ifstream(file), first);
    // Without "src/" the path reads as it does in an #include.
    if (file.starts_with("src/platform") && std::regex_search(first, std::regex("Only .* (uses this|look into it)")))
      own.insert(file.substr(4));
  });
  // If the wording in the headers changed, the set would be empty and the check below would pass
  // without checking anything.
  EXPECT_GT(own.size(), 5u);
  EachSource("src", [&](auto& file, auto& text) {
    ForEach(text, std::regex("#include \"(platform/[^\"]+)"),
            [&](auto& match) { EXPECT_TRUE(file.starts_with("src/platform") || !own.contains(match[1])) << file << " uses " << match[1]; });
  });
}

TEST(Sources, FoldersUseOnlyThoseBelow) {
  const std::vector<std::string> order{"platform", "core",   "input", "items",  "hero",    "skills", "dungeon",
                                       "monsters", "bosses", "pets",  "stages", "screens", "save"};
  // A folder that isn't in the list gets 13, one past the last, so including from it fails as
  // well.
  auto level = [&](const std::string& folder) { return std::ranges::find(order, folder) - order.begin(); };
  EachSource("src", [&](auto& file, auto& text) {
    auto path = std::filesystem::relative(file, "src");
    if (!path.has_parent_path()) return;   // main.cpp starts everything
    const std::string folder = *path.begin();
    EXPECT_LT(level(folder), std::ssize(order)) << file << " lies in a folder without a place in the order";
    // Only the first folder counts: "hero/body/player_info.h" is hero, 4, so skills (5) may use it
    // and items (3) may not.
    ForEach(text, std::regex("#include \"(\\w+)/"),
            [&](auto& match) { EXPECT_LE(level(match[1]), level(folder)) << file << " uses " << match[1] << ", which is above it"; });
  });
}
}   // namespace
