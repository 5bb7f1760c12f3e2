// Who hears how a screen gets its resources.
#pragma once

#include <string>

class ICallBackGetResource {
public:
    enum ICBGR_Type {
        ICBGR_Error = -1,  // with the error and the file's name
        ICBGR_Finish,      // with 0 and the list's URL
        ICBGR_Process,     // with the percentage
    };

    virtual ~ICallBackGetResource() = default;
    virtual void CallBackGetResourceState(ICBGR_Type type, int value, const std::string& text) = 0;
};
