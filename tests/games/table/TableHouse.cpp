#include "tests/games/table/TableHouse.h"

#include "app/GameSceneBase.h"
#include "app/net/GameViewBase.h"
#include "tests/games/table/TableArt.h"
#include "tests/lobby/rooms/RoomVisit.h"

namespace {

GameViewBase* RunningView() {
    auto* view = dynamic_cast<GameViewBase*>(GameSceneBase::m_pGameView.get());
    return view && view->isRunning() ? view : nullptr;
}

bool IsQueueFree() { return GameViewBase::m_iLockMainMsgCount == 0 && GameViewBase::m_iLockMainMsgTime == 0; }

}  // namespace

TableHouse::TableHouse(Stage& player, Visit& visit, const std::vector<int>& games,
                       const TableHouse* neighbour)
    : m_player(player) {
    if (neighbour) m_servers = neighbour->m_servers;
    for (const int game : games) m_servers.push_back(GameServer(game, game, game, room.Port()));
    std::vector<HttpRoomTypeRecord> types;
    for (const HttpServerInfo& server : m_servers)
        types.push_back(RoomType(server.iGameID, server.iRoomTypeID, "10000", "900000000", "1000"));
    OfferRooms(player, visit, types, m_servers);
    if (!neighbour) WriteTableArt(player.shipped);
    m_watcher = {.head = {.usType = kTablePlayerInfo},
                 .iUserID = Visit::kGuestId,
                 .szNickName = "Ann",
                 .llMoney = kCoins,
                 .llSecondMoney = 120};
}

bool TableHouse::Enter(int game) {
    if (!OpenRoomList(m_player, game)) return false;
    room.On(kGameAuthenReq, [game, user = Me().iUserID](Bytes) {
        return RoomMessage(kGameAuthenRes, GameAuthenRes{.iUserID = user, .iServerID = game});
    });
    TapRoomCard(m_player, 0);
    return m_player.RunUntil(RunningView) && HearBytes(kGameAuthenReq) && Settle();
}

void TableHouse::TapMenu(MenuRow row) {
    m_player.Tap("pBtnGameMenu");
    m_player.StepSeconds(0.5f);
    m_player.TapAt({1124, 546 - 73 * static_cast<float>(row)});
    m_player.StepSeconds(0.5f);
}

bool TableHouse::Leave() {
    if (RunningView()) TapMenu(kLeave);
    if (!m_player.RunUntil([this] { return m_player.Find("BtnQuit"); })) return false;
    m_player.StepSeconds(1);
    m_player.Tap("BtnQuit");
    m_watcher = Me();
    m_watcher.cServerSeat = ownSeat = -1;
    m_watcher.cReady = 0;
    guests.clear();
    const bool isBack = m_player.RunUntil([this] { return m_player.Find("pBtnSet"); });
    m_player.StepSeconds(2);
    return isBack;
}

bool TableHouse::TellBytes(const std::string& message) {
    room.Send(GameMessageType(AsBytes(message)), message.substr(sizeof(GameMsgHead)));
    return Settle();
}

bool TableHouse::Settle() {
    constexpr int kQuietFrames = 4;
    int quiet = 0;
    return m_player.RunUntil([&] { return (quiet = IsQueueFree() ? quiet + 1 : 0) > kQuietFrames; }, 40);
}

std::optional<std::string> TableHouse::HearBytes(int type, float seconds) {
    size_t& heard = m_heard[type];
    if (!m_player.RunUntil([&] { return room.Messages(type).size() > heard; }, seconds)) return std::nullopt;
    return room.Messages(type)[heard++];
}

void TableHouse::Seat(int seat, const std::string& name, int64_t coins) {
    guests[seat] = {.head = {.usType = kTablePlayerInfo},
                    .iUserID = 100 + seat,
                    .szNickName = name.c_str(),
                    .llMoney = coins,
                    .iWon = 3,
                    .iPlayed = 7,
                    .cServerSeat = static_cast<int8_t>(seat)};
}

void TableHouse::SeatPlayer(int seat) {
    m_watcher.cServerSeat = static_cast<int8_t>(seat);
    guests[ownSeat = seat] = m_watcher;
}

void TableHouse::Announce() {
    Tell(Me());
    for (const auto& [seat, guest] : guests) {
        if (seat != ownSeat) Tell(guest);
    }
}

void TableHouse::Unseat(int seat, int reason) {
    Tell(TableLeaveNotice{.iReason = reason, .iUserID = guests.at(seat).iUserID});
    if (seat == ownSeat) {
        m_watcher = Me();
        m_watcher.cServerSeat = ownSeat = -1;
        m_watcher.cReady = 0;
    }
    guests.erase(seat);
}

void TableHouse::MakeAllReady() {
    for (auto& [seat, guest] : guests) {
        guest.cReady = 1;
        Tell(TableReadyNotice{.cSeat = guest.cServerSeat});
    }
}

bool TableHouse::Restore(const std::string& gamePart) {
    if (!HearBytes(kGameAuthenReq, 10) || !Settle()) return false;
    std::string info = gameInfo;
    info[offsetof(TableGameInfo, cNoSit)] = 1;
    TellBytes(info);
    Announce();
    const uint8_t state = Me().cReady ? ns_agame_qv_game::kTableInHand : ns_agame_qv_game::kTableSeatedAgain;
    const TableAgainLogin again{.iOffset = sizeof(TableAgainLogin), .iTableNumber = 1, .cTableState = state};
    return TellBytes(Packed(again, gamePart));
}

bool TableHouse::SendBroken(const std::vector<std::string>& messages, const std::function<void()>& between) {
    const auto hand = [&](const std::string& message) {
        GameViewBase* view = RunningView();
        if (!view) return false;
        view->SingleServerCallbackTCPReadData(AsBytes(message));
        m_player.Step(2);
        // Long steps: there are many animations to wait for.
        for (int step = 0; step < 200 && GameViewBase::m_iLockMainMsgCount != 0; ++step) {
            Director::getInstance()->step(0.25f);
            if (between) between();
        }
        GameViewBase::m_iLockMainMsgTime = 0;
        return IsQueueFree();
    };
    for (const std::string& message : messages) {
        const size_t body = GameMessageType(AsBytes(message)) == kTableAgainLogin ? sizeof(TableAgainLogin)
                                                                                  : sizeof(GameMsgHead);
        for (size_t length = sizeof(GameMsgHead); length < message.size(); length += 1 + length / 16) {
            if (!hand(message.substr(0, length))) return false;
        }
        for (int round = 0; round < 24; ++round) {
            constexpr char kWild[] = {'\x7f', '\x80', '\xff', 0, 1, 2, 7, 30};
            std::string wild = message;
            for (size_t at = body; at < wild.size(); ++at) {
                if (round < 4 || Random::between(0, 2) == 0)
                    wild[at] = kWild[round < 4 ? round : Random::between(0, 7)];
            }
            if (round % 6 == 5) MakeAllReady();
            if (!hand(wild)) return false;
        }
    }
    return true;
}
