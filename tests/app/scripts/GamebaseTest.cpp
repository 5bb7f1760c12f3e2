// The table games as scripts see them, and the queue of their animations.
#include "app/AniManage.h"
#include "app/net/GameViewBase.h"
#include "app/scripts/GamebaseModule.h"
#include "engine/script/ScriptValue.h"
#include "engine/script/bindings/EngineBindings.h"
#include "framework/scripts/PzcommonModule.h"
#include "tests/kit/GameTest.h"
#include "tests/kit/RoomServer.h"

namespace {

class GamebaseTest : public GameTest {
protected:
    static void SetUpTestSuite() {
        offerEngineToScripts();
        OfferFrameworkToScripts();
        OfferTableGamesToScripts();
    }
    GamebaseTest() { Run("heard = ''"); }
    void TearDown() override {
        Run("view, queue, login = nil, nil, nil collectgarbage()");
        GameViewBase::m_iLockMainMsgCount = 0;
    }
    static bool Run(const std::string& script) { return ScriptHost::getInstance()->executeString(script); }
    // The value of an expression as a text, or its error.
    static std::string Eval(const std::string& expression) {
        Run("local ok, a = pcall(function() return " + expression + " end) " +
            "function outcome() return tostring(a) end");
        return callGlobalScript<std::string>("outcome");
    }
};

}  // namespace

TEST_F(GamebaseTest, AnimationsPlayOneAfterTheOtherAndHoldMessages) {
    const RefPtr<AniManage> queue = AniManage::create();
    scene->addChild(queue);
    Step();
    // Each lasts three frames; nobody but the queue keeps them.
    ASSERT_TRUE(
        Run("function play(queue) for _, name in ipairs({'a', 'b'}) do "
            "local ani = gamebase.AniBase:new() "
            "ani:setDelegate(function(event, seconds) "
            "  if event ~= 2 then heard = heard .. name .. event return 0 end "
            "  ani.m_iAniFrameIndex = ani.m_iAniFrameIndex + 1 "
            "  return ani.m_iAniFrameIndex == 3 end) "
            "queue:ShowAni(ani, name == 'a') end end"));
    callGlobalScript("play", queue.get());
    Step(2);
    EXPECT_EQ(Eval("heard"), "a0");
    EXPECT_EQ(GameViewBase::m_iLockMainMsgCount, 1);
    Step(3);
    EXPECT_EQ(Eval("heard"), "a0a1b0");
    EXPECT_EQ(GameViewBase::m_iLockMainMsgCount, 0);
    queue->Clear();
    Step(5);
    EXPECT_EQ(Eval("heard"), "a0a1b0");
    EXPECT_TRUE(queue->getChildren().empty());
}

TEST_F(GamebaseTest, AScriptHandlesAGamesMessages) {
    GlobalInfoDef::Get().m_iUserID = 0;
    ASSERT_TRUE(
        Run("view = gamebase.GameViewBase:create() "
            "view:RegisterLuaHandlerBase(4, function() "
            "  local data = gamebase.GameViewBase:GetGamePZDataWithType(1) "
            "  data:MovePosForInt(3) heard = heard .. data:GetString(2) end) "
            "view:RegisterLuaHandlerBase(4, function() heard = 'the second one' end) "
            "function show(scene) scene:addChild(view) end "
            "function receive(message) view:SingleServerCallbackTCPReadData(message, #message) end"));
    callGlobalScript("show", scene.get());
    Step();
    callGlobalScript("receive", RoomMessage(0xE001, "hi"));
    callGlobalScript("receive", RoomMessage(0xE001, "ho"));
    callGlobalScript("receive", std::string("short"));
    Step();
    EXPECT_EQ(Eval("heard"), "hi");
    Run("view:LockMainMsg()");
    Step(3);
    EXPECT_EQ(Eval("heard"), "hi");
    Run("view:UnLockMainMsg()");
    Step(3);
    EXPECT_EQ(Eval("heard"), "hiho");
}

TEST_F(GamebaseTest, ScriptsReadOneClockHoweverLongTheDeviceHasBeenAwake) {
    Clock::advance(30 * 24 * 3600);
    ASSERT_TRUE(Run(
        "view = gamebase.GameViewBase:create() "
        "view:RegisterLuaHandlerBase(10, function() "
        "  heard = gamebase.GameViewBase:GetGamePZDataWithType(2):GetIntValue() - pzcommon:GetTime() end) "
        "function show(scene) scene:addChild(view) end"));
    callGlobalScript("show", scene.get());
    Step(2);
    EXPECT_EQ(Eval("heard"), "0");
    EXPECT_EQ(Eval("pzcommon:GetTime() >= 0 and pzcommon:GetTime() < 1e9"), "true");
}

TEST_F(GamebaseTest, AHandlerThatLeadsToItselfComesToAnEnd) {
    ASSERT_TRUE(
        Run("calls, ends = 0, 0 view = gamebase.GameViewBase:create() "
            "view:RegisterLuaHandlerBase(0, function() "
            "  calls = calls + 1 view:ShowMaskLayer(true) ends = ends + 1 end) "
            "view:ShowMaskLayer(true)"));
    EXPECT_EQ(Eval("calls > 100 and ends == calls"), "true");
    EXPECT_TRUE(HasLogged("leads to itself"));
}

TEST_F(GamebaseTest, TextsMustFitTheirFields) {
    ASSERT_TRUE(Run("login = gamebase.UserLoginDataDef:create() login.szUserName = 'fifteen letters'"));
    EXPECT_EQ(Eval("login.szUserName"), "fifteen letters");
    Run("login.szUserName = 'sixteen letters!'");
    EXPECT_EQ(Eval("login.szUserName"), "fifteen letters");
    EXPECT_EQ(Eval("gamebase.GlobalInfoDef:create().m_bUseProxy"), "false");
    EXPECT_EQ(Eval("gamebase.GameViewBase:GetNetExpLevel(360)"), "3");
}
