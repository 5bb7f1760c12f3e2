#include "app/table/Chat_HistoryUI.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "tests/kit/GameTest.h"

class ChatHistoryTest : public GameTest {
protected:
    ChatHistoryTest() {
        Ship(R"(
sheet chat.plist
  pelvo_lt_txk.png 60x60
  pelvo_lt_bk_1.png 200x50
  pelvo_lt_bk_2.png 215x50
  mj_com_yuyin_bg_9.png 30x30
)");
        SpriteFrameCache::getInstance()->addSpriteFramesWithFile("chat.plist");
        ChatData::GetInstance()->InitData();
        VK_LogicLayer::m_UserInfo.iUserID = 7;
    }
    Chat_HistoryUI* Open() {
        Chat_HistoryUI* history = Chat_HistoryUI::CreateView({400, 500});
        scene->addChild(history);
        Step(2);
        return history;
    }
};

TEST_F(ChatHistoryTest, OwnLinesLieOnTheRightAndLongOnesTakeMoreRoom) {
    ChatData::GetInstance()->AddHistoryChat({.iUserID = 8, .szText = "Hi"});
    Chat_HistoryUI* history = Open();
    history->AddChatItem({.iUserID = 7, .szText = "Hello " + std::string(300, 'x')});
    Step(2);
    const auto rows = static_cast<ui::ListView*>(history->getChildren().front().get())->getItems();
    ASSERT_EQ(rows.size(), 2u);
    EXPECT_GT(rows[1]->getContentSize().height, 2 * rows[0]->getContentSize().height);
    const Node* text = Find("Hi");
    ASSERT_NE(text, nullptr);
    EXPECT_LT(text->convertToWorldSpace({}).x, 100);
    Screenshot("chat-history.png");
}

TEST_F(ChatHistoryTest, OneVoicePlaysAtATime) {
    Chat_HistoryUI* history = Open();
    history->AddChatItem({.iUserID = 8, .szText = "voice1", .iKind = kChatVoice});
    history->AddChatItem({.iUserID = 8, .szText = "voice2", .iKind = kChatVoice});
    Step(2);
    TapAt({130, 465});
    EXPECT_TRUE(history->IfSoundPlay());
    TapAt({130, 395});
    history->StopSoundAni("voice1.mp3");
    EXPECT_TRUE(history->IfSoundPlay());
    history->StopSoundAni("voice2.mp3");
    EXPECT_FALSE(history->IfSoundPlay());
}
