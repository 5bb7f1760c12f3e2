/*
 * Works out a sound's length from its bytes without decoding it. The opening bytes choose the
 * reader: RIFF divides the size of the data by its rate, OggS takes the last sample count, and
 * anything else is searched for MP3 frames, whose durations are added up. The readers get their
 * numbers through numberAt, whose 0 past the end lets a cut-off file fail the ordinary checks.
 */
#include "engine/audio/SoundLength.h"

#include <algorithm>
#include <cstdint>
#include <string>

namespace engine {
namespace {

// Little-endian; 0 where the content has ended.
template <class T>
T numberAt(std::string_view content, size_t offset) {
    if (offset > content.size() || content.size() - offset < sizeof(T)) return 0;
    T number = 0;
    for (size_t i = 0; i < sizeof(T); ++i) {
        number |= static_cast<T>(static_cast<uint8_t>(content[offset + i])) << (8 * i);
    }
    return number;
}

std::optional<double> waveLength(std::string_view content) {
    if (content.size() < 12 || content.substr(8, 4) != "WAVE") return std::nullopt;
    uint32_t bytesPerSecond = 0;
    for (size_t offset = 12; offset + 8 <= content.size();) {
        const std::string_view name = content.substr(offset, 4);
        const size_t size = numberAt<uint32_t>(content, offset + 4);
        offset += 8;
        if (name == "fmt ") bytesPerSecond = numberAt<uint32_t>(content, offset + 8);
        if (name == "data") {
            if (bytesPerSecond == 0) return std::nullopt;
            // The stated size may exceed what is there, so the smaller one counts: 352800 bytes at
            // 176400 a second are 2 seconds.
            return static_cast<double>(std::min(size, content.size() - offset)) / bytesPerSecond;
        }
        // Chunks begin at even offsets, so an odd size is followed by one filler byte.
        offset += size + size % 2;
    }
    return std::nullopt;
}

// The last page that ends a packet tells the number of samples up to there.
std::optional<double> vorbisLength(std::string_view content) {
    constexpr size_t kPageHead = 27;
    const size_t packet = kPageHead + numberAt<uint8_t>(content, kPageHead - 1);
    if (packet > content.size() || content.substr(packet, 7) != "\x01vorbis") return std::nullopt;
    const auto rate = numberAt<uint32_t>(content, packet + 12);
    if (rate == 0) return std::nullopt;
    // Goes backwards from the last page and stops at offset 0, the header page, which carries no
    // sound. The content starts with OggS, so the search always finds at least that one and page -
    // 1 can't wrap.
    for (size_t page = content.rfind("OggS"); page > 0; page = content.rfind("OggS", page - 1)) {
        // Signed, because a page on which no packet ends carries -1.
        const auto samples = static_cast<int64_t>(numberAt<uint64_t>(content, page + 6));
        if (samples > 0) return static_cast<double>(samples) / rate;
    }
    return 0;
}

struct Mp3Frame {
    size_t bytes = 0;  // 0: there is no frame here
    double seconds = 0;
};

Mp3Frame mp3FrameAt(std::string_view content, size_t offset) {
    static constexpr int kKilobits[2][15] = {
        {0, 8, 16, 24, 32, 40, 48, 56, 64, 80, 96, 112, 128, 144, 160},
        {0, 32, 40, 48, 56, 64, 80, 96, 112, 128, 160, 192, 224, 256, 320}};
    static constexpr int kRates[3] = {44100, 48000, 32000};
    const auto first = numberAt<uint8_t>(content, offset);
    const auto second = numberAt<uint8_t>(content, offset + 1);
    const auto third = numberAt<uint8_t>(content, offset + 2);
    const int version = second >> 3 & 3;  // 3 is MPEG 1, 2 is MPEG 2, 0 is MPEG 2.5
    const int layer = second >> 1 & 3;    // 1 is layer III
    const int bitrate = third >> 4, rate = third >> 2 & 3;
    // Bit rates 0 (unstated) and 15 (invalid) give no frame size, and the remainder by 15 rejects
    // both at once.
    if (first != 0xff || second < 0xe0 || version == 1 || layer != 1 || bitrate % 15 == 0 || rate == 3)
        return {};
    const bool full = version == 3;
    const int samplesPerSecond = kRates[rate] / (full ? 1 : version == 2 ? 2 : 4);
    const int samples = full ? 1152 : 576;
    const int padding = third >> 1 & 1;
    // The bytes ff fb 90 mean MPEG 1, 128 kbit and 44100 Hz: 144 * 128 * 1000 / 44100 gives 417
    // bytes, and 1152 samples last about 0.026 seconds.
    return {static_cast<size_t>(samples / 8 * kKilobits[full][bitrate] * 1000 / samplesPerSecond + padding),
            static_cast<double>(samples) / samplesPerSecond};
}

// Counts the frames, since the rate of bits may change from one to the next. Between them may lie tags.
std::optional<double> mp3Length(std::string_view content) {
    size_t offset = 0;
    if (content.starts_with("ID3")) {
        // The tag's size has 7 bits to the byte and leaves out the 10 bytes of its head: 0 0 2 1
        // is 2 * 128 + 1 = 257, so the search for frames begins at 267.
        offset = 10;
        for (int i = 0; i < 4; ++i)
            offset += (numberAt<uint8_t>(content, 6 + i) & size_t{0x7f}) << (21 - 7 * i);
    }
    double seconds = 0;
    bool inStep = false;
    while (offset < content.size()) {
        const Mp3Frame frame = mp3FrameAt(content, offset);
        const size_t next = offset + frame.bytes;
        // Two bytes may look like a frame by chance; a second frame right behind it does not.
        const bool real =
            frame.bytes > 0 && (inStep || next == content.size() || mp3FrameAt(content, next).bytes > 0);
        inStep = real;
        if (real) seconds += frame.seconds;
        // After a miss the next ff byte is tried. If there is none, the result of find is cut down
        // to the size, which ends the loop.
        offset = real ? next : std::min(content.find('\xff', offset + 1), content.size());
    }
    return seconds > 0 ? std::optional(seconds) : std::nullopt;
}

}  // namespace

std::optional<double> SoundLength(std::string_view content) {
    if (content.starts_with("RIFF")) return waveLength(content);
    if (content.starts_with("OggS")) return vorbisLength(content);
    return mp3Length(content);
}

}  // namespace engine
