#include "slots/framework/bars/Game_BaseAddSpeedLayer.h"

namespace SLOTCOMMON_NS {

Game_BaseAddSpeedLayer* Game_BaseAddSpeedLayer::create(IGameBaseCallBack* host) {
    return make<Game_BaseAddSpeedLayer>(host);
}
void Game_BaseAddSpeedLayer::init(int, int, int) {}
void Game_BaseAddSpeedLayer::onEnter() { PZGameLayer::onEnter(); }
void Game_BaseAddSpeedLayer::onExit() { PZGameLayer::onExit(); }
bool Game_BaseAddSpeedLayer::onTouchBegan(Touch*, Event*) { return {}; }
void Game_BaseAddSpeedLayer::onTouchMoved(Touch*, Event*) {}
void Game_BaseAddSpeedLayer::onTouchEnded(Touch*, Event*) {}
void Game_BaseAddSpeedLayer::onTouchCancelled(Touch*, Event*) {}
void Game_BaseAddSpeedLayer::ReadActData() {}
void Game_BaseAddSpeedLayer::UpdateBtn() {}
void Game_BaseAddSpeedLayer::OnClickBtn(Ref*) {}
void Game_BaseAddSpeedLayer::OnClickBuyBtn(Ref*) {}
void Game_BaseAddSpeedLayer::ShowGuide() {}
void Game_BaseAddSpeedLayer::RemoveGuideTips(float) {}
void Game_BaseAddSpeedLayer::SaveSpeed() {}
void Game_BaseAddSpeedLayer::ResetSlotsTimeScale() {}
void Game_BaseAddSpeedLayer::SmallGameGuideReset() {}
void Game_BaseAddSpeedLayer::SmallGameGuideLockBtn(bool) {}
void Game_BaseAddSpeedLayer::ResetLock() {}
void Game_BaseAddSpeedLayer::setSpeGameControl(int) {}

}  // namespace SLOTCOMMON_NS
