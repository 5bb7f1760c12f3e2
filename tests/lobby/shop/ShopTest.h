// The whole application, with a player who is about to buy.
#pragma once

#include <gmock/gmock.h>

#include "common/ComMethod.h"
#include "common/pieces/Pieces.h"
#include "engine/script/ScriptValue.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/records/GameNumbers.h"
#include "lobby/main/RunningLobby.h"
#include "tests/lobby/shop/ShopHouse.h"
#include "tests/visit/VisitTest.h"

class ShopTest : public VisitTest {
protected:
    ShopTest() : VisitTest("10,80", nullptr) {}

    // As one who has bought before, and so isn't led to the first offers.
    void LogInAsCustomer(int charged = 1) {
        house.Change([=](ShopHouse::Books& books) { books.charged = charged; });
        LogIn();
    }
    void OpenShop() {
        Tap("BtnShop");
        StepSeconds(1.5f);
    }
    // On the lobby, as it opens them.
    Node* Open(const char* window, WindowRequest request = {}) {
        request.host = RunningLobby();
        Node* node = Windows::Open(window, request);
        request.host->addChild(node, 100);
        StepSeconds(1.5f);
        return node;
    }
    // As the lobby lists it.
    static GameInfo& FishGameInfo() {
        return *std::ranges::find(VK_LogicLayer::m_vcShowGameInfo, kFishGame, &GameInfo::iGameID);
    }
    void PayInStore() {
        house.HandOverReceipt();
        StepSeconds(17);
    }
    // All that the player reads in the message box.
    std::string BoxText() const {
        std::string text;
        if (const Node* box = Find("MsgBoxBg")) Gather(*box, text);
        return text;
    }

    // From now on `ScriptHeard` tells how scripts' functions were called.
    static void ListenAsScript() {
        ScriptHost::getInstance()->executeString(R"lua(
            heard = ""
            function Heard() local all = heard; heard = ""; return all end
            for _, name in ipairs({"CloseShopToLua", "ChargeSucToLua", "Received"}) do
                _G["onNotification" .. name] = function(...)
                    heard = heard .. name .. "(" .. table.concat({...}, ",") .. ")"
                end
            end)lua");
    }
    static std::string ScriptHeard() { return callGlobalScript<std::string>("Heard"); }

    void ExpectServersBalance() {
        const ShopHouse::Books books = house.Now();
        EXPECT_GT(books.coins, ShopHouse::kStartCoins);
        EXPECT_EQ(User().iMoney, books.coins);
        EXPECT_EQ(User().iTotalInfullNum, books.charged);
        EXPECT_TRUE(Find(ComMethod::GetMonyString(books.coins))) << "it isn't on the screen";
    }

    ShopHouse house{*this, visit};

private:
    static void Gather(const Node& node, std::string& text) {
        if (auto* label = dynamic_cast<const Label*>(&node)) text += label->getString() + "|";
        for (const RefPtr<Node>& child : node.getChildren()) Gather(*child, text);
    }
};
