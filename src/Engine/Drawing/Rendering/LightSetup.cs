/*
 * Chooses the point lights that matter most to a camera and hands them to the shaders along with
 * sun, sky, fog and torch. Gather has to run first for each view: it fills the fixed arrays, fades
 * lights near the cut-off and moves the dynamic ones to the front. Apply then uploads that state
 * to a program, while At and On use the same arrays to work out on the CPU how bright a place
 * looks. Atmosphere.Current is read anew by each of them, so a change there needs no new Gather.
 */
using System.Numerics;

namespace SableFen.Engine;

/// <summary>Gathers lights and atmosphere once per camera and sets them as uniforms.</summary>
/// <param name="maxLights">How many point lights are active at once; the shaders have room for six.</param>
internal sealed class LightSetup(int maxLights)
{
    /// <summary>
    /// The length of the arrays below, so maxLights must not exceed it.
    /// </summary>
    private const int MaxPointLights = 6;

    /// <summary>
    /// W is 1 for a light that shines down, otherwise minus the square of its clamp distance: 0.5
    /// gives -0.25.
    /// </summary>
    private readonly Vector4[] positions = new Vector4[MaxPointLights];
    /// <summary>
    /// W is the kind, and also the sort key: -1 broad, 0 other dynamic, 1 baked. Baked wins if a
    /// light is both.
    /// </summary>
    private readonly Vector4[] colors = new Vector4[MaxPointLights];
    /// <summary>
    /// Matches the other arrays by slot only until SortDynamicFirst, which doesn't move the weights
    /// along.
    /// </summary>
    private readonly float[] weights = new float[MaxPointLights];
    private int count;
    /// <summary>
    /// Kept from Gather because On is given no view.
    /// </summary>
    private Vector3 torchPlace,
        torchAim;

    public MainLight? Main { get; private set; }

    /// <summary>Picks the point lights that contribute most to this view.</summary>
    public void Gather(RenderScene scene, in CameraView view)
    {
        Main = scene.MainLights.Count > 0 ? scene.MainLights[0] : null;
        (torchPlace, torchAim) = TorchOf(view);
        count = 0;
        float missed = 0f;
        // The forward vector isn't normalised again after flattening, so the point moves back
        // towards the eye as the camera looks up or down.
        Vector3 middle = view.Eye + (view.Forward with { Y = 0f }) * 3f;
        foreach (PointLight pointLight in scene.PointLights)
        {
            Vector3 place = pointLight.Object.Position;
            Vector3 color = pointLight.Color.Rgb * (pointLight.Strength * pointLight.Color.A);
            // Summed colour over one plus squared distance: a sum of 3 at 2 metres weighs 3 / 5 =
            // 0.6.
            float weight = (color.X + color.Y + color.Z) / (1f + Vector3.DistanceSquared(place, middle));
            int slot = count;
            if (count == maxLights)
            {
                // All slots are taken, so the newcomer competes with the weakest light held.
                slot = weights.AsSpan().IndexOf(Least());
                // The loser of each contest raises this mark, whether it was thrown out or never
                // got in. It ends as the largest weight left out.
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
            positions[slot] = new Vector4(
                place,
                pointLight.ShinesDown ? 1f : -pointLight.ClampDistance * pointLight.ClampDistance
            );
            colors[slot] = new Vector4(
                color,
                pointLight.IsBaked ? 1f
                    : pointLight.IsBroad ? -1f
                    : 0f
            );
        }

        // Fades lights near the cut-off, so that they do not pop as the camera turns.
        for (int i = 0; i < count; i++)
        {
            // With 0.6 missed, a weight of 0.6 gives 0, 0.8 gives 0.2 / 0.32 = 0.625 and 1.0 gives
            // full light. If nothing was missed, each light with a positive weight stays full. The
            // small addend prevents 0 / 0 for black lights.
            float share = Math.Clamp((weights[i] - missed) / (weights[i] * 0.4f + 1e-6f), 0f, 1f);
            colors[i] = new Vector4(colors[i].AsVector3() * share, colors[i].W);
        }

        SortDynamicFirst();
        // Apply uploads the whole arrays, so lights of an earlier view must not remain behind the
        // count.
        positions.AsSpan(count).Clear();
        colors.AsSpan(count).Clear();
    }

    /// <summary>Dynamic lights first: dry baked surfaces evaluate only the first few.</summary>
    private void SortDynamicFirst()
    {
        // An insertion sort by W, ascending: 1, 0, -1 becomes -1, 0, 1. Equal kinds keep their
        // order.
        for (int i = 1; i < count; i++)
        {
            for (int place = i; place > 0 && colors[place].W < colors[place - 1].W; place--)
            {
                (colors[place], colors[place - 1]) = (colors[place - 1], colors[place]);
                (positions[place], positions[place - 1]) = (positions[place - 1], positions[place]);
            }
        }
    }

    /// <summary>The tone-mapped colour of distant fog.</summary>
    public Vector3 Haze
    {
        get
        {
            // The alpha of the fog colour is the blend: 0 gives the low sky with some glow, 1 the
            // fog colour alone.
            Atmosphere atmosphere = Atmosphere.Current;
            return ToneMap(
                Vector3.Lerp(
                    atmosphere.SkyLow.Rgb + atmosphere.HorizonGlow.Rgb * 0.3f,
                    atmosphere.FogColor.Rgb,
                    atmosphere.FogColor.A
                )
            );
        }
    }

    /// <summary>The light that falls on a cloud of smoke, compared with a cloud in full light.</summary>
    public Vector3 At(Vector3 place)
    {
        Atmosphere atmosphere = Atmosphere.Current;
        Vector3 sum =
            (atmosphere.SkyLight.Rgb * 1.2f + atmosphere.GroundLight.Rgb * 0.6f)
            + (Main == null ? Vector3.Zero : Main.Color.Rgb * 0.30f);
        // A cloud has no normal, so only distance counts: a factor of about 0.92 at the light
        // itself and 0.31 at 2 metres.
        for (int i = 0; i < count; i++)
        {
            Vector3 offset = new Vector3(positions[i].X, positions[i].Y, positions[i].Z) - place;
            sum += new Vector3(colors[i].X, colors[i].Y, colors[i].Z) * (0.55f / (0.6f + offset.LengthSquared() * 0.30f));
        }

        return Shown(sum);
    }

    /// <summary>The same for what lies on a wall or floor: as bright as that is, but never so dark that it would be lost on a shady side.</summary>
    public Vector3 On(Vector3 place, Vector3 normal)
    {
        Atmosphere atmosphere = Atmosphere.Current;
        Vector3 sum = Vector3.Lerp(atmosphere.GroundLight.Rgb, atmosphere.SkyLight.Rgb, normal.Y * 0.5f + 0.5f);
        // The baked light stands in when there is no main light. The pattern doesn't match null,
        // so with neither of them nothing is added.
        if ((Main != null ? (Main.Object.Forward, Main.Color) : atmosphere.BakedLight) is var (forward, color))
        {
            // Half of it: nobody knows here what lies in the shadow of houses.
            sum += color.Rgb * (0.5f * MathF.Max(0f, -Vector3.Dot(normal, forward)));
        }

        for (int i = 0; i < count; i++)
        {
            Vector3 offset = positions[i].AsVector3() - place;
            // The cosine between normal and light, zero for lights behind the surface. The addend
            // avoids dividing by zero at the light itself.
            float squared = offset.LengthSquared(),
                facing = MathF.Max(0f, Vector3.Dot(normal, offset)) / MathF.Sqrt(squared + 1e-4f);
            sum += colors[i].AsVector3() * (facing / (0.6f + squared * 0.30f));
        }

        sum += TorchOn(place, normal);
        return Vector3.Max(Shown(sum), At(place) * 0.75f);
    }

    /// <summary>It is held below the eye, to the right.</summary>
    private static (Vector3 Place, Vector3 Aim) TorchOf(in CameraView view) =>
        (view.Eye + view.Right * 0.35f - Vector3.UnitY * 0.25f, view.Forward);

    /// <summary>The player's torch, as in the shaders.</summary>
    private Vector3 TorchOn(Vector3 place, Vector3 normal)
    {
        Vector3 offset = torchPlace - place;
        // The edge rises from 0 at a cosine of 0.80 to the beam's axis to 1 at 0.975, and is then
        // smoothed: 0.5 stays 0.5. Beyond that the beam weakens with distance.
        float distance = offset.Length() + 1e-4f,
            edge = Math.Clamp((-Vector3.Dot(offset, torchAim) / distance - 0.80f) / 0.175f, 0f, 1f),
            beam = edge * edge * (3f - 2f * edge) / (1f + distance * 0.24f);
        return Atmosphere.Current.Flashlight.Rgb * (beam * MathF.Max(0f, Vector3.Dot(normal, offset)) / distance);
    }

    private static Vector3 Shown(Vector3 light)
    {
        // Dividing by the tone of the same grey makes a light of 1 come out as exactly 1 at the
        // current exposure; brighter light stops at 1.6.
        const float grey = 0.35f;
        return Vector3.Min(ToneMap(light * grey) / ToneMap(new Vector3(grey)).X, new Vector3(1.6f));
    }

    public void Apply(ShaderProgram program, in CameraView view, ShadowMap? shadows, bool skinned = false)
    {
        Atmosphere atmosphere = Atmosphere.Current;
        (Vector3 forward, Color sunColor) =
            Main != null ? (Main.Object.Forward, Main.Color)
            : !skinned && atmosphere.BakedLight is { } baked ? baked
            : (-Vector3.UnitY, Color.Black);
        Vector3 sun = -forward;
        // A flat ambient replaces both sky and ground light on skinned meshes; without one they
        // keep the two separate colours.
        Color? ambient = skinned ? atmosphere.FlatAmbient : null;
        program.Use();
        program.Set("camera", view.ViewProjection);
        program.Set("eye", view.Eye);
        program.Set("skyLow", atmosphere.SkyLow.Rgb);
        program.Set("skyHigh", atmosphere.SkyHigh.Rgb);
        program.Set("glow", atmosphere.HorizonGlow.Rgb);
        // A vertical sun has no level direction and normalising zero would give NaN, so the Z axis
        // steps in. That happens whenever there is neither a main nor a baked light.
        program.Set(
            "glowAim",
            sun with { Y = 0f } is var flat && flat.LengthSquared() > 1e-4f ? Vector3.Normalize(flat) : Vector3.UnitZ
        );
        program.Set("fogColor", atmosphere.FogColor);
        program.Set("fogDensity", atmosphere.FogDensity);
        program.Set("exposure", atmosphere.Exposure);
        program.Set("sunDirection", sun);
        program.Set("sunColor", sunColor.Rgb);
        program.Set("skyLight", (ambient ?? atmosphere.SkyLight).Rgb);
        program.Set("groundLight", (ambient ?? atmosphere.GroundLight).Rgb);
        program.Set("surroundings", (ambient ?? atmosphere.SkyLight).Rgb + sunColor.Rgb * 0.2f);
        program.Set("rimColor", atmosphere.RimLight.Rgb);
        program.Set("fillColor", atmosphere.FillLight.Rgb);
        (Vector3 torch, Vector3 aim) = TorchOf(view);
        program.Set("torchPlace", torch);
        program.Set("torchAim", aim);
        program.Set("torchColor", atmosphere.Flashlight.Rgb);
        program.Set("lamps", count);
        program.Set("lampPlace", positions);
        program.Set("lampColor", colors);
        // Baked light gets no shadow from the map. Without a map this is 0 as well, and the matrix
        // below is just the identity.
        program.Set("shadowStrength", shadows == null || Main == null ? 0f : Main.Shadow);
        program.Set(
            "mirrorPlace",
            new Vector4(atmosphere.ReflectionOrigin, atmosphere.ReflectionMap == null ? 0f : atmosphere.ReflectionRadius)
        );
        program.Set("sunMatrix", shadows?.ViewProjection ?? Matrix4x4.Identity);
    }

    /// <summary>The same ACES tone curve as in the shaders.</summary>
    private static Vector3 ToneMap(Vector3 color)
    {
        color *= Atmosphere.Current.Exposure;
        color =
            color * (2.51f * color + new Vector3(0.03f)) / (color * (2.43f * color + new Vector3(0.59f)) + new Vector3(0.14f));
        // The curve tends to 2.51 / 2.43, about 1.03, for very bright input, so it has to be cut
        // before the gamma step.
        color = Vector3.Clamp(color, Vector3.Zero, Vector3.One);
        return new Vector3(MathF.Pow(color.X, 1f / 2.2f), MathF.Pow(color.Y, 1f / 2.2f), MathF.Pow(color.Z, 1f / 2.2f));
    }

    /// <summary>
    /// Meaningful only once maxLights slots are filled. It returns one of the stored values
    /// unchanged, so Gather can find its slot by equality.
    /// </summary>
    private float Least()
    {
        float least = weights[0];
        for (int i = 1; i < maxLights; i++)
        {
            least = MathF.Min(least, weights[i]);
        }

        return least;
    }
}
