using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Marks;
using SableFen.Game.Battle.Player;
using SableFen.Game.Config;
using SableFen.Game.Fx;
using SableFen.Game.Ui;
using SableFen.Game.Zombies.Hits;

namespace SableFen.Game.Battle.Pvp;

/// <summary>What bullets and grenades do to the fighter, and what the one who sent them scores.</summary>
public sealed partial class BattlePlayer
{
    /// <summary>Seconds for which the radar points at somebody who has hit the player.</summary>
    private const float MarkedSeconds = 1f;

    private const int ByGrenade = -1;

    /// <summary>Seconds between two cries.</summary>
    private const float CryPause = 0.4f;

    /// <summary>The limits of damage for somebody with this gear.</summary>
    public DamageLimitByGearRecord? damageLimited;

    /// <summary>Who killed the fighter last.</summary>
    public SceneObject? lastKiller;

    /// <summary>The last hit came while hiding: this cover is none.</summary>
    public bool gotShootFromBehind;

    /// <summary>The best hit of the shot or throw being resolved: one counts, however many pellets met.</summary>
    public int curPVPScoreInShot;

    private AttackerMark? attackerMark;
    private ePopup curPopup;
    private float criedAt;
    private Vector3 curPopupPos;

    /// <summary>Nothing reaches him, nor does anything once the match is paid.</summary>
    private bool IsOut => game.isGameEnded || sm.cur_state is STATE_APPEAR or STATE_DEAD;

    /// <summary>Protection ends with the battle.</summary>
    private bool IsUnhurt => InProtect && !game.endBattle;

    /// <summary>A shot met this piece of the figure.</summary>
    public void OnBehit(FastCollider piece)
    {
        if (
            IsOut
            || piece.hitObjects[0] is not BulletHit hit
            || (hit.source?.Get<BattlePlayer>() ?? game.player?.battlePlayer) is not { } shooter
            || shooter == this
        )
        {
            return;
        }

        if (IsUnhurt)
        {
            ControlEffectObject.instance?.HitProtectedZombie(Object, hit.hitPosition);
            SoundManager.instance.BulletDeflected(hit.hitPosition);
            return;
        }

        ZombieEffect.instance.PlayBeHitEffect(hit.hitPosition);
        Reflexes.Flinch(hit.hitPosition - shooter.Object.Position);
        int damage = RollDamage(shooter.currentWeapon?.rec.damage ?? 0);
        Hp = Math.Max(0, Hp - damage);
        GuiManager.instance.ShowDamage(damage, false, AimPoint, forceShow: true, Object, isByOthers: !IsYou && !shooter.IsYou);
        ShowHealth();
        if (IsYou)
        {
            shooter.MarkOnRadar();
            shooter.attackerMark ??= AttackerMark.Of(shooter);
            shooter.attackerMark?.Show();
        }
        else
        {
            gotShootFromBehind = sm.IsCurrentState(STATE_HIDE);
        }

        CryOut(hit.hitPosition);

        PlayerPartEnum part = piece.Object.Get<PlayerPart>()?.part ?? PlayerPartEnum.Body;
        if (part == PlayerPartEnum.Head)
        {
            shooter.AddScoreInShot(PVP_SCORE_HEAD_SHOT, ePopup.HeadShotPVP, hit.hitPosition);
        }
        else
        {
            shooter.AddScoreInShot(PVP_SCORE_BODY_SHOT, ePopup.ShotPVP, hit.hitPosition);
        }

        CheckDead(shooter, part, hit.hitPosition, isgrenade: false);
    }

    /// <summary>A grenade went off near the fighter.</summary>
    public void TakeDamage(BattlePlayer killer, int damage)
    {
        if (IsOut)
        {
            return;
        }

        if (IsUnhurt)
        {
            SoundManager.instance.BulletDeflected(Object.Position);
            return;
        }

        Hp = Math.Max(0, Hp - damage);
        ShowHealth();
        CryOut(AimPoint);
        killer.AddScoreInShot(PVP_SCORE_BODY_SHOT, ePopup.ShotPVP, AimPoint);
        CheckDead(killer, PlayerPartEnum.Body, AimPoint, isgrenade: true);
    }

    public void CheckDead(BattlePlayer killer, PlayerPartEnum part, Vector3 pos, bool isgrenade)
    {
        if (Hp > 0)
        {
            return;
        }

        Log.Info($"{killer.Object.Name} kill {Object.Name}");
        killer.killCount++;
        lastKiller = killer.Object;
        if (part == PlayerPartEnum.Head)
        {
            killer.AddScoreInShot(PVP_SCORE_HEAD_KILL, ePopup.HeadKillPVP, pos);
        }
        else
        {
            killer.AddScoreInShot(PVP_SCORE_KILL, ePopup.KillPVP, pos);
        }

        GuiManager.instance.pvpKillerLog.ShowPVPKiller(
            killer,
            this,
            isgrenade ? ByGrenade : killer.currentWeapon?.rec.idItem ?? ByGrenade
        );
        sm.SwitchState(STATE_DEAD);
    }

    public void AddScoreInShot(int score, ePopup popup, Vector3 pos)
    {
        if (curPVPScoreInShot < score)
        {
            (curPVPScoreInShot, curPopup, curPopupPos) = (score, popup, pos);
        }
    }

    /// <summary>All hits of a shot are known before the call that fired it returns.</summary>
    public void CheckPVPScoreAfterShot()
    {
        if (curPVPScoreInShot <= 0)
        {
            return;
        }

        Score += curPVPScoreInShot;
        if (IsYou)
        {
            GuiManager.instance.shotPopupController.shotPopup?.CreateShotEffect(curPopup, curPopupPos, curPVPScoreInShot);
        }

        curPVPScoreInShot = 0;
    }

    public void CheckPointAfterThrowGrenade() => CheckPVPScoreAfterShot();

    /// <summary>Ten percent up or down, then within the limits.</summary>
    private int RollDamage(int damage)
    {
        int rolled = damage + (int)(Rng.Range(-10, 10) / 100f * damage);
        return damageLimited?.Limit(rolled) ?? rolled;
    }

    private void MarkOnRadar()
    {
        // Markers are pooled: this one may point to somebody else by now.
        if (radar.Exists() && radar.timeDespawn > 0f && radar.Target == Object)
        {
            radar.timeDespawn = MarkedSeconds;
        }
        else
        {
            radar = GuiManager.instance.radaController.rada?.CreateRadaEffect(Object, MarkedSeconds);
        }
    }

    /// <param name="struck">Where the body was.</param>
    private void CryOut(Vector3 struck)
    {
        bool cries = Clock.Time - criedAt > CryPause;
        criedAt = cries ? Clock.Time : criedAt;
        if (!IsYou)
        {
            SoundManager.instance.RivalHit(struck, placeId, cries);
        }
        else if (cries)
        {
            SoundManager.instance.PlayerBehit();
        }
    }
}
