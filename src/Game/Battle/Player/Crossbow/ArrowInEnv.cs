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

    private const float LifeTime = 12,
        Askew = 0.05f;

    private ParticleSystem effects = null!;
    private float currentTime;

    /// <param name="arrow">The one that flew.</param>
    /// <param name="parent">What it moves with.</param>
    /// <param name="isZombie">In anything harder than a body it sits a little askew.</param>
    public static void Create(SceneObject arrow, Vector3 hitPoint, SceneObject? parent, bool showEffect, bool isZombie)
    {
        if (EffectPoolManager.instance.SpawnEff(Path)?.Get<ArrowInEnv>() is not { } stuck)
        {
            return;
        }

        static float Shift() => Rng.Range(-Askew, Askew);
        Quaternion shift = isZombie ? default : new Quaternion(Shift(), Shift(), Shift(), Shift());
        stuck.Object.SetPose(hitPoint, Quaternion.Normalize(arrow.Rotation + shift));
        stuck.Object.LocalScale = arrow.LocalScale;
        if (parent != null)
        {
            stuck.Object.SetParent(parent);
        }

        stuck.currentTime = VSystem.instance.missiontype == MissionType.CrossbowEventTrialBullseye ? float.MaxValue : LifeTime;
        stuck.effects.Emit(showEffect ? 6 : 0);
    }

    /// <summary>Returns those under an object to the pool.</summary>
    public static void RemoveAll(SceneObject root) =>
        root.GetAllBelow<ArrowInEnv>(hidden: true).ForEach(stuck => EffectPoolManager.instance.DeSpawnEff(stuck.Object));

    [Template(Path)]
    private static SceneObject Build()
    {
        var root = new SceneObject("Arrow");
        new SceneObject("Model", root) { LocalPosition = new Vector3(0, 0, -0.13f) }.Add<MeshRenderer>(drawer =>
            (drawer.Mesh, drawer.Material) = (ArrowShape.Mesh, Guns.Material)
        );
        ParticleSystem chips = ParticlePresets.Chips(root, Color.FromBytes(150, 140, 124), 0.6f);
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
