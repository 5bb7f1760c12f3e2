/*
 * Shows the win of a grid in a frame, or tips when there is none. onEnter loads the scene and
 * makes a still picture, a hidden label and the tips. SetWinMoneyKuang then plays two skeletons,
 * with Dress hanging the level's picture and the amount on the lower one, until ShowAtRest hands
 * over to the still picture and label. It uses m_pTips and the label unchecked, so onEnter must
 * have run before it.
 */
#include "slots/themes/mahjong/Mahjong_EffectTotalWin.h"

#include "app/BaseGlobal.h"
#include "common/MoneyText.h"
#include "framework/FormatText.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"

namespace SLOTCOMMON_NS {

void Mahjong_EffectTotalWin::onEnter() {
    PZGameLayer::onEnter();
    const MahjongStyle::WinFrame& look = m_look.winFrame;
    for (const std::string& sheet : look.sheets) AddPlist(sheet);
    Node* scene = SceneFile::createNode(look.scene);
    addChild(scene);
    m_pFramePic = scene->find(look.picture);
    m_pAmountLabel = Label::createWithBMFont(look.font, "");
    m_pAmountLabel->setVisible(false);
    if (m_pFramePic) m_pAmountLabel->setPosition(PlaceIn(this, m_pFramePic.get()));
    addChild(m_pAmountLabel.get(), 0, "score");
    AddTips(scene->find(look.panel));
}

void Mahjong_EffectTotalWin::AddTips(Node* panel) {
    const MahjongStyle::WinFrame& look = m_look.winFrame;
    const int language = ScreenState::Player().m_iLanguageType;
    std::vector<TipStrip::Tip> tips(Mahjong::kTips);
    for (int index = 0; index < Mahjong::kTips; ++index) {
        if (panel) tips[index].node = panel->find(FormatText(look.tips, index + 1));
        // Scrolls exist for language types 1 and 2 only, so type 2 reads scrolls[1]. With another
        // type the tip keeps its default scroll.
        if (language == 1 || language == 2) tips[index].scroll = look.scrolls[language - 1][index];
    }
    m_pTips = TipStrip::Add(this, panel, std::move(tips), look.tipSeconds);
}

void Mahjong_EffectTotalWin::SetWinMoneyKuang(int64_t win, int level) {
    m_pTips->ShowTips(win < 1);
    // The new level is stored at once, while the old one is kept for the start of the animation.
    // After a win of level 1, one of level 3 begins in frame 1 and turns to 3 at the event
    // "kuang_gb".
    const int before = std::exchange(m_iWinLevel, win < 1 ? 1 : level);
    if (win < 1) return ShowAtRest({});
    if (level > 1) Slot_BaseSound::PlayEffectSound(m_look.sounds.winFrame);
    const std::string amount = BaseGlobal::GetMonyString(win, kGrouped);
    ExSkeletonAnimation* lower = AddSkeleton(this, m_look.frameSkeleton, {});
    FlashSkeleton(this, m_look.frameSkeleton, FormatText("js_%ddang_u", level));
    // Forgotten before Dress, which would otherwise take the pictures off an earlier skeleton that
    // may still be playing.
    m_pAniFramePic = m_pAniAmountLabel = nullptr;
    Dress(lower, level > 1 ? before : 1, amount);
    RunStages(lower, {FormatText("js_%ddang_d", level)},
              {{"kuang_gb", [this, lower, level, amount] { Dress(lower, level, amount); }}},
              [this, lower, amount] {
                  // The still frame is up to date before the skeleton goes, so the amount doesn't
                  // vanish in between.
                  ShowAtRest(amount);
                  lower->removeFromParent();
              });
}

void Mahjong_EffectTotalWin::Dress(ExSkeletonAnimation* animation, int level, const std::string& amount) {
    const MahjongStyle::WinFrame& look = m_look.winFrame;
    for (const auto& old : {m_pAniFramePic, m_pAniAmountLabel})
        if (old && !look.keepsOldLevel) old->removeFromParent();
    m_pAniFramePic = CreateSlotPicture(FormatText(look.levels, level));
    AttachToSlot(animation, "kuang", m_pAniFramePic.get());
    m_pAniAmountLabel = Label::createWithBMFont(look.font, amount);
    AttachToSlot(animation, "kuang_zi", m_pAniAmountLabel.get());
}

void Mahjong_EffectTotalWin::ShowAtRest(const std::string& amount) {
    if (m_pFramePic) ChangeSlotPicture(m_pFramePic.get(), FormatText(m_look.winFrame.levels, m_iWinLevel));
    m_pAmountLabel->setString(amount);
    // An empty amount, as given for a win below 1, hides the label.
    m_pAmountLabel->setVisible(!amount.empty());
}

}  // namespace SLOTCOMMON_NS
