// The advertisement "XK_ad_tjbx.png". No screen opens it at present.
#pragma once

#include "lobby/news/popups/ImagePopup.h"

class VK_ImgTJBXAdsLayer : public ImagePopup {
public:
    void onEnter() override {
        ImagePopup::onEnter();
        ShowPicture({.name = "XK_ad_tjbx.png", .closeAreas = {{903, 543, 50, 50}}});
    }
};
