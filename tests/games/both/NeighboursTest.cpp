// What other rooms bring to each of the seated games: the chat, the column of activities and the shop.
#include "app/GameSceneBase.h"
#include "app/table/FaceAni.h"
#include "lobby/events/column/CommonActivity.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/shop/window/VK_QvShopLayer.h"
#include "tests/games/holdem/HoldemHouse.h"
#include "tests/games/qiuqiu/QiuQiuHouse.h"
#include "tests/games/zuzadu/ZuzaduHouse.h"
#include "tests/lobby/shop/ShopHouse.h"
#include "tests/visit/VisitTest.h"

using namespace ns_agame_qv_game;

namespace {

struct SeatedGame {
    int id;
    int phrases;
    const char* coinsBought;  // at the own seat, where that shows all coins
};
void PrintTo(const SeatedGame& game, std::ostream* out) { *out << game.id; }

class AtEachTable : public VisitTest, public testing::WithParamInterface<SeatedGame> {
protected:
    AtEachTable() : VisitTest("10,12,13", nullptr) {}

    void Enter(TableHouse& table) {
        shop.Change([](ShopHouse::Books& books) { books.charged = 1; });
        LogIn();
        for (const int phrases : {0, 1, 13}) {
            shipped.Write(FormatText("%d_urge_text_%d.conf", phrases, g_GlobalGameInfo.m_iLanguageType),
                          FormatText("[1]\nurge_type=0\ntext=Phrase %d\n", phrases));
        }
        SetFlag(UserFlag::kTaskWheel, true);
        UserDefault::getInstance()->setBoolForKey("bonusdz_guide_complete", true);
        ASSERT_TRUE(table.Enter(GetParam().id));
    }
    TableHouse& SitDown() {
        if (GetParam().id == 10) {
            Enter(m_zuzadu.emplace(static_cast<Stage&>(*this), visit));
            m_zuzadu->TellGameInfo();
            m_zuzadu->SeatEverybody();
            return *m_zuzadu;
        }
        if (GetParam().id == 12) {
            Enter(m_qiuqiu.emplace(static_cast<Stage&>(*this), visit));
            m_qiuqiu->Welcome();
            Tap("sitDown3");
            Tap("btnTakeIn");
            m_qiuqiu->TakeIn();
            return *m_qiuqiu;
        }
        Enter(m_holdem.emplace(static_cast<Stage&>(*this), visit));
        m_holdem->Welcome();
        return *m_holdem;
    }

    ShopHouse shop{*this, visit};

private:
    std::optional<ZuzaduHouse> m_zuzadu;
    std::optional<QiuQiuHouse> m_qiuqiu;
    std::optional<HoldemHouse> m_holdem;
};

TEST_P(AtEachTable, HeHearsThePhrasesOfThisGameSeesActivitiesAndBuysCoins) {
    TableHouse& table = SitDown();
    StepSeconds(4);
    auto* view = dynamic_cast<A_GameView*>(GameSceneBase::m_pGameView.get());
    ASSERT_TRUE(view);
    EXPECT_TRUE(Find("Activity3"));

    const auto own = static_cast<int8_t>(table.ownSeat);
    const auto other = static_cast<int8_t>(
        std::ranges::find_if(table.guests, [own](const auto& guest) { return guest.first != own; })->first);
    const std::string phrase = FormatText("Phrase %d", GetParam().phrases);
    table.Tell(TableChat{.cSeat = other, .cKind = TableChat::kText, .szText = {}});
    table.Tell(TableChat{.cSeat = other, .cKind = TableChat::kFace, .szText = {}});
    table.Tell(TableFace{.cFromSeat = other, .cToSeat = own});
    EXPECT_TRUE(Find(phrase) && Find("faceAni"));
    EXPECT_TRUE(
        std::ranges::any_of(view->getChildren(), [](Node* node) { return dynamic_cast<AniFace*>(node); }));
    StepSeconds(5);
    EXPECT_FALSE(Find(phrase) || Find("faceAni"));

    view->AutoIntoShop();
    StepSeconds(1);
    Answer("Item2");
    shop.HandOverReceipt();
    StepSeconds(17);
    CollectAward();
    Answer("BtnBack");
    EXPECT_EQ(User().iMoney, 3'234'567);
    EXPECT_TRUE(!GetParam().coinsBought || Find(GetParam().coinsBought));
    ASSERT_TRUE(table.Leave());
    EXPECT_EQ(User().iMoney, 3'234'567);
}

INSTANTIATE_TEST_SUITE_P(Games, AtEachTable,
                         testing::Values(SeatedGame{10, 0, "3.23M"}, SeatedGame{12, 1, nullptr},
                                         SeatedGame{13, 13, "3,234,567"}));

}  // namespace
