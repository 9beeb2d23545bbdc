using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Playing;

/// <summary>A game that does nothing but earn and save, until it is killed.</summary>
internal static class SavingProcess
{
    /// <summary>Saves are written in the background; the game waits for them only now and then.</summary>
    public const int SavesAtOnce = 5;

    /// <summary>Printed once everything is on disk. What was reported must never be lost again.</summary>
    public const string Saved = "saved ";

    public static string OwnerOf(int coins) => $"owner of {coins}";

    public static void Main(string[] folder)
    {
        if (folder is [var home, var task, var end])
        {
            if (int.TryParse(task, out int mission))
            {
                VictoryProcess.Play(home, mission, end);
            }
            else
            {
                BuyingProcess.Play(home, task, end);
            }

            return;
        }

        using var run = new Run(new RunSettings { DataFolder = folder[0] });
        VSystem game = new SceneObject("System").Add<VSystem>();
        for (int coins = game.userData.payMoney; ; coins++)
        {
            game.userData.payMoney = coins;
            game.userData.aliasName = OwnerOf(coins);
            game.SaveGameLocal(true);
            Preferences.Store.Write(); // As at the end of a frame.
            if (coins % SavesAtOnce == 0 && Preferences.SaveNow())
            {
                Console.WriteLine($"{Saved}{coins}");
            }
        }
    }
}
