using System.Numerics;
using SableFen.Engine;

namespace SableFen.Game.Zombies.Limbs;

/// <summary>What is left of one who was torn apart. Most of his blood runs out in the middle of it, wherever that comes to lie.</summary>
public sealed class TornBody : Component
{
    /// <summary>Of what a body bleeds that stays whole.</summary>
    private const float ShareOfBlood = 1.3f;

    private const float SecondsToSpread = 0.4f;

    /// <summary>Limbs are in the air for half a second. One that rolls on for long moves the middle only a little.</summary>
    private const float ShortestFall = 0.4f,
        LongestFall = 1f,
        SecondsBetweenLooks = 0.1f;

    private List<DropPart> pieces = [];

    /// <summary>How much of the last piece has faded, up to 1. The blood fades with it.</summary>
    public float Gone
    {
        get
        {
            float least = 1f;
            foreach (DropPart piece in pieces)
            {
                least = piece.Exists() ? MathF.Min(least, piece.Object.Get<FallenPiece>()?.Gone ?? 0f) : least;
            }

            return least;
        }
    }

    public static void Leave(List<DropPart> pieces) =>
        new SceneObject(nameof(TornBody)).Add<TornBody>(torn => torn.pieces = pieces);

    protected override void Started() => StartRoutine(Bleed());

    private IEnumerator<Wait> Bleed()
    {
        yield return Wait.Seconds(ShortestFall);
        for (float fallen = ShortestFall; fallen < LongestFall && !pieces.TrueForAll(IsLying); fallen += SecondsBetweenLooks)
        {
            yield return Wait.Seconds(SecondsBetweenLooks);
        }

        List<Vector3> places =
        [
            .. pieces.Where(static piece => piece.Exists()).Select(static piece => BodyTrunk.Of(piece.Object)),
        ];
        if (places.Count > 0)
        {
            Vector3 middle = places.Aggregate(Vector3.Add) / places.Count;
            Object.Position = middle with { Y = places.MinBy(place => Vector3.DistanceSquared(place, middle)).Y };
            BloodPool.SpreadUnder(Object, ShareOfBlood, SecondsToSpread);
        }

        yield return Wait.Until(() => Gone >= 1f);
        Object.Destroy();
    }

    private static bool IsLying(DropPart piece) => !piece.Exists() || piece.Object.Get<FallenPiece>() is { IsLying: true };
}
