// Who hears of the downloads that a script has asked for.
#pragma once

#include "engine/script/ScriptValue.h"
#include "framework/PZGameLayer.h"

namespace rummy_ns {

// It passes each event on to the function of the same name in its field "delegate". The script keeps it for
// as long as it wants to hear them.
class LuaPZDownloadLogic : public PZGameLayer {
public:
    void CallBackDownloadVerFileDone() override { callScriptDelegate(this, "CallBackDownloadVerFileDone"); }
    void CallBackDownloadFileDone(const std::string& name, int done, int total) override {
        callScriptDelegate(this, "CallBackDownloadFileDone", name, done, total);
    }
    void CallBackDownloadProcessSize(const std::string& name, int received, int expected, int filesDone,
                                     int filesTotal) override {
        callScriptDelegate(this, "CallBackDownloadProcessSize", name, received, expected, filesDone,
                           filesTotal);
    }
    void CallBackDownloadError(const std::string& name, int code) override {
        callScriptDelegate(this, "CallBackDownloadError", name, code);
    }
    void CallBackDownloadUnZipBegin(const std::string& name) override {
        callScriptDelegate(this, "CallBackDownloadUnZipBegin", name);
    }
    void CallBackDownloadUnZipOK(const std::string& name) override {
        callScriptDelegate(this, "CallBackDownloadUnZipOK", name);
    }
    void CallBackVerAllDownOK(const std::string& name) override {
        callScriptDelegate(this, "CallBackVerAllDownOK", name);
    }
};

}  // namespace rummy_ns
