using SableFen.Art.Interface;
using SableFen.Engine;

namespace SableFen.Game.Ui;

/// <summary>How far a download has come: its size at the left, its percentage at the right, and a bar below them.</summary>
public sealed class DownloadBar
{
    public const float Height = 40f;

    private readonly Meter bar;
    private readonly Label percent,
        size;

    public DownloadBar(SceneObject parent, Area place)
    {
        Object = parent.AddGroup("DownloadBar", place).Object;
        Area figures = Object.Room().WithoutBottom(14f);
        size = Object.AddLabel("Size", "", TypeScale.Caption, figures.WithoutRight(90f), Palette.Ash);
        percent = Object.AddLabel("Percent", "", TypeScale.Figure, figures.RightPart(90f), align: TextAlign.Right);
        bar = Object.AddMeter("Bar", Object.Room().BottomPart(8f), 0f, Palette.Signal);
    }

    public SceneObject Object { get; }

    public float Value => bar.Value;

    public void Show(float share, string sizeText)
    {
        bar.Value = share;
        percent.Text = $"{(int)(share * 100f)} %";
        size.Text = sizeText;
    }
}
