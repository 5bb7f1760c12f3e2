#include "lobby/rankings/replay/VK_QvDownLoadCReplayFile.h"

#include "lobby/rankings/RankingParts.h"
#include "lobby/rankings/replay/VK_QvCGameRankingDetailLayer.h"

using namespace rankings;

void VK_QvDownLoadCReplayFile::onEnter() {
    ReplayStart::onEnter();
    doHttpRequest(ReplayUrl());
}

void VK_QvDownLoadCReplayFile::onHttpRequestFileCompleted(bool isSaved) {
    if (isSaved) return CallBackCreateCRankLayer();
    TellDownloadFailed([this](Ref*) {
        LogDeclined();
        PlayClick();
        removeFromParent();
    });
}

void VK_QvDownLoadCReplayFile::CallBackCreateCRankLayer() {
    constexpr const char* kName = "RankingDetailLayer";
    removeChildByName(kName);
    auto* details = make<VK_QvCGameRankingDetailLayer>();
    details->InitInfo(m_info);
    details->initCallBack([this] { removeFromParent(); });
    addChild(details, kWindowOrder, kName);
}
