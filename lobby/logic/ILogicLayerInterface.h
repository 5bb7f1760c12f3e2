// The screen that shows how updates go on: the login, or the window that asks for a new application.
#pragma once

#include <string>

class ILogicLayerInterface {
public:
    virtual ~ILogicLayerInterface() = default;
    virtual void CallBackBeginResourceUpdate() {}
    virtual void CallBackResourceUpdateError(const std::string& file, int errorType) {}
    virtual void CallBackResourceUpdateOK() {}
    // A new application: 0 it's there and the system installs it, 3 the download failed with that error.
    virtual void CallBackUpdateInstallResult(int result, int errorType) {}
    // Status 1 with the bytes so far and in all, 2 when it's there.
    virtual void CallBackUpdateInstallStatus(int status, int done, int total) {}
};
