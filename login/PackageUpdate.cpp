// A new version of the application: offered, downloaded and handed to the system's installer.
#include "app/Dialogs.h"
#include "app/GameSceneBase.h"
#include "common/ComMethod.h"
#include "common/messages/GameMsgBox.h"
#include "common/pieces/Pieces.h"
#include "framework/Files.h"
#include "lobby/logic/AppPackage.h"
#include "lobby/logic/Shorthands.h"
#include "login/VK_QvLoginLogicLayer.h"
#include "platform/OsApiBase.h"
#include "update/VK_GameUpdateLayer.h"
#include "update/VK_QvGameUpVerInfoLayer.h"

namespace {

constexpr const char* kDialog = "GameUpVerInfoLayer";
constexpr const char* kNotice = "UpdateInstallWord";
// Set while a package has been asked for and not been installed yet. A later start then goes on with it.
constexpr const char* kInstallKey = "key_instat_app";
constexpr int kInstallingText = 40, kInstalledText = 41;
enum UpdateLevel { kNone, kOffered, kNeeded };
enum DownloadStatus { kDownloading = 1, kDownloaded };

const CheckVersionUpdate& Update() { return Logic().m_CheckVersionUpdate; }

// Where the package is, or will be. Empty for what only a browser may open: pages, and packages that somebody
// could change on their way.
std::string PackagePath() {
    const std::string& url = Update().szUpdateUrl;
    if (!url.starts_with("https://") || !(url.ends_with(".apk") || url.ends_with(".rwv"))) return {};
    const std::string name = FileNameOfUrl(url);
    return IsPlainFileName(name) ? Logic().m_LobbyInfo.szSDResPath + name : std::string();
}

void MarkInstall(bool begun) {
    UserDefault::getInstance()->setIntegerForKey(kInstallKey, begun);
    UserDefault::getInstance()->flush();
}

}  // namespace

void VK_QvLoginLogicLayer::JudgeUpdate() {
    const int level = Update().iUpdateLev;
    if (level >= kOffered && UserDefault::getInstance()->getIntegerForKey(kInstallKey) >= 1) {
        MarkInstall(false);
        if (InstallPackage()) return;
    }
    if (level == kOffered) return OfferUpdate(GameUpVer_Optional, [this](Ref*) { AutoLogin(); });
    if (level == kNeeded) return OfferUpdate(GameUpVer_Force);
    if (level != kNone) return;
    ComMethod::RemoveChildByName(this, kNotice);
    AutoLogin();
    AppPackage::Forget();
    OsApiBase::shareOsApi()->DeleteTempApkFile(Logic().m_LobbyInfo.szSDResPath);
}

void VK_QvLoginLogicLayer::OfferUpdate(int type, const Job& refuse) {
    constexpr int kOrder = 1000;
    GameSceneBase::CloseMsgBox();
    ComMethod::RemoveChildByName(this, kDialog);
    auto* dialog = make<VK_QvGameUpVerInfoLayer>(
        Update().szUpdateMsg, static_cast<GameUpVerType>(type), this, [this](Ref*) { OnUpdateEvent(); },
        refuse);
    dialog->setName(kDialog);
    addChild(dialog, kOrder);
}

void VK_QvLoginLogicLayer::ShowUpdateLayer() {
    if (!Update().szUpdateUrl.empty()) OfferUpdate(GameUpVer_Optional);
}

void VK_QvLoginLogicLayer::OnUpdateEvent() {
    constexpr int kAnyGame = 999, kOrder = 500;
    if (PackagePath().empty()) return OsApiBase::shareOsApi()->OpenBrowser(Update().szUpdateUrl);
    if (InstallPackage()) return;
    for (const auto& button : {m_pBtnFBLogin, m_pBtnGuestLogin, m_pBtnIDLogin}) button->setVisible(false);
    ComMethod::RemoveChildByName(this, kDialog);
    auto* progress = VK_GameUpdateLayer::create();
    addChild(progress, kOrder);
    m_pProgress = progress;
    MarkInstall(true);
    Logic().UpdateAndInstallGame(kAnyGame);
}

// False if the package isn't there yet.
bool VK_QvLoginLogicLayer::InstallPackage() {
    std::string package = PackagePath();
    if (package.empty() || !AppPackage::IsReady(package, Update().szNowVersionNum)) return false;
    ComMethod::RemoveChildByName(this, kDialog);
    EndUpdate();
    AskAfterInstalling();
    OsApiBase::shareOsApi()->InstattPpp(package);
    return true;
}

// Whoever comes back without the new version is asked again.
void VK_QvLoginLogicLayer::AskAfterInstalling() {
    GameMsgBox::ShowUntilAnswered(g_szBaseText[kInstalledText], kMsgTell, this, [this](Ref*) {
        EndUpdate();  // the buttons are back, should the server not answer
        NextGetUpdateInfo();
    });
}

void VK_QvLoginLogicLayer::EndUpdate() {
    if (m_pProgress) m_pProgress->removeFromParent();
    ComMethod::RemoveChildByName(this, kNotice);
    ShowBtns(true);
}

void VK_QvLoginLogicLayer::CallBackUpdateInstallStatus(int status, int done, int total) {
    if (!m_pProgress) return;
    if (status == kDownloading) return m_pProgress->SetUpdateProcess(done, total);
    if (status != kDownloaded) return;
    m_pProgress->removeFromParent();
    ShowInstalling();
}

void VK_QvLoginLogicLayer::ShowInstalling() {
    constexpr int kOrder = 100;
    constexpr float kHeight = 60, kY = 160;
    Label* label = CreateText(g_szBaseText[kInstallingText], {26, {248, 119, 117}, kSystem});
    Node* notice = AddStretched(this, "VK_ts_bg.png", {WidthOf(label) + 100, kHeight}, {ScreenMiddle().x, kY},
                                {.z = kOrder, .name = kNotice});
    PutAt(notice, label, MiddleOf(*notice));
}

void VK_QvLoginLogicLayer::CallBackUpdateInstallResult(int result, int errorType) {
    log("the new application: %d, %d", result, errorType);
    if (m_pProgress) m_pProgress->removeFromParent();
    if (result == 0) return AskAfterInstalling();
    EndUpdate();
    JudgeUpdate();
}
