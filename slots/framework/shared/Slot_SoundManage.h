// The player of the slots' effects.
#pragma once

#include "common/sound/New_SoundManage.h"

namespace SLOTCOMMON_NS {

// Has its own sounds, so that a theme that stops all of its effects leaves those of the lobby alone.
class Slot_SoundManage : public New_SoundManage {
public:
    static Slot_SoundManage* getInstance();
    // The name may lack its ending, as it does for Slot_BaseSound.
    void StopSoundByName(const std::string& name);
    // What a theme does when it leaves. Music that was lowered gets its volume back.
    void StopAnySoundAndMusic();

private:
    Slot_SoundManage() = default;
};

}  // namespace SLOTCOMMON_NS
