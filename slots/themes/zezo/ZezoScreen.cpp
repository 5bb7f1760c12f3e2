#include "slots/themes/zezo/ZezoScreen.h"

#include <set>

#include "framework/FormatText.h"
#include "framework/RunLater.h"
#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/framework/entry/Slot_IntoGameLayer.h"
#include "slots/framework/entry/Slot_ZezoChooseLayer.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/zezo/Zezo_PopUps.h"
#include "slots/themes/zezo/Zezo_Roller.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;
using namespace MultiplierBoard;

static OrbStyle WithWinSounds(OrbStyle style) {
    style.winSound = "game_win_X";
    style.removeSound = "dozirar_symbol_remove_%d";
    style.firstRemoveSound = 1;
    return style;
}

ZezoScreen::ZezoScreen(const ZezoStyle& style, OrbRecords records, OrbStyle timing)
    : Slot_OrbMainUILayer(records, WithWinSounds(std::move(timing))), m_style(style) {}

// --- the screen

void ZezoScreen::AddBackground() {
    for (const char* sheet : {"lanterns47_frame_u.plist", "zezo_ui.plist", "zezo_words.plist"})
        AddPlist(sheet);
    m_pBgSprite = AddSlotPicture(this, m_style.background, Middle());
}

Node* ZezoScreen::AddBoard(Slot_OrbFrame* frame) {
    Node* board = Node::create();
    AddInMiddle(board);
    AddFrame(frame, {0, 360 - Middle().y}, board);
    for (int column = 0; column < kColumns; ++column) {
        auto* reel = make<Zezo_Roller>(this, m_style);
        reel->setScale(kZezoBoardScale);
        AddReel(reel, column, {136.76f * column - 339, 363 - Middle().y}, {}, board);
    }
    return board;
}

Node* ZezoScreen::AddFigure(const Vec2& place) {
    m_pZezoAni = AddSkeleton(this, m_style.figure, {.loop = "idle1"}, place);
    m_pZezoAni->setName(m_style.figureName);
    m_pZezoAni->setScale(m_style.figureScale);
    return m_pZezoAni.get();
}

void ZezoScreen::Strike(bool throws) {
    const Clip bolt = 2;
    ExSkeletonAnimation* lightning = AddSkeleton(this, m_style.lightning, {bolt}, m_pZezoAni->getPosition());
    lightning->setName("lightning");
    lightning->setScale(kZezoBoardScale);
    RemoveAfter(lightning, SecondsOf(lightning, bolt));
    if (throws) Slot_BaseSound::PlayEffectSound("dozirar_zues_action");
    PlayMotion(m_pZezoAni.get(), {throws ? "idle2" : "", "idle1"});
}

Node* ZezoScreen::CreateRules() { return make<Zezo_RuleUILayer>(this, m_style); }

Vec2 ZezoScreen::PlaceOfCell(int column, int row) {
    return Effects().getPosition() + Vec2(130 * column - 337.5f, 235 - 95 * row);
}

// --- the other version

// The switch from the other version is over here: until then the chooser takes no taps.
void ZezoScreen::CallBackUserLoginOK() {
    Lobby().m_iZezoChooser = 0;
    Slot_OrbMainUILayer::CallBackUserLoginOK();
}

void ZezoScreen::NextFrameCheckFreeGame(Ref* sender) {
    const bool isFree =
        m_iMainUiType == kSpinIdle && !CheckNeedResetFreeGame() && !Logic()->CheckUseBuyFeatureProp();
    Slot_OrbMainUILayer::NextFrameCheckFreeGame(sender);
    if (isFree) CallBackCheckZezoChooseLayer();
}

void ZezoScreen::CallBackCheckZezoChooseLayer() {
    const bool mayAsk = !UserDefault::getInstance()->getBoolForKey("not_prompting_when_entering_the_game");
    if (mayAsk && Lobby().m_iZezoChooserShown == 0 && !Logic()->IsInReplayGame()) CreateChooseGameLayer();
}

void ZezoScreen::CreateChooseGameLayer() {
    Slot_IntoGameLayer* entry = Slot_IntoGameLayer::sharedIntoGameLayer();
    if (!entry) return;
    if (CanShowShop()) {
        m_bChooserLocks = true;
        LockBars();
    }
    entry->CreateZezoChooseLayer(this, Slot_ZezoChooseLayer::kChooser);
}

// What else has locked the bars frees them itself, or must keep them locked: also a card that the room has
// been asked for since.
void ZezoScreen::CallBackToSlot() {
    const bool mayFree = std::exchange(m_bChooserLocks, false) && m_iMainUiType == kSpinIdle;
    if (mayFree && !Logic()->CheckUseBuyFeatureProp()) ReturnToIdle();
}

void ZezoScreen::CallBackBuyAnswerLost() {
    m_bChooserLocks = false;  // now it's the lost purchase that locks them
    Slot_OrbMainUILayer::CallBackBuyAnswerLost();
}

// --- symbols land

bool ZezoScreen::PlayReelStop(int column, int row) {
    if (row != kRows - 1 || m_iMainUiType == kSpinFastStop) return false;
    Slot_BaseSound::PlayEffectSound(FormatText("dozirar_reel_stop_%d", column + 1));
    return true;
}

void ZezoScreen::ShowLanding(int cell, Zezo_EffectMain::Scatter scatter) {
    if (Rule().getItemId(cell) == kMultiplier) Effects().PlayBonusAni(cell, Values()[cell]);
    if (Rule().getItemId(cell) == kScatter) Effects().PlayScatterAni(cell, scatter);
}

int ZezoScreen::ScatterSoundOf(bool isFreeSpin, int column, int columnsWithScatters) {
    if (columnsWithScatters >= 4) return 4;
    if (columnsWithScatters == 3) return column + 1 < kColumns ? 3 : 0;
    if (isFreeSpin) return column <= 2 ? 2 : 0;
    return columnsWithScatters;
}

void ZezoScreen::PlayScatterSound(int cell) {
    if (Rule().getItemId(cell) != kScatter) return;
    std::set<int> columns;
    for (const int scatter : CellsOf(kScatter))
        if (scatter / kRows <= cell / kRows) columns.insert(scatter / kRows);
    if (const int sound = ScatterSoundOf(IsFreeSpin(), cell / kRows, static_cast<int>(columns.size())))
        Slot_BaseSound::PlayEffectSound(FormatText("dozirar_scatter_smart_%d", sound));
}

// --- the orbs are collected

void ZezoScreen::FlyFreeMultiple(int multiple) {
    constexpr float kSeconds = 0.5f;
    Label* label = Zezo_Icon::CreateValueLabel(multiple);
    label->setPosition(Middle() + m_style.freeMultiplePlace);
    const Vec2 end = TargetOf(multiple) + Vec2(label->getContentSize().width * kZezoRowScale / 2, 0);
    FlyToFrame(label,
               Spawn::create(EaseIn::create(MoveTo::create(kSeconds, end), 2),
                             ScaleTo::create(kSeconds, kZezoRowScale)),
               multiple, Slot_MultiplierFrame::kFirst);
}

void ZezoScreen::CreateBonusFly(int cell, int value, Slot_MultiplierFrame::Turn turn) {
    IconOf(cell).RemoveValue();
    Effects().playItemShowBounsEffect(cell, value, TargetOf(value) - Effects().getPosition());
    RunLater(this, 1, [=, this] { Frame().SetMultiple(value, turn); });
}

// --- free games

void ZezoScreen::PlayScatterPay(Zezo_EffectMain::Scatter how, bool isAdded) {
    for (const int cell : CellsOf(kScatter)) Effects().PlayScatterAni(cell, how);
    Slot_BaseSound::PlayEffectSound("dozirar_scatter_pay", isAdded ? 0.6f : 0);
}

void ZezoScreen::doShowEnterFreeGame(float) {
    Close(m_pFreeGameEnter);
    m_pFreeGameEnter = CreateFreeGameEnter(Base().iFreeTotal);
    AddInMiddle(m_pFreeGameEnter.get());
}

void ZezoScreen::CreateLayer(bool freeGame) {
    SetFreeGameLook(freeGame);
    ChangeSlotPicture(m_pBgSprite.get(), freeGame ? m_style.freeBackground : m_style.background);
    m_pBottomUILayer->setFreeSpinNum(freeGame ? Base().iFreeLeft : 0, freeGame ? Base().iFreeTotal : 0,
                                     freeGame);
    Frame().setFreeGameNum(false, 0);
    Frame().setFreeGameTotalNum(0);
    if (!freeGame) return;
    m_pBottomUILayer->setSpinTips(Slot_BaseBottomUILayer::kNoTip, nullptr);
    m_pBottomUILayer->setTotalWin(0, 1);
    Frame().SetAddMoney(0);
}

float ZezoScreen::BeginFreeGames() {
    PlayMusic();
    Frame().setFreeGameNum(true, Base().iFreeLeft);
    return 0;
}

void ZezoScreen::CallBackAllFlyEnd(int flight) {
    Slot_OrbMainUILayer::CallBackAllFlyEnd(flight);
    PlayMusic();
}

}  // namespace SLOTCOMMON_NS
