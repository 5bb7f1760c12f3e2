#include "script/messages/LuaWebMsgDef.h"

#include <algorithm>

LuaWebMsgDef g_luaMsgReqHead, g_luaMsgReqData, g_luaMsgRes;

bool LuaWebMsgDef::Replace(std::string_view bytes) {
    if (bytes.size() > data.size()) return false;
    std::fill(std::copy(bytes.begin(), bytes.end(), data.begin()), data.end(), '\0');
    len = static_cast<int32_t>(bytes.size());
    pos = 0;
    return true;
}

void moveReqSkew(LuaWebMsgDef& message, int width) {
    message.pos = (message.pos + width - 1) / width * width;
}
