// What the player hears.
#pragma once

#include <map>
#include <string>
#include <vector>

#include "engine/audio/Audio.h"

// Listens from its creation on; at its end all sounds stop.
class Speaker : engine::AudioOutput {
public:
    Speaker() { install(this); }
    ~Speaker() override;

    // What sounds now, in the order begun: "click.mp3 50%", "bgm.mp3 100% looping paused".
    std::vector<std::string> Now() const;
    // The files of all sounds that have begun since the last call, from "music/" on. Nobody hears one that is
    // stopped in the frame in which it begins.
    std::vector<std::string> Heard();

private:
    struct Tone {
        std::string file;
        float volume = 0;
        bool isLooping = false, isPaused = true;
        unsigned frame = 0;  // in which it has begun
    };
    class Voice;
    std::unique_ptr<Sound> open(const std::string& fullPath) override;

    std::map<int, Tone> m_tones;
    std::map<int, std::string> m_heard;  // by the tone's number
    int m_last = 0;
};
