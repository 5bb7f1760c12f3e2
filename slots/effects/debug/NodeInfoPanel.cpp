#include "slots/effects/debug/NodeInfoPanel.h"

#include "framework/FormatText.h"
#include "slots/effects/debug/NodeTexts.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr float kInfoWidth = 450, kInfoHeight = 250, kInfoMiddle = kInfoWidth / 2;

}  // namespace

NodeInfoPanel::NodeInfoPanel(Node* node)
    : DebugBox({{0, 0, kInfoWidth, kInfoHeight}, {51, 51, 51, 204}}), m_pNode(node) {
    Listen([this](Touch* touch) { m_grip = getPosition() - touch->getLocation(); })->onTouchMoved =
        [this](Touch* touch, Event*) { setPosition(touch->getLocation() + m_grip); };
    AddBorder();
    Add(this, {{420, 220, 30, 30}, kRed, "X", 16, "CloseInfo"}, [this] { onClose(); });
    AddText(this, "TitleLabel", 18, {kInfoMiddle, 230})->setString(CleanTypeName(*node) + " info");
    AddText(this, "TagLabel", 14, {kInfoMiddle, 200})->setString(FormatText("Tag: %d", node->getTag()));
    AddText(this, "PositionLabel", 14, {kInfoMiddle, 180});
    AddText(this, "SizeLabel", 14, {kInfoMiddle, 160});
    AddText(this, "VisibleLabel", 14, {kInfoMiddle, 140});
    AddText(this, "ResourceLabel", 14, {kInfoMiddle, 65})->setMaxLineWidth(kInfoWidth - 20);
    m_pVisibleBox = Add(this, {{265, 130, 20, 20}, kGreen, "", 12, "ToggleNode"}, [this] {
        onToggle();
        UpdateSizeDisplay();
    });
    CreateDirectionButtons();
    CreateScaleButtons();
    UpdatePositionDisplay();
    UpdateSizeDisplay();
}

void NodeInfoPanel::AddBorder() {
    constexpr float kLine = 2;
    for (const Rect& edge : {Rect(0, 0, kInfoWidth, kLine), Rect(0, kInfoHeight - kLine, kInfoWidth, kLine),
                             Rect(0, 0, kLine, kInfoHeight), Rect(kInfoWidth - kLine, 0, kLine, kInfoHeight)})
        Add(this, {edge, {204, 204, 204, 255}});
}

void NodeInfoPanel::AddButton(const Vec2& place, const char* name, const char* mark,
                              std::function<void(Node&)> change) {
    Add(this, {{place, {30, 30}}, kBlue, mark, 16, name}, [this, change] {
        if (!m_pNode) return;
        change(*m_pNode.get());
        UpdatePositionDisplay();
        UpdateSizeDisplay();
    });
}

void NodeInfoPanel::CreateDirectionButtons() {
    const auto by = [](Vec2 way) {
        return [way](Node& node) { node.setPosition(node.getPosition() + way); };
    };
    AddButton({50, 200}, "MoveUp", "^", by({0, 1}));
    AddButton({50, 140}, "MoveDown", "^", by({0, -1}));
    AddButton({20, 170}, "MoveLeft", "<", by({-1, 0}));
    AddButton({80, 170}, "MoveRight", ">", by({1, 0}));
    find("MoveDown")->setScaleY(-1);
}

void NodeInfoPanel::CreateScaleButtons() {
    static constexpr float kStep = 0.1f, kSmallest = 0.1001f;
    AddButton({400, 175}, "Grow", "+", [](Node& node) { node.setScale(node.getScale() + kStep); });
    AddButton({360, 175}, "Shrink", "-", [](Node& node) {
        if (node.getScale() - kStep > kSmallest) node.setScale(node.getScale() - kStep);
    });
}

void NodeInfoPanel::UpdatePositionDisplay() {
    if (!m_pNode) return;
    Write("PositionLabel",
          FormatText("Position: (%.1f, %.1f)", m_pNode->getPositionX(), m_pNode->getPositionY()));
}

void NodeInfoPanel::UpdateSizeDisplay() {
    if (!m_pNode) return;
    const Size size = m_pNode->getContentSize();
    const bool isSeen = m_pNode->isVisible();
    Write("SizeLabel", FormatText("Size: (%d, %d) Scale: %.2f", static_cast<int>(size.width),
                                  static_cast<int>(size.height), m_pNode->getScale()));
    Write("VisibleLabel", isSeen ? "Visible: Yes" : "Visible: No");
    Write("ResourceLabel", GetNodeResourceInfo(*m_pNode.get()));
    m_pVisibleBox->setColor(isSeen ? Color3B(0, 255, 0) : Color3B(255, 0, 0));
    m_pVisibleBox->Caption().setString(isSeen ? "V" : "H");
}

}  // namespace SLOTCOMMON_NS
