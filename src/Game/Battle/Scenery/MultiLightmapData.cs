/*
 * Tints a place for the current mission by multiplying its baked surfaces, baked lamps, main light
 * and atmosphere by the gains of one light map. A loading step of the battle asks the region for
 * the map's index and passes it to the first such component found. The gains are multiplied into
 * the present values, so a second call would compound them: 0.5 twice leaves a quarter.
 */
using System.Numerics;
using SableFen.Art.Places;
using SableFen.Engine;
using SableFen.Game.Campaign.Regions;
using SableFen.Game.Core;

namespace SableFen.Game.Battle.Scenery;

/// <summary>On the root of a place: lights it as the mission asks, once.</summary>
public sealed class MultiLightmapData : Component
{
    public LightMap?[] m_Lightmaps = [];

    public void SetDataLightMap(int lightMapId)
    {
        // An index out of range or an empty entry leaves the lighting as it was built.
        if (m_Lightmaps.ElementAtOrDefault(lightMapId) is not { } map)
        {
            return;
        }

        foreach (MeshRenderer renderer in Object.GetAllBelow<MeshRenderer>())
        {
            // Surface materials are shared by all places. Green is the scale of the baked lamp light.
            if (renderer.Material?.GetColor("baked") is { R: > 0f } baked)
            {
                renderer.Material = renderer
                    .Material.Copy()
                    .With("baked", new Color(baked.R, baked.G * map.Lamps, baked.B, baked.A));
            }
        }

        foreach (PointLight lamp in Object.GetAllBelow<PointLight>().Where(lamp => lamp.IsBaked))
        {
            lamp.Strength *= map.Lamps;
        }

        MainLight moon = Object.GetBelow<MainLight>()!;
        moon.Color = Scaled(moon.Color, map.Moon);
        Atmosphere air = Atmosphere.Current;
        air.SkyLight = Scaled(air.SkyLight, map.Sky);
        air.GroundLight = Scaled(air.GroundLight, map.Sky);
        air.SkyLow = Scaled(air.SkyLow, map.Sky);
        // The gain is squared, so the top of the sky changes more than its low part: 0.5 gives
        // 0.25 here.
        air.SkyHigh = Scaled(air.SkyHigh, map.Sky * map.Sky);
        air.HorizonGlow = Scaled(air.HorizonGlow, map.Moon);
    }

    private static Color Scaled(Color color, Vector3 gain) => Color.Of(color.Rgb * gain);

    [LoadingStep(typeof(BattleLoading), 52)]
    private static void ChooseForMission()
    {
        // Other kinds of mission keep the place's own light.
        if (VSystem.instance.missiontype == MissionType.RegionMission)
        {
            Region region = VSystem.instance.regionManager.curRegion;
            Find.One<MultiLightmapData>()?.SetDataLightMap(region.GetLightMap(region.curMissionId, region.curMissionType));
        }
    }
}
