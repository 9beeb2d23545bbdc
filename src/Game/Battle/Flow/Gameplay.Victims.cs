using System.Numerics;
using SableFen.Engine;

namespace SableFen.Game.Battle.Flow;

/// <summary>The person whom the player must protect.</summary>
public sealed partial class Gameplay
{
    public Victim? victims;

    /// <summary>Whoever is to be protected in this battle, under whatever name.</summary>
    public Victim? FindVictim(string name) => victims.OrNone();

    /// <summary>She is dead: whoever came for her turns to the player.</summary>
    public static void LeaveToPlayer(Victim dead) =>
        ForSpawned(zombie =>
        {
            if (zombie.curVictim == dead && !zombie.isDeadAlready)
            {
                zombie.LeaveVictim();
            }
        });

    public void InitVictimData(int npc_id)
    {
        if (
            tables.configVictimOnMap.GetRecordById(npc_id) is not { } place
            || tables.configVictim.GetRecordById(place.VictimId) is not { } person
            || Templates.Create(person.Path) is not { } body
        )
        {
            Log.Error($"Nobody stands at place {npc_id} to be protected.");
            return;
        }

        body.Position = new Vector3(place.PosX, place.PosY, place.PosZ);
        body.WorldAngles = new Vector3(0f, place.Rotate, 0f);
        victims = body.Get<Victim>();
        victims?.SetUp(person.Name, person.Radius, (int)(place.HPBias * person.HP));
        victims?.NameId = person.NameDisplayId;
    }
}
