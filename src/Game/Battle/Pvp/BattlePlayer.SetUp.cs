using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Player;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.Seasons.Pvp;
using SableFen.Game.Zombies.Hits;

namespace SableFen.Game.Battle.Pvp;

/// <summary>From the template to a fighter on the field: gear, guns, skills, and all that hangs on the figure.</summary>
public sealed partial class BattlePlayer
{
    private const string ChestBone = "Bip001 Spine2";

    public List<PlayerGearInfo> playerGears = [];

    /// <summary>The player's own fighter, as his profile has it.</summary>
    public void init()
    {
        camLocal = zoomOut;
        navAgent = controller!.navAgent;
        foreach ((int type, int id) in game.userData.gearEquiped)
        {
            playerGears.Add(new PlayerGearInfo((GearType)type, id, game.userData.gearInventory.GetValueOrDefault(id, 1)));
        }

        initWeapons();
        InitGears();
    }

    /// <summary>A bot, as another player's record or the rules have it.</summary>
    public void initWithAI(int _placeId, PvPBot bot)
    {
        placeId = _placeId;
        aliasName = bot.aliasName;
        country = bot.country;
        level = bot.level;
        navAgent = Templates.Create(PlayerController.ExplorerPath)!.Get<NavAgent>();
        for (GearType type = GearType.Head; type < GearType.Total; type++)
        {
            playerGears.Add(bot.GetGearInfo(type));
        }

        initBotWeapon(bot);
        InitGears();
        grenadesCount = bot.numGrenades;
        aidKitCount = bot.numAidKits;
        BotAccuracy = bot.accuracy;
        BotDelayTime = bot.delayTime;
        BotTargetTime = bot.targetTime;
        percent_avoid_continuous_run = bot.percent_avoid_continuous_run;
    }

    /// <summary>Health is the sum of all gear points, and so are the limits of damage. The body wears the materials.</summary>
    public void InitGears()
    {
        Hp = MaxHP = playerGears.Sum(gear => GearManager.Instance.GetGearPoint(gear.id, gear.level));
        damageLimited = ConfigManager.instance.configDamageLimitByGear.GetConfigByGearPoint(MaxHP);
        ConfigGear table = ConfigManager.instance.configGear;
        skin.Materials = FighterOutfit.MaterialsOf(
            playerGears.Select(gear => table.GetConfigById(gear.id)).OfType<GearRecord>(),
            placeId
        );
    }

    /// <summary>The pools outlive the match, and their signs would stand in the next battle.</summary>
    protected override void Destroyed()
    {
        poolRunSprite?.DespawnAll();
        poolEffUnFocus?.DespawnAll();
    }

    protected override void Started()
    {
        sm = new StateMachine(this);
        RegisterStates();
        if (controller is { } player)
        {
            player.isChangeGrenadesCount = true;
            player.gun.Weight?.On = false; // The view is the fighter's, not that of a gun in the hands.
            poolRunSprite = ObjectPool.Named("RunSpritePool");
            poolEffUnFocus = ObjectPool.Named("EffUnFocusPool");
        }

        Object.CollectBelow(colliders);
        foreach (FastCollider piece in colliders)
        {
            piece.OnCollide += OnBehit;
        }

        targetCollider = colliders.Find(piece => piece.Object.Name == ChestBone)!;
        if (Templates.Create(FighterTemplates.ShotEffect, gunDirection) is { } effect)
        {
            trail = effect.GetBelow<Eff_BulletTrail>();
            flash = effect.Child("Flash")?.Get<ParticleSystem>();
        }

        healEff = ParticleEffects.HealthEffect(Object);
        sm.SwitchState(STATE_APPEAR);
    }

    protected override void Step()
    {
        if (game.isGameEnded || game.endBattle)
        {
            if (sm.cur_state is not (STATE_HIDE or STATE_DEAD))
            {
                sm.SwitchState(STATE_HIDE);
            }

            return;
        }

        shield.Active = InProtect;
        sm.Update(Clock.Delta);
        float share = Eased(0.5f);
        Object.SetPose(Vector3.Lerp(Object.Position, position, share), Quaternion.Slerp(Object.Rotation, quat, share));
        BendFigure();
        if (IsYou)
        {
            StepView();
        }
    }
}
