#include "slots/themes/bandito/Bandito_EffectMain.h"

#include "slots/effects/NearWin.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/framework/shared/Slot_SoundManage.h"
#include "slots/themes/bandito/Bandito_GameLogic.h"

namespace SLOTCOMMON_NS {

static SymbolLook BanditoLook(int symbol, const char* skeleton, const char* skin = "", int z = 300) {
    return {.symbol = symbol,
            .skeleton = skeleton,
            .skin = skin,
            .idle = {.loop = "idle"},
            .land = {"appear", "idle"},
            .win = {"win"},
            .z = z};
}

CellEffectsStyle Bandito_EffectMain::Style() {
    SymbolLook scatter = BanditoLook(Bandito::kScatter, "slot_S_scatter_Eff_xm", "", 850);
    scatter.wish = {.loop = "wish"};
    scatter.landSound = "Viruzo_scatter_hit";
    constexpr const char* kLow = "slot_S_low_Eff_xm";
    return {.first = {-285, 203},
            .step = {Bandito::kCellWidth, -Bandito::kCellHeight},
            .symbols = {scatter, BanditoLook(kWildSymbol, "slot_S_wild_Eff_xm", "", 600),
                        BanditoLook(2, "slot_S2_Eff_xm"), BanditoLook(3, "slot_S3_Eff_xm"),
                        BanditoLook(4, "slot_S4_Eff_xm"), BanditoLook(5, "slot_S5_Eff_xm"),
                        BanditoLook(6, kLow, "A"), BanditoLook(7, kLow, "K"), BanditoLook(8, kLow, "Q"),
                        BanditoLook(9, kLow, "J"), BanditoLook(10, kLow, "10")},
            .winLift = 1000,
            .winFrame = {
                .skeleton = "slot_S_win_Eff_xm", .win = {"win", "win_loop"}, .remove = "remove", .z = 1100}};
}

void Bandito_EffectMain::playItemShowEffect(int cell, int symbol, int kind) {
    using Pose = CellEffects::Pose;
    constexpr Pose kPoses[] = {Pose::kIdle, Pose::kLand, Pose::kWin, Pose::kWish};
    constexpr int kLastSymbol = 10;
    if (cell < 0 || cell >= Bandito::kCells || ScreenState::Rule().judgeGridDisabled(cell)) return;
    if (symbol > kLastSymbol || kind < kIdle || kind > kWish) return;
    const bool isNew = Cells().SymbolAt(cell) != symbol;
    Node* shown = Cells().ShowSymbol(cell, symbol, kPoses[kind]);
    const bool isFramed =
        symbol > kWildSymbol && CellCode::IsFramed(Bandito_GameLogic::m_gameInfo.grid[cell]);
    if (shown && isNew && isFramed) addGoldFrame(shown);
}

void Bandito_EffectMain::addGoldFrame(Node* symbol) {
    AddSkeleton(symbol, "slot_S_gold_Eff_xm", {.loop = "idle"}, {}, -1)->setName("frame");
}

void Bandito_EffectMain::playItemShowEliminateEffect(int column, int row, int code, int kind) {
    const int cell = column * Bandito::kRows + row;
    if (!CellCode::IsKnown(code)) return;
    if (kind == kWinning) {
        playItemShowEffect(cell, CellCode::SymbolOf(code), kWin);
        Cells().ShowWinFrame(cell);
    } else if (kind == kRemoved) {
        Cells().Eliminate(cell);
        if (CellCode::IsFramed(code)) playItemShowEffect(cell, kWildSymbol, kAppear);
    }
}

void Bandito_EffectMain::setSymbolBlackState(bool dark) {
    if (m_pBlack) m_pBlack->removeFromParent();
    m_pBlack = dark ? AddShade(&Cells(), {.middle = {-2, 11}, .size = {700, 500}, .z = 1000}) : nullptr;
}

void Bandito_EffectMain::playColLightEffectBlack(int column) {
    constexpr const char *kLight = "nearwin", *kSound = "Viruzo_scatter_nearhit";
    constexpr int kLightOrder = 999;
    DarkenColumns(&Cells(), column, {.middle = {-285, 11}, .size = {Bandito::kCellWidth, 506}, .z = 750},
                  Bandito::kCellWidth);
    auto* light = dynamic_cast<SkeletonAnimation*>(Cells().getChildByName(kLight));
    Slot_SoundManage::getInstance()->StopSoundByName(kSound);
    if (column == NearWin::kOff) {
        if (light) light->removeFromParent();
        return PoseScatters(Bandito::kColumns, CellEffects::Pose::kIdle);
    }
    if (!light) light = AddSkeleton(&Cells(), "slot_nearwin_Eff_xm", {}, {}, kLightOrder);
    light->setName(kLight);
    light->setPosition(Bandito::kCellWidth * column - 280, 4);
    PlayMotion(light, {.loop = "nearwin"});
    Slot_BaseSound::PlayEffectSound(kSound);
    PoseScatters(column, CellEffects::Pose::kWish);
}

void Bandito_EffectMain::PoseScatters(int columns, CellEffects::Pose pose) {
    for (int cell = 0; cell < columns * Bandito::kRows; ++cell)
        if (Cells().SymbolAt(cell) == Bandito::kScatter) Cells().ShowSymbol(cell, Bandito::kScatter, pose);
}

}  // namespace SLOTCOMMON_NS
