// Little moves of the parts of pop-ups that count a win up.
#pragma once

#include "framework/framework.h"

namespace SLOTCOMMON_NS {

// The amount swings as it comes, and throbs once when it has been counted.
void SwingAmount(Node* amount);
void ThrobAmount(Node* amount);
// The button springs up out of nothing. Its last swing scales it by so much.
void SpringUp(ui::Button* button, float lastSwing);
// All but the dimmer goes at once, and that fades.
void ClearPopUp(Node* popUp, Node* dimmer, float seconds);

}  // namespace SLOTCOMMON_NS
