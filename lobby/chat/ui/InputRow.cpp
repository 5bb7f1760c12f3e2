// The row in which the player writes, and the way of his text to the chat.
#include "app/BaseGlobal.h"
#include "common/BaseCommUI.h"
#include "common/BaseText.h"
#include "common/TypedText.h"
#include "common/pieces/Pieces.h"
#include "lobby/chat/ChatTexts.h"
#include "lobby/chat/ui/LobbyRequests.h"
#include "lobby/chat/ui/Lobby_ChatLayer.h"
#include "lobby/chat/ui/Lobby_FaceUI.h"
#include "lobby/chat/ui/Lobby_PrivateChatUI.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/main/hooks/ShopHooks.h"

namespace {

constexpr int kMostCharacters = 256;

std::optional<std::string> ExplainLock(int state, int value) {
    enum { kOpen, kNeedsLevel, kNeedsVip, kNeedsCoins };
    constexpr int kLevelText = 187, kVipText = 188, kCoinsText = 189, kConnectingText = 193;
    switch (state) {
        case kOpen: return std::nullopt;
        case kNeedsLevel: return FormatText(LobbyText(kLevelText), value);
        case kNeedsVip:
            return FormatText(LobbyText(kVipText),
                              LobbyText(kTextFirstVipName + (value == 2 || value == 3 ? value - 1 : 0)));
        case kNeedsCoins: return FormatText(LobbyText(kCoinsText), BaseGlobal::GetMonyString(value));
        default: return LobbyText(kConnectingText);
    }
}

bool IsTooSoon(int view) {
    const Lobby_ChatManage& chat = LobbyChat();
    const int last = view == Lobby_ChatLayer::kVipView     ? chat.m_iLastVipSendTime
                     : view == Lobby_ChatLayer::kUnionView ? chat.m_iLastUnionSendTime
                                                           : chat.m_iLastMassSendTime;
    return view != Lobby_ChatLayer::kPrivateView && BootSeconds() - last < chat.m_iSendInterval;
}

// What the empty field says.
std::string HintFor(int view) {
    constexpr int kTapToWriteText = 375, kForVipsText = 104;
    const int neededVip = view == Lobby_ChatLayer::kVipView ? LobbyChat().m_iVipChatNeedVip : 0;
    if (neededVip < 1) return LobbyText(kTapToWriteText);
    return FormatText(g_szBaseText[kForVipsText], ShopHooks::vipName(neededVip - 1));
}

ui::EditBox* CreateChatField() {
    auto* field = ui::EditBox::create({760, 80}, "VK_chat_input_bg.png", ui::TextureResType::Plist);
    field->setName("ChatInput");
    field->setReturnType(ui::EditBox::ReturnType::Done);
    field->setInputMode(ui::EditBox::InputMode::SingleLine);
    field->setInputFlag(ui::EditBox::InputFlag::InitialCapsSentence);
    field->setFont("Arial", 30);
    field->setFontColor({255, 214, 89, 255});
    field->setPlaceholderFontColor({218, 77, 100, 255});
    field->setMaxLength(kMostCharacters);
    return field;
}

}  // namespace

void Lobby_ChatLayer::AddInputRow() {
    constexpr Size kSize{780, 58};
    Node* row = AddStretched(m_pBackground, "VK_chat_input_bg.png", kSize, {432, 56});
    m_pEditBox = PutAt(row, CreateChatField(), MiddleOf(*row));
    m_pBtnLock = PutAt(row, CreateEmptyButton(kSize, "BtnLock", [this] { RefuseIfLocked(m_iCurView); }),
                       MiddleOf(*row));
    m_pLockLabel = AddText(m_pBtnLock, {}, {28, {187, 142, 106}, kSystem, kLeft}, {20, kSize.height / 2});

    PutAt(m_pBackground, CreateButton("VK_chat_emoji.png", "BtnShowFace", [this] { OnBtnShowFace(); }),
          {894, 56});
    const ButtonLook sendLook = {.caption = VK_QvGameBtnText::g_szGameBtnText[kCaptionSend],
                                 .captionSize = 40,
                                 .scale = 0.8f,
                                 .zoom = 0.02f};
    const auto send = [this] { OnBtnSend(); };
    PutAt(m_pBackground, CreateButton(kGreenButton, "BtnSend", send, sendLook), {1050, 56})
        ->setKeepsKeyboard(true);
}

std::optional<std::string> Lobby_ChatLayer::LockText(int view) {
    const Lobby_ChatManage& chat = LobbyChat();
    if (view == kWorldView || view == kBlacklistView)
        return ExplainLock(chat.m_iWorldChatLock, chat.m_iWorldLockValue);
    return view == kUnionView ? ExplainLock(chat.m_iUnionChatLock, chat.m_iUnionLockValue) : std::nullopt;
}

void Lobby_ChatLayer::CallBackPlayerInfoOK() {
    const auto lock = LockText(m_iCurView);
    m_pEditBox->setVisible(!lock);
    m_pBtnLock->setVisible(lock.has_value());
    m_pLockLabel->setString(lock.value_or(""));
    m_pEditBox->setPlaceHolder(HintFor(m_iCurView));
}

bool Lobby_ChatLayer::RefuseIfLocked(int view) {
    const auto lock = LockText(view);
    if (lock) Toast(*lock);
    return lock.has_value();
}

void Lobby_ChatLayer::OnBtnShowFace() {
    if (RefuseIfLocked(m_iCurView)) return;
    Lobby_FaceUI* faces = Lobby_FaceUI::create();
    faces->SetCallBackInfo([this](int index) { CallbackPitchOnFaceID(index); });
    PutAt(m_pBackground, faces, {851, 183}, 100);
}

void Lobby_ChatLayer::CallbackPitchOnFaceID(int index) {
    m_pEditBox->setText(m_pEditBox->getText() + Lobby_FaceUI::TextOf(index));
}

std::string Lobby_ChatLayer::GetLimitChar(std::string_view text) {
    constexpr size_t kMostBytes = 1023;
    return BeginningUnlessBlank(CutAtCharacter(text, kMostBytes), kMostCharacters);
}

// The text stays in the field.
bool Lobby_ChatLayer::RefuseToSend() {
    constexpr int kNoPartnerText = 186;
    const bool isForVips = m_iCurView == kVipView;  // the world's lock holds there too, though it isn't shown
    if (RefuseIfLocked(isForVips ? kWorldView : m_iCurView) || (isForVips && OfferVipIfNeeded())) return true;
    if (!LobbyChat().IsMainSocketConnect()) {
        Toast(LobbyText(kTextChatOffline));
        SetTimer(kReconnectTimer, 3, 1);
    } else if (m_pEditBox->getText().empty()) {
        Toast(LobbyText(kTextNothingWritten));
    } else if (IsTooSoon(m_iCurView)) {
        Toast(FormatText(LobbyText(kTextWritesTooSoon), LobbyChat().m_iSendInterval));
    } else if (m_iCurView == kPrivateView && m_pPrivateView->CurrentPartner() < 1) {
        Toast(LobbyText(kNoPartnerText));
    } else if (m_iCurView == kPrivateView &&
               !LobbyChat().JudgeReceiveChatContentNotice(m_pPrivateView->CurrentPartner())) {
        Toast(LobbyText(kIsBlockedText));
    } else {
        return false;
    }
    return true;
}

void Lobby_ChatLayer::OnBtnSend() {
    if (RefuseToSend()) return m_pEditBox->closeKeyboard();  // it would cover what he shall read
    const std::string typed = m_pEditBox->getText();
    m_pEditBox->setText({});
    if (std::ranges::any_of(BaseCommUI::splitUTF8Letter(typed), BaseCommUI::isChinese))
        return Toast(LobbyText(kTextNoChinese));
    const std::string text = GetLimitChar(WithoutSeparators(typed));
    text.empty() ? Toast(LobbyText(kTextNothingWritten)) : Send(text);
}

void Lobby_ChatLayer::Send(const std::string& text) {
    Lobby_ChatManage& chat = LobbyChat();
    switch (m_iCurView) {
        case kWorldView: return chat.SendChatContentMassReq(text);
        case kVipView: return chat.SendChatContentVipReq(text);
        case kUnionView: return chat.SendChatContentUnionReq(UnionText{User().iUnionID, text}.Text());
        case kPrivateView: return chat.SendChatContentPrivateReq(m_pPrivateView->CurrentPartner(), text);
        case kBlacklistView: chat.SendChatContentMassReq(text); return ShowCurView(kWorldView);
    }
}
