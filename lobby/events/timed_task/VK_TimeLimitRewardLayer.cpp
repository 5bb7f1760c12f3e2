#include "lobby/events/timed_task/VK_TimeLimitRewardLayer.h"

#include "app/Dialogs.h"
#include "common/award/AwardBurst.h"
#include "common/award/AwardKind.h"
#include "common/award/Comm_AniAwardMoney.h"
#include "common/pieces/Pieces.h"
#include "framework/ModalMask.h"
#include "framework/RunLater.h"
#include "lobby/events/EventParts.h"
#include "lobby/logic/Shorthands.h"

using namespace events;

void VK_TimeLimitRewardLayer::onEnter() {
    constexpr int kDoneText = 474;
    PZGameLayer::onEnter();
    AddSheets(this, {"VK_lobby_award.plist", "com_game_xsrw_word.plist"});
    AddModalMask(this, 0)->runAction(
        Sequence::create(FadeTo::create(0.2f, 180), DelayTime::create(2.5f), FadeOut::create(0.2f)));
    PlayEffect("get_item");

    Node* award = AddGroup(this, ScreenMiddle() + Vec2(0, -64), 1);
    award->setName("AwardAni");
    Sprite* banner = AddFrame(award, "XK_hy_gdts_tiao.png", {0, 219});
    AddFrame(banner, "XK_hy_gdts_tiao_timelimit.png", MiddleOf(*banner));
    banner->setOpacity(0);
    AwardWindow::DropIn(banner);
    award->addChild(Comm_AniAwardMoney::CreateRewardAniByType(kPrizeCoins,
                                                              CreateAwardAmount(AwardAmountText(m_llAward))));
    AddAwardNote(this, LobbyText(kDoneText), -180);

    RunLater(this, 2.9f, [this] {
        m_pCallBack.Call(&IGameBaseCallBack::CallBackGetXSRWReward, m_llAward);
        removeFromParent();
    });
}
