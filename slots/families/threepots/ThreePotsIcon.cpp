#include "slots/families/threepots/ThreePotsIcon.h"

#include "framework/FormatText.h"
#include "slots/families/threepots/ThreePots.h"
#include "slots/framework/shared/SlotPictures.h"

namespace SLOTCOMMON_NS {

void ThreePotsIcon::onEnter() {
    AddPlist("gamebase_coin_u.plist");
    Slot_PictureIcon::onEnter();
    m_pMaskNode = Node::create();
    m_pMaskNode->setCascadeOpacityEnabled(true);
    m_pMaskNode->setVisible(false);
    addChild(m_pMaskNode.get());
    for (const bool isGray : {true, false}) {
        Sprite* copy = Sprite::create();
        copy->setOpacity(220);
        copy->setColor({60, 15, 76});
        copy->setGray(isGray);
        m_pMaskNode->addChild(copy, 0, isGray ? "maskGray" : "mask");
    }
}

int ThreePotsIcon::KnownId(int id, int last) const {
    if (id >= 0 && id <= last) return id;
    log("SpriteFrameName:%s,itemId:%d", PictureOf(id).c_str(), id);
    return last;
}

void ThreePotsIcon::setMhIcon(int id) { ShowSymbol(id, "jnnf_icon_%d_02.png", "jnnf_icon_%d_2_02.png"); }

void ThreePotsIcon::ShowSymbol(int id, const char* frame, const char* oxFrame) {
    constexpr int kOx = 2;
    m_iIconId = KnownId(id, ThreePots::kLastSymbol);
    const bool isOnBoard = m_iBBGFlag > 0 && Pots().fuNiuLevel > 0, isOx = m_iIconId == kOx;
    const std::string picture = FormatText(isOnBoard && isOx ? oxFrame : frame, m_iIconId);
    ShowPicture(picture);
    if (!isOnBoard || !m_pMaskNode) return;
    m_pPicture->setVisible(isOx);
    m_pMaskNode->setVisible(!isOx);
    for (const char* copy : {"maskGray", "mask"})
        ChangeSlotPicture(m_pMaskNode->child<Sprite>(copy), picture);
}

void ThreePotsIcon::setNumber(int number, int) {
    if (Node* old = std::exchange(m_pNumber, nullptr).get()) old->removeFromParent();
    if (number == 0) return;
    m_pNumber = AddDigits(this, "jnnf_free_icon_2_RD_num.fnt", std::to_string(number), {0, 4},
                          {.scale = number > 10'000 ? 0.84f : 1});
}

}  // namespace SLOTCOMMON_NS
