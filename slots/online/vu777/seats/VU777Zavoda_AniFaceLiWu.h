// The gift of a big win, on its way from one seat to another.
#pragma once

#include "app/table/FaceAni.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/online/vu777/VU777Zavoda_Records.h"

namespace SLOTONLINE_NS {

class VU777Zavoda_AniFaceLiWu : public ns_agame_qv_game::AniFace {
public:
    VU777Zavoda_AniFaceLiWu(const Vec2& from, const Vec2& to, Gift gift)
        : AniFace(gift == kGiftLucky ? ns_agame_qv_game::kFaceLucky : ns_agame_qv_game::kFaceLightSticks,
                  from, to, nullptr),
          m_gift(gift) {}

    void onEnter() override {
        AniFace::onEnter();
        Slot_BaseSound::PlayEffectSound(m_gift == kGiftLucky ? "cz777_lucky" : "cz777_Light_sticks");
    }

private:
    const Gift m_gift;
};

}  // namespace SLOTONLINE_NS
