#include "games/holdem/BTHem_GameConf.h"

#include "framework/ConfigStore.h"

namespace ns_bouns_them_qv_game {

std::unique_ptr<BTHem_GameConf> BTHem_GameConf::m_pInstance;

BTHem_GameConf* BTHem_GameConf::GetInstance() {
    if (!m_pInstance) {
        m_pInstance = std::make_unique<BTHem_GameConf>();
        m_pInstance->ReadGameConf();
    }
    return m_pInstance.get();
}

void BTHem_GameConf::ReadGameConf() {
    constexpr char kFile[] = "bonusdz_game_info.conf", kSection[] = "Game_Info";
    GetValueInt(m_iCheckCount, "check_count", kFile, kSection, "0");
    GetValueInt(m_iLevelLimit, "level_limit", kFile, kSection, "0");
}

}  // namespace ns_bouns_them_qv_game
