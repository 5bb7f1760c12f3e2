// Where the player agrees to the terms.
#pragma once

#include "framework/framework.h"

// A line with a box to tick and links to the terms. It begins ticked.
class ConsentRow : public Node {
public:
    static ConsentRow* create() { return make<ConsentRow>(); }
    ConsentRow();

    // Whether the player agrees. If not, a hint appears for some seconds; to ask again meanwhile ticks the
    // box.
    bool Ask();

private:
    void AddToRow(Node* part);
    void AddBox();
    void AddLink(const char* picture, const std::string& page, int title);

    Sprite* m_pCheckIcon;
    Sprite* m_pCheckTips;
};
