// A tab: a button that stays selected.
#pragma once

#include <functional>
#include <string>

#include "framework/framework.h"

// Selects itself as soon as a finger comes down on it and tells its owner, who returns the other tabs of the
// group to their normal look. Its lower left corner is its position.
class PZTwoBtn : public ui::Widget {
public:
    // Frames of a sprite sheet. The foreground is an icon or a caption, which may be absent.
    struct Look {
        std::string background, foreground = {};
    };
    using Callback = std::function<void(PZTwoBtn* button)>;
    static PZTwoBtn* Create(const Size& size, const Look& normal, const Look& selected, Callback onSelect,
                            const Vec2& foregroundOffset = {});
    PZTwoBtn(const Size& size, const Look& normal, const Look& selected, Callback onSelect,
             const Vec2& foregroundOffset);

    // It's off whenever the button comes on stage.
    void SetIsSelected(bool selected);
    bool IsSelected() const { return m_selected->isVisible(); }
    // A badge or the like above both looks, at a place in the button's points; one at a time.
    void AddExpNode(Node* node, const Vec2& position);
    void RemoveExpNode();

    void onEnter() override;
    bool onTouchBegan(Touch* touch, Event* event) override;

private:
    Node* AddLook(const Look& look, const Vec2& foregroundOffset);

    const Callback m_onSelect;
    Node *m_normal, *m_selected;
    RefPtr<Node> m_extra;
};
