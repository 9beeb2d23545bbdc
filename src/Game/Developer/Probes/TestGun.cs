/*
 * Puts a button and three sliders on screen to try out a gun's material. Started builds them on a
 * UI root of their own, each slider writes straight into a copy of the material, and Destroyed
 * removes that root along with the component.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Fx.Sequences;

namespace SableFen.Game.Developer.Probes;

/// <summary>Sliders for the material of a gun on a turntable.</summary>
public sealed class TestGun : Component
{
    public MeshRenderer MainGun = null!;

    private SceneObject controls = null!;

    protected override void Started()
    {
        // Copied first so that the sliders change this gun and not others that share the material.
        Material material = MainGun.Material = MainGun.Material!.Copy();
        controls = UiRoot.Create(nameof(TestGun), depth: 20).Object;
        Area[] rows = controls.Room().Inset(10f).LeftPart(190f).TopPart(220f).Rows(4, Metrics.Small);
        controls.AddButton("Rotation", "Turn off rotation", rows[0], () => Object.Get<MyRotation>()?.On ^= true);
        AddSlider("Main color", rows[1], 1f, value => material.Tint = new Color(value, value, value));
        AddSlider("Shininess", rows[2], 0.3f, value => material.Set("_Shininess", value));
        AddSlider("Reflect color", rows[3], 1f, value => material.Set("_ReflectColor", new Color(value, value, value)));
    }

    protected override void Destroyed() => controls.OrNone()?.Destroy();

    private void AddSlider(string title, Area place, float value, Action<float> apply)
    {
        controls.AddLabel($"{title} title", title, TypeScale.Caption, place.TopPart(18f));
        controls.AddSlider(title, place.WithoutTop(20f), value, apply);
        // Applied at once so that the material matches the slider before anyone moves it.
        apply(value);
    }
}
