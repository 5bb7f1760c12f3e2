// What the rankings know of games, and one kind of row as another.
#include "common/pieces/Pieces.h"
#include "framework/ConfigStore.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/rankings/card/VK_QvRankingUserDetails.h"
#include "lobby/rankings/lists/VK_QvRankingLayer.h"

// Only a downloaded file has them.
void VK_QvRankingLayer::ReadGameRankBeiData() {
    constexpr int kMostGames = 100;
    // Emptied first, so without the file the map stays empty and LeastMultipleOf falls back to its
    // usual value.
    m_mapSlotGameRankBei.clear();
    const std::string file = FileUtils::getInstance()->getWritablePath() + "slot_game_info_2.conf";
    ClearConfInfo(file);
    if (!FileUtils::getInstance()->isFileExist(file)) return;
    // Sections are named "0", "1" and so on. The first number without a game_id ends the reading,
    // so sections after a gap aren't read.
    for (int number = 0; number < kMostGames; ++number) {
        const std::string section = std::to_string(number);
        int game = 0;
        if (GetConfValue(game, "game_id", file, section, "0") != kConfFound) return;
        // A game_id of 0 or below is passed over, but the reading goes on with the next section.
        if (game > 0) GetConfValue(m_mapSlotGameRankBei[game], "ReplayMinMultiple", file, section, "50");
    }
}

Sprite* VK_QvRankingLayer::CreateGameIconNode(int gameId) { return CreateGameIcon(gameId); }

// Returns 0 for no picture, 1 for a frame of a sheet and 2 for a file of its own. `name` is
// written only in the last two cases.
int VK_QvRankingLayer::JudgeHaveGameIconImg(int gameId, std::string& name) {
    enum { kNone, kFrame, kFile };
    const std::string icon = FormatText("VK_game_icon_%d.png", gameId);
    if (gameId <= 0 || !HasPicture(icon)) return kNone;
    const PictureSource face = FindPicture(icon);
    name = face.name;
    return face.type == ui::TextureResType::Local ? kFile : kFrame;
}

void VK_QvRankingLayer::ChangeSlotRankDataToLobbyRankData(GoldRankingInfo& to, const SlotRankingRow& from,
                                                          bool second) {
    to = VK_QvRankingUserDetails::RecordOf(from);
    // RecordOf replaces the whole of `to`; with `second` its amount stays as RecordOf gave it.
    if (!second) to.szMoney = from.szMoney;
}

void VK_QvRankingLayer::ChangeSlotSelfJPRankDataToJpRankData(SlotJakpotRankingInfo& to,
                                                             const SlotSelfJakpotRankingInfo& from, bool) {
    // The wins are the player's own, so the id comes from his record. Name and sex aren't set
    // here: VK_QvRankingJPInfoItem fills them in when it meets this id.
    to.iUserId = User().iUserID;
    to.iRankNo = from.iRankNo;
    to.iGameId = from.iGameId;
    to.szReplayId = from.szReplayId;
    to.szMoney = from.szMoney;
    to.szBetMoney = from.szBetMoney;
    to.iWinTime = from.iWinTime;
}
