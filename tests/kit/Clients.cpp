#include "tests/kit/Outside.h"

int outside::UnderWay() { return 0; }
