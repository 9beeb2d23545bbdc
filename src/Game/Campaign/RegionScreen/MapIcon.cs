using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Campaign.RegionScreen;

/// <summary>A kind of mission on the region screen: its picture, its name, and how far the player has come.</summary>
public sealed class MapIcon : Component
{
    private const float Width = 290f;
    private const float Height = 84f;
    private const int Pips = 5;

    /// <summary>The chosen one cannot be pressed again, and does not look as if it were off.</summary>
    private static readonly ButtonStyle chosen = Kit.CardChosen with { Disabled = Kit.CardChosen.Normal };

    private Button button = null!;
    private Label iconTime = null!;
    private Meter? progress;
    private RegionMap regionMap = null!;
    private DateTime timeend;

    public int regionId { get; private set; }

    public RegionMissionType missionType { get; private set; }

    private static UserData Player => VSystem.instance.userData;

    public static MapIcon Add(SceneObject list, RegionMapRecord place, IconRecord look)
    {
        Area room = list.Room();
        Button card = list.AddCard(
            $"Icon{(RegionMissionType)look.type}",
            room.Centre(Width, Height).Move(place.posX, place.posY)
        );
        return card.Object.Add<MapIcon>();
    }

    /// <param name="curMission">The mission to win next.</param>
    public void Init(RegionMap regionmap, int regionid, IconRecord iconrecord, int curMission, int totalMisison)
    {
        regionMap = regionmap;
        regionId = regionid;
        missionType = (RegionMissionType)iconrecord.type;
        Area room = Object.Room();
        Area text = room.WithoutLeft(82f).WithoutRight(Metrics.Inset);
        float size = 52f * iconrecord.localScale;
        Object.AddSprite("IconImage", iconrecord.spriteName, room.LeftPart(82f).Centre(size, size), iconrecord.atlasName);
        Object.AddLabel("IconName", Say(iconrecord.iconName), TypeScale.Button, text.Move(0f, iconrecord.nameY));
        iconTime = Object.AddLabel("IconTime", "", TypeScale.Caption, text.Move(0f, iconrecord.nameY - 19f), Palette.Ash);
        int done = Math.Min(curMission - 1, totalMisison);
        if (missionType is RegionMissionType.Main or RegionMissionType.Special)
        {
            iconTime.Text = $"{done} / {totalMisison}";
            int segments = totalMisison <= Pips ? totalMisison : 0;
            progress = Object.AddMeter(
                "Progress",
                text.Move(0f, iconrecord.progressY).Centre(text.Width, 6f),
                (float)done / Math.Max(1, totalMisison),
                Palette.Signal,
                segments
            );
        }

        button = Object.Get<Button>()!;
        button.Clicked += OnMapIconClick;
        if (missionType == RegionMissionType.Trial)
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
    }

    protected override void Step()
    {
        if (timeend == default)
        {
            return;
        }

        TimeSpan left = timeend - Clock.Now;
        if (left > TimeSpan.Zero)
        {
            string time = string.Format(Say("New in {0}"), VUtil.TimeToString(left.Ticks));
            iconTime.Text = time;
            return;
        }

        Player.HaveTrialMissionInDay = Player.MissionTrialId = 0;
        TrialMissionInit();
        regionMap.RefreshDailyMission();
    }

    private void OnMapIconClick() => regionMap.ChangeMissionType(missionType, false, false);

    /// <summary>Today's trial waits, or is done and the next one comes after midnight, or there is no gun to lend.</summary>
    private void TrialMissionInit()
    {
        timeend = default;
        iconTime.Text = "";
        if (!VSystem.instance.guntrainManager.CreateForToday())
        {
            Object.Active = false;
        }
        else if (Player.MissionTrialId == 0)
        {
            timeend = new DateTime(Player.DateTriggerMission).Date.AddDays(1).AddSeconds(-1);
        }
        else
        {
            int gun = ConfigManager.instance.configItem.GetConfigByID(Player.MissionTrialId)?.idName ?? 0;
            iconTime.Text = gun == 0 ? "" : VUtil.GetString(gun);
        }
    }
}
