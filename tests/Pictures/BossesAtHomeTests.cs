/*
 * Each boss is met in his own mission and photographed twice from the same frozen moment, once as
 * he is and once with his skins switched off. StandsOut compares the two pictures around him, so
 * the difference is what he adds to the background. This is done at high and at low quality, and
 * he fails if his colours are too close to what he hides.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Pictures;

/// <summary>Each boss in the mission and the place that he was made for. None may have the colour of what is behind him.</summary>
public sealed class BossesAtHomeTests
{
    [PictureTheory]
    [InlineData("butcher", 2205, 9f)]
    [InlineData("quarryman", 3115, 8f)]
    [InlineData("queen", 3205, 7f)]
    [InlineData("eel", 4205, 1f)]
    [InlineData("troll", 6115, 14f)]
    [InlineData("stevedore", 6205, 8f)]
    public void He_has_come(string name, int battle, float after)
    {
        foreach (Quality quality in (Quality[])[Quality.High, Quality.Low])
        {
            // Set by Go and read after the series, so that the samples are centred on his box.
            Vector3 place = default;
            void Come()
            {
                BattleEntrance.MeetBoss(battle);
                Run.Current.StepFor(after);
            }

            void Go()
            {
                SceneObject boss = VSystem.instance.boss!.Object;
                place = Camera.Main!.ToViewport(boss.ToWorldPoint(boss.Get<BoxCollider>()!.Centre));
                // Nothing is stepped here, so the background stays as it was in the first picture.
                boss.GetAllBelow<SkinnedRenderer>(hidden: true).ForEach(skin => skin.On = false);
            }

            List<Screenshot> shots = Studio.Series([($"home-{name}", Come), ($"home-{name}-gone", Go)], quality);
            double seen = StandsOut(shots[0], shots[1], place);
            Assert.True(seen > 0.21, $"{quality.Name}: {seen:0.000}");
        }
    }

    /// <summary>How much his colours differ on average from what lies behind him.</summary>
    private static double StandsOut(Screenshot with, Screenshot without, Vector3 place)
    {
        const int Samples = 200;
        // The square shrinks with distance: 8 away it is 0.2 of the picture's width.
        double reach = 1.6 / place.Z;
        return Enumerable
            .Range(0, Samples * Samples)
            .Select(i =>
            {
                // The index runs through 200 columns and 200 rows. The viewport's y counts upwards
                // and the picture's v downwards, hence 1 - y; v reaches twice as far as u, so a
                // width of 0.2 goes with a height of 0.4.
                double u = place.X + (i % Samples / (double)Samples - 0.5) * reach,
                    v = 1.0 - place.Y + (i / Samples / (double)Samples - 0.5) * 2.0 * reach;
                // Points outside the picture count as 0 and are dropped below with those that
                // hardly differ, so only pixels he changes are averaged. If none is left the
                // result is 0, which fails the test.
                return u is < 0.0 or > 1.0 || v is < 0.0 or > 1.0
                    ? 0f
                    : Vector3.Distance(with.PixelAt(u, v).Rgb, without.PixelAt(u, v).Rgb);
            })
            .Where(difference => difference > 0.03f)
            .DefaultIfEmpty()
            .Average();
    }
}
