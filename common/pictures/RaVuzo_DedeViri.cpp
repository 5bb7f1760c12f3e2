#include "common/pictures/RaVuzo_DedeViri.h"

#include "common/VipLevel.h"
#include "common/hooks/ItemHooks.h"
#include "common/hooks/PlayerHooks.h"
#include "common/pictures/PropPicture.h"
#include "common/pictures/VK_GameImgDownLoadLogic.h"

namespace {

constexpr char kBack[] = "UserIconBack", kMask[] = "KuangMask", kFrame[] = "UserIconKuang",
               kAnimation[] = "UserIconPropAni";
constexpr int kBackZOrder = -1, kMaskZOrder = 1, kFrameZOrder = 10, kAnimationZOrder = 20;
constexpr int kAnimationTimer = 100;

Size Grown(const Size& size, float margin) { return {size.width + margin, size.height + margin}; }

}  // namespace

void RaVuzo_DedeViri::initUserIcon(int userId, const std::string& headUrl, int headNumber, const Size& size,
                                   int frameType, float frameMargin, const std::string& mask, int frameProp,
                                   float framePropMargin, int mode) {
    constexpr int kShowUpload = 1, kHideUpload = 2;
    m_iUserID = userId;
    m_iHeadNumber = headNumber;
    m_size = size;
    m_iFrameType = frameType;
    m_fFrameMargin = frameMargin;
    m_strMask = mask;
    m_iFrameProp = frameProp;
    m_fFramePropMargin = framePropMargin;

    const OwnHead own = PlayerHooks::ownHead();
    const bool wantsUpload = own.isUsed || (mode == kShowUpload && !own.url.empty());
    m_bCustomHead = userId == own.userId && mode != kHideUpload && wantsUpload;
    m_strHeadUrl = m_bCustomHead ? own.url : headUrl;
}

int RaVuzo_DedeViri::GetUserIconKuanType(int vip, int others) {
    constexpr int kFirst = 100;
    return vip <= 0 ? others : kFirst + std::min(vip, kHighestVip);
}

void RaVuzo_DedeViri::onEnter() {
    PZGameLayer::onEnter();
    setCascadeColorEnabled(true);
    setCascadeOpacityEnabled(true);
    if (m_iFrameType >= 0) Place(Sprite::create("vorn_headProp_bk.png"), m_size, kBackZOrder, kBack);
    ShowFrame();
    FindHead();
}

void RaVuzo_DedeViri::onExit() {
    PZGameLayer::onExit();
    VK_GameImgDownLoadLogic::shareGameImgDownLoadLogic()->RemoveInterface(this);
    StopAsking();
}

bool RaVuzo_DedeViri::Place(Sprite* picture, const Size& size, int zOrder, const std::string& name) {
    const Size own = picture ? picture->getContentSize() : Size();
    if (own.isEmpty()) return false;
    removeChildByName(name);
    picture->setScale(size.width / own.width, size.height / own.height);
    picture->setCascadeColorEnabled(true);
    picture->setCascadeOpacityEnabled(true);
    addChild(picture, zOrder, name);
    return true;
}

// --- frame and mask

void RaVuzo_DedeViri::ShowFrame() {
    removeChildByName(kFrame);
    if (!AddPropKuan() && m_iFrameType > 0)
        Place(CreateFrame(m_iFrameType), Grown(m_size, m_fFrameMargin), kFrameZOrder, kFrame);
    TintFrame();
}

Sprite* RaVuzo_DedeViri::CreateFrame(int frameType) const {
    return Sprite::create("vorn_headProp_" + std::to_string(frameType) + ".png");
}

void RaVuzo_DedeViri::TintFrame() {
    constexpr uint8_t kDark = 150;
    Node* frame = getChildByName(kFrame);
    if (frame) frame->setColor(getChildByName(kMask) ? Color3B(kDark, kDark, kDark) : Color3B::WHITE);
}

bool RaVuzo_DedeViri::AddPropKuan() {
    if (m_iFrameProp < 1) return false;
    const PropLook look = ItemHooks::propLook(m_iFrameProp);
    Sprite* picture = CreatePropPicture(look);
    const float width = picture->getContentSize().width;
    if (width <= 0) return false;
    const Size size = Grown(m_size, m_fFramePropMargin);
    SkeletonAnimation* skeleton = CreatePropSkeleton(look, size.width / width);
    if (!skeleton) return Place(picture, size, kFrameZOrder, kFrame);
    removeChildByName(kFrame);
    addChild(skeleton, kFrameZOrder, kFrame);
    return true;
}

void RaVuzo_DedeViri::setUserIconPropKuan(int frameProp, float margin) {
    if (frameProp == m_iFrameProp) return;
    m_iFrameProp = frameProp;
    m_fFramePropMargin = margin;
    if (isRunning()) ShowFrame();
}

void RaVuzo_DedeViri::setUserIconKuan(int frameType, float margin) {
    if (frameType == m_iFrameType) return;
    m_iFrameType = frameType;
    m_fFrameMargin = margin;
    if (isRunning()) ShowFrame();
}

void RaVuzo_DedeViri::setUserIconMask(bool on) {
    removeChildByName(kMask);
    if (on) Place(Sprite::create("vorn_headProp_mask.png"), m_size, kMaskZOrder, kMask);
    TintFrame();
}

// --- animations

void RaVuzo_DedeViri::setUserIconAni(int prop, float scale, float interval, const Vec2& position) {
    if (prop == 0) return;
    m_iAniProp = prop;
    m_fAniScale = scale;
    m_fAniInterval = interval;
    m_aniPosition = position;
    SetTimer(kAnimationTimer, 1);
}

void RaVuzo_DedeViri::OnTimer(int id) {
    if (id != kAnimationTimer) return;
    KillTimer(kAnimationTimer);
    ShowUserIconAni();
}

void RaVuzo_DedeViri::ShowUserIconAni() {
    removeChildByName(kAnimation);
    const PropLook look = ItemHooks::propLook(m_iAniProp);
    SkeletonAnimation* skeleton = CreatePropSkeleton(look, m_fAniScale);
    if (!skeleton) return;
    skeleton->setPosition(m_aniPosition);
    addChild(skeleton, kAnimationZOrder, kAnimation);
    scheduleOnce(&RaVuzo_DedeViri::CallBackAniEnd, 2 * skeleton->findAnimation(look.animation)->duration);
    SetTimer(kAnimationTimer, m_fAniInterval);
}

void RaVuzo_DedeViri::CallBackAniEnd(float) { removeChildByName(kAnimation); }

Node* RaVuzo_DedeViri::ShowUserIconLoopAni() {
    removeChildByName(kAnimation);
    PropLook look = ItemHooks::propLook(m_iFrameProp);
    look.animation = std::exchange(look.loop, {});
    const float width = CreatePropPicture(look)->getContentSize().width;
    SkeletonAnimation* skeleton =
        width > 0 ? CreatePropSkeleton(look, (m_size.width + m_fFramePropMargin) / width) : nullptr;
    if (skeleton) addChild(skeleton, kAnimationZOrder, kAnimation);
    return skeleton;
}
