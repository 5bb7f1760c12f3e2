// What the slot lobby looks like.
#include <algorithm>

#include "app/Dialogs.h"
#include "app/GameSceneBase.h"
#include "common/ComMethod.h"
#include "common/MoneyText.h"
#include "common/pictures/RaVuzo_DedeViri.h"
#include "common/pieces/Pieces.h"
#include "framework/FormatText.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "lobby/logic/records/GameNumbers.h"
#include "lobby/main/ProfileParts.h"
#include "lobby/main/VK_QvLobbyLayer.h"
#include "slots/framework/slotlobby/Slot_BtnMoreGameInfo.h"
#include "slots/framework/slotlobby/Slot_MoreGameLayer.h"
#include "slots/framework/slotlobby/Slot_SmallChatLayer.h"

namespace SLOTCOMMON_NS {

namespace {

// The caption is a picture too, a little above or below the middle.
ui::Button* PutButton(Node* parent, const char* name, const char* picture, const char* caption,
                      const Vec2& place, Click click, float captionY = 0) {
    ui::Button* button = CreateButton(picture, name, std::move(click), {.zoom = 0.01f});
    if (caption) button->AddExtraImgAboveBtn(caption, MiddleOf(*button) + Vec2(0, captionY));
    return PutAt(parent, button, place);
}

}  // namespace

Vec2 Slot_MoreGameLayer::Middle() const { return MiddleOf(*m_pBackground.get()); }

void Slot_MoreGameLayer::AddBackground() {
    m_pBackground = PutAt(this, Sprite::create("Slot_lobby_bg.jpg"), ScreenMiddle());
}

// Games lie in columns of two; a large one fills a column. If they don't fit on the screen, the columns are
// narrower and begin further out; if they don't fill it, placeholders do.
void Slot_MoreGameLayer::AddGames() {
    constexpr size_t kMostLarge = 4, kPlaces = 8;
    constexpr float kFirstColumn = -450;
    const GameInfo placeholder{.iGameID = -1, .iGameState = -1};
    std::vector<GameInfo> large, small;
    for (const GameInfo& game : VK_LogicLayer::m_vcSlotGameInfo)
        if (Slot_BtnMoreGameInfo::HasPictures(game))
            (game.iGameID == kSlotAztec ? large : small).push_back(game);
    for (auto* games : {&large, &small}) std::ranges::stable_sort(*games, {}, &GameInfo::iOrderNum);
    large.resize(std::min(large.size(), kMostLarge));

    const size_t places = kPlaces - 2 * large.size();
    const bool isCrowded = small.size() > places;
    if (Slot_BtnMoreGameInfo::HasPictures(placeholder))
        small.resize(std::max(places, small.size() + small.size() % 2), placeholder);
    const float columnWidth = isCrowded ? 280 : 300;
    m_fShift = isCrowded ? GameSceneBase::m_ptLOffset.x * 2 / 3 : 0;
    const float left = Middle().x + kFirstColumn - m_fShift;
    m_vcGameBtn.clear();
    AddLargeGames(large, left, columnWidth);
    AddGameList(small, left + columnWidth * static_cast<float>(large.size()), columnWidth, isCrowded);
}

void Slot_MoreGameLayer::AddLargeGames(const std::vector<GameInfo>& games, float left, float columnWidth) {
    Vec2 place(left, Middle().y - 20);
    for (const GameInfo& game : games) {
        AddTile(m_pBackground.get(), game, place, game.iGameID == m_iGameToShow);
        place.x += columnWidth;
    }
}

void Slot_MoreGameLayer::AddGameList(const std::vector<GameInfo>& games, float left, float columnWidth,
                                     bool isCrowded) {
    constexpr float kHeight = 510, kHalfTile = 126;
    left -= kHalfTile;
    const float rightEdge = Middle().x + Director::getInstance()->getWinSize().width / 2;
    auto* list = ui::ListView::create();
    list->setDirection(ui::ScrollView::Direction::Horizontal);
    list->setBounceEnabled(true);
    list->setScrollBarEnabled(false);
    list->setContentSize({rightEdge - left, kHeight});
    const size_t columns = (games.size() + 1) / 2;
    const float neededWidth = columnWidth * (static_cast<float>(columns) - 1) + 2 * kHalfTile;
    list->setTouchEnabled(isCrowded && rightEdge - left <= neededWidth);
    list->setName("SlotGames");
    PutAt(m_pBackground.get(), list, {left, 100});

    ui::Layout* column = nullptr;
    for (size_t i = 0; i < games.size(); ++i) {
        const bool isUpper = i % 2 == 0;
        if (isUpper) {
            column = ui::Layout::create();
            column->setContentSize({columnWidth, kHeight});
            list->pushBackCustomItem(column);
        }
        AddTile(column, games[i], {kHalfTile, kHeight * (isUpper ? 0.75f : 0.25f)});
    }
}

Slot_BtnMoreGameInfo* Slot_MoreGameLayer::AddTile(Node* parent, const GameInfo& game, const Vec2& place,
                                                  bool points) {
    auto* tile = PutAt(parent, Slot_BtnMoreGameInfo::create(game, m_pLobby.get(), points), place);
    m_vcGameBtn.emplace_back(tile);
    return tile;
}

void Slot_MoreGameLayer::AddTopBar() {
    Sprite* bar = Sprite::create("Slot_lobby_top_bg.png");
    PutAt(m_pBackground.get(), bar, {Middle().x, 2 * Middle().y - MiddleOf(*bar).y});
    AddHead(bar);
    AddCoins(bar);
    AddLevel(bar);
    PutButton(bar, "BtnBack", "Slot_lobby_top_btn_back.png", nullptr, {1350, 55}, [this] { OnBtnBack(); });
}

void Slot_MoreGameLayer::AddHead(Node* bar) {
    constexpr int kPlainFrame = 8;
    Node* place = AddGroup(bar, {204, 44});
    WatchPlayersLook(place, [this, place, bar] {
        place->removeFromParent();
        AddHead(bar);
    });
    const UserInfoDef& user = VK_LogicLayer::m_UserInfo;
    const int frame = RaVuzo_DedeViri::GetUserIconKuanType(VK_LogicLayer::GetVip(), kPlainFrame);
    RaVuzo_DedeViri* head = RaVuzo_DedeViri::create();
    head->initUserIcon(user.iUserID, user.szImgUrl, user.iShowID, {74, 74}, frame,
                       frame == kPlainFrame ? 12 : 18, {}, FrameInUse(), 30);
    PutAt(place, head);
    if (FrameInUse() == 0 && frame == kPlainFrame) AddFrame(place, "Slot_lobby_top_txk.png");
    PutAt(place, CreateEmptyButton({78, 78}, "BtnHead", [this] { OnBtnHead(); }));
}

void Slot_MoreGameLayer::AddCoins(Node* bar) {
    Node* field = AddFrame(bar, "Slot_lobby_top_coin_bg.png", {420, 55});
    Node* icon = AddFrame(field, "VK_icon_jb_s.png", {26, 27});
    icon->setScaleX(1.35f);
    icon->setScaleY(1.45f);
    m_pMoneyLabel = AddText(field, "", {32, {255, 162, 117}}, {180, 26});
    PutButton(bar, "BtnBuy", "Slot_lobby_top_btn_buy_bg.png", "Slot_lobby_top_btn_buy.png", {780, 52},
              [this] { OnBtnGetMoney(); });
}

void Slot_MoreGameLayer::AddLevel(Node* bar) {
    constexpr Vec2 kBarPlace{166, 26};
    Node* field = AddFrame(bar, "Slot_lobby_top_lv_bg.png", {1130, 55});
    m_pLevelBar = AddBar(field, "Slot_lobby_top_lv_jdt.png", 0);
    m_pLevelBar->setPosition(kBarPlace);
    m_pLevelPercent = AddDigits(field, "Slot_lobby_top_lv_jdt_num.fnt", "", kBarPlace);
    AddFrame(field, "Slot_lobby_top_lv_icon.png", {28, 27});
    m_pLevelNum = AddDigits(field, "Slot_lobby_top_lv_num.fnt", "", {27, 29});
}

void Slot_MoreGameLayer::AddBottomBar() {
    if (!VK_LogicLayer::IFShowHFAndOtherCZ()) return;
    Sprite* bar = Scale9Sprite::create("Slot_lobby_UI_bg2.png");
    bar->setContentSize({1288 + 2 * m_fShift, 88});
    PutAt(m_pBackground.get(), bar, {Middle().x, MiddleOf(*bar).y});
    AddFrame(bar, "Slot_lobby_UI_bg3.png", MiddleOf(*bar) - Vec2(0, 5));
    if (VK_LogicLayer::IFShowLobbyChat())
        PutAt(bar, Slot_SmallChatLayer::create(), {0.6f * m_fShift + 256, 38});
    constexpr const char* kButton = "Slot_lobby_UI_btn_R_bg.png";
    PutButton(
        bar, "BtnRank", kButton, "Slot_lobby_UI_btn_R_ph.png", {1.4f * m_fShift + 926, 47},
        [this] { OnBtnRank(); }, -10);
    PutButton(
        bar, "BtnHistory", kButton, "Slot_lobby_UI_btn_R_jl.png", {1.7f * m_fShift + 1146, 47},
        [this] { OnBtnHistory(); }, -10);
}

void Slot_MoreGameLayer::AddQuickStart() {
    Node* button = PutButton(m_pBackground.get(), "BtnQuickStart", "Slot_lobby_UI_btn_start_bg.png",
                             "Slot_lobby_UI_btn_start.png", {Middle().x, 50}, [this] { OnBtnQuickStart(); });
    m_pLastGameName = AddText(button, "", {20, {255, 165, 233}}, {164, 18});
}

void Slot_MoreGameLayer::ShowPlayer() {
    if (!m_pBackground) return;
    const auto [level, percent] = PlayersLevel();
    m_pMoneyLabel->setString(ComMethod::GetMonyString(VK_LogicLayer::m_UserInfo.iMoney, kGrouped));
    m_pLevelBar->setPercentage(static_cast<float>(percent));
    m_pLevelPercent->setString(FormatText("%d%%", percent));
    m_pLevelNum->setString(FormatText("%d", level));
    if (const int game = LastSlotGame()) m_pLastGameName->setString(VK_LogicLayer::GetGameName(game));
}

}  // namespace SLOTCOMMON_NS
