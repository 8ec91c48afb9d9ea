/*
 * Keeps the exact texts of the tags in one place as compile-time views. The texts follow no single
 * style and string_view equality respects upper and lower case, so compare through the constant,
 * not through a text guessed from its name.
 */
#pragma once

#include <string_view>

namespace game {

// Tags of scene objects, compared on contact.
struct TagString {
  static constexpr std::string_view KORRIN = "Korrin";  // the player's side
  static constexpr std::string_view GROUND = "Ground";
  static constexpr std::string_view OBSTACLE = "Obstacle";
  static constexpr std::string_view OBSTACLE2 = "Obstacle2";
  static constexpr std::string_view ENEMY = "Enemy";
  static constexpr std::string_view BOMB_ENEMY = "BombEnemy";
  static constexpr std::string_view BOMB_PLAYER = "BombPlayer";
  static constexpr std::string_view TANK = "Tank";
  static constexpr std::string_view ITEMS = "Items";
  static constexpr std::string_view EXPLOSIVE = "Explosive";
  static constexpr std::string_view GULF = "Gulf";
  // The text is "platform", so "Wall" would not match it.
  static constexpr std::string_view WALL = "platform";
  static constexpr std::string_view BOSS = "Boss";
  // Lower case, unlike "Ground" or "Boss".
  static constexpr std::string_view GOLD = "gold";
  static constexpr std::string_view FOUND_GULF = "Found_Gulf";
  static constexpr std::string_view FOUND_WALL = "Found_Wall";
  static constexpr std::string_view FOUND_JUMP = "Found_Jump";
};

}  // namespace game
