#include <gtest/gtest.h>

#include "framework/ConfigStore.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "platform/OsApiBase.h"
#include "tests/kit/GameTest.h"

namespace {

using ConfigurationTest = GameTest;

TEST_F(ConfigurationTest, DownloadedAddressesComeFirstButForThatOfTheFiles) {
    shipped.Write("agent.txt", "[agent_info]\nuse_section = beta\ngame_id = 12\n");
    shipped.Write("vorn_lobby_skin_type_0.png", "[beta]\nskin_0 = game.test\nskin_1 = 10.0.0.1\n");
    shipped.Write("server.conf",
                  "[beta]\nresource_url = http://files.test\nhttp_url = http://&*^kestrova&*^/web\n"
                  "http_url_bak = http://&*^kestrova&*^/web\nhao_ping_url = http://old.test\n");
    writable.Write(
        "server.conf",
        "[beta]\nresource_url = http://other.test\nhttp_url = abc\nhao_ping_url = http://new.test\n");
    ClearConfInfo();
    const auto logic = make<VK_LogicLayer>();
    const LobbyInfoDef& lobby = logic->m_LobbyInfo;
    EXPECT_EQ(lobby.iLobbyGameID, 12);
    EXPECT_EQ(lobby.szResourceURL, "http://files.test");
    EXPECT_EQ(lobby.szHttpURL, "http://game.test/web");
    EXPECT_EQ(lobby.szHttpURLBak, "http://10.0.0.1/web");
    EXPECT_EQ(lobby.szHaoPingURL, "http://new.test");
    logic->m_LobbyInfo = {};
}

// The system installs what comes: nobody may change it on its way.
TEST_F(ConfigurationTest, PackagesComeOverSecureWaysOnly) {
    struct Screen : ILogicLayerInterface {
        void CallBackUpdateInstallResult(int code, int) override { result = code; }
        int result = -1;
    } screen;
    const auto logic = make<VK_LogicLayer>();
    logic->m_pLogicLayerInterface = &screen;
    for (const char* url : {"http://files.test/new.apk", "https://files.test/..", "https://files.test/"}) {
        screen.result = -1;
        logic->m_CheckVersionUpdate.szUpdateUrl = url;
        logic->UpdateAndInstallGame(1);
        EXPECT_EQ(screen.result, 3) << url;
        EXPECT_EQ(logic->m_LobbyInfo.iInstallPackageFlag, 0);
    }
}

}  // namespace
