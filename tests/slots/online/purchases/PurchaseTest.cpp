// A purchase in the 777 room, which has a screen of its own at each seat.
#include "lobby/shop/window/VK_QvShopLayer.h"
#include "tests/app/net/GameRooms.h"
#include "tests/lobby/shop/ShopTest.h"
#include "tests/slots/online/TableRoom.h"

namespace SLOTONLINE_NS {
namespace {

TEST_F(ShopTest, WhatIsBoughtInThe777RoomCountsOnceAndItsVipFrameIsWornThere) {
    LogInAsCustomer();
    RoomServer room;
    SlotHouse::ShipFiles(shipped);
    ThemePlayer player(*this, kVU777Case.Make(), room, [] {});
    // The room and the shop keep separate books, so the coins are copied before he sits down and
    // again after the payment.
    player.house.money = house.Now().coins;
    ServeTable(player.house);
    TellRooms({RoomType(kSlotVU777Zavoda, 1, "0", "100000000000", "1")},
              {GameServer(kSlotVU777Zavoda, 7, 1, room.Port())});
    SitDown(player);
    Tap("cz777_lobby_btn.png");
    StepSeconds(1);
    Answer("Item2");
    // The shop is closed before the store pays, so the purchase has to take effect while the
    // player is back at the table. The frame is checked before and after to show that it comes
    // from the payment.
    VK_QvShopLayer::sharedShopLayer()->onBtnClose(nullptr);
    Step(2);

    house.Change([](ShopHouse::Books& books) { books.activityCoins = 10; });
    EXPECT_FALSE(Find("UserIconKuang"));
    PayInStore();
    StepSeconds(2);
    EXPECT_TRUE(Find("UserIconKuang"));
    player.house.money = house.Now().coins;
    player.Leave();
    EXPECT_EQ(User().iActiCoin, 10);
    EXPECT_EQ(User().iMoney, house.Now().coins);
}

}  // namespace
}  // namespace SLOTONLINE_NS
