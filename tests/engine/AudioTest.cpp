/*
 * Checks how long a sound file lasts and that the players keep to that time. The first functions
 * build tiny files in memory whose length is known by arithmetic, and the SoundFiles tests give
 * them to SoundLength, whole and cut short. The Audio tests ship two such files and step through
 * time, comparing which sounds have ended and in what order.
 */
#include "engine/audio/Audio.h"

#include "engine/audio/SoundLength.h"
#include "tests/kit/GameTest.h"

using namespace engine;

namespace {

// Lowest byte first, as these formats store numbers: 8000 in 2 bytes is 40 1f in hex.
std::string Number(uint64_t value, int bytes) {
    std::string text;
    for (int i = 0; i < bytes; ++i) text += static_cast<char>(value >> (8 * i));
    return text;
}

// 8,000 bytes a second.
std::string Wave(double seconds) {
    const auto size = static_cast<size_t>(seconds * 8000);
    return "RIFF" + Number(36 + size, 4) + "WAVEfmt " + Number(16, 4) + Number(1, 2) + Number(1, 2) +
           Number(8000, 4) + Number(8000, 4) + Number(1, 2) + Number(8, 2) + "data" + Number(size, 4) +
           std::string(size, '\x80');
}

// The content is a single segment whose length takes one byte, so it has to stay below 255 bytes.
std::string OggPage(uint64_t samples, const std::string& content) {
    return "OggS" + Number(0, 2) + Number(samples, 8) + Number(7, 4) + Number(0, 8) + Number(1, 1) +
           Number(content.size(), 1) + content;
}

std::string Vorbis(uint64_t samples) {
    // 66150 samples at 44100 a second are 1.5 seconds. The last page has the number for a page on
    // which no packet ends, so it must not be taken for the length.
    const std::string head =
        "\x01vorbis" + Number(0, 4) + Number(2, 1) + Number(44100, 4) + std::string(14, '\0');
    return OggPage(0, head) + OggPage(samples, "sound") + OggPage(~0ull, "the end of no packet");
}

// 44,100 samples a second in frames of 1,152, behind a tag that looks like frames.
std::string Mp3(int frames) {
    const std::string slow = "\xff\xfb\x90" + std::string(414, '\0');  // 128 kbit/s
    const std::string fast = "\xff\xfb\xb0" + std::string(623, '\0');  // 192 kbit/s
    // 03 42 is a length of 3 * 128 + 66 = 450, with 7 bits a byte: the 417 of the slow frame and
    // 33 more. Inside the tag, that frame doesn't count.
    std::string content = "ID3\x04" + std::string(4, '\0') + "\x03\x42" + slow + std::string(33, '\0');
    for (int i = 0; i < frames; ++i) content += i % 2 ? fast : slow;
    return content + "TAG" + std::string(125, ' ');
}

class Audio : public GameTest {
protected:
    Audio() {
        shipped.Write("one.wav", Wave(1));
        shipped.Write("two.wav", Wave(2));
    }
    // The players outlive a test, so sounds left over would run on into the next.
    ~Audio() override {
        AudioEngine::end();
        SimpleAudio::getInstance()->end();
    }
};

}  // namespace

TEST(SoundFiles, TellTheirLength) {
    EXPECT_DOUBLE_EQ(SoundLength(Wave(1.5)).value(), 1.5);
    EXPECT_DOUBLE_EQ(SoundLength(Vorbis(66150)).value(), 1.5);
    EXPECT_NEAR(SoundLength(Mp3(100)).value(), 100 * 1152 / 44100.0, 1e-9);
    EXPECT_FALSE(SoundLength(""));
    EXPECT_FALSE(SoundLength("a text that is no sound \xff\xfb\x90 at all"));
}

TEST(SoundFiles, MayEndAnywhere) {
    for (const std::string& content : {Wave(0.01), Vorbis(100), Mp3(3)}) {
        const double whole = SoundLength(content).value();
        for (size_t length = 0; length < content.size(); ++length) {
            // The copy ends exactly at the cut, so a read past it leaves the vector's data instead
            // of finding the rest of the file.
            const std::vector<char> exact(content.begin(), content.begin() + length);
            EXPECT_LE(SoundLength({exact.data(), length}).value_or(0), whole);
        }
    }
}

TEST_F(Audio, EndsAfterItsLengthAndSaysSo) {
    std::vector<int> ended;
    const auto note = [&](int id, const std::string& file) {
        EXPECT_EQ(file, shipped.Path() + "one.wav");
        ended.push_back(id);
    };
    const int plain = AudioEngine::play2d("one.wav"), paused = AudioEngine::play2d("one.wav"),
              stopped = AudioEngine::play2d("one.wav"), looping = AudioEngine::play2d("one.wav", true, 0.5f);
    EXPECT_GT(plain, 0);
    EXPECT_EQ(AudioEngine::play2d("none.wav"), AudioEngine::kInvalidId);
    for (const int id : {plain, paused, stopped, looping}) AudioEngine::setFinishCallback(id, note);
    // plain ends at 1.0, between 0.9 and 1.1. paused has 0.5 seconds left and ends in the 0.6
    // after it resumes. looping is 0.1 into its second round when the loop is taken off, so it
    // ends 0.9 later.
    StepSeconds(0.5);
    AudioEngine::pause(paused);
    AudioEngine::stop(stopped);
    StepSeconds(0.4);
    EXPECT_TRUE(ended.empty());
    StepSeconds(0.2);
    EXPECT_EQ(ended, std::vector{plain});
    EXPECT_EQ(AudioEngine::getState(plain), AudioEngine::State::Error);

    AudioEngine::resume(paused);
    AudioEngine::setLoop(looping, false);
    EXPECT_NEAR(AudioEngine::getCurrentTime(looping), 0.1, 0.01);
    StepSeconds(0.6);
    EXPECT_EQ(ended, (std::vector{plain, paused}));
    StepSeconds(0.4);
    EXPECT_EQ(ended, (std::vector{plain, paused, looping}));
}

TEST_F(Audio, FinishCallbackMayStopOthersAndStartAgain) {
    int second = 0, again = 0;
    const int first = AudioEngine::play2d("one.wav");
    second = AudioEngine::play2d("one.wav");
    AudioEngine::setFinishCallback(first, [&](int, const std::string& file) {
        // Both sounds are due at the same time, so the second must not report although its time is
        // up as well.
        AudioEngine::stop(second);
        again = AudioEngine::play2d(file);
    });
    AudioEngine::setFinishCallback(second, [](int, const std::string&) { FAIL() << "it was stopped"; });
    StepSeconds(1.1);
    EXPECT_EQ(AudioEngine::getState(again), AudioEngine::State::Playing);
}

TEST_F(Audio, PlayersLeaveEachOtherAlone) {
    auto* simple = SimpleAudio::getInstance();
    simple->playBackgroundMusic("two.wav", true);
    const int effect = simple->playEffect("one.wav"), other = AudioEngine::play2d("two.wav");
    AudioEngine::stopAll();
    EXPECT_EQ(AudioEngine::getState(other), AudioEngine::State::Error);
    EXPECT_TRUE(simple->isBackgroundMusicPlaying());
    simple->stopAllEffects();
    EXPECT_EQ(AudioEngine::getState(effect), AudioEngine::State::Error);
    simple->pauseBackgroundMusic();
    EXPECT_FALSE(simple->isBackgroundMusicPlaying());
    // Not looped this time, so it ends by itself after 1 second.
    simple->playBackgroundMusic("one.wav");
    EXPECT_TRUE(simple->isBackgroundMusicPlaying());
    StepSeconds(1.1);
    EXPECT_FALSE(simple->isBackgroundMusicPlaying());
}
