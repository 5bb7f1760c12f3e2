/*
 * Builds the window of rules and switches between its games. onEnter makes the frame, gathers the
 * games, adds a tab for each and then lets ShowGame choose one; onTouchEnded later calls ShowGame
 * for the row under the finger. m_vcTabs joins a game to its row, its two looks and its page, so
 * it must be filled before ShowGame can show anything.
 */
#include "lobby/rules/VK_RulerLayer.h"

#include <algorithm>

#include "app/Dialogs.h"
#include "common/pieces/Pieces.h"
#include "framework/ModalMask.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "lobby/logic/records/GameNumbers.h"
#include "lobby/rules/RuleList.h"
#include "lobby/rules/VK_RulerPage.h"

namespace {

constexpr float kTabWidth = 268;

// The last game is taken out before it's put in front, so it can't appear twice: with 5 played
// last, {3, 5, 7} becomes {5, 3, 7}. The filter runs after that, so a last game without rules goes
// as well.
std::vector<int> GamesWithRules() {
    const int last = UserDefault::getInstance()->getIntegerForKey("lastIntoGameID");
    std::vector<int> games = VK_LogicLayer::m_vcShowGamID;
    std::erase(games, last);
    games.insert(games.begin(), last);
    std::erase_if(games, [](int game) {
        return !VK_LogicLayer::IfAllowedGameID(game) || !VK_LogicLayer::IfShowInRule(game);
    });
    return games;
}

Node* AddTabLook(Node* row, const char* picture, int game, const Color3B& color) {
    Sprite* look = AddStretched(row, picture, {kTabWidth, 84}, MiddleOf(*row));
    AddText(look, VK_LogicLayer::GetGameName(game), {30, color, kBold}, MiddleOf(*look));
    return look;
}

Node* CreateRulePage(int game) {
    switch (game) {
        case kZuzaduGame: return make<VK_RulePageZuzaduNormal>();
        case kZuzaduBetGame: return make<VK_RulePageZuzaduBet>();
        case kQiuQiuGame: return make<VK_RulePageQiuQiu>();
        default: return Node::create();
    }
}

}  // namespace

void VK_RulerLayer::onEnter() {
    PZGameLayer::onEnter();
    AddPlist("VK_lobby_rule_and_bull.plist");
    AddModalMask(this, 180);
    m_pFrame = AddLobbyFrame(this, "VK_gz_title.png", kBigFrame, [this] { CloseWindow(); });
    AddStretched(m_pFrame.get(), "VK_tc_bg.png", {870, 510}, {125, -18});
    PlayWindowSound(true);

    const std::vector<int> games = GamesWithRules();
    // The choice below may read front(), which needs at least one game.
    if (games.empty()) return CloseWindow();
    AddTabs(games);
    ShowGame(std::ranges::count(games, m_iFirstShowGameID) > 0 ? m_iFirstShowGameID : games.front());
    setTouchMode(TouchMode::OneByOne);
    setTouchEnabled(true);
}

void VK_RulerLayer::onExit() {
    PZGameLayer::onExit();
    m_vcTabs.clear();
}

void VK_RulerLayer::CloseWindow() { ::CloseWindow(this); }

void VK_RulerLayer::AddTabs(const std::vector<int>& games) {
    m_pTabList = AddRuleList(m_pFrame.get(), {kTabWidth, 470}, {-578, -262});
    // Lets touches on the list through to this layer, whose onTouchEnded picks the tab.
    m_pTabList->setSwallowTouches(false);
    for (const int game : games) {
        ui::Layout* row = AddRuleRow(m_pTabList.get(), {kTabWidth, 88});
        m_vcTabs.push_back({game, row, AddTabLook(row, "VK_gg_btn_r.png", game, {255, 127, 133}),
                            AddTabLook(row, "VK_gg_btn_y.png", game, {168, 4, 54})});
    }
}

void VK_RulerLayer::ShowGame(int gameId) {
    for (Tab& tab : m_vcTabs) {
        const bool isChosen = tab.game == gameId;
        tab.selected->setVisible(isChosen);
        tab.normal->setVisible(!isChosen);
        // A page is made the first time its game is chosen and only hidden afterwards, so coming
        // back to it builds nothing anew.
        if (isChosen && !tab.page) tab.page = PutAt(m_pFrame.get(), CreateRulePage(gameId));
        if (tab.page) tab.page->setVisible(isChosen);
    }
}

// A finger that has hardly moved the list chooses a tab.
void VK_RulerLayer::onTouchEnded(Touch* touch, Event*) {
    constexpr float kLeastDrag = 20;
    const Vec2 start = touch->getStartLocation(), end = touch->getLocation();
    // The touch must begin on the list, and only its vertical way counts: from y 300 to 310 it
    // chooses, to 320 it doesn't. The row is looked up where the finger was lifted.
    if (!m_pTabList || !m_pTabList->hitTest(start) || std::abs(end.y - start.y) >= kLeastDrag) return;
    const auto tab = std::ranges::find_if(m_vcTabs, [&end](const Tab& it) { return it.row->hitTest(end); });
    if (tab == m_vcTabs.end()) return;
    ShowGame(tab->game);
    PlayClick();
}
