using System.Numerics;
using SableFen.Art.Effects;
using SableFen.Engine;

namespace SableFen.Game.Fx;

/// <summary>
/// The sound of the shock-wave gun, as one sees it: with a shot, rings of soft light run along the horn, widen with it and are gone at its
/// mouth. The core behind them goes out and charges again.
/// </summary>
public sealed class EF_GunSoundRing_01 : Component
{
    private const int ParCount = 20,
        Delay = 5,
        StepsToRing = 4,
        LightsInRing = 24;

    /// <summary>Seconds a step, and from the neck of the horn to its mouth.</summary>
    private const float Speed = 0.02f,
        OnItsWay = 0.34f;

    /// <summary>Metres: the horn's length, and half of a ring's width at either end.</summary>
    private const float Length = 0.33f,
        Neck = 0.034f,
        Mouth = 0.108f;

    private static readonly Color[] swelling =
    [
        new(1f, 1f, 1f, 0f),
        new(1f, 1f, 1f, 1f),
        new(1f, 1f, 1f, 0.6f),
        new(1f, 1f, 1f, 0f),
    ];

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
        lights.Colors = swelling;
        lights.EndSize = 1.9f;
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

    protected override void Enabled()
    {
        MainPar.Clear();
        playing = false;
        ShowCharge(1f);
    }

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
            if (tempCount % StepsToRing == 1)
            {
                SendRing();
            }
        }
    }

    private void SendRing()
    {
        for (int i = 0; i < LightsInRing; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / LightsInRing);
            Vector3 outwards = new(sin, cos, 0f);
            MainPar.Emit(
                outwards * Neck,
                (outwards * (Mouth - Neck) + Vector3.UnitZ * Length) / OnItsWay,
                0.021f,
                OnItsWay,
                Colour.WithAlpha(0.3f)
            );
        }
    }

    /// <summary>The core's glow: half as bright while it charges, and all at once when it is done.</summary>
    private void ShowCharge(float brightness)
    {
        Enagy.Clear();
        Enagy.Emit(Vector3.Zero, Vector3.Zero, 0.09f, 1000, Color.White.WithAlpha(0.5f * brightness));
    }
}
