using SableFen.Engine;
using SableFen.Game.Core;

using var run = new Run(new RunSettings { Headless = false, DataFolder = UserFolders.Data("SableFen") });
GameWindow.Open("Sable Fen");
InitGame.Begin();
GameWindow.PlayToEnd();
return 0;
