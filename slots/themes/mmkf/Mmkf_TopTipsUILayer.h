// The banner above Mmkf's reels.
#pragma once

#include "framework/FormatText.h"
#include "framework/PZGameLayer.h"
#include "slots/framework/shared/SlotPictures.h"

namespace SLOTCOMMON_NS {

// Three pictures take turns on it.
class Mmkf_TopTipsUILayer : public PZGameLayer {
public:
    void onEnter() override {
        PZGameLayer::onEnter();
        setCascadeOpacityEnabled(true);
        m_pTitle = AddSlotPicture(this, TitleName());
        PlayRoll();
    }
    void PlayRoll() { schedule(&Mmkf_TopTipsUILayer::ChangeTitle, 15); }
    void StopRoll() { unschedule(&Mmkf_TopTipsUILayer::ChangeTitle); }

private:
    std::string TitleName() const { return FormatText("mmkf_frame_title0%d.png", m_iTitle + 1); }
    void ChangeTitle(float) {
        m_iTitle = (m_iTitle + 1) % 3;
        ChangeSlotPicture(m_pTitle.get(), TitleName());
    }

    WeakRef<Sprite> m_pTitle;
    int m_iTitle = 0;
};

}  // namespace SLOTCOMMON_NS
