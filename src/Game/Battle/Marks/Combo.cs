using SableFen.Art.Interface;
using SableFen.Engine;

namespace SableFen.Game.Battle.Marks;

/// <summary>Counts kills that follow one another and remembers the best row of the battle.</summary>
public sealed class Combo : Component
{
    private const float None = float.MinValue;

    public Label kills = null!;

    /// <summary>Seconds that a row of kills lasts.</summary>
    public float timeCombo = 3f;
    public float currentTimeCombo = None;
    public int maxCombo;
    public byte currentCombo;

    public void PlusCombo()
    {
        currentCombo++;
        maxCombo = Math.Max(maxCombo, currentCombo);
        currentTimeCombo = 0f;
        kills.Alpha = 1f;
    }

    public void EndCombo() => currentTimeCombo = timeCombo;

    [Template("Prefab/UI/Combo")]
    private static SceneObject Build()
    {
        SceneObject screen = Ui.UiScreen.New("Combo");
        screen.Add<Combo>(combo =>
        {
            combo.kills = screen.AddLabel("kills", "", TypeScale.Caption, screen.Room().RightPart(180f).Centre(160f, 20f), Palette.Bone, TextAlign.Right);
            combo.kills.Alpha = 0f;
        });
        return screen;
    }
}
