using System.Numerics;
using SableFen.Engine;

namespace SableFen.Game.Zombies;

/// <summary>Skins, clothes, the marks of events, and the pieces that fly off.</summary>
public abstract partial class ZombieBase
{
    /// <summary>It wears its event item where everybody sees it.</summary>
    public bool hasPumpkin;

    /// <summary>This object has an event item, which it keeps for later lives.</summary>
    public bool isInitPumpkin;

    /// <summary>Prepares the meshes of a template.</summary>
    public virtual void InitMeshes()
    {
    }

    /// <summary>Makes the mesh of a <see cref="Limbs.ModelStatus"/> when it is first needed.</summary>
    public SceneObject? GenerateMissingMesh(int index) => null;

    /// <summary>Marks it with an outline of a hex colour; none takes the mark away.</summary>
    public void SetHighlightColor(string? color)
    {
    }

    public void ShowHeadPumpkin(bool value, bool setHasPumpkin)
    {
    }

    public void SetHasPumpkin(bool value) => hasPumpkin = value;

    public bool GetHasPumpkin() => hasPumpkin;

    /// <summary>A part is gone: tells everybody who looks at its body.</summary>
    public virtual void CallOnMissPartChange() => OnMissPartChange?.Invoke();

    /// <summary>Throws the model of a lost part off.</summary>
    public virtual void DropPart(ZombiePart part, Vector3 dir)
    {
    }

    private void Dress()
    {
    }

    private void RandomTexture()
    {
    }
}
