/*
 * Bans a logged-in account by writing into the server's database, then follows what the client
 * tells the player until the ban runs out. The server's data is kept in a file under Home so that
 * Ban can open it beside the running server. The times come from the server's clock, which makes
 * the remaining seconds exact.
 */
using Microsoft.Data.Sqlite;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Seasons;
using SableFen.Game.Tests.Net;
using SableFen.Game.Ui;
using SableFen.Protocol;

namespace SableFen.Game.Tests.Seasons;

/// <summary>An operator bans the player's account while he plays.</summary>
public sealed class SeasonBanTests() : DownloadingGame(keepsServerData: true)
{
    private static WorldOpsServerController Client => Game.WorldOpsServer;

    [Fact]
    public void A_banned_player_reads_how_long_and_plays_again_afterwards()
    {
        Start();
        GoToMap();
        Until(() => Game.worldOpsManager.status == SeasonStatus.Active);
        Client.Request_Login();
        Until(() => Client.IsLogin);
        Ban(seconds: 20);
        Client.Request_DecreaseAP(1);
        Until(() => Client.IsTempBlock);
        Assert.True(IsTold(secondsLeft: 20));
        VMessageBox.instance.OnBtnOK();
        // The refused request cost no energy.
        Assert.Equal((SeasonStatus.Offline, 5), (Game.worldOpsManager.status, Game.worldOpsAp!.curAP));

        Pass(6.5f);
        int asked = Server.Faults.Requests(VKCmd.WO_CMD_LOGIN);
        Client.Request_Login();
        // After 6.5 of 20 seconds 13.5 remain, shown rounded up as 14.
        Assert.True(IsTold(secondsLeft: 14));
        VMessageBox.instance.OnBtnOK();
        Pass(14f);
        // The client answered the login itself, without asking the server.
        Assert.Equal(asked, Server.Faults.Requests(VKCmd.WO_CMD_LOGIN));
        // 20.5 seconds have passed, and play goes on without another login.
        Client.Request_DecreaseAP(1);
        Until(() => Game.worldOpsAp.curAP == 4);
    }

    private void Ban(int seconds)
    {
        using var connection = new SqliteConnection($"Data Source={Path.Combine(Home, "server.db")};Pooling=false");
        connection.Open();
        using SqliteCommand ban = connection.CreateCommand();
        ban.CommandText = "UPDATE season_accounts SET banned_until = $1";
        ban.Parameters.AddWithValue("$1", Server.Clock.GetUtcNow().AddSeconds(seconds).ToUnixTimeMilliseconds());
        // The update has no filter, so exactly one account may exist.
        Assert.Equal(1, ban.ExecuteNonQuery());
    }

    private static bool IsTold(int secondsLeft)
    {
        const int TextBanned = 10670;
        string text = VUtil.ParseString(TextBanned, [VUtil.SecondToStringFull(secondsLeft)]);
        return Find.All<Label>().Any(label => label.Object.ActiveInScene && label.Text == text);
    }
}
