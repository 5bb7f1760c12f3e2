#include "slots/framework/slotlobby/Slot_BtnMoreGameInfo.h"

#include <algorithm>

#include "app/net/GameLogicLayer.h"
#include "common/ComMethod.h"
#include "common/MoneyText.h"
#include "common/PointingHand.h"
#include "common/Sums.h"
#include "common/messages/VK_QvLobbyWordTips.h"
#include "common/pieces/Pieces.h"
#include "framework/FormatText.h"
#include "lobby/logic/records/GameNumbers.h"
#include "lobby/main/VK_QvBtnGameInfo.h"
#include "lobby/main/VK_QvLobbyLayer.h"
#include "slots/framework/slotlobby/Slot_JackpotInfo.h"
#include "slots/framework/slotlobby/Slot_MoreGameLayer.h"

namespace SLOTCOMMON_NS {

// What turns over in turn with the amount, and where that is from.
struct Slot_BtnMoreGameInfo::Jackpot {
    int game;
    const char* picture;
    bool grows = false;
    int64_t always = 0;  // 0: what the servers have told
};

const Slot_BtnMoreGameInfo::Jackpot* Slot_BtnMoreGameInfo::JackpotOf(int game) {
    static constexpr Jackpot kJackpots[] = {
        {kSlotRivo, "Slot_lobby_lackpot.png", true},
        {kSlotCsfff, "Slot_lobby_fffqp.png"},
        {kSlotVozo, "Slot_lobby_lackpot.png", true},
        {kSlotVU777Zavoda, "Slot_lobby_crazy777.png", false, 6'000'000'000},
        {kSlotJjbx, "Slot_lobby_lackpot.png", true},
        {kSlotAztec, "Slot_lobby_32400WAYS.png", false, 8'000'000'000},
        {kSlotVodo, "Slot_lobby_lackpot.png", true},
        {kSlotZezo, "Slot_lobby_5000XBet.png", false, 10'000'000'000},
    };
    const auto* found = std::ranges::find(kJackpots, game, &Jackpot::game);
    return found == std::end(kJackpots) ? nullptr : found;
}

namespace {

constexpr int kGrowingSteps = 216'000;           // an hour of frames
constexpr int64_t kGrowth = 10 * kGrowingSteps;  // coins

std::string FaceOf(int game) { return FormatText("Slot_lobby_room_%d.png", game); }
std::string TitleOf(int game) { return FormatText("Slot_lobby_room_%d_z.png", game); }

float TitleY(int game) {
    switch (game) {
        case kSlotRivo:
        case kSlotCsfff:
        case kSlotVozo:
        case kSlotVodo:
        case kSlotPearl: return 75;
        case kSlotVU777Zavoda: return 55;
        case kSlotJjbx: return 78;
        case kSlotAztec: return 85;
        case kSlotZezo: return 62;
        default: return 90;
    }
}

// Shows the front for some seconds, turns over to the back, and so on for ever.
void TurnOver(Node* front, float frontSeconds, Node* back, float backSeconds) {
    constexpr float kQuarterTurn = 0.2f;
    const auto showBack = [=] {
        front->setVisible(false);
        back->setVisible(true);
        back->setRotation3D({270, 0, 0});
        back->runAction(Sequence::create(RotateTo::create(kQuarterTurn, Vec3()), CallFunc::create([=] {
                                             TurnOver(back, backSeconds, front, frontSeconds);
                                         })));
    };
    front->runAction(Sequence::create(DelayTime::create(frontSeconds),
                                      RotateTo::create(kQuarterTurn, Vec3{90, 0, 0}),
                                      CallFunc::create(showBack)));
}

}  // namespace

Slot_BtnMoreGameInfo* Slot_BtnMoreGameInfo::create(const GameInfo& game, VK_QvLobbyLayer* lobby,
                                                   bool points) {
    auto* tile = make<Slot_BtnMoreGameInfo>(game, lobby);
    tile->AddFace();
    if (tile->m_pJackpot) tile->AddJackpot();
    if (tile->IsOpen()) tile->AddOnlineNum();
    if (game.iGameID == kSlotZezo) AddFrame(tile->m_pButton, "Slot_lobby_icon_new.png", {234, 202});
    if (points) {
        constexpr int kInFront = 300;
        const Vec2 place = MiddleOf(*tile->m_pButton) + Vec2(30, -50);
        tile->m_pButton->addChild(PointAt(Sprite::create("vorn_lb_shou.png"), place), kInFront, "ItemHandle");
    }
    return tile;
}

Slot_BtnMoreGameInfo::Slot_BtnMoreGameInfo(const GameInfo& game, VK_QvLobbyLayer* lobby)
    : m_GameInfo(game), m_pJackpot(JackpotOf(game.iGameID)), m_pLobby(lobby), m_jackpot(kGrowingSteps) {}

bool Slot_BtnMoreGameInfo::HasPictures(const GameInfo& game) {
    return HasPicture(FaceOf(game.iGameID)) && (game.iGameState != 1 || HasPicture(TitleOf(game.iGameID)));
}

void Slot_BtnMoreGameInfo::AddFace() {
    const int game = m_GameInfo.iGameID;
    m_pButton = CreateButton(FaceOf(game), FormatText("BtnSlot%d", game), [this] { OnBtnIntoRoom(); },
                             {.zoom = 0.03f});
    addChild(m_pButton);
    if (!IsOpen()) return;
    const PictureSource title = FindPicture(TitleOf(game));
    m_pButton->AddExtraImgAboveBtn(title.name, {MiddleOf(*m_pButton).x, TitleY(game)}, title.type);
}

void Slot_BtnMoreGameInfo::AddJackpot() {
    const float y = m_GameInfo.iGameID == kSlotAztec ? 495 : 226;
    Node* plate = AddFrame(m_pButton, "Slot_lobby_lackpot_bg.png", {MiddleOf(*m_pButton).x, y});
    Node* feature = AddFrame(plate, m_pJackpot->picture, {119, 22});
    feature->setScale(0.85f);
    feature->setVisible(false);
    m_pJackpotLabel = AddDigits(plate, "Slot_lobby_lackpot_num.fnt", "", {119, 25}, {.kerning = -4});
    RefeshJackPot();
    TurnOver(m_pJackpotLabel, 5, feature, 3);
}

void Slot_BtnMoreGameInfo::RefeshJackPot() {
    if (!m_pJackpot) return;
    const int64_t amount =
        m_pJackpot->always ? m_pJackpot->always : Slot_JackpotInfo::GetJackpot(m_GameInfo.iGameID);
    m_jackpot.Show(m_pJackpot->grows ? std::max<int64_t>(Minus(amount, kGrowth), 0) : amount);
    m_jackpot.RunTo(amount);
    m_pJackpotLabel->setString(ComMethod::GetMonyString(m_jackpot.Shown(), kGrouped));
    scheduleUpdate();
}

void Slot_BtnMoreGameInfo::update(float) {
    if (!m_jackpot.Step()) return unscheduleUpdate();
    m_pJackpotLabel->setString(ComMethod::GetMonyString(m_jackpot.Shown(), kGrouped));
}

void Slot_BtnMoreGameInfo::AddOnlineNum() {
    const float y = m_GameInfo.iGameID == kSlotAztec ? 35 : 25;
    Node* plate = AddFrame(m_pButton, "Slot_lobby_renshu_bg.png", {MiddleOf(*m_pButton).x, y});
    AddFrame(plate, "Slot_lobby_renshu_icon.png", {40, 16});
    m_pOnlineLabel = AddDigits(plate, "Slot_lobby_renshu_num.fnt", "", {100, 18}, {.kerning = 2});
    RefeshOnlineNum();
}

void Slot_BtnMoreGameInfo::RefeshOnlineNum() {
    if (!m_pOnlineLabel) return;
    const int players = GameLogicLayer::shareGameLogicLayer()->GetGameOnLineNum(m_GameInfo.iGameID);
    m_pOnlineLabel->setString(ComMethod::GetMonyString(players, kGrouped));
}

void Slot_BtnMoreGameInfo::OnBtnIntoRoom() {
    if (!m_pLobby) return;
    PlayClick();
    const std::string reason = VK_QvBtnGameInfo::WhyClosed(m_GameInfo);
    if (reason.empty()) {
        m_pLobby->CallBackIntoGame(m_GameInfo);
        return;
    }
    // In front of the list, which would cut it off at its edges.
    constexpr int kZOrder = 10;
    VK_QvLobbyWordTips::sharedGameWordTips()->ShowGameWordTips(
        reason, Slot_MoreGameLayer::sharedMoreGameLayer(), 2, convertToWorldSpace({-3, 10}), kZOrder);
}

}  // namespace SLOTCOMMON_NS
