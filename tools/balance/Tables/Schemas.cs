namespace SableFen.Balance.Tables;

/// <summary>Every table that this sheet writes, column by column, in the game's order.</summary>
public static class Schemas
{
    private const string Both = ":int=0 ";

    public static readonly Schema Weapons = Schema.Of(
        "Config/AllItem/ConfigWeapon_5.3",
        """
        idItem:int idName:int levelUnlock:short picName gunType:short fakeAttributes gunTypeSpecial:short range:ushort
        stability:ushort zoomSight:ushort recoil:ushort shootType:bool price:int priceType:byte priceSale:int isDefault:byte
        idDes:int priceUnlock:int priceTypeUnlock:byte timeReload:int powerRate:int animName materialName prefabName
        """
    );

    public static readonly Schema GunStats = Schema.Of(
        "Config/AllItem/ConfigUpgradeWeapon_5.15",
        "idItem:byte=0 level:int=0 lockUpByRank"
            + Both
            + "damage"
            + Both
            + "damage_PvP"
            + Both
            + """
            maxClip:ushort=0 maxClip_PvP:ushort=0 price:int=0 priceType:byte=0 fireRate:ushort=0 fireRate_PvP:ushort=0
            radius:float=0 radius_PvP:float=0 radiusCast:float=0 radiusCast_PvP:float=0 gunType:byte=0 gunEffect:byte=0
            angle:byte=0 bulletCount:byte=0 dameTaken:byte=0 fatalPercent:byte=0 progressShow ammoPrice:ushort=0
            ammoPriceType:byte=0 alphaUpRadius:byte=0 alphaDownRadius:byte=0 alphaDownRadius_PvP:byte=0
            canHoldBtnToFire:bool=False penetrateLimit:byte=0 armorPiercing:bool=False trailSize:float=0
            ragdollPercent:int=100 ragdollDistance:byte=0 ragdollForce:float=0 typeTarget:name spriteCenter:byte=0
            spriteUp:byte=0 upLocalY:byte=0 spriteUpRight:byte=0 upRightLocalY:byte=0 SoLuongDanTangOH100:int=100
            GiaSuaSungOH100:uint=100 ThoiGianNguoiOH100:int=100 DamageDesOH instantKillOnHeadRate:float=0
            instantKillOnBodyRate:float=0 iceBulletRate:float=0 arrowVelocity:float=0 arrowSpeedRatio:float=0
            arrowSize:float=0 arrowTrailSize:float=0
            """
    );

    public static readonly Schema GunParts = Schema.Of(
        "Config/AllItem/ConfigWeaponPart_5.15",
        """
        gun_id:int type:int level:int damage:int damage_pvp:int max_radius:float max_radius_pvp:float mag_size:int
        mag_size_pvp:int fire_rate:float fire_rate_pvp:float stability:int stability_pvp:int cash:int gold:int
        delivery_time:int skip_cost:int medal:int
        """
    );

    public static readonly Schema GunAnimations = Schema.Of(
        "Config/AllItem/ConfigWeaponAnimation_5.3",
        """
        animName handIdle handShootStart handShootIdle handShootEnd handReload handChangeGunUp handChangeGunDown
        handSniperLoad handSniperZoomIn handSniperZoomOut hpX:float hpY:float hpZ:float hrX:float hrY:float hrZ:float
        hsX:float hsY:float hsZ:float gunIdle gunShootStart gunShootIdle gunShootEnd gunReload gunChangeGunUp
        gunChangeGunDown gunSniperLoad gunSniperZoomIn gunSniperZoomOut gpX:float gpY:float gpZ:float grX:float grY:float
        grZ:float gsX:float gsY:float gsZ:float soundShootStart:int soundShoot:int soundShootEnd:int soundReload:int
        soundLoad:int FlashEffect bulletSpeed:float FlashEffectColor:byte AnimCamShotStart AnimCamShot AnimCamShotEnd
        """
    );

    public static readonly Schema Zombies = Schema.Of(
        "Config/Regions/ConfigZombieRegion",
        """
        zombieId:int zombieType:ushort name totalHP:int headHP:int bodyHP:int lArmHP:int rArmHP:int lLegHP:int rLegHP:int
        damage:int attackSpeed:int hatId:ushort shieldId:ushort strLocalScale giftPercent:float moveSpeed:float armor:int
        speedRegenArmor:float rightAimBoss:float
        """
    );

    public static readonly Schema Equipment = Schema.Of(
        "Config/ConfigEquipment",
        "EquipmentId:ushort EquipmentType:byte SourceName Hp:ushort Damage:ushort"
    );

    public static readonly Schema Abilities = Schema.Of(
        "Config/ConfigSkillSpAb",
        """
        skillId:byte tree:byte branch:byte leaf:byte level:byte totalDam:int instancekill:byte percentdamageonboss:ushort
        areaOfEffect:ushort numChain:byte timeAlive:byte damPerSecond:byte specialEff:byte HP:ushort isDefault:int=0 des
        """
    );

    public static readonly Schema Regions = Schema.Of(
        "Config/Regions/ConfigRegions_5.6",
        "Id:int RegionName LoopFarmMission:int cashScale:int"
    );

    public static readonly Schema Missions = Schema.Of(
        "Config/Regions/configregionmission_5_11",
        """
        Id:int RegionId:int MissionId:int Type BattleId:int Energy:int DesId:int GunRequired DamageRequired ClipsizeRequired
        FirerateRequired AccuracyRequired StabilityRequired Reward lightMapId:int cutSceneName
        """
    );

    public static readonly Schema Downloads = Schema.Of(
        "Config/Regions/ConfigCDNRegions",
        "Id:int sceneID:int sceneName downloadingDesID:int requestDownloadDesID:int"
    );

    public static readonly Schema SpecialOps = Schema.Of(
        "Config/Regions/ConfigSpecOps_5.7",
        "RegionId:int SpecOpsId:int DesId:int NameId:int"
    );

    public static readonly Schema Battles = Schema.Of(
        "Config/Regions/ConfigBattleRegion_5.13",
        """
        battleInfoID:int difficultInfo:byte=0 difficultByLevel:byte=0 suggestGun:byte=0 suggestGunLevel:byte=3
        idPosition:byte=0 gamemoney:int=0 paymoney:int=0 type desID:int=0 id_NameIconMap:byte=0 bossID:ushort=0 strSetZombie
        missionID:int=0 timeRelaxPerWave:float=0 giftInWave numberGiftInWave powDamageReceived:int=0 numberEnvironment
        biasReward:ushort=0 biasHealthZombie:float=0 lightmap:int=0 minbattleonmap:int=0 HealthStone:int=0
        FuelDamage:ushort=0 PlayerMoveId:ushort=0 PlayerPos:ushort=0 SpawnV2:ushort=0 PhysicObjects:ushort=0
        ChallengeId:ushort=1
        """
    );

    public static readonly Schema Waves = Schema.Of(
        "Config/Regions/ConfigMissionRegion_5.13",
        """
        ID:ushort Mission:int=0 Wave:byte=0 Alert:byte=0 IDZombie:ushort=0 Number:byte=0 Position:byte=0 Speed:float=0
        timeWaitingSpawn:float=0 maxZombies:byte=0 timeDelay:float=0 strAction spawnImmediately:byte=0 highlightColor
        baseScore:int=0 bonusForAR:byte=0
        """
    );

    public static readonly Schema Goals = Schema.Of(
        "Config/Map/ConfigChallengeMission",
        "ID:int challengetype:byte count:int zombie:ushort npcid:int failedcondition:int failedconditionparam:int"
    );

    public static readonly Schema Positions = Schema.Of(
        "Config/Map/ConfigPosition",
        "idPosition:byte Pos:byte type idScene:ushort nameIDAtPos:ushort picAtPos highlight highlightPosX:float=0 highlightPosY:float=0"
    );

    public static readonly Schema StandPoints = Schema.Of(
        "Config/Map/ConfigPlayerPosition",
        """
        PlayerPosId:ushort SceneId:ushort PosIndex:ushort PosX:float PosY:float PosZ:float RotateMinX:float RotateMaxX:float
        RotateMinY:float RotateMaxY:float PlayerY:float SwitchL:float SwitchM:float SwitchR:float Random:byte
        """
    );

    public static readonly Schema Moves = Schema.Of(
        "Config/Regions/ConfigPlayerMoveInBattle",
        "Id:ushort Wave:ushort SceneId:ushort PlayerPos:ushort Speed:float"
    );

    public static readonly Schema Props = Schema.Of(
        "Config/Map/ConfigEnvironmentPosition",
        "ID:ushort IDScene:ushort pX:float pY:float pZ:float iTypeEnviroment:int"
    );

    public static readonly Schema Fog = Schema.Of(
        "Config/Regions/configregionmissionfog",
        "BattleId:int FogColor FogDensity:float BGColor"
    );

    public static readonly Schema Victims = Schema.Of(
        "Config/ZombieBehavior/ConfigVictim",
        "Id:int Name HP:int Radius:float Path NameDisplayId:int"
    );

    public static readonly Schema Behaviors = Schema.Of(
        "Config/ZombieBehavior/ZombieBehavior",
        "Id:int Behavior:int Target Param:float=0 EndAction:int=0 ChangeBehaviorTrigger"
    );

    public static readonly Schema VictimPlaces = Schema.Of(
        "Config/Map/ConfigVictimOnMap",
        "Id:int VictimId:int Rotate:int PosX:float PosY:float PosZ:float HPBias:float"
    );

    public static readonly Schema Levels = Schema.Of(
        "Config/ConfigLevelUp",
        "level:int idNameRank:int exp:int maxAPReward:int gameMoney:int payMoney:int boostID:int iconName boostNum:int"
    );

    public static readonly Schema Energy = Schema.Of(
        "Config/ConfigAP",
        "id:int type:int maxAP:int rechargeTime:int rechargeGold:float rechargeGoldFake:float rechargeVideoAds:int"
    );

    public static readonly Schema HeadShotMoney = Schema.Of("Config/ConfigMoneyHeadShot", "ID:byte fromRank:byte gold:byte");

    public static readonly Schema Armours = Schema.Of(
        "Config/AllItem/ConfigPlayerArmor",
        "ID:int name price:int iTypePrice:int armor:int image treeUpgrade:int"
    );

    public static readonly Schema ArmourLevels = Schema.Of(
        "Config/AllItem/ConfigUpgradeArmor",
        "level:int treeUpgrade:byte valueArmor:int percentReduce:int priceType:byte price:int"
    );

    public static readonly Schema OpenZombies = Zombies.At("Config/Zombie/ConfigZombie");
    public static readonly Schema OpenBattles = Battles.At("Config/Map/ConfigBattleUpBurningTown");
    public static readonly Schema TrialBattles = Battles.At("Config/Map/ConfigBattleGunTrial");
    public static readonly Schema ChallengeBattles = Battles.At("Config/Map/ConfigBattleChallengeMode");
    public static readonly Schema SniperBattles = Battles.At("Config/Map/ConfigBattleSniper");
    public static readonly Schema OpenWaves = Waves.At("Config/Map/ConfigMission");
    public static readonly Schema TimedWaves = Waves.At("Config/Map/ConfigMission2");
    public static readonly Schema SniperWaves = Waves.At("Config/Map/ConfigMissionSniper");
    public static readonly Schema EndlessWaves = Waves.At("Config/Map/ConfigMissionEndless");
    public static readonly Schema SweepWaves = Waves.At("Config/Map/ConfigMissionAR");

    public static readonly Schema EndlessHealth = Schema.Of(
        "Config/Map/ConfigMissionEndlessBiasHealth",
        "ID:ushort Mission:int=0 FromWave:byte=0 ToWave:byte=0 BiasHealth:float=0"
    );

    public static readonly Schema SweepHealth = EndlessHealth.At("Config/Map/ConfigMissionARBiasHealth");

    public static readonly Schema Challenges = Schema.Of(
        "Config/Map/ConfigChallengeMode",
        """
        ID:int gunid:ushort battleid:int challengeid:ushort star_easy:byte star_normal:byte star_hard:byte star_nightmare:byte
        reward_easy:byte reward_normal:byte reward_hard:byte reward_nightmare:byte healthbias_easy:ushort healthbias_normal:ushort
        healthbias_hard:ushort healthbias_nightmare:ushort
        """
    );

    /// <summary>Two columns, beside the game's tables: every English text that the tables above name.</summary>
    public static readonly Schema Texts = Schema.Of("texts", "id:int English");

    /// <summary>Where a scene's builder puts the spawn areas and routes that the waves name.</summary>
    public static readonly Schema ScenePlan = Schema.Of(
        "scene-plan",
        "scene:int standPoint:int what number:int name x:float z:float facing:float toX:float toZ:float appearance:int throws:bool"
    );

    /// <summary>Rows that the game's effect table needs for the guns' sounds.</summary>
    public static readonly Schema GunSounds = Schema.Of("gun-sounds", "id:ushort type path des num:byte");

    public static readonly Schema[] All =
    [
        Weapons,
        GunStats,
        GunParts,
        GunAnimations,
        Zombies,
        Equipment,
        Abilities,
        Regions,
        Missions,
        Downloads,
        SpecialOps,
        Battles,
        Waves,
        Goals,
        Positions,
        StandPoints,
        Moves,
        Props,
        Fog,
        Victims,
        VictimPlaces,
        Levels,
        Energy,
        HeadShotMoney,
        Armours,
        ArmourLevels,
        OpenZombies,
        OpenBattles,
        TrialBattles,
        ChallengeBattles,
        SniperBattles,
        OpenWaves,
        TimedWaves,
        SniperWaves,
        EndlessWaves,
        SweepWaves,
        EndlessHealth,
        SweepHealth,
        Challenges,
        Texts,
        ScenePlan,
        GunSounds,
    ];
}
