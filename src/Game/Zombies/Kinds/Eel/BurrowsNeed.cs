/*
 * Checks that the Eel's burrows fit round a post at a given entry, by sampling the air above them
 * against the solids of the place.
 */
using System.Numerics;
using SableFen.Art.Creatures;
using SableFen.Art.Places;
using SableFen.Game.Battle.Places;
using SableFen.Game.Zombies.Needs;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>No head of the Eel comes up inside a wall or a prop.</summary>
internal sealed record BurrowsNeed() : PlaceNeed("open ground for five burrows")
{
    private const float Girth = 0.3f;
    private const int Height = 4;

    /// <summary>
    /// The position counts through the entries of all posts in one row. Past the end, the default
    /// pair fails the pattern and gives false.
    /// </summary>
    public override bool IsMet(BattlePlace.Ground place, int position) =>
        place.Plan.Posts.SelectMany(post => post.Entries.All.Select(entry => (post, entry))).ElementAtOrDefault(position)
            is (Post from, { } area)
        && EelStance.All.All(head => IsOpen(place, from.At(EelClips.Reach, area.Bearing + head.Bearing), area.Height));

    /// <summary>
    /// Samples the heights 1, 2, 3 and 4 above the ground; ground solids are skipped.
    /// </summary>
    private static bool IsOpen(BattlePlace.Ground place, Vector2 burrow, float ground) =>
        place.Model.Layout.Solids.All(solid =>
            solid.Kind == SolidKind.Ground
            || Enumerable.Range(1, Height).All(y => Distance(solid, new Vector3(burrow.X, ground + y, burrow.Y)) > Girth)
        );
}
