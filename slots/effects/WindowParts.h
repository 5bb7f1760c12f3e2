// What the windows around a slot game are made of.
#pragma once

#include <string>

#include "common/pieces/Pieces.h"
#include "slots/framework/screen/Slot_BaseMainUILayer.h"
#include "slots/framework/shared/SlotPictures.h"

namespace SLOTCOMMON_NS {

// The colour of plain texts on the panels.
inline constexpr Color3B kPanelTextColor{217, 92, 104};

// For windows that only a main screen opens.
template <class Create>
void AddSlotEffect(const char* name, Create create) {
    Windows::Add(name, [create](const WindowRequest& request) -> Node* {
        auto* screen = dynamic_cast<Slot_BaseMainUILayer*>(request.host);
        return screen ? create(screen, request) : nullptr;
    });
}
// The same for one that needs no more than its screen.
template <class Window>
void AddSlotEffect(const char* name) {
    AddSlotEffect(name,
                  [](Slot_BaseMainUILayer* screen, const WindowRequest&) { return make<Window>(screen); });
}

// Face and caption are frames of loaded sheets.
struct SlotButton {
    std::string name, face, caption = {};
    Vec2 place = {};
    float scale = 1;
};
// Without its face it takes touches all the same, so that no window is a trap.
ui::Button* AddSlotButton(Node* parent, const SlotButton& look, Click click);

// The panel of all questions, from "gamebase_box_msg_u.plist".
Node* AddSlotPanel(Node* parent, const Size& size, const Vec2& place = {});

}  // namespace SLOTCOMMON_NS
