/*
 * Shows a growing part of a stored text: StartTyper empties the label and sets the pace, and Step
 * adds a character whenever one is due.
 */
using SableFen.Engine;

namespace SableFen.Game.Ui;

/// <summary>Types a text into its object's label in game time, at most one character a frame.</summary>
public sealed class TextTyper : Component
{
    private string orgString = "";
    private int curIndex;
    private float deltaUpdateTime;
    /// <summary>
    /// The time after which the next character is due.
    /// </summary>
    private double lastTimeUpdate;

    public bool isTyping => curIndex < orgString.Length;

    public void StartTyper(string str, int charpersec)
    {
        // An empty text changes nothing, so typing under way goes on.
        if (str != "" && Object.Get<Label>() is { } text)
        {
            text.Text = "";
            (orgString, curIndex, deltaUpdateTime) = (str, 0, 1f / charpersec);
        }
    }

    protected override void Step()
    {
        if (isTyping && Clock.Time > lastTimeUpdate)
        {
            // At 20 characters a second the next one waits 0.05 s.
            lastTimeUpdate = Clock.Time + deltaUpdateTime;
            Object.Get<Label>()!.Text = orgString[..++curIndex];
        }
    }
}
