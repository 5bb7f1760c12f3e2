#include "tests/kit/Speaker.h"

#include <cmath>
#include <filesystem>

#include "engine/scene/Director.h"

class Speaker::Voice : public Sound {
public:
    Voice(Speaker& speaker, int number) : m_speaker(speaker), m_number(number) {}
    ~Voice() override {
        if (Mine().frame == engine::Director::getInstance()->getTotalFrames())
            m_speaker.m_heard.erase(m_number);
        m_speaker.m_tones.erase(m_number);
    }
    void play() override { Mine().isPaused = false; }
    void pause() override { Mine().isPaused = true; }
    void setLoop(bool loop) override { Mine().isLooping = loop; }
    void setVolume(float volume) override { Mine().volume = volume; }

private:
    Tone& Mine() { return m_speaker.m_tones[m_number]; }

    Speaker& m_speaker;
    const int m_number;
};

Speaker::~Speaker() {
    engine::AudioEngine::end();
    engine::SimpleAudio::getInstance()->end();
    install(nullptr);
}

std::unique_ptr<engine::AudioOutput::Sound> Speaker::open(const std::string& fullPath) {
    m_heard[++m_last] = fullPath.substr(std::min(fullPath.find("music/"), fullPath.size()));
    m_tones[m_last] = {.file = std::filesystem::path(fullPath).filename(),
                       .frame = engine::Director::getInstance()->getTotalFrames()};
    return std::make_unique<Voice>(*this, m_last);
}

std::vector<std::string> Speaker::Heard() {
    std::vector<std::string> files;
    for (auto& [number, file] : std::exchange(m_heard, {})) files.push_back(std::move(file));
    return files;
}

std::vector<std::string> Speaker::Now() const {
    std::vector<std::string> tones;
    for (const auto& [number, tone] : m_tones) {
        tones.push_back(tone.file + " " + std::to_string(std::lround(tone.volume * 100)) + "%" +
                        (tone.isLooping ? " looping" : "") + (tone.isPaused ? " paused" : ""));
    }
    return tones;
}
