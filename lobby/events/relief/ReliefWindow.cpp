#include "lobby/events/relief/ReliefWindow.h"

#include "app/GameSceneBase.h"
#include "common/MoneyText.h"
#include "common/award/AwardKind.h"
#include "common/award/Comm_AniAwardMoney.h"
#include "common/pieces/Pieces.h"
#include "framework/RunLater.h"

void ReliefWindow::initAnidAwardMoney(int kind, int64_t amount, IGameBaseCallBack* host) {
    m_iKind = kind;
    m_llAmount = amount;
    m_pCallBack = host;
}

void ReliefWindow::Build() {
    const bool isUpright = GameSceneBase::m_iGameOrientation == GameSceneBase::kPortrait;
    AddPlist("VK_kefu_res.plist");
    AddComing(CreateButton("VK_jjj_btn_x.png", "BtnClose", [this] { OnBtnConfirm(); }),
              isUpright ? Vec2(295, 385) : Vec2(427, 225));
    DropIn(AddPanel(219, "VK_jjj_title_ewjjj.png"));
    BuildOffer();
    PlaySound();
    RunLater(this, 0.133f, [this] {
        BounceInButtons();
        FadeInTips();
    });
}

void ReliefWindow::AddComing(ui::Button* button, const Vec2& place) {
    button->setOpacity(0);
    m_vcButtons.push_back(PutAt(this, button, place, 11));
}

void ReliefWindow::AddOffer(ui::Button* button) { AddComing(button, kOfferPlace); }

void ReliefWindow::RefreshAward(float x) {
    PutAt(this, Comm_AniAwardMoney::CreateRewardAniByType(kPrizeCoins, nullptr), {x, 0}, 2);
    AddDigits(this, "WY_tybj_font.fnt", Amount(m_llAmount, kShort), {x, -80}, {.kerning = -5, .z = 2});
}

void ReliefWindow::OnBtnConfirm() {
    Finish([this] { m_pCallBack.Call(&IGameBaseCallBack::CallBackGetAward, m_iKind, 0); });
}

void ReliefWindow::Earn() {
    Finish([this] { m_pCallBack.Call(&IGameBaseCallBack::CallBackGetJiuJi, m_iKind, m_llAmount); });
}
