#include "common/sound/New_SoundManage.h"

#include <algorithm>

namespace {

// They stay until the program ends.
std::vector<New_SoundManage*>& Players() {
    static auto* const players = new std::vector<New_SoundManage*>;
    return *players;
}

}  // namespace

New_SoundManage* New_SoundManage::getInstance() {
    static auto* instance = new New_SoundManage;
    return instance;
}

New_SoundManage::New_SoundManage() {
    constexpr int kPriority = 100;  // after the screens
    Players().push_back(this);
    InitGameSound();
    Director::getInstance()->getScheduler()->scheduleUpdate(
        this, [this](float seconds) { update(seconds); }, kPriority);
}

// --- effects

void New_SoundManage::PlaySoundByFile(const std::string& file, bool loop, float delay) {
    if (!m_attribute.bOpenSound || !CheckFileName(file)) return;
    if (delay > 0) {
        m_delayed.push_back({file, loop, delay, m_now});
        return;
    }
    const int id = AudioEngine::play2d(file, loop, m_attribute.fSoundVol);
    if (id == AudioEngine::kInvalidId) return;
    m_playing[id] = {file, m_now};
    AudioEngine::setFinishCallback(id, [this](int ended, const std::string&) { m_playing.erase(ended); });
}

void New_SoundManage::update(float seconds) {
    m_now += seconds;
    m_frame = seconds;
    for (DelayedSound& sound : m_delayed) sound.delay -= seconds;
    const auto due =
        std::ranges::stable_partition(m_delayed, [](const auto& sound) { return sound.delay > 0; });
    const std::vector<DelayedSound> now(due.begin(), due.end());
    m_delayed.erase(due.begin(), due.end());
    for (const DelayedSound& sound : now) PlaySoundByFile(sound.file, sound.loop);
}

std::vector<int> New_SoundManage::FindSounds(const std::string& file) const {
    std::vector<int> ids;
    for (const auto& [id, sound] : m_playing) {
        if (sound.file == file) ids.push_back(id);
    }
    return ids;
}

int New_SoundManage::FindSoundIDByName(const std::string& file) const {
    const std::vector<int> ids = FindSounds(file);
    return ids.empty() ? -1 : ids.front();
}

void New_SoundManage::StopSoundByName(const std::string& file) {
    for (const int id : FindSounds(file)) {
        AudioEngine::stop(id);
        m_playing.erase(id);
    }
    std::erase_if(m_delayed, [&](const DelayedSound& sound) { return sound.file == file; });
}

void New_SoundManage::CloseSoundLoop(const std::string& file) {
    for (const int id : FindSounds(file)) AudioEngine::setLoop(id, false);
}

void New_SoundManage::PauseSound(const std::string& file) {
    for (const int id : FindSounds(file)) AudioEngine::pause(id);
}

void New_SoundManage::ResumeSound(const std::string& file) {
    for (const int id : FindSounds(file)) AudioEngine::resume(id);
}

void New_SoundManage::SetSoundVolumeByName(const std::string& file) {
    for (const int id : FindSounds(file)) AudioEngine::setVolume(id, m_attribute.fSoundVol * m_volumeScale);
}

void New_SoundManage::StopAllSound() {
    for (const auto& [id, sound] : m_playing) AudioEngine::stop(id);
    m_playing.clear();
    m_delayed.clear();
}

void New_SoundManage::StopEarlierSound() {
    const double justNow = 0.3 + 2 * m_frame;  // 0.3 seconds, and the frames in which those begin and end
    const auto isEarlier = [&](double asked) { return m_now - asked > justNow; };
    std::erase_if(m_delayed, [&](const DelayedSound& sound) { return isEarlier(sound.asked); });
    std::erase_if(m_playing, [&](const auto& entry) {
        const auto& [id, sound] = entry;
        if (!isEarlier(sound.asked)) return false;
        AudioEngine::stop(id);
        return true;
    });
}

// --- music

void New_SoundManage::PlayBackGroundMusic(std::string file, bool loop) {
    if (!m_attribute.bOpenMusic || !CheckFileName(file)) return;
    const int id = AudioEngine::play2d(file, loop, m_attribute.fMusicVol);
    if (id == AudioEngine::kInvalidId) return;
    StopBackGroundMusic(true);
    m_music = {id, std::move(file), loop};
}

void New_SoundManage::StopBackGroundMusic(bool forget) {
    AudioEngine::stop(m_music.id);
    if (forget) ResetMusicInfo();
}

bool New_SoundManage::PauseBackGroundMusic() {
    AudioEngine::pause(m_music.id);
    return m_music.id > 0;
}

bool New_SoundManage::ResumeBackGroundMusic() {
    AudioEngine::resume(m_music.id);
    return m_music.id > 0;
}

void New_SoundManage::StopAnySoundAndMusic() {
    StopAllSound();
    StopBackGroundMusic(true);
}

// --- settings

void New_SoundManage::InitGameSound() { SetAllAttribute(SoundManage::shareSoundManage()->GetAllAttribute()); }

void New_SoundManage::SetAllPlayers(const SoundAttribute& attribute) {
    SoundManage::shareSoundManage()->SetAllAttribute(attribute);
    for (New_SoundManage* player : Players()) {
        player->SetVolumeInfo(attribute.fMusicVol, attribute.fSoundVol);
        player->Switch(attribute.bOpenMusic, attribute.bOpenSound);
    }
}

void New_SoundManage::SwitchAllPlayers(bool music, bool effects) {
    SoundManage::shareSoundManage()->SetBackgroundMusicOpen(music);
    SoundManage::shareSoundManage()->SetSoundOpen(effects);
    for (New_SoundManage* player : Players()) player->Switch(music, effects);
}

void New_SoundManage::Switch(bool music, bool effects) {
    if (m_attribute.bOpenSound != effects) SetSoundOpen(effects);
    if (m_attribute.bOpenMusic != music) SetMusicOpen(music);
}

void New_SoundManage::SetSoundOpen(bool open) {
    m_attribute.bOpenSound = open;
    if (!open) StopAllSound();
}

void New_SoundManage::SetMusicOpen(bool open) {
    m_attribute.bOpenMusic = open;
    if (open) {
        PlayBackGroundMusic(m_music.file, m_music.loop);
    } else {
        StopBackGroundMusic(false);
    }
}

void New_SoundManage::SetVolumeInfo(float musicVolume, float soundVolume) {
    m_attribute.fMusicVol = musicVolume;
    m_attribute.fSoundVol = soundVolume;
    ApplyVolumes();
}

void New_SoundManage::SetVolumeScale(float scale) {
    m_volumeScale = scale;
    ApplyVolumes();
}

void New_SoundManage::ApplyVolumes() {
    AudioEngine::setVolume(m_music.id, m_attribute.fMusicVol * m_volumeScale);
    for (const auto& [id, sound] : m_playing) {
        AudioEngine::setVolume(id, m_attribute.fSoundVol * m_volumeScale);
    }
}

void New_SoundManage::SetAllAttribute(const SoundAttribute& attribute) {
    SetVolumeInfo(attribute.fMusicVol, attribute.fSoundVol);
    SetSoundOpen(attribute.bOpenSound);
    SetMusicOpen(attribute.bOpenMusic);
}

// --- files

bool New_SoundManage::CheckFileName(const std::string& file) {
    constexpr std::string_view kEndings[] = {".mp3", ".ogg", ".wav"};
    return std::ranges::any_of(
        kEndings, [&](std::string_view ending) { return file.find(ending) != std::string::npos; });
}

void New_SoundManage::PreloadSoundFile(const std::string& file) {
    AudioEngine::preload(CheckFileName(file) ? file : file + ".mp3");
}

void New_SoundManage::UninstallSoundFile(const std::string& file, int mode) {
    if (mode == 1) return AudioEngine::uncacheAll();
    AudioEngine::uncache(CheckFileName(file) ? file : file + ".mp3");
}
