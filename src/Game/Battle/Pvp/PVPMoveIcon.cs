using System.Numerics;
using SableFen.Art.Fighters;
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Battle.Marks;
using SableFen.Game.Core;
using SableFen.Game.Ui;

namespace SableFen.Game.Battle.Pvp;

/// <summary>
/// Floats over a cover that the player can run to, while nobody holds it. It lies on the screen, where neither haze nor distance
/// takes anything from it. The one that he would run to now is larger, lit, and names the key; those out of his sight wait at the
/// edge that he has to turn to.
/// </summary>
public sealed class PVPMoveIcon : SceneFollower
{
    private const float Height = 2f,
        Width = 40f,
        Margin = 52f,
        ArrowWidth = 18f,
        KeyBottom = -33f,
        Faded = 0.35f;

    private static readonly Vector3 chosenScale = new(1.5f, 1.5f, 1f);

    public Picture moveicon = null!;
    public BattleObstacle? obstacle;

    private Widget sign = null!;
    private SceneObject key = null!,
        wayThere = null!;

    private static BattlePlayer? You => VSystem.instance.player?.battlePlayer;

    /// <summary>Where the sign of a cover is seen.</summary>
    public static Vector3 PlaceOver(BattleObstacle cover) => cover.Object.Position + new Vector3(0f, Height, 0f);

    [Template(FighterTemplates.MoveIcon)]
    private static SceneObject Build()
    {
        var root = new SceneObject(FighterTemplates.MoveIcon);
        root.Add<PVPMoveIcon>(icon =>
        {
            icon.sign = root.Add<Widget>();
            icon.sign.Size = new Vector2(Width);
            icon.moveicon = root.AddPicture("Man", root.Room(), texture: FighterMarks.RunIcon);
            icon.key = root.AddFill("Key", root.Room().BottomPart(14f).Centre(15f, 14f).Move(0f, -9f), Palette.Signal).Object;
            icon.wayThere = root.AddGroup("WayThere", root.Room()).Object;
            icon.wayThere.AddSymbol("Arrow", "arrow", root.Room().Centre(16f, 16f).Move(30f, 0f));
            icon.key.AddLabel("Name", "F", TypeScale.Strong, icon.key.Room(), Palette.Ink, TextAlign.Centre)
                .Object.Add<KeyLetter>(letter => letter.Key = Key.F);
        });
        return root;
    }

    internal override MarkRank Rank => MarkRank.Signpost;

    /// <summary>With its key, which hangs below it, or the arrow at its side.</summary>
    internal override Area Ink
    {
        get
        {
            float side = Width / 2f + (wayThere.Active ? ArrowWidth : 0f);
            return moveicon.On ? Area.Edges(-side, Width / 2f, side, KeyBottom) : default;
        }
    }

    internal override Vector3? PlaceFor(Camera camera)
    {
        if (obstacle is not { } cover)
        {
            return null;
        }

        Look(cover);
        Vector3 place = PlaceOver(cover),
            view = camera.ToViewport(place);
        bool isAhead = view is { Z: >= 0f, X: >= 0f and <= 1f };
        if (!isAhead)
        {
            view = new Vector3(camera.Object.ToLocal(place).X > 0f ? 1f : 0f, 0.5f, 0f);
        }

        wayThere.Active = moveicon.On && !isAhead;
        wayThere.LocalAngles = new Vector3(0f, 0f, view.X > 0f ? 0f : 180f);
        Vector2 limit = (Display.Size / 2f) - new Vector2(Margin);
        return new Vector3(
            Vector2.Clamp((new Vector2(view.X, view.Y) - new Vector2(0.5f)) * Display.Size, -limit, limit)
                / Display.UnitsPerMetre,
            0f
        );
    }

    /// <summary>Idle icons outlive the match, and must not keep its place.</summary>
    protected override void Disabled()
    {
        base.Disabled();
        obstacle = null;
    }

    protected override void FixedStep() => moveicon.On = obstacle is { hidingPlayer: null };

    private void Look(BattleObstacle cover)
    {
        bool isChosen = moveicon.On && You?.lookingObs == cover;
        key.Active = isChosen;
        sign.Depth = isChosen ? 1 : 0;
        sign.Alpha = You?.sm.cur_state is BattlePlayer.STATE_SHOOT or BattlePlayer.STATE_RUN ? Faded : 1f; // Targets stay in view.
        moveicon.Color = isChosen ? Palette.Signal : Color.White;
        Object.LocalScale = isChosen ? chosenScale : Vector3.One;
    }
}
