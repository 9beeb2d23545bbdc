/*
 * Works out which zombies the coming battle names and whether the preview has anybody new to show.
 * CheckPreview fills listIFZB once and reuses it until Forget, run when a scene starts to load,
 * marks it as stale. Show only filters that list, so the list must have been filled before. Cards
 * already seen are kept in the user data as numbers that each end in '|'; Remember adds to them
 * and IsKnown reads them.
 */
using System.Globalization;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Ui;

namespace SableFen.Game.Battle.Preview;

/// <summary>Decides whether a battle begins with a look at its zombies, and lists them. Each is introduced once.</summary>
public sealed class UiZombie3DController : GuiController<UiZombie3D>
{
    private bool reCheck = true;

    public UiZombie3DController() => autoDestroyOnLoad = true;

    /// <summary>All that the coming battle names.</summary>
    public List<PreviewZBInfo> listIFZB { get; } = [];

    /// <summary>Snipers and crossbow trials go without.</summary>
    private static bool IsSpared =>
        VSystem.instance.missiontype
            is MissionType.Sniper
                or MissionType.CrossbowEventTrialTarget
                or MissionType.CrossbowEventTrialZombie
                or MissionType.CrossbowEventTrialBullseye;

    public bool CheckPreview()
    {
        if (reCheck)
        {
            reCheck = false;
            GetListIDZB();
        }

        // PvP says yes even with nobody new; the screen then gets an empty list and reports ready
        // without opening.
        return VSystem.instance.regionMissionType == RegionMissionType.PvP || (!IsSpared && Strangers().Count > 0);
    }

    public void GetListIDZB()
    {
        VSystem game = VSystem.instance;
        listIFZB.Clear();
        listIFZB.AddRange(NamedBy(game.GetConfigByID(game.GetCurMissionSelect().battleInfoID)));
    }

    /// <summary>In the order of the battle's row, repeats included.</summary>
    public static IEnumerable<PreviewZBInfo> NamedBy(BattleConfig? battle)
    {
        foreach (string piece in battle?.strSetZombie.Split('|') ?? [])
        {
            // Pieces that are no number or have no record are dropped; keyFind and the previewer
            // rely on the record being there.
            if (
                int.TryParse(piece, CultureInfo.InvariantCulture, out int id)
                && VSystem.instance.GetConfigZombie().GetZombieRecord(id) is { } record
            )
            {
                yield return new PreviewZBInfo(id, record.hatId, record.shieldId);
            }
        }
    }

    protected override void Show(params object[] parameters) => Part?.Show(IsSpared ? [] : Strangers());

    /// <summary>The player has seen its card.</summary>
    public static void Remember(PreviewZBInfo shown)
    {
        if (!IsKnown(shown))
        {
            VSystem.instance.userData.dataPreviewZombie += $"{shown.Card}|";
            VSystem.instance.isGameResourceChanged = true;
        }
    }

    protected override void Created() => ListenForLife(LoadingManager.instance, nameof(LoadingManager.LoadingSceneStart), Forget);

    /// <summary>
    /// Compares whole numbers, so after "112|" card 12 is still unknown. Zombies that share a card
    /// become known together.
    /// </summary>
    private static bool IsKnown(PreviewZBInfo zombie) =>
        VSystem.instance.userData.dataPreviewZombie.Split('|').Contains($"{zombie.Card}");

    /// <summary>
    /// A new list, so cards remembered while the screen is open do not shorten what it shows.
    /// </summary>
    private List<PreviewZBInfo> Strangers() => listIFZB.FindAll(zombie => !IsKnown(zombie));

    private void Forget() => reCheck = true;
}
