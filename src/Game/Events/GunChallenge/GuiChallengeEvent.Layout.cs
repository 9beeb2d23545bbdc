/*
 * Builds the challenge screen and fills its pages. Build lays the page on how challenges open, the
 * row of skins and the difficulty page over the same place, and Refresh turns on the one that is
 * current. Refresh runs FillList first, then ShowSkins or ShowChallenge, which rely on the list
 * and the difficulties it prepares. CurrentIndex links the pages: the row picked among the skins
 * decides which gun, reward and battle the difficulty page shows.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Arsenal;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Events.GunChallenge;

/// <summary>What the three pages look like.</summary>
public sealed partial class GuiChallengeEvent
{
    /// <summary>
    /// Ids of texts for VUtil. TextAbout serves twice, on the unlock page and at the foot of the
    /// skins.
    /// </summary>
    private const int TextOpensAt = 5248,
        TextHowToRise = 5249,
        TextAbout = 5348;

    private const float RowWidth = 234f,
        SideWidth = 330f,
        StarSize = 22f;

    /// <summary>
    /// The order matters: BuildDemands matches names and click handlers to these by place, and
    /// ShowChallenge pairs them with the buttons again. A change here must be made in those arrays
    /// too.
    /// </summary>
    private static readonly ChallengeDif[] tabs = [ChallengeDif.Easy, ChallengeDif.Normal, ChallengeDif.Hard];

    private SceneObject Screen_UnlockInfo = null!,
        Screen_SelectSkin = null!,
        Screen_SelectDifficulty = null!,
        Cheat = null!;
    private ScrollView SkinItemList = null!;
    private WidgetList<GuiChallengeSkinItem> rows = null!;
    private Label ChallengeDesc = null!,
        SelectDifficulty_Description = null!,
        placeName = null!,
        PieceReward = null!,
        lbnumofstars = null!;
    private Button BtnAccept = null!;
    private ArmorCard armor = null!;
    private Button[] BtnDifficulties = null!;
    private Picture PicMap = null!;
    private Sprite GunRequire = null!;
    private SkinPicture GunReward = null!;
    private Sprite[] stars = null!;

    protected override void Build()
    {
        Area room = Object.Room();
        Object.AddPicture("Backdrop", room, Backdrops.Street);
        Object.AddFill("Dusk", room, Palette.Ink, 0.45f);
        TopBar.Add(Object, Say("Skins"), back: OnBtnExitClick);
        Area place = room.WithoutTop(TopBar.Height).Inset(Metrics.Inset, Metrics.Gap);
        Screen_UnlockInfo = Object.AddPlate(nameof(Screen_UnlockInfo), "panel", place.Centre(620f, 260f)).Object;
        Screen_SelectSkin = Object.AddGroup(nameof(Screen_SelectSkin), place).Object;
        Screen_SelectDifficulty = Object.AddGroup(nameof(Screen_SelectDifficulty), place).Object;
        BuildUnlock(Screen_UnlockInfo);
        BuildSkins(Screen_SelectSkin);
        Area page = Screen_SelectDifficulty.Room();
        BuildPicture(Screen_SelectDifficulty.AddPlate("Map", "panel", page.WithoutRight(SideWidth + Metrics.Gap)).Object);
        BuildDemands(Screen_SelectDifficulty.AddPlate("Demands", "panel", page.RightPart(SideWidth)).Object);
        // Lies outside the three page groups, so Refresh switches it by itself: it shows on the
        // difficulty page while cheats are on.
        Cheat = Object
            .AddGroup(nameof(Cheat), place.TopPart(Metrics.TouchSize).LeftPart(100f).Move(Metrics.Inset, -Metrics.Inset))
            .Object;
        Area[] cheats = Cheat.Room().Columns(2, Metrics.Small);
        Cheat.AddButton("BtnPre", "", cheats[0], OnBtnCheatPreClick, symbol: "arrow.left");
        Cheat.AddButton("BtnNext", "", cheats[1], OnBtnCheatNextClick, symbol: "arrow");
    }

    /// <summary>
    /// The texts depend on nothing that the player does, so they are filled in here and Refresh
    /// just shows or hides the panel.
    /// </summary>
    private void BuildUnlock(SceneObject panel)
    {
        Area column = panel.Room().Inset(Metrics.Margin);
        panel.AddSymbol("Lock", "lock", column.TopPart(56f).Centre(44f, 44f), Palette.Signal);
        panel.AddLabel(
            "UnlockInfo1",
            VUtil.ParseString(TextOpensAt, [VDefine.LEVEL_UNLOCK_CHALLENGE_MODE]),
            TypeScale.Headline,
            column.WithoutTop(60f).TopPart(46f),
            align: TextAlign.Centre
        );
        Area text = column.WithoutTop(112f);
        panel.AddLabel(
            "UnlockInfo2",
            VUtil.GetString(TextHowToRise),
            TypeScale.Body,
            text.TopPart(26f),
            Palette.Ash,
            TextAlign.Centre
        );
        panel.AddLabel(
            "ChallengeDescUnlock",
            VUtil.GetString(TextAbout),
            TypeScale.Body,
            text.WithoutTop(28f).TopPart(26f),
            align: TextAlign.Centre
        );
    }

    private void BuildSkins(SceneObject screen)
    {
        Area room = screen.Room(),
            foot = room.BottomPart(62f);
        SkinItemList = screen.AddScroll(nameof(SkinItemList), room.WithoutBottom(62f + Metrics.Gap), sideways: true, bar: false);
        SceneObject list = SkinItemList.Content;
        // Row i starts i steps of RowWidth plus the gap from the left: row 0 at 0, row 2 at 468
        // plus two gaps. FocusSelectMission scrolls by the same step, so the two must change
        // together.
        rows = new(i =>
            GuiChallengeSkinItem.Add(
                list,
                $"Skin{i}",
                list.Room().LeftPart(RowWidth).Move(i * (RowWidth + Metrics.Gap), 0f),
                this
            )
        );
        SceneObject bar = screen.AddPlate("Foot", "panel", foot).Object;
        Area line = bar.Room().Inset(Metrics.Inset, Metrics.Small);
        ChallengeDesc = bar.AddLabel(nameof(ChallengeDesc), "", TypeScale.Body, line.WithoutRight(236f), Palette.Ash);
        // Whether it can be pressed is decided in ShowSkins, and OnBtnAcceptClick checks that
        // state again.
        BtnAccept = bar.AddButton(nameof(BtnAccept), Say("Choose"), line.RightPart(220f), OnBtnAcceptClick, ButtonKind.Primary);
    }

    /// <summary>The place of the battle, and what to do there.</summary>
    private void BuildPicture(SceneObject panel)
    {
        Area room = panel.Room().Inset(Metrics.Gap),
            text = room.BottomPart(96f);
        // The picture leaves free the 96 units that the texts take at the bottom, and a gap.
        PicMap = panel.AddPicture(nameof(PicMap), room.WithoutBottom(96f + Metrics.Gap));
        placeName = panel.AddLabel("Place", "", TypeScale.Strong, text.TopPart(22f), Palette.Ash);
        SelectDifficulty_Description = panel.AddLabel(
            nameof(SelectDifficulty_Description),
            "",
            TypeScale.Headline,
            text.WithoutTop(24f)
        );
    }

    private void BuildDemands(SceneObject panel)
    {
        Area column = panel.Room().Inset(Metrics.Gap + 2f),
            head = column.TopPart(Metrics.TouchSize);
        Action[] clicks = [OnBtnEasyClick, OnBtnNormalClick, OnBtnHardClick];
        string[] names = [Say("Easy"), Say("Normal"), Say("Hard")];
        // Button, name and handler are matched by index: place 1 gives BtnNormal, "Normal" and
        // OnBtnNormalClick.
        BtnDifficulties =
        [
            .. head.Columns(3, Metrics.Hair).Select((place, i) => panel.AddButton($"Btn{tabs[i]}", names[i], place, clicks[i])),
        ];
        // Two equal wells fill what is left between the tabs above and the fight button below,
        // whose height of 58 is taken off here and used again when it is added.
        Area[] halves = column.WithoutTop(Metrics.TouchSize + Metrics.Gap).WithoutBottom(58f + Metrics.Gap).Rows(2, Metrics.Gap);
        SceneObject gun = panel.AddPlate("Required", "well", halves[0]).Object;
        GunRequire = gun.AddSprite(nameof(GunRequire), "", gun.Room().WithoutBottom(36f).Centre(208f, 74f));
        armor = ArmorCard.Add(gun, gun.Room().Inset(Metrics.Hair).TopPart(Metrics.TouchSize).RightPart(Metrics.TouchSize));
        Area row = gun.Room().BottomPart(40f);
        // All three start in the middle of the row; UpdateStarDiff spreads out those that are
        // shown.
        stars =
        [
            .. Enumerable
                .Range(1, 3)
                .Select(i => gun.AddSprite($"Star{i}", LockerSprites.StarOn, row.Centre(StarSize, StarSize))),
        ];
        // Sits left of a single centred star: 40 wide and moved by -34, it ends at -14, while the
        // star of 22 begins at -11.
        lbnumofstars = gun.AddLabel(
            nameof(lbnumofstars),
            "",
            TypeScale.Figure,
            row.Centre(40f, 24f).Move(-34f, 0f),
            align: TextAlign.Right
        );

        SceneObject reward = panel.AddPlate("Reward", "well", halves[1]).Object;
        reward.AddLight("Light", "light", reward.Room().Centre(290f, 120f), Palette.Signal, 0.25f);
        GunReward = SkinPicture.Add(reward, nameof(GunReward), reward.Room().WithoutBottom(36f).Centre(208f, 74f));
        // The whole plate acts as a button that opens the skin in the shop.
        reward.Add<Button>().Clicked += OnBtnOpenSkinDetailClick;
        row = reward.Room().BottomPart(40f);
        reward.AddIcon("Piece", "modChip", row.Centre(30f, 30f).Move(24f, 0f));
        PieceReward = reward.AddLabel(
            nameof(PieceReward),
            "",
            TypeScale.Figure,
            row.Centre(60f, 30f).Move(-26f, 0f),
            align: TextAlign.Right
        );
        panel.AddButton("BtnFight", Say("START"), column.BottomPart(58f), OnBtnFightClick, ButtonKind.Primary);
    }

    private void ShowSkins()
    {
        int level = GetCurUnlockGunLevel(),
            place = 0;
        // Arguments are evaluated from left to right, so SetData gets the place before place++
        // raises it. With CurrentIndex 2, the third row gets place 2 and is marked as chosen, and
        // the next one gets 3.
        rows.Show(SkinRecordList, (row, skin) => row.SetData(place, skin, level, place++ == CurrentIndex));
        ChallengeDesc.Text = VUtil.GetString(TextAbout);
        // Read after rows.Show, since it asks the chosen row for its state. The skin must be
        // unlocked, downloaded and not yet owned; with an empty list there is no row, and the
        // button stays off.
        BtnAccept.IsInteractable =
            rows.ElementAtOrDefault(CurrentIndex) is { isUnlocked: true, IsDataDownloaded: true } row && !IsOwned(row.SkinRecord);
    }

    /// <summary>
    /// The challenge may be missing, so what is taken from it falls back to 0 or to an empty text.
    /// The chosen skin is needed: OnBtnAcceptClick opens this page only when there is one.
    /// </summary>
    private void ShowChallenge()
    {
        ConfigChallengeModeRecord? challenge = Game.GetCurChallenge();
        // The choice is kept per skin, so the game's current difficulty is set anew for the skin
        // in view.
        Game.curChallengeDiffSelect = Difficulty;
        foreach ((Button button, ChallengeDif difficulty) in BtnDifficulties.Zip(tabs))
        {
            // The tab of the current difficulty cannot be pressed, which also marks it as the
            // chosen one.
            button.IsInteractable = difficulty != Difficulty;
        }

        armor.Refresh();
        UpdateStarDiff(Game.GetDiffStar(Difficulty));
        PieceReward.Text = $"{Game.GetCurPieceNum(Difficulty)} x";
        GunRequire.SpriteName = Chosen!.picName;
        // Checked after the name is set, as the test looks at the sprite itself. A gun without a
        // picture in the atlas leaves the place empty.
        GunRequire.Object.Active = VUtil.CheckAtlatHaveSprite(GunRequire);
        GunReward.Show($"{Chosen.picName}_{Chosen.index}");
        // Goes from the challenge to its battle and from there to the position on the map. If no
        // position is found, scene 0 is painted and the name stays empty.
        PositionConfig? place = Tables.configPosition.GetConfigByID(
            Tables.configBattleChallengeMode.GetConfigByID(challenge?.battleid ?? 0)?.idPosition ?? 0
        );
        PicMap.Painting = Backdrops.Place((SceneID)(place?.idScene ?? 0));
        placeName.Text = place == null ? "" : VUtil.GetString(place.nameIDAtPos);
        SelectDifficulty_Description.Text =
            Game.GetChallengeMissionDes(challenge?.gunid ?? 0) + (Game.isUseCheat ? $" (Challenge {challenge?.ID})" : "");
    }

    /// <summary>Up to three stars, or one and their number.</summary>
    private void UpdateStarDiff(int numofstars)
    {
        // With three stars there is room for each: 3 shows three. 5 shows one star and "5 x".
        bool isCounted = numofstars > stars.Length;
        int shown = isCounted ? 1 : numofstars;
        for (int i = 0; i < stars.Length; i++)
        {
            stars[i].Object.Active = i < shown;
            // Centres the shown stars around 0 in steps of 28, which is StarSize plus 6: three
            // stand at -28, 0 and 28, two at -14 and 14, and one at 0. The height is kept.
            stars[i].Object.LocalPosition = stars[i].Object.LocalPosition with { X = (i - (shown - 1) / 2f) * (StarSize + 6f) };
        }

        lbnumofstars.Object.Active = isCounted;
        lbnumofstars.Text = $"{numofstars} x";
    }

    /// <summary>Brings the chosen row into view.</summary>
    private void FocusSelectMission() => SkinItemList.ScrollTo((CurrentIndex - 1) * (RowWidth + Metrics.Gap));
}
