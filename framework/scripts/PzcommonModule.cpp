/*
 * Registers the framework's classes and free functions under the name `pzcommon`, so that scripts
 * can call them. One entry point creates the module and hands it to a group function for each
 * subject, which chains the registrations. Where a native signature doesn't suit scripts, a small
 * adapter stands in between: it turns output parameters into return values, bytes into lists of
 * signed numbers, and null pointers into empty results. Lengths that come from scripts are limited
 * before they are used. The strings in the registrations are what scripts look up, so their
 * spelling is part of the interface.
 */
#include "framework/scripts/PzcommonModule.h"

#include "engine/script/Binding.h"
#include "framework/Ciphers.h"
#include "framework/ConfigStore.h"
#include "framework/Hex.h"
#include "framework/PZCodeConvert.h"
#include "framework/PZConf.h"
#include "framework/PZFileTools.h"
#include "framework/PZGameLayer.h"
#include "framework/PZImageSprite.h"
#include "framework/PZLoadingBase.h"
#include "framework/PZLocalData.h"
#include "framework/PZRand.h"
#include "framework/PZRemoveChildManage.h"
#include "framework/PZUnZip.h"
#include "framework/SoundManage.h"
#include "framework/net/PZHttpClient.h"
#include "framework/net/PZWebClient.h"
#include "framework/scripts/ScriptTime.h"

namespace {

// The limit holds for results that go through ListBytes; longer ones are cut there without a sign
// to the script.
constexpr size_t kMostListedBytes = 4096;

// The first `length` bytes; fewer if the text is shorter.
std::string_view FirstBytes(std::string_view text, int length) {
    // A negative length counts as 0. Cast directly it would become a huge number, and `substr`
    // would return the whole text.
    return text.substr(0, static_cast<size_t>(std::max(length, 0)));
}

// Bytes reach scripts as a list of numbers from -128 to 127.
void AppendSigned(std::vector<int>& list, std::string_view bytes) {
    // Whether plain `char` has a sign depends on the platform. The cast makes the byte 200 arrive
    // as -56 on all of them.
    for (const char byte : bytes) list.push_back(static_cast<int8_t>(byte));
}

// This one ends at the first zero.
std::vector<int> ListBytes(std::string_view bytes) {
    std::vector<int> list;
    // Without a zero, `find` returns `npos` and the first `substr` keeps everything. The limit is
    // applied after that, so it counts only bytes in front of the zero.
    AppendSigned(list, bytes.substr(0, bytes.find('\0')).substr(0, kMostListedBytes));
    return list;
}

// The result's code, its length and its bytes.
std::vector<int> ListCipherResult(const std::optional<std::string>& result) {
    // A failure still has both leading numbers, so a script can read code and length before it
    // looks at the rest.
    if (!result) return {-1, 0};
    // The two bytes 65 and 255 become 0, 2, 65, -1. Zeros inside the result are kept, because the
    // length says where it ends.
    std::vector<int> list{0, static_cast<int>(result->size())};
    AppendSigned(list, *result);
    return list;
}

std::vector<int> Decrypt(std::string_view data, int length, const std::string&, int keyLength) {
    // Negative lengths count as 0, for the data as well as for the key; a data length beyond the
    // end takes all there is.
    return ListCipherResult(aes_dec_r(FirstBytes(data, length), static_cast<size_t>(std::max(keyLength, 0))));
}

// The decoded bytes go through ListBytes, so the list stops at a zero: of the bytes 65, 0, 66 a
// script gets only 65.
std::vector<int> DecodeHex(std::string_view digits) {
    std::string bytes;
    HexStringToCharArray(digits, bytes);
    return ListBytes(bytes);
}

void OfferPrimitives(ScriptModule& module) {
    // Scripts decrypt with both names; only native code encrypts.
    module.function("aes_dec_r", Decrypt).silent().named("arguments1 arguments2 arguments3 arguments4");
    // This assignment copies the function that the field holds at this moment, so it has to come
    // after the registration of `aes_dec_r`.
    ScriptHost::getInstance()->executeString("pzcommon.aes_enc_r = pzcommon.aes_dec_r");
    // Two forms share the name. The one without a length passes a C string, so its text ends at
    // the first zero; the one with a length also digests zeros within that length. The last
    // argument of both is accepted and ignored.
    module.function("MakeMD5", [](const std::string& text, const Value&) { return MakeMD5(text.c_str()); })
        .silent()
        .function("MakeMD5", [](std::string_view data, int length,
                                const Value&) { return MakeMD5(FirstBytes(data, length)); })
        .silent();
    // The argument is accepted and ignored, so that scripts which pass one still find the
    // function.
    module.function("GetTime", [](const Value&) { return ScriptTime(); }).silent();
    module.function("PZRand", PZRand).silent().named("iMaxValue");
    module
        .function(
            "CharArrayToHexString",
            [](std::string_view text, int length) { return CharArrayToHexString(FirstBytes(text, length)); })
        .silent()
        .named("text inLen");
    module.function("HexStringToCharArray", DecodeHex).silent();
}

// GetConfValue writes through its first parameter, which scripts can't offer; this returns the
// value instead. `otherwise` is handed on as text whatever the type of the number is.
template <class Number>
Number ConfNumber(const std::string& name, const std::string& file, const std::string& section,
                  const std::string& otherwise) {
    // Set beforehand, so that the result is defined even if GetConfValue doesn't write to it.
    Number value = 0;
    GetConfValue(value, name, file, section, otherwise);
    return value;
}

// The counterpart of ConfNumber for texts; here an untouched value is the empty text.
std::string ConfText(const std::string& name, const std::string& file, const std::string& section,
                     const std::string& otherwise) {
    std::string value;
    GetConfValue(value, name, file, section, otherwise);
    return value;
}

// Each instance fixes one type, so the script's function name decides how a value is passed on and
// not the kind of value that the script happens to hold. The value comes before the name, as the
// registered argument names say.
template <class V>
void SetConf(const V& value, const std::string& name, const std::string& file, const std::string& section) {
    SetConfValue(value, name, file, section);
}

// Returns the list that GetConfAllSecName fills in, as scripts have no reference to pass for it.
std::vector<std::string> SectionNames(const std::string& file) {
    std::vector<std::string> names;
    GetConfAllSecName(file, names);
    return names;
}

void OfferConfiguration(ScriptModule& module) {
    // ClearConfInfo has an overload with a file and one without, and its bare name would be
    // ambiguous; `pick` chooses by signature. Both are registered under one name. The lambdas
    // around FlushConf and UnZip return nothing, so a script gets no result from either.
    module.function("ClearConfInfo", pick<void(const std::string&)>(ClearConfInfo))
        .function("ClearConfInfo", pick<void()>(ClearConfInfo))
        .function("FlushConf", [](const std::string& file) { FlushConf(file); })
        .function("SetConfValueStr", SetConf<std::string>)
        .function("SetConfValueInt", SetConf<int>)
        .named("iValue name file section")
        .function("SetConfValueFloat", SetConf<double>)
        .named("dValue name file section")
        .function("GetConfValueStr", ConfText)
        .function("GetConfValueInt", ConfNumber<int>)
        .function("GetConfValueFloat", ConfNumber<float>)
        .function("GetConfAllSecName", SectionNames)
        .function("PZHttpClient_AddDNSInfo", PZHttpClient::AddDNSInfo)
        .function("PZHttpClient_SetDPlus", PZHttpClient::SetDPlus)
        .function(
            "PZUnZip_UnZip",
            [](const std::string& archive, const std::string& folder) { PZUnZip::UnZip(archive, folder); },
            std::string());
}

// Made by `new`, so its first reference stays until a layer gets it.
class NewLoading : public PZLoadingBase {
public:
    // Gives up the reference that `new` has left, and does so once: a second layer with the same
    // loading finds the flag cleared. The flag changes before the release, because the release may
    // delete the object.
    void BelongToLayer() {
        if (std::exchange(m_isHeld, false)) release();
    }

private:
    // True from the construction until the first layer has taken the loading over.
    bool m_isHeld = true;
};

PZGameLayer* NewLayer(PZLoadingBase* loading) {
    // The layer comes first and the release second. The other way round, the release could delete
    // the loading before the layer has got it.
    auto* layer = new PZGameLayer(loading);
    // A loading from `create` isn't a NewLoading, so the cast gives null and its references stay
    // as they are. A null loading passes through in the same way.
    if (auto* made = dynamic_cast<NewLoading*>(loading)) made->BelongToLayer();
    return layer;
}

void OfferLayers(ScriptModule& module) {
    // `new` exists without arguments and with a loading; the second form goes through NewLayer,
    // which settles who holds the loading. The lambdas that take a ScriptFunction hand the
    // script's handler on to the layer's own methods for such handlers.
    module.type<PZGameLayer, Layer>("PZGameLayer")
        .function("new", [] { return new PZGameLayer; })
        .function("new", NewLayer)
        .function("create", PZGameLayer::create)
        .method("AddNextFrameToDo",
                [](PZGameLayer* layer, ScriptFunction job) { layer->AddLuaNextFrameToDo(job); })
        .method("AddPlist", &PZGameLayer::AddPlist)
        .method("RemovePlist", &PZGameLayer::RemovePlist)
        .method("AddTextureNoLoad", &PZGameLayer::AddTextureNoLoad)
        .method("RemoveTextureNoLoad", &PZGameLayer::RemoveTextureNoLoad)
        // Results of a layer that goes are always cancelled.
        .method("SetWaitAsyncHttpRes", [](PZGameLayer*, bool) {})
        .method("SetWaitDownloadRes", [](PZGameLayer*, bool) {})
        .method("SetNeedDiableOtherTouch", &PZGameLayer::SetNeedDiableOtherTouch)
        .method("SetAllElementPosMove", &PZGameLayer::SetAllElementPosMove)
        .method(
            "SetTimer",
            [](PZGameLayer* layer, ScriptFunction handler, int id, float gap, int count) {
                layer->SetLuaTimer(handler, id, gap, count);
            },
            0)
        .named("handler iTimerID fTimerGap iLoopCount")
        .method("KillTimer", &PZGameLayer::KillLuaTimer)
        .named("iTimerID")
        .method("KillAllTimer", &PZGameLayer::KillAllTimer)
        .method("GetPZDataForLua",
                [](PZGameLayer*, int type) -> std::optional<PZDataForLua*> {
                    // The buffer is chosen by its type alone; the layer on which the script calls
                    // this plays no part. A null becomes an empty optional, so that no null
                    // pointer is passed to the script as an object.
                    PZDataForLua* data =
                        PZGameLayer::GetPZDataForLua(static_cast<PZGameLayer::PZDataForLuaType>(type));
                    if (!data) return std::nullopt;
                    return data;
                })
        .method("BlockGetWebsiteContent", &PZGameLayer::BlockGetWebsiteContent)
        .method("AsyncGetWebsiteContent", &PZGameLayer::AsyncGetWebsiteContent)
        .named("url layer iKeyValue")
        .method("SetLuaHttpAsyResHandle",
                [](PZGameLayer* layer, ScriptFunction handler) { layer->SetLuaHttpAsyResHandle(handler); })
        .method("SetLuaFileDownLoadHandle",
                [](PZGameLayer* layer, ScriptFunction handler) { layer->SetLuaFileDownLoadHandle(handler); });

    // `new` returns the base type, which is the one registered here, although the object is a
    // NewLoading. NewLayer finds that out again with its cast, so making a plain PZLoadingBase
    // here would leave its first reference in place.
    module.type<PZLoadingBase, PZGameLayer>("PZLoadingBase")
        .function("new", []() -> PZLoadingBase* { return new NewLoading; })
        .function("create", PZLoadingBase::create)
        .method("SetProNum", &PZLoadingBase::SetProNum)
        .method("GetProNum", &PZLoadingBase::GetProNum)
        .method("SetLoadTimeGap", &PZLoadingBase::SetLoadTimeGap)
        .method("GetLoadTimeGap", &PZLoadingBase::GetLoadTimeGap)
        .method("SetLimitTime", &PZLoadingBase::SetLimitTime)
        .method("GetLimitTime", &PZLoadingBase::GetLimitTime);

    module.type<PZImageSprite, Sprite>("PZImageSprite")
        .function("spriteWithFile", [](const std::string& file, std::optional<PZGameLayer*> layer) {
            // A layer that the script leaves out becomes a null pointer.
            return PZImageSprite::spriteWithFile(file, layer.value_or(nullptr));
        });
}

// A shorter text is filled up with zeros, so that what follows keeps its place.
void WriteTextField(PZDataForLua* data, std::string_view text, int length) {
    // With a length of 5, "abc" becomes these three letters and two zeros; with a length of 2 it
    // becomes "ab".
    std::string field(FirstBytes(text, length));
    // A negative length gives an empty field, and a huge one can't make the text grow beyond one
    // byte more than the buffer's most. That one byte lets SetString still see that the field is
    // too long, instead of getting one that was cut to fit.
    field.resize(std::clamp(length, 0, PZDataForLua::kMostBytes + 1));
    data->SetString(field);
}

void OfferDataBuffer(ScriptModule& module) {
    // No function that makes such a buffer is registered here; scripts get theirs from
    // GetPZDataForLua of a layer. Names such as `SetUShortVlaue` must stay as they are spelled,
    // because scripts call them by these strings.
    module.type<PZDataForLua>("PZDataForLua")
        .method("Reset", &PZDataForLua::Reset, true)
        .method("GetIntValue", &PZDataForLua::GetIntValue)
        .method("GetUShortValue", &PZDataForLua::GetUShortValue)
        .method("GetShortValue", &PZDataForLua::GetShortValue)
        .method("GetUCharValue", &PZDataForLua::GetUCharValue)
        .method("GetCharValue", &PZDataForLua::GetCharValue)
        .method("GetFloatValue", &PZDataForLua::GetFloatValue)
        .method("GetDoubleValue", &PZDataForLua::GetDoubleValue)
        .method("GetString", &PZDataForLua::GetString)
        .named("iLen")
        .method("SetIntValue", &PZDataForLua::SetIntValue)
        .named("iValue")
        .method("SetUCharValue", &PZDataForLua::SetUCharValue)
        .named("iValue")
        .method("SetCharValue", &PZDataForLua::SetCharValue)
        .named("iValue")
        .method("SetUShortVlaue", &PZDataForLua::SetUShortVlaue)
        .named("iValue")
        .method("SetShortVlaue", &PZDataForLua::SetShortVlaue)
        .named("iValue")
        .method("SetFloatValue", &PZDataForLua::SetFloatValue)
        .named("fValue")
        .method("SetDoubleValue", &PZDataForLua::SetDoubleValue)
        .named("dValue")
        .method("SetString", WriteTextField)
        .named("text iLen")
        .method("MovePosForInt", &PZDataForLua::MovePosForInt, false)
        .method("MovePosForStr", &PZDataForLua::MovePosForStr, false)
        .method("MovePosForShort", &PZDataForLua::MovePosForShort, false)
        .method("ResetBufferLen", &PZDataForLua::ResetBufferLen);
}

template <class V>
V ConfInfo(const std::string& key) {
    // The braces set numbers to 0, so a script gets a defined value even if the key leaves it
    // untouched. Only the key is passed on, so the file and section have to be chosen with
    // SetFileAndSection before.
    V value{};
    PZConf::GetPZConfInfo(value, key);
    return value;
}

void OfferFiles(ScriptModule& module) {
    // The converted text comes back as a list from ListBytes: it ends at the first zero and has at
    // most 4,096 numbers.
    module.type<PZCodeConvert>("PZCodeConvert")
        .function("code_convert",
                  [](const std::string& from, const std::string& to, std::string_view text, int length) {
                      return ListBytes(PZCodeConvert::code_convert(from, to, FirstBytes(text, length)));
                  })
        .silent()
        .named("from to text inLen");

    // The third argument of SetFileAndSection is accepted for the scripts that pass it, but has no
    // effect.
    module.type<PZConf>("PZConf")
        .function("SetFileAndSection", [](const std::string& file, const std::string& section,
                                          bool) { PZConf::SetFileAndSection(file, section); })
        .named("file section bOpenFile")
        .function("SetFileClose", PZConf::SetFileClose)
        .function("GetPZConfInfoPoint", ConfInfo<Vec2>)
        .function("GetPZConfInfoSize", ConfInfo<Size>)
        .function("GetPZConfInfoInt", ConfInfo<int>)
        .function("GetPZConfInfoFloat", ConfInfo<float>);

    // GetFileBuffer goes through a C string, so scripts get the content only up to its first zero,
    // which may be less than GetFileSize says.
    module.type<PZFileTools>("PZFileTools")
        .function(
            "new",
            [](const std::string& name, bool external) {
                // The unique pointer makes the script's side the owner of the object, and
                // `destroy` is there to end it from a script.
                return std::make_unique<PZFileTools>(name, external);
            },
            std::string(), false)
        .named("name bExternal")
        .method("destroy", destroyOwnedObject)
        .method("IsFileOpen", &PZFileTools::IsFileOpen)
        .method("GetFileSize", &PZFileTools::GetFileSize)
        .method("GetFileBuffer", [](PZFileTools* file) { return std::string(file->GetFileBuffer().c_str()); })
        .method("GetLine", [](PZFileTools* file) {
            std::string line;
            const bool read = file->GetLine(line);
            // Both results travel in one table. `rt` tells an empty line from the end of the file,
            // which `str` alone could not.
            return ValueMap{{"rt", read}, {"str", line}};
        });

    // The getters take the default as a second argument; the value behind each registration, such
    // as 0 or an empty text, stands in when a script gives none.
    module.type<PZLocalData>("PZLocalData")
        .function("sharedLocalData", PZLocalData::sharedLocalData, std::string())
        .method("getBoolForKey", &PZLocalData::getBoolForKey, false)
        .named("key defaultValue")
        .method("getIntegerForKey", &PZLocalData::getIntegerForKey, 0)
        .named("key defaultValue")
        .method("getFloatForKey", &PZLocalData::getFloatForKey, 0.0)
        .named("key defaultValue")
        .method("getStringForKey", &PZLocalData::getStringForKey, std::string())
        .method("setBoolForKey", &PZLocalData::setBoolForKey)
        .named("key value")
        .method("setIntegerForKey", &PZLocalData::setIntegerForKey)
        .named("key value")
        .method("setFloatForKey", &PZLocalData::setFloatForKey)
        .named("key value")
        .method("setStringForKey", &PZLocalData::setStringForKey)
        .method("flush", [](PZLocalData* data) { data->flush(); })
        .method("reset", &PZLocalData::reset);
}

void OfferServices(ScriptModule& module) {
    // RemoveChild is registered twice: a pointer to a method loses its default arguments, so the
    // lambda offers the short call with the child alone, and the pointer the full one.
    module.type<PZRemoveChildManage>("PZRemoveChildManage")
        .function("sharedRemoveChildManage", PZRemoveChildManage::sharedRemoveChildManage)
        .method("RemoveChild", [](PZRemoveChildManage* manage, Node* child) { manage->RemoveChild(child); })
        .method("RemoveChild", &PZRemoveChildManage::RemoveChild)
        .method("RemoveAllChild", &PZRemoveChildManage::RemoveAllChild);

    module.type<PZWebClient, Ref>("PZWebClient")
        .function("shareWebClient", PZWebClient::shareWebClient)
        .method("IniGameID", &PZWebClient::IniGameID)
        .named("iGameID")
        .method("AddUrlUseHex", &PZWebClient::AddUrlUseHex)
        .method("setUrlUseSSL", &PZWebClient::setUrlUseSSL)
        .method("isUrlUseSSL", &PZWebClient::isUrlUseSSL)
        .method("SetBlockTimeOut", &PZWebClient::SetBlockTimeOut)
        .named("iBlockTimeOut");

    module.type<SoundManage, Ref>("SoundManage")
        .function("shareSoundManage", SoundManage::shareSoundManage)
        .method("SetAllAttribute",
                [](SoundManage* sound, float musicVolume, float soundVolume, bool music, bool effects) {
                    // The four values fill a SoundAttribute by position, so their order must match
                    // the order of its fields.
                    sound->SetAllAttribute({musicVolume, soundVolume, music, effects});
                })
        .named("fMusicVol fSoundVol bOpenMusic bOpenSound")
        .method("GetAllAttribute",
                [](SoundManage* sound) {
                    // The keys are the same names that SetAllAttribute uses for its arguments. The
                    // volumes are widened from `float` to `double` for the table.
                    const SoundAttribute& all = sound->GetAllAttribute();
                    return ValueMap{{"fMusicVol", double{all.fMusicVol}},
                                    {"fSoundVol", double{all.fSoundVol}},
                                    {"bOpenMusic", all.bOpenMusic},
                                    {"bOpenSound", all.bOpenSound}};
                })
        .method("SetVolumeInfo", &SoundManage::SetVolumeInfo)
        .named("fMusicVol fSoundVol")
        .method("PlaySoundByFile", &SoundManage::PlaySoundByFile)
        .method("PlayMusicByFile", &SoundManage::PlayMusicByFile)
        .named("file bLoop")
        .method("StopBackgroundMusic", &SoundManage::StopBackgroundMusic)
        .method("StopAllSound", &SoundManage::StopAllSound)
        .method("SetBackgroundMusicOpen", &SoundManage::SetBackgroundMusicOpen)
        .named("bOpen")
        .method("SetSoundOpen", &SoundManage::SetSoundOpen)
        .named("bOpen");
}

}  // namespace

// Has to run before the first script that uses `pzcommon`, and with the script host ready, since
// OfferPrimitives executes a line of script on it.
void OfferFrameworkToScripts() {
    ScriptModule module("pzcommon");
    OfferPrimitives(module);
    OfferConfiguration(module);
    OfferLayers(module);
    OfferDataBuffer(module);
    OfferFiles(module);
    OfferServices(module);
}
