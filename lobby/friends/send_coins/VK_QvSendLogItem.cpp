#include "lobby/friends/send_coins/VK_QvSendLogItem.h"

#include "common/MoneyText.h"
#include "framework/Text.h"
#include "lobby/friends/SocialParts.h"

using namespace social;

void VK_QvSendLogItem::Build() {
    const float y = MiddleOf(*this).y;
    AddStretched(this, "VK_zs_line.png", {622, 2}, {}, {.anchor = kLowerLeft});
    AddText(this, ComMethod::TimeToString(m_entry.iTime, ComMethod::kDayAndMinute), {20, kRose}, {87, y});
    AddText(this, Amount(m_entry.iOtherUserId, kDigits), {20, kRose}, {228, y});
    PutAt(this,
          CreateRow({CreateFrame("VK_icon_jb.png", 0.46f),
                     CreateText(Amount(ToInt64(m_entry.szMoney), kGrouped), {20, {255, 180, 0}})}),
          {379, y});

    struct State {
        const char* frame;
        int text;
        Color3B color;
    };
    enum { kSentText = 53, kTakenText = 54 };
    constexpr State kStates[] = {{"VK_zs_icon_yfs.png", kSentText, {144, 29, 53}},
                                 {"VK_zs_icon_ylq.png", kTakenText, {104, 27, 48}}};
    if (m_entry.iState < 0 || m_entry.iState >= std::ssize(kStates)) return;
    const State& state = kStates[m_entry.iState];
    Sprite* badge = AddFrame(this, state.frame, {552, y});
    AddText(badge, ActivityText(state.text), {20, state.color}, MiddleOf(*badge));
}
