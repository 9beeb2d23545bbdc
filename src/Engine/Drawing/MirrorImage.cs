namespace SableFen.Engine;

/// <summary>How a figure's mesh is drawn as a mirror shows it: what was wounded on the left is wounded on the right.</summary>
/// <param name="Bones">For each bone, and what cloth follows, the one on the other side; itself in the middle.</param>
/// <param name="Parts">Those of the mesh that change places.</param>
public sealed record MirrorImage(int[] Bones, (int One, int Other)[] Parts)
{
    /// <summary>The same bits for the parts on the other side.</summary>
    internal uint Turn(uint parts)
    {
        foreach ((int one, int other) in Parts)
        {
            uint differs = ((parts >> one) ^ (parts >> other)) & 1;
            parts ^= (differs << one) | (differs << other);
        }

        return parts;
    }
}
