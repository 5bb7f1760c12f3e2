// The modules that scripts find, and the order in which they are offered.
#pragma once

#include <functional>

// Those of the engine, "pzcommon" and "gamebase" are there before them. A class comes after its base.
enum class ModuleOrder {
    kLuagame,
    kCasualGame,
    kDownloader,  // one more class of "pzcommon"
    kWjGame,
    kWjLogic,
    kPz,
    kRummy,
    kCom,
    kTcpSock,
    kMsgProto,
};

// The function runs when the application has started.
void AddScriptModule(ModuleOrder order, std::function<void()> offer);
// Lets scripts `require` a module that is a global table already.
void MakeRequirable(const char* module);
