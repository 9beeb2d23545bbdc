/*
 * Launches a battle of the chosen week for one ticket, and keeps the developer's choice of a
 * particular battle. StartGame settles the old run, saves the profile and hands over to Launch,
 * which picks a row from the table that Battles finds and starts it according to the week's
 * gameplay. The cheat buttons change forcemission and curforcemission, and UpdateCheatStatus
 * corrects both before it shows them. Launch obeys the two fields only while cheats are on.
 */
using SableFen.Engine;
using SableFen.Game.Campaign;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Ui;

namespace SableFen.Game.Events.Crossbow;

/// <summary>From a week into one of its battles.</summary>
public sealed partial class EventGunTrial
{
    /// <summary>The developer has chosen the battle, by its place in the table.</summary>
    public bool forcemission { get; private set; }

    public int curforcemission { get; private set; }

    /// <summary>
    /// Null when there is no week or its gameplay has no table here; Launch and UpdateCheatStatus
    /// both take that as nothing to fight.
    /// </summary>
    private ConfigBattle? Battles =>
        curminieventinfo?.gameplay switch
        {
            MiniEventGameplay.ShotTarget => ConfigManager.instance.configBattleCrossbowTrialTarget,
            MiniEventGameplay.KillZombie => ConfigManager.instance.configBattleCrossbowTrialZombie,
            MiniEventGameplay.ShotBullEye => ConfigManager.instance.configBattleCrossbowTrialBullseye,
            _ => null,
        };

    /// <summary>Takes a ticket and launches a battle. In the second form the score and its ranks begin anew with each.</summary>
    public void StartGame()
    {
        // The pattern also fails on missing player data, so data is not null below and the ticket
        // count cannot drop under zero.
        if (!StartBattleNotification.CanLaunch || curuserData is not { ticket: > 0 } data)
        {
            return;
        }

        if (Form == MiniEventForm.Form2)
        {
            // Ranks are claimed while the old score still stands; after the reset below, those
            // reached with it would be out of reach again.
            foreach (EventGunTrialItem rank in ranks)
            {
                rank.OnAutoClaim();
            }
        }

        _stateEvent = stateEvent.StartGame;
        data.ticket--;
        if (Form == MiniEventForm.Form2)
        {
            data.token = 0;
            data.rankclaimed.Clear();
        }

        Game.SaveChange();
        shownWeek = MiniEventWeek.None;
        draws.Clear();
        Launch();
        Close();
    }

    public void ForceMissionClick()
    {
        forcemission = !forcemission;
        UpdateCheatStatus();
    }

    public void NextMissionClick() => ForceMission(1);

    public void PreMissionClick() => ForceMission(-1);

    private void Launch()
    {
        if (Battles?.records is not { Count: > 0 } battles)
        {
            return; // Balloons have no battle.
        }

        int chosen = Game.isUseCheat && forcemission ? curforcemission : Rng.Range(0, battles.Count);
        int battle = battles[chosen].battleInfoID;
        // A table was found, so curminieventinfo is not null here and its gameplay is one of these
        // three.
        switch (curminieventinfo!.gameplay)
        {
            case MiniEventGameplay.ShotTarget:
                Game.missiontype = MissionType.CrossbowEventTrialTarget;
                Game.curBattleCrossbowTrial1 = battle;
                GuiManager.instance.battleEquip.EnterBattle();
                break;
            case MiniEventGameplay.KillZombie:
                Game.FixedWrongEquipWeapon();
                Game.boostUsedInBattle.Clear();
                Game.missiontype = MissionType.CrossbowEventTrialZombie;
                Game.curBattleCrossbowTrial2 = battle;
                Game.guntrainManager.OnPlayClick();
                break;
            case MiniEventGameplay.ShotBullEye:
                Game.missiontype = MissionType.CrossbowEventTrialBullseye;
                Game.curBattleCrossbowTrial4 = battle;
                GuiManager.instance.battleEquip.EnterBattle();
                break;
        }
    }

    private void ForceMission(int step)
    {
        curforcemission += step;
        UpdateCheatStatus();
    }

    private void UpdateCheatStatus()
    {
        bool isShown = Game.isUseCheat && Battles != null;
        // Without cheats or a table the choice switches itself off, which also undoes the toggle
        // in ForceMissionClick.
        forcemission &= isShown;
        int count = Battles?.records.Count ?? 0;
        // Steps wrap round at both ends: in a table of 5, index 5 becomes 0 and -1 becomes 4. An
        // index left over from a longer table also goes back to 0.
        curforcemission =
            curforcemission >= count ? 0
            : curforcemission < 0 ? count - 1
            : curforcemission;
        goCheat.Object.Active = isShown;
        goUseCheat.Object.Active = forcemission;
        lbcurmission.Text = $"Battle Index: {curforcemission}";
    }
}
