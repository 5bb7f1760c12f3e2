#include <gmock/gmock.h>

#include "app/GameScene.h"
#include "app/net/GameViewBase.h"
#include "framework/Ciphers.h"
#include "framework/FormatText.h"
#include "framework/SoundManage.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/models/JbdjModel.h"
#include "lobby/main/hooks/NewsHooks.h"
#include "lobby/main/hooks/PopupQueueHooks.h"
#include "platform/WebEvent.h"
#include "slots/framework/entry/SlotThemes.h"
#include "slots/framework/entry/Slot_IntoGameLayer.h"
#include "slots/framework/screen/Slot_BaseMainUILayer.h"
#include "slots/framework/shared/Slot_BaseMsgBox.h"
#include "slots/framework/view/Slot_ResLoader.h"
#include "slots/framework/view/Slot_ThemeLoading.h"
#include "slots/framework/view/Slot_ThemeView.h"
#include "tests/app/net/GameRooms.h"
#include "tests/kit/ByteServer.h"
#include "tests/kit/RoomServer.h"
#include "tests/kit/SlotArt.h"
#include "tests/lobby/main/LobbyTest.h"
#include "tests/slots/TestTheme.h"

void RegisterSlotsFramework();

namespace SLOTCOMMON_NS {
namespace {

using testing::HasSubstr;

constexpr const char* kArt = R"(
picture meadow.jpg 1280x720
sheet gamebase_loading_u.plist
  slot_base_loading_jdt_bg.png 632x38
  slot_base_loading_jdt.png 608x24
  slot_base_loading_zi.png 80x24 "Loading"
sheet meadow_ui.plist
  meadow_button.png 120x60
sheet gamebase_coin_u.plist
  coin_001.0001.png 40x40
font gamebase_loading_zi.fnt 24 0123456789%
)";

class MeadowLoading : public Slot_ThemeLoading {
public:
    MeadowLoading() : Slot_ThemeLoading({.background = "meadow.jpg"}) {}
    void Leave() override {
        FadeAway(Content(), 0.2f);
        LeaveAfter(0.5f);
    }
};
using MeadowView = Slot_ThemeView<Test_GameLogic, Slot_BaseMsgBox, MeadowLoading, Test_MainUILayer>;

// From the lobby into a slot game, and what can go wrong on the way.
class SlotEntry : public LobbyTest {
protected:
    SlotEntry() {
        ShipTestRules(shipped);
        WriteSlotArt(shipped);
        Ship(kArt);
        std::string texts;
        for (int i = 1; i < 58; ++i) texts += "Slot text " + std::to_string(i) + " (%d)\n";
        shipped.Write("game_s_base.txt", texts);
        TellRooms({RoomType(kTestGame, 1, "100", "100000000", "1")},
                  {GameServer(kTestGame, 7, 1, room.Port())});
        RegisterSlotsFramework();
        Offer({});
        g_GlobalGameInfo.m_iLanguageType = 2;
        VK_LogicLayer::m_LobbyInfo.szResourceURL = server.Url("/res");
        Enter();
    }
    ~SlotEntry() override {
        SlotThemes::Add(kTestGame, {});
        GameSceneBase::CloseMsgBox();
        Slot_BaseGameLogic::m_baseLogicInfo = {};
        Slot_BaseGameLogic::m_baseLocalInfo = {};
        g_GlobalGameInfo = {};
    }

    void Offer(Slot_ThemeFiles files, SlotScreen screen = SlotScreen::kLandscape) {
        SlotThemes::Add(kTestGame, {screen, [files](Slot_MoreGameDelegate* delegate) {
                                        return make<MeadowView>(delegate, files);
                                    }});
    }
    void Open() {
        StepSeconds(1);  // the lobby doesn't take two entries at once
        lobby->IntoSlotGame(kTestGame);
    }
    // His coins fit only the other room.
    static void KeepSomethingIn(RoomServer& kept, RoomServer& other) {
        TellRooms(
            {RoomType(kTestGame, 1, "100000000", "0", "1"), RoomType(kTestGame, 2, "100", "100000000", "1")},
            {GameServer(kTestGame, 7, 1, kept.Port()), GameServer(kTestGame, 8, 2, other.Port())});
        BBaseGameManage::NoteRoom(kTestGame, 7, true);
    }
    // Until the game runs.
    void Play() {
        Open();
        ASSERT_TRUE(RunUntil(
            [&] { return FindNode<Test_GameLogic>() && FindNode<Test_GameLogic>()->IsAllSocketConnect(); }));
        room.Send(kSlotBaseInfo, TestBaseInfo());
        ASSERT_TRUE(RunUntil([&] { return FindNode<Test_MainUILayer>() && !FindNode<MeadowLoading>(); }));
    }
    // Of the running game.
    template <class T>
    static T* FindNode() {
        Node* view = Slot_BaseGameView::shareGameView();
        if (!view) return nullptr;
        for (const auto& child : view->getChildren())
            if (auto* found = dynamic_cast<T*>(child.get())) return found;
        return nullptr;
    }
    std::string SlotMessage() const { return Find("MsgBoxPanel") ? TextOf("MsgBoxPanel") : ""; }
    // Nothing of the game is left, and the lobby is there.
    bool IsBack() {
        return RunUntil([&] {
            return !Slot_IntoGameLayer::sharedIntoGameLayer() && !Slot_BaseGameView::shareGameView() &&
                   lobby->isVisible() && VK_LogicLayer::m_iIsInSlotGame == 0;
        });
    }

    RoomServer room;
};

TEST_F(SlotEntry, LoadsPlaysAndLeaves) {
    Director& director = *Director::getInstance();
    director.setAnimationInterval(1 / 40.0f);
    const auto searched = FileUtils::getInstance()->getSearchPaths();
    const std::string win(700, 'w');
    shipped.Write("win.mp3", "older");
    server.Serve("/res/slotgame/meadow/2/meadow_V101.bundle/files.dat123", "sound/win.mp3 " + MakeMD5(win));
    server.Serve("/res/slotgame/meadow/2/meadow_V101.bundle/sound/win.mp3123", win);
    Offer({.folder = "meadow",
           .searched = {"sound"},
           .comesFirst = true,
           .steps = {{.skeletons = {"flower"}}, {.pictures = {"meadow.jpg"}}, {}}});

    Open();
    ASSERT_TRUE(RunUntil([&] { return Find("25%"); }));
    EXPECT_FALSE(lobby->isVisible());
    EXPECT_TRUE(Screenshot("slot_loading.png"));
    EXPECT_EQ(FileUtils::getInstance()->getStringFromFile("win.mp3"), win);
    EXPECT_FLOAT_EQ(director.getAnimationInterval(), 1 / 60.0f);

    // The bar waits for the room.
    ASSERT_TRUE(RunUntil([&] { return Find("95%"); }));
    StepSeconds(1);
    EXPECT_FALSE(FindNode<Test_MainUILayer>());
    room.Send(kSlotBaseInfo, TestBaseInfo());
    ASSERT_TRUE(RunUntil([&] { return FindNode<Test_MainUILayer>(); }));
    EXPECT_TRUE(Find("100%"));
    StepSeconds(11);
    EXPECT_FALSE(FindNode<MeadowLoading>());
    EXPECT_EQ(SlotMessage(), "");

    Slot_BaseGameLogic::m_baseLogicInfo.m_lMoney = 777;
    Slot_BaseGameView::shareGameView()->CallBackLeaveGame(0);
    EXPECT_TRUE(IsBack());
    StepSeconds(0.1f);
    EXPECT_FALSE(TextureCache::getInstance()->getTextureForKey("gamebase_coin_u.png"));
    EXPECT_EQ(VK_LogicLayer::m_UserInfo.iMoney, 777);
    EXPECT_EQ(FileUtils::getInstance()->getSearchPaths(), searched);
    EXPECT_FLOAT_EQ(director.getAnimationInterval(), 1 / 40.0f);

    GameViewBase::m_GlobalInfo.m_bOpenMusic = false;
    GameViewBase::m_GlobalInfo.m_bOpenSound = true;
    Play();  // again, and then with the coins of a replay
    EXPECT_FALSE(SoundManage::shareSoundManage()->GetAllAttribute().bOpenMusic);
    EXPECT_TRUE(SoundManage::shareSoundManage()->GetAllAttribute().bOpenSound);
    VK_LogicLayer::shareLogicLayer()->m_bInReplayGame = true;
    Slot_BaseGameLogic::m_baseLogicInfo.m_lMoney = 1'000'000;
    Slot_BaseGameView::shareGameView()->CallBackLeaveGame(0);
    EXPECT_TRUE(IsBack());
    EXPECT_EQ(VK_LogicLayer::m_UserInfo.iMoney, 777);
}

TEST_F(SlotEntry, PicturesOfItsFolderAreThereInTimeAndGoWithIt) {
    const std::string folder = "meadow_V101.bundle/", pictures[] = {"day.png", "night.png", "star.png"};
    for (const char* art : {"picture %sday.png 20x20\n", "picture %snight.png 20x20\n",
                            "skeleton %sstar\n  slots star\n  play idle 1\n"})
        WriteArt(writable, FormatText(art, folder.c_str()));
    Offer({.folder = "meadow",
           .isUpdated = false,
           .ahead = {"night.png", "star"},
           .steps = {{.pictures = {"day.png"}}}});
    Play();
    const auto isLoaded = [&](const std::string& picture) {
        return TextureCache::getInstance()->getTextureForKey(writable.Path() + folder + picture) != nullptr;
    };
    for (const std::string& picture : pictures) {
        EXPECT_TRUE(isLoaded(picture)) << picture;
        FindNode<Test_MainUILayer>()->addChild(Sprite::create(picture));
    }
    Slot_BaseGameView::shareGameView()->CallBackLeaveGame(0);
    EXPECT_TRUE(IsBack());
    StepSeconds(0.1f);
    for (const std::string& picture : pictures) EXPECT_FALSE(isLoaded(picture)) << picture;
}

TEST_F(SlotEntry, TellsWhyThereIsNoGame) {
    const auto answer = [&](int result) {
        return [result](Bytes) {
            GameAuthenRes res{};
            res.cResult = static_cast<int8_t>(result);
            return RoomMessage(kGameAuthenRes, res);
        };
    };
    const struct {
        const char* what;
        RoomServer::Handler login;
        std::string message;
    } kCases[] = {
        {"refused", answer(2), g_szBaseText[kLineLoginElsewhere]},
        {"refused for other reasons", answer(40), "Slot text 9 (40)"},
        {"no answer", [](Bytes) { return RoomServer::Answer(); }, g_szBaseText[kLineNoServer]},
        {"let in, but not to a table", answer(0), g_szBaseText[kLineNoServer]},
        {"closing",
         [](Bytes) {
             CommonClientRes notice{};
             notice.sKind = 5;
             return RoomMessage(kGameKickOut, notice);
         },
         "Slot text 10 (5)"},
    };
    for (const auto& each : kCases) {
        SCOPED_TRACE(each.what);
        room.On(kGameAuthenReq, each.login);
        Logic().m_UsePropCard = {.iFlag = 1};
        Open();
        ASSERT_TRUE(RunUntil([&] { return !SlotMessage().empty(); }, 15));
        EXPECT_EQ(SlotMessage(), each.message);
        Tap("BtnConfirm");
        EXPECT_TRUE(IsBack());
        EXPECT_FALSE(Logic().CheckUsePropCardFlag()) << "the next game would use it up";
    }
}

TEST_F(SlotEntry, ARoomThatKeepsSomethingButShowsNothingIsPassedOver) {
    RoomServer silent;
    KeepSomethingIn(silent, room);
    Open();
    ASSERT_TRUE(RunUntil([&] { return !SlotMessage().empty(); }, 15));
    EXPECT_EQ(silent.Messages(kGameAuthenReq).size(), 1U);
    Tap("BtnConfirm");
    EXPECT_TRUE(IsBack());
    Play();
    BBaseGameManage::ForgetRooms();
}

TEST_F(SlotEntry, ACutWhileTheGameLoadsSaysNothingAgainstTheRoomThatKeepsSomething) {
    RoomServer other;
    KeepSomethingIn(room, other);
    Open();
    ASSERT_TRUE(RunUntil([] { return Slot_BaseGameLogic::m_baseLocalInfo.m_bAuthenOK; }));
    room.Send(kSlotBaseInfo, TestBaseInfo());
    ASSERT_TRUE(RunUntil([] { return Slot_BaseGameLogic::m_baseLocalInfo.m_bBaseInfoOK; }));
    ASSERT_FALSE(FindNode<Test_MainUILayer>());
    room.Cut();
    ASSERT_TRUE(RunUntil([&] { return !SlotMessage().empty(); }));
    Tap("BtnConfirm");
    EXPECT_TRUE(IsBack());
    Open();
    EXPECT_TRUE(RunUntil([&] { return room.Messages(kGameAuthenReq).size() == 2; }));
    BBaseGameManage::ForgetRooms();
}

TEST_F(SlotEntry, PlaysWithoutTheNoticesForEverybody) {
    // Nobody listens on the port after the room's second one.
    TellRooms({RoomType(kTestGame, 1, "100", "100000000", "1")},
              {GameServer(kTestGame, 7, 1, room.Port() + 1)});
    Open();
    ASSERT_TRUE(RunUntil([] { return Slot_BaseGameLogic::m_baseLocalInfo.m_bAuthenOK; }));
    room.Send(kSlotBaseInfo, TestBaseInfo(), RoomServer::kAll);
    EXPECT_TRUE(RunUntil([&] { return FindNode<Test_MainUILayer>() && !FindNode<MeadowLoading>(); }));
    EXPECT_EQ(SlotMessage(), "");
}

TEST_F(SlotEntry, LeavesIfItsFilesCantBeUpdated) {
    Offer({.folder = "meadow", .sheets = {"meadow_ui.plist"}});
    Open();
    ASSERT_TRUE(RunUntil([&] { return !SlotMessage().empty(); }));
    EXPECT_THAT(SlotMessage(), HasSubstr("(2)"));
    EXPECT_TRUE(SpriteFrameCache::getInstance()->findSpriteFrame("meadow_button.png")) << "for its box";
    Tap("BtnConfirm");
    EXPECT_TRUE(IsBack());
    EXPECT_TRUE(room.Messages(kGameAuthenReq).empty());
}

TEST_F(SlotEntry, TheBackKeyEndsADownloadAndTheNextGameHearsNothingOfIt) {
    auto slow = std::make_unique<ByteServer>(std::vector<std::vector<Act>>{{}});
    VK_LogicLayer::m_LobbyInfo.szResourceURL = FormatText("http://127.0.0.1:%d", slow->Port());
    Offer({.folder = "meadow"});
    Open();
    ASSERT_TRUE(RunUntil([&] { return FindNode<MeadowLoading>(); }));
    StepSeconds(1);
    PressBack();
    EXPECT_TRUE(IsBack());

    Offer({});
    Play();
    slow.reset();
    StepSeconds(2);
    EXPECT_EQ(SlotMessage(), "");
    PressBack();
    StepSeconds(1);
    EXPECT_TRUE(FindNode<Test_MainUILayer>());
}

TEST_F(SlotEntry, AScreenMayComeLateButNotAfterTheEnd) {
    Offer({.screenDelay = 2});
    for (const bool isCut : {false, true}) {
        Open();
        ASSERT_TRUE(RunUntil([&] { return Find("95%") && Slot_BaseGameLogic::m_baseLocalInfo.m_bAuthenOK; }));
        room.Send(kSlotBaseInfo, TestBaseInfo());
        ASSERT_TRUE(RunUntil([&] { return !FindNode<MeadowLoading>(); }));
        EXPECT_FALSE(FindNode<Test_MainUILayer>());
        if (isCut) room.Cut(RoomServer::kMain);
        EXPECT_EQ(RunUntil([&] { return FindNode<Test_MainUILayer>(); }, 3), !isCut);
        Slot_BaseGameView::shareGameView()->CallBackLeaveGame(0);
        EXPECT_TRUE(IsBack());
    }
}

TEST_F(SlotEntry, EndsWithTheConnection) {
    Play();
    CommonClientRes notice{};
    notice.sKind = 2;
    notice.szText = "The server closes in an hour.";
    room.Send(kGameKickOut, notice);
    ASSERT_TRUE(RunUntil([&] { return !SlotMessage().empty(); }));
    EXPECT_EQ(SlotMessage(), "The server closes in an hour.");
    Tap("BtnConfirm");
    StepSeconds(1);
    EXPECT_TRUE(FindNode<Test_MainUILayer>());

    room.Cut(RoomServer::kMain);
    ASSERT_TRUE(RunUntil([&] { return !SlotMessage().empty(); }));
    EXPECT_EQ(SlotMessage(), "Slot text 10 (1001)");
    Tap("BtnConfirm");
    EXPECT_TRUE(IsBack());
}

TEST_F(SlotEntry, AsksBeforeLongDownloads) {
    struct Phone : OsApiBase {
        int GetNetStatusID() override { return network; }
        int network = 1;
    };
    auto owned = std::make_unique<Phone>();
    Phone& phone = *owned;
    OsApiBase::Install(std::move(owned));
    VK_LogicLayer::m_vcLobbyMainGameInfo = {
        {.iGameID = kTestGame, .szLuaGameDir = "meadow", .szLuaGameSize = "7M", .iIfDownRes = 1}};

    VK_LogicLayer::shareLogicLayer()->m_bInReplayGame = true;
    Logic().m_UsePropCard = {.iFlag = 1};
    Open();
    ASSERT_TRUE(RunUntil([&] { return !Message().empty(); }));
    GameSceneBase::ShowMsgBox(0, "News!", kMsgTell, lobby);
    Tap("BtnGreen");
    StepSeconds(1.1f);
    EXPECT_EQ(Message(), FormatText(VK_QvGameText::g_szGameText[771], "7M"));
    Tap("BtnGreen");
    EXPECT_TRUE(IsBack());
    EXPECT_TRUE(room.Messages(kGameAuthenReq).empty());
    EXPECT_FALSE(VK_LogicLayer::shareLogicLayer()->m_bInReplayGame) << "the next game is a real one";
    EXPECT_FALSE(Logic().CheckUsePropCardFlag());

    phone.network = 0;
    Open();
    ASSERT_TRUE(RunUntil([&] { return !Message().empty(); }));
    EXPECT_EQ(Message(), g_szBaseText[kLineNoServer]);
    Tap("BtnGreen");
    EXPECT_TRUE(IsBack());

    phone.network = 1;
    Open();
    ASSERT_TRUE(RunUntil([&] { return !Message().empty(); }));
    Tap("BtnYellow");
    EXPECT_TRUE(RunUntil([&] { return Slot_BaseGameView::shareGameView(); }));
}

// The lobby behind the game goes on running.
TEST_F(SlotEntry, LinksOpenNothingOverTheGameOrBehindIt) {
    constexpr int kBetting = 40;
    StandInFor({windows::kBettingGame, windows::kShop});
    VK_LogicLayer::m_vcShowGameInfo.push_back({.iGameID = kBetting});
    Play();
    StepSeconds(1);
    WebEvent::Post("enter?auto_game_40###lobby_event_id_5");
    StepSeconds(1);
    Slot_BaseGameView::shareGameView()->CallBackLeaveGame(0);
    EXPECT_TRUE(IsBack());
    StepSeconds(1);
    EXPECT_TRUE(opened.empty());
    WebEvent::Post("enter?lobby_event_id_5");
    EXPECT_EQ(opened.size(), 1u);
}

// As when the player goes to a slot from the task wheel, which lets the pop-ups go on.
TEST_F(SlotEntry, APopupWaitsUntilTheQuestionAboutADownloadIsAnswered) {
    StandInFor({windows::kEvents});
    NewsHooks::eventsAreDue = [] { return true; };
    PopupQueueHooks::checkSpecialReturnEvents = [this] { return lobby->JudgeAutoLobbyEventById(58); };
    phone->network = 1;
    VK_LogicLayer::m_vcLobbyMainGameInfo = {
        {.iGameID = kTestGame, .szLuaGameDir = "meadow", .szLuaGameSize = "7M", .iIfDownRes = 1}};
    StepSeconds(1);
    lobby->CallBackLobbyEvent(kActionNext);
    lobby->IntoSlotGame(kTestGame);
    StepSeconds(2);
    EXPECT_TRUE(opened.empty());
    Tap("BtnGreen");
    EXPECT_TRUE(IsBack());
    EXPECT_TRUE(RunUntil([&] { return !opened.empty(); }));
}

TEST_F(SlotEntry, TurnsTheScreenForUprightThemes) {
    shipped.Write(
        "pt_base_ip5.conf",
        "[game position info]\ng_iWindowWidth=1280\ng_iWindowHeight=720\ng_fContentScaleFactor=1\n");
    const RefPtr<GameScene> shell(GameScene::create());  // off stage, it only turns the screen
    Offer({}, SlotThemes::ScreenFor(kSlotAce));
    const auto isUpright = [] {
        const Size size = Director::getInstance()->getWinSize();
        return size.height > size.width;
    };
    Play();
    EXPECT_TRUE(isUpright());
    Slot_BaseGameView::shareGameView()->CallBackLeaveGame(0);
    EXPECT_TRUE(IsBack());
    EXPECT_FALSE(isUpright());
}

TEST_F(SlotEntry, LeavesNothingWhenTheSceneGoes) {
    Play();
    constexpr int kBagProp = 1001;
    const JbdjModel& bag = *JbdjModel::getInstance();
    room.Send(kSlotPropBagInfo, Packed(1, 1, kBagProp, 1, 1));
    ASSERT_TRUE(RunUntil([&] { return bag.GetPropId(kBagProp); }));
    Logic().m_bInReplayGame = true;
    Logic().m_UsePropCard = {.iFlag = 1, .iSubID = 5, .iPropID = 700};

    scene->removeAllChildren();
    Step();
    // Or the next game would be a replay, spend the card, or use props that this player never switched on.
    EXPECT_FALSE(Logic().m_bInReplayGame);
    EXPECT_FALSE(Logic().CheckUsePropCardFlag());
    EXPECT_FALSE(bag.GetPropId(kBagProp));
    EXPECT_FALSE(Slot_IntoGameLayer::sharedIntoGameLayer());
    EXPECT_FALSE(Slot_BaseGameView::shareGameView());
    EXPECT_EQ(VK_LogicLayer::m_iIsInSlotGame, 0);
}

}  // namespace
}  // namespace SLOTCOMMON_NS
