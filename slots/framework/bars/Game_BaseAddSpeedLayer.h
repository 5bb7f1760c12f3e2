// The button that makes a slot game run faster.
#pragma once

#include <array>
#include <string>

#include "common/IGameBaseCallBack.h"
#include "framework/PZGameLayer.h"
#include "framework/WeakListener.h"

namespace SLOTCOMMON_NS {

// The speed is the time scale of the whole engine while the button is on stage. Scripts use the class too.
// Its origin is the middle of the screen.
class Game_BaseAddSpeedLayer : public PZGameLayer {
public:
    // The host opens the shop; scripts have none.
    static Game_BaseAddSpeedLayer* create(IGameBaseCallBack* host);
    explicit Game_BaseAddSpeedLayer(IGameBaseCallBack* host);
    // Before it enters. A replay needs no VIP level.
    void init(int order, int gameId, int replay);

    // What has to last so many real seconds is scheduled for as many times this.
    static inline float m_fSlotsTimeScale = 1;
    static inline int m_iSlotsMinSpinGap = 360;  // least milliseconds between two spins; 0 or less is none

    void onEnter() override;
    void onExit() override;
    bool onTouchBegan(Touch* touch, Event* event) override;
    void onTouchMoved(Touch* touch, Event* event) override;
    void onTouchEnded(Touch* touch, Event* event) override;
    void onTouchCancelled(Touch* touch, Event* event) override;

    virtual void ReadActData();
    void UpdateBtn();
    void OnClickBtn(Ref*);
    void OnClickBuyBtn(Ref*);
    void ShowGuide();
    void RemoveGuideTips(float);
    void SaveSpeed();
    void ResetSlotsTimeScale();
    void SmallGameGuideReset();
    void SmallGameGuideLockBtn(bool enabled);
    int GetSpeedIndex() const { return m_iSpeedIndex; }
    void ResetLock();  // the player's VIP level may have changed
    // Not 0 while a bonus or free game allows fewer speeds.
    void setSpeGameControl(int control);

    bool m_bSpeedChanged = false;  // by the player, and not reported yet

protected:
    WeakListener<IGameBaseCallBack> m_pCallBack;
    int m_iSpeedIndex = 0;                                       // 0 to 4
    std::array<int, 5> m_iSpeedMul = {100, 125, 150, 225, 500};  // percent
    int m_iOrder = 0, m_iGameID = 0, m_iReplay = 0;
    // In bonus and free games, while the control isn't 0, only so many speeds; 0 is all.
    int m_iSpeGameSpeedNum = 0, m_iSpeGameControl = 0;

private:
    Vec2 StartPlace() const;
    void CreateButton(const Vec2& place);
    void CreateVipTips(const Vec2& place);
    void CreateGuide(const Vec2& place);
    void EndGuide(int count);
    float ScaleOfLevel() const { return static_cast<float>(m_iSpeedMul[m_iSpeedIndex]) / 100; }
    bool IsLocked() const { return m_pLockSprite && m_pLockSprite->isVisible(); }
    bool IsFarFromButton(const Vec2& point) const;
    void KeepButtonInWindow();

    WeakRef<ui::Button> m_pSpeedBtn;
    WeakRef<Sprite> m_pLockSprite, m_pBtnIcon;
    WeakRef<Label> m_pSpeedLabel;
    WeakRef<Node> m_pVipTipsFrame;
    WeakRef<Node> m_pGuideNode;  // only while it's shown
    bool m_bTouchInBtn = false, m_bDragging = false;
};

}  // namespace SLOTCOMMON_NS
