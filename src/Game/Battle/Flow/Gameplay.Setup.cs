using SableFen.Engine;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Battle.Scenery;
using SableFen.Game.Config;
using SableFen.Game.Core;

namespace SableFen.Game.Battle.Flow;

/// <summary>What the loading prepares: the battle's rows, its waves, then everything that stands ready when it begins.</summary>
public sealed partial class Gameplay
{
    /// <summary>The player's walks between stand points, by the wave that they come before.</summary>
    public List<PlayerMovingRecord> playerMovingRecords = [];

    /// <summary>Zombies come by a timetable; loose things of the place take part; a goal is set.</summary>
    public bool UseSpawnZombieV2,
        UsePhysicObjects,
        UseChallenge;

    /// <summary>Health added by the difficulty of a challenge.</summary>
    public int ChallengeBiasHealth;

    /// <summary>Health of zombies in the present block of an endless or AR battle.</summary>
    public float CurrEndlessBiasHealth = 1f,
        CurrARBiasHealth = 1f;

    private static VSystem game => VSystem.instance;

    private static ConfigManager tables => ConfigManager.instance;

    private static MainUIEvent? hud => MainUIEvent.Instance;

    public List<PlayerMovingRecord> getMovingList() => playerMovingRecords;

    public void InitBattleData()
    {
        CountPreparation();
        game.endBattle = false;
        currMission = game.GetCurMissionSelect();
        currBattle = game.GetCurBattle();
        ApplyFog();
        playerMovingRecords = currBattle == null ? [] : tables.configPlayerMoving.GetConfigsById(currBattle.PlayerMoveId);
        game.userData.countBattleInit = currBattle?.minbattleonmap ?? 0;
        missionID = currBattle?.missionID ?? 0;
        if (missionID == 0 && !isPvP())
        {
            missionID = Rng.Range(VDefine.MIN_IDMISSION_DAILY_BONUS, VDefine.MAX_IDMISSION_DAILY_BONUS);
        }

        ChooseRules();
    }

    /// <summary>Makes up the waves from the mission's rows.</summary>
    public void InitZombieWaves()
    {
        currZombieActive = 0;
        activeZombieCounts.Clear();
        ForgetCorpses();
        currWaveBattle = -1;
        switch (game.missiontype)
        {
            case MissionType.CrossbowEventTrialTarget:
                InitForSpecialWeaponTrial1();
                return;
            case MissionType.CrossbowEventTrialBullseye:
                InitForSpecialWeaponTrial4();
                return;
        }

        FindWaveRows();
        ListZombies();
        InitListIndex();
        CalculateAllZombieBattle();
    }

    /// <summary>Everything takes its place. Called once more by each replay.</summary>
    public void StartInitBattle()
    {
        game.isWin = false;
        holds.Clear();
        if (currBattle == null)
        {
            return;
        }

        SetLightmap(currBattle.lightmap);
        LoadWaveNormal();
        hud?.SetProgressVisible(true);
        hud?.waveBonusDialog.Shrink();
        game.player?.SetFuelDamage(currBattle.FuelDamage);
        PlaceProps();
        VEnvironment.instance.CreateEventObject();
        CountBeginning();
        totalReward.Clear();
        itemDrops.Clear();
        waveRewards.Clear();
        game.SeasonOfBattle?.Server.BeginBattle();
        if (isPvP())
        {
            InitBattlePlayers();
            deltaTimeRemainToRespawnBattleBox = BoxPeriod;
        }

        if (game.missiontype == MissionType.AR)
        {
            Smoke3.OrNone()?.Active = false;
        }
    }

    /// <summary>The battle record's light map is not applied: a region mission's own row chooses the light.</summary>
    private static void SetLightmap(int i) { }

    [LoadingStep(typeof(BattleLoading), 60, "Init Battle Data")]
    private static void PrepareBattle() => instance.InitBattleData();

    [LoadingStep(typeof(BattleLoading), 61, "Init Zombie Waves")]
    private static void PrepareWaves() => instance.InitZombieWaves();

    [LoadingStep(typeof(BattleLoading), 91, "Start Init Battle")]
    private static void PrepareStart() => instance.StartInitBattle();

    private void ChooseRules()
    {
        UseSpawnZombieV2 = UsePhysicObjects = UseChallenge = false;
        switch (game.missiontype)
        {
            case MissionType.Challenge:
                ReadChallengeMode();
                break;
            case MissionType.Normal
            or MissionType.Trial
            or MissionType.Sniper
            or MissionType.Frankenstein
            or MissionType.CrossbowEventTrialZombie
            or MissionType.RegionMission:
                UseSpawnZombieV2 = currBattle?.SpawnV2 == 1;
                UsePhysicObjects = currBattle?.PhysicObjects == 1;
                UseChallenge = true;
                SetupChallengeChecker(currBattle?.ChallengeId ?? 1);
                hud?.UpdateChallengeStatus();
                break;
        }
    }

    private void PlaceProps()
    {
        if (game.missiontype == MissionType.AR)
        {
            return;
        }

        if (game.missiontype == MissionType.Endless)
        {
            VEnvironment.instance.CreateEnvironment();
        }

        foreach (string part in currBattle!.numberEnvironment.Split('|'))
        {
            if (game.missiontype != MissionType.Endless && ushort.TryParse(part, out ushort spot))
            {
                VEnvironment.instance.CreateEnvironment(spot);
            }
        }
    }
}
