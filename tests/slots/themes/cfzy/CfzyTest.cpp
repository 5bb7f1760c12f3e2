#include "framework/FormatText.h"
#include "framework/SoundManage.h"
#include "lobby/logic/models/JbdjModel.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/cfzy/Cfzy_GameView.h"
#include "slots/themes/cfzy/Cfzy_RollerLayer.h"
#include "tests/kit/Speaker.h"
#include "tests/slots/themes/ThemeSuite.h"
#include "tests/slots/themes/cfzy/CfzyCase.h"

namespace SLOTCOMMON_NS {
namespace {

using namespace Cfzy;

INSTANTIATE_TEST_SUITE_P(Cfzy, ThemeSuite, testing::Values(&kCfzyCase));

TEST(CfzyRules, BonusLists) {
    const struct {
        BoardState board;
        Grid values, collected;
        int filled, lastCell, majors;
    } cases[] = {{kBonusBoard, {0, 0, 0, 0, 0, -3, 25, -3, -1}, {0, 0, 0, 0, 0, 0, 25, 0, -1}, 4, -1, 2},
                 {kBonusBoard,
                  {1, 1, 1, 1, 0, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1},
                  {1, 1, 1, 1, 0, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1},
                  14,
                  4,
                  0},
                 {kNineCellsBoard,
                  {1, 2, 3, 0, 0, 0, 0, 0, 0, 0, 0, 0, 4},
                  {1, 2, 3, 0, 0, 0, 0, 0, 0, 0, 0, 0, 4},
                  4,
                  -1,
                  0},
                 {kNineCellsBoard,
                  {1, 2, 3, 9, 9, 9, 9, 9, 9, 9, 9, 9, 4},
                  {1, 2, 3, 0, 0, 0, 0, 9, 0, 0, 0, 0, 4},
                  13,
                  -1,
                  0},
                 {kNineCellsBoard,
                  {1, 2, 3, -3, -3, -3, -3, -3, -3, -3, -3, -3, 4, 0, 5},
                  {1, 2, 3, 0, 0, 0, 0, 0, 0, 0, 0, 0, 4, 0, 5},
                  14,
                  13,
                  1}};
    for (const auto& [board, values, collected, filled, lastCell, majors] : cases) {
        Cfzy_BonusLists lists;
        lists.SetBonusPrizeLines(values, HasBlock(board));
        lists.SetBonusPrizeLines(Grid{}, HasBlock(board));  // a respin that brings nothing
        EXPECT_EQ(lists.GetBonusTotalPrizeLinesCounts(board), filled);
        EXPECT_EQ(lists.GetLastBonusPos(board), lastCell);
        EXPECT_EQ(lists.GetBonusPrizeLines(), collected);
        int found = 0;
        while (lists.IsNowBonusMajor()) ++found;
        EXPECT_EQ(found, majors);
    }
}

TEST(CfzyRules, JackpotsOpenByBet) {
    constexpr int32_t kLeastBets[kJackpots] = {50, 100, 150, 400};
    for (const auto& [bet, open] : {std::pair(49, 0), {50, 1}, {149, 2}, {150, 3}, {399, 3}, {400, 4}})
        EXPECT_EQ(OpenJackpots(bet, kLeastBets), open) << bet;
}

// Keeps the kinds of the wins that go into the history.
class CfzyGame : public GameTest {
protected:
    void WatchHistory() {
        m_add = std::exchange(SlotWinHistory::add,
                              [this](int, int kind, int64_t, int) { m_kinds.push_back(kind); });
    }
    ~CfzyGame() override { SlotWinHistory::add = m_add; }

    std::vector<int> m_kinds;
    decltype(SlotWinHistory::add) m_add = SlotWinHistory::add;
};

TEST_F(CfzyGame, LocksJackpotsRecordsWinsAndGivesTheVolumeBack) {
    ThemePlayer player(*this, kCfzyCase.Make());
    player.speed = 4;
    player.Enter();
    WatchHistory();
    EXPECT_EQ(TextOf("jackpot_tips"), "Bet 400 to play for the GRAND");
    EXPECT_NE(Find("grand")->getColor(), Color3B::WHITE);
    EXPECT_EQ(Find("major")->getColor(), Color3B::WHITE);

    // He may spin all the same if his level doesn't allow the bet.
    SlotGameExtraInfo rules{};
    std::ranges::fill(rules.iNeedLevel, 99);
    rules.iNeedLevel[0] = 1;
    Slot_BaseGameLogic::m_baseLogicInfo.m_fNowExp = 1;
    player.house.Send({RoomMessage(kSlotGameExtraInfo, rules)});
    player.house.Send({RoomMessage(kSlotJPInfo, CfzyJPInfo{.llGrandPool = 40'030}), RoomServer::kAll});
    player.Await([&] { return TextOf("grand") == "190,030"; }, "the Grand runs up");

    player.Play("fifteen in a free spin");
    EXPECT_THAT(std::exchange(m_kinds, {}), testing::ElementsAre(7, 6));

    const float volume = SoundManage::shareSoundManage()->GetAllAttribute().fMusicVol;
    const CfzyGameInfoNotice superWin{.iIcons = {4, 3, 9, 4, 3, 10, 4, 3, 5, 6, 3, 8, 10, 11, 7},
                                      .llWinMoney = 7500};
    player.Play({"super win", {Paid(superWin, 7500).Tap({"stop_win"})}});
    EXPECT_THAT(m_kinds, testing::ElementsAre(3));
    EXPECT_EQ(SoundManage::shareSoundManage()->GetAllAttribute().fMusicVol, volume);

    // One that he cuts short isn't told in the middle of the next automatic spin.
    Local().m_iAutoSpinNum = 1;
    ThemeStep next = player.Round("loss").steps.front();
    next.coins = -150;
    const ThemeRound round{"two automatic spins", {Paid(superWin, 7500).Tap({"stop_win"}), next}};
    player.Play(round);
    player.PlayOn(15);
    EXPECT_NE(TextOf("message"), "You win 7500");

    // A small win goes on too when the bag adds to it.
    CfzyLogic().m_bJbdjOpen = true;
    JbdjModel::getInstance()->m_vcJbdjInfo = {{.iPropID = 1001, .llNum = 2, .llValue = 10}};
    player.Play("line_win");
    EXPECT_EQ(TextOf("message"), "You win 470");

    player.Leave();
    EXPECT_GT(volume, 0);
    EXPECT_EQ(SoundManage::shareSoundManage()->GetAllAttribute().fMusicVol, volume);
}

using CfzyLooks = GameTest;

TEST_F(CfzyLooks, RulesCancelCaptionAndSoundsOfLandings) {
    for (const char* sound :
         {"scatter_smart", "near_win", "bonus_smart1", "bonus_smart2", "bonus_smart3", "bonus_smart4"})
        Ship(FormatText("sound music/EOF_%s.mp3 0.2", sound));
    ThemeCase theme = kCfzyCase.Make();
    theme.art.outline += "skeleton eff_spine_cfzy_icon_0\n  play animation2 1\n  play animation3 1\n";
    ThemePlayer player(*this, theme, [](const std::string&, const std::string&) {});
    player.Enter();
    auto& screen = player.Screen();

    screen.CallBackOpenRule();
    auto* rules = dynamic_cast<Cfzy_RuleUILayer*>(Find("BtnBack")->getParent());
    Tap("BtnPrevious");
    EXPECT_EQ(rules->GetRulePage(), 4);
    Screenshot("cfzy_rules.png");
    Tap("BtnBack");
    EXPECT_FALSE(Find("BtnPrevious"));

    Slot_BaseMsgBox* box = Cfzy_MsgBox::shareMessageBox();
    for (const auto& [caption, width] : {std::pair("", 110), {"cfzy_btn_l_kemball.png", 140}}) {
        box->SetMsgBoxBtnName({.cancelCaption = caption});
        box->ShowMessage("Go on?", SLOT_MSGBOX_ASK_WAIT, &screen);
        const Sprite* face = Find<ui::Button>("BtnCancel")->GetBtnSpritePointer().front();
        EXPECT_EQ(face->getChildByTag(ui::Button::kExtraTag)->getContentSize().width, width);
        box->CloseAll();
    }

    // The second scatter holds up the two reels behind it. With the last bonus symbol there can't be six.
    FileUtils::getInstance()->addSearchPath("music");
    Slot_BaseSound::SetOpen(true, true);
    Speaker speaker;
    const CfzyGameInfoNotice nearWin{.iIcons = {0, 5, 9, 2, 2, 10, 7, 0, 5, 6, 2, 8, 10, 2, 7}};
    player.Play({"near win", {Paid(nearWin)}});
    std::string heard;
    for (const std::string& file : speaker.Heard()) heard += file.substr(file.rfind("EOF_") + 4) + " ";
    EXPECT_EQ(
        heard,
        "scatter_smart.mp3 bonus_smart1.mp3 scatter_smart.mp3 near_win.mp3 bonus_smart2.mp3 near_win.mp3 ");
    for (const auto& part : screen.getChildren())
        if (const auto* reels = dynamic_cast<const Cfzy_RollerLayer*>(part.get()))
            EXPECT_FALSE(reels->IconAt(0)->isVisible()) << "its scatter still moves in front of it";
}

TEST_F(CfzyGame, AReplayIgnoresTheRespinsThatThePlayerHasLeft) {
    ThemePlayer player(*this, kCfzyCase.Make());
    player.speed = 4;
    player.house.baseRecord = player.Round("respins").steps.front().comeBack;
    player.WatchReplay(player.Round("line_win"));
}

}  // namespace
}  // namespace SLOTCOMMON_NS
