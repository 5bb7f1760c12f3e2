// A screen over which the windows around accounts open, with art, texts and a web server for them.
#pragma once

#include <map>
#include <string>

#include "app/GameSceneBase.h"
#include "common/LobbyTexts.h"
#include "framework/net/PZWebClient.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "platform/OsApiBase.h"
#include "tests/common/DialogTest.h"
#include "tests/kit/AccountArt.h"
#include "tests/kit/BaseTexts.h"
#include "tests/kit/WebServer.h"

struct OnlinePhone : OsApiBase {
    int GetNetStatusID() override { return kWireless; }
};

class AccountTest : public DialogTest {
protected:
    AccountTest() {
        OsApiBase::Install(std::make_unique<OnlinePhone>());
        VK_LogicLayer::shareLogicLayer();  // reads the configuration, which the lines below replace
        GameSceneBase::m_ptSceneMid = {640, 360};
        VK_LogicLayer::m_UserInfo = {};
        VK_LogicLayer::m_UserInfo.iUserID = 10'004'711;
        VK_LogicLayer::m_LobbyInfo.szHttpURL = server.Url();
        PZWebClient::shareWebClient()->AddUrlUseHex(server.Url());
        PZWebClient::shareWebClient()->setUrlUseSSL(server.Url(), true);
        WriteAccountArt(shipped);
        WriteButtonTexts(shipped);
        VK_QvGameBtnText::g_szGameBtnText.Load(shipped.Path() + "base_btn_text_1.conf");
    }
    ~AccountTest() override {
        OsApiBase::Install(std::make_unique<OsApiBase>());
        VK_LogicLayer::m_UserInfo = {};
        VK_LogicLayer::m_LobbyInfo = {};
        g_szBaseText.Clear();
        VK_QvGameText::g_szGameText.Clear();
    }

    // Entries that aren't named say their number.
    void WriteTexts(LanguageTable& table, const std::map<int, std::string>& named) const {
        std::string lines;
        for (int i = 1; i < 800; ++i) {
            const auto text = named.find(i);
            lines += (text == named.end() ? "Text " + std::to_string(i) : text->second) + "\n";
        }
        table.Load(shipped.Write("texts.txt", lines));
    }

    // What the message box says; empty without one.
    std::string Message() const { return Find("MsgBoxBg") ? TextOf("MsgBoxBg") : ""; }

    WebServer server;
};
