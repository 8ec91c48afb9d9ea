#pragma once

#include <boost/describe/class.hpp>
#include <vector>

#include "core/Game.h"
#include "engine/sound/SoundSource.h"
#include "fx/Audios.h"

namespace game {

// The music and the common sounds of a play scene.
class AudioManager : public Component {
 public:
  Ref<Audios> thrownGrenade;
  Ref<Audios> boom;
  Ref<Audios> enemyDie;
  Ref<Audios> knife;
  Ref<Audios> coin;
  Ref<Audios> impact;        // of bullets
  Ref<SoundSource> maybay1;  // planes
  Ref<SoundSource> maybay2;
  std::vector<Ref<SoundSource>> combo;  // voices
  std::vector<Ref<SoundSource>> comboGirl;
  Ref<SoundSource> click;
  Ref<SoundSource> item;
  Ref<SoundSource> bossDie;
  Ref<SoundSource> MissionCompleted;
  Ref<SoundSource> MissionFailed;
  Ref<SoundSource> AudioBGCurrent;  // the level's music
  Ref<SoundSource> AudioBoss;       // may be absent

  void Init();
  void DestroyObject();

  void Background();       // from its start
  void Boss_Background();  // the level's music fades out, then that of the boss fades in
  void BG_Completed() { End(MissionCompleted); }
  void BG_Failed() { End(MissionFailed); }
  void StopAll();
  void StopJingles();

  void Click() { Play(click); }
  void Items() { Play(item); }
  void Maybay1() { Play(maybay1); }
  void Maybay2() { Play(maybay2); }
  void Combo(int index);
  void PlayBoom();
  void PlayBossDie(const Asset<SoundClip>& cry);  // heard to its end, whatever `StopAll` silences
  void PlayEnemyDie(float pan = 0) { enemyDie->PlayAny(pan); }
  void PlayImpact(float pan = 0) { impact->PlayAny(pan); }
  void PlayKnife() { knife->PlayAny(); }
  void PlayPickCoin() { coin->PlayAny(); }
  void PlayThrownGrenade() { thrownGrenade->PlayAny(); }

  BOOST_DESCRIBE_CLASS(AudioManager, (),
                       (thrownGrenade, boom, enemyDie, knife, coin, impact, maybay1, maybay2, combo,
                        comboGirl, click, item, bossDie, MissionCompleted, MissionFailed,
                        AudioBGCurrent, AudioBoss, Click),
                       (), ())

 private:
  static void Play(const Ref<SoundSource>& source);
  void End(const Ref<SoundSource>& jingle);

  bool hasBossCome_ = false;
};

}  // namespace game
