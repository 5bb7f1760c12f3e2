#include "framework/PZGameLayer.h"

#include <gmock/gmock.h>

#include "engine/script/ScriptValue.h"
#include "framework/PZGameScene.h"
#include "framework/PZLoadingBase.h"
#include "framework/RunLater.h"
#include "tests/kit/GameTest.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

// A screen that tells what it hears.
class Screen : public PZGameLayer {
public:
    using PZGameLayer::PZGameLayer;
    void OnTimer(int id) override {
        fired.push_back(id);
        if (onTimer) onTimer(id);
    }
    int CallBackLoadResource(int progress) override {
        steps.push_back(progress);
        return load(progress);
    }
    void CallBackLoadingEnd() override { ++loaded; }
    void Step1(Ref* argument) { arguments.push_back(argument); }

    std::vector<int> fired, steps;
    std::vector<Ref*> arguments;
    std::function<void(int)> onTimer;
    std::function<int(int)> load = [](int progress) { return progress + 50; };
    int loaded = 0;
};

class BaseLayer : public GameTest {
protected:
    Screen* Show(PZLoadingBase* loading = nullptr) {
        auto* screen = make<Screen>(loading);
        scene->addChild(screen);
        return screen;
    }
    // Frames until the timer of that screen has fired once more.
    int FramesUntilNext(Screen* screen) {
        const size_t before = screen->fired.size();
        int frames = 0;
        while (screen->fired.size() == before && frames < 1000) Step(), ++frames;
        return frames;
    }
};

TEST_F(BaseLayer, TimersFireAsOftenAsAsked) {
    Screen* screen = Show();
    screen->SetTimer(5, 1, 3);
    screen->SetTimer(6, 2);
    StepSeconds(3.5f);
    EXPECT_THAT(screen->fired, ElementsAre(5, 5, 6, 5));
    screen->KillTimer(6);
    StepSeconds(3);
    EXPECT_EQ(screen->fired.size(), 4u);
}

TEST_F(BaseLayer, AHiddenLayerDoesWhatNeedsItsShapeOnceItIsSeen) {
    Screen* screen = Show();
    std::vector<std::string> done;
    const auto ask = [&](const std::string& name, const std::string& what) {
        screen->WhenSeen(name, [&done, what] { done.push_back(what); });
    };
    ask("panel", "at once");
    EXPECT_THAT(std::exchange(done, {}), ElementsAre("at once"));

    screen->setVisible(false);
    ask("panel", "old panel");
    ask("icons", "icons");
    ask("panel", "new panel");
    StepSeconds(0.1f);
    EXPECT_THAT(done, IsEmpty());
    screen->setVisible(true);
    screen->setVisible(true);
    EXPECT_THAT(std::exchange(done, {}), ElementsAre("icons", "new panel"));

    screen->setVisible(false);
    screen->WhenSeen("first", [screen] { screen->removeFromParent(); });
    ask("second", "of a layer that has gone");
    screen->setVisible(true);
    EXPECT_THAT(done, IsEmpty());
}

TEST_F(BaseLayer, SettingATimerAgainStartsItAnew) {
    Screen* screen = Show();
    screen->SetTimer(1, 1, 1);
    StepSeconds(0.9f);
    screen->KillTimer(1);
    screen->SetTimer(1, 0.5f, 2);
    EXPECT_EQ(FramesUntilNext(screen), 30);
    EXPECT_EQ(FramesUntilNext(screen), 30);
    StepSeconds(2);
    EXPECT_EQ(screen->fired.size(), 2u);

    screen->onTimer = [screen](int) { screen->SetTimer(1, 0.25f, 1); };
    screen->SetTimer(1, 0.5f, 1);
    EXPECT_EQ(FramesUntilNext(screen), 30);
    EXPECT_EQ(FramesUntilNext(screen), 15);
    EXPECT_EQ(FramesUntilNext(screen), 15);
}

TEST_F(BaseLayer, ALateFrameOwesItsTimersOneCallAFrame) {
    Screen* screen = Show();
    screen->SetTimer(1, 1);
    Director::getInstance()->mainLoop();
    screen->SetTimer(2, 1);  // perhaps at the end of the long frame
    Clock::advance(3.5);
    Director::getInstance()->mainLoop();
    EXPECT_THAT(screen->fired, ElementsAre(1));
    Step(10);
    EXPECT_THAT(screen->fired, ElementsAre(1, 1, 1));
}

TEST_F(BaseLayer, TimersCountRealSecondsWhileTheGameRunsFaster) {
    Screen* screen = Show();
    screen->SetTimer(1, 1, 1);
    screen->SetLuaTimer(0, 2, 1, 1);
    Director::getInstance()->setTimeScale(5);
    EXPECT_EQ(FramesUntilNext(screen), 12);
    EXPECT_EQ(FramesUntilNext(screen), 48);
    EXPECT_THAT(screen->fired, ElementsAre(2, 1));
}

TEST_F(BaseLayer, TimersAreRightAfterWeeks) {
    Screen* screen = Show();
    screen->SetTimer(1, 1e9f);  // keeps the clock going
    Step();
    Director::getInstance()->step(2e6f);
    screen->SetTimer(2, 1);
    EXPECT_EQ(FramesUntilNext(screen), 60);
}

TEST_F(BaseLayer, TimersAndJobsWaitForTheStage) {
    auto screen = RefPtr<Screen>::adopt(new Screen);
    screen->SetTimer(1, 0.5f, 1);
    screen->AddNextFrameToDo(&Screen::Step1);
    StepSeconds(2);
    EXPECT_THAT(screen->fired, IsEmpty());
    scene->addChild(screen);
    StepSeconds(0.6f);
    EXPECT_THAT(screen->fired, ElementsAre(1));
    EXPECT_THAT(screen->arguments, ElementsAre(screen.get()));
}

TEST_F(BaseLayer, AJobWaitsUntilWhatTheTapHasShownIsDrawn) {
    Screen* screen = Show();
    screen->AddNextFrmaeToDoNew([=](Ref*) { screen->OnTimer(1); });
    Director::getInstance()->step(0.1f);
    EXPECT_THAT(screen->fired, IsEmpty());
    Director::getInstance()->step(0.1f);
    EXPECT_THAT(screen->fired, ElementsAre(1));
}

TEST_F(BaseLayer, AnythingMayRemoveTheLayer) {
    const std::map<std::string, std::function<void(Screen*)>> ways = {
        {"timer",
         [](Screen* screen) {
             screen->onTimer = [screen](int) { screen->removeFromParent(); };
             screen->SetTimer(1, 0);
             screen->SetTimer(2, 0);
         }},
        {"job",
         [](Screen* screen) {
             screen->AddNextFrmaeToDoNew([](Ref* layer) { static_cast<Screen*>(layer)->removeFromParent(); });
             screen->AddNextFrmaeToDoNew([](Ref* layer) { static_cast<Screen*>(layer)->OnTimer(2); });
         }},
        {"later",
         [](Screen* screen) {
             RunLater(screen, 0.1f, [screen] { screen->removeFromParent(); });
             RunLater(screen, 0.2f, [screen] { screen->OnTimer(2); });
         }},
    };
    for (const auto& [way, prepare] : ways) {
        SCOPED_TRACE(way);
        auto screen = RefPtr<Screen>::adopt(new Screen);
        scene->addChild(screen);
        prepare(screen);
        StepSeconds(0.5f);
        EXPECT_FALSE(screen->isRunning());
        EXPECT_THAT(screen->fired, testing::Not(testing::Contains(2)));

        const WeakRef<Screen> gone = Show();
        prepare(gone.get());  // the same without anybody who keeps the layer
        StepSeconds(0.5f);
        EXPECT_FALSE(gone);
    }
}

TEST_F(BaseLayer, JobsRunOneAfterTheOther) {
    Screen* screen = Show();
    for (int i = 1; i <= 3; ++i) screen->AddNextFrmaeToDoNew([=](Ref*) { screen->OnTimer(i); });
    std::vector<size_t> done;
    for (int i = 0; i < 4; ++i) {
        StepSeconds(0.05f);
        done.push_back(screen->fired.size());
    }
    EXPECT_THAT(done, ElementsAre(1, 2, 3, 3));
    EXPECT_THAT(screen->fired, ElementsAre(1, 2, 3));
}

TEST_F(BaseLayer, JobsKeepTheirTargetsButNotTheirOwnLayer) {
    Screen* screen = Show();
    const WeakRef<Screen> other = make<Screen>();
    screen->AddNextFrameToDo(&Screen::Step1, other.get());
    Step();
    ASSERT_TRUE(other);
    other->AddNextFrameToDo(&Screen::Step1);
    other->AddNextFrmaeToDoNew([](Ref*) {}, other.get());
    StepSeconds(0.1f);
    EXPECT_FALSE(other);
}

TEST_F(BaseLayer, LoadsInStepsBehindTheLoadingNode) {
    auto* loading = make<PZLoadingBase>();
    loading->setName("loading");
    loading->SetLimitTime(2000);
    Screen* screen = Show(loading);
    StepSeconds(0.05f);
    EXPECT_THAT(screen->steps, ElementsAre(0));
    StepSeconds(0.05f);
    EXPECT_THAT(screen->steps, ElementsAre(0, 50));
    StepSeconds(1.8f);
    EXPECT_NE(Find("loading"), nullptr);
    EXPECT_EQ(screen->loaded, 0);
    StepSeconds(0.2f);
    EXPECT_EQ(Find("loading"), nullptr);
    EXPECT_EQ(screen->loaded, 1);
}

TEST_F(BaseLayer, AStepOfLoadingMayRemoveTheLayer) {
    const auto leave = [](Screen* screen) {
        return [screen](int) {
            screen->removeFromParent();
            return 0;
        };
    };
    RefPtr<Screen> screen = Show(make<PZLoadingBase>());
    screen->load = leave(screen);
    StepSeconds(1);
    EXPECT_EQ(screen->steps.size(), 1u);

    const WeakRef<Screen> other = Show();
    other->load = leave(other.get());
    other->LoadAllResource();
    Step();
    EXPECT_FALSE(other);
}

TEST_F(BaseLayer, ThoseWhoHoldRequestsHearOfLayersThatGo) {
    static std::vector<const PZGameLayer*> gone;
    PZGameLayer::WhenLayerGoes([](const PZGameLayer* layer) { gone.push_back(layer); });
    const Screen* screen = Show();
    scene->removeAllChildren();
    Step();
    EXPECT_THAT(gone, ElementsAre(screen));
}

// --- screens written in script

class ScriptScreen : public BaseLayer {
protected:
    // A function that notes its arguments, joined by a blank.
    int Listener() {
        ScriptHost& host = *ScriptHost::getInstance();
        host.executeString(
            "heard = {}; function listen(...) heard[#heard + 1] = table.concat({...}, ' ') end");
        EXPECT_TRUE(host.pushGlobalFunction("listen"));
        const int handler = host.makeHandler(-1);
        lua_pop(host.getState(), 1);
        return handler;
    }
    std::vector<std::string> Heard() {
        ScriptHost::getInstance()->executeString("function tell() return heard end");
        return callGlobalScript<std::vector<std::string>>("tell");
    }
};

TEST_F(ScriptScreen, HearsTimersAndJobs) {
    Screen* screen = Show();
    screen->SetLuaTimer(Listener(), 7, 0.5f, 2);
    screen->AddLuaNextFrameToDo(Listener());
    StepSeconds(2);
    EXPECT_THAT(screen->fired, ElementsAre(7, 7));
    EXPECT_THAT(Heard(), ElementsAre("", "7", "7"));
}

TEST_F(ScriptScreen, IsLeftAloneOnceItIsGone) {
    Screen* screen = Show();
    screen->onTimer = [screen](int) { screen->removeFromParent(); };
    screen->SetLuaTimer(Listener(), 7, 0.5f, 0);
    StepSeconds(2);
    EXPECT_THAT(Heard(), IsEmpty());
}

TEST_F(ScriptScreen, HearsDownloads) {
    Screen* screen = Show();
    screen->SetLuaHttpAsyResHandle(Listener());
    screen->CallBackDownloadVerFileDone();  // nobody listens for downloads yet
    screen->SetLuaFileDownLoadHandle(Listener());
    screen->CallBackDownloadVerFileDone();
    screen->CallBackDownloadFileDone("a.zip", 1, 3);
    screen->CallBackDownloadProcessSize("a.zip", 100, 400, 1, 3);
    screen->CallBackDownloadError("a\"b.zip", 4);
    screen->CallBackDownloadUnZipBegin(std::string(60, 'z'));
    screen->CallBackDownloadUnZipOK("a.zip");
    screen->CallBackVerAllDownOK("a.zip");
    EXPECT_THAT(
        Heard(),
        ElementsAre(
            "PZ_DownloadVerFileDone",
            R"(PZ_DownloadVerFileDone {"fileName" : "a.zip","iHaveDoneNum" : 1,"iTotalFileNum" : 3})",
            R"(PZ_DownloadProcessSize {"fileName" : "a.zip","iHaveDoneSize" : 100,"iTotalSize" : 400,)"
            R"("iHaveDoneNum" : 1,"iTotalFileNum" : 3})",
            R"(PZ_DownloadError {"fileName" : "a\"b.zip","iErrorType" : 4})",
            "PZ_UnZipBegin_" + std::string(49, 'z'), "PZ_UnZipOK_a.zip", "PZ_VerAllDownOK"));
}

TEST_F(ScriptScreen, FindsWebResultsInTheSharedBuffer) {
    Screen* screen = Show();
    screen->SetLuaHttpAsyResHandle(Listener());
    const std::string large(20000, 'x');  // more than the buffer has at first
    for (const std::string& result : {std::string("five!"), large}) {
        screen->CallBackAsyncHttpRes(AsBytes(result), "http://a.test", 12, -3);
        PZDataForLua& buffer = *PZGameLayer::GetPZDataForLua(PZGameLayer::PZDataForLuaType::AsyRes);
        EXPECT_EQ(buffer.GetBuffer().size(), 8 + result.size());
        buffer.Reset(false);
        EXPECT_EQ(buffer.GetIntValue(), -3);
        ASSERT_EQ(buffer.GetIntValue(), static_cast<int>(result.size()));
        EXPECT_EQ(buffer.GetString(static_cast<int>(result.size())), result);
    }
    EXPECT_THAT(Heard(), ElementsAre("12", "12"));
}

}  // namespace
