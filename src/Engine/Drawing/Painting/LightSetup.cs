/*
 * Picks the few lamps that matter most to one camera and hands them to the shaders together with
 * the main light and the current air. Gather has to run first for a view: it fills the places,
 * colors and count that At and Apply read until the next Gather. Apply writes it all into one
 * program. Haze and At instead work out single colours on the processor, and both go through
 * Develop so that they come out as the picture shows them.
 */
using System.Numerics;

namespace SableFen.Engine;

/// <summary>Gathers light and air once for each camera and hands them to every program.</summary>
/// <param name="most">How many lamps shine at once; the shaders have room for six.</param>
internal sealed class LightSetup(int most)
{
    /// <summary>
    /// The arrays have this many slots whatever most says, so most must not be greater.
    /// </summary>
    private const int MostLamps = 6;

    private readonly Vector4[] places = new Vector4[MostLamps];
    private readonly Vector4[] colors = new Vector4[MostLamps];
    /// <summary>
    /// Holds good only inside Gather, up to the dimming. PutChangingFirst swaps places and colors
    /// but not these, so afterwards a weight need not belong to the lamp in its slot.
    /// </summary>
    private readonly float[] weights = new float[MostLamps];
    private int count;

    public MainLight? Main { get; private set; }

    /// <summary>The lamps that light the most of what this camera looks at.</summary>
    public void Gather(Stage stage, in CameraView view)
    {
        Main = stage.MainLights.Count > 0 ? stage.MainLights[0] : null;
        count = 0;
        float missed = 0f;
        // Ahead is flattened but not brought back to length one: the point lies three units off
        // for a level view and moves towards the eye as the camera looks up or down.
        Vector3 middle = view.Eye + (view.Ahead with { Y = 0f }) * 3f;
        foreach (Lamp lamp in stage.Lamps)
        {
            Vector3 place = lamp.Object.Position;
            Vector3 color = lamp.Color.Rgb * (lamp.Strength * lamp.Color.A);
            // A white lamp of strength 1 that is two units from the middle weighs 3 / (1 + 4) =
            // 0.6. The added one keeps the weight finite for a lamp right at the middle.
            float weight = (color.X + color.Y + color.Z) / (1f + Vector3.DistanceSquared(place, middle));
            int slot = count;
            if (count == most)
            {
                // With all slots taken, the new lamp competes with the weakest. Whichever loses,
                // its weight goes into missed, which so ends up as the greatest weight that was
                // left out.
                slot = weights.AsSpan().IndexOf(Least());
                missed = MathF.Max(missed, MathF.Min(weights[slot], weight));
                if (weights[slot] >= weight)
                {
                    continue;
                }
            }
            else
            {
                count++;
            }

            weights[slot] = weight;
            places[slot] = new Vector4(place, lamp.ShinesDown ? 1f : 0f);
            colors[slot] = new Vector4(color, lamp.IsKept ? 1f : 0f);
        }

        // Who hardly made it is dimmed, so that lamps do not pop as one turns.
        for (int i = 0; i < count; i++)
        {
            // Full light needs missed to be at most about 60% of the weight. With 0.9 missed, a
            // weight of 1 gets (1 - 0.9) / 0.4, a quarter; one equal to missed goes black. The
            // tiny term keeps a weight of 0 from dividing by zero.
            float share = Math.Clamp((weights[i] - missed) / (weights[i] * 0.4f + 1e-6f), 0f, 1f);
            colors[i] = new Vector4(colors[i].AsVector3() * share, colors[i].W);
        }

        PutChangingFirst();
        // Apply sends both arrays whole, so the slots past count must be black, or lamps of an
        // earlier view would go on shining.
        places.AsSpan(count).Clear();
        colors.AsSpan(count).Clear();
    }

    /// <summary>Dry walls look at the first lamps only: they keep the light of all others.</summary>
    private void PutChangingFirst()
    {
        // An insertion sort by W, which is 0 for changing lamps and 1 for kept ones. Equal ones
        // are not swapped and keep their order.
        for (int i = 1; i < count; i++)
        {
            for (int place = i; place > 0 && colors[place].W < colors[place - 1].W; place--)
            {
                (colors[place], colors[place - 1]) = (colors[place - 1], colors[place]);
                (places[place], places[place - 1]) = (places[place - 1], places[place]);
            }
        }
    }

    /// <summary>The colour of far air as the picture shows it.</summary>
    public Vector3 Haze
    {
        get
        {
            Air air = Air.Current;
            return Develop(Vector3.Lerp(air.SkyLow.Rgb + air.Glow.Rgb * 0.3f, air.FogColor.Rgb, air.FogColor.A));
        }
    }

    /// <summary>The light that falls on a cloud of smoke, compared with a cloud in full light.</summary>
    public Vector3 At(Vector3 place)
    {
        Air air = Air.Current;
        Vector3 sum = (air.SkyLight.Rgb * 1.2f + air.GroundLight.Rgb * 0.6f) + (Main == null ? Vector3.Zero : Main.Color.Rgb * 0.30f);
        for (int i = 0; i < count; i++)
        {
            Vector3 way = new Vector3(places[i].X, places[i].Y, places[i].Z) - place;
            sum += new Vector3(colors[i].X, colors[i].Y, colors[i].Z) * (0.55f / (0.6f + way.LengthSquared() * 0.30f));
        }

        // Dividing by the developed grey makes a light sum of 1 come out as 1, whatever the
        // exposure. Brighter places may reach 1.6.
        const float grey = 0.35f;
        return Vector3.Min(Develop(sum * grey) / Develop(new Vector3(grey)).X, new Vector3(1.6f));
    }

    public void Apply(ShaderProgram program, in CameraView view, ShadowMap? shadows)
    {
        Air air = Air.Current;
        Vector3 sun = Main == null ? Vector3.UnitY : -Main.Object.Forward;
        program.Use();
        program.Set("camera", view.FromWorld);
        program.Set("eye", view.Eye);
        program.Set("skyLow", air.SkyLow.Rgb);
        program.Set("skyHigh", air.SkyHigh.Rgb);
        program.Set("glow", air.Glow.Rgb);
        // A sun straight above has no direction along the ground, and normalising a zero vector
        // gives NaN. The glow then aims along +z, as it does without a main light.
        program.Set("glowAim", sun with { Y = 0f } is var flat && flat.LengthSquared() > 1e-4f ? Vector3.Normalize(flat) : Vector3.UnitZ);
        program.Set("fogColor", air.FogColor);
        program.Set("fogDensity", air.FogDensity);
        program.Set("exposure", air.Exposure);
        program.Set("sunDirection", sun);
        program.Set("sunColor", Main == null ? Vector3.Zero : Main.Color.Rgb);
        program.Set("skyLight", air.SkyLight.Rgb);
        program.Set("groundLight", air.GroundLight.Rgb);
        program.Set("rimColor", air.RimLight.Rgb);
        program.Set("torchPlace", view.Eye + view.Right * 0.35f - Vector3.UnitY * 0.25f);
        program.Set("torchAim", view.Ahead);
        program.Set("torchColor", air.Torch.Rgb);
        program.Set("lampPlace", places);
        program.Set("lampColor", colors);
        program.Set("shadowStrength", shadows == null || Main == null ? 0f : Main.Shadow);
        program.Set("mirrorPlace", new Vector4(air.MirrorPlace, air.Mirror == null ? 0f : air.MirrorReach));
        program.Set("sunMatrix", shadows?.FromWorld ?? Matrix4x4.Identity);
    }

    /// <summary>The same film as in the shaders.</summary>
    private static Vector3 Develop(Vector3 color)
    {
        color *= Air.Current.Exposure;
        color = color * (2.51f * color + new Vector3(0.03f)) / (color * (2.43f * color + new Vector3(0.59f)) + new Vector3(0.14f));
        color = Vector3.Clamp(color, Vector3.Zero, Vector3.One);
        return new Vector3(MathF.Pow(color.X, 1f / 2.2f), MathF.Pow(color.Y, 1f / 2.2f), MathF.Pow(color.Z, 1f / 2.2f));
    }

    private float Least()
    {
        // Gather asks only when count equals most, so the weights read here are all from this
        // view. It searches for the result by equality, so this must return a stored weight
        // unaltered.
        float least = weights[0];
        for (int i = 1; i < most; i++)
        {
            least = MathF.Min(least, weights[i]);
        }

        return least;
    }
}
