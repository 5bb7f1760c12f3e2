// The picture bulletin of "game_img_bull.conf".
#pragma once

#include <optional>

#include "lobby/news/popups/ImagePopup.h"
#include "lobby/news/popups/PopupRule.h"

class VK_ImgBullLayer : public ImagePopup {
public:
    static void ReadActData();
    // Reads the file again.
    static bool IfShowImgBullLayer();

    void onEnter() override;

private:
    struct ImgBullInfo {
        PopupRule rule;
        PopupPicture popup;
        int activity;  // which the lobby must show, unless it's 0
        bool tagsFit;
    };
    static inline std::optional<ImgBullInfo> m_pImgBullInfo;

    void ReportClose(int buttonAction) override;
    void ReportGo(int buttonAction) override;
};
