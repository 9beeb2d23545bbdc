using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Marks;
using SableFen.Game.Fx.Looks;

namespace SableFen.Game.Fx;

/// <summary>What a health bar belongs to.</summary>
public enum ShowHPType
{
    Total = 0,
    Hat = 1,
    Shield = 2,
    Victim = 3,
}

/// <summary>Effects that lie on the screen: one health bar for each target, and bullet holes.</summary>
public sealed partial class EffectPoolManager
{
    private readonly Dictionary<SceneObject, SceneObject> diczbGO = [];

    private UiRoot? belowScreens,
        aboveScreens;

    /// <summary>Shows how much a target has left, 0 to 1, for two seconds.</summary>
    public void ShowHPBarZB(SceneObject go, float valueSlider, ShowHPType type)
    {
        if (valueSlider < 0f || GetHPBarFree(go)?.Get<HealthBar>() is not { } bar)
        {
            return;
        }

        bar.goStick = go;
        switch (type)
        {
            case ShowHPType.Total:
                bar.SetHPZB(valueSlider);
                break;
            case ShowHPType.Hat:
                bar.SetHPHat(valueSlider);
                break;
            case ShowHPType.Shield:
                bar.SetHPShield(valueSlider);
                break;
            case ShowHPType.Victim:
                bar.SetHPVictim(valueSlider);
                break;
        }
    }

    /// <summary>Shoots a hole into the screen near a place, after a delay. The hole is returned at once; its caller may put it under a screen.</summary>
    public SceneObject? ShowHoldBullet(Vector3 pos, float r, float destroyTime, float delay)
    {
        SceneObject? hole = SpawnEff(HoleBulletEff.Path);
        if (hole != null)
        {
            StartRoutine(ShowHole(hole, pos, r, destroyTime, delay));
        }

        return hole;
    }

    private void InitMarks()
    {
        InitEff(HealthBar.Path, 5);
        InitEff(HoleBulletEff.Path, 5);
    }

    private static IEnumerator<Wait> ShowHole(SceneObject hole, Vector3 pos, float r, float destroyTime, float delay)
    {
        if (delay >= 0.001f)
        {
            yield return Wait.Seconds(delay);
        }

        if (hole.Exists())
        {
            hole.Get<HoleBulletEff>()?.ShowMe(pos, r, destroyTime);
        }
    }

    private SceneObject? GetHPBarFree(SceneObject go)
    {
        if (diczbGO.TryGetValue(go, out SceneObject? bar) && bar is { IsDestroyed: false, ActiveInScene: true })
        {
            return bar;
        }

        bar = SpawnEff(HealthBar.Path);
        if (bar != null)
        {
            // A pooled bar has one owner, and a destroyed body must not be kept alive from here.
            foreach ((SceneObject owner, SceneObject shown) in diczbGO)
            {
                if (shown == bar || owner.IsDestroyed)
                {
                    diczbGO.Remove(owner);
                }
            }

            diczbGO[go] = bar;
        }

        return bar;
    }

    /// <summary>
    /// Health bars lie behind the battle's HUD and the numbers of damage. So does what runs down the eyes, because it stands still
    /// while a menu is to be read. All else on the screen lies before them.
    /// </summary>
    private SceneObject LayerOf(string path) =>
        path is HealthBar.Path or ScreenSplashes.AcidOrange or ScreenSplashes.AcidGreen or ScreenSplashes.ToadSlime
            ? Layer(ref belowScreens, "Marks in the scene", -2).Object
            : Layer(ref aboveScreens, "Marks on the screen", 10).Object;

    private UiRoot Layer(ref UiRoot? layer, string name, int depth)
    {
        if (!layer.Exists())
        {
            layer = UiRoot.Create(name, depth);
            layer.Object.SurvivesScenes = true;
        }

        return layer;
    }
}
