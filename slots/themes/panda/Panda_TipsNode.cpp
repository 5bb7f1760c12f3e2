#include "slots/themes/panda/Panda_TipsNode.h"

#include "app/BaseGlobal.h"
#include "common/messages/LineStack.h"
#include "slots/framework/shared/SlotPictures.h"

namespace SLOTCOMMON_NS {

Node* Panda_TipsNode::CreateTipsNode(const std::string& text, float fontSize, const Color3B& color,
                                     float width) {
    if (text.empty()) return nullptr;
    const bool isWrapped = text.find(kLineEnd) == std::string::npos;
    const float height = Label::createWithSystemFont(text, "Arial", fontSize)->getContentSize().height;
    LineStack lines(height);
    for (const std::string& line : BaseGlobal::CutString(text, kLineEnd)) {
        Label* label = Label::createWithSystemFont(line, "Arial", fontSize, {isWrapped ? width : 0, 0},
                                                   TextHAlignment::Center);
        label->setColor(color);
        lines.Add(label);
    }
    const Size size{lines.Width() + 1.6f * height, lines.Height() + 1.8f * height};
    Node* bubble = CreateSlotStretched("Panda_tips.png", size, {20, 30, 10, 10});
    bubble->setAnchorPoint({});
    lines.AddTo(bubble, {size.width / 2, size.height - (isWrapped ? 0.54f : 0.6f) * height});
    return bubble;
}

}  // namespace SLOTCOMMON_NS
