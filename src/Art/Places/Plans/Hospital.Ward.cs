/*
 * Builds the hospital's street front and the long ward behind it by adding drawn faces, boxes and
 * colliders to the kit it is handed. AddFront puts up the facade in three parts around the
 * doorway. AddWard then lines the room from the inside, has AddRoof cover it, and sets out
 * AddTruss and AddTallWindow in bays along z. The methods hold no state: they meet only through
 * the kit and the class constants for the walls, the doorway and the ward's height, so moving one
 * of those constants shifts front, lining and roof together.
 */
using System.Numerics;
using SableFen.Engine;

namespace SableFen.Art.Places;

public sealed partial class Hospital
{
    /// <summary>The face of the building, with the doors torn out of its middle.</summary>
    private static void AddFront(PlaceKit kit)
    {
        // Local so that the three stretches of facade share plane, storeys and colour and differ
        // only in extent, seed and gateway. A gateway of 0 is the default, which the two closed
        // stretches use.
        void Part(float from, float to, int seed, float gateway = 0f)
        {
            // As one stands before it, left is the smaller x.
            var face = new Wall(new Vector3(from, 0f, Front), Vector3.UnitX);
            new HouseFront(kit, face, to - from, 3, Surface.Plaster, wall, new Random(seed)) { IsPlain = true, Gateway = gateway }.Build();
        }

        Part(-24f, DoorLeft, 31);
        // The gateway comes to 4.5 - 1.1 = 3.4, the height at which AddWard starts the plaster
        // over the doors on the inner side; the two have to agree.
        Part(DoorLeft, DoorRight, 32, DoorHeight - 1.1f);
        Part(DoorRight, 26f, 33);
        // Colliders are given by centre and full size. The left one is centred on (-24 - 5.4) / 2
        // = -14.7 and is 18.6 wide, so it ends exactly at DoorLeft and leaves the doorway open.
        kit.AddCollider(new Vector3((-24f + DoorLeft) / 2f, 6f, Front + 0.25f), new Vector3(DoorLeft + 24f, 12f, 0.5f));
        kit.AddCollider(new Vector3((26f + DoorRight) / 2f, 6f, Front + 0.25f), new Vector3(26f - DoorRight, 12f, 0.5f));
        // The wall above the doorway: centred on 8 and 8.8 high, it reaches from 3.6 to 12.4 and
        // leaves the way beneath it free. The 1.5 is the middle between DoorLeft and DoorRight and
        // must follow them.
        kit.AddCollider(new Vector3(1.5f, 8f, Front + 0.25f), new Vector3(DoorRight - DoorLeft, 8.8f, 0.5f));
        foreach (float x in (ReadOnlySpan<float>)[DoorLeft + 0.2f, DoorRight - 0.2f])
        {
            kit.Concrete.AddBox(new Vector3(x, 1.75f, Front + 0.1f), new Vector3(0.5f, 3.5f, 0.7f), new Vector3(0.66f));
        }

        // The glass doors have slid back into the wall, but for their edges.
        foreach (float x in (ReadOnlySpan<float>)[DoorLeft + 0.55f, DoorRight - 0.55f])
        {
            // The sign of x tells the left edge from the right, which works because the opening
            // spans x = 0. On the left, x = -4.85 gives a solid from -5.4 to -4.8; with its twin
            // on the right, a gap 12.6 wide stays passable.
            kit.AddCollider(new Vector3(x < 0f ? x - 0.25f : x + 0.25f, 1.75f, Front + 0.1f), new Vector3(0.6f, 3.5f, 0.7f));
            kit.Painted.AddBox(new Vector3(x, 1.7f, Front + 0.1f), new Vector3(0.09f, 3.4f, 0.12f), new Vector3(0.5f));
            kit[Surface.Glass]
                .AddBox(new Vector3(x + (x < 0f ? -0.8f : 0.8f), 1.6f, Front + 0.1f), new Vector3(1.5f, 3f, 0.03f), new Vector3(0.30f, 0.38f, 0.38f));
        }

        kit.Concrete.AddFace(new Vector3(-24f, 12.8f, Front), new Vector3(50f, 0f, 0f), new Vector3(0f, 0f, 14f), new Vector3(0.4f));
    }

    /// <summary>One long room: tiles to the shoulder, paint above, iron trusses under a roof with a broken skylight.</summary>
    private static void AddWard(PlaceKit kit)
    {
        Vector3 tile = new(0.70f, 0.76f, 0.72f),
            paint = new(0.56f, 0.66f, 0.58f);
        // Stacks two faces on one base line, tiles up to 1.9 and plaster from there to WardHeight,
        // so the seam runs level round the room. The direction passed in carries the wall's length
        // as well.
        void Side(Vector3 corner, Vector3 right)
        {
            kit[Surface.Tiles].AddFace(corner, right, Vector3.UnitY * 1.9f, tile);
            kit[Surface.Plaster].AddFace(corner + Vector3.UnitY * 1.9f, right, Vector3.UnitY * (WardHeight - 1.9f), paint);
        }

        // Walls are laid from left to right as seen from inside the room, which is why the right
        // wall starts at Back and runs towards Front. Turning a direction round would turn the
        // face to look out of the ward.
        Side(new Vector3(Left, 0f, Front), new Vector3(0f, 0f, Back - Front));
        Side(new Vector3(Right, 0f, Back), new Vector3(0f, 0f, Front - Back));
        Side(new Vector3(Left, 0f, Back), new Vector3(Right - Left, 0f, 0f));
        // The two stretches beside the doors sit 0.5 behind Front, at the back of the facade's
        // colliders, so that the lining does not sink into the solid wall.
        Side(new Vector3(Right, 0f, Front + 0.5f), new Vector3(DoorRight - Right, 0f, 0f));
        Side(new Vector3(DoorLeft, 0f, Front + 0.5f), new Vector3(Left - DoorLeft, 0f, 0f));
        kit[Surface.Plaster].AddFace(new Vector3(DoorRight, 3.4f, Front + 0.5f), new Vector3(DoorLeft - DoorRight, 0f, 0f), new Vector3(0f, 3f, 0f), paint);
        // The 44 is the midpoint of Front and Back, and the 4.5 of the end wall below that of Left
        // and Right. They are written out, so they need changing whenever those constants do.
        kit.AddCollider(new Vector3(Left - 0.25f, 3f, 44f), new Vector3(0.5f, 6f, Back - Front));
        kit.AddCollider(new Vector3(Right + 0.25f, 3f, 44f), new Vector3(0.5f, 6f, Back - Front));
        kit.AddCollider(new Vector3(4.5f, 3f, Back + 0.25f), new Vector3(Right - Left, 6f, 0.5f));
        AddRoof(kit, paint);
        // Trusses stand at z = 26, 32 and so on to 62. Each window sits 3 further on, halfway
        // between two trusses, and the last at 65 still fits before the end wall at 66.
        for (float z = Front + 4f; z < Back; z += 6f)
        {
            AddTruss(kit, z);
            // Held 0.04 off the wall, so that the pane does not share a plane with the plaster.
            AddTallWindow(kit, new Vector3(Left + 0.04f, 0f, z + 3f), 90f);
            AddTallWindow(kit, new Vector3(Right - 0.04f, 0f, z + 3f), 270f);
        }
    }

    private static void AddRoof(PlaceKit kit, Vector3 paint)
    {
        const float skyLeft = 1.5f,
            skyRight = 7.5f;
        Vector3 ceiling = paint * 0.8f;
        // One slab of roof: plaster seen from below, slate 0.3 higher seen from above, and a
        // collider filling the space between. The two faces run along z in opposite directions so
        // that one looks down and the other up.
        void Piece(float from, float to, float near, float far)
        {
            kit[Surface.Plaster].AddFace(new Vector3(from, WardHeight, far), new Vector3(to - from, 0f, 0f), new Vector3(0f, 0f, near - far), ceiling);
            kit[Surface.Slate].AddFace(new Vector3(from, WardHeight + 0.3f, near), new Vector3(to - from, 0f, 0f), new Vector3(0f, 0f, far - near), ceiling);
            kit.AddCollider(
                new Vector3((from + to) / 2f, WardHeight + 0.15f, (near + far) / 2f),
                new Vector3(to - from, 0.3f, far - near),
                kind: SolidKind.Ceiling
            );
        }

        // Two strips run the whole length, and three short pieces close the middle strip in part.
        // What stays open between x = 1.5 and 7.5 is the skylight, from z = 26 to 36 and from 42
        // to 54.
        Piece(Left, skyLeft, Front, Back);
        Piece(skyRight, Right, Front, Back);
        Piece(skyLeft, skyRight, Front, 26f);
        Piece(skyLeft, skyRight, 36f, 42f);
        Piece(skyLeft, skyRight, 54f, Back);
        for (float z = 26f; z < 54f; z += 1.25f)
        {
            // Leaves out the bars that would lie within the closed piece. Steps of 1.25 land
            // exactly on 36, which is skipped, and the next bar drawn is at 42.25.
            if (z is < 36f or > 42f)
            {
                kit.Painted.AddBox(new Vector3(4.5f, WardHeight + 0.1f, z), new Vector3(6f, 0.12f, 0.07f), new Vector3(0.3f));
            }
        }

        // The lengthwise bars cover just the two openings: 31 ± 5 gives 26 to 36, and 48 ± 6 gives
        // 42 to 54. They have to move with the pieces above.
        kit.Painted.AddBox(new Vector3(4.5f, WardHeight + 0.1f, 31f), new Vector3(0.12f, 0.16f, 10f), new Vector3(0.3f));
        kit.Painted.AddBox(new Vector3(4.5f, WardHeight + 0.1f, 48f), new Vector3(0.12f, 0.16f, 12f), new Vector3(0.3f));
    }

    private static void AddTruss(PlaceKit kit, float z)
    {
        Vector3 iron = new(0.40f, 0.46f, 0.44f);
        kit.Painted.AddBox(new Vector3(4.5f, WardHeight - 0.75f, z), new Vector3(Right - Left, 0.1f, 0.14f), iron);
        kit.Painted.AddBox(new Vector3(4.5f, WardHeight - 0.06f, z), new Vector3(Right - Left, 0.12f, 0.16f), iron);
        const int panels = 16;
        // The web zigzags between the two chords: even panels climb from the lower to the upper,
        // odd ones come down again, so each bar starts where the last ended. A panel is 36 / 16 =
        // 2.25 wide.
        for (int i = 0; i < panels; i++)
        {
            float from = Left + i * (Right - Left) / panels,
                to = from + (Right - Left) / panels;
            kit.Painted.AddBar(
                new Vector3(from, WardHeight - (i % 2 == 0 ? 0.75f : 0.06f), z),
                new Vector3(to, WardHeight - (i % 2 == 0 ? 0.06f : 0.75f), z),
                0.06f,
                iron
            );
        }

        // Piers 0.5 wide, set 0.25 in from the walls, so their backs are flush with the wall while
        // the front halves stand in the room and need colliders of their own.
        foreach (float x in (ReadOnlySpan<float>)[Left + 0.25f, Right - 0.25f])
        {
            kit[Surface.Tiles].AddBox(new Vector3(x, WardHeight / 2f, z), new Vector3(0.5f, WardHeight, 0.6f), new Vector3(0.70f, 0.76f, 0.72f));
            kit.AddCollider(new Vector3(x, WardHeight / 2f, z), new Vector3(0.5f, WardHeight, 0.6f));
        }
    }

    private static void AddTallWindow(PlaceKit kit, Vector3 foot, float facing)
    {
        // The rotation is about the upright axis alone. Heights can therefore be added unturned,
        // while offsets across and out of the pane have to pass through it.
        Quaternion rotation = Angles.ToRotation(0f, facing);
        kit[Surface.LitGlass].AddBox(foot + Vector3.UnitY * 3.7f, new Vector3(1.5f, 2.7f, 0.05f), new Vector3(0.26f, 0.36f, 0.44f), rotation);
        foreach (float x in (ReadOnlySpan<float>)[-0.78f, 0f, 0.78f])
        {
            kit.Painted.AddBox(
                foot + Vector3.UnitY * 3.7f + Vector3.Transform(new Vector3(x, 0f, 0.04f), rotation),
                new Vector3(0.08f, 2.8f, 0.08f),
                new Vector3(0.6f),
                rotation
            );
        }

        // The outer two bars lie on the edges of the pane, which is centred on 3.7 and 2.7 high:
        // 2.35 and 5.05.
        foreach (float y in (ReadOnlySpan<float>)[2.35f, 3.3f, 4.2f, 5.05f])
        {
            kit.Painted.AddBox(
                foot + Vector3.UnitY * y + Vector3.Transform(new Vector3(0f, 0f, 0.04f), rotation),
                new Vector3(1.6f, 0.07f, 0.08f),
                new Vector3(0.6f),
                rotation
            );
        }
    }
}
