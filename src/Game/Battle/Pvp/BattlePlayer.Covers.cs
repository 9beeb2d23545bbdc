using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Battle.Marks;
using SableFen.Game.Core;
using SableFen.Game.Fx;

namespace SableFen.Game.Battle.Pvp;

/// <summary>The cover that a fighter holds, and those that the player may run to.</summary>
public sealed partial class BattlePlayer
{
    /// <summary>Half the width in metres that a cover has to the player's look.</summary>
    public const float objWide = 2f;

    private const float Furthest = 1000f,
        IconDelay = 1.5f;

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

    /// <summary>The free cover that the player looks at, at least roughly. The HUD then shows its button to run.</summary>
    public BattleObstacle? lookingObs { get; set; }

    /// <summary>Anywhere round the fighter.</summary>
    public bool HasFreeCover => hidingObs?.links.Exists(cover => cover.hidingPlayer == null) == true;

    /// <summary>Of the covers that the player looks at, or at whose signs, the nearest. Else the one whose sign is nearest to his aim.</summary>
    public void CheckLookingObstacle()
    {
        lookingObs = null;
        if (controller is not { mainCamera: { Object: var eye } camera } || hidingObs == null)
        {
            return;
        }

        BattleObstacle? besideAim = null;
        float nearest = Furthest,
            leastAside = float.MaxValue;
        foreach (BattleObstacle cover in hidingObs.links)
        {
            if (cover.hidingPlayer != null)
            {
                continue;
            }

            Vector3 there = cover.Object.Position - eye.Position,
                sign = PVPMoveIcon.PlaceOver(cover);
            float distance = there.Length(),
                aside = Degrees(eye.Forward, sign - eye.Position),
                allowed = MathF.Atan(objWide / distance) * 180f / MathF.PI;
            if (distance < nearest && MathF.Min(aside, Degrees(eye.Forward, there)) < allowed)
            {
                (nearest, lookingObs) = (distance, cover);
            }

            if (aside < leastAside && SceneMark.IsSeen(camera, sign))
            {
                (leastAside, besideAim) = (aside, cover);
            }
        }

        ShowEffFocus(lookingObs == null);
        lookingObs ??= besideAim;
        ShowFocus();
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
            if (poolRunSprite?.Spawn(FighterTemplates.MoveIcon, MainUIEvent.Instance?.sceneMarks) is { } icon)
            {
                icon.Get<PVPMoveIcon>()!.obstacle = cover;
            }
        }
    }
}
