#include "slots/framework/shared/Slot_BaseSound.h"

#include "app/net/SoundSwitches.h"
#include "framework/SoundManage.h"
#include "slots/framework/shared/Slot_SoundManage.h"

namespace SLOTCOMMON_NS {

namespace {

std::string FileOf(const std::string& name) {
    const auto has = [&](const char* ending) { return name.find(ending) != std::string::npos; };
    return has(".mp3") || has(".ogg") ? name : name + ".mp3";
}

bool ComesUp(int chance) { return Random::between(0, 9999) < chance; }

const std::string& FirstThatExists(const std::string& alternative, const std::string& name) {
    return FileUtils::getInstance()->isFileExist(FileOf(alternative)) ? alternative : name;
}

}  // namespace

// --- files

void Slot_BaseSound::PreloadSoundFile(const std::string& name) { AudioEngine::preload(FileOf(name)); }

void Slot_BaseSound::UninstallSoundFile(const std::string& name, bool all) {
    all ? AudioEngine::uncacheAll() : AudioEngine::uncache(FileOf(name));
}

// --- effects

void Slot_BaseSound::PlayEffectSound(const std::string& name, float delay) {
    Slot_SoundManage::getInstance()->PlaySoundByFile(FileOf(name), false, delay);
}

void Slot_BaseSound::PlayEffectSound(const std::string& name, int chance, float delay) {
    if (ComesUp(chance)) PlayEffectSound(name, delay);
}

void Slot_BaseSound::PlayEffectSound(const std::string& name, const std::string& alternative, float delay) {
    PlayEffectSound(FirstThatExists(alternative, name), delay);
}

void Slot_BaseSound::PlayEffectSound(const std::string& name, const std::string& alternative, int chance,
                                     float delay) {
    PlayEffectSound(ComesUp(chance) ? FirstThatExists(alternative, name) : name, delay);
}

void Slot_BaseSound::StopAllEffectSound() {
    StopAllEffSound();
    ResumeBackGroundMusic();
}

void Slot_BaseSound::StopAllEffSound() { Slot_SoundManage::getInstance()->StopAllSound(); }

void Slot_BaseSound::StopEarlierEffectSound() {
    Slot_SoundManage::getInstance()->StopEarlierSound();
    ResumeBackGroundMusic();
}

// --- music

void Slot_BaseSound::PlayBackGroundMusic(const std::string& name, bool loop) {
    m_szCurBackMusic = FileOf(name);
    if (!loop || !IsMusicLooping(name))
        SoundManage::shareSoundManage()->PlayMusicByFile(m_szCurBackMusic, loop);
}

bool Slot_BaseSound::IsMusicLooping(const std::string& name) {
    return SoundManage::shareSoundManage()->IsMusicLooping(FileOf(name));
}

void Slot_BaseSound::PlayBackGroundMusic(const std::string& name, const std::string& alternative, bool loop) {
    PlayBackGroundMusic(FirstThatExists(alternative, name), loop);
}

void Slot_BaseSound::PlayBackGroundMusic(const std::string& name, const std::string& alternative, int chance,
                                         bool loop) {
    PlayBackGroundMusic(ComesUp(chance) ? FirstThatExists(alternative, name) : name, loop);
}

void Slot_BaseSound::StopBackGroundMusic() { SoundManage::shareSoundManage()->StopBackgroundMusic(); }

void Slot_BaseSound::ReplayBackGroundMusic() {
    if (!m_szCurBackMusic.empty()) PlayBackGroundMusic(m_szCurBackMusic, true);
}

void Slot_BaseSound::PauseBackGroundMusic(float seconds) {
    constexpr float kLow = 0.1f;
    const SoundAttribute& set = SoundManage::shareSoundManage()->GetAllAttribute();
    Slot_SoundManage::getInstance()->SetVolumeInfo(std::min(kLow, set.fMusicVol), set.fSoundVol);
    m_fDelayResumeMusicTime = std::max(m_fDelayResumeMusicTime, seconds);
}

void Slot_BaseSound::ResumeBackGroundMusic() {
    const SoundAttribute& set = SoundManage::shareSoundManage()->GetAllAttribute();
    Slot_SoundManage::getInstance()->SetVolumeInfo(set.fMusicVol, set.fSoundVol);
    m_fDelayResumeMusicTime = 0;
}

void Slot_BaseSound::CallUpdata(float seconds) {
    if (m_fDelayResumeMusicTime <= 0) return;
    m_fDelayResumeMusicTime -= seconds;
    if (m_fDelayResumeMusicTime <= 0) ResumeBackGroundMusic();
}

// --- settings

void Slot_BaseSound::SetOpen(bool music, bool effects) {
    SwitchSound({.music = music, .effects = effects});
    UserDefault::getInstance()->setBoolForKey("slot_last_music_open", music || effects);
    UserDefault::getInstance()->flush();
}

}  // namespace SLOTCOMMON_NS
