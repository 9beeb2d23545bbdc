/*
 * Builds the three shootable props that VEnvironment spawns by template path. Each builder passes
 * its looks, kind, size and starting health to Build, which assembles the colliders, the hit
 * receiver and the destructible part on one object. VEnvironment initialises the receiver and that
 * part after spawning, and the kind later selects what bursting does.
 */
using System.Numerics;
using SableFen.Art.Places;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Hits;

namespace SableFen.Game.Battle.Scenery;

/// <summary>Tanks that burst when they are shot.</summary>
internal static class TankTemplates
{
    /// <summary>
    /// The path must equal the entry in VEnvironment.itemPrefabs, which is picked by eEnvironment
    /// value.
    /// </summary>
    [Template("Prefab/Environment/FuelTank")]
    private static SceneObject BuildFuel() =>
        Build("FuelTank", Tanks.Fuel, eTypeDynamicObject.FuelTank, Tanks.FuelRadius, Tanks.FuelHeight, hits: 2);

    [Template("Prefab/Environment/LiquidNitrogen")]
    private static SceneObject BuildNitrogen()
    {
        SceneObject tank = Build(
            "LiquidNitrogen",
            Tanks.Nitrogen,
            eTypeDynamicObject.LiquidNitrogen,
            Tanks.NitrogenRadius,
            Tanks.NitrogenHeight,
            hits: 2
        );

        // The frost itself shows only on the zombies that it reaches; the fire of a fuel tank brings its own blast.
        tank.Get<ControlDynamicObject>()!.strDestroyEffect = "Effects/Abilities/IceNova";
        return tank;
    }

    [Template("Prefab/Environment/EventObject")]
    private static SceneObject BuildEventObject() =>
        Build(
            "EventObject",
            FireworkCrate.Prop,
            eTypeDynamicObject.EventObject,
            FireworkCrate.Radius,
            FireworkCrate.Height,
            hits: 1
        );

    private static SceneObject Build(string name, Prop looks, eTypeDynamicObject kind, float radius, float height, int hits)
    {
        var tank = new SceneObject(name) { Layer = GlobalLayers.DynamicObject };
        tank.Add<CapsuleCollider>(form =>
        {
            form.Radius = radius;
            form.Height = height;
            // Half the height up, so the capsule stands on the object's origin instead of sinking
            // halfway below it.
            form.Centre = new Vector3(0f, height / 2f, 0f);
        });
        tank.Add<FastCollider>(geometry =>
            geometry.colliderNodes.Add(
                new FastColliderNode
                {
                    transform = tank,
                    name = name,
                    radius = radius,
                    firstPt = new Vector3(0f, radius, 0f),
                    lastPt = new Vector3(0f, height - radius, 0f),
                }
            )
        );
        tank.Add<ZombiePartDetectOnHit>(receiver =>
        {
            receiver.part = ZombiePart.Enviroment;
            // The tank is its own root, as no zombie stands behind this part.
            receiver.zombieRoot = tank;
        });
        tank.Add<ControlDynamicObject>(thing =>
        {
            thing.typeDynamicObject = kind;
            thing.heath = hits;
        });
        looks.Show(tank);
        return tank;
    }
}
