/*
 * Photographs covers in two ways: small groups close up, whole and broken, and complete layouts in
 * their places with fighters behind them. Each test builds its scene inside the callback that it
 * hands to Studio and then checks the pictures that come back. The checks catch only a nearly
 * uniform picture and, for the layouts, a number of draw calls out of range on low quality.
 * Whether a cover looks right has to be seen in the picture.
 */
using System.Numerics;
using SableFen.Art.Fighters;
using SableFen.Art.Places;
using SableFen.Engine;
using SableFen.Game.Battle.Places;
using Xunit.Abstractions;

namespace SableFen.Pictures;

/// <summary>The covers of the cover shooter, and how they stand in its two places.</summary>
public sealed class CoverTests(ITestOutputHelper output)
{
    /// <summary>
    /// The test below picks a row by its index, so a new row also needs its own InlineData.
    /// </summary>
    private static readonly Cover[][] groups =
    [
        [QuayCovers.Cases, QuayCovers.Drums, QuayCovers.Reels],
        [QuayCovers.Bollards, QuayCovers.Sandbags, QuayCovers.Concrete],
        [StreetCovers.TeaChests, StreetCovers.Counter],
        [StreetCovers.Cart, StreetCovers.Trough],
    ];

    /// <summary>What is whole stands behind what is left of it.</summary>
    [PictureTheory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Whole_and_broken(int group)
    {
        Screenshot shot = Studio.Shot($"covers-{group + 1}", () =>
        {
            StudioLight.Build(6.2f, 0.55f);
            Atmosphere.Current = new Atmosphere { FogDensity = 0.01f, Exposure = 0.82f };
            foreach ((int i, Cover cover) in groups[group].Index())
            {
                // Centres the row on x = 0: three covers stand at -2.7, 0 and 2.7, two at -1.35
                // and 1.35.
                var parent = new SceneObject("Cover")
                {
                    LocalPosition = new Vector3((i - (groups[group].Length - 1) / 2f) * 2.7f, 0f, 1.9f),
                    LocalAngles = new Vector3(0f, 180f, 0f),
                };
                SceneObject[] looks = cover.Build(parent);
                // A cover with a single look has no broken one to move. The parent is turned by
                // 180 degrees, so 2.1 along its own z brings the broken look from 1.9 to -0.2 in
                // the world.
                if (looks.Length > 1)
                {
                    looks[1].LocalPosition = new Vector3(0f, 0f, 2.1f);
                }
            }
        });
        Assert.True(shot.Contrast > 0.03, $"{shot.Contrast}");
    }

    /// <summary>From above, from the edge of the fight, and over a fighter's shoulder.</summary>
    [PictureTheory]
    [InlineData("harbour", "above", -2f, 46f, -22f, -2f, 0f, 4f)]
    [InlineData("harbour", "edge", -21f, 2.6f, -14f, -4f, 0.8f, 5f)]
    [InlineData("harbour", "shoulder", -2.4f, 1.9f, 20.4f, 0.2f, 0.9f, 0f)]
    [InlineData("china", "above", 0f, 46f, 12f, 0f, 0f, 38f)]
    [InlineData("china", "edge", 13f, 2.6f, 27.4f, -3f, 0.8f, 42f)]
    [InlineData("china", "shoulder", 0.9f, 1.9f, 10.2f, 0f, 0.9f, 30f)]
    public void Layouts_in_their_places(string place, string view, float x, float y, float z, float atX, float atY, float atZ)
    {
        CoverLayout layout = place == "harbour" ? CoverLayout.Harbour : CoverLayout.ChinaTown;
        var ground = new BattlePlace.Ground(place == "harbour" ? new Harbour() : new LighthouseGallery());
        (Screenshot high, Screenshot low) = Studio.BothQualities(
            $"duel-{place}-{view}",
            () =>
            {
                ground.Model.Instantiate();
                CloseUpTests.Look(new Vector3(x, y, z), new Vector3(atX, atY, atZ), 56f);
                foreach ((int i, CoverSpot spot) in layout.Covers.Index())
                {
                    SceneObject[] looks = spot.Build(new SceneObject("Covers"));
                    // Shows the last look at covers 3, 8, 13 and so on, and the first look at the
                    // others. With a single look both lines set the same object, so both must
                    // leave it active.
                    looks[^1].Active = looks.Length == 1 || i % 5 == 3;
                    looks[0].Active = looks.Length == 1 || i % 5 != 3;
                    // Covers 2, 7, 12 and so on stay without a fighter, so that they can be seen
                    // bare.
                    if (i % 5 != 2)
                    {
                        FighterModel fighter = FighterTests.Fighter(
                            i % 3,
                            i % 2 == 0 ? "AK47" : "M3S90",
                            spot.Position,
                            spot.Yaw
                        );
                        // The clip repeats every four covers and the weapon every two, so they
                        // stay paired: AK47 with Shoot_R_1 or Reload_R, M3S90 with Hide or
                        // Shoot_S_1. A clip added to the list would break that pairing.
                        fighter.Animator.Play(
                            ((string[])["Shoot_R_1", "Hide", "Reload_R", "Shoot_S_1"])[i % 4],
                            normalizedTime: 0.2f
                        );
                    }
                }
            },
            seconds: 0.2f
        );
        Assert.All([high, low], shot => Assert.True(shot.Contrast > 0.05, $"{shot.Contrast}"));
        output.WriteLine($"{place}, {view}: {high.DrawCalls} draws, {low.DrawCalls} on low");
        // The lower bound fails when hardly anything was drawn, the upper one when the scene grows
        // too costly for low quality.
        Assert.InRange(low.DrawCalls, 10, 160);
    }
}
