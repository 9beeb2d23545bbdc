namespace SableFen.Game.Seasons;

/// <summary>The lobby of a season mode, as its server's client sees it.</summary>
public interface ISeasonScreen
{
    bool IsOpen { get; }

    PersonalTierRankingUI personlTierRanking { get; }

    void HideIconWaiting();

    /// <summary>The server has taken the energy for a battle.</summary>
    void AlmostReadyToPlay();

    void Hide();
}
