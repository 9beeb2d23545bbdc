/*
 * Builds the field of a battle between players, picks covers for them, spreads grenade damage and
 * times the supplies. InitBattlePlayers fills obstaclesInPvp and playersInPvp, and the other
 * methods work on these two lists, so it has to come first. From then on Step calls
 * UpdatePvPBattleBox, which counts deltaTimeRemainToRespawnBattleBox down and refills the covers
 * through ReSpawnPvPBattleBoxes.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Player;
using SableFen.Game.Battle.Pvp;

namespace SableFen.Game.Battle.Flow;

/// <summary>Battles between players: the fighters, their covers, and the supplies on them.</summary>
public sealed partial class Gameplay
{
    /// <summary>Seconds between two deliveries of supplies.</summary>
    private const float BoxPeriod = 45f;

    private const float NoBoxes = -1f;

    public readonly List<BattlePlayer> playersInPvp = [];
    public readonly List<BattleObstacle> obstaclesInPvp = [];

    /// <summary>-1 while nobody delivers.</summary>
    public float deltaTimeRemainToRespawnBattleBox = NoBoxes;

    private readonly List<BattleObstacle> arr = [];

    public void AddPvpPlayer(BattlePlayer p) => playersInPvp.Add(p);

    public List<BattlePlayer> GetBattlePlayers() => playersInPvp;

    public List<BattleObstacle> GetBattleObstacles() => obstaclesInPvp;

    /// <summary>A free cover next to this one, or any free one.</summary>
    public BattleObstacle? FindSafeObstacle(BattleObstacle? from)
    {
        // The list is reused by each call, so the finds of the last one have to go first.
        arr.Clear();
        // With no starting cover the whole place is searched. With one, only its links are: if
        // those are all taken the result is null, not a free cover farther off.
        foreach (BattleObstacle cover in from?.links ?? obstaclesInPvp)
        {
            if (cover.hidingPlayer == null)
            {
                arr.Add(cover);
            }
        }

        return arr.Count == 0 ? null : arr[Rng.Range(0, arr.Count - 1)];
    }

    public void ReSpawnPvPBattleBoxes()
    {
        foreach (BattleObstacle cover in obstaclesInPvp)
        {
            if (cover.hidingPlayer == null && !cover.isBattleBoxVisible && Rng.Range(0, 100) < PvPBattleBox.Chance)
            {
                cover.battleBox.ReSpawn();
            }
        }
    }

    /// <summary>Hurts all around it but the one who threw it.</summary>
    public void OnGrenadeExploPvP(GrenadesController g)
    {
        if (!isPvP() || g.owner?.Get<BattlePlayer>() is not { } thrower)
        {
            return;
        }

        // Has to be zeroed before the hits; CheckPointAfterThrowGrenade waits until the last of
        // them is dealt.
        thrower.curPVPScoreInShot = 0;
        foreach (BattlePlayer other in playersInPvp)
        {
            if (other != thrower && Vector3.Distance(other.Object.Position, g.Object.Position) <= thrower.grenadeRadius)
            {
                // A share of the victim's full health, the same at any distance within the radius:
                // 0.5 against a MaxHP of 201 gives 100, as the cast drops the fraction.
                other.TakeDamage(thrower, (int)(thrower.grenadeDamage * other.MaxHP));
            }
        }

        thrower.CheckPointAfterThrowGrenade();
    }

    /// <summary>Covers first, then everybody who will look for one.</summary>
    private void InitBattlePlayers()
    {
        if (Find.Named(PVPObstacleMng.ObjectName)?.Get<PVPObstacleMng>() is not { } place)
        {
            Log.Error($"Scene {game.curSceneID} has no {PVPObstacleMng.ObjectName}: nobody can fight here.");
            return;
        }

        place.Init();
        place.obj?.CollectBelow(obstaclesInPvp);
        // A second pass, so that all covers are listed before the first one is linked.
        foreach (BattleObstacle cover in obstaclesInPvp)
        {
            cover.Generate2DirLinks();
        }

        for (int i = 0; i < game.pvpManager.GetBotSize(); i++)
        {
            SceneObject body = Templates.Create(FighterTemplates.Fighter)!;
            body.Name = $"Player{i}";
            BattlePlayer fighter = body.Get<BattlePlayer>()!;
            // Numbers start at 1, names and bots at 0: bot 0 is called Player0 and gets number 1.
            fighter.initWithAI(i + 1, game.pvpManager.GetBot(i));
            AddPvpPlayer(fighter);
        }
    }

    private void UpdatePvPBattleBox()
    {
        // Comparing floats exactly works here because the mark is assigned, not calculated, and a
        // countdown that falls below zero is set anew within the same call.
        if (deltaTimeRemainToRespawnBattleBox == NoBoxes)
        {
            return;
        }

        deltaTimeRemainToRespawnBattleBox -= Clock.RealDelta;
        if (deltaTimeRemainToRespawnBattleBox <= 0f)
        {
            ReSpawnPvPBattleBoxes();
            deltaTimeRemainToRespawnBattleBox = BoxPeriod;
        }
    }
}
