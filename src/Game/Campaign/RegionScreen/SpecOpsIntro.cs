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

    /// <summary>The mission that is introduced, or was won.</summary>
    private int curregion,
        curspecopsmission;

    /// <summary>What the button does.</summary>
    public enum SpecOpsIntroState
    {
        Start,
        Finish,
        Dialog,
    }

    public SpecOpsIntroState state { get; private set; }

    public override ScreenLayer Layer => ScreenLayer.Page;

    public override SubMapState MapState => SubMapState.MAP_STATE_SPECOPS_INTRO;

    public override bool OverridesMapState => true;

    public override PopupHold HoldsPopups => PopupHold.All;

    private bool HasNextRegion => curregion < VSystem.instance.regionManager.MaxRegion;

    private static RegionMap regionMap => GuiManager.instance.Get<RegionMap>();

    /// <summary>Without the region's badges there is no intro, and the mission starts at once.</summary>
    public void ShowIntroSpecOps(int region, int mission)
    {
        if (AtlasOf(region) == null)
        {
            regionMap.StartMissionOk();
            return;
        }

        (curregion, curspecopsmission) = (region, mission);
        Begin(
            SpecOpsIntroState.Start,
            VSystem.instance.regionManager.curRegion.GetCurPassedMission(RegionMissionType.Special) - 1
        );
        StartRoutine(Introduce());
    }

    /// <summary>For the special mission won last, once; the game may have been closed in between.</summary>
    public void ShowIntroSpecOpsFinish()
    {
        VSystem game = VSystem.instance;
        game.userData.willShowSpecOpsFinish = false;
        game.SaveChange();
        if (game.userData.regionStoreDatas.FindLast(one => one.curspecialmission > 1) is not { } progress)
        {
            return;
        }

        (curregion, curspecopsmission) = (progress.region, progress.curspecialmission - 1);
        if (curspecopsmission == Missions && HasNextRegion)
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
                OnBack();
                break;
        }
    }

    /// <summary>After an intro the region screen comes back as it was, with the mission still chosen.</summary>
    public void Hide()
    {
        RegionMap.doNotUpdateWhenEnable = IsOpen && state == SpecOpsIntroState.Start && regionMap.IsOpen;
        Close();
    }

    protected override void OnBack()
    {
        Hide();
        if (state != SpecOpsIntroState.Start)
        {
            regionMap.NextRegionAndDownload();
        }
    }

    private static string? AtlasOf(int region) => BundleUtil.LoadRegionSpecOpsAtlas(region, $"SpecOpsRegion{region}");

    private void Begin(SpecOpsIntroState first, int won)
    {
        Close(); // Ends a sequence that still runs.
        state = first;
        Open();
        ShowRegion(won);
        ShowDetail(curspecopsmission);
        Dialog.Active = outcome.Active = btnnext.Object.Active = false;
    }
}
