using SableFen.Engine;
using SableFen.Game.Zombies;

namespace SableFen.Game.Battle.Scenery;

/// <summary>
/// A barrier between zombies and the player. They stop at it and beat it with their own attacks until it goes down;
/// then the way is free for all who were stuck.
/// </summary>
public abstract class ObstacleBase : Component
{
    /// <summary>The tag by which zombies know a barrier.</summary>
    public const string FenceTag = "fence";

    public enum ObstacleState
    {
        Normal = 0,
        Down = 1,
    }

    public ObstacleState State;
    public int HP;

    /// <summary>Who stopped here, in order of arrival; the same one may stand in it twice.</summary>
    public List<ZombieBase> zombiestucklist = [];

    public void AddToStuckList(ZombieBase zombie) => zombiestucklist.Add(zombie);

    public void RemoveFromStuckList(ZombieBase zombie) => zombiestucklist.Remove(zombie);

    public void AttackByZombie(int damage)
    {
        if (HP <= 0)
        {
            return;
        }

        HP -= damage;
        if (HP < 1)
        {
            Down();
        }
        else
        {
            GetAttackEffect();
        }
    }

    /// <summary>Breaks it at once.</summary>
    public void Broken()
    {
        if (HP > 0)
        {
            HP = 0;
            Down();
        }
    }

    /// <summary>It was hit and still stands.</summary>
    protected virtual void GetAttackEffect() { }

    /// <summary>It falls.</summary>
    protected internal virtual void Down()
    {
        foreach (ZombieBase zombie in zombiestucklist.ToArray())
        {
            if (zombie.Exists())
            {
                zombie.ObstacleDown();
            }
        }

        State = ObstacleState.Down;
    }

    protected void InitLayer() => Object.Tag = FenceTag;

    /// <summary>The last swing: once, then it stays.</summary>
    protected static void PlayOnce(Tween tween, float seconds)
    {
        tween.Style = TweenStyle.Once;
        tween.Duration = seconds;
        tween.ResetToBeginning();
        tween.On = true;
    }
}
