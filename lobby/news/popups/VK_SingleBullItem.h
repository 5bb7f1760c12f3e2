// A notice of the list of bulletins, and its tab.
#pragma once

#include <string>

#include "framework/PZGameLayer.h"

// Members are named after their keys.
struct Qv_SingleBull {
    int number = 0;  // in the list, from 1 on
    std::string title_left, title_top, content;
    int id = 0;    // grows with each change
    int type = 0;  // the lobby's action for its details, from 1 on
    std::string url;

    bool IsNew() const;
    void MarkRead() const;
};

// Its middle is at (0, 0). The list hears the taps.
class VK_SingleBullItem : public PZGameLayer {
public:
    explicit VK_SingleBullItem(Qv_SingleBull notice) : m_notice(std::move(notice)) {}
    void onEnter() override;

    const Qv_SingleBull& Notice() const { return m_notice; }
    void ShowSelected(bool selected);
    // The notice counts as read.
    void RemoveNewFlag();

private:
    const Qv_SingleBull m_notice;
    RefPtr<Sprite> m_pBackground;
    RefPtr<Label> m_pCaption;
    WeakRef<Sprite> m_pNewFlag;
};
