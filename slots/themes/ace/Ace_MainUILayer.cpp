#include "slots/themes/ace/Ace_MainUILayer.h"

#include "framework/RunLater.h"
#include "slots/effects/NearWin.h"
#include "slots/families/cascade/CellCode.h"
#include "slots/framework/bars/Slot_BaseTopUILayer.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/ace/Ace_BottomUILayer.h"
#include "slots/themes/ace/Ace_EffectMain.h"
#include "slots/themes/ace/Ace_FrameUILayer.h"
#include "slots/themes/ace/Ace_MultipleFrame.h"
#include "slots/themes/ace/Ace_PopUps.h"
#include "slots/themes/ace/Ace_Roller.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

Ace_MainUILayer::Ace_MainUILayer(const Ace_Style& style)
    : Slot_CascadeMainUILayer({.maxWinEndsChain = true,
                               .recountsReplays = true,
                               .bigWinSilences = true,
                               .ruleTips = Vec2(-230, 130)}),
      m_ace(style) {}

Ace_EffectMain& Ace_MainUILayer::Effects() const {
    return static_cast<Ace_EffectMain&>(*m_pEffectMain.get());
}

Ace_FrameUILayer& Ace_MainUILayer::Strip() const {
    return static_cast<Ace_FrameUILayer&>(*m_pFrameUILayer.get());
}

// --- the screen

void Ace_MainUILayer::onCreate() {
    AddPlist("rivo_frame_ui.plist");
    for (const char* sheet : {"game_ui.plist", "sprite_ui.plist", "tip_ui.plist", "word_ui.plist"})
        AddPlist(m_ace.File(sheet));
    AddBackground();
    AddBoard();
    AddCardBoxes();
    m_pMultiples = make<Ace_MultipleFrame>(m_ace);
    m_pMultiples->setPosition(Middle() + Vec2(0, 537) + Ace::UpperShift());
    addChild(m_pMultiples.get());
    AddOwnParts();
    m_pPreheatLayer = Node::create();
    AddInMiddle(m_pPreheatLayer.get());
    AddBulletins(300);
    AddTopBar(Slot_BaseTopUILayer::create(this));
    AddBottomBar(make<Ace_BottomUILayer>(this, m_ace));
    MoveBarsOut();
    SlideBarsIn({.delay = m_ace.barsAppear, .seconds = 0.5f, .fades = true});
    m_fFadeInTime = 0.6f;
    m_fFadeInDelay = 1;
}

void Ace_MainUILayer::AddBackground() {
    m_pBackground = AddSlotPicture(this, m_ace.Art("slot_%s_vk_bgame_bg.jpg"), Middle());
    if (!m_ace.zoomsIn) return;
    m_pBackground->setScale(1.1f);
    m_pBackground->runAction(Sequence::create(DelayTime::create(0.2f), ScaleTo::create(0.5f, 1)));
}

void Ace_MainUILayer::AddBoard() {
    constexpr float kStripFade = 0.4f;
    for (int column = Ace::kColumns - 1; column >= 0; --column) {
        const Vec2 place = Middle() + Vec2(Ace::kCellWidth * column - 284, 5);
        AddReel(make<Ace_Roller>(this, m_ace), column, place, Ace_Roller::kFirstCards);
        AddOpacityAni(Reel(column), 0.3f, m_ace.reelsAppear);
    }
    AddEffects(make<Ace_EffectMain>(this, m_ace), Middle());
    AddFrame(make<Ace_FrameUILayer>(this, m_ace), Middle());
    AddOpacityAni(&Strip(), kStripFade, m_ace.barsAppear);
    RunLater(this, m_ace.barsAppear + kStripFade, [this] { Strip().beginTipsWord(); });
}

void Ace_MainUILayer::AddCardBoxes() {
    const Vec2 middle = Middle() + Ace::UpperShift();
    for (int column = 0; column < Ace::kColumns; ++column)
        m_pCardBox[column] = AddSkeleton(this, m_ace.Art("slot_cardbox_Eff_%s"), {.loop = "idle"},
                                         middle + Vec2(140 * column - 280, 53));
    AddSlotPicture(this, m_ace.Art("slot_%s_vk_bgame_bg2.png"), middle + Vec2(0, 637.92f));
}

// He may play once all has appeared.
void Ace_MainUILayer::CallBackUserLoginOK() {
    ShowPlayer();
    RunLater(this, 1.2f, [this] { Slot_CascadeMainUILayer::CallBackUserLoginOK(); });
}

Node* Ace_MainUILayer::CreateRules() { return make<Ace_RuleUILayer>(this, m_ace); }

Vec2 Ace_MainUILayer::PlaceOfCell(int column, int row) {
    return Middle() + Vec2(Ace::kCellWidth * column - 284, 270 - Ace::kCellHeight * row);
}

// --- the spin

void Ace_MainUILayer::startRoll() {
    Strip().SetTipsWordAppear();
    m_iNearWinIndex = -1;
    m_iMulStep = 0;
    m_iRollerStopFlag = {};
    Multiples().Light(0);
    Slot_CascadeMainUILayer::startRoll();
}

void Ace_MainUILayer::DealToReels(std::span<const int> codes) {
    for (int column = 0; column < Ace::kColumns; ++column) {
        Reel(column)->setResult(column, codes);
        Reel(column)->setResultFlag(column, Logic()->m_iResultFlag);
    }
}

void Ace_MainUILayer::OnSpinResult() {
    FindNearWin();
    if (m_ace.result.prizeWarning == 1 && HoldForPrizeWarning(this, 120, m_ace.warningLock))
        addAniPrizeWarning();
}

// Columns land from the left, each from its bottom.
void Ace_MainUILayer::FindNearWin() {
    const SlotCells& scatters = Rule().getSlotPrizeResult().iScatterPos;
    int count = 0;
    for (int column = 0; column < Ace::kColumns; ++column) {
        for (int place = 0; place < Ace::kRows; ++place) {
            const int cell = Reel(column)->CellOf(place);
            if (scatters[cell] == 1 && ++count == 2) m_iNearWinIndex = cell;
        }
        if (count >= 2) Reel<Ace_Roller>(column)->setIconDownDelayTime(m_iNearWinIndex);
    }
}

void Ace_MainUILayer::addAniPrizeWarning() {
    RemoveAfter(AddSkeleton(m_pPreheatLayer.get(), m_ace.Art("slot_preheat_Eff_%s"), {"preheat"}), 5);
    m_ace.Play("main_preheat");
}

void Ace_MainUILayer::stopRoll() {
    Slot_BaseSound::StopAllEffectSound();
    Effects().playColLightEffectBlack(NearWin::kOff);
    for (int column = 0; column < Ace::kColumns; ++column) {
        if (!Reel<Ace_Roller>(column)->IsDealing()) continue;
        doRemoveItemEffectByCol(column);
        Reel(column)->stopRoll(true);
    }
}

void Ace_MainUILayer::doFastStop() {
    Local().EndAutoSpins("stop was tapped");
    Slot_CascadeMainUILayer::doFastStop();
}

// --- the cards land

void Ace_MainUILayer::CallBackRollFallDown(int column) {
    const bool isBehindNearWin = m_iNearWinIndex >= 0 && m_iNearWinIndex < column * Ace::kRows;
    if (isBehindNearWin && column < Ace::kColumns - 1) Effects().playColLightEffectBlack(column);
    m_ace.Play("reel_spin.mp3");
    PlayMotion(m_pCardBox[column].get(), {"spin", "idle"});
}

void Ace_MainUILayer::CallBackRollReBound(int column, int row) {
    LandScatter(column * Ace::kRows + row);
    Reel(column)->RowIcon(row)->setFlag(0);
    FlyActCoin(column, row);
    if (m_iNearWinIndex >= 0 && m_iMainUiType == kSpinRolling) FollowNearWin(column, row);
}

void Ace_MainUILayer::CallBackRollOutBound(int column, int row) { LandScatter(column * Ace::kRows + row); }

void Ace_MainUILayer::LandScatter(int cell) {
    const int code = m_ace.result.grid[cell];
    if (code != CellCode::Of(Ace::kScatter) || Rule().judgeGridDisabled(cell)) return;
    Effects().playItemShowSpeEffect(cell, code, Ace_EffectMain::kScatterLands);
    OnScatterLanded(cell);
}

// The light stands on the column that is being dealt, and moves on with the last card of that.
void Ace_MainUILayer::FollowNearWin(int column, int row) {
    const int cell = column * Ace::kRows + row, itsColumn = m_iNearWinIndex / Ace::kRows;
    if (column < itsColumn) return;
    m_ace.Play("reel_down");
    const bool isFull = row == 0;
    if (isFull && column == Ace::kColumns - 1) return Effects().playColLightEffectBlack(NearWin::kOff);
    if (column > itsColumn || cell == m_iNearWinIndex) Effects().playColLightEffectBlack(column + isFull);
}

void Ace_MainUILayer::setIconByPos(int cell, int code) {
    Reel(cell / Ace::kRows)->RowIcon(cell % Ace::kRows)->setIcon(code);
}

}  // namespace SLOTCOMMON_NS
