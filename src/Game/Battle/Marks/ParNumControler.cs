using SableFen.Art.Interface;
using SableFen.Engine;

namespace SableFen.Game.Battle.Marks;

/// <summary>Banners with a number of four digits: how many fell at once, what a shot paid.</summary>
public sealed class ParNumControler : Component
{
    private const float Duration = 1.6f;

    private readonly Label[] digits = new Label[4];
    private Panel plate = null!;
    private Label caption = null!;
    private float left;

    /// <summary>Shows a number with the words of its kind, an <see cref="ePopup"/>.</summary>
    public void Play(int type, int value)
    {
        caption.Text = (ePopup)type switch
        {
            ePopup.MultiKill => Ui.UiScreen.Say("Multi kill"),
            ePopup.MegaKill => Ui.UiScreen.Say("Mega kill"),
            ePopup.ShotOffHat => Ui.UiScreen.Say("Hat off"),
            ePopup.ShotOffShield => Ui.UiScreen.Say("Shield off"),
            _ => "",
        };
        int shown = Math.Abs(value % 10000);
        for (int i = digits.Length - 1, rest = shown; i >= 0; i--, rest /= 10)
        {
            digits[i].Text = (rest % 10).ToString(System.Globalization.CultureInfo.InvariantCulture);
            digits[i].Color = rest > 0 ? Palette.Signal : Palette.Faint;
        }

        left = Duration;
        Object.Active = true;
    }

    internal static ParNumControler Build(SceneObject screen)
    {
        Panel plate = screen.AddPanel("Numbers", new Area(0f, 172f, 300f, 60f));
        plate.Object.Active = false;
        return plate.Object.Add<ParNumControler>(made =>
        {
            made.plate = plate;
            made.caption = plate.Object.AddLabel(
                "Caption",
                "",
                TypeScale.Heading,
                plate.LocalRect.TopPart(28f),
                Palette.Bone,
                TextAlign.Centre
            );
            made.caption.Outline = true;
            for (int i = 0; i < made.digits.Length; i++)
            {
                made.digits[i] = plate.Object.AddLabel(
                    $"Digit{i}",
                    "0",
                    TypeScale.Headline,
                    new Area(-33f + i * 22f, -14f, 24f, 34f),
                    align: TextAlign.Centre
                );
                made.digits[i].Outline = true;
            }
        });
    }

    protected override void Step()
    {
        left -= Clock.Delta;
        plate.Alpha = Math.Clamp(left / 0.4f, 0f, 1f);
        Object.Active = left > 0f;
    }
}
