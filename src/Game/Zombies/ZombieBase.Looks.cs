using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Sound.Voices;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Zombies.Limbs;

namespace SableFen.Game.Zombies;

/// <summary>Whom it looks like, how it is marked, and the pieces that fly off.</summary>
public abstract partial class ZombieBase
{
    private const float NearestDrop = 1f,
        FastestDrop = 40f;

    /// <summary>Metres a second of what is torn apart: from one another, and up.</summary>
    private const float Scattering = 3.2f,
        Rising = 2f;

    /// <summary>How much of a single limb's speed each of them has.</summary>
    private const float ScatteredShare = 0.14f;

    private bool hasMeshes;

    /// <summary>The meshes it shows now.</summary>
    public List<SceneObject> skinnedMesh = [];

    /// <summary>The parts that are gone.</summary>
    public ZombiePart misspart;

    /// <summary>Prepares the models of a new body.</summary>
    public virtual void InitMeshes()
    {
        if (Object.Child(ZombieModelData.GetMeshName(ZOMBIE_TYPE, ModelLOD.Hi, ModelStatus.Full)) is not { } figure)
        {
            return;
        }

        if (EventSkin is { } painted && figure.Get<SkinnedRenderer>() is { } body)
        {
            body.Material = painted;
        }

        if (figure.Get<MeshDynamicCutting>() is { } cutting)
        {
            cutting.GenerateMeshes(ZOMBIE_TYPE);
        }
        else
        {
            figure.Active = false;
        }
    }

    /// <summary>Makes the model of a <see cref="ModelStatus"/> when it is first needed.</summary>
    public SceneObject? GenerateMissingMesh(int index)
    {
        SceneObject? made = Object.GetBelow<MeshDynamicCutting>(hidden: true)?.GenerateMissingMesh(index);
        ShowHighlight();
        return made;
    }

    /// <summary>A part is gone: tells everybody who looks at its body.</summary>
    public virtual void CallOnMissPartChange()
    {
        OnMissPartChange?.Invoke();
        if ((misspart & ZombiePart.Head) != 0)
        {
            RemoveEventHead();
        }

        if ((misspart & (ZombiePart.RightArmUpper | ZombiePart.RightArmBelow | Legs)) != 0)
        {
            DropStick();
        }
    }

    /// <summary>Throws off the model of a lost part; of the trunk, everything that is left.</summary>
    public virtual void DropPart(ZombiePart part, Vector3 dir)
    {
        if (!ZombiePartModelData.CanLoseLimbs(ZOMBIE_TYPE))
        {
            return;
        }

        Vector3 velocity = Direction(dir) * DropSpeed();
        bool isTornApart = PoolOf(part) == Pool.Body;
        var thrown = new List<Body>();
        foreach ((Zombie5Part limb, ZombiePart bits) in limbs)
        {
            bool isThrown = isTornApart ? (misspart & bits) == 0 : (part & bits) != 0;
            if (isThrown && ZombiePartModelData.instance.LoadModel(ZOMBIE_TYPE, limb, this)?.Get<Body>() is { } body)
            {
                body.Velocity = velocity;
                thrown.Add(body);
            }
        }

        if (isTornApart)
        {
            Scatter(thrown, velocity);
            skinnedMesh.ForEach(static whole => whole.Active = false); // He stays until his next step, and would stand among his limbs.
        }
    }

    /// <summary>
    /// Limbs that all flew as the shot did would still be a man, only without a trunk, and out of sight in a moment. So they fly apart and
    /// come to lie around the place.
    /// </summary>
    private static void Scatter(List<Body> limbs, Vector3 velocity)
    {
        Vector3 middle = limbs.Aggregate(Vector3.Zero, static (sum, limb) => sum + limb.CentreOfMass) / Math.Max(limbs.Count, 1);
        foreach (Body limb in limbs)
        {
            limb.Velocity =
                velocity * ScatteredShare + Direction(limb.CentreOfMass - middle) * Scattering + Vector3.UnitY * Rising;
        }
    }

    /// <summary>Once for each body, before its first life.</summary>
    internal void PrepareMeshes()
    {
        if (!hasMeshes)
        {
            hasMeshes = true;
            InitMeshes();
        }
    }

    private const ZombiePart Legs =
        ZombiePart.LeftLegUpper | ZombiePart.LeftLegBelow | ZombiePart.RightLegUpper | ZombiePart.RightLegBelow;

    private static readonly (Zombie5Part Limb, ZombiePart Bits)[] limbs =
    [
        (Zombie5Part.HandL, ZombiePart.LeftArmUpper | ZombiePart.LeftArmBelow),
        (Zombie5Part.HandR, ZombiePart.RightArmUpper | ZombiePart.RightArmBelow),
        (Zombie5Part.Head, ZombiePart.Head),
        (Zombie5Part.LegL, ZombiePart.LeftLegUpper | ZombiePart.LeftLegBelow),
        (Zombie5Part.LegR, ZombiePart.RightLegUpper | ZombiePart.RightLegBelow),
    ];

    /// <summary>Strong guns throw limbs further, and less so from afar.</summary>
    private float DropSpeed()
    {
        if (game.player is not { } player)
        {
            return 0f;
        }

        float distance = MathF.Max(Vector3.Distance(player.Object.Position, Object.Position), NearestDrop);
        float power = MathF.Max(game.GetCurEquipedGun(DataPlayerDefault.Default_SlotEqui1)?.dameTaken ?? 0, 1);
        return Math.Clamp(10f * MathF.Log10(100f * power / distance), 0f, FastestDrop);
    }

    /// <summary>Dresses it from its row.</summary>
    private void Dress()
    {
        if (!zombieEquipment.Exists())
        {
            return;
        }

        zombieEquipment.InitEquipment(zombieConfig.hatId, zombieConfig.shieldId, PickEventItem());
        ShowHeadPumpkin(false, true);
    }

    /// <summary>Another person in each life: face, clothes and colours are picked anew.</summary>
    private void RandomTexture()
    {
        if (Kind.People is { } people && Object.GetBelow<MeshDynamicCutting>(hidden: true) is { } figure)
        {
            WalkerBody body = Walkers.Pick(people, game.userData.playBatleTime, zombieEquipment.OrNone()?.Headgear != null);
            figure.Wear(body, EventSkin);
            Speaker = Throats.SpeakerOf(people, body.Look);
        }
    }
}
