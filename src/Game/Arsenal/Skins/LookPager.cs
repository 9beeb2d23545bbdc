/*
 * Lays out a stage and a side column and shows what the page that owns it passes in; it keeps
 * neither the list of looks nor the current place. Arrows and swipes only raise Turned, and the
 * page answers by calling the Show methods with the new look. ShowPicture also stores the page's
 * sprite lookup, which Step tries again once a missing picture has reached the cache. The page
 * attaches its own handlers to the buttons and decides through Btn_Get.IsInteractable whether a
 * look can be had.
 */
using System.Numerics;
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Arsenal.Skins;

/// <summary>
/// What the skin page and the glove page share: one look at a time on the stage, with arrows, swipes and dots to turn to another,
/// and beside it its texts and buttons.
/// </summary>
public sealed class LookPager : Component
{
    public const float SideWidth = 320f;

    private const float DotPitch = 18f;

    private SceneObject stage = null!;
    private Label lookName = null!,
        hint = null!,
        lockedNote = null!,
        detail = null!;
    private Fill rule = null!;
    private WidgetList<Fill> dots = null!;
    private Button back = null!,
        next = null!;
    /// <summary>
    /// Set by ShowPicture, which has to come before Present can run.
    /// </summary>
    private Func<Sprite, bool>? findAtlas;
    /// <summary>
    /// Sideways drag added up since the last press or release; positive is to the right.
    /// </summary>
    private float swiped;

    /// <summary>The player wants the look before (-1) or after (1).</summary>
    public event Action<int>? Turned;

    public Sprite Pic { get; private set; } = null!;

    public Sprite Pic_Effect { get; private set; } = null!;

    public DownloadStatus Download { get; private set; } = null!;

    public Button Btn_Use { get; private set; } = null!;

    public Button Btn_Get { get; private set; } = null!;

    public Button Btn_Del_Cheat { get; private set; } = null!;

    public Button Btn_Get_Cheat { get; private set; } = null!;

    /// <param name="footHeight">Left free below the stage.</param>
    public static LookPager Add(SceneObject parent, Area place, Vector2 picture, float footHeight = 0f) =>
        parent.AddGroup("Looks", place).Object.Add<LookPager>(made => made.Build(picture, footHeight));

    public void ShowTexts(string name, string hintText, string bonuses)
    {
        (lookName.Text, hint.Text, detail.Text) = (name, hintText, bonuses);
        // A strip of no height just below the name's last line. The name's box is 84 high, so a
        // text of 34 lifts the strip by 50, less the gap. The texts are set first because these
        // heights are measured from them.
        Area rest = lookName.Rect.BottomPart(0f).Move(0f, lookName.Height - lookName.TextHeight - Metrics.Gap);
        rule.Rect = rest.TopPart(2f).LeftPart(56f);
        hint.Rect = rest.Move(0f, -Metrics.Inset).TopPart(86f);
        // Placed by the measured height of the hint, so the bonuses follow a short hint closely.
        detail.Rect = hint.Rect.Move(0f, -hint.TextHeight - Metrics.Inset).TopPart(130f);
    }

    /// <summary>A picture that no atlas holds is downloaded, and shows when it is here.</summary>
    public void ShowPicture(string picture, string effect, Func<Sprite, bool> find)
    {
        (Pic.SpriteName, Pic_Effect.SpriteName, findAtlas) = (picture, effect, find);
        Download.Clear();
        // Present shows the picture at once if the lookup finds it. Otherwise a download is asked
        // for, but only if Await returns true.
        if (!Present() && Download.Await(picture))
        {
            VSystem.instance.RequestDownloadSkinFromCDN(picture, null, null, false);
        }
    }

    public void ShowPlace(int index, int count)
    {
        // A single look leaves nothing to turn to.
        back.Object.Active = next.Object.Active = count > 1;
        dots.Show(Enumerable.Range(0, count), (dot, i) =>
        {
            // Centres the row: three dots stand at -18, 0 and 18, four at -27, -9, 9 and 27.
            dot.Rect = stage.Room().BottomPart(Stage.FootHeight).Centre(12f, 6f).Move((i - (count - 1) / 2f) * DotPitch, 0f);
            dot.Color = i == index ? Palette.Signal : Palette.Edge;
        });
    }

    /// <param name="isDefault">The look that everybody has: developers can neither take nor give it.</param>
    public void ShowButtons(bool isOwned, bool isWorn, bool isDefault)
    {
        Btn_Use.SetText(isWorn ? Say("IN USE") : Say("USE"));
        // A worn look keeps its button, which then serves as a label.
        Btn_Use.IsInteractable = !isWorn;
        Btn_Use.Object.Active = isOwned;
        // Use, Get and the locked note share one area, and these conditions let exactly one of
        // them show. The page therefore has to set IsInteractable before this call.
        Btn_Get.Object.Active = !isOwned && Btn_Get.IsInteractable;
        lockedNote.Object.Active = !isOwned && !Btn_Get.IsInteractable;
        // The two cheat buttons share a place as well: one shows for an owned look, the other for
        // one that is not.
        bool cheats = VSystem.instance.isUseCheat && !isDefault;
        Btn_Del_Cheat.Object.Active = cheats && isOwned;
        Btn_Get_Cheat.Object.Active = cheats && !isOwned;
    }

    protected override void Step()
    {
        // Present comes last because it changes what is shown. Once the picture is active, the
        // first test ends the polling.
        if (!Pic.Object.Active && VSystem.instance.IsSkinInCache(Pic.SpriteName) && Present())
        {
            Download.Clear();
        }
    }

    private bool Present()
    {
        Pic.Object.Active = findAtlas!(Pic);
        // The effect is never shown without its picture.
        Pic_Effect.Object.Active = Pic.Object.Active && findAtlas(Pic_Effect);
        return Pic.Object.Active;
    }

    private void Build(Vector2 picture, float footHeight)
    {
        Area room = Object.Room();
        stage = Stage.Add(Object, room.WithoutRight(SideWidth + Metrics.Inset).WithoutBottom(footHeight));
        TouchArea wall = stage.Add<TouchArea>();
        wall.Dragged += moved => swiped += moved.X;
        wall.Pressed += down =>
        {
            // Acts on release, and a movement of less than one unit is no swipe. The sign is
            // turned round: a drag of 40 to the left raises 1, the next look.
            if (!down && MathF.Abs(swiped) >= 1f)
            {
                Turned?.Invoke(-MathF.Sign(swiped));
            }

            // Cleared on press and on release, so no swipe inherits movement from another.
            swiped = 0f;
        };
        Area middle = stage.Room().WithoutBottom(Stage.FootHeight).Centre(picture.X, picture.Y);
        Pic = stage.AddSprite("Look", "", middle);
        Pic_Effect = stage.AddSprite("Pic_Effect", "", middle);
        Download = DownloadStatus.Add(stage, middle);
        (back, next) = Stage.AddArrows(stage, () => Turned?.Invoke(-1), () => Turned?.Invoke(1));
        dots = new(i => stage.AddFill($"Dot{i}", default, Palette.Edge));
        AddSide(Object.AddPlate("Side", "panel", room.RightPart(SideWidth)).Object);
    }

    private void AddSide(SceneObject side)
    {
        Area column = side.Room().Inset(Metrics.Inset),
            foot = column.BottomPart(PriceButton.Height),
            above = foot.Move(0f, PriceButton.Height + Metrics.Small);
        lookName = side.AddText("Name", "", column.TopPart(84f), Palette.Bone, TypeScale.Headline);
        // Rule, hint and detail get the whole column for now; ShowTexts gives them their real
        // places.
        rule = side.AddFill("Rule", column, Palette.Signal);
        hint = side.AddText("Hint", "", column);
        detail = side.AddText("Detail", "", column, Palette.Bone, TypeScale.Figure with { LineHeight = 1.7f });
        Btn_Use = side.AddButton("Btn_Use", " ", foot, kind: ButtonKind.Primary);
        Btn_Get = side.AddButton("Btn_Get", Say("GET"), foot, kind: ButtonKind.Primary);
        // Off until the page says otherwise, so a look that is not owned shows the locked note by
        // default.
        Btn_Get.IsInteractable = false;
        lockedNote = side.AddLabel("Locked", Say("Locked"), TypeScale.Heading, foot, Palette.Ash, TextAlign.Centre);
        Btn_Del_Cheat = side.AddButton("Btn_Del_Cheat", "", above, kind: ButtonKind.Danger, symbol: "close");
        Btn_Get_Cheat = side.AddButton("Btn_Get_Cheat", "", above, kind: ButtonKind.Danger, symbol: "plus");
    }
}
