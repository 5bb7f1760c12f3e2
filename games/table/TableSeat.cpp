#include "games/table/TableSeat.h"

#include "app/BaseGlobal.h"
#include "games/table/BankruptMark.h"
#include "games/table/TableParts.h"

namespace ns_agame_qv_game {

namespace {

enum SeatTimer { kTurnTimer = 101, kDelayedTurnTimer = 102, kNextHandTimer = 103 };

constexpr char kReadyMark[] = "ready", kEndBadge[] = "endAuto", kMoneyChange[] = "moneyChange";
constexpr char kSecondsFont[] = "vorn_game_tx_time_num.fnt";
constexpr float kTurnNumberScale = 1.3f;

int TableStateNow() { return A_TableInfo::sharedTableInfo()->m_iTableState; }

Action* Swing() {
    Steps steps;
    for (const float degrees : {15.f, -15.f, 15.f, -15.f, 15.f, 0.f})
        steps.push_back(RotateTo::create(1.0f / 15, degrees));
    steps.push_back(DelayTime::create(1));
    return RepeatForever::create(Sequence::create(steps));
}

}  // namespace

SeatAvatar* CreateSeatAvatar(const A_PlayerNode& player, int plainFrame) {
    auto* avatar = make<SeatAvatar>();
    avatar->initUserIcon(player.iUserID, player.szHeadUrl.Text(), player.iHeadPicture, {110, 110}, 0, 0, "",
                         player.iHeadProp, 28);
    ShowVipFrame(*avatar, player, plainFrame);
    return avatar;
}

void ShowVipFrame(RaVuzo_DedeViri& avatar, const A_PlayerNode& player, int plainFrame) {
    const int frame = RaVuzo_DedeViri::GetUserIconKuanType(player.cVip, plainFrame);
    avatar.setUserIconKuan(frame, frame == plainFrame ? 12 : 28);
}

void TableSeat::initPlayerInfo(int seat, bool isOwn, IGameCallBack* host) {
    m_iSeat = seat;
    m_iSelfMode = isOwn;
    m_pCallBack = host;
}

void TableSeat::onEnter() {
    constexpr char kBox[] = "VZ_game_tx_hb_bg.png";
    constexpr Size kBoxSize{130, 34};
    PZGameLayer::onEnter();
    m_pTouchPad = AddFrame(this, m_style.touchPad, {}, {.name = "touchPad"});
    m_pTouchPad->setOpacity(0);
    m_pName = PutText(this, "", m_style.nameSize, Color3B::WHITE);
    m_pMoneyBox = AddStretched(this, kBox, kBoxSize, {});
    m_pMoney = AddBalance(m_pMoneyBox, m_style.coinIcon, 1);
    m_pMoney->setName("money");
    m_pYBBox = AddStretched(this, kBox, kBoxSize, m_style.ybBox);
    m_pYB = AddBalance(m_pYBBox, YBIcon(), m_style.ybIconScale);
    m_pYB->setName("yb");
    ResetPosition();
    setPosition(m_style.ring.Position(m_iSeat, m_iSelfMode));
    setVisible(false);
}

Label* TableSeat::AddBalance(Sprite* box, const std::string& icon, float iconScale) {
    AddFrame(box, icon, {18, 17}, {.scale = iconScale});
    return AddDigits(box, "vorn_game_gold.fnt", "111", {77, 19});
}

void TableSeat::SetPlayerInfo(const A_PlayerNode* player) {
    if (!player) return;
    m_iServerSeat = player->cServerSeat;
    if (!m_pAvatar || player->iUserID != m_iUserID) ShowAvatar(*player);
    UpdateMoney(MoneyOf(*player));
    UpdateYB(player->llSecondMoney);
    m_pName->setString(player->szNickName.Text());
    BaseGlobal::CutTTFWidth(m_pName, 130);

    const int state = TableStateNow();
    if (player->cReady && state != kTableWatching && state != kTableSeatedAgain) ShowReady(true);
    if (const auto seconds = static_cast<int8_t>(player->cWaitsForNextHand); seconds > 0)
        SetResNextTime(seconds);
    setVisible(true);
    setTouchEnabled(true);
}

void TableSeat::ShowAvatar(const A_PlayerNode& player) {
    Drop(m_pAvatar);
    m_iUserID = player.iUserID;
    m_pAvatar = CreateSeatAvatar(player, m_style.plainFrame);
    addChild(m_pAvatar, -1);
    OnNewAvatar(player);
}

void TableSeat::ResetPlayerInfo() {
    for (const char* mark : {kReadyMark, kMoneyChange, kEndBadge}) removeChildByName(mark);
    ShowBankruptMark(this, false);
    ShowWatch(false);
}

void TableSeat::onTouchesBegan(const std::vector<Touch*>& touches, Event*) {
    if (!m_pCallBack) return;
    const Vec2 point = TouchPoint(this, touches.front());
    if (m_pTouchPad->getBoundingBox().containsPoint(point)) m_pCallBack->CallBackShowPlayerDetails(m_iSeat);
    if (m_pYBBox->isVisible() && m_pYBBox->getBoundingBox().containsPoint(point)) {
        PlayTap(m_style.tapSound);
        m_pCallBack->CallBackShowAwardChange();
    }
}

// --- marks

void TableSeat::ShowReady(bool show) {
    removeChildByName(kReadyMark);
    if (show) AddFrame(this, "VZ_game_icon_ready.png", GetPlaces().ready, {.name = kReadyMark});
}

void TableSeat::ShowBankrupt(bool show) { ShowBankruptMark(this, show); }

void TableSeat::ShowWatch(bool show) {
    if (m_pAvatar) m_pAvatar->Darken(SeatAvatar::kNotInHand, show);
}

void TableSeat::ShowGameEndAuto(int choice) {
    removeChildByName(kEndBadge);
    if (choice <= kAfterHandNothing) return;
    const char* picture = choice == kAfterHandLeave    ? "VZ_game_icon_zt_fh.png"
                          : choice == kAfterHandChange ? "VZ_game_icon_zt_hz.png"
                                                       : "VZ_game_icon_zt_zq.png";
    AddFrame(this, picture, m_style.endBadge, {.name = kEndBadge});
}

void TableSeat::ShowMyFaceAni(int face, bool show, float seconds) {
    ShowEmote(this, face, show, seconds, 10);
}

// --- balances

void TableSeat::UpdateMoney(int64_t money, int64_t change) {
    m_pMoney->setString(Money(money));
    ShowChange(kMoneyChange, m_style.moneyChange, change, Money(change));
}

void TableSeat::UpdateYB(int64_t yb, int64_t change) {
    m_pYB->setString(std::to_string(yb));
    ShowChange("ybChange", m_style.ybChange, change, std::to_string(change));
}

void TableSeat::ShowChange(const std::string& name, const FloatingAmount& look, int64_t change,
                           const std::string& amount) {
    if (change == 0) return;
    removeChildByName(name);
    const bool isGain = change > 0;
    Label* label =
        AddDigits(this, isGain ? "vorn_result_jf_add.fnt" : "vorn_result_jf_less.fnt",
                  isGain ? "+" + amount : amount, look.start, {.kerning = look.kerning, .z = look.zOrder});
    label->setName(name);
    label->setScale(look.scale);
    label->setOpacity(0);
    label->runAction(
        Sequence::create(FadeIn::create(look.fadeSeconds),
                         EaseSineOut::create(MoveBy::create(look.riseSeconds, Vec2{0, look.rise})),
                         FadeOut::create(look.fadeSeconds), RemoveSelf::create()));
}

void TableSeat::UpdateVip(const A_PlayerNode& player) {
    if (m_pAvatar) ShowVipFrame(*m_pAvatar, player, m_style.plainFrame);
}

// --- timers

void TableSeat::SetSendCardTime(int seconds, float delay) {
    constexpr float kNoDelay = 0.005f;
    m_iSendCardTime = seconds;
    Drop(m_pTurnRing);
    Drop(m_pTurnNumber);
    KillTimer(kTurnTimer);
    KillTimer(kDelayedTurnTimer);
    if (seconds < 1) return;
    if (delay > kNoDelay) return SetTimer(kDelayedTurnTimer, delay, 1);

    m_pTurnRing = ProgressTimer::create(CreateFrame("VZ_game_tx_time1.png"));
    m_pTurnRing->setReverseDirection(true);
    m_pTurnRing->runAction(
        RepeatForever::create(ProgressFromTo::create(static_cast<float>(seconds), 100, 0)));
    addChild(m_pTurnRing, 0, "turnRing");
    m_pTurnNumber = AddDigits(this, kSecondsFont, "", {});
    Beat(m_pTurnNumber, seconds, kTurnNumberScale);
    SetTimer(kTurnTimer, 1);
}

void TableSeat::TickTurn() {
    constexpr int kWarningSeconds = 4;
    const bool isMine = m_iSeat == kOwnPlace;
    Beat(m_pTurnNumber, --m_iSendCardTime, kTurnNumberScale);
    if (m_iSendCardTime > 0) {
        if (m_iSendCardTime <= kWarningSeconds && isMine && TableStateNow() == kTableInHand)
            PlaySound("vorn_times_out");
        return;
    }
    KillTimer(kTurnTimer);
    Drop(m_pTurnRing);
    m_pTurnNumber->stopAllActions();
    m_pTurnNumber->setOpacity(255);
    m_pTurnNumber->setScale(1.5f);
    m_pTurnNumber->runAction(Swing());
    if (isMine && m_pCallBack) OnTurnOver(false);
}

void TableSeat::SetResNextTime(int seconds) {
    if (seconds > 0 && m_iNextTime > 0) return;
    m_iNextTime = seconds;
    ShowWatch(seconds > 0);
    Drop(m_pNextNumber);
    if (seconds < 1) return KillTimer(kNextHandTimer);
    m_pNextNumber = AddDigits(this, kSecondsFont, "", {});
    Beat(m_pNextNumber, seconds);
    SetTimer(kNextHandTimer, 1);
}

void TableSeat::TickNextHand() {
    if (--m_iNextTime > 0) return Beat(m_pNextNumber, m_iNextTime);
    SetResNextTime(0);
}

void TableSeat::OnTimer(int id) {
    if (id == kTurnTimer) TickTurn();
    if (id == kDelayedTurnTimer && m_iSeat == kOwnPlace && m_pCallBack) OnTurnOver(true);
    if (id == kNextHandTimer) TickNextHand();
}

// --- moving

void TableSeat::PlayMoveAni(int target, bool backwards) {
    constexpr float kSecondsPerPoint = 0.0005f;
    ShowRestingParts(false);
    Steps steps;
    if (target == kStepAside) {
        steps.push_back(MoveTo::create(0.3f, m_style.ring.Position(kOwnPlace, true)));
    } else {
        Vec2 from = getPosition();
        for (const Vec2& point : m_style.ring.Path(m_iSeat, target, backwards)) {
            steps.push_back(MoveTo::create(from.distance(point) * kSecondsPerPoint, point));
            from = point;
        }
        m_iSeat = target;
    }
    m_iSelfMode = m_iSeat == kOwnPlace;
    steps.push_back(CallFunc::create([this] { CallFuncMoveAniEnd(); }));
    stopAllActions();
    runAction(Sequence::create(steps));
    if (IsOwn() && m_pCallBack) m_pCallBack->CallBackGameAni(kAniSeatMove, kSeatMoveStarts);
}

void TableSeat::CallFuncMoveAniEnd() {
    m_bHasMoved = true;
    ShowRestingParts(true);
    ResetPosition();
    if (IsOwn() && m_pCallBack) m_pCallBack->CallBackGameAni(kAniSeatMove, kSeatMoveEnds);
}

void TableSeat::ShowRestingParts(bool show) {
    m_pName->setVisible(show);
    m_pMoneyBox->setVisible(show);
}

void TableSeat::ResetPosition() {
    const Places places = GetPlaces();
    MoveChild(kReadyMark, places.ready);
    m_pName->setPosition(places.name);
    m_pMoneyBox->setPosition(places.money);
    m_pYBBox->setVisible(IsOwn());
}

void TableSeat::MoveChild(std::string_view name, const Vec2& place) {
    if (Node* part = getChildByName(name)) part->setPosition(place);
}

}  // namespace ns_agame_qv_game
