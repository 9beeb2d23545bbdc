using System.Numerics;
using SableFen.Engine;

namespace SableFen.Game.Battle.Places;

/// <summary>After a district's last boss the camera leaves the post and shows what has been won. Positions are the place's own.</summary>
internal static class WinCutscenes
{
    private const float Seconds = 4.5f;

    [Template("CutScene/ButchersRow")]
    private static SceneObject ButchersRow() =>
        Crane([new(0f, 1.7f, 0f), new(0f, 2f, 7f), new(0f, 5.4f, 17f)], new(0f, 1.2f, 12f), new(0f, 6f, 34f));

    [Template("CutScene/BlackWater")]
    private static SceneObject BlackWater() =>
        Crane([new(0f, 1.7f, 0f), new(-1f, 2f, 8f), new(-2f, 9f, 16f)], new(0f, 1.2f, 13f), new(5f, 5f, 60f));

    [Template("CutScene/ThePit")]
    private static SceneObject ThePit() =>
        Crane([new(19f, 1.7f, 30f), new(27f, 1.8f, 30f), new(29f, 8f, 35f)], new(35f, 0f, 30f), new(50f, 2.5f, 24f));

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
            eye.SetPose(at, Angles.LookRotation(Vector3.Lerp(firstLook, lastLook, t) - at));
        }

        Move(0f);
        shot.Add<Timeline>().During(0f, Seconds, Move);
        return shot;
    }
}
