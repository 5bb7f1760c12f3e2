/*
 * Measures folders in the background, then deletes them step by step on a timer. onEnter starts
 * the search; TellSize takes its result and either ends with a message or asks; onBtnClean sets up
 * the bar and the timer; DeleteSome works through m_mapWaiting, after which DrawFinish reports and
 * onBtnCleanFinish leaves the lobby. m_stage follows these steps and decides what a tap on the
 * cover does.
 */
#include "lobby/settings/CacheCleanLayer.h"

#include "app/BaseGlobal.h"
#include "app/Dialogs.h"
#include "app/GameSceneBase.h"
#include "common/ISceneCallBack.h"
#include "common/messages/RunBlocking.h"
#include "common/pieces/Pieces.h"
#include "common/sound/GameSound.h"
#include "framework/BackKey.h"
#include "framework/FormatText.h"
#include "framework/ModalMask.h"
#include "lobby/main/UsageLog.h"
#include "lobby/settings/StaleFolders.h"

namespace {

enum CleaningText { kQuestion = 138, kNothingToClean = 139, kCleaned = 140, kCleaning = 142 };
// With kUseCleaning. 0 is its button in the settings.
enum CleaningStep { kMeasured = 1, kConfirmed, kDone };
constexpr int64_t kKiB = 1024, kMiB = kKiB * kKiB;
constexpr float kStepSeconds = 0.1f;

double InMiB(int64_t bytes) { return static_cast<double>(bytes) / kMiB; }
void PlayCleanerSound() { GameSound::shareGameSound()->PlaySoundFile("button"); }

}  // namespace

void CacheCleanLayer::onEnter() {
    PZGameLayer::onEnter();
    AddSheets(this, {"comm_msg_box_res.plist", "VK_VIP_layer_res.plist"});
    ShutOthersOut();
    ShowWaiting(this);
    // Both callbacks share the map, so it lives until the later one is done with it. The search
    // object is made here, before the work is handed over.
    const auto found = std::make_shared<std::map<std::string, int64_t>>();
    Background::run([found, search = StaleFolderSearch()] { *found = search.Find(); },
                    [found, cleaner = WeakRef(this)] {
                        // The layer may have gone or left the stage during the search; the result
                        // is then dropped.
                        if (cleaner && cleaner->isRunning()) cleaner->TellSize(std::move(*found));
                    });
}

void CacheCleanLayer::TellSize(std::map<std::string, int64_t> folders) {
    m_stage = Stage::kAsking;
    m_mapWaiting = std::move(folders);
    for (const auto& [path, size] : m_mapWaiting) m_llTotal += size;
    log("total size = %lld , size = %.02f", static_cast<long long>(m_llTotal), InMiB(m_llTotal));
    // Past this line the total is at least 1 MiB, so DeleteSome can divide by it.
    if (m_llTotal >= kMiB) return AskToClean();
    LogLobbyUse(kUseCleaning, kMeasured);
    GameSceneBase::ShowMsgBox(
        0, g_szBaseText[kNothingToClean], kMsgStripThenConfirm, this, [this](Ref*) { removeFromParent(); },
        {}, 2);
}

void CacheCleanLayer::ShutOthersOut() {
    // Only a tap that no box has taken gets here: another message may have replaced the one that leads on.
    const auto leadOn = [this](Ref*) {
        // While the stage is kMeasuring or kCleaning, a tap has no effect.
        if (m_stage == Stage::kAsking) return removeFromParent();
        if (m_stage == Stage::kFinished) onBtnCleanFinish();
    };
    PutAt(this, CreateEmptyButton(Director::getInstance()->getWinSize() * 2, "BtnCover", leadOn),
          ScreenMiddle());
    TakeBackKey(this);
}

void CacheCleanLayer::AskToClean() {
    LogLobbyUse(kUseCleaning, kMeasured, 0, m_llTotal / kKiB);
    m_pShade = AddModalMask(this, 180);
    m_pPanel = AddStretched(this, "VK_ts_bg.png", {525, 285}, ScreenMiddle());
    const Handler clean = [this] { onBtnClean(); };
    const Handler cancel = [this] {
        PlayCleanerSound();
        removeFromParent();
    };
    Ask(this, FormatText(g_szBaseText[kQuestion], InMiB(m_llTotal)), clean, cancel);
}

void CacheCleanLayer::onBtnClean() {
    constexpr size_t kSteps = 10;
    PlayCleanerSound();
    LogLobbyUse(kUseCleaning, kConfirmed);
    m_stage = Stage::kCleaning;
    // The bar and its label must exist before the first tick, as DeleteSome writes to both.
    AddProgressBar();
    // 37 folders give 3 per step and so 13 steps. 4 folders give 1 per step, since 0 would never
    // empty the map.
    m_iFoldersPerStep = std::max<size_t>(m_mapWaiting.size() / kSteps, 1);
    SetTimer(kDeleteTimer, kStepSeconds);
}

void CacheCleanLayer::AddProgressBar() {
    Node* panel = m_pPanel.get();
    // Resized first, as the places below are taken from its middle.
    panel->setContentSize({660, 140});
    AddText(panel, g_szBaseText[kCleaning], {26, {239, 203, 128}, kSystem}, MiddleOf(*panel) + Vec2(0, 30));
    Sprite* track = PutAt(panel, CreatePicture("VK_vip_jdt_bg.png"), MiddleOf(*panel) - Vec2(0, 15));
    track->setScale(1.1f);
    m_pBar = AddBar(track, "VK_vip_jdt.png", 0);
    m_pBar->setName("CleaningBar");
    const TextLook look = {.size = 26, .font = kBold, .outline = Color3B(123, 0, 43)};
    m_pProgressLabel = AddText(track, ProgressText(), look, MiddleOf(*track), 10);
}

std::string CacheCleanLayer::ProgressText() const {
    return FormatText("%.2fMB/%.2fMB", InMiB(m_llFreed), InMiB(m_llTotal));
}

void CacheCleanLayer::OnTimer(int id) { id == kDeleteTimer ? DeleteSome() : DrawFinish(); }

void CacheCleanLayer::DeleteSome() {
    for (size_t done = 0; done < m_iFoldersPerStep && !m_mapWaiting.empty(); ++done) {
        // A folder leaves the map whether or not it could be deleted, so the run comes to an end.
        // Only a result of 0 counts as freed.
        const auto folder = m_mapWaiting.extract(m_mapWaiting.begin());
        if (BaseGlobal::removeDir(folder.key(), true) == 0) m_llFreed += folder.mapped();
    }
    // Whole percents, rounded down: 5 of 8 MiB give 62. If a folder with content stays, the bar
    // ends below 100.
    const int64_t percent = m_llFreed * 100 / m_llTotal;
    m_pBar->setPercentage(static_cast<float>(percent));
    m_pProgressLabel->setString(ProgressText());
    if (!m_mapWaiting.empty()) return;
    KillTimer(kDeleteTimer);
    // The panel stays for another tick, so that the last state of the bar can be seen.
    SetTimer(kFinishTimer, kStepSeconds, 1);
}

// If some folders wouldn't go, the player reads how much was freed.
void CacheCleanLayer::DrawFinish() {
    LogLobbyUse(kUseCleaning, kDone);
    m_stage = Stage::kFinished;
    m_pPanel->removeFromParent();
    m_pShade->removeFromParent();
    const std::string shortfall = m_llFreed < m_llTotal ? "!@" + ProgressText() : "";
    Say(this, g_szBaseText[kCleaned] + shortfall, [this] { onBtnCleanFinish(); });
}

void CacheCleanLayer::onBtnCleanFinish() {
    PlayCleanerSound();
    // From here on the layer may be gone, so the rest uses no member of it.
    removeFromParent();
    if (GameSceneBase* scene = GameSceneBase::m_pGameScene) scene->QuitLobbyView(kWaitForPlayer);
}
