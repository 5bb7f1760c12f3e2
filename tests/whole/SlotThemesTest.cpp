#include "app/Rooms.h"
#include "lobby/logic/records/GameRows.h"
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

TEST_F(AllSlotThemes, AreSlotGamesForTheLobby) {
    RegisterRooms();
    for (const int id : SlotThemes::Ids()) EXPECT_TRUE(IsGameOf(id, kSlot)) << id << " has no row";
}

}  // namespace
}  // namespace SLOTCOMMON_NS
