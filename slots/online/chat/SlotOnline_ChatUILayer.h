// The window of a table's chat.
#pragma once

#include "slots/online/room/SlotOnline_MainUILayer.h"

namespace SLOTONLINE_NS {

// It enters hidden, and hears no touches then. While it's shown it takes all of them, and one beside it asks
// the room to close it. Its list follows the newest line until the player scrolls.
class SlotOnline_ChatUILayer : public PZGameLayer {
public:
    static SlotOnline_ChatUILayer* create(SlotOnline_MainUILayer* room) {
        return make<SlotOnline_ChatUILayer>(room);
    }
    explicit SlotOnline_ChatUILayer(SlotOnline_MainUILayer* room) : m_pRoomLayer(room) {}

    void onEnter() override;
    bool onTouchBegan(Touch* touch, Event* event) override;
    void SetNeedVisible(bool shown) { setVisible(shown); }
    // Its content is built after so many seconds.
    void OnReceiveNewMessage(const SlotOnline_ChatMsgInfo& line, float delay = 0);
    // All that the logic has kept. No code calls it at present.
    void NextFrameAddChatMsgDate(Ref*);

private:
    void AddList();
    void AddInputRow();
    void OnBtnFace();
    void OnBtnSend();
    void CallbackPitchOnFaceID(int index);
    void CallBackScrollViewEvent(ui::ScrollView::EventType type);

    const WeakRef<SlotOnline_MainUILayer> m_pRoomLayer;
    WeakRef<Node> m_pBackground;
    WeakRef<ui::ListView> m_pList;
    WeakRef<ui::EditBox> m_pEditBox;
    bool m_bFollow = true;
};

}  // namespace SLOTONLINE_NS
