#include "slots/themes/ace2/Ace2_MainUILayer.h"

#include "framework/RunLater.h"
#include "slots/effects/TrailFlight.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/themes/ace/Ace_EffectMain.h"
#include "slots/themes/ace2/Ace2_GameLogic.h"

namespace SLOTCOMMON_NS {

void Ace2_MainUILayer::AddOwnParts() {
    m_pStarCard =
        AddSkeleton(this, "slot_S_starcard_Eff_VuruzAdu2", {}, Middle() + Vec2(300, 537) + Ace::UpperShift());
    m_pStarCard->setVisible(false);
    RunLater(this, 0.2f, [this] {
        PlayMotion(m_pStarCard.get(), {"appear", "idle"});
        m_pStarCard->setVisible(true);
    });
}

Node* Ace2_MainUILayer::CreateFlyingNumber(int multiple) const {
    Node* number = CreateSlotPicture(FormatText("slot_VuruzAdu2_vk_bc_num_%d.png", multiple));
    number->setScale(0.2f);
    return number;
}

// --- star cards

void Ace2_MainUILayer::AfterJokers(float seconds) {
    RunStep(&Ace2_MainUILayer::checkStarCardEffect, seconds + 0.5f);
}

void Ace2_MainUILayer::checkStarCardEffect(float) {
    constexpr float kSecondsOfStars[] = {1.9f, 2.2f, 2.4f, 2.6f, 2.9f};
    SkeletonStages stages;
    for (int cell = 0; cell < Ace::kCells && stages.size() < std::size(kSecondsOfStars); ++cell) {
        if (Ace2_GameLogic::m_gameInfo.starFlags[cell] < 1) continue;
        m_iStarCardPos.push_back(cell);
        stages.push_back(
            {FormatText("fly%d", stages.size() + 1), [this, cell] { flyStarCardTrailing(cell); }});
    }
    if (stages.empty()) return doShowAllLineEffect(0);
    m_ace.Play("star_trigger");
    RunStages(m_pStarCard.get(), {FormatText("transform%d", stages.size()), "idle"}, stages);
    RunLater(this, kSecondsOfStars[stages.size() - 1], [this] {
        // A star that is late would change the next grid.
        while (!m_iStarCardPos.empty()) TurnGolden(m_iStarCardPos.front());
        doShowAllLineEffect(0);
    });
}

void Ace2_MainUILayer::flyStarCardTrailing(int cell) {
    Node* star = FlyStar(StarBoxMouth(), PlaceOfCell(cell / Ace::kRows, cell % Ace::kRows),
                         [this, cell] { TurnGolden(cell); });
    star->setName("flying star");
    bool isFirst = true;
    for (const auto& child : star->getChildren())
        if (auto* sparks = dynamic_cast<ParticleSystem*>(child.get()))
            sparks->setBlendFunc(std::exchange(isFirst, false) ? BlendFunc::ALPHA_NON_PREMULTIPLIED
                                                               : BlendFunc::ADDITIVE);
}

void Ace2_MainUILayer::TurnGolden(int cell) {
    if (std::erase(m_iStarCardPos, cell) == 0) return;
    const int symbol = CellCode::SymbolOf(m_ace.result.grid[cell]);
    if (symbol < Ace::kFirstCard || symbol > Ace::kLastCard) return;
    const int code = Ace2_GameLogic::TurnGolden(cell);
    setIconByPos(cell, code);
    Effects().playItemShowSpeEffect(cell, code, 0);
    m_ace.Play("goldencard_trigger");
}

// --- flights

void Ace2_MainUILayer::flyScatterTrailing(int cell) {
    FlyStar(PlaceOfCell(cell / Ace::kRows, cell % Ace::kRows), StarBoxMouth(), [this] {
        m_ace.Play("scatter_star");
        PlayMotion(m_pStarCard.get(), {"collect", "idle"});
    });
}

Vec2 Ace2_MainUILayer::StarBoxMouth() { return Middle() + Vec2(285, 517) + Ace::UpperShift(); }

Node* Ace2_MainUILayer::FlyStar(const Vec2& from, const Vec2& to, std::function<void()> onArrival) {
    constexpr float kLongWay = 500;
    const Vec2 way = to - from;
    return FlyWithTrail(this, {.from = from,
                               .to = to,
                               .seconds = from.distance(to) > kLongWay ? 0.4f : 0.3f,
                               .curve = TrailFlight::Curve{from + Vec2(0.3f * way.x, 0),
                                                           to - Vec2(0.3f * way.x, 0.5f * way.y)},
                               .stay = 0.2f,
                               .sparks = {.files = {"slot_starcardlizi0_Eff_VuruzAdu2.plist",
                                                    "slot_starcardlizi1_Eff_VuruzAdu2.plist",
                                                    "slot_starcardlizi2_Eff_VuruzAdu2.plist"},
                                          .place = {10, 25}},
                               .onArrival = std::move(onArrival)});
}

}  // namespace SLOTCOMMON_NS
