using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Zombies;

namespace SableFen.Game.Battle.Player;

/// <summary>One pull of the player's trigger, or one blast: whom it has struck and whom it has killed.</summary>
public sealed class Shot(bool isBlast)
{
    /// <summary>After the last hit, so that those whom it killed are seen to fall first.</summary>
    private const float SecondsToDie = 0.2f;

    private readonly List<ZombieBase> killed = [],
        heads = [];
    private int flying;
    private bool isOnTarget;
    private double lastTime;

    public bool IsBlast => isBlast;

    public bool HasStruck { get; private set; }

    public int Kills => killed.Count;

    /// <summary>Zombies that it hit in the head.</summary>
    public int HeadShots => heads.Count;

    public int LastFrame { get; private set; }

    /// <summary>Nothing of it flies any more, and everybody whom it killed has fallen.</summary>
    public bool IsOver => flying == 0 && Clock.Time - lastTime >= SecondsToDie;

    /// <summary>A part of it flies on by itself, until <see cref="Land"/>.</summary>
    public Shot Launch()
    {
        flying++;
        return this;
    }

    public void Land()
    {
        flying--;
        Touch();
    }

    /// <summary>It has reached a zombie, whether that did any harm or not.</summary>
    public void Strike()
    {
        HasStruck = true;
        MeetTarget();
    }

    /// <summary>It has reached a zombie, something that one has thrown, or a tank. The player's accuracy counts that once.</summary>
    public void MeetTarget()
    {
        if (!isOnTarget && !isBlast)
        {
            isOnTarget = true;
            Gameplay.instance.numberOfShootedAmmoOnZombie++;
        }
    }

    internal void Touch() => (lastTime, LastFrame) = (Clock.Time, Clock.Frame);

    internal void Count(CombatEvent happened)
    {
        if (happened is { Type: CombatEventType.Hit, Part: ZombiePart.Head } && !heads.Contains(happened.Zombie))
        {
            heads.Add(happened.Zombie);
        }

        if (happened is { IsDead: true, Type: CombatEventType.Hit or CombatEventType.Died } && !killed.Contains(happened.Zombie))
        {
            killed.Add(happened.Zombie);
        }
    }
}
