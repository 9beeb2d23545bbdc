/*
 * Draws a jagged line with glowing points and lets it fade. StartAction stores the ends, resets
 * the time left and calls Play, which collects the points through Bend, hands them to the line and
 * starts the sparks at the end. Step then only lowers the alpha; the shape stays until the next
 * StartAction, which may come before the fade is over.
 */
using System.Numerics;
using SableFen.Engine;

namespace SableFen.Game.Fx;

/// <summary>A bolt of lightning that strikes from one point to another and fades at once.</summary>
public sealed class LighttingEffect : Component
{
    private const float FadeSeconds = 0.2f;

    public LineRenderer LightingMesh = null!;
    public ParticleSystem? SpaxParticles;
    public ParticleSystem Glow = null!;
    public Vector2 RandomParSize = new(0.7f, 1f);
    public Color GlowColor = Color.White,
        BeginColor = Color.White,
        Endcolor = Color.White;

    /// <summary>How far the bolt strays at first; halved with every bend.</summary>
    public int TotalDisplace = 8;
    public Vector2 RndX = new(-0.12f, 0.12f),
        RndY = new(-0.12f, 0.12f),
        RndZ = new(-0.12f, 0.12f);

    /// <summary>When not empty the bolt runs through these instead of straight to its end.</summary>
    public List<SceneObject> PosChain = [];

    private readonly List<Vector3> TempVectorDic = [];
    /// <summary>
    /// The seed is fixed: strikes of one component differ because the state runs on, while another
    /// component goes through the same sequence.
    /// </summary>
    private readonly Pcg32 rng = new(42);
    private Vector3 BeginPos,
        EndPos;
    private float alphaMesh;
    private bool playing;

    public void StartAction(Vector3 begin, Vector3 end)
    {
        playing = true;
        alphaMesh = FadeSeconds;
        BeginPos = begin;
        EndPos = end;
        BeginColor = BeginColor.WithAlpha(1f);
        Endcolor = Endcolor.WithAlpha(1f);
        Play();
    }

    protected override void Step()
    {
        // The time left drops below zero once at most. That step draws alpha 0, and from then on
        // nothing is done until the next strike.
        if (playing && alphaMesh >= 0f)
        {
            alphaMesh -= Clock.Delta;
            Fade();
        }
    }

    private void Play()
    {
        TempVectorDic.Clear();
        if (PosChain.Count == 0)
        {
            Bend(BeginPos, EndPos, TotalDisplace);
        }

        for (int i = 1; i < PosChain.Count; i++)
        {
            // EndPos moves along the chain, so after the loop it is the last link, where the line
            // ends and the sparks go.
            EndPos = PosChain[i].LocalPosition;
            Bend(PosChain[i - 1].LocalPosition, EndPos, TotalDisplace);
        }

        foreach (Vector3 point in TempVectorDic)
        {
            Glow.Emit(point, Vector3.Zero, rng.Range(RandomParSize.X, RandomParSize.Y), 0.18f, GlowColor);
        }

        // Bend adds only the start of each stretch, so that joints are not doubled; the very end
        // is added here, after the glow, and gets none.
        TempVectorDic.Add(EndPos);
        LightingMesh.SetPoints(System.Runtime.InteropServices.CollectionsMarshal.AsSpan(TempVectorDic));
        Fade();
        if (SpaxParticles != null)
        {
            SpaxParticles.Object.Position = EndPos;
            SpaxParticles.Play();
        }
    }

    private void Fade()
    {
        float alpha = Math.Max(0f, alphaMesh / FadeSeconds);
        LightingMesh.StartColor = BeginColor.WithAlpha(alpha);
        LightingMesh.EndColor = Endcolor.WithAlpha(alpha);
    }

    /// <summary>Midpoint displacement: offsets the middle, then recurses into both halves.</summary>
    private void Bend(Vector3 start, Vector3 end, int displace)
    {
        // The first half is done by recursion and the second by the loop, which keeps the points
        // in order. A displace of 8 gives 8 points, with the first middle up to 0.96 aside on each
        // axis at the preset ranges, then 0.48 and 0.24.
        while (displace > 1)
        {
            var aside = new Vector3(rng.Range(RndX.X, RndX.Y), rng.Range(RndY.X, RndY.Y), rng.Range(RndZ.X, RndZ.Y));
            Vector3 middle = (start + end) / 2f + aside * displace;
            displace /= 2;
            Bend(start, middle, displace);
            start = middle;
        }

        TempVectorDic.Add(start);
    }
}
