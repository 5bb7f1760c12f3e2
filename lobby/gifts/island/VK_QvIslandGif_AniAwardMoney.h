// The pop-up for the awards of an island.
#pragma once

#include <vector>

#include "common/IGameBaseCallBack.h"
#include "common/award/AwardWindow.h"
#include "framework/WeakListener.h"
#include "lobby/logic/records/Activities.h"

// They are booked already. The listener, which may be null, hears CallBackGetAward with the kind when the
// player has seen them.
class VK_QvIslandGif_AniAwardMoney : public AwardWindow {
public:
    VK_QvIslandGif_AniAwardMoney(IGameBaseCallBack* listener, std::vector<OneIslandAwardInfoDef> awards,
                                 int kind)
        : m_pListener(listener), m_vcAward(std::move(awards)), m_iKind(kind) {}

private:
    void Build() override;
    void AddFreeSpinTips();
    void OnBtnConfirm();

    const WeakListener<IGameBaseCallBack> m_pListener;
    const std::vector<OneIslandAwardInfoDef> m_vcAward;
    const int m_iKind;
};
