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

    /// <summary>How much thicker they make him.</summary>
    private const float Clothes = 1.4f;

    /// <summary>Seconds since the last warning of low health.</summary>
    private float hpBlinking;

    private Vector3 cameraPlace;

    /// <summary>What his own fighter hides of the picture: a box for each limb, with room for clothes.</summary>
    internal void AddOutline(Camera camera, List<Area> boxes)
    {
        foreach (FastCollider piece in colliders)
        {
            foreach (FastColliderNode limb in piece.colliderNodes)
            {
                if (OutlineOf(camera, limb) is { } box)
                {
                    boxes.Add(box);
                }
            }
        }
    }

    /// <summary>None of a limb that reaches behind the eye: with a wall at his back, his legs are there.</summary>
    private static Area? OutlineOf(Camera camera, FastColliderNode limb)
    {
        Vector3 one = SceneMark.OnScreen(camera, limb.GetWorldFirstPt()),
            other = SceneMark.OnScreen(camera, limb.GetWorldLastPt()),
            edge = SceneMark.OnScreen(camera, limb.GetWorldFirstPt() + (camera.Object.Up * limb.GetWorldRadius() * Clothes));
        if (one == SceneMark.Away || other == SceneMark.Away)
        {
            return null;
        }

        float thick = (edge - one).Length();
        return Area.Edges(
            (MathF.Min(one.X, other.X) - thick) * Display.UnitsPerMetre,
            (MathF.Max(one.Y, other.Y) + thick) * Display.UnitsPerMetre,
            (MathF.Max(one.X, other.X) + thick) * Display.UnitsPerMetre,
            (MathF.Min(one.Y, other.Y) - thick) * Display.UnitsPerMetre
        );
    }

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
