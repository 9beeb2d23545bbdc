/*
 * Checks which body Remains picks to be removed when there are too many. Bodies are strings such
 * as "0,-14", which PlaceOf turns into a position, so a case is readable as text. A camera at the
 * origin stands for the player's view, and a wall hides one spot from it. Bodies are handed over
 * one after another, and FirstToGo is asked once they have all lain long enough.
 */
using System.Globalization;
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Zombies.Limbs;

namespace SableFen.Game.Tests.Zombies;

/// <summary>Who makes room when too many lie there: the one that the player would miss least.</summary>
public sealed class RemainsTests : IDisposable
{
    private readonly Run run = new(new RunSettings());

    public void Dispose() => run.Dispose();

    /// <summary>Metres to the player's right and before him, the oldest first. He looks straight ahead.</summary>
    [Theory]
    [InlineData("at his feet, far behind", "0,-2 0,-14 3,-4", false, "0,-14")]
    [InlineData("the last to fall is the farthest", "1,-2 -1,-2 -9,-9", false, "-9,-9")]
    [InlineData("all others are seen", "0,8 0,20 0,-2", false, "0,-2")]
    [InlineData("all are seen", "0,8 0,20 2,12", false, null)]
    [InlineData("too many in the picture", "0,8 0,20 2,12 0,-30", true, "0,20")]
    [InlineData("one behind a wall", "0,8 0,20 -6,12", true, "-6,12")]
    public void The_one_missed_least_goes(string which, string places, bool inPicture, string? goes)
    {
        new SceneObject("View") { Position = new Vector3(0f, 1.7f, 0f) }.Add<Camera>();
        // Spans x from -5 to -3 at z = 8. The line from the eye to the body at (-6, 12) crosses z
        // = 8 at x = -4, right through its middle.
        new SceneObject("Wall") { Position = new Vector3(-4f, 1f, 8f), Layer = GlobalLayers.StaticObject }.Add<BoxCollider>(
            wall => wall.Size = new Vector3(2f, 4f, 0.5f)
        );
        // In the picture means within the width of the view and before the camera. Walls do not
        // count here.
        var bodies = new Remains<string>(PlaceOf, static body =>
            Camera.Main!.ToViewport(PlaceOf(body)) is { X: > 0f and < 1f, Z: > 0f }
        );
        foreach (string body in places.Split(' '))
        {
            bodies.Keep(body);
            // The pause gives the bodies different ages, in the order of the text.
            run.StepFor(0.1f);
        }

        run.StepFor(2f);
        // By now even the last has lain for over 1 s. Null is the right answer when all are seen
        // and inPicture is false.
        Assert.True(goes == bodies.FirstToGo(inPicture, lain: 1f), which);
    }

    private static Vector3 PlaceOf(string body)
    {
        float[] place = Array.ConvertAll(body.Split(','), static number => float.Parse(number, CultureInfo.InvariantCulture));
        return new Vector3(place[0], 0.1f, place[1]);
    }
}
