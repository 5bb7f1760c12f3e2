// Games in script, from a tap in the lobby.
#include "app/GameScene.h"
#include "app/LobbyEntry.h"
#include "framework/FormatText.h"
#include "lobby/shop/catalogue/ChargeCatalogue.h"
#include "script/hosts/LuaGameView.h"
#include "tests/kit/ByteServer.h"
#include "tests/kit/Speaker.h"
#include "tests/lobby/shop/ShopTest.h"
#include "tests/script/ScriptGames.h"
#include "tests/script/ScriptTest.h"

namespace {

class Hosts : public ShopTest, protected ScriptPlayer {
protected:
    void SetUp() override { LogInAsCustomer(); }
    bool Sees(const std::string& what, float seconds = 10) {
        return RunUntil([&] { return Find(what) != nullptr; }, seconds);
    }
    // The box has that text, and its button leads back to a lobby that hears touches.
    void ExpectWayBack(const std::string& text) {
        StepSeconds(0.5f);
        EXPECT_EQ(Message(), text);
        Answer("OK");
        ExpectLobby();
    }
    void ExpectLobby() {
        EXPECT_FALSE(Find("LuaByBaseView") || Find("SingleLuaBGameView") || Find(g_szBaseText[kLineWait]));
        EXPECT_EQ(LobbyEntry::m_iInfoServerID, 0);
        Answer("BtnShop");
        StepSeconds(1);
        Answer("BtnBack");
    }
    void GoAwayAndComeBack() {
        visit.application.applicationDidEnterBackground();
        visit.application.applicationWillEnterForeground();
    }

    ScriptGames games{*this, visit};
};

using FishGame = Hosts;

TEST_F(FishGame, IsFetchedPlayedAndLeftTwice) {
    ASSERT_TRUE(games.OpenFishGame());
    EXPECT_EQ(GameScene::getLuaValue("LuaMainPath").asString(), writable.Path() + "/game_fish");
    const WeakRef<Node> fish = Find("fish");
    const float before = fish->getPositionX();
    StepSeconds(1);
    EXPECT_NEAR(fish->getPositionX() - before, 20 * 16, 17);
    TapAt({520, 400});
    ASSERT_TRUE(Sees("Coins: 1235067", 1));
    PressBack();
    EXPECT_EQ(Message(), "");

    Answer("Shop");
    StepSeconds(1);
    EXPECT_EQ(User().iMoney, 1'235'067);
    house.Change([](ShopHouse::Books& books) { books.coins = 1'235'067; });
    Answer("VipPanel");
    ASSERT_TRUE(Find("Item2")) << "its window would open behind the game";
    Answer("Item2");
    PayInStore();
    CollectAward();
    Answer("BtnBack");
    EXPECT_EQ(TextOf("coins"), "Coins: 3235067");
    Answer("Leave");
    ExpectLobby();
    Expect({{"wjGame.LuaBuyuGameView:GetInstance(), casual_game.GetMemLeakInfo()",
             "nil 'CasualSprite[0] BulletSprite[0] NSprite[0]'"}});

    ASSERT_TRUE(games.OpenFishGame());
    EXPECT_EQ(TextOf("coins"), "Coins: 3235067");
    EXPECT_TRUE(Find("fish"));
    GameScene::Current()->QuitLobbyView(0);
    ASSERT_TRUE(Sees("pBtnGuestLogin"));
}

TEST_F(FishGame, MusicEndsWithItAndNothingOfAScriptOutlivesTheLogin) {
    constexpr const char* kMusic = "script.mp3 50%";
    Speaker speaker;
    ByteServer server({{}});
    Ship("sound script.mp3 60");
    games.SetFishScript(R"(
        function play() com.SoundManage:getInstance():PlayMusicByFile('script.mp3', true, true) end
        play()
        wjGame.LuaBuyuGameView:GetInstance():addChild(engine.Node:create(), 0, 'LuaBuyuGame'))");
    ASSERT_TRUE(games.OpenFishGame());
    EXPECT_THAT(speaker.Now(), testing::Contains(kMusic));
    Lua("wjGame.LuaBuyuGameView:GetInstance():CloseLuaGame()");
    Step(2);
    EXPECT_THAT(speaker.Now(), testing::Not(testing::Contains(kMusic)));

    Lua("play() com.SoundManage:getInstance():PlaySoundByFileLoop('script.mp3') "
        "tcp_sock.addConnection('idle', print, print) "
        "tcp_sock.addConnection('table', noting('heard'), noting('ended'))");
    Expect({{FormatText("tcp_sock.connect('table', '127.0.0.1', %d) > 0", server.Port()), "true"}});
    StepSeconds(1);
    EXPECT_THAT(speaker.Now(), testing::Contains(kMusic));
    GameScene::Current()->QuitLobbyView(0);
    ASSERT_TRUE(Sees("pBtnGuestLogin"));
    EXPECT_THAT(speaker.Now(), testing::Not(testing::Contains(kMusic)));
    EXPECT_THAT(Heard(), testing::MatchesRegex("ended\\([0-9]+ 1\\)"));
    Expect({{"tcp_sock.addConnection('table', print, print) > 0", "true"},
            {"tcp_sock.addConnection('idle', print, print) > 0", "true"}});
}

TEST_F(FishGame, ABlastHitsTheFishInItsMiddle) {
    games.SetFishScript(R"(
        local game = casual_game.CasualGameLayer:create():AddPlist('fish.plist')
        wjGame.LuaBuyuGameView:GetInstance():addChild(game, 0, 'LuaBuyuGame')
        casual_game.LoadTrack('tracks.txt', 1)
        local fish = casual_game.CasualSprite:create(3, 1, false, 4, 20, 0)
        game:addChild(fish, 2, 'fish')
        local finger = engine.EventListenerTouchOneByOne:create()
        finger.onTouchBegan = function(touch)
            local x, y, blast = fish:getPositionX(), fish:getPositionY(), touch:getLocation()
            local outline = {x - 60, y - 25, x + 60, y - 25, x + 60, y + 25, x - 60, y + 25}
            if casual_game.PtInCircle(outline, blast.x, blast.y, 90) then fish:removeFromParent() end
        end
        engine.Director:getInstance():getEventDispatcher():addEventListenerWithSceneGraphPriority(finger, game))");
    ASSERT_TRUE(games.OpenFishGame());
    const Vec2 fish = Find("fish")->getPosition();
    TapAt(fish + Vec2(400, 0));
    EXPECT_TRUE(Find("fish"));
    TapAt(fish);
    EXPECT_FALSE(Find("fish"));
}

TEST_F(FishGame, AMainScriptThatAddsNothingLeadsBack) {
    games.SetFishScript("error('broken')");
    ASSERT_TRUE(games.OpenFishGame());
    ExpectWayBack(g_szBaseText[kLineGameError]);

    games.SetFishScript("");
    ASSERT_TRUE(games.OpenFishGame());
    GameSceneBase::ShowMsgBox(0, "A notice", kMsgTell, RunningLobby());
    StepSeconds(0.5f);
    TapAt({100, 400});
    Answer("OK");
    ExpectLobby();
}

// Only the script would show the lobby again.
TEST_F(Hosts, AScriptThatHidesTheLobbyAndFailsGivesItBack) {
    constexpr const char* kDamaged = R"(
        wjGame.GameScene:shareLobbyLayer():CallBackCommEvent(1)
        engine.Director:getInstance():getRunningScene():addChild(engine.Node:create(), 2000, 'half a game')
        error('damaged'))";
    const auto inView = [&](const std::string& view, const std::string& root) {
        return view + ":GetInstance():addChild(engine.Node:create(), 0, '" + root + "')" + kDamaged;
    };
    games.SetFishScript(inView("wjGame.LuaBuyuGameView", "LuaBuyuGame"));
    games.SetSmallGameScript(kDamaged);
    games.SetActivityScript(inView("wjGame.LuaGameView", "LuaGame"));
    ASSERT_TRUE(games.OpenFishGame());
    ExpectWayBack(g_szBaseText[kLineGameError]);

    ASSERT_TRUE(games.EnterActivity());
    games.room.Send(ScriptGames::kGameStart, "");
    ExpectWayBack(g_szBaseText[kLineGameError]);

    RunningLobby()->IntoGame(46, 0, 0, false);
    ASSERT_TRUE(RunUntil([&] { return Message() == g_szBaseText[kLineGameError]; }));
    Answer("OK");
    EXPECT_TRUE(RunningLobby()->isVisible());
    EXPECT_FALSE(Find("half a game"));
}

// The script hands over the coins that it knew.
TEST_F(FishGame, WhatTheRoomPaysBehindALostConnectionIsInTheLobby) {
    ByteServer room({{Act::Close()}});
    games.SetFishScript(FormatText(R"(
        view = wjGame.LuaBuyuGameView:GetInstance()
        view:addChild(engine.Node:create(), 0, 'LuaBuyuGame')
        tcp_sock.addConnection('room', print, noting('ended'))
        tcp_sock.connect('room', '127.0.0.1', %d))",
                                   room.Port()));
    ASSERT_TRUE(games.OpenFishGame());
    StepSeconds(2);
    EXPECT_THAT(Heard(), testing::MatchesRegex("ended\\([0-9]+ 0\\)"));
    house.Change([](ShopHouse::Books& books) { books.coins += 6000; });
    Lua(FormatText("view:ShowChargeInfo(3, %d):CloseLuaGame()", ShopHouse::kStartCoins));
    Step(2);
    ExpectLobby();
    StepSeconds(5);
    EXPECT_EQ(User().iMoney, house.Now().coins);
}

TEST_F(FishGame, TheViewOpensWhatTheScriptAsksForAndTellsIt) {
    games.SetFishScript(R"(
        view = wjGame.LuaBuyuGameView:GetInstance()
        view:addChild(engine.Node:create(), 0, 'LuaBuyuGame')
        for kind = 1, 5 do view:RegisterLuaHandler(kind, noting(kind)) end
        function windows() local all = {}
            for _, child in ipairs(view:getChildren()) do
                if child:getLocalZOrder() == 1001 then all[#all + 1] = child:getName() end
            end
            return all
        end)");
    ASSERT_TRUE(games.OpenFishGame());
    Node* view = Find("LuaByBaseView");
    GoAwayAndComeBack();
    Purse::Add(Purse::kCoins, 5'000'000'000);
    dynamic_cast<IGameBaseCallBack*>(view)->CallBackRefreshMoney(5'000'000'000);
    dynamic_cast<IGameBaseCallBack*>(view)->CallBackChargeState(3);
    Lua("view:UnregisterLuaHandler(1):UnregisterLuaHandler(9)");
    GoAwayAndComeBack();
    EXPECT_EQ(Heard(), "1()2()3(5001234567)4(3)2()");

    User().iChargeFlag = 1;
    Logic().m_vcActConfInfo = {{.iActID = kActCannon, .szStartTime = "1700", .szEndTime = "1800"}};
    Expect({
        {"view:ShowChargeInfo(5), view:ShowChargeInfo(4), windows()",
         FormatText("1 %d {}", ChargeCatalogue::GetFirstShowShouChongType())},
        {"view:ShowChargeInfo(0, -1):ShowChargeInfo(1), windows()", "0 {'ShopLayer'}"},
        {"wjGame.GameScene:shareLobbyLayer():UpdateActGiftInfo(29, 1, 2, 3, 4, 5, 6, 7, 8) return "
         "view:GetActInfo(0)",
         "'1,2,3,4,5,6,7,1700,1800'"},
        {"view:ShowChargeInfo()",
         "!wjGame.LuaBuyuGameView:ShowChargeInfo has wrong number of arguments: 0, was expecting 1~3"},
    });
    EXPECT_EQ(User().iMoney, ShopHouse::kStartCoins + 5'000'000'000);
    User().iChargeFlag = User().iTotalInfullNum = 0;
    house.Change([](ShopHouse::Books& books) { books.charged = 0; });
    for (const char* arguments : {"2, -1", "11, -1", "30, -1, 1"}) {
        view->removeChildByName("ShopLayer");
        view->removeChildByName("VK_QvFristChargeLayer");
        Expect({{FormatText("view:ShowChargeInfo(%s):ShowChargeInfo(%s), windows()", arguments, arguments),
                 "<wjGame.LuaBuyuGameView> {'VK_QvFristChargeLayer'}"}});
    }
    StepSeconds(1);
    Answer("BtnBuy");
    PayInStore();
    CollectAward();
    EXPECT_THAT(Heard(), testing::HasSubstr(FormatText("3(%d)", house.Now().coins)));
    EXPECT_GT(house.Now().coins, ShopHouse::kStartCoins);
    Expect({{"windows(), view:CloseLuaGame()", "{}"}});
    Step(2);
    Expect({{"view:CloseLuaGame()", "!invalid 'self'"}});
}

class Activity : public Hosts {
protected:
    void Start() {
        ASSERT_TRUE(games.EnterActivity());
        room.Send(ScriptGames::kGameStart, "");
        StepSeconds(0.5f);
    }
    static std::string SitsIn(int game) {
        return RoomMessage(
            kGameAuthenRes,
            GameAuthenRes{
                .cResult = 1, .iGameID = game, .iLockServerID = 99, .iServerID = ScriptGames::kOtherServer});
    }
    RoomServer& room = games.room;
};

TEST_F(Activity, LogsInStartsExchangesBuffersAndHearsOfACut) {
    BBaseGameManage::NoteRoom(ScriptGames::kActivityGame, ScriptGames::kServer, true);
    ASSERT_TRUE(games.EnterActivity());
    const auto login = ReadRecord<GameAuthenReq>(AsBytes(room.Messages(kGameAuthenReq).at(0)));
    EXPECT_EQ(int{login->iUserID}, Visit::kGuestId);
    EXPECT_EQ(login->szVersion.Text(), "V1.01");
    StepSeconds(5);
    EXPECT_TRUE(Find(g_szBaseText[kLineWait]) && !Find("LuaGame"));

    for (int time = 0; time < 2; ++time) room.Send(ScriptGames::kGameStart, "");
    StepSeconds(16);
    EXPECT_FALSE(Find(g_szBaseText[kLineWait]));
    Answer("Roll");
    EXPECT_THAT(room.Messages(ScriptGames::kRoll),
                testing::ElementsAre(RoomMessage(ScriptGames::kRoll, Packed(int64_t{1000}, 1))));
    EXPECT_EQ(TextOf("dice"), "A 6 wins 6000");
    room.Cut(RoomServer::kMain);
    EXPECT_TRUE(Sees(g_szBaseText[17] + " (1001)"));
    EXPECT_EQ(Message(), "");
    house.Change([](ShopHouse::Books& books) { books.coins += 6000; });
    Answer("Leave");
    ExpectLobby();
    StepSeconds(5);
    EXPECT_EQ(User().iMoney, house.Now().coins) << "the room has paid the win without him";
    EXPECT_EQ(BBaseGameManage::KeptRoom(ScriptGames::kActivityGame), ScriptGames::kServer);
}

TEST_F(Activity, TheScriptHearsOfEverything) {
    games.SetActivityScript(R"(
        view = wjGame.LuaGameView:GetInstance()
        view:addChild(engine.Node:create(), 0, 'LuaGame')
        note('main')
        for kind = 4, 8 do view:RegisterLuaHandler(kind, noting(kind)) end
        for kind = 1, 3 do
            view:RegisterLuaHandler(kind, function(message)
                message:setReadPos(12)
                local first = message:readByte()
                noting(kind)(first)
                return first == 1 or (first == 2 and 2) or (first == 3 and error('in the handler')) or 0
            end)
        end)");
    Start();
    EXPECT_EQ(Heard(), "'main'|1(0)");
    for (const int8_t first : {1, 2, 3}) room.Send(ScriptGames::kRoll, Packed(first));
    room.Send(ScriptGames::kGameStart, "");
    StepSeconds(0.2f);
    room.Send(0xA020, Packed(int8_t{9}), RoomServer::kAll);
    StepSeconds(0.2f);
    GoAwayAndComeBack();
    EXPECT_EQ(Heard(), "2(1)2(2)2(3)2(0)1(3)1(0)3(9)4()5()");

    Expect({{"view:UnregisterLuaHandler(2):IsMainSocketConnect(), view:IsAllSocketConnect()", "true true"},
            {"view:SendMsgToMainSocket(com.Buffer:new():writeInt32(1), 0xA011)", "<wjGame.LuaGameView>"},
            {"local b = com.Buffer:new():writeString('', 12) view:SendMsgToMainSocket(b, 0xA011) "
             "return b:readInt32(), b:readUShort()",
             "3 40977"}});
    room.Send(kGameKickOut, CommonClientRes{.sKind = 5, .szText = "Closed"});
    StepSeconds(0.2f);
    EXPECT_EQ(room.Messages(0xA011).size(), 1U);
    Expect(
        {{"view:IsMainSocketConnect(), "
          "view:IniMainSocketAuthen(true):IniAllSocketAuthen():IsAllSocketConnect()",
          "false true"}});
    StepSeconds(0.2f);
    EXPECT_THAT(Heard(),
                testing::AllOf(testing::StartsWith("6(5 'Closed')"), testing::HasSubstr("7(0 1 0 0)")));

    Expect({{"view:SetOrientation(1), engine.Director:getInstance():getWinSize().width",
             "<wjGame.LuaGameView> 720"},
            {"view:RegisterLuaHandler(1, function() view:QuitGameToLogin() end)", "<wjGame.LuaGameView>"}});
    const WeakRef<Node> lobby = RunningLobby();
    room.Send(ScriptGames::kRoll, "");
    EXPECT_TRUE(RunUntil([&] { return !lobby && !LuaGameView::GetInstance(); }));
    EXPECT_EQ(Director::getInstance()->getWinSize().width, 1280);
}

TEST_F(Activity, ASeatedPlayerIsLedToHisServer) {
    room.On(kGameAuthenReq, [](Bytes) { return SitsIn(ScriptGames::kActivityGame); });
    ASSERT_TRUE(games.EnterActivity());
    BBaseGameManage::NoteRoom(ScriptGames::kActivityGame, ScriptGames::kOtherServer, true);
    StepSeconds(0.5f);
    games.otherRoom.Send(ScriptGames::kGameStart, "");
    ASSERT_TRUE(Sees("Leave"));
    Answer("Leave");
    EXPECT_EQ(BBaseGameManage::KeptRoom(ScriptGames::kActivityGame), 0) << "nothing waits for him there";

    LobbyEntry::m_iIntoCenterServerID = ScriptGames::kOtherServer;
    LobbyEntry::m_iInfoServerID = 55;
    Tap("pBtnActivity");
    StepSeconds(3);
    std::vector<int> locks;
    for (const std::string& login : games.otherRoom.Messages(kGameAuthenReq))
        locks.push_back(int{ReadRecord<GameAuthenReq>(AsBytes(login))->iLockServerID});
    EXPECT_THAT(locks, testing::ElementsAre(99, 55));
    EXPECT_EQ(room.Messages(kGameAuthenReq).size(), 1U);
}

TEST_F(Activity, NothingWaitsInARoomThatRefusesHimOrSendsHimAway) {
    const std::pair<std::string, std::string> answers[] = {
        {RoomMessage(kGameAuthenRes, GameAuthenRes{.cResult = 2}), g_szBaseText[kLineLoginElsewhere]},
        {RoomMessage(kGameKickOut, CommonClientRes{.sKind = 5, .szText = "Too few coins"}), "Too few coins"},
    };
    for (const auto& [answer, reason] : answers) {
        BBaseGameManage::NoteRoom(ScriptGames::kActivityGame, ScriptGames::kServer, true);
        room.On(kGameAuthenReq, [answer = answer](Bytes) { return answer; });
        ASSERT_TRUE(games.EnterActivity());
        ExpectWayBack(reason);
        EXPECT_EQ(BBaseGameManage::KeptRoom(ScriptGames::kActivityGame), 0);
    }
}

TEST_F(Activity, ARoomThatDoesNotStartTheGameIsPassedOver) {
    BBaseGameManage::NoteRoom(ScriptGames::kActivityGame, ScriptGames::kOtherServer, true);
    Tap("pBtnActivity");
    StepSeconds(17);
    EXPECT_EQ(games.otherRoom.Messages(kGameAuthenReq).size(), 1U);
    ExpectWayBack(g_szBaseText[kLineRoomSilent]);
    EXPECT_TRUE(games.EnterActivity());
}

TEST_F(Activity, WhatStillWaitsAfterACutDoesNotHideIt) {
    for (const std::string& last :
         {SitsIn(ScriptGames::kActivityGame), RoomMessage(ScriptGames::kGameStart, "")}) {
        ASSERT_TRUE(games.EnterActivity());
        for (int before = 0; before < 3; ++before) room.Send(ScriptGames::kRoll, "");
        room.Send(GameMessageType(AsBytes(last)), last.substr(sizeof(GameMsgHead)));
        room.Cut(RoomServer::kMain);
        ExpectWayBack(g_szBaseText[17]);
    }
}

TEST_F(Activity, ASilentNewServerDoesNotLockTheGame) {
    Start();
    StepSeconds(16);
    games.otherRoom.On(kGameAuthenReq, [](Bytes) { return std::string(); });
    room.Send(kGameAuthenRes, SitsIn(ScriptGames::kActivityGame).substr(sizeof(GameMsgHead)));
    ASSERT_TRUE(Sees(g_szBaseText[kLineWait]));
    StepSeconds(16);
    EXPECT_THAT(TextOf("dice"), testing::EndsWith(g_szBaseText[kLineRoomSilent] + " (125)"));
    Answer("Leave");
    ExpectLobby();
}

TEST_F(Activity, EveryFailureBeforeTheStartLeadsBack) {
    ASSERT_TRUE(games.EnterActivity());
    StepSeconds(15);
    ExpectWayBack(g_szBaseText[kLineRoomSilent]);

    ASSERT_TRUE(games.EnterActivity());
    room.Send(kGameKickOut, CommonClientRes{.sKind = 5, .szText = "Closed"});
    StepSeconds(16);
    ExpectWayBack("Closed");

    games.SetActivityScript(
        "wjGame.LuaGameView:GetInstance():RegisterLuaHandler(1, function() note('start') end)");
    Start();
    EXPECT_EQ(Heard(), "'start'|");
    ExpectWayBack(g_szBaseText[kLineGameError]);

    Purse::TakeOver(Purse::kCoins, 999);
    Tap("pBtnActivity");
    StepSeconds(3);
    ExpectWayBack("You need 1K coins for its rooms.");

    LobbyEntry::m_iIntoCenterServerID = LobbyEntry::m_iInfoServerID = 404;
    Tap("pBtnActivity");
    StepSeconds(3);
    ExpectWayBack(g_szBaseText[kLineServerListRefused]);

    Purse::TakeOver(Purse::kCoins, 5000);
    room.On(kGameAuthenReq, [](Bytes) { return SitsIn(12); });
    ASSERT_TRUE(games.EnterActivity());
    StepSeconds(0.5f);
    EXPECT_EQ(Message(), g_szBaseText[kLineGameError]);
    EXPECT_THAT((std::array{User().iGameID, User().iCenterServerID, User().iServerID}),
                testing::ElementsAre(12, 8, 99));
    Answer("OK");
    EXPECT_FALSE(Find("SingleLuaBGameView"));
}

}  // namespace
