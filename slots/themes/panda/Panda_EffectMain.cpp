#include "slots/themes/panda/Panda_EffectMain.h"

#include "framework/FormatText.h"
#include "slots/effects/SoleSkeleton.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/panda/Panda_Flights.h"
#include "slots/themes/panda/Panda_GameLogic.h"
#include "slots/themes/panda/Panda_MainUILayer.h"
#include "slots/themes/panda/Panda_RollerLayer.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr const char *kScatterAni = "eff_spine_slot_panda_tj", *kCoinAni = "eff_spine_slot_panda_xmz",
                     *kFrameAni = "slot_winframeEff_lanterns47";
constexpr const char* kColumnLight = "column_light";
// Symbols lie below these, and their frames between the first two.
constexpr int kPassingZ = 90, kLightZ = 200, kLandedZ = 300;

int64_t WorthOf(int machine, int cell) { return Panda_GameLogic::shareGameLogic()->CoinValue(machine, cell); }

ActionInterval* Swell(float scale) {
    return Sequence::create(ScaleTo::create(0.2f, 1.5f * scale), ScaleTo::create(0.3f, scale));
}

// It hides the symbols that pass behind a coin.
void AddBacking(Node* coin) { PutAt(coin, Panda_Icon::Of(Panda::kBacking), {}, -1)->setScale(0.96f, 0.98f); }

std::string BannerOf(int machine) { return FormatText("full_machine_%d", machine); }

}  // namespace

CellEffectsStyle Panda_EffectMain::Style() {
    const auto wins = [](int symbol, const char* skeleton) {
        return SymbolLook{.symbol = symbol, .skeleton = skeleton, .win = {0}};
    };
    return {.symbols = {wins(Panda::kScatter, kScatterAni), wins(Panda::kWild, "eff_spine_slot_panda_panda"),
                        wins(3, "eff_spine_slot_panda_tiger"), wins(4, "eff_spine_slot_panda_ji"),
                        wins(5, "eff_spine_slot_panda_lianhua"), wins(6, "eff_spine_slot_panda_zhuzi")},
            .winFrame = {kFrameAni, {.loop = 1}}};
}

Panda_EffectMain::Panda_EffectMain(Slot_BaseMainUILayer* screen) : Slot_BaseEffectMain(screen, Style()) {}

Panda_MainUILayer& Panda_EffectMain::Screen() const {
    return static_cast<Panda_MainUILayer&>(*m_pMainUILayer.get());
}

Vec2 Panda_EffectMain::GetPos(int column, int row) {
    if (column < Panda::kColumns) return Panda::PlaceOf(column, row);
    return Panda::PlaceOnMachine(column / Panda::kColumns - 1, column % Panda::kColumns, row);
}

Slot_BaseIcon* Panda_EffectMain::ReelIcon(int cell) {
    if (MachineOf(cell) < 0) return Slot_BaseEffectMain::ReelIcon(cell);
    const int column = cell % Panda::kCells / Panda::kRows;
    return Screen().m_pRollerLayer->Roller(MachineOf(cell), column).RowIcon(cell % Panda::kRows);
}

void Panda_EffectMain::removeItemEffect() {
    Slot_BaseEffectMain::removeItemEffect();
    m_iNewCoins = 0;
}

// --- wins

void Panda_EffectMain::ShowWinner(int cell, int symbol, const Vec2& frameScale) {
    Cells().ShowSymbol(cell, symbol, CellEffects::Pose::kWin);
    if (Node* winner = Cells().At(cell); winner && MachineOf(cell) >= 0)
        winner->setScale(Panda::kMachineScale);
    Cells().ShowWinFrame(cell);
    Cells().At(cell, CellEffects::kWinFrame)->setScale(frameScale.x, frameScale.y);
}

void Panda_EffectMain::ShowWin(const SlotCells& cells) {
    for (int cell = 0; cell < Panda::kCells; ++cell)
        if (cells[cell] > 0) ShowWinner(cell, Panda_GameLogic::getFreeItemId(0, cell), {0.97f, 1.02f});
}

void Panda_EffectMain::ShowWinOnMachine(int machine, const SlotCells& cells) {
    for (int cell = 0; cell < Panda::kCells; ++cell)
        if (cells[cell] > 0)
            ShowWinner(CellOf(machine, cell), Panda_GameLogic::getFreeItemId(machine, cell), {0.47f, 0.5f});
}

void Panda_EffectMain::removeItemEffectByIndex(int machine) {
    for (int cell = 0; cell < Panda::kCells; ++cell)
        Cells().Remove(CellOf(machine, cell), CellEffects::kWinFrame);
}

void Panda_EffectMain::play5OfAKindEffect(float& seconds) {
    FlashOverShade(this, "slot_5OFAKINDEFF_lanterns47", seconds);
}

// --- the light on a column

Node* Panda_EffectMain::ColumnLight() {
    return SoleSkeleton(&Cells(), kColumnLight, kFrameAni, {.loop = 0}, kLightZ);
}

void Panda_EffectMain::playColLightEffect(int column) {
    ColumnLight()->setPosition(Panda::PlaceOf(column, 1) + Vec2(0, 5));
    ColumnLight()->setScale(1, 1.15f);
}

void Panda_EffectMain::playColLightEffectByIndex(int machine, int column) {
    ColumnLight()->setPosition(Panda::PlaceOnMachine(machine, column, 1) + Vec2(0, 3));
    ColumnLight()->setScale(Panda::kMachineScale, Panda::kMachineScale * 1.17f);
}

void Panda_EffectMain::removeColLightEffect() { Cells().removeChildByName(kColumnLight); }

// --- symbols that land in the base game

void Panda_EffectMain::playItemShowSpeEffect(int column, int symbol, int hasJustLanded) {
    for (const int cell : CellsWith(column, symbol)) {
        if (Cells().At(cell)) continue;
        if (symbol == Panda::kCoin) {
            ShowBaseCoin(cell);
        } else if (symbol == Panda::kScatter && hasJustLanded) {
            Node* scatter = Panda_Icon::Of(symbol);
            Cells().Add(cell, CellEffects::kSymbol, scatter, kLandedZ);
            if (Node* picture = ReelIcon(cell)) picture->setVisible(false);
            scatter->runAction(Sequence::create(DelayTime::create(0.1f), ScaleTo::create(0.15f, 1.3f),
                                                ScaleTo::create(0.2f, 1)));
        } else if (Node* skeleton = Cells().ShowSymbol(cell, symbol, CellEffects::Pose::kWin)) {
            skeleton->setLocalZOrder(kLandedZ);
        }
    }
}

void Panda_EffectMain::ShowBaseCoin(int cell) {
    ExSkeletonAnimation* coin = Cells().StandIn(cell, Panda::kCoin, kCoinAni, kLandedZ);
    const float seconds = PlayMotion(coin, {0});
    Label* worth = HasArt(coin) ? Panda_Icon::AddValue(coin, WorthOf(0, cell)) : nullptr;
    if (!worth) return;
    worth->setVisible(false);
    worth->runAction(Sequence::create(DelayTime::create(seconds), Show::create(), Swell(1)));
}

// --- free games

void Panda_EffectMain::OpenDoor(int machine, int cell) {
    AddSkeleton(&Cells(), "eff_spine_slot_panda_door", {0}, PlaceOf(CellOf(machine, cell)), kPassingZ)
        ->setScale(Panda::kMachineScale);
}

void Panda_EffectMain::CollectScatter(int machine, int cell) {
    constexpr Vec2 kPanel{550.45f, 113.5f};
    const Vec2 place = PlaceOf(CellOf(machine, cell));
    ExSkeletonAnimation* flash = AddSkeleton(&Cells(), kScatterAni, {0}, place, kPassingZ);
    flash->setScale(Panda::kMachineScale);

    Node* scatter = PutAt(m_pItemSpeEffectNode, Panda_Icon::Of(Panda::kScatter), place);
    scatter->setScale(Panda::kMachineScale);
    scatter->setOpacity(200);
    scatter->setVisible(false);
    const auto tell = [this](bool hasArrived) {
        return CallFunc::create([=, this] { Screen().CallBackFreeAddNumberAni(hasArrived); });
    };
    scatter->runAction(
        Sequence::create(DelayTime::create(std::max(SecondsOf(flash, 0) - 0.1f, 0.0f)), Show::create(),
                         CallFunc::create([] { Slot_BaseSound::PlayEffectSound("panda_fly_scatter"); }),
                         MoveTo::create(0.04f, place + (kPanel - place) / 10), tell(false),
                         MoveTo::create(0.36f, kPanel), tell(true), RemoveSelf::create()));
}

// --- the bonus game

void Panda_EffectMain::ShowCoin(int machine, int cell, bool hasJustLanded) {
    constexpr int kLands = 1;
    ++m_iNewCoins;
    if (!hasJustLanded) {
        LockCoin(machine, cell);
        return;
    }
    ExSkeletonAnimation* coin = Cells().StandIn(CellOf(machine, cell), Panda::kCoin, kCoinAni, 0);
    coin->setScale(Panda::kMachineScale);
    if (HasArt(coin)) AddBacking(coin);
    RunLater(coin, PlayMotion(coin, {kLands}) + 0.1f, [=, this] { CallBackBonusIconAniEnd(machine, cell); });
}

void Panda_EffectMain::CallBackBonusIconAniEnd(int machine, int cell) {
    if (Label* worth = LockCoin(machine, cell)) worth->runAction(Swell(worth->getScaleX()));
}

Label* Panda_EffectMain::LockCoin(int machine, int cell) {
    Node* coin = Panda_Icon::Of(Panda::kLandedCoin);
    Cells().Remove(CellOf(machine, cell));
    Cells().Add(CellOf(machine, cell), CellEffects::kSymbol, coin);
    coin->setScale(Panda::kMachineScale);
    AddBacking(coin);
    Label* worth = Panda_Icon::AddValue(coin, WorthOf(machine, cell));
    if (worth) worth->setScale(Panda_Icon::LockedScale(worth, WorthOf(machine, cell)));
    return worth;
}

void Panda_EffectMain::playShowEffectByIndex(int machine, bool on) {
    if (!on) {
        for (int any = 0; any < Panda::kMachines; ++any) Cells().removeChildByName(BannerOf(any));
    } else if (!Cells().getChildByName(BannerOf(machine))) {
        AddSkeleton(&Cells(), "eff_spine_slot_panda_respinjm", {.loop = 0},
                    Panda::PlaceOnMachine(machine, 2, 1), kLightZ)
            ->setName(BannerOf(machine));
    }
}

// --- its coins are paid

void Panda_EffectMain::playItemAwardEffect() {
    std::vector<int> cells;
    for (int machine = 0; machine < Panda::kMachines; ++machine)
        for (int cell = 0; cell < Panda::kCells; ++cell)
            if (Panda_GameLogic::m_resultInfo[machine].iSpecial[cell] > 0 &&
                Panda_GameLogic::CoinMultiple(machine, cell) > 0)
                cells.push_back(CellOf(machine, cell));
    CollectInTurn(
        this, cells, 0, [this](int cell, const NextCoin& next) { playAwardAni(cell, next); },
        [this] { Screen().CallBackShowBonusAwardAni(); });
}

// The coin sets off when its worth has gone, or else at the end of its animation.
void Panda_EffectMain::playAwardAni(int cell, const NextCoin& next) {
    const int64_t value = WorthOf(MachineOf(cell), cell % Panda::kCells);
    Cells().Remove(cell);
    ExSkeletonAnimation* coin = AddSkeleton(&Cells(), Panda::kAwardAni, {Panda::kAwardLeaves}, PlaceOf(cell));
    float seconds = SecondsOf(coin, Panda::kAwardLeaves);
    if (Label* worth = Panda_Icon::AddValue(coin, value)) {
        const float scale = Panda_Icon::LockedScale(worth, value);
        worth->setScale(Panda::kMachineScale * scale);
        worth->runAction(Sequence::create(DelayTime::create(0.1f * seconds),
                                          ScaleTo::create(0.15f * seconds, 0.4f * scale),
                                          ScaleTo::create(0.2f * seconds, 0.7f * scale), Hide::create()));
        seconds *= 0.45f;
    }
    RunLater(this, seconds, [=, this] { CallBackBonusResAniEnd(cell, next); });
}

// The flights pass in front of the bar, so they are the screen's children.
void Panda_EffectMain::CallBackBonusResAniEnd(int cell, const NextCoin& next) {
    constexpr Vec2 kBar{0, -285};
    constexpr int kZ = 5;
    Panda_MainUILayer* screen = &Screen();
    const auto pay = [screen, next,
                      multiple = Panda_GameLogic::CoinMultiple(MachineOf(cell), cell % Panda::kCells)] {
        screen->CallBackBonusFlyAniEnd(multiple);
        next(0.4f);
    };
    PutAt(screen, make<Panda_EffectEffectFlyGold>(PlaceOf(cell), kBar), getPosition(), kZ);
    PutAt(screen, make<Panda_EffectBonus>(PlaceOf(cell), kBar, pay), getPosition(), kZ);
    Slot_BaseSound::PlayEffectSound("panda_bonus_prize");
}

}  // namespace SLOTCOMMON_NS
