#include "framework/PZGameScene.h"

#include "framework/PZCommon.h"

PZGameScene::PZGameScene() { PZCommon::Install(); }
