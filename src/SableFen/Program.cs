using System.Net.Sockets;
using System.Runtime.InteropServices;
using SableFen;
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.Services;
using SableFen.Protocol;
using SableFen.Server;

const string Options = """
    Options:
      --battle <number> [--auto]  begins in one battle, such as 1101, on a profile that is not kept; --auto plays it
      --developer                 adds cheats and test panels
    """;

// At the first start after a download, macOS may add a process number.
string[] words = [.. args.Where(word => word != "--developer" && !word.StartsWith("-psn_", StringComparison.Ordinal))];
int? battle = words is ["--battle", var number, .. [] or ["--auto"]] && int.TryParse(number, out int id) ? id : null;
if (battle == null && words is not [])
{
    return ShowOptions(words is ["--help"] ? 0 : 2);
}

// Who looks into the archive and starts the program there gets it alone.
if (MissingFiles.Explain(AppContext.BaseDirectory, LocaleCountry.LanguageOfUser) is { } reason)
{
    ErrorBox.Show(reason);
    return 1;
}

// A battle started directly is played on a throw-away profile that lives in memory.
string? home = battle == null ? UserFolders.Data("SableFen") : null;
using FolderLock? claim = home == null ? null : new FolderLock(home, timeout: 3000);
using LogFile? log = claim is { IsFirst: true } ? new LogFile(home!) : null;
Log.Info($"Sable Fen on {RuntimeInformation.OSDescription}, {RuntimeInformation.ProcessArchitecture}");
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
string? serverData = claim is { IsFirst: true } ? Path.Combine(home!, "server") : null;
Task<GameServer?> starting = Task.Run(() => network.GameServer is "" ? StartServer(serverData) : null);

// A battle started directly can be repeated; a player's luck differs at each start.
int seed = battle ?? Random.Shared.Next();
using var run = new Run(
    new RunSettings
    {
        Headless = false,
        DataFolder = home,
        Seed = seed,
        ReleaseDate = BuildInfo.ReleaseDate,
    }
);
if (battle != null && !StraightToBattle.Exists(battle.Value))
{
    return ShowOptions(2);
}

if (claim is { IsFirst: false })
{
    Log.Warning("Sable Fen is already open: what is played here is not saved.");
    Preferences.Store.Lock();
}

try
{
    GameWindow.Open("Sable Fen", WindowTexts.OfUser);
    GameWindow.SetIcon(AppIcon.Draw(64));
}
catch (InvalidOperationException obstacle)
{
    ErrorBox.Show(obstacle.Message);
    return 1;
}

using GameServer? server = starting.Result;
NetworkInfos.Use(server == null ? network : server.FillIn(network) with { IsOwnServer = true });

DeveloperMode.IsOn = args.Contains("--developer");
if (battle != null)
{
    StraightToBattle.Begin(battle.Value, playsItself: args.Contains("--auto"));
}
else
{
    InitGame.Begin(isFirstPlay: true);
}

// Starting the server would take processor time from the first picture. Until then, requests wait at its ports.
while (GameWindow.PlayFrame() && VSystem.instance == null) { }

if (run.QuitRequested)
{
    GameWindow.Close();
    return 0;
}

server?.BeginServing();
GameWindow.PlayToEnd();
return 0;

int ShowOptions(int code)
{
    // A program with a window has no console on Windows.
    Action<string> show = OperatingSystem.IsWindows() ? ErrorBox.Show : (code == 0 ? Console.Out : Console.Error).WriteLine;
    show(Options);
    return code;
}

GameServer? StartServer(string? dataFolder)
{
    try
    {
        return new GameServer(
            new ServerSettings
            {
                DataFolder = dataFolder,
                HashKey = network.HashKey,
                StoreKey = network.StoreKey,
                Log = new LogWriter(),
            },
            waits: true
        );
    }
    catch (SocketException obstacle)
    {
        Log.Warning($"The game plays without its server, which cannot open a port: {obstacle.Message}");
        return null;
    }
}
