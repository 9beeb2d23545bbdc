/*
 * Draws one entry of the region screen's list and acts on its click, for kinds of missions as well
 * as for the season modes. Add creates it from an IconRecord, and Init picks its layout and extras
 * by kind: a progress meter for Main and Special, a download for PvP. Show places it for a region
 * and fills its second line, and Mark sets the look of the chosen one. Step keeps the season
 * status and the daily trial current. A click either changes the mission type on the map or goes
 * to the season.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Seasons;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Campaign.RegionScreen;

/// <summary>A kind of mission on the region screen: its picture, its name, and how far the player has come.</summary>
public sealed class MapIcon : Component
{
    private const float Width = 290f;
    private const float Height = 74f;
    /// <summary>
    /// Two season icons and a gap of Metrics.Small fill the width of one campaign icon.
    /// </summary>
    private const float SeasonWidth = (Width - Metrics.Small) / 2f,
        SeasonHeight = 62f;
    private const int Pips = 5;

    /// <summary>The chosen one cannot be pressed again, and does not look as if it were off.</summary>
    private static readonly ButtonStyle chosen = Kit.CardChosen with { Disabled = Kit.CardChosen.Normal };

    private Button button = null!;
    private Label iconTime = null!;
    private Meter? progress;
    private PvpDownload? download;
    private RegionMap regionMap = null!;
    private OncePerSecond countdown;
    /// <summary>
    /// The status and seconds last written. Null until the first step of a season icon, which
    /// therefore writes the text.
    /// </summary>
    private (SeasonStatus, long)? shownSeason;
    /// <summary>
    /// The trial id that TrialMissionInit saw last; WatchDay compares it to notice a trial that was
    /// begun elsewhere.
    /// </summary>
    private int shownTrial;

    public int regionId { get; private set; }

    public RegionMissionType missionType { get; private set; }

    /// <summary>The mode that it leads to, if it is not a kind of missions.</summary>
    public SeasonManager? Season => VSystem.instance.SeasonOf(missionType);

    private static UserData Player => VSystem.instance.userData;

    public static MapIcon Add(SceneObject list, RegionMap map, IconRecord look) =>
        list.AddCard($"Icon{(RegionMissionType)look.type}", PlaceIn(list, (RegionMissionType)look.type))
            .Object.Add<MapIcon>(icon => icon.Init(map, look));

    /// <param name="curMission">The mission to win next.</param>
    public void Show(RegionMapRecord place, int region, int curMission, int totalMissions)
    {
        regionId = region;
        // Activated first, because TrialMissionInit below may hide the icon again.
        Object.Active = true;
        // Starts from the standard place on every call, so the offsets of several regions do not
        // add up.
        this.MoveTo(PlaceIn(Object.Parent!, missionType).Move(place.posX, place.posY));
        if (progress != null)
        {
            // The next mission to win is not done yet: with curMission 4 of 10 this gives 3, and
            // 12 of 10 is held at 10.
            int done = Math.Min(curMission - 1, totalMissions);
            iconTime.Text = $"{done} / {totalMissions}";
            // Up to five missions get a segment each; above that the count is 0.
            progress.Segments = totalMissions <= Pips ? totalMissions : 0;
            // The divisor is at least 1, so a region with no missions does not divide by zero.
            progress.Value = (float)done / Math.Max(1, totalMissions);
            if (Object.Get<ControlMap2DNotice>() is { IsActiveAndEnabled: true } badge)
            {
                badge.DetectNotificationShow();
            }
        }
        else if (missionType == RegionMissionType.Trial)
        {
            TrialMissionInit();
        }
        else if (missionType == RegionMissionType.Farm)
        {
            iconTime.Text = Say("Again and again");
        }
    }

    /// <summary>Shows whether its kind is the chosen one.</summary>
    public void Mark(bool isChosen)
    {
        button.Style = isChosen ? chosen : Kit.Card;
        button.IsInteractable = !isChosen;
        TweenScale pulse = Tween.Of<TweenScale>(Object.Child("IconImage")!);
        (pulse.To, pulse.Duration, pulse.Style, pulse.Ease) = (new(1.08f), 0.7f, TweenStyle.PingPong, Ease.InOutSine);
        // Goes back to the start also when the mark is taken away, so the picture does not stay at
        // a scale from the middle of a pulse.
        pulse.ResetToBeginning();
        pulse.On = isChosen;
    }

    public void OnMapIconClick()
    {
        // A kind without a season manager stays on this map and only changes its mission type.
        if (Season is not { } season)
        {
            regionMap.ChangeMissionType(missionType, false, false);
        }
        else if (download != null)
        {
            // GoToSeason runs at once if the bundles are there, else after their download if the
            // player still waits for it.
            download.Require(() => regionMap.GoToSeason(season));
        }
        else
        {
            regionMap.GoToSeason(season);
        }
    }

    protected override void Step()
    {
        if (Season is { } season)
        {
            ShowSeason(season);
        }

        if (missionType == RegionMissionType.Trial)
        {
            WatchDay();
        }
    }

    /// <summary>The two season modes share a row below the campaign's kinds.</summary>
    private static Area PlaceIn(SceneObject list, RegionMissionType type) =>
        type >= RegionMissionType.WorldOps ? list.Room().Centre(SeasonWidth, SeasonHeight) : list.Room().Centre(Width, Height);

    private void Init(RegionMap map, IconRecord look)
    {
        regionMap = map;
        missionType = (RegionMissionType)look.type;
        Area room = Object.Room();
        // Relies on the order of the enum: WorldOps and the values after it are laid out as season
        // modes, here and in PlaceIn.
        bool isSeason = missionType >= RegionMissionType.WorldOps;
        // The margin is the column for the picture: at a localScale of 1 it is 72.8 wide for a
        // season and 80.6 for the others.
        float size = 52f * look.localScale,
            margin = size * (isSeason ? 1.4f : 1.55f);
        Area text = room.WithoutLeft(margin).WithoutRight(isSeason ? Metrics.Small : Metrics.Inset);
        Object.AddSprite(
            "IconImage",
            look.spriteName,
            room.LeftPart(margin).Centre(size, size).Move(0f, isSeason ? look.nameY : 0f),
            look.atlasName
        );
        Label name = Object.AddLabel(
            "IconName",
            Say(look.iconName),
            isSeason ? TypeScale.Caption : TypeScale.Button,
            text.Move(0f, look.nameY)
        );
        iconTime = Object.AddLabel("IconTime", "", TypeScale.Caption, text.Move(0f, look.nameY - 19f), Palette.Ash);
        if (isSeason)
        {
            // The status is longer than the name, and runs under the picture too.
            iconTime.Rect = room.Inset(Metrics.Small, 0f).BottomPart(24f);
            name.Rect = text.WithoutBottom(24f);
            name.MaxLines = 2;
            iconTime.Align = TextAlign.Centre;
            // Comes after iconTime has its final rect, because PvpDownload.Add lays out its own
            // controls by it.
            download = missionType == RegionMissionType.PvP ? PvpDownload.Add(Object, map.Middle) : null;
        }
        else if (missionType is RegionMissionType.Main or RegionMissionType.Special)
        {
            progress = Object.AddMeter("Progress", text.Move(0f, look.progressY).Centre(text.Width, 6f), 0f, Palette.Signal);
        }

        if (missionType == RegionMissionType.Special)
        {
            // The text is a function, so the badge can ask again after a special mission has been
            // won.
            Object.Add<ControlMap2DNotice>(badge => badge.Text = () => RegionMap.HasWonSpecial ? "" : Say("New"));
        }

        button = Object.Get<Button>()!;
        button.Clicked += OnMapIconClick;
    }

    private void ShowSeason(SeasonManager season)
    {
        // The seconds are part of the comparison, so the text is written again when they or the
        // status change, and other steps stop here.
        var shown = (season.status, season.RemainingTimeInSeconds);
        if (shownSeason == shown)
        {
            return;
        }

        shownSeason = shown;
        iconTime.Text = season.status switch
        {
            SeasonStatus.Active => VUtil.SecondToStringFull(Math.Max(0, season.RemainingTimeInSeconds)),
            SeasonStatus.Offline => Say("No Connection"),
            SeasonStatus.Comingsoon => Say("Coming Soon"),
            SeasonStatus.CheckingStatus => Say("Checking Status"),
            _ => Say("Init New Season"),
        };
    }

    private void WatchDay()
    {
        long left = GameDay.LeftOfToday.Ticks;
        // Called on each step, so a new day is noticed while the screen stays open.
        bool hasBegun = VSystem.instance.guntrainManager.BeginDay();
        // With shownTrial 0 and a new id of 7 the icon is set up again and stores 7, so the id
        // causes no further setup on the next step. An id of 0 means that no trial waits, and
        // leads to the countdown below.
        if (hasBegun || (Player.MissionTrialId != 0 && Player.MissionTrialId != shownTrial)) // The map's own point may begin it.
        {
            TrialMissionInit();
            regionMap.RefreshDailyMission();
        }
        else if (Player.MissionTrialId == 0 && countdown.IsDue(left))
        {
            iconTime.Text = string.Format(Say("New in {0}"), VUtil.TimeToString(left));
        }
    }

    /// <summary>Today's trial waits, or is done and the next one comes after midnight, or there is no gun or row for one.</summary>
    private void TrialMissionInit()
    {
        // Reset together with the text, so that the countdown in WatchDay starts afresh.
        countdown = default;
        iconTime.Text = "";
        // The region is asked only if there is a trial for today; if either says no, the icon is
        // hidden.
        if (!VSystem.instance.guntrainManager.CreateForToday() || !VSystem.instance.regionManager.curRegion.HasTrialToday())
        {
            Object.Active = false;
        }
        else if (Player.MissionTrialId != 0)
        {
            // A missing item gives 0, which leaves the line empty.
            int gun = ConfigManager.instance.configItem.GetConfigByID(Player.MissionTrialId)?.idName ?? 0;
            iconTime.Text = gun == 0 ? "" : VUtil.GetString(gun);
        }

        // Stored on every path, the hidden one too. Otherwise a nonzero id would differ from
        // shownTrial at each step, and WatchDay would set the icon up again and again.
        shownTrial = Player.MissionTrialId;
    }
}
