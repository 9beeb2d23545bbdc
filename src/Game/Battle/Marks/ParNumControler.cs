using SableFen.Art.Interface;
using SableFen.Engine;

namespace SableFen.Game.Battle.Marks;

/// <summary>The banner over the aim: a feat with the cash it paid, or a change of a balance.</summary>
public sealed class ParNumControler : Component
{
    private const float Duration = 1.6f;

    private Label amount = null!;
    private Sprite coin = null!;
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
        bool isLoss = (ePopup)type is ePopup.SubMoney or ePopup.SubGold;
        amount.Text = value == 0 ? "" : (isLoss ? "-" : "+") + Core.VUtil.GetStringFormatNum(Math.Abs(value));
        amount.Color = isLoss ? Palette.Danger : Palette.Signal;
        coin.Object.Active = value != 0;
        coin.SpriteName = Icons.SpriteName((ePopup)type is ePopup.AddGold or ePopup.SubGold ? "gold" : "cash");
        coin.Rect = new Area(amount.TextWidth / 2f + 20f, -14f, 30f, 30f);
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
            made.amount = plate.Object.AddLabel(
                "Amount",
                "",
                TypeScale.Headline,
                new Area(0f, -14f, 220f, 34f),
                align: TextAlign.Centre
            );
            made.amount.Outline = true;
            made.coin = plate.Object.AddIcon("Coin", "cash", new Area(0f, -14f, 30f, 30f));
        });
    }

    protected override void Step()
    {
        left -= Clock.Delta;
        plate.Alpha = Math.Clamp(left / 0.4f, 0f, 1f);
        Object.Active = left > 0f;
    }
}
