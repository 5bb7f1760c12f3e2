#include "slots/framework/slotlobby/Slot_JackpotInfo.h"

namespace SLOTCOMMON_NS {

void Slot_JackpotInfo::ReadJackpotInfo() {}
void Slot_JackpotInfo::WriteJackpotInfo() {}
int64_t Slot_JackpotInfo::GetJackpot(int) { return 0; }
void Slot_JackpotInfo::SetJackpot(int, int64_t) {}

}  // namespace SLOTCOMMON_NS
