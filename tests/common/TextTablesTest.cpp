#include "common/LobbyTexts.h"
#include "common/VK_QV_GameTextBase.h"
#include "common/VK_QvGameIconPosConf.h"
#include "tests/kit/GameTest.h"

class TextTables : public GameTest {};

TEST_F(TextTables, EveryNumberHasAText) {
    shipped.Write("a.txt", "\xEF\xBB\xBF first\r\n\r\n\nsecond!@line\n");
    TextTable table;
    EXPECT_FALSE(table.Load("missing.txt"));
    EXPECT_EQ(table[57], "");
    ASSERT_TRUE(table.Load("a.txt"));
    const std::pair<int, const char*> cases[] = {{-1, ""}, {0, ""},       {1, " first"},  {2, "second!@line"},
                                                 {3, ""},  {1 << 30, ""}, {INT32_MIN, ""}};
    for (const auto& [index, text] : cases) EXPECT_EQ(table[index], text) << index;
    table.Load("a.txt", true);
    EXPECT_EQ(table[2], "second\nline");
}

TEST_F(TextTables, LobbyTextsAreReadOnceALanguage) {
    const auto& text = VK_QvGameText::g_szGameText;
    VK_QvGameText::ReadGameText(2);
    EXPECT_EQ(text[1], "");
    shipped.Write("vorngame_text_2.conf", "two");
    shipped.Write("vorngame_text_3.conf", "three");
    VK_QvGameText::ReadGameText(2);  // has been downloaded since
    EXPECT_EQ(text[1], "two");
    shipped.Write("vorngame_text_2.conf", "changed");
    VK_QvGameText::ReadGameText(2);
    EXPECT_EQ(text[1], "two");
    VK_QvGameText::ReadGameText(3);
    EXPECT_EQ(text[1], "three");
}

TEST_F(TextTables, GamesHaveTheirOwn) {
    shipped.Write("game_text_12_2.conf", "one\ntwo");
    VK_QV_GameTextBase& texts = *VK_QV_GameTextBase::GetInstance();
    EXPECT_EQ(texts.GetTextString(12, 1), "");
    texts.ReadGameText(12, 2);
    EXPECT_EQ(std::string(texts.GetTextChar(12, 1)) + texts.GetTextChar(12, 2) + texts.GetTextChar(12, 3),
              "onetwo");
    texts.ClearTextByGameID(12);
    EXPECT_EQ(texts.GetTextString(12, 1), "");
    VK_QV_GameTextBase::DestoryInstance();
}

TEST_F(TextTables, IconsHavePlacesUpToTheFirstWrongLine) {
    shipped.Write("game_activity_icon_pos.conf", "[0]\npos_1=1,0,0");
    writable.Write("game_activity_icon_pos.conf",
                   "[0]\npos_1=12,-340,20\npos_2=149,1,2,3,4\npos_3=200,1,1,1\npos_4=13,1,1,1\n"
                   "[1]\npos_1=12,1,2,0\npos_3=13,1,1,1\n[2]\npos_1=12,10\n");
    const VK_QvGameIconPosConf& places = *VK_QvGameIconPosConf::GetInstance();
    const auto tell = [&](int game, int section) {
        const GameIconPos* place = places.GetPosByGameId(game, section);
        return (place ? std::to_string(place->iX) + "," + std::to_string(place->iY) : "none") + " " +
               std::to_string(places.GetTipsDirectByGameId(game, section));
    };
    EXPECT_EQ(tell(12, 0), "-340,20 -1");
    EXPECT_EQ(tell(149, 0), "1,2 3");
    EXPECT_EQ(tell(12, 1), "1,2 0");
    for (const auto& [game, section] :
         {std::pair{1, 0}, {200, 0}, {13, 0}, {13, 1}, {12, 2}, {12, 3}, {12, -1}}) {
        EXPECT_EQ(tell(game, section), "none 0") << game << " " << section;
    }
    VK_QvGameIconPosConf::DestoryInstance();
}
