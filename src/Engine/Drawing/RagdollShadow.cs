namespace SableFen.Engine;

/// <summary>Blob shadows for a body that has fallen, one under each part of its ragdoll, on whatever that part lies on.</summary>
public abstract class RagdollShadow : ContactShadow
{
    public Ragdoll Ragdoll { get; set; } = null!;

    /// <summary>Whether the body still has the part that this bone moves.</summary>
    protected virtual bool Has(string bone) => true;

    internal override void AddShapes(List<(RoundedBox Shape, float Ground)> shapes)
    {
        for (int part = 0; part < Ragdoll.Plan.Parts.Count; part++)
        {
            if (Has(Ragdoll.Plan.Parts[part].Bone))
            {
                Ragdoll.AddShapes(part, shapes);
            }
        }
    }

    protected internal override void Enabled()
    {
        Ground = Ragdoll.FindGround();
        Lay();
    }

    protected internal override void LateStep()
    {
        if (!Ragdoll.IsSleeping)
        {
            Ground = Ragdoll.FindGround();
        }
    }
}
