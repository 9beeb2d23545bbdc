using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Campaign.Regions;
using SableFen.Game.Core;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Campaign.RegionScreen;

/// <summary>The warning's dialog: what is missing, what to do about it, and a button for each choice.</summary>
public sealed partial class BattleRequireWarning
{
    private const float BoxWidth = 520f;
    private const float AdviceHeight = 52f;
    private const float RowStep = BattleRequireItem.Height + Metrics.Hair;

    private static readonly Dictionary<Advice, string> texts = new()
    {
        [Advice.Passed] = "Your gun is fit for this mission.",
        [Advice.Passed_CanUpgrade] = "Your gun is fit for this mission. Better parts will not hurt.",
        [Advice.RestrictGun] = "This gun will not do. The weapon locker has others.",
        [Advice.RestrictGun_HaveBetterGun] = "This gun will not do. Take the {0} from your locker.",
        [Advice.RestrictPower] = "This gun is too weak as it is. With better parts it will do.",
        [Advice.WarningPower] = "This gun is weak for what waits out there. You can go, but it will be hard.",
        [Advice.WarningPower_HaveBetterGun] = "This gun is weak for what waits out there. The {0} in your locker is stronger.",
        [Advice.WarningPower_CanUpgrade] = "This gun is weak for what waits out there. Better parts would help.",
    };

    private DialogFrame frame = null!;
    private Label adviceText = null!;
    private WidgetList<BattleRequireItem> rows = null!;
    private Button cancel = null!;
    private Button start = null!;
    private Button shop = null!;
    private Button upgrade = null!;
    private Button equip = null!;

    public override void Refresh()
    {
        GetRequirements();
        ChooseAdvice();
        frame.Title = requirements.Count == 0 ? Say("Your gun") : Say("Warning");
        BattleRequirement[] lines =
        [
            .. requirements.SelectMany(one => one.Lines).Where(one => one.status != BattleRequirementStatus.Pass),
        ];
        frame.Height = DialogFrame.Chrome + AdviceHeight + lines.Length * RowStep;
        adviceText.Text = string.Format(Say(texts[Advice]), GunName(betterGunId));
        rows.Show(lines, (row, requirement) => row.SetUp(requirement, true));

        // From doing nothing to what is advised.
        frame.Arrange(
            (cancel, true),
            (start, Advice is not (Advice.RestrictGun or Advice.RestrictGun_HaveBetterGun or Advice.RestrictPower)),
            (shop, Advice is Advice.RestrictGun or Advice.WarningPower),
            (upgrade, Advice is Advice.RestrictPower or Advice.WarningPower_CanUpgrade or Advice.Passed_CanUpgrade),
            (equip, Advice is Advice.RestrictGun_HaveBetterGun or Advice.WarningPower_HaveBetterGun)
        );
        start.SetKind(Advice == Advice.Passed ? ButtonKind.Primary : ButtonKind.Second);
    }

    protected override void Build()
    {
        frame = AddFrame("", BoxWidth, DialogFrame.Chrome + AdviceHeight);
        frame.Accent = Palette.Danger;
        SceneObject box = frame.Object;
        adviceText = box.AddText("Advice", "", frame.Body.TopPart(44f));
        rows = new(i =>
            BattleRequireItem.Add(
                box,
                $"Required{i}",
                frame.Body.WithoutTop(AdviceHeight + i * RowStep).TopPart(BattleRequireItem.Height)
            )
        );
        cancel = box.AddButton("BtnCancel", Say("Cancel"), frame.Foot, Hide);
        start = box.AddButton("BtnStart", Say("Go anyway"), frame.Foot, OnStartClick);
        shop = box.AddButton("BtnShop", Say("Weapon locker"), frame.Foot, OnShopClick, ButtonKind.Primary);
        upgrade = box.AddButton("BtnUpgrade", Say("UPGRADE"), frame.Foot, OnUpgradeClick, ButtonKind.Primary);
        equip = box.AddButton("BtnEquip", Say("EQUIP"), frame.Foot, OnEquipClick, ButtonKind.Primary);
    }

    private static string GunName(int gun) =>
        Tables.configItem.GetConfigByID(gun) is { } record ? VUtil.GetString(record.idName) : "";
}
