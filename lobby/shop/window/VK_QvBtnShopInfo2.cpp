#include "lobby/shop/window/VK_QvBtnShopInfo2.h"

#include "common/hooks/ItemHooks.h"
#include "common/pieces/Pieces.h"
#include "framework/FormatText.h"
#include "framework/Text.h"
#include "lobby/shop/window/ItemFacts.h"
#include "lobby/shop/window/VK_QvShopLayer.h"

namespace {

constexpr Color3B kDetailColor = {218, 103, 88};
constexpr const char* kSeparator = "VK_shop2_line.png";

}  // namespace

// What an item brings beside its coins.
struct VK_QvBtnShopInfo2::Extra {
    std::function<Sprite*()> createIcon;  // may give null
    int count;
    float barScale, lineScale, iconX, countX;
    std::string description;
};

VK_QvBtnShopInfo2::VK_QvBtnShopInfo2(VK_QvShopLayer* shop, const VK_ChargeInfoDef& item, int index)
    : m_pShopLayer(shop),
      m_look(shop->Layout().row),
      m_pChargeInfo(item),
      m_iIndex(index >= 1 && index <= 6 ? index : 1),
      m_fOpenHeight(m_look.size.height) {
    m_pContent = AddGroup(this);
    m_pBarBg = AddTouchable(m_pContent, FormatText("VK_shop2_bar_bg%s.png", shop->Layout().suffix),
                            FormatText("Item%d", item.iID), {}, [this] { OnBtnOpenDetal(); });
    SetHeight(m_look.size.height);
    AddCoins();

    const std::vector<Extra> extras = Extras();
    float x = m_look.firstExtraX;
    for (const Extra& extra : extras) AddExtraIcon(extra, std::exchange(x, x + m_look.extraStep));
    if (!extras.empty()) AddDetails(extras);

    ui::Button* buy =
        CreateButton("VK_shop2_btn_2.png", FormatText("BtnBuy%d", item.iID), [this] { OnBtnCharge(); },
                     {.caption = ShopPriceText(item), .captionSize = 26, .scale = m_look.buyScale});
    PutAt(m_pBarBg, buy, m_look.buy);
    if (const std::string tag = PopularityTag(item); !tag.empty())
        AddFrame(m_pBarBg, tag, m_look.tag, {.scale = 0.9f});
}

void VK_QvBtnShopInfo2::SetHeight(float height) {
    setContentSize({m_look.size.width, height});
    m_pBarBg->setPosition(m_look.barX, height - m_look.barBelowTop);
}

void VK_QvBtnShopInfo2::AddCoins() {
    const Vec2 picture = {78, m_look.coinY};
    AddFrame(m_pBarBg, FormatText("VK_shop_icon_coin_0%d.png", m_iIndex), picture, {.scale = 0.4f});
    AddSkeleton(m_pBarBg, "eff_spine_VK_sc2", {{}, "R_eff"}, picture, 100);
    const ChannelBonus bonus(m_pChargeInfo);
    const bool hasBonus = bonus.most >= 1;
    AddDigits(m_pBarBg, "VK_shop2_bar_num2x.fnt", Amount(bonus.mostCoins, m_look.style),
              {m_look.amountX, hasBonus ? m_look.raisedAmountY : m_look.amountY}, {.anchor = kLeft});
    if (!hasBonus) return;

    Label* plain = AddText(m_pBarBg, Amount(bonus.plainCoins, m_look.style),
                           {24, {239, 82, 94}, kBold, kLeft}, m_look.plainAmount);
    StrikeThrough(plain, "VK_shop_hx.png", 15);
    Sprite* tag = AddFrame(m_pBarBg, "VK_shop2_bar_label.png", m_look.bonusTag);
    Label* percent = AddText(tag, bonus.Text(), {22, {235, 42, 4}, kBold}, {31, 31});
    percent->setRotation(-30);
    percent->setScale(bonus.IsRange() ? 0.55f : 1);
}

// --- what else it brings

std::vector<VK_QvBtnShopInfo2::Extra> VK_QvBtnShopInfo2::Extras() const {
    const auto& descriptions = ChargeCatalogue::m_strActDescribeText;
    std::vector<Extra> extras;
    if (ChargeCatalogue::CheckShopShowActCoin()) {
        extras.push_back({[] { return CreateFrame(VK_LogicLayer::GetActIconSprName(kActivityCoinInWindow)); },
                          m_pChargeInfo.iGetActiCoin, 0.35f, 0.27f, 42, m_look.activityCountX,
                          descriptions[0]});
    }
    if (BringsHammers(m_pChargeInfo)) {
        extras.push_back({[this] { return CreateHammerIcon(m_pChargeInfo); }, m_pChargeInfo.iAddDigCoin,
                          0.86f, 0.86f, 45, m_look.hammerCountX, descriptions[3]});
    }
    return extras;
}

void VK_QvBtnShopInfo2::AddExtraIcon(const Extra& extra, float x) {
    Sprite* holder = AddFrame(m_pBarBg, "VK_shop2_bar_icon_bg.png", {x, 62});
    if (Sprite* icon = extra.createIcon()) PutAt(holder, icon, MiddleOf(*holder))->setScale(extra.barScale);
    AddText(holder, Amount(extra.count, kDigits), {22, {255, 253, 225}, kBold, {1, 0}},
            {CornerOf(*holder).x - 2, 0});
}

void VK_QvBtnShopInfo2::AddDetails(const std::vector<Extra>& extras) {
    constexpr float kLineHeight = 50;
    const float lines = kLineHeight * static_cast<float>(extras.size()), height = lines + 4;
    AddFrame(m_pBarBg, "VK_shop2_bar_more.png", m_look.arrow);
    m_pDetailBg = AddStretched(m_pBarBg, "VK_shop2_bar_bg2.png", {m_look.panelWidth, height},
                               {MiddleOf(*m_pBarBg).x, 4}, {.z = -1, .anchor = {0.5f, 1}});
    m_pDetailBg->setVisible(false);
    m_fOpenHeight = MiddleOf(*m_pBarBg).y + 69 + height;
    AddStretched(m_pDetailBg, kSeparator, {lines - 10, 2}, {m_look.separatorX, lines / 2 + 4})
        ->setRotation(90);
    if (extras.size() > 1)
        AddStretched(m_pDetailBg, kSeparator, {m_look.panelWidth - 30, 2},
                     {m_look.panelWidth / 2, height - kLineHeight});

    float y = height - kLineHeight / 2;
    for (const Extra& extra : extras) {
        if (Sprite* icon = extra.createIcon())
            PutAt(m_pDetailBg, icon, {extra.iconX, y})->setScale(extra.lineScale);
        AddText(m_pDetailBg, FormatText("X%d", extra.count), {24, kDetailColor, kRegular, kLeft},
                {extra.countX, y});
        AddDescription(extra.description, y);
        y -= kLineHeight;
    }
}

// "&" parts its pieces; those that begin with "#" stand out.
void VK_QvBtnShopInfo2::AddDescription(const std::string& text, float y) {
    constexpr TextLook kPlain = {24, kDetailColor, kRegular, kLeft},
                       kStrong = {24, {244, 0, 40}, kBold, kLeft};
    Node* line = AddGroup(m_pDetailBg, {m_look.textX, y});
    float width = 0;
    for (const std::string& piece : SplitAtAny(text, "&")) {
        const bool isStrong = piece.starts_with('#');
        width += AddText(line, piece.substr(isStrong), isStrong ? kStrong : kPlain, {width, 0})
                     ->getContentSize()
                     .width;
    }
    if (width > m_look.textWidth) line->setScale(m_look.textWidth / width);
}

// --- taps

void VK_QvBtnShopInfo2::OnOpenDetailInfo(bool open) {
    if (std::exchange(m_bOpen, open) == open) return;
    SetHeight(open ? m_fOpenHeight : m_look.size.height);
    if (m_pDetailBg) m_pDetailBg->setVisible(open);
    if (open) LogShopUse(kUnfoldedRow, std::to_string(m_iIndex));
}

void VK_QvBtnShopInfo2::OnBtnOpenDetal() {
    m_pDetailBg ? m_pShopLayer->CallBackClickOneChargeInfo(this) : OnBtnCharge();
}

void VK_QvBtnShopInfo2::OnBtnCharge() {
    LogShopUse(kTappedBuy, std::to_string(m_iIndex));
    m_pShopLayer->CallBackChargeInfo(m_pChargeInfo);
}
