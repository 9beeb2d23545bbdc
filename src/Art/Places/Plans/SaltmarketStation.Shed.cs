/*
 * Builds the train shed: floor, solids, vault and side walls first, then two sunken tracks in one
 * mirrored loop, then trains, footbridges, signs and props. AddShed is the way in and uses
 * AddBlindArch for the side walls and AddTrain for carriages and their doors. Most measures are in
 * the station's frame, but each track has its own, whose floor is the track bed, so heights there
 * count up from the rails' ground. The floor is described twice, once drawn with holes and once as
 * solids, and both have to leave the same trenches free.
 */
using System.Numerics;
using SableFen.Engine;
using SkiaSharp;

namespace SableFen.Art.Places;

/// <summary>The train shed: one broad platform between two sunken tracks, under a glazed vault.</summary>
public sealed partial class SaltmarketStation
{
    /// <summary>
    /// The shed is 26 wide with its middle at x 35, and the tracks lie 8.3 to either side of that.
    /// Its length of 78 is the 13 vault bays of 6 that AddShed asks for.
    /// </summary>
    private const float ShedWest = 22f,
        ShedEast = 48f,
        ShedStart = 34f,
        ShedEnd = 112f,
        LeftTrack = 26.7f,
        RightTrack = 43.3f,
        TrackStart = 51f,
        TrackBed = -1.05f;

    private void AddShed(Site site, Pit[] hatches)
    {
        const float Middle = (ShedWest + ShedEast) / 2f,
            Half = (ShedEast - ShedWest) / 2f,
            Trench = 1.7f;
        PlaceKit kit = site.Kit;
        // Cuts x 25 to 28.4 and 41.6 to 45. They run 1 past ShedEnd, so that no strip of floor is
        // left across the tracks at the end wall.
        Pit[] trenches = [.. ((float[])[LeftTrack, RightTrack]).Select(x => new Pit(new(x - Trench, TrackStart), new(x + Trench, ShedEnd + 1f)))];
        kit[Surface.Road].AddFloor(new(ShedWest, ShedStart), new(ShedEast, ShedEnd), 0f, new Vector3(0.60f, 0.62f, 0.66f), [.. hatches, .. trenches]);
        site.Collider((ShedWest, ShedEast), (-1f, 0f), (ShedStart, TrackStart), SolidKind.Ground);
        // The platform between the trenches, x 28.4 to 41.6. It starts 1 before TrackStart and
        // overlaps the full-width slab, so there is no seam to fall through.
        site.Collider((LeftTrack + Trench, RightTrack - Trench), (-1f, 0f), (TrackStart - 1f, ShedEnd), SolidKind.Ground);
        site.Collider((ShedWest, ShedEast), (TrackBed - 1f, TrackBed), (TrackStart, ShedEnd));
        site.Collider((ShedWest, ShedEast), (14f, 14.4f), (ShedStart, ShedEnd), SolidKind.Iron);
        Vaulting.AddVault(site.Within(Middle, 0f, ShedStart), Half, 6f, 8f, 13, 6f, brick * 0.8f, iron * 1.5f, new Vector3(0.24f, 0.38f, 0.56f));
        site.Block(Surface.Brick, (ShedWest, ShedEast), (0f, 14f), (ShedStart - 0.5f, ShedStart), brick);
        site.Box(Surface.Brick, (ShedWest - 0.5f, ShedWest), (CeilingHeight, 6.2f), (ShedStart, 52f), brick);
        // This wall and the next stop at PassNorth and PassSouth, which leaves the doorway from
        // the passage open between them. The brick above spans it.
        site.Block(Surface.Tiles, (ShedWest - 0.5f, ShedWest), (0f, CeilingHeight), (PassNorth + 0.01f, 52f), cream);
        site.Block(Surface.Tiles, (ShedWest - 0.5f, ShedWest), (0f, CeilingHeight), (ShedStart, PassSouth), cream);
        // Middles of the 6-metre bays, 37 to 109, in step with the vault. On the west side the
        // arches start at 55, since the flat wall takes up everything before 52.
        for (float z = ShedStart + 3f; z < ShedEnd; z += 6f)
        {
            AddBlindArch(site.Within(ShedEast, 0f, z, 90f));
            if (z > 52f)
            {
                AddBlindArch(site.Within(ShedWest, 0f, z, -90f));
            }
        }

        foreach (float x in (ReadOnlySpan<float>)[LeftTrack, RightTrack])
        {
            // 1 for the left track and -1 for the right, so that times this an offset points to
            // the platform from either side.
            float inwards = MathF.Sign(Middle - x);
            Site track = site.Within(x, TrackBed, 0f);
            Track.Build(track, TrackStart, ShedEnd + 8f);
            kit[Surface.Mud].AddFloor(new(x - 3f, TrackStart), new(x + 3f, ShedEnd + 8f), TrackBed, new(0.6f));
            foreach (float side in (ReadOnlySpan<float>)[-1f, 1f])
            {
                // Measured from the bed, the platform is at 1.05. The brick stops 0.01 short of
                // it, and the yellow edge covers the joint and stands 0.012 proud of the floor.
                track.Box(Surface.Brick, (side * Trench, side * (Trench + 0.2f)), (0f, -TrackBed - 0.01f), (TrackStart, ShedEnd), brick * 0.6f);
                track.Box(
                    Surface.Painted,
                    (side * Trench, side * (Trench + 0.45f)),
                    (-TrackBed - 0.08f, -TrackBed + 0.012f),
                    (TrackStart, ShedEnd),
                    new(0.80f, 0.66f, 0.22f)
                );
            }

            track.Block(Surface.Painted, (-1.5f, 1.5f), (1.3f, 1.7f), (TrackStart - 0.2f, TrackStart + 0.2f), oxblood, SolidKind.Iron);
            track.Box(Surface.Painted, (-0.9f, -0.6f), (0f, 1.3f), (TrackStart - 0.15f, TrackStart + 0.15f), iron);
            track.Box(Surface.Painted, (0.6f, 0.9f), (0f, 1.3f), (TrackStart - 0.15f, TrackStart + 0.15f), iron);
            Site portal = track.Within(0f, 0f, ShedEnd);
            Vaulting.AddArch(portal, 9.4f, 15f, 2.6f, 3f, brick, cream * 0.7f, Surface.Brick);
            // A nearly black panel 7 inside the portal ends the view. Rails and mud run on to 8,
            // so their ends are behind it.
            portal.Box(Surface.Painted, (-5f, 5f), (0f, 8f), (7f, 7.2f), new(0.02f));
            portal.Lamp(inwards * 3.3f, 4f, -0.4f, new Vector3(6f, 0.5f, 0.3f));
            for (float z = 55f; z < ShedEnd; z += 12f)
            {
                // The shift of 3 goes opposite ways for the two tracks, so the rows are staggered:
                // 58, 70 and on along the left, 52, 64 and on along the right.
                site.Lamp(x + inwards * 3.4f, 5.2f, z + inwards * 3f, sodium * 1.15f, 7.8f);
            }
        }

        // Fills x 31.4 to 38.6 between the portals; 4.7 is half of their 9.4 width.
        site.Block(Surface.Brick, (LeftTrack + 4.7f, RightTrack - 4.7f), (0f, 14f), (ShedEnd, ShedEnd + 0.6f), brick);
        site.Sign(Signs.Neon("NO DEPARTURES", new SKColor(255, 170, 60)), Middle, 5f, ShedEnd - 0.1f, 0.9f, 1.6f);
        for (float z = 46f; z < ShedEnd; z += 14f)
        {
            kit.AddBounceLight(new(Middle, 10f, z), new Vector3(2.2f, 3.6f, 5.6f));
            kit.Beams.Add(new Beam(new(Middle - 2f, 13.5f, z + 12f), new(Middle + 2f, 0f, z + 14f), 2f, 4f, new Vector3(0.16f, 0.24f, 0.36f)));
        }

        AddTrain(site, LeftTrack, 61f, 90f);
        AddTrain(site, LeftTrack, 90f, 90f);
        AddTrain(site, RightTrack, 63f, -90f);
        AddFootbridge(site.Within(Middle, 0f, concourse.Z), Half);
        AddFootbridge(site.Within(Middle, 0f, platform.Z), Half);
        site.Add(StationProps.Clock, Middle, 6.4f, platform.Z - 2.6f);
        site.Add(StationProps.Clock, Middle, 8.6f, 100f);
        foreach ((string name, float x) in (ReadOnlySpan<(string, float)>)[("PLATFORM 1", Middle - 1.8f), ("PLATFORM 2", Middle + 1.8f)])
        {
            // On the railing: any lower, and the kiosk's dome would hide them from the concourse.
            site.Sign(Enamel(name), x, 5.55f, platform.Z - 2.55f, 0.6f, 0.5f);
        }

        site.Add(StationProps.Bench, 30.2f, 0f, 53f, 90f);
        site.Add(StationProps.Bench, 40f, 0f, 54.5f, 262f);
        site.Add(StationProps.Bench, 40.4f, 0f, 80f, 270f);
        site.Add(StreetProps.Sandbags, 38.3f, 0f, 46.2f, 335f);
        site.Add(StreetProps.CoveredBody, 31f, 0f, 79f, 10f);
        kit.OptionalProps.Add(new(new(StreetProps.RoadBlock, new(33.2f, 0f, 47.4f), Angles.ToRotation(0f, 70f)), HiddenFrom: [3]));
        Crates.AddStack(kit, new(30.6f, 0f, 102f), 120f, 2);
        // Keeps to x 29.5 to 40.5, inside the platform's edges, so that no litter hangs over a
        // trench.
        Litter.Scatter(kit, new(29.5f, 46f), new(40.5f, 104f), 130);
        kit.AddBloodStain(33f, 51f, 1.8f);
        kit.AddBloodStain(29.6f, 60.6f, 2f);
        kit.AddBloodStain(36f, 80f, 1.6f);
    }

    private static void AddBlindArch(Site bay)
    {
        Vaulting.AddArch(bay, 6f, 6f, 2.1f, 2.8f, brick, cream * 0.7f, pierTint: seaGreen);
        bay.Face(Surface.Tiles, new(-2.2f, 0f, 0.5f), Vector3.UnitX * 4.4f, Vector3.UnitY * 5.2f, cream);
        // As wide as the bay, so neighbours join into one wall. It starts at 0.5, level with the
        // tiles at the back of the niche.
        bay.Collider((-3f, 3f), (0f, 6f), (0.5f, 0.9f));
        // The shed's own floor ends at the wall line, so the niche needs this strip of its own.
        bay.Face(Surface.Road, new(-2.2f, 0f, 0f), Vector3.UnitX * 4.4f, Vector3.UnitZ * 0.5f, new(0.8f));
    }

    /// <param name="facing">Where its door looks.</param>
    private static void AddTrain(Site site, float x, float z, float facing)
    {
        // The carriage is turned 90 less than its door looks, while the door point uses the full
        // angle and goes DoorOffset along it. With 90 on the left and -90 on the right, both look
        // towards the platform.
        site.Add(StationProps.Carriage, x, 0f, z, facing - 90f);
        site.Kit.TrainDoors.Add(new TrainDoor(site.Within(x, 0f, z, facing).At(0f, 0f, StationProps.DoorOffset), facing));
    }
}
