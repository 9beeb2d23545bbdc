using System.Numerics;
using SableFen.Art.Creatures;
using SableFen.Art.Thrown;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Zombies.Limbs;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>Stones, and whatever else is heavy, that a blast throws around the place where a giant lay.</summary>
/// <param name="Mesh">One stone of ordinary size.</param>
/// <param name="Size">Of its collider, in metres.</param>
/// <param name="Turn">From the mesh to the collider: it rests on a face only if both have the same.</param>
/// <param name="Scale">From the smallest to the largest.</param>
public sealed record Rubble(Mesh Mesh, Vector3 Size, Quaternion Turn, (float Least, float Most) Scale)
{
    /// <summary>What the Quarryman carries on his back.</summary>
    public static readonly Rubble Masonry = new(Missiles.Rock, Missiles.RockSize, Missiles.RockTurn, (0.45f, 1.1f));

    /// <summary>What the Old Troll has become.</summary>
    public static readonly Rubble Troll = new(Trolls.Stone, new Vector3(0.4f, 0.36f, 0.38f), Quaternion.Identity, (0.5f, 1.6f));

    /// <summary>Metres that the largest piece sinks before it is gone.</summary>
    private const float Highest = 0.7f;

    /// <summary>Kilogrammes of a stone of ordinary size.</summary>
    private const float Mass = 90f;

    public void Scatter(int stones, Vector3 middle, Material material)
    {
        Pcg32 chance = Rng.OfLooks;
        for (int i = 0; i < stones; i++)
        {
            float size = chance.Range(Scale.Least, Scale.Most);
            Vector3 away = Vector3.Transform(Vector3.UnitZ, Angles.ToRotation(0f, 360f * i / stones + chance.Range(-15f, 15f)));
            SceneObject stone = Throw("Stone", Mesh, material, middle + away * 0.8f, away, Mass * size);
            stone.LocalScale = new Vector3(size);
            new SceneObject("Shape", stone) { LocalRotation = Turn }.Add<BoxCollider>(box => box.Size = Size);
        }
    }

    public static SceneObject Throw(string name, Mesh mesh, Material material, Vector3 place, Vector3 way, float mass)
    {
        Pcg32 chance = Rng.OfLooks;
        var thrown = new SceneObject(name) { Layer = GlobalLayers.ZombiePart };
        thrown.SetPose(place, Angles.ToRotation(chance.Range(-40f, 40f), chance.Range(0f, 360f)));
        thrown.Add<MeshRenderer>(renderer => (renderer.Mesh, renderer.Material) = (mesh, material));
        Body body = thrown.Add<Body>(added =>
        {
            added.Mass = mass;
            added.Bounce = 0.15f;
            added.Friction = 0.9f;
            added.AngularDrag = 2f;
        });
        body.Velocity = way * chance.Range(1.2f, 3.2f) + new Vector3(0f, chance.Range(1f, 3f), 0f);
        body.AngularVelocity = new Vector3(chance.Range(-200f, 200f), chance.Range(-200f, 200f), chance.Range(-200f, 200f));
        thrown.Add<FallenPiece>(piece => piece.Height = Highest);
        return thrown;
    }
}
