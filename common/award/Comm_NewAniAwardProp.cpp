/*
 * Sorts the contents of a mail or purchase into two queues and shows them page by page. Each tap
 * on the button clears the page node and fills it from the queues, exchanges first; once both are
 * empty, the tap closes the window. Plate and button stay the same for all pages.
 */
#include "common/award/Comm_NewAniAwardProp.h"

#include "common/LobbyTexts.h"
#include "common/PropId.h"
#include "common/award/AwardBurst.h"
#include "common/award/Comm_AniAwardProp.h"
#include "framework/Text.h"

void Comm_NewAniAwardProp::initPropRewardInfo(const std::vector<GetPropAwardInfo>& awards) {
    for (const GetPropAwardInfo& info : awards) {
        const Award first{info.iPropID1, ToInt64(info.szPropNum1)};
        const Award second{info.iPropID2, ToInt64(info.szPropNum2)};
        // The number exchanged belongs to the first item. With 3 of item 7 exchanged for 100 of
        // item 8, the page shows 3 of 7, an arrow and 100 of 8. If nothing was exchanged, the
        // second item is an ordinary award.
        const Award exchanged{info.iPropID1, info.iExchanged};
        if (first.IsThere()) m_vcAward.push_back(first);
        if (!second.IsThere()) continue;
        if (exchanged.IsThere()) {
            m_vcExchange.push_back({exchanged, second});
        } else {
            m_vcAward.push_back(second);
        }
    }
}

void Comm_NewAniAwardProp::Build() {
    BeginReport();  // nobody waits for one: it's all booked already
    // Must exist before the first ShowNextRewardItem, which clears and fills it.
    m_pPage = Node::create();
    addChild(m_pPage);
    if (!ShowNextRewardItem()) return removeFromParent();
    AddPanel(200);
    AddButton(ButtonColor::Green, kCaptionCollect, {0, -250}, [this] {
        if (!ShowNextRewardItem()) removeFromParent();
    });
    Appear(GrowIn);
}

bool Comm_NewAniAwardProp::ShowNextRewardItem() {
    // Checked before the page is cleared, so a call with nothing left doesn't touch what is on
    // show.
    if (m_vcExchange.empty() && m_vcAward.empty()) return false;
    m_pPage->removeAllChildren();
    if (!m_vcExchange.empty()) {
        ShowExchange(m_vcExchange.front());
        m_vcExchange.pop_front();
        return true;
    }
    std::vector<Node*> row;
    // Takes as many as one row holds; the others wait in the queue for the next tap.
    for (int room = MostAwardsInRow(); room > 0 && !m_vcAward.empty(); --room) {
        row.push_back(AddAward(m_vcAward.front()));
        m_vcAward.pop_front();
    }
    LayOutAwards(row);
    return true;
}

Node* Comm_NewAniAwardProp::AddAward(const Award& award) {
    Node* node = Comm_AniAwardProp::createAniNode(award.prop, award.amount);
    m_pPage->addChild(node);
    return node;
}

void Comm_NewAniAwardProp::ShowExchange(const Exchange& exchange) {
    AddAward(exchange.lost)->setPositionX(-200);
    AddAward(exchange.got)->setPositionX(200);
    auto* arrow = Sprite::createWithSpriteFrameName("VK_tybj_jt.png");
    arrow->setPosition(0, 50);
    m_pPage->addChild(arrow);

    constexpr int kForCoins = 562, kForVouchers = 563;
    const int prop = exchange.got.prop;
    // Only coins and vouchers have a line that explains the exchange.
    if (prop != kPropCoins && prop != kPropLottery) return;
    const std::string& text = VK_QvGameText::g_szGameText[prop == kPropCoins ? kForCoins : kForVouchers];
    m_pPage->addChild(CreateTips(-150, {773, 46}, CreateTipsText(text)));
}
