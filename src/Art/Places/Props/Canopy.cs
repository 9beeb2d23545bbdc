/*
 * Hangs a round roof over a post from a single mast, with two stays and two beams running forward
 * from the mast to carry it.
 */
using System.Numerics;

namespace SableFen.Art.Places;

/// <summary>A round iron roof over a post, hung from one mast behind it: nothing stands in either view of a post that turns.</summary>
internal static class Canopy
{
    private const float Radius = 2.85f;

    public static void Build(PlaceKit kit, Post post, float height, Vector3 paint)
    {
        // Faces the middle of the post's sweep: a Turn of 70 adds 35 to the yaw, which keeps the
        // mast behind both end views.
        var at = new Site(kit, post.Position, post.Yaw + post.Turn / 2f);
        Vector3 foot = new(0f, 0f, -Radius - 0.2f),
            top = foot with { Y = height + 2.2f };
        at.Disc(Surface.Iron, new(0f, height + 0.1f, 0f), Radius, paint);
        at.Pipe(Surface.Painted, new(0f, height, 0f), new(0f, height + 0.18f, 0f), Radius, paint);
        // The same hoop again with its faces turned inwards, so that the rim is also seen from
        // beneath the roof.
        at.Pipe(Surface.Painted, new(0f, height, 0f), new(0f, height + 0.18f, 0f), Radius, paint, isInsideOut: true);
        at.Collider((-Radius, Radius), (height, height + 0.2f), (-Radius, Radius), SolidKind.Ceiling);
        at.Pipe(Surface.Painted, foot, top, 0.13f, paint * 0.7f);
        at.Collider((-0.12f, 0.12f), (0f, height), (foot.Z - 0.12f, foot.Z + 0.12f), SolidKind.Iron);
        foreach (float x in (ReadOnlySpan<float>)[-1.8f, 1.8f])
        {
            at.Bar(Surface.Painted, top, new(x, height + 0.1f, 1.8f), 0.04f, paint * 0.5f);
            at.Bar(Surface.Painted, foot with { Y = height + 0.05f }, new(x, height + 0.05f, 2.1f), 0.1f, paint * 0.7f);
        }
    }
}
