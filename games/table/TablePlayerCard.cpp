#include "games/table/TablePlayerCard.h"

#include <algorithm>

#include "app/table/A_GameFaceUI.h"
#include "common/MoneyText.h"
#include "common/hooks/ItemHooks.h"
#include "common/pictures/RaVuzo_DedeViri.h"
#include "games/table/SeatRing.h"
#include "games/table/TableParts.h"
#include "lobby/logic/Shorthands.h"

namespace ns_agame_qv_game {

namespace {

constexpr TextLook kCaption{22, {236, 122, 120}, kRegular, kLeft},
    kValue{22, {255, 214, 89}, kRegular, kLeft}, kSmallValue{20, {255, 214, 89}, kRegular, kLeft};

void AddCoins(Node* rows, float plateX, const std::string& icon, float iconX, const std::string& amount,
              const TextLook& look, float amountX) {
    constexpr float kY = 114;
    AddFrame(rows, "VK_plcommon_info_icon_bg.png", {plateX, kY});
    AddFrame(rows, icon, {iconX, kY}, {.scale = 0.8f});
    AddText(rows, amount, look, {amountX, kY});
}

void AddFigure(Node* rows, int captionLine, const std::string& value, const TextLook& look, float y) {
    constexpr float kX = 211;
    const Label* caption = AddText(rows, LobbyText(captionLine), kCaption, {kX, y});
    AddText(rows, value, look, {kX + caption->getContentSize().width + 5, y});
}

}  // namespace

void AddCardPortrait(Node* card, const A_PlayerNode& player, const CardPortraitLook& look) {
    const int frame = RaVuzo_DedeViri::GetUserIconKuanType(player.cVip, look.plainFrame);
    RaVuzo_DedeViri* avatar = RaVuzo_DedeViri::create();
    avatar->initUserIcon(player.iUserID, player.szHeadUrl.Text(), player.iHeadPicture,
                         {look.avatarSize, look.avatarSize}, frame, frame != 0 ? look.frameMargin : 10, "",
                         player.iHeadProp, 26);
    PutAt(card, avatar, look.avatar);
    if (frame == 0) AddFrame(card, "VK_plcommon_info_txk.png", look.avatar);

    Sprite* plate = AddFrame(card, look.idPlate, look.avatar - Vec2{0, look.idBelow});
    AddText(plate, FormatText("ID:%d", player.iUserID), {look.fontSize, look.idColor}, MiddleOf(*plate));

    constexpr float kMostLevel = 9999;
    const int level = player.fLevel > 0 ? static_cast<int>(std::min(player.fLevel, kMostLevel)) : 0;
    Sprite* badge = AddFrame(card, look.levelBadge, look.level, {.scale = 0.9f});
    AddDigits(badge, look.levelFont, std::to_string(level), MiddleOf(*badge) + Vec2{-2, 2},
              {.kerning = look.levelKerning});

    AddFrame(card, player.cSex ? "Com_grxx_game_female.png" : "Com_grxx_game_man.png", look.sex,
             {.scale = 0.7f});
    AddCutText(card, player.szNickName.Text(), {look.fontSize, look.nameColor, kSystem, kLeft}, look.name,
               180);
}

void AddPlayerCardRows(Node* card, const A_PlayerNode& player, float lift, bool withActivityCoins) {
    Node* rows = PutAt(card, Node::create(), {0, lift});
    AddCardPortrait(rows, player);

    AddCoins(rows, 266, "VK_plcommon_icon_coin_s.png", 220, Money(player.llMoney), kValue, 241);
    if (withActivityCoins && User().iActiCoinShow >= 1 && player.iUserID == User().iUserID) {
        AddCoins(rows, 399, VK_LogicLayer::GetActIconSprName(kActivityCoinInGame), 350,
                 Money(User().iActiCoin, kDigits), kSmallValue, 375);
    }

    const int64_t winRate = player.iPlayed >= 1 ? int64_t{player.iWon} * 100 / player.iPlayed : 0;
    AddFigure(rows, kTextGamesPlayed, std::to_string(player.iPlayed), kSmallValue, 78);
    AddFigure(rows, kTextWinRate, FormatText("%d%s", winRate, "%"), kValue, 46);
}

void TablePlayerCard::onEnter() {
    PZGameLayer::onEnter();
    for (const std::string& sheet : m_sheets) AddPlist(sheet);
    for (const char* sheet :
         {"VK_game_userinfo_res.plist", "com_vorn_game_userinfo_res.plist", "gamebase_coin_u.plist"})
        AddPlist(sheet);
    setTouchMode(TouchMode::OneByOne);
    setTouchEnabled(true);
}

bool TablePlayerCard::onTouchBegan(Touch* touch, Event*) {
    const Vec2 point = TouchPoint(this, touch);
    const bool isOnCard = std::ranges::any_of(
        getChildren(), [&](const Node* card) { return card->getBoundingBox().containsPoint(point); });
    m_closedBy = touch;
    ClosePlayerDetailsInfo();
    return isOnCard;
}

bool TablePlayerCard::Open(Node* parent, int seat, const Vec2& position, int zOrder) {
    const WeakRef<Touch> closedBy = std::exchange(m_closedBy, nullptr);
    if (seat == m_iSeat && (isRunning() || closedBy)) return false;
    removeFromParent();
    if (!parent || !parent->isRunning()) return false;
    m_iSeat = seat;
    PutAt(parent, this, position, zOrder, "playerCard");
    return true;
}

void TablePlayerCard::Show(const A_PlayerNode& player, Node* parent, IGameCallBack* host, int seat,
                           const Vec2& position, bool isShort, int zOrder) {
    constexpr float kEmotesHeight = 166;
    if (!Open(parent, seat, position, zOrder)) return;
    Sprite* card = AddFrame(this, isShort ? "VK_plcommon_info_self.png" : "VK_plcommon_info_player.png", {},
                            {.name = kCard});
    AddPlayerCardRows(card, player, isShort ? 0 : kEmotesHeight, isShort && seat == kOwnPlace);
    if (!isShort) AddEmotes(card, host, seat, {MiddleOf(*card).x, 130});
}

void TablePlayerCard::AddEmotes(Node* card, IGameCallBack* host, int seat, const Vec2& place) {
    A_GameFaceUI* emotes = A_GameFaceUI::create();
    emotes->initGameFaceUI(host, seat);
    PutAt(card, emotes, place, 0, "emotes");
}

}  // namespace ns_agame_qv_game
