#include "games/holdem/seats/BTHem_PlayerInfo.h"

#include "common/MoneyText.h"
#include "framework/RunLater.h"
#include "games/holdem/BTHem_GameView.h"
#include "games/holdem/cards/BTHem_CardStrength.h"
#include "games/holdem/cards/BTHem_TableCardLayer.h"
#include "games/holdem/chips/BTHem_BetUI.h"

namespace ns_bouns_them_qv_game {

namespace {

constexpr int kActTimer = 1000;
constexpr int kPlainFrame = 2;  // of the head

}  // namespace

void BTHem_PlayerInfo::initPlayerInfo(int place, bool isSelf, IGameCallBack* host) {
    m_iClientPos = place;
    m_bIsMySelf = isSelf;
    m_pCallBack = host;
}

void BTHem_PlayerInfo::onEnter() {
    PZGameLayer::onEnter();
    m_pRoot = PutAt(this, Node::create(), {}, 1);
    PutInvisibleButton(m_pRoot, "btnDetail", {140, 140}, {},
                       [this] { m_pCallBack->CallBackShowPlayerDetails(m_iClientPos); });
    TakePlace();
}

void BTHem_PlayerInfo::TakePlace() {
    const std::string coins = m_pMoney ? m_pMoney->getString() : "";
    setName(FormatText("seat%d", m_iClientPos));
    setPosition(PointOf(kAtHead));
    AddCoinBox();
    m_pMoney->setString(coins);
}

// For others the icon stands on the side of the table's edge.
void BTHem_PlayerInfo::AddCoinBox() {
    Drop(m_pCoinBox);
    const Size size{m_bIsMySelf ? 140.0f : 120.0f, 32};
    m_pCoinBox = AddStretched(m_pRoot, "VK_jjdz_game_coin_bg.png", size, {0, m_bIsMySelf ? -77.0f : -100.0f},
                              {.z = 10});
    m_pMoney = PutLabel(m_pCoinBox, "", 24, {165, 228, 233}, MiddleOf(*m_pCoinBox), 0,
                        FormatText("money%d", m_iClientPos));
    if (m_bIsMySelf) return;
    const float side = g_vEmptySeat[m_iClientPos].x < 0 ? 0 : 1;
    Sprite* icon = AddFrame(m_pCoinBox, "bonusdz_game_info_chips.png", {side * size.width, size.height / 2});
    icon->setAnchorPoint({side, 0.5f});
    m_pMoney->setPositionX(size.width / 2 + (0.5f - side) * icon->getContentSize().width);
}

void BTHem_PlayerInfo::AddAvatar() {
    Drop(m_pAvatar);
    m_pAvatar = PutAt(this, CreateSeatAvatar(*m_pPlayerNode, kPlainFrame));
    AddFrame(m_pAvatar, "VK_jjdz_game_head_frame.png", {}, {.z = 8});
    if (m_bIsMySelf) return;
    AddCutText(m_pAvatar, m_pPlayerNode->szNickName.Text(), {22}, {0, -77}, 78)->setLocalZOrder(9);
}

void BTHem_PlayerInfo::ShowVip() { ShowVipFrame(*m_pAvatar, *m_pPlayerNode, kPlainFrame); }

void BTHem_PlayerInfo::SetPlayerInfo(A_PlayerNode* player) {
    m_pPlayerNode = player;
    m_iSex = player->cSex;
    m_iServerPos = player->cServerSeat;
    AddAvatar();
    ShowPlayerOffLineState(player->cDisconnected && !m_bIsMySelf);
    SetShowMoney(-1, true);
}

void BTHem_PlayerInfo::SetShowMoney(int64_t coins, bool show) {
    int64_t& money = m_pPlayerNode->llMoney;
    if (coins >= 0) m_llUnpaid = Plus(m_llUnpaid, Minus(coins, std::exchange(money, coins)));
    if (!show) return;
    m_llUnpaid = 0;
    RefreshMoney();
}

void BTHem_PlayerInfo::RefreshMoney() {
    constexpr int64_t kTooLong = 1'000'000'000;
    const int64_t money = GetShownMoney();
    m_pMoney->setString(Money(money, m_bIsMySelf && money < kTooLong ? kGrouped : kShort));
}

void BTHem_PlayerInfo::refreshPos(int place) {
    m_iClientPos = place;
    TakePlace();
    if (place == kOwnPlace)
        RunLater(this, 0.3f, [this] { m_pCallBack->CallBackGameAni(kAniSeatArrives, 1); });
}

void BTHem_PlayerInfo::ResetToNextGame() {
    m_iStep = kStepSeated;
    m_bFolded = m_bRaised = false;
    m_llStake = m_llRaise = 0;
    m_cHandCards = {};
    HideActTimer(false);
    ShowWatch(false);
    if (!m_pHandName) return;
    m_pHandName->setString("");
    m_pStrength->setPercent(0);
}

// --- the time to act

void BTHem_PlayerInfo::ShowActTimer(int seconds) {
    if (seconds < 1 || m_iSecondsLeft > 0) return;
    if (m_bIsMySelf) BTHem_Tool::PlaySoundByIndex(kSoundTurn);
    m_iSecondsLeft = std::min(seconds, kTurnSeconds);
    SetTimer(kActTimer, 1, m_iSecondsLeft);
    Drop(m_pCountdown);
    m_pCountdown = PutAt(m_pRoot, CreateSkeleton("vorn_djs_EFF_jjdz", {"djs"}), {}, 12, "countdown");
    m_pCountdown->setScale(5.0f / 6);
    m_pCountdown->update(static_cast<float>(kTurnSeconds - m_iSecondsLeft));
}

void BTHem_PlayerInfo::HideActTimer(bool fade) {
    KillTimer(kActTimer);
    const bool isOver = std::exchange(m_iSecondsLeft, 0) == 0;
    if (isOver && fade) return;  // it fades already
    if (!fade || !m_pCountdown) return Drop(m_pCountdown);
    PlayOnce(m_pCountdown, "xiaoshi", [this] { Drop(m_pCountdown); });
}

void BTHem_PlayerInfo::OnTimer(int id) {
    constexpr int kHurrySeconds = 6;
    if (id != kActTimer) return;
    if (m_bIsMySelf && m_iSecondsLeft <= kHurrySeconds) BTHem_Tool::PlaySoundByIndex(kSoundHurry);
    if (m_iSecondsLeft > 1) {
        --m_iSecondsLeft;
        return TurnRing();
    }
    ShowWatch(false);
    HideActTimer(true);
    if (m_bIsMySelf) PlayerActTimeOut();
}

// By itself it falls behind when frames take too long.
void BTHem_PlayerInfo::TurnRing() {
    const auto passed = static_cast<float>(kTurnSeconds - m_iSecondsLeft);
    if (const TrackEntry* ring = m_pCountdown->getCurrent()) m_pCountdown->update(passed - ring->trackTime);
}

void BTHem_PlayerInfo::PlayerActTimeOut() {
    BetPanel().HideBtn();
    switch (m_iStep) {
        case kStepToStake: return View().SendBetReq(kBetWatch, 0);
        case kStepToActPreFlop:
        case kStepToActFlop: return View().SendBetReq(kBetCheck, 0);
        case kStepToActRiver: return View().SendBetReq(kBetFold, 0);
        default: return;
    }
}

// --- the hand

CardTypeInfo BTHem_PlayerInfo::GetPlayerCardTypeInfo() const {
    return BTHem_CardRule::JudgeCardType(m_cHandCards, TableCards().GetTableCards(), true);
}

void BTHem_PlayerInfo::AddHandPanel() {
    Sprite* panel = AddFrame(this, "VK_jjdz_game_handcard_bg1.png", {94, -65}, {.z = -1});
    m_pHandName = PutLabel(panel, "", 24, Color3B::WHITE, {223, 35}, 0, "handName");
    m_pStrength = ui::LoadingBar::create("VK_jjdz_game_handcard_bg2.png", ui::TextureResType::Plist);
    PutAt(panel, LeftAligned(m_pStrength.get()), {151, 13}, 0, "strength");
}

void BTHem_PlayerInfo::ShowPlayerCardTypeAndValue() {
    const int handClass = GetPlayerCardTypeInfo().iCardType / kTypeStep;
    if (!m_bIsMySelf || handClass < 1 || m_cHandCards == HoleCards{}) return;
    if (!m_pHandName) AddHandPanel();
    State().m_iSelfCardType = handClass;
    m_pHandName->setString(BTHem_Tool::GetTextString(kLineBeforeHandNames + handClass));
    m_pStrength->setPercent(static_cast<float>(BTHem_CardStrength::GetInstance()->GetStrengthByCards(
        m_cHandCards, TableCards().GetTableCards(), handClass)));
}

// --- marks

void BTHem_PlayerInfo::ShowChatText(const std::string& text, float seconds, bool pops) {
    constexpr char kBubble[] = "ChatTextNode";
    m_pRoot->removeChildByName(kBubble);
    if (text.empty()) return;
    const bool growsLeft = m_iClientPos != 2 && m_iClientPos != 4;
    const Vec2 place = growsLeft ? Vec2{-20, 35} : Vec2{20, 25};
    ShowBubbleFor(PutAt(m_pRoot, CreateTableBubble(text, growsLeft), place, 100, kBubble), seconds, pops);
}

void BTHem_PlayerInfo::ShowWatch(bool show) { m_pAvatar->Darken(SeatAvatar::kNotInHand, show); }

void BTHem_PlayerInfo::ShowGameEndAuto(int action) {
    constexpr char kMark[] = "endAuto";
    removeChildByName(kMark);
    if (action <= kAfterHandNothing) return;
    const char* picture = action == kAfterHandLeave    ? "VK_jjdz_game_icon_tc.png"
                          : action == kAfterHandChange ? "VK_jjdz_game_icon_hz.png"
                                                       : "VK_jjdz_game_icon_ql.png";
    AddFrame(this, picture, {54, -13}, {.z = 13, .name = kMark});
}

void BTHem_PlayerInfo::ShowPlayerOffLineState(bool show) {
    constexpr char kMark[] = "offline";
    removeChildByName(kMark);
    if (show) AddFrame(this, "bonusdz_game_table_icon_time_out.png", {}, {.z = 11, .name = kMark});
    m_pAvatar->Darken(SeatAvatar::kAway, show);
}

}  // namespace ns_bouns_them_qv_game
