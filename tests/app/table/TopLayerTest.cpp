#include "app/GameSceneBase.h"
#include "app/table/A_GameTopLayer.h"
#include "app/table/A_TableInfo.h"
#include "app/table/ChatData.h"
#include "tests/app/table/TableHost.h"
#include "tests/kit/GameTest.h"

using namespace ns_agame_qv_game;

class TopLayerTest : public GameTest {
protected:
    TopLayerTest() {
        std::string sheet = "sheet top.plist\n  Com_game_djs.png 100x100\n";
        for (int i = 0; i < kTopPictures; ++i) {
            const std::string size = i == kTopMenuFrame   ? " 250x300\n"
                                     : i == kTopChatFrame ? " 490x570\n"
                                                          : " 60x60\n";
            sheet += "  " + TopBarPicture(static_cast<ENUM_TOP_UI_ID>(i)) + size;
        }
        Ship(sheet);
        Ship(R"(
text 0_urge_text_0.conf
  [1]
  urge_type=0
  sound_index=0
  text=Hurry
  [2]
  urge_type=0
  sound_index=1
  text=Bravo
)");
        SpriteFrameCache::getInstance()->addSpriteFramesWithFile("top.plist");
        GameSceneBase::m_ptSceneMid = {640, 360};
        ChatData::GetInstance()->InitData();
        ChatData::GetInstance()->LoadLocalQuickText(0, 0);
        top = A_GameTopLayer::create();
        top->initAGameTopLayer(&host);
        scene->addChild(top);
        top->ShowChatBtn(true);
        Step();
    }
    // Opens the menu and presses its row, counted from the top.
    std::string Choose(int row) {
        Tap("pBtnGameMenu");
        StepSeconds(0.5f);
        TapAt({640 + 484, 360 + 81 - 150 + 260 - 73 * static_cast<float>(row)});
        return host.Take();
    }
    TableHost host;
    A_TableInfo table;
    RefPtr<A_GameTopLayer> top;
    const Vec2 chatButton{640 + 582, 360 - 308}, chatCorner{640 + 376 - 245, 360 + 12 - 285};
};

TEST_F(TopLayerTest, DuringAHandTheMenuOffersWhatComesAfterIt) {
    EXPECT_EQ(Choose(0), "lobby");
    EXPECT_EQ(Choose(1), "change");
    EXPECT_EQ(Choose(2), "stand up");
    table.m_iTableState = kTableInHand;
    EXPECT_EQ(Choose(0), "after hand 1");
    table.m_iAfterHand = kAfterHandLeave;
    EXPECT_EQ(Choose(0), "after hand 0");
    EXPECT_EQ(Choose(2), "after hand 3");
    EXPECT_EQ(Choose(3), "rules");
}

TEST_F(TopLayerTest, TheHandStartsWhenTheClockHasRunDown) {
    top->SetGameStartTime(5);
    StepSeconds(2.1f);
    top->SetGameStartTime(10);
    EXPECT_EQ(TextOf("3"), "3");
    StepSeconds(2.7f);
    EXPECT_EQ(host.Take(), "");
    StepSeconds(0.4f);
    EXPECT_EQ(host.Take(), "start");
    top->SetGameStartTime(2);
    top->OneGameReset();
    StepSeconds(3);
    EXPECT_EQ(host.Take(), "");
}

TEST_F(TopLayerTest, TheChatSendsOneFaceOrPhraseAndCloses) {
    TapAt(chatButton);
    TapAt(chatCorner + Vec2{10 + 2.5f * 130, 15 + 514 - 83});  // the last of the first row
    EXPECT_EQ(host.Take(), "face 8");
    Step(3);
    EXPECT_EQ(Find("Chat_UI"), nullptr);

    TapAt(chatButton);
    TapAt(chatCorner + Vec2{440, 100});  // the other tab
    EXPECT_EQ(ChatData::GetInstance()->m_iLastTab, 1);
    TapAt({100, 100});
    Step(3);
    EXPECT_EQ(Find("Chat_UI"), nullptr);

    TapAt(chatButton);
    TapAt(chatCorner + Vec2{100, 16 + 540 - 90});
    EXPECT_EQ(host.Take(), "say 1 Bravo");
}
