#include "tests/visit/Visit.h"

#include "app/Rooms.h"
#include "app/hooks/LobbyHooks.h"
#include "app/net/GameLogicLayer.h"
#include "framework/Ciphers.h"
#include "lobby/main/VK_QvLobbyLayer.h"
#include "login/VK_QvLoginLogicLayer.h"
#include "platform/OsApiBase.h"
#include "tests/kit/AccountArt.h"
#include "tests/kit/BaseTexts.h"
#include "tests/kit/DialogArt.h"
#include "tests/kit/LobbyArt.h"
#include "tests/kit/LoginArt.h"
#include "tests/kit/Packed.h"
#include "tests/kit/ProfileArt.h"

namespace {

constexpr int kActivated = 1, kVersion = 2, kConfiguration = 3, kRooms = 8, kAccount = 115, kGuest = 145,
              kUser = 146;

void AnswerMessages(WebServer& server) {
    server.On(kActivated, [](Bytes) { return ""; });
    server.On(kConfiguration, [](Bytes) {
        constexpr size_t kFasterSlots = 3948 - 8;  // behind the head of a reply
        return std::string(6000, '\0').replace(kFasterSlots, 4, Packed(int32_t{1}));
    });
    server.On(kVersion, [](Bytes) {
        return Packed(FixedText<12>("1.0"), FixedText<12>("1.0"), int32_t{0}, int32_t{1}, int32_t{1}) +
               std::string(2, '\0');
    });
    server.On(kGuest, [](Bytes) {
        return Packed(int32_t{Visit::kGuestId}, FixedText<32>("token"), FixedText<64>("guest-code"));
    });
    server.On(kAccount, [](Bytes message) {
        const bool isRight = AsText(message).find(MakeMD5(Visit::kPassword)) != std::string::npos;
        if (!isRight) return WebReply::Refusal(9, "This password is wrong.");
        return WebReply(Packed(int32_t{Visit::kAccountId}, FixedText<32>("token"), int32_t{0}));
    });
    server.On(kRooms,
              [](Bytes) { return Packed(int32_t{1}, int32_t{1}, HttpRoomTypeRecord{}, HttpServerInfo{}); });
}

void ShipFiles(const TempFolder& shipped, const WebServer& server, const std::string& games) {
    for (const auto write : {WriteDialogArt, WriteAccountArt, WriteLoginArt, WriteLobbyArt, WriteProfileArt,
                             WriteBaseTexts, WriteLobbyTexts, WriteButtonTexts, WriteActivityTexts})
        write(shipped);
    shipped.Write("server.conf", "[release]\nhttp_url = " + server.Url() + "\n");
    shipped.Write("pt_base_ip5.conf",
                  "[game position info]\ng_iWindowWidth = 1280\ng_iWindowHeight = 720\n"
                  "g_fContentScaleFactor = 1\n");
    shipped.Write("game_info_2.conf", "[lobby_info]\nlobby_main_show_gameid_0 = " + games + "\n");
}

}  // namespace

Visit::Visit(Stage& player, const std::string& games) : m_player(player) {
    AnswerMessages(server);
    ShipFiles(player.shipped, server, games);
    SetPlayer("Ann", 1'234'567);
    RegisterRooms();
}

Visit::~Visit() {
    LobbyHooks::loggedOut();  // or the next visit in this process goes on where this one has ended
    Director::getInstance()->runWithScene(m_player.scene);
    m_player.Step();
}

std::string Visit::SetPlayer(const std::string& name, int64_t coins) {
    m_name = name;
    std::string player(2016, '\0');
    const auto put = [&player](size_t at, const std::string& value) {
        player.replace(at - 8, value.size(), value);
    };
    constexpr int kNoSocialBonus = 1, kTopRowBit = 1 << 10;
    put(8, name);
    put(276, std::to_string(coins));
    put(296, "12.4");
    put(344, Packed(kTopRowBit));
    put(368, Packed(kNoSocialBonus));
    put(392, "120");
    server.On(kUser, [player](Bytes) { return player; });
    return player;
}

bool Visit::Start() {
    OsApiBase::shareOsApi()->m_strUserData = "1";
    application.applicationDidFinishLaunching();
    const bool isThere = m_player.RunUntil([&] { return m_player.Find("pBtnGuestLogin") != nullptr; });
    m_player.StepSeconds(1);
    return isThere;
}

bool Visit::LogInAsGuest() {
    constexpr float kHintSeconds = 6;
    m_player.Tap("pBtnGuestLogin");
    const bool isThere =
        m_player.RunUntil([&] { return m_player.Find(m_name) && m_player.Find("pBtnSet"); }, 30);
    m_player.StepSeconds(kHintSeconds);
    return isThere;
}
