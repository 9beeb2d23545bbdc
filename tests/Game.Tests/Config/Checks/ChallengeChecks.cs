using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Events;

namespace SableFen.Game.Tests.Config;

/// <summary>A won challenge is followed by another of its gun, so each needs two, with goals that the screen can name.</summary>
public sealed class GunsHaveChallenges : ContentCheck
{
    public override IEnumerable<string> Faults() =>
        VDefine
            .GunChallengModeUnlocked.Where(gun => Tables.configChallengeMode.GetListChallengeByGunId(gun).Count < 2)
            .Select(gun => $"gun {gun} has fewer than two challenges")
            .Concat(Rows(Tables.configChallengeMode, row => Tables.configBattleChallengeMode.GetConfigByID(row.battleid)
                        is not { } battle
                        ? $"there is no battle {row.battleid}"
                    : battle.ChallengeId != row.challengeid ? $"its battle has another goal, {battle.ChallengeId}"
                    : Tables.configChallengeMission.GetConfigByID(row.challengeid) is not { challengetype: >= 1 and <= 3 }
                        ? $"nobody can read the goal {row.challengeid}"
                    : null));
}

/// <summary>The boss challenge has tables of its own, which name each other.</summary>
public sealed class BossChallengeIsComplete : ContentCheck
{
    private const string Folder = "DataEvents/Frankenstein/SubEvent_";

    public override IEnumerable<string> Faults()
    {
        var zombies = Load<ConfigZombie>("ConfigZombie");
        var waves = Load<ConfigMission>("ConfigMission");
        var health = Load<ConfigLazyEventBossChallengeBiasHealth>("ConfigBattleBiasHealth");
        int score = 0;
        return
        [
            .. Rows(Load<ConfigBattle>("ConfigBattle"), battle =>
                waves.GetConfigByMission(battle.missionID) is null ? $"mission {battle.missionID} has no waves" : null
            ),
            .. Rows(waves, wave => zombies.GetZombieRecord(wave.IDZombie) is null ? $"there is no zombie {wave.IDZombie}" : null),
            .. Rows(Tables.configItem, gun => health.GetConfigById(gun.idItem) is null ? "no health is given for it" : null),
            .. Rows(Load<ConfigLazyEventBossChallengeReward>("Reward"), row => row.Score <= score ? "its score does not rise"
                : LazyEventController.GetSpriteNameByRewardId(row.RewardId) == ""
                && row.RewardId != (int)LazyEventRewardEnum.GLOVE
                    ? $"{row.RewardId} is no reward"
                : (score = row.Score) == 0 ? "it is free"
                : null),
            .. Rows(Load<ConfigLazyEventFrankensteinSkin>("Skin"), skin =>
                zombies.GetZombieRecord(skin.ZombieId) is null
                    ? $"there is no zombie {skin.ZombieId}"
                    : Missing<Mesh>(skin.HeadMesh) ?? Missing<Mesh>(skin.SkinMesh) ?? Missing<Material>(skin.SkinMaterial)
            ),
        ];
    }

    private static T Load<T>(string name)
        where T : class, IConfigDataTable, new() => ConfigLoader.LoadDataConfigWithoutTryCatch<T>(Folder + name);

    private static string? Missing<T>(string name)
        where T : class => name == "null" || Assets.Load<T>($"DataEvents/{name}") != null ? null : $"there is no {name}";
}
