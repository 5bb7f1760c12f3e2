#include <algorithm>
#include <optional>

#include "app/GameSceneBase.h"
#include "common/BaseText.h"
#include "common/ComMethod.h"
#include "common/LobbyTexts.h"
#include "framework/ConfigStore.h"
#include "framework/FormatText.h"
#include "framework/Hex.h"
#include "framework/PZLocalData.h"
#include "framework/Text.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "lobby/logic/records/GameNumbers.h"
#include "lobby/logic/records/GameRows.h"
#include "platform/OsApiBase.h"

namespace {

constexpr const char* kGameConf = "game_info_2.conf";
constexpr const char* kSmallGameConf = "CGameInfo.conf";
constexpr int kMostSections = 200;
constexpr double kEntrySeconds = 0.5;
constexpr int kShownLast = 1100;
constexpr const char* kMainGames =
    "10,11,13,14,15,41,80,12,81,87,84,85,83,86,82,90,93,92,96,94,95,97,98,99,200,210,211,212,213,215,216,214,"
    "219,218,220,221,222,223,224,225,226,227,228,-3";
// For builds without all the pictures.
constexpr const char* kMainGamesFallback =
    "10,11,13,14,15,41,80,12,81,87,84,85,83,86,82,89,90,93,88,92,96,98,99,210,200,211,212,213,215,216,214,"
    "219,"
    "218,220,221,222,223,224,225,226,227,228,-3";

bool Contains(const std::vector<int>& ids, int id) { return std::ranges::find(ids, id) != ids.end(); }
bool IsOneOf(int id, std::initializer_list<int> ids) { return std::ranges::find(ids, id) != ids.end(); }

struct NumberKey {
    const char* name;
    int GameInfo::*field;
};
struct TextKey {
    const char* name;
    std::string GameInfo::*field;
};
constexpr NumberKey kNumbers[] = {
    {"game_state", &GameInfo::iGameState},
    {"lv_limit", &GameInfo::iLvLimit},
    {"vip_limit", &GameInfo::iVipLimit},
    {"order_num", &GameInfo::iOrderNum},
    {"if_down_res", &GameInfo::iIfDownRes},
    {"venues_type", &GameInfo::iVenuesType},
    {"last_var", &GameInfo::iLastVar},
    {"img_flag", &GameInfo::iImgFlag},
    {"down_res_version", &GameInfo::iDownResVersion},
};
constexpr TextKey kTexts[] = {
    {"error_text", &GameInfo::szErrorText},
    {"lua_game_dir", &GameInfo::szLuaGameDir},
    {"lua_game_main", &GameInfo::szLuaGameMain},
};
// Those that may have a version for the language.
constexpr TextKey kLanguageTexts[] = {
    {"lua_game_size", &GameInfo::szLuaGameSize},
    {"game_name", &GameInfo::szGameName},
};

GameInfo ReadGame(const std::string& file, const std::string& section) {
    GameInfo game;
    for (const auto& [name, field] : kNumbers)
        GetConfValue(game.*field, name, file, section, std::to_string(game.*field));
    for (const auto& [name, field] : kTexts) GetConfValue(game.*field, name, file, section);
    const int language = GameSceneBase::m_GlobalGameInfo.m_iLanguageType;
    for (const auto& [name, field] : kLanguageTexts) {
        GetConfValue(game.*field, FormatText("%s_%d", name, language), file, section);
        if ((game.*field).empty()) GetConfValue(game.*field, name, file, section);
    }
    GetConfValue(game.llVipChatLimit, "vip_chat_limit", file, section);
    std::string start, end;
    GetConfValue(start, "flag_start_time", file, section);
    GetConfValue(end, "flag_end_time", file, section);
    if (start.empty() || end.empty()) return game;
    game.iFlagStartTime = static_cast<int>(ComMethod::StringToGMTime(start));
    game.iFlagEndTime = static_cast<int>(ComMethod::StringToGMTime(end));
    return game;
}

// The sections are numbered.
std::vector<GameInfo> ReadGames(const std::string& file) {
    std::vector<GameInfo> games;
    for (int i = 0; i < kMostSections; ++i) {
        const std::string section = std::to_string(i);
        int id = 0;
        if (GetConfValue(id, "game_id", file, section) != kConfFound) break;
        games.push_back(ReadGame(file, section));
        games.back().iGameID = id;
    }
    return games;
}

const GameInfo* FindGame(const std::vector<GameInfo>& games, int id) {
    const auto found = std::ranges::find(games, id, &GameInfo::iGameID);
    return found == games.end() ? nullptr : &*found;
}

// What the downloaded configuration says of a game, and the rest from the one that this build ships: only
// that one knows which resources are there.
GameInfo MakeGame(int id, const GameInfo* configured, const GameInfo* shipped) {
    GameInfo game = configured ? *configured : GameInfo{.iGameID = id};
    game.iIfDownRes = shipped ? shipped->iIfDownRes : 0;
    game.iDownResVersion = shipped ? shipped->iDownResVersion : 0;
    if (!shipped) return game;
    if (game.szGameName.empty()) game.szGameName = shipped->szGameName;
    if (game.szLuaGameSize.empty()) game.szLuaGameSize = shipped->szLuaGameSize;
    if (game.szLuaGameDir.empty()) game.szLuaGameDir = shipped->szLuaGameDir;
    if (game.llVipChatLimit == 0) game.llVipChatLimit = shipped->llVipChatLimit;
    return game;
}

std::vector<int> ReadMainGames() {
    std::string text;
    const int country = GameSceneBase::m_GlobalGameInfo.m_iCountryID;
    GetConfValue(text, FormatText("lobby_main_show_gameid_%d", country), kGameConf, "lobby_info", kMainGames);
    const std::vector<int> ids = ToInts(text, ",");
    const bool hasPictures = std::ranges::all_of(ids, [](int id) {
        const std::string frame = FormatText("VK_lb_room_%d_bg.png", id);
        return SpriteFrameCache::getInstance()->getSpriteFrameByName(frame) != nullptr;
    });
    return ids.empty() || !hasPictures ? ToInts(kMainGamesFallback, ",") : ids;
}

std::vector<int> ListShownGames() {
    std::vector<int> ids;
    const bool slotsShow = VK_LogicLayer::IFShowSlots();
    for (const GameRow& game : kGames)
        if (!(game.traits & kNotListed) && (game.kind != kSlot || slotsShow)) ids.push_back(game.id);
    ids.push_back(kShownLast);
    return ids;
}

GameInfo ReadComingSoon(const std::vector<GameInfo>& games) {
    GameInfo soon{.iGameState = -1};
    GetConfValue(soon.iGameID, "game_id", kGameConf, "coming_soon_game");
    GetConfValue(soon.szErrorText, "error_text", kGameConf, "coming_soon_game");
    if (FindGame(games, soon.iGameID)) {  // it has come
        soon.iGameID = 0;
        soon.szErrorText = g_szBaseText[kLineNotOpenYet];
    }
    return soon;
}

}  // namespace

void VK_LogicLayer::AddShowGameID() {
    ClearConfInfo(kGameConf);
    const std::string shippedConf = FileUtils::getInstance()->fullPathForFilename(kGameConf);
    const std::vector<GameInfo> configured = ReadGames(kGameConf), shipped = ReadGames(shippedConf);
    m_vcShowGamID = m_vcAllowedGameID = ListShownGames();
    m_vcLobbyMainShowGamID = ReadMainGames();
    m_vcShowBanBullGameID.clear();
    std::string banned;
    GetConfValue(banned, "lobby_new_google_ban_bull_gameid", kGameConf, "lobby_info");
    if (HasStoreAgent()) m_vcShowBanBullGameID = ToInts(banned, ",");
    m_MoreComingSoonGameInfo = ReadComingSoon(configured);
    PushBackActInfo();

    m_vcShowGameInfo.clear();
    int defaultName = kTextFirstGameName;
    for (const int id : m_vcShowGamID) {
        GameInfo game = MakeGame(id, FindGame(configured, id), FindGame(shipped, id));
        if (game.szGameName.empty() && !IsOneOf(id, {1100, 1101}))
            game.szGameName = VK_QvGameText::g_szGameText[defaultName++];
        m_vcShowGameInfo.push_back(std::move(game));
    }
    SortGames();
    const GameInfo* miniGames = FindGame(configured, kMiniGames);
    for (size_t i = 0; i < m_vcLobbyMainShowGamID.size(); ++i) {
        const int kind = m_vcLobbyMainShowGamID[i];
        if (!IsOneOf(kind, {kMoreGames, kSlotLobby, kMiniGames})) continue;
        GameInfo entry{.iEntryKind = kind, .iGameID = kind};
        entry.iOrderNum = kind != kMiniGames ? static_cast<int>(i) : miniGames ? miniGames->iOrderNum : 0;
        m_vcLobbyMainGameInfo.push_back(entry);
    }
}

// Each game is in one list at most.
void VK_LogicLayer::SortGames() {
    for (auto* list : {&m_vcLobbyMainGameInfo, &m_vcSlotGameInfo, &m_vcMiniGameInfo, &m_vcMoreGameInfo})
        list->clear();
    m_MoreSlotGameInfo = {.iEntryKind = kSlotLobby, .iGameID = kSlotLobby};
    for (const GameInfo& game : m_vcShowGameInfo) {
        if (IfLobbyShowGameID(game.iGameID) >= 0) {
            m_vcLobbyMainGameInfo.push_back(game);
        } else if (IfSlotGameGameID(game.iGameID)) {
            m_vcSlotGameInfo.push_back(game);
        } else if (IfCGameGameID(game.iGameID)) {
            m_vcMiniGameInfo.push_back(game);
            if (game.iImgFlag == 1) m_iNewMiniGameMark = 1;
        } else if (game.iVenuesType != 2) {
            m_vcMoreGameInfo.push_back(game);
        }
    }
}

bool VK_LogicLayer::IsGameOpen(int gameId) {
    const GameInfo* game = FindGame(m_vcShowGameInfo, gameId);
    return game && game->iGameState == 1 && m_LobbyInfo.iVersion >= game->iLastVar;
}

bool VK_LogicLayer::IfShowGameID(int gameId) { return Contains(m_vcShowGamID, gameId); }
bool VK_LogicLayer::IfAllowedGameID(int gameId) { return Contains(m_vcAllowedGameID, gameId); }
bool VK_LogicLayer::IfShowBanBullGameID(int gameId) { return Contains(m_vcShowBanBullGameID, gameId); }

int VK_LogicLayer::IfLobbyShowGameID(int gameId) {
    const auto found = std::ranges::find(m_vcLobbyMainShowGamID, gameId);
    return found == m_vcLobbyMainShowGamID.end() ? -1
                                                 : static_cast<int>(found - m_vcLobbyMainShowGamID.begin());
}

bool VK_LogicLayer::IfSlotGameGameID(int gameId) { return IsGameOf(gameId, kSlot); }
bool VK_LogicLayer::IfCGameGameID(int gameId) { return GameHas(gameId, kMini); }
bool VK_LogicLayer::IfLuaSmallGameID(int gameId) {
    return IsGameOf(gameId, kScript) && GameHas(gameId, kMini);
}
bool VK_LogicLayer::IfShowSlotGReplayGameID(int gameId) { return GameHas(gameId, kReplays); }
bool VK_LogicLayer::IfVerticalSlotGame(int gameId) { return GameHas(gameId, kUpright); }
bool VK_LogicLayer::IfBRGame(int gameId) { return IsGameOf(gameId, kBetting); }
bool VK_LogicLayer::IfShowInRule(int gameId) { return GameHas(gameId, kRules); }

int VK_LogicLayer::IfHaveResultGame(int gameId) {
    return gameId == kZuzaduGame ? 1 : gameId == kHoldemGame ? 0 : gameId == kUnlistedBettingGame ? 2 : -1;
}

bool VK_LogicLayer::IfCanSendVipChat(int gameId, int64_t amount) {
    return std::ranges::any_of(m_vcShowGameInfo, [=](const GameInfo& game) {
        return game.iGameID == gameId && game.llVipChatLimit <= amount;
    });
}

std::string VK_LogicLayer::GetGameName(int gameId) {
    const auto found = std::ranges::find(m_vcShowGameInfo, gameId, &GameInfo::iGameID);
    return found == m_vcShowGameInfo.end() ? std::string() : found->szGameName;
}

int VK_LogicLayer::GetGameIconFlag(int gameId) {
    const auto found = m_maGameIconFlag.find(gameId);
    return found == m_maGameIconFlag.end() ? 0 : found->second;
}

bool VK_LogicLayer::IFShowSlots() {
    const bool isHiddenHere =
        m_LobbyInfo.iSlotShowSwitch == 1 && OsApiBase::shareOsApi()->GetSysLanguageName().starts_with("zh");
    const int level = m_LobbyInfo.iSlotShowLevel;
    return !isHiddenHere && (level <= 0 || static_cast<int>(m_UserInfo.fNowExp) >= level);
}

bool VK_LogicLayer::IsEntryTooSoon() const {
    const double now = Clock::steadySeconds();
    return m_lastEntry && now >= *m_lastEntry && now - *m_lastEntry < kEntrySeconds;
}

bool VK_LogicLayer::IfIntoGameRoom() {
    if (IsEntryTooSoon()) return false;
    m_lastEntry = Clock::steadySeconds();
    return true;
}

bool VK_LogicLayer::EnterGame_C(const GameInfo& game) {
    if (!IfIntoGameRoom()) return false;
    PZLocalData::sharedLocalData()->setIntegerForKey("lobby_vip_type", m_UserInfo.iVipType);
    PZLocalData::sharedLocalData()->flush();
    UserLoginData login;
    login.iEnterGameID = game.iGameID;
    login.iUserID = GetUserIDByEncry();
    login.szUserToken.Set(m_UserInfo.szUserToken);
    log("EnterGame_C: userid[%d], gameid[%d]", login.iUserID, login.iEnterGameID);
    if (GameSceneBase* scene = GameSceneBase::m_pGameScene)
        scene->LobbyEnterGame(CharArrayToHexString(AsText(RecordBytes(login))));
    return true;
}

int VK_LogicLayer::ReadCGameConf(int number) {
    int value = 0;
    GetConfValue(value, FormatText("bigwin_%d", number), kSmallGameConf, "Game_Info");
    return value;
}
