/*
 * Checks how remote ad rules are laid over packed ones, by merging a JSON list into one packed
 * REVIVE rule and comparing the whole resulting list and a lookup for a free player.
 */
using SableFen.Game.Services;

namespace SableFen.Game.Tests.Services;

public sealed class AdRuleTests
{
    /// <summary>Rules as user type, limit a day and limit a session; then the limit a day that a free player gets.</summary>
    [Theory]
    [InlineData("all", """{"type":"revive","usertype":"all","maxperday":"7"}""", "all 7 2", 7)]
    [InlineData("free", """{"type":"Revive","maxperday":7,"maxperss":0}""", "free 7 0", 7)]
    [InlineData("free", """{"type":"REVIVE","usertype":"all","maxperday":7,"maxperss":""}""", "all 7 2", 7)]
    [InlineData("all", """{"type":"revive","usertype":"free","maxperday":7}""", "paid 3 2, free 7 -1", 7)]
    [InlineData("all", """{"type":"revive","usertype":"paid","maxperday":7}""", "free 3 2, paid 7 -1", 3)]
    [InlineData("paid", """{"type":"revive","usertype":"free","maxperday":1.5}""", "paid 3 2, free 0 -1", 0)]
    [InlineData("all", """{"type":"19","maxperday":7}, {"maxperday":7}, 4, null""", "all 3 2", 3)]
    [InlineData("all", """{"type":"revive,"maxperday":7}}}""", "all 3 2", 3)]
    public void Remote_rules_are_merged_into_the_packed(string packedFor, string remote, string merged, int freePlayerGets)
    {
        var rules = new AdRules<SEGMENT_ID>();
        rules.Append($$"""{"root":[{"type":"REVIVE","usertype":"{{packedFor}}","maxperday":3,"maxperss":2}]}""");
        // Fields that are missing or blank keep the packed value, and unreadable entries change
        // nothing. A remote rule for one user type splits a packed "all": 3 a day for all, merged
        // with 7 for free, leaves paid 3 and free 7, the new rule having -1 for its missing
        // session limit.
        rules.Merge($$"""{"root":[{{remote}}]}""");
        Assert.Equal(
            merged,
            string.Join(", ", rules.Rules.Select(rule => $"{rule.sUserType} {rule.iMaxAdsPerDay} {rule.iMaxAdsPerSession}"))
        );
        Assert.Equal(freePlayerGets, rules.For(SEGMENT_ID.REVIVE, "free")!.iMaxAdsPerDay);
    }
}
