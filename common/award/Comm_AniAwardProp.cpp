/*
 * Shows up to four items side by side, each as a flash with picture and count. The init calls fill
 * four slots; Build moves the used ones to the front, makes a flash for each and lets them appear
 * together. A tap or a timer then reports the first slot to the host, while the button to use the
 * item posts an event instead. The look of the feature card is kept outside the windows and shared
 * by all of them.
 */
#include "common/award/Comm_AniAwardProp.h"

#include "common/ComMethod.h"
#include "common/LobbyTexts.h"
#include "common/PropId.h"
#include "common/award/AwardBurst.h"
#include "common/hooks/ItemHooks.h"
#include "common/pictures/PropPicture.h"
#include "framework/RunLater.h"
#include "framework/Windows.h"

namespace {

struct FeatureCard {
    int card = 0, game = 0;
    int64_t count = 0, bet = 0;

    // The bet isn't needed for this. The default zeros count as not known, so createAniNode then
    // takes the look from the table of items.
    bool IsKnown() const { return card >= 1 && game >= 1 && count >= 1; }
};
FeatureCard g_featureCard;

// The card as it lies in the bag, on a plate.
Node* CreateFeatureCard() {
    auto* plate = Sprite::createWithSpriteFrameName("VK_tybj_tips.png");
    plate->setCascadeOpacityEnabled(true);
    Node* card = Windows::Open(
        "feature card", {.kind = g_featureCard.game, .id = g_featureCard.card, .amount = g_featureCard.bet});
    // If no window could be opened for the card, the empty plate stands in for it.
    if (!card) return plate;
    card->setRotation(6);
    // Children are placed from the lower left corner of the plate, so half its size is the middle;
    // the card lies 10 above that.
    card->setPosition(plate->getContentSize().width / 2, plate->getContentSize().height / 2 + 10);
    plate->addChild(card);
    return plate;
}

// Coins, tickets and activity coins have fixed pictures. Others try a skeleton first, then the
// picture of their look, and last a general one, so there is a node for unknown items too.
Node* CreatePicture(int prop, const PropLook& look) {
    switch (prop) {
        case kPropCoins: return Sprite::createWithSpriteFrameName("XK_hy_gdts_jb.png");
        case kPropLottery: return Sprite::createWithSpriteFrameName(ItemHooks::cardIcon(kCardTickets));
        case kPropActivityCoins:
            return Sprite::createWithSpriteFrameName(ItemHooks::activityCoinIcon(kActivityCoinInBurst));
        default: break;
    }
    if (Node* skeleton = CreatePropSkeleton(look)) return skeleton;
    if (!look.picture.empty()) return CreatePropPicture(look);
    return Sprite::createWithSpriteFrameName(look.type == kPropHeadFrame ? "VK_tckzp_txk_1.png"
                                                                         : "XK_icon_unknown.png");
}

}  // namespace

Node* Comm_AniAwardProp::createAniNode(int prop, int64_t amount) {
    // The count stored with the card replaces `amount` here.
    if (prop == kFeatureCard && g_featureCard.IsKnown()) {
        return CreateAwardBurst(CreateFeatureCard(), CreateAwardCount(g_featureCard.count, false));
    }
    const PropLook look = ItemHooks::propLook(prop);
    return CreateAwardBurst(CreatePicture(prop, look), CreateAwardCount(amount, look.lastsDays));
}

void Comm_AniAwardProp::initAnidAwardMoney(int prop, int64_t amount, IGameBaseCallBack* callBack,
                                           int autoSeconds, int extra) {
    m_slots[0] = {prop, amount};
    m_pCallBack = callBack;
    m_iAutoTime = autoSeconds;
    m_iPropExtra = extra;
}

void Comm_AniAwardProp::initAniAwardPropEx(int prop2, int64_t amount2, int prop3, int64_t amount3, int prop4,
                                           int64_t amount4) {
    m_slots[1] = {prop2, amount2};
    m_slots[2] = {prop3, amount3};
    m_slots[3] = {prop4, amount4};
}

void Comm_AniAwardProp::initAniAwardPropFeatureCard(int card, int game, int64_t count, int64_t bet) {
    g_featureCard = {card, game, count, bet};
}

void Comm_AniAwardProp::Build() {
    constexpr float kButtonY = -200;
    const float aside = m_iBtnMode == 2 ? 200 : 0;
    AddPanel(200);
    if (m_iAutoTime >= 1) {
        RunLater(this, static_cast<float>(m_iAutoTime), [this] { OnBtnConfirm(); });
    } else {
        AddButton(ButtonColor::Green, kCaptionCollect, {-aside, kButtonY}, [this] { OnBtnConfirm(); });
    }
    if (aside > 0) AddButton(ButtonColor::Yellow, kCaptionUse, {aside, kButtonY}, [this] { OnBtnUse(); });

    // Moves empty slots to the back and keeps the order of the rest: items 0, 5, 0, 7 become 5, 7,
    // 0, 0. OnBtnConfirm reads slot 0, so it must find a used one there.
    std::stable_partition(m_slots.begin(), m_slots.end(), [](const Slot& slot) { return slot.prop >= 1; });
    std::vector<Node*> awards;
    for (const Slot& slot : m_slots) {
        if (slot.prop < 1 || slot.amount < 1) continue;
        awards.push_back(createAniNode(slot.prop, slot.amount));
        addChild(awards.back());
    }
    LayOutAwards(awards);

    if (!m_strTips.empty() && m_iNoTips == 0) {
        Label* text = CreateTipsText(m_strTips);
        // Added directly, not by AddTips, so it doesn't wait for Appear. The strip is 30 wider
        // than its text.
        addChild(CreateTips(-140, {text->getContentSize().width + 30, 46}, text));
    }
    Appear(GrowIn);
}

void Comm_AniAwardProp::OnBtnConfirm() {
    Finish([this] {
        // `extra` goes back just as it was given to initAnidAwardMoney.
        const Slot& first = m_slots[0];
        m_pCallBack.Call(&IGameBaseCallBack::CallBackGetPropAward, first.prop, first.amount, m_iPropExtra, 0);
    });
}

void Comm_AniAwardProp::OnBtnUse() {
    // Runs through Finish like the other button, so only the first tap on either of them has an
    // effect.
    Finish([] { getEventDispatcher()->dispatchCustomEvent("COMM_AWARD_PROP_USE"); });
}
