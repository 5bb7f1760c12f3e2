// The whole application, with an operator who has news.
#pragma once

#include <gmock/gmock.h>

#include "app/GameScene.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/UsageType.h"
#include "lobby/main/RunningLobby.h"
#include "tests/lobby/news/NewsDesk.h"
#include "tests/visit/VisitTest.h"

class NewsTest : public VisitTest {
protected:
    static constexpr int kNow = NewsDesk::kServerTime, kDay = NewsDesk::kDay;
    using Names = std::vector<std::string>;

    void Run(int action, int param = 0) {
        RunningLobby()->CallBackLobbyEvent(action, {}, {}, param);
        StepSeconds(1);
    }
    // Closes one pop-up after the other, and tells what they were.
    Names CloseAll() {
        const std::pair<const char*, const char*> kPopups[] = {{"imgBull", "PopupPicture"},
                                                               {"PopupPicture", "PopupPicture"},
                                                               {"bullList", "Button_Close"},
                                                               {"Wheel", "BtnClose"},
                                                               {"lobby_popup_bulletin", "Image_close"},
                                                               {"BtnClose", "BtnClose"}};
        Names closed;
        while (closed.size() < 10) {
            StepSeconds(1);
            const auto* popup = std::ranges::find_if(kPopups, [&](const auto& it) { return Find(it.first); });
            if (popup == std::end(kPopups)) break;
            closed.push_back(popup->first);
            Tap(popup->second);
        }
        return closed;
    }
    void ComeBackFromGame() {
        Logic().m_iPlayedGameID = 80;
        RunningLobby()->QuitSmallGame(0);
    }
    void LogInAgain() {
        GameScene::Current()->QuitLobbyView(0);
        ASSERT_TRUE(RunUntil([&] { return Find("pBtnGuestLogin"); }));
        StepSeconds(1);
        ASSERT_TRUE(visit.LogInAsGuest());
    }
    // Of both clocks.
    static void PassTime(int seconds) { Clock::advance(seconds); }

    // What the server has been told by LogLobbyUse about that state: the sub-states.
    std::vector<int> Reports(int state) {
        StepSeconds(0.5f);
        std::vector<int> subStates;
        for (const std::string& message : visit.server.Messages(144)) {
            ByteReader reader(AsBytes(message).subspan(sizeof(TXWebMsgHead)));
            const int subState = reader.Read<int>();
            if (reader.Read<int>() == state) subStates.push_back(subState);
        }
        return subStates;
    }

    NewsDesk desk{*this, visit};
};
