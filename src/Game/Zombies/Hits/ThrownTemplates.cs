/*
 * Builds the prefabs that zombies throw and registers them under the paths their throwers load.
 * Build assembles the shared body: a root with the flight component and a child that is seen, spun
 * and shot at; a callback then sets kind, speed, arc, burst and wake. Heavy starts from the same
 * body, then strips and reshapes it for things that hang on their thrower. The numbers set here
 * take effect in OBThrowByZombie, which plans the flight from them when the thing is let go.
 */
using System.Numerics;
using SableFen.Art.Creatures;
using SableFen.Art.Effects;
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

    private static readonly Color poison = Color.FromBytes(104, 190, 46),
        bilge = Color.FromBytes(150, 72, 20),
        dust = Color.FromBytes(158, 148, 132);

    [Template(Flask)]
    private static SceneObject BuildFlask() =>
        Build("Z_Scientist_Poison", Missiles.Flask, Missiles.Poison, Missiles.FlaskRadius, thrown =>
        {
            thrown.type = ObjectThrowType.Poison;
            thrown.speed = 7f;
            // For poison thrown from less than 2.5 above its target, this is added to a tenth of
            // the level distance and the height difference. A level throw over 14 units rises 1.4
            // + 1.1 = 2.5 and, at speed 7, takes 2 seconds.
            thrown.amountY = FlaskArc;
            thrown.nameEffectDestroyed = ApothecaryEffects.FlaskBurst;
            thrown.Wake = Dripping(thrown.obThrow, poison, Missiles.FlaskRadius * 0.5f);
        });

    [Template(ButcherClot)]
    private static SceneObject BuildClot() =>
        Build("Z_Boss_Butcher_Attack_Poison", Missiles.Clot, Missiles.Poison, Missiles.ClotRadius, thrown =>
        {
            thrown.type = ObjectThrowType.Poison;
            thrown.speed = 8f;
            thrown.amountY = 0.9f;
            thrown.nameEffectDestroyed = PoisonBurst;
            thrown.Wake = Dripping(thrown.obThrow, poison, Missiles.ClotRadius);
        });

    [Template(VenomClot)]
    private static SceneObject BuildSpit() =>
        Build("Z_Venom_Poison", BilgeClot.Mesh, BilgeClot.Material, BilgeClot.Radius, thrown =>
        {
            thrown.type = ObjectThrowType.Poison;
            thrown.speed = 5.5f;
            thrown.amountY = 0.5f;
            thrown.nameEffectDestroyed = BilgeEffects.ClotBurst;
            // Heard together with the burst, and so when it is shot down in flight: on arrival
            // reach is already set and DeadImmediate skips both.
            thrown.SoundDestroyed = "Sound/World/ClotBurst";
            thrown.Wake = Dripping(thrown.obThrow, bilge, BilgeClot.Radius);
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
                // Stones rise for a quarter of the flight, hang for a quarter and fall for half.
                // Over 18 units at speed 9 that is 0.5, 0.5 and 1 second, and the arc is 18 * 5 /
                // 50 = 1.8 high.
                thrown.type = ObjectThrowType.Stone;
                thrown.speed = 9f;
                thrown.amountY = 5f; // Higher, it would leave the picture for most of its way.
                thrown.amouttYDown = 0.2f;
                thrown.nameEffectDestroyed = StoneBurst;
                thrown.Wake = Lasting(ParticlePresets.Dust(thrown.obThrow, dust, 0.8f), 14f);
            }
        );
        stone.Add<ClipPlayer>();
        return stone;
    }

    /// <summary>
    /// Two objects are needed because MoveOn sends the root along the straight line and then lifts
    /// and spins the child by itself. The radius serves the trigger, the hit capsule and the mark,
    /// and through the capsule also the width with which KeepUnderRoofs probes for walls.
    /// </summary>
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
        // Without Init both ends stay at zero, so the capsule is a plain sphere around the child.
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
        // The root named here is the thing itself, not the zombie that throws it.
        seen.Add<ZombiePartDetectOnHit>(receiver =>
        {
            receiver.part = ZombiePart.Stone;
            receiver.zombieRoot = root;
        });
        AddMark(root, radius);
        // Kinematic while the flight sets its position; Drop and FallApart switch that off to let
        // it tumble.
        root.Add<Body>(body => body.IsKinematic = true);
        root.Add<OBThrowByZombie>(thrown =>
        {
            thrown.obThrow = seen;
            thrown.posEffect = seen;
            // Comes after obThrow is set, since the callbacks hang their wake on it.
            configure(thrown);
        });
        return root;
    }

    /// <summary>Drops that it loses on its way. It comes straight at the player, before whom a ribbon would stand as a flat beam.</summary>
    private static ParticleSystem Dripping(SceneObject thing, Color color, float radius)
    {
        ParticleSystem drops = ParticlePresets.BloodDrops(thing);
        drops.StartColor = color;
        drops.OtherStartColor = color.Times(0.55f);
        drops.StartSpeed = (0.1f, 0.9f);
        // The largest drops grow with the thing: a radius of 0.5 gives 0.015 + 0.08 = 0.095.
        drops.StartSize = (0.012f, 0.015f + radius * 0.16f);
        drops.Cone = 180f;
        drops.Radius = radius * 0.7f;
        return Lasting(drops, 60f);
    }

    private static ParticleSystem Lasting(ParticleSystem particles, float rate)
    {
        // Flights differ in length, so the wake loops from Play at the throw until it is stopped.
        particles.Loops = true;
        particles.Rate = rate;
        return particles;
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
        // Apart from the type, the defaults of OBThrowByZombie remain: speed 1, no burst, no sound
        // and no wake.
        SceneObject root = Build(name, mesh, HardMaterial.Outdoors, radius, thrown => thrown.type = type);
        root.SetParent(parent);
        // Weight then looks for a Body on obThrow; if there is none, Drop and FallApart give no
        // push.
        root.Get<Body>()!.Remove();
        OBThrowByZombie made = root.Get<OBThrowByZombie>()!;
        FastCollider geometry = made.obThrow.Get<FastCollider>()!;
        // Shots pass through it until ZombieThrow makes it hittable.
        geometry.isActive = false;
        // Set the ends before the first wide shot, because the node keeps the reach it works out
        // then. Half a length of 0.5 with a radius of 0.2 makes a capsule 1.4 long.
        geometry.colliderNodes[0].firstPt = -halfLength;
        geometry.colliderNodes[0].lastPt = halfLength;
        return made;
    }

    /// <summary>A ring around what is worth a shot: a thing in the air, a bare arm.</summary>
    internal static SceneObject AddMark(SceneObject root, float radius)
    {
        const int Segments = 72;
        // OBThrowByZombie finds the mark by this name.
        var mark = new SceneObject("markpoint", root) { Layer = root.Layer };
        mark.Add<LineRenderer>(ring =>
        {
            // One point more than there are segments: the last falls on the first and closes the
            // ring.
            var points = new Vector3[Segments + 1];
            for (int i = 0; i <= Segments; i++)
            {
                (float sin, float cos) = MathF.SinCos(i * MathF.Tau / Segments);
                points[i] = new Vector3(cos, sin, 0f) * (radius * 1.3f);
            }

            ring.SetPoints(points);
            ring.IsLocalSpace = true;
            ring.IsAdditive = true;
            // The lower limit holds up to a radius of 0.2; at 0.5 the line is 0.035 wide.
            ring.StartWidth = ring.EndWidth = MathF.Max(0.014f, radius * 0.07f);
            ring.StartColor = ring.EndColor = new Color(1f, 0.42f, 0.12f, 0.9f);
        });
        return mark;
    }
}
