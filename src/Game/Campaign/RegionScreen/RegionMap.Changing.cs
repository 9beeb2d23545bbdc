/*
 * Puts one region on display and pages between regions. ChangeRegion is the way in: it either
 * rechecks the region's files or lets ShowRegion rebuild picture, title, hint, icons and mission.
 * ShowRegion stores curRegionId first, since the helpers it calls read that field and not a
 * parameter. It ends with CheckingCDNRegionStatus, which may hide the icon list and mission panel
 * again while files are lacking. The arrows take the same path through StartMoveOutBG, which swaps
 * the region between two slides, with ismovebg barring a second press meanwhile.
 */
using System.Numerics;
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Campaign.Regions;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Tutorial;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Campaign.RegionScreen;

/// <summary>From region to region.</summary>
public sealed partial class RegionMap
{
    private const float IconListHeight = 390f;
    private const float FlashTime = 0.4f;
    /// <summary>
    /// Also the time StartMoveOutBG waits, so that the region changes when the old picture has just
    /// left the screen.
    /// </summary>
    private const float SlideTime = 0.125f;
    /// <summary>
    /// These four are text ids for VUtil.GetString. HintBeforeSpecialOps and TextMissionsAreLeft go
    /// through string.Format as well, with the gun damage and the number of missions left.
    /// </summary>
    private const int HintBeforeSpecialOps = 10196;
    private const int HintToNextRegion = 5634;
    private const int TextNextRegionIsOpen = 10313;
    private const int TextMissionsAreLeft = 10317;

    /// <summary>The main mission of the first region that opens the daily trial, everywhere.</summary>
    private const int MissionOfTrials = 13;

    /// <summary>The icons that wait for the tutorial to reach them.</summary>
    private static readonly Dictionary<RegionMissionType, UnlockManager.UNLOCKINDEX> unlockBits = new()
    {
        [RegionMissionType.Main] = UnlockManager.UNLOCKINDEX.RG_MAIN_MISSION,
        [RegionMissionType.Special] = UnlockManager.UNLOCKINDEX.RG_SPEC_OPS,
        [RegionMissionType.Farm] = UnlockManager.UNLOCKINDEX.RG_FARM_MISSION,
    };

    /// <summary>
    /// One icon for each kind of mission, made when a region first needs it and then reused by the
    /// other regions.
    /// </summary>
    private readonly Dictionary<RegionMissionType, MapIcon> icons = [];
    /// <summary>
    /// True from the start of the slide out until the new region is in place; CanPage reads it.
    /// </summary>
    private bool ismovebg;

    /// <summary>Builds the view of a region.</summary>
    /// <param name="regionId">-1 for the latest unlocked one.</param>
    /// <param name="forceChange">Also when it is on display already, and with its kind of mission chosen anew.</param>
    public void ChangeRegion(int regionId, bool forceChange)
    {
        // The id is compared as it came, before -1 is resolved, so -1 leads to a rebuild even when
        // the latest region is already on display.
        if (regionId == curRegionId && !forceChange)
        {
            CheckingCDNRegionStatus();
        }
        else
        {
            ShowRegion(regionId, forceChange);
        }
    }

    private void ShowRegion(int regionId, bool choosesKind)
    {
        regionId = regionId == -1 ? GetLastestUnlockedRegionId() : regionId;
        curRegionId = regionId;
        Campaign.SetRegion(regionId);
        // The page numbered GetMaxRegionId() is no playable region but the "coming soon" page;
        // real regions lie below it.
        bool locked = IsRegionLock(),
            coming = regionId >= GetMaxRegionId();
        ShowPictures();
        // Has the next page's picture ready before the player turns to it. On the last page the id
        // is held at the maximum, for which PictureOf gives the outskirts.
        Backdrops.Prefetch(PictureOf(Math.Min(regionId + 1, GetMaxRegionId())));
        ShowTitle(coming);
        // A first setting by lock alone. UI_CDNInteractive sets both again at the end of this
        // method, when the state of the files is known too.
        iconList.Active = infoPanel.Active = !locked;
        lockPanel.Active = locked;
        if (locked)
        {
            ShowLock(coming);
        }

        if (!locked)
        {
            ShowIcons(regionId);
            ChooseMission(regionId, choosesKind);
        }

        // Region ids start at 1, and the upper end is the "coming soon" page, so the player can
        // turn to that page but not past it.
        btnPrevRegion.IsInteractable = regionId > 1;
        btnNextRegion.IsInteractable = regionId < GetMaxRegionId();
        // Has to follow the lines that show the list and panel, because it hides them again for a
        // region whose files are not loaded.
        CheckingCDNRegionStatus();
        RefreshDoors();
    }

    public void PrevRegion()
    {
        // The bounds are tested here too, not just on the arrow, because the download panel's
        // BtnEarlierRegion also calls this. CanPage matters because the routine works out its
        // target after its wait: two running at once would move two regions.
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
        (regionId < GetMaxRegionId() ? RegionPictures.Load(regionId, VariantOf(regionId, RegionPictures.Locked)) : null)
        ?? Backdrops.Region(0, isLocked: false);

    /// <summary>
    /// Picks the picture's variant: with region 3 the latest unlocked, region 4 gets the locked one
    /// and region 3 the plain one, named by an empty string.
    /// </summary>
    private string VariantOf(int regionId, string locked) => regionId > GetLastestUnlockedRegionId() ? locked : "";

    /// <summary>The region's picture and, on the lock panel, the one before it.</summary>
    private void ShowPictures()
    {
        int previous = curRegionId - 1;
        regionBG.Painting = PictureOf(curRegionId);
        // Region 1 has none before it, so the small picture is emptied.
        regionBG_Mini.Painting =
            previous < 1 ? null : RegionPictures.Load(previous, VariantOf(previous, RegionPictures.LockedSmall));
        // Fetch is given PictureArrived, which runs this method again and so sets the waiting mark
        // anew. The "coming soon" page has no picture to wait for.
        regionWaitingIcon.Active = curRegionId < GetMaxRegionId() && RegionPictures.Fetch(curRegionId, PictureArrived);
        if (previous >= 1)
        {
            RegionPictures.Fetch(previous, PictureArrived);
        }
    }

    private void PictureArrived()
    {
        // The callback can come after the screen is gone, or while no region is chosen. It draws
        // whatever region is on display by then, not the one that was asked for.
        if (this.Exists() && curRegionId >= 1)
        {
            ShowPictures();
        }
    }

    private IEnumerator<Wait> StartMoveOutBG(int direction)
    {
        ismovebg = true;
        // For direction 1 the old picture leaves to -width and the new one enters from +width; for
        // -1 both signs turn round.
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
        // A stopped routine never reaches its last line, so the flag must be cleared here or
        // CanPage would stay false. The tween is switched off and the picture put back at zero, as
        // it may have been caught halfway.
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
        // A page past the configured regions shows the last number: with 7 configured, page 8
        // reads "7 / 7".
        pageNumber.Text = $"{Math.Min(curRegionId, count)} / {count}";
        string note = coming ? "" : $"{Say("Region")} {curRegionId}";
        if (!IsRegionLock())
        {
            int next = GetLastestUnlockedMissionOnCurRegion(RegionMissionType.Main),
                all = GetMaxMissionIdOnCurRegion(RegionMissionType.Main);
            // The done flag alone is not enough; main missions may remain. MissionsLeft counts
            // from the progress: with 10 missions and progress 8 it gives 10 + 1 - 8 = 3, and it
            // reaches 0 at progress 11.
            bool cleared = Current.storeData.done && MissionsLeft(curRegionId) == 0;
            note += $" · {(cleared ? Say("Cleared") : string.Format(Say("Mission {0} of {1}"), next, all))}";
            UpdateHint();
        }

        topBar.Rename(coming ? Say("COMING SOON") : Say(Current.GetRegionName()), note);
        Flash(topBar.Part<Label>("Title"), Palette.Bone);
    }

    /// <summary>A story has opened something while the screen is up.</summary>
    private void ShowUnlocked()
    {
        if (!IsRegionLock())
        {
            UpdateHint();
            ShowIcons(curRegionId);
        }
    }

    /// <summary>
    /// TextOfHint takes the first case that fits, so a finished region comes before the tutorial
    /// hints of region 1, and those before the general ones. A finished region with nothing left
    /// and no next region to enter gives an empty hint.
    /// </summary>
    private void UpdateHint() => regionHint.Text = TextOfHint();

    /// <summary>What the gun needs for a fair fight in the first special mission; only then does its story open them.</summary>
    private static string DamageForSpecialOps =>
        Current.Find(1, RegionMissionType.Special)?.DamageRequired.Split('|').Last() ?? "";

    /// <summary>What is left to do in the region.</summary>
    private static string TextOfHint() =>
        Current switch
        {
            { storeData.done: true } => TextOfMissionsLeft(curRegionId)
                ?? (Current.CanNextRegion() ? VUtil.GetString(TextNextRegionIsOpen) : ""),
            { RegionId: 1, storeData.curmainmisson: < TutorialManager.MissionOfFarmStory }
                when !TutorialManager.instance.IsEndTutorialFarm()
                    && !UnlockManager.IsUnlocked(unlockBits[RegionMissionType.Farm]) => string.Format(
                Say("After mission {0}, supply runs open. Special ops follow."),
                TutorialManager.MissionOfFarmStory - 1
            ),
            { RegionId: 1 } when !UnlockManager.IsUnlocked(unlockBits[RegionMissionType.Special]) => string.Format(
                TutorialManager.instance.IsFarmStoryWon()
                    ? VUtil.GetString(HintBeforeSpecialOps)
                    : Say("Special ops open after your next win, if your gun has {0} damage."),
                DamageForSpecialOps
            ),
            _ when Current.CanNextRegion() => VUtil.GetString(HintToNextRegion),
            _ => Say("The last region. Finish its special ops to save the town."),
        };

    /// <summary>Why one would come back to a region that is done; nothing when all its missions are won.</summary>
    public static string? TextOfMissionsLeft(int region) =>
        MissionsLeft(region) is > 0 and var left ? string.Format(VUtil.GetString(TextMissionsAreLeft), left) : null;

    /// <summary>Main missions of a region that are still to win.</summary>
    public static int MissionsLeft(int region) =>
        Math.Max(
            0,
            ConfigManager.instance.configRegionMission.GetConfigByRegion(region, RegionMissionType.Main).Count
                + 1
                - Math.Max(1, RegionManager.GetCurProgress(region, RegionMissionType.Main))
        );

    private void ShowIcons(int regionId)
    {
        ConfigManager tables = ConfigManager.instance;
        // The icons are shared by all regions, so those of the last one are hidden before this
        // region's records bring back their own.
        foreach (MapIcon icon in icons.Values)
        {
            icon.Object.Active = false;
        }

        foreach (RegionMapRecord place in tables.configRegionMap.GetRegionMapRecordsByRegionId(regionId))
        {
            var type = (RegionMissionType)place.iconId;
            // A record without a look in the icon table, or of a kind not on offer, is passed over
            // and its icon stays hidden. Two records of one kind would share an icon, and the
            // later would win.
            if (tables.configMapIcon.GetIconRecord(place.iconId) is { } look && IsOffered(type))
            {
                if (!icons.TryGetValue(type, out MapIcon? icon))
                {
                    icons[type] = icon = MapIcon.Add(iconList, this, look);
                }

                icon.Show(place, regionId, GetLastestPassedMissionOnCurRegion(type), GetMaxMissionIdOnCurRegion(type));
                // Runs after Show so that the tutorial has the last word: a true result hides the
                // icon again. Kinds without an entry in unlockBits skip this test.
                if (
                    unlockBits.TryGetValue(type, out var bit)
                    && UnlockManager.instance.CreateUnlockObjComponent(icon.Object, $"{bit}", bit)
                )
                {
                    icon.Object.Active = false;
                }
            }
        }
    }

    /// <summary>Whether a kind's icon is there at all; the tutorial may still hide it.</summary>
    private static bool IsOffered(RegionMissionType type) =>
        type switch
        {
            RegionMissionType.Main or RegionMissionType.Special or RegionMissionType.Farm => true,
            RegionMissionType.Trial => TutorialManager.instance.IsEndTutorialSpecOps()
                && IsUnlockMissionByRegion(MissionOfTrials, 1),
            RegionMissionType.WorldOps => VSystem.instance.worldOpsManager.IsUnlocked,
            RegionMissionType.PvP => VSystem.instance.pvpManager.IsUnlocked,
            _ => false,
        };

    /// <summary>Draws the eye to a heading that has changed.</summary>
    private static void Flash(Label heading, Color rest)
    {
        // The colour must start from something other than where it rests, or no flash would be
        // seen; a heading that rests in Signal therefore starts from Bone.
        TweenColor colour = Tween.Of<TweenColor>(heading.Object);
        (colour.From, colour.To, colour.Duration) = (rest == Palette.Signal ? Palette.Bone : Palette.Signal, rest, FlashTime);
        // The heading starts at half its height and is full after 0.2 seconds, half the time the
        // colour takes.
        TweenScale scale = Tween.Of<TweenScale>(heading.Object);
        (scale.From, scale.Duration, scale.Ease) = (new Vector3(1f, 0.5f, 1f), FlashTime / 2f, Ease.OutQuad);
        Tween.PlayAll(heading.Object);
    }
}
