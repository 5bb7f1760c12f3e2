#include "tests/games/betting/BettingHouse.h"

#include "app/net/GameConnection.h"
#include "games/betting/BettingParts.h"
#include "tests/app/net/GameRooms.h"
#include "tests/games/table/TableArt.h"
#include "tests/kit/SlotArt.h"

using namespace ns_bgame_qv_game;

namespace {

constexpr const char* kBettingOutline = R"(
sheet VK_lobby_room.plist
  VK_lb_room_%d_bg.png 43..47 212x216 "" #25314d
  VK_lb_room_%d.png 43..47 180x120 "Betting game" #a03d4d
  VZ_lb_room_43_zi.png 190x36 "Rocket" #25314d
  VZ_lb_room_47_zi.png 190x36 "Missile" #25314d
)";

}  // namespace

BettingHouse::BettingHouse(Stage& player, Visit& visit, int game) : m_player(player), m_game(game) {
    constexpr int kRooms = 8;
    const std::string rooms = RoomsPayload({RoomType(game, 1, "10000", "900000000", "1000")},
                                           {GameServer(game, 7, 1, room.Port())});
    visit.server.On(kRooms, [rooms](Bytes) { return rooms; });
    WriteTableArt(player.shipped);
    WriteSlotQuestionArt(player.shipped);
    player.Ship(kBettingOutline);
}

bool BettingHouse::Enter() {
    m_player.Tap(FormatText("pBtnGame%d", m_game));
    return Welcome();
}

bool BettingHouse::Welcome() {
    if (!HearBytes(kGameAuthenReq, 10)) return false;
    m_player.Step(3);
    Tell(gameInfo);
    Tell(me);
    TellTable();
    return true;
}

bool BettingHouse::Leave() {
    m_player.Tap("btnMenu");
    m_player.Tap("btnToLobby");
    m_player.StepSeconds(0.5f);
    if (m_player.Find("btnConfirm")) m_player.Tap("btnConfirm");
    return IsInLobby();
}

bool BettingHouse::IsInLobby() {
    const bool isBack = m_player.RunUntil([this] { return m_player.Find("pBtnSet"); }, 2);
    if (isBack) m_player.StepSeconds(2);
    return isBack;
}

void BettingHouse::TellBytes(const std::string& message, RoomServer::Connection connection) {
    room.Send(GameMessageType(AsBytes(message)), message.substr(sizeof(GameMsgHead)), connection);
    m_player.Step(2);
}

std::optional<std::string> BettingHouse::HearBytes(int type, float seconds) {
    size_t& heard = m_heard[type];
    if (!m_player.RunUntil([&] { return room.Messages(type).size() > heard; }, seconds)) return std::nullopt;
    return room.Messages(type)[heard++];
}

void BettingHouse::SendBroken(std::vector<std::string> messages) {
    const std::string shared[] = {Packed(gameInfo),
                                  Packed(BLevel{}),
                                  Packed(BBetLimits{}),
                                  Packed(BRefreshUserRes{}),
                                  Packed(BAgainLogin{.iOffset = 16}, int32_t{3}),
                                  Packed(BChat{}),
                                  Packed(me),
                                  RoomMessage(kGameCoinRankRes, std::string(60, '\1'))};
    messages.insert(messages.begin(), std::begin(shared), std::end(shared));
    for (const std::string& message : messages) {
        const auto line = GameMessageType(AsBytes(message)) == kBChat ? RoomServer::kAll : RoomServer::kMain;
        for (size_t length = sizeof(GameMsgHead); length < message.size(); length += 1 + length / 4)
            TellBytes(message.substr(0, length), line);
        // First all bytes alike, then fewer and fewer, so that the rest still leads somewhere.
        for (int round = 0; round < 20; ++round) {
            constexpr char kWild[] = {'\x7f', '\x80', '\xff', 0, 1, 2, 7, 30};
            std::string wild = message;
            for (size_t at = sizeof(GameMsgHead); at < wild.size(); ++at)
                if (round < 4 || Random::between(0, round / 2) == 0)
                    wild[at] = kWild[round < 4 ? round : Random::between(0, 7)];
            TellBytes(wild, line);
        }
    }
}

BettingHouse::Player BettingHouse::Guest(int userId) {
    return {.iUserID = userId, .szNickName = userId == kBudi ? "Budi" : "Citra", .iInfo5 = userId % 6};
}
