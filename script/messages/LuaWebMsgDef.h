// The buffers in which scripts build their messages and read the replies.
#pragma once

#include <array>
#include <cstdint>
#include <string_view>

// There are three, which all scripts share: one message at a time.
struct LuaWebMsgDef {
    static constexpr int kSize = 102400;

    int32_t len = 0;  // valid bytes
    int32_t pos = 0;  // of the next field
    std::array<char, kSize> data{};

    // Whether so many bytes from there on lie in the buffer.
    static bool Holds(int64_t from, int64_t count) {
        return from >= 0 && count >= 0 && from + count <= kSize;
    }
    std::string_view First(int count) const { return {data.data(), static_cast<size_t>(count)}; }
    // Puts the cursor at their start, and leaves nothing of the bytes before. False, and no change, if they
    // are too many.
    bool Replace(std::string_view bytes);
};

// Moves the cursor up to a multiple of the width.
void moveReqSkew(LuaWebMsgDef& message, int width);

extern LuaWebMsgDef g_luaMsgReqHead;  // where head and body are put together
extern LuaWebMsgDef g_luaMsgReqData;  // the body, and in the end the whole request
extern LuaWebMsgDef g_luaMsgRes;
