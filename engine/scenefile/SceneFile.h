// Screens made with the scene editor: trees of named nodes and widgets.
#pragma once

#include <string>

#include "engine/scene/Node.h"

namespace engine {

class SceneFile {
public:
    // A new tree from the file. A missing or damaged one is logged once and gives an empty node.
    static Node* createNode(const std::string& file);
};

}  // namespace engine
