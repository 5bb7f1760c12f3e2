#include "lobby/news/popups/VK_BullListLayer.h"

#include <algorithm>

#include "app/Dialogs.h"
#include "common/BaseText.h"
#include "common/ComMethod.h"
#include "framework/ModalMask.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/main/UsageLog.h"
#include "lobby/news/popups/VK_ContentLayer.h"
#include "lobby/news/shared/NewsAction.h"
#include "lobby/news/shared/NewsParts.h"

namespace {

constexpr PopupRule::Kind kListRule = {.decider = "IfShowPopBullListLayer",
                                       .idKey = "vyx_pop_bull_list_id",
                                       .timeKey = "vyx_pop_bull_list_tm",
                                       .now = VK_LogicLayer::GetServerTime,
                                       .runsAllTests = true};
const Rect kNoticeArea(-295, -210, 840, 385);
enum ListReport { kListPoppedUp, kNoticeChosen, kNoticeDetails };

std::vector<Qv_SingleBull> ReadNotices(const NewsFile& file) {
    constexpr int kMostNotices = 10;
    std::vector<Qv_SingleBull> notices;
    for (int n = 1; n <= kMostNotices; ++n) {
        const std::string prefix = FormatText("bull_%d_", n);
        const Qv_SingleBull notice{.number = static_cast<int>(notices.size()) + 1,
                                   .title_left = file.Text(prefix + "title_left"),
                                   .title_top = file.Text(prefix + "title_top"),
                                   .content = file.Text(prefix + "content"),
                                   .id = file.Int(prefix + "id"),
                                   .type = file.Int(prefix + "type"),
                                   .url = file.Text(prefix + "url")};
        if (notice.title_left.empty() || (notice.title_top.empty() && notice.content.empty())) continue;
        for (const auto& [name, text] : {std::pair("PopBullTitle", &notice.title_left),
                                         {"PopBullTitleTop", &notice.title_top},
                                         {"PopBullContent", &notice.content},
                                         {"PopBullUrl", &notice.url}})
            if (!text->empty()) log("%s[%d][%s]", name, n - 1, text->c_str());
        notices.push_back(notice);
    }
    return notices;
}

}  // namespace

bool VK_BullListLayer::IfShowPopBullListLayer() {
    const NewsFile file("game_bull.conf", "bull_list");
    m_pBullListInfo.reset();
    m_bLoadBullListInfo = true;
    if (!file.Exists()) {
        file.LogAccess(kListRule.decider);
        return false;
    }
    m_pBullListInfo = BullListInfo{{kListRule, file}, ReadNotices(file)};
    return m_pBullListInfo->rule.IsDue();
}

bool VK_BullListLayer::IfHaveNewBullClue() {
    if (!m_pBullListInfo) IfShowPopBullListLayer();
    return m_pBullListInfo && std::ranges::any_of(m_pBullListInfo->notices, &Qv_SingleBull::IsNew);
}

void VK_BullListLayer::onEnter() {
    constexpr int kNoNewsText = 45;
    PZGameLayer::onEnter();
    AddFrame();
    if (!m_bLoadBullListInfo) IfShowPopBullListLayer();
    if (m_pBullListInfo) m_pBullListInfo->rule.MarkShown();
    if (!m_pBullListInfo || m_pBullListInfo->notices.empty()) {
        AddText(m_pFrame, g_szBaseText[kNoNewsText], {30, kNewsTextColor}, {120, 0});
        return;
    }
    AddTabs(m_pBullListInfo->notices);
    CallBackClickSingleBullItem(m_vcTabs.front());
    if (m_iAutoPoup >= 1) Report(kListPoppedUp, 0);
}

void VK_BullListLayer::AddFrame() {
    AddSheets(this, {"VK_lobby_tittle_word.plist", "VK_lobby_rule_and_bull.plist"});
    AddModalMask(this, 180);
    m_pFrame = AddLobbyFrame(this, "VK_gg_title.png", kBigFrame, [this] { OnBtnClose(); });
    AddStretched(m_pFrame, "VK_tc_bg.png", {870, 510}, {124.96f, -22.65f});
    PlayWindowSound(true);
    m_pBtnDetails = CreateButton("VK_gg_lihat.png", "BtnDetails", [this] { OnBtnDetails(); });
    PutAt(m_pFrame, m_pBtnDetails.get(), {471, -239})->setVisible(false);
}

void VK_BullListLayer::AddTabs(const std::vector<Qv_SingleBull>& notices) {
    const Size rowSize(268, 88);
    ui::ListView* list = AddVerticalList(m_pFrame, {rowSize.width, 470}, {-577, -262});
    list->setCascadeOpacityEnabled(true);
    for (const Qv_SingleBull& notice : notices) {
        ui::Layout* row = ui::Layout::create();
        row->setContentSize(rowSize);
        m_vcTabs.push_back(PutAt(row, make<VK_SingleBullItem>(notice), MiddleOf(*row)));
        const Click choose = [this, index = notice.number - 1](Ref*) { selectedItemEvent(index); };
        PutAt(row, CreateEmptyButton(rowSize, {}, choose), MiddleOf(*row));
        list->pushBackCustomItem(row);
    }
}

void VK_BullListLayer::selectedItemEvent(int row) {
    PlayClick();
    if (std::exchange(m_iSelectedRow, row) == row) return;
    CallBackClickSingleBullItem(m_vcTabs[row]);
    Report(kNoticeChosen, row);
}

// One heading may stand for several notices, but a text belongs to its own.
void VK_BullListLayer::CallBackClickSingleBullItem(VK_SingleBullItem* tab) {
    constexpr float kRoomForButton = 40;
    if (tab == m_pSelected) return;
    m_pSelected = tab;
    const Qv_SingleBull& notice = tab->Notice();
    if (!notice.title_top.empty()) ShowHeading(notice.title_top);
    if (m_pText) m_pText->removeFromParent();
    m_pText = nullptr;
    if (!notice.content.empty()) {
        Rect area = kNoticeArea;
        if (notice.type >= 1) {
            area.origin.y += kRoomForButton;
            area.size.height -= kRoomForButton;
        }
        m_pText = PutAt(m_pFrame, make<VK_ContentLayer>(notice.content, area, 26.0f));
    }
    m_pBtnDetails->setVisible(notice.type > 0);
    tab->RemoveNewFlag();
    for (VK_SingleBullItem* other : m_vcTabs) other->ShowSelected(other == tab);
}

void VK_BullListLayer::ShowHeading(const std::string& heading) {
    if (!m_pHeading)
        m_pHeading = AddText(m_pFrame, {}, {30, {255, 239, 160}, kBold},
                             {kNoticeArea.getMidX(), kNoticeArea.getMaxY() + 20}, 1);
    m_pHeading->setString(heading);
    ComMethod::SetLabelScaleByMaxWidth(m_pHeading, 510);
}

void VK_BullListLayer::Report(int subState, int row) const {
    const Qv_SingleBull& notice = m_pSelected->Notice();
    LogUse(kUseNotices, subState, 0, notice.type, row, TitleForReport(notice.title_left));
}

void VK_BullListLayer::OnBtnDetails() {
    PlayClick();
    Report(kNoticeDetails, m_iSelectedRow);
    LeaveNews(this, {m_pSelected->Notice().type, m_pSelected->Notice().url});
}

void VK_BullListLayer::OnBtnClose() {
    PlayWindowSound(false);
    LeaveNews(this);
}
