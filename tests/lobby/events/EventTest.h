// The whole application, with a slot game, a table and the servers of all activities.
#pragma once

#include <gmock/gmock.h>

#include "app/GameSceneBase.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/UsageType.h"
#include "lobby/main/RunningLobby.h"
#include "tests/lobby/events/EventHouse.h"
#include "tests/visit/VisitTest.h"

class EventTest : public VisitTest {
protected:
    EventTest() : VisitTest(EventHouse::kGames, nullptr) {}
    void SetUp() override { LogIn(); }

    void Press(std::string_view button, float seconds = 1) {
        Tap(button);
        StepSeconds(seconds);
    }
    bool Await(std::string_view name, float seconds = 15) {
        return RunUntil([&] { return Find(name); }, seconds);
    }
    void Refuse(int type, int result = 5) {
        visit.server.On(type, [result](Bytes) { return WebReply::Refusal(result, "Not now."); });
    }
    size_t Asked(int type) { return visit.server.Messages(type).size(); }
    // The sub-states that were logged with that state.
    std::vector<int> Logged(int state) {
        std::vector<int> subStates;
        for (const Record& record : Records())
            if (record.state == state) subStates.push_back(record.subState);
        return subStates;
    }

    // As a watcher.
    void GoToTable() { ASSERT_TRUE(table.Enter(EventHouse::kTableGame) && table.Welcome()); }
    static ns_agame_qv_game::A_GameView* View() {
        return dynamic_cast<ns_agame_qv_game::A_GameView*>(GameSceneBase::m_pGameView.get());
    }

    ShopHouse shop{*this, visit};
    SLOTCOMMON_NS::TestHouse slot{*this, EventHouse::kSlotGame};
    QiuQiuHouse table{*this, visit};
    EventHouse house{*this, visit, shop};
};
