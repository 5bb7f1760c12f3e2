/*
 * Shows all parts of a purchase at once, each as a burst. If coins are among them and an activity
 * has a text, the strip carries that text and a second button can lead to the activity; otherwise
 * the strip says thanks. On confirming, stars and shovels are passed to their callbacks, which
 * need the bursts kept from Build.
 */
#include "common/award/Comm_ShopAniAwardProp.h"

#include "common/BaseText.h"
#include "common/ComMethod.h"
#include "common/LobbyTexts.h"
#include "common/award/AwardBurst.h"
#include "common/award/AwardKind.h"
#include "common/award/Comm_AniAwardMoney.h"
#include "common/hooks/ActivityCoinHooks.h"
#include "common/hooks/ItemHooks.h"
#include "framework/Text.h"

namespace {

// With a picture of the activity's coin where "&&" is. The size is that of the row.
Node* CreateActivityText(std::string text) {
    constexpr float kCoinScale = 0.3f;
    ReplaceStr(text, "!@", "");
    std::vector<Node*> parts;
    for (const std::string& words : CutString(text, "&&")) {
        // Each piece but the first gets a coin in front of it: "Get &&5" becomes "Get ", coin,
        // "5".
        if (!parts.empty()) {
            parts.push_back(
                Sprite::createWithSpriteFrameName(ItemHooks::activityCoinIcon(kActivityCoinInWindow)));
            parts.back()->setScale(kCoinScale);
        }
        parts.push_back(Label::createWithTTF(words, "Regular.ttf", 24));
        parts.back()->setColor({255, 232, 131});
    }
    Node* row = Node::create();
    float width = 0;
    for (Node* part : parts) {
        row->addChild(part);
        // getContentSize ignores the scale, so the coin would count at its full width without the
        // factor.
        width += part->getContentSize().width * part->getScale();
    }
    ComMethod::BePlacedInTheMid2(parts, {});
    row->setContentSize({width, 0});
    return row;
}

}  // namespace

void Comm_ShopAniAwardProp::Build() {
    bool hasCoins = false;
    std::vector<Node*> awards;
    for (const ShopChargeProp& reward : m_vcChargeProp) {
        hasCoins |= reward.iType == kPrizeCoins;
        Label* amount = CreateAwardAmount(ComMethod::GetMonyString(reward.llValue));
        awards.push_back(Comm_AniAwardMoney::CreateRewardAniByType(reward.iType, amount));
        addChild(awards.back());
    }
    LayOutAwards(awards);
    // Same order and length as m_vcChargeProp, so that OnBtnConfirm can find the burst of a reward
    // by its index.
    m_vcAward.assign(awards.begin(), awards.end());

    // Without coins the text isn't even asked for, and an empty one also means no second button.
    const std::string activity = hasCoins ? ActivityCoinHooks::activityText() : std::string();
    const bool canGo = !activity.empty() && m_iNoLobbyBtn == 0;
    AddPanel(200);
    AddButton(ButtonColor::Green, kCaptionCollect, canGo ? Vec2{-200, -218} : Vec2{0, -250},
              [this] { OnBtnConfirm(); });
    if (canGo) AddButton(ButtonColor::Yellow, kCaptionGo, {200, -218}, [this] { OnBtnGo(); });

    constexpr float kTipsY = -150;
    if (activity.empty()) {
        AddTips(kTipsY, {773, 46}, CreateTipsText(g_szBaseText[kLineThanksForBuying]));
    } else {
        Node* text = CreateActivityText(activity);
        // The width follows the row, which CreateActivityText has stored as its content size.
        AddTips(kTipsY, {text->getContentSize().width + 140, 50}, text);
    }
    Appear(DropIn);
}

void Comm_ShopAniAwardProp::OnBtnConfirm() {
    Finish([this] {
        for (size_t i = 0; i < m_vcChargeProp.size(); ++i) {
            const ShopChargeProp& reward = m_vcChargeProp[i];
            if (reward.iType == kPrizeStars && m_funcStarFly) {
                // Passes on where the burst lies and how large it is, as LayOutAwards may have
                // moved and scaled it.
                m_funcStarFly(reward.llValue, m_vcAward[i]->getPositionX(), m_vcAward[i]->getScale());
            } else if (reward.iType >= kPrizeShovel1 && reward.iType <= kPrizeShovel3 && m_funcDigGift) {
                m_funcDigGift(reward.iType, reward.llValue, reward.llExtra);
            }
        }
    });
}

void Comm_ShopAniAwardProp::OnBtnGo() {
    Finish([] { getEventDispatcher()->dispatchCustomEvent("CLOSE_SHOP_AND_GO_ACT_LAYER"); });
}
