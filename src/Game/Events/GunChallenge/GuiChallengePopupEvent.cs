/*
 * Tells the player what a won challenge brought. GuiChallengeEvent shows it after a win, and it
 * reads the skin from Game.currentSkinRecord and the pieces won from BattleTally. Refresh chooses
 * between two looks: progress towards the skin, or congratulations with a way to the shop once the
 * skin is owned. Closing clears the record, which ends the challenge's outcome, so the record has
 * to stay set for as long as the popup is open.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Events.GunChallenge;

/// <summary>The pieces that a won challenge brought, and the skin when they complete it.</summary>
[Template("Prefab/UI/ChallengePopupEvent")]
public sealed class GuiChallengePopupEvent : GameScreen
{
    private const int TextIsYours = 5323;

    private DialogFrame frame = null!;
    private Label Note = null!,
        Amount = null!,
        Notice_Num = null!;
    private SkinPicture Image = null!;
    private SceneObject Flash = null!,
        pieces = null!;
    private Meter Progress = null!;
    private Button BtnOpenSkin = null!,
        btnClose = null!;
    /// <summary>
    /// Made in Build and played again by Refresh.
    /// </summary>
    private Tween[] notice = null!;

    public override ScreenLayer Layer => ScreenLayer.Dialog;

    public override SubMapState MapState => SubMapState.MAP_STATE_CHALLENGEPOPUP;

    private static VSystem Game => VSystem.instance;

    /// <summary>Nothing opens without a challenge that was played.</summary>
    public void Show()
    {
        if (Game.currentSkinRecord != null)
        {
            Open();
        }
    }

    public void OnBtnCloseClick() => Close();

    public void OnBtnOpenSkinClick()
    {
        // Taken before Close, because Closed sets the record to null and OpenSkin still needs it.
        WeaponSkinRecord skin = Game.currentSkinRecord!;
        Close();
        GuiChallengeEvent.OpenSkin(skin);
    }

    public override void Refresh()
    {
        if (Game.currentSkinRecord is not { } skin)
        {
            return;
        }

        // Ownership decides the rest of the method: title, note, progress, rays and buttons follow
        // from it.
        bool isOwned = GuiChallengeEvent.IsOwned(skin);
        string name = VUtil.GetString(skin.nameID);
        int parts = Game.GetCurrentSkinPiece(skin.picName, skin.index);
        frame.Title = isOwned ? Say("CONGRATULATION!") : name;
        Note.Text = isOwned ? string.Format(VUtil.GetString(TextIsYours), name) : "";
        Image.Show($"{skin.picName}_{skin.index}");
        // The cast keeps the fraction: 15 parts of 60 fill the meter to 0.25.
        Progress.Value = (float)parts / skin.numOfPart;
        Amount.Text = $"{parts}/{skin.numOfPart}";
        // Progress and pieces share the foot of the dialog with the note. They are hidden when the
        // skin is owned, and the note is empty when it is not, so the two do not overlap.
        Progress.Object.Active = pieces.Active = !isOwned;
        Flash.Active = isOwned;
        // The shop button takes part in the row only for an owned skin; the close button is there
        // in both cases.
        frame.Arrange((btnClose, true), (BtnOpenSkin, isOwned));
        Notice_Num.Text = $"+{BattleTally.Current.gunpiece}";
        // Rewound first, so that the number rises and fades in again at each refresh instead of
        // staying at its end.
        foreach (Tween tween in notice)
        {
            tween.ResetToBeginning();
            tween.PlayForward();
        }
    }

    /// <summary>
    /// TellOutcome leaves the record set after a win. Without this, it would show the same win
    /// again the next time the challenge screen opens.
    /// </summary>
    protected override void Closed() => Game.currentSkinRecord = null;

    protected override void Build()
    {
        frame = AddFrame("", 560f, 400f);
        Area body = frame.Body,
            picture = body.WithoutBottom(76f);
        Flash = frame.Object.AddLight("Flash", "rays", picture.Centre(300f, 300f), Palette.Signal, 0.3f).Object;
        frame.Object.AddLight("Light", "light", picture.Centre(420f, 150f), Palette.Ash, 0.25f);
        Image = SkinPicture.Add(frame.Object, "Image", picture.Centre(292f, 104f));
        Area foot = body.BottomPart(70f);
        Note = frame.Object.AddLabel("Note", "", TypeScale.Strong, foot, align: TextAlign.Centre);
        Progress = frame.Object.AddMeter("Progress", foot.BottomPart(12f).Centre(360f, 12f), 0f, Palette.Signal);
        pieces = frame.Object.AddGroup("Pieces", foot.TopPart(40f).Centre(150f, 40f)).Object;
        pieces.AddIcon("PieceIcon", "modChip", pieces.Room().RightPart(40f).Centre(32f, 32f));
        Amount = pieces.AddLabel("Amount", "", TypeScale.Figure, pieces.Room().WithoutRight(44f), align: TextAlign.Right);
        Notice_Num = frame.Object.AddLabel(
            "Notice_Num",
            "",
            TypeScale.Headline,
            picture.RightPart(110f).TopPart(48f),
            Palette.Signal,
            TextAlign.Centre
        );
        // The label must already have its place, since AddRise takes its position as the end of
        // the movement.
        notice = [AddRise(Notice_Num.Object), AddAppearance(Notice_Num.Object)];
        btnClose = frame.Object.AddButton("BtnClose", Say("OK"), frame.Foot, OnBtnCloseClick);
        BtnOpenSkin = frame.Object.AddButton("BtnOpenSkin", Say("Skins"), frame.Foot, OnBtnOpenSkinClick, ButtonKind.Primary);
    }

    private static TweenPosition AddRise(SceneObject label)
    {
        TweenPosition rise = Tween.Of<TweenPosition>(label);
        rise.To = label.LocalPosition;
        // Starts 34 units below the resting place in Y and reaches it after half a second.
        rise.From = rise.To - new System.Numerics.Vector3(0f, 34f, 0f);
        rise.Duration = 0.5f;
        return rise;
    }

    /// <summary>
    /// Runs beside the rise on the same label and ends 0.1 seconds earlier, so the number is fully
    /// visible before it comes to rest.
    /// </summary>
    private static TweenAlpha AddAppearance(SceneObject label)
    {
        TweenAlpha fade = Tween.Of<TweenAlpha>(label);
        (fade.From, fade.To, fade.Duration) = (0f, 1f, 0.4f);
        return fade;
    }
}
