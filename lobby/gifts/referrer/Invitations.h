// How the player passes on his invitation.
#pragma once

#include "common/IGameBaseCallBack.h"
#include "common/ShareKind.h"
#include "framework/PZGameLayer.h"
#include "framework/WeakListener.h"
#include "lobby/main/TextFields.h"

struct InvitationChannel {
    int platform;  // as the device knows it
    const char* title;
    int shareType;     // in the link, unless other ways of charging are shown
    bool namesPlayer;  // the link has his id and a picture
    ShareKind hostCode;
};

// The server says whether the window builds the link or leaves the share to its host.
void ShareInvitation(const InvitationChannel& channel, const WeakListener<IGameBaseCallBack>& host);
// The text with his id, to the clipboard.
void CopyInvitation(PZGameLayer* layer);
// Where he types who has invited him.
ui::TextField* CreateReferrerField(float fontSize, const Color4B& hintColor, const Color4B& textColor);
