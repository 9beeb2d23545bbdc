using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Progression.Ranks;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Campaign;

/// <summary>Small chips below the balances, for what few players hold: medals with the PvP rank, and boosts on loan.</summary>
public sealed partial class ControlMap2D
{
    private const float ChipHeight = 26f;

    /// <summary>In the place of a sprite: the badge of the player's PvP level, which can be pressed.</summary>
    private const string PvPRank = "";

    private static readonly (BoostItems Boost, string Icon)[] lentBoosts =
    [
        (BoostItems.NoLimitBullet, "infiniteBullets"),
        (BoostItems.NeverReload, "noReload"),
        (BoostItems.NeverRepair, "armour"),
        (BoostItems.DoubleGold, "doubleCash"),
    ];

    private WidgetList<Sprite> chips = null!;
    private Widget chipRow = null!;

    /// <summary>Which energy every top bar shows. The seasons' screens choose theirs while they are open.</summary>
    public void ActiveAPBar(SellingAPType apType) => TopBar.Energy = (apType, false);

    /// <summary>The shown energy is being asked from the seasons' server.</summary>
    public void ActiveRequestPopupWaiting(SellingAPType apType, bool isActive)
    {
        if (TopBar.Energy.Type == apType)
        {
            TopBar.Energy = (apType, isActive);
        }
    }

    /// <summary>The chip with the PvP rank: what the badges look like.</summary>
    public static void PvPLevelInfoClick()
    {
        if (Game.subMapState != SubMapState.MAP_STATE_QUEST && MayClick)
        {
            GuiManager.instance.pvpRankInfo.Show();
        }
    }

    private static IEnumerable<(string Sprite, string Text)> Standing()
    {
        if (Game.pvpMedal > 0 || Game.level_pvp > 1)
        {
            yield return (Icons.SpriteName("medal"), VUtil.GetStringFormatNum(Game.pvpMedal));
            if (Game.level_pvp > 1 || Game.pvpManager.IsUnlocked)
            {
                yield return (PvPRank, $"{Say("PvP rank")} {VUtil.GetStringFormatNum(Game.level_pvp)}");
            }
        }

        foreach ((BoostItems boost, string icon) in lentBoosts)
        {
            if (MapBadges.BoostTrial(boost) is { Length: > 0 } plays)
            {
                yield return (Icons.SpriteName(icon), plays);
            }
        }
    }

    private void AddStanding(Area row)
    {
        chipRow = Object.AddGroup("Chips", row.TopPart(ChipHeight));
        chips = new(index =>
        {
            Sprite chip = chipRow.Object.AddPlate($"Chip{index}", "well", chipRow.LocalRect.RightPart(100f));
            Area icon = chip.LocalRect.LeftPart(ChipHeight + Metrics.Hair).Centre(22f, 22f);
            chip.Object.AddIcon("Icon", "medal", icon);
            RankIconControl.AddPvP(chip.Object, "RankIcon", icon);
            chip.Object.Add<Button>().Clicked += PvPLevelInfoClick;
            chip.Object.AddLabel("Label", "", TypeScale.Strong, chip.LocalRect.WithoutLeft(ChipHeight + Metrics.Hair)).Fit =
                TextFit.Free;
            return chip;
        });
    }

    private void RefreshStanding()
    {
        Area free = chipRow.LocalRect;
        chips.Show(Standing(), (chip, item) =>
        {
            Label label = chip.Part<Label>("Label");
            label.Text = item.Text;
            chip.Part<Sprite>("Icon").SpriteName = item.Sprite;
            RankIconControl badge = chip.Part<RankIconControl>("RankIcon");
            badge.Object.Active = chip.Object.Get<Button>()!.IsInteractable = item.Sprite == PvPRank;
            badge.InitIcon(Game.level_pvp);
            float width = ChipHeight + label.TextWidth + Metrics.Gap + Metrics.Hair;
            chip.Rect = free.RightPart(width);
            free = free.WithoutRight(width + Metrics.Hair);
        });
    }
}
