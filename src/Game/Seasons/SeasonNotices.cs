using SableFen.Game.Ui;

namespace SableFen.Game.Seasons;

/// <summary>A mode's texts and popups about the end and the beginning of its seasons.</summary>
/// <param name="IntroSeenKey">The preference that holds the code of the season last introduced.</param>
public sealed record SeasonNotices(
    int TextOver,
    int TextIntroTitle,
    int TextIntro,
    POPUP_NAME Over,
    POPUP_NAME Check,
    POPUP_NAME Reward,
    string IntroSeenKey
);
