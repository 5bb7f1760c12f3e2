// The latest lines of a table's chat, at the side of the screen.
#pragma once

#include "slots/online/room/SlotOnline_MainUILayer.h"

namespace SLOTONLINE_NS {

// A tap asks the room for the chat's window. A single emoji can be sent from here.
class SlotOnline_ChatListUILayer : public PZGameLayer {
public:
    static SlotOnline_ChatListUILayer* create(SlotOnline_MainUILayer* room) {
        return make<SlotOnline_ChatListUILayer>(room);
    }
    explicit SlotOnline_ChatListUILayer(SlotOnline_MainUILayer* room) : m_pRoomLayer(room) {}

    void onEnter() override;
    void OnReceiveNewMessage(const SlotOnline_ChatMsgInfo& line);

private:
    void OnBtnChat();
    void OnBtnFace();
    void CallbackPitchOnFaceID(int index);

    const WeakRef<SlotOnline_MainUILayer> m_pRoomLayer;
    WeakRef<ui::ListView> m_pList;
};

}  // namespace SLOTONLINE_NS
