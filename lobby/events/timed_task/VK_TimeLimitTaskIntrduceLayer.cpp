#include "lobby/events/timed_task/VK_TimeLimitTaskIntrduceLayer.h"

#include <cmath>

#include "app/Dialogs.h"
#include "common/ComMethod.h"
#include "common/pieces/Pieces.h"
#include "framework/ModalMask.h"
#include "framework/RunLater.h"
#include "lobby/logic/Shorthands.h"

void VK_TimeLimitTaskIntrduceLayer::onEnter() {
    constexpr int kTaskText = 472;
    PZGameLayer::onEnter();
    AddSheets(this, {"XKVZ_tjlb.plist", "com_game_xsrw.plist", "com_game_xsrw_word.plist"});
    m_pShade = AddModalMask(this, 180);
    Node* root = AddScene(this, "csd/GameTimeLimitTaskUINode.csb");
    m_pRoot = root;

    Label* text =
        ComMethod::CreateThaiBigTTFOutLineLabel(FormatText(LobbyText(kTaskText), int{m_task.iTargetNum},
                                                           m_task.iLeftTime / 60, int64_t{m_task.llAward}),
                                                28);
    text->setTextColor({255, 255, 206, 255});
    text->enableOutline({200, 58, 48, 255}, 2);
    PutInto(root, "Node_Pos_Text", text);
    const auto close = [this] { OnBtnClose(); };
    PutInto(root, "Node_Pos_Button",
            CreateButton("XK_btn_lv.png", "pBtnPlayNow", close, {.icon = "XK_btn_lv_playnow.png"}));
    ConnectCross(root, close);
    GrowFrom(root, 0.35f, {{0.25f, 1.1f}, {0.1f, 1}});
}

void VK_TimeLimitTaskIntrduceLayer::OnBtnClose() {
    if (std::exchange(m_bClosing, true)) return;
    PlayClick();
    m_pShade->runAction(FadeOut::create(0.2f));
    m_pRoot->runAction(Sequence::create(ScaleTo::create(0.3f, 0.2f),
                                        CallFunc::create([this] { ShowFlyAni(); }), Hide::create()));
}

void VK_TimeLimitTaskIntrduceLayer::ShowFlyAni() {
    constexpr float kSeconds = 0.7f;
    AddSkeleton(this, kTimedTaskSkeleton, {"cf"}, ScreenMiddle(), 1);
    const Vec2 way = m_ptIcon - ScreenMiddle();
    Node* spark = AddGroup(this, ScreenMiddle(), 2);
    spark->setRotation(std::atan2(way.x, way.y) * 180 / 3.14f);
    Sprite* trail = PutAt(spark, Sprite::create("eff_spine_vorn_xsrwlizi_tw.png"));
    trail->setRotation(180);
    trail->setAnchorPoint({0.5f, 0.1f});
    for (const char* file : {"eff_spine_vorn_xsrwlizi.plist", "eff_spine_vorn_xsrwlizi_x.plist"})
        PutAt(spark, ParticleSystem::create(file));
    spark->runAction(MoveTo::create(kSeconds, m_ptIcon));
    RunLater(this, kSeconds, [this] {
        m_pCallBack.Call(&IGameBaseCallBack::CallBackShowXSRWIcon);
        removeFromParent();
    });
}
