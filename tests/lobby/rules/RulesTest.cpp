#include <gmock/gmock.h>

#include "app/table/TopBarPictures.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/rules/VK_RulerWordsLayer.h"
#include "tests/app/table/TableGame.h"
#include "tests/lobby/rooms/RoomVisit.h"
#include "tests/lobby/rules/RuleArt.h"
#include "tests/visit/VisitTest.h"

using testing::ElementsAre;

namespace {

using RuleTextTest = GameTest;

TEST_F(RuleTextTest, ASectionIsReadUpToItsFirstGapsAndLongTextsStayWhole) {
    std::string longText;
    while (longText.size() < 3000) longText += "größer ";
    longText += "end";
    const auto lines = [] {
        auto* words = make<VK_RulerWordsLayer>("rule_x_0.conf", "page_2", 840);
        words->addWords();
        std::vector<std::string> texts;
        float top = words->getContentSize().height;
        for (const Node* line : words->getChildren().front()->getChildren()) {
            texts.push_back(dynamic_cast<const Label&>(*line).getString());
            EXPECT_LE(line->convertToWorldSpace({0, line->getContentSize().height}).y, top + 0.1f);
            top = line->convertToWorldSpace({}).y;
        }
        EXPECT_GE(top, 0);
        return texts;
    };
    shipped.Write("rule_x_0.conf",
                  "[page_1]\nrule_title_1=other\n[page_2]\nrule_title_1=one\nrule_texts_1_1=a!@b!@!@c!@\n"
                  "rule_texts_1_3=lost\nrule_title_2=two\nrule_title_4=lost\nrule_texts_2_1=" +
                      longText);
    EXPECT_THAT(lines(), ElementsAre("one", "a", "b", "c", "two", longText));
    writable.Write("rule_x_0.conf", "[page_2]\nrule_title_1=newer\n");
    EXPECT_THAT(lines(), ElementsAre("newer"));
}

class RulesTest : public VisitTest {
protected:
    RulesTest() {
        WriteRuleArt(shipped);
        OfferRooms(*this, visit, {RoomType(12, 1, "0", "9000000", "10")},
                   {GameServer(12, 101, 1, room.Port())});
        Windows::Add("game12", [](const WindowRequest&) { return make<BareGame>(); });
        LogIn();
    }
    void OpenFromMenu() {
        Answer("pBtnSet");
        Answer("pBtnHelp");
    }
    float HeightOf(const char* tab) const { return Find(tab)->convertToWorldSpace({}).y; }

    RoomServer room;
    A_TableInfo table;
};

TEST_F(RulesTest, TabsChooseTheGameAndThePageAndAMissingFileLeavesItEmpty) {
    OpenFromMenu();
    EXPECT_GT(HeightOf("Zuzadu"), HeightOf("QiuQiu"));
    EXPECT_FALSE(Find("Hold'em"));
    EXPECT_FALSE(Find("The deal"));
    Drag(Find("QiuQiu"), {0, -25});
    StepSeconds(1);
    EXPECT_FALSE(Find("The deal"));
    Answer("QiuQiu");
    EXPECT_TRUE(Find("The deal"));
    Answer("Hands");
    EXPECT_TRUE(Find("Special hands") && !Find("The deal"));
    Answer("Zuzadu");
    EXPECT_FALSE(Find("Special hands"));
    Answer("QiuQiu");
    EXPECT_TRUE(Find("Special hands"));
    Answer("Button_Close");
    EXPECT_FALSE(Find("Hands"));

    VK_LogicLayer::m_vcAllowedGameID = {13};
    OpenFromMenu();
    EXPECT_FALSE(Find("Button_Close"));
}

TEST_F(RulesTest, TheListOfRoomsAndTheTableBeginWithTheirOwnGame) {
    ASSERT_TRUE(OpenRoomList(*this, 12));
    Answer("BtnHelp");
    EXPECT_TRUE(Find("The deal"));
    EXPECT_GT(HeightOf("QiuQiu"), HeightOf("Zuzadu"));
    Answer("Button_Close");

    Ship("sheet com_vorn_top_ui.plist\n  VK_plcommon_btn_more.png 60x60\n  " + TopBarPicture(kTopRules) +
         " 60x60\n  " + TopBarPicture(kTopMenuFrame) + " 250x300\n");
    TapRoomCard(*this, 0);
    ASSERT_TRUE(RunUntil([&] { return Find("pBtnGameMenu") != nullptr; }));
    Answer("pBtnGameMenu");
    TapAt({1124, 332});  // its last row
    StepSeconds(0.5f);
    EXPECT_TRUE(Find("The deal"));
    Answer("Button_Close");
    EXPECT_FALSE(Find("The deal"));
}

}  // namespace
