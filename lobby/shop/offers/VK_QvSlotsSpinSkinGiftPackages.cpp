#include "lobby/shop/offers/VK_QvSlotsSpinSkinGiftPackages.h"

#include "app/Dialogs.h"
#include "common/DialogButton.h"
#include "common/MoneyText.h"
#include "common/award/AwardBurst.h"
#include "common/messages/RunBlocking.h"
#include "common/pieces/Pieces.h"
#include "framework/ModalMask.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/main/RunningLobby.h"
#include "lobby/main/UsageLog.h"
#include "lobby/main/VK_QvLobbyLayer.h"
#include "lobby/shop/offers/AwardPair.h"

namespace {

constexpr int kSkinDays = 10, kFromSlot = 1;

}  // namespace

VK_QvSlotsSpinSkinGiftPackages::VK_QvSlotsSpinSkinGiftPackages(IGameBaseCallBack* host, PZGameLayer* parent,
                                                               int type)
    : VK_QvFristChargeLayer(host, parent, type) {
    setName("VK_QvSlotsSpinSkinGiftPackages");
}

void VK_QvSlotsSpinSkinGiftPackages::onEnter() {
    PZGameLayer::onEnter();
    ChargeCatalogue::GetChargeInfo();
    m_pChargeInfo = ChargeCatalogue::m_TSlotsSpinSkinInfo;
    AddSheets(this, {"VK_lobby_spinskin_word.plist", "VK_lobby_spinskin.plist", "comm_msg_box_res.plist",
                     "comm_msg_box_word.plist"});
    m_pOfferNode = AddGroup(this, ScreenMiddle());
    AddModalMask(m_pOfferNode.get());
    AddPictures();
    AddButtons();
}

void VK_QvSlotsSpinSkinGiftPackages::AddPictures() {
    constexpr const char* kSkeleton = "eff_spine_VK_spinpflb";
    constexpr struct {
        const char *slot, *frame;
        float rotation;
    } kPictures[] = {{"award1", "VK_spin_lb_img_1.png", -110},
                     {"text1", "VK_spin_lb_word_1.png", -118},
                     {"award2", "VK_spin_lb_img_2.png", -80},
                     {"text2", "VK_spin_lb_word_2.png", -80}};
    ExSkeletonAnimation* below = AddSkeleton(m_pOfferNode.get(), kSkeleton, {"cx_d", "loop_d"});
    AddSkeleton(m_pOfferNode.get(), kSkeleton, {"cx_u", "loop_u"});
    for (const auto& [slot, frame, rotation] : kPictures) {
        Sprite* picture = CreateFrame(frame);
        picture->setRotation(rotation);
        AttachToSlot(below, slot, picture);
    }
}

void VK_QvSlotsSpinSkinGiftPackages::AddButtons() {
    constexpr float kDelay = 0.3f;
    constexpr int kTryItText = 715;
    const auto add = [this](ui::Button* button, float x) {
        PutAt(m_pOfferNode.get(), button, {x, -285})->setScale(0.5f);
        ComeIn(button, kDelay,
               {ScaleTo::create(0.2f, 1.06f), ScaleTo::create(0.17f, 0.98f), ScaleTo::create(0.16f, 1)});
    };
    const bool mayTry = User().iSpinSkinState == 0;
    add(CreatePriceButton(*m_pChargeInfo, 36, "BtnBuy", [this](Ref* sender) { Buy(sender); }),
        mayTry ? 221 : 0);
    if (mayTry)
        add(CreateButton(kYellowButton, "BtnTry", [this] { Try(); }, {.caption = LobbyText(kTryItText)}),
            -221);
    ui::Button* close = CreateButton("XK_djlb_btn_close.png", "BtnClose", [this] { CloseLayer(); });
    ComeIn(PutAt(m_pOfferNode.get(), close, {396, 280}), kDelay, {DelayTime::create(0.2f)});
}

void VK_QvSlotsSpinSkinGiftPackages::Buy(Ref* sender) {
    if (!HasFlag(UserFlag::kSpinSkinOffer)) {  // it has been credited meanwhile
        ShowThanks();
        return CloseLayer();
    }
    if (m_iOpenFrom == kFromSlot) m_pGameCallBack.Call(&IGameBaseCallBack::CallBackJiFei, 0);
    onBtnConfirm(sender);
}

void VK_QvSlotsSpinSkinGiftPackages::Try() {
    RunBlocking(
        this, [] { return Logic().SendSSSTyReq(0); },
        [this] {
            LogUse(kUseSpinSkinTrial, 0, 0, 1, VK_LogicLayer::m_LobbyInfo.iAgentID);
            PlayWithSkin();
        },
        [this](const RequestResult& refusal) { return TellThen(refusal, [this] { CloseLayer(); }); });
}

void VK_QvSlotsSpinSkinGiftPackages::CloseLayer() {
    RemoveSoon(this);
    if (m_iOpenFrom != kFromSlot) return RunLobbyAction(kActionNext);
    if (!HasFlag(UserFlag::kSpinSkinOffer))
        m_pGameCallBack.Call(&IGameBaseCallBack::CallBackSpinSkinSuccessToslot);
    // The game stopped its touches for the offer.
    getEventDispatcher()->dispatchCustomEvent("RESUME_SLOTS_CLICK_STATUS");
}

void VK_QvSlotsSpinSkinGiftPackages::PlayWithSkin() {
    RemoveSoon(this);
    if (m_iOpenFrom == kFromSlot) {
        m_pGameCallBack.Call(&IGameBaseCallBack::CallBackSpinSkinSuccessToslot);
    } else if (VK_QvLobbyLayer* lobby = RunningLobby()) {
        lobby->CallBackEnterSlots(nullptr);
    }
}

// --- bought

void VK_QvSlotsSpinSkinGiftPackages::PrepareRequest(LobbyComVacInfo& request) {
    VK_QvFristChargeLayer::PrepareRequest(request);
    request.goods.push_back("skin");
}

void VK_QvSlotsSpinSkinGiftPackages::CallBackVacSuccessToDo(int64_t coins) {
    log("VK_QvFristChargeLayer::CallBackHandleVacRt---success");
    if (m_pOfferNode) m_pOfferNode->removeFromParent();
    ShowAwards(coins);
    if (m_iOpenFrom != kFromSlot) return m_pGameCallBack.Call(&IGameBaseCallBack::CallBackRefreshMoney, 0);
    if (coins > 0) m_pGameCallBack.Call(&IGameBaseCallBack::ClosseAllConnect);
    m_pGameCallBack.Call(&IGameBaseCallBack::CallBackSpinSkinMoney, 0);  // it has the coins
}

void VK_QvSlotsSpinSkinGiftPackages::ShowAwards(int64_t coins) {
    constexpr int kSkinIsYoursText = 714;
    const Vec2 middle = ScreenMiddle();
    AddSheets(this, {"VK_lobby_tittle_word.plist", "lobby_base_word_res.plist", "VK_lobby_award.plist"});
    AddAwardBackdrop(this, middle);
    AddAwardTips(this, LobbyText(kSkinIsYoursText), middle + Vec2{0, -181});
    PutAt(this, CreateDialogButton(ButtonColor::Green, kCaptionCollect, [this] { CheckSureBtn(); }),
          middle + Vec2{0, -234})
        ->setScale(0.8f);
    AddAwardPair(this, middle - Vec2{200, 0}, CreateFrame("XK_hy_gdts_jb.png"),
                 CreateAwardAmount(Amount(coins, kWhole)));
    AddAwardPair(this, middle + Vec2{200, 0}, CreateFrame("VK_shop_icon_spin.png", 0.8f),
                 CreateDaysLabel(kSkinDays, {-38, 0}));
}

void VK_QvSlotsSpinSkinGiftPackages::CheckSureBtn() {
    VK_QvLobbyLayer* lobby = RunningLobby();
    if (lobby && m_iOpenFrom != kFromSlot) lobby->CallBackGouMaiSuccess();
    PlayWithSkin();
}
