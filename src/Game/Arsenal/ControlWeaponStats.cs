using System.Globalization;
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Battle.Player;
using SableFen.Game.Campaign.Regions;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Ui;

namespace SableFen.Game.Arsenal;

/// <summary>
/// One gun stat as the player sees it, larger being better: a number, and a meter that shows the current value, what the
/// next level of a part adds, and the fully upgraded value.
/// </summary>
public sealed class ControlWeaponStats : Component
{
    private const float RunTime = 0.6f;

    private static readonly (string Name, string Symbol, BattleRequirementType Asked)[] figures =
    [
        ("Damage", "damage", BattleRequirementType.Pow_Damage),
        ("Fire rate", "fireRate", BattleRequirementType.Pow_Firerate),
        ("Accuracy", "accuracy", BattleRequirementType.Pow_Accuracy),
        ("Stability", "stability", BattleRequirementType.Pow_Stability),
        ("Magazine", "magazine", BattleRequirementType.Pow_Clipsize),
    ];

    private GunStats stat;
    private Label caption = null!,
        number = null!,
        asked = null!;
    private Sprite verdict = null!;
    private Meter reach = null!,
        level = null!;
    private ValueTween? running;
    private int shownGun;

    public enum GunStats
    {
        Damage,
        FireRate,
        Accuracy,
        Stability,
        ClipSize,
        Total,
    }

    /// <summary>What the next level of the part that is looked at adds.</summary>
    public float Gain { get; private set; }

    /// <summary>All five, one below the other.</summary>
    public static ControlWeaponStats[] AddAll(SceneObject parent, Area place)
    {
        Area[] rows = place.Rows((int)GunStats.Total, 0f);
        return [.. rows.Select((row, i) => Add(parent, (GunStats)i, row))];
    }

    public static float GetAccuracyValue(float max_radius) => MathF.Round(70f - 1.5f * max_radius, 2);

    /// <summary>Shots a second, from milliseconds between shots.</summary>
    public static float GetFirerateValue(float fire_rate) => fire_rate <= 0f ? 0f : MathF.Round(1000f / fire_rate, 2);

    /// <summary>A shotgun's damage is that of one pellet: it says little without their number.</summary>
    public static int PelletsOf(UpgradeWeaponRecord? gun) => gun is { gunType: (byte)GunType.ShotGun } ? gun.bulletCount : 1;

    /// <summary>Shows the gun as the player has it, or as it is sold.</summary>
    /// <param name="requirements">What a mission asks for.</param>
    /// <param name="partType">The part whose next level is looked at; Total for none.</param>
    public void SetData(
        int gunid,
        IReadOnlyList<BattleRequirement>? requirements = null,
        GunPartType partType = GunPartType.Total
    )
    {
        int[] levels = VSystem.instance.userData.GetInfoGunById(gunid)?.part_levels ?? new int[(int)GunPartType.Total];
        Show(gunid, levels, null, requirements, partType);
    }

    /// <summary>Shows the gun without upgrades, as this region hands it out; that matters for battle-pass guns.</summary>
    public void SetData(
        int gunid,
        int region,
        IReadOnlyList<BattleRequirement>? requirements = null,
        GunPartType partType = GunPartType.Total
    )
    {
        Show(gunid, new int[(int)GunPartType.Total], region, requirements, partType);

        // The calculator leaves the region's base damage in the shared row.
        ConfigManager.instance.configUpgradeItem.ReCalConfig();
    }

    /// <summary>One stat alone.</summary>
    public static ControlWeaponStats Add(SceneObject parent, GunStats stat, Area row) =>
        parent.AddGroup($"Stat{stat}", row).Object.Add<ControlWeaponStats>(made => made.stat = stat);

    private void Show(int gunid, int[] levels, int? region, IReadOnlyList<BattleRequirement>? requirements, GunPartType partType)
    {
        float now = Of(gunid, levels, region),
            next = now,
            best = Of(gunid, null, region);
        if (partType != GunPartType.Total)
        {
            levels[(int)partType]++;
            next = Of(gunid, levels, region);
        }

        float gain = Gain = MathF.Round(next - now, 2);
        int pellets = stat == GunStats.Damage ? PelletsOf(RowOf(gunid, levels, region)) : 1;
        string unit =
            stat == GunStats.Accuracy ? " %"
            : pellets > 1 ? $" × {pellets}"
            : "";
        caption.Text = UiScreen.Say(pellets > 1 ? "Pellet damage" : figures[(int)stat].Name);
        number.Text =
            gain == 0f
                ? $"{Write(now)}[74817A] / {Write(best)}{unit}[-]"
                : $"{Write(now)}[7FB5A6]  {(gain > 0f ? "+" : "")}{Write(gain)}[-][74817A]  / {Write(best)}{unit}[-]";
        ShowMeters(gunid, now, next, best);
        ShowVerdict(now, requirements?.FirstOrDefault(one => one.type == figures[(int)stat].Asked));
    }

    protected override void Created()
    {
        (string name, string symbol, _) = figures[(int)stat];
        Area row = Object.Room();
        Object.AddSymbol("Symbol", symbol, row.LeftPart(18f).Centre(16f, 16f), Palette.Ash);
        Area rest = row.WithoutLeft(28f);
        Area line = rest.Centre(rest.Width, 18f).Move(0f, 6f);
        caption = Object.AddLabel("Name", UiScreen.Say(name), TypeScale.Caption, line.LeftPart(rest.Width * 0.46f), Palette.Ash);
        number = Object.AddLabel("Number", "", TypeScale.Strong, line.RightPart(rest.Width * 0.52f), align: TextAlign.Right);
        Area mark = line.WithoutLeft(MathF.Min(caption.TextWidth, rest.Width * 0.3f) + Metrics.Small);
        verdict = Object.AddSymbol("RequiredStatus", "check", mark.LeftPart(12f));
        asked = Object.AddLabel("RequiredNumber", "", TypeScale.Caption, mark.WithoutLeft(16f).LeftPart(44f));
        Area meter = rest.Centre(rest.Width, 5f).Move(0f, -8f);
        reach = Object.AddMeter("MaxLevel", meter, 0f, ((Color)Palette.Edge).WithAlpha(1f));
        level = Object.AddMeter("Level", meter, 0f);
        level.DarkColor = Color.Clear;
    }

    private static string Write(float value) => value.ToString("0.##", CultureInfo.InvariantCulture);

    /// <param name="parts">Nothing for every part at its best.</param>
    private float Of(int gun, int[]? parts, int? region) =>
        RowOf(gun, parts, region) is not { } row
            ? 0f
            : stat switch
            {
                GunStats.Damage => row.damage,
                GunStats.FireRate => GetFirerateValue(row.fireRate),
                GunStats.Accuracy => GetAccuracyValue(row.radius),
                GunStats.Stability => row.alphaDownRadius,
                GunStats.ClipSize => row.maxClip,
                _ => 0f,
            };

    private static UpgradeWeaponRecord? RowOf(int gun, int[]? parts, int? region)
    {
        var calculator = new GunPowerCalculator(gun, parts);
        if (region is { } given)
        {
            calculator.Calculate(given);
        }
        else
        {
            calculator.Calculate();
        }

        return calculator.GetUpgradeRec(-1);
    }

    /// <summary>Guns are compared by the room that each leaves free. What a gun has gained is seen to grow.</summary>
    private void ShowMeters(int gun, float now, float next, float best)
    {
        float whole = MathF.Max(best, 0.01f) * (1f + ConfigManager.instance.configItem.GetFakeAttribute(gun, (int)stat));
        if (stat == GunStats.Damage && ConfigManager.instance.configBattlePassGun.IsBpGun(gun))
        {
            // Its headroom is that of the first region, and others hand out a stronger gun. Bars grow with the cube root of the damage.
            whole *= MathF.Cbrt(Of(gun, null, 1) / MathF.Max(best, 0.01f));
            ConfigManager.instance.configUpgradeItem.ReCalConfig();
        }

        reach.Value = best / whole;
        level.Preview = next / whole;
        running?.Kill();
        running = null;
        if (gun == shownGun && level.Value < now / whole)
        {
            running = ValueTween.Run(level.Value, now / whole, RunTime, value => level.Value = value, Ease.OutCubic);
            running.Owner = this;
            running.IsRealTime = true;
        }
        else
        {
            level.Value = now / whole;
        }

        shownGun = gun;
    }

    private void ShowVerdict(float now, BattleRequirement? requirement)
    {
        verdict.Object.Active = asked.Object.Active = requirement != null;
        if (requirement == null)
        {
            return;
        }

        BattleRequirementStatus status = now >= requirement.Goal ? BattleRequirementStatus.Pass : requirement.status;
        (string symbol, Color color) = status switch
        {
            BattleRequirementStatus.Pass => ("check", (Color)Palette.Sea),
            BattleRequirementStatus.Warning => ("warning", Palette.Signal),
            _ => ("close", Palette.Danger),
        };
        verdict.Show(Sprite.InterfaceAtlas, Symbols.SpriteName(symbol));
        verdict.Color = color;
        asked.Color = color;
        asked.Text = Write(requirement.Goal);
    }
}
