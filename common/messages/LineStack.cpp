#include "common/messages/LineStack.h"

namespace {

constexpr float kGap = 0.1f;  // of a line's height

}  // namespace

float LineStack::Step(const Node* line) const {
    return std::max(line->getContentSize().height, m_lineHeight) + kGap * m_lineHeight;
}

bool LineStack::AddWithin(float height, Node* line) {
    m_lines.push_back(line);
    if (Height() <= height) return true;
    m_lines.pop_back();
    return false;
}

float LineStack::Width() const {
    float width = 0;
    for (const Node* line : m_lines) width = std::max(width, line->getContentSize().width);
    return width;
}

float LineStack::Height() const {
    float height = m_lines.empty() ? 0 : -kGap * m_lineHeight;
    for (const Node* line : m_lines) height += Step(line);
    return height;
}

void LineStack::AddTo(Node* parent, Vec2 top) const {
    for (Node* line : m_lines) {
        line->setAnchorPoint({0.5f, 1});
        line->setPosition(top);
        parent->addChild(line);
        top.y -= Step(line);
    }
}
