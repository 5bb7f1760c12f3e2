// The chat at the bottom of the slot lobby.
#pragma once

#include "framework/PZGameLayer.h"

class ChatLines;

namespace SLOTCOMMON_NS {

// Shows the latest lines, a dot while somebody's message is unread, and a sign while there is a quiz. A tap
// opens the chat over the slot lobby, at the message if there is one.
class Slot_SmallChatLayer : public PZGameLayer {
public:
    static Slot_SmallChatLayer* create() { return make<Slot_SmallChatLayer>(); }

    void onEnter() override;
    void OnTimer(int id) override;

private:
    void OnBtnShowChatLayer();
    void AddLines();
    void RefreshDot();
    void CheckQuestionActSmallShow();

    WeakRef<ui::Button> m_pStrip;
    WeakRef<ChatLines> m_pLines;
    WeakRef<Node> m_pDot, m_pQuiz;
};

}  // namespace SLOTCOMMON_NS
