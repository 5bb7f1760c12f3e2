/*
 * Runs the window with the player's own details: an overview, a list of games played and an edit
 * page, all parts of one scene file. onEnter finds the parts, wires the buttons, shows the current
 * page and asks for the game figures, which arrive later through CallBackHandleWebMsg. OnShowType
 * changes pages, and ShowPage alone decides what is visible. Values are read from the shared user
 * record at each refresh, so callbacks only trigger a redraw. Once onExit has cleared m_pRoot,
 * late callbacks no longer touch the parts.
 */
#include "lobby/main/VK_QvLobbyMyDetails.h"

#include "app/Dialogs.h"
#include "common/ComMethod.h"
#include "common/DialogButton.h"
#include "common/LobbyTexts.h"
#include "common/MoneyText.h"
#include "common/TypedText.h"
#include "common/hooks/ActivityCoinHooks.h"
#include "common/hooks/ItemHooks.h"
#include "common/messages/RunBlocking.h"
#include "common/pictures/PropPicture.h"
#include "common/pictures/RaVuzo_DedeViri.h"
#include "common/pieces/Pieces.h"
#include "framework/Text.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "lobby/logic/WebMsgType.h"
#include "lobby/main/Avatars.h"
#include "lobby/main/ProfileParts.h"
#include "lobby/main/VK_QvLobbyMyDetailsVipTips.h"
#include "platform/OsApiBase.h"

namespace {

struct Tab {
    const char *chosen, *picture, *caption;  // the first is what the tab looks like while it's open
    int text;
};
enum TabText { kOverviewText = 579, kGamesText = 580 };
// A tab's index here is the page number given to OnShowType and compared with m_iPage, so the
// order must follow the page numbers.
constexpr Tab kTabs[] = {{"Node_1", "Image_total_info", "Text_total_info", kOverviewText},
                         {"Node_2", "Image_game_info", "Text_game_info", kGamesText}};

constexpr char kEditSeen[] = "show_user_head_point", kUploadHintSeen[] = "vip_show_custom_head_mydetails";
constexpr char kUploadHint[] = "pNodeTips";

// Names and remarks are in many scripts, which the shipped fonts don't have.
ui::Text* SetPlayersText(const Node* parent, const char* name, const std::string& text) {
    auto* label = FindPart<ui::Text>(parent, name);
    if (!label) return nullptr;
    label->setFontName("Arial");
    label->setString(text);
    return label;
}

RefPtr<ui::Widget> CreateGameRow(const OneUserGameInfo& game) {
    constexpr int kCoinsText = 29;
    RefPtr<ui::Widget> row = TakeFromScene("csd/VornHallMyDetailGameInfoNode.csb", "Panel_1");
    SetText(row, "Text_game_name", VK_LogicLayer::GetGameName(game.iGameID));
    SetText(row, "Text_game_num_title", LobbyText(kTextGamesPlayed));
    SetText(row, "Text_game_win_title", LobbyText(kTextWinRate));
    SetText(row, "Text_game_money_title", LobbyText(kCoinsText));
    SetText(row, "Text_game_num", std::to_string(game.iPlayNum));
    // Whole-number division drops the fraction: 7 wins in 9 games give 77%. The 64-bit product
    // keeps a large win count from overflowing, and iPlayNum must not be zero, which
    // RefreshGameInfo ensures.
    SetText(row, "Text_game_win", std::to_string(int64_t{game.iWinNum} * 100 / game.iPlayNum) + "%");
    SetText(row, "Text_game_money", ComMethod::GetMonyString(ToInt64(game.szMoney)));
    return row;
}

}  // namespace

void VK_QvLobbyMyDetails::onEnter() {
    PZGameLayer::onEnter();
    setTouchMode(TouchMode::OneByOne);
    setTouchEnabled(true);
    AddSheets(this, {"VK_lb_player_info.plist", "VK_lb_player_info_2.plist", "VK_lobby_kuang_commmon.plist",
                     "VK_prop_img_ui.plist", "VK_lobby_ydxt_ui.plist", "comm_msg_box_res.plist"});
    m_pRoot = AddScene(this, "csd/VornHallMyDetailLayer.csb");
    CoverScreen(m_pRoot, "Image_40");
    m_pContent = PartOf(m_pRoot, "Node_Content");
    m_pTotalInfo = PartOf(m_pContent, "Node_right_total_info");
    m_pGameInfo = PartOf(m_pContent, "Node_right_game_info");
    m_pEdit = PartOf(m_pContent, "Node_right_revise");

    // This comes before the pages and values are shown, because it records the money label's place
    // and size, which ShowMoney starts from.
    FillScene();
    ShowHints();
    ShowPage();
    ShowUserIcoSexNickName();
    // A frame is still recorded for the user but FrameInUse gives none: its time is over.
    if (User().iUsePropID1 > 0 && !FrameInUse()) ShowExpiredFrame();
    VK_LogicLayer::shareLogicLayer()->SendGetUserGameInfo(User().iUserID, this);
    PlayWindowSound(true);
    ComMethod::DoPopAni(m_pRoot, 0.75f, true);
    if (!FindPart(m_pRoot, "Node_Content")) RemoveSoon(this);  // it has no cross either
}

void VK_QvLobbyMyDetails::FillScene() {
    enum { kPictureText = 575, kFrameText = 576, kRemarkText = 577, kVipText = 578, kNoGamesText = 616 };
    SetText(m_pEdit, "Text_12_0_0", LobbyText(kPictureText));
    SetText(m_pEdit, "Text_12_0_0_0", LobbyText(kFrameText));
    SetText(m_pEdit, "Text_12_0_0_0_0", LobbyText(kRemarkText));
    SetText(m_pGameInfo, "Test_Tips_No", LobbyText(kNoGamesText));
    SetText(m_pTotalInfo, "Text_VIP_0", LobbyText(kVipText));
    PutInto(m_pRoot, "Node_Tittle", CreateFrame("VK_grxx_title.png"));

    const Node* tabs = FindPart(m_pContent, "Node_top_button");
    for (int page = 0; page < static_cast<int>(std::size(kTabs)); ++page) {
        const Tab& tab = kTabs[page];
        const Node* chosen = FindPart(tabs, tab.chosen);
        SetText(tabs, tab.caption, LobbyText(tab.text));
        // The caption exists twice, in the plain tab and in its open look, and both need the text.
        SetText(chosen, tab.caption, LobbyText(tab.text));
        // The touch area is inside the open look, so that node must stay visible to touches even
        // while its tab is closed; ShowPage therefore changes only its opacity.
        OnClick(chosen, tab.picture, [this, page] { OnShowType(page); });
    }
    OnClick(m_pContent, "Image_head_btn", [this] { OnShowType(kEditPage); });
    OnClick(m_pContent, "Button_revise", [this] { OnShowType(kEditPage); });
    OnClick(m_pContent, "Button_1", [this] { onBtnClose(); });
    OnClick(m_pContent, "Button_copy", [this] { CopyUserId(); });
    OnClick(m_pContent, "Button_changname", [this] { ShowCardTips(kNameCard); });
    OnClick(m_pTotalInfo, "Image_Btn_Add", [this] { onBtnDrawLuckyTails(); });
    OnClick(m_pTotalInfo, "Image_YD", [this] { onBtnCheckLuckyTails(); });

    m_bOffersFrames = HasFlag(UserFlag::kHeadFrames);
    if (!m_bOffersFrames) PlaceFewerChoices();
    const Node* money = FindPart<ui::TextWidget>(m_pContent, "Text_money");
    // The place from the scene is kept once, so ShowMoney's shift starts from it each time and
    // doesn't add up over refreshes.
    if (money) m_moneyPlace = money->getPosition();
    if (const auto* text = dynamic_cast<const ui::Text*>(money)) m_fMoneySize = text->getFontSize();
}

void VK_QvLobbyMyDetails::ShowHints() {
    constexpr int kOwnPictureText = 679;
    Node* edit = FindPart(m_pContent, "Button_revise");
    // Two marks steer this. The upload hint is marked seen as soon as it's shown, the edit mark
    // only when the edit page opens. So a new player gets dot and hint at first, then the dot
    // alone until editing, then nothing.
    if (!edit || (HasSeen(kEditSeen) && HasSeen(kUploadHintSeen))) return;
    AddRedDot(edit, {38, 35});
    if (HasSeen(kUploadHintSeen)) return;
    AddHint(m_pContent, kUploadHint, kOwnPictureText, kArrowBottom, PlaceIn(m_pContent, edit) + Vec2{0, 10},
            5);
    RememberSeen(kUploadHintSeen);
}

void VK_QvLobbyMyDetails::onExit() {
    PZGameLayer::onExit();
    // A null m_pRoot is what the callbacks and OnShowType test before they touch the scene.
    m_pRoot = m_pContent = m_pTotalInfo = m_pGameInfo = m_pEdit = nullptr;
}

// The host is told to refresh before the window goes, so it can show what was changed here.
void VK_QvLobbyMyDetails::onBtnClose() {
    PlayWindowSound(false);
    m_pHost.Call(&IGameBaseCallBack::CallBackRefreshUserInfo);
    RemoveSoon(this);
}

void VK_QvLobbyMyDetails::CopyUserId() {
    PlayClick();
    OsApiBase::shareOsApi()->CopyTextToSysClipBoard(std::to_string(User().iUserID));
    Tell(this, kTextIdCopied, kMsgStrip, 1.5f);
}

// Game figures are redrawn only on result 0, while the reply to a save goes to HandleSaved with
// whatever result it has, so failures are dealt with there.
void VK_QvLobbyMyDetails::CallBackHandleWebMsg(int type, int result, const std::string& text) {
    if (!m_pRoot) return;
    if (type == kWebGetUserGameInfo && result == 0) RefreshGameInfo();
    if (type == kWebNewSetUserInfo) HandleSaved(result, text);
}

// Passes the news on to the host first, then redraws its own values.
void VK_QvLobbyMyDetails::CallBackRefreshUserInfo() {
    m_pHost.Call(&IGameBaseCallBack::CallBackRefreshUserInfo);
    ShowUserIcoSexNickName();
}

// --- pages

void VK_QvLobbyMyDetails::OnShowType(int page) {
    // Numbers outside the pages are ignored. Before the scene is loaded the page is only stored,
    // and onEnter opens it, so a caller can choose the first page in advance.
    if (page < kTotalInfo || page > kEditPage) return;
    m_iPage = page;
    if (m_pRoot) ShowPage();
}

void VK_QvLobbyMyDetails::ShowPage() {
    const bool isEditing = m_iPage == kEditPage;
    const Node* tabs = FindPart(m_pContent, "Node_top_button");
    for (int page = 0; page < static_cast<int>(std::size(kTabs)); ++page) {
        // A tab that can't be seen still hears touches.
        if (Node* chosen = FindPart(tabs, kTabs[page].chosen)) chosen->setOpacity(page == m_iPage ? 255 : 0);
    }
    SetShown(m_pContent, "Node_top_button", !isEditing);
    SetShown(m_pContent, "Button_revise", !isEditing);
    SetShown(m_pContent, "Button_changname", isEditing);
    // While editing, a tap on the head would open the edit page again, and BeginEditing would set
    // m_iFrame back to the frame in use.
    if (auto* head = FindPart<ui::Widget>(m_pContent, "Image_head_btn")) head->setTouchEnabled(!isEditing);

    m_pTotalInfo->setVisible(m_iPage == kTotalInfo);
    m_pGameInfo->setVisible(m_iPage == kGameInfo);
    m_pEdit->setVisible(isEditing);
    PutInto(m_pContent, "Node_head", CreateProfileAvatar(User().iShowID, FrameInUse()));
    switch (m_iPage) {
        case kTotalInfo: return RefreshTotalInfo();
        case kGameInfo: return RefreshGameInfo();
        case kEditPage: return BeginEditing();
    }
}

// Opening the page settles both hints: the dot is a child of the edit button and goes with its
// children, the upload hint is found by name. The frame choice starts from the one in use.
void VK_QvLobbyMyDetails::BeginEditing() {
    RememberSeen(kEditSeen);
    if (Node* edit = FindPart(m_pContent, "Button_revise")) edit->removeAllChildren();
    m_pContent->removeChildByName(kUploadHint);
    m_iFrame = FrameInUse();
    RefreshReviseInfo();
}

void VK_QvLobbyMyDetails::ShowUserIcoSexNickName() {
    // Refreshes can come from outside, also when the scene isn't there.
    if (!m_pRoot) return;
    PutInto(m_pContent, "Node_head", CreateProfileAvatar(User().iShowID, FrameInUse()));
    SetText(m_pContent, "Text_id", "ID:" + std::to_string(User().iUserID));
    SetPicture(m_pContent, "Image_sex", SexIcon(User().iSex));
    ComMethod::CutTTFWidth(SetPlayersText(m_pContent, "Text_name", User().szNickName), 178);
    ShowMoney();

    const bool hasActivity = ActivityCoinHooks::activityRuns();
    for (const char* name : {"Text_act_coin", "Image_bg_act_coin", "Image_act_icon"}) {
        SetShown(m_pContent, name, hasActivity);
    }
    if (hasActivity) {
        SetPicture(m_pContent, "Image_act_icon", VK_LogicLayer::GetActIconSprName(kActivityCoinInWindow));
        SetText(m_pContent, "Text_act_coin", ComMethod::GetMonyString(User().iActiCoin, kGrouped));
    }
    ShowRemark();
}

// The amount passed in is ignored; ShowMoney reads the user record, together with the other
// balances.
void VK_QvLobbyMyDetails::CallBackRefreshMoney(int64_t) {
    if (m_pRoot) ShowMoney();
}

void VK_QvLobbyMyDetails::ShowMoney() {
    constexpr float kWide = 200, kTooWide = 210, kSmallSize = 20;
    SetText(m_pContent, "Text_lottry", ComMethod::GetMonyString(User().iLottery, kGrouped));
    SetText(m_pContent, "Text_zs", ComMethod::GetMonyString(User().iDiamondNum, kGrouped));
    auto* money = FindPart<ui::TextWidget>(m_pContent, "Text_money");
    if (!money) return;
    // The full size must be back before measuring, or a text shrunk last time would measure too
    // narrow and the checks below would go wrong.
    SetFontSize(money, m_fMoneySize);
    money->setString(ComMethod::GetMonyString(User().iMoney, kGrouped));
    const float width = money->getContentSize().width;
    // A width of 195 stays in place, 205 moves right by 5, and 215 moves by 5 and also gets the
    // small size. The width is the one measured at full size.
    money->setPosition(m_moneyPlace + Vec2{width > kWide ? 5.0f : 0, 0});
    if (width > kTooWide) SetFontSize(money, kSmallSize);
}

void VK_QvLobbyMyDetails::ShowRemark() {
    const std::string remark = WithFewLines(User().szSignature);
    SetPlayersText(m_pTotalInfo, "Text_1", remark.empty() ? LobbyText(kTextNoSignature) : remark);
}

// Runs both when the games tab opens and when the figures arrive, so it rebuilds the list from
// nothing. Before the reply there may be no entry for the player, and the list stays empty.
void VK_QvLobbyMyDetails::RefreshGameInfo() {
    auto* list = FindPart<ui::ListView>(m_pGameInfo, "ListView");
    if (!list) return;
    list->setScrollBarEnabled(false);
    list->removeAllItems();
    const auto& known = VK_LogicLayer::shareLogicLayer()->m_mapUserGameInfo;
    const auto own = known.find(User().iUserID);
    if (own != known.end()) {
        for (const OneUserGameInfo& game : own->second.second) {
            // Skipping games never played also keeps CreateGameRow from dividing by zero.
            if (game.iPlayNum <= 0 || !VK_LogicLayer::IfAllowedGameID(game.iGameID)) continue;
            if (const RefPtr<ui::Widget> row = CreateGameRow(game)) list->pushBackCustomItem(row);
        }
    }
    // This counts the rows made, not the games received: if all were skipped, the notice still
    // appears.
    SetShown(m_pGameInfo, "Test_Tips_No", list->getItems().empty());
}

// --- a frame whose time is over

void VK_QvLobbyMyDetails::ShowExpiredFrame() {
    constexpr int kTimeIsOverText = 677;
    Node* notice = AddScene(this, "csd/VornHallMyDetailKuangOverTimeNode.csb", 10);
    Node* box = FindPart(notice, "Image_bg");
    // Without its box the notice would have no content to show, so it's taken away again and the
    // frame stays recorded.
    if (!box) return notice->removeFromParent();
    SetText(notice, "Text_1", LobbyText(kTimeIsOverText));
    Sprite* frame = CreatePropPicture(ItemHooks::propLook(User().iUsePropID1));
    frame->setScale(0.7f);
    PutInto(notice, "Node_head", frame);
    // The notice goes first, then the frame is taken off; nothing changes until the player
    // confirms.
    ui::Button* confirm = CreateDialogButton(ButtonColor::Green, kCaptionOk, [this, notice] {
        PlayClick();
        notice->removeFromParent();
        TakeOffExpiredFrame();
    });
    confirm->setScale(0.7f);
    PutInto(notice, "Node_Btn", confirm);
    ComMethod::DoPopAni(box, 0.75f, true);
}

void VK_QvLobbyMyDetails::TakeOffExpiredFrame() {
    constexpr int kNoProp = 0, kTakeOff = 0;
    RunBlocking(
        this, [] { return Logic().SendUserUsedPropReq(kNoProp, kTakeOff); },
        [this] {
            // The record is cleared before the edit page opens, since that page reads the frame in
            // use while it's built. It also stops onEnter from showing the notice again next time.
            User().iUsePropID1 = 0;
            OnShowType(kEditPage);
        });
}
