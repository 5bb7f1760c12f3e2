// Keeps the resources of the running theme up to date.
#pragma once

#include <memory>
#include <string>

#include "framework/PZGameLayer.h"

class DownloadQueue;

namespace SLOTCOMMON_NS {

// There is one, which each theme points at its own folder. All IResLoaderListeners hear how an update goes.
// Pointing it elsewhere ends the update under way.
class Slot_ResLoader : public PZGameLayer {
public:
    static constexpr const char* kVersion = "V1.01";  // of the resources of all themes
    static Slot_ResLoader* ShareResLoader();

    // The version and the theme's name.
    void Init(const std::string& version, const std::string& theme);
    // Which resources the server sends.
    void SetAgentAndUseRes(int agentId, int language);
    // 1 if a download has begun, else 0; the listeners hear the end in any case, unless it's dropped.
    int CheckResUpdate();
    void DropUpdate();

    // The folder's name, and its path, which ends in "/". Empty if the theme's name isn't a plain one.
    std::string GetGameResDir() const { return DirOf(m_strVersion, m_strTheme); }
    std::string GetGameResRooDir() const { return RootDirOf(m_strVersion, m_strTheme); }
    // The same for any theme; they don't touch the loader.
    static std::string DirOf(const std::string& version, const std::string& theme);
    static std::string RootDirOf(const std::string& version, const std::string& theme);
    // The digits and the v of a version.
    static std::string GetVersionStr(const std::string& version);

    // Unix seconds of the last update, which the player's settings keep.
    int GetLastUpdateTime() const;
    void SetLastUpdateTime(int time);
    int GetUpdateTime() const;  // seconds between two checks
    int GetResVersion() const;

    void CallBackResUpdateEnd(int code);
    void CallBackDownloadVerFileDone() override;
    void CallBackDownloadFileDone(const std::string&, int, int) override {}
    void CallBackDownloadProcessSize(const std::string& fileName, int doneBytes, int totalBytes,
                                     int fileIndex, int fileCount) override;
    void CallBackDownloadError(const std::string& fileName, int code) override;
    void CallBackVerAllDownOK(const std::string& fileName) override;

private:
    Slot_ResLoader();
    int GetResConf(const char* name) const;

    std::unique_ptr<DownloadQueue> m_pUpdate;
    int m_iAgentID = 0, m_iLanguage = 0;
    std::string m_strVersion, m_strTheme;
    enum DownloadStage { kList, kHasList, kFiles };
    DownloadStage m_iDownloadStage = kList;
};

}  // namespace SLOTCOMMON_NS
