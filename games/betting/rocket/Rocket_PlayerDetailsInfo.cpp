/*
 * Shows a card with a player's portrait, coins and three figures beside his seat.
 * ShowPlayerDetailsInfo first puts the layer on the parent and places it, then fills a fresh card
 * through the three helpers above it and fades it in. The seat and user id are kept: the seat
 * tells a repeated request from a new one, and the id goes out with a friend request. A touch
 * starts a short timer that takes the layer off again.
 */
#include "games/betting/rocket/Rocket_PlayerDetailsInfo.h"

#include "common/MoneyText.h"
#include "common/hooks/ItemHooks.h"
#include "games/betting/rocket/Rocket_PlayerInfo.h"
#include "games/table/TablePlayerCard.h"
#include "lobby/logic/Shorthands.h"

namespace ns_brrocket {

namespace {

constexpr Color3B kCardOrange{255, 186, 138};

void AddPortrait(Node* card, const B_PlayerNode& player) {
    A_PlayerNode person;
    person.iUserID = player.m_iUserID;
    person.szNickName.Set(player.m_szNickName);
    person.szHeadUrl.Set(player.m_szHeadImg);
    person.fLevel = player.m_fLevel;
    // The portrait helper wants another player type, so the fields are copied across; m_iInfo5 is
    // the head picture, m_cInfo6 the sex and m_iInfo7 the head prop.
    person.iHeadPicture = player.m_iInfo5;
    person.cSex = player.m_cInfo6;
    // The target is unsigned: a type of -1 would turn into 255 without the lower bound.
    person.cVip = static_cast<uint8_t>(std::max<int8_t>(player.m_cVipType, 0));
    person.iHeadProp = player.m_iInfo7;
    const float middle = MiddleOf(*card).x;
    AddCardPortrait(card, person,
                    {.avatar = {middle, 180},
                     .avatarSize = 97,
                     .frameMargin = 16,
                     .plainFrame = 9,
                     .idPlate = "longhu_selfinfo_ID.png",
                     .idBelow = 50,
                     .idColor = {241, 192, 159},
                     .nameColor = kCardOrange,
                     .levelBadge = "XK_grxx_icon_exp.png",
                     .levelFont = "vorn_grxx_exp_num.fnt",
                     .level = {middle - 40, 201},
                     .levelKerning = -8,
                     .sex = {48, 92},
                     .name = {75, 92},
                     .fontSize = 20});
}

void AddCardCoins(Node* card, int64_t coins, bool withActivityCoins) {
    const Node* icon = AddFrame(card, "dummy_game_icon_coin.png", {353, 90});
    AddText(card, Money(coins), {20, kCardOrange, kRegular, kLeft}, {374, 92});
    if (!withActivityCoins) return;
    // These coins are those of the logged-in user, not of a player passed in, so the caller must
    // ask for them on his own card alone. The row is built from right to left: a longer amount
    // pushes its icon further left.
    const Label* amount = AddText(card, Money(User().iActiCoin, kDigits), {20, kCardOrange, kRegular, kRight},
                                  icon->getPosition() - Vec2{MiddleOf(*icon).x + 10, 0});
    AddFrame(card, VK_LogicLayer::GetActIconSprName(kActivityCoinInGame),
             amount->getPosition() - Vec2{amount->getContentSize().width + 5, 0},
             {.scale = 0.7f, .anchor = kRight});
}

void AddFigures(Node* card, const B_PlayerNode& player) {
    constexpr int kFigure4Line = 4, kFigure2Line = 5, kFigure3Line = 6, kFigure2UnitLine = 7;
    const auto add = [card](int captionLine, float x, const std::string& value) {
        AddText(card, RocketText(captionLine), {20, {174, 94, 94}}, {x, 55});
        AddText(card, value, {20, {103, 224, 119}}, {x, 30});
    };
    add(kFigure4Line, 82, Money(player.m_llInfo4));
    add(kFigure2Line, 234, FormatText("%d%s", player.m_iInfo2, RocketText(kFigure2UnitLine)));
    add(kFigure3Line, 391, Money(player.m_llInfo3));
}

}  // namespace

void Rocket_PlayerDetailsInfo::onEnter() {
    PZGameLayer::onEnter();
    for (const char* sheet : {"com_vorn_game_userinfo_res.plist", "XKVZ_lb_player_info.plist",
                              "lhd_userinfo.plist", "gamebase_coin_u.plist"})
        AddPlist(sheet);
    setTouchMode(TouchMode::OneByOne);
    setTouchEnabled(true);
}

bool Rocket_PlayerDetailsInfo::onTouchBegan(Touch*, Event*) {
    scheduleOnce(&Rocket_PlayerDetailsInfo::NextFrameClose, 0.05f);
    return true;
}

void Rocket_PlayerDetailsInfo::ShowPlayerDetailsInfo(const B_PlayerNode& player, Node* parent, int seat,
                                                     bool own) {
    constexpr int kLeftSeats = 3, kPlacedSeats = 5;
    // The seat is kept after closing, so isRunning() is needed to let the same seat open again.
    if (isRunning() && seat == m_iSeat) return;
    ClosePlayerDetailsInfo();
    if (!parent || !parent->isRunning()) return;
    // The parent is running, so this calls onEnter at once, and the sheets are loaded before the
    // frames below are made.
    PutAt(parent, this, getPosition(), 100, "playerCard");
    if (own) {
        setPosition(Rocket_PlayerInfo::GetPosition(-1, true) + Vec2{255, 187});
    } else if (seat >= 0 && seat < kPlacedSeats) {
        // The first three seats are at the left edge, so the card goes to their right, and to the
        // left of the others. Seat 1 at -575 from the middle has its card at -279, seat 3 at 575
        // has it at 279.
        setPosition(Rocket_PlayerInfo::GetPosition(seat, false) +
                    Vec2{seat < kLeftSeats ? 296.0f : -296.0f, 0});
    }
    m_iSeat = seat;
    m_iUserID = player.m_iUserID;

    Node* card = AddFrame(this, "longhu_selfinfo_bg_me.png");
    m_pPanel = card;
    AddPortrait(card, player);
    // Relies on m_iUserID having been set just above.
    AddCardCoins(card, player.m_llMoney, own && m_iUserID == User().iUserID && User().iActiCoinShow >= 1);
    AddFigures(card, player);
    card->setOpacity(0);
    card->runAction(FadeIn::create(0.1f));
}

void Rocket_PlayerDetailsInfo::OnBtnAddFriend() {
    constexpr int kAskedLine = 261;
    Node* card = m_pPanel.get();
    // Without a card to put the notice on, no request goes out either. The notice appears at once,
    // without waiting for a reply.
    if (!card) return;
    Logic().AddSendGameFriendUserID(m_iUserID, true);
    Node* strip = AddFrame(card, "VZ_grxx_bg_tjhy_ddhf.png", {MiddleOf(*card).x, 34});
    PutText(strip, LobbyText(kAskedLine), 20, {220, 196, 149}, MiddleOf(*strip));
}

}  // namespace ns_brrocket
