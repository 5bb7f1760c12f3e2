/*
 * Runs the strip below the reels, which shows either changing tips or the win. A win can be set at
 * once or added, in which case update counts the label up to it. The shown amount also drives the
 * frame, which climbs through three levels as the win passes multiples of the spin's price. A new
 * spin sets everything back through beginTipsWord.
 */
#include "slots/themes/sakura/Sakura_Marquee.h"

#include "app/BaseGlobal.h"
#include "common/MoneyText.h"
#include "framework/FormatText.h"
#include "slots/effects/TipStrip.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/themes/sakura/Sakura_GameLogic.h"

namespace SLOTCOMMON_NS {

static constexpr float kSecondsATip = 5.1f;
// Indexed by frame level, from 0 for the plain frame to 2 for the highest.
static constexpr const char* kMarqueeFrames[] = {"slot_yjwy_game_pmd3.png", "slot_yjwy_game_pmd2.png",
                                                 "slot_yjwy_game_pmd1.png"};

void Sakura_Marquee::onEnter() {
    constexpr const char* kSkeleton = "slot_sframe_Eff_yjwy";
    PZGameLayer::onEnter();
    m_pAniDown = AddSkeleton(this, kSkeleton, {.loop = "level1_loop"});
    m_pAniUp = AddSkeleton(this, kSkeleton, {});
    m_pFrame = CreateSlotPicture(kMarqueeFrames[0]);
    // The frame hangs in a slot of the lower skeleton and follows its motion. It must exist before
    // SetTipsWord, which measures it and adds the tips to it.
    AttachToSlot(m_pAniDown.get(), "frame", m_pFrame.get());
    m_pWinLabel = Label::createWithBMFont("slot_yjwy_pmd_num.fnt", "0");
    m_pWinLabel->setName("score");
    m_pWinLabel->setVisible(false);
    AttachToSlot(m_pAniDown.get(), "num", m_pWinLabel.get());
    SetTipsWord();
}

// The third one is too long for the window.
void Sakura_Marquee::SetTipsWord() {
    constexpr int kTips = 4, kLongTip = 2;
    Node* clip = ClippingRectangleNode::create({-290, -30, 580, 60});
    clip->setPosition(m_pFrame->getContentSize().width / 2, m_pFrame->getContentSize().height / 2);
    m_pFrame->addChild(clip);
    std::vector<TipStrip::Tip> tips;
    for (int tip = 0; tip < kTips; ++tip)
        tips.push_back({AddSlotPicture(clip, FormatText("slot_yjwy_game_pmd_wz%d.png", tip + 1))});
    // The index is zero-based, so this is picture 3. It slides from 90 right of the middle to 90
    // left of it, behind a window 580 wide.
    tips[kLongTip].scroll = {.from = 90, .to = Vec2(-90, 0), .rest = 0.7f};
    m_pTips = TipStrip::Add(this, clip, std::move(tips), kSecondsATip);
}

void Sakura_Marquee::beginTipsWord() {
    // Setting 0 goes through ShowMoney, which makes the label visible and hides the tips, so both
    // have to be turned round afterwards.
    SetWinMoney(0);
    m_pWinLabel->setVisible(false);
    m_pTips->ShowTips(true);
    m_pTips->Halt();
    m_pTips->GoOn(kSecondsATip);
}

// --- the win

void Sakura_Marquee::ShowMoney(int64_t amount) {
    m_lShowMoney = amount;
    m_pWinLabel->setString(BaseGlobal::GetMonyString(amount, kGrouped));
    m_pWinLabel->setVisible(true);
    m_pTips->ShowTips(false);
}

void Sakura_Marquee::SetWinMoney(int64_t amount) {
    // Ends a count that is still running; otherwise its next update would write over the new
    // amount.
    unscheduleUpdate();
    ShowMoney(m_lEndMoney = amount);
    if (amount == 0) {
        SetFrameLevel(0);
        return void(PlayMotion(m_pAniDown.get(), {"level1_loop"}));
    }
    PlayMotion(m_pAniUp.get(), {"feedback_u"});
    PlayMotion(m_pAniDown.get(), {"feedback_d", FormatText("level%d_loop", m_iFrameLevel + 1)});
    changeFrame();
}

void Sakura_Marquee::AddWinMoney(int64_t amount) {
    // Shows the present amount even if nothing is added, so the tips give way to the win in either
    // case.
    ShowMoney(m_lShowMoney);
    if (amount < 1) return;
    // Adds to the target, not to the shown amount, so a second win during a count isn't lost: at
    // 300 on the way to 500, another 200 makes it count from 300 to 700.
    m_lEndMoney = AddAmount(m_lEndMoney, amount);
    m_count = {m_lShowMoney, m_lEndMoney, 1};
    scheduleUpdate();
}

void Sakura_Marquee::update(float seconds) {
    // The last step still falls through to the lines below, so the final amount is shown and may
    // raise the frame.
    if (m_count.Step(seconds)) unscheduleUpdate();
    ShowMoney(m_count.Shown());
    changeFrame();
}

void Sakura_Marquee::changeFrame() {
    const Sakura_BaseInfo& info = Sakura_GameLogic::m_baseInfo;
    const int limits[] = {info.iMarqueeLevel2Mul, info.iMarqueeLevel3Mul};
    // At level 2 no limit is left, and going on would read past the array.
    if (m_iFrameLevel >= std::ssize(limits)) return;
    // The win must exceed the limit: at a price of 100 and a multiple of 10, 1000 keeps the frame
    // and 1001 raises it. One call climbs one level at most; a count calls this on every update
    // and can climb further.
    if (m_lShowMoney <=
        SlotProduct<int64_t>(ScreenState::Logic()->getTotalPlayMoney(), limits[m_iFrameLevel]))
        return;
    SetFrameLevel(m_iFrameLevel + 1);
    const std::string level = FormatText("level%d", m_iFrameLevel + 1);
    PlayMotion(m_pAniDown.get(), {level + "_d", level + "_loop"});
    PlayMotion(m_pAniUp.get(), {level + "_u"});
}

// The level must be 0 to 2, as it picks the picture directly. No motion starts here; the callers
// choose that.
void Sakura_Marquee::SetFrameLevel(int level) {
    m_iFrameLevel = level;
    ChangeSlotPicture(m_pFrame.get(), kMarqueeFrames[level]);
}

}  // namespace SLOTCOMMON_NS
