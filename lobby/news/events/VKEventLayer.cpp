/*
 * Shows the open events as a list of tabs with the chosen event's page beside it. DrawEventLayer
 * builds everything from the list in Logic(), and DrawCalendar adds the tabs and has one chosen.
 * Each choice passes through CallBackEventItem, which sets m_pSelected, swaps the page, records
 * the look and clears the dot. Report and OnBtnDetails read m_pSelected and so need a chosen tab.
 */
#include "lobby/news/events/VKEventLayer.h"

#include <algorithm>

#include "app/Dialogs.h"
#include "app/GameSceneBase.h"
#include "common/ComMethod.h"
#include "common/sound/GameSound.h"
#include "framework/ModalMask.h"
#include "framework/Text.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/main/UsageLog.h"
#include "lobby/news/events/EventData.h"
#include "lobby/news/events/QvEventContentLayer.h"
#include "lobby/news/shared/NewsParts.h"

namespace {

// The values are sent as the report's subState, so their order matters to whoever reads the
// reports.
enum BoardReport { kBoardPoppedUp, kBoardOpened, kEventFollowed, kEventChosen };

// None unless it's meant for this version of the application.
std::optional<QvEventContentLayer::Button> ReadPageButton(const EventConditions& conditions) {
    const std::vector<std::string> versions = conditions.Parts("btn_version"),
                                   at = conditions.Parts("btn_pos");
    const int version = VK_LogicLayer::m_LobbyInfo.iVersion;
    // Both ends count: "3&7" gives the button to versions 3 to 7. Without exactly two numbers
    // there is no button.
    if (versions.size() != 2 || version < ToInt(versions[0]) || version > ToInt(versions[1])) return {};
    QvEventContentLayer::Button button{
        .caption = conditions.Text("btn_title"),
        .scale = std::strtof(conditions.Text("btn_scale", "1").c_str(), nullptr)};
    if (at.size() == 2) button.place = {static_cast<float>(ToInt(at[0])), static_cast<float>(ToInt(at[1]))};
    return button;
}

}  // namespace

void VKEventLayer::onEnter() {
    PZGameLayer::onEnter();
    AddSheets(this, {"VK_event_ui.plist", "VK_lobby_kuang_commmon.plist"});
    PlayWindowSound(true);
    DrawEventLayer();
    EventData::GetInstance()->Flush();  // what AddTab has recorded
}

void VKEventLayer::DrawEventLayer() {
    const Vec2 middle = ScreenMiddle();
    removeAllChildren();
    m_vcTabs.clear();
    // Runs again after a new request, when the old tabs have just been removed. A selection left
    // over would point to a tab that is no longer on the board.
    m_pSelected = nullptr;
    AddModalMask(this, 180);
    Node* panel = AddStretched(this, "VK_adlb_bg.png", {1040, 566}, middle, {.insets = {358, 154, 90, 57}});
    AddFrame(panel, "VK_adlb_bg_img.png", {81, 113});
    m_pRoot = AddGroup(this, middle);
    m_pContent = AddGroup(m_pRoot, {104, 0});
    DrawCalendar();
    // AddDecoration runs while this list is being built, so its pictures and the close button are
    // added last and lie above the tabs and the page.
    for (Node* part : {panel, m_pRoot.get(), AddDecoration()}) ComMethod::RunViewShowAction(part, 1);
}

Node* VKEventLayer::AddDecoration() {
    constexpr std::pair<const char*, Vec2> kPictures[] = {
        {"VK_adlb_light_1.png", {-531, 224}},     {"VK_adlb_light_2.png", {-218, 278}},
        {"VK_adlb_light_3.png", {425, 284}},      {"VK_adlb_light_4.png", {528, 205}},
        {"VK_adlb_bg_mask.png", {-500.2f, -269}}, {"VK_adlb_title.png", {-414, 287}},
    };
    Node* decoration = AddGroup(this, ScreenMiddle());
    for (const auto& [frame, place] : kPictures) AddFrame(decoration, frame, place);
    PutAt(decoration,
          CreateButton("VK_btn_close.png", "BtnClose", [this](Ref* sender) { OnBtnClose(sender); }),
          {517, 280});
    return decoration;
}

void VKEventLayer::DrawCalendar() {
    constexpr int kNoEventText = 770;
    m_pList = AddVerticalList(m_pRoot, {200, 525}, {-514.5f, -276});
    for (const LobbyEventDataItem& event : Logic().m_vcLobbyEvent)
        if (CheckAccountEnableShow(event) && IsNowOpen(event)) AddTab(event);
    if (m_vcTabs.empty())
        QvEventContentLayer::AddNothingToShow(m_pContent, LobbyText(kNoEventText));
    else
        ChooseFirstTab();
}

// To be listed is to have popped up.
void VKEventLayer::AddTab(const LobbyEventDataItem& event) {
    auto* tab = make<QvSingleEventItem>(
        event, [this](QvSingleEventItem* tapped) { CallBackEventItem(tapped, false); });
    m_pList->pushBackCustomItem(tab);
    m_vcTabs.push_back(tab);
    // Asked before any tab is chosen, since choosing one records the click that makes its event
    // old.
    if (EnableNewXHDTips(event)) tab->AddNewFlag();
    if (event.iPopKind == kPopsOnce) EventData::GetInstance()->AddOncePopRecord(GetEventKey(event));
    if (event.iPopKind == kPopsDaily) EventData::GetInstance()->AddDailyPopRecord(GetEventKey(event));
}

void VKEventLayer::ChooseFirstTab() {
    // A board opened for a certain event shows that one and skips the board's own report below.
    // Otherwise the first tab with a dot is chosen, or else simply the first.
    if (QvSingleEventItem* wanted = FindTab(m_iFirstEventID)) return CallBackEventItem(wanted, false);
    const auto fresh = std::ranges::find_if(m_vcTabs, [](const auto& tab) { return tab->HasNewFlag(); });
    CallBackEventItem(fresh != m_vcTabs.end() ? *fresh : m_vcTabs.front(), false);
    // Comes after CallBackEventItem because Report reads m_pSelected.
    Report(m_iFirstEventID == kFromButton ? kBoardOpened : kBoardPoppedUp);
}

QvSingleEventItem* VKEventLayer::FindTab(int eventId) const {
    for (QvSingleEventItem* tab : m_vcTabs)
        if (tab->ShownEvent().iEventID == eventId) return tab;
    return nullptr;
}

void VKEventLayer::CallBackJumpDetail(int eventId) {
    if (QvSingleEventItem* tab = FindTab(eventId)) CallBackEventItem(tab, true);
}

void VKEventLayer::CallBackEventItem(QvSingleEventItem* tab, bool jumps) {
    constexpr int kFirstFarTab = 8;
    // Another tap on the chosen tab neither loads the page again nor reports.
    if (tab == m_pSelected) return;
    m_pSelected = tab;
    ShowPage(tab->ShownEvent());
    AddClickEventRecord(tab->ShownEvent());
    tab->RemoveNewFlag();
    for (QvSingleEventItem* other : m_vcTabs) other->ShowSelected(other == tab);
    const int index = m_pList->getIndex(tab);
    if (!jumps)
        Report(kEventChosen);
    else if (index >= kFirstFarTab)
        m_pList->scrollToItem(index, {0.5f, 0}, {0.5f, 0.5f}, 0.01f);
}

void VKEventLayer::ShowPage(const LobbyEventDataItem& event) {
    const EventConditions conditions(event);
    // Taking the old page off the stage runs its onExit, which ends its wait for a picture; a late
    // answer can't reach it.
    m_pContent->removeAllChildren();
    auto* page = make<QvEventContentLayer>(event.szPictureUrl.Text(), ReadNewsArea(conditions.Parts("area")),
                                           ReadPageButton(conditions));
    page->SetClickHandle([this] { OnBtnDetails(); });
    m_pContent->addChild(page);
}

void VKEventLayer::Report(int subState) const {
    const LobbyEventDataItem& event = m_pSelected->ShownEvent();
    Logic().RecordGameStateNew2(kUseEvents, subState, 0, event.iEventID, 0,
                                TitleForReport(event.szTitle.Text()));
}

void VKEventLayer::OnBtnDetails() {
    constexpr int kEventIsOverText = 124;
    GameSound::shareGameSound()->PlaySoundFile("button");
    const LobbyEventDataItem& event = m_pSelected->ShownEvent();
    // The list was filtered when it was drawn, and the event may have ended while the board stayed
    // open.
    if (!IsNowOpen(event))
        return GameSceneBase::ShowMsgBox(0, g_szBaseText[kEventIsOverText], kMsgStrip, this, {}, {}, 2);
    const NewsAction action = GetEventParam(event);
    if (action.id == kActionNext) return;
    // Asked before LeaveNews, which may change what is on stage. After that call only this flag
    // and the copied action are used, not the event, which belongs to a tab.
    const bool hasLobby = RunningLobby();
    if (hasLobby) Report(kEventFollowed);
    LeaveNews(this, action);
    if (hasLobby && action.id == kActionPopupActivity) LogLobbyUse(kUsePopupActivity, kActivityByEvent);
}

void VKEventLayer::OnBtnClose(Ref* sender) {
    // Without a sender the board closes silently; the close button passes itself and is heard.
    if (sender) PlayWindowSound(false);
    LeaveNews(this);
}

void VKEventLayer::NextSendEventReq(Ref*) {
    GameSceneBase::CloseMsgBox();
    const WebMsgResult result = Logic().SendGetLobbyEventReq();
    // Tabs hold copies of their events, so a new list shows up only when they are all built anew.
    if (result.Ok()) return DrawEventLayer();
    Say(this, result.text, [this](Ref* sender) { OnBtnClose(sender); });
}
