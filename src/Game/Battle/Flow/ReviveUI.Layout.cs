using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Battle.Flow;

/// <summary>A line of time over the darkened street, and the choices below it.</summary>
public sealed partial class ReviveUI
{
    private const float Width = 880f;

    private Meter timeBack = null!;
    private Label seconds = null!;

    [Template("Prefab/UI/Revive")]
    private static SceneObject Build() => New<ReviveUI>("Revive");

    private void Lay()
    {
        Object.Empty();
        Object.AddCover("Cover", 0.66f);
        Area room = Object.Room();
        Object.AddShade("Blood", room.BottomPart(room.Height * 0.6f), 0.5f, fromBottom: true).Color = (
            (Color)Palette.DangerDeep
        ).WithAlpha(0.75f);

        Area column = room.Centre(Width, 330f);
        Object.AddTitle("Title", Say("You are down"), column.TopPart(58f), Palette.Danger, isCentred: true);
        Object.AddLabel(
            "Text",
            Say("Get up again, or leave the street to them."),
            TypeScale.Strong,
            column.WithoutTop(76f).TopPart(24f),
            Palette.Ash,
            TextAlign.Centre
        );
        seconds = Object.AddLabel(
            "Seconds",
            "",
            TypeScale.BigFigure,
            column.WithoutTop(112f).TopPart(50f),
            align: TextAlign.Centre
        );
        timeBack = Object.AddMeter("timeBack", column.WithoutTop(174f).TopPart(8f), 1f, Palette.Danger);

        bool hasAd = HaveVideoForFreeRevive();
        Area[] buttons = column.BottomPart(64f).Centre(hasAd ? 760f : 560f, 64f).Columns(hasAd ? 3 : 2, Metrics.Gap);
        Object.AddButton("BtnCancel", Say("Give up"), buttons[0], CancleClick);
        if (hasAd)
        {
            Object.AddButton("BtnVideo", Say("Watch a video"), buttons[1], VideoClick);
        }

        LayPrice(Object.AddButton("BtnOk", "", buttons[^1], OkClick, ButtonKind.Primary));
        Object.PopIn();
        ShowTime();
    }

    private void LayPrice(Button button)
    {
        SceneObject face = button.Face!;
        Area line = face.Room().Centre(210f, 40f);
        button.AddTinted(face.AddLabel("Label", Say("Revive"), TypeScale.Heading, line.LeftPart(104f), align: TextAlign.Right));
        face.AddIcon("Gold", "gold", line.WithoutLeft(116f).LeftPart(30f));
        button.AddTinted(face.AddLabel("priceSP", VUtil.GetStringFormatNum(PriceNow), TypeScale.Heading, line.WithoutLeft(152f)));
        button.Style = Kit.LookOf(ButtonKind.Primary);
    }

    private void ShowTime()
    {
        timeBack.Value = Math.Clamp(currTime / timeAlive, 0f, 1f);
        seconds.Text = $"{(int)MathF.Ceiling(Math.Max(currTime, 0f))}";
    }
}
