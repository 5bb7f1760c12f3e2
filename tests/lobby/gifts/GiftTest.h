// The whole application, with a player for whom all gifts are open.
#pragma once

#include <gmock/gmock.h>

#include "common/ComMethod.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/models/VK_LuckyTaismanSys.h"
#include "lobby/main/RunningLobby.h"
#include "tests/lobby/gifts/GiftHouse.h"
#include "tests/visit/VisitTest.h"

class GiftTest : public VisitTest {
protected:
    GiftTest() : VisitTest(GiftHouse::kGames, nullptr) {}
    void SetUp() override { LogIn(); }

    void Press(std::string_view button) {
        Tap(button);
        StepSeconds(1.5f);
    }
    void PayInStore() {
        shop.HandOverReceipt();
        StepSeconds(17);
    }
    void Refuse(int type) {
        visit.server.On(type, [](Bytes) { return WebReply::Refusal(5, "Not now."); });
    }
    size_t Asked(int type) { return visit.server.Messages(type).size(); }
    size_t Orders() { return visit.server.Requests("/order").size(); }
    // The last request of that type, behind its head.
    std::string Body(int type) { return visit.server.Messages(type).back().substr(sizeof(TXWebMsgHead)); }
    // The player's record and the server agree that he has gained so much.
    void ExpectGain(int64_t coins) {
        EXPECT_EQ(User().iMoney, ShopHouse::kStartCoins + coins);
        EXPECT_EQ(shop.Now().coins, User().iMoney);
        EXPECT_TRUE(Find(ComMethod::GetMonyString(User().iMoney))) << "the lobby doesn't show it";
    }
    static VK_LuckyTaismanSys& Talismans() { return *VK_LuckyTaismanSys::getInstance(); }

    ShopHouse shop{*this, visit};
    GiftHouse house{*this, visit, shop};
};
