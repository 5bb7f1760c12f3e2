/*
 * Asks about a new version, sends a yes to the browser and shows how the installation goes. The
 * logic's status reports are sorted into progress and the start of the installation, while results
 * come in by a way of their own. For each of these events a script function is looked up first,
 * and only progress and failures have a display of their own without one. The question and the
 * label are found again by their child names, which ties the two together.
 */
#include "update/VK_UpdatePackageLayerBase.h"

#include <algorithm>

#include "app/GameSceneBase.h"
#include "common/messages/GameMsgBox.h"
#include "engine/script/ScriptValue.h"
#include "lobby/logic/Shorthands.h"
#include "update/VK_QvGameUpVerInfoLayer.h"

namespace {

constexpr const char *kQuestionName = "askLayer", *kLabelName = "processLabel";

// How many values that has pushed.
template <class T>
int PushUnlessEmpty(lua_State* state, const std::vector<T>& list) {
    // An empty list leaves no gap: if only the strings are filled, they are the function's first
    // argument.
    if (list.empty()) return 0;
    pushScriptValue(state, list);
    return 1;
}

}  // namespace

void VK_UpdatePackageLayerBase::onExit() {
    PZGameLayer::onExit();
    m_pProcessLabel = nullptr;
    // This is cleared without a look at who is registered, so a layer that takes over has to
    // register after this exit.
    Logic().m_pLogicLayerInterface = nullptr;
}

void VK_UpdatePackageLayerBase::ShowDefaultAskIfDownload(const std::string& text, int kind) {
    enum { kOffered = 1, kNeeded = 2 };
    const CheckVersionUpdate& version = Logic().m_CheckVersionUpdate;
    // The server's levels and GameUpVerType count differently: level 1 is GameUpVer_Optional (0)
    // and level 2 is GameUpVer_Force (1), so a level can't be cast to a kind.
    if (kind != GameUpVer_Optional && kind != GameUpVer_Force) {
        if (version.iUpdateLev != kOffered && version.iUpdateLev != kNeeded) return removeFromParent();
        kind = version.iUpdateLev == kNeeded ? GameUpVer_Force : GameUpVer_Optional;
    }
    const Job download = [this](Ref* sender) { onBtnDownload(sender); };
    const Job cancel = [this](Ref* sender) { onBtnCancel(sender); };
    GameSceneBase::CloseMsgBox();
    // With a forced version both answers are the download job, so a refusal opens the browser as
    // well.
    addChild(make<VK_QvGameUpVerInfoLayer>(text.empty() ? version.szUpdateMsg : text,
                                           static_cast<GameUpVerType>(kind), this, download,
                                           kind == GameUpVer_Force ? download : cancel),
             0, kQuestionName);
}

void VK_UpdatePackageLayerBase::onBtnDownload(Ref*) {
    removeChildByName(kQuestionName);
    Platform().OpenBrowser(Logic().m_CheckVersionUpdate.szUpdateUrl);
}

void VK_UpdatePackageLayerBase::setProcessLabel(Label* label, const std::string& format) {
    const RefPtr<Label> kept = label;  // it may be the one that goes
    m_pProcessLabel = label;
    m_strProcessFormat = format;
    // Only a label that was added below carries this name, so an earlier one with another parent
    // stays where it is. If the same label is set again, it loses its parent here and is added
    // anew.
    removeChildByName(kLabelName);
    if (!label || label->getParent()) return;
    addChild(label, 0, kLabelName);
    // The label stays hidden behind an open question until CallBackDownloadProcess shows it with
    // the first percentage.
    if (getChildByName(kQuestionName)) label->setVisible(false);
}

void VK_UpdatePackageLayerBase::CallBackDownloadProcess(int percent) {
    log("test process : %d", percent);
    if (HandlerOf(UPLB_Process) != 0) {
        CallLuaHandlerWithParams(UPLB_Process, {{percent}});
    } else if (m_pProcessLabel) {
        const std::string text = FormatText(m_strProcessFormat, percent);
        log("test process : %s", text.c_str());
        m_pProcessLabel->setString(text);
        m_pProcessLabel->setVisible(true);
    }
}

void VK_UpdatePackageLayerBase::CallBackBeginInstall() {
    log("CallBackBeginInstall");
    CallLuaHandlerWithParams(UPLB_BeginInstall, {});
}

void VK_UpdatePackageLayerBase::CallBackResult(int result, int errorType) {
    log("CallBackError[%d][%d]", result, errorType);
    if (HandlerOf(UPLB_Result) != 0) {
        CallLuaHandlerWithParams(UPLB_Result, {{result, errorType}});
    } else if (result != 0) {
        // Either answer removes the layer. A result of 0 without a script function shows nothing.
        const Job close = [this](Ref* sender) { onBtnCancel(sender); };
        GameMsgBox::ShowUntilAnswered(FormatText("DownLoad Error:[%d][%d]", result, errorType), kMsgTell,
                                      this, close, close);
    }
}

// Multiplying by 100.0 keeps large byte counts from overflowing an int; 3 of 8 gives 37.5 and so
// 37. A total of 0 counts as 100, and an unknown status is ignored.
void VK_UpdatePackageLayerBase::CallBackUpdateInstallStatus(int status, int done, int total) {
    enum { kBegins, kDownloads, kInstalls };
    switch (status) {
        case kBegins: return CallBackDownloadProcess(0);
        case kDownloads:
            return CallBackDownloadProcess(
                total == 0 ? 100 : static_cast<int>(std::clamp(done * 100.0 / total, 0.0, 100.0)));
        case kInstalls: return CallBackBeginInstall();
    }
}

int VK_UpdatePackageLayerBase::HandlerOf(UPLayerBaseHandlerType type) const {
    return ScriptHost::getInstance()->getObjectHandler(static_cast<const Ref*>(this), type);
}

int VK_UpdatePackageLayerBase::CallLuaHandlerWithParams(UPLayerBaseHandlerType type,
                                                        const osapiBaseData& data, bool logsMissing) {
    const int handler = HandlerOf(type);
    if (handler == 0) {
        if (logsMissing) log("CallLuaHandlerNoParams error:no[%d]handler", type);
        return 0;
    }
    // The order is fixed as integers, strings, then floats, whichever of them are there.
    const auto push = [&data](lua_State* state) {
        int lists = PushUnlessEmpty(state, data.m_iParams);
        lists += PushUnlessEmpty(state, data.m_strParams);
        return lists + PushUnlessEmpty(state, data.m_fParams);
    };
    // A function that answers no number also gives 0, so callers can't tell that from a missing
    // function.
    int result = 0;
    ScriptHost::getInstance()->callHandler(handler, push, 1, [&result](lua_State* state) {
        result = static_cast<int>(lua_tointeger(state, -1));
    });
    return result;
}
