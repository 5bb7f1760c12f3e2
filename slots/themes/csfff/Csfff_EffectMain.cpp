#include "slots/themes/csfff/Csfff_EffectMain.h"

#include "app/BaseGlobal.h"
#include "framework/FormatText.h"
#include "framework/RunLater.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/themes/csfff/Csfff_GameLogic.h"
#include "slots/themes/csfff/Csfff_Roller.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

namespace {

struct CsfffSymbol {
    const char* skeleton;
    int win = 0, land = -1;  // animations
};
constexpr CsfffSymbol kCsfffSymbols[] = {
    {"scatter", 0, 1}, {"fay", 1, 0}, {"faj", 1, 0}, {"hcs"}, {"lcs"}, {"nanfuwa"},
    {"nvfuwa"},        {"gu"},        {"yp"},        {"bp"},  {"tq"}};

struct CsfffLine {
    int shape;
    bool isFlipped;
    Color3B color;
    float y, winY, lampY;
};
constexpr CsfffLine kCsfffLines[] = {
    {1, false, {42, 255, 0}, 0, 0, 1},           {1, false, {255, 135, 15}, 170, 170, 172},
    {1, false, {33, 33, 255}, -170, -170, -170}, {2, false, {255, 42, 42}, 20, -170, 225},
    {2, true, {170, 36, 237}, -20, 170, -223},   {3, false, {255, 212, 0}, 47, 0, 119},
    {3, true, {0, 128, 255}, -47, 0, -117},      {4, false, {170, 255, 0}, 127, 170, 54},
    {4, true, {0, 255, 255}, -127, -170, -52},
};

const CsfffLine* CsfffLineOf(int line) {
    return line >= 0 && line < std::ssize(kCsfffLines) ? &kCsfffLines[line] : nullptr;
}

constexpr int kColumnLightKind = CellEffects::kFirstOwnKind;

}  // namespace

Csfff_EffectMain::Csfff_EffectMain(Slot_BaseMainUILayer* screen)
    : Slot_BaseEffectMain(screen, {.first = {-2 * Csfff::kCellSize, Csfff::kCellSize},
                                   .step = {Csfff::kCellSize, -Csfff::kCellSize},
                                   .winFrame = {.skeleton = Csfff::Skeleton("lxxz"), .win = {.loop = 0}}}) {}

Slot_BaseIcon* Csfff_EffectMain::NewIcon() { return make<Csfff_Icon>(nullptr); }

// --- symbols

void Csfff_EffectMain::PlayInCell(int cell, int symbol, int animation) {
    constexpr float kSize = Csfff::kCellSize;
    Node* square = ClippingRectangleNode::create({-kSize / 2, -kSize / 2, kSize, kSize});
    if (!Cells().Add(cell, CellEffects::kSymbol, square)) return;
    const bool hasArt =
        HasArt(AddSkeleton(square, Csfff::Skeleton(kCsfffSymbols[symbol].skeleton), {animation}));
    if (Slot_BaseIcon* picture = ReelIcon(cell); picture && hasArt) picture->setVisible(false);
}

void Csfff_EffectMain::playItemShowSpeEffect(int column, int symbol, int) {
    if (symbol < 0 || symbol > Csfff::kFeatureWild) return;
    for (const int cell : CellsWith(column, symbol)) PlayInCell(cell, symbol, kCsfffSymbols[symbol].land);
}

void Csfff_EffectMain::playRuleItemShowEffect(int column, int row, int symbol) {
    const int cell = Rule().getPos(column, row);
    if (Rule().judgeGridDisabled(cell)) return;
    if (symbol >= 0 && symbol <= Csfff::kLastSymbol)
        return PlayInCell(cell, symbol, kCsfffSymbols[symbol].win);
    Cells().ShowSymbol(cell, symbol, CellEffects::Pose::kWin);
}

void Csfff_EffectMain::ShowWin(const SlotCells& cells) {
    for (int cell = 0; cell < Csfff::kCells; ++cell) {
        if (cells[cell] < 1) continue;
        playRuleItemShowEffect(ColumnOf(cell), RowOf(cell), Csfff_GameLogic::m_iShowGrid[cell]);
        Cells().ShowWinFrame(cell);
    }
}

void Csfff_EffectMain::playColLightEffect(int column) {
    constexpr int kLightsUp = 2, kZ = 50;
    auto* light = make<Csfff_AniPyb>(Csfff::Skeleton("f_pyb"), 0);
    if (!Cells().Add(Rule().getPos(column, 0), kColumnLightKind, light, 2 * kZ)) return;
    light->setPositionY(10);
    RunLater(light, 1, [light] { light->CallBackAniStart(false); });
    RemoveAfter(AddSkeleton(&Cells(), Csfff::Skeleton("faj"), {kLightsUp}, GetPos(column, 0), kZ), 2);
}

// --- lines

void Csfff_EffectMain::playRuleLineEffect(int line, int64_t win) {
    const CsfffLine* look = CsfffLineOf(line);
    if (look) {
        Sprite* picture =
            AddSlotPicture(&Cells(), FormatText("csfff_line_%d.png", look->shape), {0, look->y});
        picture->setFlippedY(look->isFlipped);
        picture->setColor(look->color);
    }
    Label* amount = Slot_BaseGlobal::CreateThaiTTFLabel(BaseGlobal::GetMonyString(win), 36);
    amount->setColor({255, 246, 9});
    amount->setPosition(0, look ? look->winY : 0);
    Cells().addChild(amount, 0, "line_coins");
}

void Csfff_EffectMain::playRuleCircleEffect(int line) {
    const CsfffLine* look = CsfffLineOf(line);
    for (const float x : {-462.0f, 462.0f})
        AddSlotPicture(&Cells(), "csfff_line_light.png", look ? Vec2(x, look->lampY) : Vec2());
}

}  // namespace SLOTCOMMON_NS
