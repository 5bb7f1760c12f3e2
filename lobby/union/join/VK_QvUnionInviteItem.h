// One invitation in the list. It only reports taps, with its union's id.
#pragma once

#include <functional>

#include "common/pieces/Lists.h"
#include "lobby/logic/records/Union.h"

class VK_QvUnionInviteItem : public DelayedRow {
public:
    explicit VK_QvUnionInviteItem(const UnionInfo& info);
    int GetUnionID() const { return m_Info.iUnionID; }
    void SetCallBackInfo(std::function<void(int unionId)> callBack) { m_fnCallBack = std::move(callBack); }
    void OnCallSelect(bool selected);

private:
    void Build() override;
    void onBtnShow();

    alignas(int32_t) const UnionInfo m_Info;
    std::function<void(int)> m_fnCallBack;
    bool m_bSelected = false;
    RefPtr<Node> m_pSelection;
    RefPtr<Label> m_pName, m_pMembers, m_pTime;
};
