// Tests that play a betting game in the whole application, and what holds for each of them.
#pragma once

#include "app/GameSceneBase.h"
#include "common/ComMethod.h"
#include "games/betting/B_GameLogic.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/main/VK_QvLobbyLayer.h"
#include "tests/games/betting/BettingHouse.h"
#include "tests/visit/VisitTest.h"

template <class House>
class BettingTest : public VisitTest {
protected:
    BettingTest() : VisitTest(BettingHouse::kLobbyGames) {}

    void ExpectTheBooks() { EXPECT_EQ(TextOf("coins"), ComMethod::GetMonyString(house.me.llMoney, 1)); }
    void LeaveWithTheBooks() {
        ASSERT_TRUE(house.Leave());
        EXPECT_EQ(User().iMoney, int64_t{house.me.llMoney});
        EXPECT_TRUE(Find(ComMethod::GetMonyString(house.me.llMoney, 1)) ||
                    Find(ComMethod::GetMonyString(house.me.llMoney)));
    }
    void StayInBackground() {
        visit.application.applicationDidEnterBackground();
        StepSeconds(1);
        visit.application.applicationWillEnterForeground();
    }
    BBaseGameManage& Connection() {
        Node* view = Find("BR_IntoGameLayer")->getChildren().front();
        for (const RefPtr<Node>& child : view->getChildren())
            if (auto* logic = dynamic_cast<ns_bgame_qv_game::B_GameLogic*>(child.get())) return *logic;
        throw std::runtime_error("the game has no connection");
    }
    // Where the room can be reached, which his phone's network decides.
    ClientServerInfo& RoomsServer() { return Connection().m_ServerInfo; }
    // With the art of tests/lobby/events/EventArt.h.
    void OpenActivityGuide() {
        WriteArt(writable, "picture task.png 80x80\npicture guide.png 400x300");
        house.room.Send(kGameTaskInfo,
                        ActGameBaseTaskInfoMsg{.iKind = 1, .szPicture = "task.png", .szLink = "guide.png"});
        StepSeconds(0.5f);
        Answer("Activity2");
    }
    void KickOut(int16_t kind) {
        house.room.Send(kGameKickOut, CommonClientRes{.sKind = kind, .szText = "Goodbye"});
    }
    // With coins for no room, where the lobby doesn't look at them.
    void EnterTooPoor(int game) {
        Purse::TakeOver(Purse::kCoins, 500);
        auto* lobby = dynamic_cast<VK_QvLobbyLayer*>(GameSceneBase::m_pLobbyView.get());
        ASSERT_TRUE(lobby->IntoGame(game, 0, 0, false));
        ASSERT_TRUE(RunUntil([this] { return Find(g_szBaseText[kLineTooPoorToPlay]); }));
        StepSeconds(0.5f);
    }

    House house{*this, visit};
};
