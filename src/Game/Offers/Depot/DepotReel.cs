/*
 * Shows one reel, turning what SpinItem computes into moving cells, light and sound. Presses of
 * its two buttons go out to the caller's actions; the caller answers with Start, giving a row
 * already drawn, and then feeds Advance with the time passed. SpinItem reports back through two
 * events: Ticked plays the click, and Stopped poses the cells, lights the prize and plays its
 * sound. Prize and Cell follow curItemID, so they name the won row only while the reel is at rest.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Offers;

/// <summary>A reel as the player sees it: the drum behind its pane, the lamp, and the button that starts it.</summary>
internal sealed class DepotReel : Component
{
    private const float TickEvery = 0.04f,
        PulseSeconds = 0.5f;

    /// <summary>The colour of the rarest prizes.</summary>
    private const int BestColor = 2;

    private static readonly string[] names = ["Cash", "Gold", "Supplies"];

    /// <summary>
    /// Holds the rows in order, then copies of the first three, so an index below nOfItems is also
    /// the row's index. Cell and Pose rely on this order.
    /// </summary>
    private readonly List<ControlTimingGiftItem> giftItems = [];
    private Sprite blur = null!,
        lamp = null!,
        sprLight = null!,
        rays = null!;
    private Button btnFreeSpin = null!;
    private PriceButton btnGoldSpin = null!;
    /// <summary>
    /// The reel's index from zero, which picks its rows, name plate, cost and free spins.
    /// </summary>
    private int number;
    private float timeOfTick;

    public SpinItem Spin { get; private set; } = null!;

    /// <summary>How the last spin was paid for.</summary>
    public TGSpinType StartedBy { get; private set; }

    /// <summary>The prize at the pay line.</summary>
    public ConfigTGItemData Prize => Spin.configItems[Spin.curItemID];

    /// <summary>Where its price is paid.</summary>
    public SceneObject PriceTag => btnGoldSpin.Object;

    /// <summary>The cell at the pay line. The first row's stands there as the second copy.</summary>
    public ControlTimingGiftItem Cell => giftItems[Spin.curItemID == 0 ? Spin.nOfItems : Spin.curItemID];

    /// <param name="machine">Its middle is the plan's.</param>
    public static DepotReel Add(SceneObject machine, int number, Action<int> spinFree, Action<int> spinForGold) =>
        machine
            .AddGroup($"Reel{number + 1}", machine.Room())
            .Object.Add<DepotReel>(made => made.Build(number, spinFree, spinForGold));

    /// <summary>Takes the prize of the last spin out of the light, and runs.</summary>
    public void Start(int target, TGSpinType by)
    {
        // The old cell is unlit before the strip moves. Cell is found through curItemID, which
        // changes as cells pass, so later it would be another plate and the old one would stay
        // lit.
        StartedBy = by;
        Cell.Unlight();
        Light(false);
        Spin.Start(target, Rng.Range(TGConst.scrollMin, TGConst.scrollMax));
    }

    public void Advance(float seconds)
    {
        // At rest there is nothing to move, and the cells keep their last pose.
        if (Spin.isActive)
        {
            Spin.Advance(seconds);
            Pose();
        }
    }

    /// <summary>Amounts of cash follow the campaign.</summary>
    public void RefreshAmounts() => giftItems.ForEach(cell => cell.RefreshAmount());

    /// <summary>One of the two buttons shows; it rests while the reel turns.</summary>
    public void RefreshButtons()
    {
        // The count and the resting state are brought up to date even in mid-spin, but which
        // button shows is settled only at rest, so the two do not swap while the reel turns.
        // Nothing in this class calls this method: the caller must do so after a start and after a
        // stop.
        int spins = VSystem.instance.userData.numOfFreeSpin[number];
        btnFreeSpin.SetText($"{Say("FREE")} ({spins}/{TGConst.maxFreeSpin[number]})");
        btnFreeSpin.IsInteractable = btnGoldSpin.Button.IsInteractable = !Spin.isActive;
        if (!Spin.isActive)
        {
            btnGoldSpin.Show(Say("Spin"), TGConst.cost[number], PriceType.PriceTypePay, isMain: false);
            btnFreeSpin.Object.Active = spins > 0;
            btnGoldSpin.Object.Active = spins < 1;
        }
    }

    private void Build(int reel, Action<int> spinFree, Action<int> spinForGold)
    {
        // Set first, because AddDrum reads it to find the rows and the lamp's place.
        number = reel;
        Object.AddLabel(
            "Name",
            Say(names[reel]),
            TypeScale.Caption,
            DepotPlan.NamePlate(reel).Inset(Metrics.Gap, 0f),
            Palette.Ink,
            TextAlign.Centre
        );
        AddDrum(DepotPlan.Window(reel));
        Area place = DepotPlan.Buttons(reel);
        btnFreeSpin = Object.AddButton($"btnFreeSpin{reel + 1}", " ", place, () => spinFree(reel), ButtonKind.Primary);
        btnFreeSpin.Object.Add<ContinueKey>();
        btnGoldSpin = PriceButton.Add(Object, $"btnGoldSpin{reel + 1}", place, () => spinForGold(reel));
        // Needs the cells, the blur and the Spin that AddDrum made; it puts the second row at the
        // pay line.
        Pose();
    }

    private void AddDrum(Area window)
    {
        // The table must give at least two rows, since a new SpinItem stands on row 1.
        Spin = new SpinItem(ConfigManager.instance.configTGItem.GetAllItemOfSpin(number));
        Spin.Ticked += Tick;
        // Poses again because SpinItem.Finish jumps to the prize without passing through Advance.
        // The position is final before Stopped is raised, so Cell and Prize are already the won
        // row.
        Spin.Stopped += () =>
        {
            Pose();
            Light(true);
            SoundManager.instance.PlayAudio2D(Prize.colorID < BestColor ? "Sound/Interface/Reward" : "Sound/Interface/Treasure");
        };
        new SceneObject("Window", Object).Add<Exhibit>(exhibit => exhibit.Rect = window);
        SceneObject drum = Object.AddPanel("Drum", window, clips: true).Object;
        // With 8 rows there are 11 cells. Just before the strip wraps, the copies of rows 0, 1 and
        // 2 stand at and around the pay line, so no gap shows there.
        foreach (ConfigTGItemData row in Spin.configItems.Concat(Spin.configItems.Take(3))) // The strip's end runs into its beginning.
        {
            giftItems.Add(ControlTimingGiftItem.Add(drum, $"Item{giftItems.Count}", row));
        }

        blur = drum.AddSprite("Blur", "depot.blur", drum.Room());
        rays = drum.AddLight("Rays", "rays", drum.Room().Centre(330f, 330f), Palette.Signal, 0.5f);
        drum.AddSprite("Glass", "depot.glass", drum.Room());
        // Hangs on the reel and not on the clipping drum, since it is half as wide again as the
        // window.
        sprLight = Object.AddLight(
            "Light",
            "light",
            window.Centre(window.Width * 1.5f, window.Height * 1.1f),
            Palette.Signal,
            0.35f
        );
        Object.AddSprite("Left", "depot.pointer", window.LeftPart(12f).Centre(14f, 20f));
        Object.AddSprite("Right", "depot.pointer", window.RightPart(12f).Centre(14f, 20f)).Object.LocalAngles = new(0f, 0f, 180f);
        lamp = Object.AddSprite("Lamp", "depot.lamp", DepotPlan.NamePlate(number).LeftPart(24f).Move(-30f, 0f).Centre(24f, 24f));
        Light(false);
    }

    /// <summary>
    /// Switching on needs a settled curItemID, as Cell picks the plate to light; switching off
    /// leaves the plate alone, which is why Start unlights it separately.
    /// </summary>
    private void Light(bool isLit)
    {
        lamp.SpriteName = isLit ? "depot.lamp.on" : "depot.lamp";
        sprLight.Object.Active = rays.Object.Active = isLit;
        if (isLit)
        {
            Cell.OnGettingItem();
            TweenScale.Play(sprLight.Object, 0.3f, 1f, PulseSeconds, Ease.OutBack);
            TweenScale.Play(rays.Object, 0.3f, 1f, PulseSeconds, Ease.OutBack);
        }
    }

    private void Pose()
    {
        // Position 0 means row 1 at the pay line, hence the added 1: a cell there gets 0, the one
        // before it 1 and the one after it -1. The blur starts at about 37% of full speed and
        // reaches its limit of 0.85 at about 93%; at half speed it is 0.2.
        float cells = Spin.Position / SpinItem.Pitch;
        for (int i = 0; i < giftItems.Count; i++)
        {
            giftItems[i].Turn(cells - i + 1f);
        }

        // Between a slow run and a fast one the plates dissolve into streaks.
        blur.Alpha = Spin.isActive ? Math.Clamp(Spin.curSpeed / TGConst.maxSpeed * 1.5f - 0.55f, 0f, 0.85f) : 0f;
    }

    private void Tick()
    {
        // Ticks closer together than TickEvery stay silent, so a slow frame that passes several
        // cells does not stack their sounds. At full speed a cell takes 84 / 2000 = 0.042 seconds,
        // just over the limit.
        if (Clock.Time - timeOfTick >= TickEvery)
        {
            timeOfTick = Clock.Time;
            SoundManager.instance.PlayAudio2D(VUtil.GetPathEffByID((int)EffectID.Spin));
        }
    }
}
