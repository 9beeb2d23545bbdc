/*
 * Opens each page from which a battle starts and repairs worn armour there by pressing buttons as
 * a player would. Arrive prepares the game, then the armour is added and worn down, and only then
 * does Show open the page, so that it finds the damage already there. Press fails if a button is
 * missing, hidden or out of reach.
 */
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Ui;
using SableFen.Screens;

namespace SableFen.Game.Tests.Campaign;

/// <summary>Worn armour can be repaired on every page from which a battle starts in which it counts.</summary>
public sealed class ArmourRepairTests
{
    /// <summary>
    /// The equipment page has another name for its button, so each case brings its own.
    /// </summary>
    [Theory]
    [InlineData("RegionMap-new-player", "Armour")]
    [InlineData("RegionMap-season", "Armour")]
    [InlineData("ControlMission-trial", "Armour")]
    [InlineData("ControlMission-sniper", "Armour")]
    [InlineData("WorldOpsUI-tiers", "Armour")]
    [InlineData("EventGunTrial-zombies", "Armour")]
    [InlineData("GuiChallengeEvent-difficulty", "Armour")]
    [InlineData("BattleEquip", "BtnRepair")]
    public void It_is_repaired_where_a_battle_starts(string page, string button)
    {
        using var run = new Run();
        ScreenCase start = ScreenCatalogue.Named(page);
        start.Arrive();
        VSystem game = VSystem.instance;
        game.userData.level = DataPlayerDefault.Default_LevelGetArmor;
        game.AddArmor();
        InfoArmor vest = game.userData.armor.Values.Single();
        // Read before the damage, as the measure for a full repair.
        int whole = vest.durability;
        // Plenty of cash, so that the price cannot stop the repair.
        game.gameMoney = 1_000_000;
        vest.durability = 0;
        GameScreen screen = start.Show();
        Press(screen.Object.Below(button));
        // The first button only asks; the repair needs this consent.
        Press(VMessageBox.instance.Object.Below("BtnYes"));
        Assert.Equal(whole, vest.durability);
    }

    private static void Press(SceneObject? button)
    {
        // The pattern also turns down null, so a missing button gives this message and not an
        // exception.
        Assert.True(button is { ActiveInScene: true }, "There is no such button.");
        Assert.True(Touches.CanReach(button), $"{button.Name} cannot be reached.");
        ScriptedPointer pointer = ScriptedPointer.Take();
        pointer.Click(button);
        pointer.Finish();
    }
}
