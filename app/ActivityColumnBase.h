// What the columns of activities beside slots and beside tables have in common.
#pragma once

#include <vector>

#include "app/GameWidgets.h"
#include "framework/PZGameLayer.h"

// A list of icons that the player may fold, scroll in, and drag to either side by its upper end. Its origin
// is the middle of the screen. Which icons there are, and what taps on them do, is left to those who derive.
class ActivityColumnBase : public PZGameLayer {
public:
    void OnClickDownBtn(Ref*);

    bool onTouchBegan(Touch* touch, Event*) override;
    void onTouchMoved(Touch* touch, Event*) override;
    void onTouchEnded(Touch*, Event*) override;
    void onTouchCancelled(Touch* touch, Event* event) override { onTouchEnded(touch, event); }

protected:
    static constexpr Vec2 g_sizeActIcon{100, 90};
    static constexpr float g_fActDragOffsetY = -34;

    // With its upper left corner at home, on either side. It's never higher than so many icons.
    void AddBody(const Vec2& home, float mostRows);
    // With the height and the icons for that, and within the window.
    void SetFolded(bool folded);
    // Without icons it stays hidden.
    void ShowBody(bool shown);
    // One more row; the result is its middle.
    Node* AddIconCell(float scale);
    // Where the small ranking belongs.
    CoinRankPlace PanelPlace() const;
    Rect DragStrip() const;

    virtual void RefreshActIcon() {}
    virtual void ClearAllTips() {}
    virtual void OnScrolling() { ClearAllTips(); }
    virtual void OnDragging(bool isDragging) {}
    // It has come to rest at a side.
    virtual void OnRest() {}

    WeakRef<Node> m_pBg;  // hangs on its upper left corner
    WeakRef<ui::ListView> m_pList;
    std::vector<int> m_vcShowAct;
    bool m_bDragging = false;

private:
    void ResetBgHeight();
    void ReturnToWindow();  // if it has grown out of it
    void ResetBgPos();

    WeakRef<Node> m_pDownBtn, m_pArrow;
    float m_fLeft = 0;  // of the column, when it's at the left side
    float m_fMostRows = 1;
    bool m_bFold = false, m_bGrabbed = false;
    Vec2 m_ptGrabOffset;
};
