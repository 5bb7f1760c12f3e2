#include "slots/framework/entry/SlotThemes.h"
#include "slots/themes/train/Train_GameView.h"

using namespace SLOTCOMMON_NS;

void RegisterSlotsThemesTrain() { AddSlotTheme<Train_GameView>(kSlotTrain); }
