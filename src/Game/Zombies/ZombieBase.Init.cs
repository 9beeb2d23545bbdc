using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Limbs;

namespace SableFen.Game.Zombies;

/// <summary>From the pool to the scene: a new life set up step by step, and its appearance.</summary>
public abstract partial class ZombieBase
{
    /// <summary>Above the ground by less than a foot's thickness, or it would flicker.</summary>
    private const float ShadowHeight = 0.013f;

    private const int Unkillable = int.MaxValue;

    public InitState initZombieState;

    /// <summary>A start was asked for before the zombie was ready. It is tried again with every step.</summary>
    public bool willStartAction;

    public AppearanceType zombieAppType;
    public Vector3 zombieStartPos;

    /// <summary>Degrees about the vertical axis.</summary>
    public float zombieRotateY;

    /// <summary>Strikes as soon as it has appeared.</summary>
    public bool attackAfterAppear;

    public SceneObject? shadow;

    private Collider? volume;

    /// <summary>The collider of the whole body, for rough tests and for what it walks into.</summary>
    protected Collider? Volume => volume.Exists() ? volume : volume = Object.Get<Collider>();

    /// <summary>Of the whole body as it stands.</summary>
    public Vector3 BodyCentre => Volume is BoxCollider box ? Object.ToWorldPoint(box.Centre) : Object.Position + Vector3.UnitY;

    /// <summary>Binds it to a row of the table of zombies and begins a new life.</summary>
    /// <param name="biasHealth">Multiplies health and armour.</param>
    public virtual void Init(int zombieid, float biasHealth)
    {
        RefreshFastColliders();
        livingState = ZombieLivingState.ZOMBIE_DESPAWNED;
        zombieSbApEffControl ??= Object.Get<ZombieSbApEffControl>();
        FindShadow();
        livingState = ZombieLivingState.ZOMBIE_INITIALIZING;
        uuid = numbering.Value.Next++;
        willStartAction = isStartedAction = isDeadAlready = isDespawned = isDestroying = IsDeathReported = isSinking = false;
        hasGivenUpPlace = false;
        zombieConfig = VSystem.instance.GetConfigZombie().GetZombieRecord(zombieid)
            ?? throw new ArgumentException($"No zombie has the id {zombieid}.", nameof(zombieid));
        FillHealth(biasHealth);
        damage = zombieConfig.damage;
        attackSpeed = zombieConfig.attackSpeed;
        armor = (int)(zombieConfig.armor * biasHealth);
        speedRegenArmor = zombieConfig.speedRegenArmor * biasHealth;
        rightAimBoss = zombieConfig.rightAimBoss * biasHealth;
        SetVolume(false);
        initZombieState = InitState.INIT_STEP_BASE_1;
        ResetForReuse();
        if (isDead())
        {
            Log.Error($"Zombie {zombieid} ({zombieConfig.name}) is dead before its life begins.");
        }
    }

    /// <summary>One step of setting up. Kinds take part in the last three.</summary>
    public virtual void UpdateInit()
    {
        switch (initZombieState)
        {
            case InitState.INIT_STEP_BASE_1:
                SetShadow(true);
                Dress();
                RandomTexture();
                WearEventSkin();
                Object.LocalScale = zombieConfig.localScale;
                break;
            case InitState.INIT_STEP_BASE_2:
                myRagdollState = RagdollState.All & ~RagdollState.DeadNormally;
                RemoveRagdoll();
                break;
            case InitState.INIT_STEP_BASE_3:
                OnZombieInit?.Invoke();
                break;
            case InitState.INIT_STEP_BASE_4:
                listHpShow.Clear();
                indexShowHPBar = 0;
                saveOldHPBulletHit = totalHP;
                immortal_Timer = IMMORTAL_TIME;
                break;
            case InitState.INIT_STEP_SUB_1:
                BeginLife();
                break;
            case InitState.INIT_STEP_SUB_2:
                TakeManager();
                livingState = willStartAction ? livingState : ZombieLivingState.ZOMBIE_INIT_PENDING;
                break;
            case InitState.INIT_STEP_SUB_3:
                ShowModel();
                livingState = ZombieLivingState.ZOMBIE_INITIALIZED;
                break;
            default:
                return;
        }

        initZombieState++;
    }

    /// <summary>Asks it to appear. False when it cannot yet: it then remembers the wish and tries again with every step.</summary>
    public virtual bool StartAction(AppearanceType appType, Vector3 pos, float zombieRotate)
    {
        if (VSystem.instance.isGameEnded)
        {
            return false;
        }

        ForceDead = false;
        timeDead = 0f;
        zombieAppType = appType;
        zombieStartPos = pos;
        zombieRotateY = zombieRotate;
        if (livingState == ZombieLivingState.ZOMBIE_INIT_PENDING)
        {
            livingState = ZombieLivingState.ZOMBIE_LIVING;
        }

        if (!IsInitialized())
        {
            willStartAction = true;
            return false;
        }

        if (isJumpWindowAppear(appType) && !isARBonus)
        {
            zombieStartPos += new Vector3(Rng.Range(-0.5f, 0.5f), 0f, Rng.Range(-0.5f, 0.5f));
        }

        isStartedAction = true;
        SetVolume(true);
        _beHitPart.Clear();
        ShowHeadPumpkin(true, true);
        if (IsBoss())
        {
            // Not before he appears: a boss is set up while the battle loads, and no wave ends once there is one.
            game.boss = this;
            Tell(CombatEventType.BossAppeared);
        }

        Enter(appType);
        willStartAction = false;
        livingState = ZombieLivingState.ZOMBIE_LIVING;
        return true;
    }

    /// <summary>Puts it at its start and has its state manager, if it has one, play an appearance.</summary>
    public void Appear(AnimAppearType apType)
    {
        stateManager?.Appear(apType);
        Object.SetPose(zombieStartPos, Angles.ToRotation(new Vector3(0f, zombieRotateY, 0f)));
    }

    /// <summary>Installs the kind's usual state manager.</summary>
    public virtual void CacheStateManager() { }

    /// <summary>Gives it a state manager. One of exactly this type is used again.</summary>
    public void SetStateManager<T>()
        where T : ZombieStateManager, new()
    {
        if (stateManager?.GetType() == typeof(T))
        {
            stateManager.ReuseHandler(this);
        }
        else
        {
            stateManager?.Deactive();
            stateManager = new T();
            stateManager.SetHandler(this);
        }

        if (TimeScale != 1f)
        {
            stateManager.SetAnimationSpeed(TimeScale);
        }
    }

    public void ChangeStateManager<T>()
        where T : ZombieStateManager, new() => SetStateManager<T>();

    /// <summary>Fifth step of setting up: the kind forgets its last life.</summary>
    protected virtual void BeginLife() { }

    /// <summary>Sixth step: its state manager, or the state machine of a kind with an animation controller.</summary>
    protected virtual void TakeManager() => CacheStateManager();

    /// <summary>Seventh step. A kind whose meshes are always active leaves it empty.</summary>
    protected virtual void ShowModel() => ZombieModelData.instance.ActivateModel(ZOMBIE_TYPE, ModelStatus.Full, this);

    /// <summary>The start has been granted: the kind takes its place and plays its appearance.</summary>
    protected virtual void Enter(AppearanceType appType) => Appear(AnimAppearType.None);

    /// <summary>A boss's armour as his row gives it, and no weak point yet.</summary>
    protected void PutOnArmour(bool growsBack = true)
    {
        protector = armor > 0 ? new Protector(this, armor, armor / MathF.Max(speedRegenArmor, 0.01f), growsBack) : null;
        weakpoints.SetWeakPoints(1f);
        weakpoints.SetDisplay(weak_indicator, this);
    }

    protected void SetVolume(bool value)
    {
        if (Volume is { } form)
        {
            form.On = value;
        }
    }

    protected void SetShadow(bool value)
    {
        if (shadow.Exists())
        {
            shadow.Active = value;
        }
    }

    /// <summary>Nothing of what ended the last one may show in the next.</summary>
    private void ResetForReuse()
    {
        ForgetPace();
        beingFire = isAnimPause = false;
        onFireTime = -1f;
        onFireTakeDamageDelay = BurnTick;
        onFireDamage = 0;
        currentflame = false;
        isDeadByIceExplosion = isDeadImmediate = isHeadshot = IsShotByDrone = ForceDead = false;
        partDead = ZombiePart.None;
        misspart = ZombiePart.None;
        _beHitPart.Clear();
        behitCount = 0;
        curObs = null;
        isARBonus = attackAfterAppear = false;
        baseScore = 0;
        SetHighlightColor(null);
        if (IsBoss())
        {
            ShowHighlight();
        }
    }

    private void FillHealth(float bias)
    {
        totalHP = curTotalHP = Scaled(zombieConfig.totalHP);
        curHeadHP = Scaled(zombieConfig.headHP);
        curBodyHP = Scaled(zombieConfig.bodyHP);
        curLArmHP = Scaled(zombieConfig.lArmHP);
        curRArmHP = Scaled(zombieConfig.rArmHP);
        curLLegHP = Scaled(zombieConfig.lLegHP);
        curRLegHP = Scaled(zombieConfig.rLegHP);
        numOfDeadPart = 0;

        // A pool that a row leaves at 0 cannot be emptied, instead of killing at once.
        int Scaled(int hp) => hp * bias is > 0f and < int.MaxValue and var scaled && (int)scaled > 0 ? (int)scaled : Unkillable;
    }

    private void FindShadow()
    {
        if (shadow.Exists() || Object.Child("Shadow") is not { } found)
        {
            return;
        }

        // Real floors have real shadows.
        if (VSystem.instance.missiontype == MissionType.AR)
        {
            found.Destroy();
            return;
        }

        shadow = found;
        KeepShadowOnGround();
    }

    private void KeepShadowOnGround()
    {
        if (shadow.Exists() && shadow.LocalPosition.Y != ShadowHeight)
        {
            shadow.LocalPosition = shadow.LocalPosition with { Y = ShadowHeight };
        }
    }
}
