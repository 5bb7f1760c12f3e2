// A task or a box. Its middle is its position, and it only reports the tap that claims it.
#pragma once

#include <functional>
#include <string>

#include "common/pieces/Lists.h"

class ClaimRow : public DelayedRow {
public:
    void SetCallBackInfo(std::function<void(int id)> callBack) { m_fnCallBack = std::move(callBack); }

protected:
    static constexpr const char* kClaimedMark = "VK_gh_rw_lqcc.png";

    // Its name is the kind with the id behind it.
    ClaimRow(const char* kind, int id) : m_iID(id) {
        setName(kind + std::to_string(id));
        setTouchEnabled(true);
    }
    void Claim() const {
        if (m_fnCallBack) m_fnCallBack(m_iID);
    }

private:
    const int m_iID;
    std::function<void(int)> m_fnCallBack;
};
