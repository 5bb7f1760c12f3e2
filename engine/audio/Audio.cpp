/*
 * Keeps time for sounds on the steady clock and, when a device is installed, passes the same
 * orders on to it. Both players start sounds through play(), which finds the file's length, opens
 * an output if there is a device and puts the sound into the one mixer under its owner. From then
 * on the scheduler runs finishSounds, which removes sounds whose time is over and calls their
 * callbacks. The end of a sound thus follows from its measured length, not from word of the
 * device.
 */
#include "engine/audio/Audio.h"

#include <algorithm>
#include <cmath>
#include <map>
#include <optional>
#include <unordered_map>

#include "engine/audio/SoundLength.h"
#include "engine/core/Clock.h"
#include "engine/files/FileUtils.h"
#include "engine/files/Files.h"
#include "engine/scene/Director.h"

namespace engine {
namespace {

enum class Owner { AudioEngine, Music, Effects };

// Its time is either running, and `begin` counts, or stopped, and `position` counts; `paused` says
// which, and the other number is stale. A new sound is paused at 0, so that play() can start it
// through resume().
struct Sound {
    Owner owner;
    std::string path;
    double length;        // seconds
    double begin = 0;     // when it began on the steady clock, as if it had never been paused
    double position = 0;  // while it's paused
    bool paused = true;
    bool loop;
    float volume;

    std::unique_ptr<AudioOutput::Sound> output{};  // null is silence
    std::function<void(int id, const std::string& file)> finished{};

    double played() const { return paused ? position : Clock::steadySeconds() - begin; }
};

// All that sounds, of both players. It's never destroyed: screens may still stop sounds at exit.
struct Mixer {
    std::map<int, Sound> sounds;
    std::unordered_map<std::string, double> lengths;  // of files that were read, by full path
    AudioOutput* output = nullptr;
    int lastId = 0;
};

Mixer& mixer() {
    static Mixer* instance = new Mixer;
    return *instance;
}

Sound* find(int id) {
    const auto found = mixer().sounds.find(id);
    return found == mixer().sounds.end() ? nullptr : &found->second;
}

template <class Function>
void forAll(Owner owner, Function function) {
    for (auto& [id, sound] : mixer().sounds) {
        if (sound.owner == owner) function(sound);
    }
}

std::optional<double> lengthOf(const std::string& path) {
    auto& lengths = mixer().lengths;
    const auto known = lengths.find(path);
    if (known != lengths.end()) return known->second;
    // A file that can't be read is treated as empty content, which has no length. Only successes
    // are remembered, so a bad file is read again at the next attempt.
    const auto length = SoundLength(ReadWholeFile(path).value_or(std::string()));
    if (length) lengths[path] = *length;
    return length;
}

void pause(Sound& sound) {
    if (sound.paused) return;
    // Must come before the flag changes, since played() would then return the old position.
    sound.position = sound.played();
    sound.paused = true;
    if (sound.output) sound.output->pause();
}

void resume(Sound& sound) {
    if (!sound.paused) return;
    // Shifts the beginning by the length of the pause: resumed at 110 with 3 seconds played,
    // `begin` becomes 107 and played() goes on from 3.
    sound.begin = Clock::steadySeconds() - sound.position;
    sound.paused = false;
    if (sound.output) sound.output->play();
}

void setVolume(Sound& sound, float volume) {
    sound.volume = std::clamp(volume, 0.0f, 1.0f);
    if (sound.output) sound.output->setVolume(sound.volume);
}

double positionInFile(const Sound& sound) {
    if (!sound.loop) return std::min(sound.played(), sound.length);
    // A looping sound counts on past its length: 25 seconds played of a 10 second file is place 5.
    // With a length of 0, fmod would return NaN.
    return sound.length > 0 ? std::fmod(sound.played(), sound.length) : 0;
}

void setLoop(Sound& sound, bool loop) {
    // The pass that is under way is the first one from now on.
    const double position = positionInFile(sound);
    // Otherwise a loop 25 seconds into a 10 second file would count as over the moment looping is
    // turned off; this way it has 5 seconds left. For a paused sound only `position` matters, as
    // resume() works out `begin` again.
    sound.begin = Clock::steadySeconds() - position;
    sound.position = position;
    sound.loop = loop;
    if (sound.output) sound.output->setLoop(loop);
}

void stopAllOf(Owner owner) {
    // Erasing destroys the output, which ends the sound, and drops the callback uncalled.
    std::erase_if(mixer().sounds, [&](const auto& entry) { return entry.second.owner == owner; });
}

void finishSounds() {
    // The ids are gathered first because callbacks may start or stop sounds, which would upset a
    // loop over the map.
    std::vector<int> ended;
    for (const auto& [id, sound] : mixer().sounds) {
        if (!sound.loop && !sound.paused && sound.played() >= sound.length) ended.push_back(id);
    }
    for (const int id : ended) {
        // Taken out of the map before its callback runs, so the id is already unknown there, while
        // the extracted entry keeps the function and the path alive during the call.
        auto sound = mixer().sounds.extract(id);  // an earlier callback may have stopped it
        if (sound && sound.mapped().finished) sound.mapped().finished(id, sound.mapped().path);
    }
    // Asked after the callbacks, since one of them may have started the next sound.
    if (mixer().sounds.empty()) Director::getInstance()->getScheduler()->unscheduleUpdate(&mixer());
}

int play(Owner owner, const std::string& file, bool loop, float volume) {
    const std::string path = FileUtils::getInstance()->fullPathForFilename(file);
    const auto length = path.empty() ? std::nullopt : lengthOf(path);
    if (!length) return AudioEngine::kInvalidId;
    Sound sound{.owner = owner, .path = path, .length = *length, .loop = loop, .volume = volume};
    if (AudioOutput* output = mixer().output) {
        sound.output = output->open(path);
        if (!sound.output) return AudioEngine::kInvalidId;
        sound.output->setLoop(loop);
    }
    // Volume comes before resume(), so that the device doesn't begin at another loudness.
    setVolume(sound, volume);
    resume(sound);
    const int id = ++mixer().lastId;
    mixer().sounds.emplace(id, std::move(sound));
    Director::getInstance()->getScheduler()->scheduleUpdate(&mixer(), [](float) { finishSounds(); });
    return id;
}

}  // namespace

int AudioEngine::play2d(const std::string& file, bool loop, float volume) {
    return play(Owner::AudioEngine, file, loop, volume);
}

void AudioEngine::stop(int id) { mixer().sounds.erase(id); }
void AudioEngine::stopAll() { stopAllOf(Owner::AudioEngine); }

void AudioEngine::pause(int id) {
    // The prefix is needed: inside the class, the member of the same name hides the free function.
    if (Sound* sound = find(id)) engine::pause(*sound);
}

void AudioEngine::pauseAll() { forAll(Owner::AudioEngine, engine::pause); }

void AudioEngine::resume(int id) {
    if (Sound* sound = find(id)) engine::resume(*sound);
}

void AudioEngine::resumeAll() { forAll(Owner::AudioEngine, engine::resume); }

void AudioEngine::setVolume(int id, float volume) {
    if (Sound* sound = find(id)) engine::setVolume(*sound, volume);
}

float AudioEngine::getVolume(int id) {
    const Sound* sound = find(id);
    return sound ? sound->volume : 0;
}

void AudioEngine::setLoop(int id, bool loop) {
    if (Sound* sound = find(id)) engine::setLoop(*sound, loop);
}

bool AudioEngine::isLoop(int id) {
    const Sound* sound = find(id);
    return sound && sound->loop;
}

float AudioEngine::getDuration(int id) {
    const Sound* sound = find(id);
    return sound ? static_cast<float>(sound->length) : -1;
}

float AudioEngine::getCurrentTime(int id) {
    const Sound* sound = find(id);
    return sound ? static_cast<float>(positionInFile(*sound)) : -1;
}

AudioEngine::State AudioEngine::getState(int id) {
    const Sound* sound = find(id);
    // A sound that has ended has left the mixer, so its id gives Error just like one that never
    // existed.
    if (!sound) return State::Error;
    return sound->paused ? State::Paused : State::Playing;
}

void AudioEngine::setFinishCallback(int id, std::function<void(int id, const std::string& file)> callback) {
    if (Sound* sound = find(id)) sound->finished = std::move(callback);
}

void AudioEngine::preload(const std::string& file) {
    const std::string path = FileUtils::getInstance()->fullPathForFilename(file);
    if (!path.empty()) lengthOf(path);
}

void AudioEngine::uncache(const std::string& file) {
    mixer().lengths.erase(FileUtils::getInstance()->fullPathForFilename(file));
}

void AudioEngine::uncacheAll() { mixer().lengths.clear(); }

void AudioEngine::end() {
    stopAll();
    uncacheAll();
}

SimpleAudio* SimpleAudio::getInstance() {
    static SimpleAudio instance;
    return &instance;
}

void SimpleAudio::playBackgroundMusic(const std::string& file, bool loop) {
    stopBackgroundMusic();
    play(Owner::Music, file, loop, m_musicVolume);
}

void SimpleAudio::stopBackgroundMusic() { stopAllOf(Owner::Music); }
void SimpleAudio::pauseBackgroundMusic() { forAll(Owner::Music, pause); }
void SimpleAudio::resumeBackgroundMusic() { forAll(Owner::Music, resume); }

bool SimpleAudio::isBackgroundMusicPlaying() const {
    bool playing = false;
    // There is at most one piece of music, as playBackgroundMusic stops the one before it, so the
    // last value written is the answer.
    forAll(Owner::Music, [&](const Sound& sound) { playing = !sound.paused; });
    return playing;
}

void SimpleAudio::setBackgroundMusicVolume(float volume) {
    m_musicVolume = volume;
    forAll(Owner::Music, [&](Sound& sound) { setVolume(sound, volume); });
}

int SimpleAudio::playEffect(const std::string& file, bool loop) {
    return play(Owner::Effects, file, loop, m_effectsVolume);
}

void SimpleAudio::stopEffect(int id) { AudioEngine::stop(id); }
void SimpleAudio::stopAllEffects() { stopAllOf(Owner::Effects); }
void SimpleAudio::pauseAllEffects() { forAll(Owner::Effects, pause); }
void SimpleAudio::resumeAllEffects() { forAll(Owner::Effects, resume); }

void SimpleAudio::setEffectsVolume(float volume) {
    m_effectsVolume = volume;
    forAll(Owner::Effects, [&](Sound& sound) { setVolume(sound, volume); });
}

void SimpleAudio::preloadEffect(const std::string& file) { AudioEngine::preload(file); }
void SimpleAudio::unloadEffect(const std::string& file) { AudioEngine::uncache(file); }

void SimpleAudio::end() {
    stopBackgroundMusic();
    stopAllEffects();
}

// Not owned: nothing here deletes the old or the new output, so it must live for as long as play()
// may open sounds with it.
void AudioOutput::install(AudioOutput* output) { mixer().output = output; }

}  // namespace engine
