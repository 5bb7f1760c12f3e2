/*
 * Registers the engine's classes in one script module, part by part, so that bases are known
 * before the classes built on them.
 */
#include "engine/script/bindings/EngineBindings.h"

namespace engine {

void offerEngineToScripts() {
    // Node already has a name once an earlier call has registered it, so a second call changes
    // nothing.
    if (scriptClass<class Node>.name) return;
    ScriptModule module(kEngineModule);
    offerScene(module);
    offerEvents(module);
    offerActions(module);
    offerPictures(module);
    offerTexts(module);
    offerWidgets(module);
    offerLists(module);
    offerSkeletons(module);
    offerInputs(module);
    offerFilesAndSound(module);
}

}  // namespace engine
