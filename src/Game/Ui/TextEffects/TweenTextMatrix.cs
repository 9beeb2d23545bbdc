using SableFen.Engine;

namespace SableFen.Game.Ui;

/// <summary>Types a text into its object's label, behind a tail of random characters.</summary>
public sealed class TweenTextMatrix : Component
{
    private const string srtRand = "abcdefghijklmnopqrstuvwxyz/?!@#$%^&*()1234567890-=+`~<>,.ABCDEFGHIJKLMNOPQRSTUVWXYZ";

    private string saveText = "",
        typedText = "";
    private string randTail = "";
    private int curLenght;
    private double curUpdateTime;

    /// <summary>The whole text stands.</summary>
    public event Action? OnComplete;

    /// <summary>The least milliseconds between two characters.</summary>
    public int speed { get; set; } = 10;

    /// <summary>The longest tail; 0 gives a single underscore.</summary>
    public int numTextEff { get; set; } = 5;

    public bool IsPlaying { get; private set; }

    private Label label => Object.Get<Label>()!;

    /// <summary>A fixed text, which is translated here.</summary>
    public void PlayEffText(string text) => Type(UiScreen.Say(text));

    /// <summary>Types what the label shows; for the tutorial the last text again, if there was one.</summary>
    public void PlayEffText(bool isForTutorial) => Type(isForTutorial && saveText != "" ? saveText : label.Text);

    /// <summary>Types a text that is in the player's language already.</summary>
    public void Type(string text)
    {
        saveText = text;
        typedText = label.BeginTyping(text);
        label.Text = randTail = "";
        curLenght = 0;
        curUpdateTime = double.NegativeInfinity;
        IsPlaying = true;
    }

    public void CompleteEff()
    {
        if (IsPlaying)
        {
            IsPlaying = false;
            label.EndTyping();
            label.Text = saveText;
            OnComplete?.Invoke();
        }
    }

    protected override void Step()
    {
        double waited = Clock.RealTime - curUpdateTime;
        if (!IsPlaying || waited * 1000.0 < speed)
        {
            return;
        }

        // One character a frame at 60 frames a second, and as fast on a slower machine.
        int due = double.IsFinite(waited) ? Math.Max(1, (int)Math.Round(waited * 60.0)) : 1;
        curUpdateTime = Clock.RealTime;
        for (int typed = 0; typed < due && IsPlaying; typed++)
        {
            TypeOne();
        }
    }

    private void TypeOne()
    {
        int revealed = Math.Min(++curLenght, typedText.Length);
        if (randTail != "" && (randTail.Length >= numTextEff || revealed + randTail.Length >= typedText.Length))
        {
            randTail = randTail[1..];
        }

        if (revealed + randTail.Length < typedText.Length)
        {
            randTail += numTextEff == 0 ? '_' : srtRand[Rng.OfLooks.Range(0, 1000) % srtRand.Length];
        }

        int lineEnd = typedText.IndexOf('\n', revealed),
            room = (lineEnd < 0 ? typedText.Length : lineEnd) - revealed;
        label.Text = typedText[..revealed] + randTail[..Math.Min(randTail.Length, room)];
        if (label.Text == typedText)
        {
            CompleteEff();
        }
    }
}
