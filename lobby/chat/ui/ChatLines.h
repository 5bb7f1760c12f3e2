// The chat in two lines, for strips that lie on other screens.
#pragma once

#include <string>

#include "framework/framework.h"

struct ChatLine {
    std::string sender, text;
    bool isPrivate = false, isUnion = false;
};

// Shows the beginning of the latest two, the newer one below; until there are any, an invitation to chat. Its
// own place is the middle of the upper line's left edge.
class ChatLines : public Node {
public:
    struct Look {
        float fontSize = 18, invitationSize = 18;
        float nameWidth = 60, width = 200;  // longer names and lines are cut
        float lineGap = 20;
        Color3B name = {53, 219, 128}, privateName = {255, 255, 198}, unionName = {49, 219, 255};
    };
    static ChatLines* create(const Look& look) { return make<ChatLines>(look); }
    explicit ChatLines(const Look& look);

    // While many talk at once some lines are left out.
    void Add(const ChatLine& line);
    void Clear();

private:
    void Push(Node* line);
    Node* CreateLine(const ChatLine& line) const;

    const Look m_look;
    WeakRef<Node> m_pUpper, m_pLower;
    double m_dBurstStart = 0;  // steady seconds
    int m_iBurstLines = 0;
};
