// Texts that change their colour from top to bottom.
#pragma once

#include "framework/framework.h"

// Each letter goes from the label's own colour at its top to the end colour at its bottom, its outline from a
// begin colour to that of the outline. Opaque black stands for no change.
class MyTTFLabel : public Label {
public:
    using Label::Label;
    static MyTTFLabel* createWithTTF(const std::string& text, const std::string& fontFile, float fontSize,
                                     const Size& dimensions = {},
                                     TextHAlignment horizontal = TextHAlignment::Left,
                                     TextVAlignment vertical = TextVAlignment::Top);

    void setGradientColorEnd(const Color4B& color);
    void setGradientOutLineColorBegin(const Color4B& color);

protected:
    void updateColor() override;

private:
    Color4B m_endColor = Color4B::BLACK;
};
