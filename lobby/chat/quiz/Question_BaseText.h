// Made-up players, who seem to answer the quiz.
#pragma once

#include <string>
#include <utility>

#include "common/TextTable.h"

struct Question_BaseText {
    // Only the first time.
    static void ReadText(const std::string& file) {
        if (!std::exchange(m_bHaveRead, true)) g_szNameText.Load(file);
    }
    static void ResetText() {
        g_szNameText.Clear();
        m_bHaveRead = false;
    }

    static inline TextTable g_szNameText;
    static inline bool m_bHaveRead = false;
};
