using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Net;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Seasons.Pvp;

/// <summary>From the start button over the server to the search for opponents.</summary>
public sealed partial class PvPUI
{
    private const int TextChooseGuns = 10624;

    private static readonly int[] gunSlots = [DataPlayerDefault.Default_SlotEqui1, DataPlayerDefault.Default_SlotEqui2];

    private PVPMatchingPlayer.State stateMatching;

    /// <summary>Both slots hold a gun.</summary>
    public static bool RequiredGunOK() => Array.TrueForAll(gunSlots, Game.userData.equipedPVPItems.ContainsKey);

    /// <summary>The same, and tells who has yet to choose them.</summary>
    public static bool AskForGuns()
    {
        bool hasChosen = RequiredGunOK();
        if (!hasChosen)
        {
            SeasonNotice.Tell(VUtil.GetString(TextChooseGuns));
        }

        return hasChosen;
    }

    public void OnPlay()
    {
        if (AskForGuns())
        {
            OnPlayOk();
        }
    }

    /// <summary>Fetches the guns that are missing, then asks the server for the energy.</summary>
    public void OnPlayOk()
    {
        if (HasStarted || isMatchingPvP || IsWaiting)
        {
            return;
        }

        ItemConfig[] guns =
        [
            .. gunSlots
                .Select(slot => ConfigManager.instance.configItem.GetConfigByID(Game.userData.equipedPVPItems[slot]))
                .OfType<ItemConfig>(),
        ];
        if (!Game.PvpServer.CanPayBattle)
        {
            Game.PvpServer.Request_AskingCrtAP();
        }
        else if (Array.Find(guns, gun => !BundleUtil.HoldGunModel(gun)) is { } missing)
        {
            StartRoutine(FetchGun(missing, OnPlayOk));
        }
        else
        {
            AskForBattle();
        }
    }

    public override void AlmostReadyToPlay()
    {
        if (Object.ActiveInScene && !HasStarted)
        {
            HideIconWaiting();
            Season.StartPvPMission();
            Array.ForEach(gunSlots, _ => Game.IncreasePlayingBattleCounter()); // The adverts' rules count a match by its guns.
            contentPVPInfo.MatchingPlayer();
        }
    }

    /// <summary>Follows the search: nobody leaves during it, and its failure is told.</summary>
    private void UpdateMatchingPvP()
    {
        PVPMatchingPlayer.State now = contentPVPInfo.matchingPlayer.stateMatching;
        if (now == stateMatching)
        {
            return;
        }

        stateMatching = now;
        btnStartBattle.Object.Active = btnExit.IsInteractable = !isMatchingPvP;
        switch (now)
        {
            case PVPMatchingPlayer.State.ERROR:
                SeasonNotice.Warn($"{SeasonNotice.NoConnection} {Say("Your next match is already paid for.")}", Hide);
                break;
            case PVPMatchingPlayer.State.NONE when !HasStarted:
                contentPVPInfo.ShowInfo();
                break;
        }
    }
}
