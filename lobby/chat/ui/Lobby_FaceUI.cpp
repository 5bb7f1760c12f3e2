#include "lobby/chat/ui/Lobby_FaceUI.h"

#include "common/pieces/Pieces.h"
#include "framework/FormatText.h"
#include "framework/Text.h"

std::string Lobby_FaceUI::TextOf(int index) {
    constexpr char32_t kEmoji[kFaces] = {0x1F603, 0x1F60A, 0x1F61E, 0x1F60D,
                                         0x1F618, 0x1F637, 0x1F62D, 0x1F616};
    std::string text;
    if (index >= 0 && index < kFaces) AppendCodePoint(text, kEmoji[index]);
    return text;
}

void Lobby_FaceUI::onEnter() {
    ChatPopup::onEnter();
    AddFaces();
}

void Lobby_FaceUI::AddFaces() {
    AddFaceGrid(AddFrame(this, "VK_chat_emoji_bg.png"), "Xko_chat_input_bq_%d.png", {46, 148});
}

void Lobby_FaceUI::AddFaceGrid(Node* background, const std::string& pictures, const Vec2& first) {
    constexpr int kColumns = 4, kStep = 82;
    for (int i = 0; i < kFaces; ++i) {
        m_pBtnFace[i] = CreateButton(FormatText(pictures, i), FormatText("BtnFace%d", i),
                                     [this](Ref* sender) { OnBtnPitchOn(sender); }, {.zoom = 0});
        PutAt(background, m_pBtnFace[i], first + Vec2(kStep * (i % kColumns), -kStep * (i / kColumns)));
    }
}

void Lobby_FaceUI::OnBtnPitchOn(Ref* sender) {
    const auto found = std::ranges::find(m_pBtnFace, sender);
    if (found != m_pBtnFace.end()) Report(static_cast<int>(found - m_pBtnFace.begin()));
}
