// A screen over which the windows around accounts open, with art, texts and a web server for them.
#pragma once

#include <map>
#include <string>

#include "app/GameSceneBase.h"
#include "common/LobbyTexts.h"
#include "framework/net/PZWebClient.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "tests/common/DialogTest.h"
#include "tests/kit/WebServer.h"

class AccountTest : public DialogTest {
protected:
    AccountTest() {
        GameSceneBase::m_ptSceneMid = {640, 360};
        VK_LogicLayer::m_UserInfo = {};
        VK_LogicLayer::m_UserInfo.iUserID = 10'004'711;
        VK_LogicLayer::m_LobbyInfo.szHttpURL = server.Url();
        PZWebClient::shareWebClient()->AddUrlUseHex(server.Url());
        PZWebClient::shareWebClient()->setUrlUseSSL(server.Url(), true);
        Ship(R"(
sheet VK_lobby_kuang_commmon.plist
  frame.png 660x430
sheet VK_lobby_send_money.plist
  VK_zs_search_bg.png 52x52
  VK_zs_icon.png 40x40
sheet VK_lobby_safe_word.plist
  VK_id_bg.png 44x44
  VK_sjbd_title.png 220x40
  VK_sjxg_title.png 220x40
  VK_mmsz_title.png 220x40
  VK_ID_title.png 220x40
sheet VK_lobby_rule_and_bull.plist
  VK_btn_close.png 46x46
  VK_tc_bg.png 70x70
  VK_gg_line.png 110x4
picture lobby/frame.png 660x430
picture lobby/close.png 46x46
scene csd/Lobby_Kuang_Small.csb 0x0
  Image_Frame image 660x430 at 0,0 picture lobby/frame.png
  Node_Tittle node at 0,180
  Button_Close button 46x46 at 300,185 picture lobby/close.png
)");
    }
    ~AccountTest() override {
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

    // Taps the field that shows this, mostly its hint, and types.
    void Type(std::string_view shown, const std::string& text) {
        Tap(shown);
        ASSERT_TRUE(ui::Keyboard::current()) << shown;
        ui::Keyboard::current()->typeText(text);
        if (ui::Keyboard::current()) ui::Keyboard::current()->closeKeyboard();
        Step();
    }
    // What the message box says; empty without one.
    std::string Message() const { return Find("MsgBoxBg") ? TextOf("MsgBoxBg") : ""; }

    WebServer server;
};
