// The red dot that tells how many things wait in an activity.
#pragma once

#include <algorithm>
#include <string>

#include "common/pieces/Pieces.h"

namespace SLOTCOMMON_NS {

// Lies in the corner of an icon. It shows 99 at most, and hides without any.
class RedCount : public Node {
public:
    RedCount(const std::string& dotName, const std::string& labelName) {
        setName(dotName);
        setPosition(45, 22);
        AddFrame(this, "VK_lb_dian_b.png");
        m_pLabel = AddText(this, "", {.size = 20, .font = kBold}, {});
        m_pLabel->setName(labelName);
    }

    void Show(int64_t count) {
        setVisible(count >= 1);
        m_pLabel->setString(std::to_string(std::min<int64_t>(count, 99)));
    }

private:
    WeakRef<Label> m_pLabel;
};

}  // namespace SLOTCOMMON_NS
