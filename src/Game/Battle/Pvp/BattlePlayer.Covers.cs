using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Core;
using SableFen.Game.Fx;

namespace SableFen.Game.Battle.Pvp;

/// <summary>The cover that a fighter holds, and those that the player may run to.</summary>
public sealed partial class BattlePlayer
{
    /// <summary>Half the width in metres that a cover has to the player's look.</summary>
    public const float objWide = 2f;

    private const float Furthest = 1000f,
        IconDelay = 1.5f,
        IconHeight = 2f;

    private BattleObstacle? _hidingObs;
    private ObjectPool? poolRunSprite,
        poolEffUnFocus;
    private bool isShowEffUnFocus;

    /// <summary>Held, or run to.</summary>
    public BattleObstacle? hidingObs
    {
        get => _hidingObs;
        set
        {
            if (value == _hidingObs)
            {
                return;
            }

            if (_hidingObs?.hidingPlayer == this)
            {
                _hidingObs.hidingPlayer = null;
            }
            else if (_hidingObs != null)
            {
                Log.Error("Exiting player");
            }

            _hidingObs = value;
            value?.hidingPlayer = this;
            if (IsYou)
            {
                poolRunSprite?.DespawnAll();
                ShowEffFocus(false);
                StopRoutine(nameof(CreateMoveIcon));
                if (value != null)
                {
                    StartRoutine(CreateMoveIcon());
                }
            }
        }
    }

    /// <summary>The free cover that the player looks at. The HUD then shows its button to run.</summary>
    public BattleObstacle? lookingObs { get; set; }

    /// <summary>Of the covers in view, the nearest.</summary>
    public void CheckLookingObstacle()
    {
        lookingObs = null;
        if (controller is not { mainCamera.Object: var eye } || hidingObs == null)
        {
            return;
        }

        float nearest = Furthest;
        foreach (BattleObstacle cover in hidingObs.links)
        {
            Vector3 there = cover.Object.Position - eye.Position;
            float distance = there.Length();
            if (
                cover.hidingPlayer == null
                && distance < nearest
                && Degrees(eye.Forward, there) < MathF.Atan(objWide / distance) * 180f / MathF.PI
            )
            {
                (nearest, lookingObs) = (distance, cover);
            }
        }

        ShowFocus();
        ShowEffFocus(lookingObs == null);
    }

    /// <summary>The other way to choose: what the view's middle meets.</summary>
    public void CheckLookingObstacleRay()
    {
        lookingObs = null;
        if (
            controller is { mainCamera.Object: var eye }
            && Physics.RayCast(eye.Position, eye.Forward, out RayHit hit, Range, GlobalLayersMask.GroundMask)
            && hit.Object.GetAbove<BattleObstacle>() is { hidingPlayer: null } cover
            && (hidingObs == null || hidingObs.links.Contains(cover))
        )
        {
            lookingObs = cover;
            ShowEffFocus(false);
        }

        ShowFocus();
    }

    /// <summary>Marks every cover that the player could choose, until he looks at one.</summary>
    public void ShowEffFocus(bool isShow)
    {
        if (isShow == isShowEffUnFocus)
        {
            return;
        }

        isShowEffUnFocus = isShow;
        poolEffUnFocus?.DespawnAll();
        if (isShow)
        {
            foreach (BattleObstacle cover in hidingObs?.links ?? [])
            {
                if (cover.hidingPlayer == null)
                {
                    poolEffUnFocus?.Spawn(FighterTemplates.UnfocusMark)?.Position = cover.Object.Position;
                }
            }
        }
    }

    private void ShowFocus()
    {
        SceneObject focus = ParticleEffects.instance.effect_Focus_PvP;
        if (lookingObs is { } cover)
        {
            focus.Position = cover.Object.Position;
        }

        focus.Active = lookingObs != null;
    }

    private void HideMarks()
    {
        lookingObs = null;
        ShowFocus();
        ShowEffFocus(false);
        poolRunSprite?.DespawnAll();
    }

    private IEnumerator<Wait> CreateMoveIcon()
    {
        yield return Wait.Seconds(IconDelay);
        foreach (BattleObstacle cover in hidingObs?.links ?? [])
        {
            if (poolRunSprite?.Spawn(FighterTemplates.MoveIcon) is { } icon)
            {
                icon.Position = cover.Object.Position + new Vector3(0f, IconHeight, 0f);
                icon.Get<PVPMoveIcon>()!.obstacle = cover;
            }
        }
    }
}
