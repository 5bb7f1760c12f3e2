#include "slots/framework/shared/Slot_BaseShareLayer.h"

namespace SLOTCOMMON_NS {

void Slot_BaseShareLayer::setData(int, int, int64_t, int) {}
void Slot_BaseShareLayer::doScreenShotAndShare(Node*, std::function<void()> done) {
    if (done) done();
}
void Slot_BaseShareLayer::CallBackShot(bool, const std::string&) {}

}  // namespace SLOTCOMMON_NS
