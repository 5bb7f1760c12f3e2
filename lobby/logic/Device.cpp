#include "lobby/logic/VK_LogicLayer.h"

void VK_LogicLayer::ReadLocalDeviceInfo() {}
void VK_LogicLayer::WriteLocalDeviceInfo() {}
std::string VK_LogicLayer::GetDeviceId() { return {}; }
std::string VK_LogicLayer::GetMurvoID() { return {}; }
std::string VK_LogicLayer::GetAndroSkdVersion() { return {}; }
void VK_LogicLayer::BeginGetGPSInfo() {}
void VK_LogicLayer::CallBackGPSResult(int result, const std::string& json) {}
void VK_LogicLayer::SetPipFlagToJava(int screen) {}
bool VK_LogicLayer::DeviceCanShowPipCommonCheck(int kind) { return false; }
void VK_LogicLayer::CallBackIntoPip(int state) {}
