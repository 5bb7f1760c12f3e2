// The text of a notice.
#pragma once

#include "framework/PZGameLayer.h"

// Fills an area from the top, and can be scrolled if it's longer. Lines break at "!@".
class VK_ContentLayer : public PZGameLayer {
public:
    VK_ContentLayer(std::string text, const Rect& area, float fontSize)
        : m_strText(std::move(text)), m_area(area), m_fFontSize(fontSize) {}
    void onEnter() override;

private:
    Node* AddScrollView(const Size& inner);

    const std::string m_strText;
    const Rect m_area;
    const float m_fFontSize;
};
