/*
 * Loads one picture and shows one of three views: the content, the spinner or the error. onEnter
 * builds all three and asks the downloader, whose answer comes to CallBackGameImgDown and leads to
 * the content or the error. A tap on the error view goes through ReloadUrl and starts over. Taps
 * in the area and on the button both end in ClickEvent.
 */
#include "lobby/news/events/QvEventContentLayer.h"

#include "lobby/logic/Shorthands.h"
#include "lobby/news/events/EventData.h"
#include "lobby/news/shared/NewsParts.h"
#include "update/ImgDownLoader.h"

static constexpr const char* kPagePicture = "Content";

void QvEventContentLayer::AddNothingToShow(Node* parent, const std::string& reason) {
    AddFrame(parent, "VK_adlb_error.png", {0, 20});
    AddText(parent, reason, {30, {254, 107, 131}}, {0, -120});
}

void QvEventContentLayer::onEnter() {
    PZGameLayer::onEnter();
    AddViews();
    setTouchMode(TouchMode::OneByOne);
    // Touches go on to whatever else listens, such as controls beneath the page.
    setSwallowsTouches(false);
    setTouchEnabled(true);
    // Has to precede Fetch, which may deliver the picture before it returns; shown afterwards, the
    // spinner would replace the finished page.
    ShowOnly(m_pLoading);
    if (!Fetch()) ShowOnly(m_pError);
}

void QvEventContentLayer::onExit() {
    // The downloader holds this page as a listener and mustn't call it once it has left the stage.
    ImgDownLoader::getInstance()->RemoveInterface(this);
    PZGameLayer::onExit();
}

void QvEventContentLayer::AddViews() {
    constexpr int kPageIsMissingText = 769;
    m_pContent = AddGroup(this);
    m_pContent->setCascadeColorEnabled(true);
    // As a child of the content, the button appears only together with the picture, and order 10
    // keeps it above the picture's 0.
    if (m_button)
        PutAt(m_pContent, CreateGoButton(this, m_button->caption, m_button->scale, [this] { ClickEvent(); }),
              m_button->place, 10);

    m_pLoading = PutAt(this, Sprite::create("webView_icon_loading.png"));
    m_pLoading->setName("Loading");
    m_pLoading->runAction(RepeatForever::create(RotateBy::create(1.6f, 360)));

    m_pError = AddGroup(this);
    PutAt(m_pError, CreateEmptyButton({400, 400}, "BtnRetry", [this] { ReloadUrl(); }), {0, 50});
    AddNothingToShow(m_pError, LobbyText(kPageIsMissingText));
}

void QvEventContentLayer::ShowOnly(const Node* view) {
    for (Node* each : {m_pContent, m_pLoading, m_pError}) each->setVisible(each == view);
}

// The answer comes within this call if the picture is there already.
bool QvEventContentLayer::Fetch() {
    return ImgDownLoader::getInstance()->AddFileDownLoad(m_strUrl, kEventFolder, this) !=
           ImgRequests::kNoName;
}

// A try that is hopeless takes a moment too, so that the player sees it.
void QvEventContentLayer::ReloadUrl() {
    constexpr int kErrorTimer = 100;
    ShowOnly(m_pLoading);
    if (!IsEventPageUrl(m_strUrl) || !Fetch()) SetTimer(kErrorTimer, 1, 1);
}

void QvEventContentLayer::OnTimer(int) { ShowOnly(m_pError); }

void QvEventContentLayer::CallBackGameImgDown(int state, const std::string&, const std::string& path) {
    if (state == 1)
        AddSingleContent(path);
    else
        ShowOnly(m_pError);
}

// A file that is no picture would be found again by each try.
void QvEventContentLayer::AddSingleContent(const std::string& path) {
    Sprite* picture = Sprite::create(path);
    if (!picture->getTexture()) {
        FileUtils::getInstance()->removeFile(path);
        return ShowOnly(m_pError);
    }
    AddTextureNoLoad(path);
    // IsInArea finds the picture by this name; until it's added, no touch counts as a hit.
    m_pContent->addChild(picture, 0, kPagePicture);
    ShowOnly(m_pContent);
}

bool QvEventContentLayer::IsInArea(const Touch& touch) const {
    const Node* picture = m_pContent->getChildByName(kPagePicture);
    // An area without width turns taps on the picture off and leaves just the button.
    return picture && m_area.size.width > 0 &&
           m_area.containsPoint(picture->convertToNodeSpace(touch.getLocation()));
}

bool QvEventContentLayer::onTouchBegan(Touch* touch, Event*) {
    // Only the first finger counts. It must also be lifted inside the area, as onTouchEnded checks
    // again.
    return touch->getID() == 0 && IsInArea(*touch);
}

void QvEventContentLayer::onTouchEnded(Touch* touch, Event*) {
    if (IsInArea(*touch)) ClickEvent();
}

void QvEventContentLayer::ClickEvent() {
    // Calls a copy, because the handler may remove this page and m_onClick with it while it is
    // still running.
    if (const auto onClick = m_onClick) onClick();
}
