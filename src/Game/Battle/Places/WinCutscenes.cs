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

    /// <summary>Fits any place: from the player's eyes to where the boss who has fallen is well seen.</summary>
    [Template("CutScene/AfterBoss")]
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
}
