/*
 * Builds the main screen and leads it through the entrance, the stop of the reels and the show of
 * the lines. onCreate adds the layers from back to front, and the entrance steps come in through
 * CallBackEnterAniIndex. Each result passes from the logic to the reels in CallBackGameInfoNotice;
 * ShowResult then opens the mysteries and picks what is shown first, and timed steps lead on from
 * doShowAllLineEffect. The pointer m_pEnterScene also serves as the sign that the opening scene is
 * still there.
 */
#include "slots/themes/fdll/Fdll_MainUILayer.h"

#include "slots/framework/bars/Slot_BaseTopUILayer.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/framework/shared/Slot_BaseText.h"
#include "slots/themes/fdll/Fdll_BottomUILayer.h"
#include "slots/themes/fdll/Fdll_EffectGameEnter.h"
#include "slots/themes/fdll/Fdll_EffectMain.h"
#include "slots/themes/fdll/Fdll_FLSLayer.h"
#include "slots/themes/fdll/Fdll_FrameUILayer.h"
#include "slots/themes/fdll/Fdll_GameLogic.h"
#include "slots/themes/fdll/Fdll_PosConf.h"
#include "slots/themes/fdll/Fdll_Roller.h"
#include "slots/themes/fdll/Fdll_RollerLayer.h"
#include "slots/themes/fdll/Fdll_RuleUILayer.h"

namespace SLOTCOMMON_NS {

using namespace fdll;
using namespace ScreenState;

// --- entering

void Fdll_MainUILayer::onCreate() {
    m_bReplaysLastMusic = true;
    m_bRefusesInOwnBox = true;
    AddPlist("fdll_word_ui.plist");
    AddBackground();
    m_pFLSLayer = make<Fdll_FLSLayer>();
    m_pFLSLayer->setPosition(Fdll_PosConf::g_ptFLSLayerPos);
    addChild(m_pFLSLayer.get());
    m_pFLSLayer->setCameraMask(kBackCamera);
    m_pCentreNode = Node::create();
    AddInMiddle(m_pCentreNode.get());

    m_pRollerLayer = make<Fdll_RollerLayer>();
    m_pRollerLayer->setPosition(Fdll_PosConf::g_ptRollerPos);
    addChild(m_pRollerLayer.get());
    for (int column = 0; column < kColumns; ++column)
        AddReel(make<Fdll_Roller>(this), column, ReelPlace(column), {}, m_pRollerLayer.get());
    AddFrame(Fdll_FrameUILayer::create(this), Fdll_PosConf::g_ptFrameJPPos);
    AddEffects(make<Fdll_EffectMain>(this), Fdll_PosConf::g_ptEffectPos);
    AddBulletins();
    AddTopBar(Slot_BaseTopUILayer::create(this));
    AddBottomBar(Fdll_BottomUILayer::create(this));
}

void Fdll_MainUILayer::AddBackground() {
    Node* scenery = Node::create();
    AddInMiddle(scenery);
    m_pBackground = AddSlotPicture(scenery, kMainBackground);
    m_pBackground->setVisible(false);
    m_pEnterScene = AddSkeleton(scenery, Skeleton("hc"), {});
    m_pEnterScene->setName("pEnterHC");
    m_pFreeScene = AddSkeleton(scenery, Skeleton("mfbj"), {});
    m_pFreeScene->setName("pEnterHCFree");
    m_pFreeScene->setVisible(false);
    // The mask goes to the children that exist at this moment, so it is set after they have all
    // been added.
    scenery->setCameraMask(kBackCamera);
}

Fdll_FrameUILayer& Fdll_MainUILayer::Frame() const {
    // The cast holds because onCreate hands AddFrame a Fdll_FrameUILayer; with another type there
    // it would be undefined.
    return static_cast<Fdll_FrameUILayer&>(*m_pFrameUILayer.get());
}

Fdll_EffectMain& Fdll_MainUILayer::Effects() const {
    return static_cast<Fdll_EffectMain&>(*m_pEffectMain.get());
}

Node* Fdll_MainUILayer::CreateRules() { return make<Fdll_RuleUILayer>(this); }

const std::string& Fdll_MainUILayer::PromptText(int number) {
    const std::string& own = Slot_BaseText::g_szGameText[number];
    return own.empty() ? Slot_BaseMainUILayer::PromptText(number) : own;
}

void Fdll_MainUILayer::NextFramePlayEnterEffect(Ref*) {
    addChild(make<Fdll_EffectGameEnter>(this));
    Slot_BaseSound::PlayEffectSound("fdll_kaichang");
}

void Fdll_MainUILayer::CallBackEnterAniIndex(int step) {
    if (step == kEnterPanels) return m_pRollerLayer->DoShowEnter();
    if (step != kEnterScene) return m_pFLSLayer->PlayEnterAni(step, Fdll_GameLogic::GetFudaiState(step));
    RunStages(m_pEnterScene.get(), {"into"}, {}, [this] {
        // This shows the background before the opening scene is closed, so that the screen is not
        // bare between them.
        CallBackUserLoginOK();
        Close(m_pEnterScene);
    });
}

void Fdll_MainUILayer::CallBackUserLoginOK() {
    m_pBackground->setVisible(true);
    Slot_BaseMainUILayer::CallBackUserLoginOK();
}

// While the scene opens, the gods come in their own time.
void Fdll_MainUILayer::CallBackUpdateFrame() {
    // False while the opening scene is still there. Then no idle animation cuts into the entrance,
    // and ChangeFudaiAccum sets the counts without stopping the actions of the Lu panel.
    const bool hasOpened = !m_pEnterScene;
    Slot_BaseMainUILayer::CallBackUpdateFrame();
    for (const Bag bag : kAllBags)
        if (hasOpened) m_pFLSLayer->PlayIdleAni(bag, Fdll_GameLogic::GetFudaiState(bag));
    m_pRollerLayer->ChangeFudaiAccum(Local().m_iBetIndex, hasOpened);
}

// --- the spin

void Fdll_MainUILayer::CallBackGameInfoNotice() {
    Slot_BaseMainUILayer::CallBackGameInfoNotice();
    for (int column = 0; column < kColumns; ++column) {
        auto* reel = Reel<Fdll_Roller>(column);
        reel->setResultBonus(column, Fdll_GameLogic::m_gameInfo.iPosItems);
        // The icons in the record already hold the revealed symbol, while m_iRollerResult still
        // has kMystery, so the covers are placed by it.
        reel->setResultMestory(column, Fdll_GameLogic::shareGameLogic()->m_iRollerResult);
    }
}

void Fdll_MainUILayer::CallBackRollReBound(int column) {
    // A fast stop gets one sound, that of the last column, instead of one for each.
    if (m_iMainUiType != kSpinFastStop || column == kColumns - 1)
        Slot_BaseSound::PlayEffectSound("fdll_ReelStop");
}

Vec2 Fdll_MainUILayer::PlaceOfCell(int column, int row) {
    return Effects().getPosition() + Effects().GetPos(column, row);
}

void Fdll_MainUILayer::ShowResult() {
    const bool hasMysteries = OpenMysteries();
    // A bag goes before a jackpot icon, and either goes before the lines. Mysteries without items
    // get a second to open; a plain result goes on at once.
    if (FindItem(IsBagItem) >= 0) return scheduleOnce(&Fdll_MainUILayer::doShowBonusIconEffect, 0.6f);
    if (FindItem(IsJackpotItem) >= 0) return scheduleOnce(&Fdll_MainUILayer::doShowJPIconEffect, 0.6f);
    if (hasMysteries) return scheduleOnce(&Fdll_MainUILayer::doShowAllLineEffect, 1);
    doShowAllLineEffect(0);
}

bool Fdll_MainUILayer::OpenMysteries() {
    Fdll_GameLogic& logic = *Fdll_GameLogic::shareGameLogic();
    for (int cell = 0; cell < kCells; ++cell) {
        if (logic.m_iRollerResult[cell] != kMystery) continue;
        // Cells count down one column after the other: with three rows, cell 7 would be row 1 of
        // column 2.
        Reel<Fdll_Roller>(cell / kRows)->setIconSpeDisvisble(cell % kRows, Fdll_Roller::kMysteryCover);
        Effects().playRuleItemShowEffect(cell / kRows, cell % kRows, kMystery);
        logic.m_bMestoryOpen = true;
    }
    if (logic.m_bMestoryOpen) Slot_BaseSound::PlayEffectSound("fdll_mystery_open");
    return logic.m_bMestoryOpen;
}

// --- its lines

void Fdll_MainUILayer::doShowAllLineEffect(float) {
    constexpr int kMostSmallWin = 5;  // times the price
    // This is what the jackpots have left of the win, so their share is not counted again with the
    // lines.
    const int64_t win = Logic()->GetLastResult().win;
    if (win > 0) PayWin(1);
    // The last entry is all wins together, so one winning line makes two entries, and fewer than
    // two leave nothing to show. The tip gets that one line when there are two entries, and the
    // sum when there are more.
    const std::vector<Slot_BasePrizeLine>& lines = Rule().getSlotPrizeLine();
    if (lines.size() < 2) {
        // After an opened mystery ShowResult has already waited, so there is no further pause.
        if (Fdll_GameLogic::shareGameLogic()->m_bMestoryOpen) return doCheckPopEffect(0);
        return scheduleOnce(&Fdll_MainUILayer::doCheckPopEffect, 0.2f);
    }
    Effects().ShowAllWins();
    m_pBottomUILayer->setSpinTips(Slot_BaseBottomUILayer::kPrizeLineTip,
                                  lines.size() > 2 ? &lines.back() : &lines.front());
    Slot_BaseSound::PlayEffectSound(MultipleOf(win) > kMostSmallWin ? "game_midwin" : "game_smallwin");
    float seconds = 2;
    if (Rule().judgeHave5OfAKind()) {
        Effects().play5OfAKindEffect(seconds);
        Slot_BaseSound::PlayEffectSound("slot_5ofakind_lanterns47");
    }
    scheduleOnce(&Fdll_MainUILayer::doShowBigWinEffect, seconds);
}

void Fdll_MainUILayer::doShowOneLineEffect(float) { Effects().ShowNextLine(m_iLineIndex); }

void Fdll_MainUILayer::doShowBigWinEffect(float) {
    if (BigWinLevel() > 0) Effects().DoOnlyRemoveItemEffect();
    Slot_BaseMainUILayer::doShowBigWinEffect(0);
}

// Of several lines the first comes after its two seconds too.
void Fdll_MainUILayer::doCheckNextDothing(float) {
    const size_t lines = Rule().getSlotPrizeLine().size();  // the last one is all wins together
    m_iLineIndex = 0;
    if (lines > 2) {
        // The pointer names the virtual method of the base, yet the call reaches the override
        // here. The timer repeats, so the lines go on taking turns every two seconds.
        schedule(&Slot_BaseMainUILayer::doShowOneLineEffect, 2);
    } else if (lines == 2) {
        doShowOneLineEffect(0);
    } else {
        m_pBottomUILayer->setSpinTips(Slot_BaseBottomUILayer::kIdleTip, nullptr);
    }
    if (!CheckTurboBetOverTime()) NextCheckPop();
}

}  // namespace SLOTCOMMON_NS
