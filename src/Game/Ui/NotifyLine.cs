using System.Numerics;
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Battle.Marks;
using SableFen.Game.Core;

namespace SableFen.Game.Ui;

/// <summary>One short line that comes and goes by itself, over everything.</summary>
[Template("Prefab/UI/Notify")]
public sealed class NotifyLine : GameScreen
{
    private Panel plate = null!;
    private Fill ground = null!;
    private Label line = null!;
    private float left;
    private NoticeSite site = null!;

    public override ScreenLayer Layer => ScreenLayer.Notice;

    /// <summary>Menus have it where their bar is free, as they have the banner for what was achieved.</summary>
    private Area Place =>
        VSystem.instance is { gameCurState: GameState.GAME_STATE_MAP }
            ? TopBar.Free(Object.Room())
            : NoticePlaces.Refusal(Object.Room());

    public void Show(string text)
    {
        line.Text = text;
        left = 2.4f;
        Open();
        site.Leave();
        TakePlace();
    }

    public bool Says(string text) => IsOpen && line.Text == text;

    /// <summary>It answers what the player does now, so others wait for it where a page has room for one notice only.</summary>
    public bool Covers(Area place) =>
        IsOpen && !FreePlace.IsFree(new Vector2(place.X, place.Y), new Vector2(place.Width, place.Height) / 2f, [plate.Rect]);

    protected override void Build()
    {
        site = new NoticeSite(Object);
        plate = Object.AddPanel("Plate", NoticePlaces.Refusal(Object.Room()));
        ground = plate.Object.AddFill("Ground", plate.LocalRect, Palette.Ink, 0.86f);
        line = plate.Object.AddLabel(
            "Line",
            "",
            TypeScale.Strong,
            plate.LocalRect.Inset(Metrics.Inset, 0f),
            align: TextAlign.Centre
        );
        line.MaxLines = 2;
    }

    private void TakePlace()
    {
        if (site.Moves(Place))
        {
            plate.Rect = site.Place;
            ground.Rect = plate.LocalRect;
            line.Rect = plate.LocalRect.Inset(Metrics.Inset, 0f);
        }
    }

    protected override void Step()
    {
        TakePlace(); // The blow that is told of may have felled the player.
        left -= Clock.RealDelta;
        plate.Alpha = NoticeSite.IsUnsure ? 0f : Math.Clamp(left / 0.5f, 0f, 1f);
        if (left <= 0f)
        {
            Close();
        }
    }
}
