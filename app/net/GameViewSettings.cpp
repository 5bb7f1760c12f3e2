// What the lobby and all games remember on the device: volumes and switches of sound, and which tips were
// shown.
#include "app/net/GameViewBase.h"
#include "app/net/SoundSwitches.h"
#include "common/sound/New_SoundManage.h"
#include "framework/Files.h"
#include "framework/FormatText.h"
#include "framework/PZLocalData.h"
#include "framework/Text.h"

namespace {

std::string SettingFile() { return FileUtils::getInstance()->getWritablePath() + "setting.conf"; }

// Marks a key with 1 the first time and saves it; later calls find the mark and write nothing.
void SetOnce(const std::string& key) {
    PZLocalData* local = PZLocalData::sharedLocalData();
    if (local->getIntegerForKey(key) != 0) return;
    local->setIntegerForKey(key, 1);
    local->flush();
}

}  // namespace

// One number a line: volumes in percent, switches, types. Empty lines don't count.
void GameViewBase::ReadLocalSetting() {
    GlobalInfoDef& info = m_GlobalInfo;
    const auto file = ReadWholeFile(SettingFile());
    // Starting volumes, which missing lines fall back to. With a file both start at 0.5; without
    // one, a volume between 0.001 and 1 stays as it is and others become 0.5.
    for (float* volume : {&info.m_fOpenMusic, &info.m_fOpenSound})
        if (file || *volume <= 0.001f || *volume >= 1) *volume = 0.5f;
    info.m_bOpenMusic = info.m_bOpenSound = info.m_bOpenEffect = true;
    info.m_iSoundType = info.m_iShowType = 1;

    const std::vector<int> values = ToInts(file ? std::string_view(*file) : std::string_view(), "\r\n");
    // Lines past the end leave the default alone. The divisor's type sets the arithmetic: with
    // 100.0f a line of 35 becomes 0.35, with 1 the number stays whole and then turns into an int
    // or a bool.
    const auto read = [&values](size_t line, auto& value, auto divisor) {
        if (line < values.size())
            value = static_cast<std::decay_t<decltype(value)>>(static_cast<decltype(divisor)>(values[line]) /
                                                               divisor);
    };
    read(0, info.m_fOpenMusic, 100.0f);
    read(1, info.m_fOpenSound, 100.0f);
    for (float* volume : {&info.m_fOpenMusic, &info.m_fOpenSound}) *volume = std::clamp(*volume, 0.0f, 1.0f);
    read(2, info.m_bOpenMusic, 1);
    read(3, info.m_bOpenSound, 1);
    read(4, info.m_bOpenEffect, 1);
    read(5, info.m_iSoundType, 1);
    read(6, info.m_iShowType, 1);
    New_SoundManage::SetAllPlayers(
        {info.m_fOpenMusic, info.m_fOpenSound, info.m_bOpenMusic, info.m_bOpenSound});
}

void GameViewBase::WriteSettingInfo() {
    const GlobalInfoDef& info = m_GlobalInfo;
    // The order of the lines has to match the indexes in ReadLocalSetting. Line five is a fixed 1,
    // which is read back as m_bOpenEffect.
    ReplaceFile(SettingFile(),
                FormatText("%d\n%d\n%d\n%d\n1\n%d\n%d", static_cast<int>(info.m_fOpenMusic * 100),
                           static_cast<int>(info.m_fOpenSound * 100), info.m_bOpenMusic, info.m_bOpenSound,
                           info.m_iSoundType, info.m_iShowType));
}

void SwitchSound(const SoundSwitches& switches) {
    GlobalInfoDef& info = GameViewBase::m_GlobalInfo;
    // A switch that isn't given keeps its present state, so the players and the file get both.
    info.m_bOpenMusic = switches.music.value_or(info.m_bOpenMusic);
    info.m_bOpenSound = switches.effects.value_or(info.m_bOpenSound);
    New_SoundManage::SwitchAllPlayers(info.m_bOpenMusic, info.m_bOpenSound);
    GameViewBase::WriteSettingInfo();
}

// The limits go 120, 360, 840, as step grows 120, 240, 480: 119 is level 1, 120 is level 2, 400 is
// level 3. Negative numbers are level 1 too, and 0 means beyond level 100.
int GameViewBase::GetNetExpLevel(int exp) {
    int64_t next = 120, step = 120;  // what the next level takes, and its distance from this one
    for (int level = 1; level <= 100; ++level) {
        if (exp < next) return level;
        step += 120 * level;
        next += step;
    }
    return 0;
}

// One mark per user and prop: user 7 with prop 3 has the key key_lobby7_prop3_num.
void GameViewBase::SetLobbyPropTips(int userId, int propId) {
    SetOnce(FormatText("key_lobby%d_prop%d_num", userId, propId));
}

void GameViewBase::SetLobbyShowGamePavilion() { SetOnce("key_lobby_show_net_room"); }
