#include "script/com/ComModule.h"

#include "script/Conventions.h"
#include "script/com/Buffer.h"
#include "script/com/LabelAscII.h"
#include "script/com/LuaHttp.h"
#include "script/com/LuaZip.h"
#include "script/com/MoveBackScene.h"
#include "script/com/SoundManage.h"
#include "script/com/TextInput.h"
#include "script/com/WebSprite.h"

namespace common_ns {
namespace {

// Scripts may call what takes a native callback, but it only gives that argument back.
Unread GiveThirdBack(Unread, Unread, Unread callback) { return callback; }
// The counterpart for methods: the object comes first, so the callback is the second argument
// here.
Unread GiveCallbackBack(TextInput*, Unread callback) { return callback; }

// The quoted names are what scripts call, so a C++ method can be renamed freely but its string
// can't. readString is wrapped to end the text at the first zero: a field of 8 with "ab" and zeros
// gives 7 characters natively, but "ab" to a script. writeData takes the whole of the other
// buffer, wherever its cursors stand, and a buffer may be appended to itself because the native
// method copies first.
void OfferBuffer(ScriptModule& module) {
    module.type<Buffer, Ref>("Buffer")
        .function(
            "new", [](int capacity) { return make<Buffer>(capacity); }, Buffer::kUsualCapacity)
        .method("readByte", &Buffer::readByte)
        .method("readUByte", &Buffer::readUByte)
        .method("readShort", &Buffer::readShort)
        .method("readUShort", &Buffer::readUShort)
        .method("readInt32", &Buffer::readInt32)
        .method("readUInt32", &Buffer::readUInt32)
        .method("readInt64", &Buffer::readInt64)
        .method("readUInt64", &Buffer::readUInt64)
        .method("readFloat32", &Buffer::readFloat32)
        .method("readString", [](Buffer* buffer,
                                 AtLeast<1> width) { return std::string(buffer->readString(width).c_str()); })
        .method("writeByte", &Buffer::writeByte)
        .method("writeUByte", &Buffer::writeUByte)
        .method("writeShort", &Buffer::writeShort)
        .method("writeUShort", &Buffer::writeUShort)
        .method("writeInt32", &Buffer::writeInt32)
        .method("writeUInt32", &Buffer::writeUInt32)
        .method("writeInt64", &Buffer::writeInt64)
        .method("writeUInt64", &Buffer::writeUInt64)
        .method("writeFloat32", &Buffer::writeFloat32)
        .method(
            "writeString",
            [](Buffer* buffer, std::string_view text, AtLeast<1> width, ScriptBool keepsEnd) {
                // A text longer than the field is cut and logged, not refused: with width 4 and
                // keepsEnd, "abcdef" is written as "abc".
                buffer->writeString(text, width, keepsEnd);
            },
            true)
        .method("writeData", [](Buffer* buffer, Buffer* other) { buffer->writeData(other->getData()); })
        .method("getLength", &Buffer::getLength)
        .method("getReadPos", &Buffer::getReadPos)
        .method("getWritePos", &Buffer::getWritePos)
        .method("setReadPos", [](Buffer* buffer, AtLeast<0> position) { buffer->setReadPos(position); })
        .withoutResult()
        .method("setWritePos", [](Buffer* buffer, AtLeast<0> position) { buffer->setWritePos(position); })
        .withoutResult()
        .method("saveToFile", &Buffer::saveToFile)
        .withoutResult();
}

// The four callback setters share GiveCallbackBack, which ignores the widget, so a script's
// callback is never stored in it. The editBox methods are bound directly, and a script that calls
// one runs the native handler itself.
void OfferTextInput(ScriptModule& module) {
    module.type<TextInput, ui::EditBox>("TextInput")
        .function("create", TextInput::create)
        .method("setInputLimit", &TextInput::setInputLimit)
        .method("isEditting", &TextInput::isEditting)
        .method("editBoxEditingDidBegin", &TextInput::editBoxEditingDidBegin)
        .method("editBoxEditingDidEnd", &TextInput::editBoxEditingDidEnd)
        .method("editBoxReturn", &TextInput::editBoxReturn)
        .method("editBoxTextChanged", &TextInput::editBoxTextChanged)
        .method("setEditDidBeginCallback", GiveCallbackBack)
        .method("setEditDidEndCallback", GiveCallbackBack)
        .method("setEnterClickedCallback", GiveCallbackBack)
        .method("setTextChangedCallback", GiveCallbackBack);
}

// There is neither "new" nor "create" here: scripts get the object from getInstance, so a volume
// or switch set by one script holds for the others that use it. The entries with kStrict and those
// without it differ only in the binding; both lead to the SoundManage method of the same name.
void OfferSound(ScriptModule& module) {
    module.type<SoundManage, Ref>("SoundManage")
        .function("getInstance", SoundManage::getInstance)
        .method("PlayMusicByFile", kStrict<&SoundManage::PlayMusicByFile>, false)
        .method("PlaySoundByFile", kStrict<&SoundManage::PlaySoundByFile>, false)
        .method("PlaySoundByFileLoop", &SoundManage::PlaySoundByFileLoop)
        .method("StopSoundByID", &SoundManage::StopSoundByID)
        .method("StopBackgroundMusic", &SoundManage::StopBackgroundMusic)
        .method("StopAllSound", &SoundManage::StopAllSound)
        .method("StopAnySoundAndMusic", &SoundManage::StopAnySoundAndMusic)
        .method("SetVolumeInfo", &SoundManage::SetVolumeInfo)
        .method("SetAllAttribute", kStrict<&SoundManage::SetAllAttribute>)
        .method("SetSoundOpen", kStrict<&SoundManage::SetSoundOpen>)
        .method("SetBackgroundMusicOpen", kStrict<&SoundManage::SetBackgroundMusicOpen>)
        .method("GetAllAttribute", &SoundManage::GetAllAttribute)
        .method("PauseMusic", &SoundManage::PauseMusic)
        .method("ResumeMusic", &SoundManage::ResumeMusic)
        .method("PauseSound", &SoundManage::PauseSound)
        .method("ResumeSound", &SoundManage::ResumeSound);
}

// Both "create" and "new" lead to MoveBackScene::create, so a script gets a scene made the same
// way whichever it calls. setMoveEnabled needs its lambda to take the script's value as a
// ScriptBool before it goes on as the native argument.
void OfferScene(ScriptModule& module) {
    module.type<MoveBackScene, Scene>("MoveBackScene")
        .function("create", MoveBackScene::create)
        .function("new", MoveBackScene::create)
        .method("getTouchZorder", &MoveBackScene::getTouchZorder)
        .method("setTouchZorder", &MoveBackScene::setTouchZorder)
        .method("isMoveEnabled", &MoveBackScene::isMoveEnabled)
        .method("setMoveEnabled",
                [](MoveBackScene* scene, ScriptBool enabled) { scene->setMoveEnabled(enabled); });
}

// A script gets a sprite from "new" and then gives it a picture with resetUrl. "create" makes no
// sprite: it is GiveThirdBack, so it answers with its third argument and leaves the first two
// unread. The cache functions are bound to the class and need no sprite.
void OfferWebSprite(ScriptModule& module) {
    module.type<WebSprite, Sprite>("WebSprite")
        .function("new", [] { return make<WebSprite>(); })
        .function("create", GiveThirdBack)
        .method("resetUrl",
                [](WebSprite* sprite, const std::string& url, std::optional<Node*> placeholder) {
                    // A placeholder that the script leaves out arrives at resetUrl as null.
                    sprite->resetUrl(url, placeholder.value_or(nullptr));
                })
        .expecting("2")
        .withoutResult()
        .function("setCachePath", WebSprite::setCachePath)
        .withoutResult()
        .function("getCachePath", WebSprite::getCachePath)
        .function("loadCacheConfig", WebSprite::loadCacheConfig)
        .withoutResult();
}

// A label from "new" has no characters yet, so it shows nothing until initWithFrame has cut the
// picture. The three create functions do that step themselves. Calling initWithFrame again on a
// label in use also drops its text, number and format.
void OfferLabel(ScriptModule& module) {
    module.type<LabelAscII, Node>("LabelAscII")
        .function("new", [] { return make<LabelAscII>(); })
        .function("create", LabelAscII::create, 0)
        .function("createWithFrame", LabelAscII::createWithFrame, 0)
        .function("createWithFrameName", LabelAscII::createWithFrameName, 0)
        .method("initWithFrame", &LabelAscII::initWithFrame)
        .method("SetString", &LabelAscII::SetString)
        .method("SetNum", &LabelAscII::SetNum)
        .method("ShowRollingNum", &LabelAscII::ShowRollingNum)
        .method("UpdateRolling", &LabelAscII::UpdateRolling)
        .method("GetNum", &LabelAscII::GetNum)
        .method("GetSingleSize", &LabelAscII::GetSingleSize);
}

// LuaHttp and LuaZip have one static function each and are named without a base type. Only
// LuaZip's does its native work: sendRequest is GiveThirdBack, whose third argument matches the
// place of the callback in LuaHttp::sendRequest, so a script's call sends no request.
void OfferClasses(ScriptModule& module) {
    OfferBuffer(module);
    module.type<LuaHttp>("LuaHttp").function("sendRequest", GiveThirdBack);
    module.type<LuaZip>("LuaZip").function("uncompress", LuaZip::uncompress);
    OfferTextInput(module);
    OfferSound(module);
    OfferScene(module);
    OfferWebSprite(module);
    OfferLabel(module);
}

}  // namespace
}  // namespace common_ns

// It lies outside common_ns, as its header declares it. The module object lives just for this
// call, so a new class has to be offered from within OfferClasses.
void register_all_com() {
    ScriptModule module("com");
    common_ns::OfferClasses(module);
}
