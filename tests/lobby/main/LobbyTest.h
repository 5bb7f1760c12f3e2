// The lobby in a window, with a player, some games and a server. Windows of other rooms are stand-ins.
#pragma once

#include "app/LobbyEntry.h"
#include "lobby/main/FeatureWindows.h"
#include "lobby/main/VK_QvLobbyLayer.h"
#include "platform/OsApiBase.h"
#include "tests/kit/BaseTexts.h"
#include "tests/kit/ClearHooks.h"
#include "tests/kit/LobbyArt.h"
#include "tests/login/AccountTest.h"

class LobbyTest : public AccountTest {
protected:
    struct Phone : OsApiBase {
        int GetNetStatusID() override { return network; }
        std::string GetMacAddr() override { return "device-address"; }
        void OpenBrowser(const std::string& url) override { browser = url; }
        void OpenWebView(const std::string& url, WebEffectType, const std::string&,
                         const std::string&) override {
            page = url;
        }
        void GameShare(int kind, const std::string&, const std::string&, const std::string&,
                       const std::string& url, const std::string&, const std::string&, const std::string&,
                       int, const std::string&) override {
            shareKind = kind;
            shareUrl = url;
        }
        void CopyTextToSysClipBoard(const std::string& text) override { copied = text; }
        int network = 2, shareKind = 0;
        std::string browser, page, shareUrl, copied;
    };

    LobbyTest() {
        auto installed = std::make_unique<Phone>();
        phone = installed.get();
        OsApiBase::Install(std::move(installed));
        screen->RemovePlist("VK_lobby_ui.plist");  // it has only what dialogs need
        Step();
        WriteLobbyArt(shipped);
        screen->AddPlist("VK_lobby_ui.plist");
        WriteBaseTexts(shipped);
        WriteLobbyTexts(shipped);
        g_szBaseText.Load(shipped.Path() + "vorn_com_text_1.conf");
        VK_QvGameText::g_szGameText.Load(shipped.Path() + "vorngame_text_1.conf");

        VK_LogicLayer::m_LobbyInfo.szVersion = "2.0";
        UserInfoDef& user = VK_LogicLayer::m_UserInfo;
        user.szNickName = "Anna";
        user.szUserToken = "secret-token";
        Purse::TakeOver(Purse::kCoins, 1'234'567);
        Purse::TakeOver(Purse::kTickets, 120);
        user.fNowExp = 12.29f;
        user.iSpreaderID = 1;
        VK_LogicLayer::SetUserInfoFlagOneBit(10, true);
        std::vector<GameInfo> games;
        VK_LogicLayer::m_vcShowGamID = {80};
        for (const int id : {87, 12, 13, 81, 10, 11}) {
            games.push_back({.iGameID = id, .iOrderNum = id});
            VK_LogicLayer::m_vcShowGamID.push_back(id);
        }
        VK_LogicLayer::m_vcLobbyMainGameInfo = VK_LogicLayer::m_vcShowGameInfo = games;
        VK_QvLobbyLayer::ResetLobbyEventAuto(0);
        GameSceneBase::m_GlobalGameInfo = {};
    }
    ~LobbyTest() override {
        if (lobby) lobby->removeFromParent();
        for (const std::string& window : stoodIn)
            Windows::Add(window, [](const WindowRequest&) { return nullptr; });
        ClearHooks("lobby/main/hooks/");
        LobbyEntry::m_iShopBackFlag = LobbyEntry::m_iIfShowMoreGameLayer = 0;
        VK_LogicLayer::m_vcLobbyMainGameInfo.clear();
        VK_LogicLayer::m_vcShowGameInfo.clear();
        VK_LogicLayer::m_vcShowGamID.clear();
        VK_LogicLayer& logic = *VK_LogicLayer::shareLogicLayer();
        static_cast<PlayerRecords&>(logic) = {};
        logic.m_iSlotQuitEvent = logic.m_iEnterGameID = logic.m_iPlayedGameID = 0;
        logic.m_vcActConfInfo.clear();
        VK_QvLobbyLayer::m_iIFAutoGame = VK_QvLobbyLayer::m_iAutoGameType = 0;
        OsApiBase::Install(std::make_unique<OsApiBase>());
    }

    // As the scene does it after the login or a game.
    void Enter() {
        if (lobby) lobby->removeFromParent();
        lobby = VK_QvLobbyLayer::create();
        scene->addChild(lobby);
        Step(2);
    }

    // From now on these windows open, and `opened` tells how they were asked for.
    void StandInFor(std::initializer_list<const char*> windows) {
        for (const char* window : windows) {
            stoodIn.push_back(window);
            Windows::Add(window, [this, window](const WindowRequest& request) {
                opened.push_back({window, request.kind, request.id});
                Node* node = Node::create();
                m_standIns.emplace_back(node);
                return node;
            });
        }
    }
    // The player closes them. They tell nobody.
    void CloseWindows() {
        for (const WeakRef<Node>& window : std::exchange(m_standIns, {}))
            if (window) window->removeFromParent();
    }
    struct Opened {
        std::string window;
        int kind = 0, id = 0;
        bool operator==(const Opened&) const = default;
        friend void PrintTo(const Opened& it, std::ostream* out) {
            *out << it.window << " kind " << it.kind << " id " << it.id;
        }
    };

    Phone* phone;
    std::vector<std::string> stoodIn;
    std::vector<Opened> opened;
    RefPtr<VK_QvLobbyLayer> lobby;

private:
    std::vector<WeakRef<Node>> m_standIns;
};
