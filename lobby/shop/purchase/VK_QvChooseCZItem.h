// A channel through which the player may pay.
#pragma once

#include <string>

#include "framework/framework.h"

class VK_QvChooseCZLayer;

// A button of the chooser, with the channel's icon and what it adds. Its middle is its position.
class VK_QvChooseCZItem : public ui::Widget {
public:
    static std::string IconOf(int channel);

    // --- before it enters. `chargeIndex` is the section of the item to buy.
    void InitInfo(int vacType, VK_QvChooseCZLayer* chooser, int chargeIndex);
    void SetButtonSound(const std::string& sound) { m_strBtnSound = sound; }
    void SetBtnImg(Sprite* background, Sprite* icon);

    void onEnter() override;
    void onExit() override;

private:
    void AddBonus();
    void onBtnOK();

    int m_iVacType = 0, m_iChargeIndex = 0;
    WeakRef<VK_QvChooseCZLayer> m_pChooseLayer;
    bool m_bShowBonus = false;
    std::string m_strBtnSound = "button";
    RefPtr<Sprite> m_pBackground, m_pIcon;
};
