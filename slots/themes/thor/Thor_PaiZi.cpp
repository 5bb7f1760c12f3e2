#include "slots/themes/thor/Thor_PaiZi.h"

#include "framework/FormatText.h"
#include "slots/framework/shared/SlotPictures.h"

namespace SLOTCOMMON_NS {

static constexpr const char *kSignIdle = "dun_idle_d", *kSignWord = "basegame2_dp_WZ_fg.png";

void Thor_PaiZi::onEnter() {
    PZGameLayer::onEnter();
    m_pLowerAni = AddSkeleton(this, kSkeleton, {.loop = kSignIdle});
    m_pWordSpr = CreateSlotPicture(kSignWord);
    AttachToSlot(m_pLowerAni.get(), "dun_wz", m_pWordSpr.get());
    Sprite* number = CreateSlotPicture(FormatText("basegame2_Nub0%d.png", m_iIndex + 1));
    number->setPositionY(-5);
    AttachToSlot(m_pLowerAni.get(), "dun_shuzi", number);
    m_pUpperAni = AddSkeleton(this, kSkeleton, {.loop = kSignIdle});
    m_pDoneSpr = AddSlotPicture(this, "basegame2_dp_3.png");
}

// A locked one is held in the first pose of its unlocking.
void Thor_PaiZi::SetType(State state, bool animate) {
    static constexpr struct {
        const char *lowerChange, *upperChange, *upperLoop;
    } kLooks[] = {{"dun_yd_d", "dun_yd_u", ""},
                  {"dun_jiesuo_d", "dun_jiesuo_u", "dun_tishi"},
                  {"", "", ""},
                  {"", "", "dun_jiesuo_u"}};
    const auto& look = kLooks[state];
    const Motion upper{animate ? look.upperChange : "", look.upperLoop};
    PlayMotion(m_pLowerAni.get(), {animate ? look.lowerChange : "", kSignIdle});
    PlayMotion(m_pUpperAni.get(), upper);
    m_pUpperAni->setVisible(!upper.once.IsNone() || !upper.loop.IsNone());
    m_pUpperAni->setTimeScale(state == kLocked ? 0 : 1);
    m_pDoneSpr->setVisible(state == kPassed);
    ChangeSlotPicture(m_pWordSpr.get(), state == kNext ? "basegame2_dp_WZ_sf.png" : kSignWord);
}

}  // namespace SLOTCOMMON_NS
