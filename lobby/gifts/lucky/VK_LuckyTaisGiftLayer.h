// The gift that the player makes up himself.
#pragma once

#include <array>
#include <vector>

#include "common/animation/ExSkeletonAnimation.h"
#include "lobby/logic/models/VK_QvLuckGiftModel.h"
#include "lobby/shop/offers/VK_QvFristChargeLayer.h"

// Each level can be bought once. The player sees its offer, then chooses a talisman and three games for it;
// the server draws his coins from a ladder of amounts. The choices are kept in VK_QvLuckGiftModel.
class VK_LuckyTaisGiftLayer : public VK_QvFristChargeLayer, public IGameBaseCallBack {
public:
    enum LT_SELECT { kSelectTalisman = 1, kSelectGames = 2 };

    VK_LuckyTaisGiftLayer(IGameBaseCallBack* host, PZGameLayer* parent);

    void onEnter() override;
    void CallBackVacSuccessToDo(int64_t) override;
    void CallBackGetAward(int kind, int64_t) override;

    // --- for the list of choices
    // Texts of the lobby.
    enum MissingChoice { kNeedsTalismanText = 573, kNeedsGamesText = 574 };
    // Where that choice is shown, from the middle of the screen.
    static Rect AreaOf(LT_SELECT kind);
    // Below 1: none.
    void ChangeLuckIconByID(int talisman);
    void ChangeSelectGameID(int game, bool adds);
    // False if it isn't open.
    bool CloseSelectLayer();

private:
    static constexpr int kRungs = 8;  // below the top prize
    static constexpr const char* kLadderSkeleton = "vorn_YD_lb_dz_Eff_activity";
    static constexpr const char *kBuyButton = "YD_lb_btn2.png", *kBuyCaption = "YD_lb_gm.png";
    static constexpr Vec2 kStageMiddle = {60, 0};

    static VK_QvLuckGiftModel& Model() { return *VK_QvLuckGiftModel::getInstance(); }
    int ChosenTalisman() const;
    std::array<int, 3>& ChosenGames() const { return Model().ChosenGames(m_iCurLevel); }
    bool HasAllGames() const;
    static bool IsBought(int level);
    // Null if it isn't sold.
    const VK_ChargeInfoDef* ChargeItem() const;
    static std::string ClickedKey(LT_SELECT kind);
    static const char* RedPointName(LT_SELECT kind);

    // --- VK_LuckyTaisGiftLayer.cpp: levels and choices
    void AddTab(Node* strip, int level);
    void SelectLevel(int level);
    void OnClicLeftRankBtn(int level);
    void onBtnGotoDZ();
    void onBtnSelectItem(LT_SELECT kind);
    void onBtnClose();

    // --- LuckyGiftViews.cpp
    void ChangeUI();
    void ShowOffer();
    void ShowChoices();
    void AddChoiceButton(LT_SELECT kind, const char* name, const Vec2& redPoint);
    // Null if none is chosen there.
    Node* ShowGame(size_t place);
    void ShowLadder();
    void ShowPriceTag();

    // --- LuckyGiftPurchase.cpp
    void onBtnCompletDZ();
    void ShowRandMsgTips(LT_SELECT kind);
    void onBtnGoRankAndDZ();
    void OrderGift();
    // For a gift that was paid before, and has come while this window was open.
    void CloseWithThanks();
    void PrepareRequest(LobbyComVacInfo& request) override;
    // Seconds until the light has reached that amount.
    float ClimbLadder(int64_t coins);
    void LightRung(int rung, bool isWon);

    int m_iMadeUpLevel = 0;  // of the gift that the server has made up last
    // Of the gift that is being paid for; the player may make up another one meanwhile.
    int m_iOrderedLevel = 0;
    int64_t m_llOrderedCoins = 0;

    int m_iCurLevel = 0;
    bool m_iShowDZ = false;  // the choices are shown, not the offer
    bool m_bBusy = false;    // a purchase is being shown

    std::vector<RefPtr<ui::Button>> m_vcTabBtn;
    RefPtr<Node> m_pContentNode, m_pLuckIconNode;
    WeakRef<Node> m_pSelectLayer;
    std::array<RefPtr<ExSkeletonAnimation>, 3> m_pGameAni;
    std::array<RefPtr<Node>, 3> m_pGameNode;
    RefPtr<ExSkeletonAnimation> m_pRightAni;
    std::array<RefPtr<Node>, kRungs + 1> m_pLadderNode;
};
