// The emoji of a table's chat.
#pragma once

#include "lobby/chat/ui/Lobby_FaceUI.h"

namespace SLOTONLINE_NS {

// While it's open nothing else hears touches.
class SlotOnline_FaceUI : public Lobby_FaceUI {
public:
    static constexpr const char* kName = "SlotOnline_FaceUI";
    SlotOnline_FaceUI();
    // In front of the parent's other children.
    static void Open(Node* parent, const Vec2& place, std::function<void(int index)> chosen);

protected:
    void AddFaces() override;
};

}  // namespace SLOTONLINE_NS
