// The root view of Ace2, its loading screen and its message box.
#pragma once

#include "slots/themes/ace/Ace_GameView.h"
#include "slots/themes/ace2/Ace2_GameLogic.h"
#include "slots/themes/ace2/Ace2_MainUILayer.h"

namespace SLOTCOMMON_NS {

class Ace2_MsgBox : public Slot_ThemeMsgBox<Ace2_MsgBox> {
public:
    Ace2_MsgBox();
};

// Its panels and lines go before the rest.
class Ace2_GameLoading : public Ace_CardLoading {
public:
    Ace2_GameLoading();
    void onEnter() override;
    void Leave() override;

private:
    WeakRef<Node> m_pUINode;
};

class Ace2_GameView : public Slot_ThemeView<Ace2_GameLogic, Ace2_MsgBox, Ace2_GameLoading, Ace2_MainUILayer> {
public:
    explicit Ace2_GameView(Slot_MoreGameDelegate* delegate)
        : Slot_ThemeView(delegate, AceFiles(Ace2Style(), {"base_lod", "game_loading"})) {}
};

}  // namespace SLOTCOMMON_NS
