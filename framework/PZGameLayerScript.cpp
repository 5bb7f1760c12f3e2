// What the base layer does for screens written in script.
#include <array>

#include "engine/script/ScriptValue.h"
#include "framework/PZGameLayer.h"
#include "framework/PZSimpleJsonString.h"
#include "framework/net/PZWebClient.h"

namespace {

constexpr size_t kLongestEventName = 63;

}  // namespace

unsigned PZGameLayer::SetLuaHttpAsyResHandle(int handler) {
    m_pLuaHttpAsyRes = ScriptHandlerEntry::create(handler);
    return m_pLuaHttpAsyRes->getEntryId();
}

unsigned PZGameLayer::SetLuaFileDownLoadHandle(int handler) {
    m_pLuaFileDownLoad = ScriptHandlerEntry::create(handler);
    return m_pLuaFileDownLoad->getEntryId();
}

PZDataForLua* PZGameLayer::GetPZDataForLua(PZDataForLuaType type) {
    static std::array<PZDataForLua, 3> buffers;
    const auto index = static_cast<size_t>(type);
    return index < buffers.size() ? &buffers[index] : nullptr;
}

int PZGameLayer::BlockGetWebsiteContent(const std::string& url) {
    const Bytes body = GetPZDataForLua(PZDataForLuaType::HttpSend)->GetBuffer();
    std::string reply;
    const int result = PZWebClient::shareWebClient()->BlockGetWebsiteContent(url, reply, AsText(body));
    GetPZDataForLua(PZDataForLuaType::BlockRes)->SetBuffer(AsBytes(reply));
    return result;
}

void PZGameLayer::AsyncGetWebsiteContent(const std::string& url, PZGameLayer* target, int tag) {
    const Bytes body = GetPZDataForLua(PZDataForLuaType::HttpSend)->GetBuffer();
    PZWebClient::shareWebClient()->AsyncGetWebsiteContent(url, target, tag, AsText(body));
}

// The JSON reaches the script as a plain string.
void PZGameLayer::PostScriptEvent(ScriptHandlerEntry* handler, std::string_view name,
                                  const std::string& json) {
    if (!handler) return;
    const RefPtr<ScriptHandlerEntry> kept = handler;  // the function may remove the layer
    name = CutAtCharacter(name, kLongestEventName);
    json.empty() ? callScript(handler->getHandler(), name) : callScript(handler->getHandler(), name, json);
}

void PZGameLayer::CallBackAsyncHttpRes(Bytes data, const std::string&, int tag, int err) {
    if (!m_pLuaHttpAsyRes) return;
    PZDataForLua& answer = *GetPZDataForLua(PZDataForLuaType::AsyRes);
    answer.Reset();
    answer.SetIntValue(err);
    answer.SetIntValue(static_cast<int>(data.size()));
    answer.SetString(AsText(data));
    PostScriptEvent(m_pLuaHttpAsyRes, std::to_string(tag));
}

void PZGameLayer::CallBackDownloadVerFileDone() {
    PostScriptEvent(m_pLuaFileDownLoad, "PZ_DownloadVerFileDone");
}

// Shares its name with the version file's event; only this one has a text.
void PZGameLayer::CallBackDownloadFileDone(const std::string& fileName, int iHaveDoneNum, int iTotalFileNum) {
    PZSimpleJsonString json;
    json.AddMember("fileName", fileName);
    json.AddMember("iHaveDoneNum", iHaveDoneNum);
    json.AddMember("iTotalFileNum", iTotalFileNum);
    PostScriptEvent(m_pLuaFileDownLoad, "PZ_DownloadVerFileDone", json.GetJsonString());
}

void PZGameLayer::CallBackDownloadProcessSize(const std::string& fileName, int iHaveDoneSize, int iTotalSize,
                                              int iHaveDoneNum, int iTotalFileNum) {
    PZSimpleJsonString json;
    json.AddMember("fileName", fileName);
    json.AddMember("iHaveDoneSize", iHaveDoneSize);
    json.AddMember("iTotalSize", iTotalSize);
    json.AddMember("iHaveDoneNum", iHaveDoneNum);
    json.AddMember("iTotalFileNum", iTotalFileNum);
    PostScriptEvent(m_pLuaFileDownLoad, "PZ_DownloadProcessSize", json.GetJsonString());
}

void PZGameLayer::CallBackDownloadError(const std::string& fileName, int iErrorType) {
    PZSimpleJsonString json;
    json.AddMember("fileName", fileName);
    json.AddMember("iErrorType", iErrorType);
    PostScriptEvent(m_pLuaFileDownLoad, "PZ_DownloadError", json.GetJsonString());
}

void PZGameLayer::CallBackDownloadUnZipBegin(const std::string& fileName) {
    PostScriptEvent(m_pLuaFileDownLoad, "PZ_UnZipBegin_" + fileName);
}

void PZGameLayer::CallBackDownloadUnZipOK(const std::string& fileName) {
    PostScriptEvent(m_pLuaFileDownLoad, "PZ_UnZipOK_" + fileName);
}

void PZGameLayer::CallBackVerAllDownOK(const std::string&) {
    PostScriptEvent(m_pLuaFileDownLoad, "PZ_VerAllDownOK");
}
