// Sound. Without a device a file still takes its length, so that whoever waits for its end goes on.
#pragma once

#include <functional>
#include <string>
#include <vector>

namespace engine {

// The player by id, from 1.
class AudioEngine {
public:
    static constexpr int kInvalidId = -1;
    enum class State { Error = -1, Initializing, Playing, Paused };

    // kInvalidId if the file is missing or isn't sound.
    static int play2d(const std::string& file, bool loop = false, float volume = 1);
    static void stop(int id);
    static void stopAll();
    static void pause(int id);
    static void pauseAll();
    static void resume(int id);
    static void resumeAll();
    static void setVolume(int id, float volume);
    static float getVolume(int id);
    static void setLoop(int id, bool loop);
    static bool isLoop(int id);
    static float getDuration(int id);  // seconds, -1 for an unknown id
    static float getCurrentTime(int id);
    static State getState(int id);
    // On the main thread, when it has come to its end; not when it was stopped.
    static void setFinishCallback(int id, std::function<void(int id, const std::string& file)> callback);
    static void preload(const std::string& file);
    static void uncache(const std::string& file);
    static void uncacheAll();
    static void end();
};

// The older player by file: one piece of music and many effects.
class SimpleAudio {
public:
    static SimpleAudio* getInstance();
    void playBackgroundMusic(const std::string& file, bool loop = false);
    void stopBackgroundMusic();
    void pauseBackgroundMusic();
    void resumeBackgroundMusic();
    bool isBackgroundMusicPlaying() const;
    void setBackgroundMusicVolume(float volume);
    float getBackgroundMusicVolume() const { return m_musicVolume; }
    unsigned playEffect(const std::string& file, bool loop = false);
    void stopEffect(unsigned id);
    void stopAllEffects();
    void pauseAllEffects();
    void resumeAllEffects();
    void setEffectsVolume(float volume);
    float getEffectsVolume() const { return m_effectsVolume; }
    void preloadEffect(const std::string& file);
    void unloadEffect(const std::string& file);

private:
    int              m_music = AudioEngine::kInvalidId;
    std::vector<int> m_effects;
    float            m_musicVolume = 1, m_effectsVolume = 1;
};

// Where the sound goes. A device installs its own; the usual one is silence that keeps time.
class AudioOutput {
public:
    virtual ~AudioOutput() = default;
    // Seconds; negative if the file can't be played.
    virtual float open(int id, const std::string& fullPath) = 0;
    virtual void play(int id, bool loop, float volume) = 0;
    virtual void pause(int id) = 0;
    virtual void setVolume(int id, float volume) = 0;
    virtual void close(int id) = 0;
    static void install(AudioOutput* output);
};

}  // namespace engine
