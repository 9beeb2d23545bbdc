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
    private Area wanted;

    public override ScreenLayer Layer => ScreenLayer.Notice;

    private static bool IsInMenus => VSystem.instance is not { gameCurState: GameState.GAME_STATE_ACTION_PHRASE };

    /// <summary>Menus have it where their bar is free, as they have the banner for what was achieved.</summary>
    private Area Place =>
        VSystem.instance is not { } game ? NoticePlaces.Refusal(Object.Room())
        : game.gameCurState == GameState.GAME_STATE_MAP ? TopBar.Free(Object.Room())
        : game.isGameAskRevive ? NoticePlaces.RefusalWhenDown(Object.Room())
        : NoticePlaces.Refusal(Object.Room());

    public void Show(string text)
    {
        line.Text = text;
        left = 2.4f;
        Open();
        wanted = default;
        TakePlace();
    }

    public bool Says(string text) => IsOpen && line.Text == text;

    /// <summary>It answers what the player does now, so others wait for it where a page has room for one notice only.</summary>
    public bool Covers(Area place) =>
        IsOpen && !FreePlace.IsFree(new Vector2(place.X, place.Y), new Vector2(place.Width, place.Height) / 2f, [plate.Rect]);

    protected override void Build()
    {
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
        Area place = Place;
        if (place == wanted)
        {
            return;
        }

        wanted = place;
        plate.Rect = IsInMenus ? FreePlace.ForNotice(place, Object) : place;
        ground.Rect = plate.LocalRect;
        line.Rect = plate.LocalRect.Inset(Metrics.Inset, 0f);
    }

    protected override void Step()
    {
        TakePlace(); // The blow that is told of may have felled the player.
        left -= Clock.RealDelta;
        plate.Alpha = Math.Clamp(left / 0.5f, 0f, 1f);
        if (left <= 0f)
        {
            Close();
        }
    }
}
