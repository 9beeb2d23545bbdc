using SableFen.Balance.Checks;

namespace SableFen.Game.Tests.Config;

/// <summary>Is the game's content sound? Each check is a class of its own in Checks/.</summary>
public class ContentTests : GameTables
{
    public static TheoryData<string> Checks => new(ContentCheck.All.Keys);

    [Theory]
    [MemberData(nameof(Checks))]
    public void Holds(string check)
    {
        var faults = ContentCheck.All[check]().Faults().ToList();
        Assert.True(faults.Count == 0, $"{faults.Count} faults\n{string.Join('\n', faults.Take(400))}");
    }

    [Fact]
    public void BalancedTablesAreAsDesigned() => Assert.Empty(Verification.Run().Faults);
}
