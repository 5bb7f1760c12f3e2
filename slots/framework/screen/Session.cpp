#include "app/GameSceneBase.h"
#include "common/LobbyTexts.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/framework/bars/Slot_BaseTopUILayer.h"
#include "slots/framework/logic/Slot_BaseGameLogic.h"
#include "slots/framework/screen/Slot_BaseMainUILayer.h"
#include "slots/framework/shared/Slot_BaseSound.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr const char* kReplayPanel = "pReplayLayer";
constexpr int kNoReplayText = 190, kBadRecordText = 731;

}  // namespace

// --- replays

void Slot_BaseMainUILayer::DoReplayLogin() {
    DoReplayLoginBegin();
    DoReplayGameStart();
}

void Slot_BaseMainUILayer::DoReplayLoginBegin() {
    Slot_BaseGameLogic* logic = Slot_BaseGameLogic::shareGameLogic();
    logic->CloseAllSocketConnect(false);
    if (m_pTopUILayer) m_pTopUILayer->setVisible(false);
    const int64_t total = VK_LogicLayer::shareLogicLayer()->m_llReplayTotalBet;
    if (m_pBottomUILayer) {
        m_pBottomUILayer->setBetIndex(logic->getBetIndexByTotalBetMoney(total));
        m_pBottomUILayer->setTotalBet(total);
    }
    CallBackUpdateFrame();
    if (Node* old = getChildByName(kReplayPanel)) old->removeFromParent();
    if (auto* panel = OpenSlotWindow<ISlotReplayPanel>(SlotWindow::kReplayPanel, {.host = this})) {
        panel->setName(kReplayPanel);
        panel->setPosition(Middle());
        addChild(panel, 1000);
    }
}

void Slot_BaseMainUILayer::DoReplayGameStart() {
    for (WeakRef<Node>* popUp : {&m_pFreeGameWin, &m_pBonusWin}) {
        if (*popUp) (*popUp)->removeFromParent();
        *popUp = nullptr;
    }
    ShowFreeGame(false);
    m_iMainUiType = kSpinAsked;
    if (m_pBottomUILayer) {
        m_pBottomUILayer->setSpinStopStatus(Slot_BaseBottomUILayer::kLocked);
        m_pBottomUILayer->setTotalWin(0, 1);
    }
    resetRoll();
    startRoll();
    AddNextFrameToDo(&Slot_BaseMainUILayer::NextFrameReplayGameStart);
}

void Slot_BaseMainUILayer::NextFrameReplayGameStart(Ref*) { AskForResult(false, 0, 0); }

void Slot_BaseMainUILayer::ShowReplayEnd() {
    if (auto* panel = dynamic_cast<ISlotReplayPanel*>(getChildByName(kReplayPanel)))
        panel->SetEndNodeVisible();
}

void Slot_BaseMainUILayer::CallBackShowReplayFileError(int code) {
    ShowMessage(VK_QvGameText::g_szGameText[code == 1 ? kBadRecordText : kNoReplayText],
                &Slot_BaseMainUILayer::OnBtnSureExitGame);
}

// --- the background

void Slot_BaseMainUILayer::ObEnterBackGround(Ref*) {
    if (!IsDigDigOpen()) DidChangeBackMode(true);
}
void Slot_BaseMainUILayer::ObEnterForeGround(Ref*) {
    if (!IsDigDigOpen()) DidChangeBackMode(false);
}

void Slot_BaseMainUILayer::DidChangeBackMode(bool toBackground) {
    Slot_BaseSound::StopBackGroundMusic();
    if (!toBackground) PlayMusic();
}

// A game above the slots, which pauses them by itself.
bool Slot_BaseMainUILayer::IsDigDigOpen() {
    const GameSceneBase* scene = GameSceneBase::m_pGameScene;
    return scene && scene->getChildByName("pDigDigMainLayer");
}

void Slot_BaseMainUILayer::CallBackShare(int, const std::string&) {}
void Slot_BaseMainUILayer::SendShareLogReq(int, int, const std::string&) {}
void Slot_BaseMainUILayer::CallBackScreenShot(int64_t, float, int, bool, int) {}
void Slot_BaseMainUILayer::CallBackSoundSetting() {}
void Slot_BaseMainUILayer::SlotBaseMainStopAllSound() {}
void Slot_BaseMainUILayer::StartNetTest(float) {}
void Slot_BaseMainUILayer::StopNetTest() {}
void Slot_BaseMainUILayer::CallBackNetTest(int) {}
void Slot_BaseMainUILayer::CallBackNetDelayTime() {}
void Slot_BaseMainUILayer::AutoConnetGameServer(Ref*) {}
void Slot_BaseMainUILayer::CallBackGameError(int) {}
void Slot_BaseMainUILayer::CallBackExitGame() {}
void Slot_BaseMainUILayer::CallBackDefaultExitGame() {}
void Slot_BaseMainUILayer::OnBtnSureExitGame(Ref*) {}
void Slot_BaseMainUILayer::CallBackSlotQuitAndGotoAct(int) {}
void Slot_BaseMainUILayer::OnBtnCancelActExitGame(Ref*) {}

}  // namespace SLOTCOMMON_NS
