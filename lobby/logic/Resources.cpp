#include "lobby/logic/VK_LogicLayer.h"

bool VK_LogicLayer::JudgeUpdateGameRes() { return false; }
bool VK_LogicLayer::JudgeUpdateGameRes2() { return false; }
bool VK_LogicLayer::IfUpdatingResource() const { return false; }
void VK_LogicLayer::UpdateAndInstallGame(int flag) {}
void VK_LogicLayer::CallBackVerAllDownOK(const std::string& fileName) {}

void VK_LogicLayer::CallBackDownloadFileDone(const std::string& fileName, int iHaveDoneNum,
                                             int iTotalFileNum) {}

void VK_LogicLayer::CallBackDownloadProcessSize(const std::string& fileName, int iHaveDoneSize,
                                                int iTotalSize, int iHaveDoneNum, int iTotalFileNum) {}

void VK_LogicLayer::CallBackDownloadError(const std::string& fileName, int iErrorType) {}

std::string VK_LogicLayer::SpecialPathCombine(const std::string& path) {
    return FileUtils::getInstance()->getWritablePath() + path;
}
