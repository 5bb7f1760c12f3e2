/*
 * Puts effects over the cells of the reels, from winning symbols and line strokes to scatters and
 * money symbols. Most effects are entries in the shared Cells() registry, keyed by cell and kind,
 * and a kind already taken in a cell refuses a second effect. Cover is the gate for symbols and
 * scatters, ShowMoney the one for money, which has a kind of its own and can stand beside a win
 * effect. The values on the icons come from Vegas_GameLogic::RespinResult, so the results must be
 * in place before these methods are called.
 */
#include "slots/themes/vegas/Vegas_EffectMain.h"

#include <numbers>

#include "slots/effects/SoleSkeleton.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/themes/vegas/VegasArt.h"
#include "slots/themes/vegas/Vegas_GameLogic.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

namespace {

constexpr const char *kLadyAni = "eff_spine_vegas_lady", *kWildAni = "eff_spine_vegas_wild_VK",
                     *kScatterAni = "eff_spine_vegas_bonus_d", *kLightAni = "eff_spine_xk_slot_icon_light";
constexpr const char* kColumnLight = "column_light";
// The effects of cells lie below these.
constexpr int kCellLightZ = 50, kStrokeZ = 60, kColumnLightZ = 100;
// The big reel shows this one.
constexpr int kBigReelCell = Vegas::kBigCell + 1;

}  // namespace

// The row step is negative because y grows upward, so each further row lies one cell height lower.
Vegas_EffectMain::Vegas_EffectMain(Slot_BaseMainUILayer* screen)
    : Slot_BaseEffectMain(screen, {.first = Vegas::PlaceOf(0),
                                   .step = {Vegas::kCellWidth, -Vegas::kCellHeight},
                                   .winFrame = {"slot_winframeEff_lanterns47", {.loop = 1}}}) {}

bool Vegas_EffectMain::Cover(int cell, Node* effect, bool hasArt) {
    // Adding comes first: if the cell is taken, the reel's picture must stay as the earlier effect
    // left it.
    if (!Cells().Add(cell, CellEffects::kSymbol, effect)) return false;
    if (Node* picture = ReelIcon(cell); picture && hasArt) picture->setVisible(false);
    return true;
}

Node* Vegas_EffectMain::CoverWith(int cell, const std::string& name, int animation, const Vec2& scale) {
    ExSkeletonAnimation* skeleton = CreateSkeleton(name);
    if (!Cover(cell, skeleton, HasArt(skeleton))) return nullptr;
    skeleton->setScale(scale.x, scale.y);
    PlayMotion(skeleton, {animation});
    return skeleton;
}

void Vegas_EffectMain::CoverWithWild(int cell, const Size& window, float scale, const Vec2& shift) {
    // The window is centred on the clip's origin, so the wild can be scaled and moved around its
    // middle. The two sizes in use match: the big 495 by 414 at scale 1 becomes 163.35 by 136.62
    // at 0.33.
    Node* clip =
        ClippingRectangleNode::create({-window.width / 2, -window.height / 2, window.width, window.height});
    ExSkeletonAnimation* wild = AddSkeleton(clip, kWildAni, {0});
    wild->setScale(scale);
    if (Cover(cell, clip, HasArt(wild))) clip->setPosition(clip->getPosition() + shift);
}

// --- wins

void Vegas_EffectMain::playItemShowEffect(int cell, int symbol) {
    // A win names a cell and a symbol, and nothing is drawn if the grid now holds another symbol
    // there or the cell has its effect already, so repeated calls are harmless.
    if (Rule().judgeGridDisabled(cell) || Rule().getItemId(cell) != symbol || Cells().At(cell)) return;
    switch (symbol) {
        case Vegas::kScatter: break;
        case Vegas::kWild: CoverWithWild(cell, {163.35f, 136.62f}, 0.33f, {-0.8f, -0.7f}); break;
        case Vegas::kLady: CoverWith(cell, kLadyAni, 0, {0.1078f, 0.1078f}); break;
        default: Cells().ShowSymbol(cell, symbol, CellEffects::Pose::kWin);
    }
}

void Vegas_EffectMain::playBigIconEffect(int symbol) {
    // An occupied cell has to end the method here, because CoverWith answers null when Cover
    // refuses and the lady's branch uses its result directly.
    if (Rule().judgeGridDisabled(Vegas::kFirstBigCell) || Cells().At(kBigReelCell)) return;
    // Cancels the cell's own offset, so that a clip placed at the cell ends at the origin, where
    // the big symbol is centred.
    const Vec2 toMiddle = -PlaceOf(kBigReelCell);
    if (symbol == Vegas::kWild) return CoverWithWild(kBigReelCell, {495, 414}, 1, toMiddle + Vec2(0, -2));
    if (symbol == Vegas::kLady)
        return CoverWith(kBigReelCell, kLadyAni, 0, {0.335f, 0.328f})->setPosition(0, 3);
    auto* icon = make<Vegas_Icon>();
    Cover(kBigReelCell, icon, true);
    icon->setPosition({});
    icon->setBigIcon(symbol);
    icon->setIconLabel(Vegas_GameLogic::RespinResult[Vegas::kFirstBigCell]);
    icon->runAction(SymbolBlink());
}

void Vegas_EffectMain::playItemShowLineEffect(std::span<const Vec2> points) {
    const auto shade = [] { return static_cast<uint8_t>(Random::next()); };
    // Chosen once per call, so all strokes of one line share a colour. The cast keeps the low
    // eight bits of the random number.
    const Color3B color{shade(), shade(), shade()};
    // Starts at the second point, since a stroke needs two; an empty or single-point line draws
    // nothing.
    for (size_t i = 1; i < points.size(); ++i) {
        const Vec2 way = points[i] - points[i - 1];
        auto* stroke = Scale9Sprite::createWithSpriteFrameName("icon_line.png");
        stroke->setPreferredSize({std::hypot(way.x, way.y), stroke->getContentSize().height});
        // The left middle is the pivot, so a stroke begins at its first point and turns about it.
        stroke->setAnchorPoint({0, 0.5f});
        // Node rotation runs clockwise in degrees while atan2 runs counterclockwise in radians,
        // hence the minus. A way of (30, 40) gives a stroke 50 long, turned by -53.13 degrees.
        stroke->setRotation(-std::atan2(way.y, way.x) * 180 / std::numbers::pi_v<float>);
        stroke->setColor(color);
        PutAt(&Cells(), stroke, points[i - 1], kStrokeZ);
    }
}

void Vegas_EffectMain::playItemLightEffect(int column, int symbol) {
    if (symbol < Vegas::kFirstSpecial || symbol > Vegas::kMoney) return;
    // The loop below rescales the win frames in these cells, so the base class has to place them
    // first.
    Slot_BaseEffectMain::playItemLightEffect(column, symbol);
    for (const int cell : CellsWith(column, symbol))
        Cells().At(cell, CellEffects::kWinFrame)->setScale(0.97f, 0.89f);
}

void Vegas_EffectMain::play5OfAKindEffect(float& seconds) {
    FlashOverShade(this, "slot_5OFAKINDEFF_lanterns47", seconds);
}

// --- scatters

void Vegas_EffectMain::ShowScatter(int cell, int animation) {
    // The shift applies just to a scatter placed now; on a covered cell CoverWith gives null, and
    // the one already there doesn't sink by another 20.
    if (Node* scatter = CoverWith(cell, kScatterAni, animation, {0.172f, 0.172f}))
        scatter->setPositionY(scatter->getPositionY() - 20);
}

void Vegas_EffectMain::playItemShowSpeEffect(int column, int symbol, int animation) {
    if (symbol != Vegas::kScatter) return;
    for (const int cell : CellsWith(column, symbol)) ShowScatter(cell, animation);
}

void Vegas_EffectMain::MyplayItemShowSpeEffect(int column) {
    // Reads the stored grid that opened the free games, not the latest result. Cells are numbered
    // down each column, so with three rows column 1 is cells 3 to 5.
    const Vegas::Grid& grid = Vegas_GameLogic::shareGameLogic()->m_iFreeGameFirstResult;
    for (int cell = column * Vegas::kRows; cell < (column + 1) * Vegas::kRows; ++cell)
        if (grid[cell] == Vegas::kScatter) ShowScatter(cell, kScatterWins);
}

void Vegas_EffectMain::playColLightEffect(int column) {
    // Stored under the name by which removeColLightEffect finds it again.
    Node* light = SoleSkeleton(&Cells(), kColumnLight, kLightAni, {.loop = 0}, kColumnLightZ);
    light->setScaleY(3);
    light->setPosition(GetPos(column, 1).x, 2);
}

void Vegas_EffectMain::removeColLightEffect() { Cells().removeChildByName(kColumnLight); }

// --- money symbols

void Vegas_EffectMain::playItemLight(int cell, bool big) {
    // The big light ignores the cell and stands near the origin, at three times the size.
    const Vec2 place = big ? Vec2(10, 0) : PlaceOf(cell) + Vec2(3, 0);
    AddSkeleton(&Cells(), kLightAni, {.loop = 0}, place, kCellLightZ)->setScale(big ? 3 : 1);
}

void Vegas_EffectMain::ShowMoney(int cell, const MoneyLook& look) {
    const int64_t value = Vegas_GameLogic::RespinResult[cell];
    Node* group = Node::create();
    // The order matters: Add comes last, so a cell without a value or a disabled one is never
    // marked as holding money.
    if (value == 0 || Rule().judgeGridDisabled(cell) || !Cells().Add(cell, kMoneySymbol, group)) return;
    if (look.isBig) group->setPosition({});
    if (look.backing != Size()) AddSlotStretched(group, "icon_bg.png", look.backing, {});

    auto* icon = PutAt(group, make<Vegas_Icon>());
    look.isBig && !look.hasSmallPicture ? icon->setBigIcon(look.symbol) : icon->setIcon(look.symbol);
    icon->setIconLabel(value);
    // Without the pop the light starts at once. With it, the icon grows to 1.1 in 0.2 seconds, the
    // light starts at that peak, and the icon shrinks back in another 0.2.
    if (!look.pops) return playItemLight(cell, look.isBig);
    auto* light = CallFunc::create([this, cell, big = look.isBig] { playItemLight(cell, big); });
    icon->runAction(Sequence::create(ScaleTo::create(0.2f, 1.1f), light, ScaleTo::create(0.2f, 1)));
}

void Vegas_EffectMain::ShowMoneyOfReel(int column, bool big, bool pops) {
    const auto& symbols = Vegas_GameLogic::m_gameInfo.iIcons;
    // The column plays no part for the big symbol. The last field is the opposite of pops: a
    // symbol that pops in uses the big picture, one that stays uses setIcon instead.
    if (big)
        return ShowMoney(Vegas::kFirstBigCell,
                         {symbols[Vegas::kFirstBigCell], true, {492, 416}, pops, !pops});
    for (int cell = column * Vegas::kRows; cell < (column + 1) * Vegas::kRows; ++cell) {
        ShowMoney(cell, {symbols[cell], false, {164, 416.0f / Vegas::kRows}, pops});
        // ShowMoney may have declined the cell, so the reel's picture is hidden just where a money
        // entry exists; otherwise the cell would look empty.
        if (Node* picture = ReelIcon(cell); picture && Cells().At(cell, kMoneySymbol))
            picture->setVisible(false);
    }
}

void Vegas_EffectMain::playRespinBetEffect(int column, bool big) { ShowMoneyOfReel(column, big, true); }

void Vegas_EffectMain::playStopRespinBetEffect(int column, bool big) { ShowMoneyOfReel(column, big, false); }

void Vegas_EffectMain::playRespinEnterBetEffect(int cell, bool big) {
    ShowMoney(cell, {.symbol = Vegas_GameLogic::m_gameInfo.iIcons[cell], .isBig = big, .pops = true});
}

void Vegas_EffectMain::playStopRespinEnterBetEffect(bool big) {
    // With a big symbol, the cells beneath it are skipped and one entry at kBigCell stands for
    // them all.
    for (int cell = 0; cell < Vegas::kCells; ++cell)
        if (!big || !Vegas::IsUnderBigCell(cell))
            ShowMoney(cell, {Vegas::kMoney, false, {big ? 166.0f : 164.0f, 418.0f / Vegas::kRows}});
    if (big) ShowMoney(Vegas::kBigCell, {Vegas::kMoney, true, {492, 418}});
}

}  // namespace SLOTCOMMON_NS
