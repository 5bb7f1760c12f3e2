// A text of pieces with looks of their own, wrapped at its width.
#pragma once

#include "engine/text/Label.h"
#include "engine/ui/Widget.h"

namespace engine::ui {

class RichElement : public Ref {
public:
    RichElement(int tag, const Color3B& color, uint8_t opacity) : tag(tag), color(color), opacity(opacity) {}
    int     tag;
    Color3B color;
    uint8_t opacity;
};

class RichElementText : public RichElement {
public:
    RichElementText(int tag, const Color3B& color, uint8_t opacity, std::string text, std::string font, float fontSize)
        : RichElement(tag, color, opacity), text(std::move(text)), font(std::move(font)), fontSize(fontSize) {}
    static RichElementText* create(int tag, const Color3B& color, uint8_t opacity, const std::string& text,
                                   const std::string& font, float fontSize) {
        return make<RichElementText>(tag, color, opacity, text, font, fontSize);
    }
    std::string text, font;
    float       fontSize;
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
    static RichElementNewLine* create(int tag = 0) { return make<RichElementNewLine>(tag, Color3B::WHITE, 255); }
};

class RichText : public Widget {
public:
    RichText();
    static RichText* create() { return make<RichText>(); }
    void pushBackElement(RichElement* element);
    void insertElement(RichElement* element, int index);
    void removeElement(int index);
    void setVerticalSpace(float space);
    void setHorizontalAlignment(TextHAlignment alignment);
    // Lays the text out now, so that the size is right.
    void formatText();
    Size getVirtualRendererSize() const override;
    void visit(Renderer* renderer, const Mat4& parentTransform, uint32_t parentFlags) override;

protected:
    Widget* createCloneInstance() const override { return create(); }
    void copySpecialProperties(const Widget& model) override;

private:
    std::vector<RefPtr<RichElement>> m_elements;
    float                            m_space = 0;
    TextHAlignment                   m_alignment = TextHAlignment::Left;
    Size                             m_textSize;
    bool                             m_dirty = true;
};

}  // namespace engine::ui
