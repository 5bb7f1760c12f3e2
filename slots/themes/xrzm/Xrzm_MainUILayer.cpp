#include "slots/themes/xrzm/Xrzm_MainUILayer.h"

#include "framework/FormatText.h"
#include "framework/RunLater.h"
#include "slots/framework/bars/Slot_BaseTopUILayer.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/xrzm/Xrzm_BottomUILayer.h"
#include "slots/themes/xrzm/Xrzm_EffectMain.h"
#include "slots/themes/xrzm/Xrzm_FrameUILayer.h"
#include "slots/themes/xrzm/Xrzm_GameLogic.h"
#include "slots/themes/xrzm/Xrzm_PopUps.h"
#include "slots/themes/xrzm/Xrzm_Roller.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;
using namespace MultiplierBoard;

static constexpr float kLandingSeconds = 0.8f, kValueFlight = 0.5f;

Xrzm_MainUILayer::Xrzm_MainUILayer()
    : Slot_OrbMainUILayer(Xrzm_GameLogic::Records(), {.cascade = {.afterFall = kLandingSeconds,
                                                                  .beforeFreeGame = 1,
                                                                  .beforeNextSpin = 0,
                                                                  .chainText = 10},
                                                      .winSound = "xrzm_main_win",
                                                      .removeSound = "xrzm_symbol_remove_%d",
                                                      .removal = 0.8f}) {}

Xrzm_EffectMain& Xrzm_MainUILayer::Effects() const { return EffectsAs<Xrzm_EffectMain>(); }

// --- the screen

void Xrzm_MainUILayer::onCreate() {
    for (const char* sheet : {"lanterns47_frame_u.plist", "xrzm_frame_ui.plist", "xrzm_symbol_ui.plist",
                              "xrzm_game_word_ui.plist"})
        AddPlist(sheet);
    m_pBgSprite = AddSlotPicture(this, "SD_game_bg.jpg", Middle());
    AddFrame(make<Xrzm_FrameUILayer>(this), Middle());
    for (int column = 0; column < kColumns; ++column)
        AddReel(make<Xrzm_Roller>(this), column, {Middle().x - 326 + 131.5f * column, 361});
    AddEffects(make<Xrzm_EffectMain>(this), {Middle().x, 328});
    m_pRenWu = AddSkeleton(this, "eff_spine_slot_xrzm_renwu", {}, {Middle().x + 525, -10});
    m_pRenWu->setName("character");
    AddBulletins();
    AddTopBar(Slot_BaseTopUILayer::create(this));
    AddBottomBar(make<Xrzm_BottomUILayer>(this));
    ShowFreeGame(false);
}

void Xrzm_MainUILayer::ShowFreeGameLook(bool on) {
    Slot_OrbMainUILayer::ShowFreeGameLook(on);
    playXrzmEffect(kIdle);
    ChangeSlotPicture(m_pBgSprite.get(), on ? "SD_game_free_bg.jpg" : "SD_game_bg.jpg");
    FrameAs<Xrzm_FrameUILayer>().ChangeBjAni(on);
    Frame().setFreeGameNum(on, Base().iFreeLeft);
    Frame().setFreeGameTotalNum(0);
}

Node* Xrzm_MainUILayer::CreateRules() { return make<Xrzm_RuleUILayer>(this); }

Vec2 Xrzm_MainUILayer::PlaceOfCell(int column, int row) {
    return Effects().getPosition() + Effects().GetPos(column, row) + Vec2(-15, 20);
}

// --- the character

void Xrzm_MainUILayer::playXrzmEffect(Reaction reaction) {
    if (reaction == kIdle) return SetRenWuIdle(0);
    reaction == kMultiplierComes ? PlayRenWu("bonus", 2.33f, 0) : PlayRenWu("scatter", 1.83f, 0);
}

void Xrzm_MainUILayer::SetRenWuIdle(int turn) {
    constexpr int kUsualTurns = 3;
    turn < kUsualTurns ? PlayRenWu("idle", 4, turn + 1) : PlayRenWu("idle2", 2.5f, 0);
}

void Xrzm_MainUILayer::PlayRenWu(const std::string& clip, float seconds, int nextTurn) {
    PlayMotion(m_pRenWu.get(), {(HasFreeGameLook() ? "free_" : "base_") + clip});
    m_pRenWu->stopAllActions();
    RunLater(m_pRenWu.get(), seconds, [this, nextTurn] { SetRenWuIdle(nextTurn); });
}

// --- the spin

float Xrzm_MainUILayer::DelayResult() {
    if (std::ranges::any_of(BonusCells(), [this](int cell) { return IsNew(cell); }))
        playXrzmEffect(kMultiplierComes);
    return 0;
}

void Xrzm_MainUILayer::CallBackRollReBound(int column, int row) {
    if (row == kRows - 1 && m_iMainUiType != kSpinFastStop) Slot_BaseSound::PlayEffectSound("xrzm_reel_down");
    ShowLanding(column * kRows + row);
}

void Xrzm_MainUILayer::ShowLanding(int cell) {
    FlyCoinOf(cell);
    const int symbol = Rule().getItemId(cell);
    Effects().playItemShowSpeEffect(cell, symbol, Values()[cell]);
    if (symbol == kScatter) Slot_BaseSound::PlayEffectSound("xrzm_scatter_appear");
    if (symbol == kMultiplier) Slot_BaseSound::PlayEffectSound("xrzm_bonus_appear");
}

// The button stays locked through the chain, also in automatic play.
void Xrzm_MainUILayer::CallBackAllRollStop() {
    m_pBottomUILayer->setSpinStopStatus(Slot_BaseBottomUILayer::kLocked);
    Slot_OrbMainUILayer::CallBackAllRollStop();
}

void Xrzm_MainUILayer::ShowResult() { RunStep(&Xrzm_MainUILayer::doShowAllLineEffect, kLandingSeconds); }

void Xrzm_MainUILayer::doDownEffect(float) {
    doRemoveItemEffect(0);
    Slot_OrbMainUILayer::doDownEffect(0);
}

// --- the multipliers

void Xrzm_MainUILayer::FlyFreeMultiple(int multiple) {
    FlyValue(Label::createWithBMFont("SD_game_free_bouns_num.fnt", FormatText("%dx", multiple)),
             Middle() + Vec2(-520, 50),
             Sequence::create(ScaleTo::create(0.2f, 1.4f), ScaleTo::create(0.3f, 0.6f)), multiple,
             Slot_MultiplierFrame::kFirst);
}

void Xrzm_MainUILayer::CreateBonusFly(int cell, int value, Slot_MultiplierFrame::Turn turn) {
    IconOf(cell).RemoveValue();
    Effects().playItemShowBounsEffect(cell, value);
    RunLater(this, 0.57f, [=, this] {
        Label* label = Xrzm_Icon::CreateValueLabel(value);
        label->setScale(1.5f);
        FlyValue(label, Effects().getPosition() + Effects().PlaceOf(cell),
                 ScaleTo::create(kValueFlight, 0.5f), value, turn);
    });
}

void Xrzm_MainUILayer::FlyValue(Label* label, const Vec2& from, ActionInterval* scaling, int value,
                                Slot_MultiplierFrame::Turn turn) {
    Slot_BaseSound::PlayEffectSound("xrzm_bonus_fly");
    label->setPosition(from);
    const Vec2 target = Middle() + Frame().GetMultiple(value) + Vec2(0, 290);
    FlyToFrame(label, Spawn::create(scaling, MoveTo::create(kValueFlight, target)), value, turn);
}

// Where the bag has got a part of the multiplied win, the room tells the rest. Props of lost spins come on
// top.
int64_t Xrzm_MainUILayer::FreeSpinGain() {
    const int64_t gain = OrbBagShare() >= 1 ? AddAmount(Logic()->m_llJbdjMoney, -Result().SymbolWin())
                                            : Slot_OrbMainUILayer::FreeSpinGain();
    return AddAmount(gain, NewInBag());
}

int64_t Xrzm_MainUILayer::ChainWin() {
    return Result().CollectsOrbs() && OrbBagShare() >= 1 ? Logic()->m_llJbdjMoney : MultipliedWin();
}

Node* Xrzm_MainUILayer::CreateBigWin(int level, int64_t win) {
    return make<Xrzm_EffectBigWin>(this, level, win)->AsUsual();
}

// --- free games

float Xrzm_MainUILayer::ShowScatterPay(bool isAdded) {
    playXrzmEffect(kScattersWin);
    for (const int cell : CellsOf(kScatter)) Effects().ShowScatter(cell, !isAdded);
    Slot_BaseSound::PlayEffectSound("xrzm_scatter_pay");
    return 2;
}

void Xrzm_MainUILayer::doShowEnterFreeGame(float) {
    Slot_OrbMainUILayer::doShowEnterFreeGame(0);
    Frame().SetAddMoney(0);
}

Node* Xrzm_MainUILayer::CreateFreeGameEnter(int spins) {
    return make<Xrzm_EffectFreeGameEnter>(this, SpinsToEnter(spins));
}

Node* Xrzm_MainUILayer::CreateAddFreeGame(int spins) {
    return make<Xrzm_EffectAddFreeGame>(this, SpinsToAdd(spins));
}

Node* Xrzm_MainUILayer::CreateFreeGameWin(int spins, int64_t) {
    return make<Xrzm_EffectFreeGameWin>(this, spins, ShownTotalWin(), 4);
}

}  // namespace SLOTCOMMON_NS
