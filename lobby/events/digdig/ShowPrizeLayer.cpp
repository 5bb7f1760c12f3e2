#include "lobby/events/digdig/ShowPrizeLayer.h"

#include "app/BaseGlobal.h"
#include "common/ComMethod.h"
#include "common/LobbyTexts.h"
#include "common/MoneyText.h"
#include "common/award/AwardBurst.h"
#include "common/award/AwardKind.h"
#include "common/award/Comm_AniAwardMoney.h"
#include "common/pieces/Pieces.h"
#include "framework/RunLater.h"
#include "lobby/events/digdig/DigDigBoard.h"

using namespace digdig;

namespace {

constexpr const char* kPrizeBurst = "pBJNode";

}  // namespace

void ShowPrizeLayer::Build() {
    AddButton(ButtonColor::Green, kCaptionOk, {0, -225}, [this] { OnBtnConfirm(); });
    DropIn(AddPanel(219));
    addChild(Comm_AniAwardMoney::CreateRewardAniByType(kPrizeCoins,
                                                       CreateAwardAmount(Amount(m_llMoney, kGrouped))),
             0, kPrizeBurst);
    BounceInButtons();
}

void ShowPrizeLayer::OnBtnConfirm() {
    constexpr const char* kFlight = "animation";
    removeChildByName(kPrizeBurst);
    removeChild(m_pPanel);
    removeChild(m_vcButtons.front());
    AddSheets(this, {"VK_lobby_ui.plist", "slot_top_u_new.plist", "gamebase_coin_u.plist"});
    PlayClick();
    AddCoinBar();

    ExSkeletonAnimation* coins = AddSkeleton(this, "vorn_collectcoins_EFF_universal", {kFlight});
    coins->setName("pCoinFlight");
    coins->setEventListener([this](TrackEntry*, const std::string& event) {
        if (event == "weiyi") OnCoinsFly();
    });
    // The art may never say so.
    RunLater(this, SecondsOf(coins, kFlight), [this] { OnCoinsFly(); });
}

void ShowPrizeLayer::AddCoinBar() {
    constexpr Vec2 kBar = {-470, 327};
    AddStretched(this, "Slot_v_RD_top_bg.png", {280, 48}, kBar);
    AddFrame(this, "VK_icon_jb_slot.png", {-587, 327}, {.scale = 0.65f});
    m_pMoneyLabel = AddDigits(this, "lanterns47_jbp_nf.fnt", {}, kBar + Vec2(5, 2), {.kerning = -3});
    m_pMoneyLabel->setName("pMoneyLabel");
    ShowTotal(Model().m_llShowMoney);
}

void ShowPrizeLayer::ShowTotal(int64_t total) {
    m_pMoneyLabel->setString(BaseGlobal::GetMonyString(total, kGrouped));
    ComMethod::SetLabelScaleByMaxWidth(m_pMoneyLabel.get(), 190, 5);
}

void ShowPrizeLayer::OnCoinsFly() {
    if (std::exchange(m_bCoinsFly, true)) return;
    RunLater(this, 0.4f, [this] { CountIn(); });
    RunLater(this, 0.4f + 0.7f, [this] {
        removeChildByName("pCoinFlight");
        if (m_fnClose) m_fnClose();
    });
}

void ShowPrizeLayer::CountIn() {
    BeginReport();
    const int64_t from = Model().m_llShowMoney,
                  gain = std::clamp<int64_t>(m_llMoney, 0, INT64_MAX / 2 - from);
    Model().m_llShowMoney += gain;
    Purse::Add(Purse::kCoins, gain);
    m_pHost.Call(&IGameBaseCallBack::CallBackRefreshMoney, gain);
    runAction(ActionFloat::create(0.6f, 0, 1, [=, this](float part) {
        ShowTotal(from + (part < 1 ? static_cast<int64_t>(static_cast<double>(gain) * part) : gain));
    }));
}
