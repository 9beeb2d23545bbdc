namespace SableFen.Game.Services;

/// <summary>An A/B test whose groups the remote configuration assigns.</summary>
/// <param name="parameter">The remote key that carries the variant.</param>
/// <param name="configFileNames">The table files that have variants, each named as the file with "_" and the variant after it.</param>
/// <param name="configVarNames">The tables to read again when the variant is applied.</param>
public sealed class ABTestCampaignInfo(
    string decisionPoint,
    string campainName,
    string parameter,
    string defaultValue,
    IEnumerable<string> configFileNames,
    IEnumerable<string> configVarNames,
    Action? resetSetting = null
)
{
    public string DecisionPoint => decisionPoint;

    public string CampaignName => campainName;

    public string Parameter => parameter;

    public string DefaultValue => defaultValue;

    public IReadOnlyList<string> ConfigFileNames { get; } = [.. configFileNames];

    public IReadOnlyList<string> ConfigVarNames { get; } = [.. configVarNames];

    public string BakupValue { get; private set; } = "";

    /// <summary>Runs the campaign's reset when the variant is another than last time.</summary>
    public void CallResetSetting(string ABTestValue)
    {
        if (ABTestValue != BakupValue)
        {
            BakupValue = ABTestValue;
            resetSetting?.Invoke();
        }
    }
}
