#include "lobby/news/wheel/WheelSign_AniAwardMoney.h"

#include "app/Dialogs.h"
#include "common/PropId.h"
#include "common/award/AwardBurst.h"
#include "common/award/AwardKind.h"
#include "common/award/Comm_AniAwardMoney.h"
#include "framework/RunLater.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/main/RunningLobby.h"

struct WheelSign_AniAwardMoney::Look {
    int type, icon;
    int tips = 0;  // a text of the lobby
    bool canBeUsed = false;
    int prop = 0;
};

static constexpr float kAwardButtonsY = -225;

const WheelSign_AniAwardMoney::Look& WheelSign_AniAwardMoney::FindLook(int type) {
    enum { kDiamondsText = 140, kRoulette3Text, kRoulette2Text, kRoulette1Text, kUnknownText = 178 };
    static constexpr Look kLooks[] = {
        {kWheelCoins, kPrizeCoins},
        {kWheelTickets, kPrizeTickets},
        {kWheelDiamonds, kPrizeDiamonds, kDiamondsText, true},
        {kWheelProp10302, kPrizeRoulette3, kRoulette3Text, true, kPropRoulette3},
        {kWheelProp10301, kPrizeRoulette2, kRoulette2Text, true, kPropRoulette2},
        {kWheelProp10300, kPrizeRoulette1, kRoulette1Text, true, kPropRoulette1},
        {kWheelActivityCoins, kPrizeActivityCoins},
    };
    static constexpr Look kUnknown = {0, kPrizeUnknown, kUnknownText};
    const Look* look = std::ranges::find(kLooks, type, &Look::type);
    return look != std::end(kLooks) ? *look : kUnknown;
}

WheelSign_AniAwardMoney* WheelSign_AniAwardMoney::Show(Node* window, int type, int64_t amount,
                                                       IWheelAwardOwner* owner) {
    auto* award = make<WheelSign_AniAwardMoney>();
    award->initAnidAwardMoney(type, amount, owner);
    award->setPosition(ScreenMiddle());
    window->addChild(award, 100, kName);
    return award;
}

void WheelSign_AniAwardMoney::initAnidAwardMoney(int type, int64_t amount, IWheelAwardOwner* owner) {
    m_iType = type;
    m_llAmount = amount;
    m_pOwner = owner;
}

void WheelSign_AniAwardMoney::Build() {
    const Look& look = FindLook(m_iType);
    AddButton(ButtonColor::Green, kCaptionOk, {0, kAwardButtonsY}, [this] { OnBtnConfirm(); });
    AddPanel(219);
    if (look.tips != 0) AddPrizeTips(look.tips);
    if (look.canBeUsed && RunningLobby()) AddUseButton(kAwardButtonsY);
    if (m_iType == kWheelActivityCoins) {
        AddActivityTips();
        if (Logic().m_SignInWheel.iLobbyAction >= 1 && RunningLobby()) AddUseButton(-218);
    }
    CallBackAniStart(look);
}

void WheelSign_AniAwardMoney::AddPrizeTips(int text) {
    constexpr float kLeastWidth = 773, kMargins = 100;
    Label* label = CreateTipsText(LobbyText(text));
    AddTips(-150, {std::max(kLeastWidth, label->getContentSize().width + kMargins), 46}, label);
}

void WheelSign_AniAwardMoney::AddActivityTips() {
    constexpr int kActivityCoinsText = 86;
    Label* label = CreateTipsText(ActivityText(kActivityCoinsText));
    AddTips(-142, {850, 46}, label);
    label->setPositionY(24);
}

void WheelSign_AniAwardMoney::AddUseButton(float confirmY) {
    m_vcButtons.front()->setPosition(-150, confirmY);
    AddButton(ButtonColor::Yellow, kCaptionGo, {150, kAwardButtonsY}, [this] { OnBtnConfirmUserProp(); });
}

void WheelSign_AniAwardMoney::CallBackAniStart(const Look& look) {
    Label* amount = CreateAwardAmount(GetItemNumStr(m_iType, m_llAmount));
    addChild(Comm_AniAwardMoney::CreateRewardAniByType(look.icon, amount, {look.prop ? -10.0f : 0.0f, 0}), 2);
    if (look.prop != 0) Logic().AddPropNum(look.prop, m_llAmount);
    DropIn(m_pPanel);
    RunLater(this, 0.133f, [this] { CallBackShowOther(); });
    PlaySound();
}

void WheelSign_AniAwardMoney::CallBackShowOther() {
    BounceInButtons();
    FadeInTips();
}

void WheelSign_AniAwardMoney::OnBtnConfirm() {
    Finish([this] { m_pOwner.Call(&IWheelAwardOwner::CallBackGetAward, m_iType, m_llAmount); });
}

void WheelSign_AniAwardMoney::OnBtnConfirmUserProp() {
    Finish([this] { m_pOwner.Call(&IWheelAwardOwner::CallBackGotoUserProp, m_iType); });
}
