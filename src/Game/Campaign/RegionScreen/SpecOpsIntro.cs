using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.Ui;

namespace SableFen.Game.Campaign.RegionScreen;

/// <summary>
/// Introduces a special mission that has not been won yet. After the win it stamps the badge and introduces the next one, or
/// the next region.
/// </summary>
[Template("Prefab/UI/GuiManager/_UICamera/SpecOpsIntro")]
public sealed partial class SpecOpsIntro : GameScreen
{
    private const int Missions = 5;

    private static readonly RunSlot<Progress> progress = new(() => new Progress());

    /// <summary>What the button does.</summary>
    public enum SpecOpsIntroState
    {
        Start,
        Finish,
        Dialog,
    }

    /// <summary>An intro was shown since the last finish sequence.</summary>
    public static ref bool hasIntroSpecOps => ref progress.Value.HasIntro;

    /// <summary>The mission of that intro was won: the region screen plays the finish sequence when it opens.</summary>
    public static ref bool willShowSpecOpsFinish => ref progress.Value.WillFinish;

    public SpecOpsIntroState state { get; private set; }

    public override ScreenLayer Layer => ScreenLayer.Page;

    public override SubMapState MapState => SubMapState.MAP_STATE_SPECOPS_INTRO;

    public override bool OverridesMapState => true;

    public override PopupHold HoldsPopups => PopupHold.All;

    private static ref bool willNextRegion => ref progress.Value.WillTurnPage;

    private static ref int curregion => ref progress.Value.Region;

    private static ref int curspecopsmission => ref progress.Value.Mission;

    private static bool HasNextRegion => curregion < VSystem.instance.regionManager.MaxRegion;

    private static RegionMap regionMap => GuiManager.instance.Get<RegionMap>();

    /// <summary>Without the region's badges there is no intro, and the mission starts at once.</summary>
    public void ShowIntroSpecOps(int region, int mission)
    {
        if (AtlasOf(region) == null)
        {
            regionMap.StartMissionOk();
            return;
        }

        hasIntroSpecOps = true;
        curregion = region;
        curspecopsmission = mission;
        Begin(
            SpecOpsIntroState.Start,
            VSystem.instance.regionManager.curRegion.GetCurPassedMission(RegionMissionType.Special) - 1
        );
        StartRoutine(Introduce());
    }

    public void ShowIntroSpecOpsFinish()
    {
        willShowSpecOpsFinish = false;
        if (!hasIntroSpecOps)
        {
            Hide();
            return;
        }

        hasIntroSpecOps = false;
        willNextRegion = curspecopsmission == Missions;
        if (willNextRegion && HasNextRegion)
        {
            RegionPictures.Fetch(curregion + 1, null);
        }

        Begin(SpecOpsIntroState.Finish, curspecopsmission - 1);
        StartRoutine(Finish());
    }

    /// <summary>The button.</summary>
    public void StartSpecOps()
    {
        switch (state)
        {
            case SpecOpsIntroState.Start:
                Hide();
                regionMap.StartMissionOk();
                break;
            case SpecOpsIntroState.Dialog when HasNextRegion:
                state = SpecOpsIntroState.Finish;
                StartRoutine(IntroduceNextRegion());
                break;
            default:
                Leave(turnsPage: state == SpecOpsIntroState.Finish);
                break;
        }
    }

    /// <summary>After an intro the region screen comes back as it was, with the mission still chosen.</summary>
    public void Hide()
    {
        RegionMap.doNotUpdateWhenEnable = IsOpen && state == SpecOpsIntroState.Start && regionMap.IsOpen;
        Close();
    }

    protected override void OnBack() =>
        Leave(turnsPage: state != SpecOpsIntroState.Start && RegionMap.curRegionId < VSystem.instance.regionManager.MaxRegion);

    private static string? AtlasOf(int region) => BundleUtil.LoadRegionSpecOpsAtlas(region, $"SpecOpsRegion{region}");

    private void Leave(bool turnsPage)
    {
        turnsPage &= willNextRegion;
        willNextRegion = false;
        Hide();
        if (turnsPage)
        {
            regionMap.NextRegionAndDownload();
        }
    }

    private void Begin(SpecOpsIntroState first, int won)
    {
        Close(); // Ends a sequence that still runs.
        state = first;
        Open();
        ShowRegion(won);
        ShowDetail(curspecopsmission);
        Dialog.Active = outcome.Active = btnnext.Object.Active = false;
    }

    /// <summary>It outlasts the screen, which a battle's loading or a change of language may destroy.</summary>
    private sealed class Progress
    {
        public bool HasIntro,
            WillFinish,
            WillTurnPage;
        public int Region,
            Mission;
    }
}
