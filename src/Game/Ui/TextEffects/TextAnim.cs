using SableFen.Engine;

namespace SableFen.Game.Ui;

/// <summary>Puts one to four moving dots behind the text of its object's label.</summary>
public sealed class TextAnim : Component
{
    private const int StepsPerDot = 10;
    private const int MostDots = 4;

    private Label label = null!;
    private string originalText = "";
    private int counter;

    protected override void Started()
    {
        label = Object.Get<Label>()!;
        originalText = label.Text;
    }

    protected override void FixedStep()
    {
        label.Text = $"{originalText} {new string('.', 1 + counter / StepsPerDot)}";
        counter = (counter + 1) % (StepsPerDot * MostDots);
    }
}
