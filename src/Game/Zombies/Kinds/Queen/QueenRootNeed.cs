/*
 * Builds the arena of the queen's fight as a tree of scene objects placed relative to the post.
 * Build makes the flight points, the stump with its bulb, and the rope, then hands them to a
 * QueenRootBase, through which ZombieQueen reaches them. The rope is a chain of bodies whose
 * positions Rope copies into a spline, and SplineSkinner lays the visible pieces along it. The
 * lantern carries a ShieldSwitcher, which shows and hides its sphere and a shield standing
 * elsewhere in the arena.
 */
using System.Numerics;
using SableFen.Art.Creatures;
using SableFen.Art.Places;
using SableFen.Art.Surfaces;
using SableFen.Engine;
using SableFen.Game.Battle.Places;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.Zombies.Needs;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>Builds the scenery of the queen's fight: stump, bulb and rope, and the lantern with its shield.</summary>
internal sealed record QueenRootNeed() : FeatureNeed<QueenRoot>("root for the queen")
{
    private const int RopeSegments = 10,
        RopePieces = 24;

    /// <summary>Metres from the ground to where the rope is fixed, and from the tips of her roots to where it holds her.</summary>
    private const float RopeFoot = 0.6f,
        BackHeight = 2.8f;

    private static readonly Vector3 shieldSize = new(5f, 2.2f, 0.2f);

    /// <summary>
    /// ZombieQueen.Move keeps point 0 for her howl and picks her other flights from index 1
    /// upwards, so with fewer than two points she would have nowhere to strike from.
    /// </summary>
    protected override bool IsUsable(QueenRoot feature, Post post, BattlePlace.Ground place) => feature.FlightPoints.Length >= 2;

    protected override void Build(QueenRoot feature, Post post)
    {
        var arena = new SceneObject("Queen's arena")
        {
            LocalPosition = new Vector3(post.X, 0f, post.Z),
            LocalAngles = new Vector3(0f, post.Yaw, 0f),
        };
        var flyBox = new SceneObject("flyBox", arena);
        // The children keep the order of FlightPoints, and ZombieQueen.Move relies on it: the
        // first is her howling place.
        foreach (Vector3 point in feature.FlightPoints)
        {
            new SceneObject("Flight point", flyBox) { LocalPosition = point }.Add<DebugPoint>();
        }

        var root = new SceneObject("queen_root", arena) { LocalPosition = feature.Stump, Layer = GlobalLayers.Ground };
        QueenRootMeshes.Stump.Show(root);
        root.Add<NavObstacle>(stump => stump.Radius = 1.6f);
        MakeShootable(root, QueenRootMeshes.BulbPlace, new Vector3(QueenRootMeshes.BulbRadius * 2f));
        var bulb = new SceneObject("Bulb", root) { LocalPosition = QueenRootMeshes.BulbPlace };
        var glow = new SceneObject("Glow", bulb) { LocalPosition = new Vector3(0f, 0f, -0.75f) };
        Light(glow, new Color(1f, 0.16f, 0.06f), 3f);
        // The rope must reach the farthest point. Its foot is RopeFoot above the stump and its
        // head BackHeight above a flight point, so raising the point by the difference, 2.2, and
        // measuring to the stump gives the same distance. With the stump at the origin and the
        // farthest point at (6, 5.8, 0), that is from (6, 8, 0) to the origin: 10, or 10.5 with
        // the slack.
        Rope rope = AddRope(
            root,
            feature.FlightPoints.Max(point => Vector3.Distance(point + Vector3.UnitY * (BackHeight - RopeFoot), feature.Stump))
                + 0.5f
        );
        root.Add<QueenRootBase>(held =>
        {
            held.flyBox = flyBox;
            held.part = Show(bulb, QueenRootMeshes.Bulb);
            held.Glow = glow;
            held.rope = rope;
            held.Lantern = AddLantern(arena, feature);
        });
    }

    private static Rope AddRope(SceneObject root, float length)
    {
        var holder = new SceneObject("Rope holder", root) { LocalPosition = new Vector3(0f, RopeFoot, 0f), Active = false };
        var chain = new SceneObject("Rope", holder);
        // The bound is inclusive because ten gaps need eleven bodies. Only the two ends are
        // kinematic; the nine between them hang on their joints.
        for (int i = 0; i <= RopeSegments; i++)
        {
            var segment = new SceneObject(i == RopeSegments ? "Head" : "Segment", chain) { Layer = GlobalLayers.Bip };
            bool isEnd = i is 0 or RopeSegments;
            segment.Add<SphereCollider>(form => form.Radius = 0.2f);
            segment.Add<Body>(body =>
            {
                body.IsKinematic = isEnd;
                body.Mass = 4f;
                body.Drag = 1.2f;
                body.AngularDrag = 4f;
            });
        }

        // The head is dragged through the slack, and contacts would fling it about.
        List<Collider> links = chain.GetAllBelow<Collider>(hidden: true);
        links.ForEach(link => links.ForEach(other => Physics.Ignore(link, other)));
        Spline curve = holder.Add<Spline>();
        Rope rope = chain.Add<Rope>(added =>
        {
            added.d = length / RopeSegments;
            added.curve = curve;
        });
        // Reads the chain's children, d and curve, so it has to come after the segments are made
        // and both fields are set. A length of 10.5 gives a spacing of 1.05.
        rope.CreateJoint();
        for (int i = 0; i < RopePieces; i++)
        {
            Show(new SceneObject($"P_{i}", holder), QueenRootMeshes.RopePiece);
        }

        holder.Add<SplineSkinner>(skinner => skinner.spline = curve);
        return rope;
    }

    private static SceneObject AddLantern(SceneObject arena, QueenRoot feature)
    {
        var lantern = new SceneObject("Lantern", arena) { LocalPosition = feature.Lantern, Layer = GlobalLayers.Ground };
        // Undoes the lantern's height, so that the crook stands at the arena's ground level: a
        // lantern at 3 puts it at -3.
        QueenRootMeshes.Crook.Show(new SceneObject("Crook", lantern) { LocalPosition = -Vector3.UnitY * feature.Lantern.Y });
        var sphere = new SceneObject("Sphere", lantern);
        Show(sphere, QueenRootMeshes.Lantern)
            .Material!.Set("flash", QueenTemplate.MarshLight.WithAlpha(QueenRootBase.LanternGlow));
        Light(sphere, QueenTemplate.MarshLight, QueenRootBase.LanternLight);
        // The box is on the lantern, beside the switcher, and not on the sphere, so hiding the
        // sphere leaves both in place. A side of 2.4 radii gives a margin of a fifth of a radius
        // all round.
        BoxCollider target = MakeShootable(lantern, default, new Vector3(QueenRootMeshes.LanternRadius * 2.4f));
        lantern.Add<ShieldSwitcher>(switcher =>
        {
            switcher.sphere = sphere;
            switcher.sphereCol = target;
            switcher.shield = AddShield(arena, feature.Shield);
        });
        return sphere;
    }

    /// <summary>
    /// The shield starts inactive and is shown when ShieldSwitcher leaves its idle state. Its layer
    /// matters: the queen's bolt is cast against DynamicObjectMask, and a shield on another layer
    /// would not stop it.
    /// </summary>
    private static SceneObject AddShield(SceneObject arena, Vector3 place)
    {
        var shield = new SceneObject("Shield", arena)
        {
            LocalPosition = place,
            Layer = GlobalLayers.DynamicObject,
            Active = false,
        };
        MakeShootable(shield, default, shieldSize);
        shield.Add<BiolabShield>();
        shield.Add<MeshRenderer>(web =>
        {
            web.Mesh = QueenWard.Web;
            web.Material = QueenWard.Slime;
            web.CastsShadow = false;
        });
        return shield;
    }

    /// <summary>Only a surface passes "OnBulletHit" on.</summary>
    private static BoxCollider MakeShootable(SceneObject thing, Vector3 centre, Vector3 size)
    {
        BoxCollider box = thing.Add<BoxCollider>(added =>
        {
            added.Centre = centre;
            added.Size = size;
        });
        thing.Add<ControlEffectObject>(surface => surface.effectType = EffectType.Ground);
        return box;
    }

    private static MeshRenderer Show(SceneObject thing, Mesh mesh) =>
        thing.Add<MeshRenderer>(renderer =>
        {
            renderer.Mesh = mesh;
            renderer.Material = Patterns.Painted(QueenRootMeshes.Detail);
        });

    private static void Light(SceneObject at, Color color, float strength) =>
        at.Add<PointLight>(light =>
        {
            light.Color = color;
            light.Strength = strength;
            light.ClampDistance = 1f;
            light.Halo = 0.5f;
        });
}
