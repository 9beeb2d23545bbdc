/*
 * Drives one battle with scripted input and checks that the controls recover. The constructor
 * equips two guns, starts the battle and records the volume and view that count as normal. Play
 * then mixes chance inputs from Act with rests: LetGo releases everything and asserts a calm
 * state, and the rules from Fires to Heals each prove one control. Game time moves through Pass,
 * which also keeps the player alive and in place, so checks wait with Await and not by stepping
 * the run themselves. All choices come from one seeded Random, so a changed order of draws changes
 * what a seed plays.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Arsenal;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Battle.Player;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Events;
using SableFen.Game.PlayerData;
using SableFen.Game.Tests.Battle;
using SableFen.Game.Ui;
using SableFen.Game.Zombies;

namespace SableFen.Game.Tests.Monkeys;

/// <summary>
/// Plays a battle without scenery by chance, with mouse and keys. Whenever it lets go of everything and waits, each control must do
/// its work again.
/// </summary>
internal sealed partial class Fighter : BattleFixture
{
    private const float Frame = 1f / 60f;

    /// <summary>Seconds after which everything that was begun is over: a rage, a reload, a throw.</summary>
    private const float Rest = 9f;

    private const int ToldInputs = 30;

    /// <summary>Frames between two pulls of the trigger, for guns that must be pulled for each shot.</summary>
    private const int PressEvery = 150;

    private const int Drifter = 1010;

    private readonly Random chance;
    private readonly ScriptedPointer input;
    /// <summary>
    /// The last inputs, oldest first, for the message of a failed check.
    /// </summary>
    private readonly Queue<string> told = new();
    private readonly string name;

    /// <summary>Before the places where the dead come from, or the targets stand.</summary>
    private readonly Vector3 stand;
    /// <summary>
    /// Taken at the end of the constructor, once the battle has run for two seconds. LetGo and
    /// LowersScope compare with them exactly, without tolerance.
    /// </summary>
    private readonly float volume,
        view;
    private int inputs,
        rests,
        deaths;

    public Fighter(MissionType mission, RegionMissionType region, int gun, int seed)
    {
        name = $"{mission} {region}, gun {gun}, seed {seed}";
        chance = new Random(seed);
        // The second gun is drawn from the whole item table and may equal the first; the indexer
        // below then just writes the same entry twice.
        int[] guns = [gun, chance.GetItems(Tables.configItem.records.ToArray(), 1)[0].idItem];
        System.userData.equipedItems = new Dictionary<int, int> { [0] = guns[0], [1] = guns[1] };
        foreach (int one in guns)
        {
            System.userData.guns[one] = new InfoGun { gun_id = one };
        }

        MiniEventWeek? week = WeekOf(mission);
        if (week != null)
        {
            OpenWeek(week.Value);
        }

        stand = week == null ? new(3f, PlayerController.EyeHeight, 12f) : new(0f, PlayerController.EyeHeight, 0f);
        // Only endless, AR and the two target weeks begin as themselves. Any other kind begins as
        // the one already set and is switched after Begin.
        System.missiontype = mission is MissionType.Endless or MissionType.AR || week != null ? mission : System.missiontype;
        WriteWaves($"1 250 {Drifter} 0 0 0.5 3|1 250 {Drifter} 1 0 0.5 3");
        WriteBattle();
        Begin(3);

        if (mission == MissionType.AR)
        {
            new SceneObject("Planes").Add<ARPlaneFinder>();
        }

        // The other kinds differ in what their guns may do; they get the same zombies.
        System.missiontype = mission;
        System.regionManager.curRegion.curMissionType = region;
        if (region == RegionMissionType.Trial)
        {
            System.guntrainManager.CreateRegionDailyMission(gun);
        }

        Gun.Init(0, first: true);
        if (region == RegionMissionType.WorldOps)
        {
            System.worldOpsManager.GetInfoFromServer("WO_0_1", 3_600_000);
            ModSlot slot = ModManager.Instance.modSlots[0];
            (slot.slotstatus, slot.modid, slot.modlevel) = (SlotStatus.Equip, (int)ModType.InstantReload, 10f);
        }

        Battle.currBattle!.powDamageReceived = 1;
        Run.Current.Step(Frame);
        System.gameCurState = System.gameNextState = GameState.GAME_STATE_ACTION_PHRASE;
        Run.Current.Step(Frame);
        Find.One<LogoController>()?.Object.DestroyNow();
        // Must come before the first Pass: in a target battle that calls KeepTargets, which may
        // click through this pointer.
        input = ScriptedPointer.Take();
        Pass(2f);
        Hud.Object.Child("Corners/Gun/BtnChangeGun")!.Active = true;
        (volume, view) = (SoundOutput.Volume, Player.mainCamera.FieldOfView);
    }

    private static new Gameplay Battle => Gameplay.instance;

    private static MainUIEvent Hud => MainUIEvent.Instance!;

    private static PlayerController Player => System.player!;

    private static GunController Gun => Player.gun;

    public string Summary => $"{inputs} inputs, {rests} rests, {deaths} deaths, {Battle.numberOfShootedAmmo} shots";

    /// <summary>So many inputs, with a rest after every few.</summary>
    /// <returns>How many it came to: the battle may end.</returns>
    public int Play(int count)
    {
        // The count is held against all inputs since construction, not those of this call. The
        // last input is followed by a rest even when chance gives none, so a full run ends with a
        // check.
        while (inputs < count && !Battle.IsDecided)
        {
            Act();
            if (inputs == count || chance.Next(25) == 0)
            {
                rests++;
                LetGo();
                Action[] rules = [Fires, Reloads, LowersScope, Throws, Heals];
                // Shuffled so that each rule meets the state that different others leave behind.
                chance.Shuffle(rules);
                Array.ForEach(rules, rule => rule());
            }
        }

        return inputs;
    }

    private void Act()
    {
        inputs++;
        // Twenty equal shares: 0 to 5 press the trigger, for example, which is 30 in 100. The
        // press is not released here, so later inputs happen with the trigger held until a "let
        // go" or a rest.
        switch (chance.Next(20))
        {
            case < 6:
                Do("fire", () => input.Press());
                break;
            case < 10:
                Do("let go", () => input.Release());
                break;
            case < 12:
                Tap(Key.R);
                break;
            case < 13:
                // Filled up first, so that G has something to throw.
                Player.grenadesCount = 2;
                Tap(Key.G);
                break;
            case < 15:
                ClickRight();
                break;
            case < 16:
                Do("wheel", () => input.Scroll(chance.Next(-5, 6)));
                break;
            case < 17:
                Hud.GiveBonusRage(chance.NextSingle());
                Tap(Key.Space);
                break;
            case < 18:
                Tap(chance.Next(2) == 0 ? Key.Q : Key.F);
                break;
            case < 19:
                Tap(chance.Next(2) == 0 ? Key.H : Key.Escape);
                break;
            // Only 19 gets here. One time in three he dies; otherwise, and whenever the battle is
            // one of targets, the guard fails and the case falls to the default, which looks
            // around.
            case < 20 when chance.Next(3) == 0 && !Gameplay.IsTargetBattle:
                Die();
                break;
            default:
                Do("look", () => input.Aim(new Vector2(chance.Next(-200, 200), chance.Next(-50, 50))));
                break;
        }

        // One wait in three lasts up to two seconds; the others take 1 to 11 frames, so that the
        // next input often cuts into what this one began.
        Pass(chance.Next(3) == 0 ? chance.NextSingle() * 2f : chance.Next(1, 12) * Frame);
    }

    /// <summary>And come back, with whatever the hands held.</summary>
    private void Die()
    {
        Note("die");
        Player.BeHit(Player.maxHP * 100, 0, null, null);
        // Counted only if the hit did kill, since the player may be in a state that takes none.
        deaths += Player.AlreadyDead() ? 1 : 0;
        Pass(chance.NextSingle() * 2f);
        GuiManager.instance.reviveUIController.reviveUI?.ReSpawn(isUseGrenades: false, isFree: true);
    }

    private void LetGo()
    {
        Do("rest", () => input.Release());
        Pass(0.2f);
        // An earlier input may have left a menu or pause open. Escape gets five tries to return to
        // the action; if they fail, the asserts below tell.
        for (int i = 0; i < 5 && System.gameCurState != GameState.GAME_STATE_ACTION_PHRASE; i++)
        {
            Tap(Key.Escape);
            Pass(0.5f);
        }

        Pass(Rest);
        Assert.True(Pointer.IsCaptured, Tell("the battle takes no input"));
        Assert.True((Clock.Scale, SoundOutput.Volume) == (1f, volume), Tell($"time {Clock.Scale}, volume {SoundOutput.Volume}"));
        // Resting with the scope up is allowed. The hands must then be in the zoomed state, and
        // the checks of gun, view and crosshair do not apply.
        bool isScoped = Gun.isZoomIn;
        Assert.True(
            Gun.handStatus == (isScoped ? TwoHandStatus.SniperZoomIn : TwoHandStatus.Idle),
            Tell("the hands do not rest")
        );
        Assert.True(isScoped || IsGunSeen(), Tell("the gun is not seen"));
        Assert.True(isScoped || Player.mainCamera.FieldOfView == view, Tell("the view is narrow"));
        Assert.True(isScoped || Gun.IsSniperGun() || IsCrosshairSeen(), Tell("the crosshair is not seen"));
        Assert.DoesNotContain(Gun.CameraAnimationShake!.States, clip => clip.IsPlaying && clip.Name.StartsWith("AnimCamShot"));
    }

    private void Fires()
    {
        Note("must fire");
        int shots = Battle.numberOfShootedAmmo;
        // Health of each zombie when first aimed at. TryAdd keeps that first number, so a loss
        // still shows after the aim has moved to another zombie.
        Dictionary<ZombieBase, int> health = [];
        int frames = 0;
        Await(() => (Gameplay.IsTargetBattle ? AimAtTarget() : (object?)Target()) != null, 40f, () => "nobody comes");
        Await(
            () =>
            {
                // Pulls on the first frame and then every 150 frames, which is 2.5 seconds. In
                // between the trigger stays down, so automatic guns keep firing, while the release
                // before each press serves those that need a new pull.
                if (frames++ % PressEvery == 0)
                {
                    input.Release();
                    input.Press();
                }

                if (Gameplay.IsTargetBattle)
                {
                    // The count of shots must have grown too, as a hit effect from before this
                    // rule could still be alive.
                    return AimAtTarget()!.hitEffect_Particle!.IsAlive && Battle.numberOfShootedAmmo > shots;
                }

                if (Target() is { } target)
                {
                    health.TryAdd(target, target.curTotalHP);
                    AimAt(target);
                }

                return health.Any(one => one.Key.curTotalHP < one.Value);
            },
            15f,
            () => $"fire hurts nobody: {Battle.numberOfShootedAmmo - shots} shots at {Target()?.Object.Position}"
        );
        input.Release();
        Pass(3f);
    }

    private void Reloads()
    {
        Note("must reload");
        // Leaves room in the clip, or there would be nothing to reload. With a clip of 30, 20
        // bullets become 1 and 0 stays 0; a clip of one is emptied, since 1 would be full.
        Gun.curBullet = Math.Min(Gun.curBullet, Gun.clipSize > 1 ? 1 : 0);
        if (System.missiontype == MissionType.CrossbowEventTrialBullseye)
        {
            Gun.GiveArrow();
        }

        Tap(Key.R);
        Await(() => Gun.curBullet == Gun.clipSize, 9f, () => "R does not fill the clip");
        Pass(1f);
    }

    private void LowersScope()
    {
        if (!Gun.IsSniperGun())
        {
            return;
        }

        Note("must lower the scope");
        // With the scope down it takes two clicks, up and down again; with the scope up, one.
        // Either way it should end down.
        for (int i = Gun.isZoomIn ? 1 : 2; i > 0; i--)
        {
            ClickRight();
            Pass(2f);
        }

        Assert.True(!Gun.isZoomIn && Player.mainCamera.FieldOfView == view && IsGunSeen(), Tell("the scope is up"));
    }

    private void Throws()
    {
        if (!Hud.Object.Child("Corners/Supplies/BtnGrenades")!.Active)
        {
            return;
        }

        Note("must throw");
        // A raised scope would fail the condition below, which wants idle hands and a visible gun.
        if (Gun.isZoomIn)
        {
            ClickRight();
            Pass(2f);
        }

        Player.grenadesCount = 5;
        Pass(0.1f);
        Tap(Key.G);
        // Exactly 4 of 5 must be left, so a tap that throws twice fails as well.
        Await(
            () => Player.grenadesCount == 4 && Gun.handStatus == TwoHandStatus.Idle && IsGunSeen(),
            6f,
            () => "G throws nothing"
        );
    }

    private void Heals()
    {
        if (!Hud.Object.Child("Corners/Supplies/BtnAidKit")!.Active)
        {
            return;
        }

        Note("must heal");
        Player.aidKitCount = 2;
        // Holds only until the next Pass, which lifts health to at least half before it steps. The
        // rule therefore counts kits, not health.
        Player.curHP = 10;
        Tap(Key.H);
        Await(() => Player.aidKitCount == 1, 0.3f, () => "H does not heal");
    }

    private static bool IsGunSeen() =>
        Gun.gunLoader?.gunModel is { ActiveInScene: true } model
        && Gun.handModel.ActiveInScene
        && model.Position.Length() < 500f
        && Gun.HandsCamera.On;

    /// <summary>
    /// Guns that aim by themselves pass without a look; for others one visible sprite in the panel
    /// is enough.
    /// </summary>
    private static bool IsCrosshairSeen() =>
        (GunType)Gun.gunConfig!.gunType == GunType.AutoAim
        || Hud.targetPanel.Object.GetAllBelow<Sprite>().Exists(piece => piece.Object.Active && piece.Alpha > 0f);

    /// <summary>
    /// The nearest zombie that runs and is not dead, or null when there is none.
    /// </summary>
    private static ZombieBase? Target() =>
        System
            .zombilePool.zombiesSpawned.Where(zombie => zombie is { IsRunning: true, isDeadAlready: false })
            .MinBy(zombie => Vector3.Distance(zombie.Object.Position, Player.Object.Position));

    private static void AimAt(ZombieBase target) =>
        Turn(target.bodyPart!.fastCollider!.colliderNodes[0].GetWorldCenter() - Player.mainCamera.Object.Position);

    /// <summary>
    /// Sets the destination along with the rotation, so that the two agree.
    /// </summary>
    private static void Turn(Vector3 way) => Player.Object.Rotation = Player.destinationRot = Angles.LookRotation(way);

    private void ClickRight() => Do("right click", () =>
        {
            input.Press(PointerButton.Right);
            input.Release(PointerButton.Right);
        });

    private void Tap(Key key) => Do($"{key}", () => input.Tap(key));

    private void Do(string action, Action act)
    {
        // Noted before the act, so that a failure inside it already shows the action, with the
        // hands and bullets as they were.
        Note(action);
        act();
    }

    private void Note(string action)
    {
        told.Enqueue($"{Clock.RealTime:0.00} {Gun.handStatus} {Gun.curBullet}: {action}");
        if (told.Count > ToldInputs)
        {
            told.Dequeue();
        }
    }

    private void Await(Func<bool> condition, float seconds, Func<string> fault)
    {
        // The condition is tested before each frame, the first included, and may act as well:
        // Fires aims and pulls the trigger in it. The fault is a function so that its text shows
        // the values at the time of failure.
        for (float time = 0f; !condition(); time += Frame)
        {
            if (time >= seconds)
            {
                Assert.Fail(Tell(fault()));
            }

            Pass(Frame);
        }
    }

    /// <summary>The player is hit and does not die.</summary>
    private void Pass(float seconds)
    {
        // Any time above zero gives at least one whole frame; zero gives none.
        for (float time = 0f; time < seconds; time += Frame)
        {
            Player.Object.Position = stand;
            Hud.worldOpsTimeRemaining = 60f;
            if (Gameplay.IsTargetBattle)
            {
                KeepTargets();
            }

            // The dead are left alone, so that the hit in Die stands until he is revived.
            if (!Player.AlreadyDead())
            {
                Player.curHP = Math.Max(Player.curHP, Player.maxHP / 2);
            }

            Run.Current.Step(Frame);
        }
    }

    private string Tell(string fault) =>
        $"{fault}. {name}, input {inputs}: {Gun.handStatus}, {Gun.curBullet} of {Gun.clipSize}, gun {Gun.gunID}, {System.gameCurState}, {Player.currentPlayerState}\n{string.Join('\n', told)}";
}
