#include "slots/framework/screen/Slot_BaseMainUILayer.h"

namespace SLOTCOMMON_NS {

void Slot_BaseMainUILayer::doRemoveItemEffect(float) {}
void Slot_BaseMainUILayer::doEnterBonusGame(float) {}
void Slot_BaseMainUILayer::doShowFreeGameResult(float) {}
void Slot_BaseMainUILayer::doShowBigWinEffect(float) {}
void Slot_BaseMainUILayer::doShowActCoinEffect(float) {}
void Slot_BaseMainUILayer::addBottomFreeGame() {}
void Slot_BaseMainUILayer::CallBackEnterFreeGame() {}
void Slot_BaseMainUILayer::CallBackGetFreeGameMoney() {}
void Slot_BaseMainUILayer::OnBtnContinueFreeGame(Ref*) {}
void Slot_BaseMainUILayer::CallBackShowBigWin() {}
void Slot_BaseMainUILayer::CallBackFlyFlagEnd() {}
int Slot_BaseMainUILayer::getActGameOrderOfArrival() { return {}; }

}  // namespace SLOTCOMMON_NS
