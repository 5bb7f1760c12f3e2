// The sounds of the game by their short names: clicks, windows, voices, music.
#pragma once

#include <string>

// Files lie below "music/". Effects are mp3 files, their names come without the ending; music has it. Effects
// go to New_SoundManage and music to SoundManage, whose switches decide whether they play.
class GameSound {
public:
    static GameSound* shareGameSound();

    void PlaySoundFile(const std::string& name);
    void PlayButtonSound();
    void PlayWindowOpenCloseSound(bool opening);
    // A voice: 0 is a man's, above 0 a woman's, below 0 nobody's. Some exist in each language.
    void PlayGameSound(int sex, const std::string& name, bool perLanguage);
    // No code calls it at present.
    void PlayGameChatSound(int sex, int voice);

    // In place of the music before it.
    void PlayBackMusic(const std::string& name, bool loop);
    void PlayerLobbyMusic();
    void StopBackgroundMusic();
    // All effects; music goes on.
    void StopAllSound();
};
