// A web page in a window of the game.
#pragma once

#include <functional>
#include <string>

#include "framework/PZGameLayer.h"

// There is one at a time. The page hands back commands by following links with the scheme "kestrova": the
// command is what stands behind the "?". With "_close" in it, the window closes too. While there is a
// message, the window is hidden.
class VK_QvWebView : public PZGameLayer {
public:
    VK_QvWebView();
    ~VK_QvWebView() override;
    static VK_QvWebView* create() { return make<VK_QvWebView>(); }
    static VK_QvWebView* sharedMyWebView();
    // Does nothing if there is none on stage.
    static void Close();

    // Orientation: 0 landscape, 1 portrait. The screen turns back when the window closes.
    void createWebView(const Size& size, const Vec2& centre, const std::string& url, const std::string& title,
                       int orientation);
    void setOrientation(int orientation);
    void restoreOrientation();
    void onBtnClose(Ref* sender);
    bool getIsLoadingCopStatus() const { return m_bLoaded; }

    std::function<void(const std::string& command)> m_returnCallBack;

private:
    void AddPage(const Size& size, const Vec2& centre, const std::string& url);
    void AddTopBar(const Size& size, const Vec2& centre, const std::string& title);
    void onWebViewDidFinishLoading(ui::WebView* view, const std::string& url);
    void jsCallBack(const std::string& url);
    void GiveWayToMessage();

    const int m_iOrientationBefore;
    int m_iOrientation;
    bool m_bLoaded = false;  // the first page is there
    WeakRef<Sprite> m_pLoadingIcon;
    WeakRef<LayerColor> m_pMask;
};
