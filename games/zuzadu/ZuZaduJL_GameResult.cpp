/*
 * Shows how a hand ended: a won or lost look, a row for each ready player and three buttons. What
 * it shows is read from State(), so the result must be in there before the window enters. Each way
 * out closes the window first and then tells the host whether to change tables, continue or quit.
 * A countdown takes the same path as the next button if the player does nothing.
 */
#include "games/zuzadu/ZuZaduJL_GameResult.h"

#include "common/labels/LabelAsciiEx.h"
#include "common/pictures/RaVuzo_DedeViri.h"
#include "framework/FormatText.h"
#include "framework/ModalMask.h"
#include "games/zuzadu/ZuZaduJL_LeaveCard.h"
#include "games/zuzadu/ZuZaduJL_TableInfo.h"

namespace ns_zuzadujl_qv_game {

// Of a win or a loss.
struct ZuZaduJL_GameResult::Look {
    const char *sound, *skeleton;
    float skeletonY;
    const char *panel, *light, *slot, *divider;
    const char* avatarFrame;  // may be null
    // Passed to GetUserIconKuanType as the frame for a player without a special one. If it comes
    // back unchanged, AddRow gives the avatar 6 instead of 22.
    int plainFrame;
    Color3B heading, name, id, value;
};

void ZuZaduJL_GameResult::onEnter() {
    static constexpr Look kWon{"vorn_wins_result",
                               "vorn_viz_EFF_victory",
                               8,
                               "VZ_result_win_bg.png",
                               "VZ_result_win_guang.png",
                               "VZ_result_icon_pai_bg1.png",
                               "VZ_result_win_line.png",
                               "VZ_result_tx_kuang.png",
                               0,
                               {232, 114, 139},
                               {228, 188, 118},
                               {153, 97, 59},
                               {240, 154, 97}};
    static constexpr Look kLost{"vorn_result_lose",
                                "vorn_viz_EFF_lose",
                                10,
                                "VK_result_lose_bg.png",
                                "VZ_result_lose_guang.png",
                                "VZ_result_icon_pai_bg2.png",
                                "VZ_result_lose_line.png",
                                nullptr,
                                1,
                                {88, 162, 183},
                                {118, 228, 219},
                                {59, 130, 153},
                                {125, 210, 235}};
    PZGameLayer::onEnter();
    AddPlist("VK_result_res.plist");
    AddModalMask(this, 210);

    // A score of exactly 0 gets the winning look.
    const Look& look = State().m_Result.m_llScore[kOwnPlace] >= 0 ? kWon : kLost;
    PlaySound(look.sound);
    AddSkeleton(this, look.skeleton, {.loop = "animation"}, AtMiddle({0, look.skeletonY}), 1);

    Sprite* panel = AddStretched(this, look.panel, {1288, 400}, ScreenMiddle(), {.insets = {642, 100, 2, 2}});
    AddFrame(panel, look.light, {MiddleOf(*panel).x, panel->getContentSize().height + 83});
    AddRows(panel, look);
    AddButtons();
}

void ZuZaduJL_GameResult::AddRows(Node* panel, const Look& look) {
    constexpr int kFirstHeadingLine = 3;
    const float height = panel->getContentSize().height, middle = MiddleOf(*panel).x, left = middle - 340;
    int line = kFirstHeadingLine;
    for (const float x : {0.f, 120.f, 240.f, 360.f, 490.f})
        PutText(panel, GameText(kGameId, line++), 26, look.heading, {left + x, height - 28});

    std::vector<int> places;
    for (const int place : {kBottomPlace, kRightPlace, kTopPlace, kLeftPlace}) {
        const A_PlayerNode* player = State().GetPlayer(place);
        // An empty seat has no player, and one who isn't ready is left out. The rows start with
        // the own place at the bottom.
        if (player && player->cReady) places.push_back(place);
    }
    // Fewer rows are spread wider. On the panel's height of 400, two rows lie at 262 and 92, three
    // at 291, 177 and 63, and four at 308, 222, 136 and 50.
    const float step = places.size() == 2 ? 170 : places.size() == 3 ? 114 : 86;
    float y = height - (places.size() == 2 ? 138 : places.size() == 3 ? 109 : 92);
    for (const int place : places) {
        AddRow(PutAt(panel, Node::create(), {left, y}, 0, FormatText("resultRow%d", place)), place, look);
        // Half a step below the row, which is midway to the next one.
        AddFrame(panel, look.divider, {middle, y - step / 2});
        y -= step;
    }
}

void ZuZaduJL_GameResult::AddRow(Node* row, int place, const Look& look) {
    constexpr Vec2 kAvatar{-94, 0}, kFirstSlot{570, 0};
    constexpr float kSlotSpace = 42;
    constexpr int kFinishLines = 8;  // those of the kinds come behind it
    const ZuZaduJLGameResult& result = State().m_Result;
    // Needs no check for null, because AddRows passes only places that have a player.
    const A_PlayerNode& player = *State().GetPlayer(place);

    if (look.avatarFrame) AddFrame(row, look.avatarFrame, kAvatar);
    const int frame = RaVuzo_DedeViri::GetUserIconKuanType(player.cVip, look.plainFrame);
    RaVuzo_DedeViri* avatar = RaVuzo_DedeViri::create();
    avatar->initUserIcon(player.iUserID, player.szHeadUrl.Text(), player.iHeadPicture, {70, 70}, frame,
                         frame == look.plainFrame ? 6 : 22, "", player.iHeadProp, 22);
    PutAt(row, avatar, kAvatar);
    // Added after the avatar at the same place, so it's drawn on top of it.
    if (result.m_cBankrupt[place] > 0) AddFrame(row, "VZ_result_icon_pc.png", kAvatar);
    AddCutText(row, player.szNickName.Text(), {26, look.name, kSystem, kLeft}, {-30, 18}, 100);
    AddText(row, FormatText("ID:%d", player.iUserID), {20, look.id, kSystem, kLeft}, {-30, -18});

    // The pips still held count here; a player with no tiles left shows 0.
    int pips = 0;
    for (const Tile tile : State().TilesLeftAt(place)) pips += PipsOf(tile);
    const int kind = result.m_iEndKind;
    const std::string finish = GameText(kGameId, kFinishLines + std::clamp(kind, 0, kTilesInSet));
    const int64_t score = result.m_llScore[place];
    PutText(row, std::to_string(pips), 28, look.value, {120, 0});
    PutText(row, FormatText("%sx%d", finish, kind), 28, look.value, {240, 0});
    PutText(row, Money(result.m_iEndBaseMoney), 28, look.value, {360, 0});
    // Only a gain gets a plus and the yellow colour. Zero is written like a loss, in green and
    // without a sign added.
    PutText(row, score > 0 ? "+" + Money(score) : Money(score), 28,
            score > 0 ? Color3B{255, 228, 78} : Color3B{66, 155, 106}, {480, 0});

    // Empty slots for a whole hand come first. The tiles left are laid over them from the same
    // first place and with the same spacing, so the slots that stay bare show how many were
    // played.
    for (int slot = 0; slot < kHandTiles; ++slot)
        AddFrame(row, look.slot, kFirstSlot + Vec2{kSlotSpace * static_cast<float>(slot), 0});
    auto* tiles = PutAt(row, make<ZuZaduJL_LeaveCard>());
    tiles->initLeaveCard(ZuZaduJL_LeaveCard::kAtOrigin, 0.45f, kSlotSpace, kFirstSlot);
    tiles->AddCards(State().TilesLeftAt(place));
}

void ZuZaduJL_GameResult::AddButtons() {
    const float middle = ScreenMiddle().x;
    ui::Button* change = PutButton(this, "btnChange", "VZ_result_btn_lv.png", "VZ_lb_btn_lv_hz.png",
                                   {middle - 134, 92}, [this] { OnBtnChange(); });
    ui::Button* next = PutButton(this, "btnNext", "VZ_result_btn_h.png", "VZ_lb_btn_h_jx.png",
                                 {middle + 134, 92}, [this] { OnBtnNext(); });
    ui::Button* leave = PutButton(this, "btnLeave", "VZ_result_btn_tc.png", "", AtRightCorner({588, 320}),
                                  [this] { OnBtnQuitGame(); });
    for (ui::Button* button : {change, next, leave}) button->setZoomScale(0.02f);

    // The table's copy counts down: the others' time to get ready is what is left of it.
    uint8_t& seconds = State().m_Result.m_cResultNextTime;
    auto* digits = PutAt(next, LabelAsciiEx::CreateLableAscIIEx("VK_lb_btn_h_jx_num.png", "0123456789"),
                         MiddleOf(*next) + Vec2{46, 6});
    // Shows the starting value at once, since the first tick comes only after a second.
    digits->SetNum(seconds);
    // The reference binds to the byte in State(), not to a local, so it still holds after
    // AddButtons has returned, and what the ticks take off can be seen there.
    const auto tick = [this, digits, &seconds](float) {
        // The check keeps the unsigned byte from wrapping from 0 to 255. From 3 the digits go 2,
        // 1, 0, and the third tick continues; from 0 the first tick does.
        if (seconds > 0) digits->SetNum(--seconds);
        // Last in the tick, because it closes the window that owns the digits.
        if (seconds == 0) Continue();
    };
    schedule(tick, "NextTimer", 1);
}

void ZuZaduJL_GameResult::OnBtnChange() {
    PlayTap();
    CloseGameResult();
    if (m_pGameCallBack) m_pGameCallBack->CallBackChangeTable(1);
}

void ZuZaduJL_GameResult::OnBtnNext() {
    // Only a tap does this. The countdown goes straight to Continue and leaves that setting as it
    // is.
    if (m_pGameCallBack) m_pGameCallBack->CallBackSetTuoGuan(false);
    PlayTap();
    Continue();
}

void ZuZaduJL_GameResult::OnBtnQuitGame() {
    CloseGameResult();
    if (m_pGameCallBack) m_pGameCallBack->CallBackQuitGame();
}

// Shared by the next button and the countdown, so the host gets the same call from both.
void ZuZaduJL_GameResult::Continue() {
    CloseGameResult();
    if (m_pGameCallBack) m_pGameCallBack->CallBackContinue();
}

}  // namespace ns_zuzadujl_qv_game
