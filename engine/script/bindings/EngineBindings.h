// What scripts can use of the engine: the classes of the module "engine", under their native names.
#pragma once

#include "engine/script/Binding.h"

namespace engine {

// Once, before the first script. Modules whose classes have an engine class as their base come later.
void offerEngineToScripts();

// Its parts, each after those above it.
void offerScene(ScriptModule& module);
void offerEvents(ScriptModule& module);
void offerActions(ScriptModule& module);
void offerPictures(ScriptModule& module);
void offerTexts(ScriptModule& module);
void offerWidgets(ScriptModule& module);
void offerLists(ScriptModule& module);
void offerSkeletons(ScriptModule& module);
void offerInputs(ScriptModule& module);
void offerFilesAndSound(ScriptModule& module);

}  // namespace engine
