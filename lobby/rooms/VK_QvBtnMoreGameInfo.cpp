#include "lobby/rooms/VK_QvBtnMoreGameInfo.h"

#include "app/net/GameLogicLayer.h"
#include "common/ComMethod.h"
#include "common/PointingHand.h"
#include "common/messages/VK_QvLobbyWordTips.h"
#include "common/pieces/Pieces.h"
#include "framework/FormatText.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "lobby/logic/records/GameNumbers.h"
#include "lobby/main/VK_QvBtnGameInfo.h"
#include "lobby/main/VK_QvLobbyLayer.h"
#include "lobby/rooms/VK_QvMoreGameLayer.h"

namespace {

struct TileLook {
    int game;
    const char* highestWin;
    Color4B outline;  // of the name
};
const TileLook kPlainTile{0, "VK_more_5000XBet.png", {0, 0, 0, 0}};
const TileLook kTileLooks[] = {
    {kRocketGame, "VK_more_5000XBet.png", {58, 125, 229, 255}},
    {kPlinkoGame, "VK_more_10000XBet.png", {215, 47, 245, 255}},
    {kDiceGame, "VK_more_9900XBet.png", {240, 92, 19, 255}},
    {kCasesGame, "VK_more_10000XBet.png", {0, 77, 252, 255}},
};

const TileLook& TileLookOf(int game) {
    const auto* found = std::ranges::find(kTileLooks, game, &TileLook::game);
    return found == std::end(kTileLooks) ? kPlainTile : *found;
}

}  // namespace

void VK_QvBtnMoreGameInfo::initMoreGameInfo(const GameInfo& game, VK_QvLobbyLayer* lobby, bool isPointedAt) {
    m_GameInfo = game;
    m_pLobby = lobby;
    m_bPointedAt = isPointedAt;
}

std::string VK_QvBtnMoreGameInfo::PictureOf(int gameId) {
    return gameId == kComingSoon ? "VK_mg_room_b_cs.png" : FormatText("VK_mg_room_b_%d.png", gameId);
}

void VK_QvBtnMoreGameInfo::onEnter() {
    enum { kToCome = -1, kOpen = 1 };
    enum { kNew = 1, kHot = 2 };
    Widget::onEnter();
    if (m_pButton) return;
    const int game = m_GameInfo.iGameID, mark = m_GameInfo.iImgFlag;
    const bool hasPicture = HasPicture(PictureOf(game));
    if (!hasPicture && m_GameInfo.iGameState != kToCome) return removeFromParent();
    m_pButton = CreateButton(PictureOf(hasPicture ? game : kComingSoon), FormatText("BtnMoreGame%d", game),
                             [this] { OnBtnIntoRoom(); }, {.zoom = 0.02f});
    addChild(m_pButton);
    AddNameAndWin();
    if (mark == kNew || mark == kHot) {
        if (Node* corner = CreateLoopingSkeleton("eff_spine_VK_dt_jb", mark == kNew ? "new" : "hot"))
            PutAt(m_pButton, corner, {179.1f, 247.94f});
    }
    if (m_GameInfo.iGameState == kOpen) AddOnlineNumber();
    if (!m_bPointedAt) return;
    Sprite* hand = PointAt(Sprite::create("vorn_lb_shou.png"), MiddleOf(*m_pButton) + Vec2(30, -50));
    m_pButton->addChild(hand, 300, "ItemHandle");
}

void VK_QvBtnMoreGameInfo::AddNameAndWin() {
    const TileLook& look = TileLookOf(m_GameInfo.iGameID);
    Sprite* plate = PutAt(m_pButton, CreatePicture("VK_more_Jackpot.png"), {MiddleOf(*m_pButton).x, 256});
    plate->setScale(0.8f);
    PutAt(plate, CreatePicture(look.highestWin), {119, 22})->setScale(0.85f);
    AddText(m_pButton, VK_LogicLayer::GetGameName(m_GameInfo.iGameID),
            {.size = 28, .font = kMedium, .anchor = kLeft}, {28, 219})
        ->enableOutline(look.outline, 2);
}

void VK_QvBtnMoreGameInfo::AddOnlineNumber() {
    Sprite* icon = PutAt(m_pButton, CreatePicture("VK_mg_people.png"), {116.6f, 30});
    m_pOnlineLabel = AddText(icon, "", {20, {255, 254, 181}, kSystem}, {78, MiddleOf(*icon).y + 1});
    RefeshOnlineNum();
}

void VK_QvBtnMoreGameInfo::RefeshOnlineNum() {
    if (!m_pOnlineLabel) return;
    m_pOnlineLabel->setString(
        std::to_string(GameLogicLayer::shareGameLogicLayer()->GetGameOnLineNum(m_GameInfo.iGameID)));
    ComMethod::SetLabelScaleByMaxWidth(m_pOnlineLabel, 65);
}

void VK_QvBtnMoreGameInfo::OnBtnIntoRoom() {
    constexpr int64_t kLeastGap = 500;  // milliseconds
    int64_t& lastTap = VK_QvMoreGameLayer::m_stMoreGameLastEnterTm;
    if (Clock::steadyMilliseconds() - lastTap < kLeastGap) return;
    lastTap = Clock::steadyMilliseconds();
    PlayClick();
    if (!m_pLobby) return;
    const std::string reason = VK_QvBtnGameInfo::WhyClosed(m_GameInfo);
    if (reason.empty())
        m_pLobby->CallBackIntoGame(m_GameInfo);
    else
        VK_QvLobbyWordTips::sharedGameWordTips()->ShowGameWordTips(reason, getParent(), 2,
                                                                   getPosition() + Vec2(-3, 10), 10);
}
