// The modules "wjGame" and "wjLogic", in the running application.
#include "app/GameScene.h"
#include "app/GameWidgets.h"
#include "framework/FormatText.h"
#include "lobby/logic/models/VK_QvCoinRankModel.h"
#include "lobby/main/FeatureWindows.h"
#include "lobby/shop/window/VK_QvShopLayer.h"
#include "tests/kit/SlotArt.h"
#include "tests/lobby/events/EventArt.h"
#include "tests/lobby/rankings/RankingArt.h"
#include "tests/lobby/shop/ShopTest.h"
#include "tests/script/ScriptTest.h"

namespace {

class Bindings : public ShopTest, protected ScriptPlayer {
protected:
    void SetUp() override {
        LogInAsCustomer();
        Lua("G, lobby, logic = wjGame, wjGame.GameScene:shareLobbyLayer(), "
            "wjLogic.LogicBase:shareLogicLayer() "
            "function onStage(node) stage():addChild(node, 2000) return node end");
    }
};

TEST_F(Bindings, TheSceneKeepsWhatScriptsLeave) {
    Expect({
        {"G.iMVersion, G.iSVersion, G.iTVersion, wjLogic.iMVersion, wjLogic.iSVersion, wjLogic.iTVersion",
         "1 1 1 1 0 3"},
        {"S = G.GameScene:shareGameScene() return S, lobby, logic, S:getLanguageType()",
         "<wjGame.GameScene> <wjGame.VK_QvLobbyLayer> <wjLogic.LogicBase> 2"},
        {"S.m_ptSceneMid = 0 return G.GameScene.m_ptSceneMid.x, S.m_ptSceneMid.y", "640 360"},
        {"S:setLuaValue('a', {1, 'x'}), S:getLuaValue('a', false), S:getLuaValue('a', true), "
         "S:getLuaValue('a', false)",
         "true {1 'x'} {1 'x'} nil"},
        {"S:setLuaValue('a', 1), S:setLuaValue('b', 2), S:clearLuaValue('a'), S:getLuaValue('a', false), "
         "S:getLuaValue('b', false), S:clearAllLuaValue(), S:getLuaValue('b', false)",
         "true true true nil 2 true nil"},
        {"function get(name, clear) return S:getLuaVoidPoint(name, 'Node', clear) end "
         "for _, name in ipairs({'a', 'b', 'c'}) do assert(S:setLuaVoidPoint(name, lobby)) end "
         "return get('a', true) == lobby, get('a', false), S:clearLuaVoidPoint('b'), get('b', false), "
         "S:clearAllLuaVoidPoint(), get('c', false)",
         "true nil true nil true nil"},
        {"buffer = lobby:GetPZDataForLua(0) S:setLuaVoidPoint('a', buffer) "
         "return get('a', false) == buffer, get('a', true) == buffer, get('a', false)",
         "true true nil"},
        {"S:setGameView(pzcommon.PZGameLayer:create():setName('view'))", "<wjGame.GameScene>"},
    });
    EXPECT_EQ(GameScene::m_pGameView->getName(), "view");
    GameScene::m_ptLOffset.x = 1, GameScene::m_ptROffset.x = 2, GameScene::m_ptTOffset.y = 3,
    GameScene::m_ptBOffset.y = 4;
    Expect({{"S.m_ptLOffset.x, S.m_ptROffset.x, S.m_ptTOffset.y, S.m_ptBOffset.y", "1 2 3 4"}});
}

TEST_F(Bindings, RecordsAreReadAndOnlySomeFieldsWritten) {
    UserInfoDef& user = User();
    Purse::TakeOver(Purse::kActivityCoins, 2);
    user.iVipType = 1, user.iSex = 3, user.iShowID = 4, user.iGameID = 5, user.iUsePropID1 = 6;
    user.iGoldTurnBuff = 7, user.iGoldTurnBuffTimeLeft = 8, user.iUserCountryType = 9,
    user.iRemainReliefTimes = 10;
    user.szNickName = "Ann", user.szImgUrl = "url";
    LobbyInfoDef& lobby = VK_LogicLayer::m_LobbyInfo;
    lobby.iLobbyGameID = 1, lobby.iVersion = 2, lobby.iPkVipInfullNumConf = 3, lobby.iShowAlmsMoney = 4;
    lobby.szVersion = "v", lobby.szSDResPath = "sd/";
    VK_LogicLayer::m_GPSInfo = {1, 2.5f, 3.5f, 4.5f, "city", "district", "street", "7a"};
    ScriptHost::getInstance()->executeString("function keep(record) update = record end");
    Logic().m_CheckVersionUpdate = {"2.1", "2.0", 1, "url", "text"};
    callGlobalScript("keep", &Logic().m_CheckVersionUpdate);
    Lua("u, l, p = logic:getUserInfo(), logic:getLobbyInfo(), logic:getGPSInfo()");
    Expect({
        {"u, l, p, update",
         "<wjLogic.UserInfoDef> <wjLogic.LobbyInfoDef> <wjLogic.GPSInfoDef> <wjLogic.CheckVersionUpdateDef>"},
        {"u.iUserID = 1 return u.iUserID, u.iVipType, u.iActiCoin, u.iSex, u.iShowID, u.iGameID, "
         "u.iUsePropID1",
         "4711 1 2 3 4 5 6"},
        {"u.iGoldTurnBuff, u.iUserCountryType, u.iRemainReliefTimes, u.szNickName, u.szImgUrl, u.szUserToken",
         "8 9 10 'Ann' 'url' '" + user.szUserToken + "'"},
        {"u.iMoney, u.iLottery, u.fNowExp, u.iServerID, u.iCenterServerID = 3e9, 5e9, 1.5, 6, 7 "
         "return u.iMoney, u.iLottery, u.fNowExp, u.iServerID, u.iCenterServerID",
         "3000000000 5000000000 1.5 6 7"},
        {"u.iMoney = 'much'", "!iMoney"},
        {"logic:ClearUserLockGameInfo():SetUserNowExp(2.5):SetUserInfullNum(77):SetUserDiamondNum(8):"
         "GetUserDiamondNum(), "
         "u.iGameID, u.iServerID, u.fNowExp, u.iTotalInfullNum, u.iDiamondNum",
         "8 0 0 2.5 77 8"},
        {"l.iLobbyGameID, l.iVersion, l.iPkVipInfullNumConf, l.iShowAlmsMoney, l.szVersion, l.szSDResPath, "
         "l.cUsection, "
         "l.iAgentID, l.szHttpURL",
         FormatText("1 2 3 4 'v' 'sd/' 'release' %d '%s'", lobby.iAgentID, lobby.szHttpURL)},
        {"p.iIFGet, p.fLongitude, p.fLatitude, p.fHeight, p.szCity, p.szDistrict, p.szStreet, p.szStreetNum",
         "1 2.5 3.5 4.5 'city' 'district' 'street' '7a'"},
        {"update.szNowVersionNum, update.szNowVersionNumLast, update.iUpdateLev, update.szUpdateUrl, "
         "update.szUpdateMsg",
         "'2.1' '2.0' 1 'url' 'text'"},
    });
    EXPECT_EQ(user.iMoney, 3'000'000'000);
}

TEST_F(Bindings, TheLogicAnswersAndAsksTheServer) {
    User().iUserFlag = 4, User().iUserFlagTwoBit = 3 << 2, User().iUserFlagFourBit = 9 << 4;
    VK_LogicLayer::m_LobbyInfo.iGameConfFlag = 8;
    Logic().m_iSlotAddSpeedFlag = 6;
    Logic().m_vcActConfInfo = {{40, "a", "b", 7, "c", "d"}};
    VK_QvCoinRankModel::getInstance()->m_iActOpen = 1;
    writable.Write("CGameInfo.conf", "[Game_Info]\nbigwin_2 = 30\n");
    visit.server.On(99, [](Bytes) { return Packed(2, 5000, 0, 0); });
    Expect({
        {"logic:GetUserInfoFlagOneBit(2), logic:GetUserInfoFlagTwoBit(1), logic:GetUserInfoFlagFourBit(1), "
         "logic:GetGameConfFlagOneBit(3), logic:GetSlotAddSpeedFlag(), logic:GetPlatForm(), "
         "logic:ReadCGameConf(2)",
         "1 3 9 1 6 1 30"},
        {"logic:GetServerTime(), logic:GetSysLanguageType(), logic:IFShowHFAndOtherCZ(), logic:IfGWApk(), "
         "logic:GetVip(-1), "
         "logic:GetVip(1e9), logic:CheckCanShowVipIntoTips(5)",
         FormatText("%d %d %d %s %d 5 true", Logic().GetServerTime(), Logic().GetSysLanguageType(),
                    Logic().IFShowHFAndOtherCZ(), Logic().IfGWApk() ? "true" : "false", Logic().GetVip())},
        {"logic:AddPropNum(1, 5e9):getUserInfo().iMoney", "5001234567"},
        {"logic:SetPropInfo(101, 1, 1, logic:GetServerTime() + 500, 80, 6, 7):JudgePropTime(101)", "470"},
        {"logic:GetActConfInfo(40)", "40 7 'a' 'b' 'c' 'd'"},
        {"logic:GetActConfInfo(41)", "nil"},
        {"logic:SendGetReliefNewByShare(2, 200)", "0 5000 ''"},
        {"logic:BaseSendGameState(1, 2, 3, 4, 5, 6):CallBackUpdateInfoFromLua(0, "
         "'4,0,0,9,0,0,0,0'):GetLuaCoinActInfo()",
         "'1,0,0,0'"},
        {"logic:SendGetCoinActInfoReq()", "<wjLogic.LogicBase>"},
        {"layer = pzcommon.PZGameLayer:create() "
         "logic:FillTXWebMsgHead(99, layer:GetPZDataForLua(2):Reset():MovePosForStr(148, "
         "true):SetIntValue(7):SetIntValue(8)) "
         "return layer:BlockGetWebsiteContent(logic:getLobbyInfo().szHttpURL), "
         "layer:GetPZDataForLua(1):GetIntValue()",
         "0 99"},
    });
    EXPECT_EQ(Eval("logic:GetPropNumMoney()"), std::to_string(Logic().GetPropNumMoney()));
    EXPECT_THAT(visit.server.Messages(99),
                testing::ElementsAre(testing::EndsWith(Packed(2, 200)), testing::EndsWith(Packed(7, 8))));
    EXPECT_EQ(visit.server.Messages(4114).size(), 1U);
    EXPECT_EQ(VK_QvCoinRankModel::getInstance()->m_iMyRank, 4);
    const PropInfo prop = Logic().GetPropInfo(101);
    EXPECT_EQ(Packed(int{prop.iGameID}, int{prop.iBuff1}, int{prop.iBuff2}), Packed(80, 6, 7));
}

TEST_F(Bindings, TheLobbyIsAskedAndAnswers) {
    StandInFor({windows::kScriptAd, windows::kVip});
    const auto marks = [&] { return Find("pBtnMail")->getParts().back()->getChildrenCount(); };
    const size_t before = marks();
    Expect({
        {"lobby:CallBackCommEvent(0, 0, 0, 0, 5e9, "
         "7):SetBtnMailXHD(true):CallBackLobbyEvent(32):LookAdFromLuaGame(lobby)",
         "<wjGame.VK_QvLobbyLayer>"},
        {"lobby:CallBackCommEvent(1, 2, 3, 4, 5, 6, 7)",
         "!wjGame.VK_QvLobbyLayer:CallBackCommEvent has wrong number of arguments: 7, was expecting 1~6 \n"},
        {"lobby:UpdateActGiftInfo()", "!was expecting 1~10"},
        {"lobby:ShareFromLuaGame('&x=1', 5, 3):RegisterLuaHandler(1, noting('ad'))",
         "<wjGame.VK_QvLobbyLayer>"},
    });
    EXPECT_EQ(User().iMoney, 5'000'000'000);
    EXPECT_EQ(marks(), before + 1);
    EXPECT_THAT(opened, testing::ElementsAre(windows::kVip, windows::kScriptAd));
    EXPECT_THAT(house.phone->shared, testing::AllOf(testing::StartsWith("6 "), testing::EndsWith("&x=1")));
    RunningLobby()->SmallLuaGameLookAdSuccess(1);
    Lua("lobby:UnregisterLuaHandler(1)");
    RunningLobby()->SmallLuaGameLookAdSuccess(1);
    EXPECT_EQ(Heard(), "ad(1)");
}

TEST_F(Bindings, WidgetsAreMadeAndDriven) {
    Ship("picture digits.png 100x10\nskeleton star\n  slots num\n  play shine 1");
    WriteSlotArt(shipped);
    UserDefault::getInstance()->setIntegerForKey("xk_slot_speed_index", 2);
    Lua("red, size = {r = 255, a = 255}, {width = 50, height = 50} n = engine.Node:create()");
    Expect({
        {"G.MyTTFLabel:createWithTTF('a', '', 20, red, red):getString(), G.MyTTFLabel:createWithTTF('', '', "
         "9, red, red)",
         "'a' <wjGame.MyTTFLabel>"},
        {"l = G.LabelAsciiEx:CreateLableAscIIEx('digits.png', '0123456789', 2, 0) "
         "return l:SetNum(123):GetNum(), l:GetWidth(), l:SetString('1'):GetWidth()",
         "123 36 12"},
        {"G.SpriteInverseOp:createWithStencilNodes(size, red, n)", "<wjGame.SpriteInverseOp>"},
        {"G.SpriteInverseOp:createWithStencilNodes(size, red)", "!2, was expecting 3~7"},
        {"G.SpriteClip:create('digits.png', 'digits.png'):setStencil('star.png')", "<wjGame.SpriteClip>"},
        {"G.SpriteClip:create('none.png', 'digits.png')", "!wjGame.SpriteClip:create create error\n "},
        {"c = G.SpineCache:GetInstance() return c:getSpine('star', 'star'), c:getSpine('none', ''), "
         "c:ClearCache()",
         "<engine.SkeletonAnimation> nil <wjGame.SpineCache>"},
        {"s = G.ExSkeletonAnimation:createWithBinaryFile('star.skel', 'star.atlas') "
         "return s:addSlotExAttachment('num', n, false, true, true, true, true, true) == n:getParent(), "
         "G.ExSkeletonAnimation:createWithJsonFile('star.json', 'star.atlas', 2)",
         "true <wjGame.ExSkeletonAnimation>"},
        {"a = G.RaVuzo_DedeViri:create():initUserIcon(0, '', 1, size, 1, 5, '', 0, 5) "
         "return onStage(a):setUserIconMask(true), a:GetLocalUserUrl(5), a:GetUserIconKuanType(0, 9)",
         "<wjGame.RaVuzo_DedeViri> '' 9"},
        {"a:initUserIcon(0, '', 1)", "!was expecting 4~9"},
        {"speed = onStage(G.Game_BaseAddSpeedLayer:create():init(2000, 46, 1):setPosition(640, 360)) "
         "return speed:GetSpeedIndex(), speed:ResetLock():SmallGameGuideReset():GetSpeedIndex(), "
         "speed:SmallGameGuideLockBtn()",
         "2 0"},
    });
    for (const int lock : {1, 0}) {
        Lua(FormatText("speed:SmallGameGuideLockBtn(%d)", lock));
        Tap("*1");
        EXPECT_EQ(Eval("speed:GetSpeedIndex()"), lock ? "0" : "1");
    }
}

TEST_F(Bindings, ScriptsOpenTheShopAndBuyItemsOfTheirOwn) {
    Expect({{"G.VK_QvShopLayer:CallBackCreateShop(39, 5, lobby)",
             "!CallBackCreateShop has wrong number of arguments: 3"},
            {"G.VK_QvShopLayer:CallBackCreateShop(40, 5, lobby):getName()", "'shop'"},
            {"G.VK_QvShopLayer2:CallBackCreateShop2(lobby, 1)", "<wjGame.VK_QvShopLayer2>"}});
    EXPECT_EQ(VK_QvShopLayer::sharedShopLayer()->m_iOpenFrom, VK_QvShopLayer::kFromGame);
    Expect({{"onStage(G.VKVipIntoGameTips:CallBackCreateVipIntoGameTips(5, 'Rich Ann', '', 1, 0, 1e9))",
             "<wjGame.VKVipIntoGameTips>"}});
    EXPECT_TRUE(RunUntil([&] { return Find("Rich Ann") != nullptr; }));

    ListenAsScript();
    Expect(
        {{"item = {szChargeID = 'coins1', iOrderType = 6, isShop = true, NodePos = '30,40', szPrice = "
          "('9'):rep(99)} "
          "return G.Qv_ForLuaBuyuCharge:CallBackBuyuCharge(item)",
          "class"}});
    EXPECT_FALSE(Find("ShopForLuaBuyuCharge"));
    Lua("item.ParentNode = onStage(engine.Node:create()) G.Qv_ForLuaBuyuCharge:CallBackBuyuCharge(item)");
    StepSeconds(0.5f);
    EXPECT_EQ(Find("ShopForLuaBuyuCharge")->getPosition(), Vec2(30, 40));
    EXPECT_THAT(visit.server.Requests("/order").at(0).query, testing::HasSubstr("&orderType=6&"));
    PayInStore();
    EXPECT_THAT(ScriptHeard(), testing::StartsWith("Received(1000000,0,0,0)"));
}

TEST_F(Bindings, TheColumnOfActivitiesTellsTheScriptOfATap) {
    WriteEventArt(shipped);
    VK_QvCoinRankModel& race = *VK_QvCoinRankModel::getInstance();
    race.m_iActOpen = race.m_iActInfoOk = race.m_iLevel = 1;
    race.m_iActEndTime = VK_LogicLayer::GetServerTime() + 3600;
    Expect(
        {{"onNotificationOpenCoinRankToLua = noting('race') "
          "column = onStage(G.CommonActivity:create(46):setPosition(640, 100)) "
          "return column:upCoinRankLevelPlayeAni(1):hideOrShowBg(1), column:hideOrShowBg()",
          "<wjGame.CommonActivity>"}});
    EXPECT_FALSE(Find("Activity1"));
    Expect({{"column:hideOrShowBg(2):upCoinRankLevelPlayeAni()", ""}});
    StepSeconds(1);
    Tap("Activity1");
    EXPECT_EQ(Heard(), "race()");
}

TEST_F(Bindings, TheRaceIsFilledByScriptsUntilTheNextPlayerComes) {
    WriteRankingArt(shipped);
    Expect({
        {"model = G.VK_QvCoinRankModel:shareVKCoinRankModel() return model:getVcCoinRankInfoNew()", "{}"},
        {"rows = model:setVcCoinRankInfoNew({{iRankNo = 1, iUserId = 2, szNickName = ('n'):rep(70), szImgUrl "
         "= 'u', "
         "iShowId = 3, iShowPropId = 4, llTotalMoney = '9007199254740993', iVipInfullNum = 5, iShowLevel = "
         "6}, 'no row', {}})"
         ":getVcCoinRankInfoNew() local r = rows[1] return #rows, r.iRankNo, r.iUserId, #r.szNickName, "
         "r.szImgUrl, "
         "r.iShowId, r.iShowPropId, r.llTotalMoney, r.iVipInfullNum, r.iShowLevel, rows[2].szNickName, "
         "rows[2].llTotalMoney",
         "2 1 2 64 'u' 3 4 '9007199254740993' 5 6 '' '0'"},
        {"panel = onStage(G.VK_QvCoinRankInGameLayer:create():setName('panel')) return panel:ChangeState(1, "
         "300)",
         ""},
        {"panel:ChangeState(1, 300, nil):CallBackRefreshUI(0):ShowMiniCoinRankLayer(), "
         "panel:CallBackRefreshUI()",
         "<wjGame.VK_QvCoinRankInGameLayer>"},
    });
    EXPECT_TRUE(dynamic_cast<ICoinRankPanel*>(Find("panel"))->IsOpen());

    GameScene::Current()->QuitLobbyView(0);
    ASSERT_TRUE(RunUntil([&] { return Find("pBtnGuestLogin") != nullptr; }));
    Expect({{"G.GameScene:shareLobbyLayer()", "nil"},
            {"lobby:SetBtnMailXHD(true)", "!invalid 'self'"},
            {"G.VK_QvShopLayer2:CallBackCreateShop2(stage())", "!wrong number of arguments"}});
    StepSeconds(1);
    ASSERT_TRUE(visit.LogInAsGuest());
    Expect({{"model:getVcCoinRankInfoNew()", "!invalid 'self'"}});
}

}  // namespace
