#include "slots/online/chat/SlotOnline_FaceUI.h"

#include "slots/framework/shared/SlotPictures.h"

namespace SLOTONLINE_NS {

SlotOnline_FaceUI::SlotOnline_FaceUI() {
    setName(kName);
    SetNeedDiableOtherTouch(true);
}

void SlotOnline_FaceUI::Open(Node* parent, const Vec2& place, std::function<void(int index)> chosen) {
    constexpr int kInFront = 100;
    auto* faces = make<SlotOnline_FaceUI>();
    faces->SetCallBackInfo(std::move(chosen));
    PutAt(parent, faces, place, kInFront);
}

void SlotOnline_FaceUI::AddFaces() {
    AddPlist("VZ_lb_chat_res.plist");
    AddFaceGrid(SLOTCOMMON_NS::AddSlotPicture(this, "Slot_4P_chat_input_bq_bg.png"),
                "VZ_chat_input_bq_%d.png", {44, 144});
}

}  // namespace SLOTONLINE_NS
