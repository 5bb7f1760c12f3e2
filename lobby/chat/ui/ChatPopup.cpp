#include "lobby/chat/ui/ChatPopup.h"

#include "lobby/chat/ui/ChatParts.h"

void ChatPopup::onEnter() {
    PZGameLayer::onEnter();
    setTouchMode(TouchMode::OneByOne);
    setTouchEnabled(true);
}

bool ChatPopup::onTouchBegan(Touch*, Event*) {
    chat_parts::RemoveAfterFrame(this);
    return false;
}

void ChatPopup::Report(int choice) const {
    if (const auto chosen = m_fnChosen) chosen(choice);
}

void ChatPopup::ReportAndClose(int choice) {
    chat_parts::RemoveAfterFrame(this);
    Report(choice);
}
