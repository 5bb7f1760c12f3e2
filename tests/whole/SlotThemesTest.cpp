#include "app/Rooms.h"
#include "slots/framework/entry/SlotThemes.h"
#include "tests/kit/GameTest.h"
#include "tests/slots/themes/ThemeCase.h"

namespace SLOTCOMMON_NS {
namespace {

using AllSlotThemes = GameTest;

TEST_F(AllSlotThemes, HaveACaseForTheCommonTest) {
    RegisterRooms();
    std::vector<int> cases;
    for (const ThemeEntry* entry : ThemeEntry::All()) cases.push_back(entry->Make().id);
    EXPECT_THAT(cases, testing::IsSupersetOf(SlotThemes::Ids()));
}

}  // namespace
}  // namespace SLOTCOMMON_NS
