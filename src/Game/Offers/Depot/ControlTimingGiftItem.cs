/*
 * Draws one prize of a reel and bends it around an imagined drum. Add builds the plate from a
 * config row; after that Turn places it by its distance from the pay line, OnGettingItem lights it
 * with a short pulse, and Unlight restores the plain plate. Turn scales the component's own object
 * while the pulse scales the border inside it, so the two do not overwrite each other.
 */
using System.Numerics;
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;

namespace SableFen.Game.Offers;

/// <summary>A prize on a reel: a plate on its drum.</summary>
public sealed class ControlTimingGiftItem : Component
{
    private const float hover = 1.1f,
        HoverSeconds = 0.3f;

    /// <summary>The drum's radius, in cells. The window shows its front.</summary>
    private const float Radius = 1.32f;

    /// <summary>By how much a prize is worth.</summary>
    private static readonly Color[] constColor =
    [
        Color.FromBytes(150, 255, 150),
        Color.FromBytes(255, 150, 0),
        Color.FromBytes(150, 150, 255),
    ];

    private Sprite border = null!;
    private Label amount = null!;

    private ConfigTGItemData configItem { get; set; } = null!;

    internal static ControlTimingGiftItem Add(SceneObject drum, string name, ConfigTGItemData row)
    {
        Area room = drum.Room();
        return drum.AddGroup(name, room.Centre(room.Width - Metrics.Gap, 78f))
            .Object.Add<ControlTimingGiftItem>(made => made.SetDataView(row));
    }

    /// <summary>
    /// Asks for the amount anew, so the label follows whatever GetAmount now returns.
    /// </summary>
    public void RefreshAmount() => amount.Text = VUtil.GetStringFormatNum(DepotPrizes.GetAmount(configItem));

    /// <summary>Puts it on the drum: so many cells above the pay line, it is turned away by as much.</summary>
    public void Turn(float cells)
    {
        // Arc length over radius gives radians: 1 cell is about 0.76, which puts the prize 0.91
        // pitches up and squeezes it to 0.73 of its height.
        float angle = cells / Radius;
        // The limit of 1.5 lies just below a quarter turn (1.57), so the cosine stays positive,
        // and prizes from 1.98 cells on are hidden.
        Object.Active = MathF.Abs(angle) < 1.5f;
        if (Object.Active)
        {
            Object.LocalPosition = new Vector3(0f, SpinItem.Pitch * Radius * MathF.Sin(angle), 0f);
            Object.LocalScale = new Vector3(1f, MathF.Cos(angle), 1f);
        }
    }

    /// <summary>The reel has stopped on it.</summary>
    public void OnGettingItem()
    {
        border.SpriteName = "depot.cell.won";
        // Grows from the present scale, and shrinks back once that has ended.
        Scale(hover, Ease.OutBack).Ended = () => Scale(1f, Ease.InOutSine);
    }

    public void Unlight() => border.SpriteName = "depot.cell";

    private TweenScale Scale(float to, Ease ease) =>
        TweenScale.Play(border.Object, border.Object.LocalScale.X, to, HoverSeconds, ease);

    private void SetDataView(ConfigTGItemData row)
    {
        configItem = row;
        border = Object.AddPlate("Border", "depot.cell", Object.Room());
        Area room = border.LocalRect.Inset(Metrics.Inset, Metrics.Small);
        border.Object.AddSprite("Icon", row.iconName, room.LeftPart(62f).Centre(58f, 58f));
        Area text = room.WithoutLeft(66f);
        border.Object.AddLabel(
            "Name",
            DepotPrizes.NameOf(row),
            TypeScale.Caption,
            text.BottomPart(16f),
            Palette.Ash,
            TextAlign.Centre
        );
        // A colour ID beyond the table takes the last colour, so 7 counts as 2.
        amount = border.Object.AddLabel(
            "Amount",
            "",
            TypeScale.Headline,
            text.WithoutBottom(16f),
            constColor[Math.Min(row.colorID, (byte)(constColor.Length - 1))],
            TextAlign.Centre
        );
        RefreshAmount();
    }
}
