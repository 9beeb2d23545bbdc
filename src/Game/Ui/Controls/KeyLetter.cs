using SableFen.Engine;

namespace SableFen.Game.Ui;

/// <summary>Writes what stands on a letter's key. Players change the keyboard's layout while the game runs.</summary>
internal sealed class KeyLetter : Component
{
    public Key Key { get; set; }

    protected override void Enabled() => StartRoutine(Follow());

    private IEnumerator<Wait> Follow()
    {
        Label label = Object.Get<Label>()!;
        while (true)
        {
            label.Text = $"{Keyboard.LetterOn(Key)}";
            yield return Wait.RealSeconds(1f);
        }
    }
}
