/*
 * Short moves that pop-ups share, for amounts, buttons and the way out. Most scale by factors of
 * the current size, so the products decide where a node ends.
 */
#include "slots/effects/PopUpMoves.h"

namespace SLOTCOMMON_NS {

void SwingAmount(Node* amount) {
    amount->runAction(Sequence::create(DelayTime::create(0.2f), ScaleBy::create(0.2f, 1.2f),
                                       ScaleBy::create(0.2f, 0.83f), ScaleBy::create(0.2f, 1.01f)));
}

void ThrobAmount(Node* amount) {
    if (!amount) return;
    // 1.13 * 0.885 is almost exactly 1, so repeated throbs don't make the amount grow.
    amount->runAction(Sequence::create(EaseSineOut::create(ScaleBy::create(0.1f, 1.13f)),
                                       EaseSineIn::create(ScaleBy::create(0.15f, 0.885f))));
}

void SpringUp(ui::Button* button, float lastSwing) {
    constexpr float kGrowing = 0.167f;
    // Without this the fade would stop at the button and not reach its pictures.
    for (Sprite* look : button->GetBtnSpritePointer())
        if (look) look->setCascadeOpacityEnabled(true);
    button->setVisible(true);
    button->setScale(0.5f);
    button->setOpacity(0);
    // From 0.5 the scale goes to 1.1, 0.979 and about 0.91; a lastSwing near 1.1 brings it back to
    // full size.
    button->runAction(
        Sequence::create(Spawn::create(ScaleBy::create(kGrowing, 2.2f), FadeIn::create(kGrowing)),
                         EaseSineIn::create(ScaleBy::create(0.12f, 0.89f)), ScaleBy::create(0.1f, 0.93f),
                         EaseSineOut::create(ScaleBy::create(0.3f, lastSwing))));
}

void ClearPopUp(Node* popUp, Node* dimmer, float seconds) {
    for (const auto& child : popUp->getChildren()) child->setVisible(child.get() == dimmer);
    dimmer->runAction(FadeTo::create(seconds, 0));
}

}  // namespace SLOTCOMMON_NS
