// Sound that is switched off in one place is off everywhere, whenever the application ends.
#include "app/net/GameViewBase.h"
#include "app/net/SoundSwitches.h"
#include "common/sound/GameSound.h"
#include "common/sound/New_SoundManage.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "tests/kit/GameTest.h"
#include "tests/kit/Speaker.h"
#include "tests/whole/World.h"

namespace {

class SoundOff : public GameTest {
protected:
    // The system has ended the application where it was, and only files are left.
    static void StartAnew() {
        // Switches everything on in memory before the files are read. Silence after that can only
        // come from what was stored.
        New_SoundManage::SetAllPlayers({0.5f, 0.5f, true, true});
        GameViewBase::ReadLocalSetting();
    }
    std::vector<std::string> SoundsOfTheLobbyAndASlotGame() {
        // Throws away what was heard before, so that only the sounds played below are returned.
        speaker.Heard();
        GameSound::shareGameSound()->PlayButtonSound();
        GameSound::shareGameSound()->PlayerLobbyMusic();
        SLOTCOMMON_NS::Slot_BaseSound::PlayEffectSound("music/win");
        StepSeconds(0.2f);
        return speaker.Heard();
    }

    // Stands before the world, so it's there first and goes last.
    Speaker speaker;
    World world{*this};
};

TEST_F(SoundOff, CountEverywhereAndOverASuddenEnd) {
    // The helper's three sounds have to exist before it can count them.
    Ship("sound music/vorn_Lobby_bgm.mp3 60\nsound music/vorn_button_click.mp3 0.1\nsound music/win.mp3 1\n");
    world.Start();
    world.LogIn(World::kAnn);
    const World::Game &slot = world.GameCalled("Rivo"), &rocket = world.GameCalled("Rocket");
    const auto nowhere = [] {};
    const struct {
        const char* name;
        std::function<void()> enter;
        std::vector<const char*> taps;
        std::function<void()> leave;
    } kCases[] = {
        {"the settings",
         nowhere,
         {"pBtnSet", "pBtnSettings", "Btn_Music", "Btn_Sound", "Button_Close"},
         nowhere},
        {"a slot game",
         slot.enter,
         {"Slot_v_RD_top_btn_more.png", "Slot_v_RD_top_btn_sound_on.png"},
         slot.leave},
        {"a betting game", rocket.enter, {"btnMenu", "btnSound", "btnMenu"}, rocket.leave},
    };
    for (const auto& each : kCases) {
        SCOPED_TRACE(each.name);
        // Without this the silence below would prove nothing, as the sounds might not have played
        // in the first place.
        EXPECT_EQ(SoundsOfTheLobbyAndASlotGame().size(), 3u);
        each.enter();
        for (const char* button : each.taps) world.Press(button);
        EXPECT_THAT(SoundsOfTheLobbyAndASlotGame(), testing::IsEmpty());
        // Happens while the game is still open, since the end comes without leaving it first.
        StartAnew();
        EXPECT_THAT(SoundsOfTheLobbyAndASlotGame(), testing::IsEmpty());
        each.leave();
        // The next case begins by expecting all three sounds, and the stored switches would
        // otherwise keep them off.
        SwitchSound({.music = true, .effects = true});
    }
}

}  // namespace
