namespace SableFen.Art.Places;

/// <summary>Where the Butcher comes down and leaps to, in metres and degrees from the post. He needs nine metres of air above them.</summary>
/// <param name="Points">At least three. The first is within reach of his cleaver: no more than 4.4 metres away.</param>
public sealed record ButcherStands((float Distance, float Bearing) Entrance, params (float Distance, float Bearing)[] Points) : PostFeature
{
    public static ButcherStands Usual { get; } = new((13f, 0f), (3.8f, 0f), (10f, -14f), (8.5f, 14f), (16f, 0f), (11f, 0f));
}
