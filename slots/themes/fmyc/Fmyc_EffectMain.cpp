/*
 * Keeps Fmyc's scatters, numbers, wilds and small flights on layers of their own, around the win
 * effects of ThreePotsEffects. A new wild flies in as a small picture while the real one waits
 * unseen in its cell, and then lands. Later the wilds climb a cell at a time until they leave at
 * the top. The array m_wilds tells which wild stands on which cell, and the methods for landing,
 * winning and climbing all work through it.
 */
#include "slots/themes/fmyc/Fmyc_EffectMain.h"

#include "framework/FormatText.h"
#include "framework/RunLater.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/fmyc/Fmyc_GameLogic.h"
#include "slots/themes/fmyc/Fmyc_MainUILayer.h"
#include "slots/themes/fmyc/Fmyc_Roller.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr const char* kNumberSkeleton = "eff_spine_fmyc_icon_spin";
constexpr int kLandingTag = 1;

// By the wilds' colour.
std::string WildClip(const char* pattern) { return FormatText(pattern, Fmyc_GameLogic::getSpeGameType()); }

}  // namespace

// Gives the two control points of the curve. The reach keeps the sign of the direction, so it
// serves flights both ways. From (-730, 0) to (0, 0), with a shift of (-40, 20), the start moves
// to (-770, 20), the reach is 231, and the points are (-539, 20) and (-231, 10).
TrailFlight::Curve Fmyc::ArcBetween(const Vec2& from, const Vec2& to) {
    const Vec2 aside = from + Vec2(-Random::between(30, 49), Random::between(10, 29));
    const float reach = 0.3f * (to.x - aside.x);
    return {aside + Vec2(reach, 0), Vec2(to.x - reach, (to.y + aside.y) / 2)};
}

CellEffectsStyle Fmyc_EffectMain::Style() {
    // Symbols 2 to 5 and 7 to 10 share four skeletons and differ only by skin: symbol 9 is
    // skeleton 4 in "yin". From 11 on, the skeleton's number is one higher than the symbol's.
    constexpr struct {
        int symbol, skeleton;
        const char* skin;
    } kSymbols[] = {{2, 2, "jin"}, {3, 3, "jin"}, {4, 4, "jin"},  {5, 5, "jin"}, {6, 6, ""},   {7, 2, "yin"},
                    {8, 3, "yin"}, {9, 4, "yin"}, {10, 5, "yin"}, {11, 12, ""},  {12, 13, ""}, {13, 14, ""}};
    CellEffectsStyle style{.first = {-308, 80},
                           .step = {Fmyc::kCellWidth, -Fmyc::kCellHeight},
                           .winFrame = {.skeleton = "eff_spine_jnnf_lxk", .win = {.loop = "animation"}}};
    for (const auto& [symbol, skeleton, skin] : kSymbols)
        style.symbols.push_back({.symbol = symbol,
                                 .skeleton = FormatText("eff_spine_fmyc_icon_%d", skeleton),
                                 .skin = skin,
                                 .win = {.loop = "pay"}});
    return style;
}

// The clip covers exactly five cells by three: 5 * 154 = 770 wide and 3 * 140 = 420 high, from
// -270 up to 150, which is half a cell above the first row's centre at 80. Wilds that climb out
// are cut off at that edge. A change of cell size or of the first place must change this rectangle
// too.
Fmyc_EffectMain::Fmyc_EffectMain(Slot_BaseMainUILayer* screen)
    : ThreePotsEffects(screen, Style()),
      m_pScatters(NewCells({})),
      m_pWildClip(ClippingRectangleNode::create({-385, -270, 770, 420})),
      m_pValues(Node::create()),
      m_pFlights(Node::create()) {
    addChild(m_pScatters, -1);
    for (Node* layer : {m_pWildClip.get(), m_pValues.get(), m_pFlights.get()}) addChild(layer);
    for (Node* layer : {static_cast<Node*>(m_pScatters.get()), m_pWildClip.get()}) {
        // Without the cascade the opacity would not reach the scatters and wilds inside. Numbers
        // and flights are not hidden.
        layer->setCascadeOpacityEnabled(true);
        layer->setOpacity(0);
    }
}

void Fmyc_EffectMain::playItemShowEffect(int column, int symbol) {
    // Pictures above the wild have their win motion in the base class. Wilds play theirs on the
    // skeletons kept here, and any other symbol plays nothing.
    if (symbol > kWildSymbol && symbol <= Fmyc::kLastPicture)
        ThreePotsEffects::playItemShowEffect(column, symbol);
    if (symbol != kWildSymbol) return;
    for (const int cell : CellsWith(column, symbol)) {
        if (cell >= ThreePots::kCells || !m_wilds[cell]) continue;
        // A win can come before the wild has landed. A landing left pending would then break into
        // the win motion, and since it is also what makes the wild visible, that is done here
        // instead.
        m_wilds[cell]->stopActionByTag(kLandingTag);
        m_wilds[cell]->setVisible(true);
        PlayMotion(m_wilds[cell].get(), {.loop = WildClip("%d_pay")});
    }
}

// --- scatters

void Fmyc_EffectMain::AddScatter(int colour, int cell, const Clip& landing) {
    ExSkeletonAnimation* scatter =
        m_pScatters->StandIn(cell, ThreePots::kScatter, "eff_spine_fmyc_icon_0_2", 1);
    scatter->setSkin(ThreePots::kColourNames[colour]);
    PlayMotion(scatter, {landing, "loop"});
}

void Fmyc_EffectMain::removeScatterEff() {
    m_pScatters->Clear();
    m_pValues->removeAllChildren();
}

void Fmyc_EffectMain::LandScatter(int colour, int cell) {
    Slot_BaseSound::PlayEffectSound("fmyc_scatter_show");
    AddScatter(colour, cell, "smart");
    // Colours 0, 1 and 2 fly to x -160, 0 and 160, where the pots are.
    FlyScatterCoins(Fmyc_EffectScatter{
        .from = PlaceOf(cell) + Vec2(0, -10),
        .to = Vec2(160 * colour - 160, 270),
        .skeleton = "eff_spine_fmyc_xjb",
        .sparks = "eff_fmyc_jbtw_li.plist",
        .sound = "fmyc_scatter_fly",
        .trail = {.picture = FormatText("eff_spine_fmyc_twjinbi_%d.png", colour), .width = 18},
        .lastGlows = true});
    const int value = Fmyc_GameLogic::m_gameInfo.cellValues[cell];
    // A 2 is shown as extra spins, a 3 as a value; with 0 or less there is no number.
    if (value > 0) value > Fmyc::kMostExtraSpins ? ShowValue(cell, value) : ShowExtraSpins(cell, value);
}

void Fmyc_EffectMain::ShowExtraSpins(int cell, int spins) {
    ExSkeletonAnimation* number =
        AddSkeleton(m_pValues, kNumberSkeleton, {"animation"}, PlaceOf(cell), cell + 1);
    number->addAnimation(0, "animation1", false);
    number->setSkin(std::to_string(spins));
    Slot_BaseSound::PlayEffectSound("fmyc_free_exadd");
    // The number plays first, and only then do the spins set off for the counter. The screen is
    // looked up at that moment, as it may have gone meanwhile.
    RunLater(this, 1.33f, [this, cell, spins] {
        if (auto* screen = static_cast<Fmyc_MainUILayer*>(m_pMainUILayer.get()))
            screen->addSpinEff(ColumnOf(cell), RowOf(cell), spins);
        Slot_BaseSound::PlayEffectSound("fmyc_free_exafly");
    });
}

void Fmyc_EffectMain::ShowValue(int cell, int value) {
    const auto add = [&](const char* animation, const Vec2& shift) {
        ExSkeletonAnimation* layer =
            AddSkeleton(m_pValues, kNumberSkeleton, {animation}, PlaceOf(cell) + shift, cell + 1);
        // Numbers of four digits or more need the smaller scale: 999 gets 0.9, 1000 gets 0.7.
        layer->setScale(value < 1000 ? 0.9f : 0.7f);
        return layer;
    };
    Label* label = Label::createWithBMFont("fmyc_free_num1.fnt", std::to_string(value));
    label->setAdditionalKerning(-3);
    // The number sits in a slot of the lower layer. The upper one is added afterwards with the
    // same z-order, so it is drawn over the digits.
    AttachToSlot(add("shuzi_cx_d", {2, 8}), "shuzi", label);
    add("shuzi_cx_u", {-8, 8});
}

// --- wilds

ExSkeletonAnimation* Fmyc_EffectMain::WildOn(int cell) {
    if (m_wilds[cell]) return m_wilds[cell].get();
    ExSkeletonAnimation* wild = AddSkeleton(m_pWildClip, "eff_spine_fmyc_icon_1", {}, PlaceOf(cell));
    // Added as a child, the picture moves, hides and climbs with the wild, so the other methods
    // need not know which of the two is seen.
    if (!HasArt(wild)) AddSlotPicture(wild, WildClip("fmyc_Symbol_1_%d.png"));
    wild->setName("wild");
    m_wilds[cell] = wild;
    return wild;
}

void Fmyc_EffectMain::addWildEff(std::span<const int32_t> wilds) {
    // The span must hold a mark for each cell. Marks other than 1 leave a wild that is already
    // there untouched.
    for (int cell = 0; cell < ThreePots::kCells; ++cell)
        if (wilds[cell] == 1) PlayMotion(WildOn(cell), {.loop = WildClip("%d_loop")});
}

// One that has climbed onto the cell of a new one stays for both.
void Fmyc_EffectMain::gameBeginFlyWild(std::span<const int32_t> marks) {
    for (int cell = 0; cell < ThreePots::kCells; ++cell) {
        if (marks[cell] != 1) continue;
        showSmallWildEff(cell);
        // The new wild stays hidden for the second that its small picture flies. One that was
        // already there remains in view.
        if (!m_wilds[cell]) WildOn(cell)->setVisible(false);
        const auto land = [wild = WildOn(cell), landing = WildClip("%d_smrat")] {
            wild->setVisible(true);
            PlayMotion(wild, {landing});
        };
        // It runs as an action of the wild itself, so a wild that is removed takes its pending
        // landing along, and the tag lets a win stop it.
        RunLater(WildOn(cell), 1, land)->setTag(kLandingTag);
    }
    if (std::ranges::count(marks, 1) > 0) Slot_BaseSound::PlayEffectSound("fmyc_wild_smart");
}

// It comes from beyond the nearer side of the window.
void Fmyc_EffectMain::showSmallWildEff(int cell) {
    static constexpr struct {
        Color3B trail;
        const char* sparks;
    } kColours[] = {{{240, 109, 255}, "eff_fmyc_icon_zi.plist"},
                    {{255, 55, 55}, "eff_fmyc_icon_red.plist"},
                    {{120, 255, 90}, "eff_fmyc_icon_green.plist"},
                    {{73, 200, 255}, "eff_fmyc_icon_blue.plist"}};
    // Cells count down each column, three to a column, so 0 to 8 are the left three columns, the
    // middle one among them. Cell 9 is the first to be reached from the right.
    constexpr int kLastOnLeft = 8;
    constexpr float kStay = 0.6f;
    // The type must be 1 to 4, as it picks one of four colours.
    const auto& look = kColours[Fmyc_GameLogic::getSpeGameType() - 1];
    const float side = ThreePots::IsTall() ? 670 : 730;
    const Vec2 from(cell <= kLastOnLeft ? -side : side, Random::between(-220, 79));
    Node* cargo = Node::create();
    Sprite* wild = AddSlotPicture(cargo, WildClip("fmyc_Symbol_1_%d.png"));
    wild->setScale(0.3f);
    FlyWithTrail(m_pFlights,
                 Fmyc_EffectWild{.from = from,
                                 .to = PlaceOf(cell),
                                 .seconds = 1,
                                 .curve = Fmyc::ArcBetween(from, PlaceOf(cell)),
                                 .cargo = cargo,
                                 .stay = kStay,
                                 .trail = {"eff_fmyc_tuowei.png", 1, 35, look.trail, true, kStay, -3},
                                 .sparks = {.files = {look.sparks}, .seconds = 1.2f},
                                 .onArrival = [wild] { wild->setVisible(false); }});
}

void Fmyc_EffectMain::gameBeginUpWild() {
    // The order matters: a wild moves to the cell before, which this loop has already emptied.
    // With wilds on 4 and 5, the first goes to 3 and then the second to 4. Going backwards, the
    // one from 5 would overwrite the entry of 4 and then be moved again.
    for (int cell = 0; cell < ThreePots::kCells; ++cell) {
        ExSkeletonAnimation* wild = std::exchange(m_wilds[cell], nullptr).get();
        if (!wild) continue;
        // Cells 0, 3, 6 and so on are the top row. A wild there still climbs, but is no longer
        // recorded, so its cell is free for a new one.
        const bool leaves = cell % ThreePots::kRows == 0;
        PlayMotion(wild, {WildClip("%d_loop")});
        Fmyc::Climb(wild, leaves);
        if (!leaves) m_wilds[cell - 1] = wild;
    }
}

void Fmyc_EffectMain::removeWildEffect() {
    // The entries go together with their nodes, so that WildOn makes new ones next time. Small
    // wilds in flight are left to hideSmallWildEff.
    m_wilds = {};
    m_pWildClip->removeAllChildren();
    m_pValues->removeAllChildren();
}

}  // namespace SLOTCOMMON_NS
