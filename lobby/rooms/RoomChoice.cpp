// Which rooms the list shows, and whether the player gets into one.
#include <algorithm>

#include "app/Dialogs.h"
#include "app/GameSceneBase.h"
#include "app/LobbyEntry.h"
#include "app/net/BBaseGameManage.h"
#include "app/net/GameConnection.h"
#include "common/BaseText.h"
#include "common/ComMethod.h"
#include "common/pieces/Buttons.h"
#include "lobby/logic/DailyKeys.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/main/UsageLog.h"
#include "lobby/main/VK_QvLobbyLayer.h"
#include "lobby/rooms/VK_QvGameRoomLayer.h"

namespace {

// Lines of the common texts.
enum RoomText {
    kRoomIsClosed = 12,
    kTooFewForThisRoom = 18,
    kTooManyForThisRoom = 19,
    kForVipsOnly = 120,
};

int CurrentGame() {
    const GameSceneBase* scene = GameSceneBase::m_pGameScene;
    return scene ? scene->m_UserLoginData.iEnterGameID : 0;
}

int RoomTypeOf(const RoomItemInfo& room) { return room.pRoomType->iRoomTypeID; }

bool TakesCoins(const RoomItemInfo& room, int64_t coins) {
    return room.pRoomType->llMinMoney <= coins && coins < room.pRoomType->llMaxMoney;
}

bool IsVipEnough(const RoomItemInfo& room) {
    enum { kFromVip1 = 10, kFromVip2 = 11 };
    const int kind = room.pRoomType->iRoomKind;
    return VK_LogicLayer::GetVip() >= (kind == kFromVip2 ? 2 : kind == kFromVip1 ? 1 : 0);
}

// The first room that takes the player's coins, or null. One that is for higher VIPs comes last.
const RoomItemInfo* FirstRoomForPlayer(const std::vector<RoomItemInfo>& rooms) {
    const RoomItemInfo* barred = nullptr;
    for (const RoomItemInfo& room : rooms) {
        if (!TakesCoins(room, User().iMoney)) continue;
        if (IsVipEnough(room)) return &room;
        if (!barred) barred = &room;
    }
    return barred;
}

// Whether one of them would take the player if he had more coins.
bool AsksForMoreCoins(const std::vector<RoomItemInfo>& rooms) {
    return std::ranges::any_of(
        rooms, [](const RoomItemInfo& room) { return User().iMoney < room.pRoomType->llMinMoney; });
}

void RememberGame(int game, int players) {
    UserDefault& store = *UserDefault::getInstance();
    store.setIntegerForKey("lastIntoGameID", game);
    store.setIntegerForKey("lastIntoPlayerNum", players);
    store.flush();
}

}  // namespace

void VK_QvGameRoomLayer::CallBackReorderRoomItem(std::vector<RoomItemInfo>& items, bool) {
    std::vector<RoomItemInfo> kinds;
    for (const RoomItemInfo& item : items)
        if (std::ranges::find(kinds, RoomTypeOf(item), RoomTypeOf) == kinds.end()) kinds.push_back(item);
    m_vcShowRoomItem = kinds.empty() ? kinds : PickUpRoomItem(kinds, kCards, User().iMoney);
}

void VK_QvGameRoomLayer::ShowFittingCards() {
    if (!m_pCards || !isRunning()) return;
    const std::vector<RoomItemInfo> shown = m_vcShowRoomItem;
    CallBackReorderRoomItem(m_vcRoomItem, false);
    if (std::ranges::equal(shown, m_vcShowRoomItem, {}, RoomTypeOf, RoomTypeOf)) return;
    m_pCards->removeFromParent();
    AddGameRoomNodeInfo();
}

std::vector<RoomItemInfo> VK_QvGameRoomLayer::PickUpRoomItem(std::vector<RoomItemInfo> rooms, int count,
                                                             int64_t coins) {
    while (std::ssize(rooms) < count) rooms.push_back(rooms.back());
    const int belowTop = static_cast<int>(rooms.size()) - count - 1;
    int last = belowTop + count;
    while (last > belowTop && !TakesCoins(rooms[last], coins)) --last;
    const auto first = rooms.begin() + std::max(last - count + 1, 0);
    return {first, first + count};
}

void VK_QvGameRoomLayer::OnBtnIntoGame(size_t card) {
    PlayClick();
    if (card < m_vcShowRoomItem.size()) CallBackIntoGame(RoomTypeOf(m_vcShowRoomItem[card]));
}

void VK_QvGameRoomLayer::OnBtnQuickStart(Ref* sender) {
    if (sender) PlayClick();
    std::vector<RoomItemInfo> rooms = m_vcShowRoomItem;
    if (!HasFlag(UserFlag::kIsNew)) std::ranges::reverse(rooms);
    const RoomItemInfo* room = FirstRoomForPlayer(rooms);
    if (!room && !AsksForMoreCoins(rooms)) return AutoChangeServer();
    if (ReturnToKeptRoom(room)) return;
    if (!room) return OfferCoins(kLineTooPoorToPlay);
    CallBackIntoGame(RoomTypeOf(*room));
    LogUse(kUseRoomList, kStartsAnyRoom, 0, RoomTypeOf(*room));
}

// The lobby may have said where the player wants to go.
void VK_QvGameRoomLayer::AutoIntoGame() {
    if (LobbyEntry::m_iIntoCenterServerID > 0 && LobbyEntry::m_iInfoServerID > 0)
        EnterLockServer(LobbyEntry::m_iIntoCenterServerID, LobbyEntry::m_iInfoServerID);
    else if (LobbyEntry::m_iIFAutoGame > 0)
        OnBtnQuickStart(nullptr);
    else if (UserDefault::getInstance()->getIntegerForKey("lastIntoGameID") != CurrentGame())
        RememberGame(CurrentGame(), 0);
}

// A hand of his may still run there, and his coins lie in it.
bool VK_QvGameRoomLayer::ReturnToKeptRoom(const RoomItemInfo* other) {
    const int server = BBaseGameManage::KeptRoom(CurrentGame());
    if (server == 0 || (other && IsVipEnough(*other))) return false;
    if (m_iTriedRoom == server) {
        m_iTriedRoom = 0;
        return false;
    }
    if (Platform().GetNetStatusID() != OsApiBase::kOffline) m_iTriedRoom = server;
    return EnterLockServer(server, 0);
}

void VK_QvGameRoomLayer::CallBackIntoGame(int roomTypeId) {
    enum { kTooFew = -1, kEntering = 0, kTooMany = 1 };
    const auto room = std::ranges::find(m_vcRoomItem, roomTypeId, RoomTypeOf);
    if (room == m_vcRoomItem.end()) return;
    if (!IsVipEnough(*room)) return OfferCoins(kForVipsOnly);
    if (GameSceneBase* scene = GameSceneBase::m_pGameScene)
        scene->m_UserLoginData.iEnterGameID = room->iGameID;
    const int64_t coins = User().iMoney;
    switch (onBtnEnterGame(*room, coins)) {
        case kEntering: return RememberEntry(*room->pRoomType);
        case kTooFew: return TellTooFewCoins(*room->pRoomType);
        case kTooMany:
            return GameSceneBase::ShowMsgBox(
                0, FormatText(g_szBaseText[kTooManyForThisRoom], ComMethod::GetMonyString(coins)),
                kMsgTellCross, this, [this](Ref*) { AutoChangeServer(); });
        default: return Say(this, g_szBaseText[kRoomIsClosed]);
    }
}

void VK_QvGameRoomLayer::RememberEntry(const HttpRoomTypeInfo& room) {
    const int seats = room.iValue3;
    UserDefault::getInstance()->setIntegerForKey("if_into_game", 1);
    UserDefault::getInstance()->setIntegerForKey(ForUser(KeyOf(DailyKey::kHasPlayed)), 1);
    RememberGame(room.iGameID, seats);
    Logic().SetSpecialDataEvent(VK_LogicLayer::kEventGame, {}, {}, room.iGameID);
    ResetPlayCounters();
    Logic().m_iEnterGameID = room.iGameID;
}

void VK_QvGameRoomLayer::TellTooFewCoins(const HttpRoomTypeInfo& room) {
    const int64_t coins = User().iMoney;
    const std::string roomType = std::to_string(room.iRoomTypeID);
    if (VK_QvLobbyLayer::FindCanPlayServerInfo(room.iGameID, coins).iGameID <= 0) {
        if (ReturnToKeptRoom()) return;
        OfferCoins(kLineTooPoorToPlay);
        return LogUse(kUseCoinsOutOfRange, kTooFewForGame, room.iGameID, static_cast<int>(coins),
                      static_cast<int>(room.llMinMoney), roomType);
    }
    GameSceneBase::ShowMsgBox(
        0, g_szBaseText[kTooFewForThisRoom], kMsgOfferAskCross, this, [this](Ref*) { OnBtnAutoGetMoney(); },
        [this](Ref*) { AutoChangeServer(); });
    LogUse(kUseCoinsOutOfRange, kTooFewForRoom, room.iGameID, 1, static_cast<int>(coins), {}, roomType);
}

void VK_QvGameRoomLayer::OfferCoins(int baseText) {
    GameSceneBase::ShowMsgBox(0, g_szBaseText[baseText], kMsgTellCross, this,
                              [this](Ref*) { OnBtnAutoGetMoney(); });
}

// Into any open room that takes the player's coins.
void VK_QvGameRoomLayer::AutoChangeServer() {
    const int drawn = VK_QvLobbyLayer::FindCanPlayServerInfo(CurrentGame(), User().iMoney).iRoomTypeID;
    std::vector<RoomItemInfo> rooms = m_vcRoomItem;
    std::erase_if(rooms,
                  [](const RoomItemInfo& room) { return !GameLogicLayer::CheckRoomTime(*room.pServer); });
    std::ranges::stable_partition(rooms,
                                  [drawn](const RoomItemInfo& room) { return RoomTypeOf(room) == drawn; });
    const RoomItemInfo* room = FirstRoomForPlayer(rooms);
    if (!room) m_iTriedRoom = 0;  // he has too many coins to be offered some
    if (ReturnToKeptRoom(room)) return;
    if (!room) return Say(this, g_szBaseText[kRoomIsClosed]);
    CallBackIntoGame(RoomTypeOf(*room));
}

void VK_QvGameRoomLayer::ShowAuthenErrorMsg(int code) {
    constexpr size_t kBlock = 12;
    RoomListLayer::ShowAuthenErrorMsg(code);
    if (code != kGameNoConnection) return;
    const GlobalInfoDef& info = GlobalInfoDef::Get();
    const std::string_view address =
        info.m_strProxyServer.empty() ? info.m_szServerIP : info.m_strProxyServer;
    LogUse(kUseRoomWithoutAnswer, 0, 0, 0, 0, address.substr(0, kBlock),
           address.substr(std::min(kBlock, address.size())));
}
