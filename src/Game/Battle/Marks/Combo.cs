/*
 * Counts kills in a row and briefly shows the battle's total of deaths. Build makes the label,
 * unseen at first, and its fade. Each call of PlusCombo raises the counters, writes the total and
 * starts the fade again.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;

namespace SableFen.Game.Battle.Marks;

/// <summary>Shows for a moment at each kill how many have died in the battle, which is what its result will say.</summary>
public sealed class Combo : Component
{
    private const float None = float.MinValue;

    public Label kills = null!;

    /// <summary>Seconds that a row of kills lasts.</summary>
    public float timeCombo = 3f;
    /// <summary>
    /// Stays at None until the first kill, then is set to 0 by each further one.
    /// </summary>
    public float currentTimeCombo = None;
    public int maxCombo;
    public byte currentCombo;

    private TweenAlpha fade = null!;

    public void PlusCombo()
    {
        currentCombo++;
        maxCombo = Math.Max(maxCombo, currentCombo);
        currentTimeCombo = 0f;
        int deaths = BattleTally.Current.Deaths;
        kills.Text = deaths > 1 ? string.Format(Ui.UiScreen.Say("{0} kills"), deaths) : ""; // not "1 kills"
        // Rewound first, so a kill during the fade brings the text back to full for another 1.4
        // seconds before it fades for 0.5.
        fade.ResetToBeginning();
        fade.PlayForward();
    }

    /// <summary>
    /// Puts the time at the full length of a row.
    /// </summary>
    public void EndCombo() => currentTimeCombo = timeCombo;

    [Template("Prefab/UI/Combo")]
    private static SceneObject Build()
    {
        SceneObject screen = Ui.UiScreen.New("Combo");
        screen.Add<Combo>(combo =>
        {
            combo.kills = screen.AddLabel(
                "kills",
                "",
                TypeScale.Heading,
                screen.Room().RightPart(180f).Centre(150f, 26f),
                Palette.Bone,
                TextAlign.Right
            );
            combo.kills.Backing = TextBacking.Ground;
            // Hides the label until the first kill starts the fade.
            combo.kills.Alpha = 0f;
            combo.fade = Tween.Of<TweenAlpha>(combo.kills.Object);
            combo.fade.From = 1f;
            combo.fade.To = 0f;
            combo.fade.Delay = 1.4f;
            combo.fade.Duration = 0.5f;
            combo.fade.IsRealTime = false;
        });
        return screen;
    }
}
