/*
 * The boss hunt is entered through the big map, as a player would, and its ordinary zombies are
 * burnt away second by second until the boss is among those running. He then gets time to come
 * nearer before the picture is taken. Running and IsBoss answer both questions, whom to clear and
 * whether he is there.
 */
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Ui;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Animation;
using SableFen.Screens;
using static SableFen.Screens.Moments;

namespace SableFen.Pictures;

/// <summary>The big one of the boss hunt, as he comes down the street.</summary>
public sealed class BossHuntTests
{
    private const int Salvager = 32609;

    private static VSystem Game => VSystem.instance;

    [PictureFact]
    public void He_has_come()
    {
        Screenshot shot = Studio.Shot("home-salvager", () =>
        {
            ScreenCase.Arrive(isBeforeMap: false);
            LiveEvents.PutOn();
            // Event, battle and mission type must be set before the notification is shown, since
            // that leads to the loading screen waited for below.
            Game.EventStatics.EVENT_BOSS_CHALLENGE = true;
            Game.userData.frankensteinBattelId = 3; // On the bridge.
            Game.missiontype = MissionType.Frankenstein;
            GuiManager.instance.bigMap.startBattleNotification.ShowMe();
            Until(() => LoadingManager.IsInstanceValid() && LoadingManager.instance.IsHolding);
            LoadingManager.instance.OnTouchToPlay();
            LoadingManager.instance.IsReadyPlay2();
            // At most 300 rounds of up to a second. The step comes first, and the loop ends once
            // the boss runs, so the hits below never reach him.
            for (int second = 0; second < 300 && !Run.Current.StepUntil(() => Running().Exists(IsBoss), 1f); second++)
            {
                foreach (ZombieBase other in Running())
                {
                    // Damage equal to the full health, however much is left.
                    other.BeHitSkill(ZombiePart.None, AnimSkill.Fire, other.totalHP, default, default, Skill_Type.None);
                }
            }

            Run.Current.StepFor(19f);
            // Checked inside the scene: he must still be running after the 19 s, or the picture
            // would show an empty street.
            Assert.Contains(Running(), IsBoss);
        });
        Assert.True(shot.Contrast > 0.03, $"{shot.Contrast}");
    }

    /// <summary>
    /// FindAll makes a new list, so the loop above can go on while its hits change the pool's own.
    /// </summary>
    private static List<ZombieBase> Running() => Game.zombilePool.zombiesSpawned.FindAll(zombie => zombie.IsRunning);

    private static bool IsBoss(ZombieBase zombie) => zombie.zombieConfig.zombieId == Salvager;
}
