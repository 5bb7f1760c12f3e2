// Where files and scripts are looked for once a folder has been fetched.
#include <algorithm>

#include "app/BaseGlobal.h"
#include "app/GameSceneBase.h"
#include "update/screens/GetResourceLayerBase.h"

namespace {

const std::string kShippedScripts = "luaSrc/";

// "word2", "sound2"
std::string InLanguage(const std::string& kind) {
    return kind + std::to_string(GameSceneBase::m_GlobalGameInfo.m_iLanguageType);
}

bool IsOfOtherLanguage(const std::string& folder) {
    const std::string name = folder.substr(folder.rfind('/') + 1);
    const auto isOther = [&name](const char* kind) {
        return name.starts_with(kind) && name != InLanguage(kind);
    };
    return isOther("word") || isOther("sound");
}

}  // namespace

void GetResourceLayerBase::SearchSettings::Switch(bool on, int levels) {
    isOn = on;
    depth = levels;
    if (!on) extraPaths.clear();
}

void GetResourceLayerBase::SearchSettings::Add(const std::string& path) {
    if (std::ranges::find(extraPaths, path) == extraPaths.end()) extraPaths.push_back(path);
}

void GetResourceLayerBase::GetFolderAllFilesWithSub(const std::string& folder,
                                                    std::vector<std::string>& found, int depth) {
    if (depth < 1) return;
    for (const std::string& inner : BaseGlobal::GetDirAllFolder(folder, true)) {
        found.push_back(inner);
        GetFolderAllFilesWithSub(inner, found, depth - 1);
    }
}

std::vector<std::string> GetResourceLayerBase::ResSearchPaths() const {
    std::vector<std::string> paths{m_strDownloadDir + "/res"};
    GetFolderAllFilesWithSub(m_strDownloadDir + "/res", paths, m_resSearch.depth);
    std::erase_if(paths, IsOfOtherLanguage);
    for (const std::string& extra : m_resSearch.extraPaths) paths.push_back(m_strDownloadDir + "/" + extra);
    if (m_strResPath.empty()) return paths;
    const std::string shipped = kShippedScripts + m_strResPath + "/res";
    paths.insert(paths.end(), {shipped, shipped + "/" + InLanguage("word"), shipped + "/comm_sound",
                               shipped + "/" + InLanguage("sound")});
    return paths;
}

std::vector<std::string> GetResourceLayerBase::LuaSearchPaths() const {
    std::vector<std::string> paths{m_strDownloadDir + "/src"};
    GetFolderAllFilesWithSub(m_strDownloadDir + "/src", paths, m_luaSearch.depth);
    for (const std::string& extra : m_luaSearch.extraPaths) paths.push_back(m_strDownloadDir + "/" + extra);
    if (m_strResPath.empty()) return paths;
    paths.insert(paths.end(), {kShippedScripts + "luaKelpa", kShippedScripts + "luaKelpa/kelpa",
                               kShippedScripts + m_strResPath + "/src"});
    return paths;
}

void GetResourceLayerBase::doAddSearchPath() {
    log("doAddSearchPath");
    if (m_resSearch.isOn) PutInFrontOfSearchPaths(ResSearchPaths());
    if (!m_luaSearch.isOn) return;
    const std::vector<std::string> paths = LuaSearchPaths();
    for (const std::string& path : paths) ScriptHost::getInstance()->addSearchPath(path);
    PutInFrontOfSearchPaths(paths);
}

void GetResourceLayerBase::PutInFrontOfSearchPaths(const std::vector<std::string>& paths) {
    if (paths.empty()) return;
    std::vector<std::string> all = FileUtils::getInstance()->getSearchPaths(), distinct;
    all.insert(all.begin() + (all.empty() ? 0 : 1), paths.begin(), paths.end());
    for (const std::string& path : all) {
        if (std::ranges::find(distinct, path) == distinct.end()) distinct.push_back(path);
    }
    FileUtils::getInstance()->setSearchPaths(distinct);
}
