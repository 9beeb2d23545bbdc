using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Battle.Marks;
using SableFen.Game.Ui;

namespace SableFen.Game.Battle.Pvp;

/// <summary>Who killed whom, and with what: a line a kill, which slides up for the next and fades.</summary>
[Template("Prefab/UI/PvP/KillerLog")]
public sealed class PVPKillerLog : GameScreen
{
    private const int Lines = 3;

    private readonly List<PVPKillerLogItem> pools = [],
        actives = [];

    private Panel feed = null!;

    /// <summary>Who killed the player last.</summary>
    public BattlePlayer? lastKiller { get; private set; }

    /// <summary>The lines that show, oldest first.</summary>
    public IReadOnlyList<PVPKillerLogItem> Shown => actives;

    public override ScreenLayer Layer => ScreenLayer.Base;

    /// <param name="gunid">A number that no gun has means a grenade.</param>
    public void ShowPVPKiller(BattlePlayer killer, BattlePlayer dead, int gunid)
    {
        Open();
        for (int i = 0; i < actives.Count; i++)
        {
            actives[i].MoveUp(actives.Count - i);
        }

        float above = actives.Count > 0 ? actives[^1].Object.LocalPosition.Y : NoticePlaces.KillPitch;
        PVPKillerLogItem line = GetTemplate();
        line.Object.Active = true;
        actives.Add(line);
        line.Show(killer, dead, gunid, above - NoticePlaces.KillPitch);
        if (dead.IsYou)
        {
            lastKiller = killer;
        }
    }

    /// <summary>An idle line, or the oldest of those that show.</summary>
    public PVPKillerLogItem GetTemplate()
    {
        List<PVPKillerLogItem> from = pools.Count > 0 ? pools : actives;
        PVPKillerLogItem line = from[0];
        from.RemoveAt(0);
        return line;
    }

    public void Despawn(PVPKillerLogItem item)
    {
        item.Object.Active = false;
        actives.Remove(item);
        pools.Add(item);
    }

    protected override void Build()
    {
        feed = Object.AddPanel("Feed", NoticePlaces.Kills(Object.Room(), Lines));
        for (int i = 0; i < Lines; i++)
        {
            PVPKillerLogItem line = PVPKillerLogItem.Add(feed.Object, $"Line{i}", this);
            line.Object.Active = false;
            pools.Add(line);
        }
    }

    /// <summary>The scores of the respawn overlay lie over it, and tell more.</summary>
    protected override void Step() => feed.Alpha = PVPRespawnUI.isShow ? 0f : 1f;

    /// <summary>The next match begins with an empty feed.</summary>
    protected override void Closed()
    {
        actives.ToList().ForEach(Despawn);
        lastKiller = null;
    }
}
