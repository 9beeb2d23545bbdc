using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using Phase = SableFen.Game.Core.StateMachine.Phase;

namespace SableFen.Game.Battle.Pvp;

/// <summary>
/// A place to hide. Its object stands where the fighter does and faces over the cover; its first child is the whole cover,
/// its second what is left of it after enough bullets. What is left still hides somebody.
/// </summary>
public sealed class BattleObstacle : Component
{
    public const int STATE_NORMAL = 0,
        STATE_BROKEN = 1;

    private const float BoxHeight = 0.5f;

    /// <summary>Bullets until it breaks.</summary>
    public int Hp = 200;

    /// <summary>Where one can run to from here.</summary>
    public List<BattleObstacle> links = [];

    public bool isBattleBoxVisible;
    public PvPBattleBox battleBox = null!;

    private StateMachine sm = null!;
    private ConfigPlayerPositionRecord? rec;

    public bool isBrokable { get; private set; }

    /// <summary>Who holds it, or is on his way.</summary>
    public BattlePlayer? hidingPlayer { get; set; }

    public bool isBroken() => sm.IsCurrentState(STATE_BROKEN);

    /// <summary>Links are passable both ways, whichever side names them.</summary>
    public void Generate2DirLinks()
    {
        foreach (BattleObstacle other in links)
        {
            if (!other.links.Contains(this))
            {
                other.links.Add(this);
            }
        }
    }

    public ConfigPlayerPositionRecord GetPlayerMovingRecord()
    {
        if (rec == null)
        {
            Vector3 place = Object.Position;
            ushort number = (ushort)Object.Order;
            rec = new ConfigPlayerPositionRecord
            {
                PlayerPosId = number,
                PosIndex = number,
                PosX = place.X,
                PosY = place.Y,
                PosZ = place.Z,
                RotateMinY = -80f,
                RotateMaxY = 80f,
            };
        }

        return rec;
    }

    public void OnBulletHit(Vector3 pointHit)
    {
        if (isBrokable && !isBroken() && --Hp <= 0)
        {
            sm.SwitchState(STATE_BROKEN);
        }
    }

    protected override void Created()
    {
        sm = new StateMachine(this);
        sm.RegisterState(STATE_NORMAL, (_, phase) => Show(phase, isWhole: true));
        sm.RegisterState(STATE_BROKEN, (_, phase) => Show(phase, isWhole: false));
        List<ControlEffectObject> surfaces = Object.GetAllBelow<ControlEffectObject>(hidden: true);
        isBrokable = surfaces.Count > 1;
        foreach (ControlEffectObject surface in surfaces)
        {
            surface.OnBehit += OnBulletHit;
        }

        SceneObject box = Templates.Create(CoverTemplates.Box, Object)!;
        box.LocalPosition = new Vector3(0f, BoxHeight, 0f);
        battleBox = box.Get<PvPBattleBox>()!;
        battleBox.SetBattleObstacle(this);
        box.Active = isBattleBoxVisible = Rng.Range(0, 100) < PvPBattleBox.Chance;
        sm.SwitchState(STATE_NORMAL);
    }

    private void Show(Phase phase, bool isWhole)
    {
        if (phase == Phase.Enter && isBrokable)
        {
            Object.Children[0].Active = isWhole;
            Object.Children[1].Active = !isWhole;
        }
    }
}
