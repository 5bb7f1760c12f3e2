// What Pearl and Vozo are both drawn with.
#pragma once

#include "slots/families/choice/ChoiceGameStyle.h"
#include "tests/slots/themes/ThemeArt.h"

namespace SLOTCOMMON_NS {

// The choice's skeleton has so many animations, which show nothing and last for three seconds. The theme adds
// its captions, fonts and outline.
ThemeArt ChoiceGameArt(const ChoiceGameStyle& game, const std::string& choiceSkeleton, int animations);

}  // namespace SLOTCOMMON_NS
