#include "slots/framework/shared/Slot_BaseQuitGameLayer.h"

#include "common/LobbyTexts.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "slots/framework/screen/Slot_BaseMainUILayer.h"
#include "tests/kit/GameTest.h"
#include "tests/kit/SlotArt.h"

namespace SLOTCOMMON_NS {
namespace {

class QuitScreen : public Slot_BaseMainUILayer {
public:
    void OnBtnSureExitGame(Ref*) override { ++exits; }
    void CallBackDefaultExitGame() override { ++questions; }
    int exits = 0, questions = 0;
};

class QuitGame : public GameTest {
protected:
    QuitGame() {
        WriteSlotArt(shipped);
        std::string icons = "sheet VK_game_icon_ui.plist\n";
        for (const int game : {80, 81, 82, 84, 86, 87, 88, 95})
            icons += "  VK_game_icon_" + std::to_string(game) + ".png 230x230\n";
        Ship(icons);
        screen = make<QuitScreen>();
        screen->AddPlist("gamebase_box_msg_u.plist");
    }
    ~QuitGame() override { VK_LogicLayer::shareLogicLayer()->m_iSlotQuitEvent = 0; }

    Slot_BaseQuitGameLayer* Open(int game) {
        auto* panel = make<Slot_BaseQuitGameLayer>(screen.get(), game);
        panel->setPosition(640, 360);
        scene->addChild(panel);
        return panel;
    }
    RefPtr<QuitScreen> screen;
};

TEST_F(QuitGame, SuggestsWhatThePlayerMayLike) {
    constexpr const char* kGroups = "[game]\ntype0 = 81,82\ntype1 = 80,81,82,220,84\npeoplemax = 88,80\n";
    struct Case {
        int last;
        const char* file;
        size_t alike;  // how many come from the group of this game
        std::vector<int> others;
    };
    const Case cases[] = {
        {0, "", 0, {84, 87, 95}},       // all but this one
        {86, "", 0, {86, 84, 87, 95}},  // the last one
        {86, kGroups, 1, {86, 88, 87, 95}},
        {0, kGroups, 2, {88, 87, 95}},
    };
    for (const auto& [last, file, alike, others] : cases) {
        UserDefault::getInstance()->setIntegerForKey("beforeIntoSlotsGameID", last);
        writable.Write("slot_game_quit_recommend.conf", file);
        auto* panel = Open(80);
        const std::vector<int> games = panel->GetGameID();
        panel->removeFromParent();
        if (last) {
            EXPECT_EQ(games[0], last);
        }
        const auto first = games.begin() + (last ? 1 : 0);
        for (size_t i = 0; i < alike; ++i)
            EXPECT_TRUE(std::ranges::count(std::vector{81, 82, 84}, first[i])) << first[i];
        for (const int game : others) EXPECT_EQ(std::ranges::count(games, game), 1) << game;
        EXPECT_EQ(std::ranges::count(games, 80) + std::ranges::count(games, 220), 0);
    }
    writable.Write("slot_game_quit_recommend.conf", "[game]\ntype0 = 80,220\ntype1 = 80,81\n");
    EXPECT_EQ(std::ranges::count(Open(80)->GetGameID(), 81), 0) << "its own group only lacks an icon";
}

TEST_F(QuitGame, GoesToTheChosenGame) {
    UserDefault::getInstance()->setIntegerForKey("beforeIntoSlotsGameID", 86);
    Open(80);
    Step();
    Screenshot("slot_quit.png");
    Tap("BtnConfirm");
    EXPECT_EQ(screen->exits, 1);
    TapAt({640 - 203, 360 - 225 + 208});
    EXPECT_EQ(screen->exits, 2);
    EXPECT_EQ(VK_LogicLayer::shareLogicLayer()->m_iSlotQuitEvent, 10086);
    Tap("BtnCancel");
    EXPECT_EQ(scene->getChildrenCount(), 0);
}

TEST_F(QuitGame, JustAsksWithoutEnoughGames) {
    struct NothingElse : Slot_BaseQuitGameLayer {
        using Slot_BaseQuitGameLayer::Slot_BaseQuitGameLayer;
        bool CheckGameIDCan(int) override { return false; }
    };
    scene->addChild(make<NothingElse>(screen.get(), 80));
    EXPECT_EQ(screen->questions, 1);
    EXPECT_EQ(scene->getChildrenCount(), 0);
}

}  // namespace
}  // namespace SLOTCOMMON_NS
