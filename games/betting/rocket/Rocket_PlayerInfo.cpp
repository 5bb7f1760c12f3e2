/*
 * Draws one seat: a head, a strip with the coins and, for the player's own large seat, his name.
 * initPlayerInfo stores what onEnter needs to build and place the strip, and the seat stays hidden
 * until SetPlayerInfo brings a player. Coin changes then go through UpdateMoney, and a tap on the
 * head area is passed to the view.
 */
#include "games/betting/rocket/Rocket_PlayerInfo.h"

#include "app/BaseGlobal.h"
#include "common/pictures/RaVuzo_DedeViri.h"
#include "games/table/BankruptMark.h"

namespace ns_brrocket {

namespace {
constexpr const char* kChangeLabel = "change";
}

Vec2 Rocket_PlayerInfo::GetPosition(int seat, bool own) {
    // Offsets from the middle of the screen. Seats 0 to 2 run down the left edge; on the right,
    // seat 5 is the top one, above 3 and 4. For the player's own place the seat number doesn't
    // matter.
    constexpr Vec2 kSeats[] = {{-575, 148}, {-575, 22}, {-575, -102}, {575, 22}, {575, -102}, {575, 148}};
    if (own) return AtMiddle({-542, -295});
    return AtMiddle(seat >= 0 && seat < std::ssize(kSeats) ? kSeats[seat] : Vec2{-10000, -10000});
}

void Rocket_PlayerInfo::initPlayerInfo(int seat, bool own, BIGameCallBack* view) {
    m_iSeat = seat;
    m_bOwn = own;
    m_pCallBack = view;
}

void Rocket_PlayerInfo::onEnter() {
    PZGameLayer::onEnter();
    m_pHitArea = AddFrame(this, "longhu_game_tx_duoren.png");
    // Invisible, but its bounding box still marks where a tap counts.
    m_pHitArea->setOpacity(0);
    AddCoinStrip();
    setPosition(GetPosition(m_iSeat, m_bOwn));
    setVisible(false);
    setTouchMode(TouchMode::OneByOne);
    // Touches go on to the nodes behind, even those that this seat has taken.
    setSwallowsTouches(false);
    setTouchEnabled(true);
}

// The player's own is larger, and has his name.
void Rocket_PlayerInfo::AddCoinStrip() {
    const bool isLarge = m_bOwn && m_iSeat == -1;
    Node* strip = isLarge ? AddFrame(this, "longhu_game_gr_tx.png", {70, -4.7f}, {.z = -1})
                          : AddFrame(this, "longhu_jinbidi.png", {11, -54.5f}, {.z = 2});
    m_pCoinStrip = strip;
    AddFrame(strip, "dummy_game_icon_coin.png", isLarge ? Vec2{113, 27} : Vec2{17, 10.25f},
             {.scale = isLarge ? 0.8f : 0.9f});
    // The digits are a filler that UpdateMoney replaces before the seat becomes visible.
    m_pCoins = AddText(strip, "111", {isLarge ? 24.0f : 20.0f, {255, 209, 70}, kRegular, kLeft},
                       isLarge ? Vec2{127.72f, 28.41f} : Vec2{37, 12});
    if (isLarge) m_pName = AddText(strip, "", {.size = 24, .font = kSystem, .anchor = kLeft}, {106, 59});
}

bool Rocket_PlayerInfo::onTouchBegan(Touch* touch, Event*) {
    if (!m_pHitArea->getBoundingBox().containsPoint(TouchPoint(this, touch))) return false;
    PlayTap();
    m_pCallBack.Call(&BIGameCallBack::CallBackShowPlayerDetails, m_iSeat, m_bOwn);
    return true;
}

void Rocket_PlayerInfo::SetPlayerInfo(const B_PlayerNode* player) {
    if (!player) return;
    // The head is made once and then stays; later calls refresh the coins and the name, not the
    // picture.
    if (!m_pAvatar) {
        const float size = m_bOwn ? 100 : 80;
        RaVuzo_DedeViri* avatar = RaVuzo_DedeViri::create();
        avatar->initUserIcon(player->m_iUserID, player->m_szHeadImg, player->m_iInfo5, {size, size},
                             RaVuzo_DedeViri::GetUserIconKuanType(player->m_cVipType, 9), m_bOwn ? 18 : 14,
                             "", player->m_iInfo7, 28);
        m_pAvatar = PutAt(this, avatar);
    }
    UpdateMoney(player->m_llMoney, 0);
    if (m_pName) {
        m_pName->setString(player->m_szNickName);
        BaseGlobal::CutTTFWidth(m_pName.get(), 140);
    }
    setVisible(true);
}

void Rocket_PlayerInfo::UpdateMoney(int64_t coins, int64_t change) {
    // The total is set as given, and the change isn't added to it. The label is gone after
    // ResetPlayerInfo, which removes the strip it lies on.
    if (m_pCoins) m_pCoins->setString(Money(coins));
    if (change == 0) return;
    // A change that is still floating makes way, so that two don't overlap.
    removeChildByName(kChangeLabel);
    Label* label = AddDigits(this, "lhd_game_win_num.fnt", (change > 0 ? "+" : "") + Money(change), {},
                             {.kerning = -15, .z = 102});
    label->setName(kChangeLabel);
    label->setOpacity(0);
    // Takes 2 seconds in all, 0.2 + 1.6 + 0.2, and then removes the label.
    label->runAction(Sequence::create(FadeIn::create(0.2f),
                                      EaseSineOut::create(MoveBy::create(1.6f, Vec2{0, 60})),
                                      FadeOut::create(0.2f), RemoveSelf::create()));
    if (change < 0 || m_strCoinSkeleton.empty()) return;
    FlashSkeleton(this, m_strCoinSkeleton, "animation");
}

void Rocket_PlayerInfo::ShowBankrupt(bool show) { ShowBankruptMark(this, show); }

void Rocket_PlayerInfo::ResetPlayerInfo() {
    removeChild(m_pCoinStrip.get());
    removeChildByName(kChangeLabel);
}

}  // namespace ns_brrocket
