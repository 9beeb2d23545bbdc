/*
 * Makes the mesh's MeshOnCard on first use, and again from Data once it is no longer valid, then
 * drops data that can be rebuilt.
 */
namespace SableFen.Engine;

public sealed partial class Mesh
{
    private MeshOnCard? onCard;

    internal bool IsOnCard => onCard is { IsValid: true };

    internal MeshOnCard OnCard
    {
        get
        {
            if (onCard is not { IsValid: true })
            {
                onCard = new MeshOnCard(Data);
                // Read before ForgetData may clear data.
                _ = Bounds;
                ForgetData();
            }

            return onCard;
        }
    }

    /// <summary>What can be made again need not fill memory twice.</summary>
    private void ForgetData()
    {
        lock (guard)
        {
            // Without make, data is the only source and stays.
            data = make == null ? data : null;
        }
    }
}
