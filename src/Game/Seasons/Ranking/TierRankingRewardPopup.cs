using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Seasons;

/// <summary>Announces a tier that is reached, and pays it.</summary>
[Template("Prefab/UI/WorldOps/TierRankingRewardPopup")]
public sealed class TierRankingRewardPopup : GameScreen
{
    private const int TextReached = 10267,
        LastGoldenTier = 3;

    private DialogFrame frame = null!;
    private PrizeCards prizes = null!;

    public override ScreenLayer Layer => ScreenLayer.Dialog;

    public void ShowTierReward(PersonalTier tier)
    {
        Open();
        frame.Title = VUtil.ParseString(TextReached, [tier.tier]);
        prizes.Show(tier.rewards, tier.tier <= LastGoldenTier ? Palette.Signal : Palette.Bone);
    }

    public void OnClaimReward()
    {
        WorldOpsManager season = VSystem.instance.worldOpsManager;
        if (season.tierRanking.Claim(season.curWorldOpsScore))
        {
            GuiManager.instance.worldOps.personlTierRanking.UpdateCurTierInfo();
            GuiManager.instance.worldOps.CheckHaveNewTierReach();
        }

        Close();
    }

    protected override void Build()
    {
        frame = AddFrame("", 580f, 310f);
        prizes = new PrizeCards(frame.Object, frame.Body.Inset(0f, Metrics.Hair));
        frame.Object.AddButton("BtnClaimReward", Say("CLAIM"), frame.ButtonPlaces(1)[0], OnClaimReward, ButtonKind.Primary);
    }
}
