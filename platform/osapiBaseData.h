// The values with which the platform and the update screens call script functions.
#pragma once

#include <string>
#include <vector>

// The function gets the whole numbers, then the texts, then the fractions.
struct osapiBaseData {
    std::vector<int> m_iParams;
    std::vector<std::string> m_strParams;
    std::vector<float> m_fParams;

    // Calls a script function that ScriptHost knows by this number; what it returns, or 0.
    int Call(int handler) const;
};
