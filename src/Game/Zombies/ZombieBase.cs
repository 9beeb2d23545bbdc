using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Config;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Hits;
using SableFen.Game.Zombies.Kinds;
using SableFen.Game.Zombies.Limbs;

namespace SableFen.Game.Zombies;

/// <summary>
/// A zombie, whatever its kind. The pool hands it out with <see cref="Init"/>; it sets itself up over the next steps,
/// appears when the battle calls <see cref="StartAction"/>, takes hits, dies once and returns to the pool.
/// Each concern has a file of its own.
/// </summary>
public abstract partial class ZombieBase : Component
{
    /// <summary>Seconds for which a bonus zombie of AR battles cannot be hurt.</summary>
    public const float IMMORTAL_TIME = 4f;

    private static readonly RunSlot<Numbering> numbering = new(() => new Numbering());

    /// <summary>Counted up over the whole run: no two lives share a number.</summary>
    public int uuid;

    /// <summary>
    /// No two throats of a pack are as long, and each keeps its own. Added to the pitch of a sound. People differ by their
    /// <see cref="Speaker"/> instead.
    /// </summary>
    public float OwnPitch => Kind.People != null ? 0f : ((uuid * 5 % 11) - 5) * 0.03f;

    /// <summary>Which of its kind's voices it has: that of the person whom it looks like.</summary>
    public int Speaker { get; private set; }

    /// <summary>In real time: its throat is busy until then.</summary>
    public double CriesUntil { get; set; }

    public string id = "",
        nameZombie = "";
    public int equipType;

    /// <summary>Its row in the table of zombies. Set from <see cref="Init"/> on.</summary>
    public ZombieRecord zombieConfig = null!;

    public int damage;

    /// <summary>Milliseconds between two attacks.</summary>
    public int attackSpeed;

    /// <summary>Receivers of hits that put themselves here.</summary>
    public ZombiePartDetectOnHit? headPart,
        bodyPart;

    public ZombieEquipment? zombieEquipment;
    public ZombieSbApEffControl? zombieSbApEffControl;

    public FastCollider? headCollider;
    public IReadOnlyList<FastCollider> fastColliders = [];

    public ZombieStateManager? stateManager;
    public AnimationManager? animManager;
    public bool isAnimPause;

    public ZombieLivingState livingState;
    public bool isStartedAction,
        isDeadAlready,
        isDespawned;

    /// <summary>Shown over a weak part. Set in the template.</summary>
    public SceneObject? weak_indicator;

    /// <summary>Worth this much in AR battles.</summary>
    public int baseScore;

    public bool isARBonus;

    /// <summary>The battle's lightning has chosen it already.</summary>
    public bool lighting;

    protected ZombieBase() => weakpoints = new WeakPoints();

    public event Action? OnZombieInit;

    /// <summary>It has died, and the battle knows.</summary>
    public event Action? OnZombieDie;

    /// <summary>It leaves the scene; the battle hears of it next.</summary>
    public event Action? OnZombieDestroyed;

    /// <summary>Forgets its subscribers at the end of each life.</summary>
    public event Action? OnSpeedChanged;

    public event Action? OnMissPartChange;

    /// <summary>A part was hit by a shot and lost so much of the total health.</summary>
    public event Action<ZombiePartDetectOnHit, int>? OnZombiePartHit;

    /// <summary>A shot has taken health from a part.</summary>
    public event Action<ZombiePart, int>? OnHpDecreased;

    public abstract ZombieModel ZOMBIE_TYPE { get; }

    public ZombieKind Kind => ZombieKinds.Of(ZOMBIE_TYPE)!;

    public bool IsInitialized() => !isDespawned && initZombieState == InitState.INIT_END;

    public ZombieLivingState GetLivingState() => livingState;

    public ZombieModel GetZombieType() => ZOMBIE_TYPE;

    public bool IsBoss() => Kind.IsBoss;

    public static bool IsBossModel(ZombieModel type) => ZombieKinds.Of(type)?.IsBoss == true;

    /// <summary>The text with the name of a kind.</summary>
    public static int GetStringNameId(ZombieModel zombietype) => (ZombieKinds.Of(zombietype) ?? DrifterKind.Kind).NameId;

    public bool CanEffectByFlame() => Kind.CatchesFire;

    public static bool isJumpWindowAppear(AppearanceType appType) =>
        appType is >= AppearanceType.Jump_Window_1 and <= AppearanceType.Jump_Window_4;

    public void SetBaseScore(int score) => baseScore = score;

    public void SetARBonus(bool isBonus) => isARBonus = isBonus;

    /// <summary>The battle passes on what happens to it. A zombie that is only shown is in none.</summary>
    internal void Tell(CombatEventType type, ZombiePart part = default, AnimSkill skill = default, Skill_Type ability = default)
    {
        if (Gameplay.IsInstanceValid())
        {
            battle.Tell(
                new CombatEvent(type, this)
                {
                    Part = part,
                    Skill = skill,
                    Ability = ability,
                }
            );
        }
    }

    /// <summary>Where texts about it stand.</summary>
    public Vector3 AboveHead(float metres) => (headCollider.OrNone()?.Object ?? Object).Position + Vector3.UnitY * metres;

    public void ThrowZombiePartHitEvent(ZombiePartDetectOnHit part, int dam) => OnZombiePartHit?.Invoke(part, dam);

    /// <summary>Collects its hit geometry anew: call it when the model has changed.</summary>
    public void RefreshFastColliders() => fastColliders = Object.GetAllBelow<FastCollider>(hidden: true);

    private sealed class Numbering
    {
        public int Next;
    }
}
