using SableFen.Engine;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Zombies;

namespace SableFen.Game.Battle.Player;

/// <summary>
/// Keeps the player's shots apart, so that each answers for its own hits and kills, also for those of its homing bullets, flames
/// and blasts that come later.
/// </summary>
public sealed class ShotCounter
{
    /// <summary>Blasts that follow each other so closely count as one.</summary>
    private const int FramesBetweenBlasts = 2;

    private readonly List<Shot> underWay = [];

    /// <summary>Whose hits are being worked out; none for those of anybody else.</summary>
    public Shot? Current { get; private set; }

    private static ShotCounter? Instance => MainUIEvent.Instance?.ShotCounter;

    /// <summary>For what leaves the muzzle and strikes later.</summary>
    public static Shot? Launch() => Instance?.Current?.Launch();

    /// <summary>The hits that follow are this shot's, until the result is disposed of.</summary>
    public static Scope Resume(Shot? shot) => new(Instance, shot);

    /// <summary>The player pulls the trigger.</summary>
    public static Scope Begin() => new(Instance, Instance?.Add(isBlast: false));

    /// <summary>One that a shot has set off is part of it.</summary>
    public static Scope BeginBlast() =>
        new(
            Instance,
            Instance?.Current
                ?? Instance?.underWay.Find(shot => shot.IsBlast && Clock.Frame - shot.LastFrame <= FramesBetweenBlasts)
                ?? Instance?.Add(isBlast: true)
        );

    /// <summary>A zombie has been reached, whether that did any harm or not.</summary>
    public static void Strike() => Instance?.Current?.Strike();

    /// <summary>So has a tank, or something in the air.</summary>
    public static void MeetTarget() => Instance?.Current?.MeetTarget();

    /// <summary>Zombies tell of hits at once, and of deaths by shots only after all hits are known.</summary>
    public static void Count(CombatEvent happened) => Instance?.Current?.Count(happened);

    /// <summary>Takes out one that is over, or any.</summary>
    public Shot? Take(bool hasToBeOver)
    {
        int index = hasToBeOver ? underWay.FindIndex(static shot => shot.IsOver) : underWay.Count - 1;
        Shot? taken = index < 0 ? null : underWay[index];
        if (taken != null)
        {
            underWay.RemoveAt(index);
        }

        return taken;
    }

    private Shot Add(bool isBlast)
    {
        var shot = new Shot(isBlast);
        underWay.Add(shot);
        return shot;
    }

    /// <summary>Shots can set off blasts while they are worked out; after those they go on.</summary>
    public readonly struct Scope : IDisposable
    {
        private readonly ShotCounter? counter;
        private readonly Shot? before;

        internal Scope(ShotCounter? counter, Shot? shot)
        {
            this.counter = counter;
            before = counter?.Current;
            counter?.Current = shot;
            shot?.Touch();
        }

        public void Dispose() => counter?.Current = before;
    }
}
