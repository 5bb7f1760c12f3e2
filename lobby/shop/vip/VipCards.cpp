// What each VIP level brings.
#include "common/BaseText.h"
#include "common/ComMethod.h"
#include "common/pieces/Pieces.h"
#include "framework/Text.h"
#include "lobby/chat/Lobby_ChatManage.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/shop/vip/VK_QvVipLayer.h"

namespace {

constexpr Size kCardSize = {863, 395};
constexpr Vec2 kFirstDot = {-40, -257.05f}, kNextDot = {26, 0};
constexpr Color3B kCardColor = {227, 68, 101};
constexpr TextLook kCaptionLook = {20, {216, 35, 79}, kDemi};
constexpr const char *kLargeBox = "VK_vip_bg_4.png", *kSmallBox = "VK_vip_bg_3.png";

std::string AmountOf(int level, int kind) {
    return Amount(VK_LogicLayer::GetVipConfNum(level, kind), kShort);
}

Label* AddSmallReward(Node* card, const Vec2& place, const std::string& picture, float scale,
                      const std::string& text) {
    AddFrame(card, kSmallBox, place);
    AddFrame(card, picture, place + Vec2{0, 16}, {.scale = scale});
    return AddText(card, text, kCaptionLook, place - Vec2{0, 36});
}

void AddRewards(Node* card, int level) {
    constexpr int kChatText = 107;
    AddFrame(card, kLargeBox, {141, 214});
    PutAt(card, Sprite::create(FormatText("vorn_headProp_%d.png", 100 + level)), {141, 244})->setScale(0.9f);
    AddText(card, VipLevels::GetVipName(level - 1), kCaptionLook, {141, 131});

    const bool opensChat =
        level > 1 && LobbyChat().m_iVipChatOpen == 1 && LobbyChat().m_iVipChatNeedVip == level;
    const std::string coins =
        level == 1 ? "XK_vip_reward_jb.png" : FormatText("XK_vip_reward_jb%d.png", level);
    constexpr int kEmojiText = 237;
    if (level == 1) AddSmallReward(card, {332, 273}, "XK_vip_reward_emoji.png", 0.62f, LobbyText(kEmojiText));
    if (opensChat)
        AddSmallReward(card, {330, 273}, "XK_vip_reward_chat.png", 0.72f, g_szBaseText[kChatText])
            ->setScale(0.8f);
    if (level == 1 || opensChat) {
        AddSmallReward(card, {332, 151}, coins, 0.62f, AmountOf(level, VK_LogicLayer::kVipReward));
    } else {
        AddFrame(card, kLargeBox, {330, 214});
        AddFrame(card, coins, {330, 244});
        AddText(card, AmountOf(level, VK_LogicLayer::kVipReward), kCaptionLook, {330, 131});
    }
}

void AddPrivileges(Node* card, int level) {
    const std::string name = VipLevels::GetVipName(level - 1);
    constexpr int kVipText = 394, kFrameText = 229, kRewardText = 231, kDailyCoinsText = 232;
    AddStretched(card, "VK_vip_bg_2.png", {328, 48}, {656, 334});
    Sprite* icon = AddFrame(card, VipLevels::IconOf(level), {}, {.scale = 0.8f});
    ComMethod::BePlacedInTheMid2(
        {icon, AddText(card, LobbyText(kVipText) + " " + name, {26, kCardColor, kBold}, {})}, {658, 334});
    icon->setPositionY(340);

    std::vector<std::string> texts = {FormatText(LobbyText(kFrameText), name), LobbyText(kRewardText)};
    if (HasFlag(UserFlag::kSeesExtras))
        texts.push_back(FormatText(LobbyText(kDailyCoinsText), AmountOf(level, VK_LogicLayer::kVipAward)));
    float y = 275;
    for (const std::string& text : texts) {
        float x = 501;
        for (const std::string& line : CutString(text, "!@")) {
            AddText(card, line, {22, kCardColor, kRegular, kLeft}, {std::exchange(x, 520), y});
            y -= 25;
        }
        y -= 12;
    }
}

}  // namespace

void VK_QvVipLayer::ShowAllVipInfo() {
    Node* frame = m_pKuangNode.get();
    for (int i = 0; i < kHighestVip; ++i)
        AddFrame(frame, "vk_vip_dian_bg.png", kFirstDot + kNextDot * static_cast<float>(i));
    m_pSprPageDot = AddFrame(frame, "vk_vip_dian.png", kFirstDot);

    const Rect swipes({-kCardSize.width / 2, -kCardSize.height / 2}, kCardSize);
    const auto showMarks = [this](int page) { ShowPageMarks(page); };
    m_pPager = PutAt(frame, make<CardPager>(kHighestVip, kCardSize.width, swipes, showMarks));
    ui::Layout* window = PutAt(frame, ui::Layout::create(), {-431, -253});
    window->setContentSize(kCardSize);
    window->setClippingEnabled(true);
    for (int level = 1; level <= kHighestVip; ++level) {
        const Vec2 place = {1 + kCardSize.width * static_cast<float>(level - 1), -60};
        m_pPager->AddCard(PutAt(window, CreateCard(level), place - window->getPosition()));
    }

    const auto addArrow = [&](const char* name, float x, bool next) {
        const auto turn = [=, this] { m_pPager->PageUpDown(next); };
        ui::Button* arrow = PutAt(frame, CreateButton("VK_vip_arrow_2.png", name, turn), {x, -31});
        arrow->setFlippedX(!next);
        return arrow;
    };
    m_pBtnPageUp = addArrow("BtnPageUp", -456, false);
    m_pBtnPageDown = addArrow("BtnPageDown", 457, true);
}

Node* VK_QvVipLayer::CreateCard(int level) {
    constexpr Vec2 kClaim = {237, 52};
    constexpr int kClaimText = 227;
    Node* card = Scale9Sprite::createWithSpriteFrameName("VK_vip_bg.png");
    ui::Button* claim =
        CreateButton(kGreenButton, FormatText("BtnReceive%d", level), [this] { onBtnReceSend(); },
                     {.caption = LobbyText(kClaimText), .captionSize = 40, .scale = 0.7f, .zoom = 0});
    m_pBtnReceive[level - 1] = PutAt(card, claim, kClaim);
    m_pSprReceived[level - 1] = AddFrame(card, "VK_vip_btn.png", kClaim);
    AddRewards(card, level);
    AddPrivileges(card, level);
    return card;
}

void VK_QvVipLayer::ShowPageMarks(int page) {
    m_pBtnPageUp->setVisible(page > 1);
    m_pBtnPageDown->setVisible(page < kHighestVip);
    m_pSprPageDot->setPosition(kFirstDot + kNextDot * static_cast<float>(page - 1));
}
