using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Marks;
using SableFen.Game.Battle.Player;
using SableFen.Game.Core;
using SableFen.Game.Ui;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Hits;

namespace SableFen.Game.Tests.Battle.Fights;

/// <summary>
/// A battle of the automatic player, who needs four to ten seconds for each kill, and gets up as often as he falls. It notes who
/// could not be reached, and who struck unseen.
/// </summary>
internal sealed class SlowFight
{
    private const float LeastPerKill = 4f,
        MostPerKill = 10f;

    /// <summary>Seconds for which somebody may be out of reach.</summary>
    private const float MostHidden = 60f;

    /// <summary>Between two looks at everybody, and before he answers the offer to get up.</summary>
    private const float Tick = 0.5f,
        Thinks = 1f;

    /// <summary>A share of the picture.</summary>
    private const float Shaken = 0.05f;

    /// <summary>In game time. Endless battles and those that nobody can lose go on until then.</summary>
    private const float Longest = 1500f;

    private readonly Random chance;
    private readonly Dictionary<ZombieBase, (int Life, float Since)> hidden = [];
    private readonly HashSet<SceneObject> marked = [];
    private readonly SortedSet<string> breaches = new(StringComparer.Ordinal);
    private readonly float longest;
    private int kills = -1,
        falls,
        health;
    private float fallen;

    /// <param name="longest">Seconds; 0 for as long as a battle may take.</param>
    public SlowFight(int seed, float longest = 0f)
    {
        chance = new Random(seed);
        this.longest = longest > 0f ? longest : Longest;
    }

    public IReadOnlyCollection<string> Breaches => breaches;

    /// <summary>Called after each frame.</summary>
    public Action? Stepped { get; init; }

    private static VSystem Game => VSystem.instance;

    private static Gameplay Battle => Gameplay.instance;

    private static PlayerController Player => Game.player!;

    /// <summary>From the first frame of the battle to its end. Returns how it went.</summary>
    public string Play()
    {
        float start = Clock.Time,
            looked = start;
        Game.autoPlay.isAutoPlayBattle = true;
        while (!Battle.IsDecided && Clock.Time - start < longest)
        {
            Hesitate();
            GetUp();
            Battle.victims.OrNone()?.Restore();
            marked.Clear();
            NoteArrows(); // The blow may turn the view, or end him.
            health = Player.curHP;
            Run.Current.Step();
            Stepped?.Invoke();
            if (Player.curHP < health)
            {
                NoteBlow();
            }

            if (Clock.Time - looked >= Tick)
            {
                looked = Clock.Time;
                NoteHidden();
            }
        }

        if (!Battle.IsDecided && longest >= Longest && Game.missiontype is not (MissionType.Endless or MissionType.AR))
        {
            breaches.Add($"does not end: {string.Join(", ", Living().Select(Describe))}");
        }

        return $"{(Battle.IsDecided ? $"{Battle.Result} {Battle.LossReason}".TrimEnd() : "open")} after {Clock.Time - start:0} s, "
            + $"wave {Battle.currWaveBattle + 1} of {Battle.numberWaveBattle}, {Battle.currentZombieDestroyed} of {Battle.totalZombie} down, {falls} falls";
    }

    private static IEnumerable<ZombieBase> Living() =>
        Game.zombilePool.zombiesSpawned.Where(zombie =>
            zombie is { livingState: ZombieLivingState.ZOMBIE_LIVING, isDeadAlready: false, isStartedAction: true }
        );

    private static string Describe(ZombieBase zombie)
    {
        Vector3 way = zombie.Object.Position - Player.Object.Position;
        float side = MathF.IEEERemainder(
            float.RadiansToDegrees(MathF.Atan2(way.X, way.Z)) - (Player.minimumX + Player.maximumX) / 2f,
            360f
        );
        return $"{zombie.Kind.Name} at {zombie.Object.Position:0.0}, {way.Length():0.0} m off and {side:0} degrees beside the middle of {Player.maximumX - Player.minimumX:0}, {zombie.stateManager?.currentState}";
    }

    /// <summary>Every kill takes a time of its own.</summary>
    private void Hesitate()
    {
        if (Battle.currentZombieDestroyed != kills)
        {
            kills = Battle.currentZombieDestroyed;
            Game.autoPlay.hand = AimProfile.Patient with
            {
                Hesitates = LeastPerKill + (MostPerKill - LeastPerKill) * chance.NextSingle(),
            };
        }
    }

    private void GetUp()
    {
        if (GuiManager.instance.reviveUIController.reviveUI is not { IsOpen: true } offer)
        {
            fallen = 0f;
            return;
        }

        fallen += Clock.RealDelta;
        if (fallen >= Thinks)
        {
            falls++;
            Game.AddPayMoney(offer.PriceNow);
            offer.OkClick();
        }
    }

    private void NoteArrows()
    {
        if (GuiManager.instance.radaController.rada is { } rada)
        {
            foreach (RadaObjectController arrow in rada.Object.GetAllBelow<RadaObjectController>())
            {
                if (arrow is { IsPointedAt: true, Target: { } target })
                {
                    marked.Add(target);
                }
            }
        }
    }

    /// <summary>What the dead had thrown may still hit him.</summary>
    private void NoteBlow()
    {
        if (Player.lastzombieattack is not { livingState: ZombieLivingState.ZOMBIE_LIVING, isDeadAlready: false } attacker)
        {
            return;
        }

        Vector3 way = attacker.headCollider!.Object.Position - Player.Object.Position;
        bool isHidden = Physics.RayCast(Player.Object.Position, way, out RayHit hit, way.Length(), GlobalLayersMask.GroundMask);
        if (!Player.CanAimAt(attacker) && (isHidden || !Player.CanFace(attacker)))
        {
            string cover = isHidden ? $", behind {hit.Object.Name} at {hit.Point:0.0}" : "";
            breaches.Add($"strikes from out of reach{cover}: {Describe(attacker)}");
        }

        NoteArrows();
        if (!marked.Contains(attacker.Object) && !attacker.fastColliders.Any(IsInPicture))
        {
            breaches.Add($"strikes unseen: {Describe(attacker)}");
        }
    }

    /// <summary>Or was before the blow shook the view.</summary>
    private static bool IsInPicture(FastCollider part) =>
        part.colliderNodes.Count > 0
        && Camera.Main!.ToViewport(part.colliderNodes[0].GetWorldCenter())
            is { Z: > 0f, X: > -Shaken and < 1f + Shaken, Y: > -Shaken and < 1f + Shaken };

    private void NoteHidden()
    {
        foreach (ZombieBase zombie in Living())
        {
            bool isSame = hidden.TryGetValue(zombie, out var last) && last.Life == zombie.uuid;
            if (!isSame || Player.isMoving || Player.AlreadyDead() || Player.CanAimAt(zombie))
            {
                hidden[zombie] = (zombie.uuid, Clock.Time);
            }
            else if (Clock.Time - last.Since > MostHidden)
            {
                breaches.Add($"out of reach since {last.Since:0} s: {Describe(zombie)}");
                hidden[zombie] = (zombie.uuid, float.PositiveInfinity);
            }
        }
    }
}
