#include <algorithm>

#include "lobby/logic/VK_LogicLayer.h"

namespace {

bool Contains(const std::vector<int>& ids, int id) { return std::ranges::find(ids, id) != ids.end(); }
bool IsOneOf(int id, std::initializer_list<int> ids) { return std::ranges::find(ids, id) != ids.end(); }

}  // namespace

void VK_LogicLayer::AddShowGameID() {}
bool VK_LogicLayer::IfShowGameID(int gameId) { return Contains(m_vcShowGamID, gameId); }
bool VK_LogicLayer::IfAllowedGameID(int gameId) { return Contains(m_vcAllowedGameID, gameId); }
bool VK_LogicLayer::IfShowBanBullGameID(int gameId) { return Contains(m_vcShowBanBullGameID, gameId); }

int VK_LogicLayer::IfLobbyShowGameID(int gameId) {
    const auto found = std::ranges::find(m_vcLobbyMainShowGamID, gameId);
    return found == m_vcLobbyMainShowGamID.end() ? -1
                                                 : static_cast<int>(found - m_vcLobbyMainShowGamID.begin());
}

bool VK_LogicLayer::IfSlotGameGameID(int gameId) {
    return (gameId >= 80 && gameId <= 99 && gameId != 91) || (gameId >= 210 && gameId <= 228);
}

bool VK_LogicLayer::IfCGameGameID(int gameId) { return IsOneOf(gameId, {43, 44, 46, 49}); }
bool VK_LogicLayer::IfLuaSmallGameID(int gameId) { return IsOneOf(gameId, {44, 46, 49}); }

bool VK_LogicLayer::IfShowSlotGReplayGameID(int gameId) {
    return (gameId >= 210 && gameId <= 228) ||
           IsOneOf(gameId, {44, 46, 49, 80, 81, 82, 84, 85, 86, 87, 93, 94, 95, 97, 98, 99});
}

bool VK_LogicLayer::IfVerticalSlotGame(int gameId) {
    return IsOneOf(gameId, {85, 86, 89, 96, 212, 213, 222, 223, 227});
}

bool VK_LogicLayer::IfBRGame(int gameId) { return IsOneOf(gameId, {40, 43, 47}); }
bool VK_LogicLayer::IfShowInRule(int gameId) { return gameId >= 10 && gameId <= 12; }

int VK_LogicLayer::IfHaveResultGame(int gameId) {
    return gameId == 10 ? 1 : gameId == 13 ? 0 : gameId == 40 ? 2 : -1;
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

bool VK_LogicLayer::IFShowSlots() { return false; }
bool VK_LogicLayer::IfIntoGameRoom() { return false; }
void VK_LogicLayer::EnterGame_C(const GameInfo& game) {}
int VK_LogicLayer::ReadCGameConf(int number) { return 0; }
