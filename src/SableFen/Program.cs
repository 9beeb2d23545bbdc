using System.Net.Sockets;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Protocol;
using SableFen.Server;

string home = UserFolders.Data("SableFen");
using var claim = new FolderLock(home, timeout: 3000);
NetworkSettings network;
try
{
    network = NetworkSettings.FromEnvironment();
}
catch (FormatException setting)
{
    Log.Error(setting.Message);
    return 1;
}

// Its ports open while the window does. A second game saves nothing, so its server keeps nothing either.
string? serverData = claim.IsFirst ? Path.Combine(home, "server") : null;
Task<GameServer?> starting = Task.Run(() => network.GameServer is "" ? StartServer(serverData) : null);
using var run = new Run(new RunSettings { Headless = false, DataFolder = home });
if (!claim.IsFirst)
{
    Log.Warning("Sable Fen is already open: what is played here is not saved.");
    Preferences.Store.Lock();
}

try
{
    GameWindow.Open("Sable Fen");
}
catch (InvalidOperationException obstacle)
{
    Log.Error(obstacle.Message);
    return 1;
}

using GameServer? server = starting.Result;
NetworkInfos.Use(server?.FillIn(network) ?? network);

if (args is ["--battle", var number, ..] && int.TryParse(number, out int battle))
{
    StraightToBattle.Begin(battle, playsItself: args.Contains("--auto"));
}
else
{
    InitGame.Begin();
}

GameWindow.PlayToEnd();
return 0;

GameServer? StartServer(string? dataFolder)
{
    try
    {
        return new GameServer(new ServerSettings { DataFolder = dataFolder, HashKey = network.HashKey });
    }
    catch (SocketException obstacle)
    {
        Log.Warning($"The game plays without its server, which cannot open a port: {obstacle.Message}");
        return null;
    }
}
