#include "slots/framework/shared/Slot_SoundManage.h"

#include "slots/framework/shared/Slot_BaseSound.h"

namespace SLOTCOMMON_NS {

Slot_SoundManage* Slot_SoundManage::getInstance() {
    static auto* instance = new Slot_SoundManage;
    return instance;
}

void Slot_SoundManage::StopSoundByName(const std::string& name) {
    New_SoundManage::StopSoundByName(CheckFileName(name) ? name : name + ".mp3");
}

void Slot_SoundManage::StopAnySoundAndMusic() {
    New_SoundManage::StopAnySoundAndMusic();
    Slot_BaseSound::ResumeBackGroundMusic();
}

}  // namespace SLOTCOMMON_NS
