#include "slots/windows/activities/Slot_BaseJbdjCxAni.h"

#include "common/ComMethod.h"

namespace SLOTCOMMON_NS {

void Slot_BaseJbdjCxAni::onEnter() {
    static constexpr float kFade = 0.2f;
    PZGameLayer::onEnter();
    m_share.LogUse();
    m_pColorLayer = ComMethod::AddBgLayerColor(this, 160, kFade);
    setTouchMode(TouchMode::OneByOne);
    setTouchEnabled(true);
    auto* box = make<PropBagBox>(m_share, PropBagBox::Style{.openOnlyBag = "wyjb_cx_5dragons",
                                                            .openWinAndBag = "yjb_cx_d_5dragons",
                                                            .noteFont = 22});
    box->onLeave = [this] { m_pColorLayer->runAction(FadeTo::create(kFade, 0)); };
    box->onArrival = [this] { BaoXiangFlyEnd(); };
    addChild(box);
}

void Slot_BaseJbdjCxAni::BaoXiangFlyEnd() {
    setTouchEnabled(false);
    setVisible(false);
    if (!m_pMainUILayer) return;
    m_pMainUILayer->RefreshJbdjIcon();
    m_pMainUILayer->CallBackShowBigWin();
}

}  // namespace SLOTCOMMON_NS
