using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Core;

using var run = new Run(new RunSettings { Headless = false, DataFolder = UserFolders.Data("SableFen") });
GameWindow.Open("Sable Fen");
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
