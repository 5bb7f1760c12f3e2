#include "slots/themes/csfff/Csfff_MainUILayer.h"

#include "framework/FormatText.h"
#include "slots/framework/bars/Slot_BaseTopUILayer.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/csfff/Csfff_EffectBat.h"
#include "slots/themes/csfff/Csfff_GameLogic.h"
#include "slots/themes/csfff/Csfff_PopUps.h"
#include "slots/themes/csfff/Csfff_Roller.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

// --- the screen

void Csfff_MainUILayer::onCreate() {
    m_bRefusesInOwnBox = m_bHasSilentReplays = true;
    for (const char* sheet : {"lanterns47_frame_u.plist", "csfff_frame_ui.plist", "csfff_sprite_ui.plist"})
        AddPlist(sheet);
    const Vec2 reels(Middle().x, 358), frame(Middle().x, 384);
    m_pBackground = AddSlotPicture(this, "csfff_bg.jpg", Middle());
    AddReels<Csfff_Roller>(reels - Vec2(2 * Csfff::kCellSize, 0), Csfff::kCellSize);
    AddFrame(make<Csfff_FrameUILayer>(this), frame);
    AddEffects(make<Csfff_EffectMain>(this), reels);
    m_pBats = make<Csfff_EffectBat>(this);
    m_pBats->setPosition(frame);
    addChild(m_pBats.get());
    AddTopBar(Slot_BaseTopUILayer::create(this));
    AddBulletins();
    AddBottomBar(make<Csfff_BottomUILayer>(this));
}

Csfff_EffectMain& Csfff_MainUILayer::Effects() const {
    return static_cast<Csfff_EffectMain&>(*m_pEffectMain.get());
}

void Csfff_MainUILayer::CallBackUserLoginOK() {
    Slot_BaseMainUILayer::CallBackUserLoginOK();
    m_pBottomUILayer->showRuleTips({-585, 37}, kArrowBottom, 0);
}

int Csfff_MainUILayer::getActGameOrderOfArrival() { return OrderInFrontOf(m_pBats.get()); }

Node* Csfff_MainUILayer::CreateRules() { return make<Csfff_RuleUILayer>(this); }

// --- the spin

void Csfff_MainUILayer::resetRoll() {
    unschedule(&Slot_BaseMainUILayer::doShowAllLineEffect);
    Slot_BaseMainUILayer::resetRoll();
}

bool Csfff_MainUILayer::IsBatColumn(int column) {
    return IsFreeSpin() && Csfff_GameLogic::FeatureWildsIn(column) == Csfff::kRows;
}

void Csfff_MainUILayer::CallBackGameInfoNotice() {
    std::vector<int> columns;
    for (int column = 0; column < Csfff::kColumns; ++column)
        if (IsBatColumn(column)) columns.push_back(column);
    if (columns.empty()) return Slot_BaseMainUILayer::CallBackGameInfoNotice();
    m_pBats->playBatEffect(Csfff_EffectBat::kWild, columns);
    Slot_BaseSound::PlayEffectSound("csfff_bat_wild");
}

void Csfff_MainUILayer::CallBackBatEffectEnd(int type) {
    if (type == Csfff_EffectBat::kWild) return LandBatColumns();
    Slot_BaseMainUILayer::CallBackEnterFreeGame();
    PlayMusic();
}

// Each other reel takes the turn of the first one that has landed before it.
void Csfff_MainUILayer::LandBatColumns() {
    constexpr int kStepsOfATurn = 18;
    GiveResult();
    int landed = 0;
    for (int column = 0; column < Columns(); ++column) {
        if (!IsBatColumn(column)) {
            Reel(column)->addRollTime(-kStepsOfATurn * landed);
            continue;
        }
        Reel(column)->stopRoll(true);
        ++landed;
    }
    if (landed < Columns()) m_pBottomUILayer->setSpinStopStatus(Slot_BaseBottomUILayer::kCanStop);
}

void Csfff_MainUILayer::CallBackRollReBound(int column) {
    if (m_iMainUiType == kSpinFastStop) return;
    const char* sound = "csfff_reelstop";
    for (int row = 0; row < Csfff::kRows && !IsBatColumn(column); ++row) {
        const int symbol = Rule().getItemId(Rule().getPos(column, row));
        if (symbol != kWildSymbol && symbol != Csfff::kFeatureWild) continue;
        Effects().playItemShowSpeEffect(column, symbol, 0);
        sound = "csfff_wildstop";
        break;
    }
    if (Rule().getSlotPrizeResult().iScatterCols[column] > 0) {
        Effects().playItemShowSpeEffect(column, Csfff::kScatter, 0);
        sound = "csfff_scatterstop";
    }
    Slot_BaseSound::PlayEffectSound(sound);
}

void Csfff_MainUILayer::RemoveLandingEffects() {
    scheduleOnce(&Slot_BaseMainUILayer::doRemoveItemEffect, 0.4f);
}

void Csfff_MainUILayer::ShowResult() { scheduleOnce(&Slot_BaseMainUILayer::doShowFeatureWildEffect, 0.5f); }

// This goes by any cell of a column, although only the top ones pay.
void Csfff_MainUILayer::doShowFeatureWildEffect(float) {
    constexpr float kUntilChange = 2.4f, kSeconds = 4.16f;
    int withAny = 0;
    std::vector<int> growing;
    for (int column = 0; column < Columns(); ++column) {
        const int wilds = Csfff_GameLogic::FeatureWildsIn(column);
        withAny += wilds > 0;
        if (wilds > 0 && wilds < Csfff::kRows) growing.push_back(column);
    }
    if (growing.empty() || (withAny < 2 && !IsFreeSpin())) return doShowAllPlateLineEffect(0);
    for (const int column : growing) {
        Reel(column)->setRuleItemVisble(-1, Csfff::kFeatureWild, true, kUntilChange);
        Effects().playColLightEffect(column);
    }
    Slot_BaseSound::PlayEffectSound("csfff_wildlong");
    scheduleOnce(&Slot_BaseMainUILayer::doShowAllPlateLineEffect, kSeconds);
}

// --- its wins

void Csfff_MainUILayer::doShowAllPlateLineEffect(float) {
    constexpr float kSecondsALine = 0.36f;
    if (Csfff_GameLogic::AllPlateLevel() == 0) {
        m_iLineIndex = 0;
        return schedule(&Slot_BaseMainUILayer::doShowOneLineEffect, kSecondsALine);
    }
    const int64_t win = Csfff_GameLogic::m_gameInfo.llWinMoney;
    IsFreeSpin() ? m_pBottomUILayer->setTotalWin(win, 1) : m_pBottomUILayer->setWinNum(win, 1);
    doShowAllLineEffect(0);
}

// The last one may be the scatters', whose prize counts the whole bet. It brings what is still missing.
int64_t Csfff_MainUILayer::WinOfEntry(int shown) {
    const std::vector<Slot_BasePrizeLine>& lines = Rule().getSlotPrizeLine();
    const int last = static_cast<int>(lines.size()) - 2;
    const int bet = std::clamp(Local().m_iBetIndex, 0, kSlotBetNum - 1);
    const auto winOf = [&](int line) {
        return SlotProduct<int64_t>(lines[line].iPrize, Base().iUnitBets[bet]);
    };
    if (shown < last) return winOf(shown);
    int64_t missing = Csfff_GameLogic::m_gameInfo.llWinMoney;
    for (int line = 0; line < last; ++line) missing = AddAmount(missing, -winOf(line));
    return std::max<int64_t>(missing, 0);
}

void Csfff_MainUILayer::doShowOneLineEffect(float) {
    constexpr int kSounds = 9;
    const std::vector<Slot_BasePrizeLine>& lines = Rule().getSlotPrizeLine();
    const int count = static_cast<int>(lines.size()) - 1;  // the last one is all wins together
    const int shown = m_iLineIndex++;
    if (m_iLineIndex >= count) unschedule(&Slot_BaseMainUILayer::doShowOneLineEffect);
    if (shown >= count) return doShowAllLineEffect(0);

    doRemoveItemEffect(0);
    ShowCells(&lines[shown].iCells);
    const int64_t win = WinOfEntry(shown);
    if (win > 0) m_pBottomUILayer->setTotalWin(win, 0);
    Effects().playRuleLineEffect(Rule().getLineIndexs()[shown], win);
    Effects().playRuleCircleEffect(Rule().getLineIndexs()[shown]);
    Slot_BaseSound::PlayEffectSound(FormatText("csfff_linewin0%d", shown % kSounds + 1));
    if (m_iLineIndex == count) scheduleOnce(&Slot_BaseMainUILayer::doShowAllLineEffect, 1);
}

void Csfff_MainUILayer::doShowAllLineEffect(float) {
    const std::vector<Slot_BasePrizeLine>& lines = Rule().getSlotPrizeLine();
    const int64_t win = Csfff_GameLogic::m_gameInfo.llWinMoney;
    if (lines.empty() && win < 1) return doCheckPopEffect(0);
    if (!lines.empty()) {
        doRemoveItemEffect(0);
        ShowCells(&lines.back().iCells);
        Effects().ShowWin(lines.back().iCells);
    }
    Slot_BaseSound::PlayEffectSound(Csfff_GameLogic::AllPlateLevel() == 2 ? "csfff_allplate_csx"
                                                                          : "game_midwin");
    if (PaysAtOnce()) AddWin(win);
    scheduleOnce(&Slot_BaseMainUILayer::doShowBigWinEffect, 2);
}

// A win of the whole grid takes the place of a big win, and ends like one.
void Csfff_MainUILayer::doShowBigWinEffect(float) {
    const int64_t win = Csfff_GameLogic::m_gameInfo.llWinMoney;
    if (const int level = Csfff_GameLogic::AllPlateLevel()) {
        auto* popUp = make<Csfff_EffectAllPlateLineWin>(this, level, win);
        SlotWinHistory::add(Player().m_iGameID, popUp->Kind(), win, 0);
        Close(m_pBigWin);
        m_pBigWin = popUp;
        return AddInMiddle(popUp);
    }
    if (IsFreeSpin() || MultipleOf(win) < Base().iBigWinMultiple[0]) return doCheckPopEffect(0);
    Slot_BaseMainUILayer::doShowBigWinEffect(0);
}

// The lines have had their turns already.
void Csfff_MainUILayer::doCheckNextDothing(float) {
    if (Rule().getPrizeLines().empty())
        m_pBottomUILayer->setSpinTips(Slot_BaseBottomUILayer::kIdleTip, nullptr);
    if (!CheckTurboBetOverTime()) NextCheckPop();
}

}  // namespace SLOTCOMMON_NS
