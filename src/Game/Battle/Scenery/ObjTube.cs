/*
 * Swaps a whole tube for its broken look, at once or after a delay, and plays splinters, water and
 * a sound where it stood. The effects are picked through turn counters that all tubes share.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Fx;

namespace SableFen.Game.Battle.Scenery;

/// <summary>A glass tube with something inside. Its object bears the tag of windows itself.</summary>
public sealed class ObjTube : Swaying
{
    private static readonly RunSlot<RoundRobin> roundRobin = new(() => new RoundRobin());

    /// <summary>Whole, broken, its splinters and what runs out.</summary>
    public SceneObject? Obj,
        ShowObj,
        EffectRoot,
        PoisonWaterEffect;
    public Vector3 moveDirection;

    protected override Vector3 SwayDirection => moveDirection;

    public void Broken(SceneObject zombie)
    {
        CDebug.Log("tube was broken");
        // The splinters take the zombie's rotation; the water below gets none.
        PlayNext(EffectRoot, ref roundRobin.Value.Splinters, Object.Position, zombie.Rotation);
        PlayNext(PoisonWaterEffect, ref roundRobin.Value.Water, Object.Position, null);
        SoundManager.instance.WindowBroken(Object.Position);
        if (Obj.Exists())
        {
            Obj.Active = false;
        }

        if (ShowObj.Exists())
        {
            ShowObj.Active = true;
        }

        // Comes last, once the effects and the broken look are in place.
        Object.Active = false;
    }

    public void Broken(SceneObject zombie, float delay) => StartRoutine(BreakLater(zombie, delay));

    private IEnumerator<Wait> BreakLater(SceneObject zombie, float delay)
    {
        yield return Wait.Seconds(delay);
        // The zombie's rotation is read only now, so the splinters follow where it faces after the
        // delay.
        Broken(zombie);
    }

    private sealed class RoundRobin
    {
        public int Splinters,
            Water;
    }
}
