// The root view of a theme.
#pragma once

#include "framework/RunLater.h"
#include "slots/framework/screen/Slot_BaseMainUILayer.h"
#include "slots/framework/view/Slot_BaseGameView.h"

namespace SLOTCOMMON_NS {

// Puts a theme's own parts into the common start. For most themes it's all that their view needs:
//
//     class Train_GameView
//         : public Slot_ThemeView<Train_GameLogic, Train_MsgBox, Train_GameLoading, Train_MainUILayer> {
//     public:
//         explicit Train_GameView(Slot_MoreGameDelegate* delegate)
//             : Slot_ThemeView(delegate, {.folder = "train",
//                                         .searched = {"music", "ani"},
//                                         .texts = "train.txt",
//                                         .steps = {{{"line_Eff"}}, {{"wheel_Eff", "S4_Eff"}}}}) {}
//     };
template <class Logic, class MsgBox, class Loading, class MainUILayer>
class Slot_ThemeView : public Slot_BaseGameView {
public:
    using Slot_BaseGameView::Slot_BaseGameView;

    Slot_BaseGameLogic* shareGameLogic() override { return Logic::shareGameLogic(); }
    Slot_BaseMsgBox* shareMessageBox() override { return MsgBox::shareMessageBox(); }
    Slot_BaseGameLoading* createGameLoading() override { return make<Loading>(); }
    Slot_BaseMainUILayer* createMainUILayer() override { return make<MainUILayer>(); }

protected:
    // For a CallBackRemoveLodingLayer whose loading screen stays for a while.
    void BringScreenInFront(float delay) {
        constexpr int kInFrontOfLoading = 201;
        RunLater(this, delay, [this] {
            if (m_pMainUILayer) m_pMainUILayer->setLocalZOrder(kInFrontOfLoading);
        });
    }
};

}  // namespace SLOTCOMMON_NS
