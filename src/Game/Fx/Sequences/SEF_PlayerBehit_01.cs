/*
 * Moves and turns one particle system to the place that ParType names, 0 to 3, then plays it at
 * ParSize.
 */
using System.Numerics;
using SableFen.Engine;

namespace SableFen.Game.Fx.Sequences;

/// <summary>Hurt marks made of particles, at one of four places.</summary>
public sealed class SEF_PlayerBehit_01 : Component
{
    public ParticleSystem MainPar = null!;
    public SceneObject MainParO = null!;
    public int ParType;
    public float ParSize = 1.2f;
    public Vector3 pos1,
        pos2,
        pos3,
        pos4;
    public float rot1,
        rot2 = -90f,
        rot3 = 180f,
        rot4 = 90f;
    public bool testPar;

    public void Play(int typePar)
    {
        // The place is kept, so a later Play without a number uses it again.
        ParType = typePar;
        Play();
    }

    /// <summary>An unknown place leaves it where it was last.</summary>
    public void Play()
    {
        (Vector3 place, float turn)? chosen = ParType switch
        {
            0 => (pos1, rot1),
            1 => (pos2, rot2),
            2 => (pos3, rot3),
            3 => (pos4, rot4),
            _ => null,
        };
        // For any other number only the moving is skipped; the mark still plays.
        if (chosen is { } found)
        {
            MainParO.LocalPosition = found.place;
            MainPar.StartRotation = found.turn;
        }

        MainPar.StartSize = ParSize;
        MainPar.Play();
    }

    protected override void Step()
    {
        // Works as a button: set it, and the next step clears it and plays once.
        if (testPar)
        {
            testPar = false;
            Play();
        }
    }
}
