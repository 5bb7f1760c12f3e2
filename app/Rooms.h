#pragma once

// Every room says what it offers: this calls the function in each one's Register.cpp. The build writes it.
void RegisterRooms();
