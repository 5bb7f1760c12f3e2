#include "slots/themes/sakura/Sakura_EffectMain.h"

#include <numeric>

#include "framework/FormatText.h"
#include "slots/effects/NearWin.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/framework/shared/Slot_SoundManage.h"
#include "slots/themes/sakura/Sakura_GameLogic.h"
#include "slots/themes/sakura/Sakura_Roller.h"

namespace SLOTCOMMON_NS {

namespace {

// From back to front.
enum Order {
    kSymbolZ = 300,
    kWildZ = 400,
    kColumnShadeZ = 500,
    kScatterZ = 600,
    kMaskZ = 1000,
    kWinLift = 1000,
    kBurstZ = 2200
};
constexpr int kWinTileZ = 1100, kWinFrameZ = 1200;
constexpr int kHighestSymbol = 2, kFirstLowSymbol = 6;
constexpr const char *kTileName = "tile", *kLightName = "NearWin";
constexpr float kMaskSeconds = 0.3f;
constexpr Size kPlainCell{104, 86};  // of the board of six columns
enum OwnKind { kPlainWild = CellEffects::kFirstOwnKind, kWinTile };

int OrderOf(int symbol) {
    return symbol == Sakura::kScatter ? kScatterZ : symbol == kWildSymbol ? kWildZ : kSymbolZ;
}

std::string SkeletonOf(int symbol) {
    if (symbol <= kWildSymbol)
        return symbol == kWildSymbol ? "slot_S_wild_Eff_yjwy" : "slot_S_scatter_Eff_yjwy";
    return symbol < kFirstLowSymbol ? FormatText("slot_S%d_Eff_yjwy", symbol) : "slot_S_low_Eff_yjwy";
}

// The highest symbol has its own for each height.
Motion MotionOf(int symbol, int height, Sakura_EffectMain::Mode mode) {
    const std::string size = symbol == kHighestSymbol ? std::to_string(height) : "";
    const std::string idle = symbol == kWildSymbol ? "idle1" : size + "idle";
    switch (mode) {
        case Sakura_EffectMain::kIdle: return {.loop = idle};
        case Sakura_EffectMain::kLand: return {size + "appear", idle};
        case Sakura_EffectMain::kWin:
            return {size + "win", symbol == Sakura::kScatter ? "" : size + "win_loop"};
        case Sakura_EffectMain::kWait: return {.loop = symbol == Sakura::kScatter ? "wish" : ""};
        case Sakura_EffectMain::kRemove:
            return {symbol > kHighestSymbol && height > 1 ? "remove_b" : size + "remove"};
    }
    return {};
}

float PlainColumnX(int column) { return kPlainCell.width * (column - 2.5f); }

std::string NearWinSound(int column) { return FormatText("sakura_roll_nearhit%d", column + 1); }

}  // namespace

Sakura_EffectMain::Sakura_EffectMain(Slot_BaseMainUILayer* screen) : Slot_TallEffectMain(screen) {
    removeItemEffect();
}

Vec2 Sakura_EffectMain::GetPos(int column, int row) {
    if (column == 0) return {-182.2f, 344.5f - Sakura::kDoorHeight * row};
    const TallSymbol* symbol = SymbolOn(column * Sakura::kRows + row);
    const float rows = symbol ? symbol->foot + symbol->height / 2.0f : Sakura::kRows - row - 0.5f;
    return {Sakura::kColumnWidth * column - 176.2f, Sakura::kCellSize * rows - 236};
}

// --- symbols

ExSkeletonAnimation* Sakura_EffectMain::SymbolAniOf(int cell) {
    const TallSymbol* symbol = SymbolOn(cell);
    const int id = symbol && symbol->code >= 0 ? TallCode::SymbolOf(symbol->code) : kEmptyCell;
    if (id < 0 || id > Sakura::kLastSymbol) return nullptr;
    const bool isNew = Cells().SymbolAt(cell) != id;
    ExSkeletonAnimation* skeleton = Cells().StandIn(cell, id, SkeletonOf(id), OrderOf(id));
    if (!isNew || !HasArt(skeleton)) return skeleton;
    if (id >= kFirstLowSymbol) skeleton->setSkin(FormatText("S%d", id));
    const std::string tile = Sakura_Icon::TileName(id, TallCode::HeightOf(symbol->code));
    if (!tile.empty()) skeleton->addChild(CreateSlotPicture(tile), -1, kTileName);
    return skeleton;
}

void Sakura_EffectMain::ShowSymbolItemAni(int cell, Mode mode) {
    ExSkeletonAnimation* skeleton = SymbolAniOf(cell);
    if (!skeleton) return;
    const int symbol = Cells().SymbolAt(cell), height = TallCode::HeightOf(SymbolOn(cell)->code);
    const Motion motion = MotionOf(symbol, height, mode);
    if (!ComesToLoop(skeleton, motion, MotionOf(symbol, height, kLand))) PlayMotion(skeleton, motion);
    if (mode == kLand && symbol <= kWildSymbol)
        Slot_BaseSound::PlayEffectSound(symbol == kWildSymbol ? "sakura_wild_appear"
                                                              : "sakura_scatter_appear");
    if (mode != kWin) return;
    skeleton->setLocalZOrder(OrderOf(symbol) + cell + kWinLift);
    if (symbol == Sakura::kScatter) skeleton->addAnimation(0, "win", false);
}

// Scatters, wilds and the highest symbol outlast their tiles.
void Sakura_EffectMain::ShowEliminateSymbolItemAni(int cell, Mode mode) {
    constexpr float kTileStays = 0.7f, kAllStay = 1.5f;
    ExSkeletonAnimation* skeleton = SymbolAniOf(cell);
    if (!skeleton) return;
    ShowSymbolItemAni(cell, mode);
    // The frame lies between the tile and the figure.
    if (const RefPtr<Node> tile = skeleton->getChildByName(kTileName)) {
        tile->removeFromParent();
        Cells().Add(cell, kWinTile, tile.get(), kWinTileZ);
    }
    Cells().Add(cell, CellEffects::kWinFrame, CreateSkeleton("slot_S_win_Eff_yjwy"), kWinFrameZ);
    auto* frame = Cells().At<SkeletonAnimation>(cell, CellEffects::kWinFrame);
    const int height = TallCode::HeightOf(SymbolOn(cell)->code);
    PlayMotion(frame, OfHeight(mode == kWin ? Motion{"appear%d", "loop%d"} : Motion{"disappear%d"}, height));
    if (mode == kWin) return;

    if (Node* tile = Cells().Release(cell, kWinTile)) RemoveAfter(tile, kTileStays);
    RemoveAfter(skeleton, Cells().SymbolAt(cell) > kHighestSymbol ? kTileStays : kAllStay);
    RemoveAfter(frame, kAllStay);
    Cells().Release(cell);
    Cells().Release(cell, CellEffects::kWinFrame);
    const Vec2 place = PlaceOf(cell) + (ColumnOf(cell) > 0 ? Vec2(3, 1) : Vec2());
    RemoveAfter(AddSkeleton(&Cells(), "slot_S_remove_Eff_yjwy", OfHeight({"remove%d"}, height), place,
                            kBurstZ + cell),
                2);
}

// --- the mask

void Sakura_EffectMain::removeItemEffect() {
    Slot_TallEffectMain::removeItemEffect();
    m_pBlackMask = AddSlotPicture(&Cells(), "slot_yjwy_game_pm_mask.png", {0, 132});
    m_pBlackMask->setLocalZOrder(kMaskZ);
    m_pBlackMask->setOpacity(0);
}

void Sakura_EffectMain::SetXiaoChuBlackColor() {
    m_pBlackMask->stopAllActions();
    m_pBlackMask->setOpacity(0);
    m_pBlackMask->runAction(FadeTo::create(kMaskSeconds, 160));
}

void Sakura_EffectMain::RemoveXiaoChuBlackColor() {
    m_pBlackMask->stopAllActions();
    m_pBlackMask->runAction(FadeTo::create(kMaskSeconds, 0));
}

// --- the near win

void Sakura_EffectMain::playColLightEffectBlack(int column) {
    for (int any = 1; any < Sakura::kColumns; ++any)
        Slot_SoundManage::getInstance()->StopSoundByName(NearWinSound(any));
    ShadeAllBut(column);
    auto* light = dynamic_cast<SkeletonAnimation*>(Cells().getChildByName(kLightName));
    if (column == NearWin::kOff) {
        if (light) light->removeFromParent();
        return PoseScatters(Sakura::kColumns, kIdle);
    }
    Slot_BaseSound::PlayEffectSound(NearWinSound(column));
    if (!light) light = AddSkeleton(&Cells(), "slot_nearwin_Eff_yjwy", {}, {}, kMaskZ);
    light->setName(kLightName);
    light->setPosition(Sakura::kColumnWidth * (column - 1) - 65.6f, 170);
    PlayMotion(light, {.loop = "nearwin"});
    PoseScatters(column + 1, kWait);
}

// Only the first shades of a near win fade in.
void Sakura_EffectMain::ShadeAllBut(int column) {
    bool hasBegun = false;
    for (int dark = 0; dark < Sakura::kColumns; ++dark) {
        const std::string name = FormatText("dark column %d", dark);
        Node* old = Cells().getChildByName(name);
        hasBegun |= old != nullptr;
        if (old) old->removeFromParent();
        if (column == NearWin::kOff || dark == column) continue;
        BoardShade look =
            dark == 0 ? BoardShade{{-183, 108}, {114, 591}}
                      : BoardShade{{Sakura::kColumnWidth * dark - 175, 105}, {Sakura::kColumnWidth, 691}};
        look.z = kColumnShadeZ + dark;
        if (hasBegun) look.fadeIn = 0;
        AddShade(&Cells(), look)->setName(name);
    }
}

void Sakura_EffectMain::PoseScatters(int columns, Mode mode) {
    for (int cell = 0; cell < columns * Sakura::kRows; ++cell)
        if (Cells().SymbolAt(cell) == Sakura::kScatter) ShowSymbolItemAni(cell, mode);
}

// --- a board of six columns

Vec2 Sakura_EffectMain::GetPos(int column, int row, std::span<const int> heights) {
    const auto upToRow = heights.subspan(column * Sakura::kRows, row + 1);
    const float rows = std::reduce(upToRow.begin(), upToRow.end()) - upToRow.back() / 2.0f;
    return {PlainColumnX(column), kPlainCell.height * (3.5f - rows) - 2};
}

void Sakura_EffectMain::playColLightEffect(int column) {
    constexpr int kLightTag = 2222222, kLastColumn = 5;
    auto* light = dynamic_cast<SkeletonAnimation*>(Cells().getChildByTag(kLightTag));
    if (!light) light = AddSkeleton(&Cells(), "eff_spine_QL_nearwin", {}, {}, 100);
    light->setTag(kLightTag);
    light->setPosition(PlainColumnX(column), 41);
    PlayMotion(light, {.loop = int{column == kLastColumn}});
}

void Sakura_EffectMain::playItemShowWildEffect(int cell, bool lands, std::span<const int> heights) {
    if (ScreenState::Rule().judgeGridDisabled(cell) || Cells().At(cell, kPlainWild)) return;
    ExSkeletonAnimation* wild = CreateSkeleton("eff_spine_QL_symnol_icon_ql");
    Cells().Add(cell, kPlainWild, wild);
    wild->setPosition(GetPos(ColumnOf(cell), RowOf(cell), heights));
    PlayMotion(wild, {lands ? "cx1" : "", "idle1"});
    Slot_BaseSound::PlayEffectSound("Sakura_symbol_scatter");
}

void Sakura_EffectMain::playItemShowEliminateEffect(int column, int row) {
    Cells().Remove(ScreenState::Rule().getPos(column, row), kPlainWild);
}

}  // namespace SLOTCOMMON_NS
