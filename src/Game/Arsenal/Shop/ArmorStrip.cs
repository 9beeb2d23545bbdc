using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Arsenal.Shop;

/// <summary>The armour strip below the gun list: durability and one action. Damaged armour is repaired before it can be upgraded.</summary>
public sealed class ArmorStrip : Component
{
    public const float Height = 60f;

    private const float ButtonWidth = 112f;

    protected override void Created() => Refresh();

    protected override void Enabled()
    {
        VSystem.instance.ArmorItemChange += Refresh;
        VSystem.instance.GamemoneyChange += Refresh;
    }

    protected override void Disabled()
    {
        if (VSystem.instance is { } game)
        {
            game.ArmorItemChange -= Refresh;
            game.GamemoneyChange -= Refresh;
        }
    }

    public void Refresh()
    {
        Object.Empty();
        VSystem game = VSystem.instance;
        Area room = Object.Room().Inset(Metrics.Small, 0f);
        Sprite icon = Object.AddIcon(
            "Icon",
            "armour",
            room.LeftPart(Metrics.IconMedium).Centre(Metrics.IconMedium, Metrics.IconMedium)
        );
        Area text = room.WithoutLeft(Metrics.IconMedium + Metrics.Small);
        if (
            !game.userData.armor.TryGetValue(game.userData.curArmor, out InfoArmor? worn)
            || ConfigManager.instance.configPlayerArmor.GetConfigPlayerRecordByID(game.userData.curArmor) is not { } armor
        )
        {
            icon.Alpha = 0.35f;
            Object.AddLabel("Name", Say("Armour"), TypeScale.Strong, text.Move(0f, 9f), Palette.Faint);
            Object.AddLabel(
                "Note",
                string.Format(Say("Handed out at rank {0}"), DataPlayerDefault.Default_LevelGetArmor),
                TypeScale.Caption,
                text.Move(0f, -10f),
                Palette.Ash
            );
            return;
        }

        icon.Color = game.GetColorArmor(out string left);
        text = text.WithoutRight(ButtonWidth + Metrics.Small);
        Object.AddLabel("Name", Say(armor.name), TypeScale.Strong, text.Move(0f, 13f));
        Object.AddLabel("Left", left, TypeScale.Caption, text.Move(0f, -4f), Palette.Ash);
        int whole = armor.GetTotalArmor(worn.level);
        Object.AddMeter("Durability", text.Centre(text.Width, 5f).Move(0f, -17f), (float)worn.durability / Math.Max(1, whole));
        Area button = room.RightPart(ButtonWidth).Centre(ButtonWidth, PriceButton.Height);
        if (worn.durability < whole)
        {
            Object.AddPriceButton(
                "BtnRepair",
                Say("REPAIR"),
                game.GetCurArmorPriceRepair(),
                PriceType.PriceTypeGame,
                button,
                game.RepairCurrentArmor,
                isMain: false
            );
        }
        else if (game.GetCurArmorPriceUpgrade(out int coin) is > 0 and int price)
        {
            Object.AddPriceButton(
                "BtnUpgradeArmor",
                Say("UPGRADE"),
                price,
                (PriceType)coin,
                button,
                game.UpgradeCurrentArmor,
                isMain: false
            );
        }
    }
}
