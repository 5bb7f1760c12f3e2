#include "app/table/ChatData.h"

#include "tests/kit/GameTest.h"

class ChatDataTest : public GameTest {
protected:
    ChatDataTest() { chat.InitData(); }
    ChatData& chat = *ChatData::GetInstance();
};

TEST_F(ChatDataTest, PhrasesEndAtTheFirstGap) {
    Ship(R"(
text 13_urge_text_2.conf
  [1]
  urge_type=3
  sound_index=0
  text=Hurry up
  sound_name=urge1
  [2]
  urge_type=0
  text=Well done
  [3]
  text=lost
  [4]
  urge_type=1
)");
    chat.LoadLocalQuickText(2, 13);
    ASSERT_EQ(chat.m_vcQuickText.size(), 2u);
    EXPECT_EQ(chat.m_vcQuickText[0].szSoundName, "urge1");
    EXPECT_EQ(chat.m_vcQuickText[1].szText, "Well done");
    chat.LoadLocalQuickText(2, 9);
    EXPECT_TRUE(chat.m_vcQuickText.empty());
}

TEST_F(ChatDataTest, KeepsTheLatestAndHidesWords) {
    for (int i = 0; i < 65; ++i) chat.AddHistoryChat({.iUserID = i, .szText = "hi"});
    chat.AddHistoryChat({.iUserID = 99, .iKind = kChatFace});
    EXPECT_EQ(chat.m_vcHistory.size(), 64u);
    EXPECT_EQ(chat.m_vcHistory.front().iUserID, 1);
    Ship("text sensitive.txt\n  darn\n  **\n  *\n");
    chat.LoadLocalSensitiveText();
    EXPECT_EQ(chat.HideSensitiveText("darn, *darn* it"), "**, **** it");
}
