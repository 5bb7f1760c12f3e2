// Placeholder art for the window of rules, and some rules of QiuQiu.
#pragma once

#include "tests/kit/TempFolder.h"

void WriteRuleArt(const TempFolder& shipped);
