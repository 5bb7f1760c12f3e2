// The draw of a talisman, and what has come of it.
#pragma once

#include <string>
#include <vector>

#include "common/IGameBaseCallBack.h"
#include "common/animation/ExSkeletonAnimation.h"
#include "framework/PZGameLayer.h"
#include "framework/WeakListener.h"

// From the profile the player draws here; other windows have won a talisman for him and only show it. If he
// has one already, he keeps that or takes the new one. Until he has chosen, whoever opens the window gets
// that question.
class VK_LuckyTaisSysDrawLayer : public PZGameLayer {
public:
    enum Mode { kFromProfile, kFromSignIn, kFromLuckyGift, kFromIsland };
    // What the host hears through CallBackYunDaoCommon. After kDone it removes this window.
    enum News { kHasAnother = 2, kHasPaid = 3, kDone = 4 };
    static constexpr const char* kName = "pLuckyTaisSysDrawLayer";

    // The host may be null.
    VK_LuckyTaisSysDrawLayer(Mode mode, IGameBaseCallBack* host) : m_iShowType(mode), m_pHost(host) {
        setName(kName);
    }

    void onEnter() override;
    void OnTimer(int id) override;

private:
    // --- VK_LuckyTaisSysDrawLayer.cpp: the draw
    void ShowDrawView();
    void ShowDrawsLeft();
    void ShowClock();
    void onBtnDraw();
    void onGotoDraw();
    void GoToCharge();
    void Close();
    void ShowDrawn(int64_t cost);
    // After a draw of which nobody knows whether it was made.
    void ShowWhatIsLeft();
    // Asks for a no or a yes.
    void Ask(const std::string& picture, std::function<void()> yes);
    void TellHost(News news) { m_pHost.Call(&IGameBaseCallBack::CallBackYunDaoCommon, news, 0); }
    // A part of the present view only.
    void Show(ExSkeletonAnimation* skeleton, const char* slot, Node* part);
    // The skeleton in the middle plays that animation, at whose end the present view is no longer seen.
    void LeaveView(const std::string& animation, const std::string& loop);

    // --- TalismanResult.cpp
    void ShowDrawResultInfo();
    // "ex_to_replace_d" after a draw, else "replace_cx_d".
    std::string Entrance(const std::string& view, char layer) const;
    void ShowChoice();
    void ShowCongratulations(const char* title, float shareDelay);
    void onBtnConfirm();
    void FlyToProfile();
    void onBtnCancelChange();
    void onBtnConfirmChange();
    void Replace();
    bool HostRemovesIt() const { return m_iShowType == kFromSignIn || m_iShowType == kFromIsland; }

    // --- TalismanShare.cpp
    void onBtnShare();
    void CallBackShot(bool saved, const std::string& path);
    void NextFrameShare(const std::string& path);
    void SaveCallBack(bool saved, const std::string& path);

    const Mode m_iShowType;
    const WeakListener<IGameBaseCallBack> m_pHost;
    int64_t m_llDrawCost = 0;  // of the next draw, unless that is free
    int m_iSecondsLeft = 0;    // to the next draws
    bool m_bLeaving = false;
    bool m_bRefused = false;  // the server doesn't let him take the new one

    RefPtr<ExSkeletonAnimation> m_pAniDown, m_pAniMid, m_pAniUp;
    RefPtr<Node> m_pMaskLayer;
    RefPtr<ui::Button> m_pBtnClose, m_pBtnShare;
    RefPtr<Label> m_pLabelTime;  // null unless he has seen the draw
    std::vector<RefPtr<Node>> m_vcViewParts;
};
