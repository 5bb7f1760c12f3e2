#include <arpa/inet.h>

#include "app/net/GameConnection.h"
#include "framework/PZResourceManage.h"
#include "script/Conventions.h"
#include "script/cards/CardModules.h"
#include "script/cards/Common.h"
#include "script/cards/LuaNetLogic.h"
#include "script/cards/LuaPZDownloadLogic.h"

namespace rummy_ns {
namespace {

// Scripts call its two functions, which send nothing.
struct HttpInterface {
    static NoResult SendNothing(Unread, Unread, Unread) { return {}; }
};

void OfferCommon(ScriptModule& module) {
    module.type<Common>("Common")
        .function("getSystemMS", Clock::wallMilliseconds)
        .function("GetNowTime_MilliSecond_Phone", Clock::wallMilliseconds)
        .function("isSameDay", Common::isSameDay)
        .function("getLocalTime", Common::getLocalTime)
        .function("getTopBarHeight", Common::getTopBarHeight)
        .function("getIOSStateBarHeight", [] { return 0; })
        .function("isPad", [] { return false; })
        .function("isEnVersion", [] { return false; })
        .function("clearConfCache", Common::clearConfCache)
        .function("getString", Common::getString, "")
        .function("bitAt", Common::bitAt)
        .function("bitAtLength", Common::bitAtLength)
        .function("ip_i2s", AddressText)
        .function("ip_s2i", [](const char* address) { return inet_addr(address); })
        .function("checkFB", Common::checkFB)
        .function("createMixLabel", Common::createMixLabel)
        .function("createWithBinaryFile", Common::createWithBinaryFile, "", 1)
        .function("createWithJsonFile", Common::createWithJsonFile, 1)
        .function("setAnimation", [](SkeletonAnimation* skeleton,
                                     const std::string& name) { skeleton->setAnimation(0, name, false); })
        .function("AddPlist",
                  [](const std::string& name) { PZResourceManage::sharedResourceManage()->AddPlist(name); })
        .function("RemovePlist", [](const std::string& name) {
            PZResourceManage::sharedResourceManage()->RemovePlist(name);
        });
}

}  // namespace
}  // namespace rummy_ns

void register_all_rummy() {
    using namespace rummy_ns;
    ScriptModule module("rummy");
    module.type<LuaPZDownloadLogic, PZGameLayer>("LuaPZDownloadLogic").function("new", [] {
        return make<LuaPZDownloadLogic>();
    });
    module.type<HttpInterface>("HttpInterface")
        .function("sendBlockHttpMsg", HttpInterface::SendNothing)
        .function("sendAsyncHttpMsg", HttpInterface::SendNothing);
    module.type<LuaNetLogic, INetLogic>("LuaNetLogic").constructor();
    OfferCommon(module);
}
