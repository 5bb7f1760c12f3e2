#include "slots/families/threepots/ThreePotsCoin.h"

#include "framework/RunLater.h"
#include "slots/families/threepots/ThreePotsPick.h"

namespace SLOTCOMMON_NS {

void ThreePotsCoin::CreateFace() {
    m_pAni = AddSkeleton(this, m_strSkeleton, {.loop = "jinbi_idle_jin"}, SetCardSize({170, 160}), 50);
}

// The skeleton counts the kinds the other way round.
std::string ThreePotsCoin::AnimationOf(const char* what) const {
    return what + std::to_string(ThreePots::kUpgradeCoin + 1 - m_iValue);
}

void ThreePotsCoin::rotation(int kind) {
    m_iValue = kind;
    m_pAni->stopAllActions();
    m_pAni->setPosition(kMiddle);
    PlayMotion(m_pAni.get(), {AnimationOf("jinbi_fan_jp")});
    RunLater(this, 1.5f, [this] { funcRotation1(); });
}

void ThreePotsCoin::winning(int kind) {
    if (m_bTurned && kind == m_iValue) PlayMotion(m_pAni.get(), {AnimationOf("jinbi_pay_jp")});
}

void ThreePotsCoin::funcRotation1() {
    m_bTurned = true;
    Owner<ThreePotsPick>()->CallBackRotation(m_iValue, m_bLast);
}

void ThreePotsCoin::ShowLoopEffect(int kind, int before) {
    if (!m_bTurned || kind != m_iValue) return;
    PlayMotion(
        m_pAni.get(),
        {.loop = before == 0 ? FirstLoop() : AnimationOf(before == 1 ? "jinbi_pay_jp" : "z_jinbi_pay_jp")});
}

void ThreePotsCoin::pauseEff(int kind) {
    if (kind != m_iValue) m_pAni->pause();
}

}  // namespace SLOTCOMMON_NS
