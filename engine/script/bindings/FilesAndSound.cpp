// Files, stored settings and sound.
#include "engine/audio/Audio.h"
#include "engine/files/FileUtils.h"
#include "engine/files/UserDefault.h"
#include "engine/script/bindings/EngineBindings.h"

namespace engine {
namespace {

// Both types here are reached through getInstance, and their methods are called on the object it
// returns. They have no "create", so scripts can't make a second one through this module.
void offerFiles(ScriptModule& module) {
    // A pointer to a method doesn't carry its C++ default arguments, so the default of
    // addSearchPath is given here: addSearchPath("res") becomes addSearchPath("res", false). The
    // other methods have none and need their full set of arguments.
    module.type<FileUtils>("FileUtils")
        .function("getInstance", FileUtils::getInstance)
        .method("setSearchPaths", &FileUtils::setSearchPaths)
        .method("addSearchPath", &FileUtils::addSearchPath, false)
        .method("getSearchPaths", &FileUtils::getSearchPaths)
        .method("purgeCachedEntries", &FileUtils::purgeCachedEntries)
        .method("fullPathForFilename", &FileUtils::fullPathForFilename)
        .method("isFileExist", &FileUtils::isFileExist)
        .method("isDirectoryExist", &FileUtils::isDirectoryExist)
        .method("getDataFromFile", &FileUtils::getDataFromFile)
        .method("getStringFromFile", &FileUtils::getStringFromFile)
        .method("getFileSize", &FileUtils::getFileSize)
        .method("getWritablePath", &FileUtils::getWritablePath)
        .method("writeStringToFile", &FileUtils::writeStringToFile)
        .method("createDirectory", &FileUtils::createDirectory)
        .method("removeDirectory", &FileUtils::removeDirectory)
        .method("removeFile", &FileUtils::removeFile)
        .method("renameFile", &FileUtils::renameFile)
        .method("listFiles", &FileUtils::listFiles)
        .method("getValueMapFromFile", &FileUtils::getValueMapFromFile)
        .method("getValueVectorFromFile", &FileUtils::getValueVectorFromFile)
        .method("writeValueMapToFile", &FileUtils::writeValueMapToFile);
    // The getters have a default for their last argument, in keeping with their type:
    // getIntegerForKey("level") becomes getIntegerForKey("level", 0), and getStringForKey("name")
    // gets an empty string. The setters have no default, so a script must pass the value. The
    // plain 0 for float and double is an int that converts to the type of the parameter.
    module.type<UserDefault>("UserDefault")
        .function("getInstance", UserDefault::getInstance)
        .method("getBoolForKey", &UserDefault::getBoolForKey, false)
        .method("getIntegerForKey", &UserDefault::getIntegerForKey, 0)
        .method("getFloatForKey", &UserDefault::getFloatForKey, 0)
        .method("getDoubleForKey", &UserDefault::getDoubleForKey, 0)
        .method("getStringForKey", &UserDefault::getStringForKey, "")
        .method("setBoolForKey", &UserDefault::setBoolForKey)
        .method("setIntegerForKey", &UserDefault::setIntegerForKey)
        .method("setFloatForKey", &UserDefault::setFloatForKey)
        .method("setDoubleForKey", &UserDefault::setDoubleForKey)
        .method("setStringForKey", &UserDefault::setStringForKey)
        .method("deleteValueForKey", &UserDefault::deleteValueForKey)
        .method("flush", &UserDefault::flush);
}

// Offers two separate ways to play sound: AudioEngine, whose functions are called on the type
// itself, and SimpleAudio, whose methods are called on its instance.
void offerSound(ScriptModule& module) {
    // The entries are functions and not methods, so a script needs no object first. play2d has two
    // defaults, filled from the end: play2d("a.mp3") becomes play2d("a.mp3", false, 1), and
    // play2d("a.mp3", true) still gets the 1. INVALID_ID lets a script check an id without knowing
    // the number behind it.
    module.type<AudioEngine>("AudioEngine")
        .function("play2d", AudioEngine::play2d, false, 1)
        .function("stop", AudioEngine::stop)
        .function("stopAll", AudioEngine::stopAll)
        .function("pause", AudioEngine::pause)
        .function("pauseAll", AudioEngine::pauseAll)
        .function("resume", AudioEngine::resume)
        .function("resumeAll", AudioEngine::resumeAll)
        .function("setVolume", AudioEngine::setVolume)
        .function("getVolume", AudioEngine::getVolume)
        .function("setLoop", AudioEngine::setLoop)
        .function("isLoop", AudioEngine::isLoop)
        .function("getDuration", AudioEngine::getDuration)
        .function("getCurrentTime", AudioEngine::getCurrentTime)
        .function("getState", AudioEngine::getState)
        .function("setFinishCallback", AudioEngine::setFinishCallback)
        .function("preload", AudioEngine::preload)
        .function("uncache", AudioEngine::uncache)
        .function("uncacheAll", AudioEngine::uncacheAll)
        .constant("INVALID_ID", AudioEngine::kInvalidId);
    // Music and effects have their own sets of methods and their own volumes here. Both play calls
    // end in a default of false: playEffect("a.mp3") becomes playEffect("a.mp3", false).
    module.type<SimpleAudio>("SimpleAudio")
        .function("getInstance", SimpleAudio::getInstance)
        .method("playBackgroundMusic", &SimpleAudio::playBackgroundMusic, false)
        .method("stopBackgroundMusic", &SimpleAudio::stopBackgroundMusic)
        .method("pauseBackgroundMusic", &SimpleAudio::pauseBackgroundMusic)
        .method("resumeBackgroundMusic", &SimpleAudio::resumeBackgroundMusic)
        .method("isBackgroundMusicPlaying", &SimpleAudio::isBackgroundMusicPlaying)
        .method("setBackgroundMusicVolume", &SimpleAudio::setBackgroundMusicVolume)
        .method("getBackgroundMusicVolume", &SimpleAudio::getBackgroundMusicVolume)
        .method("playEffect", &SimpleAudio::playEffect, false)
        .method("stopEffect", &SimpleAudio::stopEffect)
        .method("stopAllEffects", &SimpleAudio::stopAllEffects)
        .method("pauseAllEffects", &SimpleAudio::pauseAllEffects)
        .method("resumeAllEffects", &SimpleAudio::resumeAllEffects)
        .method("setEffectsVolume", &SimpleAudio::setEffectsVolume)
        .method("getEffectsVolume", &SimpleAudio::getEffectsVolume)
        .method("preloadEffect", &SimpleAudio::preloadEffect)
        .method("unloadEffect", &SimpleAudio::unloadEffect);
}

}  // namespace

// None of the four types names a base, so these two calls may go in either order and don't rely on
// classes registered earlier.
void offerFilesAndSound(ScriptModule& module) {
    offerFiles(module);
    offerSound(module);
}

}  // namespace engine
