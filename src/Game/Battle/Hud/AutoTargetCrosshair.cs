/*
 * Keeps a crosshair over one locked collider. SetTarget takes a target only while the mark is
 * free, places it and lets it grow; LateStep then follows the target each frame, or lets it go
 * through DisableTarget once it is dead or gone. Both share myTarget, which is null while the mark
 * is free.
 */
using System.Numerics;
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Battle.Marks;
using SableFen.Game.Core;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Hits;

namespace SableFen.Game.Battle.Hud;

/// <summary>Lies on a target that the gun has locked, until it is let go or dead.</summary>
public sealed class AutoTargetCrosshair : Component
{
    private const float GrowTime = 0.25f;

    private SceneObject crosshair = null!;
    private ValueTween? growing;

    public FastCollider? myTarget { get; private set; }

    public static AutoTargetCrosshair Create(SceneObject parent)
    {
        SceneObject mark = parent.AddGroup("TargetCrosshair", new Area(0f, 0f, 26f, 26f)).Object;
        return mark.Add<AutoTargetCrosshair>(made =>
        {
            made.crosshair = mark.AddGroup("Crosshair", new Area(0f, 0f, 26f, 26f)).Object;
            made.crosshair.AddSprite("Ring", "aim.ring", new Area(0f, 0f, 20f, 20f)).Color = Palette.Signal;
            made.crosshair.AddSprite("Dot", "aim.dot", new Area(0f, 0f, 6f, 6f)).Color = Palette.Signal;
            made.crosshair.Active = false;
        });
    }

    public bool isFree() => myTarget == null;

    /// <summary>Locks a free mark.</summary>
    public void SetTarget(FastCollider target)
    {
        if (!isFree())
        {
            return;
        }

        myTarget = target;
        UpdateTargetPosition();
        // An older growth still running would go on writing the scale that is set next.
        growing?.Kill();
        crosshair.LocalScale = new Vector3(0.1f);
        growing = ValueTween.Scale(crosshair, Vector3.One, GrowTime, Ease.InQuad);
    }

    public void DisableTarget(FastCollider target)
    {
        // Only the holder's own target frees the mark, so a late call for another one changes
        // nothing.
        if (myTarget == target)
        {
            growing?.Kill();
            myTarget = null;
            crosshair.Active = false;
        }
    }

    public void UpdateTargetPosition()
    {
        if (myTarget.OrNone() is { } target && VSystem.instance.player is { } player)
        {
            // The first collider node gives the point to aim at; without nodes the object's
            // position serves.
            Vector3 point = target.colliderNodes.Count > 0 ? target.colliderNodes[0].GetWorldCenter() : target.Object.Position;
            Object.Position = SceneMark.OnScreen(player.mainCamera, point);
            // A point behind the player can be projected onto the screen as well, so the mark
            // shows only for one in front.
            crosshair.Active = player.Object.ToLocal(point).Z > 0f;
        }
    }

    protected override void LateStep()
    {
        // Tests the bare reference, so a target that no longer exists still reaches the check
        // below and is released.
        if (myTarget is not { } target)
        {
            return;
        }

        if (!target.Exists() || target.Object.Get<ZombiePartDetectOnHit>()?.zombieRoot?.Get<ZombieBase>()?.isDead() == true)
        {
            DisableTarget(target);
        }
        else
        {
            UpdateTargetPosition();
        }
    }
}
