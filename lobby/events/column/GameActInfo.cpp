/*
 * Puts a task's button into a game, along with a bubble of text that goes away by itself.
 * SetGameActInfo has to come before onEnter, which reads the task and the delay to make the button
 * and the first bubble. Later messages arrive through SetActTips, which replaces the texts in
 * m_task and may show the bubble again. A tap opens what the task names and falls back to the
 * bubble if there is nothing to open.
 */
#include "lobby/events/column/GameActInfo.h"

#include "common/messages/TipOnce.h"
#include "common/pieces/Pieces.h"
#include "framework/Files.h"
#include "framework/RunLater.h"
#include "lobby/events/EventParts.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/main/VK_QvLobbyLayer.h"

using namespace events;

namespace {

#pragma pack(push, 1)
struct ActGameBaseTaskTipsMsg {
    GameMsgHead head;
    int32_t iShow;
    FixedText<64> szText[2];
};
#pragma pack(pop)
// The bytes are read as they were sent, so the layout must not shift: 4 for iShow and 2 * 64 for
// the texts leave 12 for the head.
static_assert(sizeof(ActGameBaseTaskTipsMsg) == 144);

// Indexes of szText in the task. A tips message brings only the first two, so the page title stays
// as the task set it.
enum TaskText { kTipText, kSecondText, kPageTitle };
constexpr const char* kActTips = "GameActTips";

}  // namespace

void GameActInfo::SetGameActInfo(const ActGameBaseTaskInfoMsg& task, float delay,
                                 ns_agame_qv_game::IGameCallBack* host) {
    m_task = task;
    m_fShowDelay = delay;
    m_pCallBack = host;
}

void GameActInfo::onEnter() {
    PZGameLayer::onEnter();
    if (VK_LogicLayer::m_LobbyInfo.iNoCheckFlag == 1) return setVisible(false);
    AddButton();
    if (m_task.iKind != 1) return;
    if (m_fShowDelay < 0.1f) return ShowTips();
    RunLater(this, m_fShowDelay, [this] { ShowTips(); });
}

void GameActInfo::AddButton() {
    constexpr float kMostWidth = 100;
    const std::string picture = m_task.szPicture.Text();
    // The picture has to be a file of its own, not a frame of a sheet. Without one m_pBtnAct stays
    // null, which SetActBtnPos allows for.
    if (!IsPlainFileName(picture) || FindPicture(picture).type != ui::TextureResType::Local) return;
    m_pBtnAct = PutAt(this, CreateButton(picture, "pBtnActInfo", [this] { OnBtnActInfo(); }));
    const float width = m_pBtnAct->getContentSize().width;
    // A picture 160 wide is scaled to 0.625; narrower ones than 100 aren't enlarged.
    if (width > kMostWidth) m_pBtnAct->setScale(kMostWidth / width);
}

void GameActInfo::SetActBtnPos(const Vec2& place) {
    if (m_pBtnAct) m_pBtnAct->setPosition(place);
}

void GameActInfo::OnBtnActInfo() {
    enum { kPageInGame = 1, kPageInBrowser = 2, kGuide = 4 };
    constexpr size_t kShortestAddress = 6;
    PlayClick();
    const std::string link = m_task.szLink.Text();
    // A link of under 6 characters counts as no address, and the tap then shows the bubble. A
    // guide only needs a link that isn't empty.
    const bool isAddress = link.size() >= kShortestAddress;
    if (m_task.iValue == kGuide && !link.empty()) {
        m_pCallBack.Call(&IGameBaseCallBack::CallBackShowActiGuideLayer, link);
    } else if (m_task.iValue == kPageInBrowser && isAddress) {
        VK_QvLobbyLayer::ShowWebPage(link);
    } else if (m_task.iValue == kPageInGame && isAddress) {
        VK_QvLobbyLayer::ShowWebView(link, nullptr, m_task.szText[kPageTitle].Text(), Logic().m_iEnterGameID,
                                     0, 1, getParent());
    } else {
        ShowTips();
    }
}

// --- the bubble

void GameActInfo::SetActTips(Bytes message) {
    const auto tips = ReadRecord<ActGameBaseTaskTipsMsg>(message, sizeof(GameMsgHead) + sizeof(int32_t));
    if (!tips) return;
    // Kept for onEnter too, which shows the bubble only for exactly 1, whereas here any value
    // above 0 does.
    m_task.iKind = tips->iShow;
    for (const TaskText text : {kTipText, kSecondText}) m_task.szText[text] = tips->szText[text];
    if (tips->iShow > 0) ShowTips();
}

void GameActInfo::SetActTipsPos(const Vec2& place, int side, int alignment, int maxWidth) {
    m_ptTips = place;
    m_iTipsSide = side;
    m_iTipsAlignment = alignment;
    m_iTipsWidth = maxWidth;
    // A bubble already on screen moves at once; side, alignment and width apply from the next one
    // on.
    if (Node* bubble = child(kActTips)) bubble->setPosition(place);
}

void GameActInfo::ShowTips() {
    // One bubble at a time: a further call neither prolongs it nor changes its text.
    if (child(kActTips)) return;
    // A place of (0, 0) counts as not set and becomes (-32, 0).
    ShowTimedTip(this, {.name = kActTips,
                        .text = m_task.szText[kTipText].Text(),
                        .look = {22, kTipYellow, m_iTipsSide, m_iTipsAlignment, 40, 6, m_iTipsWidth},
                        .place = m_ptTips == Vec2() ? Vec2(-32, 0) : m_ptTips,
                        .seconds = 7});
}
