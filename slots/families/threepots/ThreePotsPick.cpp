#include "slots/families/threepots/ThreePotsPick.h"

#include "app/BaseGlobal.h"
#include "common/MoneyText.h"
#include "framework/RunLater.h"
#include "slots/families/threepots/ThreePotsCoin.h"
#include "slots/families/threepots/ThreePotsUILayer.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/Slot_BaseSound.h"

namespace SLOTCOMMON_NS {

ThreePotsPick::ThreePotsPick(Slot_BaseMainUILayer* screen, Look look)
    : Slot_BaseBonusGameLayer(screen), m_look(std::move(look)), m_iBonusType(Pots().bonusType) {}

void ThreePotsPick::Open() {
    Slot_BaseSound::PlayBackGroundMusic(m_look.sounds + "_bonus_bgm", true);
    CreateParts();
    createBonusResult();
    for (int level = kMiniJackpot; level <= kGrandJackpot; ++level) ShowValue(level, level);
    RunLater(this, 3, [this] { CallBackAutoRotation(); });
}

// The plate of that level shows what a level is worth.
void ThreePotsPick::ShowValue(int level, int worth) {
    m_plates[level - 1].label->setName("pick" + std::to_string(level));
    ShowAmount(level, BaseGlobal::GetMonyString(Pots().getBonusMoneyByType(worth), kGrouped));
}

Vec2 ThreePotsPick::PlaceOnGrid(int coin) const {
    return m_look.firstCoin +
           Vec2(m_look.coinStep.x * (coin % kCoinsInRow), m_look.coinStep.y * (coin / kCoinsInRow));
}

// --- picks

void ThreePotsPick::CallBackAutoRotation() {
    if (ScreenState::Logic()->IsInReplayGame()) PickAny();
}

void ThreePotsPick::PlayPickSound() { Slot_BaseSound::PlayEffectSound(m_look.sounds + "_bonus_select"); }

void ThreePotsPick::TurnCard(int coin, int kind) {
    m_pBonusIcon[coin]->rotation(kind);
    if (kind != ThreePots::kUpgradeCoin) return;
    m_upgradeCoins.push_back(PlaceOnGrid(coin));
    if (m_upgradeCoins.size() == ThreePots::kCoinsToUpgrade) flyUpGrand();
}

void ThreePotsPick::CallBackRotation(int kind, bool isLast) {
    constexpr int kBeforeWin = 2;
    const int before = isLast ? kBeforeWin : CountShown(kind);
    for (ThreePotsCoin* coin : Cards<ThreePotsCoin>()) coin->ShowLoopEffect(kind, before);
    if (!isLast) return CallBackAutoRotation();
    RunLater(this, 0.6f, [this] {
        pauseAllEff();
        CallBackRotationEnd();
    });
}

void ThreePotsPick::pauseAllEff() {
    for (ThreePotsCoin* coin : Cards<ThreePotsCoin>()) coin->pauseEff(m_iBonusType % 10);
}

// --- the jackpots climb; nothing can be picked meanwhile

void ThreePotsPick::flyUpGrand() {
    constexpr float kGap = 0.1f;
    Slot_BaseSound::PlayEffectSound(m_look.sounds + "_jp_upgrade");
    for (Slot_BaseBonusIcon* coin : Cards()) coin->setEnabled(false);
    float delay = 0.8f;
    for (int level = kMiniJackpot; level <= kGrandJackpot; ++level) {
        for (const Vec2& place : m_upgradeCoins)
            FlyUpgradeCoin(place, level, std::exchange(delay, delay + kGap));
        delay += kGap;
        RunLater(this, delay + 0.4f, [this, level] {
            upJpValue(level);
            ShowValue(level, level + 1);
        });
    }
    RunLater(this, delay + 1, [this] {
        for (Slot_BaseBonusIcon* coin : Cards()) coin->setEnabled(coin->getValue() < 1);
        CallBackAutoRotation();
    });
}

void ThreePotsPick::FlyUpgradeCoin(const Vec2& from, int level, float delay) {
    constexpr float kSeconds = 0.8f;
    Node* coin = AddSkeleton(this, m_look.coinSkeleton, {.loop = m_look.flyingCoin}, from, 101);
    coin->setVisible(false);
    auto* way = Spawn::create(MoveTo::create(kSeconds, m_plates[level - 1].node->getPosition()),
                              ScaleTo::create(kSeconds, 0.3f));
    coin->runAction(Sequence::create(DelayTime::create(delay), Show::create(), way, RemoveSelf::create()));
}

// --- its end

void ThreePotsPick::CallBackRotationEnd() {
    if (auto* screen = Screen<ThreePotsUILayer>()) screen->CallBackBonusWin(m_iBonusType);
}

void ThreePotsPick::CallBackBonusEnd() {
    FadeAway();
    Slot_BaseSound::PlayEffectSound(m_look.sounds + "_bonus_result");
}

}  // namespace SLOTCOMMON_NS
