#pragma once

// ms that a frame of the bare Box2D world took in this run; 0 until it has been measured.
inline double bareFrame = 0;
