#include "slots/themes/pearl/Pearl_FrameUILayer.h"

#include "framework/FormatText.h"
#include "framework/RunLater.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/pearl/Pearl_GameLogic.h"
#include "slots/themes/pearl/Pearl_Style.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr float kPearlFrameScale = 0.8f, kWildTitleHeight = 69;

}  // namespace

void Pearl_FrameUILayer::onEnter() {
    PZGameLayer::onEnter();
    AddSlotPicture(this, "pearl_kuang.png");
    AddPearl();
    AddWild();
}

ExSkeletonAnimation* Pearl_FrameUILayer::AddHidden(const char* skeleton, int animation, const Vec2& place,
                                                   float scale) {
    ExSkeletonAnimation* part = AddSkeleton(this, skeleton, {.loop = animation}, place);
    part->setScale(scale);
    part->setVisible(false);
    return part;
}

// --- the pearl

void Pearl_FrameUILayer::AddPearl() {
    m_pPearl = AddHidden(Pearl::kPearlSkeleton, 0, {510, 0}, kPearlFrameScale);
    m_pWaitingPearl = AddHidden(Pearl::kPearlSkeleton, 3, {510, 0}, kPearlFrameScale);

    m_pPearlMultiple = Node::create();
    m_pPearlMultiple->setPosition(475, 0);
    m_pPearlMultiple->setScale(0.4f);
    m_pPearlMultiple->setVisible(false);
    addChild(m_pPearlMultiple.get());
    m_pPearlLabel = Label::createWithBMFont("pearl_js_num.fnt", "0");
    m_pPearlLabel->setAnchorPoint({0, 0.5f});
    m_pPearlLabel->setPosition(20, 0);
    m_pPearlMultiple->addChild(m_pPearlLabel.get(), 0, "pearl_multiple");
    AddSlotPicture(m_pPearlMultiple.get(), "pearl_freegame_free_x.png", {-10, -7});
}

void Pearl_FrameUILayer::setPearlState(int state) {
    m_pPearl->stopAllActions();
    switch (state) {
        case kPearlComes:
            m_pPearl->setVisible(true);
            Slot_BaseSound::PlayEffectSound("pearl_show");
            return PlayPearl(0);
        case kPearlWaits: return m_pWaitingPearl->setVisible(true);
        case kPearlMultiplies:
            m_pWaitingPearl->setVisible(false);
            FlashSkeleton(this, Pearl::kPearlSkeleton, 2, {517, 0});
            return PlayPearl(1);
        case kPearlHidden:
            m_pPearl->setVisible(false);
            m_pWaitingPearl->setVisible(false);
            return m_pPearlMultiple->setVisible(false);
    }
}

void Pearl_FrameUILayer::PlayPearl(int animation) {
    RunLater(m_pPearl.get(), PlayMotion(m_pPearl.get(), {animation}),
             [this] { m_pWaitingPearl->setVisible(true); });
}

void Pearl_FrameUILayer::setPearlMultiples(int64_t multiple, bool show) {
    if (!show) return setPearlState(kPearlHidden);
    if (multiple <= 999) m_pPearlMultiple->setPositionX(multiple <= 9 ? 497 : multiple <= 99 ? 483 : 473);
    m_pPearlLabel->setString(std::to_string(multiple));
    m_pPearlMultiple->setVisible(true);
    setPearlState(kPearlMultiplies);
}

// --- the wild

void Pearl_FrameUILayer::AddWild() {
    m_pWaitingWild = AddHidden(Pearl::kMultipleSkeleton, 2, Pearl::kWildMultiplePlace);
    m_pMultiplyingWild = AddHidden(Pearl::kMultipleSkeleton, 0, Pearl::kWildMultiplePlace);
    m_pWildFlash = AddHidden(Pearl::kMultipleSkeleton, 1, Pearl::kWildMultiplePlace, kPearlFrameScale);
    m_pWildLabel = Label::createWithBMFont("pearl_freegame_num.fnt", "");
    m_pWildLabel->setName("wild_multiple");
    m_pWildLabel->setScale(0.7f);
    AttachToSlot(m_pMultiplyingWild.get(), "shuzi", m_pWildLabel.get());

    m_pWildTitle = Node::create();
    m_pWildTitle->setPosition(0, 300);
    m_pWildTitle->setVisible(false);
    addChild(m_pWildTitle.get(), 0, "wild_title");
}

void Pearl_FrameUILayer::setWildlState(int state, int multiple) {
    if (std::exchange(m_iWildState, state) == state || state < kWildWaits || state > kWildHidden) return;
    const bool multiplies = state == kWildMultiplies;
    m_pMultiplyingWild->setVisible(multiplies);
    m_pWildFlash->setVisible(multiplies);
    if (!multiplies) return m_pWaitingWild->setVisible(state == kWildWaits);
    m_pWildLabel->setString(FormatText("*%d", multiple));
    PlayMotion(m_pWildFlash.get(), {1});
}

void Pearl_FrameUILayer::setWildTitle(bool show) {
    if (m_pWildTitle->isVisible() == show) return;
    m_pWildTitle->setVisible(show);
    setWildlState(show ? kWildWaits : kWildHidden, 0);
    if (show) FillWildTitle();
}

// "[wild] x2, x3 or x5", on a plate that is as wide as it takes.
void Pearl_FrameUILayer::FillWildTitle() {
    constexpr const char* kFont = "pearl_freegame_free_num.fnt";
    const auto multiple = [](int index) {
        const PearlBaseInfo& base = Pearl_GameLogic::m_baseInfo;
        return Label::createWithBMFont(kFont, FormatText("x%d", +base.iMultiples[base.iMultipleRow][index]));
    };
    const std::pair<Node*, float> row[] = {
        {CreateSlotPicture("pearl_freegame_wild.png"), -7}, {multiple(0), -5},
        {Label::createWithBMFont(kFont, ","), -7},          {multiple(1), -5},
        {CreateSlotPicture("pearl_freegame_or.png"), -7},   {multiple(2), -5}};
    float width = 0;
    for (const auto& [item, y] : row) width += item->getContentSize().width;
    m_pWildTitle->removeAllChildren();
    m_pWildTitle->addChild(
        CreateSlotStretched("pearl_freegame_free_bg.png", {width + 100, kWildTitleHeight}, {50, 50, 69, 69}));
    float x = -10 - width / 2;
    for (const auto& [item, y] : row) {
        item->setAnchorPoint({0, 0.5f});
        item->setPosition(x, y);
        m_pWildTitle->addChild(item);
        x += item->getContentSize().width + 3;
    }
}

}  // namespace SLOTCOMMON_NS
