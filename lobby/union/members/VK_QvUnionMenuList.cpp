#include "lobby/union/members/VK_QvUnionMenuList.h"

#include "lobby/union/UnionParts.h"

using namespace unions;

void VK_QvUnionMenuList::onEnter() {
    PZGameLayer::onEnter();
    const Size screen = Director::getInstance()->getWinSize();
    PutAt(this, CreateEmptyButton(screen, "BtnCloseMenu", WithClick([this] { removeFromParent(); })),
          ScreenMiddle());
    Sprite* background =
        AddFrame(this, "VK_gh_btn_set_bg.png", ScreenMiddle() + Vec2(470, -242), {.anchor = {0.5f, 0}});
    for (const Entry entry : {kBlackList, kFindPlayer, kApplications, kDismiss}) AddEntry(background, entry);
}

void VK_QvUnionMenuList::AddEntry(Node* background, Entry entry) {
    constexpr int kBlackListCaption = 42;
    const int index = entry - kBlackList;
    Node* button = AddTouchable(background, "VK_gh_btn_set_btn.png", FormatText("MenuEntry%d", index + 1),
                                Vec2(MiddleOf(*background).x, 227 - 56 * index),
                                WithClick([this, entry] { OnBtnClick(entry); }));
    button->setTag(entry);
    Label* caption =
        AddText(button, ButtonText(kBlackListCaption + index), {20, {143, 16, 61}, kBold}, MiddleOf(*button));
    caption->setDimensions(137, 42);
    caption->setLineSpacing(-3);
    caption->setAlignment(TextHAlignment::Center, TextVAlignment::Center);
    if (entry == kApplications && !Union().applications.empty())
        AddFrame(button, kRedDot, {133, 38}, {.name = "redPoint"});
}

void VK_QvUnionMenuList::OnBtnClick(Entry entry) {
    if (m_fnCallBack) m_fnCallBack(entry);
    removeFromParent();
}
