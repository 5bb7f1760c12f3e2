// The two views of a level of the lucky gift: its offer, and the choices beside the ladder of amounts.
#include "common/MoneyText.h"
#include "common/pieces/Pieces.h"
#include "lobby/gifts/lucky/VK_LuckyTaisGiftLayer.h"
#include "lobby/gifts/talisman/TalismanParts.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/main/Avatars.h"

namespace {

struct OfferLook {
    const char *prefix, *background, *titleFont;
    Color3B least, time, lines;
};
constexpr OfferLook kOfferLooks[] = {
    {"pt", "YD_lb_bt_di_2.png", "YD_lb_bt_num.fnt", {194, 20, 168}, {247, 126, 215}, {255, 183, 236}},
    {"gj", "YD_lb_bt_di_1.png", "YD_lb_bt_2_num.fnt", {210, 88, 14}, {255, 109, 109}, {255, 214, 181}},
};

Node* CreatePrize(const char* icon, const char* font, int64_t coins, float kerning) {
    return CreateRow({CreateFrame(icon), CreateDigits(font, Amount(coins, kGrouped), {.kerning = kerning})},
                     0, {0, 3});
}

}  // namespace

void VK_LuckyTaisGiftLayer::ChangeUI() {
    m_pContentNode->removeAllChildren();
    m_pLadderNode = {};
    if (!m_iShowDZ) return ShowOffer();
    auto* back = AddSkeleton(m_pContentNode, kLadderSkeleton, {"bg_cx", "bg_idle"}, kStageMiddle, 1);
    AttachToSlot(back, "diban", Sprite::create("YD_lb_jt_wy.png"));
    ShowChoices();
    ShowLadder();
    ShowPriceTag();
}

void VK_LuckyTaisGiftLayer::ShowOffer() {
    enum { kForDaysText = 570, kChooseGamesText = 571, kLuckChoosesCoinsText = 572 };
    constexpr int kDays = 30;
    const OfferLook& look = kOfferLooks[m_iCurLevel - 1];
    const std::string prefix = look.prefix;
    const auto addLayer = [&](const char* layer, int z) {
        return AddSkeleton(m_pContentNode, "vorn_YD_lb_Eff_activity",
                           {prefix + "_cx_" + layer, prefix + "_idle_" + layer}, {}, z);
    };
    ExSkeletonAnimation *back = addLayer("d", 1), *front = addLayer("u", 3);
    AttachToSlot(back, "di", Sprite::create(look.background));
    AttachToSlot(back, "fenshu_di", CreateFrame("YD_lb_" + prefix + "_fenshu_di.png"));

    AttachToSlot(front, "title", CreateFrame("YD_lb_tc_bt.png"));
    AttachToSlot(front, "title_shuzi", CreateDigits(look.titleFont, "1000%!"));
    AttachToSlot(front, "time",
                 CreateText(FormatText(LobbyText(kForDaysText), kDays),
                            {.size = 27, .color = look.time, .font = kBold}));
    const TextLook lines{.size = 20, .color = look.lines, .font = kBold, .anchor = kLeft};
    AttachToSlot(front, "zi_1", CreateText(LobbyText(kChooseGamesText), lines));
    AttachToSlot(front, "zi_2", CreateText(LobbyText(kLuckChoosesCoinsText), lines));
    AttachToSlot(front, "btn2",
                 CreateButton(kBuyButton, "pBtnGotoDZ", [this] { onBtnGotoDZ(); }, {.icon = kBuyCaption}));

    const std::vector<int64_t> amounts = Model().GetGiftMoneyConf(m_iCurLevel);
    if (amounts.empty()) return;
    AttachToSlot(front, "shuzi_1",
                 CreateText(FormatText("MIN%s", Amount(amounts.front(), kGrouped)),
                            {.size = 23, .color = look.least, .font = kBold}));
    AttachToSlot(front, "shuzi_2", CreatePrize("YD_lb_icon.png", "YD_lb_tc_num.fnt", amounts.back(), -3));
}

void VK_LuckyTaisGiftLayer::ShowChoices() {
    auto* left = AddSkeleton(m_pContentNode, kLadderSkeleton, {"zuo_cx", "zuo_idle"}, kStageMiddle, 1);
    m_pLuckIconNode = AttachToSlot(left, "icon_pt_1", Node::create());
    if (ChosenTalisman() > 0)
        m_pLuckIconNode->addChild(VK_LuckyTaismanSys::CreateLuckTaisIconNode(ChosenTalisman()));

    for (size_t i = 0; i < m_pGameAni.size(); ++i) {
        m_pGameAni[i] = AddSkeleton(m_pContentNode, kLadderSkeleton, {"rk_k_xz", "rk_k_xz_idle"},
                                    {140 * static_cast<float>(i) - 334, -183}, 1);
        m_pGameNode[i] = AttachToSlot(m_pGameAni[i], "rk_icon", Node::create());
        ShowGame(i);
    }
    AddChoiceButton(kSelectTalisman, "pBtnSelectTalisman", {77, 100});
    AddChoiceButton(kSelectGames, "pBtnSelectGames", {-81, 48});
}

void VK_LuckyTaisGiftLayer::AddChoiceButton(LT_SELECT kind, const char* name, const Vec2& redPoint) {
    const Rect area = AreaOf(kind);
    ui::Button* button = CreateEmptyButton(area.size, name, [this, kind] {
        if (!m_bBusy) PlayClick();
        onBtnSelectItem(kind);
    });
    PutAt(m_pContentNode, button, area.origin + MiddleOf(*button), 2);
    if (UserDefault::getInstance()->getBoolForKey(ClickedKey(kind))) return;
    AddFrame(m_pContentNode, "YD_lb_jt_hd.png", button->getPosition() + redPoint,
             {.z = 10, .name = RedPointName(kind)});
}

Node* VK_LuckyTaisGiftLayer::ShowGame(size_t place) {
    m_pGameNode[place]->removeAllChildren();
    if (ChosenGames()[place] < 1) return nullptr;
    Sprite* icon = PutAt(m_pGameNode[place], CreateGameIcon(ChosenGames()[place]));
    icon->setScale(0.62f);
    return icon;
}

void VK_LuckyTaisGiftLayer::ShowLadder() {
    constexpr float kX = 270, kHeights[kRungs] = {-198, -147, -90, -40, 19, 69, 126, 178};
    constexpr std::pair<const char*, float> kCaptions[] = {{"YD_lb_jt_xbt.png", -125},
                                                           {"YD_lb_jt_xbt_2.png", -19},
                                                           {"YD_lb_jt_xbt_3.png", 91},
                                                           {"YD_lb_jt_xbt_4.png", 200}};
    m_pRightAni = AddSkeleton(m_pContentNode, kLadderSkeleton, {"you_cx_d", "you_idle_d"}, kStageMiddle, 1);
    AttachToSlot(m_pRightAni, "title_2", CreateFrame("YD_lb_jt_bt.png"));
    AttachToSlot(m_pRightAni, "MAX", CreateFrame("YD_lb_jt_max.png"));
    AttachToSlot(m_pRightAni, "btn",
                 CreateButton(kBuyButton, "pBtnBuy", [this] { onBtnCompletDZ(); }, {.icon = kBuyCaption}));

    const std::vector<int64_t> amounts = Model().GetGiftMoneyConf(m_iCurLevel);
    for (int rung = 0; rung < kRungs && rung < std::ssize(amounts); ++rung) {
        Node* node = m_pLadderNode[rung] = AddGroup(m_pContentNode, {kX, kHeights[rung]}, 2);
        AddFrame(node, FormatText("YD_lb_jt_%d.png", 4 - rung / 2));
        AddDigits(node, "YD_lb_jt_num.fnt", Amount(amounts[rung], kGrouped), {0, 1}, {.kerning = -3, .z = 3});
    }
    for (const auto& [caption, y] : kCaptions) AddFrame(m_pContentNode, caption, {kX, y}, {.z = 2});
    if (amounts.empty()) return;
    Node* prize = CreatePrize("YD_icon_jb.png", "YD_lb_num.fnt", amounts.back(), 0);
    m_pLadderNode[kRungs] = PutAt(m_pContentNode, prize, {kX, 256}, 2);
}

void VK_LuckyTaisGiftLayer::ShowPriceTag() {
    auto* front = AddSkeleton(m_pContentNode, kLadderSkeleton, {"you_cx_u", "you_idle_u"}, kStageMiddle, 4);
    AttachToSlot(front, "tips_arrow", CreateFrame("YD_lb_jt_j.png"))->setRotation(-28);
    Sprite* tag = AttachToSlot(
        front, "tips", CreateFrame(User().iUserCountryType == 1 ? "YD_lb_jt_rs.png" : "YD_lb_jt_sz.png"));
    if (const VK_ChargeInfoDef* item = ChargeItem())
        AddDigits(tag, "YD_lb_btn_num.fnt", ChargePriceText(*item) + "!", {112, 53})->setRotation(-19);
}
