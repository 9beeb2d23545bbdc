namespace SableFen.Game.Progression;

/// <summary>Main quests and the battle pass's weekly quests. The rest of the game reports what happened; the quests know what counts.</summary>
public sealed partial class QuestManager
{
    public void Counter(QuestType type, int idObject = -1, int counter = 1) => _Counter(type, idObject, counter);

    /// <summary>Quests of this type are at least this far.</summary>
    public void CheckProperty(QuestType type, int value) => Raise(type, value);

    /// <summary>A battle is prepared: quests that must be done within one begin anew.</summary>
    public void ResetQuestBattle() => ForgetBattle();

    /// <summary>A battle begins: offers that wait for a number of battles come nearer.</summary>
    public void ProcessOneTimeOffer() => CountForOffers();

    partial void ForgetBattle();

    partial void CountForOffers();

    partial void _Counter(QuestType type, int idObject, int counter);

    partial void Raise(QuestType type, int value);
}
