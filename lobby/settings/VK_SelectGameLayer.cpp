/*
 * Offers the configured games in pages and enters the one that is tapped, or the first configured
 * one when the time is up. IfShowSelectGameLayer has to run before the window opens, since it
 * fills the static list that onEnter copies. SetShowIntoGame builds one page after another from
 * that copy and starts the countdown anew each time. A tap and the timer both end in EnterGame,
 * which stops the countdown and removes the window.
 */
#include "lobby/settings/VK_SelectGameLayer.h"

#include "app/Dialogs.h"
#include "common/pieces/Pieces.h"
#include "framework/ConfigStore.h"
#include "framework/FormatText.h"
#include "framework/ModalMask.h"
#include "framework/Text.h"
#include "lobby/logic/records/GameNumbers.h"
#include "lobby/main/RunningLobby.h"
#include "lobby/main/UsageLog.h"

namespace {

constexpr int kCountdownTimer = 101;
constexpr size_t kGamesOnPage = 4;
// With kUseQuickChoice.
enum { kChosenByPlayer = 1, kChosenByItself = 2 };

std::string ChoicePictureOf(int game) {
    return game == kSlotZezo ? "VK_yd_zsqb.png" : FormatText("VK_yd_%d.png", game);
}

}  // namespace

VK_SelectGameLayer* VK_SelectGameLayer::sharedSelectGameLayer() {
    // The static reference is weak and doesn't keep a closed window alive; once that is gone, the
    // next call makes another.
    static WeakRef<VK_SelectGameLayer> window;
    if (!window) window = make<VK_SelectGameLayer>();
    return window.get();
}

bool VK_SelectGameLayer::IfShowSelectGameLayer() {
    ReadFastGameData();
    return m_vcShowFastGameID.size() >= 2;
}

void VK_SelectGameLayer::ReadFastGameData() {
    const std::string file = "lobby_base_info.conf", section = "game_fast_select";
    ClearConfInfo(file);
    std::string games;
    GetConfValue(games, FormatText("game_id_%d", g_GlobalGameInfo.m_iLanguageType), file, section);
    // The list for the language comes first: language 3 asks for game_id_3, and only if that is
    // empty does the general game_id count.
    if (games.empty()) GetConfValue(games, "game_id", file, section);
    m_vcShowFastGameID = ToInts(games, ",");
    // The order of the rest is kept, which matters because the timer enters the front one: 5,8,9
    // without 8 becomes 5,9.
    std::erase_if(m_vcShowFastGameID, [](int game) { return !VK_LogicLayer::IfShowGameID(game); });
}

void VK_SelectGameLayer::onEnter() {
    PZGameLayer::onEnter();
    AddSheets(this, {"VK_select_game_word.plist", "VK_lobby_tittle_word.plist"});
    m_vcUsableGameID = m_vcShowFastGameID;
    // Works on the window's copy, so the static list stays whole for OnTimer.
    std::erase_if(m_vcUsableGameID, [](int game) { return !HasPicture(ChoicePictureOf(game)); });
    // Has to leave before SetShowIntoGame, which takes a remainder by the size of this list. No
    // countdown is running yet.
    if (m_vcUsableGameID.empty()) return RemoveSoon(this);

    const Vec2 middle = ScreenMiddle();
    AddModalMask(this, 220);
    PutAt(this, CreatePicture("VK_yd_title.png"), middle + Vec2(0, 245));
    const Handler turnPage = WithClick([this] { SetShowIntoGame(); });
    // Made in any case, but visible only from five games on, since four fit on one page.
    PutAt(this, CreateButton("VK_yd_qh.png", "BtnSwitchGame", turnPage, {.zoom = 0.08f}),
          middle - Vec2(0, 285), 1)
        ->setVisible(m_vcUsableGameID.size() > kGamesOnPage);
    m_pPage = AddGroup(this, middle - Vec2(0, 34));
    m_iNextPageStart = 0;
    SetShowIntoGame();
}

void VK_SelectGameLayer::SetShowIntoGame() {
    constexpr float kWaitSeconds = 10, kApart = 286;
    // Each page starts the ten seconds over, so a player who turns pages isn't cut off.
    SetTimer(kCountdownTimer, kWaitSeconds, 1);
    m_pPage->removeAllChildren();
    const size_t first = m_iNextPageStart, count = std::min(kGamesOnPage, m_vcUsableGameID.size() - first);
    // With six games the first page takes 0 to 3 and the next start is 4. That page has min(4, 6 -
    // 4) = 2 games, and (4 + 2) % 6 = 0 leads back to the beginning. The start always stays below
    // the size, so the subtraction can't wrap.
    m_iNextPageStart = (first + count) % m_vcUsableGameID.size();
    // Centres the row around 0: four games stand at -429, -143, 143 and 429, a single one at 0.
    float x = -kApart / 2 * static_cast<float>(count - 1);
    for (const int game : std::span(m_vcUsableGameID).subspan(first, count)) {
        const auto choose = [this, game](Ref*) {
            LogUse(kUseQuickChoice, kChosenByPlayer, game);
            EnterGame(game);
        };
        PutAt(m_pPage.get(),
              CreateButton(ChoicePictureOf(game), FormatText("BtnChoose%d", game), choose, {.zoom = 0.02f}),
              {x, 0});
        x += kApart;
    }
}

// The first one of the configuration, even if it has no picture.
void VK_SelectGameLayer::OnTimer(int) {
    const int game = m_vcShowFastGameID.empty() ? 0 : m_vcShowFastGameID.front();
    EnterGame(game);
    LogUse(kUseQuickChoice, kChosenByItself, game);
}

void VK_SelectGameLayer::EnterGame(int gameId) {
    // The window isn't gone at once after RemoveSoon, so the countdown is stopped first; otherwise
    // it could enter a second game.
    KillTimer(kCountdownTimer);
    RemoveSoon(this);
    VK_QvLobbyLayer* lobby = RunningLobby();
    // Checked again because a game may have been hidden since the list was read. The window goes
    // away even if no game is entered.
    if (!lobby || !VK_LogicLayer::IfShowGameID(gameId)) return;
    PlayClick();
    lobby->CallBackLobbyEvent(kActionGame + gameId, {}, {}, gameId);
}
