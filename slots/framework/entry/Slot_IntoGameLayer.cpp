#include "slots/framework/entry/Slot_IntoGameLayer.h"

#include "app/GameSceneBase.h"
#include "app/ScreenShape.h"
#include "app/net/GameLogicLayer.h"
#include "app/net/GameViewBase.h"
#include "common/BaseText.h"
#include "common/LobbyTexts.h"
#include "common/animation/SpineCache.h"
#include "common/messages/GameMsgBox.h"
#include "common/sound/GameSound.h"
#include "framework/FormatText.h"
#include "framework/SoundManage.h"
#include "lobby/logic/Bankruptcy.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/UsageType.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "lobby/logic/models/JbdjModel.h"
#include "lobby/logic/models/VK_SlotChallengeModel.h"
#include "lobby/main/LobbyAction.h"
#include "lobby/main/VK_QvLobbyLayer.h"
#include "platform/OsApiBase.h"
#include "slots/framework/entry/SlotThemes.h"
#include "slots/framework/entry/Slot_ZezoChooseLayer.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/framework/slotlobby/Slot_MoreGameLayer.h"
#include "slots/framework/view/Slot_BaseGameView.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr float kGameInterval = 1 / 60.0f;
constexpr int kChooserOrder = 1000;

// What the server hears of a download that the player was asked for.
enum DownloadAnswer { kDownloads = 2, kDeclines = 4 };

Slot_MoreGameLayer* SlotLobby() { return Slot_MoreGameLayer::sharedMoreGameLayer(); }

GameInfo FindGame(int gameId) {
    GameInfo found;
    for (const GameInfo& game : VK_LogicLayer::m_vcLobbyMainGameInfo)
        if (game.iGameID == gameId) found = game;
    return found;
}

SlotScreen ScreenOf(int gameId) {
    const SlotTheme* theme = SlotThemes::Find(gameId);
    return theme ? theme->screen : SlotScreen::kUnchanged;
}

bool MustAsk(int network) {
    return network == OsApiBase::kMobileData ||
           (network == OsApiBase::kWireless && !VK_LogicLayer::IfGWApk());
}

void LogAnswer(DownloadAnswer answer, int gameId) {
    GameLogicLayer::shareGameLogicLayer()->RecordGameStateNew(kUseDownload, answer, gameId,
                                                              VK_LogicLayer::m_LobbyInfo.iVersion, 0);
}

Slot_BaseLogicInfo MakeLogicInfo(int gameId) {
    const UserInfoDef& user = VK_LogicLayer::m_UserInfo;
    const LobbyInfoDef& lobby = VK_LogicLayer::m_LobbyInfo;
    const GlobalInfoDef& sound = GameViewBase::m_GlobalInfo;
    Slot_BaseLogicInfo info{
        .m_iUserID = VK_LogicLayer::GetUserIDByEncry(),
        .m_szNickName = user.szNickName,
        .m_szUserToken = user.szUserToken,
        .m_iShowID = user.iShowID,
        .m_fNowExp = user.fNowExp,
        .m_szHeadUrl = user.szImgUrl,
        .m_lMoney = user.iMoney,
        .m_iActiCoin = user.iActiCoin,
        .m_iGameID = gameId,
        .m_iLanguageType = GameSceneBase::m_GlobalGameInfo.m_iLanguageType,
        .m_szWebMsgUrl = lobby.szHttpURL,
        .m_iAgentID = lobby.iAgentID,
        .m_iLobbyVersion = lobby.iVersion,
        .m_bOpenMusic = sound.m_bOpenMusic,
        .m_bOpenSound = sound.m_bOpenSound,
        .m_fOpenMusic = sound.m_fOpenMusic,
        .m_fOpenSound = sound.m_fOpenSound,
    };
    if (LobbyEntry::m_iIntoCenterServerID > 0 && LobbyEntry::m_iInfoServerID > 0) {
        info.m_bUseServerID = true;
        info.m_iCenterServerID = LobbyEntry::m_iIntoCenterServerID;
        info.m_iInfoServerID = LobbyEntry::m_iInfoServerID;
    }
    return info;
}

}  // namespace

Slot_IntoGameLayer* Slot_IntoGameLayer::create(VK_QvLobbyLayer* lobby, int gameId) {
    return make<Slot_IntoGameLayer>(lobby, gameId);
}

Slot_IntoGameLayer::Slot_IntoGameLayer(VK_QvLobbyLayer* lobby, int gameId)
    : m_pLobbyLayer(lobby), m_iGameID(gameId) {
    g_pIntoGameLayer = this;
    SetNeedDiableOtherTouch(true);
}

Slot_IntoGameLayer::~Slot_IntoGameLayer() {
    if (g_pIntoGameLayer == this) g_pIntoGameLayer = nullptr;
}

void Slot_IntoGameLayer::onEnter() {
    PZGameLayer::onEnter();
    m_iQuitEvent = kNothing;
    AddNextFrameToDo(&Slot_IntoGameLayer::OnClickSlot);
}

// The game has left before this returns, also if the whole scene goes.
void Slot_IntoGameLayer::onExit() {
    PZGameLayer::onExit();
    VK_LogicLayer::m_iIsInSlotGame = 0;
    // What was chosen for this game isn't meant for the next one.
    Logic().m_bInReplayGame = false;
    Logic().InitUsePropCardInfo();
    JbdjModel::getInstance()->m_vcJbdjInfo.clear();
    for (const std::string& name : std::exchange(m_vcGameResourse, {})) {
        SpineCache::GetInstance()->ClearOneSpineCache(name);
        TextureCache::getInstance()->removeTextureForKey(name + ".png");
    }
    SpineCache::GetInstance()->RemoveUnused();  // the game's view has gone
}

// --- into the game

void Slot_IntoGameLayer::OnClickSlot(Ref*) {
    const GameInfo game = FindGame(m_iGameID);
    if (game.iIfDownRes != 1 || game.szLuaGameDir.empty()) return CallBackOnClickSlot(nullptr);

    const int network = OsApiBase::shareOsApi()->GetNetStatusID();
    const auto back = [this](Ref* sender) { OnClickBack(sender); };
    if (network == OsApiBase::kOffline)
        return GameMsgBox::ShowUntilAnswered(GameSceneBase::g_szBaseText[kLineNoServer], kMsgTell, this, back,
                                             back, 0, SlotLobby());
    if (!MustAsk(network) || Slot_MoreGameLayer::CheckFilesDownloadIcon(game))
        return CallBackOnClickSlot(nullptr);
    constexpr int kAskDownloadText = 771;
    const std::string size = game.szLuaGameSize.empty() ? "20M" : game.szLuaGameSize;
    GameMsgBox::ShowUntilAnswered(
        FormatText(VK_QvGameText::g_szGameText[kAskDownloadText], size), kMsgAsk, this,
        [this](Ref* sender) { CallBackOnClickSlot(sender); },
        [this](Ref* sender) { CancelIntoGameResDown(sender); }, 0, SlotLobby());
}

void Slot_IntoGameLayer::CancelIntoGameResDown(Ref* sender) {
    if (sender) LogAnswer(kDeclines, m_iGameID);
    OnClickBack(nullptr);
}

void Slot_IntoGameLayer::CallBackOnClickSlot(Ref* sender) {
    if (sender) LogAnswer(kDownloads, m_iGameID);
    const SlotTheme* theme = SlotThemes::Find(m_iGameID);
    if (!theme) return OnClickBack(nullptr);

    Slot_BaseLogicInfo info = MakeLogicInfo(m_iGameID);
    Slot_BaseSound::SetOpen(info.m_bOpenMusic, info.m_bOpenSound);
    Logic().m_iSlotQuitEvent = 0;
    const bool hasTwoVersions = m_iGameID == kSlotZezo || m_iGameID == kSlotZaza2;
    if (hasTwoVersions && Logic().m_iZezoChooser == 1)
        CreateZezoChooseLayer(nullptr, Slot_ZezoChooseLayer::kCover);

    VK_LogicLayer::m_iIsInSlotGame = 1;
    Slot_BaseGameView* view = theme->create(this);
    view->InitBaseInfo(info);
    addChild(view);
}

void Slot_IntoGameLayer::CallbackMoreGameEnter(SLOT_SUB_GAME_ID id) {
    const SlotScreen screen = ScreenOf(id);
    if (screen != SlotScreen::kUnchanged) {
        m_fFrameInterval = Director::getInstance()->getAnimationInterval();
        Director::getInstance()->setAnimationInterval(kGameInterval);
    }
    if (screen == SlotScreen::kPortrait) ScreenShape::Turn(false);
    Logic().SetPipFlagToJava(VK_LogicLayer::kPipInGame);
    if (SlotLobby()) {
        SlotLobby()->setVisible(false);
    } else if (m_pLobbyLayer) {
        m_pLobbyLayer->setVisible(false);
    }
    SoundManage::shareSoundManage()->SetVolumeInfo(0.5f, 0.5f);
    GameSound::shareGameSound()->StopBackgroundMusic();
}

// --- back to the lobby

void Slot_IntoGameLayer::CallbackMoreGameExit(SLOT_SUB_GAME_ID id, Slot_BaseLogicInfo& info) {
    const SlotScreen screen = ScreenOf(id);
    if (screen != SlotScreen::kUnchanged) Director::getInstance()->setAnimationInterval(m_fFrameInterval);
    if (screen == SlotScreen::kPortrait) ScreenShape::Turn(true);
    Logic().SetPipFlagToJava(VK_LogicLayer::kPipInLobby);
    VK_SlotChallengeModel* challenge = VK_SlotChallengeModel::getInstance();
    if (challenge->m_iGameID == id) challenge->m_iMyInfoLoaded = challenge->m_iRankTime = 0;

    ShowLobby(id);
    MarkBankruptcy();
    const GlobalInfoDef& settings = GameViewBase::m_GlobalInfo;
    SoundManage::shareSoundManage()->SetVolumeInfo(settings.m_fOpenMusic, settings.m_fOpenSound);
    if (settings.m_bOpenMusic && SlotLobby()) {
        GameSound::shareGameSound()->PlayBackMusic("slot_lobby_vorn.mp3", true);
    } else if (settings.m_bOpenMusic && m_pLobbyLayer) {
        GameSound::shareGameSound()->PlayerLobbyMusic();
    }
    Logic().m_iLastSlotGameID = id;
    AddNextFrameToDo(&Slot_IntoGameLayer::OnClickBack);
}

void Slot_IntoGameLayer::ShowLobby(SLOT_SUB_GAME_ID id) {
    if (SlotLobby()) {
        SlotLobby()->setVisible(true);
        return SlotLobby()->CallBackRefresh();
    }
    if (!m_pLobbyLayer) return;
    m_pLobbyLayer->setVisible(true);
    m_pLobbyLayer->QuitSmallGame(id);
}

void Slot_IntoGameLayer::OnClickBack(Ref*) {
    const int event = m_iQuitEvent;
    const RefPtr<VK_QvLobbyLayer> lobby(m_pLobbyLayer.get());
    removeFromParent();
    if (!lobby) return;
    lobby->CallBackQuitSlotsGame();
    if (!lobby->isRunning()) return;
    if (event == kOfferCoins && SlotLobby())
        SlotLobby()->OnBtnGetMoney();  // the lobby is hidden behind it
    else if (event == kOfferCoins)
        lobby->OnBtnAutoGetMoney(nullptr);
    if (event == kQuitLobby) lobby->OnQuitLobby(nullptr);
    if (event == kNothing && (SlotLobby() || lobby->HasWindow())) GoWhereHeWants(*lobby);
}

// The lobby itself looks for that only when it's seen again, and no window is open.
void Slot_IntoGameLayer::GoWhereHeWants(VK_QvLobbyLayer& lobby) {
    if (lobby.IsSeated()) return lobby.CallBackLobbyEvent(kActionSeatedGame);
    const int action = Logic().m_iSlotQuitEvent;
    if (action < 1) return;
    if (SlotLobby() && action <= kActionGame) SlotLobby()->removeFromParent();  // it would hide the windows
    lobby.CallBackLobbyEvent(action);
    if (Logic().m_iSlotQuitEvent == action) Logic().m_iSlotQuitEvent = 0;
}

// --- the two versions of Zezo

void Slot_IntoGameLayer::CreateZezoChooseLayer(Slot_BaseMainUILayer* screen, int mode) {
    RmoveZezoChooseLayer();
    auto* chooser = make<Slot_ZezoChooseLayer>(screen, mode);
    const Size window = Director::getInstance()->getWinSize();
    chooser->setPosition(window.width / 2, window.height / 2);
    m_pZezoChooseLayer = chooser;
    addChild(chooser, kChooserOrder);
}

void Slot_IntoGameLayer::RmoveZezoChooseLayer() {
    if (m_pZezoChooseLayer) m_pZezoChooseLayer->removeFromParent();
}

}  // namespace SLOTCOMMON_NS
