#include "tests/slots/windows/WindowVisit.h"

#include <stdexcept>

#include "app/net/GameLogicLayer.h"
#include "framework/net/WebMessageHead.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/models/VKJcwbModel.h"
#include "lobby/logic/models/VK_QvCoinRankModel.h"
#include "lobby/main/VK_QvLobbyLayer.h"
#include "slots/framework/view/Slot_BaseGameView.h"
#include "tests/kit/SlotLobbyArt.h"
#include "tests/lobby/rankings/card/CardArt.h"
#include "tests/slots/effects/EffectArt.h"
#include "tests/slots/windows/WindowArt.h"

namespace SLOTCOMMON_NS {

namespace {

struct SharingPhone : OsApiBase {
    explicit SharingPhone(std::vector<std::string>& files) : files(files) {}
    int GetNetStatusID() override { return kWireless; }
    void GameShare(int, const std::string& file, const std::string&, const std::string&, const std::string&,
                   const std::string&, const std::string&, const std::string&, int,
                   const std::string&) override {
        files.push_back(file);
    }
    std::vector<std::string>& files;
};

int Now() { return VK_LogicLayer::GetServerTime(); }

}  // namespace

WindowVisit::WindowVisit(Stage& player, int game, bool hasArt)
    : stage(player), visit(player, FormatText("10,%d", game)), house(player, game) {
    OsApiBase::Install(std::make_unique<SharingPhone>(sharedFiles));
    Slot_HistoryBigWin::CleanHistoryInfo();
    WriteSlotLobbyArt(stage.shipped);
    WriteCardArt(stage.shipped);
    if (hasArt) WriteSlotWindowArt(stage.shipped);
    if (hasArt) WriteEffectArt(stage.shipped);
    constexpr int kUser = 146, kCountryType = 2004 - 8;  // the guide is for the players of country 1
    const std::string user = visit.SetPlayer("Ann", house.money).replace(kCountryType, 4, Packed(int32_t{1}));
    visit.server.On(kUser, [user](Bytes) { return user; });
    UserDefault::getInstance()->setIntegerForKey("xk_slot_speed_guide", 1);
    Need(visit.Start() && visit.LogInAsGuest(), "the player comes into the lobby");
    constexpr int kSendsCoins = 6;  // only such players have the slot lobby's buttons
    VK_LogicLayer::SetUserInfoFlagOneBit(kSendsCoins, true);
    // The house has made the lobby's logic before the application could hear of that.
    GameLogicLayer::shareGameLogicLayer()->SetLogHttpUrl(visit.server.Url());
}

WindowVisit::~WindowVisit() {
    if (Node* game = Slot_IntoGameLayer::sharedIntoGameLayer()) game->removeFromParent();
    OsApiBase::Install(std::make_unique<OsApiBase>());
}

void WindowVisit::Need(bool holds, const char* what) {
    if (!holds) throw std::runtime_error(FormatText("Not so that %s.", what));
}

void WindowVisit::Enter(const std::vector<std::string>& notices) {
    house.Announce();
    if (Node* button = stage.Find(FormatText("pBtnGame%d", house.gameId)))
        stage.Tap(button);
    else
        VK_QvLobbyLayer::sharedLobbyLayer()->IntoSlotGame(house.gameId);
    house.notices = notices;
    Need(house.Open(), "the game loads");
}

void WindowVisit::Leave() {
    Slot_BaseGameView::shareGameView()->CallBackLeaveGame(0);
    Need(stage.RunUntil(SlotHouse::HasLeft), "he leaves the game");
    stage.StepSeconds(1);
}

void WindowVisit::EnterReplay(const std::string& results) {
    WriteTestReplay(stage.writable, results);
    static_cast<SlotReplay&>(::Logic()) = {.m_bInReplayGame = true,
                                           .m_iReplayGameID = house.gameId,
                                           .m_iReplayOwnerID = 101,
                                           .m_szReplayNickName = "Budi",
                                           .m_szReplayId = "abcdefghijklm"};
    Enter();
}

void WindowVisit::OpenSlotLobby() {
    house.Announce();
    VK_LogicLayer::m_vcSlotGameInfo = {{.iGameID = house.gameId}};
    VK_QvLobbyLayer::sharedLobbyLayer()->CallBackIntoGame({.iEntryKind = -2});
    Need(stage.RunUntil([&] { return stage.Find("BtnHistory") != nullptr; }), "the slot lobby opens");
    stage.StepSeconds(1);
}

void WindowVisit::WinBig(int64_t coins) {
    house.Plan({TestResult({5, 5, 5, 5, 5}, coins)});
    house.TapSpin();
    Need(house.Settle(40), "the big win is shown");
}

// --- the room

std::string WindowVisit::Offer(const std::vector<int>& multiples, int seconds) {
    SlotBuyFreeGameInfo offer{.iKind = seconds > 0 ? 1 : 2,
                              .llMaxBet = 1,
                              .iEndTime = Now() + seconds,
                              .iPriceMultiple = 20,
                              .iOfferNum = static_cast<int>(multiples.size())};
    for (int index = 0; const int multiple : multiples) offer.iOfferMultiple[index++] = multiple;
    return RoomMessage(kSlotBuyFreeGameInfo, offer).substr(0, multiples.empty() ? 168 : 216);
}

std::string WindowVisit::BetRules() {
    SlotGameExtraInfo rules{};
    for (int bet = 0; bet < kSlotBetNum; ++bet) {
        rules.iNeedLevel[bet] = bet <= 3 ? 1 : bet <= 7 ? 20 : 40;
        rules.iNeedVip[bet] = bet <= 3 ? 1 : bet <= 7 ? 2 : 4;
    }
    return RoomMessage(kSlotGameExtraInfo, rules);
}

std::string WindowVisit::TurboBet(int seconds, bool isNew) {
    return RoomMessage(kSlotTurboBet,
                       Packed(int32_t{0}, Now() + seconds, seconds, int32_t{7}, int32_t{isNew}));
}

std::string WindowVisit::Drop(int propId, int count) {
    return RoomMessage(kSlotDropPropUpdate, SlotDropPropMsg{.iCount = 1, .prop = {{propId, count, count}}});
}

std::string WindowVisit::DigProgress(int propId, int percent) {
    return RoomMessage(kSlotDropPropInfo, Packed(int32_t{0}, int32_t{1}, int32_t{0}, propId,
                                                 std::string(36, '\0'), percent, std::string(340, '\0')));
}

void WindowVisit::Announce(const std::string& name, int game, int64_t coins) {
    CommBullMsg win{.iGameID = game, .cRewardType = 1, .cKind = 3, .iUserID = 101, .llMoney = coins};
    win.szNickName.Set(name);
    house.room.Send(kGameBulletin, win, RoomServer::kAll);
}

// --- the lobby

void WindowVisit::OpenActivities(bool withRace) {
    const int end = Now() + 3600;
    for (const int activity : {36, 40}) {
        ActConfInfo& open =
            ::Logic().m_vcActConfInfo.emplace_back(ActConfInfo{.iActID = activity, .iOpenFlag = 1});
        open.szEndTime.Set(std::to_string(end));
    }
    VKJcwbModel::getInstance()->m_iEndTime = end;
    VK_LogicLayer::SetUserInfoFlagOneBit(13, true);
    VK_QvCoinRankModel& race = *VK_QvCoinRankModel::getInstance();
    race.m_iActOpen = withRace;
    race.m_iActEndTime = end;
    race.m_iLevel = 1;
}

std::string WindowVisit::Ranking(int tab, int players) {
    std::string reply =
        Packed(GetSlotRankingRes{.iRankNo = 12, .szMoney = "4200", .iPage = tab, .iCount = players});
    for (int rank = 1; rank <= players; ++rank) {
        SlotRankingInfo row;
        row.iUserId = 100 + rank;
        row.szNickName.Set(FormatText("Player%d Smith", rank));
        row.iRankNo = rank;
        row.szMoney.Set(std::to_string(tab * 900'000 / rank));
        row.szMoney2.Set(std::to_string(rank * 1'111));
        if (rank % 2 == 1) row.szSignature = "One more spin, and then I really go to bed for today.";
        reply += Packed(row);
    }
    return reply;
}

std::vector<std::string> WindowVisit::Reports(int state) {
    constexpr int kGameState = 144;
    stage.Step(2);
    std::vector<std::string> reports;
    for (const std::string& message : visit.server.Messages(kGameState)) {
        ByteReader reader(AsBytes(message).subspan(sizeof(TXWebMsgHead)));
        const auto [subState, itsState, game] = reader.Read<std::array<int, 3>>();
        const auto [first, second] = reader.Read<std::array<int64_t, 2>>();
        const std::string text = reader.ReadText(12);
        if (itsState == state && game == house.gameId)
            reports.push_back(ComMethod::Trim(
                FormatText("%d %d %d %s %s", subState, first, second, text, reader.ReadText(12))));
    }
    return reports;
}

}  // namespace SLOTCOMMON_NS
