// The way into each kind of game, and back.
#include <algorithm>

#include "app/Dialogs.h"
#include "app/GameSceneBase.h"
#include "app/hooks/ChatHooks.h"
#include "app/net/BBaseGameManage.h"
#include "app/net/GameLogicLayer.h"
#include "common/animation/SpineCache.h"
#include "common/award/PrizeToCome.h"
#include "common/messages/RunBlocking.h"
#include "framework/FormatText.h"
#include "framework/RunLater.h"
#include "lobby/logic/DailyKeys.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/records/GameNumbers.h"
#include "lobby/main/FeatureWindows.h"
#include "lobby/main/KeptGames.h"
#include "lobby/main/LobbyTimers.h"
#include "lobby/main/UsageLog.h"
#include "lobby/main/VK_QvBtnGameInfo.h"
#include "lobby/main/VK_QvLobbyLayer.h"
#include "lobby/main/hooks/PopActHooks.h"
#include "lobby/main/hooks/PopupQueueHooks.h"
#include "lobby/main/hooks/ResourceHooks.h"
#include "lobby/main/hooks/SlotLobbyHooks.h"
#include "platform/OsApiBase.h"

namespace {

UserDefault& Settings() { return *UserDefault::getInstance(); }

bool IsOpen(int gameId) {
    enum { kNoRooms = 1, kRoomsClosed = 2 };
    const auto& games = VK_LogicLayer::m_vcShowGameInfo;
    const auto game = std::ranges::find(games, gameId, &GameInfo::iGameID);
    int64_t needed = 0;
    const int rooms =
        GameLogicLayer::shareGameLogicLayer()->CheckIntoGameServer(gameId, User().iMoney, needed);
    return game != games.end() && VK_QvBtnGameInfo::WhyClosed(*game).empty() && rooms != kNoRooms &&
           rooms != kRoomsClosed;
}

// The player gets the version where something of his waits, or that he has played last, unless it's closed or
// he goes somewhere on purpose.
int ChooseZezo(int game, bool isSeated) {
    const bool isZezo = game == kSlotZezo || game == kSlotZaza2;
    const bool isOnPurpose = Logic().m_iSlotQuitEvent != 0 || Logic().m_bInReplayGame ||
                             Logic().CheckUsePropCardFlag() || isSeated;
    if (!isZezo || isOnPurpose) return game;
    if (const int kept = KeptVersion(game)) return kept;
    const int last = Settings().getIntegerForKey("ZEZO_TYPE");
    if (last == 0) Settings().setIntegerForKey("ZEZO_TYPE", kSlotZezo);
    return IsOpen(last) ? last : game;
}

struct ScriptGameView {
    int game;
    const char *module, *view;
};
constexpr ScriptGameView kScriptGames[] = {{kPlinkoGame, "lua_c_plinko_game", "PlinkoGameView"},
                                           {kCasesGame, "lua_c_cases_game", "CasesGameView"},
                                           {kDiceGame, "lua_c_dice_game", "DiceGameView"}};

enum DownloadStep { kDownloadsFishGame = 3, kDeclines = 4 };
void LogDownload(DownloadStep step, int game) {
    LogUse(kUseDownload, step, game, VK_LogicLayer::m_LobbyInfo.iVersion);
}

}  // namespace

int KeptVersion(int gameId) {
    const auto isKept = [](int game) { return BBaseGameManage::KeptRoom(game) != 0; };
    if (gameId != kSlotZezo && gameId != kSlotZaza2) return isKept(gameId) ? gameId : 0;
    for (const int version : {gameId, int{gameId == kSlotZezo ? kSlotZaza2 : kSlotZezo}})
        if (isKept(version) && IsOpen(version)) return version;
    return 0;
}

void VK_QvLobbyLayer::RememberGame(int gameId) {
    Settings().setIntegerForKey("lastIntoGameID", gameId);
    Settings().setIntegerForKey(ForUser(KeyOf(DailyKey::kHasPlayed)), 1);
    Settings().flush();
    Logic().m_iEnterGameID = Logic().m_iPlayedGameID = gameId;
    SetQuickStartBtnImg();
}

void VK_QvLobbyLayer::IntoSlotGame(int gameId) {
    if (!Logic().IfIntoGameRoom()) return;
    const int game = ChooseZezo(gameId, IsSeated() || m_iIntoCenterServerID > 0);
    const bool comesFromGame = std::exchange(Logic().m_iSlotQuitEvent, 0) >= 1;
    if (const CoinCheck check = CheckCoins(game); !check.text.empty()) {
        if (!SlotLobbyHooks::tell(check.text)) TellCoins(check, true);
        return;
    }
    m_bOnTheWay = true;
    // The last game may still be clearing up.
    if (comesFromGame) ShowWaiting(&ScreenInFront());
    RunLater(this, comesFromGame ? 1 : 0, [this, game] { OpenSlot(game); });
}

void VK_QvLobbyLayer::OpenSlot(int gameId) {
    GameSceneBase::CloseMsgBox();
    Node* slot = Windows::Open(windows::kSlotGame, {.id = gameId, .host = this});
    if (!slot) {
        Logic().m_bInReplayGame = false;
        return ForgetEntry();
    }
    getScene()->addChild(slot, 0, kSlotEntry);
    const int last = Settings().getIntegerForKey("lastIntoGameID");
    if (last != gameId && VK_LogicLayer::IfSlotGameGameID(last))
        Settings().setIntegerForKey("beforeIntoSlotsGameID", last);
    Settings().setIntegerForKey("lastIntoSlotGameID", gameId);
    RememberGame(gameId);
    ChatHooks::tellPlace(gameId);
}

void VK_QvLobbyLayer::IntoBRGame(int gameId) {
    if (!Logic().IfIntoGameRoom()) return;
    if (const CoinCheck check = CheckCoins(gameId); !check.text.empty())
        return TellCoins(check, check.areTooFew);
    Node* game = Windows::Open(windows::kBettingGame, {.id = gameId, .host = this});
    if (!game) return;
    m_bOnTheWay = true;
    getScene()->addChild(game, 1000, "BR_IntoGameLayer");
    Logic().m_iPlayedGameID = gameId;
    if (gameId != kMissileGame) RememberGame(gameId);  // the start button never leads there
    ChatHooks::tellPlace(gameId);
}

void VK_QvLobbyLayer::IntoCGame(int gameId, bool replays) {
    if (!Logic().IfIntoGameRoom()) return;
    if (!replays)
        if (const CoinCheck check = CheckCoins(gameId); !check.text.empty())
            return TellCoins(check, check.areTooFew);
    const auto* script = std::ranges::find(kScriptGames, gameId, &ScriptGameView::game);
    if (script == std::end(kScriptGames)) return;
    m_PendingScriptGame = {script->module, script->view, gameId};
    m_bOnTheWay = ResourceHooks::open({.module = script->module,
                                       .commonModule = "lua_c_common_game",
                                       .view = script->view,
                                       .gameId = gameId,
                                       .replays = replays});
    if (replays || !m_bOnTheWay) return;
    RememberGame(gameId);
    LogLobbyUse(kUseMiniGames, kEntersMiniGame, gameId);
    ChatHooks::tellPlace(gameId);
}

void VK_QvLobbyLayer::IntoLuaBuyuGame(Ref* sender) {
    if (sender) LogDownload(kDownloadsFishGame, kFishGame);
    const GameResources fish{
        .frame = GameResources::kFishView, .module = "game_fish", .view = "GameBuyuMainLayer"};
    if (!ResourceHooks::open(fish)) return ForgetEntry();
    RememberGame(kFishGame);
    ChatHooks::tellPlace(kFishGame);
}

void VK_QvLobbyLayer::CancelLuaBuyuGame(Ref*) {
    ForgetEntry();
    LogDownload(kDeclines, kFishGame);
}

// Whoever fetches the resources calls CallBackIntoGame again when they are there.
void VK_QvLobbyLayer::IntoDownGameRes(Ref*) {
    const GameInfo& game = m_SelectedGame;
    if (game.iGameID <= 0 || game.szLuaGameDir.empty() ||
        !ResourceHooks::open({.module = game.szLuaGameDir, .version = game.iDownResVersion, .game = &game}))
        ForgetEntry();
}

void VK_QvLobbyLayer::CancelDownGameRes(Ref*) {
    ForgetEntry();
    LogDownload(kDeclines, m_SelectedGame.iGameID);
}

int VK_QvLobbyLayer::CallBackIntoAct(const ActInfo& activity) {
    if (activity.iIfDownRes != 1 || activity.bResLoaded) {
        IntoAct(activity.iActID, 0);
    } else if (activity.szFolder.empty()) {
        ShowToast(ScreenMiddle());
    } else {
        m_SelectedActivity = activity;
        if (PlayerPlace() == kInLobby)
            AskToDownload(activity.szFolder, activity.szText, &VK_QvLobbyLayer::IntoDownActRes,
                          &VK_QvLobbyLayer::CancelDownActRes);
        else
            IntoDownActRes(nullptr);  // a game lies over the lobby
    }
    return 0;
}

void VK_QvLobbyLayer::IntoDownActRes(Ref*) {
    const ActInfo& activity = m_SelectedActivity;
    if (activity.iActID > 0 && !activity.szFolder.empty())
        ResourceHooks::open({.module = activity.szFolder, .activity = &activity});
}

void VK_QvLobbyLayer::IntoLuaGame(Ref*) {
    if (PrizeToCome::Any()) return;
    Settings().setIntegerForKey(FormatText("act_window_pop_time_%d", User().iUserID),
                                VK_LogicLayer::GetServerTime());
    Settings().flush();
    const ScriptGame& game = m_PendingScriptGame;
    const bool isOnline = game.gameId >= 1;
    if (!isOnline && (game.module.empty() || game.view.empty())) return;
    PayKeptBonus();
    ResourceHooks::open({.frame = isOnline ? GameResources::kOnlineView : GameResources::kAlone,
                         .module = game.module,
                         .view = game.view,
                         .gameId = game.gameId});
}

void VK_QvLobbyLayer::OnBtnLuaSmallGame(Ref*) {
    if (PrizeToCome::Any() || !PopActHooks::smallGameButtonShows() || !HasFlag(UserFlag::kSmallGame)) return;
    PayKeptBonus();
    ResourceHooks::open({.module = "game_tileMaster", .view = "TileMasterGameMainLayer"});
    Logic().m_iEnterGameID = Logic().m_iPlayedGameID = kSmallGame;
    ChatHooks::tellPlace(kSmallGame);
}

void VK_QvLobbyLayer::QuitSmallGame(int) {
    log("m_iSlotQuitEvent is QuitSmallGame [%d]", Logic().m_iSlotQuitEvent);
    // Only now, since a game may not have opened. An activity leaves him the login's pop-ups.
    if (FindShownGame(Logic().m_iEnterGameID)) m_bFirstEntry = false;
    ForgetEntry();
    SpineCache::RemoveUnusedSoon(this);
    ChatHooks::tellPlace(kLobbyPlace);
    const size_t games = VK_LogicLayer::m_vcShowGamID.size();
    ShowUnlockedSlots();
    if (VK_LogicLayer::m_vcShowGamID.size() > games) {
        m_fNextQuestions = 0;  // nobody has asked for the slots' rankings yet
        // By the next frame the game has turned the screen back.
        AddNextFrmaeToDoNew([this](Ref*) { WhenSeen("games", [this] { ListGamesAnew(); }); });
    }
    CatchUp();
    ResetLobbyEventAuto(1);
    PopupQueueHooks::start();
    getEventDispatcher()->dispatchCustomEvent("LOBBY_REFRESH_ACT_ICON_NUM");
    ResumePopups();
}

// The player has unlocked the slots, and what belongs to them.
void VK_QvLobbyLayer::ListGamesAnew() {
    if (m_pGameArea) m_pGameArea->removeAllChildren();
    m_vcListItems.clear();
    AddGameList();
    AddRankWidget();
    AddBroadcastBar();
    OnRefreshActivityIcon();
    SetQuickStartBtnImg();
}

// Also if the game has never opened, because the player didn't want its download.
void VK_QvLobbyLayer::CallBackQuitSlotsGame() {
    ForgetEntry();
    OsApiBase::shareOsApi()->SetGameShareDeleget(this);
    TellPlace();
    CallBackGouMaiSuccess();
    CatchUp();
}

// The game has only hidden the lobby. The player may have won and risen there, and mail may have come.
void VK_QvLobbyLayer::CatchUp() {
    constexpr float kSoon = 2;  // what he has won in a round that he left is asked for first
    Logic().OutdateOwnGameInfo();
    if (!isRunning()) return;
    const int level = static_cast<int>(User().fNowExp);
    Label* number = m_pPlayerPanel ? m_pPlayerPanel->find<Label>("user_lv_num") : nullptr;
    if (number && level >= 1) number->setString(std::to_string(level));
    CallBackRefreshMoney(0);
    if (Clock::steadySeconds() >= m_fNextQuestions) SetTimer(kQuestionsTimer, kSoon, 1);
}
