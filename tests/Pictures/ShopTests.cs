/*
 * Opens the weapon locker in one state after another and pictures it. Most tests hand Shoot a
 * name, window sizes and an action that opens the locker. Shoot sets up the game, cash, level and
 * parts, runs the action, lets time pass and then checks the layout and the contrast. The action
 * has to come after that setup, because Locker is reached through GuiManager and shows the player
 * data as it stands. The sheet of gun sprites goes to Studio directly and needs no locker.
 */
using SableFen.Art.Interface;
using SableFen.Art.Weapons;
using SableFen.Engine;
using SableFen.Game.Arsenal.Shop;
using SableFen.Game.Campaign.Regions;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Ui;

namespace SableFen.Pictures;

/// <summary>The weapon locker, as somebody sees it who has some cash and a few parts.</summary>
public sealed class ShopTests
{
    /// <summary>
    /// Order matters: screens[..1] takes 1280 by 720 alone. The first two are 16:9, the last is
    /// 4:3.
    /// </summary>
    private static readonly (int Width, int Height)[] screens = [(1280, 720), (1920, 1080), (1024, 768)];

    private static ControlShop Locker => GuiManager.instance.controlShop;

    [PictureFact]
    public void An_owned_gun() => Shoot("owned", screens, () => Locker.ShowShop());

    [PictureTheory]
    [InlineData("for-sale", 1)]
    [InlineData("pistol", 2)]
    [InlineData("shotgun", 9)]
    [InlineData("rifle", 10)]
    [InlineData("revolver", 3)]
    [InlineData("compact", 4)]
    [InlineData("self-loader", 7)]
    [InlineData("battle-pass", 41)]
    public void A_gun_for_sale(string name, int gun)
    {
        Shoot(name, screens[..1], () => Locker.ShowShop(gun));
        Shoot(name, screens[..1], () => Locker.ShowShop(gun), Quality.Low);
    }

    [PictureFact]
    public void Too_little_cash() => Shoot("not-enough", screens[..1], () =>
        {
            Locker.ShowShop(7);
            // More than the 2150 that Shoot hands out, and taken after the locker is open on gun
            // 7.
            VSystem.instance.AddGameMoney(-4200);
        });

    [PictureFact]
    public void The_bench_for_parts() => Shoot("parts", screens, () =>
        {
            Locker.ShowShop();
            Locker.ShowUpgradePart(false);
        });

    [PictureFact]
    public void Every_gun_has_a_sprite_of_its_own()
    {
        Screenshot shot = Studio.Shot("gun-pictures", () =>
        {
            SceneObject root = UiRoot.Create("Sheet").Object;
            root.AddFill("Ground", root.Room(), Palette.Night);
            string[] guns = [.. GunSprites.All().Select(picture => picture.Name)];
            Area[] rows = root.Room().Inset(Metrics.Margin).Rows(5, Metrics.Small);
            for (int i = 0; i < guns.Length; i++)
            {
                // Picture 7 goes to row 1, column 2. Five rows of five hold 25 pictures, and a
                // 26th would index past the rows.
                Area place = rows[i / 5].Columns(5, Metrics.Small)[i % 5];
                SceneObject card = root.AddPlate(guns[i], "card", place).Object;
                card.AddSprite("Picture", guns[i], card.Room().Centre(170f, 62f).Move(0f, 10f));
                card.AddLabel("Name", guns[i], TypeScale.Caption, card.Room().BottomPart(26f), align: TextAlign.Centre);
            }
        });
        Assert.True(shot.Contrast > 0.05);
    }

    [PictureFact]
    public void The_bench_on_the_way_to_a_mission() => Shoot("for-mission", screens[..1], () =>
        {
            Locker.ShowShop();
            Locker.ShowUpgradePart(
                true,
                [
                    new BattleRequirement(BattleRequirementType.Pow_Damage, BattleRequirementStatus.Retricted, 60f, 60f),
                    new BattleRequirement(BattleRequirementType.Pow_Accuracy, BattleRequirementStatus.Pass, 60f, 60f),
                ]
            );
        });

    [PictureFact]
    public void A_delivery_under_way() => Shoot("delivery", screens[..1], () =>
        {
            // Set before the locker opens, under the same key as the gun whose part levels Shoot
            // sets. Times are UTC ticks: Ammo is due in four minutes, while Grip's 0 is long past.
            VSystem.instance.userData.upgradeDeliveryTime[2] = new()
            {
                [GunPartType.Ammo] = Clock.UtcNow.AddMinutes(4).Ticks,
                [GunPartType.Grip] = 0,
            };
            Locker.ShowShop();
            Locker.ShowUpgradePart(false);
        });

    [PictureFact]
    public void A_part_being_fitted() => Shoot("fitting", screens[..1], () =>
        {
            VSystem.instance.userData.upgradeDeliveryTime[2] = new() { [GunPartType.Ammo] = 0 };
            Locker.ShowShop();
            Locker.ShowUpgradePart(false);
            // The handler is called directly, without a press on the screen. Shoot then runs
            // another half second, so the picture shows the fitting after it has begun.
            Locker.ctrItemUpgrade.UpgradeDone_OnClick();
        });

    private static void Shoot(string name, (int Width, int Height)[] sizes, Action open, Quality? quality = null)
    {
        foreach ((int width, int height) in sizes)
        {
            Screenshot shot = Studio.Shot(
                $"shop-{name}-{width}x{height}",
                () =>
                {
                    Studio.Resize(width, height);
                    new SceneObject("System").Add<VSystem>(created => created.On = false);
                    VSystem game = VSystem.instance;
                    game.userData.guns[2].part_levels = [1, 2, 0, 3, 5, 1];
                    game.gameMoney = 2150;
                    // Depends on the test's name: "owned" is seen at level 5, all others at level
                    // 1.
                    game.level = name == "owned" ? 5 : 1;
                    game.EnterGameTrigger();
                    game.CallEnterGameTrigger();
                    game.userData.armor.Values.ToList().ForEach(vest => vest.durability = 6);
                    Array.ForEach([.. Guns.All], gun => Guns.MeshOf(gun).Prepare());
                    _ = GuiManager.instance;
                    Run.Current.Step();
                    Find.One<LogoController>()?.Object.DestroyNow();
                    open();
                    Run.Current.StepFor(0.5f);
                    // StepFor moves only the game's clock. The sleep gives work on other threads
                    // some real time before the layout is judged.
                    Thread.Sleep(50);
                    IReadOnlyList<string> faults = LayoutCheck.Faults();
                    // Asserted inside the build action, while the scene still stands. Joining the
                    // list puts all the faults into one message.
                    Assert.True(faults.Count == 0, string.Join('\n', faults));
                },
                0.3f,
                quality
            );
            // One flat colour has contrast 0, and half black with half white has 0.5, so this
            // rules out only a nearly blank picture.
            Assert.True(shot.Contrast > 0.05, $"{name}: contrast {shot.Contrast}");
        }
    }
}
