#include "lobby/main/VK_QvWebView.h"

#include "app/GameSceneBase.h"
#include "app/ScreenShape.h"
#include "common/messages/GameMsgBox.h"
#include "common/pieces/Pieces.h"
#include "framework/ModalMask.h"
#include "framework/Text.h"

namespace {

VK_QvWebView* g_pMywebView = nullptr;

int OrientationNow() {
    const Size size = Director::getInstance()->getWinSize();
    return GameSceneBase::m_iGameOrientation = size.width <= size.height;
}

// The rest of an address may hold a login or a password, which no log may know.
std::string WithoutQuery(const std::string& url) { return url.substr(0, url.find('?')); }

}  // namespace

VK_QvWebView::VK_QvWebView() : m_iOrientationBefore(OrientationNow()), m_iOrientation(m_iOrientationBefore) {
    g_pMywebView = this;
}

VK_QvWebView::~VK_QvWebView() {
    if (g_pMywebView == this) g_pMywebView = nullptr;
}

VK_QvWebView* VK_QvWebView::sharedMyWebView() { return g_pMywebView; }

void VK_QvWebView::Close() {
    if (g_pMywebView && g_pMywebView->isRunning()) g_pMywebView->onBtnClose(nullptr);
}

void VK_QvWebView::createWebView(const Size& size, const Vec2& centre, const std::string& url,
                                 const std::string& title, int orientation) {
    setOrientation(orientation);
    m_pMask = AddModalMask(this, 180);
    AddPage(size, centre, url);
    AddTopBar(size, centre, title);
    schedule([this](float) { GiveWayToMessage(); }, "messages");
}

// The platform draws pages in front of all else.
void VK_QvWebView::GiveWayToMessage() {
    const bool isFree = !GameMsgBox::shareMessageBox()->IsSeen();
    if (isFree == isVisible()) return;
    setVisible(isFree);
    m_pMask->setTouchEnabled(isFree);
}

void VK_QvWebView::AddPage(const Size& size, const Vec2& centre, const std::string& url) {
    ui::WebView* page = ui::WebView::create();
    page->setName("web_page");
    page->setContentSize(size);
    page->setPosition(centre);
    page->setScalesPageToFit(true);
    page->setJavascriptInterfaceScheme("kestrova");
    page->setOnDidFinishLoading(
        [this](ui::WebView* view, const std::string& loaded) { onWebViewDidFinishLoading(view, loaded); });
    page->setOnJSCallback([this](ui::WebView*, const std::string& link) { jsCallBack(link); });
    page->loadURL(url);
    addChild(page);

    m_pLoadingIcon = PutAt(this, Sprite::create("webView_icon_loading.png"), centre, 100);
    m_pLoadingIcon->runAction(RepeatForever::create(RotateBy::create(1, 360)));
}

void VK_QvWebView::AddTopBar(const Size& size, const Vec2& centre, const std::string& title) {
    Scale9Sprite* bar = Scale9Sprite::create("vorn_webview_ad_top_bar.png");
    bar->setContentSize({size.width, bar->getContentSize().height});
    bar->setAnchorPoint({0.5f, 0});
    PutAt(this, bar, centre + Vec2(0, size.height / 2));

    ui::Button* close = ui::Button::create("vorn_webview_btn_other_0.png");
    close->addClickEventListener([this](Ref* sender) { onBtnClose(sender); });
    PutAt(bar, close, {MiddleOf(*close).x, MiddleOf(*bar).y}, 0, "btn_close_page");
    if (!title.empty()) AddText(bar, title, {34, {255, 215, 73}}, MiddleOf(*bar));
}

void VK_QvWebView::onWebViewDidFinishLoading(ui::WebView* view, const std::string& url) {
    log("onWebViewDidFinishLoading, url is %s", WithoutQuery(url).c_str());
    view->setVisible(true);
    m_bLoaded = true;
    if (m_pLoadingIcon) m_pLoadingIcon->removeFromParent();
}

void VK_QvWebView::jsCallBack(const std::string& url) {
    constexpr std::string_view kClose = "_close";
    log("jsCallBack, url is %s", WithoutQuery(url).c_str());
    const std::vector<std::string> parts = SplitAtAny(url, "?");
    if (parts.size() < 2) return log("error myCallBack, url split str is [enter?]");
    std::string command = parts[1];
    const bool closes = command.find(kClose) != std::string::npos;
    if (command.ends_with(kClose)) command.resize(command.size() - kClose.size());
    const RefPtr<Node> keep = this;
    if (m_returnCallBack) m_returnCallBack(command);
    if (closes) AddNextFrameToDo(&VK_QvWebView::onBtnClose);
}

void VK_QvWebView::setOrientation(int orientation) {
    m_iOrientation = orientation;
    ScreenShape::Turn(orientation == 0);
}

void VK_QvWebView::restoreOrientation() {
    if (m_iOrientation != m_iOrientationBefore) ScreenShape::Turn(m_iOrientationBefore == 0);
}

void VK_QvWebView::onBtnClose(Ref*) {
    restoreOrientation();
    AddNextFrmaeToDoNew([this](Ref*) { removeFromParent(); });
}
