#include "lobby/main/VK_QvWebView.h"

static VK_QvWebView* g_pMywebView = nullptr;

VK_QvWebView::VK_QvWebView() { g_pMywebView = this; }

VK_QvWebView::~VK_QvWebView() {
    if (g_pMywebView == this) g_pMywebView = nullptr;
}

VK_QvWebView* VK_QvWebView::sharedMyWebView() { return g_pMywebView; }

void VK_QvWebView::createWebView(const Size& size, const Vec2& centre, const std::string& url,
                                 const std::string& title, int orientation) {}

void VK_QvWebView::onBtnClose(Ref* sender) { removeFromParent(); }
