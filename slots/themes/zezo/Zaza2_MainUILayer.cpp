#include "slots/themes/zezo/Zaza2_MainUILayer.h"

#include "app/GameSceneBase.h"
#include "framework/RunLater.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/zezo/Zaza2_FrameUILayer.h"
#include "slots/themes/zezo/Zezo_Bars.h"
#include "slots/themes/zezo/Zezo_PopUps.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;
using namespace MultiplierBoard;

Zaza2_MainUILayer::Zaza2_MainUILayer()
    : ZezoScreen(kZaza2Style, Zaza2_GameLogic::Records(),
                 {.cascade = {.afterFall = 0.5f,
                              .beforeBigWin = 0.1f,
                              .beforeNextSpin = 0,
                              .chainText = 5,
                              .maxWinEndsChain = true,
                              .checksBetLock = true},
                  .freeExtraCount = 0.7f}) {}

void Zaza2_MainUILayer::onCreate() {
    for (const char* sheet : {"zaza2_option_ui.plist", "zaza2_option_word_ui.plist", "zaza2_icon_ui.plist",
                              "zaza2_frame_ui.plist", "zaza2_word_ui.plist"})
        AddPlist(sheet);
    AddBackground();
    m_pFreeBgAni = AddSkeleton(this, "eff_spine_DAVU_freegame_bg", {.loop = "animation"}, Middle());
    m_pFreeBgAni->setVisible(false);
    AddBoard(make<Zaza2_FrameUILayer>(this));
    const Vec2 margin = GameSceneBase::m_ptLOffset;
    AddFigure(margin * 2 / 3 + Vec2(Middle().x + (margin.x > 0 ? 480 : 510), 348));
    AddZezoEffects();
    AddBulletins();
    AddTopBar(make<Zaza2_TopUILayer>(this));
    AddBottomBar(make<Zaza2_BottomUILayer>(this));
}

// --- the spin

void Zaza2_MainUILayer::startRoll() {
    m_bLightningShown = false;
    ZezoScreen::startRoll();
}

CascadeStep Zaza2_MainUILayer::StepOfResult() const {
    return {Result().iEliminate, Result().llStepWin, Zaza2_GameLogic::m_gameInfo.llMaxWin,
            Zaza2_GameLogic::m_baseInfo.iMaxWinMultiple};
}

void Zaza2_MainUILayer::OnSpinResult() {
    if (Step().win > 0) CallBackShowZaza2Ani();
}

void Zaza2_MainUILayer::CallBackShowZaza2Ani() {
    if (BonusCells().empty()) return;
    m_bLightningShown = true;
    Strike(true);
}

void Zaza2_MainUILayer::CallBackRollReBound(int column, int row) {
    PlayReelStop(column, row);
    ShowLanding(column * kRows + row);
    PlayScatterSound(column * kRows + row);
}

// The button stays locked through the chain, also in automatic play.
void Zaza2_MainUILayer::CallBackAllRollStop() {
    m_pBottomUILayer->setSpinStopStatus(Slot_BaseBottomUILayer::kLocked);
    ZezoScreen::CallBackAllRollStop();
}

void Zaza2_MainUILayer::doShowAllLineEffect(float) {
    if (std::exchange(m_bLightningShown, false)) Strike(false);
    ZezoScreen::doShowAllLineEffect(0);
}

// --- the fall

void Zaza2_MainUILayer::doDownEffect(float) { WishesForScatter() ? doShowScatterWish() : Fall(); }

void Zaza2_MainUILayer::Fall() {
    Effects().removeBonusEffect();
    ZezoScreen::doDownEffect(0);
}

void Zaza2_MainUILayer::doShowScatterWish() {
    constexpr float kWish = 2;
    for (int cell = 0; cell < kCells; ++cell)
        if (m_last.codes[cell] == kScatter) Effects().PlayScatterAni(cell, Zezo_EffectMain::kWishesTwice);
    Effects().CallBackShowScatterWishColorLayer(kWish, true);
    RunLater(this, kWish, [this] { Fall(); });
}

// The new symbols show their landing when all have fallen.
void Zaza2_MainUILayer::doDownEndAni(float) {
    for (int cell = 0; cell < kCells; ++cell)
        if (IsRefill(cell)) ShowLanding(cell);
    if (std::ranges::any_of(CellsOf(kMultiplier), [this](int cell) { return IsRefill(cell); }))
        CallBackShowZaza2Ani();
    ZezoScreen::doDownEndAni(0);
}

// --- the chain is over

// A grid that still wins has brought the highest win, and no orb adds to that.
void Zaza2_MainUILayer::BeforePaying() {
    if (Step().win >= 1) return EndChain(0);
    const bool showsTotal = Logic()->IsInReplayGame() && !IsFreeSpin() && !Result().CollectsOrbs();
    ZezoScreen::BeforePaying();
    if (showsTotal) Frame().SetWinMoney(ChainWin(), 0);
}

int64_t Zaza2_MainUILayer::FreeSpinGain() {
    return AddAmount(AddAmount(Zaza2_GameLogic::m_gameInfo.llTotalWin, NewInBag()),
                     -std::max<int64_t>(Result().llSpinWin, 0));
}

int64_t Zaza2_MainUILayer::ChainWin() {
    const int64_t total = Zaza2_GameLogic::m_gameInfo.llTotalWin;
    if (total >= 1) return total;
    if (Step().maxWin >= 1) return Step().maxWin;
    return Result().CollectsOrbs() ? 0 : Result().ScatterWin();
}

void Zaza2_MainUILayer::doShowMaxWinEffect(float) {
    m_pBottomUILayer->setWinNum(Step().maxWin, 0);
    ZezoScreen::doShowMaxWinEffect(0);
}

// --- free games

float Zaza2_MainUILayer::ShowScatterPay(bool isAdded) {
    PlayScatterPay(Zezo_EffectMain::kPays, isAdded);
    return 2;
}

void Zaza2_MainUILayer::CreateLayer(bool freeGame) {
    ZezoScreen::CreateLayer(freeGame);
    m_pFreeBgAni->setVisible(freeGame);
}

void Zaza2_MainUILayer::PlayCurtain() { FlashSkeleton(this, "eff_spine_dozirar_gc", 0, Middle(), 100); }

void Zaza2_MainUILayer::doShowEnterFreeGame(float) {
    ZezoScreen::doShowEnterFreeGame(0);
    CreateLayer(true);
}

float Zaza2_MainUILayer::BeginFreeGames() {
    Slot_BaseSound::PlayEffectSound("dozirar_transfer");
    PlayCurtain();
    return ZezoScreen::BeginFreeGames();
}

Node* Zaza2_MainUILayer::CreateFreeGameEnter(int spins) {
    return make<Zaza2_EffectFreeGameEnter>(this, SpinsToEnter(spins));
}

Node* Zaza2_MainUILayer::CreateAddFreeGame(int spins) {
    return make<Zaza2_EffectAddFreeGame>(this, SpinsToAdd(spins));
}

Node* Zaza2_MainUILayer::CreateFreeGameWin(int spins, int64_t win) {
    return win < 1 ? nullptr : make<Zaza2_EffectFreeGameWin>(this, spins, ShownTotalWin(), 0);
}

// Their scene stays until the coins have landed.
void Zaza2_MainUILayer::CallBackAllFlyEnd(int flight) {
    if (flight == kFreeGameCoins) {
        PlayCurtain();
        CreateLayer(false);
    }
    ZezoScreen::CallBackAllFlyEnd(flight);
}

}  // namespace SLOTCOMMON_NS
