// The reels and symbols of Pearl and Vozo.
#pragma once

#include "slots/families/choice/ChoiceGameStyle.h"
#include "slots/framework/reels/Slot_BaseRoller.h"
#include "slots/framework/reels/Slot_PictureIcon.h"

namespace SLOTCOMMON_NS {

class ChoiceGame_Icon : public Slot_PictureIcon {
public:
    ChoiceGame_Icon(Slot_BaseRoller* reel, const ChoiceGameStyle& game)
        : Slot_PictureIcon(reel, game.Own("frame_icon_%d.png")), m_game(game) {}

protected:
    std::string PictureOf(int id) const override;

private:
    const ChoiceGameStyle& m_game;
};

// Fifty steps a second.
class ChoiceGame_Roller : public Slot_BaseRoller {
public:
    ChoiceGame_Roller(Slot_BaseMainUILayer* screen, const ChoiceGameStyle& game);
    void onEnter() override;

private:
    const ChoiceGameStyle& m_game;
};

}  // namespace SLOTCOMMON_NS
