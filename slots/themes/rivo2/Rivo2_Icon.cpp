#include "slots/themes/rivo2/Rivo2_Icon.h"

#include "app/BaseGlobal.h"
#include "common/MoneyText.h"
#include "framework/FormatText.h"
#include "slots/framework/rules/SlotPrizes.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/themes/rivo2/Rivo2Protocol.h"

namespace SLOTCOMMON_NS {

// By the spins that it still sticks, from 1 on.
constexpr const char* kWildPictures[Rivo2::kWildSpins] = {
    "slot_dfdcg_symbols_1.png", "slot_dfdcg_symbols_1_3.png", "slot_dfdcg_symbols_1_2.png"};

void Rivo2_Icon::onEnter() {
    AddPlist("gamebase_coin_u.plist");
    m_pUnder = Sprite::create();
    addChild(m_pUnder.get());
    Slot_PictureIcon::onEnter();
    m_pValueLabel = Label::createWithBMFont("slot_dfdcg_respin_1_num.fnt", "");
    addChild(m_pValueLabel.get());
}

void Rivo2_Icon::Show(int id, bool isMasked) {
    constexpr uint8_t kFaint = 50;
    if (id > Rivo2::kLastPlain) log("SpriteFrameName:%s,itemId:%d", PictureOf(id).c_str(), id);
    m_iIconId = std::min(id, Rivo2::kLastPlain);
    if (!m_pPicture) return;
    const bool isRedWild = id == kWildSymbol && !isMasked;
    ShowPicture(isRedWild ? kWildPictures[Rivo2::kWildSpins - 1] : PictureOf(m_iIconId));
    m_pUnder->setVisible(isRedWild || (id >= Rivo2::kFirstPlain && id <= kLastHigh));
    SpriteFrame* under = SpriteFrameCache::getInstance()->getSpriteFrameByName(
        isRedWild ? "slot_dfdcg_symbols_1_2_1.png" : FormatText("slot_dfdcg_symbols_%d_1.png", id));
    if (under && m_pUnder->isVisible()) m_pUnder->setSpriteFrame(under);
    for (Node* picture : {m_pUnder.get(), m_pPicture.get()})
        picture->setOpacity(isMasked && id != Rivo2::kCoin ? kFaint : 255);
}

void Rivo2_Icon::setIcon(int id) {
    constexpr int kValues[] = {100, 150, 200, 250, 300, 350, 400, 450, 500, 600, 700, 800, 900, 1000, 1500};
    Show(id, false);
    setScore(id, kValues[Random::between(0, static_cast<int>(std::size(kValues)) - 1)]);
}

void Rivo2_Icon::setMaskIcon(int id) { Show(id, true); }

void Rivo2_Icon::setScore(int id, int value) {
    if (!m_pValueLabel) return;
    m_pValueLabel->setVisible(id == Rivo2::kCoin);
    if (id == Rivo2::kCoin) m_pValueLabel->setString(BaseGlobal::GetMonyString(value, kDigits));
}

void Rivo2_Icon::setWildIcon(int lock) {
    if (lock < 1 || !m_pUnder) return;
    if (lock <= Rivo2::kWildSpins) ShowPicture(kWildPictures[lock - 1]);
    m_pUnder->setVisible(false);
}

void Rivo2_Icon::setNumber(int number, int) {
    const Vec2 place = m_pValueLabel ? m_pValueLabel->getPosition() : Vec2(0, 4);
    if (Node* old = std::exchange(m_pValueLabel, nullptr).get()) old->removeFromParent();
    if (number == 0) return;
    m_pValueLabel = Label::createWithBMFont("jnnf_free_icon_2_RD_num.fnt", std::to_string(number));
    m_pValueLabel->setPosition(place);
    m_pValueLabel->setScale(number > 10'000 ? 0.84f : 1);
    addChild(m_pValueLabel.get());
}

}  // namespace SLOTCOMMON_NS
