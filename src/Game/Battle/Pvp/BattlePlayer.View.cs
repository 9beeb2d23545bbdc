using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Battle.Marks;
using SableFen.Game.Core;
using SableFen.Game.Zombies.Hits;

namespace SableFen.Game.Battle.Pvp;

/// <summary>The player looks over his fighter's shoulder.</summary>
public sealed partial class BattlePlayer
{
    /// <summary>Free room around the camera, so that no wall cuts into the picture.</summary>
    private const float CameraRoom = 0.25f;

    private const float WarnEvery = 1f;

    /// <summary>Seconds since the last warning of low health.</summary>
    private float hpBlinking;

    private Vector3 cameraPlace;

    private void StepView()
    {
        cameraPlace += (camLocal - cameraPlace) * Eased(0.1f);
        PlaceCamera(controller!.mainCamera.Object);
        hpBlinking += Clock.Delta;
        if (MaxHP > 0 && Hp <= LowHealth * MaxHP && hpBlinking > WarnEvery)
        {
            hpBlinking = 0f;
            MainUIEvent.Instance?.ShowHpLowEffect(Hp / (float)MaxHP);
        }
    }

    /// <summary>As far back as walls allow.</summary>
    private void PlaceCamera(SceneObject camera)
    {
        Vector3 local = cameraPlace with { Z = -cameraPlace.Z };
        if (camera.Parent is { } eyes && local.Length() is > 1e-3f and var length)
        {
            Vector3 back = eyes.ToWorldPoint(local) - eyes.Position;
            if (
                Physics.SphereCast(eyes.Position, CameraRoom, back / length, out RayHit wall, length, GlobalLayersMask.GroundMask)
            )
            {
                local *= wall.Distance / length;
            }
        }

        camera.LocalPosition = local;
    }
}
