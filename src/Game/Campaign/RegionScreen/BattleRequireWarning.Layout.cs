/*
 * Lays out the dialog and fits it to the chosen mission and the equipped gun. Build makes the
 * frame, the advice text, a list of rows that grows on demand, and the buttons. Refresh works out
 * the requirements and the advice anew, then derives the title, height, rows and choice of buttons
 * from them.
 */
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
        // The order matters: ChooseAdvice reads the requirements that GetRequirements stores, and
        // sets the Advice that the text and buttons below depend on.
        GetRequirements();
        ChooseAdvice();
        frame.Title = requirements.Count == 0 ? Say("Your gun") : Say("Warning");
        // Each requirement is split into its lines, and a line that passes by itself is left out,
        // so the number of rows can differ from requirements.Count.
        BattleRequirement[] lines =
        [
            .. requirements.SelectMany(one => one.Lines).Where(one => one.status != BattleRequirementStatus.Pass),
        ];
        frame.Height = DialogFrame.Chrome + AdviceHeight + lines.Length * RowStep;
        adviceText.Text = Advice.Tell(betterGunId);
        rows.Show(lines, (row, requirement) => row.SetUp(requirement, true));

        // From doing nothing to what is advised.
        frame.Arrange(
            (cancel, true),
            (start, Advice is not (Advice.RestrictGun or Advice.RestrictGun_HaveBetterGun or Advice.RestrictPower)),
            (shop, Advice.IsToVisitLocker()),
            (upgrade, Advice.IsToUpgrade()),
            (equip, Advice.IsToEquip())
        );
        // With Passed_CanUpgrade this button is shown too, but only as a second choice.
        start.SetKind(Advice == Advice.Passed ? ButtonKind.Primary : ButtonKind.Second);
    }

    protected override void Build()
    {
        frame = AddFrame("", BoxWidth, DialogFrame.Chrome + AdviceHeight);
        frame.Accent = Palette.Danger;
        SceneObject box = frame.Object;
        adviceText = box.AddText("Advice", "", frame.Body.TopPart(44f));
        // Gets the row's index: row 2 starts 52 + 2 * (32 + Metrics.Hair) below the top of the
        // body, in step with the height that Refresh reserves.
        rows = new(i =>
            BattleRequireItem.Add(
                box,
                $"Required{i}",
                frame.Body.WithoutTop(AdviceHeight + i * RowStep).TopPart(BattleRequireItem.Height)
            )
        );
        // All the buttons start with the whole foot as their place; Arrange in Refresh is then
        // given them in order, each with its condition.
        cancel = box.AddButton("BtnCancel", Say("Cancel"), frame.Foot, Hide);
        start = box.AddButton("BtnStart", Say("Go anyway"), frame.Foot, OnStartClick);
        shop = box.AddButton("BtnShop", Say("Weapon locker"), frame.Foot, OnShopClick, ButtonKind.Primary);
        upgrade = box.AddButton("BtnUpgrade", Say("UPGRADE"), frame.Foot, OnUpgradeClick, ButtonKind.Primary);
        equip = box.AddButton("BtnEquip", Say("EQUIP"), frame.Foot, OnEquipClick, ButtonKind.Primary);
    }
}
