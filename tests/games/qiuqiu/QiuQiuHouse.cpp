#include "tests/games/qiuqiu/QiuQiuHouse.h"

#include "framework/FormatText.h"
#include "tests/games/table/TableArt.h"

using namespace ns_qiuqiu_qv_game;

namespace {

constexpr const char* kQiuQiuOutline = R"(
picture VK_qiuqiu_bg.jpg 1280x720 "" #174a3c
sheet VK_QiuQiu_UI.plist
  VZ_qiuqiu_jc.png 350x40 "" #10182c
  VZ_qiuqiu_tx_bg.png 110x110 "Sit" #2f9d5b
  VZ_qiuqiu_tx_bg2.png 110x110 "" #00000030
  VZ_qiuqiu_tx_bg3.png 110x110 ""
  VZ_qiuqiu_cm.png 22x22 "" #e0b63c
  VZ_qiuqiu_card_new.png 26x50 "" #c9a25a
  zuzadu_card_hgfp.png 12x30 "" #c9a25a
  VZ_qiuqiu_ppds_bg.png 154x46 "" #10182cd0
  VZ_qiuqiu_ppds_effect.png 44x36 "" #b8862b
  VZ_qiuqiu_djtz.png 220x26 "Tap to rearrange" #10182c
  VZ_qiuqiu_tips_qp.png 70x26 "Folded" #555555
  VZ_qiuqiu_tips_bg.png 98x46 "" #3c5a94
  VZ_qiuqiu_jsjl_btn.png 76x76 "Prize" #7a4fa3
  VZ_qiuqiu_jsjl_btn_rs.png 76x76 "Prize" #7a4fa3
  VZ_qiuqiu_jsjl_jdt1.png 90x90 "" #ffd040 ring
  VZ_rw_tips_bg.png 40x40 "" #10182c
sheet VK_QiuQiu_bet.plist
  VZ_qiuqiu_btn_bg.png 60x60 "" #10182c
  VZ_qiuqiu_btn_h.png 230x66 "" #b8862b
  VZ_qiuqiu_btn_h2.png 230x66 "" #c76a1f
  VZ_qiuqiu_btn_red.png 230x66 "" #b03a30
  VZ_qiuqiu_btn_lv.png 230x66 "" #2f7d5b
  VZ_qiuqiu_btn_lv%d.png 2..3 230x66 "" #2f7d5b
  VZ_qiuqiu_btn_dark%d.png 1..2 230x66 "" #00000090
  VZ_qiuqiu_btn_h_ikut.png 220x34 "Call                  " #00000000
  VZ_qiuqiu_btn_h_naik.png 160x34 "Raise" #00000000
  VZ_qiuqiu_btn_h2_ten.png 160x34 "Confirm" #00000000
  VZ_qiuqiu_btn_h2_allin.png 160x34 "All in" #00000000
  VZ_qiuqiu_btn_h_cek.png 160x34 "Check" #00000000
  VZ_qiuqiu_btn_red_balik.png 160x34 "Fold" #00000000
  VZ_qiuqiu_btn_lv3_cekbalik.png 160x30 "Check/fold" #00000000
  VZ_qiuqiu_btn_lv_cek.png 160x30 "Check" #00000000
  VZ_qiuqiu_btn_lv2_ikutapapun.png 160x30 "Call any" #00000000
  VZ_qiuqiu_btn_lv_ikut.png 220x30 "Call                  " #00000000
  VZ_qiuqiu_btn_lv_pj.png 200x30 "Take in" #00000000
  VZ_qiuqiu_btn_h_bawa.png 110x30 "Sit with" #00000000
  VZ_qiuqiu_xz_bg.png 300x590 "" #25314d
  VZ_qiuqiu_xz_allin_line.png 110x2 "" #a74a31
  VZ_qiuqiu_xz_jdt_jt.png 24x12 "" #ffd040
  VZ_qiuqiu_xz_cm.png 80x12 "" #e0b63c
  VZ_qiuqiu_xz_jdt_tm_2.png 440x80 "" #00000000
  VZ_qiuqiu_xz_jdt_tm_3.png 80x100 "" #00000000
  VZ_qiuqiu_xz_btn.png 120x90 "" #b8862b
  VZ_qiuqiu_xz_btn_1.png 120x90 "" #00000090
sheet VK_QiuQiu_CTakeIn.plist
  VZ_game_tk_bg.png 60x60 "" #25314d
  VZ_game_btn_close1.png 46x46 "X" #3c5a94
  VZ_qiuqiu_drjb_infobg.png 60x60 "" #1b2440
  VZ_qiuqiu_drjb_numbg.png 60x60 "" #10182c
  VZ_qiuqiu_drjb_btn_bg.png 56x56 "" #3c5a94
  VZ_qiuqiu_drjb_btn_minus.png 40x40 "-" #3c5a94
  VZ_qiuqiu_drjb_btn_plus.png 40x40 "+" #3c5a94
  VZ_qiuqiu_drjb_jdt_bg.png 30x26 "" #10182c
  VZ_qiuqiu_drjb_jdt_tm.png 500x26 "" #00000000
  VZ_qiuqiu_drjb_jdt.png 500x18 "" #b8862b
  VZ_qiuqiu_drjb_jdt_btn.png 44x44 "" #f4efe0
  VZ_qiuqiu_drjb_gou_bg.png 36x36 "" #10182c
  VZ_qiuqiu_drjb_gou.png 20x20 "" #7dff8a
  VZ_lb_btn_lv.png 220x70 "Shop" #2f7d5b
  VZ_lb_btn_h.png 220x70 "Take in" #b8862b
sheet VK_QiuQiu_CardTypeDetail.plist
  VZ_qiuqiu_pxsm_bg.png 60x60 "" #25314d
sheet VK_qiuqiu_rw_res.plist
  VZ_qiuqiu_jbp_di1.png 240x76 "" #7a4fa3
  VZ_qiuqiu_jbp_title.png 120x22 "Jackpot" #7a4fa3
  VZ_qiuqiu_jbp_di2.png 240x66 "" #25314d
  VZ_qiuqiu_rw_wc.png 80x28 "Done" #2f9d5b
font VZ_qiuqiu_jc_num.fnt 28 0123456789
font VZ_qiuqiu_jbp_num.fnt 28 0123456789
font VZ_qiuqiu_jsjl_num.fnt 18 0123456789.K
font VZ_qiuqiu_ppds_num.fnt 34 0123456789?
font VZ_qiuqiu_ppds_num2.fnt 34 0123456789?
font VZ_game_ksdjs_num.fnt 34 0123456789
font VZ_qiuqiu_btn_ikut_num%d.fnt 1..3 28 0123456789.KM
font VZ_qiuqiu_drjb_num.fnt 48 0123456789.KM
font VZ_zjfx_num.fnt 44 0123456789.KM
font VZ_qiuqiu_xz_btn_num.fnt 34 0123456789x
sheet VK_QiuQiu_Chips.plist
  VZ_qiuqiu_js_num_bg.png 130x34 "" #10182c
sheet lobby_com_btn_word_res.plist
  VZ_lb_btn_lv_confirm.png 160x40 "Confirm" #2f7d5b)";

std::string ChipsOutline() {
    constexpr const char* kColors[] = {"3c5a94", "b03a30", "7a4fa3"};
    std::string outline;
    for (int power = 2, unit = 100; power <= 5; ++power, unit = unit == 100 ? 1 : unit * 10) {
        int color = 0;
        for (const int number : {unit, 2 * unit, 5 * unit}) {
            outline += FormatText("\n  VZ_qiuqiu_cm%d_%d.png 44x40 \"%d%s\" #%s", power, number, number,
                                  power > 2 ? "K" : "", kColors[color++]);
        }
    }
    return outline;
}

}  // namespace

QiuQiuHouse::QiuQiuHouse(Stage& player, Visit& visit, const TableHouse* neighbour)
    : TableHouse(player, visit, {kGameId}, neighbour) {
    player.Ship(kQiuQiuOutline + ChipsOutline());
    WriteCaptionedSkeleton(player.shipped, "eff_spine_qiuqiu_game", "84x30",
                           {{"All in"},
                            {"All in"},
                            {"Big cards"},
                            {},
                            {"Thinks", 1, "vz_qiuqiu_dqr"},
                            {"Ready"},
                            {},
                            {"QiuQiu"},
                            {"Six devils"},
                            {"Small cards"},
                            {"Twins"}});
    WriteCaptionedSkeleton(player.shipped, "viz_game_heguan", "4x4", {{}, {}});
    WriteCaptionedSkeleton(player.shipped, "eff_spine_qiuqiu", "140x44", {{"All in"}});
    WriteCaptionedSkeleton(player.shipped, "eff_spine_yddmn_bigwin", "360x90",
                           {{"The prize is yours", 3.4f}});
    WriteGameTexts(player.shipped, kGameId,
                   {"QiuQiu",
                    "Every tile has six pips.",
                    "Four doubles.",
                    "Nine pips or fewer.",
                    "39 pips or more.",
                    "Both halves score nine.",
                    "The higher halves win.",
                    "Your coins: ",
                    "Refill by itself",
                    "Arrange your tiles",
                    "Check",
                    "Call",
                    "Raise",
                    "-",
                    "-",
                    "No prize is left today.",
                    "Take your %s back to the table?",
                    "You now have %s on the table.",
                    "Give up this hand and leave?",
                    "Give up this hand and change the table?",
                    "Give up this hand and stand up?",
                    "Reach %s on the table to win the prize.",
                    "Stake"});
}

bool QiuQiuHouse::Welcome() {
    const GameInfoExtension own{.iTakeInMin = kLeastTakeIn,
                                .iTakeInMax = 10,
                                .iTakeInDefault = 3,
                                .iPrizeTarget = 20,
                                .iPrizeAward = kPrize,
                                .iMinRaise = 2,
                                .iQuickRaise = {5, 10, 20, 100}};
    constexpr size_t kOwnPart = offsetof(GameInfoExtension, iTakeInMin);
    gameInfo = Packed(
        TableGameInfo{.cLeastPlayers = 2, .iBaseStake = kStake, .iTurnTime = 10, .fAutoPlayDelay = 0.5f});
    gameInfo.replace(kOwnPart, sizeof(own) - kOwnPart, Packed(own).substr(kOwnPart));
    if (!TellBytes(gameInfo) || !Hear<TableSitReq>()) return false;

    Tell(TableSitRes{.cKind = 2, .iTableNumber = 1});
    Seat(kBudi, "Budi", 480'000);
    Seat(kCitra, "Citra", 2'500'000);
    guests[kBudi].llTableMoney = kBudisMoney;
    guests[kCitra].llTableMoney = 150'000;
    Announce();
    return true;
}

std::optional<TableBuyInReq> QiuQiuHouse::TakeIn() {
    const auto request = Hear<TableBuyInReq>();
    if (!request) return std::nullopt;
    const int8_t seat = request->cSeat < 0 ? 2 : request->cSeat;
    Tell(TableBuyInRes{.cSeat = seat});
    if (!Hear<TableSitReq>()) return std::nullopt;
    const bool waits = std::ranges::any_of(guests, [](const auto& guest) { return guest.second.cReady; });
    Tell(TableSitRes{.cResult = TableSitRes::kSeatedAt, .cKind = waits, .cSeat = seat, .iTableNumber = 1});
    SeatPlayer(seat);
    Me().llTableMoney = request->llAmount;
    Announce();
    return request;
}

void QiuQiuHouse::Pay(int seat, int64_t amount) {
    guests.at(seat).llMoney -= amount;
    guests.at(seat).llTableMoney -= amount;
    pot += amount;
}

bool QiuQiuHouse::Deal() {
    MakeAllReady();
    DealMsg deal{.cBanker = kCitra, .cTiles = {kOwnTiles[0], kOwnTiles[1], kOwnTiles[2]}, .iAnte = kStake};
    m_round = {};
    m_tiles = kFirstTiles;
    pot = 0;
    for (const auto& [seat, guest] : guests) {
        deal.llTableMoney[seat] = guest.llTableMoney;
        Pay(seat, kStake);
    }
    return Tell(deal);
}

bool QiuQiuHouse::DealFourth() {
    std::fill_n(m_round.llRoundBet, kSeats, 0);
    m_round.llRoundMaxBet = 0;
    for (int8_t& state : m_round.cSeatStates) {
        if (state < kBetAllIn) state = 0;  // checks, calls and raises belong to their round
    }
    m_tiles = kHandTiles;
    return Tell(FourthTileMsg{.cTile = kOwnTiles[3], .cFirstSeat = kCitra});
}

bool QiuQiuHouse::Book(int seat, BetKind kind, int64_t amount) {
    Pay(seat, amount);
    m_round.cSeatStates[seat] = kind == kBetFold ? int8_t{HandState::kFolded} : int8_t{kind};
    m_round.llRoundBet[seat] += amount;
    if (m_round.llRoundBet[seat] > m_round.llRoundMaxBet) m_round.llRoundMaxBet = m_round.llRoundBet[seat];
    return Tell(BetNotice{.cSeat = static_cast<int8_t>(seat), .cKind = kind, .llAmount = amount});
}

bool QiuQiuHouse::Bet(int seat, BetKind kind, int64_t amount) {
    return Tell(TurnMsg{.cSeat = static_cast<int8_t>(seat)}) && Book(seat, kind, amount);
}

std::optional<BetReq> QiuQiuHouse::HearBet() {
    const auto bet = Hear<BetReq>();
    if (bet) Book(ownSeat, static_cast<BetKind>(bet->cKind), bet->llAmount);
    return bet;
}

ResultMsg QiuQiuHouse::Result(const std::vector<Pot>& pots) {
    ResultMsg result;
    std::ranges::fill(result.cHands, kOwnTiles);
    result.cHands[kBudi] = {0x03, 0x06, 0x11, 0x25};
    result.cHands[kCitra] = {0x04, 0x22, 0x35, 0x16};
    for (const Pot& won : pots) {
        PotResult& record = result.pots[result.cPots++];
        record.llAmount = record.llPaid = won.amount;
        for (const int seat : won.winners) {
            const int64_t share = won.amount / std::ssize(won.winners);
            record.cWinnerSeats[record.cWinners++] = static_cast<int8_t>(seat);
            result.llWon[seat] += share;
            if (guests.contains(seat)) Pay(seat, -share);
        }
    }
    for (auto& [seat, guest] : guests) guest.cReady = 0;
    return result;
}

HandState QiuQiuHouse::HandState() const {
    ns_qiuqiu_qv_game::HandState state = m_round;
    state.cBanker = kCitra;
    state.cPhase = HandState::kBetting;
    state.cTurn = static_cast<int8_t>(ownSeat);
    state.cTilesInPile = static_cast<int8_t>(kTilesInSet - m_tiles * std::ssize(guests));
    state.cOwnTiles = kOwnTiles;
    state.llPot = pot;
    for (const auto& [seat, guest] : guests) state.cTilesHeld[seat] = m_tiles;
    return state;
}
