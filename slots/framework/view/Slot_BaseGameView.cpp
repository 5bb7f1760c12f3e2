#include "slots/framework/view/Slot_BaseGameView.h"

#include <algorithm>
#include <utility>

#include "app/hooks/PurchaseHooks.h"
#include "common/BaseText.h"
#include "common/animation/SpineCache.h"
#include "common/messages/GameMsgBox.h"
#include "common/pieces/Pieces.h"
#include "framework/BackKey.h"
#include "framework/ConfigStore.h"
#include "framework/FormatText.h"
#include "framework/PZFileTools.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "slots/framework/entry/Slot_IntoGameLayer.h"
#include "slots/framework/logic/Slot_BaseGameLogic.h"
#include "slots/framework/screen/Slot_BaseMainUILayer.h"
#include "slots/framework/shared/Slot_BaseMsgBox.h"
#include "slots/framework/shared/Slot_BaseShareLayer.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/framework/shared/Slot_BaseText.h"
#include "slots/framework/shared/Slot_PosConf.h"
#include "slots/framework/shared/Slot_SoundManage.h"
#include "slots/framework/view/Slot_BaseGameLoading.h"
#include "slots/framework/view/Slot_ResLoader.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr int kLoadingOrder = 200;
constexpr float kStepSeconds = 0.1f, kLoginSeconds = 10;
// Of the progress. The theme's steps lie between the first two.
constexpr int kPrepared = 10, kAllLoaded = 90, kWaiting = 95, kDone = 100;
constexpr int kNotice = 2;  // a kick-out that is only a notice

// A big win and the highest one, which any game may show.
constexpr const char* kBigWins[] = {"slot_bigwin_EFF_universal", "slot_bigwinV_EFF_universal",
                                    "slot_max_Eff_universal",    "slot_max_Eff_universal_shu",
                                    "base_game_eff_win_n.png",   "maxwin_num_1.png"};

bool IsLetIn() { return Local().m_bAuthenOK && Local().m_bBaseInfoOK; }

// The resource folder that the lobby knows for the game.
std::string FolderOf(int gameId) {
    std::string folder;
    for (const GameInfo& game : VK_LogicLayer::m_vcSlotGameInfo)
        if (game.iGameID == gameId) folder = game.szLuaGameDir;
    return folder;
}

// What was still being shown, also an award, has been booked by the servers alone.
void AskWhatHeHas() {
    PurchaseHooks::checkBalance();
    VK_LogicLayer* lobby = VK_LogicLayer::shareLogicLayer();
    if (lobby->CheckActOpenFlag(kActIsland)) lobby->SendIslandInfoReq(WebMsgWay::Background());
}

}  // namespace

Slot_BaseGameView::Slot_BaseGameView(Slot_MoreGameDelegate* delegate, Slot_ThemeFiles files)
    : m_pDelegate(delegate), m_files(std::move(files)) {
    g_pGameView = this;
    SetNeedDiableOtherTouch(true);
}

Slot_BaseGameView::~Slot_BaseGameView() {
    if (g_pGameView == this) g_pGameView = nullptr;
}

Slot_BaseGameLogic* Slot_BaseGameView::shareGameLogic() { return Slot_BaseGameLogic::shareGameLogic(); }
Slot_BaseMsgBox* Slot_BaseGameView::shareMessageBox() { return Slot_BaseMsgBox::shareMessageBox(); }
Slot_BaseGameLoading* Slot_BaseGameView::createGameLoading() { return Slot_BaseGameLoading::create(); }
Slot_BaseMainUILayer* Slot_BaseGameView::createMainUILayer() { return Slot_BaseMainUILayer::create(); }

// --- coming and going

void Slot_BaseGameView::InitBaseInfo(Slot_BaseLogicInfo& info) { shareGameLogic()->InitBaseInfo(info); }

void Slot_BaseGameView::onEnter() {
    PZGameLayer::onEnter();
    AddSearchPaths();
    Slot_BaseText::ReadText(m_files.texts);

    Slot_BaseGameLogic* logic = shareGameLogic();
    logic->SetGameViewLogicIterface(this);
    addChild(logic);
    if (m_pDelegate)
        m_pDelegate->CallbackMoreGameEnter(
            static_cast<SLOT_SUB_GAME_ID>(Slot_BaseGameLogic::m_baseLogicInfo.m_iGameID));
    if (VK_LogicLayer::IfVerticalSlotGame(Slot_BaseGameLogic::m_baseLogicInfo.m_iGameID))
        Slot_PosConf::ResetPositionInfo();
    SetUpLayout();
    TakeBackKey(this, [this] { LeaveDownload(); });
    StartUpGame();
}

void Slot_BaseGameView::onExit() {
    PZGameLayer::onExit();
    for (const std::string& picture : m_vcPicturesAhead)
        TextureCache::getInstance()->unbindImageAsync(picture);
    Slot_SoundManage::getInstance()->StopAnySoundAndMusic();
    for (const std::string& sound : m_vcSoundName) Slot_BaseSound::UninstallSoundFile(sound);
    Slot_BaseText::ResetText();
    Slot_PosConf::RestorePositionInfo();
    RestoreUpdateTime();
    Slot_ResLoader::ShareResLoader()->DropUpdate();
    FileUtils::getInstance()->setSearchPaths(m_vcSearchPaths);

    VK_LogicLayer::shareLogicLayer()->m_bInReplayGame = false;  // until now the recording has played on
    Slot_BaseLogicInfo& info = Slot_BaseGameLogic::m_baseLogicInfo;
    if (m_pDelegate) m_pDelegate->CallbackMoreGameExit(static_cast<SLOT_SUB_GAME_ID>(info.m_iGameID), info);
    if (m_bLeftInMidRound) AskWhatHeHas();
}

void Slot_BaseGameView::AddSearchPaths() {
    FileUtils* files = FileUtils::getInstance();
    m_vcSearchPaths = files->getSearchPaths();
    if (m_files.folder.empty()) return;
    Slot_ResLoader* loader = Slot_ResLoader::ShareResLoader();
    loader->Init(Slot_ResLoader::kVersion, m_files.folder);
    const std::string root = loader->GetGameResRooDir();
    files->addSearchPath(root, m_files.comesFirst);
    for (const std::string& folder : m_files.searched)
        files->addSearchPath(root + folder, m_files.comesFirst);
}

void Slot_BaseGameView::CallBackLeaveGame(int) {
    VK_LogicLayer* lobby = VK_LogicLayer::shareLogicLayer();
    UserInfoDef& user = VK_LogicLayer::m_UserInfo;
    Slot_BaseLogicInfo& info = Slot_BaseGameLogic::m_baseLogicInfo;
    log("m_iSlotQuitEvent is CallBackLeaveGame [%d]", lobby->m_iSlotQuitEvent);

    if (lobby->m_bInReplayGame) {  // whose coins aren't the player's
        info.m_lMoney = user.iMoney;
        info.m_iActiCoin = user.iActiCoin;
        info.m_fNowExp = user.fNowExp;
    } else if (m_pMainUILayer && Local().m_bAuthenOK) {
        lobby->InitUsePropCardInfo();  // the room knows nothing of a card that was only chosen
        shareGameLogic()->LeaveRoom(m_pMainUILayer->IsInRound() || shareGameLogic()->IsWaiting());
        const int64_t unpaid = m_pMainUILayer->TakeUnpaidWin();
        info.m_lMoney = AddAmount(info.m_lMoney, unpaid);
        int& onTheirWay = Slot_BaseGameLogic::m_baseActInfo.m_iPendingCoin;
        info.m_iActiCoin = AddAmount(info.m_iActiCoin, std::exchange(onTheirWay, 0));
        m_bLeftInMidRound = unpaid > 0 || m_pMainUILayer->IsBalanceUnsure() || PrizeToCome::Any();
    } else if (!m_bIsCutOff) {
        shareGameLogic()->LeaveInVain();
    }
    RemoveSoon(this);
    if (Local().m_bAuthenOK) {
        Purse::TakeOver(Purse::kCoins, info.m_lMoney);
        Purse::TakeOver(Purse::kActivityCoins, info.m_iActiCoin);
        user.fNowExp = info.m_fNowExp;
    }
    if (lobby->m_iZezoChooser == 0) lobby->m_iZezoChooserShown = 0;
}

void Slot_BaseGameView::CallBackLeaveGameEvent(int action) {
    if (m_pDelegate) m_pDelegate->m_iQuitEvent = action;
}

void Slot_BaseGameView::OnMsgBoxQuitGame(Ref*) { CallBackLeaveGame(0); }

// On a slow network it takes minutes. Later there is the game's menu, or a message with a button.
void Slot_BaseGameView::LeaveDownload() {
    const bool hasMessage = shareMessageBox()->isRunning() || GameMsgBox::shareMessageBox()->isRunning();
    if (m_iLoginState == kLoginIdle && !hasMessage) CallBackLeaveGame(0);
}

// --- starting

void Slot_BaseGameView::StartUpGame() {
    if (!m_pLoadingLayer) {
        Slot_BaseGameLoading* loading = createGameLoading();
        addChild(loading, kLoadingOrder);
        m_pLoadingLayer = loading;
        loading->SetLoadGameRes(0);
    }
    AddNextFrameToDo(&Slot_BaseGameView::NextFrameStartUpGame);
}

void Slot_BaseGameView::NextFrameStartUpGame(Ref*) {
    if (m_files.folder.empty() || !m_files.isUpdated) return StartLoading();
    const Slot_BaseLogicInfo& info = Slot_BaseGameLogic::m_baseLogicInfo;
    Slot_ResLoader* loader = Slot_ResLoader::ShareResLoader();
    loader->SetAgentAndUseRes(info.m_iAgentID, info.m_iLanguageType);
    loader->CheckResUpdate();
}

void Slot_BaseGameView::CallBackResUpdateEnd(int code) {
    if (code == 0) {
        log("the resources in %s are up to date", FileUtils::getInstance()->getWritablePath().c_str());
        return StartLoading();
    }
    std::string line;
    GetConfValue(line, "up_res_error", "bsaegame_msg.conf", "slot_coution_info",
                 "The game's files can't be updated now. Please try again later. (%d)");
    TellAndLeave(FormatText(line, code));
}

void Slot_BaseGameView::StartLoading() {
    m_iProgress = 0;
    schedule(&Slot_BaseGameView::updatePro, kStepSeconds);
}

void Slot_BaseGameView::updatePro(float) {
    if (m_iProgress == 0 && m_iLoginState == kLoginIdle) {
        m_iLoginState = kLoginAsked;
        scheduleOnce(&Slot_BaseGameView::CheckUserLoginWhenLoad, kLoginSeconds);
        shareGameLogic()->BlockGetServerInfo();
        if (m_iLoginState == kLoginFailed) return;
    }
    m_iProgress = CallBackLoadResource(m_iProgress);
    if (m_iProgress == kDone && m_iLoginState == kLoginOK) {
        unschedule(&Slot_BaseGameView::updatePro);
        CallBackRemoveLodingLayer();
    } else if (m_pLoadingLayer) {
        m_pLoadingLayer->SetLoadGameRes(m_iProgress);
    }
}

int Slot_BaseGameView::CallBackLoadResource(int progress) {
    if (progress < kPrepared) {
        PrepareLoading();
        return kPrepared;
    }
    if (progress < kAllLoaded) return LoadStep(progress);
    RestoreUpdateTime();
    if (!IsLetIn()) return kWaiting;
    if (m_files.screenDelay > 0)
        scheduleOnce(&Slot_BaseGameView::ShowScreenLate, m_files.screenDelay);
    else
        CallBackLoadingEnd();
    return kDone;
}

// The texts and sheets may have come with the update.
void Slot_BaseGameView::PrepareLoading() {
    KeepUpdateTime();
    Slot_BaseText::ResetText();
    Slot_BaseText::ReadText(m_files.texts);
    for (const std::string& sheet : m_files.sheets) AddPlist(sheet);
    for (const std::string& sound : m_files.sounds) Slot_BaseSound::PlayEffectSound(sound);
    AddSlotSoundResourse();
    ReadAhead();
}

void Slot_BaseGameView::ReadAhead() {
    for (const std::string& name : m_files.ahead) ReadAhead(name);
    for (const char* name : kBigWins) ReadAhead(name);
    for (const std::string sheet : Slot_BaseShareLayer::kSheets)
        ReadAhead(sheet.substr(0, sheet.rfind('.')) + ".png");
}

void Slot_BaseGameView::ReadAhead(const std::string& name) {
    const bool isPicture = name.ends_with(".png") || name.ends_with(".jpg");
    if (!isPicture) AddSlotGameResourse(name);
    const std::vector<std::string> pictures =
        isPicture ? std::vector{name} : SkeletonAtlas::picturesOf(name + ".atlas");
    for (const std::string& picture : pictures) {
        const bool completesSkeleton = !isPicture && &picture == &pictures.back();
        m_vcPicturesAhead.push_back(picture);
        TextureCache::getInstance()->addImageAsync(picture, [=, this](const Texture2D* texture) {
            HoldPicture(texture);
            if (completesSkeleton) SpineCache::GetInstance()->getSkeletonData(name);
        });
    }
}

// By its path: when the game has left, its folder isn't searched any more.
void Slot_BaseGameView::HoldPicture(const Texture2D* picture) {
    if (picture) AddTextureNoLoad(picture->getPath());
}

// The bar goes 10, 20, 25, 30 and so on, and each of these numbers stands for a step. What is left then comes
// with the last one.
int Slot_BaseGameView::LoadStep(int progress) {
    constexpr int kSecond = 20, kStride = 5;
    const size_t step = progress < kSecond ? 0 : (progress - kSecond) / kStride + 1;
    const int next = progress < kSecond ? kSecond : progress + kStride;
    const size_t end = next < kAllLoaded ? step + 1 : m_files.steps.size();
    for (size_t i = step; i < std::min(end, m_files.steps.size()); ++i) Load(m_files.steps[i]);
    return next;
}

void Slot_BaseGameView::Load(const Slot_ThemeFiles::Step& step) {
    for (const std::string& skeleton : step.skeletons) {
        const std::string& atlas = step.atlas.empty() ? skeleton : step.atlas;
        SpineCache::GetInstance()->getSkeletonData(atlas, skeleton);
        HoldPicture(TextureCache::getInstance()->addImage(atlas + ".png"));
        AddSlotGameResourse(skeleton);
    }
    for (const std::string& picture : step.pictures)
        HoldPicture(TextureCache::getInstance()->addImage(picture));
    for (const std::string& sheet : step.sheets) AddPlist(sheet);
}

// Files that end the program while they are loaded are compared with the server's the next time.
void Slot_BaseGameView::KeepUpdateTime() {
    if (m_files.folder.empty()) return;
    m_iUpdateTime = Slot_ResLoader::ShareResLoader()->GetLastUpdateTime();
    Slot_ResLoader::ShareResLoader()->SetLastUpdateTime(0);
}

void Slot_BaseGameView::RestoreUpdateTime() {
    if (const int time = std::exchange(m_iUpdateTime, 0))
        Slot_ResLoader::ShareResLoader()->SetLastUpdateTime(time);
}

void Slot_BaseGameView::CallBackLoadingEnd() {
    if (m_pMainUILayer) return;
    Slot_BaseMainUILayer* screen = createMainUILayer();
    m_pMainUILayer = screen;
    addChild(screen);
    shareGameLogic()->SetMainUILogicIterface(screen);
    m_purchases.reset();
    if (!m_strVipNotice.empty()) screen->CallBackShowIntoGameTips(std::exchange(m_strVipNotice, {}));
}

void Slot_BaseGameView::CallBackRemoveLodingLayer() {
    if (!m_pLoadingLayer) return;
    m_pLoadingLayer->SetLoadGameRes(kDone);
    m_pLoadingLayer->Leave();
}

void Slot_BaseGameView::CheckUserLoginWhenLoad(float) {
    if (m_iLoginState > kLoginOK || IsLetIn()) return;
    m_iLoginState = kLoginLate;
    TellAndLeave(g_szBaseText[kLineNoServer]);
}

void Slot_BaseGameView::AddSlotGameResourse(const std::string& name) {
    Slot_IntoGameLayer* entry = Slot_IntoGameLayer::sharedIntoGameLayer();
    if (entry && entry->isRunning()) entry->m_vcGameResourse.push_back(name);
}

void Slot_BaseGameView::AddSlotSoundResourse() {
    const std::string folder =
        m_files.folder.empty() ? FolderOf(Slot_BaseGameLogic::m_baseLogicInfo.m_iGameID) : m_files.folder;
    PZFileTools list(Slot_ResLoader::RootDirOf(Slot_ResLoader::kVersion, folder) + "files.dat", true);
    if (!list.IsFileOpen()) return;
    m_vcSoundName.clear();
    for (std::string line; list.GetLine(line);) {
        const std::string path = line.substr(0, line.find(' '));
        for (const std::string_view kind : {"sound/", "music/"})
            if (path.starts_with(kind)) m_vcSoundName.push_back(path.substr(kind.size()));
    }
    for (const std::string& sound : m_vcSoundName) Slot_BaseSound::PreloadSoundFile(sound);
}

// --- what the logic tells

void Slot_BaseGameView::TellAndLeave(const std::string& text) {
    unschedule(&Slot_BaseGameView::updatePro);
    unschedule(&Slot_BaseGameView::CheckUserLoginWhenLoad);
    unschedule(&Slot_BaseGameView::ShowScreenLate);
    for (const std::string& sheet : m_files.sheets) AddPlist(sheet);  // with the box's buttons
    shareMessageBox()->CloseAll();
    shareMessageBox()->ShowMessage(text, SLOT_MSGBOX_OK, this, [this](Ref*) { OnMsgBoxQuitGame(nullptr); });
}

void Slot_BaseGameView::CallBackGetUserLoginRes(int result, const std::string&) {
    if (m_iLoginState >= kLoginOK) return;
    m_iLoginState = result == 0 ? kLoginOK : kLoginFailed;
    if (result == 0) return shareMessageBox()->CloseDialog();
    TellAndLeave(LoginError(result));
}

std::string Slot_BaseGameView::LoginError(int result) {
    constexpr int kLoginFailedText = 9;
    return shareGameLogic()->LoginErrorText(result).value_or(
        FormatText(Slot_BaseText::g_szSlotText[kLoginFailedText], result));
}

void Slot_BaseGameView::CallBackKickOutServer(int code, const std::string& text) {
    constexpr int kConnectionLostText = 10;
    const std::string message =
        text.empty() ? FormatText(Slot_BaseText::g_szSlotText[kConnectionLostText], code) : text;
    if (code == kNotice) return shareMessageBox()->ShowMessage(message, SLOT_MSGBOX_OK, this);
    if (m_iLoginState < kLoginOK) m_iLoginState = kLoginFailed;
    m_bIsCutOff = (code == kGameMainLost || code == kGameAllLost) && IsLetIn();
    if (m_pMainUILayer) m_pMainUILayer->StopNetTest();
    shareGameLogic()->m_bNetDelayTime = true;
    TellAndLeave(message);
}

void Slot_BaseGameView::CallBackShowIntoGameTips(const std::string& message) {
    const auto notice = ReadRecord<VipPlayerIntoGameNotice>(AsBytes(message));
    if (!notice || notice->iUserID < 1 || !m_strVipNotice.empty()) return;
    if (VK_LogicLayer::shareLogicLayer()->CheckCanShowVipIntoTips(notice->iUserID)) m_strVipNotice = message;
}

}  // namespace SLOTCOMMON_NS
