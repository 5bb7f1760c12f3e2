// The leader's menu. It tells which entry was chosen, and goes with the first tap, on it or beside it.
#pragma once

#include <functional>

#include "framework/PZGameLayer.h"

class VK_QvUnionMenuList : public PZGameLayer {
public:
    enum Entry { kBlackList = 1, kFindPlayer, kApplications, kDismiss };

    void SetMenuCallBack(std::function<void(int entry)> callBack) { m_fnCallBack = std::move(callBack); }
    void onEnter() override;

private:
    void AddEntry(Node* background, Entry entry);
    void OnBtnClick(Entry entry);

    std::function<void(int)> m_fnCallBack;
};
