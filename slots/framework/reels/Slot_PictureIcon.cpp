#include "slots/framework/reels/Slot_PictureIcon.h"

#include "common/hooks/ItemHooks.h"
#include "common/pieces/Pictures.h"
#include "framework/FormatText.h"
#include "lobby/logic/VK_LogicLayer.h"

namespace SLOTCOMMON_NS {

Slot_PictureIcon::Slot_PictureIcon(Slot_BaseRoller* reel, std::string frame, const Vec2& coinPlace,
                                   std::string blurred)
    : Slot_BaseIcon(reel),
      m_strFrame(std::move(frame)),
      m_strBlurred(std::move(blurred)),
      m_coinPlace(coinPlace) {}

void Slot_PictureIcon::onEnter() {
    PZGameLayer::onEnter();
    m_pPicture = Sprite::create();
    addChild(m_pPicture.get());
    if (m_iIconId >= 0) ShowPicture(PictureOf(m_iIconId));
}

std::string Slot_PictureIcon::PictureOf(int id) const { return FormatText(m_strFrame, id); }

void Slot_PictureIcon::ShowPicture(const std::string& frame) {
    SpriteFrame* picture = SpriteFrameCache::getInstance()->getSpriteFrameByName(frame);
    if (picture && m_pPicture) m_pPicture->setSpriteFrame(picture);
}

void Slot_PictureIcon::setIcon(int id) {
    m_iIconId = id;
    ShowPicture(PictureOf(id));
}

void Slot_PictureIcon::setMhIcon(int id) {
    setIcon(id);
    if (!m_strBlurred.empty()) ShowPicture(FormatText(m_strBlurred, id));
}

void Slot_PictureIcon::setFlag(int flag) {
    Slot_BaseIcon::setFlag(flag);
    if (!m_pCoin && flag > 0)
        m_pCoin =
            AddFrame(this, VK_LogicLayer::GetActIconSprName(kActivityCoinInGame), m_coinPlace, {.z = 1});
    if (m_pCoin) m_pCoin->setVisible(flag > 0);
}

}  // namespace SLOTCOMMON_NS
