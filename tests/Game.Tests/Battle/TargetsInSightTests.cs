/*
 * Loads each built place and checks with VEnvironment.IsInSight that its targets can be seen from
 * the player's post. Each battle fought there must have all its numbered objects in sight, while
 * each post needs just one of the scene's event positions. Misses are gathered and asserted at the
 * end, so one failure names them all.
 */
using SableFen.Engine;
using SableFen.Game.Battle.Places;
using SableFen.Game.Battle.Scenery;
using SableFen.Game.Config;
using SableFen.Game.Core;

namespace SableFen.Game.Tests.Battle;

/// <summary>What a battle puts out to be shot can be seen from the post where it is fought.</summary>
public sealed class TargetsInSightTests : IDisposable
{
    private readonly Run run = new();

    private static ConfigManager Tables => ConfigManager.instance;

    public void Dispose() => run.Dispose();

    [Theory]
    [ClassData(typeof(BuiltPlaces))]
    public void Every_target_can_be_shot_from_its_post(SceneID scene)
    {
        var faults = new List<string>();
        Scenes.Load((int)scene);
        var events = new ConfigEnvironmentPosition();
        events.LoadFromAssetPath("DataEvents/Configs/ConfigEventObjectPosition");
        ConfigPlayerPositionRecord? Stand(int post) => Tables.configPlayerPos.GetConfigBySceneId((ushort)scene, (ushort)post);

        foreach (ConfigBattle table in (ConfigBattle[])[Tables.ConfigBattleCampaign, Tables.configBattle])
        {
            foreach (BattleConfig battle in table.records)
            {
                // A battle whose position is not in the table gives null here, which equals no
                // scene number, so it is passed over too.
                if (Tables.configPosition.GetConfigByID(battle.idPosition)?.idScene != (int)scene)
                {
                    continue;
                }

                // Empty pieces are dropped because ushort.Parse would throw on them.
                foreach (string id in battle.numberEnvironment.Split('|', StringSplitOptions.RemoveEmptyEntries))
                {
                    var spot = Tables.configEnvironmentPosition.GetConfigById(ushort.Parse(id))!;
                    if (!VEnvironment.IsInSight(Stand(battle.PlayerPos)!, spot.position))
                    {
                        faults.Add($"battle {battle.battleInfoID}, post {battle.PlayerPos}: tank {id}");
                    }
                }
            }
        }

        // Posts count from 1 and must follow without a gap, since the loop ends at the first
        // number that has no record.
        for (int post = 1; Stand(post) is { } stand; post++)
        {
            if (!events.GetConfigByIDScene((ushort)scene)!.Exists(spot => VEnvironment.IsInSight(stand, spot.position)))
            {
                faults.Add($"post {post}: nothing for a live event's quest");
            }
        }

        Assert.Empty(faults);
    }
}
