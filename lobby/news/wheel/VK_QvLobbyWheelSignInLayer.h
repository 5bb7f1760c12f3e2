// The daily sign-in wheel: eight prizes, and seven days that say how often it may be spun.
#pragma once

#include <optional>

#include "common/WheelSpin.h"
#include "common/animation/ExSkeletonAnimation.h"
#include "common/award/PrizeToCome.h"
#include "lobby/logic/IWebMsgInterface.h"
#include "lobby/news/wheel/WheelSign_AniAwardMoney.h"

// Opens once the server has told the prizes. The server also says what a spin wins; the host books it when
// the player has taken it. After the last spin the window closes, or hands over to the paid wheel.
class VK_QvLobbyWheelSignInLayer : public PZGameLayer,
                                   public IGameBaseCallBack,
                                   public IWebMsgInterface,
                                   public IWheelAwardOwner {
public:
    explicit VK_QvLobbyWheelSignInLayer(IGameBaseCallBack* host) : m_pHost(host) {}

    void onEnter() override;
    void onExit() override;
    void OnTimer(int id) override;
    void CallBackHandleWebMsg(int type, int result, const std::string& text) override;
    void CallBackGetAward(int type, int64_t amount) override;
    void CallBackGotoUserProp(int type) override;
    // The talisman has been drawn.
    void CallBackYunDaoCommon(int, int) override;

private:
    static constexpr Vec2 kWheelCentre{267, -1};
    static constexpr const char *kAmountFont = "VK_spin_num.fnt", *kAmountName = "CellCountLb";
    static constexpr const char* kEffects = "eff_spine_VK_spin_zpqd";

    // --- SignInLayout.cpp
    void AddWheel();
    void AddBoard();
    static Node* CreateDayNode(bool isOpen, int day, int spins);
    void AddSpinButton();
    void AddCloseButton();
    void RefreshBtnContent(int left);
    void ShowWaitingFace();

    // --- a spin, from the tap to the prize
    void OnClickBtnStart();
    void ShowSignFinishAni();
    void StartRound();
    void EndRound(float seconds);
    void CallFuncShowTurnLightAni();
    void SetTargetFont(const std::string& font);
    void ShowAward();
    void Fail(const std::string& text, const Job& leave);
    void onBtnClose();

    WeakListener<IGameBaseCallBack> m_pHost;
    RefPtr<Node> m_pRoot, m_pWheel;
    RefPtr<Node> m_pToday;  // null without spins
    RefPtr<ui::Widget> m_pBtnClose, m_pHitArea;
    RefPtr<Sprite> m_pBtnContent;
    RefPtr<ExSkeletonAnimation> m_pButtonAni, m_pLampAni;
    WheelSpin m_spin;
    std::optional<PrizeToCome> m_prize;
    int m_iTargetSlot = 0;  // stays if the prize isn't on the wheel
    bool m_hasTimedOut = false;
};
