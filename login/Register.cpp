#include "framework/Windows.h"

void RegisterLogin() {}
