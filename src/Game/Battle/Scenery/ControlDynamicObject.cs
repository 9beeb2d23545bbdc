/*
 * Takes a shootable thing through its life as a state machine that Step moves on by at most one
 * state a frame. Init arms it and starts its growth; then either BeHit uses up its health or the
 * optional timer runs out, and both ways meet in End. The states share t, which counts up while
 * growing and down while waiting or shrinking, so it must be set before a state that reads it.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Player;
using SableFen.Game.Core;
using SableFen.Game.Fx;

namespace SableFen.Game.Battle.Scenery;

/// <summary>What a thing does when it goes to pieces.</summary>
public enum eTypeDynamicObject
{
    Gift = 0,
    FuelTank = 1,
    LiquidNitrogen = 2,
    EventObject = 3,
}

/// <summary>How it comes and goes.</summary>
public enum eDynamicObject
{
    /// <summary>
    /// Grows and shrinks with the timer; its end gives the creation effect back to the pool.
    /// </summary>
    Gift = 0,
    /// <summary>
    /// Has its full size from the first step, skips the shrinking and ends through VEnvironment.
    /// </summary>
    Environment = 1,
}

/// <summary>A tank or another thing that takes some hits, then bursts.</summary>
public sealed class ControlDynamicObject : Component
{
    public enum eState
    {
        New = 0,
        Created = 1,
        /// <summary>
        /// Shot down, so it bursts on the next step. Destroying is reached only when the timer runs
        /// out.
        /// </summary>
        BeDestroy = 2,
        Destroying = 3,
        Destroy = 4,
        Destroyed = 5,
    }

    private static readonly Vector3 Unseen = new(0.0001f);

    public eTypeDynamicObject typeDynamicObject;

    /// <summary>Effects from the beginning and at the end; empty for none.</summary>
    public string strCreateEffect = "",
        strDestroyEffect = "";

    /// <summary>Hits that it takes, and those left.</summary>
    public int heath = 1,
        currentHeath;

    /// <summary>Seconds of coming and going.</summary>
    public float timeScale = 0.1f;

    /// <summary>How it grows, over that time.</summary>
    public Curve? DienAnim;

    /// <summary>Seconds after which it goes by itself; 0 for never.</summary>
    public float timeAutoDestroy;

    /// <summary>
    /// Step has no case for this state, so nothing moves until Init.
    /// </summary>
    public eState currentState = eState.Destroyed;

    private eDynamicObject type;
    private SceneObject? goEffCreate;
    private Vector3 lastLocalScale = Vector3.One;
    /// <summary>
    /// Tells End that the timer finished it and not a shot: a gift then goes without its destroy
    /// effect, while an environment thing plays it either way.
    /// </summary>
    private bool autoDes = true;
    private float t;

    /// <summary>Nobody needs to shoot at it any more.</summary>
    public bool IsBroken() => currentHeath < 1;

    public void Init(eDynamicObject typeObject)
    {
        currentHeath = heath;
        currentState = eState.New;
        t = 0.001f;
        lastLocalScale = Vector3.One;
        Object.LocalScale = new Vector3(0.01f);
        autoDes = false;
        type = typeObject;
        if (strCreateEffect.Length > 0)
        {
            goEffCreate = SpawnHere(strCreateEffect);
        }
    }

    public void BeHit(Vector3 pointHit, GunType typeGun)
    {
        EffectID look = typeGun == GunType.ShotGun ? EffectID.ShotGunHitWall : EffectID.GunHitWall;
        if (EffectPoolManager.instance.SpawnEff(VUtil.GetPathEffByID(look)) is { } splash)
        {
            SceneObject? home = splash.Parent;
            // Under this object only for a moment, so that LocalPosition gives the hit relative to
            // it when the splash is turned.
            splash.SetParent(Object);
            splash.Position = pointHit;
            ControlEffectObject.DirectionEff(splash, splash.LocalPosition, 0f, 0f, 0f, "z");
            splash.SetParent(home);
        }

        // Counts on below zero in any state, but only a thing still growing or standing can begin
        // to burst, so later hits do not restart its end.
        currentHeath--;
        if (currentHeath < 1 && currentState is (eState.New or eState.Created))
        {
            currentState = eState.BeDestroy;
            t = timeScale;
        }
    }

    protected override void Created() => lastLocalScale = Object.LocalScale;

    protected override void Step()
    {
        switch (currentState)
        {
            case eState.New:
                Appear();
                break;
            case eState.Created when timeAutoDestroy != 0f:
                t -= Clock.Delta;
                if (t <= 0f)
                {
                    currentState = eState.Destroying;
                    t = timeScale;
                    autoDes = true;
                }

                break;
            case eState.BeDestroy:
                Burst();
                break;
            case eState.Destroying:
                Shrink();
                break;
            case eState.Destroy:
                End();
                break;
        }
    }

    private void Appear()
    {
        t += Clock.Delta;
        // The division covers the curve too, so DienAnim must reach timeScale, not 1, for full
        // size. With timeScale 0.1 and no curve, t = 0.05 gives half size.
        Object.LocalScale =
            type == eDynamicObject.Environment ? lastLocalScale : lastLocalScale * (DienAnim?.At(t) ?? t) / timeScale;
        if (t >= timeScale)
        {
            currentState = eState.Created;
            t = timeAutoDestroy;
        }
    }

    private void Burst()
    {
        // Only an event object of the environment skips this: it keeps its scale and makes no
        // sound here.
        if (type == eDynamicObject.Gift || typeDynamicObject != eTypeDynamicObject.EventObject)
        {
            Object.LocalScale = Unseen;
            SoundManager.instance.PlayAudio2D(
                VUtil.GetPathEffByID(type == eDynamicObject.Gift ? EffectID.GetGift : EffectID.Grenades_Explose)
            );
        }

        currentState = eState.Destroy;
    }

    private void Shrink()
    {
        if (type == eDynamicObject.Environment)
        {
            currentState = eState.Destroy;
            return;
        }

        t -= Clock.Delta;
        if (t <= 0f)
        {
            currentState = eState.Destroy;
            // Keeps the last scale just above zero: 0.001 / 0.1 leaves a hundredth, where the
            // overrun t could be negative.
            t = 0.001f;
        }

        Object.LocalScale = lastLocalScale * t / timeScale;
    }

    private void End()
    {
        currentState = eState.Destroyed;
        bool bursts = type == eDynamicObject.Environment || !autoDes;
        if (bursts && strDestroyEffect.Length > 0)
        {
            SpawnHere(strDestroyEffect);
        }

        if (type == eDynamicObject.Environment)
        {
            VEnvironment.instance.DestroyEnvironment(Object, typeDynamicObject);
        }
        else
        {
            EffectPoolManager.instance.DeSpawnEff(goEffCreate);
        }
    }

    private SceneObject? SpawnHere(string effect)
    {
        SceneObject? spawned = EffectPoolManager.instance.SpawnEff(effect);
        if (spawned != null)
        {
            spawned.Position = Object.Position;
        }

        return spawned;
    }
}
