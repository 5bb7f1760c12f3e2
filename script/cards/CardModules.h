// The modules of card games in script.
#pragma once

// The class "pzcommon.PZFileDowndloader", which the framework's own module can't know.
void OfferDownloaderToScripts();
// "pz": the framework's services and its connection, under plain type names. After "pzcommon".
void register_all_pz();
// "rummy": helpers, and the objects that hear of connections and downloads. After "pz".
void register_all_rummy();
