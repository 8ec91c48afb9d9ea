/*
 * Gives each menu sound a handler without arguments, and all of them go through one Play that asks
 * for the sound setting at that moment. The first instance survives scene changes; one that starts
 * while another is the registered instance destroys its own object.
 */
#pragma once

#include <boost/describe/class.hpp>

#include "core/InScene.h"
#include "engine/Component.h"
#include "engine/sound/SoundSource.h"

namespace game {

// The sounds of menus. It stays through scene changes.
class AudioClick : public Component, public InScene<AudioClick> {
 public:
  Ref<SoundSource> audioClick;
  Ref<SoundSource> audioTyping;
  Ref<SoundSource> audioBumb;
  Ref<SoundSource> audioUpgrade;
  Ref<SoundSource> audioReceiveItem;
  Ref<SoundSource> audioOpenBox;

  void OnClick() { Play(audioClick); }
  void OnTyping() { Play(audioTyping); }
  void OnBumb() { Play(audioBumb); }
  void OnUpgrade() { Play(audioUpgrade); }
  void OnReceiveItem() { Play(audioReceiveItem); }
  void OnOpenBox() { Play(audioOpenBox); }

  void AtStart() override;

  // The handlers are described beside the sources, so renaming one also changes the name that
  // reflection finds.
  BOOST_DESCRIBE_CLASS(AudioClick, (),
                       (audioClick, audioTyping, audioBumb, audioUpgrade, audioReceiveItem,
                        audioOpenBox, OnClick, OnTyping, OnBumb, OnUpgrade, OnReceiveItem,
                        OnOpenBox),
                       (), ())

 private:
  static void Play(const Ref<SoundSource>& source);
};

}  // namespace game
