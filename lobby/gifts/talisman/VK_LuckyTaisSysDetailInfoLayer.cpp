#include "lobby/gifts/talisman/VK_LuckyTaisSysDetailInfoLayer.h"

#include "app/Dialogs.h"
#include "app/GameSceneBase.h"
#include "common/pieces/Pieces.h"
#include "framework/ModalMask.h"
#include "lobby/gifts/talisman/TalismanParts.h"
#include "lobby/gifts/talisman/VK_LuckyTaisInroduceLayer.h"
#include "lobby/logic/Shorthands.h"

using namespace gifts;

void VK_LuckyTaisSysDetailInfoLayer::onEnter() {
    PZGameLayer::onEnter();
    AddSheets(this, {"VK_lobby_ydxt_ui.plist", "VK_lobby_ydxt_word.plist", "VK_game_icon_ui.plist",
                     "VK_game_icon_word_ui.plist"});
    AddModalMask(this);
    Node* content = AddGroup(this, ScreenMiddle());
    if (GameSceneBase::m_iGameOrientation == GameSceneBase::kPortrait) content->setScale(0.7f);
    PlayWindowSound(true);
    FadeInAfter(
        PutAt(content, CreateButton(kTalismanCross, "pBtnClose", [this] { onBtnClose(); }), {478, 253}, 10),
        0.3f);

    const Talisman& talisman = Talismans().m_CurLuckFuInfo;
    auto* back = AddSkeleton(content, kTalismanSkeleton, {"check_cx_d", "congrats_idle_d"}, {}, 1);
    Sprite* panel = AttachToSlot(back, "banzi", CreateTalismanPanel(talisman));
    auto* front = AddSkeleton(content, kTalismanSkeleton, {"check_cx_u", "congrats_idle_u"}, {}, 2);
    AttachToSlot(front, "icon", CreateTalismanIcon(talisman));
    AttachToSlot(front, "title_2", CreateFrame("YD_xq_bt.png"));
    if (m_iInGame) return;
    PutAt(panel, CreateButton("YD_xq_tips.png", "pBtnIntroduce", [this] { onBtnIntroduce(); }), {497, 151});
    AddPanelButton(panel, CreateButton(kGreenButton, "pBtnChangeTalisman", [this] { onBtnChange(); },
                                       {.icon = "YD_xq_qh.png"}));
}

void VK_LuckyTaisSysDetailInfoLayer::onBtnClose() {
    if (m_iInGame) getEventDispatcher()->dispatchCustomEvent("RESUME_SLOTS_CLICK_STATUS");
    CloseWindow(this);
}

void VK_LuckyTaisSysDetailInfoLayer::onBtnIntroduce() {
    addChild(make<VK_LuckyTaisInroduceLayer>(), 100, "pLuckyTaisInroduceLayer");
}

void VK_LuckyTaisSysDetailInfoLayer::onBtnChange() {
    constexpr int kWantsDraw = 1;
    Talismans().LogYunDaoData(VK_LuckyTaismanSys::kWantsAnother);
    if (Talismans().m_iLeftDrawNum == 0 && !Talismans().HasChoice())
        return Say(this, LobbyText(kTextNoTalismansLeft));
    PlayWindowSound(false);
    m_pHost.Call(&IGameBaseCallBack::CallBackYunDaoCommon, kWantsDraw, 0);
    removeFromParent();
}
