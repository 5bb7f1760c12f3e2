// The script module "gamebase": the table games' classes and functions, as scripts know them.
#pragma once

// Once, after the framework's module and before the first script.
void OfferTableGamesToScripts();
