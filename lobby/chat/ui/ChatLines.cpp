#include "lobby/chat/ui/ChatLines.h"

#include "common/LobbyTexts.h"
#include "common/pieces/Pieces.h"
#include "framework/Text.h"

namespace {

// Of its first line. The fonts of the strip have no emoji.
std::string Beginning(const std::string& text) {
    constexpr size_t kBytes = 20, kEmojiBytes = 4;
    const std::string line = text.substr(0, text.find_first_of("\r\n"));
    std::string beginning;
    for (const std::string& character : SplitCharacters(CutAtCharacter(line, kBytes)))
        beginning += character.size() == kEmojiBytes ? "*" : character;
    return beginning;
}

}  // namespace

ChatLines::ChatLines(const Look& look) : m_look(look) {
    constexpr int kInvitationText = 198;
    Node* invitation = Node::create();
    const TextLook text = {look.invitationSize, look.name, kSystem, kLeft};
    AddText(invitation, VK_QvGameText::g_szGameText[kInvitationText], text, {});
    Push(invitation);
}

void ChatLines::Add(const ChatLine& line) {
    constexpr double kBurstSeconds = 2;
    constexpr int kMostLines = 4;
    const double now = Clock::steadySeconds();
    if (m_iBurstLines == 0 || now - m_dBurstStart >= kBurstSeconds) {
        m_dBurstStart = now;
        m_iBurstLines = 0;
    }
    if (m_iBurstLines == kMostLines) return;
    ++m_iBurstLines;
    Push(CreateLine(line));
}

void ChatLines::Clear() {
    removeAllChildren();
    m_pUpper = m_pLower = nullptr;
}

void ChatLines::Push(Node* line) {
    addChild(line);
    if (!m_pUpper) {
        m_pUpper = line;
        return;
    }
    if (m_pLower) {
        m_pUpper->removeFromParent();
        m_pLower->setPosition({});
        m_pUpper = m_pLower;
    }
    line->setPosition(0, -m_look.lineGap);
    m_pLower = line;
}

Node* ChatLines::CreateLine(const ChatLine& line) const {
    constexpr float kGap = 2;
    const Color3B& color = line.isPrivate ? m_look.privateName
                           : line.isUnion ? m_look.unionName
                                          : m_look.name;
    Node* node = Node::create();
    float x = 0;
    const auto add = [&](const std::string& text, const Color3B& textColor, float maxWidth) {
        Label* label = AddCutText(node, text, {m_look.fontSize, textColor, kSystem, kLeft}, {x, 0}, maxWidth);
        x += label->getContentSize().width + kGap;
        return label;
    };
    add("[", color, m_look.width);
    add(line.sender, color, m_look.nameWidth);
    add("]:", color, m_look.width);
    x += kGap;
    add(Beginning(line.text), Color3B::WHITE, m_look.width - x)->setPositionY(-2);
    return node;
}
