#pragma once

#include "engine/text/Label.h"

namespace engine::ui {

// `name` is that of a font file, or of a font of the system.
void showFont(Label& label, const std::string& name, float size);

}  // namespace engine::ui
