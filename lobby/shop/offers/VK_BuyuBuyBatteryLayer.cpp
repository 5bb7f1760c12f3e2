#include "lobby/shop/offers/VK_BuyuBuyBatteryLayer.h"

#include "app/Dialogs.h"
#include "common/ComMethod.h"
#include "common/DialogButton.h"
#include "common/MoneyText.h"
#include "common/PropId.h"
#include "common/award/AwardBurst.h"
#include "common/messages/RunBlocking.h"
#include "common/pieces/Pieces.h"
#include "engine/script/ScriptHost.h"
#include "framework/ModalMask.h"
#include "framework/RunLater.h"
#include "framework/Text.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/records/Activities.h"
#include "lobby/logic/records/GameNumbers.h"
#include "lobby/main/RunningLobby.h"
#include "lobby/main/UsageLog.h"
#include "lobby/main/VK_QvLobbyLayer.h"
#include "lobby/shop/catalogue/CannonPassTerms.h"
#include "lobby/shop/offers/AwardPair.h"

struct CannonPass : CannonPassTerms {
    int price, awardText;
    const char *card, *title, *cannon;  // names of nodes
};

namespace {

enum PassText { kWeekIsYoursText = 57, kMonthIsYoursText, kWingsAreYoursText };
constexpr CannonPass kPasses[] = {
    {kCannonPassTerms[0], 5000, kWeekIsYoursText, "Image_3", "Image_6", "day7Ani"},
    {kCannonPassTerms[1], 15000, kMonthIsYoursText, "Image_4", "Image_7", "day30Ani"},
    {kCannonPassTerms[2], 60000, kWingsAreYoursText, "Image_5", "Image_8", "day90JinjieAni"},
};

constexpr const char *kFishSkeleton = "vorn_forttigergift_EFF_fish", *kDetailsNode = "Node_4";
constexpr int kCountDownTimer = 101;
enum PassUse { kLooksAtCannon = 1, kPlaysWithCannon = 4 };

const CannonPass& PassOf(const VK_ChargeInfoDef& item) {
    return kPasses[item.iID - ChargeCatalogue::kFirstPass];
}

bool ReadsOtherLanguage() { return User().iUserCountryType == 1; }

int64_t SaleSecondsLeft() {
    const ActConfInfo* sale = Logic().GetActConfInfo(kActCannon);
    return int64_t{sale ? ToInt(sale->szEndTime) : 0} - VK_LogicLayer::GetServerTime();
}

Node* CreateCannon(const CannonPass& pass) {
    return CreateSkeleton(kFishSkeleton, {{}, pass.ShowsWings() ? "cannon_wing" : "cannon_nor"});
}

Action* CreateSwing() {
    const auto turn = [](float wait, float seconds, float degrees) {
        return Sequence::create(DelayTime::create(wait), RotateBy::create(seconds, degrees));
    };
    return RepeatForever::create(
        Sequence::create(turn(2.5f, 1, 40), turn(1.5f, 1, -40), turn(1.5f, 1, -40), turn(1.5f, 0, 40)));
}

}  // namespace

VK_BuyuBuyBatteryLayer::VK_BuyuBuyBatteryLayer(IGameBaseCallBack* host, PZGameLayer* parent, int type)
    : VK_QvFristChargeLayer(host, parent, type) {
    setName("VK_BuyuBuyBatteryLayer");
}

// --- the cards

void VK_BuyuBuyBatteryLayer::onEnter() {
    PZGameLayer::onEnter();
    ChargeCatalogue::GetChargeInfo();
    m_vcBatteryChargeInfo = ChargeCatalogue::m_vcBuyuBatteryGiftInfo;
    std::erase_if(m_vcBatteryChargeInfo,
                  [](const VK_ChargeInfoDef& item) { return item.szChargeID.empty(); });
    if (m_vcBatteryChargeInfo.empty()) return OnBtnClose(this);
    AddSheets(this, {"VK_lobby_tittle_word.plist", "lobby_base_word_res.plist",
                     "VK_hhp_battery_gift_ui.plist", "comm_msg_box_res.plist", "VK_lobby_award.plist",
                     "VK_hhp_battery_gift_ui_word.plist", "VK_lobby_spinskin_word.plist"});
    const Vec2 middle = ScreenMiddle();
    m_pRootNode = PutAt(this, ComMethod::CreateMyCSNode("csd/VornHallBuyuBatteryGiftLayer.csb"), middle);
    m_pAwardNode = FindPart(m_pRootNode.get(), "Node_3");
    if (!m_pAwardNode) m_pAwardNode = AddGroup(m_pRootNode.get());
    m_pAwardNode->setPosition(m_pAwardNode->getParent()->convertToNodeSpace({}));
    if (Node* panel = FindPart(m_pRootNode.get(), "Node_6")) ShowPanel(panel);
    ShowTimeLeft();
    SetTimer(kCountDownTimer, 1);
    RefreshUI();
}

void VK_BuyuBuyBatteryLayer::ShowPanel(Node* panel) {
    PutInto(panel, "Node_1", CreateSkeleton(kFishSkeleton, {{}, "fuzhu_back"}));
    ExSkeletonAnimation* title = CreateSkeleton(kFishSkeleton, {{}, "fuzhu_title"});
    AttachToSlot(title, "title",
                 CreateFrame(ReadsOtherLanguage() ? "VK_fish_lb_title_End.png" : "VK_fish_lb_title.png"));
    PutInto(panel, "Node_2", title);
    panel->setScale(0.5f);
    panel->runAction(Sequence::create(ScaleTo::create(0.23f, 1.06f), ScaleTo::create(0.2f, 0.98f),
                                      ScaleTo::create(0.17f, 1)));
    OnClick(FindPart(panel, "Image_1"), "Panel_1", [this] { OnBtnClose(this); });
    for (const CannonPass& pass : kPasses) ShowCard(pass);
    if (!VK_LogicLayer::IfGWApk()) SetText(CardOf(kPasses[0]), "BitmapFontLabel_1", "300,000,000");
}

Node* VK_BuyuBuyBatteryLayer::CardOf(const CannonPass& pass) const {
    return FindPart(FindPart(FindPart(m_pRootNode.get(), "Node_6"), "Image_1"), pass.card);
}

const VK_ChargeInfoDef* VK_BuyuBuyBatteryLayer::ItemOf(const CannonPass& pass) const {
    const auto item = std::ranges::find(m_vcBatteryChargeInfo, pass.section, &VK_ChargeInfoDef::iID);
    return item == m_vcBatteryChargeInfo.end() ? nullptr : &*item;
}

std::string VK_BuyuBuyBatteryLayer::PriceOf(const CannonPass& pass) const {
    const VK_ChargeInfoDef* item = ItemOf(pass);
    return item && !ChargePriceText(*item).empty() ? ShopPriceText(*item) : "";
}

void VK_BuyuBuyBatteryLayer::ShowCard(const CannonPass& pass) {
    Node* card = CardOf(pass);
    if (!card) return;
    OnClick(card, "Image_9", [this, &pass] { OnBtnLookInfo(pass); });
    OnClick(card, "Button_1", [this, &pass] { Buy(pass); });
    PutAt(card, CreateCannon(pass), {112, pass.IsLongest() ? 190.0f : 169.0f})->setName(pass.cannon);
    const std::string price = PriceOf(pass);
    if (!price.empty()) SetText(FindPart(card, "Button_1"), "Text_2", price);
    if (!ReadsOtherLanguage()) return;
    SetPicture(card, pass.title, FormatText("fish_hhp_lb_title_%d_bjst.png", pass.days));
    SetPicture(card, "Image_12", "fish_hhp_lb_buy_bjst.png");
    if (pass.IsLongest()) SetPicture(card, "Image_23", "fish_hhp_lb_card_3_tips_bjst.png");
}

void VK_BuyuBuyBatteryLayer::RefreshUI() {
    for (const CannonPass& pass : kPasses) {
        SetShown(CardOf(pass), "Button_1", !pass.IsOwned());
        SetShown(CardOf(pass), "Image_12", pass.IsOwned());
    }
}

void VK_BuyuBuyBatteryLayer::ShowTimeLeft() {
    SetText(FindPart(FindPart(m_pRootNode.get(), "Node_6"), "Image_2"), "Text_1",
            ComMethod::GetNewClockString(AddAmount(0, SaleSecondsLeft(), 0)));
}

void VK_BuyuBuyBatteryLayer::OnTimer(int id) {
    if (id != kCountDownTimer) return;
    if (SaleSecondsLeft() >= 0) return ShowTimeLeft();
    KillTimer(kCountDownTimer);
    TellLobby();
    RemoveSoon(this);
}

void VK_BuyuBuyBatteryLayer::OnBtnClose(Ref* sender) {
    RemoveSoon(this);
    if (sender) RunLobbyAction(kActionNext);
}

void VK_BuyuBuyBatteryLayer::TellLobby() {
    if (VK_QvLobbyLayer* lobby = RunningLobby()) lobby->CallBackHHpBuySuccess();
}

// --- the preview

void VK_BuyuBuyBatteryLayer::OnBtnLookInfo(const CannonPass& pass) {
    LogLobbyUse(kUseFishGift, kLooksAtCannon, 0, 1);
    Node* details = FindPart(m_pRootNode.get(), kDetailsNode);
    if (!details) return;
    details->setVisible(true);
    OnClick(details, "Button_6", [details] {
        PlayClick();
        details->setVisible(false);
    });
    if (ReadsOtherLanguage()) SetPicture(details, "Image_24", "fish_hhp_lb_look_bjst.png");
    ShowPreview(details, pass.ShowsWings());

    const bool mayTry = !pass.IsOwned() && Logic().m_CannonInfo.iTrialUsed != 1;
    SetShown(details, "Button_1_0_0", mayTry);
    OnClick(details, "Button_1_0_0", [this] { Try(); });
    Node* buy = FindPart(details, "Button_1_0");
    if (!buy) return;
    const std::string price = PriceOf(pass);
    SetText(buy, "Text_2", price.empty() ? FormatText("%d IDR", pass.price) : price);
    buy->setVisible(!pass.IsOwned());
    if (!mayTry && !pass.IsOwned()) buy->setPositionX(0);
    OnClick(details, "Button_1_0", [this, &pass] { Buy(pass); });
}

void VK_BuyuBuyBatteryLayer::ShowPreview(Node* details, bool isWinged) {
    constexpr const char* kPreview = "pTryAniNode";
    if (!ComMethod::RemoveChildByName(details, kPreview))
        AddFrame(details, "XK_buyu_battery_gift_gun_base.png", {0, -140});
    Node* swing = AddGroup(details, {0, -135});
    swing->setName(kPreview);
    swing->runAction(CreateSwing());
    const auto add = [swing](const char* skeleton, const char* animation, const char* name, float y) {
        ExSkeletonAnimation* part = AddSkeleton(swing, skeleton, {{}, animation}, {0, y});
        part->setName(name);
        part->setTimeScale(2);
        return part;
    };
    add(kFishSkeleton, isWinged ? "zz_look2" : "zz_look", "pTryAni", 0);
    AttachToSlot(add("vorn_tigerWheel_EFF_fish", "zz_look", "pTryAni_zp", 115), "text",
                 CreateFrame(ReadsOtherLanguage() ? "VK_fish_pt_zp_End.png" : "vorn_zp_text_fish.png"));
}

void VK_BuyuBuyBatteryLayer::Buy(const CannonPass& pass) {
    const VK_ChargeInfoDef* item = ItemOf(pass);
    if (!item) return;
    if (pass.IsOwned()) {  // it has been credited meanwhile
        SetShown(m_pRootNode.get(), kDetailsNode, false);
        ShowThanks();
        return RefreshUI();
    }
    m_pChargeInfo = *item;
    onBtnConfirm(this);
}

void VK_BuyuBuyBatteryLayer::Try() {
    PlayClick();
    RunBlocking(
        this, [] { return Logic().SendSSSTyReq(kActCannon, kPropCannon); }, [this] { EnterFishGame(); },
        [this](const RequestResult& refusal) { return TellThen(refusal, [this] { OnBtnClose(this); }); });
}

void VK_BuyuBuyBatteryLayer::EnterFishGame() {
    RemoveSoon(this);
    ScriptHost::getInstance()->executeString("if g_app_info then g_app_info.auto_to_game_room = 1001 end");
    RunLobbyAction(kActionGame + kFishGame);
}

// --- bought

void VK_BuyuBuyBatteryLayer::PrepareRequest(LobbyComVacInfo& request) {
    VK_QvFristChargeLayer::PrepareRequest(request);
    request.goods.push_back(FormatText("pass %d", request.item.iID));
}

void VK_BuyuBuyBatteryLayer::CallBackVacSuccessToDo(int64_t coins) {
    constexpr float kUpgradeSeconds = 3;
    const CannonPass& pass = PassOf(*m_pChargeInfo);
    const Vec2 middle = ScreenMiddle();
    SetShown(m_pRootNode.get(), kDetailsNode, false);
    m_pAwardNode->removeAllChildren();
    RefreshUI();
    AddAwardBackdrop(m_pAwardNode.get(), middle);
    m_pGameCallBack.Call(&IGameBaseCallBack::CallBackRefreshMoney, 0);
    if (!pass.IsLongest()) return CreateAwardSpinAni(pass, coins);

    Node* upgrade = AddGroup(m_pAwardNode.get(), middle);
    upgrade->setName("pBigAwardNode");
    AddSkeleton(upgrade, kFishSkeleton, {"Con_wing", "Con_wing_loop"});
    upgrade->addChild(CreateDaysLabel(pass.days, {-35, -130}));
    RunLater(upgrade, kUpgradeSeconds, [this, upgrade, &pass, coins] {
        upgrade->removeFromParent();
        CreateAwardSpinAni(pass, coins);
    });
}

void VK_BuyuBuyBatteryLayer::CreateAwardSpinAni(const CannonPass& pass, int64_t coins) {
    Node* awards = AddGroup(m_pAwardNode.get(), ScreenMiddle());
    AddAwardTips(awards, ActivityText(pass.awardText), {0, -142});
    const auto play = [this] {
        PlayClick();
        LogLobbyUse(kUseFishGift, kPlaysWithCannon);
        TellLobby();
        EnterFishGame();
    };
    PutAt(awards, CreateDialogButton(ButtonColor::Green, kCaptionOk, [this, &pass] { GoOn(pass); }),
          {-100, -213})
        ->setScale(0.8f);
    PutAt(awards, CreateDialogButton(ButtonColor::Yellow, kCaptionGo, play), {100, -213})->setScale(0.8f);

    const float step = pass.IsLongest() ? 250 : 400;
    float x = pass.IsLongest() ? -500 : -200;
    const auto add = [&](Node* picture, Node* amount) {
        AddAwardPair(awards, {std::exchange(x, x + step), 0}, picture, amount);
    };
    add(CreateCannon(pass), CreateDaysLabel(pass.days, {pass.days == 7 ? -35.0f : -25.0f, -15}));
    Label* amount = CreateAwardAmount(Amount(coins, kShort));
    amount->setPosition(-5, -10);
    add(CreateFrame("XK_hy_gdts_jb.png", 0.9f), amount);
    for (int picture = 5; pass.IsLongest() && picture <= 7; ++picture) {
        add(CreateFrame(FormatText("VK_spin_icon_roulette_%d.png", picture), 0.9f),
            CreateAwardAmount(std::to_string(CannonPassTerms::kRouletteSpins)));
    }
}

void VK_BuyuBuyBatteryLayer::GoOn(const CannonPass& pass) {
    PlayClick();
    if (std::ranges::all_of(kPasses, &CannonPass::IsOwned)) RemoveSoon(this);
    m_pAwardNode->removeAllChildren();
    TellLobby();
    if (pass.IsLongest()) ShowUpgrade();
}

// The cannons of the other cards get wings too.
void VK_BuyuBuyBatteryLayer::ShowUpgrade() {
    RemoveAfter(AddModalMask(m_pAwardNode.get()), 0.3f);
    AddSkeleton(m_pAwardNode.get(), kFishSkeleton, {"Con_nor_to_wing_u"}, ScreenMiddle());
    for (const CannonPass& pass : kPasses) {
        auto* cannon = FindPart<SkeletonAnimation>(CardOf(pass), pass.cannon);
        if (cannon && !pass.IsLongest()) PlayMotion(cannon, {"Con_nor_to_wing_d", "cannon_wing"});
    }
}
