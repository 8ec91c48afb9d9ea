#pragma once

#include <string>
#include <vector>

#include "Recipe.h"

struct Note {
  float at;      // s
  float length;  // s; 0 for a beat without pitch, which rings as long as it does
  float pitch;   // Hz
  float level;   // dB
};

// Reads a line of a section. '|' parts bars, and a bar's signs share its time equally; the line
// starts over until the section's chords are used up. The signs:
//   d5 f#4 bb3 ek5   a note: letter, # sharp, b flat or k (a quarter tone flat), octave
//   1 3 5 8 10       a tone of the bar's chord, counted from its root as musicians do
//   x                a beat of a drum
//   .                a rest;  -  the last note goes on
//   ( ... )          several signs in the time of one;  a+b+c  together
// and after a note: ! loud, , soft, ~ struck again and again.
// Tones of chords lie in and above the octave, or all within it if they are close.
std::vector<Note> ReadLine(const std::string& line, const std::string& chords, float barLength,
                           int octave, bool isClose);

std::vector<std::string> Split(const std::string& text, char separator);

// How many bars a section has.
int BarsIn(const std::string& chords);
