// The operator's notices of "game_bull.conf": a tab for each on the left, its text on the right.
#pragma once

#include <optional>

#include "framework/PZGameLayer.h"
#include "lobby/news/popups/PopupRule.h"
#include "lobby/news/popups/VK_SingleBullItem.h"

// Unlike the other pop-ups it goes by the device's clock. Any opening counts as its popping up.
class VK_BullListLayer : public PZGameLayer {
public:
    // Reads the file again.
    static bool IfShowPopBullListLayer();
    // Whether there is a notice that the player hasn't looked at.
    static bool IfHaveNewBullClue();

    explicit VK_BullListLayer(int autoPopup) : m_iAutoPoup(autoPopup) {}
    void onEnter() override;

private:
    struct BullListInfo {
        PopupRule rule;
        std::vector<Qv_SingleBull> notices;
    };
    static inline std::optional<BullListInfo> m_pBullListInfo;
    static inline bool m_bLoadBullListInfo = false;

    void AddFrame();
    void AddTabs(const std::vector<Qv_SingleBull>& notices);
    void selectedItemEvent(int row);
    void CallBackClickSingleBullItem(VK_SingleBullItem* tab);
    void ShowHeading(const std::string& heading);
    void Report(int subState, int row) const;
    void OnBtnDetails();
    void OnBtnClose();

    const int m_iAutoPoup;  // 1: the lobby has opened it by itself
    RefPtr<Node> m_pFrame, m_pText;
    RefPtr<Label> m_pHeading;
    RefPtr<ui::Button> m_pBtnDetails;
    std::vector<RefPtr<VK_SingleBullItem>> m_vcTabs;
    RefPtr<VK_SingleBullItem> m_pSelected;
    int m_iSelectedRow = -1;  // until the player chooses one
};
