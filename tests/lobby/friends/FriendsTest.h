// The whole application, with a server that has friends, mails and coins for others.
#pragma once

#include "common/messages/RunBlocking.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/main/VK_QvLobbyLayer.h"
#include "tests/kit/Fingers.h"
#include "tests/lobby/friends/FriendsServer.h"
#include "tests/visit/VisitTest.h"

using namespace friends_server;

class FriendsTest : public VisitTest {
protected:
    struct SharingPhone : Phone {
        void GameShare(int kind, const std::string&, const std::string& text, const std::string&,
                       const std::string& target, const std::string&, const std::string&, const std::string&,
                       int, const std::string&) override {
            shared = FormatText("%d|%s|%s", kind, text, target);
        }
        void CopyTextToSysClipBoard(const std::string& text) override { clipboard = text; }
        std::string shared, clipboard;
    };

    explicit FriendsTest(const Options& options = {})
        : VisitTest("10,11,12,13,80,87", InstallPhone<SharingPhone>()),
          books(Open(*this, visit, chat, options)) {}
    const SharingPhone& Device() const { return static_cast<SharingPhone&>(*phone); }

    void LogIn() { ASSERT_TRUE(friends_server::LogIn(visit)); }
    static VK_QvLobbyLayer& Lobby() { return *VK_QvLobbyLayer::sharedLobbyLayer(); }

    // Taps, and waits for replies and for windows to stand.
    void Press(auto button) {
        Tap(button);
        StepSeconds(0.4f);
    }
    static void PressTwice(Node* button) {
        const RefPtr<Node> keep = button;
        PressTogether({button, button});
        PressTogether({button});
    }
    // The box has this text, and the player confirms it.
    void Confirm(const std::string& text) {
        ASSERT_THAT(Message(), testing::StartsWith(text));
        Press(ButtonText(kCaptionOk));
    }
    void Refuse(int type, int result = 9) {
        server.On(type, [result](Bytes) { return WebReply::Refusal(result, "Not now."); });
    }
    size_t Count(int type) { return server.Messages(type).size(); }

    static constexpr const char* kNoServer = "The server can't be reached.";
    ChatServer chat;
    WebServer& server = visit.server;
    const std::shared_ptr<Books> books;
};
