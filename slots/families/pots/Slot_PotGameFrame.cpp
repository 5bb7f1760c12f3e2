#include "slots/families/pots/Slot_PotGameFrame.h"

#include "app/BaseGlobal.h"
#include "common/MoneyText.h"
#include "common/pieces/Placing.h"
#include "framework/FormatText.h"
#include "slots/families/pots/Slot_PotGameBar.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/screen/Slot_BaseMainUILayer.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/framework/shared/Slot_BaseText.h"

namespace SLOTCOMMON_NS {

Slot_PotGameFrame::Slot_PotGameFrame(Slot_BaseMainUILayer* screen, Style style)
    : Slot_BaseFrameUILayer(screen), m_style(std::move(style)) {
    addChild(m_pPlates);
    addChild(m_pUnlockNode, 50);
}

// --- the jackpots

void Slot_PotGameFrame::AddJackpot(Node* title, JackpotPlates::Level plate) {
    m_titles.emplace_back(title);
    m_pPlates->AddLevel(std::move(plate));
}

void Slot_PotGameFrame::setBonusTipsToEffectMain(Node* effects) {
    m_pTipsLabel = CreateTipLabel();
    m_pTipsBubble = CreateTipBubble(m_style.tipPicture, 300, m_pTipsLabel.get());
    m_pTipsBubble->setVisible(false);
    effects->addChild(m_pTipsBubble.get(), 0, "JackpotTip");
}

void Slot_PotGameFrame::ShowUnlocked() {
    constexpr int kAnimations[kJackpotLevels] = {2, 3, 1, 0};
    const int unlocked = UnlockedLevel(m_style.leastBets, ScreenState::Logic()->getTotalPlayMoney());
    if (unlocked < kGrandJackpot || m_bFirstTips) setBonusTips(std::min(unlocked, kGrandJackpot - 1));
    if (std::exchange(m_style.lastUnlocked, unlocked) == unlocked || unlocked == 0) return;
    const int level = unlocked - 1;
    HideFor(m_titles[level].get(), FlashSkeleton(m_pUnlockNode, m_style.unlockSkeleton, kAnimations[level],
                                                 m_style.unlockPlaces[level]));
}

void Slot_PotGameFrame::setBonusTips(int level) {
    constexpr int kUnlockText = 6;
    constexpr const char* kNames[kJackpotLevels] = {"MINI", "MINOR", "MAJOR", "GRAND"};
    if (!m_pTipsBubble) return;
    m_pTipsLabel->setString(FormatText(Slot_BaseText::g_szGameText[kUnlockText],
                                       BaseGlobal::GetMonyString(m_style.leastBets[level], kGrouped),
                                       kNames[level]));
    FitTipLabel(m_pTipsLabel.get());
    m_pTipsBubble->setPosition(convertToNodeSpace(m_titles[level]->convertToWorldSpaceAR({})) +
                               Vec2(102, -18));
    m_pTipsBubble->setVisible(true);
    m_pTipsBubble->stopAllActions();
    const float seconds = std::exchange(m_bFirstTips, false) ? 6 : 3;
    m_pTipsBubble->runAction(Sequence::create(DelayTime::create(seconds), Hide::create()));
}

void HideFor(Node* picture, float seconds) {
    picture->stopAllActions();
    picture->setVisible(false);
    picture->runAction(Sequence::create(DelayTime::create(seconds), Show::create()));
}

// --- the pot

void Slot_PotGameFrame::AddPot(const std::string& skeleton, int z) {
    m_pAniBonus = PutAt(this, make<Slot_BaseAniSpine>(skeleton, 1), {0, 2}, z);
    LoopPot(1);
}

float Slot_PotGameFrame::PlayPot(int animation, bool loop) {
    m_iPotAni = animation;
    m_pAniBonus->ChangeAniIndex(animation);
    return m_pAniBonus->CallBackAniStart(loop);
}

void Slot_PotGameFrame::LoopPot(int animation) {
    if (m_iPotAni != animation) PlayPot(animation, true);
}

void Slot_PotGameFrame::playCollectBonusEffect() {
    constexpr double kSecondsBetween = 0.6;
    if (Clock::steadySeconds() < m_nextHit) return;
    m_nextHit = Clock::steadySeconds() + kSecondsBetween;
    if (m_iPotAni >= m_style.potBurst) return;
    const float seconds = PlayPot(m_iPotAni + m_iPotAni % 2, false);
    scheduleOnce(&Slot_PotGameFrame::stopCollectBonusEffect, seconds);
    if (seconds > 0.1f) Slot_BaseSound::PlayEffectSound(m_style.potSound);
}

void Slot_PotGameFrame::playEnterBonusEffect() {
    unschedule(&Slot_PotGameFrame::stopCollectBonusEffect);
    stopCollectBonusEffect(0);
    OnPotBurst(PlayPot(m_style.potBurst, false));
    scheduleOnce(&Slot_PotGameFrame::stopEnterBonusEffect, 0.1f);
}

void Slot_PotGameFrame::stopEnterBonusEffect(float) {
    if (m_pMainUILayer) m_pMainUILayer->CallBackEnterBonusGame();
}

}  // namespace SLOTCOMMON_NS
