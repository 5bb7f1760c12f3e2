#include "common/sound/GameSound.h"

#include "common/GlobalGameInfo.h"
#include "common/sound/New_SoundManage.h"

GameSound* GameSound::shareGameSound() {
    static GameSound instance;
    return &instance;
}

void GameSound::PlaySoundFile(const std::string& name) {
    New_SoundManage::getInstance()->PlaySoundByFile("music/" + name + ".mp3");
}

void GameSound::PlayButtonSound() { PlaySoundFile("vorn_button_click"); }

void GameSound::PlayWindowOpenCloseSound(bool opening) {
    PlaySoundFile(opening ? "open_window" : "close_window");
}

void GameSound::PlayGameSound(int sex, const std::string& name, bool perLanguage) {
    if (sex < 0) return PlaySoundFile(name);
    const std::string voice = sex == 0 ? "boys" : "girls";
    const std::string language =
        perLanguage ? "_" + std::to_string(g_GlobalGameInfo.m_iLanguageType) : std::string();
    PlaySoundFile(voice + language + "/" + name);
}

void GameSound::PlayGameChatSound(int sex, int voice) {
    PlayGameSound(sex == 0 ? 0 : 1, "voice_" + std::to_string(voice), true);
}

void GameSound::PlayBackMusic(const std::string& name, bool loop) {
    StopBackgroundMusic();
    SoundManage::shareSoundManage()->PlayMusicByFile("music/" + name, loop);
}

void GameSound::PlayerLobbyMusic() { PlayBackMusic("vorn_Lobby_bgm.mp3", true); }

void GameSound::StopBackgroundMusic() { SoundManage::shareSoundManage()->StopBackgroundMusic(); }

void GameSound::StopAllSound() {
    SoundManage::shareSoundManage()->StopAllSound();
    New_SoundManage::getInstance()->StopAllSound();
}
