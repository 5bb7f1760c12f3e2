// The script module "pzcommon": the framework's classes and functions, as scripts know them.
#pragma once

// Once, after the engine's own classes and before the first script.
void OfferFrameworkToScripts();
