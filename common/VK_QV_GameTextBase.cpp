#include "common/VK_QV_GameTextBase.h"

#include "framework/FormatText.h"

VK_QV_GameTextBase* VK_QV_GameTextBase::m_pGameTextBase = nullptr;

VK_QV_GameTextBase* VK_QV_GameTextBase::GetInstance() {
    if (!m_pGameTextBase) m_pGameTextBase = new VK_QV_GameTextBase;
    return m_pGameTextBase;
}

void VK_QV_GameTextBase::DestoryInstance() {
    delete m_pGameTextBase;
    m_pGameTextBase = nullptr;
}

void VK_QV_GameTextBase::ReadGameText(int gameId, int language) {
    m_tables[gameId].Load(FormatText("game_text_%d_%d.conf", gameId, language));
}

const char* VK_QV_GameTextBase::GetTextConstChar(int gameId, int index) const {
    const auto table = m_tables.find(gameId);
    return table == m_tables.end() ? "" : table->second[index].c_str();
}
