// What is heard in the rounds of a theme.
#pragma once

#include <sstream>

#include "slots/framework/shared/Slot_BaseSound.h"
#include "tests/kit/Art.h"
#include "tests/kit/Speaker.h"
#include "tests/slots/themes/ThemePlayer.h"

namespace SLOTCOMMON_NS {

// For a player who is in the game. Only the sounds that it's given exist; their names go without the prefix,
// which may be empty, with spaces between them.
class RoundSounds {
public:
    RoundSounds(ThemePlayer& player, const std::string& prefix, const std::string& names)
        : m_player(player), m_prefix(prefix) {
        std::istringstream words(names);
        for (std::string name; words >> name;)
            WriteArt(player.stage.shipped, "sound music/" + prefix + name + ".mp3 0.1");
        FileUtils::getInstance()->addSearchPath("music");
        Slot_BaseSound::SetOpen(true, true);
    }

    // Plays it. A sound that comes again at once is told once.
    std::string Of(const ThemeRound& round) {
        m_speaker.Heard();
        m_player.Play(round);
        std::string heard, last;
        for (const std::string& file : m_speaker.Heard()) {
            const size_t begin = std::string_view("music/").size() + m_prefix.size();
            if (std::exchange(last, file) != file)
                heard += (heard.empty() ? "" : " ") + file.substr(begin, file.rfind('.') - begin);
        }
        return heard;
    }
    std::string Of(const std::string& round) { return Of(m_player.Round(round)); }

private:
    ThemePlayer& m_player;
    const std::string m_prefix;
    Speaker m_speaker;
};

}  // namespace SLOTCOMMON_NS
