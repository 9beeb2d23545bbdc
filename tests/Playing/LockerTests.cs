/*
 * Plays one purchase round through the shop and then checks that it was saved. The first game
 * upgrades the pistol's grip, buys and equips another gun and closes its window; the second opens
 * on the same data folder and reads the player's data at the start menu. Each test has a temporary
 * folder, deleted at the end.
 */
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Ui;
using SableFen.Pictures;

namespace SableFen.Playing;

/// <summary>A new player spends his first cash, with a real mouse.</summary>
public sealed class LockerTests : IDisposable
{
    /// <summary>
    /// Item numbers: they index the player's guns and are what an equipment slot holds.
    /// </summary>
    private const int Pistol = 2,
        Mp5 = 1;

    private readonly string home = Directory.CreateTempSubdirectory("sable-fen-").FullName;

    public LockerTests() => VirtualScreen.Start();

    /// <summary>
    /// Looked up at each use, so the second game's checks read whatever system is current then.
    /// </summary>
    private static UserData Player => VSystem.instance.userData;

    public void Dispose() => Directory.Delete(home, true);

    [ScreenFact]
    public void A_better_grip_and_the_first_rifle()
    {
        using (var game = new GameDriver(home))
        {
            game.Click("BtnPlay");
            game.Click("BtnGuns");
            game.Click("PartGrip");
            game.Click("upgradeCashBtn");
            game.Click("BtnYes");
            game.Await(() => Player.guns[Pistol].part_levels[(int)GunPartType.Grip] == 1, "a better grip");
            // The new level alone isn't enough to go on: the fitting must end before the shop is
            // left.
            game.Await(() => !GuiManager.instance.controlShop.ctrItemUpgrade.IsFitting, "the end of the work");
            game.Click("BtnBack");
            game.Click("Tab1");
            game.Click("P90");
            // One step back from the P90 is the gun that the slot check below expects, number 1.
            game.Click("BtnPrev");
            game.Click("A_ButtonBuyWithCash");
            game.Click("BtnYes");
            game.Click("C_ButtonEquip");
            game.Await(() => Player.equipedItems[DataPlayerDefault.Default_SlotEqui1] == Mp5, "the rifle in hand");
            game.PressKey("Escape");
            game.Await(() => !GuiManager.instance.controlShop.Object.Active, "the map again");
            game.CloseWindow();
        }

        using (var game = new GameDriver(home))
        {
            // Exists comes first, so that the state is asked only of a system that is there.
            game.Await(
                () => VSystem.instance.Exists() && VSystem.instance.gameCurState == GameState.GAME_STATE_CHECK_SAVEGAME,
                "the start menu"
            );
            Assert.Equal(
                (Mp5, 1),
                (Player.equipedItems[DataPlayerDefault.Default_SlotEqui1], Player.guns[Pistol].part_levels[(int)GunPartType.Grip])
            );
            game.CloseWindow();
        }
    }
}
