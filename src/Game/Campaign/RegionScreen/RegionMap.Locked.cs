using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Campaign.Regions;
using SableFen.Game.Config;
using SableFen.Game.Core;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Campaign.RegionScreen;

/// <summary>A page that is still closed: what opens it, and how much of that is done.</summary>
public sealed partial class RegionMap
{
    private const float SmallPictureHeight = 150f;

    private Label lockText = null!,
        lockReason = null!,
        lockCount = null!;
    private Meter lockProgress = null!;

    private void BuildLock(Area column)
    {
        regionBG_Mini = lockPanel.AddPicture(
            "RegionBG_Mini",
            column.WithoutBottom(30f + Metrics.Gap).BottomPart(SmallPictureHeight)
        );
        lockPanel.AddSymbol("LockIcon", "lock", column.TopPart(26f).RightPart(26f), Palette.Ash);
        lockText = lockPanel.AddLabel("LockText", "", TypeScale.Heading, column.TopPart(26f).WithoutRight(38f));
        lockReason = lockPanel.AddText("LockReason", "", column.WithoutTop(38f).TopPart(44f));
        lockCount = lockPanel.AddLabel("LockCount", "", TypeScale.Caption, column.BottomPart(30f).TopPart(16f), Palette.Ash);
        lockProgress = lockPanel.AddMeter("LockProgress", column.BottomPart(6f), 0f, Palette.Signal);
    }

    private void ShowLock(bool coming)
    {
        lockPanel.Child("LockIcon")!.Active = !coming;
        lockText.Text = Say(coming ? "COMING SOON" : "Locked");
        lockReason.Text = coming ? Say("The harbour watch has no charts of what lies beyond.") : VUtil.GetString(Hint);
        int active = GetLastestUnlockedRegionId();
        int all = ConfigManager.instance.configRegionMission.GetConfigByRegion(active, RegionMissionType.Special).Count;
        int done = Math.Max(0, RegionManager.GetCurProgress(active, RegionMissionType.Special) - 1);
        string region = Say(ConfigManager.instance.configRegion.GetConfigById(active)?.RegionName ?? "");
        lockCount.Text = $"{region} · {Say("Special ops")} {done} / {all}";
        lockProgress.Value = (float)done / Math.Max(1, all);
        lockProgress.Segments = all;
    }
}
