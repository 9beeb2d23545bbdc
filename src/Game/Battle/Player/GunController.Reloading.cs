using SableFen.Engine;
using SableFen.Game.Arsenal;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.PlayerData;
using SableFen.Game.Progression;

namespace SableFen.Game.Battle.Player;

/// <summary>Reloads. The clip is full when the hands have done their work, not by a clock.</summary>
public sealed partial class GunController
{
    private SoundSource? soundReload,
        soundLoad;

    /// <summary>The reload button. Fighters keep their presses themselves.</summary>
    public void PressReload()
    {
        if (VSystem.instance.isInPvpBattle() || IsAtHand || !KeepsForLater(DoReload))
        {
            DoReload();
        }
    }

    /// <summary>
    /// At once or not at all: an empty clip asks again in every frame. A full one needs nothing, and would only keep the hands busy.
    /// </summary>
    public void DoReload()
    {
        VSystem game = VSystem.instance;
        if (isEndBattle || IsRiding || IsShowingBuyArrow)
        {
            return;
        }

        if (game.isInPvpBattle())
        {
            game.player?.battlePlayer?.Reload();
            return;
        }

        if (!IsAtHand || curBullet >= clipSize)
        {
            return;
        }

        if (!isOneByOne && ModManager.Instance.IsActiveMod(ModType.InstantReload, checkWQ: true))
        {
            // The gun jerks as at a shot, which begins no burst.
            bool isInBurst = isStartShooting;
            curBullet = game.ReloadAmmo(curBullet, clipSize, gunID);
            Request(TwoHandStatus.ShootStart);
            isStartShooting = isInBurst;
            SoundManager.instance.GunShootStart(gunLoader?.configAnim);
        }
        else if (Reserve > 0)
        {
            if (isZoomIn)
            {
                ReloadFromScope();
            }
            else
            {
                BeginReload();
            }
        }
        else if (game.gameCurState != GameState.GAME_STATE_IGM && !game.isGamePaused && !game.isSoftPauseGame)
        {
            SoundManager.instance.GunEmptyReload(gunLoader?.configAnim);
        }
    }

    /// <summary>Reloads when the clip is empty.</summary>
    public void CheckAndReload()
    {
        VSystem game = VSystem.instance;
        if (curBullet > 0 || Reserve <= 0)
        {
            return;
        }

        if (!isOneByOne && game.curBoostItemUsed[(int)BoostItems.NeverReload])
        {
            curBullet = game.ReloadAmmo(curBullet, clipSize, gunID);
        }
        else
        {
            // While a reload runs, or another status forbids one, the next frames ask again by themselves.
            DoReload();
        }
    }

    private void BeginReload()
    {
        VSystem game = VSystem.instance;
        if (IsSniperGun())
        {
            MainUIEvent.Instance?.SetZoomValue(0f);
        }

        Request(TwoHandStatus.Reloading);
        soundReload = SoundManager.instance.GunReload(gunLoader?.configAnim);
        soundReload?.Pitch = reloadAnimSpeed; // In step with hands that a mod makes faster.
        game.questManager.Counter(QuestType.Reload);
        if (Gameplay.IsInstanceValid())
        {
            game.achievementManager.CheckProperty(AchievementType.KillZBSeriesNoReload, Gameplay.instance.CountZBDeadAtOneReload);
            Gameplay.instance.CountZBDeadAtOneReload = 0;
        }
    }

    private void OnReloadEnd()
    {
        FillClip();
        MainUIEvent.Instance?.ShowTargetPanel(0);
    }

    private void FillClip()
    {
        VSystem game = VSystem.instance;
        if (isOneByOne)
        {
            (curBullet, ArrowsLeft) = (Math.Min(1, curBullet + ArrowsLeft), 0);
            return;
        }

        bool isEndless = game.curBoostItemUsed[(int)BoostItems.NoLimitBullet] || game.missiontype == MissionType.Trial;
        curBullet = isEndless ? clipSize : game.ReloadAmmo(curBullet, clipSize, gunID);
    }

    /// <summary>They stand still with the hands.</summary>
    private void PauseReloadSounds(bool isPaused)
    {
        foreach (SoundSource? sound in (ReadOnlySpan<SoundSource?>)[soundReload, soundLoad])
        {
            if (isPaused)
            {
                sound?.Pause();
            }
            else
            {
                sound?.Resume();
            }
        }
    }

    private void StopReloadSounds()
    {
        soundReload?.Stop();
        soundLoad?.Stop();
        soundReload = soundLoad = null;
    }
}
