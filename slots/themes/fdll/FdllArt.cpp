/*
 * Makes an action that plays a range of frames from a model file.
 */
#include "slots/themes/fdll/FdllArt.h"

namespace SLOTCOMMON_NS::fdll {

ActionInterval* Playing(const std::string& model, Frames frames) {
    return AnimateModel::create(ModelClip::createWithFrames(model, frames.from, frames.to));
}

}  // namespace SLOTCOMMON_NS::fdll
