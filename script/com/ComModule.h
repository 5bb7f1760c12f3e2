// The script module "com": buffers, sound and widgets for all games in script.
#pragma once

void register_all_com();
