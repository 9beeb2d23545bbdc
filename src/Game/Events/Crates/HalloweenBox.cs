/*
 * Animates the opening crate and the reward above it with a plan of two layers, one for each. The
 * screen fires triggers through SetTrigger; at the end of a clip its event calls a method here,
 * which passes the call to the screen, and the screen answers with the next trigger. The clips
 * built here carry only events: Pose computes the visible motion from the current states and their
 * normalized time. Reset comes before each new crate, and SetReward before each Show.
 */
using SableFen.Art.Interface;
using SableFen.Art.Loot;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Events.BattlePass;
using static SableFen.Game.Config.LazyEventRewardEnum;

namespace SableFen.Game.Events.Crates;

/// <summary>
/// The crate that is being opened, and the reward that rises from it. Its clips call the methods below at their key frames, and
/// the screen says what comes next.
/// </summary>
public sealed class HalloweenBox : Component
{
    /// <summary>
    /// Each name serves as state, clip and trigger alike. Idle is a state on both layers, but only
    /// the reward layer has a transition for its trigger.
    /// </summary>
    public const string Idle = "Idle",
        Shake = "Shake",
        Open = "Open",
        Get = "Get",
        Show = "Show";

    private const int BoxLayer = 0,
        RewardLayer = 1;

    /// <summary>Of the height.</summary>
    private const float CrateShare = 0.42f,
        RewardShare = 0.46f;
    private const float ShakeSeconds = 0.95f,
        OpenSeconds = 0.4f,
        GetSeconds = 0.75f,
        ShowSeconds = 0.45f;

    /// <summary>
    /// Built once and shared by the boxes. Its events hold method names, not delegates, so it is
    /// not tied to one of them.
    /// </summary>
    private static readonly AnimatorPlan plan = MakePlan();

    private Animator animator = null!;
    private Sprite closed = null!,
        opened = null!,
        rays = null!,
        flash = null!;
    private Widget rewardRoot = null!;
    private RewardPicture reward = null!;

    public HalloweenEvent halloweenEvent { get; private set; } = null!;

    public RewardPicture Reward => reward;

    public static HalloweenBox Add(SceneObject parent, Area place, HalloweenEvent screen) =>
        parent
            .AddGroup("Box", place)
            .Object.Add<HalloweenBox>(made =>
            {
                made.halloweenEvent = screen;
                made.Build();
            });

    public void SetTrigger(string trigger) => animator.SetTrigger(trigger);

    /// <summary>Closed and at rest.</summary>
    public void Reset(LazyEventCrate crate)
    {
        string sprite = CratePanel.SpriteOf(crate);
        closed.SpriteName = sprite;
        opened.SpriteName = $"{sprite}_opened";
        // Both layers are set directly, because the crate layer has no transition back to Idle
        // that a trigger could use.
        animator.Play(Idle);
        animator.Play(Idle, layer: RewardLayer);
        // Posed at once, so that the look of the previous opening is gone without waiting for
        // Step.
        Pose();
    }

    /// <summary>What rises next.</summary>
    public void SetReward(LazyEventReward shown)
    {
        // Claim fires Idle shortly after Get. Still pending here, it could pull the reward layer
        // out of Show again.
        animator.ResetTrigger(Idle); // The first reward found the place empty already.
        // FadeReward took the previous reward to zero alpha. That lasts 0.2 s and the Get clip
        // 0.75 s, so the fade is over by now.
        rewardRoot.Alpha = 1f;
        reward.Show(LazyEventController.Named(new EventReward((int)shown.rewardId, shown.amount)));
        Label number = reward.Part<Label>("Number");
        number.Color = shown.rewardId == GOLD ? Palette.Signal : Palette.Bone;
        // The range goes by the numeric order of the enum: a reward type placed between these two
        // also gets the multiplied form.
        if (shown.rewardId is >= BOOST_50DAMAGE and <= ITEM_AIDKIT)
        {
            number.Text = $"×{shown.amount}";
        }
    }

    public void FadeReward() => ValueTween.Fade(rewardRoot, 0f, 0.2f);

    /// <summary>
    /// Called by name from the event at the end of the Shake clip; the three methods below are
    /// reached in the same way from Open, Get and Show.
    /// </summary>
    public void ShakeDone() => halloweenEvent.ShakeDone();

    public void OpenDone() => halloweenEvent.OpenDone();

    public void ShowReward() => halloweenEvent.ShowReward();

    public void ClaimReward() => halloweenEvent.ShowClaimBtn();

    protected override void Step() => Pose();

    private static AnimatorPlan MakePlan()
    {
        var made = new AnimatorPlan();
        made.State(Idle, new Clip(Idle, 1f, WrapMode.Loop));
        made.State(Shake, Calling(Shake, ShakeSeconds, nameof(ShakeDone)));
        made.State(Open, Calling(Open, OpenSeconds, nameof(OpenDone)));
        made.State(Get, Calling(Get, GetSeconds, nameof(ShowReward)));
        foreach (string state in (string[])[Shake, Open, Get])
        {
            made.FromAny().To(state, 0f).When(state);
        }

        // Between two rewards it stands open.
        made.State("Opened", new Clip("Opened", 1f, WrapMode.Loop));
        made.From(Get).To("Opened", 0f).After();

        AnimatorLayerPlan rewards = made.Layer("Reward");
        rewards.State(Idle, new Clip(Idle, 1f, WrapMode.Loop));
        rewards.State(Show, Calling(Show, ShowSeconds, nameof(ClaimReward)));
        rewards.FromAny().To(Show, 0f).When(Show);
        rewards.FromAny().To(Idle, 0f).When(Idle);
        return made;
    }

    /// <summary>
    /// The event sits at the very end of the clip, so the screen reacts when the movement is
    /// complete.
    /// </summary>
    private static Clip Calling(string name, float seconds, string method) =>
        new Clip(name, seconds, WrapMode.Clamp).AddEvent(seconds, method);

    private void Build()
    {
        Area room = Object.Room(),
            crate = room.BottomPart(room.Height * CrateShare);
        float height = crate.Height,
            width = height * 1.25f;
        rays = Object.AddLight("Rays", "rays", crate.Centre(height * 2.4f, height * 2.4f).Move(0f, 30f), Palette.Signal, 0.34f);
        closed = Object.AddSprite("Closed", "", crate.Centre(width, height), LootSprites.CrateAtlas);
        // The open sprite is a fifth taller. For a crate 100 high it is 120, which centred would
        // reach 10 lower; the move up by 10 brings both bottoms level again.
        opened = Object.AddSprite(
            "Opened",
            "",
            crate.Centre(width, height * 1.2f).Move(0f, height * 0.1f),
            LootSprites.CrateAtlas
        );
        flash = Object.AddLight("Flash", "light", crate.Centre(height * 2f, height * 2f).Move(0f, 30f), Palette.Bone, 0.9f);
        rewardRoot = Object.AddGroup("RewardRoot", room.TopPart(room.Height * RewardShare));
        reward = RewardPicture.Add(rewardRoot.Object, "Reward", rewardRoot.LocalRect, TypeScale.Headline);
        animator = Object.Add<Animator>(made => made.Plan = plan);
    }

    /// <summary>It rattles harder and harder, throws its lid back in a flash, and gives a jump for each reward.</summary>
    private void Pose()
    {
        string state = animator.StateOf(BoxLayer);
        float t = Math.Clamp(animator.NormalizedTime(BoxLayer), 0f, 1f);
        bool isOpen = state is Open or Get or "Opened";
        closed.Object.Active = !isOpen;
        opened.Object.Active = rays.Object.Active = isOpen;
        // A turn of 14 degrees a second, wrapped at 360 before it becomes a float so that a long
        // running time does not cost precision.
        rays.Object.LocalRotation = Angles.ToRotation(0f, 0f, (float)(Clock.RealTime * 14.0 % 360.0));
        // The swing grows with t: at most 3.5 degrees halfway and 7 at the end.
        closed.Object.LocalRotation = Angles.ToRotation(0f, 0f, state == Shake ? MathF.Sin(t * 62f) * 7f * t : 0f);
        // Open rises and falls once over its whole clip, Get within the first half of its own.
        // Both end at zero, so the crate passes to the next state without a jolt.
        float jump = state switch
        {
            Open => 0.16f * MathF.Sin(t * MathF.PI),
            Get => 0.09f * MathF.Sin(MathF.Min(1f, t * 2f) * MathF.PI),
            _ => 0f,
        };
        // Width gives way by half of what height gains: a jump of 0.16 makes it 0.92 wide and 1.16
        // tall.
        opened.Object.LocalScale = new(1f - jump * 0.5f, 1f + jump, 1f);
        flash.Alpha = state == Open ? (1f - t) * (1f - t) : 0f;

        bool isShown = animator.StateOf(RewardLayer) == Show;
        // OutBack runs past 1 before it settles, so the reward briefly grows beyond full size and
        // rises above its home place.
        float rise = isShown ? Ease.OutBack.At(Math.Clamp(animator.NormalizedTime(RewardLayer), 0f, 1f)) : 0f;
        rewardRoot.Object.Active = isShown;
        rewardRoot.Object.LocalScale = new(MathF.Max(0.05f, rise));
        Area home = Object.Room().TopPart(Object.Room().Height * RewardShare);
        rewardRoot.Object.LocalPosition = new(0f, float.Lerp(-home.Height * 0.4f, home.Y, rise), 0f);
    }
}
