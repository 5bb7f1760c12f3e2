/*
 * Plays the turntable that leads into Mmkf's free games. Events in the intro skeleton change the
 * scene, bring in the balls and the lamp board, and start the roll. When the last ball has
 * stopped, the numbers fly one after another to the total, and then a card tells the number of
 * free games. As that card leaves, it has the turntable fade and the screen take on its free look.
 */
#include "slots/themes/mmkf/Mmkf_EffectFreeGameEnter.h"

#include <algorithm>

#include "framework/FormatText.h"
#include "framework/RunLater.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/mmkf/MmkfFades.h"
#include "slots/themes/mmkf/Mmkf_MainUILayer.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr const char* kLampFont = "mmkf_frame_lamp_num.fnt";

// Where each value stands; balls count from 0.
struct BallFace {
    int ball;
    const char* slot;
};
// The row is the index in m_values and also the order of adding. Ball 0 carries two values, ball 1
// three and ball 2 four; value 4, for example, stands on ball 1 in slot "2_qiu_shuzi3".
constexpr BallFace kBallFaces[Mmkf::kTurntableValues] = {
    {0, "1_qiu_shuzi3"}, {0, "1_qiu_shuzi2"}, {1, "2_qiu_shuzi5"}, {1, "2_qiu_shuzi4"}, {1, "2_qiu_shuzi3"},
    {2, "3_qiu_shuzi6"}, {2, "3_qiu_shuzi5"}, {2, "3_qiu_shuzi4"}, {2, "3_qiu_shuzi3"}};

}  // namespace

// --- the card

Mmkf_FreeGamesCard::Mmkf_FreeGamesCard(Slot_BaseMainUILayer* screen, int spins,
                                       Mmkf_EffectFreeGameEnter* turntable)
    : Slot_BaseEffectFreeGameEnter(screen, spins), m_pTurntable(turntable) {}

Slot_PopUpStyle Mmkf_FreeGamesCard::Style() const {
    constexpr const char* kSkeleton = "eff_spine_mmkf_freegame";
    return {.dimmer = {.fadeOut = Mmkf::kSceneFade},
            .layers = {{kSkeleton, "cx_down", "loop", "xiaoshi"}, {kSkeleton, 1}},
            .spins = {.font = "mmkf_getfree_num.fnt", .slot = "num", .place = {0, 5}, .isGrouped = false},
            .button = {.picture = "mmkf_btn_M_GN.png",
                       .caption = "mmkf_btn_M_GN_start.png",
                       .slot = "btn",
                       .sound = "mmkf_free_enter_btn"},
            .sound = "mmkf_free_enter",
            .stay = 5,
            .leaving = {.changeEvent = "bg", .endsWithDimmer = true}};
}

SkeletonStages Mmkf_FreeGamesCard::LeaveStages() {
    return {{{}, [this] { FadeDimmer(0, Mmkf::kSceneFade); }}};
}

void Mmkf_FreeGamesCard::OnChange() {
    // The turntable is held weakly: if it has gone, there is nothing to fade and the scene isn't
    // changed from here.
    if (m_pTurntable) m_pTurntable->GiveWayToFreeGames();
}

// --- the intro

Mmkf_EffectFreeGameEnter::Mmkf_EffectFreeGameEnter(Slot_BaseMainUILayer* screen, Node* host)
    : Slot_BaseEffectFreeGameEnter(screen), m_pHost(host) {
    // A copy, so the balls and the sum keep the same numbers even if the game info changes while
    // they roll. The source must not hold more than kTurntableValues numbers.
    std::ranges::copy(Mmkf_GameLogic::m_gameInfo.iTurntable, m_values.begin());
}

Slot_PopUpStyle Mmkf_EffectFreeGameEnter::Style() const {
    return {.dimmer = {.fadeIn = 0.1f},
            .layers = {{"eff_spine_mmkf_zc", "zc_fs", "zp_loop"}},
            .sound = "mmkf_trans",
            .stay = Slot_PopUpStyle::kForEver};
}

// The keys must match the event names in the intro skeleton. If "zp" or "rc" failed to come, the
// later steps would make up for it, but without "qd" no ball rolls and the sum never starts.
SkeletonStages Mmkf_EffectFreeGameEnter::AppearStages() {
    return {{"qd_1", [] { Slot_BaseSound::PlayEffectSound("mmkf_free_raisehand"); }},
            {"zc", [this] { ChangeScene(); }},
            {"zp", [this] { TurntableAni(); }},
            {"rc", [this] { TurntableAniShow(); }},
            {"qd", [this] { TurntableAniStart(); }}};
}

void Mmkf_EffectFreeGameEnter::ChangeScene() {
    FadeDimmer(0, Mmkf::kSceneFade);
    if (!m_pMainUILayer) return;
    Screen<Mmkf_MainUILayer>()->ChangeSceneToEnterFreeTurntable();
    if (Screen<Mmkf_MainUILayer>()->IsJudgeGameSpeeding()) Slot_BaseSound::StopAllEffectSound();
}

// --- the balls. Whichever event comes first, each of these steps finds what the one before it has made.

ExSkeletonAnimation* Mmkf_EffectFreeGameEnter::FadeInPart(const std::string& skeleton, const Motion& motion) {
    ExSkeletonAnimation* part = CreateSkeleton(skeleton, {}, "eff_spine_mmkf_free");
    addChild(part);
    PlayMotion(part, motion);
    // FadeTo starts from the opacity a node has, so the part must be at 0 before it fades to 255.
    part->setOpacity(0);
    Mmkf::Fade(part, 255);
    return part;
}

void Mmkf_EffectFreeGameEnter::TurntableAni() {
    // The frame marks this step as done, since both its own event and TurntableAniShow call it.
    if (m_pFrame) return;
    m_pFrame = FadeInPart("eff_spine_mmkf_free4", {.loop = "animation"});
    // Counting down adds ball 0 last, which draws it in front of the others; the frame, added
    // before them, lies behind.
    for (int ball = std::ssize(m_pBall) - 1; ball >= 0; --ball) {
        m_pBall[ball] = FadeInPart(FormatText("eff_spine_mmkf_free%d", ball + 1), {"cx"});
        // Holds the ball at the start of "cx" until TurntableAniShow lets time run again.
        m_pBall[ball]->setTimeScale(0);
    }
}

void Mmkf_EffectFreeGameEnter::TurntableAniShow() {
    if (m_pLampBoard) return;
    TurntableAni();
    m_pLampBoard = Node::create();
    m_pLampBoard->setPositionY(160);
    addChild(m_pLampBoard.get());
    // The board drops from 160 to -5, springs up to 2 and settles at 0, in 0.6 seconds altogether.
    m_pLampBoard->runAction(Sequence::create(
        MoveTo::create(0.23f, Vec2(0, -5)), MoveTo::create(0.17f, Vec2(0, 2)), MoveTo::create(0.2f, Vec2())));
    AddSlotPicture(m_pLampBoard.get(), "mmkf_frame_lamp.png", {0, 289});
    AddSlotPicture(m_pLampBoard.get(), "mmkf_frame_lamp_text.png", {-50, 267});
    m_pTotalLabel = Label::createWithBMFont(kLampFont, "0");
    m_pTotalLabel->setPosition(141, 270);
    m_pLampBoard->addChild(m_pTotalLabel.get(), 0, "turntable_total");
    for (const auto& ball : m_pBall) ball->setTimeScale(1);
}

void Mmkf_EffectFreeGameEnter::TurntableAniStart() {
    // The balls must exist before numbers can be attached to their slots, and the total label
    // before anything is added up.
    TurntableAniShow();
    Slot_BaseSound::PlayEffectSound("mmkf_free_ballroll");
    for (int index = 0; index < Mmkf::kTurntableValues; ++index) {
        m_pNumber[index] = Label::createWithBMFont(kLampFont, std::to_string(m_values[index]));
        m_pNumber[index]->setPositionY(3);
        // Attached to a slot, the number moves with its ball.
        AttachToSlot(m_pBall[kBallFaces[index].ball].get(), kBallFaces[index].slot, m_pNumber[index].get());
    }
    const ExSkeletonAnimation* last = m_pBall.back().get();
    for (const auto& ball : m_pBall) {
        const char* sound = ball.get() == last ? "mmkf_free_ballstop2" : "mmkf_free_ballstop";
        ball->setEventListener([sound](TrackEntry*, const std::string& event) {
            if (event == "tingzhi") Slot_BaseSound::PlayEffectSound(sound);
        });
        PlayMotion(ball.get(), {"zhuandong"});
        // Queued on the same track, "stop" follows when "zhuandong" has ended.
        ball->addAnimation(0, "stop", false);
    }
    // The wait is taken from the last ball's own animations: a roll of 3 seconds and a stop of 1
    // would give 4.2. New art therefore needs no change here.
    RunLater(this, SecondsOf(last, "zhuandong") + SecondsOf(last, "stop") + 0.2f,
             [this] { LabelMoveAni(0); });
}

// --- the sum

void Mmkf_EffectFreeGameEnter::LabelMoveAni(int index) {
    // Ends the chain: each number starts the next on arrival, and after the last one the total
    // stands for a second before the card comes.
    if (index == Mmkf::kTurntableValues) return void(RunLater(this, 1, [this] { ShowTotalFreeTimes(); }));
    Label* number = Label::createWithBMFont(kLampFont, std::to_string(m_values[index]));
    if (m_pNumber[index])
        number->setPosition(convertToNodeSpace(m_pNumber[index]->convertToWorldSpaceAR({})));
    addChild(number);
    const auto arrive = [this, index] {
        AddToTotal(index);
        LabelMoveAni(index + 1);
    };
    // One flight takes about 0.6 seconds, so nine take about 5.4. The arrival is called before
    // RemoveSelf, because removing the label also stops its actions.
    number->runAction(Sequence::create(
        ScaleTo::create(0.167f, 1.35f), DelayTime::create(0.1f),
        Spawn::create(EaseSineIn::create(MoveTo::create(0.33f, Vec2(135, 268))), ScaleTo::create(0.33f, 1)),
        CallFunc::create(arrive), RemoveSelf::create()));
}

void Mmkf_EffectFreeGameEnter::AddToTotal(int index) {
    m_llTotal += m_values[index];
    m_pTotalLabel->setString(std::to_string(m_llTotal));
    // The glow moves right when the total gets a second digit: 4 + 5 leaves it at 19, and 3 more
    // make 12 and put it at 32.
    if (m_pGlow && m_llTotal >= 10) m_pGlow->setPositionX(32);
    if (!m_pGlow) m_pGlow = AddSkeleton(m_pTotalLabel.get(), "eff_spine_mmkf_numglow", {}, {19, 27});
    PlayMotion(m_pGlow.get(), {0});
    Slot_BaseSound::PlayEffectSound(FormatText("mmkf_free_numstop%d", index + 1));
    m_pTotalLabel->runAction(Sequence::create(ScaleTo::create(0.1f, 1.2f), ScaleTo::create(0.13f, 1)));
}

void Mmkf_EffectFreeGameEnter::ShowTotalFreeTimes() {
    if (m_pHost)
        m_pHost->addChild(
            make<Mmkf_FreeGamesCard>(m_pMainUILayer.get(), +Local().m_baseInfo.iFreeTotal, this));
}

void Mmkf_EffectFreeGameEnter::GiveWayToFreeGames() {
    // The café picture covers the real background while that changes to the free one, then fades
    // with the rest, so the two scenes blend.
    Sprite* cafe = CreateSlotPicture("mmkf_bg.jpg");
    addChild(cafe, -1);
    for (Node* part :
         std::initializer_list<Node*>{cafe, m_pMainAni.get(), m_pFrame.get(), m_pLampBoard.get()})
        Mmkf::Fade(part, 0);
    for (const auto& ball : m_pBall) Mmkf::Fade(ball.get(), 0);
    if (m_pMainUILayer) Screen<Mmkf_MainUILayer>()->ChangeSceneToEnterFreeGame();
}

}  // namespace SLOTCOMMON_NS
