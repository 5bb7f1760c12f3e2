// What the test panel tells of a node.
#pragma once

#include <string>

#include "framework/framework.h"

namespace SLOTCOMMON_NS {

// Its class, without namespaces.
std::string CleanTypeName(const Node& node);
// What it's drawn with: for the log, and for the panel.
std::string GetNodeResourcePath(const Node* node);
std::string GetNodeResourceInfo(const Node& node);

}  // namespace SLOTCOMMON_NS
