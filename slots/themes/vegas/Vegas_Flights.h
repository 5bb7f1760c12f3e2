// What flies over Vegas's screen. Both remove themselves.
#pragma once

#include "common/pieces/Skeletons.h"
#include "framework/framework.h"

namespace SLOTCOMMON_NS {

// A scatter, to the meter.
class Vegas_BounsFly : public Node {
public:
    Vegas_BounsFly(const Vec2& start, const Vec2& end, std::function<void()> onArrival);
};

// The value of a cell, as a beam to the win on the bar.
class Vegas_RespinFly : public Node {
public:
    Vegas_RespinFly(bool isBigCell, const Vec2& start, const Vec2& end, std::function<void()> onArrival);

private:
    void AddBeam(const Vec2& start, const Vec2& end);
};

}  // namespace SLOTCOMMON_NS
