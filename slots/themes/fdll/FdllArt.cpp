#include "slots/themes/fdll/FdllArt.h"

namespace SLOTCOMMON_NS::fdll {

ActionInterval* Playing(const std::string& model, Frames frames) {
    return AnimateModel::create(ModelClip::createWithFrames(model, frames.from, frames.to));
}

void PopAmount(Node* label) {
    label->runAction(Sequence::create(EaseSineOut::create(ScaleBy::create(0.1f, 1.13f)),
                                      EaseSineIn::create(ScaleBy::create(0.15f, 0.885f))));
}

}  // namespace SLOTCOMMON_NS::fdll
