// The base of screens that offer a new version of the application and follow its download.
#pragma once

#include <string>
#include <vector>

#include "framework/PZGameLayer.h"
#include "lobby/logic/ILogicLayerInterface.h"
#include "platform/osapiBaseData.h"

enum UPLayerBaseHandlerType {
    UPLB_Process,       // {percentage}
    UPLB_BeginInstall,  // nothing
    UPLB_Result,        // {result, error}
};

// Whoever builds on it makes it the listener of the lobby's logic; that ends when it leaves. A script
// function for an event (ScriptHost::setObjectHandler, with the layer and a UPLayerBaseHandlerType) replaces
// what the layer would show.
class VK_UpdatePackageLayerBase : public PZGameLayer, public ILogicLayerInterface {
public:
    VK_UpdatePackageLayerBase() { SetNeedDiableOtherTouch(true); }
    void onExit() override;

    // The kind is a GameUpVerType. With any other, and without a text, it's as the server has said; the layer
    // goes if that offers nothing.
    void ShowDefaultAskIfDownload(const std::string& text, int kind);
    void onBtnDownload(Ref*);
    void onBtnCancel(Ref*) { removeFromParent(); }
    // It becomes a child unless it has a parent.
    void setProcessLabel(Label* label, const std::string& format = "%d%%");

    virtual void CallBackDownloadProcess(int percent);
    virtual void CallBackBeginInstall();
    virtual void CallBackResult(int result, int errorType);
    void CallBackUpdateInstallResult(int result, int errorType) override {
        CallBackResult(result, errorType);
    }
    void CallBackUpdateInstallStatus(int status, int done, int total) override;

    // Each list that isn't empty is one argument. What the function answers; 0 if there is none.
    int CallLuaHandlerWithParams(UPLayerBaseHandlerType type, const osapiBaseData& data,
                                 bool logsMissing = false);

private:
    int HandlerOf(UPLayerBaseHandlerType type) const;

    WeakRef<Label> m_pProcessLabel;
    std::string m_strProcessFormat;
};
