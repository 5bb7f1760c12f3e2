/*
 * Runs the level tabs of the gift window and keeps what is chosen in it. onEnter adds tabs for the
 * levels that aren't bought and selects the first one; SelectLevel sets the current level, lights
 * its tab and calls ChangeUI. The list that onBtnSelectItem opens hands its taps back to
 * ChangeLuckIconByID and ChangeSelectGameID, which write them to the shared model under the
 * current level. While m_bBusy is set, changing the level, stepping back and opening the list are
 * refused.
 */
#include "lobby/gifts/lucky/VK_LuckyTaisGiftLayer.h"

#include "app/Dialogs.h"
#include "common/pieces/Pieces.h"
#include "framework/ModalMask.h"
#include "lobby/gifts/lucky/VK_LuckyTaisGiftSelectLayer.h"
#include "lobby/gifts/talisman/TalismanParts.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/main/RunningLobby.h"

constexpr const char* kTabLight = "Hightlight_Mask";

VK_LuckyTaisGiftLayer::VK_LuckyTaisGiftLayer(IGameBaseCallBack* host, PZGameLayer* parent)
    : VK_QvFristChargeLayer(host, parent, 0) {
    setName("pLuckyTaisGiftLayer");
}

void VK_LuckyTaisGiftLayer::onEnter() {
    PZGameLayer::onEnter();
    AddSheets(this, {"comm_msg_box_res.plist", "VK_lobby_ydxtlb_ui.plist", "VK_lobby_ydxt_ui.plist",
                     "VK_lobby_ydxtlb_word.plist", "VK_game_icon_ui.plist", "VK_game_icon_word_ui.plist"});
    AddModalMask(this);
    PlayWindowSound(true);
    const Vec2 origin = ScreenMiddle() - SideShift();
    ui::Button* back = CreateButton("YD_lb_btn_fh.png", "pBtnClose", [this] { onBtnClose(); });
    FadeInAfter(PutAt(this, back, origin + Vec2{-628, 325}, 11), 0.3f);
    Sprite* strip = AddFrame(this, "YD_lb_xxt.png", origin + Vec2{-618, -9}, {.z = 10});
    for (const int level : {1, 2})
        if (!IsBought(level)) AddTab(strip, level);
    m_pContentNode = AddGroup(this, ScreenMiddle());
    // With both levels bought there is no tab, so no level is selected and the content group stays
    // empty.
    if (!m_vcTabBtn.empty()) SelectLevel(m_vcTabBtn.front()->getTag());
}

void VK_LuckyTaisGiftLayer::AddTab(Node* strip, int level) {
    const bool isFirst = level == 1;
    const Vec2 mark{60, 35}, caption{isFirst ? 144.0f : 155.0f, 35};
    ui::Button* tab = CreateEmptyButton({246, 72}, FormatText("pBtnLevel%d", level),
                                        [this, level] { OnClicLeftRankBtn(level); });
    tab->setTag(level);
    PutAt(strip, tab, {63, isFirst ? 524.0f : 434.0f});
    AddFrame(tab, "YD_lb_xx_wxz.png", mark);
    AddFrame(tab, isFirst ? "YD_lb_pt_d.png" : "YD_lb_gj_d.png", caption);
    // The lit pictures lie over the dim ones in a group of their own, so SelectLevel needs to
    // switch only that group.
    Node* light = AddGroup(tab);
    light->setName(kTabLight);
    AddFrame(light, "YD_lb_xx_btn.png", MiddleOf(*tab));
    AddFrame(light, "YD_lb_xx_xz.png", mark);
    AddFrame(light, isFirst ? "YD_lb_bt_l.png" : "YD_lb_gj_l.png", caption);
    m_vcTabBtn.push_back(tab);
}

void VK_LuckyTaisGiftLayer::SelectLevel(int level) {
    m_iCurLevel = level;
    for (ui::Button* tab : m_vcTabBtn) {
        tab->setTouchEnabled(tab->getTag() != level);
        tab->child(kTabLight)->setVisible(tab->getTag() == level);
    }
    ChangeUI();
}

void VK_LuckyTaisGiftLayer::OnClicLeftRankBtn(int level) {
    PlayClick();
    // The list keeps the level it was opened for, but its taps are stored under m_iCurLevel, so
    // both must stay the same. A tap on a tab while the list is open therefore only closes it; the
    // next tap changes the level.
    if (!m_bBusy && !CloseSelectLayer()) SelectLevel(level);
}

void VK_LuckyTaisGiftLayer::onBtnGotoDZ() {
    PlayClick();
    m_iShowDZ = true;
    ChangeUI();
}

// One step back.
void VK_LuckyTaisGiftLayer::onBtnClose() {
    if (m_bBusy || CloseSelectLayer()) return;
    // From the choices this returns to the offer and clears the flag in the same step; from the
    // offer it closes the window and lets the lobby go on.
    if (!std::exchange(m_iShowDZ, false)) {
        RunLobbyAction(kActionNext);
        return CloseWindow(this);
    }
    PlayClick();
    ChangeUI();
}

// --- the choices

Rect VK_LuckyTaisGiftLayer::AreaOf(LT_SELECT kind) {
    // Turns a middle and a size into a lower left corner and a size: the talisman's 375 by 360
    // around (-200, 62) starts at (-387.5, -118).
    const auto around = [](const Vec2& middle, float width, float height) {
        return Rect(middle - Vec2{width, height} / 2, {width, height});
    };
    return kind == kSelectTalisman ? around({-200, 62}, 375, 360) : around({-200, -184}, 430, 160);
}

std::string VK_LuckyTaisGiftLayer::ClickedKey(LT_SELECT kind) {
    return ForUser(kind == kSelectTalisman ? "LuckyGigt_Click_LUCKID_%d" : "LuckyGigt_Click_GameID_%d");
}

const char* VK_LuckyTaisGiftLayer::RedPointName(LT_SELECT kind) {
    return kind == kSelectTalisman ? "redPoint_lucky" : "redPoint_Game";
}

int VK_LuckyTaisGiftLayer::ChosenTalisman() const {
    // Uses find, since operator[] would add an entry for a level merely by reading it.
    const auto chosen = Model().m_mapSelLuckID.find(m_iCurLevel);
    return chosen == Model().m_mapSelLuckID.end() ? 0 : chosen->second;
}

bool VK_LuckyTaisGiftLayer::HasAllGames() const {
    return std::ranges::all_of(ChosenGames(), [](int game) { return game > 0; });
}

void VK_LuckyTaisGiftLayer::onBtnSelectItem(LT_SELECT kind) {
    if (m_bBusy) return;
    CloseSelectLayer();
    m_pContentNode->removeChildByName(RedPointName(kind));
    UserDefault::getInstance()->setBoolForKey(ClickedKey(kind), true);
    UserDefault::getInstance()->flush();
    m_pSelectLayer = make<VK_LuckyTaisGiftSelectLayer>(this, m_iCurLevel, kind);
    addChild(m_pSelectLayer.get(), 9, "pSelectLayer");
}

bool VK_LuckyTaisGiftLayer::CloseSelectLayer() {
    // The member is emptied before the node is removed. A list that is already gone makes the weak
    // reference null and counts as not open.
    const WeakRef<Node> list = std::exchange(m_pSelectLayer, nullptr);
    if (!list) return false;
    list->removeFromParent();
    return true;
}

void VK_LuckyTaisGiftLayer::ChangeLuckIconByID(int talisman) {
    m_pLuckIconNode->removeAllChildren();
    // Anything below 1 is stored as 0, the value that ChosenTalisman also gives for a level
    // without an entry.
    Model().m_mapSelLuckID[m_iCurLevel] = std::max(talisman, 0);
    if (talisman < 1) return;
    FadeInAfter(PutAt(m_pLuckIconNode, VK_LuckyTaismanSys::CreateLuckTaisIconNode(talisman)), 0.17f, 0.66f);
    AddSkeleton(m_pLuckIconNode, kLadderSkeleton, {"ydf_xz"}, {}, 3);
}

void VK_LuckyTaisGiftLayer::ChangeSelectGameID(int game, bool adds) {
    std::array<int, 3>& games = ChosenGames();
    // A 0 marks a free place. Adding 7 to {5, 0, 9} finds place 1 and gives {5, 7, 9}; removing 5
    // then gives {0, 7, 9}, and the others keep their places. If no place is free, or the game
    // isn't there, nothing changes.
    const size_t place = std::ranges::find(games, adds ? 0 : game) - games.begin();
    if (place == games.size()) return;
    games[place] = adds ? game : 0;
    // The place must be written first, because ShowGame returns null for an empty one; after a
    // removal the motion is thus skipped.
    Node* icon = ShowGame(place);
    if (!icon) return;
    FadeInAfter(icon, 0, 0.17f);
    PlayMotion(m_pGameAni[place], {"rk_k_xz", "rk_k_xz_idle"});
}
