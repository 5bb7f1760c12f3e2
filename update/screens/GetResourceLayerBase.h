// Brings the resources of one game or activity up to date before it opens.
#pragma once

#include <string>
#include <vector>

#include "framework/PZGameLayer.h"
#include "framework/WeakListener.h"
#include "lobby/logic/ILogicLayerInterface.h"
#include "update/DownloadNode.h"
#include "update/screens/ICallBackGetResource.h"

// Updates a folder below the writable one from the folder of the same name on the resource server, and adds
// it to the search paths. It keeps touches from what lies behind, and draws only the label and the bar that
// it's given.
//
// Put it on stage, set it up, then call BeginGetting.
class GetResourceLayerBase : public PZGameLayer, public ILogicLayerInterface {
public:
    GetResourceLayerBase();
    void onEnter() override;

    // --- setting up
    // With `addLobbyVerPath` the application's version is a folder in front of the path; a `resVersion` from
    // 1 on is one behind it. `preResPath` is fetched first, if there is one. The last two are for subclasses.
    void setGetingInfo(const std::string& resUrl, const std::string& resPath, bool addLobbyVerPath = false,
                       int resVersion = 0, const std::string& preResPath = {}, int gameId = 0,
                       int replay = 0);
    // Whether a failed update is tried once more with this text behind each URL, as it is at first.
    void setExMode(bool on, const std::string& name = kExModeName);
    // Whether "res" or "src" is searched afterwards, with so many levels of folders below it.
    void setAddResSearchPath(bool on, int depth) { m_resSearch.Switch(on, depth); }
    void setAddLuaSearchPath(bool on, int depth) { m_luaSearch.Switch(on, depth); }
    // One more folder, within the downloaded one.
    void setAddResSearchPath(const std::string& path) { m_resSearch.Add(path); }
    void setAddLuaSearchPath(const std::string& path) { m_luaSearch.Add(path); }
    // The layer hears the download callbacks too.
    void setCallBackTarget(ICallBackGetResource* target, PZGameLayer* layer = nullptr);
    // A script function, which the screen keeps. It gets 1 and the percentage; 2 and 3 with the arguments of
    // CallBackDownloadFileDone and CallBackDownloadProcessSize; -1, the file and the error; 0 and the list's
    // URL.
    void setLuaHandler(int handler);
    // Both become children unless they have a parent; a child that they replace goes.
    void setProcessLabel(Label* label, const std::string& format = {});
    void setProcessSprite(ProgressTimer* bar);
    // The resources ship with the application, and nothing is fetched. Only off stage.
    void setIOSPackage(bool on);
    void resetSettings(bool info, bool exMode, bool resPaths, bool luaPaths, bool callBacks, bool label,
                       bool bar);

    // --- getting
    // Does nothing while it's getting.
    virtual void BeginGetting();
    // No code calls it at present.
    virtual std::string CallBack_SetDownloadPath() { return {}; }
    // The folder that is fetched, or was last.
    const std::string& GetResultDir() const { return m_strDownloadDir; }
    // Shows and tells the percentage.
    void CallBackDownloadProcess(int percent);
    void setUpdateFirstNeedFileProcess(int bytes, int bytesInAll, int files, int filesInAll);
    // Appends the folders below one, each before those in it.
    static void GetFolderAllFilesWithSub(const std::string& folder, std::vector<std::string>& found,
                                         int depth);

    void CallBackDownloadFileDone(const std::string& fileName, int iHaveDoneNum, int iTotalFileNum) override;
    void CallBackDownloadProcessSize(const std::string& fileName, int iHaveDoneSize, int iTotalSize,
                                     int iHaveDoneNum, int iTotalFileNum) override;
    void CallBackDownloadError(const std::string& fileName, int iErrorType) override;
    void CallBackVerAllDownOK(const std::string& fileName) override;

protected:
    // --- SearchPaths.cpp
    struct SearchSettings {
        bool isOn = false;
        int depth = 0;
        std::vector<std::string> extraPaths;

        void Switch(bool on, int levels);
        void Add(const std::string& path);
    };
    virtual void doAddSearchPath();
    // They come directly behind the first search path; none is there twice afterwards.
    static void PutInFrontOfSearchPaths(const std::vector<std::string>& paths);

    std::string m_strResPath;
    std::string m_strDownloadDir;
    SearchSettings m_resSearch, m_luaSearch;
    bool m_bIOSPackage;
    int m_iGameID = 0, m_iReplay = 0;

private:
    static constexpr const char* kExModeName = "wj123";

    void NextBeginGetting(Ref*);
    // Of the present stage, with its version.
    std::string StagePath() const;
    void ReportError(const std::string& fileName, int error);
    PZGameLayer* OtherCallBackLayer() const;
    template <class... Values>
    void TellScript(const Values&... values);
    void ReplaceChild(Node* old, Node* next);
    std::vector<std::string> ResSearchPaths() const;
    std::vector<std::string> LuaSearchPaths() const;

    std::string m_strResUrl, m_strPreResPath;
    std::string m_strListUrl;  // of the present stage
    bool m_bAddLobbyVerPath = false;
    int m_iResVersion = 0;
    bool m_bExMode = true, m_bExModeTried = false;
    std::string m_strExModeName = kExModeName;
    bool m_bGetting = false;

    WeakRef<PZGameLayer> m_pCallBackLayer;
    WeakListener<ICallBackGetResource> m_pCallBackTarget;
    RefPtr<ScriptHandlerEntry> m_pLuaHandler;
    WeakRef<Label> m_pProcessLabel;
    std::string m_strProcessFormat;
    WeakRef<ProgressTimer> m_pProcessSprite;
    WeakRef<DownloadNode> m_pDownloadNode;
};
