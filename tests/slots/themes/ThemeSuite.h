// The one test for all themes. A theme's folder of tests has its case, and a file with this line:
//
//     INSTANTIATE_TEST_SUITE_P(Train, ThemeSuite, testing::Values(&kTrainCase));
//
// GAMECORE_LOG=1 shows the log. Tests of its own make a ThemePlayer in a GameTest.
#pragma once

#include "tests/kit/GameTest.h"
#include "tests/slots/themes/ThemePlayer.h"

namespace SLOTCOMMON_NS {

class ThemeSuite : public GameTest, public testing::WithParamInterface<const ThemeEntry*> {
protected:
    ThemeSuite();
};

}  // namespace SLOTCOMMON_NS
