// What shared widgets and windows ask of the screen that hosts them.
#pragma once

#include <cstdint>
#include <string>

#include "framework/Bytes.h"
#include "framework/Windows.h"

// The pictures of the table games' top bar.
enum ENUM_TOP_UI_ID : int;

// How the shop or an offer has ended, for CallBackCloseShop.
enum ShopEnd : int32_t {
    kShopSkipped = -1,  // the game goes on without it
    kShopBought = 0,
    kShopNotBought = 1,
    kShopWantsOffer = 2,  // the one that is for this player
    kShopWantsGift = 101,
    kShopWantsFirstCharge = 102,
};
// The offer that the player wants in place of the one that has closed, as the shop numbers them; 0 for none.
constexpr int WantedOffer(int shopEnd) {
    return shopEnd == kShopWantsGift || shopEnd == kShopWantsFirstCharge ? shopEnd - kShopWantsGift + 1 : 0;
}

// A host derives from it beside its screen class and overrides what concerns it. All calls come on the main
// thread. Whoever keeps a pointer to a host must be gone, or have forgotten it, before the host goes.
class IGameBaseCallBack {
public:
    virtual ~IGameBaseCallBack() = default;

    virtual void CallBackGameAni(int, int) {}
    virtual void CallBackGetAward(int kind, int64_t amount) {}  // mostly an AwardKind
    // The player's coins have changed, and are booked already: they are only shown anew. Games that keep a
    // balance of their own add the gain to that.
    virtual void CallBackRefreshMoney(int64_t gain) {}
    virtual void CallBackRefreshActiCoin(int64_t coins) {}
    virtual void CallBackRefreshUserInfo() {}
    virtual void CallBackShowFriendInfo(int) {}
    virtual void CallBackGetFriendMoney(int, int, int) {}
    virtual void CallBackAutoGame(int) {}
    virtual void CallBackShare(int kind, const std::string& text) {}  // a ShareKind
    virtual void CallBackSendMyFace(int emote) {}
    virtual void CallBackSendChatText(const std::string& text) {}
    virtual void CallBackCloseShop(int end) {}  // a ShopEnd
    virtual void CallBackSendQuickChat(int, int, const std::string& text) {}
    virtual void CallBackCloseAds() {}
    virtual void CallBackLevelAward(int, int) {}
    // Relief for players without coins.
    virtual void CallBackGetJiuJi(int kind, int64_t amount) {}
    virtual std::string CallBackGetTopLayerUIFileName(ENUM_TOP_UI_ID picture) { return {}; }
    virtual void CallBackCommEvent(int, int, int, int, int64_t, int64_t) {}
    virtual void CallBackGetPropAward(int, int64_t, int, int64_t) {}

    // The small card game beside the table.
    virtual void CallBackSmallGameBet(int64_t bet) {}
    // The codes of the three cards, 0 for each one to be replaced.
    virtual void CallBackSmallGameChange(Bytes keptCards) {}
    virtual void CallBackSmallGameGetReward(int64_t reward) {}
    // The treasure box.
    virtual void CallBackUpGetTJBXReward(int, int64_t reward) {}
    virtual void CallBackSetCameraMask(int mask) {}
    virtual void CallBackGetXSRWReward(int64_t reward) {}
    virtual void CallBackShowXSRWIcon() {}
    virtual void CallBackGuideToGame() {}
    virtual void CallBackLobbySendMoneyGuide(int) {}
    virtual int CallBackGetGameStatus() { return 0; }
    virtual void ClosseAllConnect() {}
    virtual void ReconnectSocket() {}
    virtual void CallBackShowIntoGameTips(const std::string& text) {}
    virtual void CallBackChargeState(int state) {}

    virtual void CallBackToSlot() {}
    virtual void CallBackUserBuy3() {}
    virtual void CallBackCreateShopLayer() {}
    virtual void CallBackSpinSkinSuccessToslot() {}
    virtual void CallBackSpinSkinMoney(int64_t money) {}
    virtual void CallBackJiFei(int) {}
    virtual void CallBackJbdjAutoUseFlag(int, int) {}
    virtual void CallBackJbdjFallDownFlag(int, int) {}
    virtual void CallBackSendUseHjbx(int, int) {}
    virtual void CallBackJbdjUseFlag(int, int, int64_t) {}
    virtual void CallBackSlotQuitAndGotoAct(int activity) {}
    virtual void CallBackShopClickLuaAct() {}
    virtual bool CheckCanShowAct(int activity) { return false; }
    virtual void CheckCanShowSkyFallBoxLayer() {}
    virtual void CallBackShowActiGuideLayer(const std::string& name) {}
    virtual void ShowCoinRankLayer() {}
    virtual void CallBackCoinRankCommon(int, int) {}
    virtual void CallBackYunDaoCommon(int, int) {}
    virtual void CallBackRefreshDigDigNum() {}
    virtual void CreateDigDigLayer() {}
    virtual void ClooseActLayer(int activity) {}
    virtual void CallBackBuyFeatureCardToGame() {}
    virtual bool CanShowShop() { return true; }
    virtual void CallBackUserBuy2(int) {}
    virtual void CheckShowAllGuide() {}
};

// Null if another screen, or none, has opened the window.
inline IGameBaseCallBack* HostOf(const WindowRequest& request) {
    return dynamic_cast<IGameBaseCallBack*>(request.host);
}
