using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Events;
using SableFen.Game.Net;
using SableFen.Game.PlayerData;
using SableFen.Game.Tests.Net;
using SableFen.Game.Ui;
using SableFen.Screens;

namespace SableFen.Game.Tests.Events;

/// <summary>
/// A game on the map with a live event on, which came the whole way: calendar, configuration bundle, start-up reply and the event's
/// own bundle.
/// </summary>
public abstract class EventGame : DownloadingGame
{
    protected static LazyEventController Live => Game.lazyEventController;

    protected static EventStatics Settings => EventStatics.instance;

    protected static UserData Player => Game.userData;

    protected static GuiManager Gui => GuiManager.instance;

    /// <param name="settings">A file of content/Server/Events: BattlePass, Crates, Milestones.</param>
    protected void Arrive(string settings = "BattlePass", int days = 28)
    {
        PutOn(settings, days);
        Start();
        LiveEvents.OpenPasses();
        Game.SaveGameLocal(forceSave: true);
        GoToMap();
        Fetch();
    }

    /// <summary>The calendar has nothing but this event, from the server's first day on.</summary>
    protected void PutOn(string settings, int days)
    {
        Server.RunsEvents = true;
        Server.Write(
            "Server/events.json",
            $$"""{ "begins": "{{new RunSettings().StartDate:yyyy-MM-dd}}", "turns": [{ "settings": "{{settings}}", "days": {{days}}, "announce": "goto_main_event" }], "partners": "rook:Rook Tower" }"""
        );
    }

    /// <summary>The player is new, and has a pass of his own.</summary>
    protected static void BeginOwnPass()
    {
        DateTime now = ServerConfigManager.instance.ServerNow;
        (Player.battlePassId, Player.battlePassNewUserEndTime) = (0, TimeForm.FileTicks.Of(now.AddDays(5)));
        Live.ReInitAllStaticVariables();
    }

    /// <summary>The server's time for the event runs out.</summary>
    protected void EndEvent()
    {
        ServerConfigManager server = ServerConfigManager.instance;
        server.endSpecEvent = server.endBattlePassEvent = server.ServerNow.AddSeconds(1);
        Pass(2.5f);
    }

    /// <summary>Fetches the event's bundle, as its button on the map does.</summary>
    protected void Fetch()
    {
        if (!Live.isValidEventConditionInCDNData())
        {
            Game.DownloadEventInWorldMap();
            Until(Live.isValidEventConditionInCDNData);
        }

        BundleUtil.LoadDefaultConfig();
        Pass(1.5f);
    }

    /// <summary>The dead leave tokens; the automatic player fights.</summary>
    /// <param name="inBattle">Happens as soon as some have been found.</param>
    protected void WinMission(Action? inBattle = null)
    {
        Game.autoPlay.isAutoPlayBattle = Game.autoPlay.isAutoProcessMission = true;
        Game.regionManager.StartMission(1, RegionMissionType.Main);
        if (inBattle != null)
        {
            Until(
                () =>
                    Gameplay.IsInstanceValid() && Gameplay.instance.itemDrops.Exists(one => one.typeGift == eTypeLuckyGift.Event),
                frames: 20_000
            );
            inBattle();
        }

        Until(() => Gameplay.IsInstanceValid() && Gameplay.instance.IsDecided, frames: 20_000);
        Until(() => Game.gameCurState == GameState.GAME_STATE_LOADING_MAP);
        Game.autoPlay.isAutoPlayBattle = Game.autoPlay.isAutoProcessMission = false;
        Until(() => Game.gameCurState == GameState.GAME_STATE_MAP && TransitionManager.instance!.IsIdle);
        Pass(2f);
        Gui.unlockItemUI.Close();
        Gui.HideAll();
    }

    protected void Click(SceneObject? target)
    {
        Pass(0.5f);
        Assert.True(Touches.CanReach(target!), $"{target?.Name} cannot be reached: {string.Join(' ', Gui.Screens.Open)}");
        ScriptedPointer.Take().Click(target!);
        ScriptedPointer.Take().Finish();
        Pass(0.5f);
    }
}
