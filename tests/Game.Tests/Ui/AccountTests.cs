/*
 * Drives the settings screen by pointer against a server that the test starts itself, with the
 * profile and the server's data in one temporary folder. The constructor starts the server and
 * then, through Start, a run connected to it. Click and Told work the buttons and message boxes,
 * while the server's fault switches make chosen commands fail. Results are read from the game's
 * state, the server's database and the files left on disk.
 */
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.Tests.Net;
using SableFen.Game.Ui;
using SableFen.Protocol;
using SableFen.Screens;
using SableFen.Server;

namespace SableFen.Game.Tests.Ui;

/// <summary>Feedback and deleting the account, against the real server and a profile on disk.</summary>
public sealed class AccountTests : IDisposable
{
    private readonly TestServer server;
    private readonly string folder = Directory.CreateTempSubdirectory("account").FullName;
    /// <summary>
    /// Set by Start, which the constructor calls, and replaced when the deletion test starts the
    /// game a second time.
    /// </summary>
    private Run run = null!;

    public AccountTests()
    {
        // The server must exist before Start, which connects the run to it.
        server = new TestServer(dataFolder: ServerFolder);
        Start();
    }

    private string ServerFolder => Path.Combine(folder, "server");

    private static VSystem Game => VSystem.instance;

    public void Dispose()
    {
        // The run and the server end first, so that neither still holds a file open when the
        // folder is deleted.
        run.Dispose();
        server.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void Feedback_stays_in_its_form_until_it_has_reached_the_server()
    {
        Click("BtnSettings", "Tab2", "BtnFeedback", "BtnSend");
        Assert.Equal("Enter your feedback", Told());

        Find.Named("fbInput")!.Get<TextInput>()!.Text = "More hounds";
        server.Faults.Set(Faults.Mail, Fault.ServerError);
        Click("BtnSend");
        Assert.Equal("Your message has not arrived. Try again later.", Told());

        server.Faults.Clear();
        // Nothing is opened or typed again: the click finds its button only if the form outlived
        // the failure, and the row in the database shows that the text did too.
        Click("BtnSend");
        Assert.Equal(VUtil.GetString(5415), Told());
        Assert.False(GuiManager.instance.guiFeedback.IsOpen);

        // SQLite names its side files by adding to the database's name, so the smallest name is
        // the database itself. Without pooling the file is let go at the end of the test, and
        // Dispose can delete it.
        using var database = new Microsoft.Data.Sqlite.SqliteConnection(
            $"Data Source={Directory.GetFiles(ServerFolder).Min()};Pooling=False"
        );
        database.Open();
        using var query = database.CreateCommand();
        // Joins the bodies of all rows. With no row the result is a database null, and the cast to
        // string throws.
        query.CommandText = "SELECT group_concat(body) FROM feedback";
        Assert.Matches("^More hounds#Level: 1;.*#na$", (string)query.ExecuteScalar()!);
    }

    [Fact]
    public void Deleting_leaves_nothing_here_or_there_and_nothing_goes_while_the_server_fails()
    {
        // What a new profile owns, to be compared with the profile that the second run makes.
        int fresh = Game.gameMoney;
        Game.WhenSignedIn(() => Game.userData.isSynchonized = true);
        ScreenCase.Pass(0.5f);
        Game.AddGameMoney(777);
        Game.SaveGame();
        ScreenCase.Pass(0.5f);
        string id = Game.GetUserId();
        Assert.True(HasCloudCopy(id));

        // The first of two commands fails. The profile must stay, and the second command must not
        // even have been sent.
        server.Faults.Set(VKCmd.VK_CMD_DELETE_ACCOUNT, Fault.ServerError);
        Click("BtnSettings", "Tab1", "BtnDeleteAccount", "BtnYes", "BtnOK");
        Assert.True(Preferences.SaveNow() && Game.userData.isSynchonized);
        Assert.Equal(0, server.Faults.Requests(VKCmd.WO_CMD_DELETE_ACCOUNT));

        server.Faults.Clear();
        // Now the first command passes and the second fails, and the profile must stay all the
        // same. The settings are still open, so the clicks begin at the delete button.
        server.Faults.Set(VKCmd.WO_CMD_DELETE_ACCOUNT, Fault.ServerError);
        Click("BtnDeleteAccount", "BtnYes", "BtnOK");
        Assert.True(Preferences.SaveNow() && Game.userData.isSynchonized);
        ScreenCase.Pass(6f); // A season's server takes no command twice in a row.

        server.Faults.Clear();
        var reports = new Dictionary<string, Dictionary<string, object>>();
        Game.facebookEventManager.Analytics = new Services.RecordedAnalytics((name, details) => reports[name] = details);
        // The closing OK is held back, so that the game can be made to save between the deletion
        // and the quit.
        Click("BtnDeleteAccount", "BtnYes");
        ScreenCase.Pass(2.5f);
        Assert.Equal("LocalAndCloud", reports["SF_DeleteAccount"]["AccountLocation"]);
        // A save after the deletion must not bring the cloud copy back.
        Game.AddGameMoney(1);
        Game.SaveGame();
        Assert.False(HasCloudCopy(id));
        Click("BtnOK");
        Assert.True(run.QuitRequested);
        // The test closes the run as its host would, since closing must not write the preferences
        // again either.
        run.RaiseClosing();
        run.Dispose();
        Assert.Empty(Directory.GetFiles(folder, "preferences*"));

        // Same folder and same server: had anything survived, the money would be 778 above that of
        // a new profile.
        Start();
        Assert.Equal(fresh, Game.gameMoney);
    }

    [Fact]
    public void Kinds_of_notification_change_with_OK_only()
    {
        // The first visit flips the event switch and goes back, the second flips the daily one and
        // saves. Had going back kept the change, the first value below would be false.
        Click(
            "BtnSettings",
            "Tab1",
            "BtnOpenNotify",
            "NotifyEvent",
            "BtnNotifyBack",
            "BtnOpenNotify",
            "NotifyDaily",
            "BtnNotifySave"
        );
        Assert.Equal((true, false), (Game.userData.isNotifyEvent, Game.userData.isNotifyDaily));
    }

    /// <summary>Reads the message box and closes it.</summary>
    private static string Told()
    {
        ScreenCase.Pass(0.5f);
        string text = VMessageBox.instance.Object.Below("Caption")!.Get<Label>()!.Text;
        Click("BtnOK");
        return text;
    }

    /// <summary>
    /// The answer comes by callback within the half second. If none comes, has stays null and Value
    /// throws, so silence is not taken for a missing copy.
    /// </summary>
    private static bool HasCloudCopy(string id)
    {
        bool? has = null;
        Game.client.DoAskUserDataVisible(id, (code, data) => has = Reply.IsSuccess(Reply.OfSummary(code, data)));
        ScreenCase.Pass(0.5f);
        return has!.Value;
    }

    /// <summary>
    /// Waits before each click, so that the screen which the last one opened can settle. A button
    /// that is missing or covered fails the test with its name.
    /// </summary>
    private static void Click(params string[] names)
    {
        foreach (string name in names)
        {
            ScreenCase.Pass(0.7f);
            SceneObject? button = Find.Named(name);
            Assert.True(button != null && Touches.CanReach(button), name);
            ScriptedPointer.Take().Click(button);
            ScriptedPointer.Take().Finish();
        }
    }

    /// <summary>
    /// Uses the same folder each time, so a second call finds whatever the first run left. The
    /// server is connected before the game moves on to the map.
    /// </summary>
    private void Start()
    {
        run = new Run(new RunSettings { DataFolder = folder });
        server.Connect(run);
        ScreenCase.Arrive(isBeforeMap: false);
    }
}
