#include "common/VK_QvGameIconPosConf.h"

#include "framework/ConfigStore.h"
#include "framework/Text.h"

namespace {

constexpr const char* kFile = "game_activity_icon_pos.conf";
constexpr int kMostLines = 30;
constexpr int kHighestGameId = 149;

// The section ends at the first line that is missing or wrong.
std::map<int, GameIconPos> ReadSection(int section) {
    std::map<int, GameIconPos> positions;
    for (int line = 1; line <= kMostLines; ++line) {
        std::string value;
        GetConfValue(value, "pos_" + std::to_string(line), kFile, std::to_string(section));
        std::vector<int> numbers = ToInts(value, ",");
        if (numbers.size() < 3 || numbers[0] < 1 || numbers[0] > kHighestGameId) break;
        if (numbers.size() == 3) numbers.push_back(GameIconPos().iTipsDirect);
        positions[numbers[0]] = {numbers[0], numbers[1], numbers[2], numbers[3]};
    }
    return positions;
}

}  // namespace

VK_QvGameIconPosConf* VK_QvGameIconPosConf::m_pGameIconPosConfBase = nullptr;

VK_QvGameIconPosConf* VK_QvGameIconPosConf::GetInstance() {
    if (!m_pGameIconPosConfBase) m_pGameIconPosConfBase = new VK_QvGameIconPosConf;
    return m_pGameIconPosConfBase;
}

void VK_QvGameIconPosConf::DestoryInstance() {
    delete m_pGameIconPosConfBase;
    m_pGameIconPosConfBase = nullptr;
}

VK_QvGameIconPosConf::VK_QvGameIconPosConf() {
    ClearConfInfo(kFile);  // a newer one may have been downloaded
    for (size_t i = 0; i < m_sections.size(); ++i) m_sections[i] = ReadSection(static_cast<int>(i));
}

const GameIconPos* VK_QvGameIconPosConf::GetPosByGameId(int gameId, int section) const {
    if (section < 0 || section >= static_cast<int>(m_sections.size())) return nullptr;
    const auto found = m_sections[section].find(gameId);
    return found == m_sections[section].end() ? nullptr : &found->second;
}

int VK_QvGameIconPosConf::GetTipsDirectByGameId(int gameId, int section) const {
    const GameIconPos* position = GetPosByGameId(gameId, section);
    return position ? position->iTipsDirect : 0;
}
