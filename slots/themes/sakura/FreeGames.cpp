// How Sakura's free games begin, grow and end.
#include "framework/RunLater.h"
#include "slots/effects/Flights.h"
#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/sakura/Sakura_DebugButton.h"
#include "slots/themes/sakura/Sakura_EffectMain.h"
#include "slots/themes/sakura/Sakura_MainUILayer.h"
#include "slots/themes/sakura/Sakura_PopUps.h"
#include "slots/themes/sakura/Sakura_Transition.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

static constexpr float kAroundPopUps = 1.5f;  // seconds

float Sakura_MainUILayer::ShowFreeGameTrigger(bool isAdded) {
    if (isAdded) return kAroundPopUps;
    Slot_BaseSound::PlayEffectSound("sakura_free_trigger");
    for (const int cell : ScatterCells()) Effects().ShowSymbolItemAni(cell, Sakura_EffectMain::kWin);
    return kAroundPopUps;
}

Node* Sakura_MainUILayer::CreateFreeGameEnter(int spins) {
    return make<Sakura_EffectFreeGameEnter>(this, spins);
}

// --- their looks

void Sakura_MainUILayer::ShowFreeGameLook(bool on) {
    constexpr int kHidden = 0, kShown = 2;
    Slot_TallMainUILayer::ShowFreeGameLook(on);
    if (m_pCommonActivity) m_pCommonActivity->hideOrShowBg(on ? kHidden : kShown);
    m_pBG->setScale(on ? 1.25f : 1);
    m_pBG2->setVisible(!on);
    m_pBgAni->setVisible(!on);
    on ? CloseDoors() : m_pBottomUILayer->setSpinTips(Slot_BaseBottomUILayer::kNoTip, nullptr);
}

void Sakura_MainUILayer::initMainUiBjByGmaeType(bool isFreeGame) {
    ChangeSlotPicture(m_pBG.get(), isFreeGame ? "slot_yjwy_freegame_bj.jpg" : "slot_yjwy_basegame_bj.jpg");
}

void Sakura_MainUILayer::ResumeFreeGames() {
    ShowFreeGame(true);
    RestoreDoors();
}

void Sakura_MainUILayer::DoReplayGameStart() {
    initMainUiBjByGmaeType(false);
    Slot_TallMainUILayer::DoReplayGameStart();
}

// --- they grow

Node* Sakura_MainUILayer::CreateAddFreeGame(int spins) { return make<Sakura_EffectAddFreeGame>(this, spins); }

void Sakura_MainUILayer::addBottomFreeGame() {
    m_pBottomUILayer->setFreeSpinNum(Base().iFreeLeft, Base().iFreeTotal, true);
    FlashSkeleton(this, "slot_feedback_Eff_Universal", "feedback", {Middle().x - 30, 60});
}

float Sakura_MainUILayer::ExtendFreeGames() {
    return Slot_TallMainUILayer::ExtendFreeGames() + kAroundPopUps;
}

// --- they end

Node* Sakura_MainUILayer::CreateFreeGameWin(int spins, int64_t) {
    return make<Sakura_EffectFreeGameWin>(this, spins, ShownTotalWin(), 4.5f);
}

// Without a win there are only the doors.
void Sakura_MainUILayer::doShowFreeGameResult(float) {
    if (ShownTotalWin() > 0) return Slot_TallMainUILayer::doShowFreeGameResult(0);
    Close(m_pFreeGameWin);
    m_pFreeGameWin = Node::create();
    AddInMiddle(m_pFreeGameWin.get());
    Sakura_Transition::Add(m_pFreeGameWin.get())->BackToMainGame([this] { ShowFreeGame(false); });
    RunLater(m_pFreeGameWin.get(), Sakura_Transition::kBackSeconds,
             [this] { FlyFreeGameMoney(Slot_BaseEffectFlyGoldNew::kUpright); });
}

void Sakura_MainUILayer::CallBackGetFreeGameMoney() {
    if (!Logic()->IsInReplayGame()) initMainUiBjByGmaeType(false);
    FlyFreeGameMoney(Slot_BaseEffectFlyGoldNew::kUpright);
}

void Sakura_MainUILayer::CallBackTestButton(int test) {
    if (test != 0) return;
    Close(m_pFreeGameWin);
    m_pFreeGameWin = make<Sakura_EffectFreeGameWin>(this, int{Base().iFreeTotal}, 9'999'999, 4.5f);
    AddInMiddle(m_pFreeGameWin.get());
}

}  // namespace SLOTCOMMON_NS
