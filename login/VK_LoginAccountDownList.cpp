#include "login/VK_LoginAccountDownList.h"

#include "common/pieces/Pieces.h"

namespace {

constexpr Size kRow{348, 60};

ui::ImageView* AddPane(Node* parent, const std::string& picture, const Size& size) {
    auto* pane = ui::ImageView::create(picture, ui::TextureResType::Plist);
    pane->setScale9Enabled(true);
    pane->ignoreContentAdaptWithSize(false);
    pane->setContentSize(size);
    parent->addChild(pane);
    return pane;
}

}  // namespace

void VK_LoginAccountDownList::Show(const std::vector<AccountInfo>& accounts) {
    removeAllChildren();
    if (accounts.empty()) return;
    AddBackground(static_cast<int>(accounts.size()));
    int row = 0;
    for (const AccountInfo& account : accounts) AddRow(row++, account.szAccountID);
}

void VK_LoginAccountDownList::AddBackground(int rows) {
    constexpr Size kRim{5, 12};
    ui::ImageView* background =
        AddPane(this, "VK_sjbd_bg.png", {kRow.width + kRim.width, kRow.height * rows + kRim.height});
    background->setAnchorPoint({0.5f, 1});
    background->setTouchEnabled(true);  // what lies behind it hears nothing
}

void VK_LoginAccountDownList::AddRow(int row, const std::string& accountId) {
    constexpr float kAboveRows = 3;
    Node* line = AddGroup(this, {0, -kRow.height * (row + 0.5f) - kAboveRows});
    line->setName("Account" + std::to_string(row));

    // The first is the one in use, the others take turns.
    const bool isFirst = row == 0;
    ui::ImageView* pane = AddPane(line, isFirst ? "VK_sjbd_bg_1.png" : "VK_sjbd_bg_2.png", kRow);
    pane->setOpacity(isFirst || row % 2 == 1 ? 255 : 0);
    pane->setTouchEnabled(true);
    pane->addClickEventListener([this, row](Ref*) { m_onChosen(row); });

    AddText(line, accountId, {22, {219, 56, 90}, kBold, kLeft}, {14 - kRow.width / 2, 0});
    const auto remove = [this, row] { m_onDelete(row); };
    PutAt(line, CreateButton("VK_sjbd_close.png", "BtnDelete" + std::to_string(row), remove, {.zoom = 0.1f}),
          {kRow.width / 2 - 40, 0});
}
