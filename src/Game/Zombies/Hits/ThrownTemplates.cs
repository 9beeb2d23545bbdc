using System.Numerics;
using SableFen.Art.Creatures;
using SableFen.Art.HardSurface;
using SableFen.Art.Thrown;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Fx.Looks;

namespace SableFen.Game.Zombies.Hits;

/// <summary>The things that throwers load. Names with "Poison" in them are cleared away with the zombies.</summary>
public static class ThrownTemplates
{
    public const string Flask = "Prefab/ObjectThrow/Z_Scientist_Poison";
    public const float FlaskArc = 1.1f;
    public const string ButcherClot = "Prefab/ObjectThrow/Z_Boss_Butcher_Attack_Poison";
    public const string VenomClot = "Prefab/ObjectThrow/Z_Venom_Poison";
    public const string Stone = "Prefab/ObjectThrow/Zombie@Z_Boss_0001_Attack_ThowStone_0001";

    private const string PoisonBurst = "Effects/Ef_ZombieBoomExplosion_orange",
        StoneBurst = "Effects/EF_ExplosionStone_01";

    private static readonly Color poisonTrail = new(0.45f, 0.80f, 0.20f, 0.55f),
        dustTrail = new(0.62f, 0.58f, 0.52f, 0.35f),
        waterTrail = new(0.42f, 0.19f, 0.05f, 0.7f);

    [Template(Flask)]
    private static SceneObject BuildFlask() =>
        Build("Z_Scientist_Poison", Missiles.Flask, Missiles.Poison, Missiles.FlaskRadius, thrown =>
        {
            thrown.type = ObjectThrowType.Poison;
            thrown.speed = 7f;
            thrown.amountY = FlaskArc;
            thrown.nameEffectDestroyed = ApothecaryEffects.FlaskBurst;
        });

    [Template(ButcherClot)]
    private static SceneObject BuildClot() =>
        Build("Z_Boss_Butcher_Attack_Poison", Missiles.Clot, Missiles.Poison, Missiles.ClotRadius, thrown =>
        {
            thrown.type = ObjectThrowType.Poison;
            thrown.speed = 8f;
            thrown.amountY = 0.9f;
            thrown.nameEffectDestroyed = PoisonBurst;
        });

    [Template(VenomClot)]
    private static SceneObject BuildSpit() =>
        Build("Z_Venom_Poison", BilgeClot.Mesh, BilgeClot.Material, BilgeClot.Radius, thrown =>
        {
            thrown.type = ObjectThrowType.Poison;
            thrown.speed = 5.5f;
            thrown.amountY = 0.5f;
            thrown.nameEffectDestroyed = BilgeEffects.ClotBurst;
            thrown.SoundDestroyed = "Sound/World/ClotBurst";
        });

    [Template(Stone)]
    private static SceneObject BuildStone()
    {
        SceneObject stone = Build(
            "Zombie@Z_Boss_0001_Attack_ThowStone_0001",
            Missiles.Rock,
            Missiles.Stone,
            Missiles.RockRadius,
            thrown =>
            {
                thrown.type = ObjectThrowType.Stone;
                thrown.speed = 9f;
                thrown.amountY = 12f;
                thrown.amouttYDown = 0.2f;
                thrown.nameEffectDestroyed = StoneBurst;
            }
        );
        stone.Add<ClipPlayer>();
        return stone;
    }

    private static SceneObject Build(string name, Mesh mesh, Material material, float radius, Action<OBThrowByZombie> configure)
    {
        var root = new SceneObject(name) { Layer = GlobalLayers.Equipment };
        var seen = new SceneObject("obThrow", root) { Layer = GlobalLayers.Equipment };
        seen.Add<MeshRenderer>(renderer =>
        {
            renderer.Mesh = mesh;
            renderer.Material = material;
        });
        seen.Add<SphereCollider>(form =>
        {
            form.Radius = radius;
            form.IsTrigger = true;
        });
        seen.Add<FastCollider>(geometry =>
            geometry.colliderNodes.Add(
                new FastColliderNode
                {
                    name = "Node 0",
                    transform = seen,
                    radius = radius,
                }
            )
        );
        seen.Add<ZombiePartDetectOnHit>(receiver =>
        {
            receiver.part = ZombiePart.Stone;
            receiver.zombieRoot = root;
        });
        seen.Add<TrailRenderer>(trail =>
        {
            trail.StartColor =
                material == Missiles.Poison ? poisonTrail
                : material == Missiles.Stone ? dustTrail
                : waterTrail;
            trail.EndColor = trail.StartColor.WithAlpha(0f);
            trail.StartWidth = radius * 0.9f;
            trail.EndWidth = radius * 0.2f;
            trail.Seconds = 0.45f;
        });
        AddMark(root, radius);
        root.Add<Body>(body => body.IsKinematic = true);
        root.Add<OBThrowByZombie>(thrown =>
        {
            thrown.obThrow = seen;
            thrown.posEffect = seen;
            configure(thrown);
        });
        return root;
    }

    /// <summary>A large iron thing that is part of its thrower's template.</summary>
    /// <param name="halfLength">Of its hit capsule.</param>
    internal static OBThrowByZombie Heavy(
        string name,
        SceneObject parent,
        Mesh mesh,
        float radius,
        Vector3 halfLength,
        ObjectThrowType type
    )
    {
        SceneObject root = Build(name, mesh, HardMaterial.Outdoors, radius, thrown => thrown.type = type);
        root.SetParent(parent);
        root.Get<Body>()!.Remove();
        OBThrowByZombie made = root.Get<OBThrowByZombie>()!;
        made.obThrow.Get<TrailRenderer>()!.Remove();
        FastCollider geometry = made.obThrow.Get<FastCollider>()!;
        geometry.isActive = false;
        geometry.colliderNodes[0].firstPt = -halfLength;
        geometry.colliderNodes[0].lastPt = halfLength;
        return made;
    }

    /// <summary>A ring around what is worth a shot: a thing in the air, a bare arm.</summary>
    internal static SceneObject AddMark(SceneObject root, float radius)
    {
        const int Segments = 28;
        var mark = new SceneObject("markpoint", root) { Layer = root.Layer };
        mark.Add<LineRenderer>(ring =>
        {
            var points = new Vector3[Segments + 1];
            for (int i = 0; i <= Segments; i++)
            {
                (float sin, float cos) = MathF.SinCos(i * MathF.Tau / Segments);
                points[i] = new Vector3(cos, sin, 0f) * (radius * 1.3f);
            }

            ring.SetPoints(points);
            ring.IsLocalSpace = true;
            ring.IsAdditive = true;
            ring.StartWidth = ring.EndWidth = MathF.Max(0.014f, radius * 0.07f);
            ring.StartColor = ring.EndColor = new Color(1f, 0.42f, 0.12f, 0.9f);
        });
        return mark;
    }
}
