#include "slots/framework/screen/Slot_BaseMainUILayer.h"

namespace SLOTCOMMON_NS {

void Slot_BaseMainUILayer::CreateBuyTc(int) {}
bool Slot_BaseMainUILayer::IsBuyFreeSpinTcShow() { return {}; }
void Slot_BaseMainUILayer::ChangeButMoney() {}
void Slot_BaseMainUILayer::SetBuyFeatureLayerOpacity(bool) {}
void Slot_BaseMainUILayer::RefreshBuyFeatureLayer() {}
bool Slot_BaseMainUILayer::CheckContinueBuyFeatureGame() { return {}; }
void Slot_BaseMainUILayer::OnBtnContinueBuyFeatureGame(Ref*) {}
void Slot_BaseMainUILayer::CallBackBuySuccessStartGame(int) {}
void Slot_BaseMainUILayer::CallBackRemoveBuyLayer(int) {}
void Slot_BaseMainUILayer::NextFrameRemoveBuyLayer(Ref*) {}
void Slot_BaseMainUILayer::CallBackBuyFeatureCardToGame() {}
void Slot_BaseMainUILayer::DoNextStartBuyFeatureProp(Ref*) {}
void Slot_BaseMainUILayer::CallBackUseBuyPropSuccessStartGame(int, int, const std::string&) {}
void Slot_BaseMainUILayer::HandBalanceToLobby() {}
void Slot_BaseMainUILayer::OnBtnIntoShop(Ref*) {}
void Slot_BaseMainUILayer::CallBackUserBuy() {}
void Slot_BaseMainUILayer::CallBackUserBuy2(int) {}
void Slot_BaseMainUILayer::CallBackUserBuy3() {}
void Slot_BaseMainUILayer::CreateFirstChargeLayer(int, int) {}
void Slot_BaseMainUILayer::CreateShopLayer(int) {}
void Slot_BaseMainUILayer::CallBackCreateShopLayer() {}
bool Slot_BaseMainUILayer::CanShowShop() { return {}; }
void Slot_BaseMainUILayer::CallBackCloseShop(int) {}
void Slot_BaseMainUILayer::CallBackJiFei(int) {}
void Slot_BaseMainUILayer::ShowFeatureGiftLayer() {}
void Slot_BaseMainUILayer::CallBackCreateSpinSkinJm() {}
void Slot_BaseMainUILayer::CallBackSpinSkinSuccessToslot() {}
void Slot_BaseMainUILayer::CallBackSpinSkinMoney(int64_t) {}
void Slot_BaseMainUILayer::CallBackRefreshMoney(int64_t) {}
void Slot_BaseMainUILayer::CallBackRefreshActiCoin(int64_t) {}
void Slot_BaseMainUILayer::CallBackGetAward(int, int64_t) {}
void Slot_BaseMainUILayer::CallBackAFEvent(int64_t) {}
void Slot_BaseMainUILayer::CallBackGetJiuJi(int, int64_t) {}
void Slot_BaseMainUILayer::NextFrameGetAlms(Ref*) {}
void Slot_BaseMainUILayer::NextFrameAdmAward(Ref*) {}
void Slot_BaseMainUILayer::NextSendRefreshUserInfo(Ref*) {}

}  // namespace SLOTCOMMON_NS
