#include "tests/games/zuzadu/ZuzaduHouse.h"

#include "common/LobbyTexts.h"
#include "framework/FormatText.h"
#include "games/zuzadu/ZuZaduJL_TableInfo.h"
#include "tests/games/table/TableArt.h"
#include "tests/kit/Paint.h"

using namespace ns_zuzadujl_qv_game;

namespace {

constexpr const char* kZuzaduOutline = R"(
picture VK_game_bg.jpg 1280x720 "" #1d5c44
sheet VK_viz_jl_word.plist
  VZ_game_tx_bg.png 110x110 "Sit" #2f9d5b
  VZ_game_tx_bg2.png 110x110 "" #00000030
  VZ_game_tx_bg3.png 110x110 ""
  VZ_game_icon_hb.png 22x22 "" #e0b63c
  VZ_game_icon_sp_bg.png 34x44 "" #10182c
  VZ_game_icon_ds_%d.png 0..6 26x26 "%d" #b03a30
  VZ_game_icon_ds_xz.png 80x46 "" #ffffff30
  VZ_game_jpq_bg.png 170x52 "" #10182c
  VZ_game_jpq_spbg.png 60x60 "" #10182c
  VZ_game_card_kuang.png 76x46 "" #ffd04080
  VZ_game_card_kuang2.png 38x84 "" #ffd04080
  VZ_game_zdcp_bg.png 40x40 "" #10182c
  VZ_game_zdcp.png 22x22 "" #4fc36a
sheet VK_result_res.plist
  VZ_result_win_bg.png 1288x200 "" #4a2038
  VK_result_lose_bg.png 1288x200 "" #16304a
  VZ_result_icon_pai_bg%d.png 1..2 38x74 "" #00000050
  VZ_result_win_line.png 1100x2 "" #ffffff30
  VZ_result_lose_line.png 1100x2 "" #ffffff30
  VZ_result_btn_lv.png 230x80 "Change table" #2f7d5b
  VZ_result_btn_h.png 230x80 "Go on       " #b8862b
  VZ_result_btn_tc.png 80x60 "Leave" #3c5a94
sheet VK_game_task_res.plist
  VZ_rw_dp_di.png 380x110 "" #25314d
  VZ_rw_dp_di2.png 60x48 "" #1b2440
  VZ_rw_dp_di3.png 300x30 "" #1b2440
  VZ_rw_bq_ywc.png 110x44 "Done" #2f9d5b
  VZ_rw_bq_wwc.png 110x44 "Missed" #d83a3a
sheet VK_free_room_res.plist
  VZ_free_title.png 400x60 "Choose a task" #a0622d
  VZ_free_btn_sx.png 180x56 "Other tasks" #2f7d5b
  VZ_free_zyx_btn_close.png 50x50 "X" #3c5a94
  VZ_free_rk_0%d.png 1..3 250x350 "" #ead9b0
  VZ_free_nd_0%d.png 1..3 110x34 "Level %d" #a0622d
  VZ_free_bg_jz.png 200x44 "" #25314d
  VZ_free_icon_jb.png 24x24 "" #e0b63c
  VZ_free_zyx_rw_bg0%d.png 1..3 236x126 "" #25314d
  VZ_free_zyx_btn_sx.png 56x36 "New" #3c5a94
  VZ_free_zyx_btn_sx_02.png 56x36 "Next" #b8862b
font vorn_hlxt_num.fnt 28 0123456789+.KM
font vorn_lb_shop_2.fnt 22 0123456789:
font vorn_rw_dp_bouble_num.fnt 30 x2
skeleton vorn_viz_EFF_victory
  slot banner 360x70 "You win" #b8862b at 0,250
  play animation 1
skeleton vorn_viz_EFF_lose
  slot banner 360x70 "You lose" #3c5a94 at 0,250
  play animation 1
skeleton vorn_viz_EFF_tips
  slot bubble 90x40 "Pass" #d83a3a
  play eff_yndmn_dhk_l_e 1
  play eff_yndmn_dhk_r_e 1
  play eff_yndmn_dhk_l_y 1
  play eff_yndmn_dhk_r_y 1
)";

// Ten equal cells side by side.
void WriteDigitStrip(const TempFolder& shipped, const std::string& name) {
    constexpr int kWidth = 26, kHeight = 36, kPixel = 4;
    Image strip = Image::blank(10 * kWidth, kHeight);
    for (int digit = 0; digit < 10; ++digit) {
        std::vector<Area> areas = {{std::to_string(digit), kWidth, kHeight}};
        const Image cell = PaintLetters(areas);
        for (int y = 0; y < kHeight; ++y) {
            std::copy_n(&cell.pixels[((areas[0].y + y) * cell.width + areas[0].x) * kPixel], kWidth * kPixel,
                        &strip.pixels[(y * strip.width + digit * kWidth) * kPixel]);
        }
    }
    strip.save(shipped.Path() + "/" + name);
}

// Free tasks and the rankings have lines of the lobby's table in common, and the kit words them for the
// latter.
void UseFreeTaskTexts(const TempFolder& shipped) {
    constexpr char kFile[] = "free_task_texts.conf";
    const std::map<int, std::string> own = {{279, "Complete it to win its coins."},
                                            {280, "Tap here for another task."},
                                            {281, "You will get other tasks."},
                                            {282, "Other tasks come when you stand up."}};
    TextTable& texts = VK_QvGameText::g_szGameText;
    std::string lines;
    for (int line = 1; line < texts.size(); ++line)
        lines += (own.contains(line) ? own.at(line) : texts[line]) + "\n";
    shipped.Write(kFile, lines);
    texts.Load(kFile);
}

}  // namespace

const ZuzaduHouse::Hands ZuzaduHouse::kLongHand = {{{0x46, 0x02, 0x22, 0x14, 0x56, 0x55, 0x13},
                                                    {0x01, 0x26, 0x16, 0x24, 0x05, 0x03, 0x23},
                                                    {0x11, 0x15, 0x06, 0x00, 0x44, 0x36, 0x34},
                                                    {0x66, 0x45, 0x25, 0x04, 0x12, 0x33, 0x35}}};

ZuzaduHouse::ZuzaduHouse(Stage& player, Visit& visit, const TableHouse* neighbour)
    : TableHouse(player, visit, {10, 11}, neighbour) {
    player.Ship(kZuzaduOutline);
    for (const char* strip : {"VK_game_icon_sp_num.png", "VK_lb_btn_h_jx_num.png"})
        WriteDigitStrip(player.shipped, strip);
    WriteCaptionedSkeleton(player.shipped, "vorn_cardtype_EFF_dummy", "320x70",
                           {{}, {"Double"}, {"Quartet"}, {"Quintet"}, {}, {"Dead end"}, {"Triple"}});
    WriteGameTexts(
        player.shipped, kGameId,
        {"Zuzadu", "A new task comes with each hand.", "Player", "Pips", "Finish", "Unit", "Coins", "-",
         "Dead end ", "Double ", "Triple ", "Quartet ", "Quintet ", "Play my last tile for me"});
}

void ZuzaduHouse::TellGameInfo(bool hasFreeTasks) {
    if (hasFreeTasks) UseFreeTaskTexts(m_player.shipped);
    gameInfo = Packed(TableGameInfo{.cParameter = hasResultPage,
                                    .cLeastPlayers = 2,
                                    .iBaseStake = kStake,
                                    .iHandFee = kFee,
                                    .iTurnTime = 10,
                                    .fAutoPlayDelay = 0.5f});
    gameInfo[offsetof(GameInfoExtension, iFreeTaskMode)] = hasFreeTasks;
    TellBytes(gameInfo);
}

void ZuzaduHouse::SeatEverybody(uint8_t kind) {
    Tell(TableSitRes{.cKind = kind, .iTableNumber = 1});
    SeatPlayer(kOwnSeat);
    Seat(0, "Budi", 480'000);
    Seat(2, "Citra", 92'000);
    Seat(3, "Dewi", 2'500'000);
    Announce();
}

bool ZuzaduHouse::Deal(const Hands& dealt, int starter) {
    MakeAllReady();
    hands = dealt;
    line.clear();
    turn = m_starter = starter;
    for (auto& [seat, guest] : guests) guest.llMoney -= kFee;
    DealMsg deal{.cStarter = static_cast<int8_t>(starter),
                 .cCount = static_cast<int8_t>(hands[kOwnSeat].size())};
    std::ranges::copy(hands[kOwnSeat], deal.cTiles);
    return Tell(deal);
}

std::optional<std::pair<Tile, End>> ZuzaduHouse::FindPlay(int seat) const {
    for (const Tile tile : hands[seat]) {
        for (const End end : {kLeftEnd, kRightEnd}) {
            if (line.empty() || HasHalf(tile, m_open[end])) return std::pair(tile, end);
        }
    }
    return std::nullopt;
}

void ZuzaduHouse::DragTile(Tile tile, End end) {
    const Node* sprite = m_player.Find(FormatText("tile%d:%d", HighHalf(tile), LowHalf(tile)));
    if (!sprite) return;
    const auto& laid = ZuZaduJL_SendCard::sharedSendCard()->GetAllSendCard();
    const Vec2 target =
        laid.empty() ? ScreenMiddle() : (end == kLeftEnd ? laid.front() : laid.back()).m_ptPos;
    m_player.Drag(sprite->convertToWorldSpace(MiddleOf(*sprite)),
                  target + Vec2{end == kLeftEnd ? -20.0f : 20.0f, 0});
}

bool ZuzaduHouse::PlayTurn() {
    const auto play = FindPlay(turn);
    if (!Tell(TurnMsg{.cSeat = static_cast<int8_t>(turn)})) return false;
    if (!play) return Pass();

    const auto [tile, end] = *play;
    if (turn == kOwnSeat && !playsForHim) {
        if (hands[turn].size() > 1) DragTile(tile, end);
        const auto request = Hear<PlayReq>();
        if (!request || request->cLays != 1 || request->cTile != tile || request->cEnd != end) return false;
        ++ownTilesAt[end];
    }
    if (line.empty()) {
        m_first = tile;
        m_open = {HighHalf(tile), LowHalf(tile)};
    } else {
        m_open[end] = HighHalf(tile) + LowHalf(tile) - m_open[end];
    }
    end == kLeftEnd ? line.push_front(tile) : line.push_back(tile);
    std::erase(hands[turn], m_last = tile);
    m_lastToLay = std::exchange(turn, (turn + 1) % kSeats);
    return Tell(PlayNotice{.cSeat = static_cast<int8_t>(m_lastToLay),
                           .cLays = 1,
                           .cTile = tile,
                           .cEnd = static_cast<int8_t>(end)});
}

bool ZuzaduHouse::Pass() {
    if (turn == kOwnSeat) {
        const auto request = Hear<PlayReq>();
        if (!request || request->cLays != 0) return false;
        ++ownPasses;
    }
    guests.at(turn).llMoney -= kPenalty;
    guests.at(m_lastToLay).llMoney += kPenalty;
    const auto seat = static_cast<int8_t>(std::exchange(turn, (turn + 1) % kSeats));
    return Tell(
        PlayNotice{.cSeat = seat, .cPaidSeat = static_cast<int8_t>(m_lastToLay), .iPenalty = kPenalty});
}

bool ZuzaduHouse::PlayOn() {
    while (!hands[m_lastToLay].empty() && (FindPlay(0) || FindPlay(1) || FindPlay(2) || FindPlay(3))) {
        if (!PlayTurn()) return false;
    }
    return true;
}

void ZuzaduHouse::SendResult(int winner, int endKind) {
    ZuZaduJLGameResult result{
        .m_iEndKind = endKind, .m_iEndBaseMoney = kStake, .m_cResultNextTime = 8, .m_cLastCard = m_last};
    for (auto& [seat, guest] : guests) {
        const int64_t change = int64_t{kStake} * endKind * (seat == winner ? kSeats - 1 : -1);
        guest.llMoney += result.m_llWinMoney[seat] = result.m_llScore[seat] = change;
        guest.cReady = 0;
        result.m_cResultCardNum[seat] = static_cast<int8_t>(hands[seat].size());
        std::ranges::copy(hands[seat], result.m_cResultCard[seat]);
    }
    room.Send(kResult, result);
}

HandState ZuzaduHouse::HandState() const {
    ns_zuzadujl_qv_game::HandState state{.cTurn = static_cast<int8_t>(turn),
                                         .cStarter = static_cast<int8_t>(m_starter),
                                         .cLineLength = static_cast<int8_t>(line.size()),
                                         .cFirstTile = m_first};
    for (int seat = 0; seat < kSeats; ++seat)
        state.cTilesLeft[seat] = static_cast<int8_t>(hands[seat].size());
    std::ranges::copy(hands[kOwnSeat], state.cOwnTiles);
    std::ranges::copy(line, state.cLine);
    return state;
}
