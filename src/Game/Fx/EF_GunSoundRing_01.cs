using System.Numerics;
using SableFen.Art.Effects;
using SableFen.Engine;

namespace SableFen.Game.Fx;

/// <summary>The charge of the shock-wave gun: a shot puts its lights out, and ring after ring they come back along the horn.</summary>
public sealed class EF_GunSoundRing_01 : Component
{
    private const int ParCount = 20,
        Delay = 5,
        LightsInRing = 10;

    /// <summary>Seconds a step; metres between two rings, and across one.</summary>
    private const float Speed = 0.02f,
        ParDistance = 0.0085f,
        Radius = 0.036f;

    private ParticleSystem MainPar = null!,
        Enagy = null!;
    private float timeDelta;
    private int tempCount,
        skinIndex;

    public bool playing { get; private set; }

    private Color Colour =>
        skinIndex switch
        {
            3 => Color.FromBytes(255, 235, 4),
            1 => new Color(0, 1, 1),
            _ => new Color(1, 0, 0),
        };

    /// <param name="start">Where the first ring lies.</param>
    public static void Add(SceneObject parent, Vector3 start)
    {
        ParticleSystem lights = ParticlePresets.Glow(parent, Color.White);
        lights.Object.Name = "Rings";
        lights.Object.SetLocalPose(start, Quaternion.Identity);
        lights.IsLocalSpace = true;
        ParticleSystem core = ParticlePresets.Glow(lights.Object, Color.White);
        core.IsLocalSpace = true;
        lights.Object.Add<EF_GunSoundRing_01>(made => (made.MainPar, made.Enagy) = (lights, core));
    }

    /// <summary>The gun's skin chooses the colour of the lights, and with a material their shape.</summary>
    public void Wear(int skin, Material? material)
    {
        skinIndex = skin;
        if (material != null)
        {
            MainPar.Texture = material.Texture;
            MainPar.Cell = (int)material.GetFloat(RingMaterials.Cell);
        }
    }

    public void Play()
    {
        MainPar.Clear();
        ShowCharge(0f);
        playing = true;
        tempCount = -Delay;
    }

    protected override void Enabled() => Play();

    protected override void Step()
    {
        timeDelta += Clock.Delta;
        if (!playing || timeDelta <= Speed)
        {
            return;
        }

        timeDelta = 0;
        playing = tempCount < ParCount;
        if (!playing)
        {
            ShowCharge(1f);
        }
        else if (tempCount++ >= 0)
        {
            ShowCharge(0.5f * tempCount / ParCount);
            for (int i = 0; i < LightsInRing; i++)
            {
                (float sin, float cos) = MathF.SinCos(i * MathF.Tau / LightsInRing);
                MainPar.Emit(
                    new Vector3(sin * Radius, cos * Radius, ParDistance * tempCount),
                    Vector3.Zero,
                    0.012f,
                    1000,
                    Colour
                );
            }
        }
    }

    /// <summary>The core's glow: half as bright while it charges, and all at once when it is done.</summary>
    private void ShowCharge(float brightness)
    {
        Enagy.Clear();
        Enagy.Emit(Vector3.Zero, Vector3.Zero, 0.09f, 1000, Color.White.WithAlpha(0.5f * brightness));
    }
}
