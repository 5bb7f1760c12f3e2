#include "slots/themes/aztec/Aztec_MainUILayer.h"

#include "framework/FormatText.h"
#include "framework/RunLater.h"
#include "slots/framework/bars/Slot_BaseTopUILayer.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/framework/shared/Slot_SoundManage.h"
#include "slots/themes/aztec/Aztec_BeiShuEffect.h"
#include "slots/themes/aztec/Aztec_BottomUILayer.h"
#include "slots/themes/aztec/Aztec_EffectMain.h"
#include "slots/themes/aztec/Aztec_FrameUILayer.h"
#include "slots/themes/aztec/Aztec_GameLogic.h"
#include "slots/themes/aztec/Aztec_IconTipsLayer.h"
#include "slots/themes/aztec/Aztec_PopUps.h"
#include "slots/themes/aztec/Aztec_Roller.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;
using TopReel::kScattersOfNearWin;

static TallBoard FirstBoard() {
    using TallCode::Of;
    constexpr int kCounts[] = {4, 5, 4, 4, 3, 5, 5};
    // clang-format off
    constexpr int kCodes[] = {Of(7),  Of(11),   Of(9),                     Of(9),  0,
                              Of(11), Of(12),   Of(0),                     Of(3),  Of(6),
                              Of(10), Of(10),   Of(8, 2, TallCode::kGold), Of(9),  0,
                              Of(4),  Of(9),    Of(0, 2),                  Of(10), 0,
                              Of(6),  Of(2, 3), Of(1),                     0,      0,
                              Of(4),  Of(12),   Of(12),                    Of(1),  Of(11),
                              Of(10), Of(11),   Of(0),                     Of(5),  Of(7)};
    // clang-format on
    return *TallBoard::Read(TopReel::kShape, kCounts, kCodes);
}

Aztec_EffectMain& Aztec_MainUILayer::Effects() const {
    return static_cast<Aztec_EffectMain&>(*m_pEffectMain.get());
}

Aztec_FrameUILayer& Aztec_MainUILayer::Frame() const {
    return static_cast<Aztec_FrameUILayer&>(*m_pFrameUILayer.get());
}

// --- the screen

void Aztec_MainUILayer::onCreate() {
    m_bChecksBetLock = true;
    for (const char* sheet : {"aztk_frame_ui_now.plist", "bt_aztec_u.plist", "aztk_symbol_ui.plist",
                              "aztk_symbol_mh_ui.plist", "word_aztec_u.plist"})
        AddPlist(sheet);
    AddFrame(make<Aztec_FrameUILayer>(this), Middle());
    m_pIconTips = make<Aztec_IconTipsLayer>(this);
    addChild(m_pIconTips.get(), 120);
    AddBoard<Aztec_Roller>(Aztec::kLayout, FirstBoard());
    AddEffects(make<Aztec_EffectMain>(this), Middle());
    AddBulletins();
    AddTopBar(Slot_BaseTopUILayer::create(this));
    AddBottomBar(make<Aztec_BottomUILayer>(this));
    m_pBeiShu = make<Aztec_BeiShuEffect>();
    m_pBeiShu->setPosition(Middle() + Vec2(0, 320));
    addChild(m_pBeiShu.get());
    m_pNearWin = AddNearWin({.longer = 180, .longerByColumn = 180, .nextRollTime = 60},
                            [this](int reel) { ShowNearWin(reel); });
}

Node* Aztec_MainUILayer::CreateRules() { return make<Aztec_RuleUILayer>(this); }

Node* Aztec_MainUILayer::CreateBigWin(int level, int64_t win) {
    return make<Aztec_EffectBigWin>(this, level, win)->AsUsual();
}

Vec2 Aztec_MainUILayer::PlaceOfCell(int column, int row) {
    const TallSymbol* symbol = Shown().At(Rule().getPos(column, row));
    return Middle() + Effects().GetPos(column, row) + Vec2(-19, 70 - 50 * (symbol ? symbol->height : 1));
}

void Aztec_MainUILayer::setBetNumber(int value, bool add) {
    m_iMultiple = !add ? value : value == 0 ? 1 : AddAmount(m_iMultiple, value);
    m_pBeiShu->ChangeAniBeiShu(m_iMultiple, add);
}

// --- the spin

void Aztec_MainUILayer::DoReplayGameStart() {
    setBetNumber(1, false);
    Slot_TopReelMainUILayer::DoReplayGameStart();
}

int Aztec_MainUILayer::TakeSpin(int unitBet, int betNum) {
    const int kind = Slot_TopReelMainUILayer::TakeSpin(unitBet, betNum);
    if (kind == kPaidSpin) setBetNumber(1, false);
    return kind;
}

void Aztec_MainUILayer::startRoll() {
    Slot_BaseSound::PlayEffectSound("aztec_reel_roll");
    Frame().SetLineNum(0);
    Slot_TopReelMainUILayer::startRoll();
}

void Aztec_MainUILayer::CallBackRollReBound(int reel) {
    constexpr const char* kLanding = "aztec_reel_down.mp3";
    if (m_iMainUiType == kSpinFastStop) Slot_SoundManage::getInstance()->StopSoundByName(kLanding);
    Slot_BaseSound::PlayEffectSound(kLanding);
    for (const TallSymbol& symbol : SymbolsOf(reel)) {
        const int id = TallCode::SymbolOf(symbol.code);
        if (id == kWildSymbol) Effects().CreateWildAni(symbol.cell, true);
        if (id == TopReel::kScatter && reel == 0)
            Effects().CreateScatterAni(symbol.cell, Aztec_EffectMain::kLands);
    }
    if (reel == 0) return;
    Frame().SetLineNum(WaysUpTo(reel));
    ShowLandedScatters(reel);
    if (!m_pNearWin->Follows(reel)) return;
    m_pNearWin->LightNext(reel);
    m_pNearWin->HoldReels(reel);
    m_pNearWin->SlowNextReel(reel);
}

// From the third one on, all that have landed hope for more, if a reel is left.
void Aztec_MainUILayer::ShowLandedScatters(int reel) {
    const int count = m_pNearWin->CountUpTo(reel);
    const int sound = count < kScattersOfNearWin ? 1 : count == kScattersOfNearWin ? 2 : 3;
    if (ScattersOn(reel) > 0) Slot_BaseSound::PlayEffectSound(FormatText("aztec_scatter_show%d", sound));
    const bool hopes = m_pNearWin->Follows(reel);
    for (const int cell : ScatterCells()) {
        const int itsReel = Aztec_EffectMain::ColumnOf(cell) + 1;
        if (!Shown().IsOnTopReel(cell) && (hopes ? itsReel <= reel : itsReel == reel))
            Effects().CreateScatterAni(cell,
                                       hopes ? Aztec_EffectMain::kLandsExpecting : Aztec_EffectMain::kLands);
    }
}

void Aztec_MainUILayer::ShowNearWin(int reel) {
    const bool wasOn = std::exchange(m_bNearWin, reel != NearWin::kOff);
    if (!m_bNearWin) {
        Frame().SetGoddessAni(Aztec_FrameUILayer::kRelaxes);
        return Effects().RemoveNearWinBlackColor();
    }
    Effects().playColLightEffect(reel);
    Effects().SetNearWinBlackColor(reel - 1);
    if (!wasOn) Frame().SetGoddessAni(Aztec_FrameUILayer::kExpects);
}

void Aztec_MainUILayer::ShowScatters(int kind) {
    for (const int cell : ScatterCells())
        Effects().CreateScatterAni(cell, static_cast<Aztec_EffectMain::ScatterKind>(kind));
}

void Aztec_MainUILayer::CallBackAllRollStop() {
    Slot_SoundManage::getInstance()->StopSoundByName("aztec_scatter_roll_expect_2.mp3");
    Frame().SetLineNum(WaysUpTo(TopReel::kColumns));
    Slot_TopReelMainUILayer::CallBackAllRollStop();
    m_pNearWin->End();
}

float Aztec_MainUILayer::PauseAfterStop() { return (m_bNearWin ? 0.3f : 0) + 0.1f; }

void Aztec_MainUILayer::RemoveLandingEffects() { ShowScatters(Aztec_EffectMain::kRests); }

void Aztec_MainUILayer::ShowResult() { RunStep(&Aztec_MainUILayer::doShowAllLineEffect, 0.1f); }

// --- the tips

void Aztec_MainUILayer::CallBackIconTotalIndex(int reel, int index) {
    constexpr float kOfTopReel[] = {-260, -140, 140, 260}, kOfColumns[] = {-380, -260, -140, 140, 260, 380};
    const int place = reel == 0 ? index : TopReel::kRows - index;
    for (const TallSymbol& symbol : SymbolsOf(reel)) {
        if (place < symbol.foot || place >= symbol.foot + symbol.height) continue;
        const Vec2 point =
            reel == 0 ? Vec2(kOfTopReel[place], 160) : Vec2(kOfColumns[reel - 1], 100 * symbol.foot - 347);
        const auto side = point.x < 0 ? Aztec_IconTipsLayer::kLeft : Aztec_IconTipsLayer::kRight;
        m_pIconTips->CallBackIconPosAndValue(Middle() + point, symbol.code, side);
    }
}

void Aztec_MainUILayer::DoStopTouch(bool stop) {
    if (m_pIconTips) stop ? m_pIconTips->CallBackStopTouch() : m_pIconTips->CallBackStartTouch();
}

void Aztec_MainUILayer::CreateBuyTc(int kind) {
    Slot_TopReelMainUILayer::CreateBuyTc(kind);
    DoStopTouch(IsBuyFreeSpinTcShow());
}

void Aztec_MainUILayer::CallBackRemoveBuyLayer(int kind) {
    Slot_TopReelMainUILayer::CallBackRemoveBuyLayer(kind);
    DoStopTouch(IsBuyFreeSpinTcShow());
}

void Aztec_MainUILayer::CallBackToSlot() {
    RunLater(this, 0.3f, [this] { DoStopTouch(false); });
}

void Aztec_MainUILayer::CallBackSpinSkinSuccessToslot() {
    Slot_TopReelMainUILayer::CallBackSpinSkinSuccessToslot();
    DoStopTouch(false);
}

void Aztec_MainUILayer::doCheckNextDothing(float) {
    DoStopTouch(false);
    Slot_TopReelMainUILayer::doCheckNextDothing(0);
}

}  // namespace SLOTCOMMON_NS
