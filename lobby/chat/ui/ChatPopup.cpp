#include "lobby/chat/ui/ChatPopup.h"

#include "common/pieces/Pieces.h"

void ChatPopup::onEnter() {
    PZGameLayer::onEnter();
    setTouchMode(TouchMode::OneByOne);
    setTouchEnabled(true);
}

bool ChatPopup::onTouchBegan(Touch*, Event*) {
    RemoveSoon(this);
    return false;
}

void ChatPopup::Report(int choice) const {
    if (const auto chosen = m_fnChosen) chosen(choice);
}

void ChatPopup::ReportAndClose(int choice) {
    RemoveSoon(this);
    Report(choice);
}
