using System.Numerics;
using SableFen.Art.Creatures;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Zombies.Limbs;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>What his blast leaves of him: the stones that he had become, and the bed that they strapped him to.</summary>
internal static class TrollRemains
{
    private const int Stones = 9;

    /// <summary>From the ground, while he lies.</summary>
    private const float Height = 0.9f;

    /// <summary>Metres that the largest stone sinks before it is gone.</summary>
    private const float Highest = 0.7f;

    public static void Scatter(SceneObject troll, Vector3 middle, Material hide)
    {
        Pcg32 chance = Rng.OfLooks;
        middle.Y = troll.Position.Y + Height;
        for (int i = 0; i < Stones; i++)
        {
            float size = chance.Range(0.5f, 1.6f);
            Vector3 away = Vector3.Transform(Vector3.UnitZ, Angles.ToRotation(0f, 360f * i / Stones + chance.Range(-15f, 15f)));
            SceneObject stone = Throw("Stone", Trolls.Stone, hide, middle + away * 0.8f, away, 90f * size);
            stone.LocalScale = new Vector3(size);
            stone.Add<BoxCollider>(box => box.Size = new Vector3(0.4f, 0.36f, 0.38f));
        }

        SceneObject bed = Throw("Bedstead", Trolls.Bedstead, hide, middle + Vector3.UnitY * 0.6f, troll.Forward * 0.3f, 40f);
        bed.LocalScale = troll.Scale;
        bed.Add<BoxCollider>(box =>
        {
            box.Centre = new Vector3(0f, -0.09f, 0f);
            box.Size = new Vector3(1.3f, 1.62f, 0.1f);
        });
    }

    private static SceneObject Throw(string name, Mesh mesh, Material material, Vector3 place, Vector3 way, float mass)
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
