/*
 * Shows one picture with its own program and feeds it a running time on every frame. The sprite is
 * added before the program is checked, so the picture appears even if the program fails; no
 * updates are scheduled then, and update can rely on the program state.
 */
#include "common/labels/ShaderNode.h"

ShaderNode* ShaderNode::shaderNodeWithVertex(const std::string& image, const std::string& vertexFile,
                                             const std::string& fragmentFile) {
    return make<ShaderNode>(image, vertexFile, fragmentFile);
}

ShaderNode::ShaderNode(const std::string& image, const std::string& vertexFile,
                       const std::string& fragmentFile) {
    Program* program = vertexFile.empty()
                           ? Program::createWithByteArrays(
                                 Program::builtIn(BuiltInProgram::PositionTextureColor)->getVertexText(),
                                 FileUtils::getInstance()->getStringFromFile(fragmentFile))
                           : Program::createWithFilenames(vertexFile, fragmentFile);
    Sprite* sprite = Sprite::create(image);
    addChild(sprite);
    if (!program) return;
    m_look = ProgramState::create(program);
    m_look->setUniformFloat("factor", 1);
    m_look->setUniformFloat("width", 0.3f);
    m_look->setUniformVec3("color", {0.4f, 0.4f, 0.1f});
    sprite->setProgramState(m_look);
    scheduleUpdate();
    // Sets "offset" to its starting value at once, so that the first drawing doesn't lack it.
    update(0);
}

void ShaderNode::update(float seconds) {
    m_offset += seconds;
    if (m_offset > 3) m_offset = 0;
    m_look->setUniformFloat("offset", m_offset);
}
