using SableFen.Engine;
using SableFen.Game.Fx;
using SableFen.Game.Zombies;

namespace SableFen.Game.Battle.Flow;

/// <summary>On the player's own floor zombies step out of portals, and bonus zombies out of planes that the camera finds.</summary>
public sealed partial class Gameplay
{
    /// <summary>Seconds: until a found plane can be used, until its zombie comes, and from an escape to the wave's end.</summary>
    private const float PlaneDelay = 3f,
        PlaneSpawnDelay = 3f,
        EscapeDelay = 4f;

    private const int EscapeTextSize = 15;

    /// <summary>Places in the wave of bonus zombies that wait for a plane.</summary>
    public List<int> ARZombieQueue = [];

    /// <summary>Planes that were found and have not been used. Each serves one zombie.</summary>
    public List<SceneObject> ARPlanes = [];

    /// <summary>The plane finder has found one.</summary>
    public void AddARPlane(SceneObject plane)
    {
        StartRoutine(AddARPlaneDelay(PlaneDelay, plane));
        hud?.HighlightScanningProgressBar();
    }

    public IEnumerator<Wait> AddARPlaneDelay(float delay, SceneObject plane)
    {
        yield return Wait.Seconds(delay);
        ARPlanes.Add(plane);
        hud?.StopDetectPlane();
        hud?.ResetScanningProgressBar();
    }

    private void StepPlanes()
    {
        while (ARZombieQueue.Count > 0 && ARPlanes.Count > 0)
        {
            SceneObject plane = ARPlanes[0];
            StartRoutine(SpawnZombieDelay(PlaneSpawnDelay, gamePlayWaves[currWaveBattle].zombieList[ARZombieQueue[0]], plane));
            if (plane.Child("GroundPortal") is { } portal)
            {
                portal.Active = true;
            }

            ARZombieQueue.RemoveAt(0);
            ARPlanes.RemoveAt(0);
        }

        if (hud is { detectPlane_Overtime: true } display)
        {
            display.detectPlane_Overtime = false;
            display.ActiveAlert(
                (int)AlertSeconds,
                Ui.UiScreen.Say("Bonus zombies have escaped"),
                EscapeTextSize,
                AlertColor,
                AlertHeight
            );

            // Nobody comes any more, and no kill may end the wave a second time.
            isWaveOpen = false;
            StopAllSpawnZombieCoroutine();
            ARZombieQueue.Clear();
            StartRoutine(EndWaveNormalByTime(EscapeDelay));
        }
    }

    private bool QueuesForPlane(ZombieSpawned slot, int place)
    {
        if (slot.isBonus)
        {
            ARZombieQueue.Add(place);
        }

        return slot.isBonus;
    }

    private static bool ComesOverhead(ZombieSpawned slot) => ZombieKinds.Of((ZombieModel)slot.zombieType)?.IsOverhead == true;

    private void OpenPortal(ZombieSpawned slot)
    {
        slot.IsOut = true;
        StartRoutine(SpawnZombieDelay(1f, slot, null));
        if (
            getPositionComing(slot.spawnPointIndex, false, null, false, out SpawnPoint arrival)
            && EffectPoolManager.instance.SpawnEff("Effects/EF_ZombiePortal") is { } portal
        )
        {
            portal.Position = arrival.Position;
        }
    }
}
