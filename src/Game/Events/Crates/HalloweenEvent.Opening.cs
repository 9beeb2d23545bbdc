/*
 * Leads the player through the rewards of an opened crate. When a bar has grown, Step starts the
 * ceremony, which shakes and opens the box and then runs Claim, ShowReward and ShowClaimBtn for
 * each reward; OnBtnClaim begins the next round or ends it through EndOfRewards. The links between
 * these are clip events of the box and delayed routines. The state keeps ceremony and crate page
 * apart, and curRewards must hold the rewards before the bar has grown.
 */
using System.Numerics;
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Events.Crates;

/// <summary>The ceremony of an opening. The crate's clips call ShakeDone, OpenDone, ShowReward and ShowClaimBtn in turn.</summary>
public sealed partial class HalloweenEvent
{
    private const float BeforeShake = 0.7f,
        BeforeClaim = 0.5f,
        BeforeIdle = 0.25f,
        ClosingSeconds = 0.35f,
        GiftSoundDelay = 0.75f,
        BurstVolume = 0.25f;
    private const int Fireworks = 4;

    private readonly List<Firework> fireworks = [];
    private List<LazyEventReward> curRewards = [];
    private Widget rewardPanel = null!,
        rewardContent = null!;
    private HalloweenBox box = null!;
    private Button btnClaim = null!;
    private Label rewardCount = null!;
    private int fireworkIndex;
    private bool isPlayFirework;
    private double nextFirework;
    private float deltaTimePlayFirework = 1f;

    public int curRewardIndex { get; private set; }

    public IReadOnlyList<LazyEventReward> CurRewards => curRewards;

    /// <summary>The reward on display was seen: on to the next, or back to the crates.</summary>
    public void OnBtnClaim()
    {
        // Hidden at once, so that neither a second click nor the key in Step can skip a reward
        // while the next one is on its way.
        btnClaim.Object.Active = isPlayFirework = false;
        box.FadeReward();
        curRewardIndex++;
        if (curRewardIndex < curRewards.Count)
        {
            Claim();
            return;
        }

        ScaleRewards(from: 1f, to: 0f);
        // The delay equals the length of the shrinking, so the panel is switched off as it reaches
        // zero size.
        StartRoutine(VUtil.Delay(ClosingSeconds, EndOfRewards));
    }

    public void ShakeDone()
    {
        Array.ForEach(crates, crate => crate.EndOpening());
        box.SetTrigger(HalloweenBox.Open);
        SoundManager.instance.PlayAudio2D(VUtil.GetPathEffByID(EffectID.Grenades_Explose), volume: BurstVolume);
    }

    public void OpenDone() => StartRoutine(VUtil.Delay(BeforeClaim, Claim));

    public void ShowReward()
    {
        // The reward is filled in before Show is fired, as SetReward also restores the alpha and
        // clears a pending Idle.
        box.SetReward(curRewards[curRewardIndex]);
        rewardCount.Text = curRewards.Count > 1 ? $"{curRewardIndex + 1} / {curRewards.Count}" : "";
        box.SetTrigger(HalloweenBox.Show);
    }

    public void ShowClaimBtn()
    {
        btnClaim.Object.Active = isPlayFirework = true;
        // Zero makes the first firework due at the next Step.
        nextFirework = 0.0;
        // Seconds between fireworks: a farm skin gets nearly three a second, an ordinary reward
        // one.
        deltaTimePlayFirework = curRewards[curRewardIndex].rewardId switch
        {
            LazyEventRewardEnum.FARM_SKIN => 0.35f,
            LazyEventRewardEnum.PAY_SKIN => 0.5f,
            _ => 1f,
        };
    }

    protected override void Step()
    {
        // Checked only on the crate page, so a ceremony under way is played to its end even if the
        // event changes.
        if (shownEvent != Live.current && state == State.ExChange)
        {
            Close(); // The next event has begun, with tokens and crates of its own.
            return;
        }

        if (isPlayFirework && Clock.Time > nextFirework)
        {
            PlayFirework();
            nextFirework = Clock.Time + deltaTimePlayFirework;
        }

        foreach (CratePanel crate in crates)
        {
            // Grow is true for a single frame of an opening, so the ceremony starts once.
            if (crate.Grow())
            {
                ShowHalloweenBoxReward(crate.Crate);
            }
        }

        if (state == State.ExChange)
        {
            // WillReset is set as the bar finishes growing, but the state is already Reiceve by
            // then. The full bar therefore waits here until the rewards are over.
            Array.Find(crates, crate => crate.WillReset)?.Drain();
        }

        if (state == State.Reiceve && btnClaim.Object.Active && Keyboard.ConsumeContinue())
        {
            OnBtnClaim();
        }
    }

    /// <summary>Whatever closed it, the rewards are the player's already.</summary>
    protected override void Closed()
    {
        // Without this, a screen closed in mid-ceremony would keep the Reiceve state, the open
        // panel and the muted background sound.
        if (state == State.Reiceve)
        {
            EndOfRewards();
        }

        Array.ForEach(crates, crate => crate.Rest());
    }

    private void BuildRewards(Area room)
    {
        rewardPanel = Object.AddPanel("Rewards", room);
        SceneObject panel = rewardPanel.Object;
        panel.AddCover("Cover", 0.92f);
        rewardContent = panel.AddGroup("Content", room);
        SceneObject content = rewardContent.Object;
        box = HalloweenBox.Add(content, room.WithoutBottom(96f).Centre(420f, 460f), this);
        rewardCount = content.AddLabel(
            "Count",
            "",
            TypeScale.Strong,
            room.BottomPart(102f).TopPart(22f),
            Palette.Ash,
            TextAlign.Centre
        );
        btnClaim = content.AddButton(
            "BtnClaim",
            Say("CLAIM"),
            room.BottomPart(76f).Centre(260f, 56f),
            OnBtnClaim,
            ButtonKind.Primary
        );
        SceneObject root = panel.AddGroup("Fireworks", room).Object;
        fireworks.AddRange(Enumerable.Range(0, Fireworks).Select(i => Firework.Add(root, $"Firework{i}")));
        panel.Active = false;
    }

    private void ShowHalloweenBoxReward(LazyEventCrate crate)
    {
        // Silent for the ceremony; EndOfRewards turns it up again.
        SoundManager.instance.SetBackSoundVolume(0f);
        state = State.Reiceve;
        curRewardIndex = 0;
        rewardCount.Text = "";
        btnClaim.Object.Active = false;
        rewardPanel.Object.Active = true;
        box.Reset(crate);
        ScaleRewards(from: 0f, to: 1f);
        // The panel takes 0.35 s to grow and the shake waits 0.7 s, so the closed crate stands at
        // full size for a moment first.
        StartRoutine(VUtil.Delay(BeforeShake, () => box.SetTrigger(HalloweenBox.Shake)));
    }

    private void Claim()
    {
        box.SetTrigger(HalloweenBox.Get);
        SoundManager.instance.PlayAudio2D(VUtil.GetPathEffByID(EffectID.GiftReiceve), GiftSoundDelay);
        // Comes 0.25 s after the start, when the 0.2 s fade of the previous reward is done; Pose
        // then hides its group.
        StartRoutine(VUtil.Delay(BeforeIdle, () => box.SetTrigger(HalloweenBox.Idle)));
    }

    private void EndOfRewards()
    {
        rewardPanel.Object.Active = isPlayFirework = false;
        state = State.ExChange;
        SoundManager.instance.SetBackSoundVolume(1f);
        UpdatePumpkin();
    }

    private void ScaleRewards(float from, float to)
    {
        TweenScale scale = Tween.Of<TweenScale>(rewardContent.Object);
        (scale.From, scale.To) = (new Vector3(from, from, 1f), new Vector3(to, to, 1f));
        (scale.Duration, scale.Ease) = (ClosingSeconds, Ease.OutCubic);
        // Rewound after From and To are set, so that it starts at the new From even if it last ran
        // the other way.
        scale.ResetToBeginning();
        scale.PlayForward();
    }

    private void PlayFirework()
    {
        // The offset lifts the heights to roughly 22 to 272, the upper part of the panel.
        fireworks[fireworkIndex].Launch(Rng.Range(-250, 250), Rng.Range(-200, 50) + 222f);
        // The four take turns. At the shortest interval of 0.35 s one comes round after 1.4 s,
        // just past its life of 1.3 s, so with game time at normal speed no burst is cut off.
        // Fewer fireworks or a shorter interval would change that.
        fireworkIndex = (fireworkIndex + 1) % fireworks.Count;
    }
}
