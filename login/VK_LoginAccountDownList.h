// The saved accounts, in a list below the box for the id.
#pragma once

#include <functional>
#include <vector>

#include "framework/framework.h"
#include "login/VK_LoginAccountMainLayer.h"

// Tells which row was tapped; the page changes the accounts and shows them again. Its origin is the middle of
// its upper edge.
class VK_LoginAccountDownList : public Node {
public:
    using OnRow = std::function<void(int row)>;

    VK_LoginAccountDownList(OnRow onChosen, OnRow onDelete)
        : m_onChosen(std::move(onChosen)), m_onDelete(std::move(onDelete)) {}
    static VK_LoginAccountDownList* create(OnRow onChosen, OnRow onDelete) {
        return make<VK_LoginAccountDownList>(std::move(onChosen), std::move(onDelete));
    }

    void Show(const std::vector<AccountInfo>& accounts);

private:
    void AddBackground(int rows);
    void AddRow(int row, const std::string& accountId);

    const OnRow m_onChosen, m_onDelete;
};
