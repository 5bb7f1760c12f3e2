/*
 * Builds the wheel out of stacked skeletons, leads it through its spins and adds up its coins.
 * Open or Restore comes first, then BeginSpin, BallHasLanded and BallsHaveStopped for each spin,
 * and Collect at the end. The coins are read from TrainBase().iWheelResult, so the results must be
 * there before a ball lands or the wheel is restored. m_iBonusStep holds the spins left, and
 * m_llWheelStep grows as the coins reach the middle.
 */
#include "slots/themes/train/Train_Wheel.h"

#include <algorithm>

#include "common/ComMethod.h"
#include "common/MoneyText.h"
#include "framework/ModalMask.h"
#include "slots/effects/CollectInTurn.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/train/Train_Coins.h"
#include "slots/themes/train/Train_Roller.h"

namespace SLOTCOMMON_NS {

using namespace Train;

namespace {

// With the clock, from the top.
constexpr Vec2 kSlotPlaces[kWheelSlots] = {{0, 132},  {115, 86},    {159, -31},  {114, -149},
                                           {0, -190}, {-114, -149}, {-159, -31}, {-115, 86}};
// Added to a slot's place: balls lie 30 higher, and the coins above them also 3 to the left.
constexpr Vec2 kBallShift{0, 30}, kValueShift{-3, 30}, kSumPlace{0, -30};
constexpr uint8_t kWheelDimmer = 200;
constexpr const char* kFlyingValue = "pFlyNum";

// An empty node that follows a slot of the skeleton, so that several pictures can move with one
// slot.
Node* AddCarrier(ExSkeletonAnimation* skeleton, const std::string& slot) {
    Node* carrier = Node::create();
    AttachToSlot(skeleton, slot, carrier);
    return carrier;
}

}  // namespace

// The board of balls is made here and not in Build, so that Balls() can be used before the wheel
// is shown. Held balls go on spinning and stay visible; their coins lie above them in
// m_pValueBalls.
Train_Wheel::Train_Wheel(Slot_BaseMainUILayer* screen, const Vec2& home)
    : m_home(home),
      m_pBalls(make<Slot_RespinBoard>(
          screen, Slot_RespinStyle{.quickRollTime = 20, .heldCellsSpin = true, .hidesHeldCells = false})) {
    setName("train_wheel");
}

// --- coming

void Train_Wheel::Build(const Motion& lower, const Motion& upper) {
    // The order of adding is the order of drawing: the dimmer, the wheel, the idle balls, the
    // spinning ones, the picture over them, the coins that stay and then the centre. What hangs on
    // m_pZoom grows and shakes with it, while the dimmer stays still.
    m_pDimLayer = AddModalMask(this, kWheelDimmer);
    m_pZoom = make<Train_Zoom>(0);
    addChild(m_pZoom.get());
    m_pWheelAni = AddSkeleton(m_pZoom.get(), kWheelSkeleton, lower);
    for (int slot = 0; slot < kWheelSlots; ++slot)
        m_pWheelBall[slot] =
            AddSkeleton(m_pHolder, kWheelSkeleton, {.loop = "ball_idle"}, kSlotPlaces[slot] + kBallShift);
    // The cells take the same places as the idle balls, so a coin that rolls past appears on its
    // ball.
    m_pBalls->AddCells<Train_WheelRoller>(kWheelSlots,
                                          [](int slot) { return kSlotPlaces[slot] + kBallShift; });
    m_pHolder->addChild(m_pBalls);
    AddSlotPicture(m_pHolder, "slot_vado_zp_d.png");
    m_pHolder->addChild(m_pValueBalls);
    m_pCenterAni = AddSkeleton(m_pHolder, kWheelSkeleton, {});
    AttachToSlot(m_pWheelAni.get(), "wheel", m_pHolder);
    if (!m_pHolder->getParent()) m_pWheelAni->addChild(m_pHolder);  // the balls must spin in any case
    m_pWheelTopAni = AddSkeleton(m_pWheelAni.get(), kWheelSkeleton, upper);
}

void Train_Wheel::Open() {
    Slot_BaseSound::PlayEffectSound("train_dragrespin_trans");
    Build({}, {"wheel_appear_u", "wheel_loop_u"});
    // Build has made the dimmer at full strength, so it must be cleared before it can fade in.
    m_pDimLayer->setOpacity(0);
    m_pDimLayer->runAction(FadeTo::create(0.5f, kWheelDimmer));
    m_pWheelAni->setPosition(m_home);
    // The wheel starts at the train coin and reaches the middle after 1.3 seconds, 0.3 of waiting
    // and 1 of moving.
    m_pWheelAni->runAction(Sequence::create(
        DelayTime::create(0.3f), MoveTo::create(1, Vec2()),
        CallFunc::create([] { Slot_BaseSound::PlayEffectSound("train_respinframe_appear"); })));
    const auto showCentre = [this] {
        PlayMotion(m_pCenterAni.get(), {"center_appear", "center"});
        AddCounter();
        AddFrame({"frame_appear_d"});
    };
    // The centre, counter and frame wait for the event in the wheel's animation. Until then their
    // pointers are empty, which SetSpinsLeft and GoDown allow for.
    RunStages(m_pWheelAni.get(), {"wheel_appear_d", "wheel_loop_d"}, {{"center_appear", showCentre}});
}

void Train_Wheel::Restore(int spinsLeft) {
    // Must be set before AddCounter, which shows this number.
    m_iBonusStep = spinsLeft;
    Build({.loop = "wheel_loop_d"}, {.loop = "wheel_loop_u"});
    LetTouchesThrough();
    // Each coin is shown and its slot held again, without the sounds, the shaking and the refill
    // of spins that a landing brings.
    for (int slot = 0; slot < kWheelSlots; ++slot)
        if (TrainBase().iWheelResult[slot] != kNoCoin) ShowValue(slot, {.loop = "idle_num"});
    PlayMotion(m_pCenterAni.get(), {.loop = "center"});
    AddCounter();
    AddFrame({.loop = "frame_loop"});
}

// The dimmer stays visible and just stops taking touches.
void Train_Wheel::LetTouchesThrough() { m_pDimLayer->setTouchEnabled(false); }

void Train_Wheel::AddCounter() {
    m_pCounter = AddCarrier(m_pCenterAni.get(), "center_text");
    AddSlotPicture(m_pCounter.get(), "slot_zp_cs.png", {0, -36});
    m_pCountLabel = Label::createWithBMFont("slot_zp_num.fnt", "");
    m_pCountLabel->setPosition(0, 36);
    m_pCounter->addChild(m_pCountLabel.get(), 0, "wheel_spins");
    // Picks up a count that was set while there was no counter yet.
    SetSpinsLeft(m_iBonusStep);
}

void Train_Wheel::AddFrame(const Motion& motion) {
    m_pWheelFrameAni = AddSkeleton(m_pZoom.get(), kWheelSkeleton, motion);
    // Hangs on the wheel's node and not on m_pZoom, so it doesn't grow with the rest.
    AddSkeleton(this, kWheelSkeleton, {"frame_appear_u"});
    Node* lower = AddCarrier(m_pWheelFrameAni.get(), "frame_d");
    AddSlotPicture(lower, "slot_vado_zp_k3.png");
    AddSlotPicture(lower, "slot_vado_zp_wz.png", {0, -5});

    Node* upper = AddCarrier(m_pWheelFrameAni.get(), "frame_u");
    AddSlotPicture(upper, "slot_vado_zp_k2.png");
    AddSlotPicture(upper, "slot_vado_zp_bt.png", {-180, 0})->setScale(0.5f);
    const int64_t most = TrainLogic().getBonusMoneyByType(kTrainMax);
    Label* amount = Label::createWithBMFont(kMoneyFont, ComMethod::GetMonyString(most, kGrouped));
    // Longer amounts get smaller letters: 5,000,000,000 is drawn at 0.7, 500,000,000,000 at 0.65,
    // and from 999,999,999,999 on it is 0.6.
    amount->setScale(most < 99'999'999'999 ? 0.7f : most < 999'999'999'999 ? 0.65f : 0.6f);
    amount->setPosition(90, 0);
    upper->addChild(amount);
}

// --- spinning

void Train_Wheel::SetSpinsLeft(int spins) {
    // The number is kept even without a counter. At 0 the counter is hidden instead of showing a
    // zero.
    m_iBonusStep = spins;
    if (!m_pCounter) return;
    m_pCounter->setVisible(spins > 0);
    m_pCountLabel->setString(ComMethod::GetMonyString(spins));
}

void Train_Wheel::BeginSpin() {
    Slot_BaseSound::PlayEffectSound("train_dragrespin_times");
    // Counts down but not below 0: 3 becomes 2, and both 1 and 0 give 0.
    SetSpinsLeft(std::max(m_iBonusStep, 1) - 1);
    for (const auto& ball : m_pWheelBall) PlayMotion(ball.get(), {.loop = "ball_roll"});
}

void Train_Wheel::BallHasLanded(int slot) {
    // Held balls spin along and so land again. Without this test an old coin would refill the
    // spins each time.
    if (TrainBase().iWheelResult[slot] == kNoCoin || m_pBalls->IsHeld(slot)) return;
    SetSpinsLeft(kRespins);
    m_pZoom->Shake();
    PlayCoinSound(false);
    FlashSkeleton(m_pWheelAni.get(), kWheelSkeleton, "ball_win_u",
                  kSlotPlaces[slot] + kValueShift + Vec2(-2, -35));
    ShowValue(slot, {"appear_num", "idle_num"});
    // Comes after ShowValue, which has held this slot, so with eight slots the seventh coin brings
    // the wheel closer and the eighth lets it go back. It must also follow Shake, which stops all
    // actions and would end the growing.
    m_pZoom->Focus(m_pBalls->OpenCells().size() == 1);
}

// Holding the slot is what makes BallHasLanded pass over it in later spins. The value gets a name
// so that FlyToCentre can find and hide it.
void Train_Wheel::ShowValue(int slot, const Motion& motion) {
    m_pBalls->Hold(slot);
    m_pWheelValueBall[slot] =
        AddSkeleton(m_pValueBalls, kWheelSkeleton, {.loop = "ball_win"}, kSlotPlaces[slot] + kValueShift);
    Node* value = MakeCoin(TrainBase().iWheelResult[slot], motion);
    value->setScale(0.6f);
    m_pWheelValueBall[slot]->addChild(value, 0, kFlyingValue);
}

void Train_Wheel::BallsHaveStopped() {
    for (const auto& ball : m_pWheelBall) PlayMotion(ball.get(), {.loop = "ball_idle"});
    // With spins left the wheel stays close, as the last coin may still come.
    if (m_iBonusStep < 1) m_pZoom->Focus(false);
}

// --- going

void Train_Wheel::Collect(std::function<void(int multiple)> arrived, std::function<void()> done) {
    // The sum must be there before the first coin arrives, because AddToSum skips the coin
    // otherwise.
    ShowSum();
    std::vector<int> filled;
    // Goes with the clock from the top, in the order of kSlotPlaces. Empty slots take no turn.
    for (int slot = 0; slot < kWheelSlots; ++slot)
        if (TrainBase().iWheelResult[slot] != kNoCoin) filled.push_back(slot);
    const auto fly = [this](int slot, const NextCoin& next) {
        FlyToCentre(slot);
        // The next coin is timed from the start of this flight and not from its arrival.
        next(kCoinSeconds);
    };
    const auto goHome = [this, arrived, done] {
        const float seconds = GoDown();
        // The sum vanishes at the moment its multiple is handed over, so that the coin on the
        // board can take its place.
        RunLater(this, seconds, [this, arrived] {
            m_pBonusFlipAni->setVisible(false);
            m_pBonusNumAni->setVisible(false);
            // The sum is kept in 64 bits but handed over as an int, so 3,000,000,000 would arrive
            // as 2,147,483,647.
            arrived(static_cast<int>(std::clamp<int64_t>(m_llWheelStep, 0, INT_MAX)));
        });
        RunLater(this, seconds + 1.5f, done);
    };
    CollectInTurn(this, std::move(filled), 2, fly, [this, goHome] { RunLater(this, 1, goHome); });
}

void Train_Wheel::ShowSum() {
    PlayCoinSound(false);
    PlayMotion(m_pCenterAni.get(), {"center_flip"});
    m_pBonusFlipAni = AddSkeleton(this, kCoinSkeleton, {"wheel_bonus_flip", "wheel_bonus_idle"}, kSumPlace);
    m_pBonusNumAni =
        AddSkeleton(this, kCoinSkeleton, {"wheel_bonus_flip_num", "wheel_bonus_idle_num"}, kSumPlace);
    // Stays hidden until AddToSum has a first coin to show, so no zero is seen.
    m_pBonusNumAni->setVisible(false);
    m_pBonusMulLabel = createBonusMulLabel(0);
    m_pBonusMulLabel->setName("wheel_sum");
    AttachToSlot(m_pBonusNumAni.get(), "num", m_pBonusMulLabel.get());
}

// The ball keeps its place and loses its number, while a second skeleton makes the way to the
// middle in 0.2 seconds. It adds the coin on arrival and then removes itself.
void Train_Wheel::FlyToCentre(int slot) {
    if (ExSkeletonAnimation* ball = m_pWheelValueBall[slot].get()) {
        PlayMotion(ball, {.loop = "ball_win"});
        if (Node* value = ball->getChildByName(kFlyingValue)) value->setVisible(false);
    }
    AddSkeleton(this, kWheelSkeleton, {"ball_fly_u"}, kSlotPlaces[slot])
        ->runAction(Sequence::create(EaseSineInOut::create(MoveTo::create(0.2f, Vec2())),
                                     CallFunc::create([this, slot] { AddToSum(slot); }),
                                     RemoveSelf::create()));
}

void Train_Wheel::AddToSum(int slot) {
    Slot_BaseSound::PlayEffectSound("train_respin_sum");
    // A flight that starts without ShowSum plays its sound but counts nothing.
    if (!m_pBonusFlipAni) return;
    m_llWheelStep += Train_GameLogic::MultipleOfCoin(TrainBase().iWheelResult[slot]);
    if (m_pBonusMulLabel) m_pBonusMulLabel->setString(MoneyOfMultiple(m_llWheelStep));
    m_pBonusNumAni->setVisible(true);
    RemoveAfter(AddSkeleton(m_pBonusFlipAni.get(), kWheelSkeleton, {"bonus_feedback"}), 1);
}

float Train_Wheel::GoDown() {
    Slot_BaseSound::PlayEffectSound("train_dragrespin_trans");
    PlayMotion(m_pWheelAni.get(), {"wheel_disappear_d"});
    PlayMotion(m_pWheelTopAni.get(), {"wheel_disappear_u"});
    // The frame is missing if the opening animation hasn't reached its event.
    if (m_pWheelFrameAni) PlayMotion(m_pWheelFrameAni.get(), {"frame_disappear"});
    m_pDimLayer->runAction(FadeTo::create(0.3f, 0));
    // The length of this clip sets the pace of the way home, and Collect waits as long before it
    // hands over the sum.
    const float seconds = PlayMotion(m_pBonusFlipAni.get(), {"wheel_bonus_disappear"});
    for (const auto& part : {m_pBonusFlipAni, m_pBonusNumAni})
        part->runAction(MoveTo::create(seconds, m_home));
    return seconds;
}

}  // namespace SLOTCOMMON_NS
