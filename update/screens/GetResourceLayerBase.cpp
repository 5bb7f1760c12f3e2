/*
 * Fetches a resource folder in one or two stages and tells a layer, a target and a script function
 * how it goes. BeginGetting leaves the start to the next frame, where the folder and the list's
 * URL are put together and given to the download node made in onEnter. The node's callbacks come
 * back here: an error can start the same stage again, and a finished first stage starts the
 * second. m_strPreResPath, m_bGetting and m_bExModeTried carry the state between these runs. Only
 * after the last stage are the search paths added and the finish reported.
 */
#include "update/screens/GetResourceLayerBase.h"

#include <algorithm>

#include "engine/script/ScriptValue.h"
#include "framework/Files.h"
#include "framework/FormatText.h"
#include "framework/ModalMask.h"
#include "lobby/logic/VK_LogicLayer.h"

namespace {

constexpr const char* kListName = "files.dat";
// These are the first arguments that the script function gets, from -1 for an error to 3 for
// bytes, so their order is part of what scripts rely on.
enum ScriptEvent { kScriptError = -1, kScriptFinish, kScriptPercent, kScriptFileDone, kScriptProgress };

// The count may hold a fraction for the file under way: 2.5 of 10 files gives 25. Without any
// files it's 0, which also avoids a division by zero.
int PercentOf(float files, int filesInAll) {
    if (filesInAll < 1) return 0;
    return static_cast<int>(std::clamp(files * 100 / static_cast<float>(filesInAll), 0.0f, 100.0f));
}

}  // namespace

GetResourceLayerBase::GetResourceLayerBase() : m_bIOSPackage(VK_LogicLayer::IsIOSPlatform()) {}

void GetResourceLayerBase::onEnter() {
    PZGameLayer::onEnter();
    AddModalMask(this, 0);
    DownloadNode* node = DownloadNode::Create();
    node->SetDownloadVersion(VK_LogicLayer::m_LobbyInfo.iResDownValue);
    addChild(node);
    // The list of children owns the node and this reference is weak, so NextBeginGetting has to
    // check it.
    m_pDownloadNode = node;
}

// --- setting up

void GetResourceLayerBase::setGetingInfo(const std::string& resUrl, const std::string& resPath,
                                         bool addLobbyVerPath, int resVersion, const std::string& preResPath,
                                         int gameId, int replay) {
    m_strResUrl = resUrl;
    m_strResPath = resPath;
    m_bAddLobbyVerPath = addLobbyVerPath;
    m_iResVersion = resVersion;
    m_strPreResPath = preResPath;
    m_iGameID = gameId;
    m_iReplay = replay;
}

void GetResourceLayerBase::setExMode(bool on, const std::string& name) {
    m_bExMode = on;
    // Only an empty name leads to the queue's usual text; a call without the argument gets
    // kExModeName from the header.
    m_strExModeName = name.empty() ? DownloadQueue::kUsualExtraUrlPath : name;
}

void GetResourceLayerBase::setCallBackTarget(ICallBackGetResource* target, PZGameLayer* layer) {
    m_pCallBackTarget = target;
    m_pCallBackLayer = layer;
}

void GetResourceLayerBase::setLuaHandler(int handler) {
    m_pLuaHandler = handler != 0 ? ScriptHandlerEntry::create(handler) : nullptr;
}

void GetResourceLayerBase::setProcessLabel(Label* label, const std::string& format) {
    ReplaceChild(m_pProcessLabel.get(), label);
    m_pProcessLabel = label;
    m_strProcessFormat = format.empty() ? "%d%%" : format;
}

void GetResourceLayerBase::setProcessSprite(ProgressTimer* bar) {
    ReplaceChild(m_pProcessSprite.get(), bar);
    m_pProcessSprite = bar;
}

void GetResourceLayerBase::ReplaceChild(Node* old, Node* next) {
    // An old node that sits under another parent belongs there and stays, and so does one that is
    // set again.
    if (old && old != next && old->getParent() == this) old->removeFromParent();
    if (next && !next->getParent()) addChild(next);
}

void GetResourceLayerBase::setIOSPackage(bool on) {
    if (!isRunning()) m_bIOSPackage = on;
}

void GetResourceLayerBase::resetSettings(bool info, bool exMode, bool resPaths, bool luaPaths, bool callBacks,
                                         bool label, bool bar) {
    // The arguments left out fall back to their defaults, so versions, the first path and the IDs
    // are reset too.
    if (info) setGetingInfo({}, {});
    if (exMode) setExMode(false);
    if (resPaths) m_resSearch = {};
    if (luaPaths) m_luaSearch = {};
    if (callBacks) {
        setCallBackTarget(nullptr);
        setLuaHandler(0);
    }
    if (label) setProcessLabel(nullptr);
    if (bar) setProcessSprite(nullptr);
}

// --- getting

void GetResourceLayerBase::BeginGetting() {
    // m_bGetting is set only when the next frame comes, so this doesn't stop a second call made
    // before that; NextBeginGetting does.
    if (m_bGetting) return;
    if (m_pProcessSprite) m_pProcessSprite->setPercentage(0);
    AddNextFrameToDo(&GetResourceLayerBase::NextBeginGetting);
}

// With the path "games/5" and version 3 it's "games/5/version_3"; below 1 the path stays bare. The
// version applies to both stages.
std::string GetResourceLayerBase::StagePath() const {
    const std::string& path = m_strPreResPath.empty() ? m_strResPath : m_strPreResPath;
    return m_iResVersion >= 1 ? FormatText("%s/version_%d", path, m_iResVersion) : path;
}

void GetResourceLayerBase::NextBeginGetting(Ref*) {
    // Of two starts that were waiting for the same frame, the second ends here.
    if (std::exchange(m_bGetting, true)) return;
    const std::string path = StagePath();
    // The path becomes part of a folder that is written to, so it's checked before anything is
    // fetched. ReportError is called directly, since a second try would fail on the same path.
    if (!StaysInFolder("./" + path)) {
        log("GetResourceLayerBase: [%s] is no folder for resources", path.c_str());
        return ReportError(kListName, kDownloadNoFolder);
    }
    const std::string lobby = m_bAddLobbyVerPath ? std::to_string(VK_LogicLayer::m_LobbyInfo.iVersion) : "";
    // Puts a slash only before a part that isn't empty. With version 12 and the path "g/5" the
    // folder ends in "12/g/5" and the URL in "/12/g/5/files.dat".
    const auto step = [](const std::string& name) { return name.empty() ? name : "/" + name; };
    m_strDownloadDir = FileUtils::getInstance()->getWritablePath() + lobby + step(path);
    // Nothing is fetched, so the stage counts as done at once, with no URL. The folder has to be
    // set by then, since the search paths are added only if it isn't empty.
    if (m_bIOSPackage) return CallBackVerAllDownOK({});
    if (!m_pDownloadNode) return;
    // This is told to the node at each start, so that the extra text is in use only after a failed
    // try.
    m_pDownloadNode->SetExtraUrlPath(m_bExMode && m_bExModeTried, m_strExModeName);
    m_strListUrl = m_strResUrl + step(lobby) + step(path) + step(kListName);
    m_pDownloadNode->ResourceUpdate(m_strListUrl, m_strDownloadDir, this);
}

// --- telling how it goes

PZGameLayer* GetResourceLayerBase::OtherCallBackLayer() const {
    // If this screen were its own listener, each callback that is passed on would call itself
    // without end.
    return m_pCallBackLayer.get() != this ? m_pCallBackLayer.get() : nullptr;
}

template <class... Values>
void GetResourceLayerBase::TellScript(const Values&... values) {
    // Kept, since the function may set another one.
    if (const RefPtr<ScriptHandlerEntry> handler = m_pLuaHandler)
        callScript(handler->getHandler(), values...);
}

void GetResourceLayerBase::CallBackDownloadProcess(int percent) {
    log("test process : %d", percent);
    if (m_pProcessLabel) {
        const std::string text = FormatText(m_strProcessFormat, percent);
        log("test process : %s", text.c_str());
        m_pProcessLabel->setString(text);
        m_pProcessLabel->setVisible(true);
    }
    if (m_pProcessSprite) m_pProcessSprite->setPercentage(static_cast<float>(percent));
    m_pCallBackTarget.Call(&ICallBackGetResource::CallBackGetResourceState,
                           ICallBackGetResource::ICBGR_Process, percent, "");
    TellScript(kScriptPercent, percent);
}

void GetResourceLayerBase::setUpdateFirstNeedFileProcess(int bytes, int bytesInAll, int files,
                                                         int filesInAll) {
    // With 3 of 10 files done and 50 of 200 bytes of the next, it's 3.25 files and so 32 percent.
    // An unknown size adds nothing, and surplus bytes never count for more than one file.
    const float part = bytesInAll < 1 ? 0 : static_cast<float>(bytes) / static_cast<float>(bytesInAll);
    CallBackDownloadProcess(PercentOf(static_cast<float>(files) + std::clamp(part, 0.0f, 1.0f), filesInAll));
}

void GetResourceLayerBase::CallBackDownloadFileDone(const std::string& fileName, int iHaveDoneNum,
                                                    int iTotalFileNum) {
    // The list comes before the files it names and doesn't move the percentage, but listeners
    // still hear of it.
    if (fileName != kListName)
        CallBackDownloadProcess(PercentOf(static_cast<float>(iHaveDoneNum), iTotalFileNum));
    if (PZGameLayer* layer = OtherCallBackLayer())
        layer->CallBackDownloadFileDone(fileName, iHaveDoneNum, iTotalFileNum);
    TellScript(kScriptFileDone, fileName, iHaveDoneNum, iTotalFileNum);
}

void GetResourceLayerBase::CallBackDownloadProcessSize(const std::string& fileName, int iHaveDoneSize,
                                                       int iTotalSize, int iHaveDoneNum, int iTotalFileNum) {
    if (fileName != kListName)
        setUpdateFirstNeedFileProcess(iHaveDoneSize, iTotalSize, iHaveDoneNum, iTotalFileNum);
    if (PZGameLayer* layer = OtherCallBackLayer())
        layer->CallBackDownloadProcessSize(fileName, iHaveDoneSize, iTotalSize, iHaveDoneNum, iTotalFileNum);
    TellScript(kScriptProgress, fileName, iHaveDoneSize, iTotalSize, iHaveDoneNum, iTotalFileNum);
}

void GetResourceLayerBase::CallBackDownloadError(const std::string& fileName, int iErrorType) {
    // The first failure isn't reported to anyone. m_bGetting has to be false before BeginGetting,
    // which would otherwise return at once; m_strPreResPath is untouched, so the same stage runs
    // again.
    if (m_bExMode && !m_bExModeTried) {
        m_bGetting = false;
        m_bExModeTried = true;
        return BeginGetting();
    }
    // What differs from the list hasn't come in. An older version, which was right when it came, will do
    // until the next entry compares them again.
    const bool canOpen =
        iErrorType == kDownloadIncomplete && FolderUpdate::HasEachFile(m_strDownloadDir + "/" + kListName);
    canOpen ? CallBackVerAllDownOK(m_strListUrl) : ReportError(fileName, iErrorType);
}

void GetResourceLayerBase::ReportError(const std::string& fileName, int error) {
    // The flags are reset before anyone is told, so that a listener can call BeginGetting from its
    // callback and has the second try again.
    m_bExModeTried = m_bGetting = false;
    if (PZGameLayer* layer = OtherCallBackLayer()) layer->CallBackDownloadError(fileName, error);
    m_pCallBackTarget.Call(&ICallBackGetResource::CallBackGetResourceState, ICallBackGetResource::ICBGR_Error,
                           error, fileName);
    TellScript(kScriptError, fileName, error);
}

void GetResourceLayerBase::CallBackVerAllDownOK(const std::string& fileName) {
    m_bGetting = false;
    // With the first path cleared, StagePath gives m_strResPath, and the next run fetches the main
    // folder. Nobody hears of a finish in between. m_bExModeTried is kept, so a stage that needed
    // the extra text passes it on to the next one.
    if (VK_LogicLayer::IsNotIOSPlatform() && !m_strPreResPath.empty()) {
        m_strPreResPath.clear();
        return BeginGetting();
    }
    m_bExModeTried = false;
    // The paths are added before the listeners hear of the finish, so that they can open the new
    // files right away.
    if (!m_strDownloadDir.empty()) doAddSearchPath();
    if (PZGameLayer* layer = OtherCallBackLayer()) layer->CallBackVerAllDownOK(fileName);
    m_pCallBackTarget.Call(&ICallBackGetResource::CallBackGetResourceState,
                           ICallBackGetResource::ICBGR_Finish, 0, fileName);
    TellScript(kScriptFinish, fileName);
}
