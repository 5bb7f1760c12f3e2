// The root view of the 777 room, and its message box.
#pragma once

#include "slots/framework/shared/Slot_BaseMsgBox.h"
#include "slots/framework/view/Slot_ThemeView.h"
#include "slots/online/vu777/VU777Zavoda_GameLoading.h"
#include "slots/online/vu777/VU777Zavoda_GameLogic.h"
#include "slots/online/vu777/VU777Zavoda_MainUILayer.h"

namespace SLOTONLINE_NS {

class VU777Zavoda_MsgBox : public Slot_ThemeMsgBox<VU777Zavoda_MsgBox> {
public:
    VU777Zavoda_MsgBox();
};

// Its loading screen stays until the player has a seat.
class VU777Zavoda_GameView : public Slot_ThemeView<VU777Zavoda_GameLogic, VU777Zavoda_MsgBox,
                                                   VU777Zavoda_GameLoading, VU777Zavoda_MainUILayer> {
public:
    explicit VU777Zavoda_GameView(Slot_MoreGameDelegate* delegate);

    void CallBackResUpdateEnd(int code) override;
    void CallBackLoadingEnd() override;
};

}  // namespace SLOTONLINE_NS
