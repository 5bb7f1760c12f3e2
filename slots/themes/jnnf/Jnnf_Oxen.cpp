/*
 * Shows the oxen and their values above the board, while the herd in Jnnf_GameLogic knows the kind
 * and value of each cell. A new game fills the board through ThrowFirstOxen, a resumed one through
 * Restore. In a respin, Land adds green oxen as their cells stop, and TurnFrom then goes through
 * them in the order of their cells. For each, the previous green ox turns gold and the new one
 * collects, and then TurnFrom calls itself for the next. m_iGreenCell carries the last green ox
 * over to the next respin.
 */
#include "slots/themes/jnnf/Jnnf_Oxen.h"

#include "framework/FormatText.h"
#include "framework/RunLater.h"
#include "slots/effects/TrailFlight.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/jnnf/Jnnf_FrameUILayer.h"
#include "slots/themes/jnnf/Jnnf_GameLogic.h"
#include "slots/themes/jnnf/Jnnf_Roller.h"

namespace SLOTCOMMON_NS {

Jnnf_Oxen::Jnnf_Oxen(int size, Jnnf_OxFrame* frame)
    : m_iSize(size), m_pFrame(frame), m_llPoints(Jnnf_GameLogic::m_baseInfo.fnIntegral) {}

// --- an ox

Vec2 Jnnf_Oxen::PlaceOf(int cell) const {
    // Cells count down each column and then go on to the next. With size 2 and four rows, cell 5
    // is column 1, row 1, at (-130, 125).
    const int rows = Jnnf::OxRows(m_iSize);
    return Vec2(130 * (cell / rows) - 260, 125 * (m_iSize - cell % rows));
}

Jnnf_Herd& Jnnf_Oxen::Herd() { return Jnnf_GameLogic::m_herd; }

// Its cell shows nothing, so without its skeleton it's a picture.
ExSkeletonAnimation* Jnnf_Oxen::CreateOx() {
    ExSkeletonAnimation* ox = CreateSkeleton(kSkeleton);
    if (!HasArt(ox)) AddSlotPicture(ox, FormatText(Jnnf_Icon::kOxFrame, Jnnf::kOx));
    return ox;
}

// An ox that already stands on the cell isn't removed here, so callers use it for empty cells;
// Land checks for that.
void Jnnf_Oxen::AddOx(int cell, const Motion& motion, const Vec2& place) {
    m_pOx[cell] = CreateOx();
    m_pOx[cell]->setPosition(place);
    // Order cell + 1 draws an ox over the one above it in its column.
    addChild(m_pOx[cell].get(), cell + 1, FormatText("ox%d", cell));
    PlayOx(cell, motion);
}

void Jnnf_Oxen::PlayOx(int cell, const Motion& motion) {
    if (m_pOx[cell]) PlayMotion(m_pOx[cell].get(), motion);
}

// On a full board no new one is shown.
void Jnnf_Oxen::addAniCowCoinSlot(int cell, bool isGreen) {
    if (!m_pOx[cell] || Herd().Count() == Jnnf::OxCells(m_iSize)) return;
    // An ox that turns gold gets its value again in another font and slot, so the green one has to
    // go first.
    if (m_pValue[cell]) m_pValue[cell]->removeFromParent();
    const int value = Herd().ValueOf(cell);
    // These two values are marks and no amounts, so they appear as an animated word instead of a
    // number.
    if (value == Jnnf::kMiniOx || value == Jnnf::kMinorOx) {
        const std::string jackpot = value == Jnnf::kMiniOx ? "mini" : "minor";
        ExSkeletonAnimation* word = CreateSkeleton(kSkeleton);
        PlayMotion(word, {jackpot + "_cx", jackpot + "_loop"});
        word->setName(jackpot + "Ani");
        m_pValue[cell] = word;
    } else {
        m_pValue[cell] = Label::createWithBMFont(
            isGreen ? "jnnf_free_icon_2_BU_num.fnt" : "jnnf_free_icon_2_RD_num.fnt", std::to_string(value));
    }
    AttachToSlot(m_pOx[cell].get(), isGreen ? "shuzi_lv" : "shuzi_huang", m_pValue[cell].get());
}

// --- the first ones

void Jnnf_Oxen::ThrowFirstOxen(Done done) {
    constexpr float kBigOxY[Jnnf::kOxSizes] = {30, 160, 280};
    const Vec2 place(0, kBigOxY[m_iSize - 1]);
    // Worked out before the herd's count starts again from 0 below. Six oxen give 5.2 seconds,
    // counted from the moment the throwing stage is set up.
    const float seconds = 2.8f + 0.4f * Herd().Count();
    ExSkeletonAnimation* bigOx = AddSkeleton(this, Jnnf::kRespinSkeleton, {0}, place);
    bigOx->setName("AniBigCow");
    const auto throwAll = [this, place] {
        int turn = 0;
        for (const int cell : Herd().CellsWith(Jnnf::kGoldOx, m_iSize))
            FNGameStartFlyGold(cell, turn++, place + Vec2(0, 310));
    };
    RunLater(bigOx, 0.7f, [=, this] {
        Herd().CountFrom(0);
        const auto finish = RunStages(bigOx, {m_iSize}, {{"feijb", throwAll}});
        // This timer runs on the big ox, so the ox is removed last, after finish and done have
        // been called.
        RunLater(bigOx, seconds, [=] {
            finish();
            done();
            bigOx->removeFromParent();
        });
    });
}

void Jnnf_Oxen::FNGameStartFlyGold(int cell, int turn, const Vec2& from) {
    // Oxen leave 0.2 seconds apart: the third has turn 2, starts after 0.4 seconds and lands at
    // 1.25. The trail gets the same delay, duration and curve, so the two fly together.
    const float delay = 0.2f * turn;
    const auto land = [this, cell] {
        PlayOx(cell, {"jin_fly_fankui"});
        addAniCowCoinSlot(cell, false);
        Herd().CountOneMore();
    };
    const TrailFlight flight{.from = from,
                             .to = PlaceOf(cell),
                             .delay = delay,
                             .seconds = 0.85f,
                             .curve = {{Vec2(50, 50), Vec2(100, 100)}},
                             .trail = {.picture = "jnnf_tuowei.png", .width = 130, .stay = 0.3f}};
    FlyWithTrail(this, flight);
    AddOx(cell, {.loop = "jin_fly"}, from);
    const auto sound = [turn] {
        // The sounds rise with the turn and stay at number 9 from the tenth ox on.
        Slot_BaseSound::PlayEffectSound(FormatText("jnnf_fn_count%d", std::min(turn, kHighestSound)));
    };
    // Hidden until its delay is over, or it would wait in view at the place it's thrown from.
    m_pOx[cell]->setVisible(false);
    m_pOx[cell]->runAction(Sequence::create(
        DelayTime::create(delay), CallFunc::create(sound), Show::create(),
        BezierTo::create(flight.seconds, {flight.curve->front(), flight.curve->back(), flight.to}),
        CallFunc::create(land)));
}

// Only the last green one still is.
void Jnnf_Oxen::Restore() {
    const std::vector<int> green = Herd().CellsWith(Jnnf::kNewOx, m_iSize);
    // Must be set before the loop, which chooses motion and font by it. Earlier green oxen are
    // drawn gold, but their kind in the herd doesn't change here.
    m_iGreenCell = green.empty() ? kNone : green.back();
    for (const std::vector<int>& cells : {Herd().CellsWith(Jnnf::kGoldOx, m_iSize), green}) {
        for (const int cell : cells) {
            AddOx(cell, {.loop = cell == m_iGreenCell ? "lv_idle" : "jin_idle"}, PlaceOf(cell));
            addAniCowCoinSlot(cell, cell == m_iGreenCell);
        }
    }
}

// --- new ones

bool Jnnf_Oxen::Land(int cell) {
    const bool isNew =
        Jnnf_GameLogic::m_gameInfo.grid[cell] == Jnnf::kOx && Herd().KindOf(cell) == Jnnf::kNewOx;
    // A cell that already has an ox answers true without a second one, so its reel stays hidden.
    if (!isNew || m_pOx[cell]) return m_pOx[cell] != nullptr;
    const int column = cell / Jnnf::OxRows(m_iSize);
    // The board's cells are 131 apart and the oxen 130. The shift of column - 2 makes up for it:
    // in column 4 the cell is at 262 and PlaceOf gives 260.
    AddOx(cell, {"lv_cx", "lv_idle"}, PlaceOf(cell) + Vec2(column - 2, 3));
    // A new ox lights all the lamps again.
    m_pFrame->updateFuNiuGameNum(Jnnf::kRespins);
    Slot_BaseSound::PlayEffectSound("jnnf_fn_newcow");
    return true;
}

float Jnnf_Oxen::TurnGreenOxGold() {
    // Answers 0 without a previous green ox, so the next one needn't wait.
    if (m_iGreenCell == kNone || !m_pOx[m_iGreenCell]) return 0;
    Slot_BaseSound::PlayEffectSound("jnnf_fn_turnover");
    PlayOx(m_iGreenCell, {"lv_jin", "jin_idle"});
    Herd().TurnGold(m_iGreenCell);
    addAniCowCoinSlot(m_iGreenCell, false);
    return 1.5f;
}

// The last one stays green, and shows its value then.
void Jnnf_Oxen::TurnFrom(int first, Done done) {
    const std::vector<int> green = Herd().CellsWith(Jnnf::kNewOx, m_iSize);
    // The search needs the cells in rising order. With green oxen on 3 and 7, TurnFrom(0) takes 3,
    // TurnFrom(4) takes 7, and TurnFrom(8) finds none and finishes.
    const auto next = std::ranges::lower_bound(green, first);
    if (next == green.end()) {
        // No new ox has come in this respin, so it's done at once.
        if (first == 0) return done();
        RunLater(this, 0.5f, [this] {
            PlayOx(m_iGreenCell, {"lv_cx"});
            addAniCowCoinSlot(m_iGreenCell, true);
        });
        RunLater(this, 1.3f, std::move(done));
        return;
    }
    const int cell = *next;
    // Must come before m_iGreenCell moves on, as it turns the ox of the old cell.
    const float delay = TurnGreenOxGold();
    m_iGreenCell = cell;
    RunLater(this, delay, [this, cell] {
        PlayOx(cell, {"z2_lv_idle_to_daishouji", "lv_daishouji"});
        if (m_pOx[cell]) Herd().CountOneMore();
    });
    // Collecting starts 0.5 seconds after the new ox wakes, which is 2 seconds from now if another
    // had to turn gold first.
    RunLater(this, delay + 0.5f, [=, this] { doFlyGoldCoinEffect([=, this] { TurnFrom(cell + 1, done); }); });
}

}  // namespace SLOTCOMMON_NS
