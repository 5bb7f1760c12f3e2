// Whether and how loud the game sounds, and the door to the player by file.
#pragma once

#include <deque>
#include <string>

#include "framework/framework.h"

struct SoundAttribute {
    float fMusicVol = 0.5f, fSoundVol = 0.5f;  // 0 to 1
    bool bOpenMusic = true, bOpenSound = true;
};

// Holds the settings of the run; the screens that change them also store them. What is asked for while its
// switch is off never plays.
class SoundManage : public Ref {
public:
    static SoundManage* shareSoundManage();

    void SetAllAttribute(const SoundAttribute& attribute);
    const SoundAttribute& GetAllAttribute() const { return m_attribute; }
    void SetVolumeInfo(float musicVolume, float soundVolume);
    // Off also ends what plays.
    void SetSoundOpen(bool open);
    void SetBackgroundMusicOpen(bool open);

    // These wait in a queue: every 0.05 seconds one effect and one piece of music begin.
    void PlaySoundByFile(const std::string& file);
    void PlayMusicByFile(const std::string& file, bool loop);
    // Whether it plays again and again, or will when its turn comes.
    bool IsMusicLooping(const std::string& file) const;
    // What waits goes too.
    void StopAllSound();
    void StopBackgroundMusic();

private:
    struct MusicInfo {
        std::string file;
        bool loop;
    };
    SoundManage();
    void OnSchedulerTimer(float);

    SoundAttribute m_attribute;
    std::deque<std::string> m_waitingSounds;
    std::deque<MusicInfo> m_waitingMusic;
    MusicInfo m_music{};  // the last that has begun, unless it was stopped
};
