#include "login/VK_LoginAccountDownList.h"

#include "common/ComMethod.h"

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
    auto* line = Node::create();
    line->setName("Account" + std::to_string(row));
    line->setPosition(0, -kRow.height * (row + 0.5f) - kAboveRows);
    addChild(line);

    // The first is the one in use, the others take turns.
    const bool isFirst = row == 0;
    ui::ImageView* pane = AddPane(line, isFirst ? "VK_sjbd_bg_1.png" : "VK_sjbd_bg_2.png", kRow);
    pane->setOpacity(isFirst || row % 2 == 1 ? 255 : 0);
    pane->setTouchEnabled(true);
    pane->addClickEventListener([this, row](Ref*) { m_onChosen(row); });

    Label* id = ComMethod::CreateLocalDefaultTTFLabel(accountId, 22, 2);
    id->setColor({219, 56, 90});
    id->setAnchorPoint({0, 0.5f});
    id->setPosition({14 - kRow.width / 2, 0});
    line->addChild(id);

    auto* remove = ui::Button::create("VK_sjbd_close.png", "", "", ui::TextureResType::Plist);
    remove->setName("BtnDelete" + std::to_string(row));
    remove->setPosition({kRow.width / 2 - 40, 0});
    remove->addClickEventListener([this, row](Ref*) { m_onDelete(row); });
    line->addChild(remove);
}
