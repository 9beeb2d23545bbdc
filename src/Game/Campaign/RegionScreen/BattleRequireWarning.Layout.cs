using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Campaign.RegionScreen;

/// <summary>The warning's dialog: what is missing, what to do about it, and a button for each choice.</summary>
public sealed partial class BattleRequireWarning
{
    private const float BoxWidth = 520f;
    private const float RowStep = BattleRequireItem.Height + Metrics.Hair;

    private static readonly Dictionary<Advice, string> texts = new()
    {
        [Advice.Passed] = "Your gun is fit for this mission.",
        [Advice.Passed_CanUpgrade] = "Your gun is fit for this mission. Better parts will not hurt.",
        [Advice.RestrictGun] = "This gun will not do. The quartermaster has others.",
        [Advice.RestrictGun_HaveBetterGun] = "This gun will not do. Take the {0} from your locker.",
        [Advice.RestrictPower] = "This gun is too weak as it is. With better parts it will do.",
        [Advice.WarningPower] = "This gun is weak for what waits out there. You can go, but it will be hard.",
        [Advice.WarningPower_HaveBetterGun] = "This gun is weak for what waits out there. The {0} in your locker is stronger.",
        [Advice.WarningPower_CanUpgrade] = "This gun is weak for what waits out there. Better parts would help.",
    };

    private readonly record struct Choice(string Name, string Text, Action Take);

    private void BuildLayout()
    {
        Object.Empty();
        List<Choice> choices = Choices();
        float height = 2f * Metrics.Margin + 90f + requirements.Count * RowStep + Metrics.Gap + 50f;
        Object.AddCover("Cover");
        SceneObject box = Object.AddPlate("Frame", "panel", Object.Room().Centre(BoxWidth, height)).Object;
        box.AddFill("Rim", box.Room().TopPart(3f), Palette.Danger);
        Area column = box.Room().Inset(Metrics.Margin);
        box.AddLabel("Title", Say(requirements.Count == 0 ? "Your gun" : "Warning"), TypeScale.Heading, column.TopPart(28f));
        box.AddText("Advice", string.Format(Say(texts[advice]), GunName(betterGunId)), column.WithoutTop(36f).TopPart(44f));
        for (int i = 0; i < requirements.Count; i++)
        {
            BattleRequireItem
                .Add(box, $"Required{i}", column.WithoutTop(90f + i * RowStep).TopPart(BattleRequireItem.Height))
                .SetUp(requirements[i], true);
        }

        Area[] places = column.BottomPart(50f).Columns(choices.Count, Metrics.Gap);
        for (int i = 0; i < choices.Count; i++)
        {
            bool best = i == choices.Count - 1 && i > 0;
            box.AddButton(
                choices[i].Name,
                Say(choices[i].Text),
                places[i],
                choices[i].Take,
                best ? ButtonKind.Primary : ButtonKind.Second
            );
        }

        box.OnBack(Hide);
        box.PopIn();
    }

    /// <summary>From doing nothing to what is advised.</summary>
    private List<Choice> Choices()
    {
        List<Choice> choices = [new("BtnCancel", "Cancel", Hide)];
        if (advice is not (Advice.RestrictGun or Advice.RestrictGun_HaveBetterGun or Advice.RestrictPower))
        {
            choices.Add(new Choice("BtnStart", "Go anyway", OnStartClick));
        }

        if (advice is Advice.RestrictGun or Advice.WarningPower)
        {
            choices.Add(new Choice("BtnShop", "Weapon locker", OnShopClick));
        }

        if (advice is Advice.RestrictPower or Advice.WarningPower_CanUpgrade or Advice.Passed_CanUpgrade)
        {
            choices.Add(new Choice("BtnUpgrade", "UPGRADE", OnUpgradeClick));
        }

        if (advice is Advice.RestrictGun_HaveBetterGun or Advice.WarningPower_HaveBetterGun)
        {
            choices.Add(new Choice("BtnEquip", "EQUIP", OnEquipClick));
        }

        return choices;
    }

    private static string GunName(int gun) =>
        Tables.configItem.GetConfigByID(gun) is { } record ? VUtil.GetString(record.idName) : "";
}
