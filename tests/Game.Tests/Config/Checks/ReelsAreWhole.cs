namespace SableFen.Game.Tests.Config;

/// <summary>Every gun's reel has a second option to fall back on, and chances that add up.</summary>
public sealed class ReelsAreWhole : ContentCheck
{
    public override IEnumerable<string> Faults() =>
        from table in new[] { Tables.configEndlessRewardRandom, Tables.configEndlessRewardRandomOpt2 }
        from gun in Tables.configItem.records
        let options = table.GetRewardRandomByGunId(gun.idItem)
        where options.Count < 2 || options.Sum(option => option.Rate) != 100
        select $"A reel of gun {gun.idItem} has {options.Count} options with {options.Sum(option => option.Rate)} percent.";
}
