#include "games/qiuqiu/QiuQiu_AniJiShuJiang.h"

#include "common/animation/AniSingleSpine.h"
#include "games/table/TableParts.h"

namespace ns_qiuqiu_qv_game {

void QiuQiu_AniJiShuJiang::onEnter() {
    PZGameLayer::onEnter();
    PutVeil(this, 0)->runAction(
        Sequence::create(FadeTo::create(0.5f, 160), DelayTime::create(2.5f), FadeOut::create(1.0f / 3)));
    PlaySound("get_award");
    auto* feast = make<AniSingleSpine>("eff_spine_yddmn_bigwin", 0);
    feast->SetCallBackInfo(kAniPrizeOver, [this](int, int, Bytes) { CallBackSubAni(); });
    addChild(feast);
    AddAmount();
}

void QiuQiu_AniJiShuJiang::AddAmount() {
    constexpr float kInSeconds = 4.0f / 15, kOutSeconds = 1.0f / 3;
    Node* row = AddGroup(this, {0, -107}, 1);
    Sprite* icon = AddFrame(row, YBIcon());
    const Label* number = AddDigits(row, "VZ_qiuqiu_bw_num.fnt", std::to_string(m_iPrize),
                                    {-MiddleOf(*icon).x - 6, 0}, {.kerning = -6});
    icon->setPositionX(MiddleOf(*number).x + 6);
    row->setOpacity(0);
    row->setScale(0.7f);
    row->runAction(Sequence::create(
        DelayTime::create(2.0f / 3),
        Spawn::create(ScaleTo::create(kInSeconds, 1), FadeIn::create(kInSeconds)),
        DelayTime::create(31.0f / 15),
        Spawn::create(FadeOut::create(kOutSeconds), MoveBy::create(kOutSeconds, Vec2{0, -14}))));
}

void QiuQiu_AniJiShuJiang::CallBackSubAni() {
    if (m_pCallBack) m_pCallBack->CallBackGameAni(kAniPrizeOver, m_iPrize);
    removeFromParent();
}

}  // namespace ns_qiuqiu_qv_game
