// The bar of the download panels.
#pragma once

#include <string>

#include "framework/framework.h"

// A bar of this sprite frame in the middle of its background. It fills from the left.
ProgressTimer* AddProgressBar(Node* background, const std::string& frame);
