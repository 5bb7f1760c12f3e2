#include "slots/themes/storm/Storm_MainUILayer.h"

#include <algorithm>

#include "framework/RunLater.h"
#include "slots/effects/Slot_BaseAniMaxWin.h"
#include "slots/framework/bars/Slot_BaseTopUILayer.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/storm/Storm_BottomUILayer.h"
#include "slots/themes/storm/Storm_EffectMain.h"
#include "slots/themes/storm/Storm_FrameUILayer.h"
#include "slots/themes/storm/Storm_PopUps.h"
#include "slots/themes/storm/Storm_Roller.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;
using namespace MultiplierBoard;

static constexpr float kEntryDelay = 0.8f;

Storm_MainUILayer::Storm_MainUILayer()
    : Slot_MultiplierMainUILayer({.afterFall = 0,
                                  .beforeBigWin = 0,
                                  .entering = 1,
                                  .chainText = 10,
                                  .scattersToWin = 0,
                                  .scattersToAdd = 0,
                                  .maxWinEndsChain = true,
                                  .clearsOnStop = true,
                                  .keepsStripOnResume = true,
                                  .ruleTips = Vec2(-585, 37)}) {}

Storm_EffectMain& Storm_MainUILayer::Effects() const {
    return static_cast<Storm_EffectMain&>(*m_pEffectMain.get());
}

Storm_FrameUILayer& Storm_MainUILayer::Frame() const { return FrameAs<Storm_FrameUILayer>(); }

// --- the screen

void Storm_MainUILayer::onCreate() {
    for (const char* sheet :
         {"rivo_frame_ui.plist", "rivo_sprite_ui.plist", "storm_rule_ui.plist", "storm_frame_ui.plist",
          "storm_symbol_ui.plist", "storm_youwin_ui.plist", "storm_word_ui.plist"})
        AddPlist(sheet);
    m_pBgSprite = AddSlotPicture(this, "storm_bg.jpg", Middle());
    m_pBgAni = AddSkeleton(this, "eff_spine_XK_slot_Riro_cj", {.loop = "base"}, Middle());
    m_pRoleL = AddSkeleton(this, "eff_spine_XK_slot_Riro_role_L", {}, Middle());
    m_pRoleL->setName("ani_storm_l");
    m_pRoleR = AddSkeleton(this, "eff_spine_XK_slot_Riro_role_R", {}, Middle());
    m_pRoleR->setName("ani_storm_r");
    playStormEffect(kAppear);
    AddBoard();
    AddTopBar(Slot_BaseTopUILayer::create(this));
    AddBulletins();
    AddBottomBar(make<Storm_BottomUILayer>(this));
    MoveBarsOut();
    SlideBarsIn({.delay = kEntryDelay, .seconds = 0.4f, .eases = false});
    m_fFadeInTime = 0.8f;
    m_fFadeInDelay = 0.5f;
}

void Storm_MainUILayer::AddBoard() {
    constexpr int kOpeningGrid[] = {10, 10, 20100, 11, 11, /**/ 9, 9, 10, 10, 4, /**/ 4,     0, 11, 10, 0,
                                    6,  10, 10,    8,  9,  /**/ 3, 3, 7,  7,  9, /**/ 21500, 6, 6,  5,  5};
    Node* board = Node::create();
    m_pRollerNode = board;
    AddInMiddle(board);
    m_pMainNode = Node::create();
    board->addChild(m_pMainNode.get());
    AddFrame(make<Storm_FrameUILayer>(this), {}, board);
    for (int column = 0; column < kColumns; ++column) {
        auto* reel = make<Storm_Roller>(this);
        AddReel(reel, column, {Storm::kColumnDistance * column - 300, 14}, kOpeningGrid, board);
    }
    AddEffects(make<Storm_EffectMain>(this), {}, board);
    AddMulBall();
    board->setScale(0.9f);
    Zoom(1, kEntryDelay, 0.5f);
    AddOpacityAni(board, 0.5f, kEntryDelay);
}

void Storm_MainUILayer::AddMulBall() {
    constexpr const char* kSkeleton = "eff_spine_XK_slot_Riro_multipleball";
    m_pMulBall = AddSkeleton(m_pRollerNode.get(), kSkeleton, {}, kMulBallPlace);
    m_pMulBall->setName("multiplier ball");
    m_pMulNum = AddSkeleton(m_pRollerNode.get(), kSkeleton, {}, kMulBallPlace);
    m_pMulLabel = Storm_Icon::CreateValueLabel(0);
    m_pMulLabel->setName("free multiple");
    AttachToSlot(m_pMulNum.get(), "num", m_pMulLabel.get());
    setFreeGameTotalNum(0, false);
}

void Storm_MainUILayer::DoReplayLogin() {
    Slot_MultiplierMainUILayer::DoReplayLogin();
    m_pBottomUILayer->setSpinTips(Slot_BaseBottomUILayer::kNoTip, nullptr);
}

Node* Storm_MainUILayer::CreateRules() { return make<Storm_RuleUILayer>(this); }

Vec2 Storm_MainUILayer::PlaceOfCell(int column, int row) {
    return Middle() + Effects().GetPos(column, row) + Vec2(-8, 21);
}

void Storm_MainUILayer::CallBackTestButton(int index) {
    const auto show = [this](WeakRef<Node>& slot, Node* popUp, int z) {
        Close(slot);
        slot = popUp;
        AddInMiddle(popUp, z);
    };
    switch (index) {
        case 0: return show(m_pFreeGameWin, make<Storm_EffectFreeGameWin>(this, 30, 11'419'000'000, 0), 10);
        case 1:
            return show(m_pMaxWin, make<Slot_BaseAniMaxWin>(this, 0, 100'000'000'000, 10'000, "vk_maxwin2"),
                        0);
        case 2: return show(m_pAddFreeGame, make<Storm_EffectAddFreeGame>(this, 99), 0);
        case 3: return SetMainNodeDd();
        case 4:
            return AddSkeleton(this, "slot_warning_Eff_Riro", {.loop = "loading"}, Middle())->setName("pAni");
        case 5: BeginCloseUp(kNearWinCloseUp); return;
        case 6: EndCloseUp(kNearWinCloseUp); return;
        case 7: return playStormEffect(kLeftThrows);
        case 8: return playStormEffect(kRightThrows);
    }
}

// --- the spin

// Each reel takes the other effects off its column when it sets off.
void Storm_MainUILayer::resetRoll() {
    Effects().RemoveSymbols(Storm::kBall);
    Frame().SetAddMoney(0);
}

void Storm_MainUILayer::startRoll() {
    Slot_BaseSound::PlayEffectSound("storm_reel_roll");
    Slot_MultiplierMainUILayer::startRoll();
}

float Storm_MainUILayer::DelayResult() {
    const Storm_GameInfo& result = Storm_GameLogic::m_gameInfo;
    Frame().SetGrandValue(result.iGrandValue);
    if (result.iStormType == Storm::kStormFeature) {
        ShowStormFeature();
        return 1.3f;
    }
    ThrowNewBalls();
    if (result.iStormType != Storm::kMegaPrize) return 0;
    ShowMegaPrizeWarning();
    return 3;
}

void Storm_MainUILayer::GiveResult() {
    Slot_MultiplierMainUILayer::GiveResult();
    const std::array<int, kColumns> offsets = Storm_GameLogic::StopOffsets();
    for (int column = 0; column < kColumns; ++column) {
        Reel<Storm_Roller>(column)->setResultLevel(column, Storm_GameLogic::m_gameInfo.iIconLevel);
        Reel<Storm_Roller>(column)->setStopOffset(offsets[column]);
    }
}

void Storm_MainUILayer::CallBackRollReBound(int column, int row) {
    const int cell = column * kRows + row;
    if (row == kRows - 1 && m_iMainUiType != kSpinFastStop) {
        Slot_BaseSound::PlayEffectSound("storm_reel_stop");
        if (m_iMainUiType == kSpinRolling) ShowNearWin(column);
    }
    const int symbol = Rule().getItemId(cell);
    if (symbol == Storm::kJackpotSymbol) {
        Effects().ShowJpAni(cell);
        Slot_BaseSound::PlayEffectSound("storm_jp_smart");
    } else if (symbol == kScatter && m_iScatterLightCol != kNoColumn) {
        Effects().PlayScatterAni(cell, Storm_EffectMain::kLandsAndWishes);
    } else {
        ShowLanding(cell);
    }
}

void Storm_MainUILayer::ShowLanding(int cell) {
    const int symbol = Rule().getItemId(cell);
    if (symbol == kScatter) Effects().PlayScatterAni(cell, Storm_EffectMain::kLands);
    if (symbol != Storm::kBall) return;
    Effects().playBonusCxAni(cell, Values()[cell], Storm_GameLogic::m_gameInfo.iIconLevel[cell]);
    SetMainNodeDd();
}

// The lowest symbol of that column has landed.
void Storm_MainUILayer::ShowNearWin(int column) {
    const auto scatters = NoteNearWin(column);
    if (!scatters) return;
    if (BeginCloseUp(kNearWinCloseUp)) playStormEffect(kConjure);
    for (const int cell : *scatters) Effects().PlayScatterAni(cell, Storm_EffectMain::kWishes);
    Effects().PlayScatterLight(m_iScatterLightCol + 1);
}

// --- the reels have stopped

void Storm_MainUILayer::CallBackAllRollStop() {
    EndStormFeature();
    if (EndCloseUp(kNearWinCloseUp)) playStormEffect(kIdle);
    m_iScatterLightCol = kNoColumn;
    Effects().RemoveScatterLight();
    RunStep(&Storm_MainUILayer::doShowActCoinEffect, 0.1f);
    Slot_MultiplierMainUILayer::CallBackAllRollStop();
}

float Storm_MainUILayer::PauseAfterStop() { return Storm_GameLogic::WaitAfterStop(); }

void Storm_MainUILayer::RemoveLandingEffects() {
    for (const int symbol : {kScatter, Storm::kBall, Storm::kJackpotSymbol}) Effects().RemoveSymbols(symbol);
    for (const int cell : CellsOf(kScatter)) Effects().PlayScatterAni(cell, Storm_EffectMain::kRests);
    for (const int cell : CellsOf(Storm::kBall)) IconOf(cell).SetBonusLabelVisiable(true);
}

}  // namespace SLOTCOMMON_NS
