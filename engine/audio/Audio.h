// Sound. Without a device a file still takes its length, so that whoever waits for its end goes on. Main
// thread only.
#pragma once

#include <functional>
#include <memory>
#include <string>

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
    // Called with the file's full path when the sound has come to its end; not when it was stopped.
    static void setFinishCallback(int id, std::function<void(int id, const std::string& file)> callback);
    // Reads the file ahead of its first use.
    static void preload(const std::string& file);
    static void uncache(const std::string& file);
    static void uncacheAll();
    // Stops everything and forgets all files.
    static void end();
};

// The older player by file: one piece of music and many effects. The "all" of one player leaves the other's
// alone.
class SimpleAudio {
public:
    static SimpleAudio* getInstance();
    // In place of the music before it.
    void playBackgroundMusic(const std::string& file, bool loop = false);
    void stopBackgroundMusic();
    void pauseBackgroundMusic();
    void resumeBackgroundMusic();
    bool isBackgroundMusicPlaying() const;
    void setBackgroundMusicVolume(float volume);
    float getBackgroundMusicVolume() const { return m_musicVolume; }
    // AudioEngine::kInvalidId if the file is missing or isn't sound.
    int playEffect(const std::string& file, bool loop = false);
    void stopEffect(int id);
    void stopAllEffects();
    void pauseAllEffects();
    void resumeAllEffects();
    void setEffectsVolume(float volume);
    float getEffectsVolume() const { return m_effectsVolume; }
    void preloadEffect(const std::string& file);
    void unloadEffect(const std::string& file);
    // Silences music and effects.
    void end();

private:
    float m_musicVolume = 1, m_effectsVolume = 1;
};

// Where the sound goes. A device installs its own; without one there is silence, which keeps time all the
// same.
class AudioOutput {
public:
    // One sound, silent until it's played. Deleting it ends it.
    class Sound {
    public:
        virtual ~Sound() = default;
        virtual void play() = 0;  // from the start, or on from where it was paused
        virtual void pause() = 0;
        virtual void setLoop(bool loop) = 0;
        virtual void setVolume(float volume) = 0;
    };
    virtual ~AudioOutput() = default;
    // Null if the file can't be played.
    virtual std::unique_ptr<Sound> open(const std::string& fullPath) = 0;
    // Null brings back the silence. Sounds that are under way stay where they are.
    static void install(AudioOutput* output);
};

}  // namespace engine
