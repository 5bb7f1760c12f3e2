// The lobby in a window, with a player, some games and a server.
#pragma once

#include "lobby/main/VK_QvLobbyLayer.h"
#include "tests/kit/BaseTexts.h"
#include "tests/kit/LobbyArt.h"
#include "tests/login/AccountTest.h"

class LobbyTest : public AccountTest {
protected:
    LobbyTest() {
        WriteLobbyArt(shipped);
        WriteBaseTexts(shipped);
        WriteLobbyTexts(shipped);
        g_szBaseText.Load(shipped.Path() + "vorn_com_text_1.conf");
        VK_QvGameText::g_szGameText.Load(shipped.Path() + "vorngame_text_1.conf");

        UserInfoDef& user = VK_LogicLayer::m_UserInfo;
        user.szNickName = "Anna";
        user.iMoney = 1'234'567;
        user.iLottery = 120;
        user.fNowExp = 12.29f;
        VK_LogicLayer::SetUserInfoFlagOneBit(10, true);
        for (const int id : {10, 12, 13, 81, 87, 11}) games.push_back({.iGameID = id, .iOrderNum = id});
        VK_LogicLayer::m_vcLobbyMainGameInfo = VK_LogicLayer::m_vcShowGameInfo = games;
        VK_QvLobbyLayer::ResetLobbyEventAuto(0);
    }
    ~LobbyTest() override {
        if (lobby) lobby->removeFromParent();
        VK_LogicLayer::m_vcLobbyMainGameInfo.clear();
        VK_LogicLayer::m_vcShowGameInfo.clear();
        static_cast<PlayerRecords&>(*VK_LogicLayer::shareLogicLayer()) = {};
    }

    // As the scene does it after the login or a game.
    void Enter() {
        if (lobby) lobby->removeFromParent();
        lobby = VK_QvLobbyLayer::create();
        scene->addChild(lobby);
        Step(2);
    }

    std::vector<GameInfo> games;
    RefPtr<VK_QvLobbyLayer> lobby;
};
