#include "slots/framework/view/Slot_ResLoader.h"

#include "slots/framework/view/IResLoaderListener.h"

namespace SLOTCOMMON_NS {

Slot_ResLoader* Slot_ResLoader::ShareResLoader() {
    static auto* loader = new Slot_ResLoader;  // keeps its first reference to the end
    return loader;
}

void Slot_ResLoader::Init(const std::string& version, const std::string& theme) {
    m_strVersion = version;
    m_strTheme = theme;
}
void Slot_ResLoader::SetAgentAndUseRes(int agentId, int language) {
    m_iAgentID = agentId;
    m_iLanguage = language;
}
int Slot_ResLoader::CheckResUpdate() {
    CallBackResUpdateEnd(0);
    return 0;
}

std::string Slot_ResLoader::DirOf(const std::string&, const std::string&) { return {}; }
std::string Slot_ResLoader::RootDirOf(const std::string&, const std::string&) { return {}; }
std::string Slot_ResLoader::GetVersionStr(const std::string&) { return {}; }
int Slot_ResLoader::GetLastUpdateTime() const { return 0; }
void Slot_ResLoader::SetLastUpdateTime(int) {}
int Slot_ResLoader::GetUpdateTime() const { return 0; }
int Slot_ResLoader::GetResVersion() const { return 0; }

void Slot_ResLoader::CallBackResUpdateEnd(int code) {
    IResLoaderListener::TellAll(&IResLoaderListener::CallBackResUpdateEnd, code);
}
void Slot_ResLoader::CallBackDownloadVerFileDone() { m_iDownloadStage = 1; }
void Slot_ResLoader::CallBackDownloadProcessSize(const std::string&, int, int, int, int) {}
void Slot_ResLoader::CallBackDownloadError(const std::string&, int) {}
void Slot_ResLoader::CallBackVerAllDownOK(const std::string&) {}

}  // namespace SLOTCOMMON_NS
