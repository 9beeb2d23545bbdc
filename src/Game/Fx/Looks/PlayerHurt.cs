/*
 * Builds a template holding one blood spray and a SEF_PlayerBehit_01 component, which receives the
 * spray, its object and four positions, one for each edge of the view.
 */
using System.Numerics;
using SableFen.Art.Effects;
using SableFen.Engine;
using SableFen.Game.Fx.Sequences;

namespace SableFen.Game.Fx.Looks;

/// <summary>Blood at the bottom, left, top or right edge of the view, for hanging under a camera.</summary>
public static class PlayerHurt
{
    public const string Path = "Effects/EF_PlayerBehit_01";

    [Template(Path)]
    private static SceneObject Build()
    {
        var root = new SceneObject("EF_PlayerBehit_01");
        ParticleSystem splash = ParticlePresets.BloodSpray(root);
        // Keeps the blood fixed to the view; in world space it would stay behind when the camera
        // turned.
        splash.IsLocalSpace = true;
        // Without speed the splash stays at the edge where it appears.
        splash.StartSpeed = 0f;
        splash.Burst = 1;
        splash.Duration = 0.1f;
        root.Add<SEF_PlayerBehit_01>(hurt =>
        {
            hurt.MainPar = splash;
            hurt.MainParO = splash.Object;
            // The order is bottom, left, top, right, all at depth 2. The sides lie further out,
            // 1.8 against 1.
            hurt.pos1 = new Vector3(0f, -1f, 2f);
            hurt.pos2 = new Vector3(-1.8f, 0f, 2f);
            hurt.pos3 = new Vector3(0f, 1f, 2f);
            hurt.pos4 = new Vector3(1.8f, 0f, 2f);
        });
        return root;
    }
}
