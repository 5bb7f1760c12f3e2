// The configuration file of bonus hold'em.
#pragma once

#include <memory>

namespace ns_bouns_them_qv_game {

// It's read at its first use in each visit.
class BTHem_GameConf {
public:
    static BTHem_GameConf* GetInstance();
    static void DestroyGameConf() { m_pInstance.reset(); }
    void ReadGameConf();

    int m_iCheckCount = 0;
    int m_iLevelLimit = 0;  // who bets below this level is warned

private:
    static std::unique_ptr<BTHem_GameConf> m_pInstance;
};

}  // namespace ns_bouns_them_qv_game
