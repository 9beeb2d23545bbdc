/*
 * Draws one skin card of the gun challenge and fetches its picture when the atlas lacks it. Add
 * builds the widgets, SetData fills them for a skin, and ShowPicture chooses between picture,
 * waiting sign and error sign. The cards share one queue of picture names: ShowPicture appends a
 * name, and Step starts the download once that name is at the head. Arrived takes the name out,
 * which lets the next card go on, and refreshes the screen.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Events.GunChallenge;

/// <summary>A skin that challenges pay: its pieces so far, and what its gun's challenge asks for.</summary>
public sealed class GuiChallengeSkinItem : Component
{
    private const float TextHeight = 196f;

    private Sprite Skin = null!;
    private SceneObject Waiting = null!,
        ErrorObj = null!,
        Check = null!,
        goLocked = null!,
        btnCheatPiece = null!;
    private Label SkinName = null!,
        SkinMission = null!,
        SkinInfo = null!,
        lbLockedInfo = null!;
    private Meter progress = null!;
    private TweenAlpha lbLockedInfoTween = null!;
    private GuiChallengeEvent screen = null!;
    /// <summary>
    /// Up from the request until Arrived. The name stays at the head of the queue meanwhile, so
    /// without this flag Step would request it again and again.
    /// </summary>
    private bool onDownloadingSkin;

    public int Index { get; private set; }

    public WeaponSkinRecord SkinRecord { get; private set; } = null!;

    public bool isUnlocked { get; private set; }

    /// <summary>Its picture is here.</summary>
    public bool IsDataDownloaded { get; private set; }

    private static VSystem Game => VSystem.instance;

    private static List<string> Queue => ChallengeChoice.Now.Downloads;

    /// <summary>
    /// Serves both as the sprite's name and as the key in the queue: picName "M4" with index 2
    /// gives "M4_2". It reads SkinRecord, so SetData must run before Step meets a filled queue.
    /// </summary>
    private string SpriteName => $"{SkinRecord.picName}_{SkinRecord.index}";

    public static GuiChallengeSkinItem Add(SceneObject parent, string name, Area place, GuiChallengeEvent screen) =>
        parent
            .AddCard(name, place)
            .Object.Add<GuiChallengeSkinItem>(made =>
            {
                made.screen = screen;
                made.Build();
            });

    /// <param name="level">Guns up to this level are open.</param>
    public void SetData(int index, WeaponSkinRecord skin, int level, bool selected)
    {
        (Index, SkinRecord) = (index, skin);
        ItemConfig? gun = ConfigManager.instance.configItem.GetConfigByName(skin.picName);
        // A gun without a config row counts as unlocked from level 0, and its mission is looked up
        // with id -1.
        isUnlocked = level >= (gun?.levelUnlock ?? 0);
        int pieces = Game.GetCurrentSkinPiece(skin.picName, skin.index);
        SkinName.Text = VUtil.GetString(skin.nameID);
        SkinInfo.Text = $"{pieces}/{skin.numOfPart}";
        // The cast keeps the fraction: 3 of 12 pieces give 0.25, where whole-number division would
        // give 0.
        progress.Value = (float)pieces / skin.numOfPart;
        SkinMission.Text = Game.GetChallengeMissionDes(gun?.idItem ?? -1);
        Check.Active = GuiChallengeEvent.IsOwned(skin);
        SkinMission.Object.Active = isUnlocked;
        goLocked.Active = !isUnlocked;
        lbLockedInfo.Object.Active = false;
        btnCheatPiece.Active = Game.isUseCheat;
        Object.Get<Button>()!.Style = selected ? Kit.CardChosen : Kit.Card;
        ShowPicture();
    }

    /// <summary>A picture that could not be fetched is asked for again.</summary>
    public void ForgetFailure() => ErrorObj.Active = false;

    /// <summary>A locked one says why.</summary>
    public void OnSkinItemClick()
    {
        if (isUnlocked)
        {
            screen.SetIndex(Index);
            return;
        }

        lbLockedInfo.Object.Active = true;
        // Rewinding first lets a repeated click show the hint at full strength again, even when
        // the last fade has ended.
        lbLockedInfoTween.ResetToBeginning();
        lbLockedInfoTween.PlayForward();
    }

    /// <summary>Pictures come one after another, and one that fails lets the next go on.</summary>
    protected override void Step()
    {
        if (!onDownloadingSkin && !IsDataDownloaded && Queue is [var next, ..] && next == SpriteName)
        {
            // Raised before the request, so that an answer arriving during the call can still
            // lower it.
            onDownloadingSkin = true;
            // Success and failure both end in Arrived. The name is captured here because SetData
            // may give the card another skin before the answer comes.
            Game.RequestDownloadSkinFromCDN(next, () => Arrived(next), _ => Arrived(next), false);
        }
    }

    private void Arrived(string skin)
    {
        // Done even for a destroyed card: a name left at the head would hold up the others behind
        // it.
        Queue.Remove(skin);
        onDownloadingSkin = false;
        if (!IsDestroyed)
        {
            // Asking is barred here, or a failed picture would go straight back into the queue.
            // The error sign comes on instead, before the screen refreshes.
            ShowPicture(mayAsk: false);
            screen.Refresh();
        }
    }

    private void ShowPicture(bool mayAsk = true)
    {
        // The name must be set before the atlas check, which is given the sprite itself.
        Skin.SpriteName = SpriteName;
        Skin.Object.Active = IsDataDownloaded = VUtil.CheckAtlatHaveSprite(Skin);
        // The name may already be queued by an earlier call, and it must not go in twice.
        bool isAsked = Queue.Contains(SpriteName);
        // The error sign doubles as the memory of a failure: while it is on, nothing is requested.
        // ForgetFailure only lifts that bar; the next SetData does the asking.
        if (!IsDataDownloaded && !isAsked && mayAsk && !ErrorObj.Active && Game.CanFetch(SpriteName))
        {
            Queue.Add(SpriteName);
            isAsked = true;
        }

        // With the picture itself, exactly one of three things shows: the picture if present, the
        // waiting sign while queued, else the error sign, also when CanFetch refuses.
        Waiting.Active = !IsDataDownloaded && isAsked;
        ErrorObj.Active = !IsDataDownloaded && !isAsked;
    }

    private void Build()
    {
        Object.Get<Button>()!.Clicked += OnSkinItemClick;
        // The text keeps a fixed height and the picture takes the rest: a room 300 high gives 104
        // to the picture and 196 to the text.
        Area room = Object.Room().Inset(Metrics.Gap),
            picture = room.TopPart(room.Height - TextHeight),
            text = room.WithoutTop(room.Height - TextHeight);
        Object.AddLight("Light", "light", picture.Centre(room.Width, 170f), Palette.Ash, 0.25f);
        Skin = Object.AddSprite(nameof(Skin), "", picture.Centre(226f, 80f));
        Waiting = Object.AddSymbol(nameof(Waiting), "download", picture.Centre(30f, 30f), Palette.Ash).Object;
        ErrorObj = Object.AddSymbol(nameof(ErrorObj), "close", picture.Centre(30f, 30f), Palette.Danger).Object;
        // Must start hidden, since ShowPicture reads it as an earlier failure and would never make
        // the first request.
        ErrorObj.Active = false;
        Check = Object.AddSymbol(nameof(Check), "check", picture.TopPart(34f).RightPart(34f), Palette.Sea).Object;
        SkinName = Object.AddLabel(nameof(SkinName), "", TypeScale.Heading, text.TopPart(30f));
        Area pieces = text.WithoutTop(38f).TopPart(28f);
        Object.AddIcon("Piece", "modChip", pieces.LeftPart(28f));
        SkinInfo = Object.AddLabel(nameof(SkinInfo), "", TypeScale.Figure, pieces.WithoutLeft(34f));
        progress = Object.AddMeter("Progress", text.WithoutTop(72f).TopPart(8f), 0f, Palette.Signal);
        Area goal = text.WithoutTop(92f);
        SkinMission = Object.AddText(nameof(SkinMission), "", goal.TopPart(56f));
        goLocked = Object.AddSymbol(nameof(goLocked), "lock", goal.TopPart(44f).Centre(34f, 34f), Palette.Ash).Object;
        lbLockedInfo = Object.AddText(
            nameof(lbLockedInfo),
            Say("Complete the skins of earlier guns first."),
            goal.WithoutTop(46f),
            Palette.Signal
        );
        // The hint stays fully visible for the delay of 2, then fades out over 1.
        lbLockedInfoTween = Tween.Of<TweenAlpha>(lbLockedInfo.Object);
        (lbLockedInfoTween.From, lbLockedInfoTween.To, lbLockedInfoTween.Delay, lbLockedInfoTween.Duration) = (1f, 0f, 2f, 1f);
        btnCheatPiece = Object
            .AddButton("BtnCheatPiece", "", picture.TopPart(34f).LeftPart(34f), OnBtnCheatClick, symbol: "plus")
            .Object;
    }

    private void OnBtnCheatClick() =>
        GuiManager.instance.Get<GuiChallengeCheatPiecePopup>().Show(SkinRecord.picName, SkinRecord.index, SkinRecord.numOfPart);
}
