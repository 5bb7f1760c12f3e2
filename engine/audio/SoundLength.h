// How long a sound file plays. The kind is told from the content, whatever the file's name says.
#pragma once

#include <optional>
#include <string_view>

namespace engine {

// Seconds; nothing if the content is no WAV, Ogg Vorbis or MP3 file.
std::optional<double> SoundLength(std::string_view content);

}  // namespace engine
