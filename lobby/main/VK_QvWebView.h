// A web page in a window of the game.
#pragma once

#include <functional>
#include <string>

#include "framework/PZGameLayer.h"

// There is one at a time. The page hands back commands through a scheme of its own.
class VK_QvWebView : public PZGameLayer {
public:
    VK_QvWebView();
    ~VK_QvWebView() override;
    static VK_QvWebView* create() { return make<VK_QvWebView>(); }
    static VK_QvWebView* sharedMyWebView();

    // Orientation: 0 landscape, 1 portrait.
    void createWebView(const Size& size, const Vec2& centre, const std::string& url, const std::string& title,
                       int orientation);
    void onBtnClose(Ref* sender);

    std::function<void(const std::string& command)> m_returnCallBack;
};
