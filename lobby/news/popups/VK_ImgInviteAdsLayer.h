// The advertisement for inviting friends. No screen opens it at present.
#pragma once

#include "lobby/news/popups/ImagePopup.h"

// The lobby has no activity for invitations, so the picture's button closes it as its cross does.
class VK_ImgInviteAdsLayer : public ImagePopup {
public:
    void onEnter() override {
        ImagePopup::onEnter();
        ShowPicture({.name = "XK_ad_invite.png", .closeAreas = {{903, 543, 50, 50}, {363, 33, 240, 80}}});
    }
};
