// The sound of games in script. It shares nothing with the framework's class of this name.
#pragma once

#include <deque>
#include <optional>
#include <string>
#include <vector>

#include "framework/framework.h"
#include "script/LoginWatch.h"

namespace common_ns {

// One piece of music and any number of effects, with a volume and a switch for each kind. What isn't to play
// at once waits for a tick, which starts one effect every 0.05 seconds. Results are ids of the audio engine,
// or -1 if nothing has begun.
class SoundManage : public Ref {
public:
    static SoundManage* getInstance();

    // In place of the music before it.
    int PlayMusicByFile(const std::string& file, bool loop, bool playNow);
    int PlaySoundByFile(const std::string& file, bool playNow);
    // Volumes and switches don't reach it afterwards: it's stopped by its id, or at the end of its game.
    int PlaySoundByFileLoop(const std::string& file);

    void StopSoundByID(int id);
    void StopBackgroundMusic();
    void StopAllSound();
    void StopAnySoundAndMusic();
    // When a game has gone: other rooms' sounds go on.
    void StopOwnSoundAndMusic();

    void SetVolumeInfo(float musicVolume, float soundVolume);
    // Switching on starts nothing.
    void SetSoundOpen(bool open);
    void SetBackgroundMusicOpen(bool open);
    void SetAllAttribute(float musicVolume, float soundVolume, bool musicOpen, bool soundOpen);
    // In that order.
    std::tuple<float, float, bool, bool> GetAllAttribute() const {
        return {m_fMusicVolume, m_fSoundVolume, m_bMusicOpen, m_bSoundOpen};
    }

    // These two are for all that sounds.
    void PauseMusic() { AudioEngine::pauseAll(); }
    void ResumeMusic() { AudioEngine::resumeAll(); }
    // Drops the effects that wait.
    void PauseSound() { m_vcPendingSound.clear(); }
    void ResumeSound() {}

private:
    struct MusicInfo {
        std::string strFileName;
        bool bLoop;
    };

    SoundManage();
    void Tick();
    int StartEffect(const std::string& file);

    float m_fMusicVolume = 0.5f, m_fSoundVolume = 0.5f;
    bool m_bMusicOpen = true, m_bSoundOpen = true;
    std::deque<std::string> m_vcPendingSound;
    std::optional<MusicInfo> m_pendingMusic;
    int m_iMusicID = AudioEngine::kInvalidId;
    std::vector<int> m_listSoundID, m_vcLoopID;
    LoginWatch m_login;
};

}  // namespace common_ns
