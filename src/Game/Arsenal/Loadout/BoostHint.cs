using SableFen.Engine;

namespace SableFen.Game.Arsenal.Loadout;

/// <summary>A boost's entry in the help: its name in capitals, its hint as a sentence.</summary>
public sealed class BoostHint : Component
{
    public Label Name = null!,
        Hint = null!;

    protected override void Created()
    {
        Name.Text = Fonts.Capitals(Name.Text);
        if (Hint.Text.Length > 0)
        {
            Hint.Text = Hint.Text[0] + Fonts.LowerCase(Hint.Text[1..]);
        }
    }
}
