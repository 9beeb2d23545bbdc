using System.Numerics;

namespace SableFen.Engine;

/// <summary>The contact shadows of a figure that lies or crawls: one under each part that its ragdoll has, on whatever is below that.</summary>
public abstract class BodyShadow : ContactShadow
{
    /// <summary>Metres from the middle of a part up to where one looks for the ground: thin ones sink into it.</summary>
    private const float Embedded = 0.1f;

    /// <summary>Metres below which no part casts a shadow anyway.</summary>
    private const float FarBelow = 2f;

    /// <summary>Metres that a part moves before one looks again.</summary>
    private const float Moved = 0.01f;

    private Armature armature = null!;
    private (Vector3 Middle, float Ground)[] parts = [];

    public RagdollPlan Plan { get; set; } = null!;

    /// <summary>It lies on what this collision layer collides with.</summary>
    public int Layer { get; set; }

    /// <summary>The height of the ground below a part.</summary>
    public float GroundBelow(string bone) => parts[Array.IndexOf(Plan.Bones, Plan.Skeleton.Index(bone))].Ground;

    /// <summary>How much the body still has of the part that this bone moves, from its joint on: 1 is all of it.</summary>
    protected virtual float ShareLeft(string bone) => 1f;

    internal override void AddShapes(List<(RoundedBox Shape, float Ground)> shapes)
    {
        for (int part = 0; part < parts.Length; part++)
        {
            float left = ShareLeft(Plan.Parts[part].Bone);
            if (left > 0f)
            {
                foreach (RoundedBox shape in Plan.Shapes[part])
                {
                    shapes.Add((Place(part, left < 1f ? UpperEnd(shape, left) : shape), parts[part].Ground));
                }
            }
        }
    }

    protected internal override void Enabled()
    {
        base.Enabled();
        armature = Object.Get<Armature>()!;
        parts = new (Vector3, float)[Plan.Parts.Count];
        Array.Fill(parts, (new Vector3(float.PositiveInfinity), 0f));
        FindGround();
    }

    protected internal override void LateStep() => FindGround();

    private void FindGround()
    {
        int solids = Physics.State.Layers.With(Layer);
        for (int part = 0; part < parts.Length; part++)
        {
            if (Plan.Shapes[part].Length == 0)
            {
                continue;
            }

            Vector3 middle = Place(part, Plan.Shapes[part][0]).Centre;
            if (Vector3.DistanceSquared(middle, parts[part].Middle) >= Moved * Moved)
            {
                Vector3 above = middle + Vector3.UnitY * (Embedded + armature.Sunk);
                bool isMet = Physics.RayCast(above, -Vector3.UnitY, out RayHit hit, FarBelow, solids, triggers: false);
                parts[part] = (middle, isMet ? hit.Point.Y : above.Y - FarBelow);
            }
        }
    }

    /// <summary>What is left of a limb's capsule, which begins in the joint.</summary>
    private static RoundedBox UpperEnd(in RoundedBox limb, float left)
    {
        float core = MathF.Max(0f, limb.Centre.Length() * left - limb.Radius);
        return new(limb.Centre * left, limb.Rotation, new Vector3(0f, 0f, core), limb.Radius);
    }

    private RoundedBox Place(int part, in RoundedBox shape)
    {
        var bone = new Bone(armature, Plan.Bones[part]);
        return shape.On(bone.Position, bone.Rotation, armature.Size);
    }
}
