// Whether a game can be entered, and on which server. GameKinds.cpp then opens it.
#include "app/BaseGlobal.h"
#include "app/Dialogs.h"
#include "app/GameSceneBase.h"
#include "app/net/BBaseGameManage.h"
#include "common/BaseText.h"
#include "common/award/PrizeToCome.h"
#include "common/messages/GameMsgBox.h"
#include "common/messages/VK_QvLobbyWordTips.h"
#include "framework/FormatText.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/records/GameNumbers.h"
#include "lobby/main/FeatureWindows.h"
#include "lobby/main/KeptGames.h"
#include "lobby/main/UsageLog.h"
#include "lobby/main/VK_QvLobbyLayer.h"
#include "lobby/main/hooks/NewsHooks.h"
#include "lobby/main/hooks/PopActHooks.h"
#include "lobby/main/hooks/SettingsHooks.h"
#include "lobby/main/hooks/ShopHooks.h"
#include "lobby/main/hooks/SlotLobbyHooks.h"
#include "platform/OsApiBase.h"

namespace {

constexpr const char* kMoreGamesPanel = "pMoreGameLayer";
constexpr const char* kDownloadQuestion = "DownloadQuestion";

void LogEntry(int game) { LogUse(kUseLobby, kEntersGame, game, 0, VK_LogicLayer::GetVip()); }

// The words in the names of the quick-start button's pictures.
struct StartPicture {
    int game;
    const char* word;
};
constexpr StartPicture kStartPictures[] = {
    {kZuzaduBetGame, "kamarbet"},
    {kQiuQiuGame, "qq"},
    {kHoldemGame, "jjdz"},
    {kRocketGame, "rocket"},
    {kPlinkoGame, "plinko"},
    {kDiceGame, "dice"},
    {kCasesGame, "cases"},
    {kSlotRivo, "rivo"},
    {kSlotCsfff, "fafafa"},
    {kSlotVozo, "5d"},
    {kSlotVU777Zavoda, "crazy777"},
    {kSlotJjbx, "jjbx"},
    {kSlotAztec, "aztec"},
    {kSlotVodo, "rn"},
    {kSlotZezo, "dozirar"},
    {kSlotVegas, "vegas"},
    {kSlotBingo, "bingo"},
    {kSlotRoma, "romax"},
    {kSlotLuckyNeko, "luckyneko"},
    {kSlotPanda, "panda"},
    {kSlotMahjong, "majiang1"},
    {kSlotMahjong2, "mj2"},
    {kSlotFdll, "fls"},
    {kSlotCfzy, "cfzy"},
    {kSlotMmkf, "catcafe"},
    {kFishGame, "Happy Fishing"},
    {kSlotXrzm, "sd"},
    {kSlotThor, "thor"},
    {kSlotJnnf, "cow"},
    {kSlotYnhs, "lavaloot"},
    {kSlotQilin, "qilin"},
    {kSlotFmyc, "horse"},
    {kSlotTgrc, "tgrc2"},
    {kSlotZaza2, "davu"},
    {kSlotRara3, "abzeus"},
    {kSlotKyxb, "kyxb"},
    {kSlotEgypt, "aj"},
    {kSlotTree, "mtree"},
    {kSlotAce, "VuruzAdu"},
    {kSlotAce2, "VuruzAdu2"},
    {kSlotRivo2, "dfdcg"},
    {kSlotBandito, "dezav"},
    {kSlotTrain, "vado"},
    {kSlotSakura, "SakuraSword"},
    {kSlotStorm, "riro"},
};

}  // namespace

const GameInfo* VK_QvLobbyLayer::FindShownGame(int id) {
    const auto& games = VK_LogicLayer::m_vcShowGameInfo;
    const auto game = std::ranges::find(games, id, &GameInfo::iGameID);
    return game == games.end() ? nullptr : &*game;
}

void VK_QvLobbyLayer::ForgetEntry() {
    m_iIFAutoGame = m_iIntoCenterServerID = m_iInfoServerID = m_iTrackUserID = 0;
    Logic().m_iEnterGameID = 0;
    Logic().InitUsePropCardInfo();
}

// Not while another entry has just begun: its ids must stay. And a game's room knows a prize already that the
// player still has to be given here.
bool VK_QvLobbyLayer::MayEnterGame() const {
    return PlayerPlace() != kInGame && !PrizeToCome::Any() && !Logic().IsEntryTooSoon();
}

// The ids stay until the game is left, since it may open only after a download.
void VK_QvLobbyLayer::EnterGame(int gameId, const Entry& entry) {
    if (!MayEnterGame()) return;
    if (!VK_LogicLayer::IfSlotGameGameID(gameId)) ComeToFront();
    m_iIntoCenterServerID = entry.centerServerId;
    m_iInfoServerID = entry.serverId;
    m_iTrackUserID = entry.trackedUser;
    // He sits there, and still does if the room doesn't answer. The fish game never tells that he has left.
    if (entry.centerServerId > 0 && entry.trackedUser == 0 && gameId != kFishGame)
        BBaseGameManage::NoteRoom(gameId, entry.centerServerId, true);
    m_bOnTheWay = false;
    if (const GameInfo* game = FindShownGame(gameId)) CallBackIntoGame(*game, entry.serverId, entry.replays);
    if (!m_bOnTheWay) ForgetEntry();
    if (entry.centerServerId == 0 && BelongsToPopupActivity(gameId)) OnBtnActivity(nullptr);
}

// A game whose activity has its button in the lobby shows that one too.
bool VK_QvLobbyLayer::BelongsToPopupActivity(int game) {
    constexpr int kTiedToGame = 9999;
    const PopActInfo* activity = PopActHooks::info();
    return activity && activity->activity_btn_show == kTiedToGame && game >= 1 &&
           activity->acti_game_id == game;
}

bool VK_QvLobbyLayer::IntoGame(int gameId, int serverId, int centerServerId, bool replays) {
    if (!MayEnterGame()) return false;
    m_iIFAutoGame = 1;
    bIsCGameReplay = replays;
    EnterGame(gameId, {.serverId = serverId, .centerServerId = centerServerId, .replays = replays});
    return m_bOnTheWay;
}

void VK_QvLobbyLayer::OnKaRoomAutoGame(Ref*) {
    const int game = m_iIFAutoGame;
    m_iIFAutoGame = 1;
    bIsCGameReplay = 0;
    EnterGame(game, {.serverId = m_iInfoServerID, .centerServerId = m_iIntoCenterServerID});
}

void VK_QvLobbyLayer::TrackIntoGame(int gameId, int serverId, int centerServerId, int userId, bool replays) {
    EnterGame(gameId, {serverId, centerServerId, userId, replays});
}

bool VK_QvLobbyLayer::IsSeated() {
    const UserInfoDef& user = User();
    return user.iGameID >= 1 && user.iCenterServerID >= 1 && user.iServerID >= 1;
}

// Whatever coins he has left: he sits there already. The fish game's script reads the seat itself.
void VK_QvLobbyLayer::IntoEnterLockServer() {
    if (!MayEnterGame()) return;  // the pop-ups come back to it
    const UserInfoDef& user = User();
    m_iIFAutoGame = 1;
    m_bLedToFishGame = user.iGameID == kFishGame;
    EnterGame(user.iGameID, {.serverId = user.iServerID, .centerServerId = user.iCenterServerID});
    if (!m_bLedToFishGame) VK_LogicLayer::SetUserLockServerInfo();
}

void VK_QvLobbyLayer::ShowMoreGame(int kind, int gameId) {
    GameInfo list = VK_LogicLayer::m_MoreSlotGameInfo;
    if (kind != kSlotLobby) {
        const auto& games = VK_LogicLayer::m_vcLobbyMainGameInfo;
        const auto found = std::ranges::find(games, kind, &GameInfo::iEntryKind);
        if (found == games.end() || (kind != kMoreGames && kind != kMiniGames)) return;
        list = *found;
    }
    list.iGameID = gameId;
    CallBackIntoGame(list);
}

int VK_QvLobbyLayer::CallBackIntoGame(const GameInfo& game, int, bool replays, int) {
    if (PlayerPlace() == kInGame) return 1;
    switch (game.iEntryKind) {
        case kSlotLobby: return OpenSlotLobby(game.iGameID);
        case kMoreGames: OpenMoreGames({.kind = kPanelOfMoreGames, .id = game.iGameID}, -60); return 1;
        case kMiniGames:
            LogLobbyUse(kUseMiniGames);
            OpenMoreGames({.kind = kPanelOfMiniGames, .id = game.iGameID}, -90);
            return 1;
    }
    if (!MayEnterGame()) return 1;
    removeChildByName(kDownloadQuestion);
    // The record may go while the game's resources are fetched.
    const GameInfo entered = game;
    PayKeptBonus();  // the game's server will tell the whole balance
    Logic().m_llEnterMoney = User().iMoney;
    m_iIFLobbyShowTips[0] = 1;
    bIsCGameReplay = replays;
    Logic().m_iEnterGameID = entered.iGameID;
    m_bOnTheWay = false;
    const int result = EnterByKind(entered, replays);
    if (!m_bOnTheWay) ForgetEntry();
    return result;
}

int VK_QvLobbyLayer::EnterByKind(const GameInfo& game, bool replays) {
    const int id = game.iGameID;
    if (game.iGameState != 1) {
        ShowToast(ScreenMiddle() + Vec2(372, -124), 10);
    } else if (VK_LogicLayer::IfLuaSmallGameID(id)) {
        LogEntry(id);
        IntoCGame(id, replays);
    } else if (VK_LogicLayer::IfSlotGameGameID(id)) {
        LogEntry(id);
        IntoSlotGame(id);
    } else if (game.iIfDownRes == 1 && !game.bResLoaded) {
        if (game.szLuaGameDir.empty()) {
            ShowToast(ScreenMiddle());
            return 1;
        }
        m_SelectedGame = game;
        const std::string version =
            game.iDownResVersion >= 1 ? FormatText("/version_%d", game.iDownResVersion) : "";
        AskToDownload(game.szLuaGameDir + version, game.szLuaGameSize, &VK_QvLobbyLayer::IntoDownGameRes,
                      &VK_QvLobbyLayer::CancelDownGameRes);
    } else if (VK_LogicLayer::IfBRGame(id)) {
        LogEntry(id);
        IntoBRGame(id);
    } else if (id == kFishGame) {
        AskToDownload(game.szLuaGameDir, game.szLuaGameSize, &VK_QvLobbyLayer::IntoLuaBuyuGame,
                      &VK_QvLobbyLayer::CancelLuaBuyuGame);
    } else if (!GameLogicLayer::shareGameLogicLayer()->IFGetOneGameRoomInfo(id)) {
        Say(this, g_szBaseText[kLineServerListFailed]);
    } else {
        if (m_pGameList) m_fScollViewPosX = m_pGameList->getInnerContainerPosition().x;
        m_bOnTheWay = Logic().EnterGame_C(game);
        LogEntry(id);
        return 0;
    }
    return 1;
}

// "Not yet."
void VK_QvLobbyLayer::ShowToast(const Vec2& position, int z) {
    VK_QvLobbyWordTips::sharedGameWordTips()->ShowGameWordTips(g_szBaseText[kLineNotOpenYet],
                                                               &ScreenInFront(), 2, position, z);
}

int VK_QvLobbyLayer::OpenSlotLobby(int gameId) {
    if (!Logic().IfIntoGameRoom()) return 0;
    if (SlotLobbyHooks::shown()) return 1;
    m_bFirstEntry = false;
    if (Node* slots = Windows::Open(windows::kSlotLobby, {.id = gameId, .host = this}))
        getScene()->addChild(slots, 100, "pSlotMoreGameLayer");
    return 1;
}

void VK_QvLobbyLayer::OpenMoreGames(const WindowRequest& request, float broadcastBarY) {
    constexpr int kPanelZ = 98;
    if (getChildByName(kMoreGamesPanel) ||
        !OpenWindow(windows::kMoreGames, request, kPanelZ, kMoreGamesPanel))
        return;
    Node* bar = NewsHooks::broadcastBar();
    if (!bar) return;
    bar->setPosition(0, broadcastBarY);
    bar->setLocalZOrder(kPanelZ + 1);
}

// What was there before is only brought up to date, which nobody is asked about; and a build from outside the
// store may download over a wireless network. The question has a layer of its own, which goes when the player
// chooses something else.
void VK_QvLobbyLayer::AskToDownload(const std::string& folder, const std::string& question, Action download,
                                    Action cancel) {
    constexpr int kInFrontOfAll = 10'001;
    removeChildByName(kDownloadQuestion);
    const int network = OsApiBase::shareOsApi()->GetNetStatusID();
    if (network == OsApiBase::kOffline) return Say(this, g_szBaseText[kLineNoServer]);
    m_bOnTheWay = true;
    const bool isInstalled = FileUtils::getInstance()->isFileExist(
        FileUtils::getInstance()->getWritablePath() + folder + "/game_install.bat");
    const bool costsNothing = network != OsApiBase::kMobileData || question.empty();
    if (isInstalled || (costsNothing && VK_LogicLayer::IfGWApk())) return (this->*download)(nullptr);
    PZGameLayer* asker = PZGameLayer::create();
    addChild(asker, kInFrontOfAll, kDownloadQuestion);
    GameMsgBox::ShowUntilAnswered(
        question, kMsgAsk, asker, [this, download](Ref* sender) { (this->*download)(sender); },
        [this, cancel](Ref* sender) { (this->*cancel)(sender); });
}

// Empty if the player has coins enough, if whoever opens the game has checked that already, or if his coins
// lie in the game.
VK_QvLobbyLayer::CoinCheck VK_QvLobbyLayer::CheckCoins(int gameId) {
    enum { kFits = 0, kTooFew = 3, kTooMany = 4 };
    constexpr int kNeedsCoinsText = 52;
    if (m_iIFAutoGame != 0 || BBaseGameManage::KeptRoom(gameId) != 0) return {};
    int64_t needed = 0;
    const int64_t money = User().iMoney;
    const int result = GameLogicLayer::shareGameLogicLayer()->CheckIntoGameServer(gameId, money, needed);
    if (result == kFits) return {};
    if (result == kTooFew) {
        LogUse(kUseCoinsOutOfRange, kTooFewForGame, gameId, static_cast<int>(money),
               static_cast<int>(needed));
        return {FormatText(g_szBaseText[kNeedsCoinsText], BaseGlobal::GetMonyString(needed)), true};
    }
    const std::string number = result <= kTooMany ? FormatText("[E_%d]", result) : "";
    return {g_szBaseText[kLineServerListRefused] + number, false};
}

void VK_QvLobbyLayer::TellCoins(const CoinCheck& check, bool offersShop) {
    Job shop;
    if (offersShop) shop = [this](Ref* sender) { OnBtnAutoGetMoney(sender); };
    Say(this, check.text, shop);
}

void VK_QvLobbyLayer::OnBtnAutoGetMoney(Ref* sender) {
    constexpr int kFromMessage = 5;
    if (HasCharged()) {
        ShowShop(0);
        if (sender) LogUse(kUseShop, kOpensShop, 0, kFromMessage);
        return;
    }
    const int offer = ShopHooks::firstChargeOffer();
    ShowFirstCharge(offer);
    if (sender) LogUse(kUseShop, kOpensFirstCharge, 0, kFromMessage, offer);
}

void VK_QvLobbyLayer::OnBtnQuickStart(Ref* sender) {
    if (sender) PlayClick();
    const int game = GetQuickStartGame();
    StartQuickly(game);
    LogUse(kUseLobby, kStartsQuickly, game);
}

void VK_QvLobbyLayer::CallBackEnterSlots(Ref*) {
    PlayClick();
    const int game = GetQuickStartGame();
    StartQuickly(VK_LogicLayer::IfSlotGameGameID(game) ? game : kSlotRivo);
}

int VK_QvLobbyLayer::GetQuickStartGame() {
    const int last = UserDefault::getInstance()->getIntegerForKey("lastIntoGameID");
    return last != 0 && VK_LogicLayer::IfShowGameID(last) ? last : DefaultStartGame();
}

// The server's choice may be a slot that this player doesn't see.
int VK_QvLobbyLayer::DefaultStartGame() {
    const int game = VK_LogicLayer::m_LobbyInfo.iQuickStartGame;
    return VK_LogicLayer::IfShowGameID(game) ? game : kZuzaduGame;  // everybody sees that one
}

void VK_QvLobbyLayer::StartQuickly(int gameId) {
    PayKeptBonus();
    if (KeptVersion(gameId) == 0 && FindCanPlayServerInfo(gameId, -1).iGameID == 0) {
        const CoinCheck check = CheckCoins(gameId);
        if (!check.areTooFew && !check.text.empty()) return TellCoins(check, false);
        return GameSceneBase::ShowMsgBox(0, g_szBaseText[kLineTooPoorToPlay], kMsgTellCross, this,
                                         [this](Ref* sender) { OnBtnAutoGetMoney(sender); });
    }
    IntoGame(gameId, 0, 0, false);
}

void VK_QvLobbyLayer::CallBackAutoGame(int flag) {
    if (flag == 0 && SettingsHooks::hasGamesToChoose())
        OpenWindow(windows::kChooseGame);
    else
        OnBtnQuickStart(nullptr);
}

HttpServerInfo VK_QvLobbyLayer::FindCanPlayServerInfo(int gameId, int64_t money) {
    return GameLogicLayer::shareGameLogicLayer()->FindCanPlayServerInfo(gameId,
                                                                        money < 0 ? User().iMoney : money);
}

std::string VK_QvLobbyLayer::GetGameQuickStartGameName(int gameId) {
    if (gameId == kSlotPearl) return "VK_lb_bottom_btn_5DragonsPearl.png";
    const auto* picture = std::ranges::find(kStartPictures, gameId, &StartPicture::game);
    return FormatText("VK_lb_bottom_btn_start_%s.png",
                      picture == std::end(kStartPictures) ? "kamarbiasa" : picture->word);
}
