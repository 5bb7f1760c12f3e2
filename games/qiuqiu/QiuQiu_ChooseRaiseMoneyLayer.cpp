#include "games/qiuqiu/QiuQiu_ChooseRaiseMoneyLayer.h"

#include <algorithm>

#include "framework/FormatText.h"
#include "games/table/TableParts.h"

namespace ns_qiuqiu_qv_game {

namespace {

constexpr float kStackX = 74;
constexpr int kStackChips = 27, kLeastStackChips = 2;

}  // namespace

void QiuQiu_ChooseRaiseMoneyLayer::SetQuickMul(int index, int multiple) {
    if (index >= 0 && index < kQuickRaises) m_iQuickMul[index] = multiple;
}

void QiuQiu_ChooseRaiseMoneyLayer::SetInfos(int64_t least, int64_t allIn, int64_t stake, int64_t toCall) {
    m_llCurRaiseMoney = m_band.least = least;
    m_band.most = allIn;
    m_llBaseMoney = stake;
    m_llCallMoney = toCall;
}

void QiuQiu_ChooseRaiseMoneyLayer::onEnter() {
    PZGameLayer::onEnter();
    setTouchMode(TouchMode::OneByOne);
    setTouchEnabled(true);
    for (const char* sheet : {"VK_QiuQiu_word.plist", "VK_QiuQiu_bet.plist", "VK_QiuQiu_CTakeIn.plist"})
        AddPlist(sheet);

    m_pBackground = AddFrame(this, "VZ_qiuqiu_xz_bg.png", {}, {.z = -1, .anchor = {0.5f, 0}});
    AddFrame(this, "VZ_qiuqiu_xz_allin_line.png", {kStackX, 470});
    PutText(this, Money(m_band.most), 22, {167, 74, 49}, {kStackX, 472})->setAnchorPoint({0.5f, 0});
    m_pAmount = AddDigits(this, "VZ_zjfx_num.fnt", "", {0, 558});
    m_pAmount->setName("raiseAmount");
    m_pAmount->setScale(0.95f);
    AddArrows();
    AddChips();

    constexpr char kClearBar[] = "VZ_qiuqiu_xz_jdt_tm_2.png";
    m_pSlider = CreateAmountSlider(kClearBar, kClearBar, "VZ_qiuqiu_xz_jdt_tm_3.png",
                                   [this] { CallBackSliderEvent(); });
    m_pSlider->setRotation(-90);
    m_pSlider->setOpacity(0);
    PutAt(this, m_pSlider.get(), {kStackX, 250});
    SliderToMoney(m_llCurRaiseMoney);

    if (m_iQuickMul[0] == 0) m_iQuickMul = {5, 10, 20, 50};
    for (int index = 0; index < kQuickRaises && m_iQuickMul[index] > 0; ++index)
        AddQuickButton(index, m_iQuickMul[index]);
}

// A light runs up the column.
void QiuQiu_ChooseRaiseMoneyLayer::AddArrows() {
    constexpr float kArrows = 16, kStepSeconds = 0.07f;
    constexpr uint8_t kDim = 50;
    for (float i = 0; i < kArrows; ++i) {
        Sprite* arrow = AddFrame(this, "VZ_qiuqiu_xz_jdt_jt.png", {kStackX, 90 + 24 * i});
        arrow->setOpacity(kDim);
        arrow->runAction(RepeatForever::create(
            Sequence::create(DelayTime::create(i * kStepSeconds), FadeIn::create(0.04f),
                             FadeTo::create(0.5f, kDim), DelayTime::create((kArrows - i) * kStepSeconds))));
    }
}

void QiuQiu_ChooseRaiseMoneyLayer::AddChips() {
    for (int i = 0; i < kStackChips; ++i) {
        const float askew = i == 0 || i == kStackChips - 1 ? 0 : Random::between(-6.0f, 6.0f);
        m_chips.push_back(AddFrame(this, "VZ_qiuqiu_xz_cm.png",
                                   {kStackX + askew, 60 + 14 * static_cast<float>(i)}, {.z = 1}));
    }
}

void QiuQiu_ChooseRaiseMoneyLayer::AddQuickButton(int index, int multiple) {
    constexpr char kButton[] = "VZ_qiuqiu_xz_btn.png", kCaption[] = "VZ_qiuqiu_xz_btn_z.png";
    const Vec2 place{-78, 76 + 120 * static_cast<float>(index)};
    const int64_t raise = multiple * m_llBaseMoney, total = Plus(raise, m_llCallMoney);
    Node* face = nullptr;
    if (total >= m_band.least && total <= m_band.most) {
        face = PutButton(this, FormatText("quickRaise%d", index), kButton, kCaption, place,
                         [this, raise, total] {
                             SliderToMoney(raise);
                             Tell(kQuickRaise, total);
                         });
    } else {
        face = AddFrame(this, kButton, place);
        AddFrame(face, kCaption, MiddleOf(*face));
        AddFrame(face, "VZ_qiuqiu_xz_btn_1.png", MiddleOf(*face), {.z = 1});
    }
    AddDigits(face, "VZ_qiuqiu_xz_btn_num.fnt", FormatText("%dx", multiple), MiddleOf(*face) + Vec2{0, 16});
}

void QiuQiu_ChooseRaiseMoneyLayer::CallBackSliderEvent() {
    m_pSlider->setPercent(std::clamp(m_pSlider->getPercent(), m_band.firstStep, m_band.lastStep));
    m_llCurRaiseMoney = RaiseAt(m_band, m_pSlider->getPercent());
    RefreshShowCurMoney();
}

void QiuQiu_ChooseRaiseMoneyLayer::SliderToMoney(int64_t amount) {
    m_llCurRaiseMoney = std::max(std::min(amount, m_band.most), m_band.least);
    m_pSlider->setPercent(m_llCurRaiseMoney == m_band.most ? m_band.lastStep
                                                           : m_band.StepOf(m_llCurRaiseMoney));
    RefreshShowCurMoney();
}

void QiuQiu_ChooseRaiseMoneyLayer::RefreshShowCurMoney() {
    constexpr char kAllInEffect[] = "allin";
    const int chips = kLeastStackChips + static_cast<int>(m_band.PartAt(m_pSlider->getPercent()) *
                                                          (kStackChips - kLeastStackChips));
    for (int i = 0; i < kStackChips; ++i) m_chips[i]->setVisible(i < chips);

    const bool isAllIn = m_llCurRaiseMoney >= m_band.most;
    m_pAmount->setString(Money(m_llCurRaiseMoney));
    m_pAmount->setVisible(!isAllIn);
    if (!isAllIn) {
        removeChildByName(kAllInEffect);
    } else if (!getChildByName(kAllInEffect)) {
        PlaySound("qq_tuo_allin");
        PutAt(this, CreateSkeleton("eff_spine_qiuqiu", {0}), {0, 556}, 0, kAllInEffect);
    }
    Tell(kChanged, m_llCurRaiseMoney);
}

void QiuQiu_ChooseRaiseMoneyLayer::onTouchEnded(Touch* touch, Event*) {
    if (m_pBackground->getBoundingBox().containsPoint(convertToNodeSpace(touch->getLocation()))) return;
    Tell(kClosed, m_llCurRaiseMoney);
    removeFromParent();
}

void QiuQiu_ChooseRaiseMoneyLayer::Tell(Report report, int64_t amount) {
    if (m_fnCallBack) m_fnCallBack(report, amount);
}

}  // namespace ns_qiuqiu_qv_game
