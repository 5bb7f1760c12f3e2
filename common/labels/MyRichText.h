// Texts and pictures side by side, in rows.
#pragma once

#include <functional>
#include <string>
#include <vector>

#include "framework/framework.h"

// One text or one picture of a rich text.
struct MyRichTextInfo {
    std::string text = {};
    std::string image = {};          // a frame or a file, shown if there is no text
    Color3B color = Color3B::BLACK;  // of the text; black stands for red
    bool underline = false;
    float fontSize = 16;
    float imageScale = 1;
    float imageOffsetY = 0;
    int id = 0;
    // Gets the id when a finger comes down on it.
    std::function<void(int id)> onTouch = {};
};

// Rows break only between pieces: around pictures, and in texts at each "!@" and "^&*". The node's origin is
// the left end of the first row's middle line; the rows hang below it.
class MyRichText : public ui::Layout {
public:
    static MyRichText* create() { return make<MyRichText>(); }

    // To be set before myInit.
    void setRowSpace(float space) { m_rowSpace = std::max(space, 0.0f); }
    void setFontName(const std::string& font) { m_font = font; }
    // 1, the usual one, lays the rows out. With any other but 0 each piece hangs its own height lower for
    // every row above it, and nothing is underlined.
    void setDrawType(float type) { m_drawType = type == 0 ? 1 : type; }
    // Replaces what was shown before.
    void myInit(const std::vector<MyRichTextInfo>& items, float width);
    // Puts the upper edge of the first row there.
    void setPos(float x, float y) { setPosition(x, y - m_firstRowHalf); }

    // The given width, or that of the text if it's only one row.
    float getRenderWidth() const { return getContentSize().width; }
    int getRenderLine() const { return static_cast<int>(m_rows.size()); }
    // From the first row's upper edge to the last one's lower edge.
    float getRenderHeight() const { return m_height; }

private:
    struct MyWidget {
        Widget* widget;
        float offsetY;
        bool underline;
    };
    using Row = std::vector<MyWidget>;

    std::vector<MyWidget> CreatePieces(const MyRichTextInfo& item) const;
    void AddToRows(const MyWidget& piece, float width);
    void adjust();
    void HangByOwnHeight();
    void drawUnLine(const Widget& piece);

    std::vector<Row> m_rows;
    float m_pen = 0;  // where the next piece begins
    float m_rowSpace = 0, m_firstRowHalf = 0, m_height = 0, m_drawType = 1;
    std::string m_font = "Arial";
};
