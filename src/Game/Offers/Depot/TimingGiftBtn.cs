using SableFen.Engine;
using SableFen.Game.Campaign;
using SableFen.Game.Core;
using SableFen.Game.Progression.Ranks;
using SableFen.Game.Tutorial;
using SableFen.Game.Ui;

namespace SableFen.Game.Offers;

/// <summary>
/// The depot's button on the world map and the region screen. It counts the reels that hold a free spin, or the time until one
/// does; when it first appears, Lucy explains it.
/// </summary>
public sealed class TimingGiftBtn : Component
{
    private const string DoorName = "SupplyDepot";

    /// <summary>The routine that waits to begin the story: one for all buttons.</summary>
    private static readonly RunSlot<Waiting> setup = new(() => new Waiting());

    internal static MapDoor In(MapZone zone, Func<bool>? isAllowed = null) =>
        new(
            zone,
            DoorName,
            "Depot",
            "depot",
            () => GuiManager.instance.bigMap.OpenCasino(),
            Badge: () => MapBadges.Count(GetFreeSpin().Ready),
            When: () => VSystem.instance.regionManager.IsSupplyDepotUnlocked() && isAllowed?.Invoke() != false,
            Note: () => GetFreeSpin() is (0, var wait) ? VUtil.SecondToStringFull((long)MathF.Ceiling(wait)) : ""
        );

    /// <summary>Watches the door's button among these.</summary>
    internal static void Watch(MapDoorRows doors) => doors[DoorName]!.Object.Add<TimingGiftBtn>();

    public static void CancelTutorial() => setup.Value.Routine?.Stop();

    protected override void Enabled()
    {
        Backdrops.Prefetch(Backdrops.Depot);
        CancelTutorial();
        setup.Value.Routine = StartRoutine(SetupTutorial());
    }

    /// <summary>How many reels hold a free spin, and the seconds until the next one.</summary>
    private static (int Ready, float Wait) GetFreeSpin()
    {
        VSystem game = VSystem.instance;
        game.RefillFreeSpins();
        return (game.userData.numOfFreeSpin.Count(spins => spins > 0), game.WaitForFreeSpin() ?? 0f);
    }

    /// <summary>Other stories, a rise in rank and the popups that wait come first.</summary>
    private IEnumerator<Wait> SetupTutorial()
    {
        yield return Wait.Seconds(0.2f);
        yield return Wait.Until(() =>
            Object.ActiveInScene
            && !TutorialManager.instance.isTutorialActive
            && !VSystem.instance.requestShowLevelUpUI
            && GuiManager.instance.Existing<UnlockItemUI>() is not { IsOpen: true }
            && PopupController.Instance.CurPopup == null
        );
        TutorialManager.instance.StartSupplyDepotStory(Object);
    }

    private sealed class Waiting
    {
        public Routine? Routine;
    }
}
