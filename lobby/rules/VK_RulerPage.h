// The rules of one table game.
#pragma once

#include <string>
#include <vector>

#include "framework/PZGameLayer.h"

// A row of tabs, each of which shows one section of the game's rule file in the player's language. Its origin
// is the middle of the window's frame.
class VK_RulerPage : public PZGameLayer {
public:
    // The file is named after `game`.
    explicit VK_RulerPage(const std::string& game);
    void onEnter() override;
    void onExit() override;

private:
    struct Tab {
        std::string section;
        RefPtr<Node> button, selected;
        RefPtr<Node> text = nullptr;  // until it's first shown
    };
    void AddTab(int index, const std::string& title);
    void changeBtnState(size_t chosen);
    Node* loadPageInfo(const std::string& section);

    const std::string m_strFile;
    std::vector<Tab> m_vcTabs;
};

struct VK_RulePageZuzaduNormal : VK_RulerPage {
    VK_RulePageZuzaduNormal() : VK_RulerPage("jlnormal") {}
};

struct VK_RulePageZuzaduBet : VK_RulerPage {
    VK_RulePageZuzaduBet() : VK_RulerPage("jlbet") {}
};

struct VK_RulePageQiuQiu : VK_RulerPage {
    VK_RulePageQiuQiu() : VK_RulerPage("qiuqiu") {}
};
