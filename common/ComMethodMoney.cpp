/*
 * Passes amounts on to MoneyText, which does all the formatting.
 */
#include "common/ComMethod.h"
#include "common/MoneyText.h"

std::string ComMethod::GetMonyString(int64_t amount, int style, bool showPlus) {
    return MoneyText(amount, style, showPlus);
}
