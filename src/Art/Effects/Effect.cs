using System.Numerics;
using SableFen.Art.Places;
using SableFen.Engine;

namespace SableFen.Art.Effects;

/// <summary>
/// An effect in layers, each with its own moment: first the flash, then fire, then smoke. It begins in the frame it is shown in,
/// wherever it has been put by then, and begins anew each time.
/// </summary>
public sealed class Effect : Component
{
    /// <summary>Layer mask of the ground and static obstacles.</summary>
    private const int GroundMask = (1 << 14) | (1 << 9);

    /// <summary>How far the ground must point upwards. On the side of a leaning post, blood would stand upright in the air around it.</summary>
    private const float LeastLevel = 0.6f;

    /// <summary>Metres.</summary>
    private const float FireAcross = 0.5f;

    private static readonly (Matter Matter, Color Raw) usualGround = (Matter.Earth, Color.FromBytes(122, 106, 88));

    private readonly List<Layer> layers = [];
    private readonly List<DecalSpec> marks = [];
    private readonly List<ParticleSystem> torn = [],
        burning = [];
    private readonly Pcg32 rng = new(Rng.OfLooks.Range(0, int.MaxValue));
    private PointLight? light;
    private float brightness,
        shining,
        passed,
        shakes,
        shakeReach;
    private bool begun,
        tears;

    /// <summary>Emits so many particles after a delay; 0 plays a continuous system.</summary>
    public Effect Burst(ParticleSystem particles, int number, float after = 0f)
    {
        layers.Add(new Layer(particles, number, after));
        return this;
    }

    /// <summary>Lumps and dust of whatever ground lies below; none of water, and none over a hatch.</summary>
    public Effect Torn(ParticleSystem particles, int number, float after = 0f)
    {
        torn.Add(particles);
        return Burst(particles, number, after);
    }

    /// <summary>A fire on the ground; none on water, and none over a hatch.</summary>
    public Effect Burning(ParticleSystem fire)
    {
        burning.Add(fire);
        return Burst(fire, 0);
    }

    /// <summary>A light that flares up and dies away. A stronger one reaches further, but burns nothing out, not even snow.</summary>
    public Effect Light(Color color, float strength, float seconds, float height = 0.6f)
    {
        light = new SceneObject("Light", Object) { LocalPosition = new Vector3(0f, height, 0f) }.Add<PointLight>(made =>
            (made.Color, made.ClampDistance, made.IsBroad) = (color, MathF.Sqrt(3f * strength), true)
        );
        brightness = strength;
        shining = seconds;
        return this;
    }

    /// <summary>Camera shake, in degrees at the effect's position.</summary>
    public Effect Shake(float degrees, float reach)
    {
        shakes = degrees;
        shakeReach = reach;
        return this;
    }

    /// <summary>Leaves a decal on the ground below, or several around.</summary>
    public Effect Decal(int cell, int kinds, float size, float seconds, Color? color = null, int number = 1, float spread = 0f)
    {
        marks.Add(new DecalSpec(cell, kinds, size, seconds, color ?? Color.White, number, spread));
        return this;
    }

    /// <summary>For one that is put in its place at the end of a frame, when late steps are over: it is seen in this frame still.</summary>
    public void BeginAtOnce() => LateStep();

    protected override void Enabled()
    {
        passed = 0f;
        begun = false;
        foreach (Layer layer in layers)
        {
            layer.Particles.Stop();
            layer.Particles.Clear();
        }

        UpdateLight();
    }

    /// <summary>Late, when whoever asked for the effect has put it in its place.</summary>
    protected override void LateStep()
    {
        float before = begun ? passed : -1f;
        passed = begun ? passed + Clock.Delta : 0f;
        if (!begun)
        {
            begun = true;
            FindGround();
            if (shakes > 0f)
            {
                CameraShake.Shake(Object.Position, shakes, shakeReach);
            }
        }

        foreach (Layer layer in layers)
        {
            if (layer.After > before && layer.After <= passed && HasGround(layer.Particles))
            {
                if (layer.Number > 0)
                {
                    layer.Particles.Emit(layer.Number);
                }
                else
                {
                    layer.Particles.Play();
                }
            }
        }

        UpdateLight();
    }

    /// <summary>Always, for those that need none.</summary>
    private bool HasGround(ParticleSystem particles)
    {
        Vector3 place = particles.Object.Position;
        return torn.Contains(particles) ? tears : !burning.Contains(particles) || OpenWater.At(place) == null && OpenShaft.At(place, FireAcross / 2f) == null;
    }

    private void UpdateLight()
    {
        if (light != null)
        {
            float left = Math.Clamp(1f - passed / shining, 0f, 1f);
            light.Strength = brightness * left * left;
            light.On = left > 0f;
        }
    }

    private void FindGround()
    {
        bool isNear = Physics.RayCast(Object.Position + new Vector3(0f, 0.4f, 0f), -Vector3.UnitY, out RayHit ground, 3.5f, GroundMask);
        tears = !isNear || OpenWater.At(ground.Point) == null && OpenShaft.At(ground.Point) == null;
        if (tears)
        {
            TearOut(isNear ? ground : null);
        }

        if (!isNear || ground.Normal.Y < LeastLevel)
        {
            return;
        }

        foreach (DecalSpec mark in marks)
        {
            for (int i = 0; i < mark.Number; i++)
            {
                float angle = rng.Range(0f, MathF.Tau),
                    away = mark.Spread * MathF.Sqrt(rng.Value());
                Vector3 place = ground.Point + new Vector3(MathF.Cos(angle) * away, 0f, MathF.Sin(angle) * away);
                float size = mark.Size * rng.Range(0.6f, 1.3f),
                    rotation = rng.Range(0f, 360f);
                int cell = mark.Cell + rng.Range(0, mark.Kinds);
                if (OpenWater.At(place) is { } water)
                {
                    MarkWater(water, mark, place, size);
                }
                else
                {
                    bool isOverEdge = OpenShaft.At(place, size / 2f) != null,
                        melts = mark.Cell == ParticleAtlas.Frost;
                    Decals.Add(ParticleAtlas.Texture, place, ground.Normal, size, mark.Seconds, mark.Color, rotation, cell, isOverEdge, melts);
                }
            }
        }
    }

    /// <param name="ground">None below a blast high in the air: what it throws falls past.</param>
    private void TearOut(RayHit? ground)
    {
        (Matter matter, Color raw) = usualGround;
        float? height = null;
        if (ground is { } below)
        {
            Surface? surface = SeenFaces.At(below.Point + Vector3.UnitY, below.Point, below.Normal, out Vector3 seen);
            (matter, raw) = surface is { } known ? Matters.Of(known) ?? usualGround : usualGround;
            height = seen.Y + 0.01f;
        }

        foreach (ParticleSystem part in torn)
        {
            part.StartColor = raw.WithAlpha(part.StartColor.A);
            part.OtherStartColor = raw.Times(0.45f).WithAlpha(part.StartColor.A);
            if (part.Lump != null)
            {
                part.Ground = height;
                ParticlePresets.BreakAs(part, matter);
            }
        }
    }

    /// <summary>What is wet mixes with it, and what would char the ground throws it up.</summary>
    private static void MarkWater(OpenWater water, DecalSpec mark, Vector3 place, float size)
    {
        if (mark.Cell is ParticleAtlas.Pool or ParticleAtlas.Splash)
        {
            water.Cloud(place, size, mark.Color);
        }
        else if (mark.Cell == ParticleAtlas.Scorch)
        {
            water.Splash(place, size);
        }
    }

    private readonly record struct Layer(ParticleSystem Particles, int Number, float After);

    private readonly record struct DecalSpec(int Cell, int Kinds, float Size, float Seconds, Color Color, int Number, float Spread);
}
