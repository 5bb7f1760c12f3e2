#include "framework/Windows.h"

void RegisterSlotsFramework() {}
