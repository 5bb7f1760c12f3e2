/*
 * Lays out texts and pictures in two passes. The first makes widgets from each item and places
 * them from left to right, opening a new row when the width is used up. The second sets the
 * heights, which need the tallest piece of each finished row. The rows only point to the widgets,
 * which are children of the node, so both are cleared together.
 */
#include "common/labels/MyRichText.h"

#include "framework/Text.h"

namespace {

Size ScaledSize(const ui::Widget& widget) { return widget.getContentSize() * widget.getScale(); }

// Drops empty pieces, so "a!@!@b" gives just "a" and "b". A mark only allows a new row and doesn't
// force one.
std::vector<std::string> StringToTable(const std::string& text) {
    std::vector<std::string> pieces;
    for (const std::string& part : CutString(text, "!@")) {
        for (std::string& piece : CutString(part, "^&*")) {
            if (!piece.empty()) pieces.push_back(std::move(piece));
        }
    }
    return pieces;
}

ui::Widget* CreateLabel(const std::string& text, const std::string& font, const MyRichTextInfo& item) {
    constexpr float kDefaultSize = 16;
    auto* label = ui::Text::create(text, font, item.fontSize > 0 ? item.fontSize : kDefaultSize);
    label->setColor(item.color == Color3B::BLACK ? Color3B::RED : item.color);
    return label;
}

ui::Widget* CreateImage(const MyRichTextInfo& item) {
    const bool isFrame = SpriteFrameCache::getInstance()->findSpriteFrame(item.image);
    auto* image =
        ui::ImageView::create(item.image, isFrame ? ui::TextureResType::Plist : ui::TextureResType::Local);
    image->setScale(item.imageScale);
    return image;
}

}  // namespace

std::vector<MyRichText::MyWidget> MyRichText::CreatePieces(const MyRichTextInfo& item) const {
    std::vector<MyWidget> pieces;
    for (const std::string& text : StringToTable(item.text)) {
        pieces.push_back({CreateLabel(text, m_font, item), 0, item.underline});
    }
    // Looks at the whole text, not its pieces: an item with nothing but break marks shows neither
    // text nor picture.
    if (item.text.empty() && !item.image.empty()) {
        pieces.push_back({CreateImage(item), item.imageOffsetY, false});
    }
    for (const MyWidget& piece : pieces) {
        // With the anchor at the left end of the middle line, the pen is the x of a piece and the
        // middle of its row is the y.
        piece.widget->setAnchorPoint({0, 0.5f});
        if (!item.onTouch) continue;
        piece.widget->setTouchEnabled(true);
        piece.widget->addTouchEventListener(
            [onTouch = item.onTouch, id = item.id](Ref*, ui::TouchEventType type) {
                if (type == ui::TouchEventType::Began) onTouch(id);
            });
    }
    return pieces;
}

void MyRichText::myInit(const std::vector<MyRichTextInfo>& items, float width) {
    removeAllChildren();
    m_rows.clear();
    m_pen = 0;
    for (const MyRichTextInfo& item : items) {
        for (const MyWidget& piece : CreatePieces(item)) AddToRows(piece, width);
    }
    setContentSize({m_rows.size() > 1 ? width : m_pen, 0});
    adjust();
}

// In a width of 100, pieces of 60 and 30 share a row; one of 20 would end at 110 and opens the
// next. A piece wider than the whole width isn't cut but sticks out.
void MyRichText::AddToRows(const MyWidget& piece, float width) {
    const float pieceWidth = ScaledSize(*piece.widget).width;
    if (m_rows.empty() || m_pen + pieceWidth > width) {
        m_rows.emplace_back();
        m_pen = 0;
    }
    piece.widget->setPosition(m_pen, 0);
    m_pen += pieceWidth;
    m_rows.back().push_back(piece);
    addChild(piece.widget);
}

// With rows 20 and 30 high and a row space of 4, the first has its middle at 0 and bottom becomes
// 14. The second has its middle at 14 + 19 = 33 below the origin. The height is 10 + 52 - 4 = 58,
// so the space counts twice between two rows and not at the outer edges.
void MyRichText::adjust() {
    m_height = m_firstRowHalf = 0;
    if (m_drawType != 1) return HangByOwnHeight();
    float bottom = 0;  // of the rows so far, below the origin
    for (const Row& row : m_rows) {
        float half = 0;
        for (const MyWidget& piece : row) half = std::max(half, ScaledSize(*piece.widget).height / 2);
        if (half == 0) continue;  // missing pictures
        // The first row with any height counts as the first, since skipped rows leave the height
        // at 0.
        const bool isFirst = m_height == 0;
        if (isFirst) m_firstRowHalf = half;
        half += m_rowSpace;
        const float middle = isFirst ? 0 : bottom + half;
        for (const MyWidget& piece : row) {
            piece.widget->setPositionY(piece.offsetY - middle);
            if (piece.underline) drawUnLine(*piece.widget);
        }
        bottom = middle + half;
        m_height = m_firstRowHalf + bottom - m_rowSpace;
    }
}

// Leaves the render height and the half of the first row at 0, so setPos then places the origin
// itself. Picture offsets aren't applied.
void MyRichText::HangByOwnHeight() {
    for (size_t row = 0; row < m_rows.size(); ++row) {
        for (const MyWidget& piece : m_rows[row])
            piece.widget->setPositionY(-ScaledSize(*piece.widget).height * static_cast<float>(row));
    }
}

// Needs the final position of the piece, so it comes after setPositionY. The line is a child of
// the node and goes with the next myInit.
void MyRichText::drawUnLine(const Widget& piece) {
    constexpr float kWidth = 2;
    const Vec2 from = piece.getPosition() - Vec2{0, piece.getContentSize().height / 2};
    DrawNode* line = DrawNode::create(kWidth);
    line->drawLine(from, from + Vec2{piece.getContentSize().width, 0}, Color4F(Color4B(piece.getColor())));
    addChild(line);
}
