#include "slots/framework/slotlobby/Slot_SmallChatLayer.h"

#include "app/hooks/ChatHooks.h"
#include "common/ComMethod.h"
#include "common/LobbyTexts.h"
#include "common/labels/MyTTFLabel.h"
#include "common/pieces/Pieces.h"
#include "lobby/chat/Lobby_ChatManage.h"
#include "lobby/chat/ui/ChatFollower.h"
#include "lobby/chat/ui/ChatLines.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "lobby/logic/records/GameNumbers.h"
#include "slots/framework/slotlobby/Slot_MoreGameLayer.h"

namespace SLOTCOMMON_NS {

enum Timer { kNews = 101, kConnection = 103, kQuiz = 104 };

void Slot_SmallChatLayer::onEnter() {
    PZGameLayer::onEnter();
    m_pStrip = CreateButton("Slot_lobby_UI_talk_bg.png", "BtnSlotChat", [this] { OnBtnShowChatLayer(); },
                            {.zoom = 0});
    addChild(m_pStrip.get());
    m_pDot = PutAt(m_pStrip.get(), CreatePicture(kRedDot), {43, 42}, 100, "Dian");
    AddLines();

    for (const int timer : {kNews, kConnection}) OnTimer(timer);
    SetTimer(kNews, 2);
    SetTimer(kConnection, 20);
    if (LobbyChat().QuizStart() <= 0) return;
    SetTimer(kQuiz, 1);
    CheckQuestionActSmallShow();
}

void Slot_SmallChatLayer::AddLines() {
    ChatLines* lines = ChatLines::create({.fontSize = 20,
                                          .invitationSize = 19,
                                          .nameWidth = 80,
                                          .width = 300,
                                          .lineGap = 26,
                                          .name = {94, 255, 162},
                                          .privateName = Color3B::WHITE});
    PutAt(m_pStrip.get(), lines, {100, MiddleOf(*m_pStrip.get()).y + 16});
    m_pLines = lines;
    addChild(make<ChatFollower>([this](const ChatLine& line) {
        m_pLines->Add(line);
        if (line.isPrivate) RefreshDot();
    }));
}

void Slot_SmallChatLayer::OnTimer(int id) {
    switch (id) {
        case kNews: return RefreshDot();
        case kConnection: return ChatHooks::renew();
        case kQuiz: return CheckQuestionActSmallShow();
    }
}

// Messages of friends are no news: there is no view in which the player could read them.
void Slot_SmallChatLayer::RefreshDot() { m_pDot->setVisible(LobbyChat().HasUnreadPrivateMsg()); }

void Slot_SmallChatLayer::CheckQuestionActSmallShow() {
    if (m_pQuiz || LobbyChat().QuizStart() >= VK_LogicLayer::GetServerTime()) return;
    KillTimer(kQuiz);
    Node* quiz = ComMethod::CreateMyCSNode("csd/LobbyChatQuestionActSlotsSmall.csb");
    quiz->setPosition(MiddleOf(*m_pStrip.get()));
    if (Node* sign = FindPart(quiz, "Node_Slots")) {
        sign->setVisible(true);
        PutInto(sign, "Node_Text",
                ComMethod::CreateThaiMyTTFOutLineLabelByConf(VK_QvGameTTFText::g_szGameTTFText[kLabelQuiz],
                                                             20, 2));
    }
    m_pStrip->addChild(quiz, 2);
    m_pQuiz = quiz;
}

void Slot_SmallChatLayer::OnBtnShowChatLayer() {
    constexpr int kOthers = 3;  // a view, as the chat knows it
    ChatHooks::tellPlace(kSlotLobbyPlace);
    const int view = LobbyChat().HasUnreadPrivateMsg() ? kOthers : 0;
    if (Slot_MoreGameLayer* lobby = Slot_MoreGameLayer::sharedMoreGameLayer()) lobby->OpenChat(view);
}

}  // namespace SLOTCOMMON_NS
