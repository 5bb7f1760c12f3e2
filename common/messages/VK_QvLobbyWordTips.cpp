#include "common/messages/VK_QvLobbyWordTips.h"

#include "common/messages/LineStack.h"
#include "framework/RunLater.h"
#include "framework/Text.h"
#include "framework/TextLines.h"

namespace {

constexpr const char* kFont = "Arial";
constexpr float kFontSize = 26, kMaxWidth = 650, kFadeSeconds = 0.2f;
const Color3B kToastColor{255, 230, 169};
constexpr uint8_t kToastOpacity = 200;

Label* CreateLine(const std::string& text) {
    Label* line = Label::createWithSystemFont(text, kFont, kFontSize, {}, TextHAlignment::Center);
    line->setColor(kToastColor);
    line->setOpacity(kToastOpacity);
    return line;
}

std::vector<std::string> LinesOf(const std::string& text) {
    if (text.find(kLineEnd) != std::string::npos) return CutString(text, kLineEnd);
    if (CreateLine(text)->getContentSize().width <= kMaxWidth) return {text};
    return CutString(text, kMaxWidth, kFontSize, kFont);
}

Node* CreateBubble(const std::string& text) {
    const float lineHeight = CreateLine("")->getLineHeight(), edge = 0.4f * lineHeight;
    LineStack lines(lineHeight);
    for (const std::string& line : LinesOf(text)) lines.Add(CreateLine(line));

    const Size size{lines.Width() + 50, lines.Height() + 2 * edge};
    auto* bubble = Scale9Sprite::createWithSpriteFrameName("VK_ty_bubble.png");
    bubble->setPreferredSize(size);
    bubble->setCascadeOpacityEnabled(true);
    lines.AddTo(bubble, {size.width / 2, size.height - edge});
    return bubble;
}

}  // namespace

VK_QvLobbyWordTips* VK_QvLobbyWordTips::sharedGameWordTips() {
    static auto* tips = new VK_QvLobbyWordTips;  // keeps its first reference to the end
    return tips;
}

void VK_QvLobbyWordTips::ShowGameWordTips(const std::string& text, Node* node, float seconds,
                                          const Vec2& position, int zOrder, Node* parent) {
    removeFromParent();
    if (!parent) parent = node;
    if (!parent || !parent->isRunning()) return;
    const Size window = Director::getInstance()->getWinSize();
    setPosition(position == Vec2() ? parent->convertToNodeSpace({window.width / 2, window.height / 2})
                                   : position);
    parent->addChild(this, zOrder);
    RunLater(this, std::max(1.0f, std::ceil(seconds)), [this] { CloseGameWordTips(true); });

    Node* bubble = CreateBubble(text);
    bubble->setOpacity(0);
    bubble->runAction(FadeIn::create(kFadeSeconds));
    bubble->runAction(MoveBy::create(0.5f, Vec2{0, 20}));
    addChild(bubble);
    m_pBackground = bubble;
}

void VK_QvLobbyWordTips::CloseGameWordTips(bool fadeOut) {
    if (!isRunning()) return;
    if (!fadeOut || !m_pBackground) return removeFromParent();
    m_pBackground->runAction(
        Sequence::create(FadeOut::create(kFadeSeconds), CallFunc::create([this] { removeFromParent(); })));
}
