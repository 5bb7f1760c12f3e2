#include "slots/themes/qilin/Qilin_MainUILayer.h"

#include "common/ComMethod.h"
#include "slots/effects/NearWin.h"
#include "slots/framework/bars/Slot_BaseTopUILayer.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/framework/shared/Slot_SoundManage.h"
#include "slots/themes/qilin/Qilin_BottomUILayer.h"
#include "slots/themes/qilin/Qilin_EffectTotalWin.h"
#include "slots/themes/qilin/Qilin_FrameUILayer.h"
#include "slots/themes/qilin/Qilin_FreeGameTimesAni.h"
#include "slots/themes/qilin/Qilin_GameLogic.h"
#include "slots/themes/qilin/Qilin_Icon.h"
#include "slots/themes/qilin/Qilin_PopUps.h"
#include "slots/themes/qilin/Qilin_Roller.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

static constexpr const char* kNearWinSound = "qilin_scatter_nearhit1.mp3";

Qilin_MainUILayer::Qilin_MainUILayer()
    : Slot_TallMainUILayer(Qilin_GameLogic::m_NowGameInfo, {.afterFall = 0.05f,
                                                            .beforeBigWin = 0,
                                                            .entering = 1.2f,
                                                            .chainText = 3,
                                                            .scattersToWin = kScattersOfNearWin + 1,
                                                            .bigWinSilences = true,
                                                            .ruleTips = Vec2(-585, 37)}) {}

Qilin_EffectMain& Qilin_MainUILayer::Effects() const {
    return static_cast<Qilin_EffectMain&>(*m_pEffectMain.get());
}

Qilin_FrameUILayer& Qilin_MainUILayer::Frame() const {
    return static_cast<Qilin_FrameUILayer&>(*m_pFrameUILayer.get());
}

Qilin_Icon* Qilin_MainUILayer::QilinAt(int cell) const { return static_cast<Qilin_Icon*>(IconAt(cell)); }

void Qilin_MainUILayer::RestartSound(const std::string& name) {
    Slot_SoundManage::getInstance()->StopSoundByName(name);
    Slot_BaseSound::PlayEffectSound(name);
}

// --- the screen

void Qilin_MainUILayer::onCreate() {
    for (const char* sheet : {"lanterns47_frame_u.plist", "qilin_symbol_ui.plist", "qilin_game_word_ui.plist",
                              "qilin_frame_ui.plist"})
        AddPlist(sheet);
    m_pBackground = AddSlotPicture(this, "QL_beasgame_bg.jpg", Middle());
    m_pBackground->setLocalZOrder(-1);
    m_pBackground->setScale(1.15f);
    m_pBackground->runAction(Sequence::create(DelayTime::create(0.5f), ScaleTo::create(0.5f, 1)));
    AddBoard();
    AddBulletins();
    AddEffects(make<Qilin_EffectMain>(this), Middle());
    AddSides();
    AddTopBar(Slot_BaseTopUILayer::create(this));
    m_pTotalWin = make<Qilin_EffectTotalWin>();
    m_pTotalWin->setPosition(Middle() + Vec2(0, -244));
    addChild(m_pTotalWin.get());
    BringIn(m_pTotalWin.get(), {Middle().x, 0}, 0.6f, 0.4f);
    AddBottomBar(make<Qilin_BottomUILayer>(this));
    MoveBarsOut();
    SlideBarsIn({.delay = 0.6f, .seconds = 0.4f, .fades = true, .eases = false});
    m_pNearWin = NearWin::Add(this,
                              {.needed = kScattersOfNearWin,
                               .neededInFreeGames = INT_MAX,
                               .longer = 180,
                               .longerByColumn = 180,
                               .nextRollTime = 60,
                               .sound = "Qilin_scatter_nearhit"},
                              [this](int column) { ShowNearWin(column); });
    SetLine(0);
    m_fFadeInTime = 0.4f;
    m_fFadeInDelay = 0.8f;
}

void Qilin_MainUILayer::AddBoard() {
    constexpr Vec2 kFirstReel{-259.5f, 41};
    Node* board = Node::create();
    addChild(board);
    AddFrame(make<Qilin_FrameUILayer>(this), Middle() + Vec2(0, 44), board);
    Node* ways = Node::create();
    ways->setPosition(Middle() + Vec2(0, 333));
    board->addChild(ways);
    m_pLineLabel = Label::createWithBMFont("Slot_qilin_beishu_num.fnt", "");
    ways->addChild(m_pLineLabel.get(), 0, "ways");
    m_pLineCaption = AddSlotPicture(ways, "QL_freegame_xs_wz.png");
    for (int column = 0; column < Qilin::kColumns; ++column)
        AddReel(make<Qilin_Roller>(this, column), column,
                Middle() + kFirstReel + Vec2(Qilin::kCellWidth * column, 0), {}, board);
    BringIn(board, {0, -90}, 0.5f, 0.5f);
}

void Qilin_MainUILayer::AddSides() {
    for (const int side : {-1, 1}) {
        Sprite* frame = AddSlotPicture(this, "QL_beasgame_qpbg_ql.png", Middle() + Vec2(328 * side, -172));
        frame->setScaleX(-side);
        m_pSideFrame[side > 0] = frame;
        BringIn(frame, frame->getPosition() - Vec2(0, 100), 0.5f, 0.5f);
    }
}

void Qilin_MainUILayer::BringIn(Node* node, const Vec2& from, float delay, float seconds) {
    node->runAction(Sequence::create(DelayTime::create(delay), MoveTo::create(seconds, node->getPosition())));
    node->setPosition(from);
    AddOpacityAni(node, seconds, delay);
}

void Qilin_MainUILayer::SetLine(int ways) {
    m_pLineLabel->setString(ways == 0 ? "..." : std::to_string(ways));
    ComMethod::BePlacedInTheMid({m_pLineLabel.get(), m_pLineCaption.get()}, {}, -32, {0, -5});
}

Node* Qilin_MainUILayer::CreateRules() {
    if (!m_pRules) m_pRules = make<Qilin_RuleUILayer>(this);
    return m_pRules.get();
}

Vec2 Qilin_MainUILayer::PlaceOfCell(int column, int row) {
    const TallSymbol* symbol = m_shown.At(column * Qilin::kRows + row);
    const float belowMiddle = symbol ? Qilin::kCellHeight * (symbol->height - 1) / 2 : 0;
    return Middle() + Effects().GetPos(column, row) + Vec2(-29, 25 - belowMiddle);
}

// --- the spin

int Qilin_MainUILayer::TakeSpin(int unitBet, int betNum) {
    const int kind = Slot_TallMainUILayer::TakeSpin(unitBet, betNum);
    if (kind == kFreeSpin && m_pFreeGameTimes)
        m_pFreeGameTimes->SetFreeGameTimes(Base().iFreeLeft, Qilin_FreeGameTimesAni::kSet);
    return kind;
}

void Qilin_MainUILayer::resetRoll() {
    m_pTotalWin->SetWinMoneyKuang(0);
    SetLine(0);
    Slot_TallMainUILayer::resetRoll();
}

void Qilin_MainUILayer::startRoll() {
    Close(m_pRollerAni);
    m_pRollerAni = AddSkeleton(this, "eff_spine_QL_roller", {"roller"}, Middle() + Vec2(0, 40));
    m_pRollerAni->setName("pRollerAni");
    Slot_TallMainUILayer::startRoll();
}

void Qilin_MainUILayer::GiveResult() {
    Slot_TallMainUILayer::GiveResult();
    m_scatterValues = Qilin_GameLogic::ScatterValues();
    for (int column = 0; column < Qilin::kColumns; ++column)
        Reel(column)->setResultBouns(column, m_scatterValues);
}

void Qilin_MainUILayer::PlayReelDown() {
    constexpr const char* kSound = "qilin_reel_down";
    m_iMainUiType == kSpinFastStop ? RestartSound(kSound) : Slot_BaseSound::PlayEffectSound(kSound);
}

void Qilin_MainUILayer::CallBackRollReBound(int column) {
    PlayReelDown();
    log("CallBackRollReBound[%d]", column);
    SetLine(WaysOfColumns(column));
    for (const TallSymbol& symbol : SymbolsOf(column))
        if (TallCode::SymbolOf(symbol.code) == kWildSymbol) Effects().playItemShowWildEffect(symbol.cell);
    ShowLandedScatters(column);
    if (!m_pNearWin->Follows(column)) return;
    m_pNearWin->HoldReels(column);
    m_pNearWin->SlowNextReel(column);
    m_pNearWin->LightNext(column);
}

// From the third one on, all that have landed sound again, and hope for more if a reel is left.
void Qilin_MainUILayer::ShowLandedScatters(int column) {
    std::vector<int> landed = ScatterCells();
    std::erase_if(landed, [column](int cell) { return cell / Qilin::kRows > column; });
    const bool hasThree = !IsFreeSpin() && std::ssize(landed) >= kScattersOfNearWin;
    const bool hopes = m_pNearWin->Follows(column);
    for (const int cell : landed) {
        const bool isNew = cell / Qilin::kRows == column;
        if (!isNew && !hasThree) continue;
        Slot_BaseSound::PlayEffectSound("qilin_symbol_scatter");
        if (hopes)
            ShowScatter(cell, isNew ? Qilin_EffectMain::kLandsHoping : Qilin_EffectMain::kHopes);
        else if (isNew)
            CallBackSymbolEffect(cell);
    }
}

void Qilin_MainUILayer::CallBackSymbolEffect(int cell) {
    const TallSymbol* symbol = m_shown.At(cell);
    const int id = symbol ? TallCode::SymbolOf(symbol->code) : kEmptyCell;
    if (id == kWildSymbol) Effects().playItemShowWildEffect(cell);
    if (id == Qilin::kScatter)
        ShowScatter(cell, IsFreeSpin() ? Qilin_EffectMain::kLandsWithValue : Qilin_EffectMain::kLands);
}

void Qilin_MainUILayer::ShowScatter(int cell, Qilin_EffectMain::ScatterKind kind) {
    Effects().playItemShowSpeEffect(cell, kind, m_scatterValues[cell]);
}

std::vector<int> Qilin_MainUILayer::ValuedScatters() const {
    std::vector<int> cells;
    for (int cell = 0; cell < Qilin::kCells; ++cell)
        if (m_scatterValues[cell] > 0) cells.push_back(cell);
    return cells;
}

void Qilin_MainUILayer::ShowNearWin(int column) {
    m_bNearWinDark = column != NearWin::kOff;
    if (!m_bNearWinDark) return Effects().RemoveNearWinBlackColor();
    RestartSound(kNearWinSound);
    Effects().playColLightEffect(column);
    Effects().SetNearWinBlackColor(column);
}

// The columns lighten first.
float Qilin_MainUILayer::PauseAfterStop() { return m_bNearWinDark ? 0.5f : 0.2f; }

void Qilin_MainUILayer::CallBackAllRollStop() {
    Close(m_pRollerAni);
    Slot_SoundManage::getInstance()->StopSoundByName(kNearWinSound);
    SetLine(m_shown.Ways());
    Slot_TallMainUILayer::CallBackAllRollStop();
}

// Scatters that don't hope for more come to rest by themselves.
void Qilin_MainUILayer::RemoveLandingEffects() {
    if (IsFreeSpin() || std::ssize(ScatterCells()) < kScattersOfNearWin) return;
    for (const int cell : ValuedScatters())
        if (cell / Qilin::kRows < Qilin::kColumns - 1) ShowScatter(cell, Qilin_EffectMain::kRests);
}

}  // namespace SLOTCOMMON_NS
