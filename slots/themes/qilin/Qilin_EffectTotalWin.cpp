#include "slots/themes/qilin/Qilin_EffectTotalWin.h"

#include "app/BaseGlobal.h"
#include "common/MoneyText.h"
#include "framework/FormatText.h"
#include "slots/effects/TipStrip.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/qilin/Qilin_GameLogic.h"

namespace SLOTCOMMON_NS {

static constexpr const char* kWinBoxSkeleton = "eff_spine_QL_xjsk";

void Qilin_EffectTotalWin::onEnter() {
    PZGameLayer::onEnter();
    m_pAni = AddSkeleton(this, kWinBoxSkeleton, {"js_1dang_d"});
    m_pBackground = CreateSlotPicture("QL_freegame_pmd_bg1.png");
    AttachToSlot(m_pAni.get(), "kuang", m_pBackground.get());
    m_pAmount = Label::createWithBMFont("Slot_qilin_beishu_num.fnt", "");
    m_pAmount->setName("score");
    m_pAmount->setPositionY(3);
    m_pAmount->setVisible(false);
    AttachToSlot(m_pAni.get(), "kuang_zi", m_pAmount.get());
    AddTips();
}

// How they scroll depends on their language.
void Qilin_EffectTotalWin::AddTips() {
    constexpr int kTips = 4;
    const TipStrip::Scroll scrolls[][kTips] = {
        {{235, Vec2(219, 20)}, {230}, {475, Vec2(-16, 20)}, {220}},
        {{227}, {255, Vec2(201, 20)}, {511, Vec2(-68, 20)}, {240, Vec2(210, 20)}}};
    const int language = ScreenState::Player().m_iLanguageType;
    Node* scene = SceneFile::createNode("qilin_win_kuang_node.csb");
    addChild(scene);
    Node* panel = scene->find("Panel_1");
    std::vector<TipStrip::Tip> tips;
    for (int tip = 0; panel && tip < kTips; ++tip) {
        tips.push_back({panel->find(FormatText("qilin_kuang_label_%d", tip))});
        if (language == 1 || language == 2) tips.back().scroll = scrolls[language - 1][tip];
    }
    m_pTips = TipStrip::Add(this, panel, std::move(tips), 5.1f);
}

void Qilin_EffectTotalWin::SetWinMoneyKuang(int64_t win, int multiple) {
    m_pTips->ShowTips(win < 1);
    m_pAmount->setVisible(win >= 1);
    if (win < 1) {
        SetLevel(1);
        return m_pAni->update(0.4f);
    }
    if (multiple > 1) ShowMultiple(multiple);
    m_pAmount->setString(BaseGlobal::GetMonyString(win, kGrouped));
    const auto isAbove = [win](int limit) {
        return win > SlotProduct<int64_t>(ScreenState::Logic()->getTotalPlayMoney(),
                                          Qilin_GameLogic::m_baseInfo.iWinFrameMul[limit]);
    };
    const int level = isAbove(1) ? 3 : isAbove(0) ? 2 : 1;
    SetLevel(level);
    if (level > 1) Slot_BaseSound::PlayEffectSound("qilin_win_frame");
    RemoveAfter(AddSkeleton(this, kWinBoxSkeleton, {FormatText("js_%ddang_u", level)}),
                level > 1 ? 1.3f : 1.07f);
}

void Qilin_EffectTotalWin::SetLevel(int level) {
    ChangeSlotPicture(m_pBackground.get(), FormatText("QL_freegame_pmd_bg%d.png", level));
    PlayMotion(m_pAni.get(), {FormatText("js_%ddang_d", level)});
}

void Qilin_EffectTotalWin::ShowMultiple(int multiple) {
    Label* label = Label::createWithBMFont("Slot_qilin_fg_num.fnt", FormatText("x%d", multiple));
    label->setOpacity(100);
    label->setScale(0.6f);
    ExSkeletonAnimation* carrier = AddSkeleton(this, kWinBoxSkeleton, {"fk_d"});
    AttachToSlot(carrier, "kuang", label);
    RemoveAfter(carrier, 0.4f);
    RemoveAfter(AddSkeleton(this, kWinBoxSkeleton, {"fk_u"}), 0.7f);
}

}  // namespace SLOTCOMMON_NS
