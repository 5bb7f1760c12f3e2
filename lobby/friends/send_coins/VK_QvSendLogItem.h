// One sending in the log: when, to whom, how much, and whether he has taken it.
#pragma once

#include "common/pieces/Lists.h"
#include "lobby/logic/records/Mail.h"

class VK_QvSendLogItem : public DelayedRow {
public:
    static VK_QvSendLogItem* create() { return make<VK_QvSendLogItem>(); }
    void InitInfo(const SendLogInfo& entry, const Size& size, float delay) {
        m_entry = entry;
        setContentSize(size);
        SetDelay(delay);
    }

private:
    void Build() override;

    SendLogInfo m_entry{};
};
