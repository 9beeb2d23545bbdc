using System.Globalization;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Ui;

namespace SableFen.Game.Battle.Preview;

/// <summary>Decides whether a battle begins with a look at its zombies, and lists them.</summary>
public sealed class UiZombie3DController : GuiController<UiZombie3D>
{
    private bool reCheck = true;

    public UiZombie3DController() => autoDestroyOnLoad = true;

    public UiZombie3D? uiZombie3D => Part;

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

        return VSystem.instance.regionMissionType == RegionMissionType.PvP || (!IsSpared && listIFZB.Count > 0);
    }

    /// <summary>In the order of the battle's row, repeats included.</summary>
    public void GetListIDZB()
    {
        VSystem game = VSystem.instance;
        listIFZB.Clear();
        BattleConfig? battle = game.GetConfigByID(game.GetCurMissionSelect().battleInfoID);
        foreach (string piece in battle?.strSetZombie.Split('|') ?? [])
        {
            if (
                int.TryParse(piece, CultureInfo.InvariantCulture, out int id)
                && game.GetConfigZombie().GetZombieRecord(id) is { } record
            )
            {
                listIFZB.Add(new PreviewZBInfo(id, record.hatId, record.shieldId));
            }
        }
    }

    public override void Show(params object[] parameters) => Part?.Show(IsSpared ? [] : listIFZB);

    protected override void Created() => ListenForLife(LoadingManager.instance, nameof(LoadingManager.LoadingSceneStart), Forget);

    private void Forget() => reCheck = true;
}
