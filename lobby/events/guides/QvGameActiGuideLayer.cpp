#include "lobby/events/guides/QvGameActiGuideLayer.h"

#include "app/Dialogs.h"
#include "app/GameSceneBase.h"
#include "common/pieces/Pieces.h"
#include "framework/ModalMask.h"
#include "lobby/events/guides/GuidePicture.h"

void QvGameActiGuideLayer::onEnter() {
    PZGameLayer::onEnter();
    const std::string file = FindGuidePicture(m_strPicture);
    if (file.empty()) return RemoveSoon(this);
    AddModalMask(this, 180, [this] { onBtnConfirm(); });
    Sprite* picture = PutAt(this, Sprite::create(file), ScreenMiddle());
    picture->setName("GuidePicture");
    picture->setScale(GameSceneBase::m_iGameOrientation == GameSceneBase::kPortrait ? 0.7f : 1);
}

void QvGameActiGuideLayer::onBtnConfirm() {
    PlayClick();
    RemoveSoon(this);
    if (m_funcClose) m_funcClose(0);
}
