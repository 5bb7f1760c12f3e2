// The small widgets: pictures, texts, check box, slider, loading bar.
#pragma once

#include "engine/ui/CheckBox.h"
#include "engine/ui/ImageView.h"
#include "engine/ui/LoadingBar.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
