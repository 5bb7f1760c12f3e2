// The tips that take turns on a strip of a slot game while it has no win to show.
#pragma once

#include <optional>
#include <vector>

#include "framework/framework.h"

namespace SLOTCOMMON_NS {

// The theme makes the panel and the tips on it, or takes them from a scene file; any of them may be null. The
// strip becomes a child of the panel's owner, and shows the first tip at once.
//
//     m_pTips = TipStrip::Add(this, panel, {{first}, {second, {{365, Vec2(151, 25)}}}}, 5.1f);
//     m_pTips->ShowTips(win < 1);
class TipStrip : public Node {
public:
    // A tip is put to `from`. If it has an end, it moves there after a rest.
    struct Scroll {
        float from = 0;
        std::optional<Vec2> to = {};
        float seconds = 3;
        float rest = 1;
    };
    struct Tip {
        WeakRef<Node> node;
        std::optional<Scroll> scroll = {};  // without, it stays where it is
        bool inFreeGames = true;
    };
    // For a tip in the middle of a window of that width: from its beginning to its end, in points a second.
    static std::optional<Scroll> ScrollIfWider(const Node* tip, float width, float speed = 80);

    TipStrip(Node* panel, std::vector<Tip> tips) : m_panel(panel), m_tips(std::move(tips)) {}
    static TipStrip* Add(Node* owner, Node* panel, std::vector<Tip> tips, float secondsEach);

    // Hidden for a win, they go on taking turns.
    void ShowTips(bool visible);
    // From the first one.
    void Restart(float secondsEach);
    // The one that is shown stays, until they go on with the next one.
    void Halt() { unschedule(&TipStrip::ShowNext); }
    void GoOn(float secondsEach);
    // Nothing happens if there is no such tip.
    void ChangeTipsByIndex(int index);

private:
    void ShowNext(float);

    const WeakRef<Node> m_panel;
    const std::vector<Tip> m_tips;
    int m_iTipsIndex = 0;  // the next one
};

}  // namespace SLOTCOMMON_NS
