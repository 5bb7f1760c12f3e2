#include "slots/framework/view/Slot_ThemeLoading.h"

#include <algorithm>

#include "common/animation/SpineCache.h"
#include "framework/FormatText.h"
#include "slots/framework/shared/SlotPictures.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr const char* kSheets[] = {"gamebase_loading_u.plist", "gamebase_coin_u.plist"};
constexpr int kCoinPictures = 6;
constexpr float kCoinPictureSeconds = 0.1f;

Animation* RollingCoin(const std::string& pictures) {
    Animation* animation = Animation::create();
    for (int i = 1; i <= kCoinPictures; ++i)
        animation->addSpriteFrame(
            SpriteFrameCache::getInstance()->getSpriteFrameByName(FormatText(pictures, i)));
    animation->setDelayPerUnit(kCoinPictureSeconds);
    return animation;
}

// The fraction is dropped, but 0.95 isn't 94.
int WholePercent(float part) { return static_cast<int>(part * 100 + 0.001f); }

}  // namespace

// In place of the plain colours.
void Slot_ThemeLoading::onEnter() {
    PZGameLayer::onEnter();
    for (const char* sheet : kSheets) AddPlist(sheet);
    for (const std::string& sheet : m_look.sheets) AddPlist(sheet);
    setCascadeOpacityEnabled(true);

    m_pBackground = m_look.background.empty() ? Sprite::create() : Sprite::create(m_look.background);
    AddInMiddle(Background(), "pBack");
    if (m_look.skeletonDepth != Look::kInFront) PlaceSkeleton();
    m_pContent = Node::create();
    AddInMiddle(Content(), "pLoadNode");
    AddPictures();
    AddBar();
    if (m_look.skeletonDepth == Look::kInFront) PlaceSkeleton();
    SetProgressValue(0);
    SetProgressVisible(true);
}

void Slot_ThemeLoading::PlaceSkeleton() {
    m_pSkeleton = SpineCache::GetInstance()->getSpine(m_look.skeleton);
    if (!m_pSkeleton) return;
    m_pSkeleton->setAnimation(0, m_look.animation, true);
    AddInMiddle(Skeleton(), "pAni");
}

void Slot_ThemeLoading::AddInMiddle(Node* node, const char* name) {
    const Size window = Director::getInstance()->getWinSize();
    node->setPosition(window.width / 2, window.height / 2);
    node->setCascadeOpacityEnabled(true);
    addChild(node, 0, name);
}

template <class T>
T* Slot_ThemeLoading::AddToContent(T* node, const Vec2& place) {
    PutAt(Content(), node, place);
    return node;
}

void Slot_ThemeLoading::AddPictures() {
    Node* parent = m_look.skeletonDepth == Look::kBehindBar ? Background() : Content();
    for (const Picture& picture : m_look.pictures)
        AddSlotPicture(parent, picture.frame, MiddleOf(*parent) + picture.place);
}

void Slot_ThemeLoading::AddBar() {
    const Vec2 lowerEdge{0, -Director::getInstance()->getWinSize().height / 2};
    const Vec2 bar = lowerEdge + m_look.barPlace;
    const auto frame = [this](const std::string& picture) {
        if (m_look.barFrameSize == Size()) return static_cast<Node*>(CreateSlotPicture(picture));
        return CreateSlotStretched(picture, m_look.barFrameSize, m_look.barFrameInsets);
    };
    AddToContent(frame(m_look.barFrame), bar);
    m_pProgress = ::AddBar(Content(), m_look.bar, 0);
    m_pProgress->setPosition(bar + m_look.barShift);
    if (!m_look.barCover.empty()) AddToContent(frame(m_look.barCover), bar + m_look.barShift);

    m_pCoin = AddFrame(Content(), FormatText(m_look.coin, 1), bar);
    m_pCoin->runAction(RepeatForever::create(Animate::create(RollingCoin(m_look.coin))));
    AddFrame(Content(), m_look.caption, bar + m_look.captionPlace);
    m_pPercentLabel = AddDigits(Content(), "gamebase_loading_zi.fnt", "0%", bar + m_look.percentPlace,
                                {.kerning = m_look.percentKerning});
}

void Slot_ThemeLoading::SetProgressValue(float part) {
    if (!m_pProgress) return;
    part = std::clamp(part, 0.0f, 1.0f);
    m_pProgress->setPercentage(part * 100);
    m_pCoin->setPositionX(m_pProgress->getPositionX() + m_look.coinStart + part * m_look.coinWay);
    m_pPercentLabel->setString(FormatText("%d%%", WholePercent(part)));
}

void Slot_ThemeLoading::SetProgressVisible(bool visible) {
    if (!m_pProgress) return;
    m_pProgress->setVisible(visible);
    m_pCoin->setVisible(visible);
}

void Slot_ThemeLoading::CallBackCheckStart() {
    ++m_iCheck;
    Slot_BaseGameLoading::CallBackCheckStart();
}

void Slot_ThemeLoading::ShowDownload(float part) {
    const float share = m_look.downloadShare;
    if (m_iCheck == 1) SetProgressValue(part * share);
    if (m_iCheck == 2) SetProgressValue(share + part * (1 - share));
}

void Slot_ThemeLoading::CallBackResUpdateEnd(int) {
    if (m_iCheck != 2) return;
    SetProgressValue(1);
    m_iCheck = 0;
}

void Slot_ThemeLoading::FadeAway(Node* node, float seconds, float delay) {
    if (node)
        node->runAction(
            Sequence::create(DelayTime::create(delay), FadeOut::create(seconds), RemoveSelf::create()));
}

void Slot_ThemeLoading::LeaveAfter(float seconds) { RemoveAfter(this, seconds); }

}  // namespace SLOTCOMMON_NS
