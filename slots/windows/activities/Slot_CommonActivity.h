// The column of activities beside the reels.
#pragma once

#include <map>
#include <set>
#include <vector>

#include "slots/framework/screen/Slot_BaseMainUILayer.h"
#include "slots/windows/activities/DigDigIcon.h"

namespace SLOTCOMMON_NS {

// Has an icon for each activity that is open, which the screen hears of when it's tapped. Icons go by
// Slot_BaseGameLogic::ActKind, and dropped props by the lobby's numbers of activities.
class Slot_CommonActivity : public ISlotActivityBar {
public:
    explicit Slot_CommonActivity(Slot_BaseMainUILayer* screen) : m_pMainUILayer(screen) {}

    // --- Slot_CommonActivity.cpp: the bar
    void onEnter() override;
    void OnTimer(int id) override;
    // Reads the order of the icons, which the operator may change.
    virtual void ReadActData();
    // Builds it anew, and unfolded.
    void RefreshAll() override;
    // 2 shows it.
    void hideOrShowBg(int state) override;
    void GetActivityCoinRankPos(int& side, float& y) override;

    // --- Icons.cpp
    void OnClickAcivityBtn(int kind);
    void upCoinRankLevelPlayeAni(int change) override;
    void RefreshDigDigActInfo();
    // With -1 the shovels change their places at once.
    void ChangeDigIconByBet(int betIndex) override;
    void SetDigDigTimeNode();
    void SetDigDigNumNode() override;
    void CallBackAddDropProp(int activityId, int propId, int count, int) override;
    // The icon or, if that is out of sight, the upper end of the bar.
    int GetDropPropPosByActID(int activityId, Vec2& position) override;

private:
    enum Timer { kTipsTimer = 101, kTalismanTimer = 102, kDigDigTimer = 103 };
    static inline std::vector<int> g_vcActIconOrder = {13, 10, 8, 9, 0, 3, 7, 11, 12, 14};

    void CheckShowActNum();
    // The ranking takes its place, and some games hide it for a while.
    void MakeRoom();
    void OnScrolling() override;
    void OnDragging(bool isDragging) override;
    void OnRest() override { CheckShowTips(); }

    void ClearAllActIcon();
    void RefreshActIcon() override;
    // False if the activity has none.
    bool BuildIcon(int kind, Node* icon);
    bool BuildBlinkingIcon(int kind, Node* icon);
    void BuildTalismanIcon(Node* icon);
    void AddIconButton(int kind, Node* icon, ui::Button* button);
    // Null if the bar doesn't have it.
    Node* IconOf(int kind) const;
    // Whether a fifth of it is in sight, and where its middle is then.
    bool CheckActIconIsShow(int kind, Vec2& middle) const;

    // --- Tips.cpp: bubbles beside the icons
    static std::string TipOf(int kind);
    void CheckShowTips();
    void ShowTip(int kind, const Vec2& icon);
    void ClearAllTips() override;

    const WeakRef<Slot_BaseMainUILayer> m_pMainUILayer;
    int64_t m_llLastScrollTime = 0;  // as GetTime tells it

    std::set<int> m_vcTipsAct;  // wait for their icons to come in sight
    std::map<int, WeakRef<Node>> m_icons;
    WeakRef<DigDigIcon> m_pDigDig;
    WeakRef<RedCount> m_pIslandCount;
};

}  // namespace SLOTCOMMON_NS
