#include "slots/online/chat/SlotOnline_ChatUILayer.h"

#include "lobby/logic/Shorthands.h"
#include "slots/framework/shared/ButtonSound.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseGlobal.h"
#include "slots/online/chat/ChatRules.h"
#include "slots/online/chat/SlotOnline_ChatSliderItem.h"
#include "slots/online/chat/SlotOnline_FaceUI.h"
#include "slots/online/table/SlotOnline_GameLogic.h"

namespace SLOTONLINE_NS {

static constexpr int kMostChatCharacters = 256;

void SlotOnline_ChatUILayer::onEnter() {
    PZGameLayer::onEnter();
    m_pBackground = AddSlotPicture(this, "Slot_4P_chat_bg.png", {330, 0});
    AddList();
    AddInputRow();
    setTouchMode(TouchMode::OneByOne);
    setTouchEnabled(true);
    SetNeedVisible(false);
}

bool SlotOnline_ChatUILayer::onTouchBegan(Touch* touch, Event*) {
    if (!isVisible()) return false;
    const bool isInside =
        m_pBackground->getBoundingBox().containsPoint(convertToNodeSpace(touch->getLocation()));
    if (isInside || !m_pRoomLayer) return true;
    if (m_pEditBox) m_pEditBox->closeKeyboard();
    m_pRoomLayer->CallBackCloseChat();
    return true;
}

// --- reading

void SlotOnline_ChatUILayer::AddList() {
    m_pList = AddVerticalList(m_pBackground.get(), {580, 624}, {30, 86});
    m_pList->setName("ChatList");
    m_pList->setInertiaSpeedScale(0.5f);
    m_pList->setInertiaTimeScale(0.2f);
    m_pList->addEventListener(
        [this](Ref*, ui::ScrollView::EventType type) { CallBackScrollViewEvent(type); });
}

void SlotOnline_ChatUILayer::CallBackScrollViewEvent(ui::ScrollView::EventType type) {
    if (type == ui::ScrollView::EventType::Scrolling) m_bFollow = false;
    if (type == ui::ScrollView::EventType::BounceBottom) m_bFollow = true;
}

// A list that grows keeps what is seen in its place.
void SlotOnline_ChatUILayer::OnReceiveNewMessage(const SlotOnline_ChatMsgInfo& line, float delay) {
    constexpr size_t kMostItems = 100;
    if (!m_pList || line.m_strContent.empty()) return;
    if (line.m_bNewSend) m_bFollow = true;
    auto* item = SlotOnline_ChatSliderItem::create({580, 70}, line);
    item->setDealyTime(delay);
    m_pList->pushBackCustomItem(item);
    if (!m_bFollow) return;
    while (m_pList->getItems().size() > kMostItems) m_pList->removeItem(0);
    m_pList->jumpToBottom();
}

void SlotOnline_ChatUILayer::NextFrameAddChatMsgDate(Ref*) {
    for (const SlotOnline_ChatMsgInfo& line : SlotOnline_GameLogic::m_vcChatMsgDate)
        OnReceiveNewMessage(line);
}

// --- writing

void SlotOnline_ChatUILayer::AddInputRow() {
    constexpr Size kField{350, 54};
    constexpr int kHintText = 182;
    Node* panel = m_pBackground.get();
    Node* back = AddSlotStretched(panel, "Slot_4P_chat_input_bg.png", kField, {210, 38});
    auto* field = ui::EditBox::create(kField, "VZ_chat_input_al.png", ui::TextureResType::Plist);
    field->setName("ChatInput");
    field->setFont("Arial", 22);
    field->setFontColor({127, 70, 57, 255});
    field->setPlaceholderFontColor({187, 142, 106, 255});
    field->setPlaceHolder(LobbyText(kHintText));
    field->setMaxLength(kMostChatCharacters);
    field->setInputMode(ui::EditBox::InputMode::SingleLine);
    field->setInputFlag(ui::EditBox::InputFlag::InitialCapsSentence);
    field->setReturnType(ui::EditBox::ReturnType::Done);
    m_pEditBox = PutAt(back, field, MiddleOf(*back));
    PutAt(panel, CreateButton("Slot_4P_chat_btn_bq.png", "BtnShowFace", [this] { OnBtnFace(); }), {420, 38});
    PutAt(panel, CreateButton("Slot_4P_chat_btn_send.png", "BtnSend", [this] { OnBtnSend(); }), {530, 38})
        ->setKeepsKeyboard(true);
}

void SlotOnline_ChatUILayer::OnBtnFace() {
    PlayButtonSound();
    SlotOnline_FaceUI::Open(m_pBackground.get(), {380, 162},
                            [this](int index) { CallbackPitchOnFaceID(index); });
}

void SlotOnline_ChatUILayer::CallbackPitchOnFaceID(int index) {
    m_pEditBox->setText(m_pEditBox->getText() + Lobby_FaceUI::TextOf(index));
}

// What the rules refuse stays in the field.
void SlotOnline_ChatUILayer::OnBtnSend() {
    constexpr size_t kMostBytes = 1023;
    constexpr Vec2 kToast{340, -250};
    PlayButtonSound();
    const std::string typed = m_pEditBox->getText();
    if (!typed.empty() && !MayChat(this, kToast)) return;
    m_pEditBox->setText({});
    const std::string text =
        Slot_BaseGlobal::GetLimitChar(CutAtCharacter(typed, kMostBytes), kMostChatCharacters);
    if (text.empty()) return RefuseChat(this, LobbyText(kTextNothingWritten), kToast);
    SlotOnline_GameLogic::shareGameLogic()->SendChatContentMassReq(text);
}

}  // namespace SLOTONLINE_NS
