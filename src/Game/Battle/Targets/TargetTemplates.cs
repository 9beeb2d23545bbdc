/*
 * Builds the targets' scene objects, each listed as a path with the function that makes it. Every
 * builder goes through Make, which adds the board, colliders, body, hit effect and last the
 * TargetObject, then lets the caller arrange that component's fields. Place, times, speed and hit
 * points are not set here: TargetObject.SetUp takes them from a mission record.
 */
using System.Numerics;
using SableFen.Art.Effects;
using SableFen.Art.HardSurface;
using SableFen.Art.Targets;
using SableFen.Engine;
using SableFen.Game.Core;
using static SableFen.Game.Battle.Targets.TargetObject;

namespace SableFen.Game.Battle.Targets;

/// <summary>The targets by the names that their table gives them.</summary>
internal static class TargetTemplates
{
    public const string Folder = "Prefab/Item/";

    private const float Centimetre = 0.01f,
        Weight = 9f;

    private static readonly Color wood = Color.FromBytes(150, 112, 70),
        tin = Color.FromBytes(196, 200, 196);

    [TemplateList]
    private static IEnumerable<(string Path, Func<SceneObject> Build)> All() =>
        [
            (Folder + "Target_Butt", () =>
                Standing("Target_Butt", TargetModel.Butt, 92f, (0f, 92f, 68f, 68f), (0f, 40f, 44f, 80f))
            ),
            (Folder + "Target_Drifter", () =>
                Standing("Target_Drifter", TargetModel.Drifter, 120f, (0f, 92f, 44f, 176f), (0f, 140f, 122f, 36f))
            ),
            (Folder + "Target_Hound", () => Standing("Target_Hound", TargetModel.Hound, 50f, (0f, 42f, 104f, 60f))),
            (Folder + "Target_Gull", Gull),
            (Folder + "Target_Bullseye", Bullseye),
        ];

    /// <param name="middle">Height of what is aimed at.</param>
    /// <param name="boards">Centre and size of its colliders.</param>
    private static SceneObject Standing(
        string name,
        Mesh mesh,
        float middle,
        params (float X, float Y, float Width, float Height)[] boards
    ) => Make(name, mesh, wood, boards, made =>
        {
            // With this type the target swings up from flat when it shows and back down when it
            // leaves. Without it, Tilt does nothing and the board blinks instead.
            made.appeartype = AppearType.Rotate;
            made.middle = new Vector3(0f, middle * Centimetre, 0f);
        });

    /// <summary>
    /// appeartype keeps its first value, None, so the gull shows at once and blinks near the end of
    /// its time.
    /// </summary>
    private static SceneObject Gull() =>
        Make("Target_Gull", TargetModel.Gull, tin, [(0f, 4f, 62f, 34f)], made => made.destroytype = DestroyState.None);

    private static SceneObject Bullseye()
    {
        // Strip i takes the angle (i + 0.5) * 15 degrees. The first, at 7.5, is 1.98 radii wide
        // and 0.26 high; the last, at 82.5, is the reverse. The corners of every strip lie on the
        // circle.
        const int Strips = 6;
        float radius = TargetModel.Rings[^1];

        // Strips of growing width make up a round board: nothing sticks in the air at its corners.
        IEnumerable<(float, float, float, float)> board = Enumerable
            .Range(0, Strips)
            .Select(i => float.DegreesToRadians((i + 0.5f) * 90f / Strips))
            .Select(turn => (0f, 0f, 2f * radius * MathF.Cos(turn), 2f * radius * MathF.Sin(turn)));
        SceneObject root = Make("Target_Bullseye", TargetModel.Bullseye, Color.White, [.. board], _ => { });
        TargetObject target = root.Get<TargetObject>()!;
        target.marks =
        [
            .. TargetModel
                .Rings.Take((int)ColorIndex.White)
                .Select(
                    (ring, i) => new SceneObject($"Mark{i}", root) { LocalPosition = new Vector3(ring * Centimetre, 0f, 0f) }
                ),
        ];
        // Stays off until SetUp places it and switches it by the record's MiniCamera.
        target.miniCamera = new SceneObject("MiniCamera", root) { Active = false };
        target.miniCamera.Add<TargetView>();
        return root;
    }

    private static SceneObject Make(
        string name,
        Mesh mesh,
        Color splinters,
        (float X, float Y, float Width, float Height)[] boards,
        Action<TargetObject> arrange
    )
    {
        const float Thick = 0.1f;
        var root = new SceneObject(name) { Layer = GlobalLayers.DynamicObject };
        var figure = new SceneObject("Board", root);
        figure.Add<MeshRenderer>(drawer => (drawer.Mesh, drawer.Material) = (mesh, HardMaterial.Handled));
        foreach ((float x, float y, float width, float height) in boards)
        {
            root.Add<BoxCollider>(box =>
            {
                // The box reaches from z = -0.1 to 0. The hound's (0, 42, 104, 60) gives a centre
                // 0.42 m up and a size of 1.04 by 0.6 m.
                box.Centre = new Vector3(x * Centimetre, y * Centimetre, -Thick / 2f);
                box.Size = new Vector3(width * Centimetre, height * Centimetre, Thick);
            });
        }

        root.Add<Body>(body => (body.IsKinematic, body.Mass) = (true, Weight));
        var hit = new SceneObject("HitEffect", root);
        // White works as a switch: only the bull's-eye passes it, and gets scraps where the others
        // get chips.
        ParticleSystem scraps =
            splinters == Color.White
                ? ParticlePresets.Scraps(hit, splinters, splinters)
                : ParticlePresets.Chips(hit, splinters, 0.8f);
        // goObject is the board and not the root, so blinking hides the mesh while the root's
        // colliders stay.
        root.Add<TargetObject>(made =>
        {
            (made.goObject, made.hitEffect, made.hitEffect_Particle) = (figure, hit, scraps);
            arrange(made);
        });
        return root;
    }
}
