#include "common/GlobalGameInfo.h"
#include "common/sound/GameSound.h"
#include "common/sound/New_SoundManage.h"
#include "framework/RunLater.h"
#include "tests/kit/GameTest.h"
#include "tests/kit/Speaker.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

class Sounds : public GameTest {
protected:
    Sounds() {
        Ship("sound a.mp3 1\nsound b.mp3 1\nsound c.wav 1");
        settings->SetAllAttribute({});
        player->StopAnySoundAndMusic();
        player->SetVolumeScale(1);
        player->InitGameSound();
    }
    SoundManage* const settings = SoundManage::shareSoundManage();
    New_SoundManage* const player = New_SoundManage::getInstance();
    Speaker speaker;
};

}  // namespace

TEST_F(Sounds, BurstsAreSpreadOverTime) {
    for (const char* file : {"a.mp3", "b.mp3", "a.mp3"}) settings->PlaySoundByFile(file);
    settings->PlayMusicByFile("c.wav", true);
    StepSeconds(0.05f);
    EXPECT_THAT(speaker.Now(), ElementsAre("a.mp3 50%", "c.wav 50% looping"));
    StepSeconds(0.1f);
    EXPECT_THAT(speaker.Now(), ElementsAre("a.mp3 50%", "c.wav 50% looping", "b.mp3 50%", "a.mp3 50%"));
    settings->SetVolumeInfo(0.8f, 0.1f);
    settings->SetSoundOpen(false);
    EXPECT_THAT(speaker.Now(), ElementsAre("c.wav 80% looping"));
}

TEST_F(Sounds, WhatWaitsNeverBeginsOnceItsSwitchIsOff) {
    settings->PlaySoundByFile("a.mp3");
    settings->PlayMusicByFile("b.mp3", true);
    player->PlaySoundByFile("c.wav", false, 0.1f);
    settings->SetAllAttribute({0.5f, 0.5f, false, false});
    player->SetSoundOpen(false);
    settings->PlaySoundByFile("a.mp3");
    settings->PlayMusicByFile("b.mp3", true);
    settings->SetAllAttribute({});
    player->SetSoundOpen(true);
    StepSeconds(0.3f);
    EXPECT_THAT(speaker.Heard(), IsEmpty());

    settings->PlayMusicByFile("b.mp3", true);
    settings->StopBackgroundMusic();
    StepSeconds(0.3f);
    EXPECT_THAT(speaker.Heard(), IsEmpty());
}

TEST_F(Sounds, EffectsBeginAfterTheirDelay) {
    player->PlaySoundByFile("b.mp3", false, 0.5f);
    player->PlaySoundByFile("a.mp3", false, 0.3f);
    StepSeconds(0.2f);
    EXPECT_THAT(speaker.Now(), IsEmpty());
    StepSeconds(0.15f);
    EXPECT_THAT(speaker.Now(), ElementsAre("a.mp3 50%"));
    StepSeconds(0.2f);
    EXPECT_THAT(speaker.Now(), ElementsAre("a.mp3 50%", "b.mp3 50%"));
    StepSeconds(0.1f);
    player->StopEarlierSound();
    EXPECT_THAT(speaker.Now(), ElementsAre("b.mp3 50%")) << "it has hardly been heard";
}

TEST_F(Sounds, WhatBeganJustNowIsSparedAtAnySpeedOfTheGame) {
    constexpr float kFastest = 16;
    Director::getInstance()->setTimeScale(kFastest);
    bool isOver = false;
    RunLater(scene, 0, [&] {
        player->PlaySoundByFile("a.mp3");
        RunLater(scene, 0.3f, [&] {
            player->StopEarlierSound();
            isOver = true;
        });
    });
    EXPECT_TRUE(RunUntil([&] { return isOver; }));
    EXPECT_THAT(speaker.Now(), ElementsAre("a.mp3 50%"));
}

TEST_F(Sounds, EffectsAreReachedByName) {
    for (const char* file : {"a.mp3", "b.mp3", "a.mp3", "a", "none.mp3"}) player->PlaySoundByFile(file, true);
    const int first = player->FindSoundIDByName("a.mp3");
    EXPECT_EQ(player->FindSoundIDByName("b.mp3"), first + 1);
    player->PauseSound("a.mp3");
    player->SetVolumeScale(0.5f);
    EXPECT_THAT(speaker.Now(),
                ElementsAre("a.mp3 25% looping paused", "b.mp3 25% looping", "a.mp3 25% looping paused"));
    player->PlaySoundByFile("a.mp3", true, 0.5f);
    player->StopSoundByName("a.mp3");
    EXPECT_EQ(player->FindSoundIDByName("a.mp3"), -1);
    player->CloseSoundLoop("b.mp3");
    StepSeconds(1.1f);
    EXPECT_EQ(player->FindSoundIDByName("b.mp3"), -1);
    EXPECT_THAT(speaker.Now(), IsEmpty());
}

TEST_F(Sounds, MusicComesBackWithItsSwitch) {
    player->PlayBackGroundMusic("a.mp3", true);
    player->PlayBackGroundMusic("b.mp3", true);
    player->PlayBackGroundMusic("none.mp3", true);
    EXPECT_THAT(speaker.Now(), ElementsAre("b.mp3 50% looping"));
    player->SetMusicOpen(false);
    player->PlayBackGroundMusic("a.mp3", true);
    EXPECT_THAT(speaker.Now(), IsEmpty());
    player->SetMusicOpen(true);
    EXPECT_THAT(speaker.Now(), ElementsAre("b.mp3 50% looping"));
    player->StopBackGroundMusic(true);
    player->SetMusicOpen(true);
    EXPECT_THAT(speaker.Now(), IsEmpty());
}

TEST_F(Sounds, HaveShortNames) {
    g_GlobalGameInfo.m_iLanguageType = 2;
    GameSound* const sound = GameSound::shareGameSound();
    const std::pair<std::function<void()>, std::string> cases[] = {
        {[&] { sound->PlaySoundFile("get_item"); }, "music/get_item.mp3"},
        {[&] { sound->PlayButtonSound(); }, "music/vorn_button_click.mp3"},
        {[&] { sound->PlayWindowOpenCloseSound(true); }, "music/open_window.mp3"},
        {[&] { sound->PlayWindowOpenCloseSound(false); }, "music/close_window.mp3"},
        {[&] { sound->PlayGameSound(-1, "allin", true); }, "music/allin.mp3"},
        {[&] { sound->PlayGameSound(1, "allin", false); }, "music/girls/allin.mp3"},
        {[&] { sound->PlayGameSound(0, "vornpass", true); }, "music/boys_2/vornpass.mp3"},
        {[&] { sound->PlayGameChatSound(1, 5); }, "music/girls_2/voice_5.mp3"},
        {[&] { sound->PlayerLobbyMusic(); }, "music/vorn_Lobby_bgm.mp3"},
        {[&] { sound->PlayBackMusic("slot.mp3", false); }, "music/slot.mp3"},
    };
    for (const auto& [play, file] : cases) {
        Ship("sound " + file + " 1");
        play();
        StepSeconds(0.05f);
        EXPECT_THAT(speaker.Heard(), ElementsAre(file));
    }
    g_GlobalGameInfo = {};
    sound->StopAllSound();
    EXPECT_THAT(speaker.Now(), ElementsAre("slot.mp3 50%"));
}
