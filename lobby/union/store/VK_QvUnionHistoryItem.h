// A line of the store's history: who has moved how many of which prop, and when.
#pragma once

#include "common/pieces/Lists.h"
#include "lobby/logic/records/Union.h"

class VK_QvUnionHistoryItem : public DelayedRow {
public:
    VK_QvUnionHistoryItem(const UnionStoreHistoryInfo& record, int index);

private:
    void Build() override;

    alignas(int32_t) const UnionStoreHistoryInfo m_Record;
    const int m_iIndex;
};
