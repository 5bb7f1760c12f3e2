#include "tests/kit/Speaker.h"

#include <cmath>
#include <filesystem>

class Speaker::Voice : public Sound {
public:
    Voice(std::map<int, Tone>& tones, int number) : m_tones(tones), m_number(number) {}
    ~Voice() override { m_tones.erase(m_number); }
    void play() override { m_tones[m_number].isPaused = false; }
    void pause() override { m_tones[m_number].isPaused = true; }
    void setLoop(bool loop) override { m_tones[m_number].isLooping = loop; }
    void setVolume(float volume) override { m_tones[m_number].volume = volume; }

private:
    std::map<int, Tone>& m_tones;
    const int m_number;
};

Speaker::~Speaker() {
    engine::AudioEngine::end();
    engine::SimpleAudio::getInstance()->end();
    install(nullptr);
}

std::unique_ptr<engine::AudioOutput::Sound> Speaker::open(const std::string& fullPath) {
    m_heard.push_back(fullPath.substr(std::min(fullPath.find("music/"), fullPath.size())));
    m_tones[++m_last].file = std::filesystem::path(fullPath).filename();
    return std::make_unique<Voice>(m_tones, m_last);
}

std::vector<std::string> Speaker::Now() const {
    std::vector<std::string> tones;
    for (const auto& [number, tone] : m_tones) {
        tones.push_back(tone.file + " " + std::to_string(std::lround(tone.volume * 100)) + "%" +
                        (tone.isLooping ? " looping" : "") + (tone.isPaused ? " paused" : ""));
    }
    return tones;
}
