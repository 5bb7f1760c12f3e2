// A table game's view, from the list of rooms to the table and back.
#include "app/net/GameViewBase.h"

#include "app/GameSceneBase.h"
#include "app/net/RoomListLayer.h"
#include "framework/Files.h"
#include "framework/FormatText.h"
#include "framework/Hex.h"
#include "tests/app/net/GameRooms.h"
#include "tests/kit/ByteServer.h"
#include "tests/kit/GameTest.h"
#include "tests/kit/RoomServer.h"

namespace {

constexpr int kGame = 11;
constexpr int kDeal = 0xE001;

struct View : GameViewBase {
    void CallBackHandleMainSocketNetMsg(Bytes message) override {
        heard.emplace_back(AsText(message.subspan(sizeof(GameMsgHead))));
    }
    void CallBackKickOutServerNotice(int code, const CommonClientRes* notice) override {
        notices.push_back(notice ? notice->szText.Text() : std::to_string(code));
    }
    void CallBackShowBullInfo(Bytes) override { ++bulletins; }
    void CallBackNetDelayTime() override { ++delays; }

    std::vector<std::string> heard, notices;
    int bulletins = 0, delays = 0;
};

struct Casino : GameSceneBase {
    void CreateGameView(int) override { m_pGameView = make<View>(); }
    void ShowGameView() override {
        if (!m_pGameView->getParent()) addChild(m_pGameView);
    }
    void QuitGameView(int mode) override { quits.push_back(mode); }
    std::vector<int> quits;
};

struct List : RoomListLayer {
    const std::vector<RoomItemInfo>& Items() const { return m_vcRoomItem; }
    void ShowAuthenErrorMsg(int code) override {
        errors.push_back(code);
        RoomListLayer::ShowAuthenErrorMsg(code);
    }
    std::vector<int> errors;
};

class GameConnectionTest : public GameTest {
protected:
    GameConnectionTest() {
        GameSceneBase::m_pGameScene = game;
        game->m_UserLoginData.iEnterGameID = kGame;
        GlobalInfoDef::Get().m_iUserID = 77;
        Director::getInstance()->replaceScene(game);
        TellRooms({RoomType(kGame, 1, "100", "1000", "5")}, {GameServer(kGame, 3, 1, room.Port())});
        game->addChild(list);
        Step(2);
    }
    ~GameConnectionTest() override {
        GameSceneBase::m_pGameView = nullptr;
        GameSceneBase::m_pGameScene = nullptr;
        GlobalInfoDef::Get() = {};
    }
    View* Table() const { return dynamic_cast<View*>(GameSceneBase::m_pGameView.get()); }
    bool Enter() {
        return list->onBtnEnterGame(list->Items().at(0), 500) == 0 &&
               RunUntil([this] { return Table() && Table()->isRunning(); });
    }
    size_t Logins(RoomServer::Connection connection = RoomServer::kMain) {
        return room.Messages(kGameAuthenReq, connection).size();
    }

    RoomServer room;
    const RefPtr<Casino> game = make<Casino>();
    const RefPtr<List> list = make<List>();
};

CommonClientRes Notice(int kind, int urgent, const char* text) {
    CommonClientRes notice{};
    notice.sKind = static_cast<int16_t>(kind);
    notice.sUrgent = static_cast<int16_t>(urgent);
    notice.szText = text;
    return notice;
}

using Texts = std::vector<std::string>;

}  // namespace

TEST_F(GameConnectionTest, EntersARoomExchangesMessagesAndComesBackAfterACut) {
    ASSERT_TRUE(Enter());
    EXPECT_FALSE(list->isRunning());
    ASSERT_TRUE(RunUntil([&] { return Logins(RoomServer::kAll) == 1; }));
    const auto login = ReadRecord<GameAuthenReq>(AsBytes(room.Messages(kGameAuthenReq).at(0)));
    EXPECT_EQ(login->iUserID, 77);
    EXPECT_EQ(login->cLoginType, 1);

    room.Send(kDeal, "first");
    room.Send(kDeal, "second");
    ASSERT_TRUE(RunUntil([&] { return Table()->heard.size() == 2; }));
    EXPECT_EQ(Table()->heard, (Texts{"first", "second"}));
    Table()->SendMsgToMainSocket(AsBytes(RoomMessage(0, "bet")), kDeal);
    StepSeconds(21);
    EXPECT_EQ(room.Messages(kDeal), Texts{RoomMessage(kDeal, "bet")});
    EXPECT_EQ(room.Messages(kGameKeepAlive, RoomServer::kAll).size(), 1u);

    room.Cut();
    ASSERT_TRUE(RunUntil([&] { return Table()->notices.size() == 2; }));
    EXPECT_EQ(Table()->notices, (Texts{"1001", "1002"}));
    Table()->IniMainSocketAuthen();
    ASSERT_TRUE(RunUntil([&] { return Logins(RoomServer::kAll) == 2; }));
    EXPECT_TRUE(Table()->isRunning());
}

TEST_F(GameConnectionTest, ACommandLineLeadsAllRoomsToATestServer) {
    EXPECT_EQ(game->ParseCommandLine("casino"), "1");
    list->removeFromParent();
    TellRooms({RoomType(kGame, 1, "100", "1000", "5")}, {GameServer(kGame, 3, 1, 1)});
    const std::string start =
        game->ParseCommandLine(FormatText("casino %d 77 secret 127.0.0.1 %d", kGame, room.Port()));
    EXPECT_EQ(start, CharArrayToHexString(AsText(RecordBytes(game->m_UserLoginData))));
    EXPECT_EQ(game->m_UserLoginData.szUserToken.Text(), "secret");
    game->addChild(list);
    EXPECT_TRUE(Enter());
}

TEST_F(GameConnectionTest, AKickOutEndsTheConnectionUnlessItSaysOtherwise) {
    ASSERT_TRUE(Enter());
    GameViewBase::m_iLockMainMsgCount = 1;
    room.Send(kGameKickOut, Notice(2, 0, "later"));
    room.Send(kGameKickOut, Notice(2, 1, "now"));
    StepSeconds(1);
    EXPECT_EQ(Table()->notices, Texts{"now"});
    GameViewBase::m_iLockMainMsgCount = 0;
    StepSeconds(1);
    EXPECT_EQ(Table()->notices, (Texts{"now", "later"}));
    EXPECT_TRUE(Table()->IsMainSocketConnect());

    // A server that hangs up at once doesn't hide its notice behind an error.
    room.Send(kGameKickOut, Notice(1, 1, "bye"));
    room.Cut();
    StepSeconds(1);
    EXPECT_EQ(Table()->notices, (Texts{"now", "later", "bye"}));
    EXPECT_FALSE(Table()->IsMainSocketConnect());
}

TEST_F(GameConnectionTest, AKickOutTogetherWithTheLoginsAnswerOpensNoTable) {
    room.On(kGameAuthenReq, [this](Bytes request) {
        room.Send(kGameKickOut, Notice(1, 1, "Goodbye"));
        return RoomServer::LetIn(request);
    });
    EXPECT_FALSE(Enter());
    EXPECT_EQ(Table()->notices, Texts{"Goodbye"});
}

TEST_F(GameConnectionTest, ALossDoesNotOvertakeAKickOutThatWaits) {
    ASSERT_TRUE(Enter());
    GameViewBase::m_iLockMainMsgCount = 1;
    room.Send(kGameKickOut, Notice(1, 0, "bye"));
    room.Cut();
    StepSeconds(1);
    GameViewBase::m_iLockMainMsgCount = 0;
    StepSeconds(1);
    EXPECT_EQ(Table()->notices, Texts{"bye"});
}

TEST_F(GameConnectionTest, AViewHearsOfALossBeforeItIsShown) {
    room.On(kGameAuthenReq, [](Bytes) { return std::string(); });
    ASSERT_EQ(list->onBtnEnterGame(list->Items().at(0), 500), 0);
    ASSERT_TRUE(RunUntil([&] { return Logins() == 1; }));
    room.Cut();
    ASSERT_TRUE(RunUntil([&] { return !Table()->notices.empty(); }, 1));
    EXPECT_EQ(Table()->notices, Texts{"1001"});
    EXPECT_TRUE(list->errors.empty());
}

TEST_F(GameConnectionTest, ShortAndLyingMessagesAreDropped) {
    ASSERT_TRUE(Enter());
    for (const int type : {0xFF04, 0xFF05, 0xFF12, 0xFFA1}) {
        for (const size_t length : {0, 1, 3}) room.Send(type, std::string(length, '\x7f'));
    }
    room.Send(kGameServerList, Packed(int32_t{1 << 28}, ClientServerInfo()));
    room.Send(kDeal, "still here");
    ASSERT_TRUE(RunUntil([&] { return !Table()->heard.empty(); }));
    EXPECT_TRUE(Table()->IsMainSocketConnect());
    EXPECT_TRUE(Table()->notices.empty());
    EXPECT_EQ(Logins(), 1u);
}

TEST_F(GameConnectionTest, TriesTheServersOfAListInTurn) {
    ASSERT_TRUE(Enter());
    const ClientServerInfo closed{.uiAddress = kLoopback, .iPort = 1};
    const ClientServerInfo open{.uiAddress = kLoopback, .iPort = room.Port()};
    room.Send(kGameServerList, Packed(int32_t{3}, closed, closed, open));
    ASSERT_TRUE(RunUntil([&] { return Logins() == 2; }));
    room.Send(kGameServerList, Packed(int32_t{-2}));
    ASSERT_TRUE(RunUntil([&] { return !list->errors.empty(); }));
    EXPECT_EQ(list->errors, std::vector{129});
}

TEST_F(GameConnectionTest, GivesUpOnAListWithoutEnd) {
    ASSERT_TRUE(Enter());
    std::string servers = Packed(int32_t{41});
    for (int i = 0; i < 40; ++i) servers += Packed(ClientServerInfo{.uiAddress = kLoopback, .iPort = 1});
    room.Send(kGameServerList, servers + Packed(ClientServerInfo{kLoopback, room.Port()}));
    ASSERT_TRUE(RunUntil([&] { return HasLogged("Connection refused"); }));
    StepSeconds(1);
    EXPECT_EQ(Logins(), 1u);
}

TEST_F(GameConnectionTest, ARoomThatNeedsSevenSecondsLetsHimInThoughHeTapsAgain) {
    room.On(kGameAuthenReq, [](Bytes) { return RoomServer::Answer(); });
    for (const size_t logins : {2, 3}) {  // after five seconds he has sent the second one by himself
        ASSERT_EQ(list->onBtnEnterGame(list->Items().at(0), 500), 0);
        StepSeconds(logins == 2 ? 5.5f : 0.5f);
        ASSERT_EQ(Logins(), logins);
        StepSeconds(6.5f);
        EXPECT_EQ(Logins(), logins);
    }
    room.Send(kGameAuthenRes, GameAuthenRes{.iUserID = 77});
    EXPECT_TRUE(RunUntil([this] { return Table()->isRunning(); }, 1));
}

TEST_F(GameConnectionTest, AHoldLastsNoLongerOnASlowPhone) {
    ASSERT_TRUE(Enter());
    GameViewBase::m_iLockMainMsgTime = 1000;
    room.Send(kDeal, "held");
    StepSeconds(0.2f);
    EXPECT_TRUE(Table()->heard.empty());
    for (int frame = 0; frame < 10; ++frame) {
        Clock::advance(0.09);
        Director::getInstance()->step(0.09f);
    }
    EXPECT_EQ(Table()->heard, Texts{"held"});
}

TEST_F(GameConnectionTest, GoesThroughTheProxyForAnHourWhereNoServerAnswers) {
    ByteServer proxy(std::vector<std::vector<Act>>(1));
    GlobalInfoDef& info = GlobalInfoDef::Get();
    info.m_strProxyServer = "127.0.0.1";
    info.m_iProxyPort = proxy.Port();
    list->removeFromParent();
    TellRooms({RoomType(kGame, 1, "100", "1000", "5")}, {GameServer(kGame, 3, 1, 1)});
    game->addChild(list);  // which sees the new rooms
    ASSERT_EQ(list->onBtnEnterGame(list->Items().at(0), 500), 0);
    StepSeconds(0.5f);
    ASSERT_EQ(proxy.Received().size(), 1u);
    EXPECT_TRUE(proxy.Received()[0].starts_with("CONNECT 127.0.0.1:1 "));
    EXPECT_TRUE(info.m_bUseProxy);
    Clock::sleep(3500);
    info.Check();
    EXPECT_TRUE(info.m_bUseProxy);
    Clock::sleep(101);
    info.Check();
    EXPECT_FALSE(info.m_bUseProxy);
}

TEST_F(GameConnectionTest, AProxyThatFailsTooIsNotTheOnlyWayAfterwards) {
    ASSERT_TRUE(Enter());
    GlobalInfoDef& info = GlobalInfoDef::Get();
    info.m_strProxyServer = "127.0.0.1";
    info.m_iProxyPort = 1;
    info.m_iServerPort = 1;
    room.Cut();
    Step(5);
    Table()->IniMainSocketAuthen();
    EXPECT_FALSE(Table()->IsMainSocketConnect());
    info.m_iServerPort = room.Port();
    room.On(kGameAuthenReq, [](Bytes) { return RoomServer::Answer(); });
    Table()->IniMainSocketAuthen();
    EXPECT_TRUE(RunUntil([this] { return Logins() == 2; }, 2));
    // The room's silence leads to the proxy too.
    EXPECT_TRUE(RunUntil([this] { return !Table()->IsMainSocketConnect(); }, 6));
    Table()->IniMainSocketAuthen();
    EXPECT_TRUE(RunUntil([this] { return Logins() == 3; }, 2));
}

TEST_F(GameConnectionTest, ARefusedPlayerStaysInTheList) {
    GameAuthenRes refusal{};
    refusal.cResult = 9;
    room.On(kGameAuthenReq, [refusal](Bytes) { return RoomMessage(kGameAuthenRes, refusal); });
    ASSERT_EQ(list->onBtnEnterGame(list->Items().at(0), 500), 0);
    ASSERT_TRUE(RunUntil([&] { return !list->errors.empty(); }));
    EXPECT_EQ(list->errors, std::vector{9});
    EXPECT_TRUE(list->isRunning());
    EXPECT_FALSE(Table()->IsMainSocketConnect());
}

TEST_F(GameConnectionTest, MeasuresTheDelayAndTellsWhenNothingComesBack) {
    ASSERT_TRUE(Enter());
    Table()->StartNetTest(1, 2);
    StepSeconds(3.5f);
    EXPECT_EQ(room.Messages(kGameNetTest).size(), 6u);  // each probe and its delay
    EXPECT_EQ(Table()->delays, 0);
    room.On(kGameNetTest, [](Bytes) { return RoomServer::Answer(); });
    StepSeconds(5);
    EXPECT_EQ(Table()->delays, 1);
}

TEST_F(GameConnectionTest, KeepsTheSettingsOfTheTables) {
    ReplaceFile(writable.Path() + "setting.conf", "80\n\n60\r\n0\n1");
    View view;
    const GlobalInfoDef& info = GlobalInfoDef::Get();
    EXPECT_FLOAT_EQ(info.m_fOpenMusic, 0.8f);
    EXPECT_FLOAT_EQ(info.m_fOpenSound, 0.6f);
    EXPECT_FALSE(info.m_bOpenMusic);
    view.WriteSettingInfo();
    EXPECT_EQ(ReadWholeFile(writable.Path() + "setting.conf"), "80\n60\n0\n1\n1\n1\n1");

    ReplaceFile(writable.Path() + "setting.conf", "99999999999\n60\n");
    view.ReadLocalSetting();
    view.WriteSettingInfo();
    EXPECT_EQ(ReadWholeFile(writable.Path() + "setting.conf"), "100\n60\n1\n1\n1\n1\n1");

    const std::pair<int, int> levels[] = {{119, 1},  {120, 2},        {359, 2},     {360, 3},
                                          {1680, 5}, {20009999, 100}, {20010000, 0}};
    for (const auto& [exp, level] : levels) EXPECT_EQ(GameViewBase::GetNetExpLevel(exp), level) << exp;
}
