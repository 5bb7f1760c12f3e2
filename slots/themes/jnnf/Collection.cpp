// The gold oxen pay their values into the points.
#include "framework/FormatText.h"
#include "slots/effects/CollectInTurn.h"
#include "slots/effects/TrailFlight.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/jnnf/Jnnf_GameLogic.h"
#include "slots/themes/jnnf/Jnnf_Oxen.h"

namespace SLOTCOMMON_NS {

// The sounds rise with each turn.
void Jnnf_Oxen::doFlyGoldCoinEffect(Done done) {
    const std::vector<int> gold = Herd().CellsWith(Jnnf::kGoldOx, m_iSize);
    const auto each = [this, gold](void (Jnnf_Oxen::*step)(int, int), float seconds) {
        return [=, this](int cell, NextCoin next) {
            const int turn = static_cast<int>(std::ranges::find(gold, cell) - gold.begin());
            (this->*step)(cell, std::min(turn, kHighestSound));
            next(seconds);
        };
    };
    CollectInTurn(this, gold, 0, each(&Jnnf_Oxen::CallBackGreenCowLight, 0.1f), [=, this] {
        CollectInTurn(this, gold, 0, each(&Jnnf_Oxen::CallBackAniFuNiuFly, 0.2f), done);
    });
}

void Jnnf_Oxen::CallBackGreenCowLight(int cell, int turn) {
    PlayOx(cell, {"z1_jin_idle_to_daishouji", "jin_daishouji"});
    Slot_BaseSound::PlayEffectSound(FormatText("jnnf_fn_count%d", turn));
}

// The ox itself is gone for a moment.
void Jnnf_Oxen::CallBackAniFuNiuFly(int cell, int turn) {
    constexpr float kPointsY[Jnnf::kOxSizes] = {280, 420, 540};
    constexpr int kAboveOxen = 99;
    const Vec2 from = PlaceOf(cell), to(0, kPointsY[m_iSize - 1]);
    Slot_BaseSound::PlayEffectSound(FormatText("jnnf_fn_add%d", turn));
    const auto pay = [this, value = Jnnf_GameLogic::m_herd.ValueOf(cell)] {
        CallBackFreeGameAddIntegral(value);
    };
    Node* flight = FlyWithTrail(this, {.from = from,
                                       .to = to,
                                       .delay = 0.1f,
                                       .seconds = FlightSeconds(from, to, 0.0016f, 0.3f, 0.4f),
                                       .z = kAboveOxen,
                                       .endScale = 0.5f,
                                       .onArrival = pay});
    AddSkeleton(flight, kSkeleton, {.loop = "jin_fly2"}, {0, 4});
    if (!m_pOx[cell]) return;
    m_pOx[cell]->runAction(Sequence::create(Hide::create(), DelayTime::create(0.2f), Show::create(),
                                            CallFunc::create([this, cell] { PlayOx(cell, {"jin_cx"}); })));
}

void Jnnf_Oxen::CallBackFreeGameAddIntegral(int value) {
    m_llPoints = AddAmount(m_llPoints, Jnnf_GameLogic::PointsOf(value));
    m_pFrame->ShowPoints(m_llPoints);
}

}  // namespace SLOTCOMMON_NS
