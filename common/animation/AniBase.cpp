#include "common/animation/AniBase.h"

void AniActionBase::onEnter() {
    AniBase::onEnter();
    CallBackAniStart();
}

void AniActionBase::onExit() {
    AniBase::onExit();
    m_bStart = false;
}

void AniActionBase::CallBackAniStart() {
    if (m_bStart) return;
    m_bStart = true;
    AniBase::CallBackAniStart();
}

void AniActionBase::SetCallBackInfo(int id, EndCallBack callBack, Bytes data) {
    m_iCallBackID = id;
    m_funcEnd = std::move(callBack);
    m_strData = AsText(data);
}

void AniActionBase::CallFuncActionEnd() {
    m_bEnd = true;
    m_bStart = false;
    const RefPtr<Node> self = this;
    const EndCallBack callBack = m_funcEnd;
    const std::string data = m_strData;
    if (callBack) callBack(m_iCallBackID, 0, AsBytes(data));
    if (m_bAutoRemove && !dynamic_cast<IAniQueue*>(getParent())) removeFromParent();
}
