// The boxes that fall from the sky, as a table shows them.
#pragma once

#include <array>

#include "app/GameWidgets.h"
#include "common/IGameBaseCallBack.h"
#include "common/messages/TipOnce.h"
#include "framework/PZGameLayer.h"
#include "lobby/events/box/SkyFallBox.h"

class VK_SkyFallBoxUI;

// Keeps the player's three places, shows their icon, opens their window and claims boxes, whose rewards the
// host adds. The table hands it its server's notices; none makes one at present.
class VK_QvSkyFallBoxLayer : public PZGameLayer, public IFallBoxWindow {
public:
    explicit VK_QvSkyFallBoxLayer(IGameBaseCallBack* host) : m_pCallBack(host) { shared = this; }
    // The newest one, or null.
    static VK_QvSkyFallBoxLayer* sharedSkyFallLayer() {
        return static_cast<VK_QvSkyFallBoxLayer*>(shared.get());
    }

    void onEnter() override;
    void OnTimer(int) override;

    void OnSetBoxData(const GetTJBXUserInfoNotice& notice);
    void HandleGetOneBox(const CreateOneTJBXInfoNotice& notice);
    void ShowBoxIcon(bool show);
    void ShowBoxUI(bool show) override;
    void GetBoxReward(int place);
    void ShowBoxRewardLayer(int type, int kind, int64_t amount);

    const UserTJBXActOneBoxInfo& Box(int place) const { return m_boxes[place]; }
    int UnlockVip() const { return m_iUnlockVip; }

    // --- to be set before the icon is shown
    Vec2 m_ptIcon;
    int m_iTipsSide = kArrowBottom;

private:
    void TakeBox(int place, UserTJBXActOneBoxInfo box);
    TimedTip Tip(const char* name, int text, int arrow) const;
    void onBtnOpenBoxLayer();
    void ShowBoxCanOpenTips(int wording);
    void SetBoxAni();
    void ShowCreateOneBoxAni(int type);
    void TakeReward(int place, int kind, int64_t amount);

    const WeakListener<IGameBaseCallBack> m_pCallBack;
    int m_iUnlockVip = 0;
    std::array<UserTJBXActOneBoxInfo, sky_fall::kPlaces> m_boxes;
    bool m_bCanClaim = false;  // as the icon shows it
    bool m_bBusy = false;      // from a claim until its reward has been shown
    bool m_bFalling = false;
    int64_t m_llLastClick = -1;  // seconds of the steady clock
    WeakRef<Node> m_pIcon, m_pRewardLayer;
    WeakRef<VK_SkyFallBoxUI> m_pBoxUI;
};
