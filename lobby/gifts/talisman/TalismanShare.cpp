// A picture of the new talisman, for the player's friends.
#include "common/ShareKind.h"
#include "common/pictures/VK_QvLayerShareUtil.h"
#include "framework/RunLater.h"
#include "lobby/gifts/talisman/TalismanParts.h"
#include "lobby/gifts/talisman/VK_LuckyTaisSysDrawLayer.h"
#include "lobby/main/RunningLobby.h"

void VK_LuckyTaisSysDrawLayer::onBtnShare() {
    gifts::Talismans().LogYunDaoData(VK_LuckyTaismanSys::kShared);
    m_pBtnShare->setVisible(false);
    const auto saved = [window = WeakRef<VK_LuckyTaisSysDrawLayer>(this)](bool isSaved,
                                                                          const std::string& path) {
        if (window) window->CallBackShot(isSaved, path);
    };
    VK_QvLayerShareUtil::getInstance()->InitShareLayer(this, Director::getInstance()->getWinSize(), {},
                                                       "yundao_share.png", {}, saved, true);
}

void VK_LuckyTaisSysDrawLayer::CallBackShot(bool saved, const std::string& path) {
    if (!saved) return SaveCallBack(false, path);
    AddNextFrmaeToDoNew([this, path](Ref*) { NextFrameShare(path); });
}

// The picture of the screen is drawn and saved once more, with 32 bits a point.
void VK_LuckyTaisSysDrawLayer::NextFrameShare(const std::string& path) {
    Sprite* shot = Sprite::create(path);
    const Size size = shot->getContentSize();
    if (size.isEmpty()) return SaveCallBack(false, path);
    shot->setAnchorPoint({0, 0});
    RenderTexture* picture =
        RenderTexture::create(static_cast<int>(size.width), static_cast<int>(size.height));
    picture->render(shot);
    picture->saveToFile(path, [window = WeakRef<VK_LuckyTaisSysDrawLayer>(this)](RenderTexture*, bool isSaved,
                                                                                 const std::string& file) {
        if (window) window->SaveCallBack(isSaved, file);
    });
}

void VK_LuckyTaisSysDrawLayer::SaveCallBack(bool saved, const std::string& path) {
    if (VK_QvLobbyLayer* lobby = RunningLobby(); lobby && saved) lobby->CallBackShare(kSharePicture, path);
    RunLater(this, 1, [this] { m_pBtnShare->setVisible(!m_bLeaving); });
}
