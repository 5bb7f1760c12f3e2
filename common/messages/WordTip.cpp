#include "common/messages/WordTip.h"

#include "common/messages/LineStack.h"
#include "framework/RunLater.h"
#include "framework/Text.h"
#include "framework/TextLines.h"

namespace {

constexpr const char* kFont = "Arial";
constexpr float kMaxWidth = 650, kFadeSeconds = 0.2f;

}  // namespace

Label* WordTip::CreateLine(const std::string& text) const {
    Label* line = Label::createWithSystemFont(text, kFont, m_look.fontSize, {}, TextHAlignment::Center);
    line->setColor(m_look.color);
    line->setOpacity(m_look.opacity);
    return line;
}

std::vector<std::string> WordTip::LinesOf(const std::string& text) const {
    if (text.find(kLineEnd) != std::string::npos) return CutString(text, kLineEnd);
    if (CreateLine(text)->getContentSize().width <= kMaxWidth) return {text};
    return CutString(text, kMaxWidth, m_look.fontSize, kFont);
}

Node* WordTip::CreatePanel(const std::string& text, GameWordTipsType kind) const {
    const float lineHeight = CreateLine("")->getLineHeight(), edge = 0.4f * lineHeight;
    LineStack lines(lineHeight);
    for (const std::string& line : LinesOf(text)) lines.Add(CreateLine(line));

    auto* panel = Scale9Sprite::createWithSpriteFrameName(m_look.backgrounds[kind == kWordTipWaiting]);
    Size size{m_look.width > 0 ? m_look.width : panel->getContentSize().width, lines.Height() + 2 * edge};
    if (m_look.margin > 0) size.width = lines.Width() + m_look.margin;
    panel->setPreferredSize(size);
    lines.AddTo(panel, {size.width / 2, size.height - edge});
    return panel;
}

void WordTip::ShowGameWordTips(const std::string& text, GameWordTipsType kind, Node* parent, float seconds,
                               const Vec2& position, int zOrder, Node* host) {
    const RefPtr<Node> self = this;
    removeFromParent();
    if (!host) host = parent;
    if (!host || !host->isRunning()) return;

    const Size window = Director::getInstance()->getWinSize();
    setPosition(position == Vec2() ? host->convertToNodeSpace({window.width / 2, window.height / 2})
                                   : position);
    host->addChild(this, zOrder);
    if (seconds > 0) RunLater(this, std::ceil(seconds), [this] { CloseGameWordTips(true); });

    Node* panel = CreatePanel(text, kind);
    panel->setCascadeOpacityEnabled(true);
    panel->setOpacity(0);
    panel->runAction(FadeIn::create(m_look.fadeInSeconds));
    panel->runAction(MoveBy::create(0.5f, Vec2{0, m_look.rise}));
    addChild(panel);
    m_pTipsBg = panel;
}

void WordTip::CloseGameWordTips(bool fadeOut) {
    if (!isRunning()) return;
    if (!fadeOut || !m_pTipsBg) return removeFromParent();
    m_pTipsBg->runAction(
        Sequence::create(FadeOut::create(kFadeSeconds), CallFunc::create([this] { removeFromParent(); })));
}
