using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Player;
using SableFen.Game.Core;

namespace SableFen.Game.Battle.Places;

/// <summary>What a mission's table lets the camera show once the battle is won.</summary>
internal static class WinCutscenes
{
    private const float Seconds = 4.5f;

    /// <summary>Metres round him that fill the picture in the end.</summary>
    private const float Around = 5.5f;

    /// <summary>Fits any place: from the player's eyes, the view turns to the boss who has fallen and narrows.</summary>
    [Template("CutScene/AfterBoss")]
    private static SceneObject ToTheFallen()
    {
        var shot = new SceneObject("Cutscene");
        var eye = new SceneObject("Camera", shot);
        Camera lens = eye.Add<Camera>(camera => camera.FieldOfView = PlayerTemplate.SceneView);
        Quaternion before = default,
            after = default;
        float narrow = 0f;
        void Begin()
        {
            SceneObject player = VSystem.instance.player!.Object;
            Vector3 way = (Gameplay.instance.FallenBoss ?? player.ToWorldPoint(Vector3.UnitZ * 8f)) - player.Position;
            eye.SetPose(player.Position, player.Rotation);
            (before, after) = (player.Rotation, Angles.LookRotation(way));
            narrow = MathF.Min(PlayerTemplate.SceneView, 2f * float.RadiansToDegrees(MathF.Atan(Around / 2f / way.Length())));
        }

        void Move(float share)
        {
            eye.Rotation = Quaternion.Slerp(before, after, MathF.Min(share * 4f, 1f));
            lens.FieldOfView = float.Lerp(PlayerTemplate.SceneView, narrow, share * share * (3f - 2f * share));
        }

        shot.Add<Timeline>().At(0f, Begin).During(0f, Seconds, Move);
        return shot;
    }
}
