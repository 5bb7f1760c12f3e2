// The picture that explains an activity, over a darkened game.
#pragma once

#include <functional>
#include <string>

#include "framework/PZGameLayer.h"

// Any tap closes it. Without its picture it goes at once.
class QvGameActiGuideLayer : public PZGameLayer {
public:
    // A plain name; a downloaded file comes before a shipped one.
    void initGameActiGuideLayer(const std::string& picture) { m_strPicture = picture; }

    void onEnter() override;
    void onBtnConfirm();

    std::function<void(int)> m_funcClose;

private:
    std::string m_strPicture;
};
