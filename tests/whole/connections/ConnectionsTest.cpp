// With all rooms there, nothing that one asks of another goes unanswered.
#include <filesystem>
#include <fstream>
#include <map>
#include <regex>

#include "framework/FormatText.h"
#include "framework/Hook.h"
#include "games/betting/B_GlobalInfo.h"
#include "games/betting/B_MoreGameInterface.h"
#include "lobby/main/FeatureWindows.h"
#include "tests/visit/VisitTest.h"

namespace {

namespace fs = std::filesystem;

// Every window that the sources name, with a file that does: the constants of headers that end in Windows.h,
// and texts that are handed straight to a function that opens one.
std::map<std::string, std::string> WindowsInTheSources() {
    const std::regex constant(R"re(const char\* k\w+ =\s+"([^"]+)")re");
    const std::regex call(
        R"re((?:(?:Windows::Open|OpenScreen|Open\w*Window|AddWindow)(?:<\w+>)?\(|AddGameWindow\(\w+,)\s*"([^"./]+)")re");
    const fs::path root = fs::path(__FILE__).parent_path() / "../../..";

    std::map<std::string, std::string> names;
    const auto collect = [&](const std::string& text, const std::regex& pattern, const fs::path& file) {
        for (std::sregex_iterator found(text.begin(), text.end(), pattern), end; found != end; ++found)
            names.emplace((*found)[1], file.lexically_normal());
    };
    for (const char* room : {"common", "app", "lobby", "update", "login", "slots", "games", "script"}) {
        for (const fs::path& file : fs::recursive_directory_iterator(root / room)) {
            if (file.extension() != ".cpp" && file.extension() != ".h") continue;
            std::ifstream source(file);
            const bool listsNames =
                file.string().ends_with("Windows.h") && file.filename() != "GameWindows.h";
            for (std::string statement; std::getline(source, statement, ';');) {
                if (statement.find('"') == std::string::npos) continue;
                if (listsNames) collect(statement, constant, file);
                if (statement.find("Window") != std::string::npos ||
                    statement.find("OpenScreen") != std::string::npos)
                    collect(statement, call, file);
            }
        }
    }
    names.erase(windows::kFromGame);
    return names;
}

using AllRooms = VisitTest;

TEST_F(AllRooms, MakeEveryWindowThatIsOpenedByName) {
    using namespace ns_bgame_qv_game;
    ASSERT_TRUE(visit.Start());
    auto names = WindowsInTheSources();
    // One for each way to name a window, so that a search that finds nothing doesn't pass.
    for (const char* known : {"mail", "slot_drop_prop", "feature card", "room_list", "coin_sending_guide"})
        EXPECT_TRUE(names.contains(known)) << known;
    for (const int game : {10, 11, 12, 13}) names.emplace(FormatText("game%d", game), "the scene");
    for (const int game : {kRocketGame, kMissileGame})
        names.emplace(FormatText(kBettingViewWindow, game), "the betting games' host");

    for (const auto& [name, opener] : names) EXPECT_TRUE(Windows::Has(name)) << name << " of " << opener;
}

TEST_F(AllRooms, FillEveryHook) {
    ASSERT_TRUE(visit.Start());
    ASSERT_FALSE(AnyHook::All().empty());
    for (const AnyHook* hook : AnyHook::All())
        EXPECT_TRUE(hook->IsFilled()) << hook->Where().file_name() << ":" << hook->Where().line();
    EXPECT_TRUE(VK_LogicLayer::m_isEventForPlayer && VK_LogicLayer::m_hearOfLobbyEvents);
}

}  // namespace
