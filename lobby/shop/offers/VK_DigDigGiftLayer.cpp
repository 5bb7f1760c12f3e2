#include "lobby/shop/offers/VK_DigDigGiftLayer.h"

#include "app/Dialogs.h"
#include "common/MoneyText.h"
#include "common/award/AwardKind.h"
#include "common/award/Comm_AniAwardMoney.h"
#include "common/pieces/Pieces.h"
#include "framework/ModalMask.h"
#include "framework/RunLater.h"
#include "framework/Text.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/models/VKJcwbModel.h"

namespace {

constexpr const char* kHammerSkeleton = "vorn_jcwb_lb_Eff_activity";
constexpr struct {
    const char* skin;
    Color3B color;
} kHammers[] = {{"tc", {211, 157, 108}}, {"yc", {198, 218, 255}}, {"jc", {255, 222, 69}}};
constexpr int kTiers = std::size(kHammers);

int PackageOf(const VK_ChargeInfoDef& item) { return item.iID - ChargeCatalogue::kFirstHammers; }

ExSkeletonAnimation* CreateHammer(int package, const std::string& once, const std::string& loop = {}) {
    ExSkeletonAnimation* hammer = CreateSkeleton(kHammerSkeleton, {once, loop});
    hammer->setSkin(kHammers[package].skin);
    return hammer;
}

}  // namespace

VK_DigDigGiftLayer::VK_DigDigGiftLayer(IGameBaseCallBack* host, PZGameLayer* parent, int type)
    : VK_QvFristChargeLayer(host, parent, type) {
    setName("VK_DigDigGiftLayer");
}

void VK_DigDigGiftLayer::onEnter() {
    PZGameLayer::onEnter();
    AddPlist("comm_msg_box_res.plist");
    ChargeCatalogue::GetChargeInfo();
    m_vcGiftInfo = ChargeCatalogue::m_vcDigDIgGiftInfo;
    AddModalMask(this);
    AddFrame(this, "VK_jcwb_lb_bt.png", {0, 300});
    PutAt(this, CreateButton("VK_jjj_btn_x.png", "BtnClose", [this](Ref* it) { OnBtnClose(it); }),
          {543, 280});
    if (m_iKind < 1 || m_iKind > kTiers) return ShowAllTiers();
    CreateAni(m_iKind - 1, 0);
    CreateOneAni(m_iKind - 1, {-42, -323}, {9, -327});
}

void VK_DigDigGiftLayer::ShowAllTiers() {
    std::vector<int> open;
    for (int package = 0; package < kTiers; ++package)
        if (VKJcwbModel::getInstance()->m_TierInfo[package].iPassFlag != 1) open.push_back(package);
    const float step = open.size() == 2 ? 500 : 388;
    float x = -step * static_cast<float>(std::ssize(open) - 1) / 2;
    for (const int package : open) CreateAni(package, std::exchange(x, x + step));
    AddFrame(this, "VK_jcwb_zjm_xbg.png", {0, -320});
    AddFrame(this, "VK_jcwb_zjm_xbt.png", {0, -272});
    for (int package = 0; package < kTiers; ++package) {
        const auto i = static_cast<float>(package);
        CreateOneAni(package, {153 * i - 199, -323}, {154 * i - 163, -327});
    }
}

void VK_DigDigGiftLayer::CreateAni(int package, float x) {
    const VK_ChargeInfoDef& item = m_vcGiftInfo[package];
    ExSkeletonAnimation* box =
        AddSkeleton(this, kHammerSkeleton,
                    {FormatText("box_cx%d", package + 1), FormatText("box_idle%d", package + 1)}, {x, 30});
    Label* count = CreateText("X" + item.szGetMoney, {30, kHammers[package].color, kBold});
    count->setRotation(-4);
    AttachToSlot(box, "shuzi_1", count);
    AttachToSlot(box, "btn_1",
                 CreatePriceButton(item, 40, FormatText("BtnBuy%d", package),
                                   [=, this](Ref* sender) { OnBtnCheck(sender, package); }));
}

void VK_DigDigGiftLayer::CreateOneAni(int package, const Vec2& place, const Vec2& countPlace) {
    m_pAniCz[package] = PutAt(this, CreateHammer(package, {}, "chan_idle"), place);
    AddText(this, {}, {30, {255, 233, 132}, kBold, kLeft}, countPlace)->setTag(package);
    ShowCount(package);
}

void VK_DigDigGiftLayer::ShowCount(int package) {
    if (Label* count = child<Label>(package))
        count->setString("X" + Amount(VKJcwbModel::getInstance()->m_iDigNum[package], kDigits));
}

void VK_DigDigGiftLayer::OnBtnCheck(Ref* sender, int package) {
    m_pChargeInfo = m_vcGiftInfo[package];
    onBtnConfirm(sender);
    if (Node* chooser = child("pQvChooseCZLayer")) chooser->setPosition(-ScreenMiddle());
}

void VK_DigDigGiftLayer::OnBtnClose(Ref* sender) {
    const RefPtr<Node> keep = this;
    if (m_funcClose) m_funcClose(sender);
    PlayClick();
    if (!m_bBuySuc) m_pGameCallBack.Call(&IGameBaseCallBack::CallBackCreateShopLayer);
    RemoveSoon(this);
}

// --- bought

void VK_DigDigGiftLayer::PrepareRequest(LobbyComVacInfo& request) {
    VK_QvFristChargeLayer::PrepareRequest(request);
    request.goods.push_back(
        FormatText("hammers %d %d", PackageOf(request.item) + 1, ToInt(request.item.szGetMoney)));
}

void VK_DigDigGiftLayer::CallBackVacSuccessToDo(int64_t) {
    const int package = PackageOf(*m_pChargeInfo);
    m_bBuySuc = true;
    auto* award = make<Comm_AniAwardMoney>();
    award->initAnidAwardMoney(kAwardShovels1 + package, ToInt(m_pChargeInfo->szGetMoney),
                              m_pGameCallBack.get());
    award->m_funcConfirm = [=, this](int, int64_t) { FlyCzAni(package); };
    addChild(award, 1000);
}

void VK_DigDigGiftLayer::FlyCzAni(int package) {
    constexpr float kArrives = 0.8f, kFades = 0.27f;
    const int path = m_iKind == 0 ? package + 1 : 2;
    Node* hammers = PutAt(this, CreateHammer(package, FormatText("fly_%d", path)));
    RemoveAfter(hammers, kArrives + kFades);
    if (m_pAniCz[package]) PlayMotion(m_pAniCz[package].get(), {"chan_collect", "chan_idle"});
    RunLater(this, kArrives, [=, this] { ShowCount(package); });
}
