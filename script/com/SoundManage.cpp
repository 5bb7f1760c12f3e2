#include "script/com/SoundManage.h"

#include "app/GameApplication.h"

namespace common_ns {
namespace {

constexpr int kNoSound = AudioEngine::kInvalidId;

}  // namespace

SoundManage* SoundManage::getInstance() {
    static auto* instance = new SoundManage;
    return instance;
}

// The application itself pauses and resumes what sounds.
SoundManage::SoundManage() {
    constexpr float kTickSeconds = 0.05f;
    Director::getInstance()->getScheduler()->schedule(
        this, "tick", [this](float) { Tick(); }, kTickSeconds);
    NotificationCenter::getInstance()->addObserver(this, g_strAppEnterBack, [this](Ref*) { PauseSound(); });
}

void SoundManage::Tick() {
    if (m_login.HasEnded()) StopOwnSoundAndMusic();
    if (!m_vcPendingSound.empty()) {
        StartEffect(m_vcPendingSound.front());
        m_vcPendingSound.pop_front();
    }
    if (const auto music = std::exchange(m_pendingMusic, std::nullopt))
        PlayMusicByFile(music->strFileName, music->bLoop, true);
}

int SoundManage::PlayMusicByFile(const std::string& file, bool loop, bool playNow) {
    if (!m_bMusicOpen) return kNoSound;
    if (!playNow) {
        m_pendingMusic = {file, loop};
        return kNoSound;
    }
    m_pendingMusic.reset();
    StopBackgroundMusic();
    m_iMusicID = AudioEngine::play2d(file, false, m_fMusicVolume);
    if (m_iMusicID == kNoSound) return kNoSound;
    AudioEngine::setFinishCallback(m_iMusicID, [this, loop](int id, const std::string& path) {
        if (id != m_iMusicID) return;
        m_iMusicID = kNoSound;
        if (loop && !m_pendingMusic) PlayMusicByFile(path, true, true);
    });
    return m_iMusicID;
}

int SoundManage::PlaySoundByFile(const std::string& file, bool playNow) {
    if (!m_bSoundOpen) return kNoSound;
    if (playNow) return StartEffect(file);
    m_vcPendingSound.push_back(file);
    return kNoSound;
}

int SoundManage::StartEffect(const std::string& file) {
    const int id = AudioEngine::play2d(file, false, m_fSoundVolume);
    if (id == kNoSound) return kNoSound;
    m_listSoundID.push_back(id);
    AudioEngine::setFinishCallback(
        id, [this](int ended, const std::string&) { std::erase(m_listSoundID, ended); });
    return id;
}

int SoundManage::PlaySoundByFileLoop(const std::string& file) {
    const int id = m_bSoundOpen ? AudioEngine::play2d(file, true, m_fSoundVolume) : kNoSound;
    if (id != kNoSound) m_vcLoopID.push_back(id);
    return id;
}

void SoundManage::StopSoundByID(int id) {
    std::erase(m_listSoundID, id);
    std::erase(m_vcLoopID, id);
    AudioEngine::stop(id);
}

void SoundManage::StopBackgroundMusic() { AudioEngine::stop(std::exchange(m_iMusicID, kNoSound)); }

void SoundManage::StopAllSound() {
    m_vcPendingSound.clear();
    for (const int id : std::exchange(m_listSoundID, {})) AudioEngine::stop(id);
}

void SoundManage::StopAnySoundAndMusic() {
    m_listSoundID.clear();
    m_vcLoopID.clear();
    m_vcPendingSound.clear();
    m_pendingMusic.reset();
    m_iMusicID = kNoSound;
    AudioEngine::stopAll();
}

void SoundManage::StopOwnSoundAndMusic() {
    m_pendingMusic.reset();
    StopAllSound();
    for (const int id : std::exchange(m_vcLoopID, {})) AudioEngine::stop(id);
    StopBackgroundMusic();
}

void SoundManage::SetVolumeInfo(float musicVolume, float soundVolume) {
    m_fMusicVolume = musicVolume;
    m_fSoundVolume = soundVolume;
    AudioEngine::setVolume(m_iMusicID, musicVolume);
    for (const int id : m_listSoundID) AudioEngine::setVolume(id, soundVolume);
}

void SoundManage::SetSoundOpen(bool open) {
    m_bSoundOpen = open;
    if (!open) StopAllSound();
}

void SoundManage::SetBackgroundMusicOpen(bool open) {
    m_bMusicOpen = open;
    if (!open) StopBackgroundMusic();
}

void SoundManage::SetAllAttribute(float musicVolume, float soundVolume, bool musicOpen, bool soundOpen) {
    SetVolumeInfo(musicVolume, soundVolume);
    SetSoundOpen(soundOpen);
    SetBackgroundMusicOpen(musicOpen);
}

}  // namespace common_ns
