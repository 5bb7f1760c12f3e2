#include "tests/slots/themes/ThemeSuite.h"
#include "tests/slots/themes/ace2/Ace2Case.h"

namespace SLOTCOMMON_NS {

INSTANTIATE_TEST_SUITE_P(Ace2, ThemeSuite, testing::Values(&kAce2Case));

}  // namespace SLOTCOMMON_NS
