#include "engine/script/ScriptHost.h"
#include "lobby/events/column/CommonActivity.h"
#include "lobby/events/column/GameActInfo.h"
#include "lobby/logic/models/VK_QvCoinRankModel.h"
#include "lobby/rankings/race/VK_QvCoinRankInGameLayer.h"
#include "tests/lobby/events/EventTest.h"
#include "tests/lobby/rankings/RankingArt.h"

namespace {

class Column : public EventTest {
protected:
    Column() { WriteRankingArt(shipped); }

    static void StartRace() {
        VK_QvCoinRankModel& race = *VK_QvCoinRankModel::getInstance();
        race.m_iActOpen = race.m_iActInfoOk = race.m_iLevel = 1;
        race.m_iActEndTime = VK_LogicLayer::GetServerTime() + 3600;
    }
    // On the screen.
    Vec2 Corner() const { return Find("ActivityBar")->getPosition() + GameSceneBase::m_ptSceneMid; }
    float Height() const { return Find("ActivityBar")->getContentSize().height; }
    void DragTo(const Vec2& place) {
        const Vec2 grip = Corner() + Vec2(50, -12);
        Drag(grip, place, 2);
        Step(2);
    }
};

TEST_F(Column, ItShowsTheTaskIsDraggedAndFoldedAndMakesWayForTheRace) {
    StartRace();
    GoToTable();
    EXPECT_EQ(Height(), 141);
    EXPECT_FALSE(Find("ActivityFold"));
    VK_LogicLayer::SetUserInfoFlagOneBit(13, true);
    house.TellTask(table);
    EXPECT_EQ(Height(), 321);
    Screenshot("column.png");
    for (const char* icon : {"Activity2", "Activity3"}) {
        Press(icon);
        EXPECT_TRUE(Find("GuidePicture")) << icon;
        TapAt({640, 100});
        Step(2);
        EXPECT_FALSE(Find("pQvGameActiGuideLayer"));
    }

    DragTo({900, 719});
    EXPECT_NEAR(Corner().x, 640 + 615.8f - 100, 0.1);
    EXPECT_EQ(Corner().y, 700);
    Press("ActivityFold");
    EXPECT_EQ(Height(), 141);
    DragTo({900, 200});
    Press("ActivityFold");
    EXPECT_EQ(Corner().y, 321 + 20) << "unfolded, it stays on the screen";

    Press("Activity1");
    house.TellTask(table);
    EXPECT_TRUE(Find("ActivityBar")) << "the task shows, and the ranking goes";
    Press("Activity1");
    EXPECT_FALSE(Find("ActivityBar"));
    const Node* handle = Find("Image_LeftBtn") ? Find("Image_LeftBtn") : Find("Image_RightBtn");
    EXPECT_GT(handle->convertToWorldSpace({}).x, 640) << "the panel is at the column's side";
    Press(handle->getName());
    EXPECT_TRUE(Find("ActivityBar"));
}

TEST_F(Column, InAScriptGameItHasOnlyTheRaceAndTellsTheScripts) {
    const auto open = [] {
        Node* column = Windows::Open("table_activities", {.id = 44});
        column->setPosition(640, 100);
        RunningLobby()->addChild(column, 1000);
        return column;
    };
    VK_LogicLayer::SetUserInfoFlagOneBit(13, true);
    Node* empty = open();
    EXPECT_FALSE(Find("ActivityBar"));
    empty->removeFromParent();

    StartRace();
    open();
    EXPECT_FALSE(Find("Activity3"));
    ScriptHost::getInstance()->executeString(
        "opened = 0 function onNotificationOpenCoinRankToLua() opened = opened + 1 end function count() "
        "return opened end");
    Press("Activity1");
    EXPECT_EQ(ScriptHost::getInstance()->executeGlobalFunction("count"), 1);
    EXPECT_FALSE(Find("ActivityBar"));
    ActivityColumnShow wish;
    Node::getEventDispatcher()->dispatchCustomEvent(ActivityColumnShow::kEvent, &wish);
    EXPECT_TRUE(Find("Activity1"));
}

TEST_F(Column, GuidesNeedAPictureOfAPlainName) {
    GoToTable();
    WriteArt(writable, "picture sub/guide.png 50x50\npicture VK_ad_testspin.png 60x60\n");
    for (const char* name : {"missing.png", "", "sub/guide.png", "sub/../VK_ad_testspin.png"}) {
        View()->CallBackShowActiGuideLayer(name);
        Step(2);
        EXPECT_FALSE(View()->child("pQvGameActiGuideLayer")) << name;
    }
    View()->CallBackShowActiGuideLayer("VK_ad_testspin.png");
    EXPECT_EQ(Find("GuidePicture")->getContentSize().width, 60) << "the downloaded one";
    TapAt({640, 360});
    Step(2);

    View()->CallBackShowAwardChange();
    TapAt({640, 410});
    Step(2);
    Press("BtnGreen");
    EXPECT_FALSE(Find("pQvAwardChangeLayer"));
    View()->CallBackShowAwardChange();
    TapAt({1200, 410});
    Step(2);
    EXPECT_FALSE(Find("pQvAwardChangeLayer"));
}

TEST_F(Column, TheTipButtonTakesTheTablesTipsAndDoesWhatItsTaskSays) {
    GoToTable();
    WriteArt(writable, "picture icon.png 200x100\npicture guide.png 300x300\n");
    const auto add = [](int action, const char* picture, const char* link) {
        View()->removeChildByName(IActivityTips::kName);
        auto* tips = make<GameActInfo>();
        tips->SetGameActInfo({.head = {},
                              .iKind = 1,
                              .iValue = action,
                              .szPicture = picture,
                              .szLink = link,
                              .szText = {"First"}},
                             1, View());
        tips->setPosition(1100, 500);
        View()->addChild(tips, 102, IActivityTips::kName);
    };
    const auto tell = [&](const char* text) {
        table.TellBytes(RoomMessage(kGameTaskTips, Packed(1, std::string(text), '\0')));
    };
    add(2, "icon.png", "none");
    EXPECT_FALSE(Find("GameActTips"));
    StepSeconds(1.1f);
    tell("Second");
    EXPECT_EQ(TextOf("GameActTips"), "First");
    StepSeconds(7);
    EXPECT_FALSE(Find("GameActTips"));
    Press("pBtnActInfo");
    EXPECT_EQ(TextOf("GameActTips"), "Second");

    add(2, "icon.png", "https://events.test/");
    Press("pBtnActInfo");
    EXPECT_THAT(shop.phone->browser, testing::StartsWith("https://events.test/"));
    add(4, "./icon.png", "guide.png");
    EXPECT_FALSE(Find("pBtnActInfo"));
    View()->CallBackShopClickLuaAct();
    EXPECT_TRUE(Find("GuidePicture"));
}

}  // namespace
