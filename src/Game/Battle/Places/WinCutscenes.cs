using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Player;
using SableFen.Game.Core;

namespace SableFen.Game.Battle.Places;

/// <summary>After a boss the camera leaves the post and shows what has been won. Positions are the place's own.</summary>
internal static class WinCutscenes
{
    /// <summary>For a boss whose mission names no cutscene of its own.</summary>
    public const string AfterBoss = "AfterBoss";

    private const float Seconds = 4.5f;

    /// <summary>Metres from the player's eyes to over the heads of his attackers: they still stand before him.</summary>
    private const float OverHeads = 0.9f;

    [Template("CutScene/ButchersRow")]
    private static SceneObject ButchersRow() =>
        Crane([new(0f, 1.7f, 0f), new(0f, 2f, 7f), new(0f, 5.4f, 17f)], new(0f, 1.2f, 12f), new(0f, 6f, 34f));

    [Template("CutScene/BlackWater")]
    private static SceneObject BlackWater() =>
        Crane([new(0f, 1.7f, 0f), new(-1f, 2f, 8f), new(-2f, 9f, 16f)], new(0f, 1.2f, 13f), new(5f, 5f, 60f));

    [Template("CutScene/ThePit")]
    private static SceneObject ThePit() =>
        Crane([new(19f, 1.7f, 30f), new(27f, 1.8f, 30f), new(29f, 8f, 35f)], new(35f, 0f, 30f), new(50f, 2.5f, 24f));

    /// <summary>Fits any place: from the player's eyes to where the boss who has fallen is well seen.</summary>
    [Template("CutScene/" + AfterBoss)]
    private static SceneObject ToTheFallen()
    {
        var shot = new SceneObject("Cutscene");
        var eye = new SceneObject("Camera", shot);
        eye.Add<Camera>(camera => camera.FieldOfView = PlayerTemplate.SceneView);
        VictoryFlight flight = default;
        Quaternion look = default;
        void Begin()
        {
            SceneObject player = VSystem.instance.player!.Object;
            look = player.Rotation;
            flight = VictoryFlight.Find(player.Position, Gameplay.instance.FallenBoss ?? player.ToWorldPoint(Vector3.UnitZ * 8f));
        }

        void Move(float share)
        {
            Vector3 at = flight.At(share);
            eye.SetPose(at, Quaternion.Slerp(look, Angles.LookRotation(flight.Fallen - at), MathF.Min(share * 4f, 1f)));
        }

        shot.Add<Timeline>().At(0f, Begin).During(0f, Seconds, Move);
        return shot;
    }

    /// <summary>Up within the first fifth, before the camera has come to them, and slowly back onto its path.</summary>
    private static float Lift(float share)
    {
        float rise = MathF.Min(share * 5f, 1f);
        return rise * rise * (3f - 2f * rise) * (1f - share);
    }

    /// <summary>A crane shot along a quadratic Bezier curve, panning from one point to another.</summary>
    private static SceneObject Crane(Vector3[] curve, Vector3 firstLook, Vector3 lastLook)
    {
        var shot = new SceneObject("Cutscene");
        var eye = new SceneObject("Camera", shot);
        eye.Add<Camera>();
        void Move(float share)
        {
            float t = share * share * (3f - 2f * share);
            Vector3 at = Vector3.Lerp(Vector3.Lerp(curve[0], curve[1], t), Vector3.Lerp(curve[1], curve[2], t), t);
            at.Y += OverHeads * Lift(share);
            eye.SetPose(at, Angles.LookRotation(Vector3.Lerp(firstLook, lastLook, t) - at));
        }

        Move(0f);
        shot.Add<Timeline>().During(0f, Seconds, Move);
        return shot;
    }
}
