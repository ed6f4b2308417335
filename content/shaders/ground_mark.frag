// A flat sign on the ground that climbs the terrain's slopes.
#include "unlit.frag"
