// The whole application, with a server that has a union.
#pragma once

#include <gmock/gmock.h>

#include "framework/Text.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/UsageType.h"
#include "lobby/main/FeatureWindows.h"
#include "lobby/union/UnionParts.h"
#include "tests/lobby/union/UnionServer.h"
#include "tests/visit/VisitTest.h"

using namespace union_server;
using testing::ElementsAre;

class UnionTest : public VisitTest {
protected:
    // Logs in, and taps the lobby's button.
    void Enter(const Options& options) {
        books = Open(*this, visit, options);
        ASSERT_TRUE(union_server::LogIn(visit));
        Press("pBtnUnion");
    }

    // Taps, and waits for replies and for windows to stand.
    void Press(std::string_view button) { Answer(button); }
    void Press(Node* button) {
        if (!button) throw std::runtime_error("there is no such button");
        Tap(button);
        StepSeconds(0.5f);
    }
    Node* InRow(const char* row, int id, std::string_view part) const {
        return PartOfRow(*this, row, id, part);
    }
    void Fill(const std::string& text) { Type("InputField", text); }
    // The box has this text, and the player confirms it.
    void Confirm(const std::string& text) {
        if (!Message().starts_with(text))
            throw std::runtime_error("'" + Message() + "' in place of: " + text);
        Press(ButtonText(kCaptionOk));
    }
    void Confirm(int lobbyText) { Confirm(LobbyText(lobbyText)); }
    void Refuse(int type, int result = 9) {
        visit.server.On(type, [result](Bytes) { return WebReply::Refusal(result, "Not now."); });
    }
    size_t Count(int type) { return visit.server.Messages(type).size(); }

    // From now on `opened` tells of that window: "name kind id".
    void Watch(const char* window) {
        StandInFor({window});
        Windows::Add(window, [this, window](const WindowRequest& request) {
            opened.push_back(FormatText("%s %d %d", window, request.kind, request.id));
            return Node::create();
        });
    }
    // What the server has been told of that step: "game value value text text".
    std::vector<std::string> Uses(int step) {
        std::vector<std::string> uses;
        for (const std::string& text : visit.server.Messages(144)) {
            const Bytes message = AsBytes(text);
            if (NumberOf(message) != step || NumberOf(message, 1) != kUseUnion) continue;
            uses.push_back(
                Trim(FormatText("%d %d %d %s %s", NumberOf(message, 2), NumberOf(message, 3),
                                NumberOf(message, 5), TextAt(message, 28, 12), TextAt(message, 40, 12))));
        }
        return uses;
    }

    static constexpr int kDone = 333;
    static constexpr const char* kOffline = "The server can't be reached.";
    std::shared_ptr<Books> books;
};
