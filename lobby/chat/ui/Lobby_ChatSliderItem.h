// One message in a list of the chat.
#pragma once

#include <string>
#include <vector>

#include "lobby/chat/ui/MessageCell.h"

// By its kind a speech bubble, a notice of the system, which may have a link, or an invitation to send coins.
class Lobby_ChatSliderItem : public MessageCell {
public:
    // In union mode the union's id before the text isn't shown.
    static Lobby_ChatSliderItem* create(const Size& size, const CM_ChatMsgInfo& message,
                                        bool unionMode = false) {
        return make<Lobby_ChatSliderItem>(size, message, unionMode);
    }
    Lobby_ChatSliderItem(const Size& size, const CM_ChatMsgInfo& message, bool unionMode);

private:
    void setChatSliderItem(const std::string& text);
    void setInviteSendMoneyItem();
    void setSystemSliderItem();
    void OnBtnCallBackGameEvent() const;

    int m_iEventID = 0;  // the lobby's action behind a notice's link
    std::string m_strEventParam;
};
