namespace SableFen.Game.Events;

/// <summary>What a live event is about: crates to open, ranks to reach, or a battle pass.</summary>
public enum EventForm
{
    FORM1 = 1,
    FORM2,
    FORM3,
    FORM4,
}
