/*
 * Centres itself on the window and stacks its children by z order: the shade at -1, the coins at
 * 0, the amount at 1 and a second animation of the same skeleton at 2. Only the coins' callback
 * ends the layer, by reporting the award and then asking for removal. The shade and the amount
 * merely run on timings of their own.
 */
#include "common/animation/Comm_AniJuBaoPen.h"

#include "common/animation/AniSingleSpine.h"
#include "common/sound/GameSound.h"
#include "framework/PZRemoveChildManage.h"

namespace {

const std::string kBowl = "eff_spine_yddmn_jbp";

}  // namespace

void Comm_AniJuBaoPen::onEnter() {
    PZGameLayer::onEnter();
    const Size window = Director::getInstance()->getWinSize();
    setPosition(getParent()->convertToNodeSpace({window.width / 2, window.height / 2}));
    AddShade();
    GameSound::shareGameSound()->PlaySoundFile("get_item");

    auto* coins = make<AniSingleSpine>(kBowl, 0);
    // Set before the child is added, so the callback is in place however early the animation
    // starts.
    coins->SetCallBackInfo(m_iID, [this](int id, int, Bytes) { CallBackSubAni(id); });
    addChild(coins);
    AddAmount();
    addChild(make<AniSingleSpine>(kBowl, 1), 2);  // over the amount
}

void Comm_AniJuBaoPen::AddShade() {
    constexpr uint8_t kDark = 160;
    LayerColor* shade = LayerColor::create(Color4B(0, 0, 0, 0));
    // The layer's origin is the window's middle by now, so the shade goes back to the lower left
    // corner: (-640, -360) in an unscaled window of 1280 x 720.
    shade->setPosition(convertToNodeSpace({0, 0}));
    shade->runAction(Sequence::create(FadeTo::create(0.5f, kDark), DelayTime::create(3.8333333f),
                                      FadeOut::create(0.33333334f)));
    addChild(shade, -1);
}

void Comm_AniJuBaoPen::AddAmount() {
    constexpr float kLeaving = 0.33333334f;
    Label* amount = Label::createWithBMFont("VZ_qiuqiu_jbp_bg_num.fnt", std::to_string(m_llAmount));
    amount->setPosition(0, -14);
    amount->setOpacity(0);
    amount->setScale(0.7f);
    // 0.3 + 0.2 + 0.2 + 3.63 + 0.33 make about 4.67 seconds, as do the shade's 0.5 + 3.83 + 0.33.
    // If one changes, the other must follow or they no longer vanish together.
    amount->runAction(Sequence::create(
        DelayTime::create(0.3f), Spawn::create(ScaleTo::create(0.2f, 1.05f), FadeIn::create(0.2f)),
        ScaleTo::create(0.2f, 1), DelayTime::create(3.6333334f),
        Spawn::create(ScaleTo::create(kLeaving, 0.7f), FadeOut::create(kLeaving),
                      MoveBy::create(kLeaving, Vec2{0, 4}))));
    addChild(amount, 1);
}

void Comm_AniJuBaoPen::CallBackSubAni(int id) {
    if (id == m_iID) m_pCallBack.Call(&IGameBaseCallBack::CallBackGetAward, m_iID, m_llAmount);
    PZRemoveChildManage::sharedRemoveChildManage()->RemoveChild(this, getParent());
}
