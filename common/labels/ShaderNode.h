// A picture drawn by a fragment program from a file.
#pragma once

#include "framework/framework.h"

// The program sees how time passes in the uniform "offset", and the fixed values "factor", "width" and
// "color". No code creates one at present.
class ShaderNode : public Node {
public:
    // An empty vertex file stands for the engine's own vertex program. If the programs can't be used, the
    // picture is drawn as it is.
    static ShaderNode* shaderNodeWithVertex(const std::string& image, const std::string& vertexFile,
                                            const std::string& fragmentFile);
    ShaderNode(const std::string& image, const std::string& vertexFile, const std::string& fragmentFile);
    void update(float seconds) override;

private:
    RefPtr<ProgramState> m_look;
    float m_offset = 2;  // from 0 to 3 seconds, over and over
};
