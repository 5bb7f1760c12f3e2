#include "slots/framework/slotlobby/Slot_MoreGameLayer.h"

#include <algorithm>

#include "app/Dialogs.h"
#include "app/LobbyEntry.h"
#include "app/hooks/ChatHooks.h"
#include "common/BaseText.h"
#include "common/IGameBaseCallBack.h"
#include "common/LobbyTexts.h"
#include "common/pieces/Pieces.h"
#include "common/sound/GameSound.h"
#include "framework/FormatText.h"
#include "framework/PZFileTools.h"
#include "framework/Text.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/WebMsgType.h"
#include "lobby/logic/records/GameNumbers.h"
#include "lobby/main/FeatureWindows.h"
#include "lobby/main/LobbyAction.h"
#include "lobby/main/ProfileParts.h"
#include "lobby/main/UsageLog.h"
#include "lobby/main/VK_QvLobbyLayer.h"
#include "lobby/main/hooks/ShopHooks.h"
#include "lobby/main/hooks/SlotLobbyHooks.h"
#include "slots/framework/shared/Slot_BaseMsgBox.h"
#include "slots/framework/slotlobby/Slot_BtnMoreGameInfo.h"
#include "slots/framework/view/Slot_ResLoader.h"
#include "slots/framework/windows/NoticeWindows.h"
#include "slots/framework/windows/SlotWinHistory.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr const char* kOffer = "firstCharge";
constexpr int kWindowZ = 1000;
constexpr int kSlotsPanel = -2;  // among the panels of more games

// Why the player can't enter the game; empty if he can.
std::string WhyClosed(const GameInfo& game) {
    constexpr int kNeedsLevelText = 47, kNeedsVipText = 71;
    if (game.iGameState != 1)
        return game.szErrorText.empty() ? g_szBaseText[kLineNotOpenYet] : game.szErrorText;
    if (VK_LogicLayer::GetVip() < game.iVipLimit)
        return FormatText(g_szBaseText[kNeedsVipText], game.iVipLimit);
    if (User().fNowExp < static_cast<float>(game.iLvLimit))
        return FormatText(g_szBaseText[kNeedsLevelText], game.iLvLimit);
    return {};
}

}  // namespace

int Slot_MoreGameLayer::LastSlotGame() {
    for (const char* key : {"lastIntoGameID", "lastIntoSlotGameID"}) {
        const int game = UserDefault::getInstance()->getIntegerForKey(key);
        if (VK_LogicLayer::IfSlotGameGameID(game)) return game;
    }
    return 0;
}

Slot_MoreGameLayer::Slot_MoreGameLayer(VK_QvLobbyLayer* lobby, int gameToShow)
    : m_pLobby(lobby), m_iGameToShow(gameToShow) {
    g_pSlotMoreGameLaye = this;
    SetNeedDiableOtherTouch(true);
}

Slot_MoreGameLayer::~Slot_MoreGameLayer() {
    if (g_pSlotMoreGameLaye == this) g_pSlotMoreGameLaye = nullptr;
}

void Slot_MoreGameLayer::onEnter() {
    PZGameLayer::onEnter();
    AddSheets(this, {"slot_base_more_game.plist", "slot_base_more_game_word.plist"});
    LobbyEntry::m_iIfShowMoreGameLayer = kSlotsPanel;
    SlotWinHistory::read();
    if (m_pLobby) m_pLobby->setVisible(false);
    ChatHooks::tellPlace(kLobbyPlace);
    AddBackground();
    AddGames();
    AddTopBar();
    AddBottomBar();
    AddQuickStart();
    ShowPlayer();
    Logic().SendGetRoomOnlineNum(0, this);
    GameSound::shareGameSound()->PlayBackMusic("slot_lobby_vorn.mp3", true);
}

void Slot_MoreGameLayer::onExit() {
    PZGameLayer::onExit();
    if (g_pSlotMoreGameLaye == this) g_pSlotMoreGameLaye = nullptr;  // a click in it may keep it alive
    if (m_pLobby) m_pLobby->setVisible(true);
    UserDefault::getInstance()->flush();  // the jackpots that the games have told
    ChatHooks::tellPlace(kLobbyPlace);
    GameSound::shareGameSound()->PlayerLobbyMusic();
}

void Slot_MoreGameLayer::CallBackRefresh() {
    LobbyEntry::m_iIFAutoGame = 0;
    ChatHooks::tellPlace(kSlotLobbyPlace);
    VK_LogicLayer::CheckSendMoneyGuide();  // leaves a mark that it's time for the guide
    ShowPlayer();
    for (const auto& tile : m_vcGameBtn)
        if (tile) tile->RefeshJackPot();
    if (m_pLobby) m_pLobby->CallBackRefreshMoney(0);
}

void Slot_MoreGameLayer::CallBackGetMoney(const std::string& text) {
    Slot_BaseMsgBox::shareMessageBox()->ShowMessage(text, SLOT_MSGBOX_OK, this,
                                                    [this](Ref*) { OnBtnGetMoney(); });
}

// Files come in the order of their list, so the last one tells of all.
bool Slot_MoreGameLayer::CheckFilesDownloadIcon(const GameInfo& game) {
    constexpr size_t kShortestLine = 5;
    if (game.iIfDownRes == 0) return true;
    const std::string folder = Slot_ResLoader::RootDirOf(Slot_ResLoader::kVersion, game.szLuaGameDir);
    PZFileTools list(folder + "files.dat", true);
    std::string last;
    for (std::string line; list.GetLine(line);) {
        const std::vector<std::string> nameAndDigest = CutString(line, " ");
        if (line.size() >= kShortestLine && nameAndDigest.size() == 2) last = nameAndDigest[0];
    }
    return list.IsFileOpen() && FileUtils::getInstance()->isFileExist(folder + last);
}

// --- the buttons

void Slot_MoreGameLayer::OnBtnHead() {
    PlayClick();
    const UserInfoDef& user = User();
    SearchUserInfoRes card;
    card.iUserID = user.iUserID;
    card.szNickName.Set(user.szNickName);
    card.iShowID = user.iShowID;
    card.szImgUrl.Set(user.szImgUrl);
    card.iSex = user.iSex;
    card.szUserMoney.Set(std::to_string(user.iMoney));
    card.iLevel = static_cast<int>(user.fNowExp);
    card.iTotalCharge = user.iTotalInfullNum;
    card.szRemark.Set(user.szSignature);
    card.iHeadFrameId = FrameInUse();
    Logic().m_SearchUserInfoRes = card;
    OpenWindow(windows::kPlayerCard, {.id = user.iUserID}, kWindowZ);
}

void Slot_MoreGameLayer::OnBtnGetMoney() {
    constexpr int kFromSlotLobby = 6;
    PlayClick();
    if (HasCharged()) {
        ShowShop(false);
        return LogUse(kUseShop, kOpensShop, 0, kFromSlotLobby);
    }
    const int offer = ShopHooks::firstChargeOffer();
    ShowFirstCharge(offer, kOffer);
    LogUse(kUseShop, kOpensFirstCharge, 0, kFromSlotLobby, offer);
}

// The last game, or else the first one that lets the player in.
void Slot_MoreGameLayer::OnBtnQuickStart() {
    PlayClick();
    std::vector<GameInfo> games = VK_LogicLayer::m_vcSlotGameInfo;
    std::ranges::stable_partition(
        games, [last = LastSlotGame()](int game) { return game == last; }, &GameInfo::iGameID);
    std::string reason;
    for (const GameInfo& game : games) {
        const std::string why = WhyClosed(game);
        if (why.empty() && m_pLobby) {
            m_pLobby->CallBackIntoGame(game);
            return;
        }
        if (reason.empty()) reason = why;
    }
    if (reason.empty()) reason = g_szBaseText[kLineNotOpenYet];
    Slot_BaseMsgBox::shareMessageBox()->ShowMessage(reason, SLOT_MSGBOX_OK, this);
}

void Slot_MoreGameLayer::OnBtnRank() {
    PlayClick();
    if (Node* ranking = OpenWindow(SlotWindow::kRanking, {}, kWindowZ)) ranking->setPosition(ScreenMiddle());
}

void Slot_MoreGameLayer::OnBtnHistory() {
    PlayClick();
    if (!SlotLobbyHooks::hasHistory())
        return Slot_BaseMsgBox::shareMessageBox()->ShowMessage(VK_QvGameText::g_szGameText[kTextNoBigWin],
                                                               SLOT_MSGBOX_ASK, this,
                                                               [this](Ref*) { OnBtnQuickStart(); });
    if (Node* history = OpenWindow(windows::kSlotHistory, {}, kWindowZ)) history->setPosition(ScreenMiddle());
}

void Slot_MoreGameLayer::OnBtnBack() {
    PlayClick();
    if (m_pLobby && m_pLobby->isRunning()) {
        m_pLobby->CallBackLobbyEvent(kActionNext);
        m_pLobby->CallBackGouMaiSuccess();
    }
    removeFromParent();
}

void Slot_MoreGameLayer::OpenChat(int view) {
    OpenWindow(windows::kChat, {.kind = view}, 100, "Lobby_ChatLayer");
}

// --- what the windows tell

void Slot_MoreGameLayer::CallBackGameAni(int event, int) {
    constexpr int kWantsCoins = 301;
    if (event == kWantsCoins) OnBtnGetMoney();
}

void Slot_MoreGameLayer::CallBackGetAward(int, int64_t amount) {
    if (!isRunning()) return;
    Purse::Add(Purse::kCoins, amount);
    CallBackRefreshMoney(amount);
}

void Slot_MoreGameLayer::CallBackRefreshMoney(int64_t gain) {
    log("Slot_MoreGameLayer::CallBackRefreshMoney iAddMoney=%lld", static_cast<long long>(gain));
    ShowPlayer();
    if (m_pLobby) m_pLobby->CallBackRefreshMoney(0);
}

void Slot_MoreGameLayer::CallBackCloseShop(int kind) {
    switch (kind) {
        case kShopNotBought:
            if (getChildByName(kOffer)) AddNextFrameToDo(&Slot_MoreGameLayer::NextFrameIntoShop);
            break;
        case kShopWantsOffer: ShowFirstCharge(-1, kOffer); break;
        case kShopWantsGift:
        case kShopWantsFirstCharge: removeChildByName(kOffer); ShowFirstCharge(WantedOffer(kind), kOffer);
    }
}

void Slot_MoreGameLayer::CreateDigDigLayer() {
    if (m_pLobby) m_pLobby->CreateDigDigLayer();
}

void Slot_MoreGameLayer::CallBackShopClickLuaAct() {
    if (m_pLobby) m_pLobby->CallBackLobbyEvent(kActionPopupActivity);
}

void Slot_MoreGameLayer::CallBackHandleWebMsg(int type, int result, const std::string&) {
    if (type != kWebGetRoomOnlineNum || result != 0) return;
    for (const auto& tile : m_vcGameBtn)
        if (tile) tile->RefeshOnlineNum();
}

}  // namespace SLOTCOMMON_NS
