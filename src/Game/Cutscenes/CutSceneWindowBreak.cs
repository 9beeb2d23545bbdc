/*
 * Swaps the pane for particles: Act hides it, poses the effect at its position and restarts the
 * splinters from empty.
 */
using SableFen.Engine;

namespace SableFen.Game.Cutscenes;

/// <summary>Bursts a pane.</summary>
public sealed class CutSceneWindowBreak : CutSceneObjAction
{
    /// <summary>Carries the splinters' particles; the other gives their direction.</summary>
    public SceneObject BrokenEffect = null!,
        EffectDir = null!;

    /// <summary>
    /// The "or" can only switch the pane on; without isStoreOriginal its state stays.
    /// </summary>
    public override void Done() => Obj.Active |= isStoreOriginal;

    protected override void Act()
    {
        Obj.Active = false;
        BrokenEffect.Active = true;
        BrokenEffect.SetPose(Obj.Position, EffectDir.Rotation);
        ParticleSystem splinters = BrokenEffect.GetBelow<ParticleSystem>()!;
        splinters.Clear();
        splinters.Play();
    }
}
