using System.Numerics;
using SableFen.Art.Fighters;
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Battle.Marks;
using SableFen.Game.Core;

namespace SableFen.Game.Battle.Pvp;

/// <summary>
/// Floats over a cover that the player can run to, while nobody holds it. It lies on the screen, where neither haze nor distance
/// takes anything from it. The one that he would run to now is larger, lit, and names the key.
/// </summary>
public sealed class PVPMoveIcon : Component
{
    private const float Height = 2f,
        Width = 40f,
        Faded = 0.35f;

    private static readonly Vector3 chosenScale = new(1.5f, 1.5f, 1f);

    public Picture moveicon = null!;
    public BattleObstacle? obstacle;

    private Widget sign = null!;
    private SceneObject key = null!;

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
            icon.key.AddLabel("Name", "F", TypeScale.Strong, icon.key.Room(), Palette.Ink, TextAlign.Centre);
        });
        return root;
    }

    /// <summary>Idle icons outlive the match, and must not keep its place.</summary>
    protected override void Disabled() => obstacle = null;

    protected override void FixedStep() => moveicon.On = obstacle is { hidingPlayer: null };

    protected override void LateStep()
    {
        if (obstacle is not { } cover || Camera.Main is not { } camera)
        {
            return;
        }

        Object.Position = SceneMark.OnScreen(camera, PlaceOver(cover));
        bool isChosen = moveicon.On && You?.lookingObs == cover;
        key.Active = isChosen;
        moveicon.Color = isChosen ? Palette.Signal : Color.White;
        Object.LocalScale = isChosen ? chosenScale : Vector3.One;
        sign.Alpha = You?.CanRun == true ? 1f : Faded;
    }
}
