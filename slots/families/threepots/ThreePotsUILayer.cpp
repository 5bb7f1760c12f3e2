#include "slots/families/threepots/ThreePotsUILayer.h"

#include "slots/effects/Flights.h"
#include "slots/families/threepots/ThreePotsEffects.h"
#include "slots/families/threepots/ThreePotsFrame.h"
#include "slots/families/threepots/ThreePotsPick.h"
#include "slots/framework/reels/Slot_BaseRoller.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

namespace {

constexpr int kPickOrder = 99, kCardOrder = 100;

int FlightLook() {
    return IsUpright() ? Slot_BaseEffectFlyGoldNew::kUpright : Slot_BaseEffectFlyGoldNew::kWide;
}

}  // namespace

void ThreePotsEnter::onEnter() {
    PZGameLayer::onEnter();
    scheduleOnce(&ThreePotsEnter::scheduleEnter, 0);
}

void ThreePotsEnter::scheduleEnter(float) {
    if (m_pMainUILayer) m_pMainUILayer->CallBackUserLoginOK();
}

// --- the screen

ThreePotsUILayer::ThreePotsUILayer(const std::string& theme, bool soundsWithoutLines)
    : Slot_PotGameUILayer({.smallWinSound = theme + "_main_smallwin",
                           .midWinSound = theme + "_main_midwin",
                           .soundsWithoutLines = soundsWithoutLines,
                           .singleLineWaits = true,
                           .cheersFiveOfAKind = false},
                          theme + "_bonus_bgm"),
      m_strTheme(theme) {
    m_bChecksBetLock = false;
}

ThreePotsFrame& ThreePotsUILayer::PotFrame() const {
    return static_cast<ThreePotsFrame&>(*m_pFrameUILayer.get());
}

ThreePotsEffects& ThreePotsUILayer::PotEffects() const {
    return static_cast<ThreePotsEffects&>(*m_pEffectMain.get());
}

void ThreePotsUILayer::AddBackgrounds() {
    m_pRootNode = Node::create();
    AddInMiddle(m_pRootNode.get());
    m_pMainBg = AddSlotPicture(m_pRootNode.get(), m_strTheme + "_main_bg.jpg");
    m_pFreeBg = AddSlotPicture(m_pRootNode.get(), m_strTheme + "_free_bg.jpg");
    m_pFreeBg->setOpacity(0);
}

void ThreePotsUILayer::FadeFreeBackground(bool on) {
    m_pFreeBg->stopAllActions();
    m_pFreeBg->runAction(
        Sequence::create(DelayTime::create(on ? 0.4f : 0.3f), FadeTo::create(0.3f, on ? 255 : 0)));
}

void ThreePotsUILayer::ColourScatters() {
    for (const auto& reel : m_pRoller)
        for (int place = 0; place < reel->ResultCount(); ++place)
            if (reel->ResultIcon(place)->getIconId() == ThreePots::kScatter)
                PotEffects().addScatterEff(Random::between(0, ThreePots::kPots - 1), reel->CellOf(place));
}

void ThreePotsUILayer::ShowJackpots() {
    PotFrame().setMyBonusGrand(Pots().grandBase);
    PotFrame().setBonusValue(Local().m_iBetIndex);
}

bool ThreePotsUILayer::CheckNeedResetFreeGame() {
    return Pots().fuNiuLevel > 0 || Slot_PotGameUILayer::CheckNeedResetFreeGame();
}

void ThreePotsUILayer::DoReplayGameStart() {
    Close(m_pBonusLayer);
    Logic()->SetSpinKind(kPaidSpin);
    Slot_PotGameUILayer::DoReplayGameStart();
}

// --- the spin

void ThreePotsUILayer::CallBackRollReStop(int column) { PotEffects().LandScatters(column); }

void ThreePotsUILayer::FeedPot(int pot) {
    PotFrame().setPotSize(pot);
    PotFrame().CallBackScatterFlyEnd(pot);
}

void ThreePotsUILayer::CallBackAniBurstGold(int pot) { PotEffects().CallBackAniBurstGold(pot); }

void ThreePotsUILayer::CallBackAddJBPFlyAniEnd() {
    Slot_BaseSound::PlayEffectSound(m_strTheme + "_add_landing");
}

void ThreePotsUILayer::GiveResult() {
    Slot_PotGameUILayer::GiveResult();
    ShowGrownPool();
}

// The scatters stay.
void ThreePotsUILayer::RemoveLandingEffects() { ShowGrownPool(); }

// It grows with paid spins.
void ThreePotsUILayer::ShowGrownPool() {
    if (!IsFreeSpin()) PotFrame().setBonusValue(Local().m_iBetIndex);
}

void ThreePotsUILayer::ShowWinningCells(const SlotCells& cells) { PotEffects().ShowWin(cells); }

int ThreePotsUILayer::LastScatterColumn() {
    int column = ThreePots::kColumns;
    while (column > 0 && Rule().getSlotPrizeResult().iScatterCols[column - 1] != 1) --column;
    return column;
}

// --- free games

void ThreePotsUILayer::CallBackEnterFreeGame() {
    Base().iFreeLeft > 0 ? Slot_PotGameUILayer::CallBackEnterFreeGame() : doCheckPopEffect(0);
}

void ThreePotsUILayer::LeaveFreeGames() {
    Close(m_pFreeGameWin);
    Logic()->SetSpinKind(kPaidSpin);
    ShowFreeGame(false);
    Pots().EndFreeGames();
    scheduleOnce(&ThreePotsUILayer::ShowFlyCoin, 1);
}

void ThreePotsUILayer::ShowFlyCoin(float) { FlyFreeGameMoneyInItsLook(FlightLook()); }

// --- the game of picking, and jackpots

void ThreePotsUILayer::CallBackEnterBonusGame() {
    if (!HasWonBonusGame()) return doCheckPopEffect(0);
    Close(m_pBonusLayer);
    m_pBonusLayer = CreatePick();
    AddInMiddle(m_pBonusLayer.get(), kPickOrder);
}

void ThreePotsUILayer::CallBackBonusWin(int bonusType) {
    PotFrame().showFreeGameView(false);
    ShowJackpot(bonusType, Pots().getBonusMoneyByType(ThreePots::JackpotOf(bonusType)));
    ClaimJackpot();
    UpdateLastSpinTime();
}

void ThreePotsUILayer::ShowJackpot(int bonusType, int64_t coins) {
    m_iWonType = bonusType;
    m_llWonCoins = coins;
    Close(m_pBonusWin);
    m_pBonusWin = CreateJackpotCard(bonusType, coins);
    AddInMiddle(m_pBonusWin.get(), kCardOrder);
}

void ThreePotsUILayer::CallBackGetAllBonusMoney() {
    CallBackScreenShot(m_llWonCoins, 0, HistoryKindOf(m_iWonType), true, 0);
}

void ThreePotsUILayer::CallBackExitScreenShot() {
    if (Logic()->IsInReplayGame() && Logic()->IsReplayOver() && !EndsFreeGames()) return ShowReplayEnd();
    Close(m_pBonusWin);
    if (m_pBonusLayer) static_cast<ThreePotsPick*>(m_pBonusLayer.get())->CallBackBonusEnd();
    FlyGold(kBonusCoins, FlightLook());
    if (m_pFlyGold) m_pFlyGold->setLocalZOrder(kCardOrder);
}

void ThreePotsUILayer::CallBackFirstFlyEnd(int flight) {
    if (flight != kBonusCoins) return Slot_PotGameUILayer::CallBackFirstFlyEnd(flight);
    const int type = std::exchange(m_iWonType, 0);
    const int64_t coins = std::exchange(m_llWonCoins, 0);
    Pots().EndJackpot();
    SlotWinHistory::add(Player().m_iGameID, HistoryKindOf(type), coins, 0);
    AddWin(coins);
    if (ThreePots::OpensPick(type) && ThreePots::JackpotOf(type) < kGrandJackpot) return;
    Pots().EmptyPool();
    ShowJackpots();
}

void ThreePotsUILayer::CallBackExitBonusGame() {
    PotFrame().resetPenSize();
    Close(m_pBonusLayer);
    PlayMusic();
}

}  // namespace SLOTCOMMON_NS
