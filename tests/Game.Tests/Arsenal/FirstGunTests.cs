/*
 * Enters the game with a profile and checks that gun 2 is owned and lies in the first slot with
 * some damage, and that the tutorial is over, so the player can be hurt.
 */
using SableFen.Game.Core;
using SableFen.Game.Tests.PlayerData;
using SableFen.Game.Tutorial;

namespace SableFen.Game.Tests.Arsenal;

public class FirstGunTests
{
    [Fact]
    public void Whoever_enters_the_game_has_a_gun_in_hand_and_can_die()
    {
        using var run = new ProfileFixture();
        run.Game.EnterGameTrigger();
        run.Game.CallEnterGameTrigger();

        Assert.True(run.Game.GetCurEquipedGun(DataPlayerDefault.Default_SlotEqui1) is { idItem: 2, damage: > 0 });
        Assert.True(run.Game.userData.guns.ContainsKey(2));
        Assert.False(TutorialManager.instance.IsImmortal(isPlayer: true));
        Assert.True(TutorialManager.instance.IsTutorialEnd());
    }
}
