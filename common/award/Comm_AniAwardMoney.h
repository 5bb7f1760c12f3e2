// The pop-up for coins, vouchers and other single rewards.
#pragma once

#include <functional>
#include <optional>
#include <string>
#include <vector>

#include "common/IGameBaseCallBack.h"
#include "common/award/AwardWindow.h"
#include "common/award/PrizeToCome.h"
#include "framework/WeakListener.h"

// Shows what the player has got and, once he confirms or a timer does it for him, reports that to its owner.
// The AwardKind decides the picture, the texts and the buttons; kAwardLevel is the feast of a new level.
class Comm_AniAwardMoney : public AwardWindow {
public:
    void initAnidAwardMoney(int kind, int64_t amount, IGameBaseCallBack* callBack);
    // With a second amount, for kinds that show one.
    void initAnidChargeMoney(int kind, int64_t amount, int64_t chargedAmount, IGameBaseCallBack* callBack);
    // Friends who have sent coins: kAwardFromFriends lists them.
    void addUserName(const std::vector<std::string>& names) { m_vcUserName = names; }

    // To be set before the pop-up enters. The first one is told instead of the host.
    std::function<void(int kind, int64_t amount)> m_funcConfirm;
    // What the second button does: phone credit and the wallet stay open then, cards close.
    std::function<void(int kind, int64_t amount)> m_funcSecondBtn;
    std::function<void(Ref*)> m_funcGoBtn;

    // --- the looks of rewards, also for other screens. The icon is a PrizeIcon. `amount` may be null;
    // `place` is where it lies in the burst.
    static Node* CreateRewardAniByType(int icon, Node* amount, const Vec2& place = {});
    // With the plate and its ribbon.
    static Node* CreateTaskRewardAniNode(int icon, int64_t amount);
    // Prizes: 301 vouchers, 310 coins, 313 phone credit, 314 phone cards.
    static Node* CreateRewardIcon(int prize, int64_t amount);
    static Node* CreateRewardNum(int prize, int64_t amount);

private:
    struct Kind;
    static const Kind& FindKind(int kind);

    void Build() override;
    void ShowNewLevel();
    void AddButtons(const Kind& kind, float y);
    void AddNameList();
    void AddKindTips(const Kind& kind);
    void AddBursts(const Kind& kind);
    void ShowOther(bool withHand);
    void OnBtnConfirm();
    void OnBtnConfirm2();
    // What the report leads to may be a game.
    void ReportAndClose(const std::function<void()>& report, bool fadesOut = false);

    int m_iKind = 0;
    int64_t m_llAmount = 0, m_llChargedAmount = 0;
    WeakListener<IGameBaseCallBack> m_pCallBack;
    std::vector<std::string> m_vcUserName;
    std::optional<PrizeToCome> m_prize;
};
