// The 777 room in the whole application, from the slot lobby on.
#include <random>

#include "app/hooks/PurchaseHooks.h"
#include "common/pieces/Skeletons.h"
#include "framework/FormatText.h"
#include "lobby/logic/models/JbdjModel.h"
#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/framework/bars/Slot_BaseTopUILayer.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/framework/view/Slot_BaseGameView.h"
#include "slots/online/vu777/VU777Zavoda_GameLogic.h"
#include "slots/online/vu777/VU777Zavoda_MainUILayer.h"
#include "slots/online/vu777/machine/VU777Zavoda_Roller.h"
#include "slots/windows/history/Slot_HistoryBigWin.h"
#include "tests/kit/Speaker.h"
#include "tests/slots/effects/EffectArt.h"
#include "tests/slots/online/TableRoom.h"
#include "tests/slots/themes/ThemeSuite.h"

namespace SLOTCOMMON_NS {
INSTANTIATE_TEST_SUITE_P(Room777, ThemeSuite, testing::Values(&SLOTONLINE_NS::kVU777Case));
}

namespace SLOTONLINE_NS {
namespace {

using testing::ElementsAre;

class Room777 : public GameTest {
protected:
    Room777() {
        if (!std::getenv("GAMECORE_LOG")) setLogSink([](std::string_view) {});
    }

    void Start(bool withArt) {
        ThemePlayer::Camera camera;
        if (withArt) camera = [](const std::string&, const std::string&) {};
        player.emplace(static_cast<Stage&>(*this), kVU777Case.Make(), camera);
    }
    void Tell(const GameRecord auto& record) {
        player->house.Send({Packed(record)});
        Step(3);
    }
    void Leave(int userId) { Tell(PlayerLeftMsg{.iUserID = userId}); }

    // What the seat shows: the name on its plate, and the coins.
    std::string Plate(int seat) { return TextOf("Seat" + std::to_string(seat)); }
    size_t Flying() { return Find("FaceLayer")->getChildrenCount(); }
    // The seat over which a big win plays, or none.
    int Celebrating() {
        const Node* face = Find("BigWinFace");
        return face ? face->getParent()->getName().back() - '0' : kNoSeat;
    }
    float SecondsUntil(const std::function<bool()>& condition) {
        int frames = 0;
        for (; !condition() && frames < 1200; ++frames) Step();
        return frames / 60.0f;
    }

    // The symbols that stand exactly in the middle of the four windows; -1 where none does.
    std::vector<int> PayLine() {
        std::vector<int> symbols;
        for (const auto& reel : player->Screen().m_pRoller) {
            symbols.push_back(-1);
            const Node& window = *reel->getChildren().front();
            for (const auto& icon : window.getChildren())
                if (std::abs(window.getPositionY() + icon->getPositionY()) < 0.1f)
                    symbols.back() = static_cast<Slot_BaseIcon&>(*icon).getIconId();
        }
        return symbols;
    }
    // Plays the round, and answers how long its reels have turned.
    float SpinSeconds(const std::string& round) {
        player->PlayUpTo(player->Round(round), 1);
        const float seconds = SecondsUntil(
            [&] { return player->Screen().GetMainUiType() == Slot_BaseMainUILayer::kSpinStopped; });
        player->Await(SlotHouse::IsIdle, "the round ends");
        return seconds;
    }
    static int64_t Balance() { return Slot_BaseGameLogic::m_baseLogicInfo.m_lMoney; }

    std::optional<ThemePlayer> player;
};

TEST_F(Room777, OthersComeThrowEmotesAndLeave) {
    Start(true);
    SitDown(*player);
    EXPECT_THAT(player->house.room.Messages(kSitReq),
                ElementsAre(testing::EndsWith(Packed(int64_t{0}, '\xFF', std::string(7, '\0')))));
    FillTable(*player);
    EXPECT_THAT((std::array{Plate(0), Plate(2), Plate(3), Plate(4)}),
                ElementsAre("Ben", "Carl", "Dian", "Eko"));
    Tell(PlayerCoinsMsg{.cSeat = 4, .llMoney = 9'990'000});
    EXPECT_TRUE(Find("9.99M"));
    Tell(PlayerCoinsMsg{.cSeat = kMyServerSeat, .llMoney = 5});
    EXPECT_EQ(Balance(), ThemePlayer::kCoins);

    const VU777Zavoda_GameInfo result{
        .iIcons = {1, 4, 2}, .fAddLevel = 1, .llWinMoney = 3'000, .llAddMoney = 3'000};
    player->Play({"he goes up a level", {Paid(result, 3'000)}});
    Tap("BtnHead1");
    EXPECT_TRUE(Find("ID:4711") && Find("1M") && Find("8") && !Find("FacePicker"));
    Tap("BtnHead2");
    EXPECT_TRUE(Find("ID:102") && Find("7") && !Find("ID:4711"));
    player->house.TapSpin();
    EXPECT_TRUE(!Find("PlayerDetails") && SlotHouse::IsIdle()) << "that touch only closes the details";

    // An emote flies when its notice comes, not when it's sent.
    player->house.room.On(kFaceChat, [](Bytes) { return RoomServer::Answer(); });
    Tap("BtnHead2");
    TapEmote(*this, 3);
    Step(3);
    EXPECT_THAT(player->house.room.Messages(kFaceChat),
                ElementsAre(testing::EndsWith(std::string("\0\3\4\3\0\0\0\0", 8))));
    EXPECT_TRUE(!Find("PlayerDetails") && Flying() == 0);
    Tell(FaceChatMsg{.cFromSeat = 3, .cToSeat = 4, .cFace = 3});
    EXPECT_EQ(Flying(), 1);

    // Details go with their player, whether he leaves or is replaced.
    Tap("BtnHead3");
    Leave(103);
    EXPECT_TRUE(!Find("PlayerDetails") && !Find("Dian") && !Find("BtnHead3"));
    Tap("BtnHead4");
    const WeakRef<Node> head = Find("BtnHead4");
    Tell(Guest(200, "Fay", 1, 10));
    EXPECT_TRUE(!Find("PlayerDetails") && Plate(4) == "Fay" && !head);

    // He himself moves on by one seat, and so do all others on the screen.
    Tell(Myself(player->house, 0));
    EXPECT_THAT((std::array{Plate(0), Plate(2), Plate(3)}), ElementsAre("Carl", "Fay", "Ben"));
    EXPECT_FALSE(Find("BtnHead4"));

    Tap("rules");
    Tap("BtnNext");
    EXPECT_TRUE(Find("cz777_rule_2_title.png"));
    Screenshot("room777_rules.png");
    Tap("BtnBack");
    Tap("cz777_btn_setting.png");
    Screenshot("room777_menu.png");
    Tap("cz777_btn_quit.png");
    StepSeconds(1);
    Tap("BtnConfirm");
    EXPECT_TRUE(RunUntil(SlotHouse::HasLeft));
}

TEST_F(Room777, BigWinsOfOthersPlayInTurn) {
    Start(true);
    TapRoomInSlotLobby(*player);
    ASSERT_TRUE(player->house.Open());
    FillTable(*player);
    Tell(BigWinMsg{.cSeat = 2, .llMoney = 7'000'000, .iTier = 2, .iTens = 7, .iGift = 10000});
    Tell(BigWinMsg{.cSeat = 4, .iTier = 1, .iGift = 9999});
    Tell(BigWinMsg{.cSeat = 0, .iTier = 3, .iTens = 1, .iGift = 12000});
    Tell(BigWinMsg{.cSeat = 1, .iTier = 4, .iGift = 10001});
    EXPECT_TRUE(Find("7M"));
    EXPECT_EQ(Celebrating(), kNoSeat) << "they wait for the room to open";

    SecondsUntil([&] { return Celebrating() == 0; });
    EXPECT_NEAR(SecondsUntil([&] { return Flying() > 0; }), 2, 0.1) << "at the event of the second animation";
    EXPECT_EQ(Flying(), 4);
    EXPECT_NEAR(SecondsUntil([&] { return Celebrating() == 2; }), 2.75, 0.1);
    EXPECT_NEAR(SecondsUntil([&] { return Celebrating() == 3; }), 1.5, 0.1);
    EXPECT_NEAR(SecondsUntil([&] { return Celebrating() == 4; }), 1.5, 0.1);
    EXPECT_EQ(Flying(), 0);

    // One leaves in the middle of his show, and one before it. Then comes a level without an animation.
    Tell(BigWinMsg{.cSeat = 4, .iTier = 1, .iGift = 10000});
    Tell(BigWinMsg{.cSeat = 2, .iTier = 5, .iGift = 10001});
    Tell(BigWinMsg{.cSeat = 0, .iTier = 1});
    Leave(102);
    Leave(104);
    EXPECT_EQ(Flying(), 2);
    EXPECT_NEAR(SecondsUntil([&] { return Celebrating() == 3; }), 4, 0.1);

    // His own waits for the machine's pop-up.
    player->PlayUpTo(player->Round("big win"), 1);
    player->Await([&] { return player->Screen().m_pBigWin != nullptr; }, "the pop-up opens");
    EXPECT_EQ(Celebrating(), kNoSeat);
    StepSeconds(2.6f);
    TapAt({640, 360});
    EXPECT_EQ(TextOf("PopUpAmount"), "75,000");
    TapAt({640, 360});
    EXPECT_LT(SecondsUntil([&] { return Celebrating() == kOwnSeat; }), 8) << "after the offer to share";
    EXPECT_EQ(Balance(), player->house.money);
}

TEST_F(Room777, ReelsLandOnTheResultInTheirTime) {
    Start(false);
    SitDown(*player);
    const float plain = SpinSeconds("loss");
    EXPECT_THAT(PayLine(), ElementsAre(3, 0, 5, 2));
    EXPECT_NEAR(SpinSeconds("near win"), plain + 2, 0.15);
    EXPECT_THAT(PayLine(), ElementsAre(2, 2, 0, 0));
    EXPECT_NEAR(SpinSeconds("nudge up"), plain + 1, 0.15);
    EXPECT_THAT(PayLine(), ElementsAre(1, 4, 2, 4));
    EXPECT_NEAR(SpinSeconds("nudge down"), plain + 0.9, 0.15);
    EXPECT_THAT(PayLine(), ElementsAre(0, 4, 0, 1));
    player->speed = 4;
    EXPECT_NEAR(SpinSeconds("big win"), plain + 3, 0.2) << "a slow feature reel doesn't nudge";

    player->Play("respins");
    EXPECT_THAT(PayLine(), ElementsAre(1, 2, 3, 6));
    EXPECT_EQ(TextOf("win"), "48,000");
    player->stopsReels = true;
    player->Play("win");
    EXPECT_THAT(PayLine(), ElementsAre(4, 5, 4, 3));
    player->stopsReels = false;

    // Three automatic spins, by a long press.
    ThemeRound automatic = player->Round("loss");
    automatic.steps.resize(3, automatic.steps.front());
    automatic.steps[1].coins = automatic.steps[2].coins = -3'000;
    automatic.begin = [this](ThemePlayer&) {
        const Vec2 spin = Find("spin")->getParent()->convertToWorldSpace(Find("spin")->getPosition());
        Drag(spin, spin, 0.7f);
        Tap(Find("choices")->getChildren().front().get());
    };
    player->Play(automatic);

    Tap("plus");
    StepSeconds(1.5f);
    EXPECT_THAT((std::array{TextOf("PayRow0"), TextOf("PayRow5"), TextOf("PayRow7"), TextOf("PayRow8"),
                            TextOf("PayRow9")}),
                ElementsAre("800,000", "16,000", "4,000", "24,000", "60,000"));
}

TEST_F(Room777, ReelsWinsAndRespinsHaveTheirSounds) {
    WriteArt(shipped, "sound music/game_reel_stop.mp3 0.1");
    for (const char* sound :
         {"main_scatter_2s", "reel_springback", "s_smart", "2x_smart", "respin_smart", "main_smallwin",
          "main_midwin", "main_bgm", "respin_bgm", "respin_end", "respin_end_boom", "Light_reduce"})
        WriteArt(shipped, FormatText("sound music/cz777_%s.mp3 0.1", sound));
    Start(false);
    SitDown(*player);
    FileUtils::getInstance()->addSearchPath("music");
    Slot_BaseSound::SetOpen(true, true);
    Speaker speaker;
    player->speed = 2;
    const auto hear = [&](const std::string& round) {
        player->Play(round);
        std::string heard;
        for (const std::string& file : speaker.Heard()) {
            const size_t name = file.find("cz777_") + 6;
            heard += file.ends_with("reel_stop.mp3") ? "| " : file.substr(name, file.size() - name - 4) + " ";
        }
        return heard;
    };
    EXPECT_EQ(hear("near win"), "| | main_scatter_2s | | ");
    EXPECT_EQ(hear("win"), "| | | 2x_smart | main_smallwin ");
    EXPECT_EQ(hear("nudge up"), "| | | | reel_springback main_midwin ");
    EXPECT_EQ(hear("respins that differ from their symbol"),
              "| | | respin_smart | main_smallwin respin_smart respin_bgm Light_reduce | | | main_smallwin "
              "respin_end respin_end_boom main_bgm ");
    player->stopsReels = true;
    EXPECT_EQ(hear("win"), "| main_smallwin ");
}

TEST_F(Room777, ActivityCoinsFlyAndABigWinFillsTheBag) {
    Start(true);
    WriteEffectArt(shipped);
    Slot_HistoryBigWin::CleanHistoryInfo();
    SitDown(*player);

    // Of four coins, the two symbols and the feature carry one each; the last one waits for the next spin.
    for (const auto& [kind, coins] : {std::pair{0, 5}, {1, 4}})
        player->house.Send({RoomMessage(kGameActiveMoney, Packed(kind, coins))});
    player->Play("loss");
    StepSeconds(2);
    EXPECT_EQ(TextOf("act_coin"), "8");

    Logic777().m_bJbdjOpen = true;
    JbdjModel::getInstance()->m_vcJbdjInfo = {{.iPropID = 1001, .llNum = 3, .llValue = 1000}};
    player->PlayUpTo(player->Round("big win"), 1);
    player->Await([&] { return Find("BagAmount") && TextOf("BagAmount") == "75,000"; },
                  "the bag has its part");
    EXPECT_EQ(TextOf("win"), "78,000");
    Tap("BagClose");
    EXPECT_NEAR(SecondsUntil(SlotHouse::IsIdle), 1.13, 0.1);
    EXPECT_EQ(Celebrating(), kOwnSeat);
    EXPECT_EQ(TextOf("act_coin"), "9");
    EXPECT_EQ(Balance(), player->house.money);
    EXPECT_THAT(Slot_HistoryBigWin::GetHistoryInfo(Slot_HistoryBigWin::kNewest),
                ElementsAre(testing::Truly([](LocalHistoryBigWin win) { return win.iWinMoney == 78'000; })));
}

TEST_F(Room777, ThePlayerGetsOutOfEveryTrouble) {
    Start(false);
    ServeTable(player->house, 1);
    BBaseGameManage::NoteRoom(kSlotVU777Zavoda, 7, true);
    TapRoomInSlotLobby(*player);
    EXPECT_FALSE(player->house.Open()) << "without a seat";
    EXPECT_TRUE(Find("95%"));
    EXPECT_EQ(BBaseGameManage::KeptRoom(kSlotVU777Zavoda), 0) << "nothing waits for him there";
    ASSERT_TRUE(player->Press("BtnConfirm"));
    ASSERT_TRUE(RunUntil(SlotHouse::HasLeft));

    // A result that can't be read.
    ServeTable(player->house);
    SitDown(*player);
    ThemeRound lost = player->Round("loss");
    lost.steps[0].messages[0].bytes.pop_back();
    player->Play(lost);
    EXPECT_THAT(PayLine(), ElementsAre(0, 0, 0, 0));

    // Too few coins for the bet; what he buys then is on the bar and in his details.
    const int64_t coins = std::exchange(Slot_BaseGameLogic::m_baseLogicInfo.m_lMoney, 2'999);
    player->house.TapSpin();
    StepSeconds(0.5f);
    EXPECT_EQ(TextOf("MsgBoxPanel"), "You need more coins for this bet.");
    player->Press("BtnConfirm");
    player->Await(SlotHouse::IsIdle, "the shop is closed");
    EXPECT_EQ(VK_LogicLayer::m_UserInfo.iMoney, 2'999);
    Purse::Add(Purse::kCoins, coins - 2'999);
    player->Screen().CallBackRefreshMoney(coins - 2'999);
    EXPECT_TRUE(Balance() == coins && Table().GetPlayer(kOwnSeat)->GetMoney() == coins);
    EXPECT_EQ(player->house.Requests().size(), 1);

    // Without art no event sends the gifts, and no animation ends.
    FillTable(*player);
    for (const int gift : {9999, 12000, 10000}) Tell(BigWinMsg{.cSeat = 2, .iTier = 1, .iGift = gift});
    EXPECT_EQ(Flying(), 4);
    EXPECT_NEAR(SecondsUntil([] { return !Logic777().m_bFaceBusy; }), 2.75, 0.1);

    // Each message of the table one byte short, and then with any numbers.
    std::mt19937 chance(1);
    const std::string messages[] = {Packed(Guest(7, "Gus", 2, 1)),
                                    Packed(Myself(player->house)),
                                    Packed(SitRes{}),
                                    Packed(FaceChatMsg{.cFromSeat = 2, .cToSeat = 4}),
                                    Packed(ChatNotice{}),
                                    Packed(PlayerLeftMsg{.iUserID = 100}),
                                    Packed(PlayerCoinsMsg{}),
                                    Packed(BigWinMsg{.iTier = 1, .iGift = kGiftLucky})};
    for (const std::string& message : messages) player->house.Send({message.substr(0, message.size() - 1)});
    Step(3);
    EXPECT_FALSE(Find("Gus"));
    for (int round = 0; round < 30; ++round) {
        FillTable(*player);
        for (std::string message : messages) {
            for (size_t at = sizeof(GameMsgHead); at < message.size(); ++at)
                if (chance() % 6 == 0)
                    message[at] = static_cast<char>(chance() % 2 ? chance() : chance() % 6);
            player->house.Send({message});
        }
        Step(6);
        player->Press("BtnHead" + std::to_string(round % 5));
    }
    player->Leave();

    // A cut in the middle of respins, which the room has paid.
    Purse::TakeOver(Purse::kCoins, player->house.money);
    SitDown(*player);
    player->PlayUpTo(player->Round("respins"), 1);
    player->Await([] { return Logic777().m_bRespinMode; }, "the respins begin");
    EXPECT_EQ(Balance(), player->house.money - 48'000);
    PurchaseHooks::checkBalance = [] {};  // the room alone hands it over
    player->BeCutOff();
    EXPECT_EQ(VK_LogicLayer::m_UserInfo.iMoney, player->house.money);
    PurchaseHooks::checkBalance.Clear();

    player->OpenReplay({});
    EXPECT_TRUE(Find("MsgBoxPanel")) << "there are no recordings";
}

}  // namespace
}  // namespace SLOTONLINE_NS
