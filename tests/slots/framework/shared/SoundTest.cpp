#include "slots/framework/shared/Slot_BaseSound.h"

#include "common/sound/New_SoundManage.h"
#include "slots/framework/shared/Slot_SoundManage.h"
#include "tests/kit/GameTest.h"
#include "tests/kit/Speaker.h"

using namespace SLOTCOMMON_NS;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

class SlotSounds : public GameTest {
protected:
    SlotSounds() {
        Ship("sound win.mp3 2\nsound loss.ogg 2\nsound music.mp3 5\nsound lobby.mp3 5");
        SoundManage::shareSoundManage()->SetAllAttribute({.fMusicVol = 0.8f, .fSoundVol = 0.8f});
        Slot_SoundManage::getInstance()->StopAnySoundAndMusic();
        Slot_SoundManage::getInstance()->InitGameSound();
    }
    Speaker speaker;
};

}  // namespace

TEST_F(SlotSounds, FindTheirFilesByNameAndChance) {
    Slot_BaseSound::PlayEffectSound("win");
    Slot_BaseSound::PlayEffectSound("loss.ogg");
    EXPECT_THAT(speaker.Now(), ElementsAre("win.mp3 80%", "loss.ogg 80%"));
    Slot_SoundManage::getInstance()->StopSoundByName("win");
    EXPECT_THAT(speaker.Now(), ElementsAre("loss.ogg 80%"));
    Slot_BaseSound::StopAllEffSound();
    Slot_BaseSound::PlayEffectSound("win", 0, 0);
    Slot_BaseSound::PlayEffectSound("win", 10000, 0);
    Slot_BaseSound::PlayEffectSound("win", "none", 0);
    Slot_BaseSound::PlayEffectSound("win", "loss.ogg", 10000, 0);
    EXPECT_THAT(speaker.Now(), ElementsAre("win.mp3 80%", "win.mp3 80%", "loss.ogg 80%"));
}

TEST_F(SlotSounds, StopWithoutThoseOfTheLobby) {
    New_SoundManage::getInstance()->InitGameSound();
    New_SoundManage::getInstance()->PlaySoundByFile("lobby.mp3");
    Slot_BaseSound::PlayEffectSound("win");
    Slot_BaseSound::PlayEffectSound("win", 0.5f);
    Slot_BaseSound::StopAllEffectSound();
    StepSeconds(1);
    EXPECT_THAT(speaker.Now(), ElementsAre("lobby.mp3 80%"));
    New_SoundManage::getInstance()->StopAllSound();
}

TEST_F(SlotSounds, MusicIsLoweredForTheLongestTimeAskedFor) {
    const auto step = [this](float seconds) {
        StepSeconds(seconds);
        Slot_BaseSound::CallUpdata(seconds);
    };
    Slot_SoundManage::getInstance()->PlayBackGroundMusic("music.mp3", false);
    step(0.1f);
    EXPECT_THAT(speaker.Now(), ElementsAre("music.mp3 80%"));
    Slot_BaseSound::PauseBackGroundMusic(2);
    step(0.5f);
    Slot_BaseSound::PauseBackGroundMusic(1);
    step(1.4f);
    EXPECT_THAT(speaker.Now(), ElementsAre("music.mp3 10%"));
    step(0.2f);
    EXPECT_THAT(speaker.Now(), ElementsAre("music.mp3 80%"));

    Slot_BaseSound::PauseBackGroundMusic(0);
    step(2);
    EXPECT_THAT(speaker.Now(), ElementsAre("music.mp3 10%"));
    Slot_BaseSound::StopAllEffectSound();
    EXPECT_THAT(speaker.Now(), ElementsAre("music.mp3 80%"));

    Slot_SoundManage::getInstance()->StopAnySoundAndMusic();
    Slot_BaseSound::PlayBackGroundMusic("lobby", false);  // on the common channel
    Slot_BaseSound::PauseBackGroundMusic(2);
    step(0.1f);
    EXPECT_THAT(speaker.Now(), ElementsAre("lobby.mp3 80%"));
}

TEST_F(SlotSounds, MusicThatTheNextSceneSharesGoesOn) {
    for (const char* scene : {"music", "music", "lobby", "music", "music"}) {
        Slot_BaseSound::PlayBackGroundMusic(scene, true);
        StepSeconds(0.1f);
    }
    Slot_BaseSound::StopBackGroundMusic();
    Slot_BaseSound::PlayBackGroundMusic("music", true);
    StepSeconds(0.1f);
    EXPECT_EQ(speaker.Heard().size(), 4u) << "music, lobby, music, and music again after the silence";
}

TEST_F(SlotSounds, OneSwitchSilencesAllPlayers) {
    Slot_BaseSound::PlayBackGroundMusic("music", true);
    StepSeconds(0.1f);
    Slot_BaseSound::SetOpen(false, false);
    Slot_BaseSound::PlayEffectSound("win");
    New_SoundManage::getInstance()->PlaySoundByFile("lobby.mp3");
    StepSeconds(0.1f);
    EXPECT_THAT(speaker.Now(), IsEmpty());
    EXPECT_FALSE(UserDefault::getInstance()->getBoolForKey("slot_last_music_open", true));

    Slot_BaseSound::SetOpen(true, true);
    Slot_BaseSound::ReplayBackGroundMusic();
    StepSeconds(0.1f);
    EXPECT_THAT(speaker.Now(), ElementsAre("music.mp3 80% looping"));
}
