// How Qilin's free games begin, grow and end.
#include "framework/RunLater.h"
#include "slots/effects/TrailFlight.h"
#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/qilin/Qilin_FrameUILayer.h"
#include "slots/themes/qilin/Qilin_FreeGameTimesAni.h"
#include "slots/themes/qilin/Qilin_GameLogic.h"
#include "slots/themes/qilin/Qilin_Icon.h"
#include "slots/themes/qilin/Qilin_MainUILayer.h"
#include "slots/themes/qilin/Qilin_PopUps.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

// --- the values of scatters

Qilin_Icon* Qilin_MainUILayer::NewValueIcon(int cell) const {
    return make<Qilin_Icon>()->setScatterIcon(m_scatterValues[cell]);
}

// Does nothing for a cell where QilinAt finds no icon.
void Qilin_MainUILayer::TakeValueOff(int cell) {
    if (Qilin_Icon* icon = QilinAt(cell)) icon->FreeChangeScatter();
}

// Outside a free spin, or without scatters, the chain ends at once. Otherwise the values set off
// together and EndChain gets 1 plus 0.2 for each scatter, so 1.6 for three.
void Qilin_MainUILayer::BeforePaying() {
    const int scatters = Rule().getSlotPrizeResult().iScatterCount;
    if (!IsFreeSpin() || scatters < 1) return EndChain();
    for (const int cell : ValuedScatters()) FlyToCounter(cell);
    m_pBottomUILayer->setFreeSpinNum(Base().iFreeLeft, Base().iFreeTotal, true);
    EndChain(1 + 0.2f * scatters);
}

// A copy of the value flies to the counter, while the symbol keeps its own until the copy arrives.
void Qilin_MainUILayer::FlyToCounter(int cell) {
    Effects().ChangeScatterTag(cell);
    // The value is captured now, so a later change of m_scatterValues can't alter what the counter
    // adds. The counter is checked because ShowFreeGameLook makes and closes it.
    const auto add = [this, cell, value = m_scatterValues[cell]] {
        Slot_BaseSound::PlayEffectSound(kFlightSound);
        if (m_pFreeGameTimes) m_pFreeGameTimes->SetFreeGameTimes(value, Qilin_FreeGameTimesAni::kAdd);
        TakeValueOff(cell);
    };
    FlyWithTrail(this, {.from = Middle() + Effects().PlaceOf(cell),
                        .to = Frame().getPosition() + Vec2(-459, 40),
                        .ease = TrailFlight::kSquareIn,
                        .cargo = NewValueIcon(cell),
                        .endScale = 0.5f,
                        .onArrival = add});
}

// --- the way in

// Games that are added have had their show.
void Qilin_MainUILayer::doEnterFreeGame(float) {
    Slot_BaseSound::StopEarlierEffectSound();
    // While free games are running, the base class's entry is skipped and the callback is called
    // directly.
    InFreeGames() ? CallBackEnterFreeGame() : Slot_TallMainUILayer::doEnterFreeGame(0);
}

// The scatters turn one by one, and their values line up where the pop-up will have them.
float Qilin_MainUILayer::ShowFreeGameTrigger(bool) {
    // For three scatters the turns start at 0, 0.25 and 0.5 seconds, and the flights at 2.5, 2.6
    // and 2.7. The last one lands at 3.2, and the returned 3.3 lets the caller wait until all have
    // arrived.
    constexpr float kTurning = 2.5f, kEach = 0.1f, kFlight = 0.5f;
    Effects().SetNearWinBlackColor(Qilin::kColumns);
    m_pBottomUILayer->setTotalWin(0, 1);
    Slot_BaseSound::PlayEffectSound("Qilin_scatter_win");
    Close(m_pCollected);
    m_pCollected = Node::create();
    AddInMiddle(m_pCollected.get());
    const std::vector<int> cells = ValuedScatters();
    const int count = static_cast<int>(cells.size());
    for (int index = 0; index < count; ++index) {
        const int cell = cells[index];
        RunLater(this, 0.25f * index, [this, cell] {
            Slot_BaseSound::PlayEffectSound("qilin_scatter_fan", 1.73f);
            ShowScatter(cell, Qilin_EffectMain::kPays);
        });
        RunLater(m_pCollected.get(), kTurning + kEach * index, [this, cell, index, count] {
            Effects().ChangeScatterTag(cell);
            TakeValueOff(cell);
            Node* icon = NewValueIcon(cell);
            // m_pCollected sits in the middle, so the place needs no Middle() added, unlike in
            // FlyToCounter.
            icon->setPosition(Effects().PlaceOf(cell));
            m_pCollected->addChild(icon);
            // Rate 2 squares the time, so the icon has covered a quarter of its way after half the
            // flight.
            icon->runAction(EaseIn::create(
                MoveTo::create(kFlight, Qilin_EffectFreeGameEnter::PlaceOfScatter(index, count)), 2));
        });
    }
    return kTurning + kFlight + kEach * count;
}

// The pop-up gets the values in the order of ValuedScatters, the same order in which
// ShowFreeGameTrigger lines up its icons. It takes their place, so they are closed here.
Node* Qilin_MainUILayer::CreateFreeGameEnter(int) {
    Close(m_pCollected);
    Effects().RemoveNearWinBlackColor();
    std::vector<int> values;
    for (const int cell : ValuedScatters()) values.push_back(m_scatterValues[cell]);
    return make<Qilin_EffectFreeGameEnter>(this, int{Qilin_GameLogic::m_baseInfo.iIntroFreeGames},
                                           std::move(values));
}

// The music starts after the same pause that is returned, so a caller who waits that long goes on
// as it begins.
float Qilin_MainUILayer::BeginFreeGames() {
    constexpr float kPause = 0.8f;
    RunLater(this, kPause, [this] { PlayMusic(); });
    return kPause;
}

// --- their looks

// The wheel turns with the fall, so a grid that has won finds it where it was.
void Qilin_MainUILayer::ResumeFreeGames() {
    const QilinBaseInfoNotice& info = Qilin_GameLogic::m_baseInfo;
    ShowFreeGameLook(true);
    // This has to follow ShowFreeGameLook, which sets the wheel to 1 and would otherwise overwrite
    // the multiple restored here.
    Frame().InitMultiple(info.iMultipleStep,
                         GetCanEliminateByInfo() ? Qilin_GameLogic::StepMultiple() : info.iMultiple, true);
    PlayMusic();
}

void Qilin_MainUILayer::ShowFreeGameLook(bool on) {
    Slot_TallMainUILayer::ShowFreeGameLook(on);
    ChangeSlotPicture(m_pBackground.get(), on ? "QL_freegame_bg.jpg" : "QL_beasgame_bg.jpg");
    for (const auto& side : m_pSideFrame)
        ChangeSlotPicture(side.get(), on ? "QL_freegame_qpbg_ql.png" : "QL_beasgame_qpbg_ql.png");
    Frame().SetFrameByGameType(on);
    // The old counter goes in both cases, so turning the look on twice leaves one.
    Close(m_pFreeGameTimes);
    if (!on) return;
    Frame().InitMultiple(Qilin_GameLogic::m_baseInfo.iMultipleStep, 1, false);
    m_pFreeGameTimes = make<Qilin_FreeGameTimesAni>();
    m_pFreeGameTimes->setPosition(Middle() + Vec2(-458, 83));
    addChild(m_pFreeGameTimes.get(), -1);
    m_pFreeGameTimes->SetFreeGameTimes(Base().iFreeLeft, Qilin_FreeGameTimesAni::kAppear);
}

// --- they grow, and end

Node* Qilin_MainUILayer::CreateAddFreeGame(int spins) { return make<Qilin_EffectAddFreeGame>(this, spins); }

float Qilin_MainUILayer::ExtendFreeGames() {
    // The counter is set to iFreeLeft outright, where FlyToCounter adds to it.
    if (m_pFreeGameTimes) m_pFreeGameTimes->SetFreeGameTimes(Base().iFreeLeft, Qilin_FreeGameTimesAni::kSet);
    return Slot_TallMainUILayer::ExtendFreeGames();
}

// The pop-up gets ShownTotalWin(), not the amount passed in.
Node* Qilin_MainUILayer::CreateFreeGameWin(int spins, int64_t) {
    Slot_BaseSound::StopAllEffectSound();
    return make<Qilin_EffectFreeGameWin>(this, spins, ShownTotalWin(), 4.5f);
}

Node* Qilin_MainUILayer::CreateFlyGold(int flight, int look) {
    auto* coins = make<Slot_QiLinEffectFlyGoldNew>(this);
    coins->init(flight, {-585, 325}, look);
    return coins;
}

}  // namespace SLOTCOMMON_NS
