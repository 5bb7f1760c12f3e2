#include "lobby/main/Neighbours.h"

Neighbours& Neighbours::Get() {
    static Neighbours neighbours;
    return neighbours;
}
