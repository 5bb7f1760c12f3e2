#include "lobby/logic/VK_LogicLayer.h"

namespace {

const std::map<int, int> kAgentTypes = {{10000102, 1}, {10002102, 2}, {10000104, 3}, {10003102, 4},
                                        {10004102, 5}, {10005102, 6}, {10006102, 7}};

}  // namespace

void VK_LogicLayer::LoadLocalConf() {}
void VK_LogicLayer::GetServerConf(int first) {}
void VK_LogicLayer::ResetSDPath() {}
int VK_LogicLayer::GetSysLanguageType() { return 0; }

bool VK_LogicLayer::IfGWApk() {
    const int type = GetApkAgentType();
    return type == 2 || type >= 4;
}

int VK_LogicLayer::GetApkAgentType() {
    const auto found = kAgentTypes.find(m_LobbyInfo.iAgentID);
    return found == kAgentTypes.end() ? 0 : found->second;
}

bool VK_LogicLayer::GetIfLevelInIosSH() { return false; }
