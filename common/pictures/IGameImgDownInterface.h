// Who waits for a picture from the network.
#pragma once

#include <string>

class IGameImgDownInterface {
public:
    virtual ~IGameImgDownInterface() = default;
    // State 1: the picture lies at the path. 0: there is none.
    virtual void CallBackGameImgDown(int state, const std::string& name, const std::string& path) = 0;
};
