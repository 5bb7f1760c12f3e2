#include "engine/ui/RichText.h"

#include "engine/draw/Sprite.h"
#include "engine/text/Utf8.h"
#include "engine/ui/Fonts.h"

namespace engine::ui {
namespace {

// How many bytes of a line fit the room, whole words where it can be; `label` measures. In a fresh row at
// least one character. What is left of a long text fills many rows, so a row's end is sought near its begin.
size_t bytesThatFit(Label& label, const std::string& line, float room, bool isFresh) {
    constexpr size_t kFirstTry = 16;
    const size_t all = decodeUtf8(line).size();
    size_t fits = 0, most = all;
    for (size_t next = std::min(kFirstTry, all); fits < most;) {
        label.setString(line.substr(0, bytesOfCharacters(line, next)));
        label.getContentSize().width <= room ? fits = next : most = next - 1;
        next = most == all ? std::min(2 * next, all) : (fits + most + 1) / 2;
    }
    const size_t bytes = bytesOfCharacters(line, fits);
    if (bytes == line.size() || line[bytes] == ' ') return bytes;
    const size_t space = line.rfind(' ', bytes);
    if (space != std::string::npos && space > 0) return space;
    return isFresh ? std::max(bytes, bytesOfCharacters(line, 1)) : 0;
}

}  // namespace

// --- elements

void RichText::insertElement(RichElement* element, int index) {
    if (!element) return;
    const auto place = std::clamp<ptrdiff_t>(index, 0, std::ssize(m_elements));
    m_elements.insert(m_elements.begin() + place, element);
    const bool isLast = place > 0 && place + 1 == std::ssize(m_elements);
    if (!isLast || roomForRows() != m_width) return formatText();
    // A message may have a thousand pieces.
    const size_t row = m_rows.size() - 1;
    layOut(*element);
    measure();
    isIgnoreContentAdaptWithSize() ? adaptSize() : placeRows(row);
}

void RichText::pushBackElement(RichElement* element) {
    insertElement(element, static_cast<int>(m_elements.size()));
}

void RichText::removeElement(int index) {
    if (index < 0 || index >= std::ssize(m_elements)) return;
    m_elements.erase(m_elements.begin() + index);
    formatText();
}

void RichText::setVerticalSpace(float space) {
    m_space = space;
    formatText();
}

void RichText::setHorizontalAlignment(TextHAlignment alignment) {
    m_alignment = alignment;
    placeRows(0);
}

// --- rows

void RichText::add(Node* node, const RichElement& look) {
    node->setColor(look.color);
    node->setOpacity(look.opacity);
    addPart(node);
    Row& row = m_rows.back();
    const Size size = node->getBoundingBox().size;
    row.nodes.emplace_back(node);
    row.size = {row.size.width + size.width, std::max(row.size.height, size.height)};
}

void RichText::breakRow() {
    Row& row = m_rows.back();
    const bool isBlank = row.nodes.empty() && m_rows.size() > 1;  // as high as the one before
    if (isBlank) row.size.height = std::max(row.size.height, m_rows[m_rows.size() - 2].size.height);
    m_rows.emplace_back();
}

void RichText::addText(const RichElementText& element) {
    for (std::string left = element.text; !left.empty();) {
        Label* label = Label::create();
        showFont(*label, element.font, element.fontSize);
        const std::string line = left.substr(0, left.find('\n'));
        Row& row = m_rows.back();
        const bool isFresh = row.nodes.empty();
        const size_t taken =
            m_width > 0 ? bytesThatFit(*label, line, m_width - row.size.width, isFresh) : line.size();
        label->setString(line.substr(0, taken));
        if (taken > 0) {
            add(label, element);
        } else if (isFresh) {
            row.size.height = label->getLineHeight();
        }
        left.erase(0, taken);
        if (left.empty()) return;
        if (left[0] == '\n' || left[0] == ' ') left.erase(0, 1);
        breakRow();
    }
}

void RichText::layOut(const RichElement& element) {
    if (const auto* text = dynamic_cast<const RichElementText*>(&element)) return addText(*text);
    const auto* image = dynamic_cast<const RichElementImage*>(&element);
    const auto* custom = dynamic_cast<const RichElementCustomNode*>(&element);
    Node* node = image ? Sprite::create(image->file) : custom ? custom->node.get() : nullptr;
    const float end = node ? m_rows.back().size.width + node->getBoundingBox().size.width : 0;
    if (!node || (m_width > 0 && end > m_width && !m_rows.back().nodes.empty())) breakRow();
    if (node) add(node, element);
}

void RichText::formatText() {
    for (const Row& row : m_rows) {
        for (const RefPtr<Node>& node : row.nodes) node->removeFromParentAndCleanup(false);
    }
    m_width = roomForRows();
    m_rows.assign(1, {});
    for (const RefPtr<RichElement>& element : m_elements) layOut(*element);
    measure();
    adaptSize();
}

void RichText::measure() {
    m_textSize = {};
    for (const Row& row : m_rows) {
        m_textSize.width = std::max(m_textSize.width, row.size.width);
        m_textSize.height += row.size.height + (&row == &m_rows.front() ? 0 : m_space);
    }
}

void RichText::placeRows(size_t first) {
    if (roomForRows() != m_width) return formatText();
    float top = getContentSize().height;
    for (size_t i = 0; i < m_rows.size(); ++i) {
        const float height = m_rows[i].size.height;
        if (i >= first) placeRow(m_rows[i], top - height);
        top -= height + m_space;
    }
}

void RichText::placeRow(const Row& row, float bottom) {
    const float free = getContentSize().width - row.size.width;
    float x = m_alignment == TextHAlignment::Left     ? 0
              : m_alignment == TextHAlignment::Center ? free / 2
                                                      : free;
    for (const RefPtr<Node>& node : row.nodes) {
        const Rect box = node->getBoundingBox();
        node->setPosition(node->getPosition() + Vec2{x, bottom} - box.origin);
        x += box.size.width;
    }
}

void RichText::copySpecialProperties(const Widget& model) {
    const auto& other = static_cast<const RichText&>(model);
    for (const RefPtr<RichElement>& element : other.m_elements) {
        // A node can only be in one of them.
        if (!dynamic_cast<const RichElementCustomNode*>(element.get())) m_elements.push_back(element);
    }
    m_space = other.m_space;
    m_alignment = other.m_alignment;
    formatText();
}

}  // namespace engine::ui
