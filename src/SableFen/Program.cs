using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Core;

string home = UserFolders.Data("SableFen");
using var claim = new FolderLock(home, timeout: 3000);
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
