/*
 * Shows the rewards a box of this grade may hold, under a title made from the grade's name. The
 * list comes from the lobby's logic and is narrowed to this grade's box number, then laid out in a
 * centred row. A touch outside the background closes the page.
 */
#include "lobby/events/box/VK_SkyFallBoxIntrduce.h"

#include "app/Dialogs.h"
#include "common/award/Comm_AniAwardMoney.h"
#include "common/pieces/Pieces.h"
#include "framework/Text.h"
#include "lobby/events/EventParts.h"
#include "lobby/events/box/SkyFallBox.h"
#include "lobby/logic/Shorthands.h"

using namespace events;
using namespace sky_fall;

void VK_SkyFallBoxIntrduce::onEnter() {
    constexpr int kBeforeFirstName = 457, kTitleText = 461;
    constexpr float kCardsApart = 289;
    PZGameLayer::onEnter();
    Node* root = AddScene(this, "csd/GameSkyFallGiftRewardNode.csb");
    m_pBg = FindPart(root, "BG");
    SetText(root, "Text_1",
            FormatText("%s:%s", LobbyText(kBeforeFirstName + GradeOf(m_iType)), LobbyText(kTitleText)));
    // Moves the arrow under the card that was tapped: -289, 0 or 289 for places 0, 1 and 2.
    if (Node* arrow = FindPart(root, "arrow"))
        arrow->setPositionX(kCardsApart * static_cast<float>(m_iIndex - 1));
    AddRewards(root);
    HearTouches(this);
}

void VK_SkyFallBoxIntrduce::AddRewards(Node* root) const {
    constexpr int kBeforeFirstBox = 205;
    constexpr float kApart = 145;
    // A copy, since the entries of other boxes are erased from it and the logic's own list must
    // stay whole.
    std::vector<TreasureBoxInfo> rewards = Logic().m_vcTreasureBoxInfo;
    std::erase_if(rewards, [this](const TreasureBoxInfo& it) {
        return it.iBoxID != kBeforeFirstBox + GradeOf(m_iType);
    });
    // Centres the row on 0: three rewards stand at -145, 0 and 145, two at -72.5 and 72.5.
    float x = kApart * static_cast<float>(1 - std::ssize(rewards)) / 2;
    for (const TreasureBoxInfo& reward : rewards) {
        const int64_t amount = ToInt64(reward.szAmount);
        if (Node* icon = Comm_AniAwardMoney::CreateRewardIcon(reward.iAwardType, amount))
            PutAt(root, icon, {x, 194})->setScale(0.5f);
        AddText(root, GetRewardName(reward.iAwardType, amount), {26, kTipBlue}, {x, 137});
        x += kApart;
    }
}

std::string VK_SkyFallBoxIntrduce::GetRewardName(int kind, int64_t amount) {
    constexpr int kPhoneCredit = 313, kPhoneCreditText = 456;
    // Kind 313 gives text 456 and kind 314 text 457.
    return IsSpecialReward(kind) ? LobbyText(kPhoneCreditText + kind - kPhoneCredit) : std::to_string(amount);
}

bool VK_SkyFallBoxIntrduce::onTouchBegan(Touch* touch, Event*) {
    if (!IsTouchOn(m_pBg.get(), *touch)) RemoveSoon(this);
    return true;
}
