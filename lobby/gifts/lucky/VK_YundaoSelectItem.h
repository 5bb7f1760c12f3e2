// A talisman or a game that can be chosen for the lucky gift.
#pragma once

#include <functional>

#include "framework/framework.h"

// Its middle is its position. It only reports taps; its list says whether it's chosen.
class VK_YundaoSelectItem : public ui::Widget {
public:
    VK_YundaoSelectItem(int id, Node* icon, std::function<void(VK_YundaoSelectItem* item)> tapped);

    void SetSelectFlag(bool on) { m_pSelectMark->setVisible(on); }
    bool IsSelected() const { return m_pSelectMark->isVisible(); }

    const int m_iItemID;

private:
    Node* m_pSelectMark;
};
