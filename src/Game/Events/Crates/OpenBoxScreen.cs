/*
 * Runs the opening of a box as a chain of steps shared with OpenBoxAnimEvent. StartOpenBox resets
 * the screen and, after a pause, starts the shake; the animation then reports back through
 * ShakeDone, OpenDone, ShowReward and ClaimReward. There the chain waits for the player, and
 * OnBtnClaim either sends out the next reward or closes the screen. Closing brings the background
 * sound back and runs the caller's callback. Step turns the light, fades the flash and launches
 * fireworks alongside.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Events.BattlePass;
using SableFen.Game.Fx;
using SableFen.Game.Ui;
using static SableFen.Game.Config.LazyEventRewardEnum;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Events.Crates;

/// <summary>An event's box opens, and its rewards come out one after another. They were given before.</summary>
[Template("Prefab/UI/Event/OpenBoxScreen")]
public sealed class OpenBoxScreen : GameScreen
{
    private const float UntilShake = 0.7f,
        UntilClaim = 0.5f,
        UntilClosed = 0.35f;
    private const int Fireworks = 3;

    private readonly List<Firework> fireworkEffectRoot = [];
    private SceneObject goContent = null!;
    private Sprite boxClosed = null!,
        boxOpened = null!,
        BoxLightEffect = null!,
        OpenEffect = null!;
    private Widget ItemRoot = null!;
    private RewardPicture reward = null!;
    private Label rewardCount = null!,
        textContinue = null!;
    private Button btnClaim = null!;
    private OpenBoxAnimEvent animations = null!;
    private Area boxPlace;
    private IReadOnlyList<EventReward> curRewards = [];
    /// <summary>
    /// Empty at first, so Closed can call it without a null check.
    /// </summary>
    private Action OpenDoneCallback = () => { };
    /// <summary>
    /// Real time at which the next firework is due. The largest double holds them back, and 0.0
    /// makes one due at once.
    /// </summary>
    private double nextFirework = double.MaxValue;
    private int fireworkIndex;

    /// <summary>
    /// Counts from zero, and equals the number of rewards once the last one has been taken.
    /// </summary>
    public int curRewardIndex { get; private set; }

    /// <summary>A reward is out, and waits to be taken.</summary>
    public bool IsWaiting => btnClaim.IsInteractable;

    public override ScreenLayer Layer => ScreenLayer.Dialog;

    public override PopupHold HoldsPopups => PopupHold.All;

    /// <summary>Seconds between fireworks: more of them for a skin.</summary>
    private float deltaTimePlayFirework =>
        curRewards.ElementAtOrDefault(curRewardIndex)?.type switch
        {
            FARM_SKIN => 0.35f,
            PAY_SKIN => 0.5f,
            _ => 1f,
        };

    /// <param name="atlas">Holds both pictures of the box.</param>
    public void StartOpenBox(IReadOnlyList<EventReward> rewards, string? atlas, string boxclose, string boxopen, Action callback)
    {
        (curRewards, OpenDoneCallback, curRewardIndex) = (rewards, callback, 0);
        // Without an atlas both box sprites keep the picture and size they have, and the two names
        // go unused.
        if (atlas != null)
        {
            ShowBox(boxClosed, atlas, boxclose);
            ShowBox(boxOpened, atlas, boxopen);
        }

        // Clears what an earlier box may have left: its last reward, its counter and the opened
        // lid.
        ItemRoot.Alpha = 0f;
        rewardCount.Text = "";
        SoundManager.instance.SetBackSoundVolume(0f);
        // Presses do nothing until the first reward is out.
        SetClaimable(false);
        boxClosed.Object.Active = BoxLightEffect.Object.Active = true;
        boxOpened.Object.Active = OpenEffect.Object.Active = false;
        Open();
        goContent.PopIn();
        StartRoutine(VUtil.Delay(UntilShake, animations.Shake));
    }

    /// <summary>
    /// Swaps the closed box for the opened one under a flash at full strength, which Step then
    /// fades. The swap has to come before Open, since that motion moves only the opened box.
    /// </summary>
    public void ShakeDone()
    {
        boxClosed.Object.Active = false;
        boxOpened.Object.Active = OpenEffect.Object.Active = true;
        OpenEffect.Alpha = 1f;
        Play(EffectID.Grenades_Explose, 0.25f);
        animations.Open();
    }

    public void OpenDone() => StartRoutine(VUtil.Delay(UntilClaim, animations.Get));

    public void ShowReward()
    {
        // With an empty list the motion still plays but the item stays transparent. ClaimReward
        // then lets the player press once, and the screen closes.
        if (curRewardIndex >= curRewards.Count)
        {
            return;
        }

        EventReward shown = curRewards[curRewardIndex];
        ItemRoot.Alpha = 1f;
        reward.Show(shown);
        // The same picture serves each reward in turn, so the colour is set both ways, or gold's
        // would stay on the next one.
        Label number = reward.Part<Label>("Number");
        number.Color = shown.type == GOLD ? Palette.Signal : Palette.Bone;
        // Adds the sign to the text already in the label, so reward.Show must have written it
        // first. The range follows the order of the enum: a member placed between its two ends
        // gets the sign too.
        if (shown.type is GUN_PIECE or (>= BOOST_50DAMAGE and <= ITEM_AIDKIT))
        {
            number.Text = $"×{number.Text}";
        }

        // The second of five reads "2 / 5"; a single reward needs no counter.
        rewardCount.Text = curRewards.Count > 1 ? $"{curRewardIndex + 1} / {curRewards.Count}" : "";
        Play(EffectID.GiftReiceve, 1f);
    }

    public void ClaimReward()
    {
        SetClaimable(true);
        // Zero lies in the past, so the next Step launches a firework. An empty list gets none.
        nextFirework = curRewards.Count > 0 ? 0.0 : double.MaxValue;
    }

    public void OnBtnClaim()
    {
        // Clicks and the back action both end here. The check keeps a second press from skipping a
        // reward that is still on its way out.
        if (!IsWaiting)
        {
            return;
        }

        SetClaimable(false);
        nextFirework = double.MaxValue;
        ValueTween.Fade(ItemRoot, 0f, 0.2f);
        // With three rewards, the first two presses raise the index to 1 and 2 and play Get again;
        // the third raises it to 3 and closes the screen.
        if (++curRewardIndex < curRewards.Count)
        {
            animations.Get();
            return;
        }

        BoxLightEffect.Object.Active = false;
        // Longer than the 0.2 seconds of the fade, so the last reward is gone before the screen
        // closes.
        StartRoutine(VUtil.Delay(UntilClosed, Close));
    }

    protected override void Build()
    {
        Area room = Object.Room();
        Object.AddFill("Ground", room, Palette.Ink).Object.Add<TouchArea>();
        Object.AddPicture("Wall", room, new LockerWall());
        Object.AddFill("Dusk", room, Palette.Ink, 0.5f);
        goContent = Object.AddGroup("goContent", room).Object;
        boxPlace = room.Centre(270f, 270f).Move(0f, -90f);
        BoxLightEffect = goContent.AddLight(
            "BoxLightEffect",
            "rays",
            room.Centre(620f, 620f).Move(0f, -20f),
            Palette.Signal,
            0.35f
        );
        OpenEffect = goContent.AddLight("OpenEffect", "light", room.Centre(760f, 760f).Move(0f, -30f), Palette.Signal, 0.9f);
        boxClosed = goContent.AddSprite("boxClosed", "", boxPlace);
        boxOpened = goContent.AddSprite("boxOpened", "", boxPlace);
        ItemRoot = goContent.AddGroup("ItemRoot", room.Centre(420f, 200f).Move(0f, 146f));
        SceneObject item = ItemRoot.Object;
        item.AddLight("Glow", "light", item.Room().Centre(300f, 300f), Palette.Signal, 0.4f);
        reward = RewardPicture.Add(item, "Reward", item.Room(), TypeScale.Headline);
        for (int i = 0; i < Fireworks; i++)
        {
            fireworkEffectRoot.Add(Firework.Add(goContent, $"Firework{i}"));
        }

        Area foot = room.BottomPart(40f);
        rewardCount = goContent.AddLabel("Count", "", TypeScale.Strong, foot.Move(0f, 34f), Palette.Ash, TextAlign.Centre);
        textContinue = goContent.AddLabel(
            "Continue",
            Say("Click, or press Enter or Space"),
            TypeScale.Caption,
            foot,
            Palette.Ash,
            TextAlign.Centre
        );
        // The button covers the whole room, so the player need not aim at the reward.
        btnClaim = Object.AddGroup("btnClaim", room).Object.Add<Button>();
        btnClaim.Clicked += OnBtnClaim;
        btnClaim.Object.Add<ContinueKey>();
        animations = goContent.Add<OpenBoxAnimEvent>(made =>
        {
            // These must be set here, as the component reads the item's position in Created and
            // calls the screen at the end of each motion.
            made.openboxscreen = this;
            (made.boxClosed, made.boxOpened, made.item) = (boxClosed.Object, boxOpened.Object, item);
        });
    }

    protected override void OnBack() => OnBtnClaim();

    /// <summary>
    /// Undoes the silence from StartOpenBox, then tells the caller. HalloweenEvent and
    /// EventGunTrial use the callback to refresh their own numbers.
    /// </summary>
    protected override void Closed()
    {
        SoundManager.instance.SetBackSoundVolume(1f);
        OpenDoneCallback();
    }

    protected override void Step()
    {
        // Nine degrees a second, a full turn in 40 seconds. The remainder is taken before the cast
        // to float, so the angle stays exact however long the game has run.
        BoxLightEffect.Object.LocalRotation = Angles.ToRotation(0f, 0f, (float)(Clock.RealTime * 9.0 % 360.0));
        // Fades from full to nothing in one second of real time.
        OpenEffect.Alpha = MathF.Max(0f, OpenEffect.Alpha - Clock.RealDelta);
        if (Clock.RealTime >= nextFirework)
        {
            // Counted from now and not from the missed moment, so a long frame is not followed by
            // a burst.
            nextFirework = Clock.RealTime + deltaTimePlayFirework;
            fireworkEffectRoot[fireworkIndex++ % Fireworks].Launch(Rng.Range(-250, 250), Rng.Range(22, 272));
        }
    }

    private static void Play(EffectID sound, float volume) =>
        SoundManager.instance.PlayAudio2D(VUtil.GetPathEffByID(sound), volume: volume);

    /// <summary>An open lid rises above the closed one; both stand on the same ground.</summary>
    private void ShowBox(Sprite box, string atlas, string name)
    {
        box.Show(atlas, name);
        box.TakeNaturalSize();
        // Fits the picture to the width of the place and keeps its proportions: 200 by 300 becomes
        // 270 by 405, standing on the same bottom edge. The sprite's own size must be taken first,
        // and the lower bound of 1 avoids a division by zero.
        box.Rect = boxPlace.BottomPart(boxPlace.Width * box.Height / MathF.Max(1f, box.Width));
    }

    /// <summary>
    /// The hint and the button change together; IsWaiting reads the button.
    /// </summary>
    private void SetClaimable(bool isClaimable) => btnClaim.IsInteractable = textContinue.Object.Active = isClaimable;
}
