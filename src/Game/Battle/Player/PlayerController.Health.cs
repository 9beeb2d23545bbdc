using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Fx;
using SableFen.Game.Progression;
using SableFen.Game.Services;
using SableFen.Game.Tutorial;
using SableFen.Game.Ui;
using SableFen.Game.Zombies;

namespace SableFen.Game.Battle.Player;

/// <summary>Health, hits, death and revival.</summary>
public sealed partial class PlayerController
{
    private const int FirstMana = 25;

    /// <summary>Seconds for which nothing hurts after a grenade throw, a revival and the beginning of rage.</summary>
    public float timeImmortal = 3;

    /// <summary>Shown values that changed. The battle screen redraws them and clears these.</summary>
    public bool isChangeHP,
        isChangeMP,
        isChangeGrenadesCount,
        isChangeAidKitCount;

    /// <summary>Damage taken since rage last ended, armour not counted.</summary>
    public int dameTake;

    private int _maxHP,
        _curHP,
        _maxMP,
        _curMP,
        _regHP,
        _regMP;
    private float currentTimeImmortal;
    private double regTimeCounter;

    /// <summary>Against other players, what his fighter's gear gives.</summary>
    public int maxHP
    {
        get => battlePlayer?.MaxHP ?? _maxHP;
        set
        {
            if (battlePlayer == null)
            {
                _maxHP = value;
                isChangeHP = true;
            }
        }
    }

    public int curHP
    {
        get => battlePlayer?.Hp ?? _curHP;
        set
        {
            if (battlePlayer is { } fighter)
            {
                fighter.Hp = value;
            }
            else
            {
                _curHP = value;
            }

            isChangeHP = true;
        }
    }

    /// <summary>Health won back each second.</summary>
    public int regHP
    {
        get => _regHP;
        set
        {
            _regHP = value;
            isChangeHP = true;
        }
    }

    public int maxMP
    {
        get => _maxMP;
        set
        {
            _maxMP = value;
            isChangeMP = true;
        }
    }

    public int curMP
    {
        get => _curMP;
        set
        {
            _curMP = value;
            isChangeMP = true;
        }
    }

    public int regMP
    {
        get => _regMP;
        set
        {
            _regMP = value;
            isChangeMP = true;
        }
    }

    /// <summary>Of the profile, as are the aid kits.</summary>
    public int grenadesCount
    {
        get => game.grenadesCount;
        set
        {
            game.grenadesCount = value;
            isChangeGrenadesCount = true;
        }
    }

    public int aidKitCount
    {
        get => game.aidKitCount;
        set
        {
            game.aidKitCount = value;
            isChangeAidKitCount = true;
        }
    }

    public bool isDead() => curHP < 1;

    public bool AlreadyDead() => currentPlayerState == ePlayerState.Dead;

    /// <summary>A blow of zombies, or something that they threw.</summary>
    /// <param name="obj">The thrown thing.</param>
    public void BeHit(int dame, int myModel, ZombieBase? attacker, SceneObject? obj)
    {
        bool isProtected = game.isUseCheat && game.isUseCheatPlayerImmortal;
        if (
            isProtected
            || game.isGameEnded
            || Gameplay.instance.IsDecided
            || gun.IsRiding
            || currentPlayerState is ePlayerState.Immortal or ePlayerState.Dead
            || (int)game.curSceneID == 0
        )
        {
            return;
        }

        Gameplay battle = Gameplay.instance;
        battle.isAttacked = true;
        battle.CountPlayerBehit++;
        lastzombieattack = attacker;
        int felt = dame - (armor?.ReduceDame(dame) ?? 0);
        dameTake += felt;
        curHP -= felt;
        if (curHP <= 0 && TutorialManager.instance.IsImmortal(isPlayer: true))
        {
            curHP = 1;
        }

        if (curHP <= 0)
        {
            PlayerDead();
            GuiManager.instance.Show(GuiManager.instance.reviveUIController);
            return;
        }

        game.achievementManager.CheckProperty(AchievementType.BehitCount, battle.CountPlayerBehit);
        SoundManager.instance.PlayerBehit();
        ShowHit((ZombieModel)myModel, attacker, obj);
    }

    public void PlayerDead()
    {
        gun.ForgetKept();
        gun.StopShotting();
        currentPlayerState = ePlayerState.Dead;
        curHP = 0;
    }

    /// <summary>Who fell in the very frame in which he won is not dead.</summary>
    public void StandUp()
    {
        if (AlreadyDead())
        {
            currentPlayerState = ePlayerState.Nomal;
            curHP = 1;
        }
    }

    public void Revive(bool isUseGrenades)
    {
        lastAct = LastAction.Revive;
        currentPlayerState = ePlayerState.BeginImmortal;
        RefreshHpAndMp();
        if (isUseGrenades)
        {
            UseGrenades(Object.Position + (Flat(Object.Forward) * 4));
        }

        game.dailyQuestManager.Counter(DailyQuestType.RestoreLife);
    }

    /// <summary>Nothing hurts for a while.</summary>
    public void Immortal() => Become(ePlayerState.BeginImmortal);

    /// <param name="aidCountEffect">Shown on the screen while the kit works, as is the other.</param>
    public void UseAidKid(SceneObject? aidCountEffect, SceneObject? tweealphRestoreHPOB)
    {
        if (aidKitCount < 1 || curHP >= maxHP || AlreadyDead())
        {
            return;
        }

        aidKitCount--;
        TrackingManager.AidKitUsed();
        curHP = maxHP;
        game.questManager.Counter(QuestType.UseAID);
        game.dailyQuestManager.Counter(DailyQuestType.RestoreHealth);
        GetSocialManager.Instance.CaptureTriggerBoost(CaptureTrigger.BoostType.Aid, 0);
        ShowTweens(aidCountEffect);
        ShowTweens(tweealphRestoreHPOB);
    }

    public void PlusHeath(int value) => curHP = Math.Min(curHP + value, maxHP);

    /// <summary>Shows a part of the screen and plays all its movements from their beginning.</summary>
    internal static void ShowTweens(SceneObject? effect)
    {
        if (effect.Exists())
        {
            effect.Active = true;
            Tween.PlayAll(effect);
        }
    }

    /// <summary>Rage and walks may begin in the frame in which he falls. Only a revival raises the dead.</summary>
    private void Become(ePlayerState state) => currentPlayerState = AlreadyDead() ? ePlayerState.Dead : state;

    private void RefreshHpAndMp()
    {
        maxHP = game.GetTotalSkill().HP;
        curHP = maxHP;
        regHP = 0;
        curMP = FirstMana;
        powed = false;
    }

    private void Regenerate()
    {
        if (Clock.RealTime - regTimeCounter <= 1)
        {
            return;
        }

        regTimeCounter = Clock.RealTime;
        if (curHP < maxHP && regHP > 0 && !AlreadyDead())
        {
            curHP = Math.Min(curHP + regHP, maxHP);
        }

        if (curMP < maxMP)
        {
            curMP = Math.Min(curMP + regMP, maxMP);
        }
    }
}
