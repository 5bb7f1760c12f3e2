// A developer's panel above a slot game: test buttons, pause, and a list of the screen's nodes.
#pragma once

#include <string>
#include <vector>

#include "framework/PZGameLayer.h"
#include "slots/effects/debug/NodeInfoPanel.h"

namespace SLOTCOMMON_NS {

class Slot_BaseMainUILayer;

// Nothing opens it. While a theme is being built, its screen makes one, calls initInfo and adds it last. The
// theme's own names its buttons in onEnter, and overrides CallBackTestInfo.
class Slot_DebugButton : public PZGameLayer {
public:
    enum Row { kTestRow = 1, kSecondRow = 2 };  // a mode has these bits

    // --- Slot_DebugButton.cpp: the buttons
    virtual void initInfo(Slot_BaseMainUILayer* screen, int mode, int testButtons, int secondRow);
    void onEnter() override;
    virtual void OnCreateTestBtn();
    virtual void SetBtnName(int index, const std::string& text, int row);
    // A test button has been pressed, and one of the second row. Both count from 0.
    virtual void CallBackTestInfo(int index) {}
    // The kinds 1 and 2 are asked of the room as spins.
    virtual void CallBackDebugInfo(int kind);
    // Shows the buttons, or folds them away.
    void CallBackTestBtnDown();

    void onTouchesBegan(const std::vector<Touch*>& touches, Event*) override;
    void onTouchesEnded(const std::vector<Touch*>& touches, Event*) override;
    void onTouchesCancelled(const std::vector<Touch*>&, Event*) override { m_pPressed = nullptr; }

    // --- NodeList.cpp: the nodes
    void RefreshSceneNodes();
    // An entry has been tapped, and its expand box.
    void CallBackUIInfo(int entry);
    void CallBackDownInfo(int entry);
    void OnHeaderDrawNodeClicked();

protected:
    // "freeEnter", "freeWin" and the others that most themes have.
    void NameUsualButtons();

    WeakRef<Slot_BaseMainUILayer> m_pMainUILayer;

private:
    // Its id is its place in the list, which is that of a depth-first walk.
    struct UIInfo {
        int parent;
        int depth;
        WeakRef<Node> node;
        bool isExpanded = false;
        WeakRef<DebugBox> box = nullptr, expandBox = nullptr;
    };

    std::vector<WeakRef<DebugBox>> AddRow(int count, float x);
    void AddControls();

    void CreateNodeList();
    void ShowAllChildNodes(Node* node, int parent, int depth);
    void createUiList();
    void refreshUiList();
    void ToggleNode(int entry);
    void CreateSmallPanel();
    void CloseSmallPanel();

    int m_iMode = 0, m_iTestCount = 0, m_iSecondCount = 0;
    bool m_bExpanded = true;
    std::vector<WeakRef<DebugBox>> m_vcTestBtn, m_vcSecondBtn;
    WeakRef<DebugBox> m_pToggle, m_pExpandBox, m_pPressed;

    WeakRef<ui::ScrollView> m_pNodeList;
    std::vector<UIInfo> m_vcUIInfo;
    int m_iSelected = -1;
    WeakRef<Label> m_pSelectedType;
    WeakRef<NodeInfoPanel> m_pInfoPanel;
    Vec2 m_ptInfoPanel{100, 300};
};

}  // namespace SLOTCOMMON_NS
