/*
 * Compares version numbers and follows the update link, either in the browser or by leaving the
 * scene with kUpdateNow.
 */
#include "update/NewVersion.h"

#include "app/GameSceneBase.h"
#include "common/ISceneCallBack.h"
#include "common/pieces/Pieces.h"
#include "lobby/logic/Shorthands.h"

bool HasNewerVersion() {
    return VK_LogicLayer::m_LobbyInfo.iVersion < VersionNumber(Logic().m_CheckVersionUpdate.szNowVersionNum);
}

void GetNewerVersion() {
    constexpr size_t kEndingLength = 4;
    PlayClick();
    const std::string& link = Logic().m_CheckVersionUpdate.szUpdateUrl;
    // Both endings have four characters; a link that consists of nothing else isn't a package.
    const bool isPackage = link.size() > kEndingLength && (link.ends_with(".apk") || link.ends_with(".rwv"));
    if (!isPackage) return Platform().OpenBrowser(link);
    if (GameSceneBase* scene = GameSceneBase::m_pGameScene) scene->QuitLobbyView(kUpdateNow);
}
