/*
 * Lays out the page at the end of a match: the place as a title, the scoreboard beside the reward,
 * the buttons under them and a strip of cheats. Build has to run before Show, which writes into
 * the widgets kept here. The reward panel gets its Continue button and its cheat controls from
 * Build, as fields. ShowPlace then paints the title anew for each match.
 */
using System.Globalization;
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Services;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Battle.Pvp;

/// <summary>The fighters at the left, the reward at the right.</summary>
public sealed partial class PVPResultUI
{
    private const float Width = 1016f,
        RewardWidth = 322f,
        TitleHeight = 80f,
        FootHeight = 58f;

    private PVPBattleScore battlescoreboard = null!;
    private PVPBattleReward battleReward = null!;
    private Button goBtnVideo = null!;
    private Label lbx2Cash = null!,
        rankPoint = null!;
    private Picture title = null!;
    /// <summary>
    /// Kept from Build, so that each title is fitted into the full place and not into the rectangle
    /// of the title before.
    /// </summary>
    private Area titlePlace;
    private SceneObject cheatObj = null!;

    /// <summary>Developers only: changes the number that shows, nothing else.</summary>
    public void Cheat_IncPoint_OnClick() => ChangeShownPoints(1);

    public void Cheat_DesPoint_OnClick() => ChangeShownPoints(-1);

    protected override void Build()
    {
        Object.AddCover("Cover", 0.84f);
        float height = PVPBattleScore.HeightOf(PVPBattleScore.Fighters);
        // With 383 for the scoreboard the page is 80 + 383 + 58 = 521 high, plus the inset between
        // panels and foot.
        Area page = Object.Room().Centre(Width, TitleHeight + height + Metrics.Inset + FootHeight),
            panels = page.WithoutTop(TitleHeight).TopPart(height),
            foot = page.BottomPart(FootHeight);
        Object.AddLabel("Mode", Say("PVP"), TypeScale.Caption, page.TopPart(16f), Palette.Signal);
        titlePlace = page.WithoutTop(24f).TopPart(42f).LeftPart(620f);
        title = Object.AddTitle("Title", "", titlePlace);
        battlescoreboard = PVPBattleScore.Add(Object, "Scoreboard", panels.WithoutRight(RewardWidth + Metrics.Inset));
        battleReward = PVPBattleReward.Add(Object, "Reward", panels.RightPart(RewardWidth));

        // Close is the one declared in this class, so the button also sends the score and goes
        // back to the map.
        battleReward.btnNext = Object.AddButton(
            "BtnNext",
            Say("Continue"),
            foot.RightPart(RewardWidth),
            Close,
            ButtonKind.Primary
        );
        goBtnVideo = Object.AddButton(
            "BtnVideo",
            " ",
            foot.WithoutRight(RewardWidth + Metrics.Inset).RightPart(250f),
            OnClickShowVideoAds
        );
        // The symbol, 24 wide and centred in the first 48, covers 12 to 36, and the label starts
        // at 42 to keep clear of it.
        lbx2Cash = goBtnVideo.Part<Label>("Face/Label");
        lbx2Cash.Text = Say("x2 Medals");
        lbx2Cash.Rect = goBtnVideo.Face!.Room().WithoutLeft(42f).WithoutRight(Metrics.Gap);
        goBtnVideo.Face!.AddSymbol("Video", "video", goBtnVideo.Face!.Room().LeftPart(48f).Centre(24f, 24f), Palette.Signal);
        VideoWatch.Add(goBtnVideo.Object, SEGMENT_ID.DOUBLE_CASH_PVP, ShowAdsVideoButton);
        BuildCheats(foot.LeftPart(380f));
    }

    private void ShowPlace(int place)
    {
        Color colour = place == 1 ? Palette.Signal : Palette.Bone;
        var words = new StencilTitle(string.Format(Say("Place {0}"), place), colour.ToSkia());
        title.Painting = null; // The place in the match before must not stand in for this one.
        title.Painting = words;
        title.Rect = words.In(titlePlace);
    }

    /// <summary>
    /// Needs battleReward to be there already: it sets two of its fields and binds buttons to its
    /// methods.
    /// </summary>
    private void BuildCheats(Area place)
    {
        cheatObj = Object.AddGroup("Cheats", place).Object;
        Area[] places = cheatObj.Room().Columns(6, Metrics.Hair);
        cheatObj.AddButton("BtnDes", "-1", places[0], Cheat_DesPoint_OnClick);
        rankPoint = cheatObj.AddLabel("RankPoint", "0", TypeScale.Strong, places[1], align: TextAlign.Centre);
        cheatObj.AddButton("BtnInc", "+1", places[2], Cheat_IncPoint_OnClick);
        battleReward.lbCheatExp = cheatObj.AddInput("CheatExp", places[3], "XP", _ => battleReward.Cheat_UpExp_OnChange());
        battleReward.btUpExp = cheatObj.AddButton("BtnUpExp", "+XP", places[4], battleReward.Cheat_UpExp_OnClick);
        cheatObj.AddButton("BtnUpRank", "+LV", places[5], battleReward.Cheat_UpRank_OnClick);
    }

    /// <summary>
    /// The label is the only store of the number. It starts at "0", and a step of 1 reads that back
    /// and writes "1".
    /// </summary>
    private void ChangeShownPoints(int by) => rankPoint.Text = $"{int.Parse(rankPoint.Text, CultureInfo.InvariantCulture) + by}";
}
