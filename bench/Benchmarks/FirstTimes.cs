/*
 * Plays a sniper battle and a boss battle and prints what each moment in them costs, with its
 * dearest frames. Run gives each stage to BattleFrames.Play, which opens the game, enters the
 * battle and then calls RideBullet or TryAll. These set something off and let Watch step frames
 * until the moment is over. Watch also adds the costs to a static list, which TellMedian reads and
 * empties at the end of each battle, so that the two do not mix.
 */
using System.Globalization;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Battle.Player;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Ui;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Animation;
using SableFen.Pictures;

namespace SableFen.Benchmarks;

/// <summary>
/// Everything that a player does or meets in a battle, once each: a frame in the middle, the longest ones, and what was made in them
/// that the loading could have made.
/// </summary>
internal static class FirstTimes
{
    /// <summary>Frames that are told of each moment.</summary>
    private const int Longest = 3;

    private static readonly Stage snipers = Stage.All.First(stage => stage.Type == MissionType.Sniper),
        boss = new("Subway_Station", MissionType.RegionMission, 2205);

    private static readonly List<double> costs = [];

    /// <summary>
    /// The order matters, as a moment starts from what the one before left: the reload lets go of
    /// the button that the shots hold down, the rage is filled before it is used, and the revival
    /// follows the death. The lambdas look up the game when they run, so the table can be built
    /// before there is one.
    /// </summary>
    private static readonly (string Name, float Seconds, Action Begin)[] moments =
    [
        ("beginning", 3f, () => { }),
        ("shots", 1.5f, () => Hud.SimulateFireButtonFressed(true)),
        ("reload", 4f, () => Reload()),
        ("other gun", 3f, () => Hud.BtnChangeGunOnClick()),
        ("grenade", 6f, () => Hud.BtnGrenadesOnClick()),
        ("aid kit", 2f, () => UseAidKit()),
        ("rage is full", 2f, () => Hud.GiveBonusRage(1f)),
        ("rage", 7f, () => Hud.BtnPowOnClick()),
        ("death", 3f, () => Die()),
        ("revival", 4f, () => GuiManager.instance.reviveUIController.reviveUI!.ReSpawn(isUseGrenades: true, isFree: true)),
    ];

    private static VSystem Game => VSystem.instance;

    private static MainUIEvent Hud => MainUIEvent.Instance!;

    private static PlayerController Player => Game.player!;

    /// <summary>
    /// FindAll makes a new list, so Kill can walk through it even if a hit changes the pool's own.
    /// </summary>
    private static List<ZombieBase> Living => Game.zombilePool.zombiesSpawned.FindAll(zombie => zombie.IsRunning);

    public static void Run()
    {
        VirtualScreen.Start();
        BattleFrames.Play(snipers, RideBullet);
        BattleFrames.Play(boss, TryAll);
    }

    private static void RideBullet()
    {
        using var meter = new FrameMeter();
        Game.autoPlay.isAutoPlayBattle = false;
        Watch(meter, "sniper", 60f, () => Living.Count > 0);
        ZombieBase target = Living[0];
        Player.gun.SpawnSniperBullet(target.headPart!.Object.Position, target);
        Watch(meter, "bullet's ride", 3f);
        TellMedian();
    }

    private static void TryAll()
    {
        using var meter = new FrameMeter();
        Game.autoPlay.isAutoPlayBattle = false;
        foreach ((string name, float seconds, Action begin) in moments)
        {
            // Runs between two frames, so time spent in the call itself is in no frame's cost;
            // only what it sets off later counts.
            begin();
            Watch(meter, name, seconds);
        }

        Watch(meter, "until the boss", 300f, () =>
        {
            Stage.KeepAlive();
            Kill(Living.FindAll(zombie => !zombie.IsBoss()));
            return Game.boss != null;
        });
        // The condition is never true, so the boss gets the full 10 s; it only serves to call
        // KeepAlive before each frame.
        Watch(meter, "boss", 10f, () =>
        {
            Stage.KeepAlive();
            return false;
        });
        Watch(meter, "last shot", 60f, () =>
        {
            Stage.KeepAlive();
            Kill(Living);
            return Gameplay.instance.IsDecided;
        });
        Watch(meter, "victory", 6f);
        TellMedian();
    }

    /// <summary>
    /// The length is counted in frames of game time, not by the clock: 1.5 s are 45 frames of 1/30
    /// s. The condition is asked before each frame, so it may also act on the battle; without one,
    /// the moment runs its full length.
    /// </summary>
    private static void Watch(FrameMeter meter, string name, float seconds, Func<bool>? until = null)
    {
        var frames = new List<(double Cost, string Events)>();
        while (frames.Count * FrameMeter.Seconds < seconds && until?.Invoke() != true)
        {
            frames.Add(meter.Step());
        }

        costs.AddRange(frames.Select(frame => frame.Cost));
        // With 45 frames this takes index 22 of the sorted costs; if the condition held at once,
        // there is no frame and it gives 0.
        double middle = frames.Select(frame => frame.Cost).Order().ElementAtOrDefault(frames.Count / 2);
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{name}, {middle:0} ms of CPU a frame"));
        foreach ((double cost, string events) in frames.OrderByDescending(frame => frame.Cost).Take(Longest))
        {
            Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"    {cost, 4:0}: {events}"));
        }
    }

    private static void TellMedian()
    {
        double median = costs.Order().ElementAt(costs.Count / 2);
        costs.Clear();
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{median:0} ms of CPU a frame in the middle"));
    }

    private static void Reload()
    {
        Hud.SimulateFireButtonFressed(false);
        Hud.ReloadBtnOnClick();
    }

    private static void UseAidKit()
    {
        Player.curHP /= 2;
        Hud.BtnAidKitOnClick();
    }

    private static void Die()
    {
        Player.curHP = 1;
        Player.BeHit(50, (int)ZombieModel.Homeless, Game.zombilePool.zombiesSpawned.FirstOrDefault(), null);
    }

    private static void Kill(List<ZombieBase> zombies)
    {
        foreach (ZombieBase zombie in zombies)
        {
            zombie.BeHitSkill(ZombiePart.None, AnimSkill.Fire, zombie.totalHP, default, default, Skill_Type.None);
        }
    }
}
