/*
 * Plays a real battle entrance far enough to have gates and a player, then breaks the gates and
 * turns six bats into ragdolls before him. Each bat is spawned, flown for a moment, switched off,
 * posed by hand and only then given a ragdoll and a blow. Three seconds of stepping let everything
 * fall, and the asserts inside the scene check the resting places before the picture is taken.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Scenery;
using SableFen.Game.Core;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Limbs;

namespace SableFen.Pictures;

/// <summary>What lies on the ground after a fight before the chapel: shot bats, and the gate that the dead have broken.</summary>
public sealed class FallenTests
{
    private const int Churchyard = 6203;

    [PictureFact]
    public void Bats_and_a_gate_lie_flat()
    {
        (Screenshot high, Screenshot low) = Studio.BothQualities("fallen", () =>
        {
            BattleEntrance.Enter(Churchyard);
            Run.Current.StepFor(0.5f);
            VSystem game = VSystem.instance;
            List<ObstacleDoor> gates = Find.All<ObstacleDoor>().FindAll(door => door.downEffect == ObstacleDoor.DownEffect.Down);
            gates.ForEach(gate => gate.Broken());

            SceneObject player = game.player!.Object;
            List<Armature> bats = [];
            for (int i = 0; i < 6; i++)
            {
                ZombieBase bat = game
                    .zombilePool.SpawnZombieType(ZombieModel.Desmodus, 1150, new Vector3(1000f), true, 1f)!
                    .Get<ZombieBase>()!;
                bat.SetRoute(0);
                bat.StartAction(AppearanceType.Normal, player.Position, 180f);
                Run.Current.StepFor(0.13f);
                // Switched off before it is posed, so that its own update no longer steers the
                // body that the ragdoll takes over.
                bat.On = false;
                // Three rows at 4.6, 5.8 and 7 m ahead, spread sideways from -3.74 to 1.76 m.
                Vector3 place = player.Forward * (4.6f + i % 3 * 1.2f) + player.Right * ((i - 3.4f) * 1.1f);
                bat.Object.SetPose(player.Position with { Y = 1f } + place, Angles.ToRotation(i * 20f, i * 70f));
                bats.Add(bat.Object.Get<Armature>()!);
                bats[i].UpdatePose();
                var ragdoll = new ZombieRagdoll(bat, RagdollBoneType.Desmodus);
                ragdoll.CreateRagdoll();
                var blow = new RagdollEffect();
                blow.SetForceEffect(player.Forward * 900f, bat.Object.Position + Vector3.UnitY * (0.2f * (i % 2)));
                ragdoll.ApplyRagdollEffect(blow);
            }

            Run.Current.StepFor(3f);
            // Assert.All passes on an empty list, so this makes sure that there were gates to
            // check.
            Assert.NotEmpty(gates);
            // An up axis with a Y within 0.2 is less than 12 degrees from level.
            Assert.All(gates, gate => Assert.InRange(gate.Object.Up.Y, -0.2f, 0.2f));
            Assert.All(bats, bat => Assert.InRange(bat["Bone001"].Position.Y, 0f, 0.4f));
        });
        Assert.All([high, low], shot => Assert.True(shot.Contrast > 0.05, $"{shot.Contrast}"));
    }
}
