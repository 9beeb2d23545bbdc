/*
 * Shows one zombie's model on the preview's stage, dressed with its hat and shield. Setup has to
 * come first: it stores the entry and the record from which name, pose and model are read, and
 * leaves the object hidden. ShowModel notes the card as seen, makes the model the first time only,
 * and turns it to the front. If the pose has an attack, that plays first, and Step fades to the
 * idle clip once untilIdle has run out.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Preview;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Battle.Preview;

/// <summary>Holds one zombie's model. It moves in real time: the battle is loaded behind it, and must stand still.</summary>
public sealed class ZombiePreviewer : Component
{
    public const string Path = "Prefab/UI/GuiOptimizeMemory/ZombiePreviewer";

    private const float Facing = 180f,
        IdleFade = 0.2f;

    private ZombieRecord zrConfig = null!;
    private PreviewZBInfo info;
    /// <summary>
    /// Seconds until the idle clip takes over; at zero or below nothing is due.
    /// </summary>
    private float untilIdle;
    private bool wasShown;

    /// <summary>Made when it is first shown; none for a kind whose download is missing.</summary>
    public ZombieBase? zbBase { get; private set; }

    /// <summary>Degrees about the vertical axis.</summary>
    public float curRot { get; private set; }

    /// <summary>
    /// A shield decides the pose whatever the kind; a model without a kind stands as a walker.
    /// </summary>
    public PreviewPose Pose => info.idShield != 0 ? PreviewPose.ShieldCarrier : Kind?.Preview ?? PreviewPose.Walker;

    /// <summary>With what it wears where that calls for another aim: it has a card of its own then.</summary>
    public string nameZB
    {
        get
        {
            string name = Kind == null ? "" : VUtil.GetString(Kind.NameId);
            // With both a shield and a hat, only the shield is named.
            return info.idShield != 0 ? string.Format(Say("{0} with a shield"), name)
                : info.idHat != 0 ? string.Format(Say("{0} with a hat"), name)
                : name;
        }
    }

    public string keyFind => info.keyFind;

    public string Description => info.Card != 0 ? VUtil.GetString(info.Card) : "";

    private ZombieKind? Kind => ZombieKinds.Of((ZombieModel)zrConfig.zombieType);

    public void Setup(PreviewZBInfo entry, SceneObject parent)
    {
        info = entry;
        zrConfig = VSystem.instance.GetConfigZombie().GetZombieRecord(entry.idZB)!;
        Object.SetParent(parent, keepPose: false);
        // Comes after the parent is set, to which it is relative, and after info and zrConfig,
        // which Pose reads.
        Object.LocalPosition = Vector3.UnitX * Pose.Aside;
        HideModel();
    }

    public void HideModel() => Object.Active = false;

    public void ShowModel()
    {
        Object.Active = true;
        // Noted here and not on closing, so a zombie that the player never leafs to is introduced
        // another time.
        UiZombie3DController.Remember(info);
        if (!wasShown)
        {
            wasShown = true;
            MakeModel();
        }

        TurnTo(Facing);
    }

    /// <summary>
    /// Half a degree for each unit, against the drag: 40 units to the right turn 180 into 160.
    /// </summary>
    public void Rot(float dx) => TurnTo(curRot - dx / 2f);

    protected override void Step()
    {
        // Counts only while something is due, so the switch happens once. zbBase is set by then,
        // because MakeModel starts the wait as its last step.
        if (untilIdle > 0f && (untilIdle -= Clock.RealDelta) <= 0f)
        {
            ClipPlayer clips = zbBase!.Object.Get<ClipPlayer>()!;
            clips.Wrap = WrapMode.Loop;
            clips.CrossFadeQueued("Idle", IdleFade, QueueMode.Now);
            zbBase.zombieEquipment.OrNone()?.PlayShieldAnimation(ShieldAnimation.AnimIdle, 1f);
        }
    }

    [Template(Path)]
    private static SceneObject Build() => new SceneObject(nameof(ZombiePreviewer)).Add<ZombiePreviewer>().Object;

    private void TurnTo(float degrees)
    {
        curRot = degrees;
        Object.LocalAngles = new Vector3(0f, degrees, 0f);
    }

    private void MakeModel()
    {
        // Nothing to build: zbBase stays null and untilIdle 0, while the card still has its text.
        // ShowModel has set wasShown already, so this is not tried again.
        if (Kind is not { } kind || ZombiePoolManager.TemplateOf(kind) is not { } path)
        {
            return;
        }

        SceneObject body = Templates.Create(path, Object)!;
        // The offset and the half turn of one that hangs belong to the body; TurnTo turns the
        // object above it and leaves them alone.
        body.SetLocalPose(
            new Vector3(0f, 0f, -Pose.Axis),
            Quaternion.CreateFromAxisAngle(Vector3.UnitZ, Pose.Hangs ? MathF.PI : 0f)
        );
        body.Active = true;
        zbBase = body.Get<ZombieBase>()!;
        zbBase.DressForPreview(zrConfig, info.idHat, info.idShield);
        foreach (Armature armature in body.GetAllBelow<Armature>(hidden: true))
        {
            armature.IsRealTime = true;
        }

        if (Pose.Attack == "")
        {
            zbBase.StartPreview();
            return;
        }

        ClipPlayer clips = body.Get<ClipPlayer>()!;
        clips.Add(Clips.Load(AnimConst.ClipFolder + Pose.Idle)!.WithoutEvents(), "Idle").Wrap = WrapMode.Loop;
        ClipState attack = clips.Add(Clips.Load(AnimConst.ClipFolder + Pose.Attack)!.WithoutEvents(), "Attack");
        // Holds the last pose if the attack ends before the fade does.
        attack.Wrap = WrapMode.Clamp;
        clips.Play(attack.Name);
        // An attack of 2 seconds starts to fade at 1.8 and is gone at 2.0, given the fade of 0.2.
        untilIdle = 0.9f * attack.Length;
    }
}
