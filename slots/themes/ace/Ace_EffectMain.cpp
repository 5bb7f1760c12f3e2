#include "slots/themes/ace/Ace_EffectMain.h"

#include "slots/effects/NearWin.h"
#include "slots/families/cascade/CellCode.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_SoundManage.h"
#include "slots/themes/ace/Ace_MainUILayer.h"

namespace SLOTCOMMON_NS {

namespace {

using Pose = CellEffects::Pose;

constexpr const char *kJokerSkeleton = "slot_wild_Eff_%s", *kCardSkeleton = "slot_S_WR_Eff_%s";
// What wins is lifted above the mask.
constexpr int kCardOrder = 300, kJokerOrder = 600, kScatterOrder = 800, kMaskOrder = 1000, kBurstOrder = 1900;
constexpr float kMaskFade = 0.3f;

bool IsJoker(int symbol) { return symbol == Ace::kBigJoker || symbol == Ace::kSmallJoker; }

}  // namespace

CellEffectsStyle Ace_EffectMain::Style(const Ace_Style& style) {
    const std::string jokers = style.Art(kJokerSkeleton), cards = style.Art(kCardSkeleton);
    const auto joker = [&](int symbol, const std::string& size) {
        return SymbolLook{.symbol = symbol,
                          .skeleton = jokers,
                          .idle = {.loop = size + "_idle"},
                          .land = {size + "_flip", size + "_idle"},
                          .win = {size + "_win_appear"},
                          .z = kJokerOrder};
    };
    std::vector<SymbolLook> looks = {
        {.symbol = Ace::kScatter,
         .skeleton = style.Art("slot_scatter_Eff_%s"),
         .idle = {.loop = "idle"},
         .land = {"smart", "idle"},
         .win = {.loop = "win"},
         .wish = {.loop = "nearhit"},
         .landSound = style.File("scatter_hit"),
         .z = kScatterOrder},
        joker(Ace::kBigJoker, "G"),
        joker(Ace::kSmallJoker, "S"),
        {.symbol = kCardBack, .skeleton = jokers, .land = {"back_appear", "back_loop"}, .z = kJokerOrder}};
    for (int card = Ace::kFirstCard; card <= Ace::kLastCard; ++card)
        looks.push_back({.symbol = card, .skeleton = cards, .win = {"win_d"}, .z = kCardOrder});
    return {.first = {-284, 273},
            .step = {Ace::kCellWidth, -Ace::kCellHeight},
            .symbols = std::move(looks),
            .winLift = kMaskOrder,
            .winFrame = {.skeleton = cards, .win = {"win_u"}, .z = kBurstOrder}};
}

// --- scatters and jokers

void Ace_EffectMain::playItemShowSpeEffect(int cell, int code, int show) {
    if (ScreenState::Rule().judgeGridDisabled(cell)) return;
    const int symbol = CellCode::SymbolOf(code);
    if (symbol == Ace::kScatter) return ShowScatter(cell, show);
    if (IsJoker(symbol)) return ShowJoker(cell, symbol, show);
    ShowBurst(cell, "remove");
}

void Ace_EffectMain::ShowScatter(int cell, int show) {
    if (show == kScatterWins) m_ace.Play("trigger_credit");
    const Pose pose = show == kScatterLands ? Pose::kLand : show == kScatterWins ? Pose::kWin : Pose::kIdle;
    Cells().ShowSymbol(cell, Ace::kScatter, pose);
}

void Ace_EffectMain::ShowJoker(int cell, int symbol, int show) {
    const bool lands = show == kJokerWaits || show == kJokerTurns;
    ExSkeletonAnimation* joker =
        Cells().ShowSymbol(cell, show == kJokerWaits ? kCardBack : symbol, lands ? Pose::kLand : Pose::kIdle);
    if (show == kJokerSplits && symbol == Ace::kBigJoker)
        RunStages(joker, {"G_split", "G_idle"}, {{"split", [this, cell] { showSplitWildEff(cell); }}});
}

void Ace_EffectMain::showSplitWildEff(int cell) {
    const auto& turns = m_ace.lastResult.goldenTurn;
    for (int other = 0; other < Ace::kCells; ++other)
        if (other != cell && turns[other] == turns[cell]) splitWildEff(cell, other);
}

void Ace_EffectMain::splitWildEff(int from, int to) {
    const auto land = [this, to] {
        static_cast<Ace_MainUILayer&>(*m_pMainUILayer.get()).setIconByPos(to, CellCode::Of(Ace::kBigJoker));
        PlayMotion(Cells().ShowSymbol(to, Ace::kBigJoker, Pose::kIdle), {"G_split_appear", "G_idle"});
    };
    Node* copy = AddSkeleton(&Cells(), m_ace.Art(kJokerSkeleton), {.loop = "G_split_fly"}, PlaceOf(from),
                             kJokerOrder + kMaskOrder + to);
    copy->setName("flying joker");
    copy->runAction(
        Sequence::create(MoveTo::create(0.4f, PlaceOf(to)), CallFunc::create(land), RemoveSelf::create()));
}

// --- wins

void Ace_EffectMain::playMyItemShowEffect(int column, int row, int code) {
    const int cell = column * Ace::kRows + row, symbol = CellCode::SymbolOf(code);
    if (!CellCode::IsKnown(code) || ScreenState::Rule().judgeGridDisabled(cell)) return;
    const bool isNew = Cells().SymbolAt(cell) != symbol;
    ExSkeletonAnimation* winner = Cells().ShowSymbol(cell, symbol, Pose::kWin);
    if (IsJoker(symbol)) return;
    Cells().ShowWinFrame(cell);
    if (!isNew || symbol < Ace::kFirstCard) return;
    Node* card = Node::create();
    AddSlotPicture(card, m_ace.Symbol(CellCode::IsFramed(code) ? Ace::kGoldenBack : Ace::kPlainBack));
    AddSlotPicture(card, m_ace.Symbol(symbol));
    AttachToSlot(winner, "card", card);
}

void Ace_EffectMain::playItemShowEliminateEffect(int column, int row, int code) {
    const int cell = column * Ace::kRows + row;
    Cells().Remove(cell);
    ShowBurst(cell, IsJoker(CellCode::SymbolOf(code)) ? "remove2" : "remove");
    if (CellCode::IsFramed(code)) playItemShowSpeEffect(cell, CellCode::Of(Ace::kBigJoker), kJokerWaits);
}

void Ace_EffectMain::ShowBurst(int cell, const char* animation) {
    RemoveAfter(
        AddSkeleton(&Cells(), m_ace.Art(kCardSkeleton), {animation}, PlaceOf(cell), kBurstOrder + cell), 1);
}

void Ace_EffectMain::setRemoveSymbolBlack() {
    if (m_pEliminateMask) m_pEliminateMask->removeFromParent();
    m_pEliminateMask =
        AddShade(&Cells(), {.size = {720, 1280}, .z = kMaskOrder, .opacity = 180, .fadeIn = kMaskFade});
}

void Ace_EffectMain::RemoveXiaoChuBlackColor() {
    if (m_pEliminateMask) m_pEliminateMask->runAction(FadeTo::create(kMaskFade, 0));
}

// --- the near win

void Ace_EffectMain::playColLightEffectBlack(int column) {
    constexpr int kLightOrder = 999;
    constexpr const char* kSound = "scatter_nearhit";
    const auto silence = [this] { Slot_SoundManage::getInstance()->StopSoundByName(m_ace.File(kSound)); };
    DarkenColumns(&Cells(), column, {.middle = {-284, 3}, .size = {Ace::kCellWidth, 722}, .z = 199},
                  Ace::kCellWidth);
    if (column == NearWin::kOff) {
        if (Node* light = std::exchange(m_pNearWin, nullptr).get()) light->removeFromParent();
        silence();
        return PoseScatters(Ace::kColumns, Pose::kIdle);
    }
    const Vec2 place(GetPos(column, 0).x, 4);
    if (!m_pNearWin || m_pNearWin->getPosition() != place) {
        silence();
        m_ace.Play(kSound);
    }
    if (!m_pNearWin) m_pNearWin = AddSkeleton(&Cells(), m_ace.Art("slot_neahit_Eff_%s"), {}, {}, kLightOrder);
    m_pNearWin->setName("NearWin");
    m_pNearWin->setPosition(place);
    PlayMotion(m_pNearWin.get(), {.loop = "animation"});
    PoseScatters(column, Pose::kWish);
}

void Ace_EffectMain::PoseScatters(int columns, Pose pose) {
    for (int cell = 0; cell < columns * Ace::kRows; ++cell)
        if (Cells().SymbolAt(cell) == Ace::kScatter) Cells().ShowSymbol(cell, Ace::kScatter, pose);
}

}  // namespace SLOTCOMMON_NS
