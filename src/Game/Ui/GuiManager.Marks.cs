using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Marks;
using SableFen.Game.Core;

namespace SableFen.Game.Ui;

/// <summary>Which damage numbers the player wants to see.</summary>
public enum eShowDamage
{
    IsCrit = 0,
    Never = 1,
    Alway = 2,
    Count = 3,
}

/// <summary>What a battle marks on the screen.</summary>
public sealed partial class GuiManager
{
    private ShowDamageController? _showDamageController;

    public RadaController radaController => Controller<RadaController>();

    public ComboController comboController => Controller<ComboController>();

    public ShotPopupController shotPopupController => Controller<ShotPopupController>();

    public PlayerBehitController playerBehitController => Controller<PlayerBehitController>();

    public ShowDamageController showDamageController =>
        _showDamageController.Exists()
            ? _showDamageController
            : _showDamageController = UiRoot.Create("Damage", depth: -1).Object.Add<ShowDamageController>();

    /// <summary>A damage number at a point of the battle, as far as the player wants it.</summary>
    /// <param name="victim">Whose loss it is. His hits gather in one number.</param>
    /// <param name="isByOthers">Neither dealt by the player nor to him.</param>
    public void ShowDamage(
        int damage,
        bool crit,
        Vector3 pos,
        bool forceShow,
        SceneObject? victim = null,
        bool isByOthers = false
    )
    {
        var mode = forceShow ? eShowDamage.Alway : (eShowDamage)(VSystem.instance?.userData.showDamageType ?? 0);
        if (damage >= 1 && (mode == eShowDamage.Alway || (mode == eShowDamage.IsCrit && crit)))
        {
            showDamageController.ShowDamage(damage, crit, pos, victim, isByOthers);
        }
    }
}
