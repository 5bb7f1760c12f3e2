// A guest in a lobby whose chat is connected.
#pragma once

#include "common/PZTwoBtn.h"
#include "lobby/chat/Lobby_ChatManage.h"
#include "lobby/chat/ui/Lobby_ChatLayer.h"
#include "lobby/chat/ui/Lobby_SmallChatLayer.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/main/FeatureWindows.h"
#include "lobby/main/RunningLobby.h"
#include "tests/lobby/chat/ChatVisit.h"
#include "tests/visit/VisitTest.h"

class ChatScreenTest : public VisitTest {
protected:
    static constexpr const char* kWin = "13&*^0&*^250000&*^1";
    const Chatter bob{5001, "Bob"}, cleo{5002, "Cleo", 3};

    ChatScreenTest() { AddChatTo(visit, *this, chat, 1); }
    void SetUp() override { LogIn(); }
    ~ChatScreenTest() override { Lobby_SmallChatLayer::m_dLastVipNotice.reset(); }

    void Say(int kind, const Chatter& sender, const std::string& text) {
        chat.Say(kind, sender, text);
        Step(2);
    }
    void OpenChat() { Answer("BtnSmallChat"); }
    // The server tells other rights.
    void Allow(const ChatRights& rights) {
        chat.Admit(rights);
        LobbyChat().IniMainSocketAuthen(true);
        Step(5);
    }
    void Write(const std::string& text) {
        Type("ChatInput", text);
        Answer("BtnSend");
    }
    std::string Typed() const { return Find<ui::EditBox>("ChatInput")->getText(); }
    bool IsOnTab(const char* tab) const { return Find<PZTwoBtn>(tab)->IsSelected(); }
    // The web server knows him.
    void Know(const Chatter& player) {
        const SearchUserInfoRes found{.iUserID = player.id, .szNickName = {player.name}};
        visit.server.On(103, [found](Bytes) { return found; });
    }

    ChatServer chat;
};
