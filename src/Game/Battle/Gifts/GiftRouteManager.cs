/*
 * Sends gifts along routes at intervals, holds them all for a time, and pays out those that are
 * shot. Init collects the routes and their timing rows; until then Step finds no row and does
 * nothing. In the Nomal state Step launches what is due, Stop freezes the gifts in flight and the
 * route clocks, and Start releases them for the next step. The flying list holds the gifts taken
 * from the pool, so they have to go back through Despawn, which keeps list and pool in step.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Battle.Scenery;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.PlayerData;

namespace SableFen.Game.Battle.Gifts;

/// <summary>Lets gifts fly along the routes below it. It stays idle until somebody who has placed routes calls <see cref="Init"/>.</summary>
public sealed partial class GiftRouteManager : SingletonMono<GiftRouteManager>
{
    public enum eState
    {
        Nomal,
        Stop,
        Start,
    }

    private const float BonusSeconds = 5f;

    private static readonly Dictionary<eTypeGiftReward, string> dicEffects = new()
    {
        [eTypeGiftReward.GameMoney] = GiftEffects.Cash,
        [eTypeGiftReward.PayMoney] = GiftEffects.Gold,
        [eTypeGiftReward.Grenades] = GiftEffects.Grenade,
        [eTypeGiftReward.AidKit] = GiftEffects.AidKit,
    };

    /// <summary>Templates by <see cref="eLuckyGift"/>.</summary>
    public string[] itemPrefabs = ["Prefab/Gift/Gift", "Prefab/Gift/SlowDownGift", "Prefab/Gift/PlusTime"];

    /// <summary>Seconds that a <see cref="eLuckyGift.SlowDownGift"/> holds the others.</summary>
    public float timeStop = 3f;

    public eState currentState;

    private readonly Dictionary<int, RouteInfo> routeInfo = [];
    private readonly List<SceneObject> flying = [];
    private VRoute[] routes = [];
    private float currentTimeStop;

    private static ObjectPool giftPool => ObjectPool.Named("RouteGifts");

    public void Init()
    {
        routes = [.. Object.GetAllBelow<VRoute>()];
        foreach (VRoute route in routes)
        {
            route.CalculateSegments();
        }

        routeInfo.Clear();
        // The key of a row is the position of its route in the array above. Without a
        // configuration no route is timed.
        foreach ((int index, ConfigGiftRouteRecord row) in ConfigManager.instance.configGiftRoute?.GetDicRecord() ?? [])
        {
            routeInfo[index] = new RouteInfo(row);
        }

        currentState = eState.Nomal;
    }

    public SceneObject? CreateGift(int index, float speed, eLuckyGift kind, Vector3 position)
    {
        // The route is tested first, so an index out of range or an invalid route takes nothing
        // from the pool.
        if (
            routes.ElementAtOrDefault(index) is not { isValid: true } route
            || giftPool.Spawn(itemPrefabs[(int)kind]) is not { } gift
        )
        {
            return null;
        }

        gift.SetPose(position, Angles.ToRotation(0f, Rng.Range(0, 360)));
        gift.Get<LuckyGiftController>()!.Init(index, speed, route);
        flying.Add(gift);
        SoundManager.instance.PlayAudio2D(VUtil.GetPathEffByID(EffectID.Gift));
        return gift;
    }

    /// <summary>All gifts stand still for a while.</summary>
    public void Stop()
    {
        currentState = eState.Stop;
        // Zero tells Step that the hold has yet to begin. A second call during a hold starts the
        // full time again.
        currentTimeStop = 0f;
    }

    /// <summary>A gift was shot: what it held is the player's at once.</summary>
    public void DestroyEnvironment(int index, SceneObject gift, eLuckyGift luckyGift)
    {
        SoundManager.instance.PlayAudio2D(VUtil.GetPathEffByID(EffectID.GetGift));
        switch (luckyGift)
        {
            case eLuckyGift.PlusTime:
                MainUIEvent.Instance?.PlusTimeGift(BonusSeconds);
                break;
            case eLuckyGift.SlowDownGift:
                Stop();
                break;
            // When no reward is drawn, the gift only makes its sound and vanishes.
            case eLuckyGift.Gift when ConfigManager.instance.configGiftRouteReward?.GetRadomReward() is { } reward:
                Grant(reward, gift.Position);
                break;
        }

        // Comes last, because Grant needs the gift's position before it returns to the pool. After
        // a SlowDownGift it also takes the shot gift off the list before the next Step holds the
        // others.
        Despawn(gift);
    }

    internal void Despawn(SceneObject gift)
    {
        flying.Remove(gift);
        giftPool.Despawn(gift);
    }

    protected override void Step()
    {
        switch (currentState)
        {
            case eState.Nomal:
                foreach ((int index, RouteInfo info) in routeInfo)
                {
                    if (info.IsDue(Clock.Delta))
                    {
                        CreateGift(index, info.speed, PickKind(), Vector3.Zero);
                        // Runs even if CreateGift returned null, so an unusable route waits its
                        // interval instead of trying in each step.
                        info.UpdateSpawn();
                    }
                }

                break;
            case eState.Stop:
                // With steps of 0.5 s and a timeStop of 3, the first step holds the gifts, the
                // sixth reaches 3 and sets Start, the seventh releases them, and the eighth may
                // launch again.
                if (currentTimeStop == 0f)
                {
                    Hold(true);
                }

                currentTimeStop += Clock.Delta;
                currentState = currentTimeStop >= timeStop ? eState.Start : currentState;
                break;
            case eState.Start:
                Hold(false);
                currentState = eState.Nomal;
                break;
        }
    }

    protected override void Destroyed()
    {
        // Works on a copy, because Despawn removes from the list during the loop.
        foreach (SceneObject gift in flying.ToArray())
        {
            Despawn(gift);
        }
    }

    private static eLuckyGift PickKind() =>
        Rng.Range(0, 100) switch
        {
            < 34 => eLuckyGift.SlowDownGift,
            < 67 => eLuckyGift.PlusTime,
            _ => eLuckyGift.Gift,
        };

    private static void Grant(ConfigGiftRouteRewardRecord reward, Vector3 place)
    {
        VSystem game = VSystem.instance;
        switch (reward.typeGiftReward)
        {
            case eTypeGiftReward.GameMoney:
                game.AddGameMoney(reward.value, TradeFeature.DropOnMap);
                break;
            case eTypeGiftReward.PayMoney:
                game.AddPayMoney(reward.value, TradeFeature.DropOnMap);
                break;
            case eTypeGiftReward.Grenades:
                game.player!.grenadesCount += reward.value;
                break;
            case eTypeGiftReward.AidKit:
                game.player!.aidKitCount += reward.value;
                break;
            default:
                // Leaves before the lookup below, which would throw for a kind without an entry. A
                // new case here needs its effect in dicEffects too.
                return;
        }

        if (EffectPoolManager.instance.SpawnEff(dicEffects[reward.typeGiftReward]) is { } glow)
        {
            glow.Position = place;
        }
    }

    private void Hold(bool still)
    {
        MainUIEvent.Instance?.CountingTimeGift = !still;
        foreach (SceneObject gift in flying)
        {
            LuckyGiftController flight = gift.Get<LuckyGiftController>()!;
            if (still)
            {
                flight.Stop();
            }
            else
            {
                flight.Move();
            }
        }
    }
}
