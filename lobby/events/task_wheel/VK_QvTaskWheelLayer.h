// The wheel whose spins are earned by tasks.
#pragma once

#include <array>
#include <string>
#include <vector>

#include "common/IGameBaseCallBack.h"
#include "framework/PZGameLayer.h"
#include "framework/WeakListener.h"
#include "lobby/logic/IWebMsgInterface.h"
#include "lobby/logic/models/VK_QvTaskWheelModel.h"

// Shows VK_QvTaskWheelModel: six tasks at the left, six segments at the right, each of which is won once. The
// wheel doesn't turn: lights chase over its open segments until the server has chosen one.
class VK_QvTaskWheelLayer : public PZGameLayer, public IGameBaseCallBack, public IWebMsgInterface {
public:
    // With kUseTaskWheel. 0 and 1 are that it opens; the value of kInvites is an InviteUse.
    enum Use { kGoesToTask = 2, kAsksForReferrer, kInvites, kNamesReferrer };
    enum InviteUse { kOpensPage, kCopiesId, kSharesId };
    static constexpr int kEnterCaption = 52;

    explicit VK_QvTaskWheelLayer(IGameBaseCallBack* host);

    // --- VK_QvTaskWheelLayer.cpp
    void onEnter() override;
    void onExit() override;
    // Also while it spins.
    void Close();

    // --- WheelChase.cpp
    void OnTimer(int id) override;
    void CallBackHandleWebMsg(int type, int result, const std::string& text) override;
    // A prize has been shown, or the player has named who has invited him.
    void CallBackGetAward(int kind, int64_t amount) override;

private:
    static constexpr int kSegments = 6;
    static constexpr const char* kSkeleton = "vorn_testspin_Eff_lobby";
    static constexpr Vec2 kPrizePlaces[kSegments] = {{0, 160},  {146, 76},   {146, -90},
                                                     {0, -168}, {-146, -90}, {-146, 76}};
    static VK_QvTaskWheelModel& Model() { return *VK_QvTaskWheelModel::getInstance(); }

    // --- VK_QvTaskWheelLayer.cpp
    void AddSpecialPrize();
    void AddReferrerEntry();
    void AddWheel();
    void AddSpinButton();
    void RrfreshWheelMask();
    void RefreshBtnContent();
    void OnBtnLink();
    void onBtnClose();

    // --- WheelTasks.cpp
    void AddTaskRow(size_t row);
    void RefresLeftTaskBtnState(int taskId, bool animated);
    void OnBtnGoToTask(int taskId);
    void OnBtnGetTaskReward(int taskId);
    void ShowInViteLayer();

    // --- WheelChase.cpp
    void OnBtnSpin();
    void SpinLastSegment();
    void GiveUp(const std::string& text);
    void ShowTurnAni(int pass);
    void ShowEndAni();
    void ShowEndRewardAni(int segment);
    void ShowRewardAni();
    void CallbackGotoMail();
    void ReturnToIdle();
    void DarkenLights();

    const WeakListener<IGameBaseCallBack> m_pCallBack;
    RefPtr<Node> m_pMainNode, m_pWheel;
    std::array<RefPtr<Node>, kSegments> m_pTaskBtnNode, m_pLight, m_pMask;
    RefPtr<SkeletonAnimation> m_pSpinAni, m_pWheelBgAni;
    RefPtr<ui::Button> m_pBtnSpin;
    RefPtr<Label> m_pSpinNum;
    std::vector<int> m_vcChase;  // the segments that were open at the start of the spin
    bool m_bHaveRes = false, m_bBusy = false;
    bool m_hasTimedOut = false;  // the spin under way
    float m_fSlowness = 0;  // seconds that each step of the chase takes longer, for the segments that are won
};
