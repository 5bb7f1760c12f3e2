// Animations that are shown one after the other, or once and then go.
#pragma once

#include <functional>
#include <string>

#include "framework/PZGameLayer.h"

// Its start, its frames and its end are handled by a script, if it has one.
class AniBase : public PZGameLayer {
public:
    enum class ScriptEvent { Start, End, Frame };
    // The script module says here how an animation's script is called; the answer to a frame is whether it
    // has finished.
    using ScriptCall = std::function<int(AniBase* animation, ScriptEvent event, float seconds)>;
    static void SetScriptCall(ScriptCall call) { s_call = std::move(call); }

    virtual void CallBackAniStart() { TellScript(ScriptEvent::Start, 0); }
    virtual void CallBackAniEnd() { TellScript(ScriptEvent::End, 0); }
    // True when the animation has finished.
    virtual bool UpdateFrame(float seconds) { return TellScript(ScriptEvent::Frame, seconds) != 0; }

    bool m_bLockMsg = false;  // while it plays, the game's messages wait
    int m_iAniFrameIndex = 0;

private:
    int TellScript(ScriptEvent event, float seconds) { return s_call ? s_call(this, event, seconds) : 0; }
    static inline ScriptCall s_call;
};

// Ends when its own action says so, with CallFuncActionEnd. It starts once for each stay on the stage.
class AniActionBase : public AniBase {
public:
    using EndCallBack = std::function<void(int id, int, Bytes data)>;

    void onEnter() override;
    void onExit() override;
    void CallBackAniStart() override;
    bool UpdateFrame(float seconds) override { return m_bEnd; }

    // Whether it removes itself at its end. Inside an animation queue the queue does.
    virtual void SetAutoRemove(bool remove) { m_bAutoRemove = remove; }
    // The data is copied.
    virtual void SetCallBackInfo(int id, EndCallBack callBack, Bytes data = {});
    virtual void CallFuncActionEnd();

protected:
    bool m_bEnd = false, m_bStart = false, m_bAutoRemove = true;

private:
    EndCallBack m_funcEnd;
    int m_iCallBackID = -1;
    std::string m_strData;
};

// A parent that removes its animations itself.
class IAniQueue {
public:
    virtual ~IAniQueue() = default;
};
