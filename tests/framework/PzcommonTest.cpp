// The framework as scripts see it.
#include "engine/script/ScriptHost.h"
#include "engine/script/ScriptValue.h"
#include "engine/script/bindings/EngineBindings.h"
#include "framework/PZGameLayer.h"
#include "framework/scripts/PzcommonModule.h"
#include "tests/kit/GameTest.h"

using namespace engine;

class PzcommonTest : public GameTest {
protected:
    static void SetUpTestSuite() {
        offerEngineToScripts();
        OfferFrameworkToScripts();
    }
    // What scripts own goes with their garbage.
    void TearDown() override { Run("collectgarbage()"); }
    // The value of an expression as a text, or its error.
    static std::string Eval(const std::string& expression) {
        Run("local ok, a = pcall(function() return " + expression + " end) " +
            "function outcome() return tostring(a) end");
        return callGlobalScript<std::string>("outcome");
    }
    static bool Run(const std::string& script) { return ScriptHost::getInstance()->executeString(script); }
};

TEST_F(PzcommonTest, GivesScriptsTheFrameworksFunctions) {
    Run("local file = 'scripts.conf' pzcommon.SetConfValueInt(7, 'lives', file, 'game') "
        "buffer = pzcommon.PZGameLayer:create():GetPZDataForLua(2) "
        "buffer:Reset() buffer:SetIntValue(-5) buffer:SetString('a\\0bc', 3) "
        "buffer:SetString('Ann', 32) buffer:SetIntValue(9) buffer:Reset(false)");
    const std::pair<const char*, const char*> cases[] = {
        {"pzcommon.MakeMD5('abc', 0)", "900150983cd24fb0d6963f7d28e17f72"},
        {"pzcommon.MakeMD5('abcdef', 3, 0)", "900150983cd24fb0d6963f7d28e17f72"},
        {"pzcommon.MakeMD5('abc')", "nil"},
        {"pzcommon.CharArrayToHexString('az', 1)", "61"},
        {"table.concat(pzcommon.HexStringToCharArray('61FF0062'), ' ')", "97 -1"},
        {"#pzcommon.aes_enc_r('0123456789abcdef0123456789abcdef', 32, 'key', 16)", "18"},
        {"pzcommon.GetConfValueInt('lives', 'scripts.conf', 'game', '3')", "7"},
        {"pzcommon.GetConfValueInt('coins', 'scripts.conf', 'game', '3')", "3"},
        {"buffer:GetIntValue()", "-5"},
        {"#buffer:GetString(3)", "3"},
        {"buffer:GetString(32) == 'Ann' .. string.rep('\\0', 29)", "true"},
        {"buffer:GetIntValue()", "9"},
        {"pzcommon.PZGameLayer:create():GetPZDataForLua(3)", "nil"},
        {"pzcommon.PZFileTools:new():IsFileOpen()", "false"},
        {"pzcommon.SoundManage:shareSoundManage():GetAllAttribute().bOpenMusic", "true"},
        {"pzcommon.PZWebClient:shareWebClient():isUrlUseSSL('http://a.test/x')", "false"},
    };
    for (const auto& [expression, result] : cases) EXPECT_EQ(Eval(expression), result) << expression;
}

TEST_F(PzcommonTest, RefusesWrongCallsInKnownWords) {
    EXPECT_NE(Eval("pzcommon.PZFileTools:new('a', true, 1)").find("has wrong number of arguments: 3"),
              std::string::npos);
    EXPECT_NE(Eval("pzcommon.PZRand('x')").find("invalid iMaxValue in function 'PZRand'"), std::string::npos);
    EXPECT_NE(Eval("pzcommon.aes_enc_r('a', 'x', 'k', 1)").find("invalid arguments2 in function 'aes_dec_r'"),
              std::string::npos);
}

TEST_F(PzcommonTest, ScriptScreensHaveTimersAndJobs) {
    ASSERT_TRUE(
        Run("layer = pzcommon.PZGameLayer:create() ticks = 0 jobs = 0 "
            "layer:SetTimer(function(id) ticks = ticks + tonumber(id) end, 5, 0.1, 2) "
            "layer:AddNextFrameToDo(function() jobs = jobs + 1 end) "
            "function screen() return layer end"));
    scene->addChild(*callGlobalScript<std::optional<PZGameLayer*>>("screen"));
    StepSeconds(0.5f);
    EXPECT_EQ(Eval("ticks .. ' ' .. jobs"), "10 1");

    Run("loading = pzcommon.PZLoadingBase:new() pzcommon.PZGameLayer:new(loading):release()");
    EXPECT_NE(Eval("loading:GetProNum()").find("invalid 'self'"), std::string::npos)
        << "it went with its layer";
}
