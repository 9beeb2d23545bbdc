namespace SableFen.Game.Config;

/// <summary>A test campaign and the table files that it varies.</summary>
public sealed record TableCampaign(string CampaignName, IReadOnlyCollection<string> ConfigFileNames);

/// <summary>
/// What the tables ask of the running game. The owners of each fact set it when they begin;
/// the values here serve a game in which nothing has begun.
/// </summary>
public sealed class GameFacts
{
    private readonly Dictionary<string, string> noGroups = [];

    public GameFacts() => testGroups = () => noGroups;

    /// <summary>Kind of the mission chosen in the active region.</summary>
    public Func<RegionMissionType> missionType = () => RegionMissionType.Main;

    public Func<IReadOnlyList<TableCampaign>> campaigns = () => [];

    /// <summary>The player's group in each campaign; a group that proves unusable is changed here.</summary>
    public Func<IDictionary<string, string>> testGroups;

    /// <summary>Kind of the battle about to be played, as the system object numbers them, and the gun trial it may be.</summary>
    public Func<int> battleKind = () => 0, trialBattle = () => 0;

    /// <summary>The most that one battle may pay; the profile remembers it.</summary>
    public Func<int> rewardLimit = () => 0;
    public Action<int> setRewardLimit = _ => { };

    public Func<Country_Use_Lang> language = () => Country_Use_Lang.US;

    /// <summary>The player has left the start menu; until then fixed texts stay English.</summary>
    public Func<bool> hasLeftStartMenu = () => false;

    /// <summary>Text id of the name of a zombie model.</summary>
    public Func<int, int> zombieNameId = model => model;
}
