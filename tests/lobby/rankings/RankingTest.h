// The whole application, with a server that has rankings.
#pragma once

#include <gmock/gmock.h>

#include "framework/Text.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/UsageType.h"
#include "lobby/main/VK_QvLobbyLayer.h"
#include "tests/lobby/rankings/RankingServer.h"
#include "tests/visit/VisitTest.h"

using namespace ranking_server;

class RankingTest : public VisitTest {
protected:
    explicit RankingTest(const std::vector<int>& flags = {kRankingsFlag, kSlotReplaysFlag}) {
        Open(*this, visit, flags);
        ServeRankings(server);
    }

    void LogIn(const std::vector<int>& popups = {}) { ASSERT_TRUE(ranking_server::LogIn(visit, popups)); }
    static VK_QvLobbyLayer& Lobby() { return *VK_QvLobbyLayer::sharedLobbyLayer(); }
    bool Sees(const std::string& what) {
        return RunUntil([&] { return Find(what) != nullptr; });
    }
    // Taps, and waits for windows to stand.
    void Press(auto button) {
        Tap(button);
        StepSeconds(1);
    }
    void OpenTab(int tab) {
        Lobby().OnBtnRanking(tab);
        StepSeconds(1);
    }
    void Refuse(int type, int result = 9) {
        server.On(type, [result](Bytes) { return WebReply::Refusal(result, "Not now."); });
    }
    // The box has this text, and the player confirms it.
    void Confirm(const std::string& text) {
        RunUntil([&] { return Message().starts_with(text); });
        ASSERT_THAT(Message(), testing::StartsWith(text));
        StepSeconds(0.5f);
        Press(ButtonText(kCaptionOk));
    }
    // What the server has been told under that state: "step game value value text text".
    std::vector<std::string> Uses(int state) {
        std::vector<std::string> uses;
        for (const std::string& message : server.Messages(144)) {
            ByteReader reader(AsBytes(message).subspan(sizeof(TXWebMsgHead)));
            const auto [step, ofState, game] = reader.Read<std::array<int, 3>>();
            const auto [first, second] = reader.Read<std::array<int64_t, 2>>();
            const std::string text1 = reader.ReadText(12), text2 = reader.ReadText(12);
            if (ofState == state)
                uses.push_back(
                    Trim(FormatText("%d %d %d %d %s %s", step, game, first, second, text1, text2)));
        }
        return uses;
    }

    WebServer& server = visit.server;
};

inline constexpr const char* kOffline = "The server can't be reached.";
