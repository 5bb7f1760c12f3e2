// The player of effects by name, and of music that comes back when it's switched on again.
#pragma once

#include <map>
#include <string>
#include <vector>

#include "framework/SoundManage.h"

// Takes its volumes and switches from SoundManage once; later changes go to all players together. Files are
// those whose names contain ".mp3", ".ogg" or ".wav" in lower case; others never play. A name stands for
// all sounds that were started with it.
class New_SoundManage {
public:
    static New_SoundManage* getInstance();

    // --- effects
    // After `delay` seconds; the switch and the volume of that moment count.
    void PlaySoundByFile(const std::string& file, bool loop = false, float delay = 0);
    // The first that was started of those still playing; -1 if there is none.
    int FindSoundIDByName(const std::string& file) const;
    void StopSoundByName(const std::string& file);  // also if it still waits
    // A looping one ends with the pass that is under way.
    void CloseSoundLoop(const std::string& file);
    void PauseSound(const std::string& file);
    void ResumeSound(const std::string& file);
    // Sets them to the effect volume, with the scale.
    void SetSoundVolumeByName(const std::string& file);
    // Those that wait too.
    void StopAllSound();
    // Spares what was asked for in the last 0.3 seconds: it belongs to what begins, or was hardly heard yet.
    void StopEarlierSound();

    // --- music. The last one is remembered, also after it was stopped.
    void PlayBackGroundMusic(std::string file, bool loop);
    void StopBackGroundMusic(bool forget);
    // Both are false if there is no music.
    bool PauseBackGroundMusic();
    bool ResumeBackGroundMusic();
    void ResetMusicInfo() { m_music = {}; }
    void StopAnySoundAndMusic();

    // --- settings
    void InitGameSound();
    // For SoundManage and every player of this class.
    static void SetAllPlayers(const SoundAttribute& attribute);
    // Only a switch that changes is touched, since music that is switched on starts anew.
    static void SwitchAllPlayers(bool music, bool effects);
    void SetSoundOpen(bool open);
    // On starts the remembered music from its beginning.
    void SetMusicOpen(bool open);
    void SetVolumeInfo(float musicVolume, float soundVolume);
    // A factor for what plays now; what is started later begins without it.
    void SetVolumeScale(float scale);
    void SetAllAttribute(const SoundAttribute& attribute);
    const SoundAttribute& GetAllAttribute() const { return m_attribute; }

    // --- files. Names without an ending are those of mp3 files.
    void PreloadSoundFile(const std::string& file);
    // Mode 1 drops all files, any other just this one.
    void UninstallSoundFile(const std::string& file, int mode);
    static bool CheckFileName(const std::string& file);

protected:
    New_SoundManage();

private:
    struct DelayedSound {
        std::string file;
        bool loop;
        float delay;   // seconds that are left
        double asked;  // when, as in m_now
    };
    struct PlayingSound {
        std::string file;
        double asked;
    };
    struct Music {
        int id = -1;  // above 0 once it has been started
        std::string file;
        bool loop = false;
    };
    void update(float seconds);
    std::vector<int> FindSounds(const std::string& file) const;
    void ApplyVolumes();
    void Switch(bool music, bool effects);

    SoundAttribute m_attribute;
    float m_volumeScale = 1;
    double m_now = 0;                       // seconds of the game, which can run faster than the clock
    double m_frame = 0;                     // how many of them the last frame has lasted
    std::vector<DelayedSound> m_delayed;    // in the order asked for
    std::map<int, PlayingSound> m_playing;  // by the sound's id
    Music m_music;
};
