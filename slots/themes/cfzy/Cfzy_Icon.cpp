#include "slots/themes/cfzy/Cfzy_Icon.h"

#include "app/BaseGlobal.h"
#include "framework/FormatText.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/themes/cfzy/Cfzy_GameLogic.h"

namespace SLOTCOMMON_NS {

using namespace Cfzy;

Node* Cfzy::CreateValue(int value, bool isBig) {
    constexpr const char* kBadges[] = {"cfzy_bonus_mini.png", "cfzy_bonus_minor.png", "cfzy_bonus_major.png"};
    if (value == 0) return nullptr;
    if (value < 0 && value >= kMajorValue) return CreateSlotPicture(kBadges[-value - 1]);
    return Label::createWithBMFont("cfzy_bonus_num.fnt", BaseGlobal::GetMonyString(PrizeOf(value, isBig)));
}

std::string Cfzy_Icon::PictureOf(int id) const {
    return FormatText(HasSmallPicture(id) ? "cfzy_icon_%d.png" : "cfzy_icon_%d_0.png", id);
}

void Cfzy_Icon::setIcon(int id) {
    constexpr int kLastPicture = 13;
    Slot_PictureIcon::setIcon(id);
    if (id > kLastPicture)
        log("Cfzy_Icon %s itemId[%d] szTemp[%s]", m_bBig ? "1234567" : "123456", id, PictureOf(id).c_str());
    if (m_pPicture) m_pPicture->setScale(HasSmallPicture(id) ? 1 : ScaleOf(m_bBig));
    setLocalZOrder(id == kBonus ? kShadeZ + 1 : 0);

    if (m_pValue) m_pValue->removeFromParent();
    m_pValue = id == kBonus ? CreateValue(m_iBounsNum, m_bBig) : nullptr;
    if (!m_pValue) return;
    m_pValue->setScale(ScaleOf(m_bBig));
    addChild(m_pValue.get());
}

void Cfzy_Icon::setBigIcon(int id, int value) {
    m_bBig = true;
    setBounsNum(value);
    setIcon(id);
}

void Cfzy_SpriteIcon::SetShading(int symbol) {
    static const struct {
        std::vector<int> symbols;
        const char* picture;
        Vec2 place;
        bool isMirrored = false;
    } kOrnaments[] = {{{7, 8, 9, 10, 11}, "cfzy_free_wenzi_1.png", {-220, 80}},
                      {{7, 8, 9, 10, 11}, "cfzy_free_wenzi_2.png", {225, -115}},
                      {{4, 6}, "cfzy_free_lh_1.png", {0, 105}},
                      {{4, 6}, "cfzy_free_lh_2.png", {0, -105}},
                      {{3, 5}, "cfzy_free_jh_1.png", {-58, 94}},
                      {{3, 5}, "cfzy_free_jh_2.png", {-180, -110}},
                      {{3, 5}, "cfzy_free_jh_2.png", {180, -145}, true}};
    if (std::exchange(m_iSymbol, symbol) == symbol) return;
    removeAllChildren();
    for (const auto& [symbols, picture, place, isMirrored] : kOrnaments)
        if (std::ranges::count(symbols, symbol) > 0)
            AddSlotPicture(this, picture, place)->setFlippedX(isMirrored);
}

}  // namespace SLOTCOMMON_NS
