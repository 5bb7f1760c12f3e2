#include "slots/windows/activities/Slot_CommonActivity.h"

#include <algorithm>

#include "app/BaseGlobal.h"
#include "app/GameSceneBase.h"
#include "app/GameWidgets.h"
#include "framework/ConfigStore.h"
#include "framework/GetTime.h"
#include "framework/Text.h"
#include "lobby/logic/models/VK_LuckyTaismanSys.h"
#include "lobby/logic/records/Activities.h"
#include "slots/framework/screen/ScreenState.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

namespace {

// Its upper left corner.
Vec2 FirstBarPlace() {
    if (!IsUpright()) return {GameSceneBase::m_ptLOffset.x * -2 / 3 - 615.8f, 185};
    const float height = Director::getInstance()->getWinSize().height;
    return {-347, GameSceneBase::m_ptBOffset.y > 0 ? height / 2 - 194 : 476};
}

}  // namespace

void Slot_CommonActivity::onEnter() {
    PZGameLayer::onEnter();
    AddSheets(this, {"gamecommon_act_u.plist", "VK_lobby_ydxt_ui.plist", "slot_dig_ui.plist"});
    AddBody(FirstBarPlace(), 3.5f);  // the fourth icon is seen by half
    RefreshAll();
    SetTimer(kTipsTimer, 1);
    constexpr int kTask = Slot_BaseGameLogic::kBarTask;
    if (Logic()->CheckCanShowAct(kTask) && !TipOf(kTask).empty()) m_vcTipsAct.insert(kTask);
}

void Slot_CommonActivity::OnTimer(int id) {
    constexpr int64_t kRestMilliseconds = 100;
    switch (id) {
        case kTipsTimer:
            if (GetTime() - m_llLastScrollTime > kRestMilliseconds) CheckShowTips();
            break;
        case kTalismanTimer:
            if (VK_LuckyTaismanSys::getInstance()->m_CurLuckFuInfo.iLuckID == 0) RefreshAll();
            break;
        case kDigDigTimer:
            SetDigDigTimeNode();
            if (!Lobby().CheckActOpenFlag(kActDigDig)) KillTimer(id);
            break;
    }
}

// --- what it holds

void Slot_CommonActivity::ReadActData() {
    const std::string file = FileUtils::getInstance()->getWritablePath() + "slot_game_info_2.conf";
    if (!FileUtils::getInstance()->isFileExist(file)) return;
    std::string order;
    GetConfValue(order, "act_icon_order", file, "game_act_icon");
    const std::vector<std::string> kinds = BaseGlobal::CutString(order, ",");
    if (kinds.size() != g_vcActIconOrder.size()) return;
    std::ranges::transform(kinds, g_vcActIconOrder.begin(),
                           [](const std::string& kind) { return ToInt(kind); });
}

void Slot_CommonActivity::CheckShowActNum() {
    ReadActData();
    m_vcShowAct = g_vcActIconOrder;
    std::erase_if(m_vcShowAct, [](int kind) { return !Logic()->CheckCanShowAct(kind); });
}

void Slot_CommonActivity::RefreshAll() {
    if (!m_pList) return;
    CheckShowActNum();
    SetFolded(false);
    MakeRoom();
}

void Slot_CommonActivity::MakeRoom() {
    if (!m_pMainUILayer) return;
    if (m_pMainUILayer->HidesActivityBar()) ShowBody(false);
    m_pMainUILayer->CallBackCoinRankCommon(ActivityColumnShow::kWhileRanksAreOpen, ActivityColumnShow::kHide);
}

// --- what the player does with it

void Slot_CommonActivity::hideOrShowBg(int state) {
    ShowBody(state == ActivityColumnShow::kShow);
    if (m_pMainUILayer) m_pMainUILayer->DoStopTouch(state != ActivityColumnShow::kShow);
    if (state == ActivityColumnShow::kShow) MakeRoom();
}

void Slot_CommonActivity::OnScrolling() {
    m_llLastScrollTime = GetTime();
    ClearAllTips();
}

void Slot_CommonActivity::OnDragging(bool isDragging) {
    if (m_pMainUILayer) m_pMainUILayer->DoStopTouch(isDragging);
}

void Slot_CommonActivity::GetActivityCoinRankPos(int& side, float& y) {
    const CoinRankPlace place = PanelPlace();
    side = place.side;
    y = place.y;
}

}  // namespace SLOTCOMMON_NS
