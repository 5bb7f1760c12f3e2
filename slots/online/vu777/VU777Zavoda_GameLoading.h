// The loading screen of the 777 room.
#pragma once

#include <array>

#include "slots/framework/reels/Slot_BaseRoller.h"
#include "slots/framework/view/Slot_BaseGameLoading.h"

namespace SLOTONLINE_NS {

using namespace SLOTCOMMON_NS;

class VU777Zavoda_LoadingRoller : public Slot_BaseRoller {
public:
    VU777Zavoda_LoadingRoller();

protected:
    Slot_BaseIcon* NewIcon() override;
    int getItemRandId() override { return Random::between(1, 4); }
};

// Five small reels, which stop one by one as the progress grows.
class VU777Zavoda_GameLoading : public Slot_BaseGameLoading {
public:
    void onEnter() override;
    void SetProgressValue(float part) override;
    void SetProgressVisible(bool) override {}
    void Leave() override {}  // the view removes it when the room's screen comes
    // All of them spin again.
    void StartRoller();

private:
    static constexpr int kReels = 5;
    void AddReels(float middle);

    WeakRef<Label> m_pPercentLabel;
    std::array<WeakRef<Slot_BaseRoller>, kReels> m_pLoadingReels;
    std::array<WeakRef<Sprite>, kReels> m_pLoadLights;
    int m_iStoppedReels = 0;
};

}  // namespace SLOTONLINE_NS
