// The two pages that explain the programme: how it works, and the tasks of those who were invited.
#include "app/Dialogs.h"
#include "common/MoneyText.h"
#include "common/pieces/Pieces.h"
#include "framework/ConfigStore.h"
#include "framework/ModalMask.h"
#include "lobby/gifts/referral/GameSprederLayer.h"
#include "lobby/logic/Shorthands.h"

namespace {

constexpr int kBackTag = 1001, kOnTag = 1002;

ui::Layout* CreateBox(const Size& size) {
    ui::Layout* box = ui::Layout::create();
    box->setContentSize(size);
    return box;
}

}  // namespace

void GameSprederLayer::CreateRulePlane(HelpPage first) {
    constexpr int kTicketsPerFriendText = 380, kFirstMethodText = 387;
    Node* help = AddScene(this, "csd/LobbySpreaderHelpNode.csb");
    auto* pages = FindPart<ui::PageView>(help, "PageView_1");
    if (!pages) return help->removeFromParent();
    AddModalMask(help, 0);
    OnClick(help, "Button_close", WithClick([help] { help->removeFromParent(); }));
    for (const HelpPage page : {kMethodPage, kTaskPage}) {
        const bool leadsBack = page == kMethodPage;
        ui::Button* arrow = CreateButton("XK_grxx_btn_fy.png", leadsBack ? "pBtnPageBack" : "pBtnPageOn",
                                         WithClick([pages, page] { pages->scrollToPage(page); }));
        if (const Node* place = FindPart(help, leadsBack ? "Node_1" : "Node_1_0"))
            arrow->setPosition(PlaceIn(help, place));
        if (leadsBack) arrow->setScaleX(-1);
        help->addChild(arrow, 0, leadsBack ? kBackTag : kOnTag);
    }

    const Node* method = AddHelpPage(pages, "csd/PanelNode1.csb");
    int text = kFirstMethodText;
    for (const char* part : {"Text_1", "Text_1_1", "Text_2", "Text_2_1", "Text_3", "Text_3_1"})
        SetText(method, part, LobbyText(text++));
    const Node* tasks = AddHelpPage(pages, "csd/PanelNode2.csb");
    SetText(tasks, "Text_8", FormatText(LobbyText(kTicketsPerFriendText), m_llTaskAwards));
    if (auto* list = FindPart<ui::ListView>(tasks, "ListView_1")) AddTaskRows(list);

    pages->setCurrentPageIndex(first);
    ShowHelpPage(help, first);
    pages->addEventListener(ui::PageView::PageCallback(
        [help, pages](Ref*) { ShowHelpPage(help, pages->getCurrentPageIndex()); }));
}

Node* GameSprederLayer::AddHelpPage(ui::PageView* pages, const char* file) {
    ui::Layout* page = CreateBox({1096, 480});
    pages->addPage(page);
    return PutAt(page, SceneFile::createNode(file));
}

void GameSprederLayer::AddTaskRows(ui::ListView* list) const {
    const std::vector<SpreaderTaskNameInfo> names = GetSpreadTaskConf();
    for (const SpreaderTaskInfo& task : m_vcTask) {
        const auto name = std::ranges::find(names, task.iTaskID, &SpreaderTaskNameInfo::iTaskID);
        if (name == names.end()) continue;
        ui::Layout* row = CreateBox({660, 62});
        const Node* content =
            PutAt(row, SceneFile::createNode("csd/LobbySpreaderItermNode.csb"), MiddleOf(*row));
        for (const char* part : {"Text_1", "Text_1_0"})
            if (auto* text = FindPart<ui::Text>(content, part)) text->setFontName("Arial");
        SetText(content, "Text_1", name->szName);
        SetText(content, "Text_1_0", Amount(task.iAward, kDigits));
        list->pushBackCustomItem(row);
    }
}

std::vector<GameSprederLayer::SpreaderTaskNameInfo> GameSprederLayer::GetSpreadTaskConf() {
    constexpr int kTasks = 32;
    constexpr size_t kShortestName = 6;
    const std::string file =
        FindPicture(FormatText("spreader_task_%d.conf", g_GlobalGameInfo.m_iLanguageType)).name;
    std::vector<SpreaderTaskNameInfo> names;
    for (int task = 0; task < kTasks; ++task) {
        std::string name;
        GetConfValue(name, "task_name", file, FormatText("Task_ID_%d", task));
        if (name.size() >= kShortestName) names.push_back({task, std::move(name)});
    }
    return names;
}

void GameSprederLayer::ShowHelpPage(Node* help, int page) {
    const bool isMethod = page == kMethodPage;
    Node* dot = FindPart(help, "Image_Index_1");
    const Node* place = FindPart(help, isMethod ? "Image_Index_bg_1" : "Image_Index_bg_2");
    if (dot && place) dot->setPositionX(PlaceIn(dot->getParent(), place).x);
    help->child(kBackTag)->setVisible(!isMethod);
    help->child(kOnTag)->setVisible(isMethod);
    SetPicture(help, "Image_2",
               isMethod ? "XK_invite_rule_title_method.png" : "XK_invite_rule_title_task.png");
}
