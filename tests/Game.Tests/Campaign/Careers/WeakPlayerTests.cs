using SableFen.Balance.Battle;
using SableFen.Balance.Design;

namespace SableFen.Game.Tests.Campaign.Careers;

/// <summary>Beside <see cref="CareerTests"/>, in a class of its own because classes run side by side.</summary>
[Takes(45)]
public sealed class WeakPlayerTests
{
    /// <summary>He pays for no revive and throws no grenade: the aid kits that missions pay must carry him.</summary>
    [Fact]
    public void A_weak_player_holds_the_first_region_and_wins_far_more_than_he_loses()
    {
        using var career = new Career(Player.Weak);
        try
        {
            career.Play(1, battles: 100);
            Assert.True(Career.RegionsDone == 1, $"Stuck at {career.Battles[^1]}");
        }
        finally
        {
            CareerReport.Write("career-weak", career.Battles);
        }

        Assert.InRange(career.Battles.Count(record => !record.Won), 0, career.Battles.Count / 3);
        Assert.True(career.Battles.Sum(record => record.Kits) > Economy.StartAidKits, "No aid kit came after the first ones.");
    }
}
