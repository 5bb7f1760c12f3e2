#include "lobby/logic/VK_LogicLayer.h"

WebMsgResult VK_LogicLayer::SendAppActivate() { return NotSent(); }
void VK_LogicLayer::SendGameEventLogReq(int event, const std::string& text, int value) {}
void VK_LogicLayer::SendUserJWDInfoReq(const std::string& position) {}
void VK_LogicLayer::SendSaveUserFireBaseInfo(int kind, const std::string& token) {}
void VK_LogicLayer::SendUserDeviceInfoReportReq() {}

void VK_LogicLayer::SetSpecialDataEvent(int event, const std::string& text1, const std::string& text2,
                                        int value) {}

void VK_LogicLayer::SetAFCommEvent(const std::string& name) {}
