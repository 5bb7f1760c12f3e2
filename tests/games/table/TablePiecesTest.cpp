#include <set>

#include "app/GameSceneBase.h"
#include "app/net/GameViewBase.h"
#include "app/net/QueueHold.h"
#include "common/DelayIcon.h"
#include "games/table/SeatRing.h"
#include "games/table/ZuzaduSpriteCardManage.h"
#include "tests/kit/GameTest.h"

using namespace ns_agame_qv_game;

namespace {

using TablePieces = GameTest;

TEST_F(TablePieces, AHoldIsGivenBackOnceAndNotAcrossANewLogin) {
    const int& count = GameViewBase::m_iLockMainMsgCount;
    QueueHold::DropAll();
    Node* flight = Node::create();
    QueueHold::WhileOnStage(flight);
    scene->addChild(flight);
    QueueHold stale = QueueHold::Take();
    {
        QueueHold twice = QueueHold::Take();
        const QueueHold forgotten = QueueHold::Take();
        EXPECT_TRUE(twice.Release());
        EXPECT_FALSE(twice.Release());
        EXPECT_EQ(count, 3);
    }
    flight->removeFromParent();
    EXPECT_EQ(count, 1);

    QueueHold::DropAll();
    const QueueHold fresh = QueueHold::Take();
    EXPECT_FALSE(stale.Release());
    EXPECT_EQ(count, 1);
}

TEST_F(TablePieces, ARowSortsItsTilesAndTheSetIsWhole) {
    auto* row = make<ZuzaduSpriteCardManage>();
    for (const Tile tile : {0x06, 0x16, 0x66, 0x05}) row->AddCard(tile);
    std::vector<Tile> order;
    for (const ZuzaduSpriteCard& card : row->GetAllCard()) order.push_back(card.m_cCard);
    EXPECT_EQ(order, (std::vector<Tile>{0x66, 0x16, 0x06, 0x05}));

    const std::vector<Tile> all = CardRule::CreateAllCard();
    EXPECT_EQ(std::set<Tile>(all.begin(), all.end()).size(), 28u);
    EXPECT_EQ(CardRule::MakeCard(7, 0), kNoTile);
    EXPECT_EQ(CardRule::MakeCard(0, 7), kNoTile);
}

TEST_F(TablePieces, SeatsTravelAroundTheTable) {
    constexpr Vec2 kLeft{-5, 0}, kBottom{0, -2}, kRight{5, 0}, kTop{0, 2}, kOwn{-5, -2};
    constexpr Vec2 kOffsets[] = {kLeft, kBottom, kRight, kTop};
    const SeatRing ring{kOffsets, kOwn};
    GameSceneBase::m_ptSceneMid = {};
    using Path = std::vector<Vec2>;
    EXPECT_EQ(ring.Path(3, 1, true), (Path{kRight, kBottom, kOwn}));
    EXPECT_EQ(ring.Path(0, 2, true), (Path{kTop, kRight}));
    EXPECT_EQ(ring.Path(3, 0, false), Path{kLeft});
    EXPECT_EQ(ring.Path(0, 1, false), Path{kOwn});
}

TEST_F(TablePieces, TheDelayShowsItselfWhenItIsPoor) {
    Ship("sheet bar.plist\n  VZ_game_icon_wifi.png 40x40");
    SpriteFrameCache::getInstance()->addSpriteFramesWithFile("bar.plist");
    auto* icon = make<DelayIcon>();
    icon->setPosition(300, 300);
    scene->addChild(icon);
    const std::tuple<int, const char*, const char*> kCases[] = {{99, "wifi1", ""},
                                                                {100, "wifi2", ""},
                                                                {299, "wifi2", ""},
                                                                {300, "wifi3", "300ms"},
                                                                {1500, "wifi3", "999ms"}};
    for (const auto& [delay, picture, text] : kCases) {
        icon->SetNetTime(delay);
        EXPECT_TRUE(Find(picture)) << delay;
        EXPECT_EQ(Find(*text ? text : std::to_string(delay) + "ms") != nullptr, *text != 0) << delay;
    }
    icon->OnTouch({300, 300});
    EXPECT_FALSE(Find("999ms"));
    icon->OnTouch({300, 300});
    EXPECT_TRUE(Find("999ms"));
    icon->OnTouch({10, 10});
    EXPECT_FALSE(Find("999ms"));
}

}  // namespace
