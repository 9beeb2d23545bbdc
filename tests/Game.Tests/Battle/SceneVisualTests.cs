/*
 * Checks scenery that changes by time alone, by building a few bare objects and stepping a Run
 * past the moments at which something should happen. Each test first looks shortly before or at a
 * change and then after it, so the lengths given to StepFor add up from the start of that test.
 * The Run is made anew for each test and disposed after it. Two tests need no clock: the golden
 * gun's colour is computed from a given time, and the reload of textures acts at once.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Player;
using SableFen.Game.Battle.Scenery;
using SableFen.Game.Campaign;
using SableFen.Game.Core;
using SableFen.Game.Fx;

namespace SableFen.Game.Tests.Battle;

/// <summary>What a scene does by itself: gusts, clouds, glow and flicker.</summary>
public sealed class SceneVisualTests : IDisposable
{
    private readonly Run run = new();

    public void Dispose() => run.Dispose();

    [Fact]
    public void Snow_is_calm_for_five_seconds_then_blown_sideways_for_three()
    {
        ParticleSystem flakes = new SceneObject("Snow").Add<ParticleSystem>();
        // One flake put out by hand, so that Particles[0] exists to be measured later; it starts
        // straight down, and any sideways speed must come from the wind.
        flakes.Emit(default, -Vector3.UnitY, 0.1f, 60f, Color.White);
        Enviroment_Snow snow = flakes.Object.Add<Enviroment_Snow>(made => made.SnowParticles = flakes);
        run.StepFor(4.9f);
        Assert.False(snow.IsRandom);
        run.StepFor(1.6f);
        Assert.InRange(flakes.Rate, 30f, 49f);
        // At 6.5 seconds the gust is on: the flake has lost its fall and moves along x only, at
        // 0.2 in the direction that was drawn.
        Assert.Equal(0f, Vector3.Distance(new Vector3(0.2f * snow.directionPar, 0f, 0f), flakes.Particles[0].Velocity), 0.01f);
        // This makes 8.3 seconds, just past five of calm and three of wind, so the rate must have
        // dropped again.
        run.StepFor(1.8f);
        Assert.InRange(flakes.Rate, 10f, 14f);
        Assert.InRange(snow.durationFrequence, 5, 9);
        Assert.True(run.StepUntil(() => snow.IsRandom, 9.2f));
    }

    [Fact]
    public void Clouds_come_only_with_their_switch_and_are_replaced()
    {
        new SceneObject("System").Add<VSystem>().On = false;
        var eye = new SceneObject("Eye");
        SceneObject band = new("Band");
        band.Add<Enviroment_Cloud>(clouds => (clouds.Container, clouds.ViewCamera) = (band, eye));
        eye.LocalPosition = new Vector3(30f, 0f, 0f);
        run.StepFor(0.1f);
        // The band has moved against the eye, from 30 to -30 along x, even with the switch off;
        // only the clouds are missing.
        Assert.Equal((0, -30f), (band.Children.Count, band.LocalPosition.X));

        VSystem.instance.useMapEffect_Cloud = true;
        run.Step();
        SceneObject[] first = [.. band.Children];
        Assert.Equal([20f, 10f, 0f], first.Select(cloud => cloud.Get<TweenPosition>()!.Delay));
        Assert.DoesNotContain(first, cloud => cloud.Get<Sprite>()!.IsMissing);
        // Long enough for all three to be replaced, the one with a delay of 20 seconds too: none
        // of the children is then one of the first.
        run.StepFor(91f);
        Assert.Equal(3, band.Children.Except(first).Count());
    }

    /// <summary>
    /// Red and alpha carry the full strength, green 0.88 and blue 0.35 of it: at 4.5 seconds, 2.5
    /// gives (2.5, 2.2, 0.875, 2.5).
    /// </summary>
    [Theory]
    [InlineData(0, 0.5f)]
    [InlineData(4.5, 2.5f)]
    public void A_golden_gun_pulses(double time, float strength) =>
        Assert.Equal(new Color(strength, 0.88f * strength, 0.35f * strength, strength), StandardShaderControl.EmissionAt(time));

    [Fact]
    public void A_flickering_widget_changes_its_colour_ten_times_a_second()
    {
        Sprite sprite = new SceneObject("Flicker").Add<Sprite>();
        sprite.Object.Add<RandomizeColor>();
        var colours = new HashSet<Color>();
        for (int frame = 0; frame < 60; frame++)
        {
            run.Step();
            colours.Add(sprite.Color);
        }

        // The set counts different colours, not changes, so the range leaves room for a change
        // more or less at either end.
        Assert.InRange(colours.Count, 8, 11);
    }

    [Fact]
    public void The_maps_textures_are_freed_a_second_later_and_made_again_on_demand()
    {
        new SceneObject("System").Add<VSystem>().On = false;
        int made = 0;
        var chart = new Texture(() =>
        {
            made++;
            return new TextureData(1, 1, new byte[4]);
        });
        // The empty first entry must be passed over without stopping the release of the second.
        new SceneObject("Map").Add<BoTextureDu>(release => release.mapsMaterial = [null, chart]).boTexture1();
        chart.Prepare();
        run.StepFor(0.9f);
        // At 0.9 seconds the texture is still held, so preparing it again makes nothing; at 1.1
        // seconds it is gone, and the count rises to 2.
        chart.Prepare();
        Assert.Equal(1, made);
        run.StepFor(0.2f);
        chart.Prepare();
        Assert.Equal(2, made);
    }

    [Fact]
    public void A_reload_puts_back_only_the_textures_that_are_listed()
    {
        // The bare material is listed with a texture and gets it; the dressed one is listed with
        // none and must keep what it has.
        Material bare = new(ShaderKind.Unlit),
            dressed = new(ShaderKind.Unlit) { Texture = Texture.White };
        new SceneObject("Map")
            .Add<BoTextureDu>(release => release.mapNeedReload = [new(bare, Texture.White), new(dressed, null)])
            .reloadTextureWhenNeed();
        Assert.Equal((Texture.White, Texture.White), (bare.Texture, dressed.Texture));
    }
}
