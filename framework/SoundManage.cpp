#include "framework/SoundManage.h"

SoundManage* SoundManage::shareSoundManage() {
    static auto* instance = new SoundManage;
    return instance;
}

SoundManage::SoundManage() {
    SetAllAttribute({});
    Director::getInstance()->getScheduler()->schedule(
        this, &SoundManage::OnSchedulerTimer, [this](float seconds) { OnSchedulerTimer(seconds); }, 0.05f);
}

void SoundManage::SetAllAttribute(const SoundAttribute& attribute) {
    SetVolumeInfo(attribute.fMusicVol, attribute.fSoundVol);
    SetSoundOpen(attribute.bOpenSound);
    SetBackgroundMusicOpen(attribute.bOpenMusic);
}

void SoundManage::SetVolumeInfo(float musicVolume, float soundVolume) {
    m_attribute.fMusicVol = musicVolume;
    m_attribute.fSoundVol = soundVolume;
    SimpleAudio::getInstance()->setBackgroundMusicVolume(musicVolume);
    SimpleAudio::getInstance()->setEffectsVolume(soundVolume);
}

void SoundManage::SetSoundOpen(bool open) {
    m_attribute.bOpenSound = open;
    if (!open) StopAllSound();
}

void SoundManage::SetBackgroundMusicOpen(bool open) {
    m_attribute.bOpenMusic = open;
    if (!open) StopBackgroundMusic();
}

void SoundManage::PlaySoundByFile(const std::string& file) {
    if (m_attribute.bOpenSound) m_waitingSounds.push_back(file);
}

void SoundManage::PlayMusicByFile(const std::string& file, bool loop) {
    if (m_attribute.bOpenMusic) m_waitingMusic.push_back({file, loop});
}

bool SoundManage::IsMusicLooping(const std::string& file) const {
    const bool waits = !m_waitingMusic.empty();
    const MusicInfo& last = waits ? m_waitingMusic.back() : m_music;
    return last.loop && last.file == file &&
           (waits || SimpleAudio::getInstance()->isBackgroundMusicPlaying());
}

void SoundManage::StopAllSound() {
    m_waitingSounds.clear();
    SimpleAudio::getInstance()->stopAllEffects();
}

void SoundManage::StopBackgroundMusic() {
    m_waitingMusic.clear();
    m_music = {};
    SimpleAudio::getInstance()->stopBackgroundMusic();
}

void SoundManage::OnSchedulerTimer(float) {
    if (!m_waitingSounds.empty()) {
        SimpleAudio::getInstance()->playEffect(m_waitingSounds.front());
        m_waitingSounds.pop_front();
    }
    if (!m_waitingMusic.empty()) {
        m_music = std::move(m_waitingMusic.front());
        m_waitingMusic.pop_front();
        SimpleAudio::getInstance()->playBackgroundMusic(m_music.file, m_music.loop);
    }
}
