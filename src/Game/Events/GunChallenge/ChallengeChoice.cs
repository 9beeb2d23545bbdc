using SableFen.Engine;
using SableFen.Game.Config;

namespace SableFen.Game.Events.GunChallenge;

/// <summary>What the player has chosen among the challenges, kept for the whole run.</summary>
internal sealed class ChallengeChoice
{
    private static readonly RunSlot<ChallengeChoice> choice = new(() => new ChallengeChoice());

    public static ChallengeChoice Now => choice.Value;

    /// <summary>The place in the list of skins.</summary>
    public int Index { get; set; }

    public List<WeaponSkinRecord> Skins { get; } = [];

    /// <summary>By place in the list.</summary>
    public List<ChallengeDif> Difficulty { get; } = [];

    /// <summary>Pictures that are fetched one after another.</summary>
    public List<string> Downloads { get; } = [];
}
