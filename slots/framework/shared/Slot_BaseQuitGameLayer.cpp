/*
 * Offers three other slot games when a player is about to leave one. On entering it loads the
 * sheets, lets GetGameID gather candidates and either draws the window or, with fewer than three,
 * hands over to the main screen's default exit and removes itself. The buttons report the choice
 * to VK_LogicLayer and let the main screen do the leaving. The main screen is held weakly and is
 * checked before each call.
 */
#include "slots/framework/shared/Slot_BaseQuitGameLayer.h"

#include <algorithm>

#include "app/BaseGlobal.h"
#include "common/LobbyTexts.h"
#include "common/pieces/Pieces.h"
#include "framework/ConfigStore.h"
#include "framework/FormatText.h"
#include "framework/ModalMask.h"
#include "lobby/logic/UsageType.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "lobby/logic/records/GameNumbers.h"
#include "lobby/main/LobbyAction.h"
#include "slots/framework/screen/Slot_BaseMainUILayer.h"

namespace SLOTCOMMON_NS {

namespace {

// Both the number of icons drawn and the fewest suggestions for which the window appears.
constexpr size_t kShown = 3;
constexpr int kQuestionText = 56;
enum { kReportOtherGame = 0, kReportConfirm = 1 };
constexpr const char* kConf = "slot_game_quit_recommend.conf";

std::string IconOf(int gameId) { return FormatText("VK_game_icon_%d.png", gameId); }

// A list of the file, which may be new each time; in any order.
std::vector<int> ReadGames(const char* name) {
    std::string text;
    GetConfValue(text, name, FileUtils::getInstance()->getWritablePath() + kConf, "game");
    return BaseGlobal::StringToIntAarry(text, ",");
}

std::vector<int> Shuffled(std::vector<int> games) {
    // Swaps the last open place with a random one up to and including itself, then shortens the
    // range by one. Random::between includes its upper bound, hence the - 1. Lists of none or one
    // come back unchanged.
    for (size_t left = games.size(); left > 1; --left)
        std::swap(games[left - 1], games[Random::between(0, static_cast<int>(left) - 1)]);
    return games;
}

void AddButton(Node* panel, const char* name, const char* picture, const char* caption, const Vec2& place,
               Click click) {
    ui::Button* button = CreateButton(picture, name, std::move(click), {.scale = 0.8f, .zoom = 0.1f});
    AddFrame(PutAt(panel, button, place), caption, MiddleOf(*button));
}

}  // namespace

Slot_BaseQuitGameLayer::Slot_BaseQuitGameLayer(Slot_BaseMainUILayer* screen, int gameId)
    : m_pMainUILayer(screen), m_iGameID(gameId) {}

void Slot_BaseQuitGameLayer::onEnter() {
    PZGameLayer::onEnter();
    // Must come before GetGameID, because CheckGameIDCan accepts a game only if its icon is among
    // the loaded frames.
    AddSheets(this, {"bs_slot_quit_ui.plist", "VK_game_icon_ui.plist", "VK_game_icon_word_ui.plist",
                     "basegame_msg_box_word.plist"});
    const std::vector<int> games = GetGameID();
    if (games.size() >= kShown) return Draw(games);
    if (m_pMainUILayer) m_pMainUILayer->CallBackDefaultExitGame();
    OnBtnCancel(nullptr);
}

bool Slot_BaseQuitGameLayer::CheckGameIDCan(int gameId) {
    return gameId > 0 && gameId != m_iGameID && VK_LogicLayer::IfSlotGameGameID(gameId) &&
           SpriteFrameCache::getInstance()->getSpriteFrameByName(IconOf(gameId));
}

std::vector<int> Slot_BaseQuitGameLayer::GetGameID() {
    ClearConfInfo(FileUtils::getInstance()->getWritablePath() + kConf);
    std::vector<int> games;
    // The limit counts what this call has added, so games that are refused or already in the list
    // don't use it up.
    const auto add = [&](const std::vector<int>& more, size_t most) {
        const size_t before = games.size();
        for (const int game : more) {
            if (games.size() - before == most) break;
            if (CheckGameIDCan(game) && !std::ranges::count(games, game)) games.push_back(game);
        }
    };
    // A missing key gives 0, which CheckGameIDCan refuses.
    add({UserDefault::getInstance()->getIntegerForKey("beforeIntoSlotsGameID")}, 1);
    // With a previous game the list begins with that and one alike; without it, with up to two
    // alike. That leaves the third place to a popular game. The later sources may bring the list
    // above three, and Draw uses just the first three.
    add(GamesAlike(games), games.empty() ? 2 : 1);
    add(Shuffled(ReadGames("peoplemax")), kShown);
    add(Shuffled({kSlotRivo, kSlotZezo, kSlotMahjong2, kSlotJjbx}), kShown);
    return games;
}

// Only a group in which there are no others gives way to the next one, not one whose games can't be played.
std::vector<int> Slot_BaseQuitGameLayer::GamesAlike(const std::vector<int>& chosen) const {
    // If this game is 5, type0 holds only 5 and type1 holds 5, 8 and 9, the result is 8 and 9 in
    // random order and type2 isn't read. Games already chosen are taken out too, so a group may
    // run empty through them.
    for (const char* group : {"type0", "type1", "type2"}) {
        std::vector<int> games = ReadGames(group);
        if (!std::ranges::count(games, m_iGameID)) continue;
        std::erase_if(games,
                      [&](int game) { return game == m_iGameID || std::ranges::count(chosen, game) > 0; });
        if (!games.empty()) return Shuffled(std::move(games));
    }
    return {};
}

// Needs at least three games, which onEnter has checked.
void Slot_BaseQuitGameLayer::Draw(const std::vector<int>& games) {
    AddModalMask(this);
    Sprite* panel = AddFrame(this, "slot_tc_bg.png");
    const float middle = MiddleOf(*panel).x;
    AddFrame(panel, "slot_vk_tc_bt_wz.png", {middle, 401});
    AddText(panel, VK_QvActivityTTFText::g_szActivityText[kQuestionText], {26, {255, 209, 100}},
            {middle, 331});

    AddButton(panel, "BtnCancel", "Slot_btn_M_RD.png", "slot_vk_tc_btn_qx.png", {487, 54},
              [this](Ref* sender) { OnBtnCancel(sender); });
    AddButton(panel, "BtnConfirm", "Slot_btn_M_GN.png", "slot_vk_tc_btn_wz.png", {201, 54},
              [this](Ref* sender) { OnBtnConfirm(sender); });
    for (size_t i = 0; i < kShown; ++i) {
        auto* icon = ui::Button::create(IconOf(games[i]), "", "", ui::TextureResType::Plist);
        icon->setScale(0.8f);
        icon->setZoomScale(0);
        icon->setTag(games[i]);
        // The icons stand at middle - 203, middle and middle + 203. The cast comes before the
        // subtraction because i is unsigned and 0 - 1 would wrap around.
        icon->setPosition({middle + 203 * (static_cast<float>(i) - 1), 208});
        icon->addClickEventListener([this](Ref* sender) { OnBtnGame(sender); });
        panel->addChild(icon);
    }
}

void Slot_BaseQuitGameLayer::OnBtnGame(Ref* button) {
    const auto* icon = dynamic_cast<Node*>(button);
    if (!icon) return;
    const int game = icon->getTag();
    VK_LogicLayer* logic = VK_LogicLayer::shareLogicLayer();
    log("m_iSlotQuitEvent is OnBtnGame [%d]", logic->m_iSlotQuitEvent);
    // Set before OnBtnSureExitGame, so that the chosen game is already in place when the leaving
    // begins.
    logic->m_iSlotQuitEvent = kActionGame + game;
    if (m_pMainUILayer) m_pMainUILayer->OnBtnSureExitGame(nullptr);
    logic->RecordGameStateNew2(kUseSlotQuit, kReportOtherGame, m_iGameID, game);
}

// Leaves m_iSlotQuitEvent as it is and reports only the game being left, as no other was chosen.
void Slot_BaseQuitGameLayer::OnBtnConfirm(Ref*) {
    if (m_pMainUILayer) m_pMainUILayer->OnBtnSureExitGame(nullptr);
    VK_LogicLayer::shareLogicLayer()->RecordGameStateNew2(kUseSlotQuit, kReportConfirm, m_iGameID);
}

void Slot_BaseQuitGameLayer::OnBtnCancel(Ref*) { removeFromParent(); }

}  // namespace SLOTCOMMON_NS
