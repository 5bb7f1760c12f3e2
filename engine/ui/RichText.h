// A text of pieces with looks of their own.
#pragma once

#include "engine/text/Label.h"
#include "engine/ui/Widget.h"

namespace engine::ui {

class RichElement : public Ref {
public:
    RichElement(int tag, const Color3B& color, uint8_t opacity) : tag(tag), color(color), opacity(opacity) {}
    int tag;
    Color3B color;
    uint8_t opacity;
};

class RichElementText : public RichElement {
public:
    RichElementText(int tag, const Color3B& color, uint8_t opacity, std::string text, std::string font,
                    float fontSize)
        : RichElement(tag, color, opacity),
          text(std::move(text)),
          font(std::move(font)),
          fontSize(fontSize) {}
    static RichElementText* create(int tag, const Color3B& color, uint8_t opacity, const std::string& text,
                                   const std::string& font, float fontSize) {
        return make<RichElementText>(tag, color, opacity, text, font, fontSize);
    }
    std::string text, font;
    float fontSize;
};

class RichElementImage : public RichElement {
public:
    RichElementImage(int tag, const Color3B& color, uint8_t opacity, std::string file)
        : RichElement(tag, color, opacity), file(std::move(file)) {}
    static RichElementImage* create(int tag, const Color3B& color, uint8_t opacity, const std::string& file) {
        return make<RichElementImage>(tag, color, opacity, file);
    }
    std::string file;
};

class RichElementCustomNode : public RichElement {
public:
    RichElementCustomNode(int tag, const Color3B& color, uint8_t opacity, Node* node)
        : RichElement(tag, color, opacity), node(node) {}
    static RichElementCustomNode* create(int tag, const Color3B& color, uint8_t opacity, Node* node) {
        return make<RichElementCustomNode>(tag, color, opacity, node);
    }
    RefPtr<Node> node;
};

class RichElementNewLine : public RichElement {
public:
    using RichElement::RichElement;
    static RichElementNewLine* create(int tag = 0) {
        return make<RichElementNewLine>(tag, Color3B::WHITE, uint8_t(255));
    }
};

// As large as its pieces in one line, but for line breaks; given a width, it wraps them in that, from its
// upper edge down. Texts break between words where they can.
class RichText : public Widget {
public:
    static RichText* create() { return make<RichText>(); }
    void pushBackElement(RichElement* element);
    void insertElement(RichElement* element, int index);
    void removeElement(int index);
    // Points between the lines.
    void setVerticalSpace(float space);
    void setHorizontalAlignment(TextHAlignment alignment);
    // Only needed after an element was changed.
    void formatText();
    // What the text takes, whatever the widget's own size.
    Size getVirtualRendererSize() const override { return m_textSize; }

protected:
    Widget* createCloneInstance() const override { return create(); }
    void copySpecialProperties(const Widget& model) override;
    void onSizeChanged() override { placeRows(0); }

private:
    struct Row {
        std::vector<RefPtr<Node>> nodes;
        Size size;
    };
    float roomForRows() const { return isIgnoreContentAdaptWithSize() ? 0 : getContentSize().width; }
    void layOut(const RichElement& element);
    void breakRow();
    void add(Node* node, const RichElement& look);
    void addText(const RichElementText& element);
    void measure();
    // From this row on.
    void placeRows(size_t first);
    void placeRow(const Row& row, float bottom);

    std::vector<RefPtr<RichElement>> m_elements;
    std::vector<Row> m_rows;
    Size m_textSize;
    float m_space = 0, m_width = 0;  // the width that the rows were made for; 0 is any
    TextHAlignment m_alignment = TextHAlignment::Left;
};

}  // namespace engine::ui
