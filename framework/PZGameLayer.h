// The base of every screen, window, pop-up and game view.
#pragma once

#include <deque>
#include <functional>
#include <memory>
#include <string>
#include <type_traits>
#include <utility>
#include <vector>

#include "framework/Bytes.h"
#include "framework/PZDataForLua.h"
#include "framework/framework.h"

class PZLoadingBase;

// Adds to the engine's layer what a screen needs beside its looks: numbered timers, jobs for the next frames,
// sprite sheets that are released when it leaves, step-by-step loading behind a loading node, modal touch,
// and the callbacks through which web results and downloads come back.
//
// Leaving the stage ends everything: children, timers, jobs, sheets and script handlers are gone afterwards.
// Any callback may remove the layer.
class PZGameLayer : public Layer {
public:
    // With a loading node the layer loads its resources in steps once it is on stage (see
    // CallBackLoadResource). Like any node it comes from `make`; the layer keeps it.
    explicit PZGameLayer(PZLoadingBase* loading = nullptr);
    ~PZGameLayer() override;
    static PZGameLayer* create() { return make<PZGameLayer>(); }

    void onEnter() override;
    void onExit() override;
    void cleanup() override;
    void setVisible(bool visible) override;

    // Runs the job now or, while the layer is hidden, as soon as it's shown again; of several with one name
    // only the last. For parts that are built by the shape of the screen, which a game in front may have
    // turned. What still waits when the layer leaves the stage never runs.
    void WhenSeen(const std::string& name, std::function<void()> job);

    // --- PZGameLayerTimers.cpp: timers and jobs. Timers wait while the layer is off stage or paused.
    // Calls OnTimer(id) every `interval` real seconds, also while a slot game runs faster, `repeat` times; 0
    // or less is until it's killed. A timer that is there already starts anew. At most one call a frame; what
    // a late frame owes comes in the next ones, so that countdowns keep up with a server.
    void SetTimer(int id, float interval, int repeat = 0);
    void KillTimer(int id);
    void KillAllTimer();
    // The same with a script function, which hears the id as a text after OnTimer has. These run faster with
    // the game.
    void SetLuaTimer(int handler, int id, float interval, int repeat);
    void KillLuaTimer(int id);

    // Jobs run in the order queued, one every 0.05 seconds, once the next frame has been drawn: a job that
    // blocks finds "please wait" on the screen. Those still waiting when the layer leaves the stage never
    // run.
    using Job = std::function<void(Ref* argument)>;
    // The job gets the argument, or the layer if there is none.
    void AddNextFrmaeToDoNew(const Job& job, Ref* argument = nullptr);
    // Calls a member function of the target, or of the layer if there is none, with the layer as its
    // argument.
    template <class T>
    void AddNextFrameToDo(void (T::*method)(Ref*), std::type_identity_t<T>* target = nullptr) {
        if (!target) target = dynamic_cast<T*>(this);
        if (target) AddNextFrmaeToDoNew([this, method, target](Ref*) { (target->*method)(this); }, target);
    }
    // The number of the entry that holds the function.
    unsigned AddLuaNextFrameToDo(int handler);

    // --- PZGameLayer.cpp: resources, counted by PZResourceManage. What isn't removed goes when the layer
    // leaves the stage.
    void AddPlist(const std::string& name);
    void RemovePlist(const std::string& name);
    // Counts the use of a picture that somebody else loads.
    void AddTextureNoLoad(const std::string& name);
    void RemoveTextureNoLoad(const std::string& name);

    // Loads without a loading node, in one go.
    void LoadAllResource();

    // While the layer is on stage, nothing that was there before it hears touches or keys. To be set before.
    void SetNeedDiableOtherTouch(bool disable) { m_bDisableOtherTouch = disable; }
    // Moves all direct children.
    void SetAllElementPosMove(int dx, int dy);

    // --- what a screen overrides
    virtual void OnTimer(int id) {}
    // One step of loading: gets the progress in percent and answers the next one, until that is exactly 100.
    virtual int CallBackLoadResource(int progress) { return 0; }
    virtual void CallBackLoadingEnd() {}
    // The answer to a web request of this layer: `err` is the web client's result, `tag` the request's.
    virtual void CallBackAsyncHttpRes(Bytes data, const std::string& url, int tag, int err);
    virtual void CallBackDownloadVerFileDone();
    virtual void CallBackDownloadFileDone(const std::string& fileName, int iHaveDoneNum, int iTotalFileNum);
    virtual void CallBackDownloadProcessSize(const std::string& fileName, int iHaveDoneSize, int iTotalSize,
                                             int iHaveDoneNum, int iTotalFileNum);
    virtual void CallBackDownloadError(const std::string& fileName, int iErrorType);
    virtual void CallBackDownloadUnZipBegin(const std::string& fileName);
    virtual void CallBackDownloadUnZipOK(const std::string& fileName);
    virtual void CallBackVerAllDownOK(const std::string& fileName);

    // --- PZGameLayerScript.cpp: screens written in script. What the callbacks above don't find overridden
    // goes to these functions. Both return the number of the entry that holds the function.
    unsigned SetLuaHttpAsyResHandle(int handler);
    unsigned SetLuaFileDownLoadHandle(int handler);
    // Buffers that all layers share: the last web result, the last blocking reply, the next request's body.
    enum class PZDataForLuaType { AsyRes, BlockRes, HttpSend };
    // Null for anything else.
    static PZDataForLua* GetPZDataForLua(PZDataForLuaType type);
    // Web requests whose body is in the buffer for it. The first waits for the reply, which is in its buffer
    // then, and returns the web client's result; the second brings it to the target's CallBackAsyncHttpRes.
    int BlockGetWebsiteContent(const std::string& url);
    void AsyncGetWebsiteContent(const std::string& url, PZGameLayer* target, int tag);

    // Whoever holds requests of layers asks to hear of each layer that goes, and forgets what it has for it.
    // The layer can no longer be used then.
    static void WhenLayerGoes(std::function<void(const PZGameLayer*)> forget);

private:
    struct TimerElement;
    struct NextFrameToDoInfo {
        Job job;
        RefPtr<Ref> argument;  // null for the layer, which mustn't keep itself alive
        RefPtr<ScriptHandlerEntry> handler;
        unsigned frame = 0;  // when it was queued
    };

    void OnTimerElement(float seconds);
    void CountTime(float seconds);
    void CallTimer(TimerElement& timer);
    std::shared_ptr<TimerElement> FindTimer(int id, bool numbered, bool scripted) const;
    // A new one, unless there is one already.
    TimerElement& StartTimer(std::shared_ptr<TimerElement> timer, int id, float interval, int repeat);
    void OnDoNextFrameTimer(float);
    void AddJob(NextFrameToDoInfo job);
    void DropTimersAndJobs();
    void OnLoadingTimer(float);
    void ReleaseResources();
    // Calls the function with the event's name and, if there is one, its text.
    static void PostScriptEvent(ScriptHandlerEntry* handler, std::string_view name,
                                const std::string& json = {});

    RefPtr<PZLoadingBase> m_pLoading;
    int64_t m_llLoadingStart = 0;  // milliseconds of the steady clock
    std::vector<std::string> m_vcPlist, m_vcTexture;
    std::deque<NextFrameToDoInfo> m_vcNextFrameToDo;
    std::vector<std::pair<std::string, std::function<void()>>> m_whenSeen;
    std::vector<std::shared_ptr<TimerElement>> m_vcTimer;
    bool m_bDisableOtherTouch = false;
    RefPtr<ScriptHandlerEntry> m_pLuaHttpAsyRes, m_pLuaFileDownLoad;
};
