/*
 * Fights battle 1101 to check Lucy, whom the player has to guard: what the display says of her,
 * how she turns and falls, and how her death or his decides the battle. The constructor starts the
 * battle and waits for a first zombie, which then serves as the striker in the tests. They hurt
 * Lucy or the player directly with DecreaseHP and BeHit, then step the run, since texts, turns and
 * falls need game time to show. Die leaves the revive offer open, and a test goes on by accepting
 * or refusing it.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Ui;
using SableFen.Game.Zombies;

namespace SableFen.Game.Tests.Battle;

/// <summary>The player always knows how Lucy is, and why he has lost.</summary>
public sealed class VictimTests : CampaignBattle
{
    private const int ForLucy = 1101;

    private readonly ZombieBase zombie;

    public VictimTests()
    {
        Enter(ForLucy, plays: false);
        // Waits until the pool counts an active zombie, because index 0 of an empty list would
        // throw.
        Assert.True(Run.Current.StepUntil(() => System.isGameStarted && System.zombilePool.NumOfActiveZombie() > 0, 20f));
        zombie = System.zombilePool.zombiesSpawned[0];
    }

    private static Victim Lucy => Gameplay.instance.victims!;

    private static ReviveUI Offer => GuiManager.instance.reviveUIController.reviveUI!;

    [Fact]
    public void Her_health_stands_in_the_display_and_a_blow_raises_a_warning()
    {
        SceneObject panel = MainUIEvent.Instance!.Object.Below("Victim")!;
        Assert.Equal(["Lucy", "100"], Texts(panel));
        Lucy.DecreaseHP(30, zombie);
        Run.Current.StepFor(0.5f);
        // 100 less 30 is 70. While the warning shows, the name is gone from the list and the
        // number comes first; 4 seconds later the name is back.
        Assert.Equal(["70", "Lucy is under attack!"], Texts(panel));
        Run.Current.StepFor(4f);
        Assert.Equal(["Lucy", "70"], Texts(panel));

        // In the first battle of all she is safe, and the player is told.
        System.isShowFirstPlay = true;
        System.userData.curStepStories[0] = 14;
        // 500 is far more than the 70 she has left, yet the display stops at 1, and the text is a
        // call for help instead of the usual warning.
        Lucy.DecreaseHP(500, zombie);
        Run.Current.StepFor(0.5f);
        Assert.Equal(["1", "Lucy holds on. Help her!"], Texts(panel));
    }

    [Theory]
    [InlineData(true, @"^Lucy is dead\.$")]
    [InlineData(false, "^Killed by: .")]
    public void The_result_names_the_cause(bool sheDies, string cause)
    {
        if (sheDies)
        {
            Lucy.DecreaseHP(500, zombie);
        }
        else
        {
            // His death alone only opens the offer. Refusing it is what lets the battle end with a
            // killer's name, of which the pattern wants at least one character.
            Die();
            Offer.CancleClick();
        }

        Run.Current.StepFor(10f);
        Assert.Matches(cause, Find.Named("lbCause")!.Get<Label>()!.Text);
    }

    /// <summary>There are sandbags at her back.</summary>
    [Fact]
    public void She_turns_to_whoever_beats_her_as_far_as_her_cover_leaves_room()
    {
        (Vector3 front, Vector3 side) = (Lucy.Object.Forward, Lucy.Object.Right);
        // The zombie is put back at every check, so it cannot walk off while she gets ready. It
        // stands one metre to her right and two behind her, which is further round than she can
        // turn.
        Assert.True(
            Run.Current.StepUntil(
                () =>
                {
                    zombie.Object.Position = Lucy.Object.Position + side - 2f * front;
                    return Lucy.status == Victim.VictimStatus.Defend;
                },
                5f
            )
        );
        Lucy.DecreaseHP(1, zombie);
        Run.Current.StepFor(0.6f);
        // Both directions date from before the turn. She must end nearly square to her old front,
        // between about 73 and 91 degrees from it, though the zombie stands further back.
        Assert.InRange(Vector3.Dot(Lucy.Object.Forward, side), 0.95f, 1f);
        Assert.InRange(Vector3.Dot(Lucy.Object.Forward, front), -0.01f, 0.3f);
    }

    /// <summary>Else the result would tell of her death while she still sits there.</summary>
    [Fact]
    public void The_player_sees_her_fall_before_the_result_comes()
    {
        Armature body = Lucy.Object.Get<Armature>()!;
        // Measured from her own position, so that it tells her pose and not the height of the
        // ground.
        float Head() => body.ObjectOn(Bip.Head).Position.Y - Lucy.Object.Position.Y;
        // He starts at one limit of his range, so that having her in sight later is not owed to
        // where he happened to look.
        System.player!.destinationRot = Angles.ToRotation(0f, System.player.minimumX);
        zombie.Object.Position = Lucy.Object.Position + Vector3.UnitX;
        Run.Current.StepFor(1f);
        Assert.InRange(Head(), 0.7f, 1.4f);
        Lucy.DecreaseHP(500, zombie);
        // The battle is decided at the blow, but isGameEnded must still be false 2 seconds later.
        // Her fall fits between the two.
        Assert.True(Gameplay.instance.IsDecided);
        Run.Current.StepFor(2f);
        Assert.False(System.isGameEnded);
        Assert.InRange(Head(), 0f, 0.35f);
        Vector3 there = Vector3.Normalize(Lucy.Object.Position - System.player.mainCamera.Object.Position);
        // A cosine of 0.95 allows her to be about 18 degrees off the middle of his view.
        Assert.True(Vector3.Dot(there, System.player.mainCamera.Object.Forward) > 0.95f, "She falls out of the player's sight.");
        Assert.NotEqual(0f, zombie.TimeScale);

        // Nothing undoes it: neither the menu, nor a kill, nor a blow that fells the player.
        System.OnApplicationFocus(false);
        System.player.BeHit(500, (int)ZombieModel.Homeless, zombie, null);
        Gameplay.instance.Win("");
        Run.Current.StepFor(1f);
        System.OnApplicationFocus(true);
        Run.Current.StepFor(1f);
        Assert.Equal((true, Gameplay.Outcome.Lost), (System.isGameEnded, Gameplay.instance.Result));
    }

    /// <summary>What bursts after the last kill hurts neither the player nor her.</summary>
    [Fact]
    public void She_does_not_fall_in_a_battle_that_is_won()
    {
        Quaternion look = System.player!.destinationRot;
        // Once the battle is secured, even 500 takes nothing from her 100. The rotation is
        // compared too, because a fall would turn the player towards her.
        Assert.True(Gameplay.instance.Secure());
        Lucy.DecreaseHP(500, zombie);
        Assert.Equal((100, look), (Lucy.CurHP, System.player.destinationRot));
    }

    [Fact]
    public void A_revive_restores_her_too_and_the_next_blow_does_not_count()
    {
        Lucy.DecreaseHP(95, zombie);
        Die();
        Assert.Contains("Get up again, and Lucy recovers with you.", Texts(Offer.Object));
        Offer.OkClick();
        Run.Current.StepFor(1f);
        // One second after the revive a blow is still ignored. Three seconds later the same blow
        // counts, and 100 becomes 90.
        Lucy.DecreaseHP(10, zombie);
        Assert.Equal(100, Lucy.CurHP);
        Run.Current.StepFor(3f);
        Lucy.DecreaseHP(10, zombie);
        Assert.Equal(90, Lucy.CurHP);
    }

    [Fact]
    public void No_gold_is_taken_once_she_is_dead()
    {
        int gold = System.payMoney;
        Die();
        // Kept from before her death, so that the click reaches the very offer that was open then.
        ReviveUI offer = Offer;
        Lucy.DecreaseHP(500, zombie);
        offer.OkClick();
        Assert.Equal((gold, true), (System.payMoney, System.player!.isDead()));
    }

    /// <summary>
    /// Reads a branch from the top down, the object's own label before those of its children. An
    /// inactive object hides its whole branch, so the expected lists hold just what is shown, in
    /// scene order.
    /// </summary>
    private static List<string> Texts(SceneObject place) =>
        !place.Active
            ? []
            : [.. place.Get<Label>() is { } label ? [label.Text] : (string[])[], .. place.Children.SelectMany(Texts)];

    /// <summary>
    /// The check that the offer is open lets callers click on it at once.
    /// </summary>
    private void Die()
    {
        System.player!.BeHit(500, (int)ZombieModel.Homeless, zombie, null);
        Assert.True(Offer.IsOpen);
    }
}
