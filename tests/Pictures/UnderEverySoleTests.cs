/*
 * Checks that the ground of a built place gets darker beneath a figure. GroundsOf picks the spots,
 * at most one for a lid and one for each surface, and the test queues a standing and a lying
 * figure for each, pictured with its shade and then without. Studio.Series plays the whole queue
 * in one run, so the steps share the loaded scene, the camera and the latest figure. DarkestShare
 * then compares the two pictures of each pair.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Places;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Places;
using SableFen.Game.Battle.Scenery;
using SableFen.Game.Core;
using SableFen.Game.Tests.Battle;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Limbs;
using Xunit.Abstractions;

namespace SableFen.Pictures;

/// <summary>Setts, snow, iron lids and rails: whatever people walk and lie on is darker under them, or they seem to hover.</summary>
[Takes(40)]
public sealed class UnderEverySoleTests(ITestOutputHelper output)
{
    /// <summary>Metres: faces that one can stand on, how far from a post somebody looks at them, and how far they may be off the ground.</summary>
    private const float Wide = 0.9f,
        Near = 9f,
        Off = 0.12f;

    /// <summary>
    /// Above is the camera's height over the spot, and also the headroom that IsUnder wants free.
    /// High is the stretch of ground that the field of view spans from there.
    /// </summary>
    private const float Above = 2.2f,
        High = 2f;

    [PictureTheory]
    [ClassData(typeof(BuiltPlaces))]
    public void Ground_of_every_kind_is_darker_there(SceneID scene)
    {
        PlacePlan plan = BattlePlace.PlanOf((int)scene)!;
        (string Name, Vector3 Place)[] grounds =
        [
            .. GroundsOf(plan, ((BattlePlace)Scenes.PlanOf((int)scene)).Place.Model.Layout),
        ];
        SceneObject figure = null!;
        Camera? camera = null;
        List<(string, Action)> steps = [];
        foreach ((string name, Vector3 place) in grounds)
        {
            foreach (bool lies in (ReadOnlySpan<bool>)[false, true])
            {
                string shot = $"under-{plan.Name}-{name}-{(lies ? "lies" : "stands")}";
                // Steps go in as pairs, shaded at even indices and bare at odd ones, and the loop
                // over the shots relies on that. TakeShade changes the figure that Put has just
                // made, so the two must stay in this order.
                steps.Add((shot, () => Put(place, lies)));
                steps.Add(($"{shot}-without", TakeShade));
            }
        }

        List<Screenshot> shots = Studio.Series(steps, Quality.Low);
        List<string> bright = [];
        for (int i = 0; i < shots.Count; i += 2)
        {
            float left = DarkestShare(shots[i], shots[i + 1]);
            string what = $"{steps[i].Item1}: {left:P0}";
            output.WriteLine(what);
            // A pair fails when even its darkest spot keeps more than 60% of its light. Failures
            // are gathered first, so that one run reports them together.
            if (left > 0.6f)
            {
                bright.Add(what);
            }
        }

        Assert.Empty(bright);

        void Put(Vector3 place, bool lies)
        {
            // Only the first step loads the scene; the later ones find the camera set and just
            // replace the figure and move the camera.
            if (camera == null)
            {
                Scenes.Load((int)scene);
                Gameplay.instance.On = false;
                GlobalLayers.SetLayerCollisions();
                Find.All<ParticleSystem>().ForEach(system => system.On = false);
                Atmosphere.Current.FogDensity = Atmosphere.Current.Bloom = 0f;
                // Half of High over Above is 1 / 2.2, an angle of 24.4 degrees, so the field of
                // view comes to about 49.
                camera = new SceneObject("Camera") { LocalAngles = new Vector3(90f, 0f, 0f) }.Add<Camera>(added =>
                    added.FieldOfView = 2f * MathF.Atan(High / 2f / Above) * 180f / MathF.PI
                );
            }

            figure?.DestroyNow();
            figure = Figures.Walker(WalkerKind.Homeless, 0, place, 0f, lies ? "CrawlIdle" : "MoveWalk", 0f);
            // Without its meshes the body cannot hide the ground or pass for a shadow. What
            // differs within a pair is then the work of Feet, which TakeShade empties.
            figure.GetAllBelow<SkinnedRenderer>().ForEach(skin => skin.Mesh = null);
            camera.Object.Position = place + Vector3.UnitY * Above;
        }

        void TakeShade() => figure.GetAllBelow<SkinnedRenderer>().ForEach(skin => skin.Feet = []);
    }

    /// <summary>The lid of a hatch, and the nearest face of each surface.</summary>
    private static IEnumerable<(string Name, Vector3 Place)> GroundsOf(PlacePlan plan, PlaceKit layout)
    {
        float DistanceTo(Vector3 place) => plan.Posts.Min(post => Vector3.Distance(post.Position, place));
        Solid[] floors = [.. layout.Solids.Where(solid => solid.Kind == SolidKind.Ground)];
        foreach (
            Solid deck in layout
                .RaisedGround.Where(deck => deck.Kind == SolidKind.Iron)
                .OrderBy(deck => DistanceTo(deck.Centre))
                .Take(1)
        )
        {
            yield return ("lid", deck.Centre + Vector3.UnitY * deck.Size.Y / 2f);
        }

        foreach (Surface surface in Enum.GetValues<Surface>())
        {
            // Keeps faces wider than Wide both ways and tilted by less than about 18 degrees
            // (cosine 0.95), takes their centres, and drops those far from a post, off the floor
            // or without headroom. Sorting by distance puts the nearest first; a surface with none
            // left yields nothing.
            Vector3[] places =
            [
                .. layout[surface]
                    .Faces.Where(face => MathF.Min(face.Right.Length(), face.Up.Length()) > Wide)
                    .Where(face => Vector3.Normalize(Vector3.Cross(face.Up, face.Right)).Y > 0.95f)
                    .Select(face => face.Corner + (face.Right + face.Up) / 2f)
                    .Where(place =>
                        DistanceTo(place) < Near
                        && floors.Any(floor => IsOn(floor, place))
                        && !layout.Solids.Exists(solid => IsUnder(solid, place))
                    )
                    .OrderBy(DistanceTo),
            ];
            if (places.Length > 0)
            {
                yield return ($"{surface}", places[0]);
            }
        }
    }

    /// <summary>So low that nobody could stand there, and the camera would be in it.</summary>
    private static bool IsUnder(Solid solid, Vector3 place)
    {
        // Tests a column over the place, from 0.12 to 2.32 above it: its middle is at 1.22 and its
        // half height is 1.1. The conjugate turns that middle into the solid's own axes, where
        // absolute values cover both sides at once.
        Vector3 half = solid.Size / 2f,
            own = Vector3.Abs(
                Vector3.Transform(place + Vector3.UnitY * (Above / 2f + Off) - solid.Centre, Quaternion.Conjugate(solid.Rotation))
            );
        return own.X < half.X && own.Z < half.Z && own.Y < half.Y + Above / 2f;
    }

    private static bool IsOn(Solid floor, Vector3 place)
    {
        // In the floor's own axes, own.Y - half.Y is the height over its top face, which may be up
        // to Off either way.
        Vector3 own = Vector3.Transform(place - floor.Centre, Quaternion.Conjugate(floor.Rotation)),
            half = floor.Size / 2f;
        return MathF.Abs(own.X) < half.X && MathF.Abs(own.Z) < half.Z && MathF.Abs(own.Y - half.Y) < Off;
    }

    /// <summary>The least light that is left anywhere, in spots of a few pixels.</summary>
    private static float DarkestShare(Screenshot with, Screenshot without)
    {
        const int Spots = 60;
        float least = 1f;
        for (int i = 0; i < Spots * Spots; i++)
        {
            // The spots form a 60 by 60 grid over the middle of the picture. For i = 61, column 1
            // and row 1, u is 0.258 and v is 0.113.
            double u = 0.25 + i % Spots * 0.5 / Spots,
                v = 0.1 + i / Spots * 0.8 / Spots;
            // Starting both sums at 0.01 avoids dividing by zero and keeps nearly black spots from
            // giving wild ratios.
            float before = 0.01f,
                after = 0.01f;
            for (int n = 0; n < 9; n++)
            {
                before += without.PixelAt(u + n % 3 * 0.002, v + n / 3 * 0.003).G;
                after += with.PixelAt(u + n % 3 * 0.002, v + n / 3 * 0.003).G;
            }

            least = MathF.Min(least, after / before);
        }

        return least;
    }
}
