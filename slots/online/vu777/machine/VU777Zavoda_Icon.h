// A symbol of the 777 machine.
#pragma once

#include "slots/framework/reels/Slot_PictureIcon.h"
#include "slots/online/vu777/VU777Zavoda_Records.h"

namespace SLOTONLINE_NS {

// A blank keeps its place on the strip, and draws nothing.
class VU777Zavoda_Icon : public Slot_PictureIcon {
public:
    explicit VU777Zavoda_Icon(Slot_BaseRoller* reel, bool isFeature = false)
        : Slot_PictureIcon(reel, isFeature ? "cz777_feature_%d.png" : "cz777_icon_%d.png") {
        setCascadeOpacityEnabled(true);
    }

    // Once it's on stage.
    void setIcon(int id) override {
        id == kBlank ? Slot_BaseIcon::setIcon(id) : Slot_PictureIcon::setIcon(id);
        if (m_pPicture) m_pPicture->setVisible(id != kBlank);
    }
};

}  // namespace SLOTONLINE_NS
