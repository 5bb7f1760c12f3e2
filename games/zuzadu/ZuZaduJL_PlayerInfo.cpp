#include "games/zuzadu/ZuZaduJL_PlayerInfo.h"

#include "common/labels/LabelAsciiEx.h"
#include "games/table/TableParts.h"
#include "games/zuzadu/ZuZaduJL_PassCardVal.h"
#include "games/zuzadu/ZuZaduJL_TableInfo.h"

namespace ns_zuzadujl_qv_game {

namespace {

constexpr SeatStyle kSeatStyle{
    .ring = kRing,
    .touchPad = "VZ_game_tx_bg3.png",
    .coinIcon = "VZ_game_icon_hb.png",
    .nameSize = 24,
    .plainFrame = 1,
    .ybBox = {134, -110},
    .ybIconScale = 0.9f,
    .endBadge = {84, -36},
    .moneyChange = {.start = {0, -60}, .rise = 100, .riseSeconds = 1.2f},
    .ybChange = {.start = {132, -120}, .scale = 0.7f, .fadeSeconds = 0.1f, .rise = 30, .riseSeconds = 0.8f}};

struct SeatMarks {
    Vec2 ready, starter, tilesLeft;
    Vec2 passes = {0, 78};
    ZuZaduJL_PassCardVal::Alignment alignment = ZuZaduJL_PassCardVal::kCentred;
};

constexpr SeatMarks kSeatMarks[kSeats] = {
    {{76, 38}, {78, 40}, {80, -20}},
    {{76, 38}, {78, 40}, {80, -20}},
    {{-76, 38}, {-78, 40}, {-80, -20}},
    {{-76, 38}, {-82, 34}, {-82, -22}, {78, 34}, ZuZaduJL_PassCardVal::kFromAnchor},
};

constexpr char kStarterMark[] = "starter", kTilesLeftMark[] = "tilesLeft", kPassesMark[] = "passes",
               kRobotMark[] = "robot";

}  // namespace

ZuZaduJL_PlayerInfo::ZuZaduJL_PlayerInfo() : TableSeat(kSeatStyle) {}

Vec2 ZuZaduJL_PlayerInfo::GetPosition(int seat, Mode mode) {
    const Vec2 point = kRing.Position(seat, mode != kAnybody);
    if (mode != kBeside || !kRing.Has(seat)) return point;
    return point + Vec2{seat < kRightPlace ? 76.0f : -76.0f, -20};
}

TableSeat::Places ZuZaduJL_PlayerInfo::GetPlaces() const {
    const Vec2 ready = kSeatMarks[m_iSeat].ready;
    if (m_iSeat == kTopPlace) return {ready, {138, 4}, {138, -34}};
    return m_bHasMoved ? Places{ready, {0, -78}, {0, -114}} : Places{ready, {0, -76}, {0, -110}};
}

void ZuZaduJL_PlayerInfo::SetPlayerInfo(const A_PlayerNode* player) {
    TableSeat::SetPlayerInfo(player);
    if (player && (player->cDisconnected || player->cTuoGuan)) ShowTuoGuan(1);
}

void ZuZaduJL_PlayerInfo::ResetPlayerInfo() {
    TableSeat::ResetPlayerInfo();
    for (const char* mark : {kStarterMark, kTilesLeftMark, kPassesMark}) removeChildByName(mark);
    ShowTuoGuan(0);
}

void ZuZaduJL_PlayerInfo::UpdateMoney(int64_t coins, int64_t change) {
    TableSeat::UpdateMoney(std::max<int64_t>(coins, 0), change);
}

void ZuZaduJL_PlayerInfo::ShowTuoGuan(int state) {
    if (m_pAvatar) m_pAvatar->Darken(SeatAvatar::kAway, state >= 1);
    if (state < 1) return removeChildByName(kRobotMark);
    if (getChildByName(kRobotMark)) return;
    PutAt(this, CreateSkeleton("vorn_viz_EFF_robot", {.loop = "animation"}), {0, -30}, 0, kRobotMark)
        ->setScale(0.56f);
}

void ZuZaduJL_PlayerInfo::ShowTableBank() {
    if (getChildByName(kStarterMark)) return;
    AddFrame(this, "VZ_game_icon_zhuang.png", kSeatMarks[m_iSeat].starter, {.name = kStarterMark});
}

void ZuZaduJL_PlayerInfo::UpdateCardNum(int tiles) {
    if (m_iSeat == kOwnPlace && State().m_iTableState == kTableInHand) return;
    Node* badge = getChildByName(kTilesLeftMark);
    if (!badge) {
        if (tiles <= 0) return;
        badge =
            AddFrame(this, "VZ_game_icon_sp_bg.png", kSeatMarks[m_iSeat].tilesLeft, {.name = kTilesLeftMark});
        PutAt(badge, LabelAsciiEx::CreateLableAscIIEx("VK_game_icon_sp_num.png", "0123456789"),
              MiddleOf(*badge), 0, "number");
    }
    badge->child<LabelAsciiEx>("number")->SetNum(tiles);
}

void ZuZaduJL_PlayerInfo::AddPassCardVal(int pips) {
    auto* row = child<ZuZaduJL_PassCardVal>(kPassesMark);
    if (!row) row = PutAt(this, make<ZuZaduJL_PassCardVal>(), {}, 0, kPassesMark);
    row->initPassCardVal(kSeatMarks[m_iSeat].passes, kSeatMarks[m_iSeat].alignment);
    row->AddPassCardVal(pips);
}

void ZuZaduJL_PlayerInfo::OnTurnOver(bool wasDelayed) {
    const A_PlayerNode* player = State().GetPlayer(m_iSeat);
    const bool hasTakenOver = wasDelayed && player && !player->cTuoGuan;
    if (hasTakenOver) return SetSendCardTime(State().m_iTurnTime);
    m_pCallBack->CallBackAutoSendCard();
    if (!wasDelayed) m_pCallBack->CallBackSetTuoGuan(true);
}

void ZuZaduJL_PlayerInfo::ResetPosition() {
    TableSeat::ResetPosition();
    const SeatMarks& marks = kSeatMarks[m_iSeat];
    MoveChild(kStarterMark, marks.starter);
    MoveChild(kTilesLeftMark, marks.tilesLeft);
    if (auto* row = child<ZuZaduJL_PassCardVal>(kPassesMark)) {
        row->initPassCardVal(marks.passes, marks.alignment);
        row->ResetAllCardPosition();
    }
}

}  // namespace ns_zuzadujl_qv_game
