#include "games/qiuqiu/QiuQiu_ChooseTakeInMoneyLayer.h"

#include <algorithm>

#include "common/MoneyText.h"
#include "framework/ModalMask.h"
#include "games/table/TableParts.h"
#include "lobby/logic/Shorthands.h"

namespace ns_qiuqiu_qv_game {

namespace {

constexpr Color3B kCaptionColor{249, 225, 174};
constexpr char kAutoKey[] = "key_qiuqiu_auto_money";

}  // namespace

bool QiuQiu_ChooseTakeInMoneyLayer::IsAutoChosen(bool ifNeverAsked) {
    return UserDefault::getInstance()->getBoolForKey(kAutoKey, ifNeverAsked);
}

void QiuQiu_ChooseTakeInMoneyLayer::SetInfos(int64_t least, int64_t most, int64_t start, bool isAuto) {
    if (isRunning()) return;
    m_band.least = least;
    m_llCurMoney = std::max(start, least);
    m_band.most = std::max(most, m_llCurMoney);
    m_bAutoMoney = isAuto;
}

void QiuQiu_ChooseTakeInMoneyLayer::onEnter() {
    constexpr int kCoinsLine = 8;
    constexpr char kStepButton[] = "VZ_qiuqiu_drjb_btn_bg.png";
    PZGameLayer::onEnter();
    for (const char* sheet : {"VK_QiuQiu_word.plist", "VZ_comm_kuang_res.plist", "VK_QiuQiu_CTakeIn.plist"})
        AddPlist(sheet);
    AddModalMask(this, 180);
    AddStretched(this, "VZ_game_tk_bg.png", {790, 456}, {}, {.z = -3});
    AddStretched(this, "VZ_qiuqiu_drjb_infobg.png", {716, 170}, {0, 50}, {.z = -2});
    AddStretched(this, "VZ_qiuqiu_drjb_numbg.png", {264, 78}, {0, 16}, {.z = -1});
    m_pAmount = AddDigits(this, "VZ_qiuqiu_drjb_num.fnt", "", {0, 16});
    m_pAmount->setName("takeInAmount");
    AddLimit(-1, "Min " + Money(m_band.least));
    AddLimit(1, "Max " + Money(m_band.most));
    m_pCoinsCaption = PutText(this, GameText(kGameId, kCoinsLine), 30, kCaptionColor);
    m_pCoins = PutText(this, "", 30, {157, 229, 126});
    CallBackRefreshMoney(0);

    AddStretched(this, "VZ_qiuqiu_drjb_jdt_bg.png", {500, 26}, {0, 80});
    m_pSlider = CreateAmountSlider("VZ_qiuqiu_drjb_jdt_tm.png", "VZ_qiuqiu_drjb_jdt.png",
                                   "VZ_qiuqiu_drjb_jdt_btn.png", [this] { CallBackSliderEvent(); });
    PutAt(this, m_pSlider.get(), {0, 80});
    Choose(std::min<int64_t>(m_llCurMoney, User().iMoney));
    AddAutoChoice();

    PutButton(this, "btnClose", "VZ_game_btn_close1.png", "", {360, 200}, [this] { OnBtnClose(); });
    PutButton(this, "btnMinus", kStepButton, "VZ_qiuqiu_drjb_btn_minus.png", {-300, 80},
              [this] { OnBtnMinus(); });
    PutButton(this, "btnPlus", kStepButton, "VZ_qiuqiu_drjb_btn_plus.png", {300, 80},
              [this] { OnBtnPlus(); });
    PutButton(this, "btnShop", "VZ_lb_btn_lv.png", "VZ_lb_btn_lv_shop.png", {-130, -164},
              [this] { OnBtnShop(); });
    PutButton(this, "btnTakeIn", "VZ_lb_btn_h.png", "VZ_lb_btn_h_redeem.png", {130, -164},
              [this] { OnBtnConfirm(); });
}

// A wide one keeps its outer edge.
void QiuQiu_ChooseTakeInMoneyLayer::AddLimit(float side, const std::string& text) {
    constexpr float kUsualWidth = 110;
    Label* label = PutText(this, text, 24, {178, 108, 133});
    label->setPosition(side * (300 - std::max(label->getContentSize().width - kUsualWidth, 0.0f) / 2), 34);
}

void QiuQiu_ChooseTakeInMoneyLayer::AddAutoChoice() {
    constexpr int kAutoLine = 9;
    const Label* caption = PutText(this, GameText(kGameId, kAutoLine), 24, kCaptionColor, {20, -84});
    auto* box = ui::CheckBox::create("VZ_qiuqiu_drjb_gou_bg.png", "VZ_qiuqiu_drjb_gou.png",
                                     ui::TextureResType::Plist);
    box->setSelected(m_bAutoMoney);
    box->addEventListener([this](Ref*, bool isSelected) { m_bAutoMoney = isSelected; });
    PutAt(this, box, {240 - MiddleOf(*caption).x, -82}, 0, "autoTakeIn");
}

void QiuQiu_ChooseTakeInMoneyLayer::CallBackRefreshMoney(int64_t) {
    if (!m_pCoins) return;
    m_pCoins->setString(Money(User().iMoney, kGrouped));
    m_pCoinsCaption->setPosition(-MiddleOf(*m_pCoins).x, 170);
    m_pCoins->setPosition(MiddleOf(*m_pCoinsCaption).x, 170);
    if (m_pSlider && m_llCurMoney < m_band.least) Choose(std::min<int64_t>(m_band.least, User().iMoney));
}

int QiuQiu_ChooseTakeInMoneyLayer::OwnStep() const {
    constexpr double kSlack = 0.01;  // so that the knob reaches the very last coin
    return User().iMoney < m_band.most ? m_band.StepOf(User().iMoney, kSlack) : m_band.lastStep;
}

void QiuQiu_ChooseTakeInMoneyLayer::Choose(int64_t amount) {
    m_llCurMoney = amount;
    m_pSlider->setPercent(amount >= User().iMoney ? OwnStep() : m_band.StepOf(amount));
    m_pAmount->setString(Money(amount));
}

void QiuQiu_ChooseTakeInMoneyLayer::CallBackSliderEvent() {
    m_pSlider->setPercent(std::clamp(m_pSlider->getPercent(), m_band.firstStep, OwnStep()));
    m_llCurMoney = TakeInAt(m_band, m_pSlider->getPercent(), User().iMoney);
    m_pAmount->setString(Money(m_llCurMoney));
}

// Both step to the next multiple of the least amount.
void QiuQiu_ChooseTakeInMoneyLayer::OnBtnMinus() {
    const int64_t step = m_band.least;
    Choose(step > 0 ? std::max(Minus(m_llCurMoney, 1) / step * step, step) : 0);
}

void QiuQiu_ChooseTakeInMoneyLayer::OnBtnPlus() {
    const int64_t step = m_band.least;
    Choose(step > 0 ? std::min<int64_t>({Plus(m_llCurMoney / step * step, step), m_band.most, User().iMoney})
                    : 0);
}

void QiuQiu_ChooseTakeInMoneyLayer::OnBtnConfirm() {
    if (!m_fnCallBack) return;
    OnBtnClose();
    m_fnCallBack(m_llCurMoney, m_bAutoMoney);
}

void QiuQiu_ChooseTakeInMoneyLayer::OnBtnClose() {
    UserDefault::getInstance()->setIntegerForKey(kAutoKey, m_bAutoMoney);
    UserDefault::getInstance()->flush();
    removeFromParent();
}

void QiuQiu_ChooseTakeInMoneyLayer::OnBtnShop() {
    if (m_fnCallBack) m_fnCallBack(-1, false);
}

}  // namespace ns_qiuqiu_qv_game
