/*
 * Moves a gift along its route and ends it in one of two ways. Init sets the route and the hits
 * left, then Step drives the state: Idle becomes MoveUp, and Fly advances the gift until the route
 * is done. A gift that arrives is despawned through GiftRouteManager; one that is shot down leaves
 * a burst and is reported there with its route number and kind. BeHit only changes the state, and
 * the next Step acts on it.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Player;
using SableFen.Game.Battle.Scenery;
using SableFen.Game.Core;
using SableFen.Game.Fx;

namespace SableFen.Game.Battle.Gifts;

public enum eLuckyGift
{
    Gift,
    SlowDownGift,
    PlusTime,
}

/// <summary>A gift that flies along a route until it is shot or arrives.</summary>
public sealed class LuckyGiftController : Component
{
    public enum eState
    {
        None,
        Idle,
        MoveUp,
        AutoDestroy,
        Stop,
        Destroy,
    }

    public VRoute? route;

    /// <summary>Its place on the route, up to 1.</summary>
    public float routeFactor;

    /// <summary>Metres a second.</summary>
    public float speed;
    public eState currentState;

    /// <summary>Hits that it takes, and those left.</summary>
    public int heath = 1,
        currentHeath;
    public eLuckyGift luckyGift;
    public string strDestroyEffect = GiftEffects.Gold;

    /// <summary>The route's number.</summary>
    public int index;

    public void Init(int index, float speed, VRoute route)
    {
        (this.index, this.speed, this.route) = (index, speed, route);
        routeFactor = 0f;
        currentHeath = heath;
        currentState = eState.Idle;
    }

    /// <summary>
    /// Also the way on after Stop: Step turns Idle into MoveUp, and routeFactor keeps its place.
    /// </summary>
    public void Move() => currentState = eState.Idle;

    /// <summary>
    /// A gift already shot down stays so, otherwise stopping it would swallow its reward.
    /// </summary>
    public void Stop() => currentState = currentState == eState.Destroy ? eState.Destroy : eState.Stop;

    public void BeHit(Vector3 pointHit, GunType typeGun)
    {
        if (Object.Get<BoxCollider>() is not { } box || currentState is eState.None or eState.Destroy)
        {
            return;
        }

        EffectID look = typeGun == GunType.ShotGun ? EffectID.ShotGunHitWall : EffectID.GunHitWall;
        if (EffectPoolManager.instance.SpawnEff(VUtil.GetPathEffByID(look)) is { } splash)
        {
            SceneObject? home = splash.Parent;
            // Borrowed as parent so that LocalPosition is measured in the gift's own space, as the
            // box is. The former parent is put back below, so the splash does not stay attached to
            // the gift.
            splash.SetParent(Object);
            splash.Position = pointHit;
            ControlEffectObject.DirectionEff(splash, splash.LocalPosition - box.Centre, box.Size.X, box.Size.Y, box.Size.Z, "z");
            splash.SetParent(home);
        }

        currentHeath--;
        currentState = currentHeath < 1 ? eState.Destroy : currentState;
    }

    protected override void Step()
    {
        switch (currentState)
        {
            case eState.Idle:
                currentState = eState.MoveUp;
                break;
            case eState.MoveUp:
                Fly();
                break;
            case eState.AutoDestroy:
                // Left before the manager is called, so that a later Step cannot hand the gift
                // over twice.
                currentState = eState.None;
                GiftRouteManager.instance.Despawn(Object);
                break;
            case eState.Destroy:
                currentState = eState.None;
                if (EffectPoolManager.instance.SpawnEff(strDestroyEffect) is { } burst)
                {
                    burst.Position = Object.Position;
                }

                GiftRouteManager.instance.DestroyEnvironment(index, Object, luckyGift);
                break;
        }
    }

    private void Fly()
    {
        // Checked before moving, so the pose at the end of the route stands until the next Step.
        if (route == null || routeFactor >= 1f)
        {
            currentState = eState.AutoDestroy;
            return;
        }

        // A share of the route, not metres: at speed 2 on a route of 40, one second adds 0.05. The
        // lower bound on the length prevents a division by zero.
        routeFactor = Math.Clamp(routeFactor + Clock.Delta * speed / MathF.Max(route.GetLength(), 0.01f), 0f, 1f);
        Object.SetPose(route.GetPositionOnRoute(routeFactor), route.GetOrientationOnRoute(routeFactor));
    }
}
