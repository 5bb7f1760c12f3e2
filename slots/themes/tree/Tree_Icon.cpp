#include "slots/themes/tree/Tree_Icon.h"

#include "common/ComMethod.h"
#include "common/MoneyText.h"
#include "framework/FormatText.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/themes/tree/Tree_GameLogic.h"

namespace SLOTCOMMON_NS {

std::string Tree::MulText(int multiple) { return ComMethod::GetMonyString(multiple, kDigits) + "x"; }

Label* Tree::CreateMulLabel(int multiple) {
    return Label::createWithBMFont("slot_mtree_hb_num.fnt", MulText(multiple));
}

Tree_Icon::Tree_Icon(Slot_BaseRoller* reel)
    : Slot_PictureIcon(reel, "slot_mtree_symbol_%d.png", {60, -50}, "slot_mtree_symbol_mh%d.png"),
      m_pMulLabel(Tree::CreateMulLabel(0)),
      m_pMulWildNode(Node::create()) {
    m_pMulWildNode->setPosition(0, 200);
    m_pMulWildNode->setCascadeOpacityEnabled(true);
    addChild(m_pMulWildNode, 1);
    m_pMulLabel->setVisible(false);
    addChild(m_pMulLabel, 1);
}

std::string Tree_Icon::PictureOf(int id) const {
    switch (id) {
        case Tree::kCoin: return "slot_mtree_symbol_11.png";
        case Tree::kRedCoin: return "slot_mtree_symbol_0_1.png";
        case Tree::kGoldCoin: return "slot_mtree_symbol_0_2.png";
        default: return Slot_PictureIcon::PictureOf(id);
    }
}

void Tree_Icon::setIcon(int id) {
    Slot_PictureIcon::setIcon(id);
    m_pMulWildNode->removeAllChildren();
    m_pMulLabel->setVisible(false);
    if (m_pPicture) m_pPicture->setScale(id == Tree::kRedCoin || id == Tree::kGoldCoin ? 0.84f : 1);
    if (Tree::IsCoin(id) && m_iBounsNum > 0) ShowRespinMul();
    const bool isTall = id == Tree::kMulWild && m_iMul > 0;
    if (isTall) ShowMulWild();
    if (m_pOwnerRoller) setLocalZOrder(isTall);  // in front of those that it covers
}

void Tree_Icon::ShowMulWild() {
    AddSlotPicture(m_pMulWildNode, "slot_mtree_symbol_1_k.png");
    AddSlotPicture(m_pMulWildNode,
                   FormatText("slot_mtree_symbol_1_%d.png", Tree_GameLogic::CheckMulWild(m_iMul).picture));
    AddSlotPicture(m_pMulWildNode, "slot_mtree_symbol_1_wild.png", {0, -231});
    Label* multiple = Tree::CreateMulLabel(m_iMul);
    multiple->setPosition(0, -91);
    m_pMulWildNode->addChild(multiple);
}

float Tree_Icon::ShowRespinMul() {
    const float scale = m_iBounsNum < 100 ? 1 : 0.8f;
    m_pMulLabel->setString(Tree::MulText(m_iBounsNum));
    m_pMulLabel->setScale(scale);
    m_pMulLabel->setVisible(true);
    return scale;
}

void Tree_Icon::SetRespinMul(int value, bool animate) {
    setBounsNum(value);
    if (!animate) return;
    m_pMulLabel->stopAllActions();
    m_pMulLabel->setOpacity(255);
    m_pMulLabel->runAction(
        Sequence::create(ScaleTo::create(0.2f, 1.2f), ScaleTo::create(0.2f, ShowRespinMul())));
}

}  // namespace SLOTCOMMON_NS
