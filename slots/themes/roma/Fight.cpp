// A turn in Roma's arena, from the flip of the coin to the next pick.
#include "common/ComMethod.h"
#include "common/MoneyText.h"
#include "framework/RunLater.h"
#include "lobby/logic/records/Shop.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/roma/Roma_BonusGameLayer.h"
#include "slots/themes/roma/Roma_MainUILayer.h"

namespace SLOTCOMMON_NS {

namespace {

// Animations of the coin's, the warrior's and the lion's skeleton.
constexpr int kHealthHit = 0, kWinBurst = 1, kFirstCoinFace = 3;
constexpr int kBlockEffect = 2, kSkillEffect = 7;
constexpr int kStrikeEffect = 1, kLionHitEffect = 4;

constexpr float kReaction = 0.3f;  // seconds from a blow until the other one moves

}  // namespace

// Adds the skeleton to this layer, plays one animation of it and takes it away by time, not when
// the clip ends. The caller's seconds therefore have to suit the clip it names.
void Roma_BonusGameLayer::Flash(const char* skeleton, int animation, const Vec2& place, float seconds) {
    RemoveAfter(AddSkeleton(this, skeleton, {animation}, place), seconds);
}

// --- the flip

void Roma_BonusGameLayer::CallBackFanYingBi() {
    // Pick alone sets kAsks, so an outcome that comes before a pick, or a second one for the same
    // pick, is dropped here before it can touch m_turn.
    if (m_phase != kAsks) return log("a turn of the arena has come unasked");
    log("Roma_BonusGameLayer::CallBackFanYingBi");
    m_phase = kFights;
    // A copy: what is shown until the next pick stays with this outcome, even if the record in
    // Roma_GameLogic changes meanwhile.
    m_turn = Roma_GameLogic::m_BonusGameInfo;
    Slot_BaseSound::PlayEffectSound("romax_bonus_coin");

    Node* coin = m_pYingbiBtn[m_iChosenCoin].get();
    // Made transparent and not removed, since the face takes its place from this coin, and
    // SlideCoins later brings it back with the others.
    coin->setOpacity(0);
    // A type outside the range from 0 to kLionAttacks gets an empty clip instead of a wrong face.
    // Type 1, for example, plays animation 3 + 1 = 4.
    const bool hasFace = m_turn.iBonusType >= 0 && m_turn.iBonusType <= Roma_BonusGameInfo::kLionAttacks;
    Node* face =
        AddSkeleton(this, kCoinSkeleton, {hasFace ? Clip(kFirstCoinFace + m_turn.iBonusType) : Clip()},
                    coin->getPosition() + Vec2(0, 4));
    const auto fight = [this] {
        SlideCoins(kCoinDownY, 0);
        FanZhuanNextAct();
    };
    // The face shows for 0.57 seconds; then the fight starts while the face goes down by -243 -
    // -183 = -60 and fades, in step with the coins that SlideCoins moves.
    face->runAction(Sequence::create(DelayTime::create(0.57f), CallFunc::create(fight),
                                     Spawn::create(MoveBy::create(kCoinSlide, Vec2(0, kCoinDownY - kCoinUpY)),
                                                   FadeOut::create(kCoinSlide)),
                                     RemoveSelf::create()));
}

// Each coin keeps its x. The chosen coin is already transparent on the way down, so only the other
// two are seen to fade.
void Roma_BonusGameLayer::SlideCoins(float y, uint8_t opacity) {
    for (const auto& coin : m_pYingbiBtn)
        coin->runAction(Spawn::create(MoveTo::create(kCoinSlide, Vec2(coin->getPositionX(), y)),
                                      FadeTo::create(kCoinSlide, opacity)));
}

// --- the fight

void Roma_BonusGameLayer::FanZhuanNextAct() {
    switch (m_turn.iBonusType) {
        case Roma_BonusGameInfo::kAttack:
        case Roma_BonusGameInfo::kSkill: return Strike();
        case Roma_BonusGameInfo::kLionAttacks: return Defend();
        // No fight for other types. One second, twice the slide, lets the coins get down before
        // TurnToNormal moves them up again.
        default: return scheduleOnce(&Roma_BonusGameLayer::TurnToNormal, 2 * kCoinSlide);
    }
}

// The warrior's "defense" sets the moment of the block, the lost life and the win. The lion's
// attack thus gets a callback that does nothing, or the life would be shown as lost at two
// moments.
void Roma_BonusGameLayer::Defend() {
    const auto block = [this] {
        Slot_BaseSound::PlayEffectSound("romax_bonus_block");
        Flash(kWarriorSkeleton, kBlockEffect, kWarrior, 0.2f);
        LoseLife();
        ShowTurnWin();
    };
    Slot_BaseSound::PlayEffectSound("romax_bonus_lion");
    LionAttacks([] {});
    RunStages(m_pNvWuShen.get(), {"defense", "idle"}, {{"defense", block}});
    scheduleOnce(&Roma_BonusGameLayer::TurnToNormal, 2.17f);
}

void Roma_BonusGameLayer::Strike() {
    if (m_turn.iBonusType == Roma_BonusGameInfo::kSkill)
        RunStages(m_pNvWuShen.get(), {"skill", "idle"},
                  {{"skill", [this] { Flash(kWarriorSkeleton, kSkillEffect, kWarrior, 0.2f); }}});
    else
        PlayMotion(m_pNvWuShen.get(), {"attack", "idle"});

    // Runs only when the lion is hit. If bDuobi is set, the lion plays "duobi" instead and no win
    // is shown for the turn.
    const auto hit = [this] {
        Slot_BaseSound::PlayEffectSound("romax_bonus_cheer");
        Flash(kLionSkeleton, kLionHitEffect, {kLion.x, kWarrior.y}, 0.2f);
        ShowTurnWin();
    };
    RunLater(this, kReaction, [this, hit] {
        if (m_turn.bDuobi) {
            Slot_BaseSound::PlayEffectSound("romax_bonus_upset");
            PlayMotion(m_pShiZi.get(), {"duobi", "idle"});
        } else {
            RunStages(m_pShiZi.get(), {"hit", "idle"}, {{"hit", hit}});
        }
    });
    // Counted from the start of the strike, not from the lion's reaction: after the 0.3 seconds
    // there are 1.2 left with bDuobi and 2.2 with a hit, which needs more time for its win.
    scheduleOnce(&Roma_BonusGameLayer::LinoAttackEffect, m_turn.bDuobi ? 1.5f : 2.5f);
}

// The lion may strike back.
void Roma_BonusGameLayer::LinoAttackEffect(float) {
    // Called directly, as there is nothing to wait for; TurnToNormal ignores its argument.
    if (!m_turn.bLinoAttack) return TurnToNormal(0);
    LionAttacks([this] {
        Slot_BaseSound::PlayEffectSound("romax_bonus_reduce");
        LoseLife();
    });
    RunLater(this, kReaction, [this] { PlayMotion(m_pNvWuShen.get(), {"hit", "idle"}); });
    scheduleOnce(&Roma_BonusGameLayer::TurnToNormal, 1.97f);
}

// Both callbacks hang on "attack": the flash is the same for each caller, while onStrike carries
// what the blow costs in this case.
void Roma_BonusGameLayer::LionAttacks(std::function<void()> onStrike) {
    const auto strike = [this] { Flash(kLionSkeleton, kStrikeEffect, kLion, 0.23f); };
    RunStages(m_pShiZi.get(), {"attack", "idle"}, {{"attack", strike}, {"attack", std::move(onStrike)}});
}

void Roma_BonusGameLayer::LoseLife() {
    // Shows the number the room sent and subtracts nothing, so a repeated call within a turn does
    // no harm to the count.
    ShowLives(m_turn.iBonusLeft);
    Flash(kCoinSkeleton, kHealthHit, kHealthBar, 0.43f);
}

// --- its win

void Roma_BonusGameLayer::ShowTurnWin() {
    const int64_t win = m_turn.lTurnWin;
    // Set both ways, so a turn without a win also hides a label left from before.
    m_pTurnWinLabel->setVisible(win >= 1);
    if (win < 1) return;
    Slot_BaseSound::PlayEffectSound("romax_bonus_win");
    Flash(kCoinSkeleton, kWinBurst, {}, 1);
    m_pTurnWinLabel->setOpacity(255);
    m_pTurnWinLabel->setString(ComMethod::GetMonyString(win, kGrouped));
    const auto countUp = [this, win] {
        // Starts from the total on the screen: with 500 shown and a win of 200 it runs from 500 to
        // 700 in one second. It waits until the win label has faded.
        m_count = {m_lShownTotal, AddAmount(m_lShownTotal, win), 1};
        scheduleUpdate();
    };
    m_pTurnWinLabel->runAction(Sequence::create(DelayTime::create(0.9f), FadeOut::create(0.1f),
                                                Hide::create(), CallFunc::create(countUp)));
}

// The count ends at the room's total, whatever the turns have shown.
void Roma_BonusGameLayer::update(float seconds) {
    constexpr float kWidth = 385;
    if (!m_count.Step(seconds)) return ShowTotal(m_count.Shown(), kWidth);
    // ShowTotal also stores the figure in m_lShownTotal, so the next turn counts on from the
    // room's total and not from a sum made here.
    ShowTotal(m_turn.lBonusTotalWin, kWidth);
    unscheduleUpdate();
}

// --- its end

void Roma_BonusGameLayer::TurnToNormal(float) {
    // On the last life the coins stay down and m_phase stays kFights, so no click is taken in the
    // two seconds before the end.
    if (m_turn.iBonusLeft < 1) return scheduleOnce(&Roma_BonusGameLayer::DelayCallBackBonusWin, 2);
    SlideCoins(kCoinUpY, 255);
    // The pick opens only when the coins are up again. With 11 seconds the first digit, 5, appears
    // after six.
    RunLater(this, kCoinSlide, [this] { AwaitPick(11); });
}

void Roma_BonusGameLayer::DelayCallBackBonusWin(float) { m_pMainUI->CallBackBonusWinLayer(); }

}  // namespace SLOTCOMMON_NS
