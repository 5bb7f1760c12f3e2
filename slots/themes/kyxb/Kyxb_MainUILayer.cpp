#include "slots/themes/kyxb/Kyxb_MainUILayer.h"

#include "slots/effects/NearWin.h"
#include "slots/framework/bars/Slot_BaseTopUILayer.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/framework/shared/Slot_SoundManage.h"
#include "slots/themes/kyxb/Kyxb_BottomUILayer.h"
#include "slots/themes/kyxb/Kyxb_EffectMain.h"
#include "slots/themes/kyxb/Kyxb_EffectTotalWin.h"
#include "slots/themes/kyxb/Kyxb_FrameUILayer.h"
#include "slots/themes/kyxb/Kyxb_GameLogic.h"
#include "slots/themes/kyxb/Kyxb_PopUps.h"
#include "slots/themes/kyxb/Kyxb_Roller.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

Kyxb_MainUILayer::Kyxb_MainUILayer()
    : Slot_CascadeMainUILayer({.beforeReplay = 1.8f,
                               .hasGoldFrames = true,
                               .clearsOnStop = true,
                               .recountsReplays = true,
                               .bigWinSilences = true,
                               .ruleTips = Vec2(-585, 37)}) {}

Kyxb_EffectMain& Kyxb_MainUILayer::Effects() const {
    return static_cast<Kyxb_EffectMain&>(*m_pEffectMain.get());
}

Kyxb_FrameUILayer& Kyxb_MainUILayer::Frame() const {
    return static_cast<Kyxb_FrameUILayer&>(*m_pFrameUILayer.get());
}

// --- the screen

void Kyxb_MainUILayer::onCreate() {
    for (const char* sheet : {"lanterns47_frame_u.plist", "kyxb_symbol_ui.plist", "kyxb_game_word_ui.plist",
                              "kyxb_frame_ui.plist", "kyxb_btn_ui.plist"})
        AddPlist(sheet);
    m_pBgSprite = AddSlotPicture(this, "XB_beasgame_bg.jpg", Middle());
    AddFrame(make<Kyxb_FrameUILayer>(this), {});
    Frame().setMultiplesFrameNum(m_iEliminateCount + 1);
    m_pReelBackSprite = AddSlotPicture(this, "XB_game_pm_bgd.png", Middle() + Vec2(0, 58));
    AddReelsOfBoard();
    AddEffects(make<Kyxb_EffectMain>(this), Middle());
    m_pNearWinKuang = make<Kyxb_NearWinKuang>();
    AddInMiddle(m_pNearWinKuang.get());
    m_pReelFrontSprite = AddSlotPicture(this, "XB_game_pm_bg.png", Middle());
    m_pSceneAni = AddSkeleton(this, "eff_spine_XB_cj", {.loop = "qj_base"}, Middle());
    m_pTotalWin = make<Kyxb_EffectTotalWin>();
    m_pTotalWin->setPosition(Middle().x, 130);
    addChild(m_pTotalWin.get());
    m_pPeopleAni = AddSkeleton(this, "eff_spine_XB_nj", {}, {Middle().x - 470, 298});
    m_pPeopleAni->setEventListener([](TrackEntry*, const std::string& event) {
        if (event == "audio_roll") Slot_BaseSound::PlayEffectSound("west_police_roll");
    });
    playPeopleEffect(kIdle);
    AddBulletins();
    AddTopBar(Slot_BaseTopUILayer::create(this));
    AddBottomBar(make<Kyxb_BottomUILayer>(this));
    m_pRules = make<Kyxb_RuleUILayer>(this);
    m_pNearWin = NearWin::Add(this, {.longer = 180, .longerByColumn = 90, .nextRollTime = 150},
                              [this](int column) { playColLightEffect(column); });
}

void Kyxb_MainUILayer::AddReelsOfBoard() {
    constexpr float kHeights[Kyxb::kColumns] = {54, 67, 72, 72, 67, 54};
    for (int column = 0; column < Kyxb::kColumns; ++column)
        AddReel(make<Kyxb_Roller>(this), column,
                Middle() + Vec2(Kyxb::kColumnDistance * column - 279.5f, kHeights[column]));
}

void Kyxb_MainUILayer::playPeopleEffect(Reaction reaction) {
    constexpr const char* kAnimations[] = {"", "pay", "prize_warning", "xc", "b_to_f"};
    PlayMotion(m_pPeopleAni.get(), {kAnimations[reaction], "idle"});
    if (reaction != kWarning) return;
    Slot_BaseSound::PlayEffectSound("west_preheat_appear");
    DarkenBehind(m_pPeopleAni.get());
}

int Kyxb_MainUILayer::getActGameOrderOfArrival() { return OrderInFrontOf(m_pBottomUILayer.get()); }

Vec2 Kyxb_MainUILayer::PlaceOfCell(int column, int row) {
    constexpr float kFirstRow[Kyxb::kColumns] = {296, 363, 315, 315, 363, 296};
    return Effects().getPosition() +
           Vec2(110.0f * column - 287, kFirstRow[column % Kyxb::kColumns] - Kyxb::kCellHeight * row);
}

ISlotFlight* Kyxb_MainUILayer::CreateFlyFlag() {
    ISlotFlight* coin = Slot_CascadeMainUILayer::CreateFlyFlag();
    if (coin) coin->setLocalZOrder(2);
    return coin;
}

// --- the spin

// Each reel clears its column when it sets off.
void Kyxb_MainUILayer::resetRoll() { m_pTotalWin->SetWinFrame(0); }

// The first free spin finds the column as the way into free games has left it.
int Kyxb_MainUILayer::TakeSpin(int unitBet, int betNum) {
    if (Base().iFreeLeft < 1 || Base().iFreeLeft != Base().iFreeTotal)
        Frame().setMultiplesFrameNumBack(m_iEliminateCount);
    const int kind = Slot_CascadeMainUILayer::TakeSpin(unitBet, betNum);
    if (kind == kFreeSpin) Frame().SetFreeGameTimes(Base().iFreeLeft, Kyxb_FrameUILayer::kSet);
    return kind;
}

void Kyxb_MainUILayer::GiveResult() {
    Slot_CascadeMainUILayer::GiveResult();
    if (Logic()->IsInReplayGame() && Base().iGameType == kPaidSpin)
        Frame().setMultiplesFrameNum(Step().index - 1);
}

void Kyxb_MainUILayer::OnSpinResult() {
    if (HasEnoughScatters() && Kyxb_GameLogic::GetScatterExpect() && HoldForPrizeWarning(this, 170))
        playPeopleEffect(kWarning);
}

// At a fast stop the button is heard in place of the reels.
void Kyxb_MainUILayer::CallBackRollReBound(int column) {
    constexpr int kLastHighSymbol = 5;
    if (m_iMainUiType != kSpinFastStop) Slot_BaseSound::PlayEffectSound("west_reel_down");
    for (int cell = column * Kyxb::kRows; cell < (column + 1) * Kyxb::kRows; ++cell) {
        const int symbol = Rule().getItemId(cell);
        if (symbol <= kLastHighSymbol)
            Effects().playItemShowSpeEffect(cell, symbol, Kyxb_EffectMain::kLanding);
        else if (CellCode::IsFramed(Kyxb_GameLogic::m_gameInfo.iResult[cell]))
            Effects().playItemShowSpeEffect(cell, symbol, Kyxb_EffectMain::kIdle);
    }
    FlyActCoins(column);
    m_pNearWin->HoldReels(column);
    m_pNearWin->SlowNextReel(column);
}

void Kyxb_MainUILayer::CallBackRollReStop(int column) {
    if (m_iMainUiType != kSpinRolling) return;
    Slot_BaseSound::PlayEffectSound("west_reel_down");
    if (m_pNearWin->LightNext(column)) m_iNearWinFlag = true;
}

void Kyxb_MainUILayer::playColLightEffect(int column) {
    constexpr const char* kSound = "west_scatter_nearhit";
    Slot_SoundManage::getInstance()->StopSoundByName(kSound);
    if (column != NearWin::kOff) {
        Slot_BaseSound::PlayEffectSound(kSound);
        // Reels that still roll after a slow answer have lost what they showed before.
        for (int rolling = column; rolling < Columns(); ++rolling) doRemoveItemEffectByCol(rolling);
    }
    Effects().playColLightEffectBlack(column);
    m_pNearWinKuang->ShowColumn(column);
}

float Kyxb_MainUILayer::PauseAfterStop() {
    return std::exchange(m_iNearWinFlag, false) && m_iMainUiType == kSpinRolling ? 0.3f : 0;
}

void Kyxb_MainUILayer::RemoveLandingEffects() { initScatterEffectType(Kyxb_EffectMain::kIdle); }

void Kyxb_MainUILayer::initScatterEffectType(int kind) {
    for (int cell = 0; cell < Kyxb::kCells; ++cell)
        if (Rule().getSlotPrizeResult().iScatterPos[cell] == 1)
            Effects().playItemShowSpeEffect(cell, Kyxb::kScatter, kind);
}

}  // namespace SLOTCOMMON_NS
