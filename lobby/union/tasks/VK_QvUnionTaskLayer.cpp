#include "lobby/union/tasks/VK_QvUnionTaskLayer.h"

#include "common/award/AwardKind.h"
#include "common/award/Comm_AniAwardMoney.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/main/RunningLobby.h"
#include "lobby/union/tasks/VK_QvUnionBoxTaskItem.h"
#include "lobby/union/tasks/VK_QvUnionTaskSelfItem.h"

using namespace unions;

namespace {

struct PageLook {
    const char *tab, *highlight, *description, *scoreIcon;
    int title, descriptionText, scoreText;
};
enum PageText { kTasksText = 585, kBoxesText = 586, kTasksHelpText = 633, kBoxesHelpText = 634 };
constexpr PageLook kPageLooks[] = {{"Image_1", "Image_Highlight_1", "Text_Describe_Self",
                                    "VK_gh_icon_grjf_s.png", kTasksText, kTasksHelpText, kScoreText},
                                   {"Image_2", "Image_Highlight_2", "Text_Describe_Union",
                                    "VK_gh_icon_ghjf_s.png", kBoxesText, kBoxesHelpText, kUnionPointsText}};

constexpr int kBoxSpacing = 194;

bool HasUnionRanking() {
    return HasFlag(UserFlag::kRankings) && VK_LogicLayer::IFShowSlots() && IsOn(GameSwitch::kUnionRanking);
}

}  // namespace

void VK_QvUnionTaskLayer::onEnter() {
    constexpr int kOwnPointsText = 658;
    PZGameLayer::onEnter();
    m_pRoot = AddScene(this, "csd/Lobby_Union_Task_Layer.csb");
    for (const Page page : {kTaskPage, kBoxPage}) {
        const PageLook& look = kPageLooks[page];
        Connect(m_pRoot, look.tab, [this, page] { OnClicPageBtn(page); })->setTag(page);
        for (const char* face : {look.tab, look.highlight})
            WritePart(PartOf(m_pRoot, face), "Text_Tittle", LobbyText(look.title));
        WritePart(m_pRoot, look.description, LobbyText(look.descriptionText));
    }
    WritePart(m_pRoot, "Text_Up", {});
    WriteCaptions(m_pRoot, {{"Text_Self", kOwnPointsText}});
    Connect(m_pRoot, "Button_Rank", [this] { OnBtnRank(); })->setVisible(HasUnionRanking());
    m_pView = PrepareView<ui::ScrollView>(m_pRoot, "ScrollView_1");
    m_pView->setHorizontalOutOfBoundsLimits(40, 40);
    NextFrameRefreshUI(kTaskPage);
}

void VK_QvUnionTaskLayer::OnClicPageBtn(Page page) {
    LogInUnion(page == kTaskPage ? kTurnsToTasks : kTurnsToBoxes);
    NextFrameRefreshUI(page);
}

void VK_QvUnionTaskLayer::NextFrameRefreshUI(Page page) {
    log("SendTaskkData iPage[%d]", page);
    const auto show = [this, page] {
        m_iPage = page;
        ShowPageInfo();
        if (Owner()) Owner()->CheckBtnUnionXHD();
    };
    if (page == kTaskPage)
        return Fetch(
            UnionALLInfo::kTasks, [] { return Logic().SendGethUnionTaskInfoReq(); }, show);
    Fetch(
        UnionALLInfo::kBoxes, [] { return Logic().SendGethUnionBoxInfoReq(); }, show);
}

void VK_QvUnionTaskLayer::ShowPageInfo() {
    for (const Page page : {kTaskPage, kBoxPage}) {
        const PageLook& look = kPageLooks[page];
        PartOf<ui::Widget>(m_pRoot, look.tab)->setTouchEnabled(page != m_iPage);
        for (const char* part : {look.highlight, look.description})
            PartOf(m_pRoot, part)->setVisible(page == m_iPage);
    }
    RefreScore();
    RefreshView();
}

void VK_QvUnionTaskLayer::RefreScore() {
    const PageLook& look = kPageLooks[m_iPage];
    WritePart(m_pRoot, "Text_Up", LobbyText(look.scoreText));
    SetPicture(m_pRoot, "Sprite_Up", look.scoreIcon);
    WritePart(m_pRoot, "Text_Up_Num",
              std::to_string(m_iPage == kBoxPage ? Union().iUnionPoints : Union().iSelfScore));
    WritePart(m_pRoot, "Text_Self_2", std::to_string(Union().iSelfPoints));
}

void VK_QvUnionTaskLayer::RefreshView() {
    m_pView->removeAllChildren();
    m_iPage == kTaskPage ? ShowTasks() : ShowBoxes();
}

void VK_QvUnionTaskLayer::ShowTasks() {
    constexpr int kNoTasksText = 592;
    const std::vector<UnionTaskInfo>& tasks = Union().tasks;
    const int count = static_cast<int>(tasks.size());
    m_pView->setDirection(ui::ScrollView::Direction::Vertical);
    const float height = SetInnerHeight(m_pView, (count - 1) * 100 + 120);
    if (tasks.empty())
        AddText(m_pView, LobbyText(kNoTasksText), {30, {220, 73, 98}, kBold}, MiddleOf(*m_pView));
    for (int i = 0; i < count; ++i) {
        auto* row = make<VK_QvUnionTaskSelfItem>(tasks[i]);
        row->SetDelay(DelayedRow::DelayOf(i));
        row->SetCallBackInfo([this](int taskId) { CallBackTaskReawrdClick(taskId); });
        PutAt(m_pView, row, {444, height - 60 - i * 100});
    }
    m_pView->jumpToTop();
}

// The strip opens at the first box that isn't claimed.
void VK_QvUnionTaskLayer::ShowBoxes() {
    const std::vector<UnionBoxInfo>& boxes = Union().boxes;
    const int count = static_cast<int>(boxes.size());
    m_pView->setDirection(ui::ScrollView::Direction::Horizontal);
    m_pView->setInnerContainerSize(Size((count - 1) * kBoxSpacing + 220, m_pView->getContentSize().height));
    for (int i = 0; i < count; ++i) {
        const Vec2 place(i * kBoxSpacing + 110, 157);
        AddTrack(i, place, false);
        if (Union().iUnionPoints >= boxes[i].iUnionScore) AddTrack(i, place, true);
        auto* box = make<VK_QvUnionBoxTaskItem>(boxes[i]);
        box->SetDelay(DelayedRow::DelayOf(i));
        box->SetCallBackInfo([this](int boxId) { CallBackBoxRewardClick(boxId); });
        PutAt(m_pView, box, place);
    }
    const auto next = std::ranges::find_if(boxes, [](const UnionBoxInfo& box) { return box.iGetFlag == 0; });
    const auto passed = next == boxes.end() ? 0 : next - boxes.begin();
    m_pView->jumpToLeft();
    if (passed > 0) m_pView->setInnerContainerPosition(Vec2(-(passed * kBoxSpacing + 3), 0));
}

// The dot under a box, and the line that leads there.
void VK_QvUnionTaskLayer::AddTrack(int index, const Vec2& place, bool isLit) {
    const int look = isLit ? 2 : 1;
    AddFrame(m_pView, FormatText("VK_gh_ghbx_jddian_%d.png", look), place, {.z = isLit ? 2 : 0});
    if (index > 0)
        AddFrame(m_pView, FormatText("VK_gh_ghbx_jdlin_%d.png", look), place - Vec2(kBoxSpacing / 2, 0));
}

void VK_QvUnionTaskLayer::CallBackTaskReawrdClick(int taskId) {
    constexpr int kPointsClaimedText = 593;
    log("CallBackTaskReawrdClick iTaskID[%d]", taskId);
    const auto claimed = [this] {
        if (Owner()) Owner()->CheckBtnUnionXHD();
        RefreScore();
        RefreshView();
        SayBriefly(kPointsClaimedText);
    };
    Request(
        this, [taskId] { return Logic().SendUnionGetTaskRewardReq(taskId); }, claimed);
}

void VK_QvUnionTaskLayer::CallBackBoxRewardClick(int boxId) {
    constexpr int kNeedsPointsText = 309;
    log("CallBackBoxRewardClick iBoxID[%d]", boxId);
    const UnionBoxInfo* box = FindRecord(Union().boxes, boxId, &UnionBoxInfo::iBoxID);
    if (box && box->iGetFlag < 1 && Union().iSelfPoints < box->iSelfScore)
        return SayBriefly(kNeedsPointsText);
    const auto prize = std::make_shared<int>(0);
    const auto claimed = [this, prize] {
        constexpr int kOrder = 1000;
        RefreScore();
        RefreshView();
        auto* award = make<Comm_AniAwardMoney>();
        award->initAnidAwardMoney(kAwardUnionBox, *prize, nullptr);
        PutAt(this, award, ScreenMiddle(), kOrder);
    };
    Request(
        this, [boxId, prize] { return Logic().SendUnionGetBoxRewardReq(boxId, *prize); }, claimed);
}

void VK_QvUnionTaskLayer::SayBriefly(int text) {
    constexpr float kSeconds = 2;
    GameSceneBase::ShowMsgBox(0, LobbyText(text), kMsgStripThenConfirm, this, {}, {}, kSeconds);
}

void VK_QvUnionTaskLayer::OnBtnRank() {
    constexpr int kUnionsTab = 3;
    LogInUnion(kOpensUnionRanking);
    if (!Owner()) return;
    if (VK_QvLobbyLayer* lobby = RunningLobby()) lobby->OnBtnRanking(kUnionsTab);
    CloseOwner();
}
