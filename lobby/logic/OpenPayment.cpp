#include "app/hooks/PurchaseHooks.h"
#include "common/messages/RunBlocking.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "lobby/logic/WebMsgType.h"
#include "lobby/logic/models/VK_LuckyTaismanSys.h"
#include "lobby/logic/models/VK_SlotChallengeModel.h"

namespace {

// What the windows show beside the player's balance.
struct Question {
    WebMsgType payment;
    WebMsgResult (*ask)(VK_LogicLayer& logic);
};
constexpr Question kQuestions[] = {
    {kWebUserMoneyd, [](VK_LogicLayer& logic) { return logic.SendGetSendInfoReq(1); }},
    {kWebCreateUnion, [](VK_LogicLayer& logic) { return logic.SendUnionCunBoxInfoReq(); }},
    {kWebUnionStoreCunQu, [](VK_LogicLayer& logic) { return logic.SendUnionCunBoxInfoReq(); }},
    {kWebUnionStoreCunQu, [](VK_LogicLayer& logic) { return logic.SendGethUnionStoreInfoReq(); }},
    {kWebOperateUnionSetInfo,
     [](VK_LogicLayer& logic) {
         logic.m_UnionAllInfo.replyTime.erase(UnionALLInfo::kBase);
         return logic.SendGethUnionBaseInfoReq();
     }},
    // No message tells of draws.
    {kWebYunDaoDraw,
     [](VK_LogicLayer& logic) {
         VK_LuckyTaismanSys* talismans = VK_LuckyTaismanSys::getInstance();
         // Not "fewer": he may have won some meanwhile.
         const bool hasPaid = VK_LogicLayer::m_UserInfo.iMoney != logic.m_llCoinsBeforePayment;
         if (std::exchange(talismans->m_iFreeDrawUsed, 1) && hasPaid)
             talismans->m_iLeftDrawNum = AddAmount(talismans->m_iLeftDrawNum, -1, 0);
         return NotSent(0);
     }},
    // A busy server may refuse to tell whether he takes part. Then his coins do.
    {kWebGetSlotsChallengeSign,
     [](VK_LogicLayer& logic) {
         VK_SlotChallengeModel* challenge = VK_SlotChallengeModel::getInstance();
         const int64_t paid = Minus(logic.m_llCoinsBeforePayment, VK_LogicLayer::m_UserInfo.iMoney);
         if (paid > 0 && paid == challenge->m_llSignCost) challenge->m_iSignUp = 1;
         challenge->m_iConfLoaded = 0;  // the next window asks again if nobody answers
         return logic.SendGetSlotsChallengeConfReq();
     }},
    {kWebGetIslandReward, [](VK_LogicLayer& logic) { return logic.SendIslandInfoReq(); }},
};

}  // namespace

void VK_LogicLayer::AskAboutPayment(int type) {
    m_iOpenPayment = type;
    if (!PurchaseHooks::askForBalance()) return;
    for (const auto& [payment, ask] : kQuestions)
        if (payment == type && ask(*this).isLost) return;
    m_iOpenPayment = 0;
}

WebMsgResult VK_LogicLayer::AskInsteadOfPaying() {
    AskAboutPayment(m_iOpenPayment);
    WebMsgResult result{kAskedInstead};
    if (m_iOpenPayment != 0) result = {1, NetworkError(kAskedInstead), true};
    result.isOpen = true;
    return result;
}
