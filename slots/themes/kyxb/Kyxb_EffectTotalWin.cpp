#include "slots/themes/kyxb/Kyxb_EffectTotalWin.h"

#include "app/BaseGlobal.h"
#include "common/MoneyText.h"
#include "framework/FormatText.h"
#include "slots/effects/TipStrip.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/kyxb/Kyxb_GameLogic.h"

namespace SLOTCOMMON_NS {

static constexpr const char* kWinFrameSkeleton = "eff_spine_XB_xjsk";

void Kyxb_EffectTotalWin::onEnter() {
    PZGameLayer::onEnter();
    m_pAniDown = AddSkeleton(this, kWinFrameSkeleton, {"js_1dang_d"});
    m_pFrame = CreateSlotPicture("XB_freegame_pmd_bg1.png");
    AttachToSlot(m_pAniDown.get(), "kuang", m_pFrame.get());
    m_pAmount = Label::createWithBMFont("game_num.fnt", "0");
    m_pAmount->setName("score");
    m_pAmount->setPositionX(-10);
    m_pAmount->setVisible(false);
    AttachToSlot(m_pAniDown.get(), "kuang_zi", m_pAmount.get());
    AddTips();
}

// The third one is about winning free games. It never scrolls.
void Kyxb_EffectTotalWin::AddTips() {
    constexpr float kHeights[] = {-6, -8, -10, -9}, kWidth = 590;
    constexpr int kAboutScatters = 3;
    Node* window = ClippingRectangleNode::create({-300, -25, 595, 40});
    addChild(window);
    std::vector<TipStrip::Tip> tips;
    for (int number = 1; number <= std::ssize(kHeights); ++number) {
        Node* tip =
            AddSlotPicture(window, FormatText("XB_game_pmd_z%d.png", number), {0, kHeights[number - 1]});
        if (number == kAboutScatters)
            tips.push_back({.node = tip, .inFreeGames = false});
        else
            tips.push_back({tip, TipStrip::ScrollIfWider(tip, kWidth)});
    }
    m_pTips = TipStrip::Add(this, window, std::move(tips), 8.1f);
}

int Kyxb_EffectTotalWin::LevelOf(int64_t win) {
    const int64_t price = Kyxb_GameLogic::shareGameLogic()->getTotalPlayMoney();
    const auto isAbove = [&](int limit) {
        return win > SlotProduct<int64_t>(price, Kyxb_GameLogic::m_baseInfo.iWinFrameMul[limit]);
    };
    return isAbove(1) ? 3 : isAbove(0) ? 2 : 1;
}

void Kyxb_EffectTotalWin::SetLevel(int level) {
    m_iLevel = level;
    ChangeSlotPicture(m_pFrame.get(), FormatText("XB_freegame_pmd_bg%d.png", level));
}

void Kyxb_EffectTotalWin::SetWinFrame(int64_t win) {
    m_pTips->ShowTips(win < 1);
    m_pAmount->setVisible(win >= 1);
    if (win < 1) return SetLevel(1);
    const int level = LevelOf(win);
    if (level > 1) Slot_BaseSound::PlayEffectSound("Kyxb_win_frame");
    if (level != m_iLevel) FlashSkeleton(this, kWinFrameSkeleton, FormatText("js_%ddang_u", level));
    SetLevel(level);
    PlayMotion(m_pAniDown.get(), {"fankui_d"});
    FlashSkeleton(this, kWinFrameSkeleton, "fankui_u");
    m_pAmount->setString(BaseGlobal::GetMonyString(win, kGrouped));
}

}  // namespace SLOTCOMMON_NS
