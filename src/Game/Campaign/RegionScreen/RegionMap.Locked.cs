/*
 * Lays out the panel of a closed region and fills it for one of two cases: a region that the
 * player can open, or one that is still to come. BuildLock creates the widgets and keeps the
 * column; ShowLock needs both, and derives its figures from the special missions of the region
 * before the current one.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Campaign.Regions;
using SableFen.Game.Config;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Campaign.RegionScreen;

/// <summary>A page that is still closed: what opens it, and how much of that is done.</summary>
public sealed partial class RegionMap
{
    private const float SmallPictureHeight = 150f,
        CountHeight = 30f;

    private Label lockText = null!,
        lockReason = null!,
        lockCount = null!;
    private Meter lockProgress = null!;
    private Area lockColumn;

    private void BuildLock(Area column)
    {
        lockColumn = column;
        regionBG_Mini = lockPanel.AddPicture("RegionBG_Mini", column.BottomPart(SmallPictureHeight));
        lockPanel.AddSymbol("LockIcon", "lock", column.TopPart(26f).RightPart(26f), Palette.Ash);
        lockText = lockPanel.AddLabel("LockText", "", TypeScale.Heading, column.TopPart(26f).WithoutRight(38f));
        lockReason = lockPanel.AddText("LockReason", "", column.WithoutTop(38f).TopPart(44f));
        lockCount = lockPanel.AddLabel(
            "LockCount",
            "",
            TypeScale.Caption,
            column.BottomPart(CountHeight).TopPart(16f),
            Palette.Ash
        );
        lockProgress = lockPanel.AddMeter("LockProgress", column.BottomPart(6f), 0f, Palette.Signal);
    }

    /// <summary>
    /// A coming region has nothing to count, so its icon, count and meter are hidden.
    /// </summary>
    private void ShowLock(bool coming)
    {
        lockPanel.Child("LockIcon")!.Active = !coming;
        lockText.Text = Say(coming ? "COMING SOON" : "Locked");
        lockCount.Object.Active = lockProgress.Object.Active = !coming;
        // The picture stands above the count and meter, and drops to the column's bottom when
        // these are hidden.
        regionBG_Mini.MoveTo(lockColumn.WithoutBottom(coming ? 0f : CountHeight + Metrics.Gap).BottomPart(SmallPictureHeight));
        int before = curRegionId - 1;
        int all = ConfigManager.instance.configRegionMission.GetConfigByRegion(before, RegionMissionType.Special).Count;
        // Progress names the next mission, so 3 means two done; the lower bound keeps a progress
        // of 0 from giving -1.
        int done = Math.Max(0, RegionManager.GetCurProgress(before, RegionMissionType.Special) - 1);
        string region = Say(ConfigManager.instance.configRegion.GetConfigById(before)?.RegionName ?? "");
        lockReason.Text = coming
            ? Say("The harbour watch has no charts of what lies beyond.")
            : string.Format(Say("Finish the special ops of {0} to open this region."), region);
        lockCount.Text = $"{region} · {Say("Special ops")} {done} / {all}";
        // With no special missions the divisor is 1, which leaves the meter at 0 instead of
        // dividing by zero.
        lockProgress.Value = (float)done / Math.Max(1, all);
        lockProgress.Segments = all;
    }
}
