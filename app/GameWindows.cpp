/*
 * Opens the lobby's windows as named children of a game and passes the server's messages on to
 * them. The child's name is what the functions share: it tells whether a window is there already,
 * keeps a second one from opening, and finds the bar or panel that a later message is meant for.
 * Windows::Open makes the node, and the helpers here name it, place it and add it to the game.
 * Coordinates start from the middle of the screen, so ScreenShape has to have set m_ptSceneMid
 * before.
 */
#include "app/GameWindows.h"

#include "app/Dialogs.h"
#include "app/net/CoinRace.h"
#include "common/IGameBaseCallBack.h"
#include "common/VK_QvGameIconPosConf.h"
#include "lobby/logic/VK_LogicLayer.h"

namespace {

// Hands the message to the bar of that name, which is opened if there is none.
void HandToBar(Node* game, const std::string& name, int gameId, int zOrder, const Vec2& position,
               Bytes message) {
    Node* bar = game->getChildByName(name);
    // A bar that is still there is used again and keeps its place; position and order in depth
    // count only for a new one.
    if (!bar) {
        bar = Windows::Open(name, {.id = gameId, .host = game});
        if (!bar) return;
        bar->setName(name);
        bar->setPosition(position);
        game->addChild(bar, zOrder);
    }
    if (auto* notices = dynamic_cast<INoticeBar*>(bar)) notices->ShowNotice(message);
}

}  // namespace

Node* AddGameWindow(Node* game, const std::string& window, const std::string& name, int zOrder,
                    WindowRequest request) {
    if (game->getChildByName(name)) return nullptr;
    request.host = game;
    Node* node = Windows::Open(window, request);
    if (!node) return nullptr;
    // Without this name the test at the top would not find the window the next time, and a second
    // one would open over it.
    node->setName(name);
    game->addChild(node, zOrder);
    if (auto* host = dynamic_cast<IGameBaseCallBack*>(game)) host->CallBackSetCameraMask(1);
    return node;
}

bool IsShopOrOfferOpen(const Node& game) {
    return game.getChildByName(game_children::kFirstCharge) || game.getChildByName(game_children::kShop);
}

Node* AddShopOrOffer(Node* game, int zOrder) {
    using game_children::kFirstCharge, game_children::kShop;
    if (IsShopOrOfferOpen(*game)) return nullptr;
    // Only the lowest bit of the flag counts here, so 1 and 3 lead to the shop, 0 and 2 to the
    // offer.
    const bool hasPaid = VK_LogicLayer::m_UserInfo.iChargeFlag & 1;
    return hasPaid ? AddGameWindow(game, "shop", kShop, zOrder, {.text = "game"})
                   : AddGameWindow(game, "first_charge", kFirstCharge, zOrder);
}

void ReplaceOffer(Node* game, int shopEnd) {
    const int offer = WantedOffer(shopEnd);
    if (offer == 0) return;
    // The old offer has to go first, since AddGameWindow refuses a name that is taken.
    game->removeChildByName(game_children::kFirstCharge);
    AddGameWindow(game, "first_charge", game_children::kFirstCharge, 1000, {.kind = offer});
}

bool ShowBulletin(Node* game, int gameId, int zOrder, Bytes message) {
    if (!game->isRunning() || !ReadRecord<CommBullMsg>(message)) return false;
    const Vec2 middle = GameSceneBase::m_ptSceneMid;
    // Twice the middle is the upper edge, so the bar is placed 16 above it: with a design 720 high
    // at y = 736.
    HandToBar(game, game_children::kBulletin, gameId, zOrder, {middle.x, middle.y * 2 + 16}, message);
    return true;
}

void ShowVipEntry(Node* game, int gameId, int zOrder, Bytes message) {
    constexpr const char* kTips = "pIntoGameTips";
    const auto player = ReadRecord<VipPlayerIntoGameNotice>(message);
    // While one tip is there, further players are dropped, so HandToBar opens a new bar here,
    // unlike for bulletins.
    if (!player || game->getChildByName(kTips)) return;
    if (!VK_LogicLayer::shareLogicLayer()->CheckCanShowVipIntoTips(player->iUserID, true)) return;
    HandToBar(game, kTips, gameId, zOrder, {}, message);
}

void AddCoinRankPanel(Node* game) {
    if (!CoinRace::IsOpen()) return;
    Node* window = AddGameWindow(game, "coin_rank_panel", ICoinRankPanel::kName, 102);
    if (auto* panel = dynamic_cast<ICoinRankPanel*>(window))
        panel->ChangeState(0, GameSceneBase::m_ptSceneMid.y);
}

void ShowCoinRanks(const Node& game, IActivityColumn* column, Bytes message, int userId) {
    // The ranks are taken in before any widget is looked for, so they are up to date even when
    // there is neither a column nor a panel.
    const auto change = CoinRace::TakeRanks(message, userId);
    if (!change) return;
    if (column && *change != CoinRace::kRankNotUp) column->upCoinRankLevelPlayeAni(*change);
    if (auto* panel = FindWidget<ICoinRankPanel>(game)) panel->CallBackRefreshUI(*change);
}

Label* AddDebugLabel(Node* game) {
    Label* label =
        Label::createWithSystemFont("", "Arial", 24 / Director::getInstance()->getContentScaleFactor());
    label->setPosition(600, 300);
    game->addChild(label, 10000);
    return label;
}

Vec2 PlaceOfIcon(const Vec2& fromMiddle) { return GameSceneBase::m_ptSceneMid + fromMiddle + SideShift(); }

std::optional<Vec2> ConfiguredPlace(const GameIconPos* icon) {
    if (!icon) return std::nullopt;
    const Vec2 place(static_cast<float>(icon->iX), static_cast<float>(icon->iY));
    // Positive x takes the shift as it is, zero and negative x take it reversed, so icons on both
    // sides move in opposite directions.
    if (icon->iX > 0) return PlaceOfIcon(place);
    return GameSceneBase::m_ptSceneMid + place - SideShift();
}
