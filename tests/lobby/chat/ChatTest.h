// A player who is logged in, and a chat that knows its server but isn't connected yet.
#pragma once

#include "app/Rooms.h"
#include "app/StartUpSteps.h"
#include "app/hooks/ChatHooks.h"
#include "app/net/GameLogicLayer.h"
#include "lobby/chat/Lobby_ChatManage.h"
#include "lobby/logic/Shorthands.h"
#include "tests/kit/ChatServer.h"
#include "tests/login/AccountTest.h"

class ChatTest : public AccountTest {
protected:
    static constexpr int kMe = 4711, kUnionId = 15, kAllowedGame = 13, kOtherWaysToCharge = 6;
    const Chatter bob{5001, "Bob"}, cleo{5002, "Cleo", 3};

    ChatTest() {
        RegisterRooms();
        WriteLobbyTexts(shipped);
        VK_QvGameText::g_szGameText.Load(shipped.Path() + "vorngame_text_1.conf");
        VK_LogicLayer::m_vcAllowedGameID = {kAllowedGame};
        ListChatAt(chat.Port());
        scene->schedule([](float) { ChatHooks::pump(); }, "chat");
        LogIn(kMe);
    }
    ~ChatTest() override {
        screen->removeAllChildren();
        scene->unschedule("chat");
        delete Lobby_ChatManage::shared();
        static_cast<PlayerRecords&>(Logic()) = {};
        VK_LogicLayer::m_vcAllowedGameID.clear();
        VK_LogicLayer::m_vcShowGameInfo.clear();
        g_GlobalGameInfo = {};
    }

    static void ListChatAt(int port) {
        GameLogicLayer::shareGameLogicLayer()->HandleGameServerRoomInfo(AsBytes(ChatServer::RoomList(port)));
    }
    static void LogIn(int userId) {
        User() = {.iUserID = userId, .szNickName = "Ann", .szUserToken = "token", .iUnionID = kUnionId};
        VK_LogicLayer::SetUserIDByEncry(userId);
        VK_LogicLayer::SetUserInfoFlagOneBit(kOtherWaysToCharge, true);
        ChatHooks::loggedIn();
    }
    // As while the lobby loads.
    static void Load() { StartUpSteps::lobbyLoading.find(75)->second(); }
    [[nodiscard]] bool Connect() {
        Load();
        return RunUntil([] { return LobbyChat().m_iChatUserID == User().iUserID; }, 1);
    }

    ChatServer chat;
};
