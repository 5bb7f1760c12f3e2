/*
 * Shows up to three sections of one rule file, one at a time. onEnter makes a tab for each section
 * that has a title and opens the first; changeBtnState swaps the looks of the tabs and calls
 * loadPageInfo for a section not yet loaded. A tab is known by its place in m_vcTabs, which onExit
 * empties.
 */
#include "lobby/rules/VK_RulerPage.h"

#include "common/GlobalGameInfo.h"
#include "common/pieces/Pieces.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/rules/RuleList.h"
#include "lobby/rules/VK_RulerWordsLayer.h"

namespace {

// Languages 0 and 1 have files of their own and the rest share number 2: language 5 with "qiuqiu"
// gives "rule_qiuqiu_2.conf".
std::string RuleFileOf(const std::string& game) {
    const int language = g_GlobalGameInfo.m_iLanguageType;
    return FormatText("rule_%s_%d.conf", game, language == 0 || language == 1 ? language : 2);
}

void AddTabTitle(Node* tab, const std::string& title, float y, const Color3B& color) {
    AddText(tab, title, {26, color, kBold}, {MiddleOf(*tab).x, y});
}

}  // namespace

VK_RulerPage::VK_RulerPage(const std::string& game) : m_strFile(RuleFileOf(game)) {}

void VK_RulerPage::onEnter() {
    constexpr int kFirstTitle = 34, kSections = 3;
    PZGameLayer::onEnter();
    for (int index = 0; index < kSections; ++index)
        if (const std::string& title = LobbyText(kFirstTitle + index); !title.empty()) AddTab(index, title);
    changeBtnState(0);
}

void VK_RulerPage::onExit() {
    PZGameLayer::onExit();
    m_vcTabs.clear();
}

void VK_RulerPage::AddTab(int index, const std::string& title) {
    // The tabs stand at -185, 24 and 233. A section without a title leaves its place empty, and
    // the others keep theirs.
    const Vec2 place(static_cast<float>(index) * 209 - 185, 194);
    const std::string section = FormatText("page_%d", index + 1);
    // The size before push_back is the index that this tab is about to get. It differs from
    // `index` once a title was skipped.
    const Handler choose = WithClick([this, tab = m_vcTabs.size()] { changeBtnState(tab); });
    Node* button = PutAt(this, CreateButton("VK_gz_btn_2.png", section, choose, {.zoom = 0}), place);
    AddTabTitle(button, title, 21, {224, 78, 109});
    Node* selected = PutAt(this, CreatePicture("VK_gz_btn_1.png"), place, 1);
    AddTabTitle(selected, title, 22, {255, 235, 214});
    m_vcTabs.push_back({section, button, selected});
}

void VK_RulerPage::changeBtnState(size_t chosen) {
    for (size_t index = 0; index < m_vcTabs.size(); ++index) {
        Tab& tab = m_vcTabs[index];
        const bool isChosen = index == chosen;
        tab.button->setVisible(!isChosen);
        tab.selected->setVisible(isChosen);
        if (isChosen && !tab.text) tab.text = loadPageInfo(tab.section);
        if (tab.text) tab.text->setVisible(isChosen);
    }
}

Node* VK_RulerPage::loadPageInfo(const std::string& section) {
    constexpr float kWidth = 840;
    auto* words = make<VK_RulerWordsLayer>(m_strFile, section, kWidth);
    // Filled before it's on stage, because the row below needs its height. Its onEnter then finds
    // the text there and leaves it.
    words->addWords();
    ui::ListView* list = AddRuleList(this, {kWidth, 417}, {-295, -256});
    AddRuleRow(list, {kWidth, words->getContentSize().height})->addChild(words);
    return list;
}
