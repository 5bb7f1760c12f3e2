// Where the player agrees to the terms.
#pragma once

#include <functional>

#include "framework/framework.h"

// A line with a box to tick and links to the terms. It begins ticked, and tells of each tap.
class ConsentRow : public Node {
public:
    static ConsentRow* create(std::function<void()> onTap) { return make<ConsentRow>(std::move(onTap)); }
    explicit ConsentRow(std::function<void()> onTap);

    // Whether the player agrees. If not, a hint appears for some seconds; to ask again meanwhile ticks the
    // box.
    bool Ask();

private:
    void AddToRow(Node* part);
    void AddBox();
    void AddLink(const char* picture, const std::string& page, int title);

    const std::function<void()> m_onTap;
    Sprite* m_pCheckIcon;
    Sprite* m_pCheckTips;
};
