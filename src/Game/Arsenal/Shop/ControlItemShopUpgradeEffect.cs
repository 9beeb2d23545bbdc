using System.Numerics;
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.Ui;

namespace SableFen.Game.Arsenal.Shop;

/// <summary>
/// The effect of fitting a part: sparks over the gun, then a flash, a spin and the success sound. It takes a second, in which
/// input is blocked.
/// </summary>
public sealed class ControlItemShopUpgradeEffect : Component
{
    private const float WorkTime = 0.9f,
        MusicBack = 0.75f;
    private const string Workbench = "Sound/Interface/Workbench";

    private GunTurntable gun = null!;
    private Sparks sparks = null!;
    private Fill flash = null!;
    private SoundSource? noise;
    private Action? finishAction;
    private float passed;

    public bool IsPlaying => finishAction != null;

    public static ControlItemShopUpgradeEffect Add(SceneObject over, GunTurntable gun) =>
        over.AddPanel("UpgradeEffect", over.Room(), clips: true).Object.Add<ControlItemShopUpgradeEffect>(made => made.gun = gun);

    /// <param name="action">Called once, when the part is fitted.</param>
    public void StartEffectUpgradeGun(Action action)
    {
        finishAction = action;
        passed = 0f;
        GuiManager.instance.lockAllControl = true;
        if (VSystem.instance.userData.isEnableSoundEffect)
        {
            SoundManager.instance.SetBackSoundVolume(0f);
            noise = SoundManager.instance.PlayAudio2DHaveControl(Workbench, false);
        }
    }

    protected override void Created()
    {
        sparks = new SceneObject("Sparks", Object).Add<Sparks>(made => made.Rect = Object.Room());
        flash = Object.AddFill("Flash", Object.Room(), Palette.Signal, 0f);
    }

    protected override void Step()
    {
        flash.Alpha *= MathF.Exp(-5f * Clock.RealDelta);
        if (!IsPlaying)
        {
            return;
        }

        passed += Clock.RealDelta;
        float share = passed / WorkTime;
        if (share < 1f)
        {
            // Along the gun, from the muzzle to the stock.
            Area room = Object.Room();
            sparks.Throw(new Vector2(room.Right - room.Width * (0.18f + 0.62f * share), room.Height * 0.06f), 3);
            return;
        }

        Finish();
    }

    /// <summary>Leaving in the middle still grants the part.</summary>
    protected override void Disabled()
    {
        if (IsPlaying)
        {
            Finish();
        }
    }

    private void Finish()
    {
        Action done = finishAction!;
        finishAction = null;
        GuiManager.instance.lockAllControl = false;
        noise?.Stop();
        noise = null;
        flash.Color = ((Color)Palette.Signal).WithAlpha(0.5f);
        flash.Alpha = 1f;
        sparks.Throw(Vector2.Zero, 60);
        gun.Spin();
        SoundManager.instance.SetBackSoundVolume(1f, MusicBack);
        SoundManager.instance.PlayAudio2D(VUtil.GetPathEffByID((int)EffectID.UpgradeSuccess));
        done();
    }
}
