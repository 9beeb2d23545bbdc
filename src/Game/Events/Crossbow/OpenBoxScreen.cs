/*
 * Plays the opening of a reward box as a chain of timed steps. StartOpenBox resets the screen and
 * starts the shake; ShakeDone swaps the closed box for the open one; OpenDone leads to the first
 * reward. For each reward ShowReward fills in icon and number, ClaimReward lets the player go on,
 * and OnBtnClaim either takes the next or closes the screen. curRewardIndex marks the place in the
 * list, and the claim button's interactable state is what decides whether input counts. Nothing is
 * credited to the player here; the caller's callback runs on closing.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Events.Crates;
using SableFen.Game.Fx;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Events.Crossbow;

/// <summary>A box opens, and its rewards come out one after another. They were given before.</summary>
[Template("Prefab/UI/Event/OpenBoxScreen")]
public sealed class OpenBoxScreen : GameScreen
{
    private const float UntilShake = 0.7f,
        UntilClaim = 0.5f,
        UntilClosed = 0.35f,
        MusicFade = 2f,
        deltaTimePlayFirework = 1f;
    private const int Fireworks = 3;

    private readonly List<Firework> fireworkEffectRoot = [];
    private SceneObject goContent = null!;
    private Sprite boxClosed = null!,
        boxOpened = null!,
        BoxLightEffect = null!,
        OpenEffect = null!,
        rewardIcon = null!;
    private Widget ItemRoot = null!;
    private Label rewardNumber = null!,
        textContinue = null!;
    private Button btnClaim = null!;
    private OpenBoxAnimEvent animations = null!;
    private IReadOnlyList<EventReward> curRewards = [];
    private Action OpenDoneCallback = () => { };
    private bool isPlayFirework;
    private double lastTimePlayFirework;
    private int fireworkIndex;

    public int curRewardIndex { get; private set; }

    /// <summary>A reward is out, and waits to be taken.</summary>
    public bool IsWaiting => btnClaim.IsInteractable;

    public override ScreenLayer Layer => ScreenLayer.Dialog;

    public override PopupHold HoldsPopups => PopupHold.All;

    /// <param name="atlas">Holds both pictures of the box.</param>
    public void StartOpenBox(IReadOnlyList<EventReward> rewards, string? atlas, string boxclose, string boxopen, Action callback)
    {
        (curRewards, OpenDoneCallback, curRewardIndex) = (rewards, callback, 0);
        // Without an atlas both box sprites keep whatever they showed before.
        if (atlas != null)
        {
            boxClosed.Show(atlas, boxclose);
            boxOpened.Show(atlas, boxopen);
        }

        // Hidden through alpha, not by deactivating; ShowReward sets it back to 1.
        ItemRoot.Alpha = 0f;
        // Closed sets the volume back to 1, so each way out of this screen has to pass through it.
        SoundManager.instance.SetBackSoundVolume(0f);
        // Blocks clicks, keys and back until ClaimReward, so the opening cannot be skipped.
        SetClaimable(false);
        boxClosed.Object.Active = BoxLightEffect.Object.Active = true;
        boxOpened.Object.Active = OpenEffect.Object.Active = false;
        Open();
        goContent.PopIn();
        StartRoutine(After(UntilShake, animations.Shake));
    }

    public void ShakeDone()
    {
        boxClosed.Object.Active = false;
        boxOpened.Object.Active = OpenEffect.Object.Active = true;
        // Full strength at the swap; Step then lets the flash fade.
        OpenEffect.Alpha = 1f;
        Play(EffectID.Grenades_Explose, 0.25f);
        animations.Open();
    }

    /// <summary>
    /// Runs for an empty list too. ShowReward then returns at once, ClaimReward still unlocks the
    /// button without fireworks, and the next claim raises the index to 1, which is not below 0, so
    /// the screen closes.
    /// </summary>
    public void OpenDone() => StartRoutine(After(UntilClaim, TakeNext));

    public void ShowReward()
    {
        if (curRewardIndex >= curRewards.Count)
        {
            return;
        }

        EventReward reward = curRewards[curRewardIndex];
        ItemRoot.Alpha = 1f;
        rewardNumber.Text = $"×{VUtil.GetStringFormatNum(reward.number)}";
        // The gun piece has its picture in the mini events' atlases; other kinds are looked up by
        // reward id in the interface atlas.
        if (reward.type == Config.LazyEventRewardEnum.GUN_PIECE)
        {
            rewardIcon.ShowMiniEvent("CrossbowPiece");
        }
        else
        {
            rewardIcon.Show(
                Sprite.InterfaceAtlas,
                Icons.SpriteName(LazyEventController.GetSpriteNameByRewardId((int)reward.type))
            );
        }

        Play(EffectID.GiftReiceve, 1f);
    }

    public void ClaimReward()
    {
        SetClaimable(true);
        isPlayFirework = curRewards.Count > 0;
    }

    public void OnBtnClaim()
    {
        // Button, back and continue key all end up here, so this one check stops a second press
        // from skipping a reward.
        if (!IsWaiting)
        {
            return;
        }

        SetClaimable(false);
        isPlayFirework = false;
        TweenAlpha fade = Tween.Of<TweenAlpha>(ItemRoot.Object);
        (fade.From, fade.To, fade.Duration) = (1f, 0f, 0.2f);
        fade.ResetToBeginning();
        fade.PlayForward();
        // The index goes up before the test. With 3 rewards the first two claims give 1 and 2 and
        // go on; the third gives 3 and closes.
        if (++curRewardIndex < curRewards.Count)
        {
            TakeNext();
            return;
        }

        BoxLightEffect.Object.Active = false;
        // Input stays locked during this short wait, so Close is not scheduled twice.
        StartRoutine(After(UntilClosed, Close));
    }

    protected override void Build()
    {
        Area room = Object.Room();
        Object.AddFill("Ground", room, Palette.Ink).Object.Add<TouchArea>();
        Object.AddPicture("Wall", room, new LockerWall());
        Object.AddFill("Dusk", room, Palette.Ink, 0.5f);
        goContent = Object.AddGroup("goContent", room).Object;
        Area box = room.Centre(300f, 300f).Move(0f, -72f);
        BoxLightEffect = goContent.AddLight(
            "BoxLightEffect",
            "rays",
            room.Centre(620f, 620f).Move(0f, -20f),
            Palette.Signal,
            0.35f
        );
        OpenEffect = goContent.AddLight("OpenEffect", "light", room.Centre(760f, 760f).Move(0f, -30f), Palette.Signal, 0.9f);
        boxClosed = goContent.AddSprite("boxClosed", "", box);
        boxOpened = goContent.AddSprite("boxOpened", "", box);
        ItemRoot = goContent.AddGroup("ItemRoot", room.Centre(260f, 200f).Move(0f, 146f));
        SceneObject item = ItemRoot.Object;
        item.AddLight("Glow", "light", item.Room().Centre(300f, 300f), Palette.Signal, 0.4f);
        rewardIcon = item.AddSprite("rewardIcon", "", item.Room().WithoutBottom(50f).Centre(132f, 132f));
        rewardNumber = item.AddLabel(
            "rewardNumber",
            "",
            TypeScale.Headline,
            item.Room().BottomPart(44f),
            align: TextAlign.Centre
        );
        // A fixed set that Step launches in turn, so none are created while the screen runs.
        for (int i = 0; i < Fireworks; i++)
        {
            fireworkEffectRoot.Add(Firework.Add(goContent, $"Firework{i}"));
        }

        textContinue = goContent.AddLabel(
            "Continue",
            Say("Click, or press Enter or Space"),
            TypeScale.Caption,
            room.BottomPart(40f),
            Palette.Ash,
            TextAlign.Centre
        );
        // Spans the whole room, so a click anywhere takes the reward.
        btnClaim = Object.AddGroup("btnClaim", room).Object.Add<Button>();
        btnClaim.Clicked += OnBtnClaim;
        animations = goContent.Add<OpenBoxAnimEvent>(made =>
        {
            made.openboxscreen = this;
            (made.boxClosed, made.boxOpened, made.item) = (boxClosed.Object, boxOpened.Object, item);
        });
    }

    /// <summary>
    /// Back takes the reward instead of closing, so no reward is passed over unseen.
    /// </summary>
    protected override void OnBack() => OnBtnClaim();

    protected override void Closed()
    {
        SoundManager.instance.SetBackSoundVolume(1f);
        // Last, after the sound is restored, so the caller goes on with the screen already closed.
        OpenDoneCallback();
    }

    protected override void Step()
    {
        // Turns 9 degrees a second, a full round in 40 seconds. The remainder is taken in double
        // before the cast, so the angle stays exact however long the clock has run.
        BoxLightEffect.Object.LocalRotation = Angles.ToRotation(0f, 0f, (float)(Clock.RealTime * 9.0 % 360.0));
        // Loses 1 of alpha per real second, so the flash is gone one second after ShakeDone.
        OpenEffect.Alpha = MathF.Max(0f, OpenEffect.Alpha - Clock.RealDelta);
        // An open message box comes first: the key is then not consumed here and remains for it.
        if (!VMessageBox.instance.IsOpen && Keyboard.ConsumeContinue())
        {
            OnBtnClaim();
        }

        if (isPlayFirework && Clock.RealTime >= lastTimePlayFirework + deltaTimePlayFirework)
        {
            lastTimePlayFirework = Clock.RealTime;
            // The index only grows and the remainder picks the firework: 0, 1, 2, then 0 again.
            // One goes up each second while a reward waits.
            fireworkEffectRoot[fireworkIndex++ % Fireworks].Launch(Rng.Range(-250, 250), Rng.Range(22, 272));
        }
    }

    private static void Play(EffectID sound, float volume) =>
        SoundManager.instance.PlayAudio2D(VUtil.GetPathEffByID(sound), volume: volume);

    private static IEnumerator<Wait> After(float seconds, Action then)
    {
        yield return Wait.Seconds(seconds);
        then();
    }

    private void TakeNext() => animations.Get();

    /// <summary>
    /// Button and hint change together, and IsWaiting reads the button, so change this state only
    /// through here.
    /// </summary>
    private void SetClaimable(bool isClaimable) => btnClaim.IsInteractable = textContinue.Object.Active = isClaimable;
}
