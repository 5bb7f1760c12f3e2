// The test panel's list of the screen's nodes.
#include "slots/effects/debug/NodeTexts.h"
#include "slots/effects/debug/Slot_DebugButton.h"
#include "slots/framework/screen/Slot_BaseMainUILayer.h"

namespace SLOTCOMMON_NS {

namespace {

// The root has depth 0, so the list reaches five levels below it, and deeper nodes are left out.
constexpr int kDeepestEntry = 5;
constexpr const char* kOutline = "OutlineLayer";

}  // namespace

void Slot_DebugButton::CreateNodeList() {
    m_pNodeList = ui::ScrollView::create();
    m_pNodeList->setContentSize({300, 600});
    m_pNodeList->setDirection(ui::ScrollView::Direction::Both);
    m_pNodeList->setBounceEnabled(true);
    m_pNodeList->setScrollBarEnabled(true);
    m_pNodeList->setSwallowTouches(false);
    addChild(m_pNodeList.get());
    createUiList();
}

// The window goes first, because its toggle holds an entry number of the old list. The rebuilt
// entries all start collapsed, so the last call opens entry 0 and shows the root's direct
// children; with an empty list it does nothing.
void Slot_DebugButton::RefreshSceneNodes() {
    if (!m_pNodeList) return;
    CloseSmallPanel();
    createUiList();
    CallBackDownInfo(0);
}

// An entry is stored before its children, so a parent's id is smaller than theirs, which
// refreshUiList relies on. A root with the children A and C, where A holds B, gives A 1, B 2 and C
// 3, with the parents 0, 1 and 0. The panel skips itself and all below it.
void Slot_DebugButton::ShowAllChildNodes(Node* node, int parent, int depth) {
    if (!node || node == this || depth > kDeepestEntry) return;
    const int id = static_cast<int>(m_vcUIInfo.size());
    m_vcUIInfo.push_back({parent, depth, node});
    for (const RefPtr<Node>& child : node->getChildren()) ShowAllChildNodes(child, id, depth + 1);
}

void Slot_DebugButton::createUiList() {
    m_pNodeList->removeAllChildren();
    m_vcUIInfo.clear();
    m_iSelected = -1;
    ShowAllChildNodes(m_pMainUILayer.get(), -1, 0);
    for (int id = 0; id < std::ssize(m_vcUIInfo); ++id) {
        UIInfo& entry = m_vcUIInfo[id];
        const std::string name = "Entry" + std::to_string(id);
        entry.box = DebugBox::Add(
            m_pNodeList.get(), {{0, 0, 140, 40}, DebugBox::kBlue, CleanTypeName(*entry.node.get()), 14, name},
            [this, id] { CallBackUIInfo(id); });
        // Two units wider than the box on each side and drawn behind it, so it shows as a rim
        // while the node is visible.
        Node* outline =
            DebugBox::Add(entry.box.get(), {.area = {-2, -2, 144, 44}, .color = DebugBox::kGreen, .z = -1});
        outline->setName(kOutline);
        outline->setVisible(entry.node->isVisible());
        // In a depth-first walk a first child comes right after its parent, so looking at the next
        // entry is enough. Entries without listed children get no expand box.
        if (id + 1 == std::ssize(m_vcUIInfo) || m_vcUIInfo[id + 1].parent != id) continue;
        entry.expandBox = DebugBox::Add(entry.box.get(), {{-50, 0, 40, 40}, DebugBox::kRed, "", 20, "lab"},
                                        [this, id] { CallBackDownInfo(id); });
    }
    refreshUiList();
}

// What lies below a collapsed entry is collapsed too.
void Slot_DebugButton::refreshUiList() {
    constexpr float kStep = 50;
    std::vector<const UIInfo*> listed;
    for (UIInfo& entry : m_vcUIInfo) {
        // One pass is enough, since the parent's state has been settled before its children are
        // reached.
        const bool isListed = entry.parent < 0 || m_vcUIInfo[entry.parent].isExpanded;
        entry.isExpanded = entry.isExpanded && isListed;
        entry.box->setVisible(isListed);
        if (entry.expandBox) entry.expandBox->Caption().setString(entry.isExpanded ? "<" : ">");
        if (isListed) listed.push_back(&entry);
    }
    m_pNodeList->setInnerContainerSize({300, kStep * listed.size()});
    // The height is read back, so the entries hang from the top of whatever height the list
    // reports. With 600, the first three stand at 550, 500 and 450; one of depth 2 has an x of
    // 120.
    float y = m_pNodeList->getInnerContainerSize().height;
    for (const UIInfo* entry : listed) entry->box->setPosition(100 + 10.0f * entry->depth, y -= kStep);
}

void Slot_DebugButton::CallBackDownInfo(int entry) {
    if (entry < 0 || entry >= std::ssize(m_vcUIInfo) || !m_vcUIInfo[entry].node) return;
    m_vcUIInfo[entry].isExpanded = !m_vcUIInfo[entry].isExpanded;
    refreshUiList();
}

void Slot_DebugButton::CallBackUIInfo(int entry) {
    if (entry < 0 || entry >= std::ssize(m_vcUIInfo)) return;
    const Node* node = m_vcUIInfo[entry].node.get();
    log("Touch :%d", entry);
    log("Node [%d] Resource Path: %s", entry, GetNodeResourcePath(node).c_str());
    // A node that has gone is still logged, but the selection stays as it was.
    if (!node) return;
    m_iSelected = entry;
    m_pSelectedType->setString(CleanTypeName(*node));
    // While the window is open, a tap turns it to this node; otherwise the tap shows or hides the
    // node.
    m_pInfoPanel ? CreateSmallPanel() : ToggleNode(entry);
}

void Slot_DebugButton::ToggleNode(int entry) {
    Node* node = m_vcUIInfo[entry].node.get();
    if (!node) return;
    node->setVisible(!node->isVisible());
    m_vcUIInfo[entry].box->getChildByName(kOutline)->setVisible(node->isVisible());
}

// --- the window about one of them

void Slot_DebugButton::OnHeaderDrawNodeClicked() { m_pInfoPanel ? CloseSmallPanel() : CreateSmallPanel(); }

void Slot_DebugButton::CreateSmallPanel() {
    constexpr int kInFront = 1002;
    // There is one window at a most, and closing the old one also keeps its place for the new one.
    CloseSmallPanel();
    if (m_iSelected < 0 || !m_vcUIInfo[m_iSelected].node) return;
    m_pInfoPanel = make<NodeInfoPanel>(m_vcUIInfo[m_iSelected].node.get());
    m_pInfoPanel->onClose = [this] { CloseSmallPanel(); };
    // The entry is captured by value, so this window keeps toggling its own node whatever is
    // selected later.
    m_pInfoPanel->onToggle = [this, entry = m_iSelected] { ToggleNode(entry); };
    m_pInfoPanel->setPosition(m_ptInfoPanel);
    addChild(m_pInfoPanel.get(), kInFront);
}

void Slot_DebugButton::CloseSmallPanel() {
    if (!m_pInfoPanel) return;
    // Read before the window is removed, so the next one opens where this one was dragged to.
    m_ptInfoPanel = m_pInfoPanel->getPosition();
    std::exchange(m_pInfoPanel, nullptr)->removeFromParent();
}

}  // namespace SLOTCOMMON_NS
