#include "games/betting/B_ChatUI.h"
#include "games/betting/B_GameFaceUI.h"
#include "games/betting/betlist/BettorList.h"
#include "lobby/logic/Shorthands.h"
#include "tests/kit/GameTest.h"

using namespace ns_bgame_qv_game;

namespace {

class BettingWidgets : public GameTest, protected BIGameCallBack {
protected:
    void CallBackIfCanSendQuickChat(int& answer, std::string& tip) override {
        answer = permit;
        tip = "Not now";
    }
    void CallBackSendQuickChat(int, int, const std::string& text) override { sent += text; }
    void CallBackSendFaceAni(int face, int) override { sent += std::to_string(face) + " "; }

    int permit = kChatAllowedWithTip;
    std::string sent;
};

TEST_F(BettingWidgets, AQuickTextThatWasDroppedCanBeChosenAgain) {
    Ship("sheet hilo_top_chat.plist\n  hilo_cpbq_bg.png 100x100");
    B_ChatData::GetInstance()->m_vcQuickText = {{"a"}, {"b"}, {"c"}};
    B_ChatData::GetInstance()->SetGameType(40);
    PutAt(scene, B_ChatUI::CreateView(this), {640, 360});
    for (const char* row : {"a", "b"}) Tap(row);
    StepSeconds(3);
    for (const char* row : {"a", "b"}) Tap(row);
    EXPECT_EQ(sent, "ab");

    StepSeconds(3);
    permit = kChatRefused;
    Tap("c");
    EXPECT_EQ(sent, "ab");
    EXPECT_TRUE(Find("Not now"));
    TapAt({100, 100});
    Step(2);
    EXPECT_FALSE(Find("a"));
}

TEST_F(BettingWidgets, EmotesHaveTheirOwnNumbersAndTheHeartItsOwnPace) {
    Ship("sheet VK_game_userinfo_res.plist\n  VZ_grxx_dj_bg.png 70x70");
    VK_LogicLayer::m_LobbyInfo.llVipInfullNum[0] = 10;
    VK_LogicLayer::m_LobbyInfo.llVipInfullNum[1] = 20;
    auto* picker = make<B_GameFaceUI>();
    picker->initGameFaceUI(this, -1);
    PutAt(scene, picker, {640, 360});
    for (const int charge : {10, 20}) {
        User().iTotalInfullNum = charge;
        TapAt({640 - 2.5f * 74, 360 - 78});
    }
    EXPECT_EQ(sent, "10 ");

    for (const int face : {-1, 6, 9, 16, 19, 21, 25, INT32_MAX})
        EXPECT_FALSE(CreateBettingFace(face, {}, {})) << face;
    for (const int face : {0, 5, 10, 15}) EXPECT_TRUE(CreateBettingFace(face, {}, {})) << face;
    const WeakRef<Node> heart = PutAt(scene, CreateBettingFace(20, {}, {900, 0}));
    StepSeconds(0.9f);
    EXPECT_TRUE(heart);
    StepSeconds(0.3f);
    EXPECT_FALSE(heart);
}

TEST_F(BettingWidgets, BettorsKeepTheirRowsAsTheirRanksChange) {
    ui::ScrollView* view = PutScrollView(scene, {330, 370}, {});
    BettorList list(view, {.rowHeight = 37, .gateRow = 11, .slidingRows = 10, .scrollingRows = 12},
                    [](const Bettor&) { return Node::create(); });
    list.Rebuild({{1}, {2}, {3}});
    const RefPtr<Node> third = view->getChildByTag(3);
    list.Slide({{3}, {4}, {1}});
    Step(6);
    list.Slide({{3}, {2}, {4}});  // the second one is back before his old row has gone
    StepSeconds(0.5f);
    ASSERT_EQ(view->getChildrenCount(), 3u);
    EXPECT_EQ(view->getChildByTag(3), third);
    for (const auto& [user, y] : {std::pair(3, 740), {2, 703}, {4, 666}})
        EXPECT_EQ(view->getChildByTag(user)->getPositionY(), y);
}

}  // namespace
