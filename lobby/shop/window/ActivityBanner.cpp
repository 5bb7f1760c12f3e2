// What the shop says of the activity that its coins count for, and the ways there.
#include "app/Dialogs.h"
#include "common/ComMethod.h"
#include "common/IGameBaseCallBack.h"
#include "common/pieces/Pieces.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/main/RunningLobby.h"
#include "lobby/main/hooks/PopActHooks.h"
#include "lobby/shop/window/VK_QvShopLayer.h"

namespace {

// Null unless it has been downloaded.
Sprite* CreateDownloaded(const std::string& name) {
    const PictureSource face = FindPicture(name);
    return face.type == ui::TextureResType::Local ? Sprite::create(face.name) : nullptr;
}

Action* CreateWobble() {
    return RepeatForever::create(Sequence::create(
        RotateTo::create(0.17f, -3), RotateTo::create(0.16f, 3), RotateTo::create(0.16f, -3),
        RotateTo::create(0.16f, 3), Spawn::create(ScaleTo::create(0.17f, 1.12f), RotateTo::create(0.17f, 0)),
        ScaleTo::create(0.24f, 0.98f), ScaleTo::create(0.14f, 1), DelayTime::create(2)));
}

}  // namespace

bool VK_QvShopLayer::HasActivityTexts() {
    constexpr size_t kShortest = 5;
    return CheckShopShowActCoin() && m_strActCoinTime.size() >= kShortest &&
           m_strActCoinText.size() >= kShortest;
}

bool VK_QvShopLayer::OnShowActCoinTitleNew() {
    if (!HasActivityTexts()) return false;
    const ShopLayout::Banner& look = Layout().banner;
    Sprite* banner = CreateDownloaded(m_strActCoinAdBG[m_iShopType]);
    if (!banner) banner = CreateFrame(FormatText("VK_shop2_event_bg%s.png", Layout().suffix));
    PutAt(m_pActCoinNode.get(), banner, look.place, 10);

    const float middle = MiddleOf(*banner).x;
    Label* time = AddText(banner, m_strActCoinTime, {24, {255, 227, 36}}, {middle, 63});
    Label* text = AddText(banner, m_strActCoinText, {20, {255, 205, 231}}, {middle, 34});
    if (m_iShopType == 1) {
        for (Label* line : {time, text}) line->setAnchorPoint(kLeft);
        time->setPosition(55, 85);
        text->setPosition(39, 42);
        text->setDimensions(527, 51);
    }
    if (PopActHooks::info() && PopActHooks::buttonShows() && Logic().m_iEnterGameID == 0 &&
        LeadsToActivities()) {
        m_pBtnActivity = PutAt(banner, CreateActivityButton(), look.button);
        RefreshActIcon();
    }
    banner->setScale(0.9f);
    ComeIn(banner, look.delay, {ScaleTo::create(0.17f, 1.1f), ScaleTo::create(0.16f, 1)});
    return true;
}

void VK_QvShopLayer::OnShowActCoinTitle() {
    if (!HasActivityTexts()) return;
    Sprite* strip =
        AddStretched(this, "VK_shop_tips.png", {700, 83}, ScreenMiddle() + Layout().banner.strip, {.z = 100});
    AddText(strip, m_strActCoinTime, {22, {253, 255, 90}}, {350, 57.5f});
    AddText(strip, m_strActCoinText, {22, {255, 193, 216}}, {350, 32});
}

ui::Button* VK_QvShopLayer::CreateActivityButton() {
    constexpr const char* kName = "pBtnActivity";
    const PopActInfo& activity = *PopActHooks::info();
    const Click click = [this](Ref* sender) { onBtnClickLuaAct(sender); };
    std::string skeleton = activity.skeleton;
    const bool hasSkeleton = ComMethod::JudgeHaveAniSpine(skeleton) > 0;

    ui::Button* button = nullptr;
    if (hasSkeleton && activity.skeletonOnly) {
        button = CreateEmptyButton({110, 110}, kName, click);
    } else {
        const bool hasPicture = FindPicture(activity.picture).type == ui::TextureResType::Local;
        button = CreateButton(hasPicture ? activity.picture : "VK_lb_icon_unkonw.png", kName, click,
                              {.scale = 0.95f});
        Sprite* light = CreateDownloaded(activity.blinkingPicture);
        if (!light && !hasPicture) light = CreateFrame("VK_lb_icon_unkonw_2.png");
        if (light) PutAt(button, light, MiddleOf(*button))->runAction(BlinkForever(0.4f, 0.4f, false));
    }
    button->setPressedActionEnabled(false);
    button->setTag(110);
    if (hasSkeleton) {
        AddSkeleton(button, skeleton, {activity.animation, activity.loop}, MiddleOf(*button))
            ->setName("activity_ani_btn");
    }
    return button;
}

void VK_QvShopLayer::RefreshActIcon() {
    const PopActInfo* activity = PopActHooks::info();
    if (!m_pBtnActivity) return;
    ComMethod::SetRedPointAndNum(m_pBtnActivity.get(), User().iActiCoin);
    if (!activity || User().iActiCoin < activity->lobby_window_act_coin_num) return;
    m_pBtnActivity->stopAllActions();
    m_pBtnActivity->runAction(CreateWobble());
}

void VK_QvShopLayer::onBtnClickLuaAct(Ref* sender) {
    const RefPtr<Node> keep = this;
    if (sender) PlayClick();
    if (VK_LogicLayer::m_iIsInSlotGame != 0 && m_iCloseSilent == 0)
        m_pGameCallBack.Call(&IGameBaseCallBack::CallBackCloseShop,
                             m_bChargeSuc ? kShopBought : kShopNotBought);
    m_pGameCallBack.Call(&IGameBaseCallBack::CallBackShopClickLuaAct);
    RemoveSoon(this);
}

void VK_QvShopLayer::onBtnAct() {
    if (m_iOpenFrom != kFromLobby || !IsLobbyNear()) return;
    const RefPtr<Node> keep = this;
    const PopActInfo* activity = PopActHooks::info();
    if (activity && CheckShopShowActCoin()) RunLobbyAction(activity->go_act_id);
    onBtnClose(nullptr);
}
