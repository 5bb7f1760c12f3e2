// The module "luagame".
#include "platform/OsApiBase.h"
#include "tests/script/ScriptTest.h"

namespace {

class Luagame : public ScriptTest {
protected:
    Luagame() { Lua("g = luagame layer = g.GameLayer:create() stage():addChild(layer)"); }
    static void Frames(int count, float seconds) {
        for (int frame = 0; frame < count; ++frame) Director::getInstance()->step(seconds);
    }
    // What each tick of the delayed jobs brings.
    static std::string Ticks(int count) {
        std::string heard;
        for (int tick = 0; tick < count; ++tick, heard += Heard() + ",") Frames(1, 0.1001f);
        return heard;
    }
};

TEST_F(Luagame, HelpersAnswerAsPlainFunctions) {
    struct Phone : OsApiBase {
        std::string ConvertToPointedCode(const std::string& from, const std::string& to,
                                         std::string_view text) override {
            return from == "GBK" ? to + std::string(text) : "";
        }
    };
    OsApiBase::Install(std::make_unique<Phone>());
    writable.Write("d/sub/a.txt", "a");
    writable.Write("d/b.txt", "b");
    const std::string folder = "'" + writable.Path() + "d";
    Expect({
        {"g.GetMilliSecond('more')", "1705320000000"},
        {R"(g.GetJSON('a', '{"a":"x","b":"y"}'), g.GetXML('a', '<a>x</a>'), g.GetXML('b', ''))",
         "'x' 'x' ''"},
        {"g.GetUTF8TextNum('一二三'), g.CutUTF8TextNum('一二三', 2), g.CutUTF8TextNum('a', 0)",
         "3 '一二' ''"},
        {"#g.CutUTF8TextNum(('a'):rep(3000), 2000)", "2000"},
        {"g.GetDirAllFolder('d', false)", "{" + folder + "/sub'}"},
        {"g.GetDirAllFiles(" + folder + "', true)", "{" + folder + "/b.txt' " + folder + "/sub'}"},
        {"g.GetDirAllFiles('d')", "!bad argument #2"},
        {"g.RemoveDir('d', nil)", "!boolean expected"},
        {"g.RemoveDir('d/sub', false)", ""},
        {"g.GetDirAllFolder('d', false)", "{}"},
        {"g.StringToIntegerIP('1.2.3.4'), g.IntegerToStringIP(67305985), g.StringToIntegerIP('x')",
         "67305985 '1.2.3.4' 4294967295"},
        {"g.CodeConvert('GBK', 'to:', 'a'), #g.CodeConvert('GBK', '', ('a'):rep(20000))", "'to:a' 20000"},
        {"g.CodeConvert('none', 'to', 'a')", "!rt=-1"},
        {"g.CharArrayToHexString('J\\255\\0b'), g.HexStringToCharArray('4a4B')", "'4AFF' true 'JK'"},
        {"g.HexStringToCharArray('4a4')", "false"},
    });
}

TEST_F(Luagame, TimersCountPauseAndCarryTheirSurplus) {
    Lua("a = g.AddCustomSchedule(0.5, 3, noting('a')) b = g.AddCustomSchedule(0, 0, function() note(1) "
        "error() end)");
    Frames(1, 1.25f);
    EXPECT_EQ(Heard(), "a()1|");
    Expect({{"g.RemoveCustomSchedule(b)", ""}, {"g.RemoveCustomSchedule(-5)", ""}});
    Frames(2, 0);
    EXPECT_EQ(Heard(), "a()");
    Lua("g.PauseCustomSchedule(a)");
    Frames(2, 1);
    EXPECT_EQ(Heard(), "");
    Lua("g.ResumeCustomSchedule(a)");
    Frames(1, 0.25f);
    Frames(3, 1);
    EXPECT_EQ(Heard(), "a()");

    Lua("local n = 0 local function again() n = n + 1 note(n) if n < 3 then g.AddCustomSchedule(0, 1, again) "
        "end end "
        "g.AddCustomSchedule(0, 1, again)");
    Step();
    EXPECT_EQ(Heard(), "1|2|");
    Step(3);
    EXPECT_EQ(Heard(), "3|");
}

TEST_F(Luagame, JobsRunOneATickAndNoneStarves) {
    Expect({{"layer:AddNextFrameToDo(function() note(1) layer:AddNextFrameToDo(noting('c')) end)", ""},
            {"layer:AddNextFrameToDo(noting('b'))", ""},
            {"layer:AddDelayTimeToDo(1, 1, 'f')", "!invalid handler in function"}});
    EXPECT_EQ(Ticks(4), "1|,b(),c(),,");
    Lua("layer:AddDelayTimeToDo(0.25, 2, noting('a'))");
    EXPECT_EQ(Ticks(8), ",,a(),,a(),,,,");
    Lua("a = layer:AddDelayTimeToDo(0.1, 0, noting('a')) layer:AddDelayTimeToDo(0.2, 0, noting('b'))");
    EXPECT_EQ(Ticks(5), "a(),a(),b(),a(),b(),");
    Expect({{"layer:RemoveDelayTimeToDo(a)", ""}});
    EXPECT_EQ(Ticks(2), "b(),,");
    Lua("layer:RemoveDelayTimeToDo(0)");
    EXPECT_EQ(Ticks(3), ",,,");
}

TEST_F(Luagame, TheLoopCallsOnceAFrameAtMost) {
    Expect({{"layer:BeginUpdate(0.125, noting('')) > 0", "true"}});
    Frames(4, 0.0625f);
    EXPECT_EQ(Heard(), "()()");
    Frames(1, 0.5f);
    Frames(7, 0.0625f);
    EXPECT_EQ(Heard(), "()()()()()()()");
    Expect({{"layer:SetUpdateInterval(0)", ""}});
    Step(2);
    Expect({{"layer:StopUpdate()", ""}});
    Step(2);
    EXPECT_EQ(Heard(), "()()");
}

TEST_F(Luagame, LeavingTheStageEndsEverything) {
    Ship("sheet own.plist\n  own.png 4x4");
    auto* button = ui::Button::create();
    button->setContentSize({100, 100});
    button->addClickEventListener([](Ref*) { Lua("note('click')"); });
    scene->addChild(button);
    Lua(R"(
        modal = g.GameLayer:new()
        kept = setmetatable({}, {__mode = 'k'})
        local function job() local f = function() note(kept) end kept[f] = true return f end
        modal:AddNextFrameToDo(function() modal:removeFromParentAndCleanup(false) end)
        modal:AddNextFrameToDo(job())
        modal:AddDelayTimeToDo(0.1, 0, job())
        modal:BeginUpdate(1, job())
        modal:pause())");
    Expect({{"modal:SetNeedDisableOtherTouch(nil)",
             "!error in function 'luagame.GameLayer:SetNeedDisableOtherTouch'"},
            {"modal:SetNeedDisableOtherTouch(true):AddPlist('own.plist'):AddPlist('own.plist'):RemovePlist('"
             "own.plist')",
             "<luagame.GameLayer>"},
            {"stage():addChild(modal)", "<engine.Scene>"}});
    TapAt({10, 10});
    EXPECT_TRUE(SpriteFrameCache::getInstance()->findSpriteFrame("own.png"));
    Lua("modal:resume()");
    Step(5);
    TapAt({10, 10});
    EXPECT_FALSE(SpriteFrameCache::getInstance()->findSpriteFrame("own.png"));
    Lua("stage():addChild(modal) modal:release()");
    StepSeconds(1.5f);
    EXPECT_EQ(Heard(), "'click'|");
    Expect({{"collectgarbage() return next(kept)", "nil"}});
}

}  // namespace
