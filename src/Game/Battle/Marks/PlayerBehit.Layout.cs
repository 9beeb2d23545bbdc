/*
 * Builds the three marks of a blow and places them at the screen's edges. They are made once,
 * transparent, each with its own fade. ShowMark moves one and restarts its fade, so a second blow
 * of the same kind takes the mark away from the first.
 */
using System.Numerics;
using SableFen.Art.Interface;
using SableFen.Engine;

namespace SableFen.Game.Battle.Marks;

/// <summary>The marks themselves.</summary>
public sealed partial class PlayerBehit
{
    private Sprite claws = null!,
        bite = null!,
        blow = null!;

    [Template("Prefab/UI/PlayerBehit")]
    private static SceneObject Build()
    {
        SceneObject screen = Ui.UiScreen.New("PlayerBehit");
        screen.Add<PlayerBehit>(hit =>
        {
            hit.claws = AddMark(screen, "claws");
            hit.bite = AddMark(screen, "bite");
            hit.blow = AddMark(screen, "blow");
        });
        return screen;
    }

    private static Sprite AddMark(SceneObject screen, string name)
    {
        Sprite mark = screen.AddSprite(name, name, new Area(0f, 0f, 300f, 300f), MarkSprites.Atlas);
        mark.Alpha = 0f;
        TweenAlpha fade = Tween.Of<TweenAlpha>(mark.Object);
        fade.From = 1f;
        fade.To = 0f;
        // The mark stays at full strength for a quarter of a second before it fades.
        fade.Delay = 0.25f;
        fade.Duration = 0.9f;
        fade.IsRealTime = false;
        return mark;
    }

    private void ShowMark(Sprite mark, ePlayerBehit edge, Vector2 aside, float rotation)
    {
        // Keeps the marks inside the edges: on a display of 1280 by 720 units this is 450 by 230,
        // so Left stands at -450, 0.
        Vector2 half = Display.Size / 2f - new Vector2(190f, 130f);
        Vector2 place = edge switch
        {
            ePlayerBehit.Bottom => new Vector2(0f, -half.Y),
            ePlayerBehit.Left => new Vector2(-half.X, 0f),
            ePlayerBehit.Right => new Vector2(half.X, 0f),
            ePlayerBehit.Top => new Vector2(0f, half.Y),
            _ => Vector2.Zero,
        };
        // Shifts the mark a little, so that repeated blows need not cover the same spot.
        mark.Object.LocalPosition = new Vector3(place + aside * 30f, 0f);
        mark.Object.LocalAngles = new Vector3(0f, 0f, rotation);
        TweenAlpha fade = mark.Object.Get<TweenAlpha>()!;
        // Without the reset, a blow during or after a fade would not start again from full
        // strength.
        fade.ResetToBeginning();
        fade.PlayForward();
    }
}
