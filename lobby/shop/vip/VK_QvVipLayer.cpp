#include "lobby/shop/vip/VK_QvVipLayer.h"

#include "app/Dialogs.h"
#include "app/GameSceneBase.h"
#include "common/PointingHand.h"
#include "common/award/AwardKind.h"
#include "common/award/Comm_AniAwardMoney.h"
#include "common/messages/RunBlocking.h"
#include "common/pieces/Pieces.h"
#include "framework/ModalMask.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/main/CommonEvent.h"
#include "lobby/main/LobbyAction.h"
#include "lobby/main/RunningLobby.h"
#include "lobby/main/UsageLog.h"

void VK_QvVipLayer::onEnter() {
    constexpr int kTopUpText = 233;
    PZGameLayer::onEnter();
    AddSheets(this, {"VK_VIP_res.plist", "VK_lobby_tittle_word.plist", "comm_msg_box_res.plist",
                     "VK_VIP_layer_res.plist", "VK_lobby_kuang_commmon.plist"});
    AddModalMask(this, 180);
    PlayWindowSound(true);
    Node* frame = AddLobbyFrame(this, "VK_vip_title.png", kMediumFrame, [this] { onBtnClose(nullptr); });
    m_pKuangNode = frame;
    ui::Button* toShop = CreateButton(kYellowButton, "pBtnShop", [this] { onBtnShop(); },
                                      {.caption = LobbyText(kTopUpText), .captionSize = 40, .scale = 0.7f});
    PutAt(frame, toShop, {324, 175});
    toShop->setVisible(m_bShowShopBtn);

    UserDefault& stored = *UserDefault::getInstance();
    const std::string levelKey = ForUser("vip_level_%d"), chargeKey = ForUser("vip_num_%d");
    m_iShowVipLevel = std::clamp(stored.getIntegerForKey(levelKey), 0, kHighestVip);
    m_iShowChargeNum = stored.getIntegerForKey(chargeKey);
    AddHeader();
    ShowAllVipInfo();
    RestVipInfo(true);

    const bool hasRisen =
        m_iShowVipLevel < VK_LogicLayer::GetVip() && m_iShowChargeNum < User().iTotalInfullNum;
    frame->setScale(0.75f);
    frame->runAction(Sequence::create(ScaleTo::create(0.15f, 1), CallFunc::create([=, this] {
                                          hasRisen ? RefreshInfoByAct() : RefreshInfoByActEnd();
                                      })));
    stored.setIntegerForKey(levelKey, VK_LogicLayer::GetVip());
    stored.setIntegerForKey(chargeKey, User().iTotalInfullNum);
    stored.flush();
}

// --- awards

void VK_QvVipLayer::RestVipInfo(bool showFirst) {
    int first = kHighestVip;
    for (int level = kHighestVip; level >= 1; --level) {
        const bool isClaimed = User().iVipAwardBits >> (level - 1) & 1;
        ui::Button* button = m_pBtnReceive[level - 1].get();
        button->setVisible(!isClaimed);
        m_pSprReceived[level - 1]->setVisible(isClaimed);
        button->removeChildByName("Hand");
        if (isClaimed) continue;
        first = level;
        if (level <= VK_LogicLayer::GetVip())
            button->addChild(PointAt(Sprite::create("vorn_lb_shou.png"), {200, 0}, {-13, 13}, 0.8f, 0.6f), 1,
                             "Hand");
    }
    if (showFirst) m_pPager->ShowPage(first);
}

void VK_QvVipLayer::onBtnReceSend() {
    constexpr int kAwardNeedsLevelText = 239;
    PlayClick();
    const int level = m_pPager->Page();
    if (VK_LogicLayer::GetVip() < level) {
        GameSceneBase::ShowMsgBox(0, FormatText(LobbyText(kAwardNeedsLevelText), GetVipName(level - 1)),
                                  kMsgOfferCross, this, [this](Ref*) {
                                      LogUse(kUseVip, kGoesToShopForVip);
                                      onBtnShop();
                                  });
        return LogUse(kUseVip, kAsksForVipAward);
    }
    const auto coins = std::make_shared<int64_t>(0);
    RunBlocking(
        this, [=] { return Logic().SendGetVipAwardReq(level, *coins); },
        [=, this] {
            RestVipInfo(false);
            if (*coins < 1) return;
            auto* award = make<Comm_AniAwardMoney>();
            award->initAnidAwardMoney(kAwardVip, *coins, this);
            PutAt(this, award, ScreenMiddle(), 10);
        });
}

void VK_QvVipLayer::CallBackGetAward(int kind, int64_t amount) {
    if (m_pPager) m_pPager->PageUpDown(true);
    m_pCallBack.Call(&IGameBaseCallBack::CallBackGetAward, kind, amount);
}

// --- leaving

void VK_QvVipLayer::onBtnClose(Ref*) {
    CloseWindow(this);
    RunLobbyAction(kActionNext);
}

void VK_QvVipLayer::onBtnShop() {
    const RefPtr<Node> keep = this;
    PlayClick();
    m_pCallBack.Call(&IGameBaseCallBack::CallBackCommEvent, kCommonShop, 0, 0, 0, 0, 0);
    removeFromParent();
}
