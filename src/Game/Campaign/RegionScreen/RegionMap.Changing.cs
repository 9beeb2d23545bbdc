using System.Numerics;
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Campaign.Regions;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Campaign.RegionScreen;

/// <summary>From region to region.</summary>
public sealed partial class RegionMap
{
    private const float IconListHeight = 364f;
    private const float SlideTime = 0.125f;
    private const int HintBeforeSpecialOps = 10196;
    private const int Hint = 5634;

    /// <summary>Main missions of the first region that open the other kinds, everywhere.</summary>
    private const int MissionOfFarm = 4,
        MissionOfSpecials = 6,
        MissionOfTrials = 13;

    private readonly Dictionary<RegionMissionType, MapIcon> icons = [];
    private bool ismovebg;

    /// <summary>Builds the view of a region.</summary>
    /// <param name="regionId">-1 for the latest unlocked one.</param>
    /// <param name="forceChange">Also when it is on display already, and with its kind of mission chosen anew.</param>
    public void ChangeRegion(int regionId, bool forceChange)
    {
        regionId = regionId == -1 ? GetLastestUnlockedRegionId() : regionId;
        if (regionId == curRegionId && !forceChange)
        {
            return;
        }

        curRegionId = regionId;
        Campaign.SetRegion(regionId);
        bool locked = IsRegionLock(),
            coming = regionId >= GetMaxRegionId();
        regionBG.Painting = PictureOf(regionId);
        Backdrops.Prefetch(PictureOf(Math.Min(regionId + 1, GetMaxRegionId())));
        ShowTitle(coming);
        iconList.Active = infoPanel.Active = !locked;
        lockPanel.Active = locked;
        if (locked)
        {
            ShowLock(coming);
        }

        if (!locked)
        {
            ShowIcons(regionId);
            ChooseMission(regionId, forceChange);
        }

        btnPrevRegion.IsInteractable = regionId > 1;
        btnNextRegion.IsInteractable = regionId < GetMaxRegionId();
        CheckingCDNRegionStatus();
    }

    public void PrevRegion()
    {
        if (curRegionId > 1 && CanPage)
        {
            StartRoutine(StartMoveOutBG(-1));
        }
    }

    public void NextRegion()
    {
        if (curRegionId < GetMaxRegionId() && CanPage)
        {
            StartRoutine(StartMoveOutBG(1));
        }
    }

    /// <summary>The icon of a kind of mission, for whoever points at it.</summary>
    public SceneObject? GetIcon(RegionMissionType type) =>
        icons.GetValueOrDefault(type) is { Object.ActiveInScene: true } icon ? icon.Object : null;

    /// <summary>The town's outskirts stand in while a region's picture is withheld.</summary>
    private IPainting PictureOf(int regionId) =>
        regionId >= GetMaxRegionId() ? Backdrops.Region(0, isLocked: false)
        : regionId > GetLastestUnlockedRegionId() ? Backdrops.Region(regionId, isLocked: true)
        : BundleUtil.LoadRegionBG(regionId, $"RegionBG_{regionId}") ?? Backdrops.Region(0, isLocked: false);

    private IEnumerator<Wait> StartMoveOutBG(int direction)
    {
        ismovebg = true;
        Slide(0f, -Display.Size.X * direction);
        yield return Wait.RealSeconds(SlideTime);
        ChangeRegion(curRegionId + direction, false);
        Slide(Display.Size.X * direction, 0f);
        ismovebg = false;
    }

    private bool CanPage => !ismovebg && !HasStarted;

    /// <summary>Stays on the page that shows.</summary>
    private void StopSliding()
    {
        StopRoutine(nameof(StartMoveOutBG));
        ismovebg = false;
        Tween.Of<TweenPosition>(regionBG.Object).On = false;
        regionBG.Object.LocalPosition = Vector3.Zero;
    }

    private void Slide(float from, float to)
    {
        TweenPosition slide = Tween.Of<TweenPosition>(regionBG.Object);
        slide.From = new Vector3(from, 0f, 0f);
        slide.To = new Vector3(to, 0f, 0f);
        slide.Duration = SlideTime;
        slide.ResetToBeginning();
        slide.PlayForward();
    }

    private void ShowTitle(bool coming)
    {
        int count = Campaign.regionConfigs.Count;
        pageNumber.Text = $"{Math.Min(curRegionId, count)} / {count}";
        string note = $"{Say("Region")} {curRegionId}";
        if (!coming && !IsRegionLock())
        {
            int all = GetMaxMissionIdOnCurRegion(RegionMissionType.Main);
            note +=
                $" · {string.Format(Say("Mission {0} of {1}"), GetLastestUnlockedMissionOnCurRegion(RegionMissionType.Main), all)}";
        }

        topBar.Rename(coming ? Say("COMING SOON") : Say(Current.GetRegionName()), note);
        regionHint.Text = VUtil.GetString(IsUnlocked(RegionMissionType.Special) ? Hint : HintBeforeSpecialOps);
    }

    private void ShowIcons(int regionId)
    {
        ConfigManager tables = ConfigManager.instance;
        foreach (MapIcon icon in icons.Values)
        {
            icon.Object.Active = false;
        }

        foreach (RegionMapRecord place in tables.configRegionMap.GetRegionMapRecordsByRegionId(regionId))
        {
            var type = (RegionMissionType)place.iconId;
            if (tables.configMapIcon.GetIconRecord(place.iconId) is { } look && IsUnlocked(type))
            {
                if (!icons.TryGetValue(type, out MapIcon? icon))
                {
                    icons[type] = icon = MapIcon.Add(iconList, this, look);
                }

                icon.Show(place, regionId, GetLastestPassedMissionOnCurRegion(type), GetMaxMissionIdOnCurRegion(type));
            }
        }
    }

    private static bool IsUnlocked(RegionMissionType type) =>
        type switch
        {
            RegionMissionType.Main => true,
            RegionMissionType.Special => IsUnlockMissionByRegion(MissionOfSpecials, 1),
            RegionMissionType.Farm => IsUnlockMissionByRegion(MissionOfFarm, 1),
            RegionMissionType.Trial => IsUnlockMissionByRegion(MissionOfTrials, 1),
            _ => false,
        };
}
