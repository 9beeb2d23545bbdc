using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Campaign.Regions;
using SableFen.Game.Config;
using SableFen.Game.Core;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Campaign.Result;

/// <summary>After a defeat: where the gun falls short of the mission, judged as on the map.</summary>
public sealed partial class ControlResult
{
    private const float AdviceHeight = 48f;

    private static readonly Dictionary<BattleRequirementType, (string Sign, string Fault)> faults = new()
    {
        [BattleRequirementType.Gun_Riffle] = ("gun", "This mission calls for a rifle"),
        [BattleRequirementType.Gun_ShotGun] = ("gun", "This mission calls for a shotgun"),
        [BattleRequirementType.Pow_Damage] = ("damage", "Damage too low"),
        [BattleRequirementType.Pow_Accuracy] = ("accuracy", "Accuracy too low"),
        [BattleRequirementType.Pow_Clipsize] = ("magazine", "Magazine too small"),
        [BattleRequirementType.Pow_Firerate] = ("fireRate", "Fire rate too low"),
        [BattleRequirementType.Pow_Stability] = ("stability", "Stability too low"),
    };

    private static void AddAdvice(SceneObject panel, Area place)
    {
        var advice = new List<(string Sign, string Fault, string Remedy)>();
        Region region = game.regionManager.curRegion;
        if (game.missiontype == MissionType.RegionMission)
        {
            foreach (BattleRequirement asked in region.GetRequirement(region.curMissionId, region.curMissionType))
            {
                if (asked.status != BattleRequirementStatus.Pass)
                {
                    (string sign, string fault) = faults[asked.type];
                    advice.Add((sign, fault, asked.value > 0f
                        ? string.Format(Say("{0} would do. Upgrade your gun in the shop."), asked.value)
                        : Say("Choose another gun in the shop.")));
                }
            }
        }

        if (advice.Count == 0)
        {
            advice.Add(("target", "Your gun is good enough", Say("Aim for the head, and throw a grenade when they crowd.")));
        }

        Area[] rows = place.Rows(Math.Max(1, (int)(place.Height / AdviceHeight)), 0f);
        for (int i = 0; i < Math.Min(rows.Length, advice.Count); i++)
        {
            SceneObject row = panel.AddGroup($"Advice{i}", rows[i]).Object;
            row.AddSymbol("Sign", advice[i].Sign, row.Room().LeftPart(40f).Centre(26f, 26f), Palette.Signal);
            Area text = row.Room().WithoutLeft(52f);
            row.AddLabel("Fault", Say(advice[i].Fault), TypeScale.Strong, text.TopPart(text.Height / 2f));
            row.AddLabel("Remedy", advice[i].Remedy, TypeScale.Body, text.BottomPart(text.Height / 2f), Palette.Ash);
        }
    }
}
