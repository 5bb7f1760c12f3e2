#include "lobby/rooms/VK_QvMoreGameLayer.h"

#include "app/Dialogs.h"
#include "app/LobbyEntry.h"
#include "common/ComMethod.h"
#include "common/pieces/Pieces.h"
#include "framework/ModalMask.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/WebMsgType.h"
#include "lobby/logic/records/GameNumbers.h"
#include "lobby/main/CommonEvent.h"
#include "lobby/main/UsageLog.h"
#include "lobby/main/VK_QvBtnGameInfo.h"
#include "lobby/main/VK_QvLobbyLayer.h"
#include "lobby/rooms/VK_QvBtnMoreGameInfo.h"

namespace {

// In the points of the background.
constexpr Vec2 kMoreGamesPlaces[] = {
    {163.95f, 428.52f}, {375.89f, 427.04f}, {585.89f, 427.04f}, {799.9f, 427.04f},
    {163.95f, 170.52f}, {375.89f, 170.52f}, {585.89f, 170.52f}, {799.9f, 170.52f},
};
constexpr Vec2 kMiniGamesPlaces[] = {
    {448.5f, 165}, {668.5f, 165}, {888.5f, 165}, {1108.5f, 165}, {1328.5f, 165}};

SkeletonAnimation* AddOrnament(Node* background, const Motion& motion) {
    return AddSkeleton(background, "vorn_more_EFF_mini", motion,
                       {MiddleOf(*background).x, CornerOf(*background).y});
}

}  // namespace

void VK_QvMoreGameLayer::InitMoreGameLayer(VK_QvLobbyLayer* lobby, bool withoutAnimation, int kind,
                                           int pointedGame) {
    m_pLobby = lobby;
    m_bWithoutAnimation = withoutAnimation;
    m_iKind = kind;
    m_iPointedGame = pointedGame;
}

void VK_QvMoreGameLayer::onEnter() {
    PZGameLayer::onEnter();
    Logic().setWebMsgInterface(this);
    AddSheets(this, {"VK_lobby_more_game.plist", "comm_msg_box_res.plist", "VK_lobby_kuang_commmon.plist"});
    LobbyEntry::m_iIfShowMoreGameLayer = m_iKind;
    AddModalMask(this);
    AddBackground();
    if (m_iKind == kPanelOfMoreGames) AddMoreGame();
    if (m_iKind == kPanelOfMiniGames) {
        AddRankButton();
        AddMiniGames();
    }
    if (!m_bWithoutAnimation) ComMethod::RunViewShowAction(m_pBackground, 1);
    Logic().SendGetRoomOnlineNum(0, this);
    m_stMoreGameLastEnterTm = Clock::steadyMilliseconds();
}

void VK_QvMoreGameLayer::onExit() {
    PZGameLayer::onExit();
    Logic().RemoveWebMsgInterface(this);
    m_vcTiles.clear();
    m_pBackground = nullptr;
}

// That of the small games is a band across the screen.
void VK_QvMoreGameLayer::AddBackground() {
    const bool isBand = m_iKind == kPanelOfMiniGames;
    m_pBackground = PutAt(this, CreatePicture(isBand ? "XK_mg_bg_x.png" : "VK_more_bg.png"),
                          ScreenMiddle() - Vec2(0, 28));
    AddOrnament(m_pBackground, {"cx_d", "idle_d"});
    AddOrnament(m_pBackground, {"cx_u", "idle_u"})
        ->attachNode("title", CreatePicture("VK_more_title_mini.png"));
    const Vec2 corner = CornerOf(*m_pBackground);
    PutAt(m_pBackground,
          CreateButton("VK_btn_close.png", "BtnClose", [this] { onBtnClose(); }, {.zoom = 0.08f}),
          isBand ? Vec2(corner.x / 2 + 580, corner.y) : corner - Vec2(20, 20), 1);
}

void VK_QvMoreGameLayer::AddRankButton() {
    constexpr Vec2 kPlace{245, 165};
    if (!HasFlag(UserFlag::kRankings) || !VK_LogicLayer::IFShowSlots()) return;
    PutAt(m_pBackground, CreatePicture("VK_more_zz.png"), kPlace);
    PutAt(m_pBackground,
          CreateButton("VK_more_icon_ph.png", "BtnRank", [this] { onBtnRank(); }, {.zoom = 0.08f}), kPlace);
}

void VK_QvMoreGameLayer::AddMoreGame() {
    std::ranges::stable_sort(VK_LogicLayer::m_vcMoreGameInfo, VK_QvBtnGameInfo::SortShowGameInfo);
    for (const GameInfo& game : VK_LogicLayer::m_vcMoreGameInfo) {
        if (m_vcTiles.size() == std::size(kMoreGamesPlaces)) return;
        const int id = game.iGameID;
        const bool hasTile = id == VK_QvBtnMoreGameInfo::kComingSoon ||
                             (!VK_LogicLayer::IfSlotGameGameID(id) && JudgeHaveGameImg(id));
        if (hasTile) AddTile(game, kMoreGamesPlaces[m_vcTiles.size()], id >= 1 && id == m_iPointedGame);
    }
}

void VK_QvMoreGameLayer::AddMiniGames() {
    std::ranges::stable_sort(VK_LogicLayer::m_vcMiniGameInfo, VK_QvBtnGameInfo::SortShowGameInfo);
    for (const GameInfo& game : VK_LogicLayer::m_vcMiniGameInfo) {
        if (m_vcTiles.size() == std::size(kMiniGamesPlaces)) return;
        if (VK_LogicLayer::IfCGameGameID(game.iGameID))
            AddTile(game, kMiniGamesPlaces[m_vcTiles.size()], false);
    }
}

// A tile without a picture leaves at once, and its place stays free for the next one.
void VK_QvMoreGameLayer::AddTile(const GameInfo& game, const Vec2& place, bool isPointedAt) {
    VK_QvBtnMoreGameInfo* tile = VK_QvBtnMoreGameInfo::create();
    tile->initMoreGameInfo(game, m_pLobby.get(), isPointedAt);
    if (PutAt(m_pBackground, tile, place)->getParent()) m_vcTiles.push_back(tile);
}

bool VK_QvMoreGameLayer::JudgeHaveGameImg(int gameId) {
    return HasPicture(VK_QvBtnMoreGameInfo::PictureOf(gameId));
}

void VK_QvMoreGameLayer::CallBackHandleWebMsg(int type, int result, const std::string&) {
    if (type != kWebGetRoomOnlineNum || result != 0) return;
    for (VK_QvBtnMoreGameInfo* tile : m_vcTiles) tile->RefeshOnlineNum();
}

// The lobby had moved its broadcast bar above the panel.
void VK_QvMoreGameLayer::Leave() {
    if (m_pLobby) m_pLobby->CallBackCommEvent(kCommonBroadcastBarReturns, 0, 0, 0, 0, 0);
    removeFromParent();
}

void VK_QvMoreGameLayer::onBtnClose() {
    PlayClick();
    LobbyEntry::m_iIfShowMoreGameLayer = 0;
    Leave();
}

void VK_QvMoreGameLayer::onBtnRank() {
    PlayClick();
    LogLobbyUse(kUseMiniGames, kLooksAtReplays);
    if (m_pLobby) m_pLobby->OnBtnRankingReplay(0, kPlinkoGame);
    Leave();
}
