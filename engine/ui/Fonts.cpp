/*
 * Gives a label its font by one name, taken as a font file if such a file exists and as a system
 * font otherwise, also when it's empty.
 */
#include "engine/ui/Fonts.h"

#include "engine/files/FileUtils.h"

namespace engine::ui {

void showFont(Label& label, const std::string& name, float size) {
    if (!name.empty() && FileUtils::getInstance()->isFileExist(name)) {
        TTFConfig config = label.getTTFConfig();
        config.fontFile = name;
        config.fontSize = size;
        label.setTTFConfig(config);
    } else {
        label.setSystemFontName(name);
        label.setSystemFontSize(size);
    }
}

}  // namespace engine::ui
