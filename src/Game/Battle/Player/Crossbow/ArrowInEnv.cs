/*
 * Shows a stuck arrow and counts down until it goes back to the pool. Since the object is used
 * again, Init has to follow each spawn to set the time and throw the chips.
 */
using System.Numerics;
using SableFen.Art.Effects;
using SableFen.Art.Weapons;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Fx;

namespace SableFen.Game.Battle.Player;

/// <summary>An arrow that sticks in a wall or a body for a while.</summary>
public sealed class ArrowInEnv : Component
{
    public const string Path = "Effects/Arrow";

    private const float LifeTime = 12;

    private ParticleSystem effects = null!;
    private float currentTime;

    public void Init(bool showEffects)
    {
        // In the bullseye trial the time is so large that taking frames off it never brings it to
        // zero, so Step does not remove the arrow there.
        currentTime = VSystem.instance.missiontype == MissionType.CrossbowEventTrialBullseye ? float.MaxValue : LifeTime;
        effects.Emit(showEffects ? 6 : 0);
    }

    [Template(Path)]
    private static SceneObject Build()
    {
        var root = new SceneObject("Arrow");
        // The root is placed at the point of impact, and the shaft hangs behind it.
        new SceneObject("Model", root) { LocalPosition = new Vector3(0, 0, -0.13f) }.Add<MeshRenderer>(drawer =>
            (drawer.Mesh, drawer.Material) = (ArrowShape.Mesh, Guns.Material)
        );
        ParticleSystem chips = ParticlePresets.Chips(root, Color.FromBytes(150, 140, 124), 0.6f);
        // Turned about, so that the chips fly back the way the arrow came.
        chips.Object.LocalRotation = Angles.ToRotation(0, 180);
        root.Add<ArrowInEnv>(made => made.effects = chips);
        return root;
    }

    protected override void Step()
    {
        currentTime -= Clock.Delta;
        if (currentTime <= 0)
        {
            EffectPoolManager.instance.DeSpawnEff(Object);
        }
    }
}
