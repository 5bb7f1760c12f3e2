// The numbers of Jjbx that fly, one after the other.
#include <algorithm>

#include "framework/RunLater.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/jjbx/Jjbx_EffectMain.h"
#include "slots/themes/jjbx/Jjbx_Flights.h"
#include "slots/themes/jjbx/Jjbx_GameLogic.h"
#include "slots/themes/jjbx/Jjbx_Icon.h"
#include "slots/themes/jjbx/Jjbx_MainUILayer.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr Vec2 kNumberLift{0, 4};
constexpr float kBeforeFlight = 0.1f;

}  // namespace

Jjbx_EffectMain::EffectOne Jjbx_EffectMain::TakeFlight() {
    const EffectOne flight = m_dqEffect.front();
    m_dqEffect.pop_front();
    return flight;
}

// --- free games

void Jjbx_EffectMain::FlyPoints(std::function<void(int64_t)> onLanding, Step next, float pause) {
    const EffectOne flight = TakeFlight();
    const float seconds = FlightSeconds(flight.ptFrom, flight.ptTo, 0.0018f, 0.4f, 0.8f);
    const auto land = [=, this] {
        Jjbx::Burst(m_pItemSpeEffectNode, flight.ptTo);
        onLanding(flight.iValue);
        scheduleOnce(next, pause);
        Slot_BaseSound::PlayEffectSound("jjbx_free_landing");
    };
    Jjbx::FlySpark(m_pItemSpeEffectNode,
                   {.from = flight.ptFrom,
                    .to = flight.ptTo,
                    .delay = kBeforeFlight,
                    .seconds = seconds,
                    .stay = 0.3f,
                    .onArrival = land},
                   0.4f, seconds + 0.3f);
    Slot_BaseSound::PlayEffectSound("jjbx_free_fly");
}

void Jjbx_EffectMain::doShowEnterFreeGameShowNum(float) {
    m_dqEffect.clear();
    for (int cell = 0; cell < Jjbx::kCells; ++cell)
        if (const int value = StepBoard().Points()[cell]; value > 0)
            m_dqEffect.push_back(
                {.ptFrom = PlaceOf(cell) + kNumberLift, .ptTo = {-339, 264}, .iValue = value});
    scheduleOnce(&Jjbx_EffectMain::doShowEnterFreeGameShowNumAni, 1);
}

void Jjbx_EffectMain::doShowEnterFreeGameShowNumAni(float) {
    if (m_dqEffect.empty()) return Screen().CallBackEnterFreeGame();
    FlyPoints([this](int64_t value) { Screen().CallBackEnterFreeGameAddTipsInt(value); },
              &Jjbx_EffectMain::doShowEnterFreeGameShowNumAni, 0.3f);
}

void Jjbx_EffectMain::doShowFreeGameEffect(float) {
    m_dqEffect.clear();
    for (int cell = 0; cell < Jjbx::kCells; ++cell)
        if (ScreenState::Rule().getItemId(cell) == Jjbx::kSmallCollector)
            m_dqEffect.push_back({.ptFrom = PlaceOf(cell) + kNumberLift, .ptTo = {341, 264}});
    doShowFreeGameEffectAni(0);
}

void Jjbx_EffectMain::doShowFreeGameEffectAni(float) {
    if (m_dqEffect.empty()) return Screen().CallBackFreeGameAniEnd();
    FlyPoints([this](int64_t) { Screen().CallBackFreeGameAddIntegral(); },
              &Jjbx_EffectMain::doShowFreeGameEffectAni, 0.4f);
}

// --- collectors of the step-up game

void Jjbx_EffectMain::QueueValues(int code, const Vec2& to) {
    bool isFirst = code != Jjbx::kValueCell;
    for (int cell = 0; cell < Jjbx::kCells; ++cell)
        if (const int value = StepBoard().Points()[cell]; StepBoard().CodeOf(cell) == -code && value > 0)
            m_dqEffect.push_back({PlaceOf(cell), to, cell, code, value, std::exchange(isFirst, false)});
}

void Jjbx_EffectMain::playBuBuGaoFuAniEffect(float) {
    for (const int collector : {Jjbx::kSmallCollector, Jjbx::kGreatCollector})
        if (const int cell = StepBoard().Find(collector); cell >= 0)
            return doShowBuBuGaoGameEffect(cell, collector);
    Screen().CallBackBuBuGaoAniEnd();
}

void Jjbx_EffectMain::doShowBuBuGaoGameEffect(int target, int collector) {
    m_dqEffect.clear();
    QueueValues(Jjbx::kValueCell, PlaceOf(target));
    if (collector == Jjbx::kGreatCollector)
        for (const int played : {Jjbx::kSmallCollector, Jjbx::kGreatCollector})
            QueueValues(played, PlaceOf(target));
    for (EffectOne& flight : m_dqEffect) {
        flight.iCell = target;
        flight.iType = collector;
    }
    doShowBuBuGaoGameEffectAni(target);
}

void Jjbx_EffectMain::doShowBuBuGaoGameEffectAni(int target) {
    if (m_dqEffect.empty()) {
        StepBoard().EndCollector(target);
        return scheduleOnce(&Jjbx_EffectMain::playBuBuGaoFuAniEffect, 1);
    }
    const EffectOne flight = TakeFlight();
    RunLater(this, flight.iFirst ? 1.2f : 0.2f, [this, flight] {
        const float seconds = FlightSeconds(flight.ptFrom, flight.ptTo, 0.0016f, 0.4f, 0.6f);
        FlyWithTrail(m_pItemSpeEffectNode,
                     {.from = flight.ptFrom,
                      .to = flight.ptTo,
                      .delay = kBeforeFlight,
                      .seconds = seconds,
                      .stay = 0.05f,
                      .sparks = {.files = {"eff_jjbx_fu_twg.plist", "eff_jjbx_fu_tw.plist"},
                                 .seconds = seconds + 0.1f},
                      .onArrival = [this, flight] { GatherValue(flight); }});
        Slot_BaseSound::PlayEffectSound("jjbx_respin_fly");
    });
}

void Jjbx_EffectMain::GatherValue(const EffectOne& flight) {
    StepBoard().Gather(flight.iCell, flight.iValue);
    PlayOnCell(flight.iCell, flight.iType, flight.iType == Jjbx::kGreatCollector ? 6 : 1);
    Label* number = ShowNumber(flight.iCell, true);
    Pulse(number, 1.18f * number->getScaleX(), 0.17f, 0.39f, number->getScaleX());
    Slot_BaseSound::PlayEffectSound("jjbx_respin_landing");
    doShowBuBuGaoGameEffectAni(flight.iCell);
}

// --- its end

// The scatters go first, and then the collectors; of both the smallest first.
void Jjbx_EffectMain::doShowBuBuGaoResult(float) {
    constexpr Vec2 kPoints{340, 263};
    constexpr int kScatterEnds = 4, kSmallEnds = 2, kGreatEnds = 7;
    m_dqEffect.clear();
    Slot_BaseSound::PlayEffectSound("jjbx_respin_all");
    for (const int code : {Jjbx::kValueCell, Jjbx::kSmallCollector, Jjbx::kGreatCollector})
        QueueValues(code, kPoints);
    float seconds = 0;
    for (const EffectOne& flight : m_dqEffect) {
        const bool isCollector = flight.iType != Jjbx::kValueCell;
        if (isCollector)
            PlayOnCell(flight.iCell, flight.iType,
                       flight.iType == Jjbx::kSmallCollector ? kSmallEnds : kGreatEnds);
        else
            seconds = PlayOnCell(flight.iCell, Jjbx::kScatter, kScatterEnds);
        ShowNumber(flight.iCell, isCollector);
    }
    std::ranges::stable_sort(m_dqEffect, {}, [](const EffectOne& flight) {
        return std::pair(flight.iType != Jjbx::kValueCell, flight.iValue);
    });
    scheduleOnce(&Jjbx_EffectMain::doShowBuBuGaoResultAni, seconds);
}

void Jjbx_EffectMain::doShowBuBuGaoResultAni(float) {
    if (m_dqEffect.empty()) return Screen().CallBackBuBuGaoResultAniEnd(0);
    const EffectOne flight = TakeFlight();
    Node* number = Node::create();
    number->addChild(Jjbx_Icon::CreateNumber(flight.iValue, flight.iType != Jjbx::kValueCell));
    Cells().Remove(flight.iCell, kNumber);
    const auto land = [this, flight] {
        Jjbx::Burst(m_pItemSpeEffectNode, flight.ptTo);
        Screen().CallBackBuBuGaoAddIntegral(flight.iValue);
        Slot_BaseSound::PlayEffectSound("jjbx_free_landing");
        scheduleOnce(&Jjbx_EffectMain::doShowBuBuGaoResultAni, 0.05f);
    };
    FlyWithTrail(m_pItemSpeEffectNode,
                 {.from = flight.ptFrom,
                  .to = flight.ptTo,
                  .delay = kBeforeFlight,
                  .seconds = FlightSeconds(flight.ptFrom, flight.ptTo, 0.0008f, 0.3f, 0.4f),
                  .ease = TrailFlight::kSineIn,
                  .cargo = number,
                  .endScale = 0.7f,
                  .onArrival = land});
}

}  // namespace SLOTCOMMON_NS
