/*
 * Edits the player's health, mana and balances through a panel of number fields. Build pairs each
 * input with the action that stores its value, and Confirm walks those pairs in order, then
 * returns to the battle.
 */
using System.Globalization;
using SableFen.Engine;
using SableFen.Game.Ui;

namespace SableFen.Game.Developer;

public sealed class GuiPlayerSettingController() : OverlayController<GuiPlayerSettingEvent>("PlayerSetting");

/// <summary>Sets the player's health, mana and balances.</summary>
public sealed class GuiPlayerSettingEvent : DeveloperPanel
{
    /// <summary>One choice among three, which confirming does not read.</summary>
    private const int GunGroup = 73;

    private (TextInput Input, Action<int> Apply)[] fields = [];

    protected override void Build()
    {
        // Health and mana set the current value along with the maximum, so entering 500 also
        // refills to 500. The order of this array is the order in which Confirm applies it.
        fields =
        [
            (AddNumber("maxHP", "Health", (int)(Game.player?.maxHP ?? 0)), value =>
                Game.player!.curHP = Game.player.maxHP = value
            ),
            (AddNumber("maxMP", "Mana", Game.player?.maxMP ?? 0), value => Game.player!.curMP = Game.player.maxMP = value),
            (AddNumber("regMP", "Mana a second", Game.player?.regMP ?? 0), value => Game.player!.regMP = value),
            (AddNumber("payMoney", "Gold", Game.payMoney), value => Game.payMoney = value),
            (AddNumber("gameMoney", "Cash", Game.gameMoney), value => Game.gameMoney = value),
        ];
        for (int gun = 1; gun <= 3; gun++)
        {
            AddSwitch($"Gun{gun}", $"Gun {gun}", gun == 1, GunGroup);
        }

        AddButton("BtnOK", "OK", Confirm);
    }

    [Template("Prefab/UI/PlayerSetting")]
    private static SceneObject Make() => UiScreen.New<GuiPlayerSettingEvent>("PlayerSetting");

    /// <summary>A field that holds no number stops it there, with the panel open.</summary>
    private void Confirm()
    {
        // Values are applied as they are parsed, not after all have passed: if the third text is
        // no number, health and mana are already changed while both balances stay as they were.
        foreach ((TextInput input, Action<int> apply) in fields)
        {
            if (!int.TryParse(input.Text, CultureInfo.InvariantCulture, out int value))
            {
                input.Focus();
                return;
            }

            apply(value);
        }

        BackToBattle(GuiManager.instance.uiPlayerSettingController);
    }
}
