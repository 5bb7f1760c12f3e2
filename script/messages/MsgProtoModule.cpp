// An error of a script leaves a function without cleaning up: none of these holds a string when it raises
// one.
#include "framework/Base64.h"
#include "framework/Ciphers.h"
#include "framework/Hex.h"
#include "script/Conventions.h"
#include "script/Modules.h"
#include "script/messages/LuaWebMsgDef.h"
#include "script/messages/MessageModules.h"
#include "settings.h"

namespace {

constexpr int kDigestSize = 32;

// --- fields

// How a kind of number lies in a message. It's aligned to its width.
struct NumberField {
    int width;
    void (*write)(char* place, lua_State* state, int argument);
    void (*read)(const char* place, lua_State* state);
};

template <class Number>
constexpr NumberField kNumberField = {sizeof(Number),
                                      [](char* place, lua_State* state, int argument) {
                                          const Number value = ScriptType<Number>::read(state, argument);
                                          std::memcpy(place, &value, sizeof(value));
                                      },
                                      [](const char* place, lua_State* state) {
                                          Number value;
                                          std::memcpy(&value, place, sizeof(value));
                                          ScriptType<Number>::push(state, value);
                                      }};

// What a script's code for a field means.
struct FieldKind {
    enum Form { kIllegal, kNumber, kList, kText, kBlock } form = kIllegal;
    int width = 0;  // of one element in a list
    const NumberField* number = nullptr;
};

FieldKind KindOf(int code) {
    static constexpr NumberField kNumbers[] = {
        kNumberField<int8_t>,  kNumberField<uint8_t>,  kNumberField<int16_t>, kNumberField<uint16_t>,
        kNumberField<int32_t>, kNumberField<uint32_t>, kNumberField<float>,   kNumberField<int64_t>};
    constexpr int kLists = 10, kTexts = 10000, kBlocks = 20000, kWidest = 8191;
    const auto numbers = [](FieldKind::Form form, int kind) {
        return FieldKind{form, kNumbers[kind - 1].width, &kNumbers[kind - 1]};
    };
    if (code >= 1 && code <= 8) return numbers(FieldKind::kNumber, code);
    if (code == 11 || code == 12 || code == 15 || code == 16) return numbers(FieldKind::kList, code - kLists);
    if (code > kTexts && code <= kTexts + kWidest) return {FieldKind::kText, code - kTexts};
    if (code > kBlocks && code <= kBlocks + kWidest) return {FieldKind::kBlock, code - kBlocks};
    return {};
}

int IntegerArgument(lua_State* state, int argument) {
    luaL_checknumber(state, argument);
    return ScriptType<int>::read(state, argument);
}

std::string_view TextArgument(lua_State* state, int argument) {
    luaL_checkstring(state, argument);
    return ScriptText::read(state, argument);
}

// One call of a script, which knows the name by which errors tell of it.
class ProtoCall {
public:
    ProtoCall(lua_State* state, const char* name) : m_state(state), m_name(name) {}

    int RaiseLength(int64_t length) const {
        return luaL_error(m_state, "data len error in function 'msg_proto_%s'\n len=%d", m_name,
                          static_cast<int>(std::clamp<int64_t>(length, INT32_MIN, INT32_MAX)));
    }
    void RaiseKind(int argument) const {
        luaL_error(m_state, "illegal msg type in function 'msg_proto_%s'\n arg=%d type=%d", m_name, argument,
                   IntegerArgument(m_state, argument));
    }
    // A place in a buffer, or its end.
    int Checked(int64_t position) const {
        return LuaWebMsgDef::Holds(position, 0) ? static_cast<int>(position) : RaiseLength(position);
    }

    // The arguments are pairs of a kind and a value.
    void WriteFields(LuaWebMsgDef& message, bool allowsLists) const {
        const int count = lua_gettop(m_state);
        if (count % 2 != 0)
            luaL_error(m_state, "illegal arg Num in function 'msg_proto_%s'\n arg num=%d", m_name, count);
        for (int argument = 1; argument < count; argument += 2) {
            const FieldKind kind = KindOf(IntegerArgument(m_state, argument));
            if (kind.form == FieldKind::kNumber) {
                luaL_checknumber(m_state, argument + 1);
                moveReqSkew(message, kind.width);
                kind.number->write(Pass(message, kind.width), m_state, argument + 1);
            } else if (kind.form == FieldKind::kText) {
                const char* text = luaL_checkstring(m_state, argument + 1);
                std::strncpy(Pass(message, kind.width), text, kind.width);
            } else if (kind.form == FieldKind::kList && allowsLists) {
                WriteList(message, kind, argument);
            } else {
                RaiseKind(argument);
            }
        }
    }

    // Pushes the next field of the response.
    void ReadField(const FieldKind& kind) const {
        if (kind.number) moveReqSkew(g_luaMsgRes, kind.width);
        const char* place = Pass(g_luaMsgRes, kind.width);
        if (kind.number) return kind.number->read(place, m_state);
        lua_pushlstring(m_state, place,
                        kind.form == FieldKind::kText ? strnlen(place, kind.width) : kind.width);
    }

private:
    // Moves the cursor over so many bytes; the result is the first of them.
    char* Pass(LuaWebMsgDef& message, int width) const {
        return message.data.data() + std::exchange(message.pos, Checked(message.pos + width));
    }

    void WriteList(LuaWebMsgDef& message, const FieldKind& kind, int argument) const {
        const int code = IntegerArgument(m_state, argument), list = argument + 1;
        if (!lua_istable(m_state, list))
            luaL_error(m_state, "no table error! type MSG_ARR in function 'msg_proto_%s'\n arg=%d type=%d",
                       m_name, argument, code);
        for (int index = 1, count = static_cast<int>(lua_objlen(m_state, list)); index <= count; ++index) {
            lua_rawgeti(m_state, list, index);
            if (!lua_isnumber(m_state, -1))
                luaL_error(m_state,
                           "no number error! type MSG_ARR in function 'msg_proto_%s' i=%d j=%d type=%d",
                           m_name, argument - 1, index, code);
            kind.number->write(Pass(message, kind.width), m_state, -1);
            lua_pop(m_state, 1);
        }
    }

    lua_State* m_state;
    const char* m_name;
};

// --- requests

void NewReqMsg() {
    g_luaMsgReqHead.Replace({});
    g_luaMsgReqHead.pos = kDigestSize;
    g_luaMsgReqData.Replace({});
}

int PushReqData(lua_State* state) {
    ProtoCall(state, "pushReqData").WriteFields(g_luaMsgReqData, true);
    g_luaMsgReqData.len = g_luaMsgReqData.pos;
    return 0;
}

// Puts the body behind the head, and the digest of both before them.
void SignRequest() {
    LuaWebMsgDef &head = g_luaMsgReqHead, &request = g_luaMsgReqData;
    std::copy_n(request.data.begin(), request.pos, head.data.begin() + head.pos);
    head.len = head.pos += request.pos;
    const std::string content(head.First(head.len).substr(kDigestSize));
    MakeMD5(content + std::string(settings::webMessageSalt)).copy(head.data.data(), kDigestSize);
    request.Replace(head.First(head.len));
    request.pos = request.len;
}

int FillMsgHead(lua_State* state) {
    const ProtoCall call(state, "fillMsgHead");
    LuaWebMsgDef &head = g_luaMsgReqHead, &request = g_luaMsgReqData;
    if (lua_gettop(state) == 1) {
        head.len = head.pos = call.Checked(IntegerArgument(state, 1));
        std::fill_n(head.data.begin(), head.len, '\0');
        return 0;
    }
    call.WriteFields(head, false);
    moveReqSkew(head, 4);
    moveReqSkew(request, 4);
    if (head.pos < kDigestSize) return call.RaiseLength(head.pos);
    call.Checked(head.pos + request.pos + static_cast<int>(settings::webMessageSalt.size()));
    SignRequest();
    return 0;
}

int PushEncodedRequest(lua_State* state, const char* name, std::string (*encode)(std::string_view)) {
    if (g_luaMsgReqData.pos == 0) return ProtoCall(state, name).RaiseLength(0);
    return pushResult(state, encode(g_luaMsgReqData.First(g_luaMsgReqData.pos)));
}

int GetHexString(lua_State* state) { return PushEncodedRequest(state, "getHexString", CharArrayToHexString); }

int GetBase64String(lua_State* state) {
    return PushEncodedRequest(state, "getBase64String",
                              [](std::string_view bytes) { return ToBase64(AsBytes(bytes)); });
}

// --- responses

bool IsReadable(const FieldKind& kind) {
    return kind.form != FieldKind::kIllegal && kind.form != FieldKind::kList;
}

int GetData(lua_State* state) {
    const ProtoCall call(state, "getData");
    const int count = lua_gettop(state);
    luaL_checkstack(state, count, "too many fields");
    for (int argument = 1; argument <= count; ++argument) {
        const FieldKind kind = KindOf(IntegerArgument(state, argument));
        IsReadable(kind) ? call.ReadField(kind) : call.RaiseKind(argument);
    }
    return count;
}

int GetArray(lua_State* state) {
    const int code = IntegerArgument(state, 1), count = IntegerArgument(state, 2);
    const FieldKind kind = KindOf(code);
    if (!IsReadable(kind))
        return luaL_error(state, "illegal msg type in function 'msg_proto_getArray'\n type=%d num=%d", code,
                          count);
    if (kind.number) moveReqSkew(g_luaMsgRes, kind.width);
    lua_newtable(state);
    for (int index = 1; index <= count; ++index) {
        ProtoCall(state, "getArray").ReadField(kind);
        lua_rawseti(state, -2, index);
    }
    return 1;
}

int GetCString(lua_State* state) {
    LuaWebMsgDef& response = g_luaMsgRes;
    if (response.len == response.pos) return pushResult(state, std::string_view(""));
    ProtoCall(state, "getCString").Checked(response.len + 1);
    response.data[response.len] = '\0';
    const char* text = response.data.data() + response.pos;
    lua_pushlstring(state, text, strnlen(text, LuaWebMsgDef::kSize - response.pos));
    return 1;
}

int ParseHexToRes(lua_State* state) {
    const std::string_view digits = TextArgument(state, 1);
    if (digits.empty() || digits.size() % 2 != 0 || digits.size() / 2 > LuaWebMsgDef::kSize)
        return ProtoCall(state, "parseHexToRes").RaiseLength(static_cast<int64_t>(digits.size()));
    std::string bytes;
    const bool isWhole = HexStringToCharArray(digits, bytes);
    g_luaMsgRes.Replace(bytes);
    return pushResult(state, isWhole);
}

int ParseBase64ToRes(lua_State* state) {
    const std::string_view text = TextArgument(state, 1);
    if (!text.empty()) {
        const auto bytes = FromBase64(text);
        if (!bytes || g_luaMsgRes.Replace(*bytes)) return pushResult(state, bytes.has_value());
    }
    return ProtoCall(state, "parseBase64ToRes").RaiseLength(static_cast<int64_t>(text.size()));
}

// --- cursors

// To the first argument, counted from there.
int MoveCursor(lua_State* state, const char* name, LuaWebMsgDef& message, int64_t from) {
    message.pos = ProtoCall(state, name).Checked(from + IntegerArgument(state, 1));
    return 0;
}

int ResetResPos(lua_State* state) {
    constexpr int kAsItIs = -1;
    const int length = lua_isnoneornil(state, 2) ? kAsItIs : IntegerArgument(state, 2);
    MoveCursor(state, "resetResPos", g_luaMsgRes, 0);
    if (length != kAsItIs) g_luaMsgRes.len = ProtoCall(state, "resetResPos").Checked(length);
    return 0;
}

}  // namespace

void lua_module_msg_proto() {
    ScriptModule("msg_proto")
        .plainFunction("NewReqMsg", NewReqMsg)
        .function("PushReqData", PushReqData)
        .function("FillMsgHead", FillMsgHead)
        .plainFunction("GetReqPos", [] { return g_luaMsgReqData.pos; })
        .function("MoveReqStep",
                  [](lua_State* state) {
                      return MoveCursor(state, "moveReqStep", g_luaMsgReqData, g_luaMsgReqData.pos);
                  })
        .function("ResetReqPos",
                  [](lua_State* state) { return MoveCursor(state, "resetReqPos", g_luaMsgReqData, 0); })
        .function("GetHexString", GetHexString)
        .function("GetBase64String", GetBase64String)
        .function("GetData", GetData)
        .function("GetArray", GetArray)
        .plainFunction("GetResPos", [] { return std::tuple(g_luaMsgRes.pos, g_luaMsgRes.len); })
        .function(
            "MoveResStep",
            [](lua_State* state) { return MoveCursor(state, "moveResStep", g_luaMsgRes, g_luaMsgRes.pos); })
        .function("ResetResPos", ResetResPos)
        .function("GetCString", GetCString)
        .function("ParseHexToRes", ParseHexToRes)
        .function("ParseBase64ToRes", ParseBase64ToRes);
    MakeRequirable("msg_proto");
}
