// What dig-dig asks of the server, and who hears the replies.
#include "common/messages/GameMsgBox.h"
#include "common/messages/RunBlocking.h"
#include "lobby/events/digdig/ColorLoding.h"
#include "lobby/events/digdig/DigDigBoard.h"
#include "lobby/events/digdig/JpZhuanPanLayer.h"
#include "lobby/events/digdig/VK_DigDigLevelLayer.h"
#include "lobby/events/digdig/VK_DigDigMainLayer.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/WebMsgType.h"

using namespace digdig;

namespace {

// Kept for each cell in m_mapTouchState, so that TakeDig accepts one reply per dig.
enum TouchState { kDigSent = 1, kDigAnswered };

}  // namespace

// --- asking

void VK_DigDigMainLayer::Await(int type, const WebMsgResult& sent) {
    // A request that couldn't be sent is handled as a failed reply, but a frame later. Callers
    // such as CallBackGetJp put up the loading layer after Await; a failure handled at once would
    // remove the layer before it existed, and it would then stay up with no reply to come.
    if (!sent.Ok())
        AddNextFrmaeToDoNew([=, this](Ref*) { CallBackHandleWebMsg(type, sent.code, sent.text); });
}

void VK_DigDigMainLayer::AskForState() {
    Await(kWebGetDigDigUserNodeInfo, Logic().SendGetDigDigUserNodeInfoReq(this));
}

void VK_DigDigMainLayer::CallBackGetLevelInfo(int tier, int cell, BoardMode mode) {
    // TakeBoard chooses what to do with the reply by this mode, so it is set before the request
    // goes out.
    m_iLevelReqMode = mode;
    Await(kWebGetDigDigLevelInfo, Logic().SendGetDigDigLevelInfoReq(tier, cell, this));
    CreateLodingLayer();
}

void VK_DigDigMainLayer::CallBackTouchPos(int tier, int cell, int level) {
    Model().m_mapTouchState[cell] = kDigSent;
    Await(kWebGetDigDigCheckTouch, Logic().SendGetDigDigCheckTouchReq(tier, cell, level, this));
}

void VK_DigDigMainLayer::CallBackGetJp(int tier, int prize) {
    Await(kWebGetDigDigJp, Logic().SendGetDigDigJpReq(tier, prize, this));
    CreateLodingLayer();
}

void VK_DigDigMainLayer::CallBackSendZpPrize(int tier) {
    constexpr int kWheelPrize = 6;
    // The wheel is already spinning while this is under way, so no loading layer is put over it.
    Await(kWebGetDigDigJp, Logic().SendGetDigDigJpReq(tier, kWheelPrize, this));
}

void VK_DigDigMainLayer::CreateLodingLayer() {
    constexpr float kPatience = 11;
    // A second call keeps the layer that is up and doesn't restart its 11 seconds.
    if (m_pLoding) return;
    m_pLoding = make<ColorLoding>();
    addChild(m_pLoding.get(), 3, "ColorLoding");
    SetTimer(kWatchdogTimer, kPatience);
}

void VK_DigDigMainLayer::RemoveLodingLayer() {
    removeChild(std::exchange(m_pLoding, nullptr).get());
    KillTimer(kWatchdogTimer);
}

// --- replies

void VK_DigDigMainLayer::CallBackHandleWebMsg(int type, int result, const std::string& text) {
    if (type == kWebGetDigDigCof) {
        m_bAwaitsConf = false;
        return RefreshConf();
    }
    // The state is handled whatever the result, as is the reply above; the kinds below go to
    // TakeFailure when they fail.
    if (type == kWebGetDigDigUserNodeInfo) return TakeState(result == 0);
    if (result != 0) return TakeFailure(type, result, WithText({result, text}).text);
    if (type == kWebGetDigDigLevelInfo) TakeBoard();
    if (type == kWebGetDigDigCheckTouch) TakeDig();
    if (type == kWebGetDigDigJp) TakePrize();
}

void VK_DigDigMainLayer::TakeState(bool hasCome) {
    CheckUserPassType();
    if (m_pBoard) m_pBoard->ShowDigNum();
    if (std::exchange(m_bAwaitsState, false)) OpenFirstTier();
    // The second half of the reload that TakeFailure begins: the tier is opened anew if the state
    // has come, and closed if not.
    if (!std::exchange(m_bReloading, false)) return;
    RemoveLodingLayer();
    hasCome ? OpenTier(m_iCurType) : ClooseLevelLayer();
}

void VK_DigDigMainLayer::TakeBoard() {
    RemoveLodingLayer();
    const int level = Model().m_iLevel;
    if (m_iLevelReqMode == kOpenTier) {
        ShowBoard(level);
        return Report(kOpensBoard, m_iCurType - 1, level);
    }
    if (!m_pBoard) return;
    // A first dig travels with the level request, so this reply answers it and has to count
    // towards its batch.
    ++Model().m_iTouchReplyNum;
    m_pBoard->setLevelInfo(level, m_iLevelReqMode);
    if (m_iLevelReqMode != kFirstDig) return;
    Report(kOpensBoard, m_iCurType - 1, level);
    m_pBoard->ContinueTouch();
}

void VK_DigDigMainLayer::TakeDig() {
    VKJcwbModel& model = Model();
    int& state = model.m_mapTouchState[model.m_iLastTouchPos];
    // A repeated reply for a cell ends here; counted, it would complete the batch too early.
    if (state != kDigSent)
        return log("dig-dig: a reply for cell %d, which wasn't dug", model.m_iLastTouchPos);
    state = kDigAnswered;
    if (m_bReloading) return;
    m_bHasFailed = false;
    if (++model.m_iTouchReplyNum < kDigsInBatch) return;
    RemoveLodingLayer();
    if (m_pBoard) m_pBoard->ContinueTouch();
    model.m_iTouchReplyNum = model.m_iTouchSendNum = 0;
}

void VK_DigDigMainLayer::TakePrize() {
    RemoveLodingLayer();
    m_bHasFailed = false;
    // Prizes of the levels and of the wheel come with the same message type, so an open wheel
    // decides who gets the reply.
    if (m_pZpLayer) return m_pZpLayer->CallBackSetRes(Model().m_iJpType, Model().m_llJpMoney);
    if (m_pBoard) m_pBoard->CreateBjAni();
}

// The board may show what the server doesn't have, and is loaded again. If that doesn't help, it's closed.
void VK_DigDigMainLayer::TakeFailure(int type, int result, const std::string& text) {
    if (m_bReloading && type == kWebGetDigDigCheckTouch) return;  // of the same batch
    RemoveLodingLayer();
    if (m_pZpLayer) m_pZpLayer->StopRound();
    if (result == kActivityIsOver) return CloseAfter(text);
    GameMsgBox::ShowUntilAnswered(text, kMsgTell, this, [this](Ref*) { RemoveZpLayer(); });
    if (!m_pBoard) return;
    // OnBtnCheck marked the board as started when it sent this dig. With the mark taken back, the
    // next dig on level 1 asks for the board again.
    if (type == kWebGetDigDigLevelInfo && m_iLevelReqMode == kFirstDig)
        Model().m_iBoardStarted[m_iCurType - 1] = 0;
    // TakeDig and TakePrize clear this flag, so a second failure with neither in between closes
    // the board instead of loading it once more.
    if (std::exchange(m_bHasFailed, true)) return ClooseLevelLayer();
    m_bReloading = true;
    AskForState();
    CreateLodingLayer();
}
