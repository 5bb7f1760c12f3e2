// The sounds of the slots by name.
#pragma once

#include <string>

namespace SLOTCOMMON_NS {

// Names without ".mp3" or ".ogg" are those of mp3 files. Effects go to Slot_SoundManage, music to
// SoundManage, whose switches decide whether they play. A chance is in ten-thousandths: 10000 is always.
class Slot_BaseSound {
public:
    static void PreloadSoundFile(const std::string& name);
    // `all` drops every file of the program.
    static void UninstallSoundFile(const std::string& name, bool all = false);

    // The delay is in seconds.
    static void PlayEffectSound(const std::string& name, float delay = 0);
    static void PlayEffectSound(const std::string& name, int chance, float delay);
    // The alternative is played if its file exists; with a chance, only if that comes up.
    static void PlayEffectSound(const std::string& name, const std::string& alternative, float delay);
    static void PlayEffectSound(const std::string& name, const std::string& alternative, int chance,
                                float delay);
    // Also those that wait; the music gets its volume back.
    static void StopAllEffectSound();
    // The same without the music.
    static void StopAllEffSound();
    // Spares what was asked for just now: the sounds of what begins, or the last reel's thud. The music gets
    // its volume back.
    static void StopEarlierEffectSound();

    // In place of the music before it, which is forgotten. What plays in a loop already just goes on.
    static void PlayBackGroundMusic(const std::string& name, bool loop);
    static void PlayBackGroundMusic(const std::string& name, const std::string& alternative, bool loop);
    static void PlayBackGroundMusic(const std::string& name, const std::string& alternative, int chance,
                                    bool loop);
    static bool IsMusicLooping(const std::string& name);
    static void StopBackGroundMusic();
    // The last music from its beginning, again and again.
    static void ReplayBackGroundMusic();
    static void CleanBackGroundMusic() { m_szCurBackMusic.clear(); }
    static bool HasBackGroundMusic() { return !m_szCurBackMusic.empty(); }
    // Lowers the music of Slot_SoundManage, not that which was started here, for so many seconds, or until
    // it's resumed if that is 0. Of several times the longest counts.
    static void PauseBackGroundMusic(float seconds);
    static void ResumeBackGroundMusic();
    // The game logic calls it every frame.
    static void CallUpdata(float seconds);

    // The switches of all players of the program; the slots remember whether there was any sound.
    static void SetOpen(bool music, bool effects);

private:
    static inline std::string m_szCurBackMusic;
    static inline float m_fDelayResumeMusicTime = 0;  // seconds until the music is raised, 0 if nothing waits
};

}  // namespace SLOTCOMMON_NS
